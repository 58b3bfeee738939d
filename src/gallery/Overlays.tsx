import { StyleSheet, View } from 'react-native';
import { ERROR_CODES, type OverlayRoute, Overlays as Routes } from '../data/overlay/model';
import { FocusContainer } from '../focus/FocusContainer';
import { Styles } from '../theme/styles';
import { Button } from '../ui/components/button/Button';
import { useOverlay } from '../ui/overlays/OverlayContext';

/**
 * Style overrides that place the content at the top, used by the description entry.
 */
const AT_TOP = {
  backgroundColor: undefined,
  justifyContent: 'flex-start',
  paddingTop: Styles.GUTTER_BIG,
};

/** Stands for the screen below. */
const navigation = { addListener: () => () => undefined, isFocused: () => true };

/**
 * Resolves after one second, long enough for a pending state to be seen.
 */
const wait = () => new Promise((resolve) => setTimeout(resolve, 1000));
/**
 * Waits the same second and then rejects, so the failing question first goes through its pending
 * state.
 */
const fail = () => wait().then(() => Promise.reject(new Error('Refused')));

const question = {
  label: 'videoDeletionPrompt',
  description: 'It has been in your list since spring.',
  actionButtonLabel: 'Delete',
  closeLabel: 'Keep it',
};

/**
 * Each title is split at " v " into two participants, so that separator must stay in the text. The
 * numbers run on across the events: the first has id 41 with fm101 and fm102, the second id 42
 * with fm103 and fm104.
 */
const subEvents = ['Tarrow v Lindqvale', 'Okello-Marsh v Dravik'].map((title, index) => ({
  id: 41 + index,
  title,
  details: {
    participants: title.split(' v ').map((name, corner) => ({
      fighterId: `fm10${2 * index + corner + 1}`,
      name,
      thumbnailUrl: `/images/original/avatar/fm10${2 * index + corner + 1}.jpg`,
    })),
  },
}));

/**
 * Entries are read by position: route, payload, style overrides. The key is label, React key and
 * focus key in one. The chapters start at 0, 24,000 and 48,000, with previews 1, 4 and 7.
 */
const OVERLAYS: Record<string, [route: OverlayRoute, payload?: object, styleOverrides?: object]> = {
  Error: [Routes.Error],
  Offline: [Routes.Error, { code: ERROR_CODES.OFFLINE, metadata: { error: 'E-17' } }],
  Notice: [Routes.GenericOverlay, { label: 'webos5LanguageWarning' }],
  Question: [Routes.GenericOverlay, { ...question, action: wait, closeOnSuccess: true }],
  'Question that fails': [Routes.GenericOverlay, { ...question, action: fail }],
  Languages: [Routes.LanguageToggle, {}],
  Guide: [Routes.Epg, { channelId: 201 }, { backgroundColor: undefined }],
  Chapters: [
    Routes.Annotations,
    {
      chapters: ['Dusk', 'Counting Windows', 'Sixteen'].map((title, index) => ({
        start: index * 24_000,
        part: [title],
        thumbnailUrl: `/media/previews/${3 * index + 1}.jpg`,
      })),
    },
    { backgroundColor: undefined },
  ],
  'Fight card': [Routes.SubEvents, { subEvents }, { backgroundColor: undefined }],
  Watchlists: [Routes.Watchlist, { contentId: 1001, contentType: 'VOD' }],
  Description: [
    Routes.VideoDescription,
    {
      title: 'Harbour Lights',
      description:
        'The last crew of a northern harbour guides ships through the ice, night after night, while the town behind it decides what it wants to be.',
    },
    AT_TOP,
  ],
};

/** What lies over a whole screen, each opened by its button. */
export function Overlays() {
  // A route without a payload is opened with undefined, while the empty object of Languages is
  // truthy and so still receives the navigation. The payload is spread after it and would win if
  // it had a navigation of its own.
  const { openOverlay } = useOverlay();
  return (
    <FocusContainer focusKey="OVERLAYS">
      <View style={styles.buttons}>
        {Object.entries(OVERLAYS).map(([name, [route, payload, styleOverrides]]) => (
          <Button
            key={name}
            text={name}
            focusKey={`OVERLAY-${name}`}
            onPress={() =>
              openOverlay(route, payload && { navigation, ...payload }, styleOverrides)
            }
          />
        ))}
      </View>
    </FocusContainer>
  );
}

const styles = StyleSheet.create({ buttons: { alignItems: 'flex-start' } });
