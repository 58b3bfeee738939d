/*
 * Covers a card's picture with a dark shade, a lock and a text. It shows only while the card is
 * active and its access level is the one granted on sign-in; in other cases it draws nothing.
 */
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { AccessTypes } from '../../../data/content/enums';
import { CardContext } from '../../context/CardContext';
import { Colors } from '../../theme';
import { SignInLock } from '../icons/icons';
import { TextBlock } from '../TextBlock/TextBlock';

export type ImageOverlayProps = {
  text?: string;
  accessLevel?: string;
  /** Of the picture below. */
  borderRadius?: number;
};

/**
 * With a padding of 12 the badge is 23 + 2 * 12 = 47 wide, so its radius of 35 is more than half
 * and makes it round.
 */
const LOCK_SIZE = 23;

/** Says of the card in focus that one may watch it after signing in. */
export function ImageOverlay({ text, accessLevel, borderRadius = 0 }: ImageOverlayProps) {
  // Read from the card around it, so the overlay comes and goes without a prop changing.
  const { isActive } = useContext(CardContext);
  if (!isActive || accessLevel !== AccessTypes.GRANTED_ON_SIGN_IN) return null;
  return (
    <View style={[styles.shade, { borderRadius }]}>
      <View style={styles.badge}>
        <SignInLock width={LOCK_SIZE} height={LOCK_SIZE} fill={Colors.WHITE} />
      </View>
      <TextBlock text={text} fontWeight={700} />
    </View>
  );
}

const styles = StyleSheet.create({
  shade: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    backgroundColor: 'rgba(0, 0, 0, 0.65)',
  },
  badge: { padding: 12, borderRadius: 35, backgroundColor: Colors.BLACK },
});
