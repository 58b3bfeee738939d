import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { LabelsContext } from '../../../i18n/LabelsContext';
import { IconName } from '../../../icons/IconName';
import { Styles } from '../../../theme/styles';
import { theme } from '../../../theme/theme';
import { getUpcomingReleaseTag } from '../../cardSizes';
import { UpcomingLabelCardBadge, type UpcomingRelease } from './badges';

/**
 * The release that a card announces. One that is live or over has no text and is no news, so the
 * card shows what it would without it.
 */
export function useUpcomingRelease(
  data: Parameters<typeof getUpcomingReleaseTag>[0],
): UpcomingRelease | null {
  const { labels } = useContext(LabelsContext);
  const release = getUpcomingReleaseTag(data);
  return release && labels[release.label] ? release : null;
}

export const ReleaseBadge = ({ release }: { release: UpcomingRelease }) => (
  <UpcomingLabelCardBadge
    label={release}
    iconName={IconName.TEXT}
    backgroundStyle={styles.pill}
    textStyle={styles.text}
  />
);

const styles = StyleSheet.create({
  pill: { backgroundColor: theme.PRIMARY_COLOR, borderRadius: Styles.BORDER_RADIUS_BIG },
  text: { color: theme.WHITE_COLOR },
});
