/*
 * Connects a page element to Button: it looks up the label, settles the text and type, and turns a
 * press into onAction with the element's action. Without an action a press does nothing.
 */
import { useCallback } from 'react';
import { useLabels } from '../../../i18n/useLabels';
import type { AdapterProps, ElementAction } from '../../adapter';
import { ButtonType } from '../../elements';
import { getText } from '../../utils';
import { type BodyProps, Button } from './Button';

type Attributes = Omit<BodyProps, 'style' | 'language'> & {
  label?: string;
  action?: ElementAction;
};

/** The "button" element. */
export function MappedButton(props: AdapterProps<Attributes>) {
  const { text, label, type, action, onAction, fontSizeMultiplier, style } = props;
  const labels = useLabels(label ? [label] : []);
  const handlePress = useCallback(() => {
    if (action) onAction?.(action);
  }, [action, onAction]);
  // The spread must come first, so that the values worked out here replace the raw ones of the
  // same name.
  return (
    <Button
      {...props}
      text={getText(text, labels, label)}
      type={type || ButtonType.PRIMARY}
      onPress={handlePress}
      fontSizeMultiplier={fontSizeMultiplier || Number(style?.size) || 1}
    />
  );
}
