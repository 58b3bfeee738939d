/*
 * Copies a filter element with short codes as the text of its language options, and passes the
 * transformers on untouched.
 */
import type { Transformers } from '../../../../composed/engine/types';
import type { ViewElement } from '../../../../data/content/view/types';
import { getLanguageCode } from '../../../../plenar/utils';

type Option = { text?: string; format?: string; [other: string]: unknown };

const LANGUAGE_FORMATS: readonly (string | undefined)[] = ['subtitles', 'audioTrack'];

/** Names the languages among a filter's options by their codes: "en-GB" reads "EN". */
export function makeFilterOptionTransformer(element: ViewElement, transformers: Transformers) {
  const { options } = element.attributes;
  // Options that are no array count as none. Spreading false or an empty text adds nothing, so
  // options of other formats, or without text, are copied as they are.
  const copies = (Array.isArray(options) ? options : []).map((option: Option) => ({
    ...option,
    ...(LANGUAGE_FORMATS.includes(option.format) &&
      option.text && { text: getLanguageCode(option.text) }),
  }));
  return {
    element: { ...element, attributes: { ...element.attributes, options: copies } },
    transformers,
  };
}
