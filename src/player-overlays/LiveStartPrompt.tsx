/*
 * Offers a full-screen choice between the start of the programme on air and the live picture. The
 * card waits until the background picture has ended loading, or is there at once when there is
 * none to wait for. Either choice takes the card away and then calls the matching handler.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LiveEPGProgramme, type Programme } from '../epg/cards/LiveEPGProgramme';
import { FocusContainer } from '../focus/FocusContainer';
import { getSourceImage } from '../theme/images';
import { Styles } from '../theme/styles';
import { VIDEO_PLAYER_ID } from '../theme/testIds';
import { ImageBackground } from '../ui/components/ImageBackground';

type Props = {
  programme: Programme;
  channelLogo?: string;
  handleStartFromStart: () => void;
  handleStartFromLive: () => void;
  /**
   * Set where something already plays behind the prompt: no picture is loaded, and the card does
   * not wait.
   */
  hasNoBackgroundImage?: boolean;
};

/** Lets the viewer see the programme on air from its beginning, or join it. */
export function LiveStartPrompt({
  programme,
  channelLogo,
  handleStartFromStart,
  handleStartFromLive,
  hasNoBackgroundImage = false,
}: Props) {
  // An empty thumbnailUrl falls back to the logo too, which ?? would not do.
  const picture = programme.thumbnailUrl || channelLogo;
  // The starting value counts for the first render alone: a picture that comes with later props
  // does not hide a card already shown.
  const [hasCard, setHasCard] = useState(hasNoBackgroundImage || !picture);
  return (
    <View style={styles.screen} testID={VIDEO_PLAYER_ID.LIVE_START_PROMPT}>
      {!hasNoBackgroundImage && picture && (
        <ImageBackground
          source={getSourceImage(picture, Styles.DEVICE_WIDTH, Styles.DEVICE_HEIGHT)}
          width={Styles.DEVICE_WIDTH}
          height={Styles.DEVICE_HEIGHT}
          containerStyle={styles.picture}
          onLoadEnd={() => setHasCard(true)}
        />
      )}
      {hasCard && (
        <View style={styles.card}>
          <FocusContainer isFocusBoundary>
            <LiveEPGProgramme
              programme={programme}
              logoUrl={channelLogo}
              cardWidth={Styles.MODAL_WIDTH_WIDE}
              smallMode={false}
              onStartFromStart={() => {
                // Hidden first, so that the card takes no second press while the handler's work
                // goes on. Only the end of a picture's loading shows it again.
                setHasCard(false);
                handleStartFromStart();
              }}
              onStartFromLive={() => {
                setHasCard(false);
                handleStartFromLive();
              }}
            />
          </FocusContainer>
        </View>
      )}
    </View>
  );
}

/**
 * On screens narrower than WIDTH_1080P the card is drawn at nine tenths of its size; a scale
 * leaves the layout as it was, so maxWidth still applies before it.
 */
const styles = StyleSheet.create({
  screen: {
    width: Styles.DEVICE_WIDTH,
    height: Styles.DEVICE_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { position: 'absolute', top: 0, left: 0 },
  card: {
    maxWidth: Styles.MODAL_WIDTH_WIDE,
    transform: [{ scale: Styles.DEVICE_WIDTH < Styles.WIDTH_1080P ? 0.9 : 1 }],
  },
});
