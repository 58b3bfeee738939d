import type {
  DisplaySettingFieldType,
  DisplaySettingOption,
} from '../../../data/captions/closedCaptionDisplaySettings';

/** A device's own setting as an option of ours, its value worked out from its identifier. */
export const getTrackSettingByFunction = (
  identifier: string,
  type: DisplaySettingFieldType,
  label: string,
  getValue: (identifier: string) => string | undefined,
) =>
  identifier
    ? { type, value: getValue(identifier), identifier, label, shouldTranslateLabel: true }
    : null;

/** The same, looked up in one of the tables. */
export const getTrackSettingByArray = (
  identifier: string,
  type: DisplaySettingFieldType,
  label: string,
  table: Pick<DisplaySettingOption, 'identifier' | 'value'>[],
): Partial<DisplaySettingOption> | null =>
  identifier
    ? {
        ...table.find((entry) => entry.identifier === identifier),
        label,
        type,
        shouldTranslateLabel: true,
      }
    : null;
