/*
 * Draws one sheet of the basic interface components, with sample values written in place, so that
 * their variants can be seen side by side. The button samples go through a row helper that gives
 * them a heading and a focus container, while texts, the countdown, loaders and pictures stand in
 * plain views. Pressing a sample button does nothing here, since none of them passes its own
 * handler. The one piece of state is the moment the countdown runs to, fixed when the sheet
 * mounts. Colours come from the values of the colour enum, so a value added there appears without
 * a change here.
 */
import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { FocusContainer } from '../focus/FocusContainer';
import { IconName } from '../icons/IconName';
import { AnimateWidth } from '../spare/ui/animation/AnimateSize';
import { assets } from '../theme/assets/assets';
import { Styles } from '../theme/styles';
import { theme } from '../theme/theme';
import { getCardDimensions } from '../ui/cardSizes';
import { BackgroundColor } from '../ui/components/button/BaseButton';
import { Button, type ButtonProps } from '../ui/components/button/Button';
import { Countdown } from '../ui/components/Countdown';
import { ImageBackground } from '../ui/components/ImageBackground';
import { Loader } from '../ui/components/Loader';
import { LoadingCard } from '../ui/components/LoadingCard';
import { ProgressIndicator } from '../ui/components/ProgressIndicator';
import { ProgressiveImage } from '../ui/components/ProgressiveImage';
import { ScreenTitle } from '../ui/components/ScreenTitle';
import { Text } from '../ui/components/Text';

/**
 * One shared handler gives the sample buttons something to call on a press without any effect.
 */
const noop = () => {};
/**
 * Milliseconds, because it is added to Date.now(). 97,265 seconds make 1 day, 3 hours, 1 minute
 * and 5 seconds, so the days, hours, minutes and seconds of the distance all start out above zero.
 */
const A_DAY_AND_A_BIT = 97_265_000;

/**
 * The title is both the heading and the end of the focus key: "States" gives KIT-States. The
 * buttons build their keys with the same prefix, so a title must differ from the other titles and
 * from the button ids as well.
 */
function Row({ title, children }: { title: string; children: ReactNode }) {
  return (
    <FocusContainer focusKey={`KIT-${title}`}>
      <Text subheading>{title}</Text>
      <View style={styles.row}>{children}</View>
    </FocusContainer>
  );
}

/**
 * The id doubles as label and focus key, so "Play" shows Play under KIT-Play. The props are spread
 * last and therefore win over these defaults: a sample that passes its own text, focusKey or
 * onPress replaces the one set here. Two samples with one id would share a focus key.
 */
const KitButton = (props: Partial<ButtonProps> & { id: string }) => (
  <View style={styles.item}>
    <Button onPress={noop} text={props.id} focusKey={`KIT-${props.id}`} {...props} />
  </View>
);

/**
 * Pairs of a bundled picture and the card size it is drawn at, worked out once when the module
 * loads. The const assertion keeps each entry a fixed pair, so that destructuring it in the map
 * gives a source and a size with their own types. The uri of each source serves as the React key,
 * so the pictures must have different ones.
 */
const PICTURES = [
  [assets.videoPlaceholder, getCardDimensions()],
  [assets.playlistPlaceholder, getCardDimensions({ isPlaylist: true })],
  [assets.posterPlaceholder, getCardDimensions({ isPoster: true })],
  [assets.sectionPlaceholder, getCardDimensions({ isSection: true })],
  [assets.profilePlaceholderRed, getCardDimensions({ isSection: true })],
  [assets.profilePlaceholderBlue, getCardDimensions({ isSection: true })],
] as const;

/** Texts, buttons, loaders and the pictures that come with the app. */
export function Kit() {
  // The function form runs at mount only, so later renders keep the same target. Working it out in
  // the render body would push the target forward on each render.
  const [startDate] = useState(() => Date.now() + A_DAY_AND_A_BIT);
  return (
    <View>
      <ScreenTitle title="favourites" />
      <Row title="Colours">
        {Object.values(BackgroundColor).map((backgroundColor) => (
          <KitButton key={backgroundColor} id={backgroundColor} backgroundColor={backgroundColor} />
        ))}
        <KitButton id="none" />
      </Row>
      <Row title="States">
        <KitButton id="Play" icon={IconName.PLAY} backgroundColor="primary" />
        <KitButton id="With a hint" tooltipText="What it does" backgroundColor="secondary" />
        <KitButton id="Disabled" icon={IconName.LOCK} disabled backgroundColor="secondary" />
        <KitButton id="Loading" loading />
        <KitButton id="Small" size="small" backgroundColor="secondary" />
        <KitButton id="Smaller" size="smaller" backgroundColor="secondary" />
        <KitButton
          id="Icon"
          iconOnly
          icon={IconName.SEARCH}
          iconWidth={Styles.ICON_SIZE}
          iconHeight={Styles.ICON_SIZE}
        />
      </Row>
      <View style={styles.row}>
        <View style={styles.text}>
          <Text heading>Harbour Lights</Text>
          <Text subheading>A pilot boat, one winter</Text>
          <Text numberOfLines={2}>
            The last crew of a northern harbour guides ships through the ice, night after night,
            while the town behind it decides what it wants to be.
          </Text>
          <ProgressIndicator duration={60} watchProgress={25} containerStyle={styles.track} />
          <AnimateWidth duration={6000} style={styles.growing} />
        </View>
        <Countdown startDate={startDate} />
        <View style={styles.loader}>
          <Loader loaderText="Almost there" />
        </View>
      </View>
      <View style={styles.row}>
        {PICTURES.map(([source, size]) => (
          <Image key={source.uri} source={source} style={[styles.item, size]} />
        ))}
      </View>
      <View style={styles.row}>
        {['', '/missing.jpg'].map((uri) => (
          <ImageBackground
            key={uri}
            {...getCardDimensions()}
            containerStyle={styles.item}
            source={uri ? { uri } : assets.profilePlaceholderBlue}
            placeholder={assets.videoPlaceholder}
            showPlaceholder
          >
            <Text style={styles.over}>{uri ? 'No picture' : 'Picture'}</Text>
          </ImageBackground>
        ))}
        <ProgressiveImage {...getCardDimensions()} source={assets.profilePlaceholderRed} />
      </View>
      <LoadingCard />
    </View>
  );
}

/**
 * Read only while the components above render, by which time the module has finished loading, so
 * it may stand below them.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', marginBottom: Styles.GUTTER },
  item: { marginEnd: Styles.GUTTER_SMALL },
  text: { width: Styles.CARD_WIDTH_WIDE, marginEnd: Styles.GUTTER_BIGGER },
  track: { marginTop: Styles.GUTTER_SMALL, backgroundColor: theme.WHITE_TRANSLUCENT },
  growing: {
    height: Styles.BORDER_BIG,
    marginTop: Styles.GUTTER_SMALL,
    backgroundColor: theme.WHITE_COLOR,
  },
  over: { padding: Styles.GUTTER_SMALL },
  loader: { width: Styles.CARD_WIDTH, height: Styles.CARD_HEIGHT },
});
