import { type ComponentType, createElement, lazy, Suspense } from 'react';
import { LazyErrorBoundary } from './LazyErrorBoundary';

type Loader<Props> = () => Promise<{ default: ComponentType<Props> }>;

/**
 * An element that loads its content when it is first drawn and shows nothing until then. All places
 * that draw it share one load; after a failed load, the next draw starts another.
 */
export function LazyComponent<Props extends object>(loader: Loader<Props>): ComponentType<Props> {
  let hasFailed = false;

  const createContent = () =>
    lazy(async () => {
      try {
        return await loader();
      } catch (error) {
        hasFailed = true;
        throw error;
      }
    });

  let Content = createContent();

  // biome-ignore lint/correctness/noComponentHookFactories: made once, when its module loads.
  return function Lazy(props: Props) {
    if (hasFailed) {
      hasFailed = false;
      Content = createContent();
    }
    return (
      <LazyErrorBoundary>
        <Suspense fallback={null}>{createElement<Props>(Content, props)}</Suspense>
      </LazyErrorBoundary>
    );
  };
}
