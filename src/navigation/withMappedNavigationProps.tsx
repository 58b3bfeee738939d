import type { ComponentType } from 'react';

type WithRoute = { route?: { params?: object } };

/** Gives a screen its route's parameters as properties; they win over properties of the same name. */
export function withMappedNavigationProps<Props extends object>(Screen: ComponentType<Props>) {
  const Mapped = (props: WithRoute & Partial<Props>) => (
    <Screen {...(props as unknown as Props)} {...props.route?.params} />
  );
  const name = Screen.displayName || Screen.name;
  return Object.assign(Mapped, Screen, { displayName: `withMappedNavigationProps(${name})` });
}
