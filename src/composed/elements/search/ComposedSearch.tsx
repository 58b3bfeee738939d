import { isValidElement, type ReactNode, useCallback, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import { FocusContainer } from '../../../focus/FocusContainer';
import { FocusGuide } from '../../../focus/FocusGuide';
import { FocusKeys } from '../../../focus/focusKeys';
import { useLabels } from '../../../i18n/useLabels';
import type { AdapterProps, ElementAction } from '../../../plenar/adapter';
import { ActionType } from '../../../plenar/elements';
import { getText } from '../../../plenar/utils';
import { SearchInput } from '../../../search/screen/SearchInput';
import { SEARCH_PAGE_ID } from '../../../theme/testIds';
import { gap } from '../../page/composedTheme';
import { GRID_WIDTH } from '../cardList/styles';

type Attributes = {
  /** What the page that is shown was searched with. */
  value?: string;
  placeholder?: string;
  placeholderLabel?: string;
  action?: ElementAction;
  buttonList?: ReactNode;
};

const hasButtons = (list: ReactNode) =>
  isValidElement<{ buttons?: unknown[] }>(list) && !!list.props.buttons?.some(Boolean);

/** The "search" element: the line to type in, and what narrows and sorts the results. */
export function ComposedSearch(props: AdapterProps<Attributes>) {
  const { value = '', placeholder, placeholderLabel, buttonList } = props;
  const labels = useLabels(placeholderLabel ? [placeholderLabel] : []);
  const latest = useRef(props);
  latest.current = props;
  const typed = useRef(value);

  const onSearch = useCallback((text: string) => {
    const { value: shown = '', action, onAction } = latest.current;
    // The words of the page count too: a search for others may still wait, and must not come after all.
    if (text === typed.current) return;
    typed.current = text;
    onAction?.({ type: ActionType.SEARCH, data: { url: action?.data?.url, query: text, shown } });
  }, []);

  return (
    // From the results, the way leads to what stands next above them.
    <FocusContainer saveLastFocusedChild={false}>
      <View testID={SEARCH_PAGE_ID.SEARCH_BAR}>
        <SearchInput
          focusKey={`${FocusKeys.COMPOSED_ELEMENTS_PREFIX}${FocusKeys.SEARCH_INPUT}`}
          onSearch={onSearch}
          initialValue={value}
          searchTerm={value}
          width={GRID_WIDTH}
          placeholder={getText(placeholder, labels, placeholderLabel)}
        />
        <View testID={SEARCH_PAGE_ID.SEARCH_BUTTONS} style={styles.buttons}>
          {hasButtons(buttonList) && (
            // As wide as the results: from each of them it is what stands next above.
            <FocusContainer webStyles={styles.line}>
              <FocusGuide autoFocus isEnabledForAndroid style={styles.line}>
                {buttonList}
              </FocusGuide>
            </FocusContainer>
          )}
        </View>
      </View>
    </FocusContainer>
  );
}

const styles = StyleSheet.create({
  buttons: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    // A button with focus keeps clear of the line above it.
    marginTop: gap * 0.25,
    marginBottom: gap * 0.75,
    paddingEnd: Platform.isWebBased ? gap : 0,
  },
  line: { width: '100%', alignItems: 'flex-end' },
});
