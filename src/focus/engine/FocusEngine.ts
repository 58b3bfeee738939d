import { type Box, type Direction, type HostView, measure, nearest } from '../../device/focusHost';

/**
 * The tree of everything the remote control can reach, and the one truth about where focus is.
 * On web televisions it moves focus itself; on devices the system does, and the engine follows and
 * leads it. Focus lives here and not in React: a move tells the nodes concerned and no one else.
 *
 * Where focus goes next; on each line the first that is remembered wins.
 * - Something is asked for: there, at once. Until it can take focus it waits as the `#nextKey`; below a
 *   layer, as that layer's `askedBelowKey`. `ask`, unlike `setFocus`, leaves the viewer in a menu, unless
 *   one of these keys waits already.
 * - A layer goes: `askedBelowKey`, `cameFromKey`.
 * - What has focus goes: `#nextKey`, `cameFromKey` of a scope that goes with it, the same key drawn anew.
 *   If none is there, the layer in front; on web televisions also what is left around the place.
 * - A page comes to the front: `askedUnseenKey` if focus was never in it, `#givenBackKey`, the page.
 * - Focus enters a container: `preferredChildFocusKey`, `lastChildKey`, the nearest.
 */
export type NodeOptions = {
  /** Stands for the nodes inside it; focus goes on to one of them. */
  isContainer?: boolean;
  /** False keeps focus from entering from outside. */
  focusable?: boolean;
  isFocusBoundary?: boolean;
  focusBoundaryDirections?: readonly Direction[];
  preferredChildFocusKey?: string;
  saveLastFocusedChild?: boolean;
  onBoundaryHit?: (direction: Direction) => void;
  onEnterPress?: (event?: unknown) => void;
  onEnterRelease?: (event?: unknown) => void;
  /** Told when it, or the first or last node inside it, gains or loses focus. */
  onFocusedChange?: (isFocused: boolean) => void;
  /** Takes focus back when its screen does. */
  isFocusRestorable?: boolean;
  /** How high it lies over the page: the topmost layer has the remote for as long as it is there. */
  layer?: number;
  /** Who has gone into it stays there, whatever comes to the page beside it. */
  isMenu?: boolean;
};

export type FocusNode = {
  readonly key: string;
  /** Its own, while several layers may bear one key: what is drawn inside belongs to it by this. */
  readonly id: string;
  readonly parentId: string;
  /** The newest properties of whoever registered it. */
  options: NodeOptions;
  view: HostView | null;
  /** The child that focus comes back to. */
  lastChildKey?: string;
  /** What had focus before it went into this scope. */
  cameFromKey?: string;
  /** What the page below has asked focus for since this layer lies over it. */
  askedBelowKey?: string;
  /** What has asked for focus in it while it was out of sight. */
  askedUnseenKey?: string;
};

/** Moves the system's own focus, where there is one. */
type NativeFocus = (view: HostView) => void;

export const TOP = '';

const DIRECTIONS: readonly Direction[] = ['left', 'right', 'up', 'down'];

const isDrawn = ({ left, top, right, bottom }: Box) => right > left && bottom > top;

const union = (boxes: Box[]): Box => ({
  left: Math.min(...boxes.map(({ left }) => left)),
  top: Math.min(...boxes.map(({ top }) => top)),
  right: Math.max(...boxes.map(({ right }) => right)),
  bottom: Math.max(...boxes.map(({ bottom }) => bottom)),
});

const widthOf = ({ left, right }: Box) => right - left;

/** How much wider than a card something is that stands over the whole of a row. */
const WIDE = 2;

const isLevel = (one: Box, other: Box) => other.bottom > one.top && other.top < one.bottom;

const isEnterable = ({ options }: FocusNode) => options.focusable !== false;

export class FocusEngine {
  /** Two nodes may bear one key, as one overlay follows another or lies over it; the newer counts. */
  readonly #nodes = new Map<string, FocusNode[]>();
  readonly #byId = new Map<string, FocusNode>();
  readonly #children = new Map<string, Set<FocusNode>>();
  /** Those that lie over the page now, the newest last. */
  #layers: readonly FocusNode[] = [];
  /** From the focused node up to the top. */
  #path: FocusNode[] = [];
  /** The nodes that know that focus is on or in them. */
  #told: readonly FocusNode[] = [];
  #isTelling = false;
  /** Has focus as soon as it can take it. */
  #nextKey?: string;
  /** Where the last layer gave focus back to, until the viewer presses a key. */
  #givenBackKey?: string;
  /** Where the focused node was when it went away. */
  #lastBox?: Box;
  #isRecoveryPlanned = false;
  #hasReturned = false;

