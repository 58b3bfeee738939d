import type { ComponentType } from 'react';
import { LazyErrorBoundary } from '../../icons/LazyErrorBoundary';

type AnyComponent = ComponentType<Record<string, unknown>>;

const guards = new WeakMap<AnyComponent, AnyComponent>();

/**
 * The component, which draws nothing where it fails and leaves the rest of the page alone. One
 * component always has the same guard: drawn again, it keeps its state.
 */
export function guarded(Component: AnyComponent): AnyComponent {
  const known = guards.get(Component);
  if (known) return known;
  const Guarded = (props: Record<string, unknown>) => (
    <LazyErrorBoundary>
      <Component {...props} />
    </LazyErrorBoundary>
  );
  guards.set(Component, Guarded);
  return Guarded;
}
