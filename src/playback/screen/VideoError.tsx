import { ERROR_TITLE_LABELS } from '../../data/overlay/model';
import { $translation } from '../../i18n/translationService';
import { goBack } from '../../navigation/navigationService';
import { Error as ErrorView } from '../../ui/components/ErrorView';

const BUTTONS = [{ text: 'back', onPress: goBack }];

/** Errors without words of their own get the usual ones. */
const getTitle = (error: unknown) =>
  typeof error === 'string' && Object.hasOwn($translation.labels, error)
    ? error
    : ERROR_TITLE_LABELS.DEFAULT_ERROR_MESSAGE;

/** In place of the player when there is nothing to play. */
export const VideoError = ({ error, message }: { error?: unknown; message: string }) => (
  <ErrorView title={getTitle(error)} subtitle={message} buttons={BUTTONS} />
);
