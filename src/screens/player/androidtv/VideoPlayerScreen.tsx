import { type ComponentProps, useEffect, useState } from 'react';
import { $realm } from '../../../core/realm';
import { ChannelType, useSocketManager } from '../../../live/useSocketManager';
import { forgetChosenTracks } from '../../../playback/session/chosenTracks';
import { VideoPlayerContainer } from './VideoPlayerContainer';

const CHANNELS = [ChannelType.EPG];

/** The route of the player; while it is open, the programmes on air keep up with the time. */
export function VideoPlayerScreen(props: ComponentProps<typeof VideoPlayerContainer>) {
  const [channels] = useState(() => ($realm.data?.settings.hasLive ? CHANNELS : []));
  useSocketManager(channels);
  useEffect(() => forgetChosenTracks, []);
  return <VideoPlayerContainer {...props} />;
}
