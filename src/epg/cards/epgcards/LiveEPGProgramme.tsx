import type { ReactNode } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { glide } from '../../../device/motion';
import { LinearGradient } from '../../../ui/components/LinearGradient';
import { Text } from '../../../ui/components/Text';
import { ChannelLogo } from './ChannelLogo';
import { ImageBackground } from './ImageBackground';
import { getImageDimensions, getProgrammeTitle, type Programme, Styles } from './liveCardStyles';
import {
  buildProgrammeStyles,
  type ProgrammeLooks,
  type ProgrammeStyles,
} from './liveProgrammeStyles';
import { CARD_ANIMATION_DURATION, CARD_ANIMATION_SCALE, DEFAULT_FOCUS_STYLES } from './metrics';
import { useEPGProgress } from './useEPGProgress';
import { type DateFunction, getFormattedTimeValues } from './utils';

const DESCRIPTION_LINES = 5;

/** Draws one of the two buttons. */
export type GetButton = (
  label: string,
  onPress: (() => void) | undefined,
  isSecond: boolean,
  smallMode: boolean,
) => ReactNode;

type TimeBarProps = {
  programme: Programme;
  /** The date library of whoever draws. */
  moment: DateFunction;
  /** Empty for the date library's own way to write a time. */
  dateFormat?: string;
  liveLabel?: string;
};

type Props = TimeBarProps &
  Omit<ProgrammeLooks, 'isColumn'> & {
    /** Of the channel. */
    name?: string;
    logoUrl?: string;
    logoWidth?: number;
    headerText?: string;
    titleText?: string;
    descText?: string;
    thumbnailUrl?: string;
    primaryBtnLabel?: string;
    /** Empty for one button only. */
    secondaryBtnLabel?: string;
    onPrimaryBtnClick?: () => void;
    onSecondaryBtnClick?: () => void;
    getButton?: GetButton;
    isHoverMode?: boolean;
    enableAnimations?: boolean;
    isFocused?: boolean;
    cardAnimationScale?: number;
    focusStyles?: ViewStyle;
    /** Laid over the panel's own, by their names. */
    customStyles?: Partial<ProgrammeStyles>;
  };

/** Times, and how far the programme is, with a word at that point. */
function TimeBar({
  programme,
  moment,
  dateFormat = 'h:mm A',
  liveLabel,
  looks,
}: TimeBarProps & { looks: ProgrammeStyles }) {
  const progress = useEPGProgress(programme);
  const { startTime, endTime } = dateFormat
    ? {
        startTime: moment(programme.startDate).format(dateFormat),
        endTime: moment(programme.endDate).format(dateFormat),
      }
    : getFormattedTimeValues(programme, moment);
  const isOver = new Date(programme.endDate).getTime() < Date.now();
  return (
    <View style={looks.timeBar}>
      <View style={looks.timeTextWrapper}>
        <Text style={looks.timeText}>{startTime}</Text>
        <Text style={looks.timeText}>{endTime}</Text>
      </View>
      <View style={looks.track}>
        <View style={[looks.fill, { width: `${progress * 100}%` }]} />
        {!isOver && (
          <View style={styles.point}>
            <View style={{ flexGrow: progress }} />
            <Text style={looks.progressLive}>{liveLabel}</Text>
            <View style={{ flexGrow: 1 - progress }} />
          </View>
        )}
      </View>
    </View>
  );
}

type PictureProps = { uri?: string; width?: number; children: ReactNode };

/** The picture of the programme, darker towards its foot, with what stands on it. */
function Picture({ uri, width, children }: PictureProps) {
  const { imageWidth, imageHeight } = getImageDimensions(width);
  return (
    <ImageBackground source={{ uri }} width={imageWidth} height={imageHeight}>
      <LinearGradient
        colors={['rgba(23, 23, 23, 0)', '#171717']}
        locations={[0.3, 0.88]}
        style={[styles.layer, styles.edge]}
      >
        <LinearGradient
          colors={[uri ? 'black' : 'transparent', 'transparent']}
          locations={[0, 0.5]}
          end={BOTTOM_RIGHT}
          style={[styles.cover, uri ? styles.corner : styles.centred]}
        >
          {!uri && <View style={[styles.layer, styles.noPicture]} />}
          {children}
        </LinearGradient>
      </LinearGradient>
    </ImageBackground>
  );
}

/** What is on a live channel, and two ways to watch it. It knows nothing of the app that draws it. */
export function LiveEPGProgramme(props: Props) {
  const {
    programme,
    logoUrl,
    logoWidth = Styles.LOGO_SIZE,
    primaryBtnLabel = 'PLAY FROM LIVE',
    secondaryBtnLabel = 'PLAY FROM BEGINNING',
    getButton,
    smallMode = Platform.OS === 'ios' || Platform.OS === 'android',
    isHoverMode = false,
    enableAnimations = isHoverMode,
    isFocused = false,
    cardAnimationScale = CARD_ANIMATION_SCALE,
    focusStyles = DEFAULT_FOCUS_STYLES,
    customStyles,
  } = props;
  const looks = buildProgrammeStyles(
    { ...props, smallMode, isColumn: smallMode && !isHoverMode },
    customStyles,
  );
  const uri = props.thumbnailUrl || programme.thumbnailUrl;
  const timeBar = <TimeBar {...props} looks={looks} />;
  const header = logoUrl ? (
    // Without a picture of its own, the programme is known by its channel.
    <ChannelLogo url={logoUrl} width={logoWidth * (uri ? 1 : 2)} />
  ) : (
    <Text style={looks.textHeader}>{props.headerText || props.name}</Text>
  );
  const title = (
    <View style={looks.textTitleView}>
      <Text style={looks.textTitle}>{getProgrammeTitle(props.titleText, programme)}</Text>
    </View>
  );
  const hasFocusLook = enableAnimations && isFocused;
  const scale = hasFocusLook ? cardAnimationScale : 1;
  return (
    <View
      style={[
        looks.programmeWrapper,
        enableAnimations && [growing, { transform: [{ scale }] }],
        hasFocusLook && focusStyles,
      ]}
    >
      {props.showImage ? (
        <>
          <Picture uri={uri} width={props.cardWidth}>
            {header}
            {timeBar}
          </Picture>
          {title}
        </>
      ) : (
        <>
          {header}
          {title}
          {timeBar}
        </>
      )}
      <View style={looks.textDescView}>
        <Text numberOfLines={DESCRIPTION_LINES} style={looks.textDesc}>
          {props.descText || programme.description}
        </Text>
      </View>
      <View style={looks.buttons}>
        <View style={looks.button}>
          {getButton?.(primaryBtnLabel, props.onPrimaryBtnClick, false, smallMode)}
        </View>
        {secondaryBtnLabel ? (
          <View style={looks.button}>
            {getButton?.(secondaryBtnLabel, props.onSecondaryBtnClick, true, smallMode)}
          </View>
        ) : null}
      </View>
    </View>
  );
}

const BOTTOM_RIGHT = { x: 1, y: 1 };
const growing = glide('transform', CARD_ANIMATION_DURATION);

const { em } = Styles;

const styles = StyleSheet.create({
  // The room left and right of the word keeps it on the bar from start to end.
  point: { ...StyleSheet.absoluteFill, flexDirection: 'row', alignItems: 'center' },
  layer: StyleSheet.absoluteFill,
  edge: { paddingTop: em(0.33), paddingHorizontal: em(0.33) },
  cover: { flex: 1 },
  corner: { alignItems: 'flex-start', paddingTop: Styles.GUTTER_SMALL / 2 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  noPicture: { backgroundColor: '#FFFFFF', opacity: 0.1 },
});
