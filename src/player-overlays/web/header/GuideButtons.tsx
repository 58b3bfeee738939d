/*
 * Two header buttons that open overlays about what is being watched: the description, and the
 * programme guide of a channel. Both take the video from the video context and render nothing when
 * there is nothing to open. The navigation object is read here and handed over in the payload of
 * the overlay.
 */
import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { EContentType } from '../../../data/content/enums';
import { isContentEPGLive } from '../../../data/content/predicates';
import { Overlays } from '../../../data/overlay/model';
import { FocusKeys } from '../../../focus/focusKeys';
import { BUTTON_LABELS } from '../../../i18n/labelKeys';
import { IconName } from '../../../icons/IconName';
import { useVideoContext } from '../../../tolvar/screen/VideoContextWeb';
import { useOverlay } from '../../../ui/overlays/OverlayContext';
import { overlayOverride } from '../styles';
import { VideoControlsButton } from '../VideoControlsButton';

/** What the video, or the programme on air, is about. */
export function Description() {
  const { video, epgState } = useVideoContext();
  const navigation = useContext(NavigationContext);
  const { openOverlay } = useOverlay();
  // The guide's current programme counts only for live content with a guide; for anything else the
  // video speaks for itself.
  const programme = video && isContentEPGLive(video) ? epgState?.now : undefined;
  // Description and title fall back separately, and an empty text counts as missing. A programme
  // with a title but no description is shown under its own title with the description of the
  // video.
  const description = programme?.description || video?.description;
  const title = programme?.title || video?.title;
  if (!description) return null;
  return (
    <VideoControlsButton
      label={BUTTON_LABELS.DESCRIPTION}
      iconName={IconName.DESCRIPTION}
      focusKey={FocusKeys.PLAYER_INFORMATION}
      action={() =>
        openOverlay(Overlays.VideoDescription, { description, title, navigation }, overlayOverride)
      }
    />
  );
}

/** The programmes of the channel, past and to come. */
export function Calendar() {
  const { video } = useVideoContext();
  const navigation = useContext(NavigationContext);
  const { openOverlay } = useOverlay();
  const channelId = video?.programmingInfo?.channelId;
  const epgId = video?.epgId;
  // Either id is enough to open the guide, and both are passed on as they are, so one of them may
  // be undefined.
  if (video?.type !== EContentType.LIVE || !(channelId || epgId)) return null;
  return (
    <VideoControlsButton
      label={BUTTON_LABELS.TV_PLAYER_EPG}
      iconName={IconName.EPG}
      focusKey={FocusKeys.PLAYER_CALENDAR}
      action={() =>
        openOverlay(
          Overlays.Epg,
          { channelId, navigation, epgId },
          { backgroundColor: 'transparent' },
        )
      }
    />
  );
}
