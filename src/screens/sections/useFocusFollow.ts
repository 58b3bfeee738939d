import { useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { afterFrame } from '../../device/calm';
import { isEPGFocusKey } from '../../epg/epgSectionUtils';
import { getActiveSceneId } from '../../navigation/navigationService';
import { Styles } from '../../theme/styles';
import type { RowColumnHandle } from './RowColumn';

const GUIDE_VIEW_POSITION = 0.5;

/**
 * Keeps the row in focus in view, and tells of each that takes it, with -1 for the heroes. Focus is
 * not state here: a move redraws no row.
 */
export function useFocusFollow(onFollow: (index: number) => void) {
  const { key } = useRoute();
  const column = useRef<RowColumnHandle>(null);
  const latest = useRef({ onFollow, key });
  latest.current = { onFollow, key };
  /** Calls off what is planned for the end of the frame. */
  const cancel = useRef<() => void>(undefined);
  useEffect(
    () => () => {
      cancel.current?.();
      cancel.current = undefined;
    },
    [],
  );

  const [handlers] = useState(() => {
    // The heroes take focus as the page opens, which is at its top already.
    let lastIndex = -1;
    let scrollGuide: (() => void) | undefined;
    /** Of several moves within a frame only the last is followed, and a held key can't put it off. */
    const follow = (index: number) => {
      lastIndex = index;
      cancel.current ??= afterFrame(() => {
        cancel.current = undefined;
        scrollGuide?.();
        scrollGuide = undefined;
        latest.current.onFollow(lastIndex);
      });
    };
    return {
      onRowFocusChange(index: number) {
        // A screen that is left may still report.
        if (getActiveSceneId() !== latest.current.key) return;
        const isGuide = isEPGFocusKey();
        if (index === lastIndex && !isGuide) return;
        if (isGuide) {
          scrollGuide = () => column.current?.scrollToRow(index, GUIDE_VIEW_POSITION);
        } else {
          scrollGuide = undefined;
          column.current?.scrollToRow(index, Styles.VERTICAL_SCROLL_VIEW_OFFSET);
        }
        follow(index);
      },
      onHeroFocusChange(isFocused: boolean) {
        if (!isFocused || lastIndex === -1) return;
        scrollGuide = undefined;
        column.current?.scrollToTop();
        follow(-1);
      },
    };
  });
  return { column, ...handlers };
}
