import type { ComponentProps } from 'react';
import { BUTTON_LABELS, ERROR_DESCRIPTION_LABELS, ERROR_TITLE_LABELS } from '../../i18n/labelKeys';
import { ErrorView } from './ErrorView';

type Props = Omit<ComponentProps<typeof ErrorView>, 'title' | 'subtitle' | 'buttons'> & {
  onRetry: () => void;
  focusKey?: string;
};

/**
 * In place of a list or page that could not be had: says so, and asks for it again. What the service
 * refuses, or has none of, is told in other words.
 */
export const NotLoaded = ({ onRetry, focusKey, ...others }: Props) => (
  <ErrorView
    {...others}
    title={ERROR_TITLE_LABELS.DEFAULT_ERROR_MESSAGE}
    subtitle={ERROR_DESCRIPTION_LABELS.PAGE_NOT_LOADED}
    buttons={[{ text: BUTTON_LABELS.TRY_AGAIN, focusKey, onPress: onRetry }]}
  />
);
