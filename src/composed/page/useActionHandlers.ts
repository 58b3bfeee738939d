import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import type { Handlers } from '../engine/types';
import { manager } from './manager';

/**
 * What the elements of this screen's page do. All composed screens share one engine, so each sets its
 * handlers anew whenever it comes into focus; what they read is always of the newest draw.
 */
export function useActionHandlers(handlers: Handlers): void {
  const latest = useRef(handlers);
  latest.current = handlers;
  useFocusEffect(
    useCallback(() => {
      const types = Object.keys(latest.current);
      manager.setHandlers(
        Object.fromEntries(
          types.map((type) => [type, (data: unknown) => latest.current[type]?.(data)]),
        ),
      );
    }, []),
  );
}
