import { convertToPascalCase } from '../../data/core/text';
import { FighterStatKey } from '../../data/fighterProfile/enums';
import { getLocalisedDateTime } from '../../i18n/dates';

type Translate = (key: string) => string;
type Value = string | number | number[] | undefined;

const MISSING_LABEL = /##.*##/;
const NOTHING = '-';

export function convertTextToUppercase(key: string, value: Value): string {
  if (key === FighterStatKey.LAST_FIGHT_DATE && Array.isArray(value)) return value.join('-');
  if (key === FighterStatKey.LAST_OPPONENT || key === FighterStatKey.STREAK) {
    return String(value ?? '');
  }
  return typeof value === 'string' ? value.toUpperCase() : '';
}

/** A result that has no label of its own is written as the service names it. */
function translateOrPrettyPrint(key: string, translate: Translate): string {
  const text = translate(key);
  return MISSING_LABEL.test(text) ? convertToPascalCase(key) : text;
}

export function getSideText(key: string, value: Value, translate: Translate): string {
  if (key !== FighterStatKey.RESULT) return convertTextToUppercase(key, value) || NOTHING;
  return String(value ?? NOTHING)
    .split(' - ')
    .filter(Boolean)
    .map((part) => (part === NOTHING ? part : translateOrPrettyPrint(part, translate)))
    .join(' - ');
}

/** As the viewer writes dates; what is no date stays as it came. */
export const getFightDate = (text: string): string =>
  /^\d{4}-\d\d?-\d\d?/.test(text) ? getLocalisedDateTime(text) : text;

/** None at all is a result, and no answer is not. */
export const getFightStat = (value: Value): string => String(value ?? NOTHING);

export const getMeasure = (value: Value): string => String(value || NOTHING);
