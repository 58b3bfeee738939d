import { useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { afterFrame } from '../../device/calm';
import { isEPGFocusKey } from '../../epg/epgSectionUtils';
import { getActiveSceneId } from '../../navigation/navigationService';
import { Styles } from '../../theme/styles';
import type { RowColumnHandle } from './RowColumn';

const GUIDE_VIEW_POSITION = 0.5;

type Options = {
  /** Leaves the column where it is. */
  isInert: boolean;
  /** Told of each row that takes focus, with -1 for the heroes. */
  onFollow: (index: number) => void;
};

/** Keeps the row in focus in view. Focus is not state here: a move redraws no row. */
export function useFocusFollow(options: Options) {
  const { key } = useRoute();
  const column = useRef<RowColumnHandle>(null);
  const latest = useRef({ ...options, key });
  latest.current = { ...options, key };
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
        const { isInert, key: ownKey } = latest.current;
        // A screen that is left may still report.
        if (isInert || getActiveSceneId() !== ownKey) return;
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
        if (latest.current.isInert || !isFocused || lastIndex === -1) return;
        scrollGuide = undefined;
        column.current?.scrollToTop();
        follow(-1);
      },
    };
  });
  return { column, ...handlers };
}
