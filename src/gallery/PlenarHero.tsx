import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PageManager } from '../composed/engine/PageManager';
import { useIsRTL } from '../i18n/RTLContext';
import { ThemeProvider } from '../plenar/ThemeProvider';
import { Direction, type KitTheme, theme as kitTheme, Viewport } from '../plenar/theme';
import { theme } from '../ui/theme/theme';

const textBlock = (text: string, more = {}) => ({
  $type: 'textBlock',
  attributes: { text, ...more },
});
const button = (type: string, text: string) => ({
  $type: 'button',
  attributes: { type, text, action: { type: 'play', data: {} } },
});

const HERO = {
  $type: 'hero',
  attributes: {
    header: { $type: 'header', attributes: { text: 'Harbour Lights' } },
    image: { $type: 'image', attributes: { source: '/images/original/still/1001.jpg' } },
    actions: [button('primary', 'Play')],
    content: [
      {
        $type: 'tagList',
        attributes: { tags: [textBlock('2024'), textBlock('EN'), textBlock('2h 5m')] },
      },
      textBlock(
        'A night at sea, a harbour that keeps its lamps lit, and a keeper who has stopped asking why. Three ships are late, and only one of them is expected.',
        { numberOfLines: 4 },
      ),
      {
        $type: 'buttonList',
        attributes: { buttons: [button('secondary', 'Watchlist'), button('secondary', 'Trailer')] },
      },
    ],
  },
};

const manager = new PageManager();

/** The top of a page about one film, as a television shows it. */
export function PlenarHero() {
  const { width } = useWindowDimensions();
  const isRTL = useIsRTL();
  const scale = width > 1440 ? 1 : 2 / 3;
  const look: KitTheme = {
    ...kitTheme,
    viewport: Viewport.TV,
    direction: isRTL ? Direction.RTL : Direction.LTR,
    colors: {
      ...kitTheme.colors,
      primary: theme.PRIMARY_COLOR,
      background: theme.BACKGROUND_COLOR,
    },
    fonts: {
      ...kitTheme.fonts,
      primaryName: theme.PRIMARY_FONT,
      secondaryName: theme.SECONDARY_FONT,
    },
    gutter: 100 * scale,
    gap: 20 * scale,
    primaryHeadingFontSize: 60 * scale,
    primaryCtaFontSize: 20 * scale,
    secondaryCtaFontSize: 20 * scale,
    primaryCtaHeight: 60 * scale,
    secondaryCtaHeight: 60 * scale,
    paragraphFontSize: 24 * scale,
    scaleMultiplier: scale,
  };
  return (
    <ThemeProvider theme={look}>
      <View style={styles.page}>{manager.build(HERO, { key: 'elements[0]' })}</View>
    </ThemeProvider>
  );
}

const styles = StyleSheet.create({ page: { minHeight: 900 } });
