import { ContentSelectors } from '../../data/content/selectors';
import { useStore } from '../../store/useStore';
import { theme } from '../../theme/theme';

/** The colour of the page that a guide stands on, for what covers the programmes behind it. */
export const useGuideColor = (section: string): string =>
  useStore((state) => ContentSelectors.getSection(state, section).background?.colour as string) ||
  theme.BACKGROUND_COLOR;
