/** Functions of the page that older browsers lack. */

// Its first form knew no distances by name.
Element.prototype.scroll ??= function scroll(this: Element, { left, top }: ScrollToOptions = {}) {
  // Zero is a distance as well, so only a side left out stays where it is.
  if (left !== undefined) this.scrollLeft = left;
  if (top !== undefined) this.scrollTop = top;
} as Element['scroll'];

globalThis.DOMMatrixReadOnly ??= (
  globalThis as unknown as { WebKitCSSMatrix: typeof DOMMatrixReadOnly }
).WebKitCSSMatrix;

/**
 * A string becomes a text node, so markup in it shows as plain characters.
 */
const toNode = (node: Node | string) =>
  typeof node === 'string' ? document.createTextNode(node) : node;

Element.prototype.append ??= function append(this: Element, ...nodes: (Node | string)[]) {
  for (const node of nodes) this.appendChild(toNode(node));
};

Element.prototype.prepend ??= function prepend(this: Element, ...nodes: (Node | string)[]) {
  // Read once, before anything is inserted: each node goes in front of the old first child, which
  // keeps them in the order given. In an empty element it is null, and insertBefore then appends.
  const { firstChild } = this;
  for (const node of nodes) this.insertBefore(toNode(node), firstChild);
};

Node.prototype.getRootNode ??= function getRootNode(this: Node) {
  let root: Node = this;
  while (root.parentNode) root = root.parentNode;
  return root;
};

window.PointerEvent ??= MouseEvent as typeof PointerEvent;

crypto.randomUUID ??= () => {
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  // The upper half of this byte gives the version, 4: 0xa7 becomes 0x47.
  bytes[6] = ((bytes[6] ?? 0) & 0x0f) | 0x40;
  // The two highest bits become 10, so 0xff turns into 0xbf.
  bytes[8] = ((bytes[8] ?? 0) & 0x3f) | 0x80;
  const digits = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
  // Dashes follow the first 8, 4, 4 and 4 digits; the last 12 stay as they are.
  return digits.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-') as ReturnType<
    Crypto['randomUUID']
  >;
};

Element.prototype.checkVisibility ??= function checkVisibility(this: Element, options = {}) {
  // An element with display "none", or outside the page, has no boxes.
  if (!this.getClientRects().length) return false;
  // Visibility is inherited, so the element's own computed value is enough.
  if (options.visibilityProperty && getComputedStyle(this).visibility !== 'visible') return false;
  if (!options.opacityProperty) return true;
  // Opacity is not inherited: a transparent ancestor hides the element without changing its
  // computed value, so the whole chain is asked.
  for (let box: Element | null = this; box; box = box.parentElement) {
    if (getComputedStyle(box).opacity === '0') return false;
  }
  return true;
};

/** A browser that doesn't know an option of listeners never asks for it. */
function knowsOption(name: 'once' | 'signal') {
  let isAsked = false;
  const options = Object.defineProperty({}, name, {
    get() {
      isAsked = true;
    },
  });
  // Options are read during this call, so the getter has run, or never will, by the time of the
  // return.
  window.addEventListener('option', () => {}, options);
  return isAsked;
}

if (!knowsOption('once')) {
  const { addEventListener } = EventTarget.prototype;
  EventTarget.prototype.addEventListener = function listen(type, listener, options) {
    addEventListener.call(this, type, listener, options);
    if (typeof options !== 'object' || !options.once) return;
    // Added after the listener, so it runs after it and then removes both. The options go along
    // each time because a listener is only found again with the same capture setting.
    const forget = () => {
      this.removeEventListener(type, listener, options);
      this.removeEventListener(type, forget, options);
    };
    addEventListener.call(this, type, forget, options);
  };
}

if (!knowsOption('signal')) {
  // Taken only now, so that it includes the replacement for "once" if that was needed, and both
  // options work together.
  const { addEventListener } = EventTarget.prototype;
  EventTarget.prototype.addEventListener = function listen(type, listener, options) {
    addEventListener.call(this, type, listener, options);
    const signal = typeof options === 'object' ? options.signal : undefined;
    signal?.addEventListener('abort', () => this.removeEventListener(type, listener, options));
  };
}

/** A range of weights is unknown to the oldest: its face stands for normal, or for bold. */
function knowsWeightRanges() {
  try {
    // Constructing a face loads nothing by itself, so the made-up address is not fetched.
    new FontFace('any', 'url(any)', { weight: '100 900' });
    return true;
  } catch {
    return false;
  }
}

if (!knowsWeightRanges()) {
  const Face = FontFace;
  window.FontFace = class extends Face {
    constructor(family: string, source: string | BufferSource, descriptors?: FontFaceDescriptors) {
      // Only the first number counts: "600 900" gives 600 and bold, "100 599" gives 100 and
      // normal. Without a weight the result is NaN, which compares as false and means normal.
      const isBold = Number.parseInt(descriptors?.weight ?? '', 10) >= 600;
      super(family, source, { ...descriptors, weight: isBold ? 'bold' : 'normal' });
    }
  };
}

if (String(new URLSearchParams({ a: 'b' })) !== 'a=b') {
  const Query = URLSearchParams;
  window.URLSearchParams = class extends Query {
    constructor(init: ConstructorParameters<typeof Query>[0] = '') {
      const isText = typeof init === 'string' || init instanceof Query;
      // Pairs and objects start from an empty query, because append can't be called before the
      // parent's constructor has run.
      super(isText ? init : '');
      if (isText) return;
      const entries = Array.isArray(init) ? init : Object.entries(init);
      for (const [name = '', value = ''] of entries) this.append(name, value);
    }
  };
}
