/*
 * Puts the connected buttons, the seek bar, the volume, the clock and the settings into the three
 * sections of a control bar. Each part fetches its own state from the player context, so the bar
 * itself passes on only annotations and the way the settings close. The speeds offered in the
 * settings depend on whether the stream is live.
 */
import { useMemo } from 'react';
import {
  usePlayerContext,
  usePlayerTimeContext,
} from '../../../../tolvar/container/usePlayerContext';
import { connect } from '../../../../tolvar/layers/connect';
import { ControlBar, ControlBarSection, ControlBarSectionPosition } from '../controls/ControlBar';
import type { SkinAnnotationSet } from '../seek-bar/SeekBar';
import { Settings } from '../settings/Settings';
import {
  ConnectedLive,
  ConnectedPlayNext,
  ConnectedPlayPause,
  ConnectedPlayPrevious,
} from './playback';
import {
  ConnectedAirPlayButton,
  ConnectedChromecastButton,
  ConnectedFullscreen,
  ConnectedPictureInPictureButton,
} from './screens';
import { ConnectedSeekBar, ConnectedTime, ConnectedVolume } from './sliders';

/**
 * Adds only the ready flag from the player state; class name and sections come from whoever draws
 * it.
 */
export const ConnectedControlBar = connect(ControlBar, () => ({
  ready: usePlayerContext().state.isReady,
}));

/**
 * Kept outside the component so that Settings gets the same object at each drawing.
 */
const QUALITY = { showBitrate: true, showLevelVariants: true };
const getSpeeds = () => [0.25, 0.5, { label: 'Normal', value: 1 }, 1.25, 1.5, 2];

/**
 * A component of its own, so that the subscription to the time context stays here and does not
 * draw the whole bar again.
 */
function BarSettings({ collapseOnSelection }: { collapseOnSelection?: boolean }) {
  const { live } = usePlayerTimeContext();
  // A live stream is given no list of speeds. Otherwise getSpeeds makes a new array at each call,
  // and the memo holds on to one until live changes.
  const playbackSpeeds = useMemo(() => (live ? undefined : getSpeeds()), [live]);
  return (
    <Settings
      qualityLevelsOptions={QUALITY}
      playbackSpeeds={playbackSpeeds}
      collapseOnSelection={collapseOnSelection}
    />
  );
}

type Props = { collapseSettingItemOnSelection?: boolean; annotations?: SkinAnnotationSet };

/** The usual bar, ready to be laid over the picture. */
export const ConnectedControlBarWithControls = (props: Props) => {
  // The class depends on annotations being given at all, not on what they contain.
  const { collapseSettingItemOnSelection, annotations } = props;
  return (
    <ConnectedControlBar className={annotations ? 'kq-control-bar--with-annotations' : ''}>
      <ControlBarSection position={ControlBarSectionPosition.LEFT}>
        <ConnectedPlayPrevious />
        <ConnectedPlayPause />
        <ConnectedLive />
        <ConnectedPlayNext />
      </ControlBarSection>
      <ControlBarSection position={ControlBarSectionPosition.MAIN}>
        <ConnectedSeekBar annotations={annotations} />
      </ControlBarSection>
      <ControlBarSection position={ControlBarSectionPosition.RIGHT}>
        <ConnectedVolume />
        <ConnectedTime />
        <ConnectedChromecastButton />
        <ConnectedAirPlayButton />
        <BarSettings collapseOnSelection={collapseSettingItemOnSelection} />
        <ConnectedPictureInPictureButton />
        <ConnectedFullscreen />
      </ControlBarSection>
    </ConnectedControlBar>
  );
};
