/*
 * Keeps the style of captions in step between the player, the store and the preview. The settings
 * are read from the store, and the only local state is the field that last took focus, which
 * decides the values on offer. A choice goes to the player and then to the store, whose change
 * returns as new settings and preview styles.
 */
import { useMemo, useState } from 'react';
import { useDispatch } from 'react-redux';
import {
  formatDisplaySettings,
  formatToCCDisplaySetting,
  getBackgroundStyles,
  getCurrentTabOptions,
  getFontStyles,
  getWindowStyles,
} from '../../data/captions/captionStyleBuilders';
import {
  type DisplaySettingOption,
  defaultDisplayOptions,
} from '../../data/captions/closedCaptionDisplaySettings';
import { SubtitlesCustomisationActions } from '../../data/captions/SubtitlesCustomisation';
import { Overlays } from '../../data/overlay/model';
import { BUTTON_LABELS, TTS_LABELS } from '../../i18n/labelKeys';
import { useTranslate } from '../../i18n/TranslationContext';
import { useStore } from '../../store/useStore';
import { useOverlay } from '../../ui/overlays/OverlayContext';
import { useOverlayBackKey } from '../../ui/overlays/useOverlayBackKey';
import { overlayOverride } from '../web/styles';
import type { LanguagePayload } from './types';

const defaultStyle = formatDisplaySettings(defaultDisplayOptions);

/** The style of captions, and what changes it: in the player, and for the next time. */
export function useClosedCaptionOptionsData(payload: LanguagePayload) {
  const { navigation, closedCaption, subtitles } = payload;
  const dispatch = useDispatch();
  const { translate } = useTranslate();
  const { openOverlay } = useOverlay();
  const stored = useStore(({ subtitlesCustomisation }) => subtitlesCustomisation.appSettings);
  // Keeps its identity while the stored settings do, which the memo of preview styles relies on.
  const changedSettings = useMemo(() => formatDisplaySettings(stored), [stored]);
  // Not updated by a choice, so its value can lag behind; onTabOptionSelect reads only its type
  // and label.
  const [activeOption, onOptionSelect] = useState(changedSettings.fontStyle);
  const renderedOptions = useMemo(() => getCurrentTabOptions(activeOption) ?? [], [activeOption]);

  useOverlayBackKey(navigation, () =>
    openOverlay(Overlays.LanguageOptions, payload, overlayOverride),
  );

  // Where no change comes out of the formatting, the player is left as it is.
  const show = (option: DisplaySettingOption, style: typeof changedSettings) => {
    const change = formatToCCDisplaySetting(option, style);
    if (change) closedCaption.setDisplaySettings(change);
  };
  const store = (style: typeof changedSettings) =>
    dispatch(SubtitlesCustomisationActions.setSubtitlesCustomisation({ ...style }));

  // The value comes from the option and the label from the field. With fontStyle active, the new
  // entry is { ...option, label: activeOption.label }, so the left column goes on showing the
  // field's name.
  const onTabOptionSelect = (option: DisplaySettingOption) => {
    const { type, label } = activeOption;
    show(option, changedSettings);
    store({ ...changedSettings, [type]: { ...option, label } });
  };
  const handleReset = () => {
    // The player is told of one option at a time, while the store takes the whole style at once.
    for (const option of Object.values(defaultStyle)) show(option, defaultStyle);
    store(defaultStyle);
  };

  // Without display settings or subtitle tracks, hasClosedCaptionOptions is false and the overlay
  // leaves out its columns.
  return {
    activeOption,
    changedSettings,
    renderedOptions,
    hasClosedCaptionOptions: Boolean(
      closedCaption?.activeDisplaySettings && subtitles?.tracks?.length,
    ),
    ...useMemo(
      () => ({
        windowStyles: getWindowStyles(changedSettings),
        backgroundStyles: getBackgroundStyles(changedSettings),
        fontStyles: getFontStyles(changedSettings),
      }),
      [changedSettings],
    ),
    previewLabel: translate(TTS_LABELS.CLOSED_CAPTION_PREVIEW),
    titleLabel: translate(BUTTON_LABELS.CLOSED_CAPTION_CUSTOMISATION),
    onOptionSelect,
    onTabOptionSelect,
    handleReset,
  };
}
