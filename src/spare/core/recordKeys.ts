/** Under which key a record holds a value; null when there is nothing to look for. */
export const getKeyFromValue = (record?: Record<string, unknown> | null, value?: unknown) =>
  record && value != null ? Object.keys(record).find((key) => record[key] === value) : null;

export const transformEnumToLowerCaseKeys = <Value>(
  record: Record<string, Value>,
): Record<string, Value> =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key.toLowerCase(), value]));
