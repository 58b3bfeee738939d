/*
 * Makes one caption option a focusable row in either of two roles. A field matches the active
 * option by type, a value by its value and with a tick. The caller keeps the state and hears of
 * focus gained or of a press.
 */
import type { DisplaySettingOption } from '../../data/captions/closedCaptionDisplaySettings';
import { FocusableElement } from '../../focus/FocusableElement';
import { useTranslate } from '../../i18n/TranslationContext';
import { OptionRow } from './OptionRow';

type Props = {
  option: DisplaySettingOption;
  focusKey: string;
  forceFocus?: boolean;
  /** The field at work, or the value that holds in it. */
  activeOption: DisplaySettingOption;
  /** A field to look into, in place of a value to take. */
  isSelectOption?: boolean;
  onFocusChange?: (option: DisplaySettingOption) => void;
  /**
   * Gets a copy whose shouldTranslateLabel comes from activeOption: the hook stores the choice
   * under the field's label, and the flag has to fit that label, not the value's.
   */
  onChange?: (option: DisplaySettingOption) => void;
};

export function StylingOptionTrack(props: Props) {
  const { option, activeOption, isSelectOption = false, onFocusChange, onChange } = props;
  const { translate } = useTranslate();
  const text = option.shouldTranslateLabel ? translate(option.label) : option.label;
  // Fields compare by type alone, as the active field's value may be older than the one shown.
  const isSelected = isSelectOption
    ? option.type === activeOption.type
    : option.value === activeOption.value;
  // Each font on offer is written in itself, with its value as the font family.
  const showsItself = !isSelectOption && option.type === 'fontStyle';
  return (
    <FocusableElement
      focusKey={props.focusKey}
      forceFocus={props.forceFocus}
      accessibilityLabel={text}
      isFocusRestorable={false}
      disableZoom
      ttsOnPress={!isSelectOption}
      onFocusChange={(isFocused) => isFocused && onFocusChange?.(option)}
      onEnterPress={() =>
        onChange?.({ ...option, shouldTranslateLabel: activeOption.shouldTranslateLabel })
      }
    >
      {(isFocused) => (
        <OptionRow
          text={text}
          isFocused={isFocused}
          isSelected={isSelected}
          hasTick={!isSelectOption}
          fontFamily={showsItself ? option.value : undefined}
        />
      )}
    </FocusableElement>
  );
}
