/*
 * Shows the two kinds of card for a programme on air in several variants, followed by a labelled
 * sheet of the drawings from the icons module. A single made-up programme, created around the
 * current time at mount, feeds the samples, some of them with its picture taken away. Shared sets
 * of props are spread first and each sample then overrides what makes it different. Each sample is
 * a function of the focus state, called by the focusable element that wraps it.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LiveEPGProgramme } from '../epg/cards/LiveEPGProgramme';
import { FocusableElement } from '../focus/FocusableElement';
import { FocusContainer } from '../focus/FocusContainer';
import { localised } from '../i18n/dates';
import * as icons from '../spare/epg/cards/epgcards/icons';
import { LiveEPGCard } from '../spare/epg/cards/epgcards/LiveEPGCard';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';
import { Text } from '../ui/components/Text';

/**
 * In milliseconds, the unit of Date.now().
 */
const HOUR = 3_600_000;

/**
 * The programme lasts one hour and is a quarter through when created: at 12:00 it runs from 11:45
 * to 12:45. The start is a number and the end an ISO string, so the cards receive both forms of a
 * date.
 */
function createProgramme() {
  const now = Date.now();
  return {
    startDate: now - HOUR / 4,
    endDate: new Date(now + 0.75 * HOUR).toISOString(),
    programme: 'Harbour Live',
    episode: 'The Night Ferry',
    description: 'A full moon, an empty deck and a captain who has told nobody where it goes.',
    thumbnailUrl: '/images/original/still/1001.jpg',
  };
}

const doNothing = () => undefined;

/** Everything that draws a programme on air by itself, and the drawings that come with it. */
export function LiveProgrammes() {
  // The function itself is handed over, not its result, so React calls it once at mount and the
  // times stay put when focus causes new renders.
  const [programme] = useState(createProgramme);
  // Takes the picture out and keeps the rest as a copy; the name _picture exists only to leave
  // that field behind.
  const { thumbnailUrl: _picture, ...plain } = programme;
  const logoUrl = '/images/original/channel/201.jpg';
  // Spread before a sample's own props, so a sample can replace a value, as the one without a
  // picture does with programme.
  const card = {
    programme,
    logoUrl,
    moment: localised,
    name: 'Parvel One',
    barColor: theme.PRIMARY_COLOR,
    thumbnailWidth: Styles.CARD_WIDTH,
    fontSizeMultiplier: 1.5,
    logoWidth: Styles.LOGO_WIDTH,
  };
  // The card is as wide as the sample box in the styles below, both half of MODAL_WIDTH_WIDE;
  // change the two together.
  const panel = {
    programme,
    logoUrl,
    cardWidth: Styles.MODAL_WIDTH_WIDE / 2,
    smallMode: false,
    onStartFromStart: doNothing,
    onStartFromLive: doNothing,
  };
  // Each name is at once the label, the React key and part of the focus key, so it must be unique.
  // Samples that ignore the argument look the same with and without focus.
  const samples: Record<string, (isFocused: boolean) => ReactNode> = {
    'With a picture': () => <LiveEPGCard {...card} showDesc />,
    'Without a picture': () => <LiveEPGCard {...card} programme={plain} />,
    'For a thumb': (isFocused) => <LiveEPGCard {...card} isMobile isFocused={isFocused} />,
    'From right to left': () => <LiveEPGCard {...card} showDesc isRtl hideProgressBar />,
    'To choose from': () => <LiveEPGProgramme {...panel} />,
    'With its picture': () => <LiveEPGProgramme {...panel} showImage />,
    'Small, without a picture': () => (
      <LiveEPGProgramme {...panel} programme={plain} smallMode textAlign="left" />
    ),
    'Growing in focus': (isFocused) => (
      <LiveEPGProgramme
        {...panel}
        enableAnimations
        isFocused={isFocused}
        cardAnimationScale={1.02}
      />
    ),
  };
  // The second row draws each export of the icons module as a component with a width and a height,
  // so that module must export nothing else.
  return (
    <FocusContainer focusKey="LIVE_PROGRAMMES">
      <View style={styles.row}>
        {Object.entries(samples).map(([name, draw]) => (
          <FocusableElement key={name} focusKey={`LIVE_PROGRAMME-${name}`} disableZoom>
            {(isFocused) => (
              <View style={styles.sample}>
                {draw(isFocused)}
                <Text applyReducedFontRatio>{name}</Text>
              </View>
            )}
          </FocusableElement>
        ))}
      </View>
      <View style={styles.row}>
        {Object.entries(icons).map(([name, Drawing]) => (
          <View key={name} style={styles.icon}>
            <Drawing width={Styles.ICON_SIZE_XLARGE} height={Styles.ICON_SIZE_XLARGE} />
            <Text applyReducedFontRatio>{name}</Text>
          </View>
        ))}
      </View>
    </FocusContainer>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: Styles.GUTTER },
  sample: { width: Styles.MODAL_WIDTH_WIDE / 2 },
  icon: { width: Styles.CARD_WIDTH / 2, alignItems: 'center' },
});
