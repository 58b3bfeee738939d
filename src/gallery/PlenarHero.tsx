/*
 * Builds the hero element of a composed page from a fixed description and draws it in the kit's
 * theme. Small helpers write the nested elements, and the page manager turns the whole tree into
 * components.
 */
import { StyleSheet, View } from 'react-native';
import { PageManager } from '../composed/engine/PageManager';
import { ThemeProvider } from '../plenar/ThemeProvider';
import { useKitLook } from './useKitLook';

/**
 * Further attributes are merged after the text, as numberOfLines is for the long paragraph.
 */
const textBlock = (text: string, more = {}) => ({
  $type: 'textBlock',
  attributes: { text, ...more },
});
/**
 * The type sets the look alone; whatever the label, the action is play with empty data.
 */
const button = (type: string, text: string) => ({
  $type: 'button',
  attributes: { type, text, action: { type: 'play', data: {} } },
});

export const HERO = {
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

/**
 * Created once for the module, so each render builds with the same manager.
 */
const manager = new PageManager();

/** The top of a page about one film. */
export const PlenarHero = () => (
  <ThemeProvider theme={useKitLook()}>
    <View style={styles.page}>{manager.build(HERO, { key: 'elements[0]' })}</View>
  </ThemeProvider>
);

const styles = StyleSheet.create({ page: { minHeight: 900 } });
