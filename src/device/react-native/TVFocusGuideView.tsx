import { useLayoutEffect } from 'react';
import { setGuideDestinations } from './focus';
import { trapData } from './tvProps';
import { useHost } from './useHost';
import { View, type ViewProps } from './View';

type GuideProps = ViewProps & {
  enabled?: boolean;
  destinations?: unknown[];
  autoFocus?: boolean;
  focusable?: boolean;
};

type Guide = HTMLElement & { setDestinations: (views: unknown[]) => void };

/** Without destinations and `autoFocus` a guide is a plain box, which focus enters anywhere. */
function guideData({ focusable, autoFocus, destinations }: GuideProps) {
  if (focusable === false) return 'closed';
  return autoFocus || destinations ? 'open' : undefined;
}

/** Leads focus that enters it to its destinations, or to what had focus in it last. */
export function TVFocusGuideView(props: GuideProps) {
  const { ref, enabled = true, destinations, autoFocus, focusable, style, ...rest } = props;
  const { host, setHost } = useHost<Guide>(ref);
  useLayoutEffect(() => {
    const guide = host.current;
    if (!guide) return;
    guide.setDestinations = (views) =>
      setGuideDestinations(
        guide,
        views.filter((view) => view instanceof Element),
      );
    guide.setDestinations(destinations ?? []);
  }, [host, destinations]);
  return (
    <View
      {...rest}
      ref={setHost}
      style={[{ minWidth: 1, minHeight: 1 }, style, { display: enabled ? 'flex' : 'none' }]}
      dataSet={{ ...trapData(props), guide: guideData(props) }}
    />
  );
}