  nativeFocus?: NativeFocus;
  isRTL = false;
  onMove?: (node: FocusNode) => void;
  onLayersChange?: () => void;

  get focusedNode(): FocusNode | undefined {
    return this.#path[0];
  }

  /** What a press reaches: nothing, while what had focus is gone or covered. */
  get pressedNode(): FocusNode | undefined {
    return this.#isShown(this.focusedNode) ? this.focusedNode : undefined;
  }

  /** The menu or the layer that the viewer is in. Where focus only fled to, nobody has gone. */
  get area(): string | undefined {
    if (this.#nextKey !== undefined) return undefined;
    return this.#path.find(({ options }) => options.isMenu || options.layer !== undefined)?.key;
  }

  /** Whether something lies over the page as high as this. */
  hasLayer(lowest: number, highest: number): boolean {
    return this.#layers.some(({ options: { layer = 0 } }) => layer >= lowest && layer <= highest);
  }

  get(key: string): FocusNode | undefined {
    return this.#nodes.get(key)?.at(-1);
  }

  add(key: string, parentId: string, options: NodeOptions, id = key): FocusNode {
    const node: FocusNode = { key, id, parentId, options, view: null };
    this.#byId.set(id, node);
    this.#nodes.set(key, [...(this.#nodes.get(key) ?? []), node]);
    const siblings = this.#children.get(parentId) ?? new Set();
    this.#children.set(parentId, siblings.add(node));
    if (options.layer !== undefined) {
      // One that follows another at once came from where that one did.
      const opener = this.pressedNode ?? this.get(this.#givenBackKey ?? '') ?? this.focusedNode;
      node.cameFromKey = opener?.key;
      this.#setLayers([...this.#layers, node]);
    }
    if (this.#nextKey !== undefined && !options.isContainer) this.#planRecovery();
    return node;
  }

  remove(node: FocusNode): void {
    const others = (this.#nodes.get(node.key) ?? []).filter((other) => other !== node);
    if (others.length) this.#nodes.set(node.key, others);
    else this.#nodes.delete(node.key);
    if (this.#isKnown(node)) this.#byId.delete(node.id);
    const siblings = this.#children.get(node.parentId);
    siblings?.delete(node);
    if (!siblings?.size) this.#children.delete(node.parentId);
    if (this.#layers.includes(node)) {
      this.#setLayers(this.#layers.filter((other) => other !== node));
      // Focus goes where it would be without the layer.
      this.#givenBackKey = node.askedBelowKey ?? node.cameFromKey;
      this.#nextKey = this.#givenBackKey;
      this.#planRecovery();
      return;
    }
    if (!this.#path.includes(node)) return;
    // A scope goes before what it holds: focus returns to where it came from. Else, what is drawn
    // anew under the same key gets its focus back.
    if (node === this.focusedNode) {
      this.#nextKey ??= node.key;
      [this.#lastBox] = measure([node.view]);
    } else this.#nextKey ??= node.cameFromKey;
    this.#planRecovery();
  }

  #setLayers(layers: readonly FocusNode[]): void {
    this.#layers = layers;
    this.onLayersChange?.();
  }

  /** The one layer that has the remote. A page that is a layer has it only while it is in front. */
  get #front(): FocusNode | undefined {
    const heightOf = ({ options }: FocusNode) => options.layer ?? 0;
    const there = this.#layers.filter((node) => this.#isThere(node));
    return there.sort((one, other) => heightOf(one) - heightOf(other)).at(-1);
  }

  #isCovered(node: FocusNode, layer = this.#front): boolean {
    return layer !== undefined && !this.#getPath(node).includes(layer);
  }

  /** What lies under a layer has focus once that has gone. Tells whether the node has to wait. */
  #mustWait(node: FocusNode): boolean {
    const layer = this.#front;
    if (!layer || !this.#isCovered(node, layer)) return false;
    const awaited = this.get(layer.askedBelowKey ?? '');
    // What is asked for within a page says more than the page's own key.
    if (!awaited || !this.#getPath(awaited).includes(node)) layer.askedBelowKey = node.key;
    return true;
  }

  /**
   * Something that has been drawn asks for focus. Who has gone on in the menu meanwhile stays there,
   * and comes to it when he leaves the menu.
   */
  ask(key: string): void {
    const node = this.get(key);
    const layer = this.#front;
    const isBelow = node && layer && this.#isCovered(node, layer);
    const place = isBelow ? this.get(layer.cameFromKey ?? '') : this.pressedNode;
    const isOwed = (isBelow ? layer.askedBelowKey : this.#nextKey) !== undefined;
    const menu = place && this.#getPath(place).find(({ options }) => options.isMenu);
    const path = node ? this.#getPath(node) : [];
    if (!node || !menu || isOwed || path.includes(menu)) this.setFocus(key);
    else this.#noteWay(path);
  }

  /**
   * A page has come to the front. What a layer over it gave back says more than the page's own key;
   * so does what asked for focus in a page that was drawn ahead.
   */
  enterPage(key: string): void {
    const page = this.get(key);
    const asked = this.get(page?.askedUnseenKey ?? '');
    const isDrawnAhead = page && !page.lastChildKey && asked && this.#getPath(asked).includes(page);
    const place = isDrawnAhead ? asked : this.get(this.#givenBackKey ?? '');
    this.setFocus(place && this.#enter(place) ? place.key : key);
  }

  /** The viewer has pressed a key, and goes on from where he is. */
  notePress(): void {
    this.#givenBackKey = undefined;
  }

  /** Focuses a node, or the one that a container leads to; waits for a node that is still to come. */
  setFocus(key: string): void {
    const node = this.get(key);
    if (node && this.#mustWait(node)) return;
    const leaf = node && this.#enter(node);
    this.#nextKey = leaf ? undefined : key;
    if (leaf) this.#lead(leaf);
    else if (node) for (const scope of this.#getPath(node).slice(1)) scope.askedUnseenKey = key;
  }

  /** The system's focus goes along: it is what a press reaches. */
  #lead(leaf: FocusNode): void {
    this.#hasReturned = false;
    if (this.nativeFocus && leaf.view) this.nativeFocus(leaf.view);
    // Once the system has told of it, whoever heard may have sent focus further.
    if (!this.#hasReturned) this.focusOn(leaf);
  }

  /**
   * The system has moved focus. Where it only fled from what is gone, it is led on to what was
   * asked for, before anyone remembers the place it fled to.
   */
  follow(leaf: FocusNode): void {
    const next = this.#isShown(this.focusedNode) ? undefined : this.get(this.#nextKey ?? '');
    const goal = this.#isCovered(leaf) ? this.#front : next;
    const view = goal && this.#enter(goal)?.view;
    if (view && view !== leaf.view) {
      if (goal === next) this.#nextKey = undefined;
      this.nativeFocus?.(view);
    } else this.focusOn(leaf);
  }

  /** Takes note of where focus is now. */
  focusOn(leaf: FocusNode): void {
    this.#hasReturned = true;
    if (leaf === this.focusedNode) return;
    const before = this.#path;
    const path = this.#getPath(leaf);
    // Who moves on from something that is still there no longer waits for what was to come.
    if (this.#isShown(this.focusedNode)) this.#nextKey = undefined;
    this.#path = path;
    this.#noteWay(path);
    // Of scopes within each other, only the outermost gives focus back to where it came from.
    const entered = path.filter((node) => node.options.isFocusBoundary && !before.includes(node));
    const scope = entered.at(-1);
    if (scope && scope.options.layer === undefined) scope.cameFromKey = before[0]?.key;
    this.#tell();
    if (leaf === this.focusedNode) this.onMove?.(leaf);
  }

  /** Focus that enters from outside comes this way again. */
  #noteWay(path: readonly FocusNode[]): void {
    path.forEach((node, index) => {
      const child = path[index - 1];
      if (child) node.lastChildKey = child.key;
    });
  }

  /**
   * Tells who has lost focus and who has gained it. One of them may move it on: the rest then hear of
   * the last place only, and nobody is left believing that focus is still there.
   */
  #tell(): void {
    if (this.#isTelling) return;
    this.#isTelling = true;
    try {
      for (let node = this.#getUntold(); node; node = this.#getUntold()) {
        const isFocused = this.#path.includes(node);
        this.#told = isFocused
          ? [...this.#told, node]
          : this.#told.filter((other) => other !== node);
        node.options.onFocusedChange?.(isFocused);
      }
    } finally {
      this.#isTelling = false;
    }
  }

  #getUntold(): FocusNode | undefined {
    const hasLost = (node: FocusNode) => !this.#path.includes(node);
    return this.#told.find(hasLost) ?? this.#path.find((node) => !this.#told.includes(node));
  }

  /** The system took focus from a node. As a rule the next one follows at once, and this is a move. */
  leave(node: FocusNode): void {
    setTimeout(() => {
      if (node !== this.focusedNode || this.#hasReturned) return;
      this.#path = [];
      this.#tell();
    });
    this.#hasReturned = false;
  }

  /** Moves focus as an arrow does; tells whether it moved. */
  navigate(direction: Direction): boolean {
    const start = this.pressedNode;
    const [from] = start ? measure([start.view]) : [];
    if (!start || !from) {
      this.recover();
      return false;
    }
    for (
      let branch: FocusNode | undefined = start;
      branch;
      branch = this.#byId.get(branch.parentId)
    ) {
      const leaf = this.#getNeighbour(branch, from, direction);
      if (leaf) {
        this.#lead(leaf);
        return true;
      }
      const parent = this.#byId.get(branch.parentId);
      if (parent && this.#isBoundary(parent, direction)) {
        parent.options.onBoundaryHit?.(direction);
        return false;
      }
    }
    return false;
  }

  /** Gives focus to what was asked for; where nothing has it, to a neighbour or the screen in front. */
  recover(): void {
    const wanted = this.get(this.#nextKey ?? '');
    if (wanted && this.#mustWait(wanted)) this.#nextKey = undefined;
    const isLost = !this.#isShown(this.focusedNode);
    const candidates = [wanted, isLost ? this.#front : undefined];
    // Devices never leave their viewer without focus.
    if (!this.nativeFocus && isLost) {
      const ancestors = this.#path.slice(1).filter((node) => this.#isKnown(node));
      // What keeps focus in on all sides does so even while there is nothing to focus in it.
      const layer = ancestors.findIndex((node) => this.#isClosed(node) && this.#isShown(node));
      const openers = ancestors.map(({ cameFromKey = '' }) => this.get(cameFromKey));
      if (layer < 0) candidates.push(...ancestors, ...openers, ...this.#getTopNodes());
      else candidates.push(...ancestors.slice(0, layer + 1));
    }
    for (const node of candidates) {
      const leaf = node && !this.#isCovered(node) && this.#enter(node, this.#lastBox);
      if (!leaf) continue;
      if (node.key === this.#nextKey) this.#nextKey = undefined;
      this.#lead(leaf);
      return;
    }
  }

  #isShown(node?: FocusNode): boolean {
    return this.#isThere(node) && !this.#isCovered(node);
  }

  #isKnown(node: FocusNode): boolean {
    return this.#byId.get(node.id) === node;
  }

  #isThere(node?: FocusNode): node is FocusNode {
    if (!node || !isEnterable(node) || !this.#isKnown(node)) return false;
    if (node.view || !node.options.isContainer) {
      return measure([node.view]).every(isDrawn);
    }
    // A layer without a box of its own is there before there is anything to focus in it.
    const inside = [...(this.#children.get(node.id) ?? [])];
    return !inside.length || inside.some((child) => this.#isThere(child));
  }

  #planRecovery(): void {
    if (this.#isRecoveryPlanned) return;
    this.#isRecoveryPlanned = true;
    setTimeout(() => {
      this.#isRecoveryPlanned = false;
      this.recover();
    });
  }

  /**
   * What lies over the rest keeps focus in, and comes later; all else in reading order. A frame that
   * focus doesn't enter by itself stands for what it holds.
   */
  #getTopNodes(): FocusNode[] {
    const childrenOf = (id: string) => [...(this.#children.get(id) ?? [])];
    const nodes = childrenOf(TOP)
      .flatMap((node) => (isEnterable(node) ? node : childrenOf(node.id)))
      .filter(isEnterable);
    const isScope = ({ options }: FocusNode) => options.isFocusBoundary;
    return [
      ...nodes.filter(isScope).reverse(),
      ...this.#byPlace(nodes.filter((node) => !isScope(node))),
    ];
  }

  #getPath(leaf: FocusNode): FocusNode[] {
    const path: FocusNode[] = [];
    for (let node: FocusNode | undefined = leaf; node; node = this.#byId.get(node.parentId)) {
      if (path.includes(node)) break;
      path.push(node);
    }
    return path;
  }

  #isBoundary({ options }: FocusNode, direction: Direction): boolean {
    const { isFocusBoundary, focusBoundaryDirections } = options;
    return Boolean(
      isFocusBoundary && (!focusBoundaryDirections || focusBoundaryDirections.includes(direction)),
    );
  }

  /** A group within a screen. What keeps focus in up and down is entered from any height. */
  #isRow(node: FocusNode): boolean {
    return Boolean(node.options.isContainer) && !this.#isBoundary(node, 'up');
  }

  #isClosed(node: FocusNode): boolean {
    return DIRECTIONS.every((direction) => this.#isBoundary(node, direction));
  }

  #getNeighbour(branch: FocusNode, from: Box, direction: Direction): FocusNode | undefined {
    const siblings = [...(this.#children.get(branch.parentId) ?? [])].filter(
      (node) => node !== branch && isEnterable(node),
    );
    const boxes = this.#measure(siblings);
    const isBetweenRows = this.#isRow(branch) && (direction === 'left' || direction === 'right');
    for (;;) {
      const index = nearest(from, boxes, direction);
      const [node] = index < 0 ? [] : siblings.splice(index, 1);
      if (!node) return undefined;
      const [box] = boxes.splice(index, 1);
      // Nobody expects to get into a row above or below by going sideways.
      if (box && isBetweenRows && this.#isRow(node) && !isLevel(from, box)) continue;
      const leaf = box && isDrawn(box) ? this.#enter(node, from) : undefined;
      if (leaf) return leaf;
    }
  }

  /** Where nodes are; a container without a view of its own is where its nodes are. */
  #measure(nodes: readonly FocusNode[]): Box[] {
    const boxes = measure(nodes.map(({ view }) => view));
    return nodes.map((node, index) => {
      const own = boxes[index] as Box;
      if (!node.options.isContainer || isDrawn(own)) return own;
      const inside = this.#measure([...(this.#children.get(node.id) ?? [])]).filter(isDrawn);
      return inside.length ? union(inside) : own;
    });
  }

  /** The node that focus comes to rest on when it enters this one. */
  #enter(node: FocusNode, from?: Box): FocusNode | undefined {
    const { isContainer, preferredChildFocusKey, saveLastFocusedChild = true } = node.options;
    if (!isContainer) {
      const [box] = measure([node.view]);
      return box && isDrawn(box) ? node : undefined;
    }
    const children = [...(this.#children.get(node.id) ?? [])].filter(isEnterable);
    const lastChild = saveLastFocusedChild && children.find(({ key }) => key === node.lastChildKey);
    // The preferred one may lie deeper.
    const preferred = this.get(preferredChildFocusKey ?? '');
    const isInside = preferred && this.#getPath(preferred).indexOf(node) > 0;
    for (const known of [isInside && preferred, lastChild]) {
      const leaf = known ? this.#enter(known, from) : undefined;
      if (leaf) return leaf;
    }
    for (const child of this.#byPlace(children, from)) {
      const leaf = this.#enter(child, from);
      if (leaf) return leaf;
    }
    return undefined;
  }

  /** Nearest to where focus comes from, else in reading order. */
  #byPlace(nodes: FocusNode[], from?: Box): FocusNode[] {
    const boxes = new Map(this.#measure(nodes).map((box, index) => [nodes[index], box]));
    const startOf = ({ left, right }: Box) => (this.isRTL ? -right : left);
    const distance = (node: FocusNode) => {
      const box = boxes.get(node) as Box;
      if (!from) return box.top * 10_000 + startOf(box);
      // Below a wide field, nobody looks for the card under its middle.
      const x =
        widthOf(from) > WIDE * widthOf(box)
          ? 2 * (startOf(box) - startOf(from))
          : box.left + box.right - from.left - from.right;
      const y = box.top + box.bottom - from.top - from.bottom;
      return Math.hypot(x, y);
    };
    return nodes
      .filter((node) => isDrawn(boxes.get(node) as Box))
      .sort((one, other) => distance(one) - distance(other));
  }
}
