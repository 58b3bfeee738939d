/*
 * Fills the page of a watchlist without items with a translated sentence that has an icon in it.
 * The message goes to `NoContentPage` as drawn elements, so that page's speech, which is for plain
 * strings, leaves it out.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/TranslationContext';
import { Icon } from '../../../icons/Icon';
import { IconName } from '../../../icons/IconName';
import { Styles } from '../../../theme/styles';
import { Text } from '../../../ui/components/Text';
import { NoContentPage } from './NoContentPage';

const ICON_PLACE = '{{icon}}';

/** Shows the very icon that adds a video, within the sentence about it. */
export function EmptyWatchlist() {
  const { translate } = useTranslate();
  // "Press {{icon}} to add" gives "Press " and " to add". Without the mark `after` is undefined
  // and no icon is drawn; with the mark at the very end it is empty, and the icon stands last.
  const [before, after] = translate('emptyWatchlist').split(ICON_PLACE);
  return (
    <NoContentPage
      message={
        <View style={styles.sentence}>
          <Text>{before}</Text>
          {after !== undefined && (
            <Icon
              name={IconName.PLUS_CIRCLE}
              width={Styles.ICON_SIZE}
              height={Styles.ICON_SIZE}
              style={styles.icon}
            />
          )}
          {after ? <Text>{after}</Text> : null}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  sentence: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: Styles.GUTTER,
  },
  icon: { marginHorizontal: Styles.GUTTER_SMALLER },
});
