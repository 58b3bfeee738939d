import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';

/** The first tab of the sections' sidebar, to which the live-now panel gives the focus back. */
export const SIDEBAR_FIRST_TAB_KEY = 'SIDEBAR_FIRST_TAB';

type NodeRegistry = {
  setNode: (key: string, element: object) => void;
  getNode: (key: string) => object | undefined;
  /** Every key that holds the text. */
  getNodeKeys: (text: string) => string[];
  /** Without keys, all go. Draws nothing anew. */
  clearNodes: (keys?: string | readonly string[]) => void;
};

const NodeContext = createContext<NodeRegistry>({
  setNode: () => {},
  getNode: () => undefined,
  getNodeKeys: () => [],
  clearNodes: () => {},
});

/** Lets what is drawn in different parts of the sidebar point to each other's native elements. */
export function NodeContextWrapper({ children }: { children?: ReactNode }) {
  const nodes = useRef(new Map<string, object>());
  const [version, setVersion] = useState(0);

  const setNode = useCallback((key: string, element: object) => {
    if (nodes.current.get(key) === element) return;
    nodes.current.set(key, element);
    setVersion((last) => last + 1);
  }, []);
  const clearNodes = useCallback((keys?: string | readonly string[]) => {
    const gone = typeof keys === 'string' ? [keys] : (keys ?? [...nodes.current.keys()]);
    for (const key of gone) nodes.current.delete(key);
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new record tells of new elements
  const registry = useMemo<NodeRegistry>(
    () => ({
      setNode,
      clearNodes,
      getNode: (key) => nodes.current.get(key),
      getNodeKeys: (text) => [...nodes.current.keys()].filter((key) => key.includes(text)),
    }),
    [setNode, clearNodes, version],
  );
  return <NodeContext.Provider value={registry}>{children}</NodeContext.Provider>;
}

/** The registry for one component: what it has set goes with it. */
export function useNodeContext(): NodeRegistry {
  const registry = useContext(NodeContext);
  const { setNode: set, clearNodes } = registry;
  const ownKeys = useRef(new Set<string>());
  useEffect(() => {
    const { current: keys } = ownKeys;
    return () => clearNodes([...keys]);
  }, [clearNodes]);

  const setNode = useCallback(
    (key: string, element: object) => {
      ownKeys.current.add(key);
      set(key, element);
    },
    [set],
  );
  return useMemo(() => ({ ...registry, setNode }), [registry, setNode]);
}
