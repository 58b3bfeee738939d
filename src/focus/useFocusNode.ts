import { createContext, useCallback, useContext, useId, useLayoutEffect, useRef } from 'react';
import { type FocusNode, type NodeOptions, TOP } from './engine/FocusEngine';
import { FocusKeys } from './focusKeys';
import { engine } from './state';

/** The id of the container that what is drawn here belongs to. */
export const ParentIdContext = createContext(TOP);

/** Makes what a component draws a node of the focus tree for as long as it is drawn and in reach. */
export function useFocusNode(givenKey: string | undefined, options: NodeOptions, isInReach = true) {
  const parentId = useContext(ParentIdContext);
  const id = `${FocusKeys.AUTO_ASSIGNED_PREFIX}-${useId()}`;
  const focusKey = givenKey || id;
  const node = useRef<FocusNode | null>(null);
  const view = useRef<object | null>(null);
  const latest = useRef(options);
  const hadFocus = useRef(false);

  useLayoutEffect(() => {
    latest.current = options;
    if (node.current) node.current.options = options;
  });
  useLayoutEffect(() => {
    if (!isInReach) {
      hadFocus.current = false;
      return;
    }
    const added = engine.add(focusKey, parentId, latest.current, id);
    added.view = view.current;
    node.current = added;
    // The same element under another key keeps its focus.
    if (hadFocus.current) engine.setFocus(focusKey);
    return () => {
      node.current = null;
      hadFocus.current = engine.focusedNode === added;
      engine.remove(added);
    };
  }, [focusKey, parentId, id, isInReach]);

  const ref = useCallback((drawn: object | null) => {
    // A node that leaves is measured once more.
    if (!drawn) return;
    view.current = drawn;
    if (node.current) node.current.view = drawn;
  }, []);
  // One function for good: a new key is no new wish for focus.
  const focusSelf = useCallback(() => {
    if (node.current) engine.ask(node.current.key);
  }, []);
  return { id, focusKey, focusSelf, node, ref };
}
