import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { BackHandler } from 'react-native';

/** While its screen is in front, the callback is asked first about the back key. */
export function BackPressComponent({ callback }: { callback: () => boolean }) {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', callback);
    return () => subscription.remove();
  }, [isFocused, callback]);
  return null;
}
