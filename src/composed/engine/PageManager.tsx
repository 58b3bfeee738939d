/*
 * Turns a view's elements into React elements. `render` picks a layout and gives it functions that
 * filter by zone and call `build`; `build` transforms an element, looks up its component and
 * parses style and attributes, which leads back to `build` for nested elements. Actions take the
 * other way, from a component through `handleComponentAction` to the handler registered for their
 * type. Layouts must be registered before `render`, which otherwise returns null.
 */
import { createElement } from 'react';
import type { StoredView } from '../../data/content/view/types';
import type { ElementAction, ViewElement } from '../../plenar/adapter';
import { ElementType } from '../../plenar/elements';
import { DEFAULT_COMPONENTS } from './defaultComponents';
import { DEFAULT_HANDLERS } from './defaultHandlers';
import { guarded } from './guarded';
import type {
  BuiltElement,
  Components,
  Handlers,
  Layout,
  Transformer,
  Transformers,
} from './types';

type Context = { key: string };

const isElement = (value: unknown): value is ViewElement => {
  const type = (value as ViewElement | null)?.$type;
  return typeof type === 'string' && type !== '';
};

/** Numbers come as texts, and with units: "1.2", "12px". */
function parseValue(value: unknown): unknown {
  // "12px" gives 12 and "1.2" gives 1.2; "white" gives NaN and stays as it is, as does whatever is
  // not a text.
  const number = typeof value === 'string' ? Number.parseFloat(value) : Number.NaN;
  return Number.isNaN(number) ? value : number;
}

/**
 * Draws pages that the service composes: each element by the component of its type, in the zones of
 * a layout. What the components ask for goes to the handlers of the screen in front.
 */
export class PageManager {
  components: Components;
  handlers: Handlers = DEFAULT_HANDLERS;
  layouts: Record<string, Layout | undefined> = {};
  transformers: Transformers = {};
  contextRoot = 'elements';
  /**
   * Turns on the warnings for unknown components and actions; a failing transformer is reported
   * either way.
   */
  ENABLE_DEBUGGING = false;
  language: string;

  constructor(components: Components = DEFAULT_COMPONENTS, language = '') {
    this.components = components;
    this.language = language;
  }

  /** One function for good, so that a page drawn again gives its components nothing new. */
  readonly handleComponentAction = (action: ElementAction): void => {
    // Handlers are looked up when the action comes, so components already drawn reach those set
    // later.
    this.handleAction(action);
  };

  setDebug(flag: boolean) {
    this.ENABLE_DEBUGGING = flag;
  }

  /** Handlers of other actions stay. */
  setHandlers(handlers: Handlers) {
    // A new object, since the current one may be the shared `DEFAULT_HANDLERS`, which
    // `resetHandlers` must find unchanged.
    this.handlers = { ...this.handlers, ...handlers };
  }

  resetHandlers() {
    this.handlers = DEFAULT_HANDLERS;
  }

  setComponent(type: string, component: Components[string]) {
    this.components = { ...this.components, [type]: component };
  }

  setTransformers(transformers: Transformers) {
    this.transformers = { ...this.transformers, ...transformers };
  }

  /** An element that can't be built is left out; the page goes on without it. */
  build(
    given: ViewElement,
    context: Context,
    transformers: Transformers = this.transformers,
  ): BuiltElement {
    if (given.$type === ElementType.NULL) return null;
    const element = given.attributes ? given : { ...given, attributes: {} };
    const { element: data, transformers: inner } = this.#transform(element, transformers);
    // Looked up after the transformer, which may have changed the type.
    const component = this.components[data.$type];
    if (!component) {
      if (this.ENABLE_DEBUGGING) console.warn('Component type not found: ', data.$type);
      return null;
    }
    // The order counts: attributes come last and win over a fixed property of the same name. React
    // keeps `key` to itself, so the component finds it in `context`.
    return createElement(guarded(component), {
      context,
      key: context.key,
      onAction: this.handleComponentAction,
      data,
      style: this.parseStyle(data.style),
      language: this.language,
      ...this.parseAttributes(data.attributes, context, inner),
    });
  }

  /** What a transformer can't make sense of is drawn as the service sent it. */
  #transform(element: ViewElement, transformers: Transformers): ReturnType<Transformer> {
    try {
      const transformer = transformers[element.$type];
      if (transformer) return transformer(element, transformers);
    } catch (error) {
      console.warn(`An element of type ${element.$type} could not be prepared`, error);
    }
    // Without a transformer of its own, an element passes the same set on to what is nested in it.
    return { element, transformers };
  }

  parseStyle(style?: ViewElement['style']): Record<string, unknown> | undefined {
    if (!style) return undefined;
    return Object.fromEntries(
      Object.entries(style).map(([name, value]) => [name, parseValue(value)]),
    );
  }

  parseAttributes(
    attributes: ViewElement['attributes'] | undefined,
    context: Context,
    transformers: Transformers = this.transformers,
  ): Record<string, unknown> {
    // Nested elements are built with the transformers handed down, not with those of the manager.
    const buildValue = (value: unknown, key: string) =>
      isElement(value) ? this.build(value, { key }, transformers) : value;
    return Object.fromEntries(
      Object.entries(attributes ?? {}).map(([name, value]) => {
        // Keys spell the path: the third item of `content` in `elements[0]` gets
        // `elements[0]-content[2]`.
        const key = `${context.key}-${name}`;
        return [
          name,
          Array.isArray(value)
            ? value.map((item, index) => buildValue(item, `${key}[${index}]`))
            : buildValue(value, key),
        ];
      }),
    );
  }

  registerLayout(layout: Layout) {
    this.layouts[layout.name] = layout;
  }

  /** Without a zone, all that stand in one which the layout does not name. */
  getElementsByZone(
    elements: readonly ViewElement[] | undefined,
    zone: string | undefined,
    zones: readonly string[],
  ): ViewElement[] {
    return (elements ?? []).filter((element) => {
      // With zones ['A'], an element in 'B' is found when no zone is asked for; one without a zone
      // is found in neither case, and a null entry is passed over.
      const own = element?.$zone;
      return zone ? own === zone : !!own && !zones.includes(own);
    });
  }

  render(layoutName: string, view: Pick<StoredView, 'elements'>) {
    const layout = this.layouts[layoutName];
    if (!layout) return null;
    const getZoneElements = (zone?: string) =>
      this.getElementsByZone(view.elements, zone, layout.zones);
    // The index counts within the zone: of elements in A, B, A, the last gets `elements[1]`. What
    // can't be built stays in the list as null, which React draws as nothing.
    const getZoneComponents = (zone?: string) =>
      getZoneElements(zone).map((element, index) =>
        this.build(element, { key: `${this.contextRoot}[${index}]` }),
      );
    return createElement(layout.component, {
      zone: getZoneComponents,
      getZoneElements,
      // Takes two arguments, so a layout builds with the manager's own transformers.
      build: (element, context) => this.build(element, context),
    });
  }

  handleAction({ type, data }: ElementAction): unknown {
    const handler = this.handlers[type];
    if (handler) return handler(data);
    if (this.ENABLE_DEBUGGING) console.warn('unknown action', { type, data });
    return undefined;
  }
}
