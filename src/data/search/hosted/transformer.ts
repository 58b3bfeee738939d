/*
 * Turns answers of the hosted index into the shapes that the store and the screen work with. Each
 * answer splits into an ordered list of content keys with its paging, and the items under those
 * same keys. The saga does this when answers arrive; the selectors build rows from the stored
 * results later.
 */
import { BucketType, ContentSection, RowTypes } from '../../content/enums';
import { isContentVod } from '../../content/predicates';
import { getContentKey } from '../../content/transformers';
import type { ContentItem, Paging } from '../../content/types';
import type { SearchAnswer, SearchHit } from './client';

export type SearchResult = { label: string; data: { ids: string[]; paging: Paging } };

/** Items by their content key. */
export type SearchItems = Record<string, ContentItem>;

/** The hit's words in the viewer's language, in another region's, or in English. */
function getLocalisation({ localisations }: SearchHit, locale?: string) {
  const wanted = locale?.replace('-', '_');
  if (!wanted || !localisations) return undefined;
  const own = localisations[wanted];
  if (own && Object.keys(own).length > 0) return own;
  const language = wanted.split('_')[0] ?? wanted;
  // With 'de-AT' and only de_DE and en_US on the hit, de_AT misses, the language is 'de' and de_DE
  // is taken.
  const sibling = Object.keys(localisations).find((key) => key.includes(language));
  return localisations[sibling ?? 'en_US'];
}

function normalizeHit(hit: SearchHit, locale?: string): ContentItem {
  const localised = getLocalisation(hit, locale);
  // The hit is spread first so that the fields after it win; an empty localised title falls back
  // to the hit's own.
  return {
    ...hit,
    ...(isContentVod(hit) && { favourite: false }),
    title: localised?.title || hit.title || hit.name,
    description: localised?.description || hit.description,
    vodCount: hit.videosCount,
  };
}

const normalizeData = ({ hits }: SearchAnswer, locale?: string): SearchItems =>
  Object.fromEntries(hits.map((hit) => [getContentKey(hit), normalizeHit(hit, locale)]));

/**
 * Pages count from zero: page 0 of 3 has more, as 1 < 3, while page 2 of 3 has none, as 3 < 3
 * fails.
 */
const normalizeResponse = ({ hits, page, nbPages }: SearchAnswer, label: string): SearchResult => ({
  label,
  data: {
    ids: hits.map(getContentKey),
    paging: { page, moreDataAvailable: page + 1 < nbPages, lastSeen: null },
  },
});

/**
 * Answers and labels belong together by position; an item found by several filters is kept once in
 * data, from the last answer.
 */
const normalizeResponses = (
  answers: SearchAnswer[],
  labels: string[],
  query: string,
  locale?: string,
) => ({
  query,
  results: answers.map((answer, index) => normalizeResponse(answer, labels[index] ?? '')),
  data: Object.assign({}, ...answers.map((answer) => normalizeData(answer, locale))) as SearchItems,
});

const noGradient = {
  gradientTop: false,
  gradientRight: false,
  gradientLeft: false,
  gradientBottom: false,
};

/**
 * The label VOD gives the id search-VOD-bucket, from which getSearchFilterType gets VOD back even
 * when the name was translated.
 */
const buildBucket = ({
  label,
  data,
}: {
  label: string;
  data: { contents: ContentItem[]; paging: Paging };
}) => ({
  bucketId: `search-${label}-bucket`,
  contentList: data.contents,
  exid: null,
  name: label,
  paging: data.paging,
  section: ContentSection.SEARCH,
  type: BucketType.DYNAMIC,
  rowTypeData: {
    rowCount: 1,
    rowType: RowTypes.BASIC,
    hideMetadata: false,
    background: noGradient,
  },
});

export type SearchBucket = ReturnType<typeof buildBucket>;

export const SearchTransformer = {
  normalizeData,
  normalizeResponse,
  normalizeResponses,
  buildBucket,
};
