import { type ComponentType, createElement, lazy, Suspense, useReducer, useState } from 'react';
import { LazyErrorBoundary } from './LazyErrorBoundary';

type Lazy<Props> = ComponentType<Props> & {
  /** Loads the content ahead of its first draw; fails when it can't be had. */
  preload: () => Promise<unknown>;
};

/**
 * An element that loads its content when it is first drawn and shows `Loading`, if anything, until
 * then. All places that draw it share one load; after a failed load, the next draw starts another.
 * `Failed` stands in its place meanwhile and can ask for it.
 */
export function LazyComponent<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  Failed?: ComponentType<Props & { retry: () => void }>,
  Loading?: ComponentType<{ isRetry: boolean }>,
): Lazy<Props> {
  let hasFailed = false;
  let loading: Promise<ComponentType<Props>> | undefined;
  let loaded: ComponentType<Props> | undefined;

  const preload = () => {
    loading ??= load().then(
      (content) => {
        loaded = content;
        return content;
      },
      (error) => {
        loading = undefined;
        throw error;
      },
    );
    return loading;
  };

  const createContent = () =>
    lazy(async () => {
      try {
        return { default: await preload() };
      } catch (error) {
        hasFailed = true;
        throw error;
      }
    });

  let Content = createContent();

  function Lazy(props: Props) {
    const [retries, retry] = useReducer((count: number) => count + 1, 0);
    // Drawn by itself: what waits for a moment only, React holds back for much longer.
    const [Ready] = useState(() => loaded);
    if (hasFailed) {
      hasFailed = false;
      Content = createContent();
    }
    return (
      <LazyErrorBoundary fallback={Failed && <Failed {...props} retry={retry} />}>
        <Suspense fallback={Loading && <Loading isRetry={retries > 0} />}>
          {createElement<Props>(Ready ?? Content, props)}
        </Suspense>
      </LazyErrorBoundary>
    );
  }
  return Object.assign(Lazy, { preload });
}
