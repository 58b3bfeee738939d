/*
 * Wraps a card's frame in two focus layers, an outer container and an inner element that takes the
 * press. The container tells the list which index has focus, and the inner element passes its
 * focused state to the frame for drawing. Action, spoken text and content all come from the props
 * of the card element.
 */
import { View } from 'react-native';
import { FocusableElement } from '../../../focus/FocusableElement';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusKeys } from '../../../focus/focusKeys';
import { useTheme } from '../../../plenar/ThemeProvider';
import { ComposedCardFrame } from '../../page/ComposedCardFrame';
import { getTextFromContentAttributes } from './cardText';
import type { CardElement } from './cardTypes';
import { onEnterPress } from './onEnterPress';
import { styles } from './styles';

type Props = {
  /** Of the card in its list, or of its row in a grid. */
  index: number;
  item: CardElement;
  onFocus: (index: number) => void;
  forceFocus?: boolean;
};

/** A card that can be focused and pressed. */
export function ComposedCard({ index, item, onFocus, forceFocus = false }: Props) {
  // context.key names both focus layers. The inner one adds a prefix, which keeps the two keys
  // apart.
  const { context, type, header, content, action } = item.props;
  const id = action?.data?.id;
  const { cardWidth } = useTheme();
  return (
    <FocusContainer
      focusKey={context.key}
      onFocusChange={(hasFocus) => {
        // Only gaining focus is reported. In a grid the index is that of the row, so moving
        // sideways reports the same number again.
        if (hasFocus) onFocus(index);
      }}
    >
      <View style={[styles.card, { width: cardWidth }]} testID={`${id}-card`}>
        <FocusableElement
          focusKey={`${FocusKeys.COMPOSED_ELEMENTS_PREFIX}${context.key}`}
          testID={`${id}-focus-element`}
          forceFocus={forceFocus}
          disableZoom
          onEnterPress={onEnterPress(item.props)}
          accessibilityLabel={getTextFromContentAttributes(item.props)}
        >
          {(focused) => (
            <ComposedCardFrame
              type={type}
              id={id}
              header={header}
              content={content}
              focused={focused}
            />
          )}
        </FocusableElement>
      </View>
    </FocusContainer>
  );
}
