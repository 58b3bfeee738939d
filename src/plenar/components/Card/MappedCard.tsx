/*
 * Connects a page element to Card and sends the element's action through onAction when the card is
 * pressed.
 */
import { useCallback } from 'react';
import type { AdapterProps, ElementAction } from '../../adapter';
import { HoverWrapper } from '../../context/HoverWrapper';
import { Card, type CardLook } from './Card';

type Attributes = CardLook & { action?: ElementAction };

/** The "card" element. */
export function MappedCard(props: AdapterProps<Attributes>) {
  const { type, forceHorizontalMobile, header, content, action, onAction } = props;
  const id = (action?.data as { id?: string } | undefined)?.id;
  const handlePress = useCallback(() => {
    if (action) onAction?.(action);
  }, [action, onAction]);
  // The key ties the wrapper to the id: another id mounts wrapper and card anew, so no state they
  // keep passes from one card to the next.
  return (
    <HoverWrapper key={id}>
      <Card
        type={type}
        forceHorizontalMobile={forceHorizontalMobile}
        id={id}
        header={header}
        content={content}
        onPress={handlePress}
      />
    </HoverWrapper>
  );
}
