import { FORMAT_KEYS, getFromDateFN, getLocalisedDateTime } from '../../i18n/dates';
import type { ViewElement } from '../../plenar/adapter';
import type { Transformer, Transformers } from '../engine/types';

/** The full date and the time. */
const DATE_TIME_PATTERN = 'PPPPp';

type Formatter = (text: string) => string;

const formatDate =
  (format: Formatter): Formatter =>
  (text) =>
    // A text that is no date is shown as it came.
    Number.isNaN(Date.parse(text)) ? text : format(text);

/** "en-GB" reads "EN". */
const formatLanguage: Formatter = (text) =>
  (text.split(text.includes('-') ? '-' : '_')[0] ?? text).toUpperCase();

/** How a text block writes what the service sent raw. Other formats are the kit's own. */
const FORMATTERS: Record<string, Formatter | undefined> = {
  date: formatDate((text) => getLocalisedDateTime(text)),
  'short-month': formatDate((text) => getFromDateFN(text, FORMAT_KEYS.shortMonth.dateFNS)),
  'date-time': formatDate((text) => getFromDateFN(text, DATE_TIME_PATTERN)),
  language: formatLanguage,
};

/** The stored view stays as it came: each rule gives back a changed copy. */
const rule =
  (change: (element: ViewElement) => ViewElement): Transformer =>
  (element, transformers) => ({ element: change(element), transformers });

const formatText = rule((element) => {
  const { format, text, ...others } = element.attributes ?? {};
  const formatter = typeof format === 'string' ? FORMATTERS[format] : undefined;
  if (!formatter) return element;
  return {
    ...element,
    attributes: { ...others, text: typeof text === 'string' ? formatter(text) : text },
  };
});

/** The head of the schedule is a column beside the page. */
const toFilterColumn = rule((element) =>
  element.$zone === 'header' ? { ...element, $type: 'filterColumn' } : element,
);

/** Tells beside a filter's name how many of its options are chosen. */
const countActiveOptions = rule((element) => {
  const { options } = element.attributes ?? {};
  const count = Array.isArray(options) ? options.filter((option) => option?.isActive).length : 0;
  if (!count) return element;
  return { ...element, attributes: { ...element.attributes, activeFilters: ` (${count})` } };
});

export const composedTransformers: Transformers = {
  textBlock: formatText,
  gridBlock: toFilterColumn,
  filter: countActiveOptions,
};
