import { useEffect, useRef, useState } from 'react';
import { AppRegistry, onAppRegistered } from '../react-native/AppRegistry';
import type { PlugIn } from './types';

type Runner = {
  getAppKeys(): string[];
  runApplication(
    name: string,
    parameters: { rootTag: Element; initialProps: object },
  ): { unmount(): void };
};

const registry = AppRegistry as unknown as Runner;

/** Shows a part of the app that was registered by name, as a root of its own. */
export function PlugInBand({ name, height, initialProps }: PlugIn) {
  const band = useRef<HTMLDivElement>(null);
  const [registrations, setRegistrations] = useState(0);
  const { componentId, type } = initialProps;

  useEffect(
    () =>
      onAppRegistered((registered) => {
        if (registered === name) setRegistrations((count) => count + 1);
      }),
    [name],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: registering the name again replaces what is shown.
  useEffect(() => {
    if (!band.current || !registry.getAppKeys().includes(name)) return;
    const rootTag = document.createElement('div');
    rootTag.style.cssText = `display: flex; height: ${height}px`;
    band.current.append(rootTag);
    const root = registry.runApplication(name, { rootTag, initialProps: { componentId, type } });
    return () => {
      rootTag.remove();
      // A root can't be taken down while another one is being drawn.
      setTimeout(() => root.unmount());
    };
  }, [name, height, componentId, type, registrations]);

  return <div ref={band} />;
}
