import { Dimensions } from 'react-native';

/** Layout units for hundredths of the window's width. */
export const vwToPx = (hundredths: number) =>
  Math.round((Dimensions.get('window').width * hundredths) / 100);

export const vw = vwToPx(1);
