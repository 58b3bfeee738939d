/*
 * Fetches the home content, takes the channels of its now-and-next row and turns the first three
 * into a set of named card variants. Each variant is a function of the focus state, so the
 * focusable element around it can redraw the card as focus comes and goes. Until the answer
 * arrives the set is empty and the container has no cards.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AccessTypes } from '../data/content/enums';
import type { ContentItem } from '../data/content/types';
import { NowAndNextCard } from '../epg/cards/NowAndNextCard';
import { FocusableElement } from '../focus/FocusableElement';
import { FocusContainer } from '../focus/FocusContainer';
import { Styles } from '../theme/styles';
import { Text } from '../ui/components/Text';

/** The channels of the sample service's now-and-next row. */
async function fetchChannels(): Promise<ContentItem[]> {
  const answer = await fetch('/api/v4/content/home?bpp=20&rpp=50');
  const { buckets } = (await answer.json()) as {
    buckets: { type: string; contentList: ContentItem[] }[];
  };
  // A missing bucket and a bucket without a list both end as an empty array, so callers need no
  // check of their own.
  return buckets.find(({ type }) => type === 'EPG_NOW_NEXT')?.contentList ?? [];
}

const LONG_TITLE = 'A very long evening with all the songs that nobody ever asked the band to play';

type Draw = (focused: boolean) => ReactNode;

/**
 * The variants need three channels; with fewer the result is an empty record and no card is drawn.
 * The variants are copies made by spreading, so the fetched items stay unchanged.
 */
function getCards([first, second, third]: ContentItem[]): Record<string, Draw> {
  if (!first || !second || !third) return {};
  // Fixes the content first and takes the focus later. A card counts as in view unless false is
  // passed.
  const card =
    (content: ContentItem, isInView = true): Draw =>
    (focused) => <NowAndNextCard content={content} isFocused={focused} isInView={isInView} />;
  // Defaults to an empty list, so the map and the slice below work for a channel without
  // programmes. The long titles put these programmes on the third channel.
  const { programmes = [] } = first;
  return {
    'Now and next': card(first),
    'Another channel': card(second),
    'Long titles': card({
      ...third,
      programmes: programmes.map((programme) => ({ ...programme, episode: LONG_TITLE })),
    }),
    Locked: card({ ...first, accessLevel: AccessTypes.DENIED }),
    'Nothing announced': card({ ...first, programmes: programmes.slice(0, 1) }),
    'No programmes': card({ ...second, programmes: [] }),
    'Row out of sight': card(third, false),
    'Row out of sight, locked': card({ ...third, accessLevel: AccessTypes.DENIED }, false),
  };
}

/** The card of a channel, with the channels of the sample service. */
export function NowAndNext() {
  const [cards, setCards] = useState<Record<string, Draw>>({});
  // The empty dependency list makes this one request per mount.
  useEffect(() => {
    fetchChannels().then((channels) => setCards(getCards(channels)));
  }, []);
  return (
    <FocusContainer focusKey="NOW_AND_NEXT">
      <View style={styles.cards}>
        {Object.entries(cards).map(([name, draw]) => (
          <FocusableElement key={name} focusKey={`CARD-${name}`} disableZoom>
            {(focused) => (
              <View style={styles.card}>
                {draw(focused)}
                <Text applyReducedFontRatio>{name}</Text>
              </View>
            )}
          </FocusableElement>
        ))}
      </View>
    </FocusContainer>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap' },
  card: { padding: Styles.GUTTER_SMALL },
});
