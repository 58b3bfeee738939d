/*
 * Connects a page element to CardList: it looks up the text for an empty list and, for grids,
 * builds the button that sends the "next" action through onAction.
 */
import { type ReactNode, useCallback } from 'react';
import { useLabels } from '../../../i18n/useLabels';
import type { AdapterProps, ButtonEntry } from '../../adapter';
import { HoverWrapper } from '../../context/HoverWrapper';
import { CardListType } from '../../elements';
import { getText } from '../../utils';
import { Button } from '../Button/Button';
import { CardList } from './CardList';

const EMPTY_LABEL = 'noContentAvailable';

type Attributes = {
  cards?: ReactNode[];
  type?: string;
  actions?: { next?: ButtonEntry };
};

/** The "cardList" element. */
export function MappedCardList({ cards, type, actions, onAction }: AdapterProps<Attributes>) {
  // For other types the entry is dropped here, so neither its button is drawn nor its label looked
  // up.
  const next = type === CardListType.GRID ? actions?.next : undefined;
  const labels = useLabels(next?.label ? [EMPTY_LABEL, next.label] : [EMPTY_LABEL]);
  // Taken out of the entry so that handleNext depends on the action alone, not on the object
  // around it.
  const action = next?.action;
  const handleNext = useCallback(() => {
    if (action) onAction?.(action);
  }, [action, onAction]);
  return (
    <CardList
      cards={cards}
      type={type}
      emptyText={labels[EMPTY_LABEL]?.value}
      button={
        next && (
          <HoverWrapper>
            <Button text={getText(next.text, labels, next.label)} onPress={handleNext} />
          </HoverWrapper>
        )
      }
    />
  );
}
