import { type ComponentProps, useState } from 'react';
import { $realm } from '../../core/realm';
import { ChannelType, useSocketManager } from '../../live/useSocketManager';
import { VideoPlayerContainer as Container } from './VideoPlayerContainer';

const CHANNELS = [ChannelType.EPG];

/** The route of the player; while it is open, the programmes on air keep up with the time. */
export function VideoPlayerContainer(props: ComponentProps<typeof Container>) {
  const [channels] = useState(() => ($realm.data?.settings.hasLive ? CHANNELS : []));
  useSocketManager(channels);
  return <Container {...props} />;
}
