/*
 * Checks how stored elements are changed before they are drawn, and what a page finds out about
 * its own hero. The first group runs single elements through the composed transformers by way of
 * `change`; the last test hands a whole view to the functions of viewFacts. Nothing is rendered,
 * so plain objects are enough as input.
 */
import { describe, expect, it } from 'vitest';
import type { ViewElement } from '../../plenar/adapter';
import { composedTransformers } from './composedTransformers';
import { getHeaderText, getViewFacts } from './viewFacts';

/**
 * Looks the transformer up by the element's type, as the map is keyed. A type without one gives
 * undefined, so the expectation fails instead of the call throwing.
 */
const change = (element: ViewElement) =>
  composedTransformers[element.$type]?.(element, composedTransformers).element;

const textBlock = (text: unknown, format?: string): ViewElement => ({
  $type: 'textBlock',
  attributes: { text, ...(format && { format }) },
});

describe('elements are made ready for the viewer', () => {
  it.each([
    ['es', 'language', { text: 'ES' }],
    ['zh-Hant-TW', 'language', { text: 'ZH' }],
    ['pt_BR', 'language', { text: 'PT' }],
    ['2024-05-01T10:00:00Z', 'short-month', { text: 'May 1, 2024' }],
    ['soon', 'date', { text: 'soon' }],
    [undefined, 'date', { text: undefined }],
    ['2024-05-01', 'daysUntil', { text: '2024-05-01', format: 'daysUntil' }],
  ])('a text %s of format %s', (text, format, attributes) => {
    // Text that is no date, such as 'soon', and a missing text come through as they were, but lose
    // their format. Only daysUntil keeps it.
    const element = textBlock(text, format);
    expect(change(element)?.attributes).toEqual(attributes);
    // The stored element must stay as it was; the transformer has to answer with a copy.
    expect(element.attributes).toEqual({ text, format });
  });

  // The same block goes in twice and only `$zone` differs, so the zone decides and not the type.
  it('only the head of a page becomes a column of filters', () => {
    const block = { $type: 'gridBlock', attributes: { elements: [] } };
    expect(change({ ...block, $zone: 'header' })?.$type).toBe('filterColumn');
    expect(change({ ...block, $zone: 'content' })?.$type).toBe('gridBlock');
  });

  // The count brings its own leading space, to be put straight after a name. With none chosen it
  // is undefined, not ' (0)'.
  it.each([
    [[{ isActive: true }, {}, { isActive: true }], ' (2)'],
    [[{}], undefined],
    [undefined, undefined],
  ])('a filter tells how many options are chosen', (options, activeFilters) => {
    const filter = { $type: 'filter', attributes: { options } };
    expect(change(filter)?.attributes.activeFilters).toBe(activeFilters);
  });
});

it('a page tells its elements about its hero', () => {
  const hero = {
    $type: 'hero',
    attributes: {
      header: { $type: 'header', attributes: { text: 'Harbour Lights' } },
      actions: [{}],
      content: [{ $type: 'buttonList', attributes: { buttons: [{}, {}] } }],
    },
  };
  // It stands before the hero in the list below, since elements are found by type and not by
  // position.
  const series = { $type: 'series', attributes: { id: 7 } };
  expect(getViewFacts({ viewTemplate: 'season', elements: [series, hero] })).toEqual({
    seriesId: 7,
    headerTitle: 'Harbour Lights',
    composedButtonLength: 2,
    composedActionButtonLength: 1,
  });
  // A detail page without a hero has an empty heading; a page of another kind has none at all,
  // even with a named hero.
  expect(getHeaderText({ viewTemplate: 'vod', elements: [] })).toBe('');
  expect(getHeaderText({ viewTemplate: 'search', elements: [hero] })).toBeUndefined();
});
