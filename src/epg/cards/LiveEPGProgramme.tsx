import { Image, StyleSheet, View } from 'react-native';
import { useRealmSettings } from '../../app/contexts/settings';
import { getLocalisedTime } from '../../i18n/dates';
import { BUTTON_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import { BackgroundColor } from '../../ui/components/button/BaseButton';
import { Button } from '../../ui/components/button/Button';
import { Text } from '../../ui/components/Text';
import { em } from '../../ui/theme/em';
import { getSourceImage } from '../../ui/theme/images';
import { Styles } from '../../ui/theme/styles';
import { theme } from '../../ui/theme/theme';
import { useEPGProgress } from './useEPGProgress';

const DESCRIPTION_LINES = 5;
const DEFAULT_BACKGROUND = '#000000';
const TRACK_COLOR = '#595959';

export type Programme = {
  startDate: number | string;
  endDate: number | string;
  duration?: number;
  episode?: string;
  programme?: string;
  title?: string;
  description?: string;
  thumbnailUrl?: string;
};

export const getProgrammeTitle = ({ episode, programme, title }: Programme) =>
  episode || programme || title;

type Props = {
  programme: Programme;
  name?: string;
  logoUrl?: string;
  cardWidth: number;
  onStartFromStart: () => void;
  onStartFromLive: () => void;
};

/** Times, and how far the programme is, with "Live" at that point. */
function TimeBar({ programme, color }: { programme: Programme; color?: string }) {
  const { translate } = useTranslate();
  const progress = useEPGProgress(programme);
  const isOver = new Date(programme.endDate).getTime() < Date.now();
  return (
    <View style={styles.time}>
      <View style={styles.times}>
        <Text>{getLocalisedTime(programme.startDate)}</Text>
        <Text>{getLocalisedTime(programme.endDate)}</Text>
      </View>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${progress * 100}%`, backgroundColor: color }]} />
        {!isOver && (
          <View style={styles.point}>
            <View style={{ flexGrow: progress }} />
            <View style={[styles.live, { backgroundColor: color }]}>
              <Text style={styles.liveText}>{translate(BUTTON_LABELS.LIVE).toUpperCase()}</Text>
            </View>
            <View style={{ flexGrow: 1 - progress }} />
          </View>
        )}
      </View>
    </View>
  );
}

/** What is on a live channel, and from where to watch it. */
export function LiveEPGProgramme(props: Props) {
  const { programme, name = '', logoUrl, cardWidth } = props;
  const { settings, currentProgramPlaybackStatus } = useRealmSettings();
  const { translate } = useTranslate();
  const choices = [
    { label: BUTTON_LABELS.EPG_PROGRAMME_START_LIVE, onPress: props.onStartFromLive },
    { label: BUTTON_LABELS.EPG_PROGRAMME_START_BEGINNING, onPress: props.onStartFromStart },
  ];
  if (currentProgramPlaybackStatus === 'RESTART') choices.reverse();
  const backgroundColor =
    settings?.BG_COLOR || settings?.SPLASH_BACKGROUND_COLOR || DEFAULT_BACKGROUND;
  // Without a picture of its own the programme is known by its channel.
  const logoScale = programme.thumbnailUrl ? 1 : 2;
  const logo = {
    width: Styles.LOGO_WIDTH * logoScale,
    height: (Styles.LOGO_WIDTH / 2) * logoScale,
  };
  return (
    <View style={[styles.panel, { width: cardWidth, backgroundColor }]}>
      {logoUrl ? (
        <Image
          source={getSourceImage(logoUrl, 'AUTO', Math.floor(logo.height * 2))}
          resizeMode="contain"
          style={logo}
        />
      ) : (
        <Text subheading>{name}</Text>
      )}
      <Text heading style={styles.title}>
        {getProgrammeTitle(programme)}
      </Text>
      <TimeBar programme={programme} color={settings?.PRIMARY_COLOR} />
      <Text numberOfLines={DESCRIPTION_LINES} style={styles.description}>
        {programme.description}
      </Text>
      <View style={styles.buttons}>
        {choices.map(({ label, onPress }, index) => (
          <Button
            key={label}
            focusKey={label}
            label={label}
            accessibilityLabel={translate(label)}
            backgroundColor={BackgroundColor.SECONDARY}
            forceFocus={index === 0}
            onPress={onPress}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    paddingHorizontal: Styles.GUTTER_LARGER,
    paddingTop: Styles.GUTTER,
    paddingBottom: Styles.GUTTER_BIG,
    borderRadius: Styles.BORDER_RADIUS_BIG,
  },
  title: { marginVertical: Styles.GUTTER, textAlign: 'center' },
  time: { width: '100%' },
  times: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: em(1.2) },
  track: { height: em(0.16), borderRadius: Styles.BORDER_RADIUS_BIG, backgroundColor: TRACK_COLOR },
  fill: { height: '100%' },
  // The room left and right of the mark keeps it on the bar from start to end.
  point: { ...StyleSheet.absoluteFill, flexDirection: 'row', alignItems: 'center' },
  live: { paddingHorizontal: em(0.4), borderRadius: Styles.BORDER_RADIUS_BIG },
  liveText: { color: theme.WHITE_COLOR, fontSize: Styles.FONT_SIZE_SMALLER },
  description: {
    marginTop: Styles.GUTTER_BIG,
    marginBottom: Styles.GUTTER_BIGGER,
    textAlign: 'center',
  },
  buttons: { flexDirection: 'row', justifyContent: 'center', columnGap: em(1.5) },
});
