import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';

type Props = { focusCallback?: () => void; blurCallback?: () => void };

/** Tells when its screen comes to the front, and when it leaves it. */
export function NavigationCallbackComponent({ focusCallback, blurCallback }: Props) {
  const navigation = useNavigation();
  useFocusEffect(
    useCallback(() => {
      focusCallback?.();
    }, [focusCallback]),
  );
  useEffect(
    () => (blurCallback ? navigation.addListener('blur', blurCallback) : undefined),
    [navigation, blurCallback],
  );
  return null;
}
