/*
 * Reads the parts of a search request for the sagas and fills in what was left out, so that the
 * query gets plain lists.
 */
import type { SearchFilterEntry } from '../searchActions';

type Payload = { facets?: string[]; facetFilters?: string[] };

/** A query over everything. */
export const DEFAULT_FILTER: SearchFilterEntry = { label: '' };

export const getQueryFromPayload = (payload: string | { query: string }): string =>
  typeof payload === 'string' ? payload : payload.query;

/**
 * An empty list counts like a missing one; without the default entry a search would send no query
 * at all.
 */
export const getFiltersFromPayload = ({ filters }: { filters?: SearchFilterEntry[] }) =>
  filters?.length ? filters : [DEFAULT_FILTER];

export const getFacetsFromPayload = ({ facets }: Payload) => facets ?? [];

export const getFacetsFiltersFromPayload = ({ facetFilters }: Payload) => facetFilters ?? [];
