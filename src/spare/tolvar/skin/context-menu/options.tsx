/*
 * Holds the standard entries of the context menu: copying the stream's address or an ad stream's
 * ID, looping the video and toggling the stats. The copy entries listen to the player or its
 * plugin, keep the latest value in state and hand it to CopyOption, which draws nothing without
 * one. Listeners are removed when the player changes or the entry goes away.
 */
import { useEffect, useState } from 'react';
import { EventTypes } from '../../../../tolvar/player/enums';
import { isGoogleImaDaiPlugin } from '../../../../tolvar/plugins/guards';
import { CheckIcon } from '../icons/WebSkinIcons';
import { useCopy } from '../pieces/useCopy';
import { ContextMenuIcon, ContextMenuItem, type ContextMenuOptionProps } from './ContextMenuItem';

type CopyProps = { value: string; label: string; close(): void };

/** Says for a second that it has copied, then closes the menu. */
function CopyOption({ value, label, close }: CopyProps) {
  // Called before the early return, so that the hook runs whether or not there is a value.
  const copying = useCopy(label, `${label} - Copied!`, close);
  if (!value) return null;
  return <ContextMenuItem onClick={() => copying.copy(value)}>{copying.label}</ContextMenuItem>;
}

export function CopyStreamUrl({ player, close }: ContextMenuOptionProps) {
  const [address, setAddress] = useState('');

  useEffect(() => {
    // One subscription covers both events, so a single unsubscribe removes both.
    const subscription = player
      .createSubscriptionContext()
      .on(EventTypes.READY, () => setAddress(player.getSourceUrl() ?? ''))
      .on(EventTypes.DESTROYING, () => setAddress(''));
    return () => subscription.unsubscribe();
  }, [player]);

  return <CopyOption value={address} label="Copy stream URL" close={close} />;
}

export function LoopVideo({ player, close }: ContextMenuOptionProps) {
  const [isLooping, setIsLooping] = useState(false);

  useEffect(() => {
    if (!isLooping) return;
    // The player tells why, when it can't.
    const startAgain = () => void player.play().catch(() => {});
    player.on(EventTypes.ENDED, startAgain);
    // Nothing follows what never ends.
    const isAutoplayEnabled = player.queue.getIsAutoplayEnabled();
    player.queue.setIsAutoplayEnabled(false);
    return () => {
      player.off(EventTypes.ENDED, startAgain);
      if (isAutoplayEnabled) player.queue.setIsAutoplayEnabled(true);
    };
  }, [player, isLooping]);

  // Must stay below the hooks, as whether the stream is live can change between renders.
  if (player.getIsLive()) return null;
  return (
    <ContextMenuItem
      onClick={() => {
        setIsLooping(!isLooping);
        close();
      }}
    >
      Loop video
      {isLooping && (
        <ContextMenuIcon>
          <CheckIcon />
        </ContextMenuIcon>
      )}
    </ContextMenuItem>
  );
}

export const ToggleStats = ({ player, close }: ContextMenuOptionProps) => (
  <ContextMenuItem
    disabled={!player.getConfig().debug.enabled}
    onClick={() => {
      player.toggleDebugOverlay();
      close();
    }}
  >
    Toggle Stats
  </ContextMenuItem>
);

type StreamEvent = { getStreamData(): { streamId?: string } | null };

/**
 * The optional chaining lets null and undefined through to a plain false.
 */
const isStreamEvent = (event: unknown): event is StreamEvent =>
  typeof (event as Partial<StreamEvent> | undefined)?.getStreamData === 'function';

export function CopyImaStreamId({ player, close }: ContextMenuOptionProps) {
  const [streamId, setStreamId] = useState('');

  useEffect(() => {
    // Looked up when the effect runs; a plugin added later is not noticed until the player
    // changes.
    const plugin = player.findPlugin(isGoogleImaDaiPlugin);
    if (!plugin) return;
    const forget = () => setStreamId('');
    const onLoaded = (_: string, { originalEvent }: { originalEvent: unknown }) => {
      // An event of another kind or without stream data yields no ID, and the one known before
      // stays.
      const id = isStreamEvent(originalEvent) && originalEvent.getStreamData()?.streamId;
      if (id) setStreamId(id);
    };
    player.on(EventTypes.DESTROYING, forget);
    plugin.on('loaded', onLoaded);
    return () => {
      player.off(EventTypes.DESTROYING, forget);
      plugin.off('loaded', onLoaded);
    };
  }, [player]);

  return <CopyOption value={streamId} label="Copy IMA Stream ID" close={close} />;
}

/**
 * The order here is the order in the menu.
 */
export const DEFAULT_OPTIONS = [CopyStreamUrl, LoopVideo, ToggleStats, CopyImaStreamId];
