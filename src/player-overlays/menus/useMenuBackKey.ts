import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { handleBackButton } from '../../app/services/appUtils/backKey';

/** Gives the back key to a menu over the picture for as long as it is shown. */
export function useMenuBackKey(close: () => void) {
  const navigation = useNavigation();
  const latest = useRef(close);
  latest.current = close;
  useEffect(() => {
    const release = handleBackButton(navigation, () => {
      release();
      latest.current();
      return true;
    });
    return release;
  }, [navigation]);
}
