import { I18nManager } from 'react-native';

export const getValueInsideInterval = (value: number, minimum: number, maximum: number) =>
  Math.min(Math.max(value, minimum), maximum);

/** These two only say which fields of an item the caller reads. */
export const getVideoAsLive = <Item>(item: Item): Item => item;
export const getVideoAsVod = <Item>(item: Item): Item => item;

export const { isRTL } = I18nManager;
