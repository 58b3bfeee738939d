import { Children, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useTheme } from '../../ThemeProvider';
import { type KitTheme, Viewport } from '../../theme';
import { HeroBackdrop } from './HeroBackdrop';
import type { ImageElement } from './HeroPicture';
import { KEY_ART_MARGIN, KeyArt } from './KeyArt';
import { isWide } from './layout';

function getRowStyle({ viewport, gutter, scaleMultiplier = 1 }: KitTheme): ViewStyle {
  if (viewport === Viewport.DESKTOP) return { flexDirection: 'row', minHeight: 510 };
  return { flexDirection: 'row', minHeight: 710 * scaleMultiplier, paddingHorizontal: gutter };
}

function getColumnStyle(theme: KitTheme): ViewStyle {
  const marginTop = 110 * (theme.scaleMultiplier ?? 1);
  switch (theme.viewport) {
    case Viewport.TV:
      return { marginTop, maxWidth: '43%' };
    case Viewport.DESKTOP:
      return { marginTop, maxWidth: '55%' };
    case Viewport.TABLET:
      return {
        alignSelf: 'center',
        paddingHorizontal: theme.gap,
        maxWidth: theme.maxContentWidth,
      };
    default:
      return {};
  }
}

/** On a television the buttons may go on to where the key art begins, so that four stand in one line. */
const getActionsStyle = ({ viewport, gap, scaleMultiplier = 1 }: KitTheme): ViewStyle =>
  viewport === Viewport.TV ? { marginEnd: -gap - KEY_ART_MARGIN * scaleMultiplier } : { gap };

type Props = {
  heading?: ReactNode;
  image?: ImageElement;
  actions?: ReactNode[];
  /** What is told of the content: each stands in a line of its own. */
  children?: ReactNode;
  liveIndicator?: ReactNode;
  testID?: string;
};

/** The top of a page about one film, season or playlist: what it is, how it looks, how to start it. */
export function Hero({ heading, image, actions, children, liveIndicator, testID }: Props) {
  const theme = useTheme();
  const window = useWindowDimensions();
  const { gap, topBarHeight = 0 } = theme;
  const spacing = { gap };
  const isBeside = isWide(theme);
  const picture = {
    image,
    width: window.width,
    height: window.height,
    // Half is sharp enough for what is blurred, and for what fills half the screen.
    dimensionsMultiplier: isBeside ? 0.5 : 1,
  };
  const keyArt = <KeyArt {...picture} testID={`${testID}-content-image`} />;

  const lines = Children.toArray(children);
  const metadata = lines.length > 0 && (
    <View testID={`${testID}-metadata-wrapper`}>
      {lines.map((line, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a line is known by its place alone
        <View key={index} style={{ marginVertical: Math.floor(gap / 2) }}>
          {line}
        </View>
      ))}
    </View>
  );
  const playback = actions?.some(Boolean) && (
    <View testID={`${testID}-playback-wrapper`} style={[styles.actions, getActionsStyle(theme)]}>
      {actions}
    </View>
  );
  return (
    <View testID={testID} style={{ marginTop: isBeside ? 0 : topBarHeight }}>
      <HeroBackdrop {...picture} testID={`${testID}-background`} />
      <View style={[spacing, isBeside && getRowStyle(theme)]}>
        {!isBeside && keyArt}
        <View
          testID={`${testID}-content-container`}
          style={[styles.column, spacing, getColumnStyle(theme)]}
        >
          {(liveIndicator || heading) && (
            <View testID={`${testID}-heading-container`}>
              {liveIndicator}
              {heading}
            </View>
          )}
          {(metadata || playback) && (
            <View style={spacing}>
              {isBeside ? metadata : playback}
              {isBeside ? playback : metadata}
            </View>
          )}
        </View>
        {isBeside && keyArt}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%' },
  actions: { flexDirection: 'row', flexWrap: 'wrap' },
});
