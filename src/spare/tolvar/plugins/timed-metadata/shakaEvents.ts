/** An element of the manifest as Shaka hands it on. */
export type EventNode = {
  tagName: string;
  attributes: Record<string, string>;
  children: (EventNode | string)[];
};

function find(node: EventNode, name: string): EventNode | undefined {
  for (const child of node.children) {
    if (typeof child === 'string') continue;
    // The name may stand in a namespace.
    const found = child.tagName.split(':').at(-1) === name ? child : find(child, name);
    if (found) return found;
  }
  return undefined;
}

const readText = ({ children }: EventNode): string =>
  children.map((child) => (typeof child === 'string' ? child : readText(child))).join('');

/** The text of a splice signal. */
export function readSignal(event?: EventNode | null): string | undefined {
  const signal = event && find(event, 'Signal');
  if (!signal) throw new Error('The event has no signal.');
  const binary = find(signal, 'Binary');
  return binary && readText(binary);
}

export const readMessageData = (event?: EventNode | null) => event?.attributes.messageData;
