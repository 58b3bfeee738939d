import type { ComponentType } from 'react';
import { useFocus } from '../../focus/FocusContext';

type Focus = { focus: ReturnType<typeof useFocus> };

/** Hands the focus operations to a component that can't use hooks, unless it is given others. */
export function withUseFocus<Props extends object>(Component: ComponentType<Props & Focus>) {
  return function WithUseFocus(props: Props & Partial<Focus>) {
    return <Component focus={useFocus()} {...props} />;
  };
}
