import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { glide } from '../../../device/motion';

export const OPENING_MS = 400;

type Props = {
  isSelected: boolean;
  /** Its height when closed, and when open. */
  closedSize: number;
  listSize: number;
  children?: ReactNode;
};

/** A section that opens to the height of what it holds, and closes to its first line. */
export const AnimatedList = ({ isSelected, closedSize, listSize, children }: Props) => (
  <View style={[styles.section, opening, { maxHeight: isSelected ? listSize : closedSize }]}>
    {children}
  </View>
);

const opening = glide('max-height', OPENING_MS);

const styles = StyleSheet.create({ section: { overflow: 'hidden' } });
