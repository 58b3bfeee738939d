/*
 * Rewrites the query of a results page's address and returns it as text, leaving other parameters
 * in place. Every helper hands its edit to one shared function, which needs an absolute address:
 * the URL constructor throws on a relative one.
 */
import { SortType } from '../../data/content/view/viewData';
import type { FilterState } from '../../plenar/context/ComponentsContext';

/** "genre:drama,comedy", once for each key. */
const formatFacetsToParam = (facets: FilterState): string[] =>
  Object.entries(facets).map(([key, values]) =>
    Array.isArray(values) ? `${key}:${values.join(',')}` : '',
  );

const change = (address: string, edit: (query: URLSearchParams) => void): string => {
  const url = new URL(address);
  edit(url.searchParams);
  return url.toString();
};

/** The addresses of a results page: each change of it begins with the one that its element carries. */
export const withQuery = (address: string, text: string) =>
  change(address, (query) => (text ? query.set('query', text) : query.delete('query')));

export const withSort = (address: string, sort: string, direction: string) =>
  change(address, (query) => {
    // Relevance is expressed by having no sort at all, so an earlier one must go; the direction is
    // set either way.
    if (sort === SortType.RELEVANCE) query.delete('sort');
    else query.set('sort', sort);
    query.set('sortDirection', direction);
  });

export const withoutFacets = (address: string) => change(address, (query) => query.delete('facet'));

export const withFacets = (address: string, facets: FilterState) =>
  change(address, (query) => {
    const texts = formatFacetsToParam(facets);
    // An empty record leaves the present facets alone.
    if (texts.length) query.delete('facet');
    for (const text of texts) query.append('facet', text);
  });
