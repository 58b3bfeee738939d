import { MappedButton } from '../../plenar/components/Button/MappedButton';
import { MappedButtonList } from '../../plenar/components/ButtonList/MappedButtonList';
import { MappedCountdown } from '../../plenar/components/Countdown/MappedCountdown';
import { MappedLiveIndicator } from '../../plenar/components/LiveIndicator/MappedLiveIndicator';
import { MappedProgressBar } from '../../plenar/components/ProgressBar/MappedProgressBar';
import { MappedTag } from '../../plenar/components/Tag/MappedTag';
import { MappedTagList } from '../../plenar/components/TagList/MappedTagList';
import { MappedTextBlock } from '../../plenar/components/TextBlock/MappedTextBlock';
import { ElementType } from '../../plenar/elements';
import type { Components } from './types';

/** What draws the elements of a page that brings no components of its own. */
export const DEFAULT_COMPONENTS: Components = {
  [ElementType.BUCKET]: () => null,
  [ElementType.BUTTON]: MappedButton,
  [ElementType.BUTTON_LIST]: MappedButtonList,
  [ElementType.COUNTDOWN]: MappedCountdown,
  [ElementType.LIVE_INDICATOR]: MappedLiveIndicator,
  [ElementType.PROGRESS_BAR]: MappedProgressBar,
  [ElementType.TAG_LIST]: MappedTagList,
  [ElementType.TAG]: MappedTag,
  [ElementType.TEXT_BLOCK]: MappedTextBlock,
  textblock: MappedTextBlock,
};
