import debounce from 'lodash.debounce';
import { useCallback, useContext, useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { AnalyticsContext } from '../../analytics/AnalyticsContext';
import { SearchEvents } from '../../analytics/events/browsing';
import { removeProtectedData } from '../../analytics/removeProtectedData';
import { sendError } from '../../core/log/crashReporting';
import { Platform } from '../../core/platform/Platform';
import { delay } from '../../core/platform/platformHelpers';
import { getRealmFacetFilters, getSearchFilters } from '../../data/search/hosted/filters';
import { LegacySearchActions } from '../../data/search/searchActions';
import { ERROR_TITLE_LABELS } from '../../i18n/labelKeys';
import { useKeyboardOverlay } from '../../keyboard/contexts';
import { tell } from '../../navigation/tell';
import {
  IS_TEST_ERROR_ALERT_ENABLED,
  SEARCH_INPUT_DEBOUNCE_TIME,
  TEST_ERROR_ALERT_STRING,
} from './constants';

/** Shows whoever checks this television that errors reach us. */
async function showTestError(closeKeyboard: () => void) {
  sendError(new Error('Comcast test error'));
  closeKeyboard();
  await delay(500);
  tell({ title: ERROR_TITLE_LABELS.DEFAULT_ERROR_MESSAGE });
}

/**
 * Searches what was typed once the keys have rested. `sentTerm` is what the last search was for;
 * it changes without drawing anything. One that has failed is asked again with the same words.
 */
export function useSearchQuery(hasFailed: boolean) {
  const dispatch = useDispatch();
  const { analytics } = useContext(AnalyticsContext);
  const { closeKeyboardOverlay } = useKeyboardOverlay();
  const sentTerm = useRef('');

  const handleText = async (text: string) => {
    if (text === sentTerm.current && !hasFailed) return;
    analytics?.track(SearchEvents.QUERY, removeProtectedData({ searchTerm: text }));
    const facetFilters = await getRealmFacetFilters().catch(() => undefined);
    // Without knowing what this viewer may find, nothing is searched.
    if (!facetFilters) return;
    sentTerm.current = text;
    if (IS_TEST_ERROR_ALERT_ENABLED && text === TEST_ERROR_ALERT_STRING) {
      showTestError(closeKeyboardOverlay);
    }
    dispatch(
      LegacySearchActions.fetchSearchRequest({
        query: text,
        facetFilters,
        filters: getSearchFilters(),
        locale: Platform.locale(),
      }),
    );
  };
  const latest = useRef(handleText);
  latest.current = handleText;
  const [waiting] = useState(() =>
    debounce((text: string) => latest.current(text), SEARCH_INPUT_DEBOUNCE_TIME),
  );
  useEffect(() => () => waiting.cancel(), [waiting]);

  return { sentTerm, onSearch: useCallback((text: string) => void waiting(text), [waiting]) };
}
