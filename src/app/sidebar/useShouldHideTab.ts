import { LiveEventSelectors } from '../../data/content/selectors';
import { useStore } from '../../store/useStore';
import { isLiveNow } from './tabTarget';

/** The live-now tab tells how many events there are, and is gone when there are none. */
export function useShouldHideTab(section: string) {
  const count = useStore((state) =>
    isLiveNow(section) ? (LiveEventSelectors.getTotalCount(state) ?? 0) : undefined,
  );
  return {
    shouldHideTab: count === 0,
    tabLabelSuffix: count === undefined ? '' : ` (${count})`,
  };
}
