/** One element of a composed page. Clients draw what they know and leave out the rest. */
export type Element = {
  $type: string;
  /** Its place in the page's layout; only outermost elements have one. */
  $zone?: string;
  id?: string | number;
  attributes: Record<string, unknown>;
  style?: Record<string, unknown>;
};

export type Action = { type: string; data: Record<string, unknown> };

const element = (
  $type: string,
  attributes: Record<string, unknown>,
  style?: Record<string, unknown>,
): Element => ({ $type, attributes, ...(style && { style }) });

/** A label of the client's own language, with the values of its placeholders. */
export type Label = { label: string; tokens?: Record<string, string | number> };

const wording = (content: string | Label) => {
  if (typeof content === 'string') return { text: content };
  const { label, tokens } = content;
  return {
    label,
    ...(tokens && { tokens: Object.entries(tokens).map(([key, value]) => ({ key, value })) }),
  };
};

type TextOptions = {
  /** How the client writes a date or a language code. */
  format?: 'date' | 'short-month' | 'date-time' | 'language';
  numberOfLines?: number;
  fontWeight?: number;
  style?: Record<string, unknown>;
};

export const text = (content: string | Label, { style, ...options }: TextOptions = {}) =>
  element('textBlock', { ...wording(content), ...options }, style);

export const badge = (content: string | Label, color: string) =>
  element(
    'tag',
    { type: 'badge', text: text(content, { style: { color: '#ffffff' } }) },
    { color },
  );

/** Tags in a row, with dots between them unless they are badges. */
export const tags = (...list: (Element | false | undefined)[]) => {
  const shown = list.filter((entry) => entry !== false && entry !== undefined);
  const isBadges = shown.every(({ $type }) => $type === 'tag');
  return element('tagList', { tags: shown, ...(isBadges && { separator: null }) });
};

export const image = (source: unknown) => element('image', { source });

export type Button = {
  content: string | Label;
  action: Action;
  type?: 'primary' | 'secondary' | 'tertiary';
  icon?: string;
};

export const button = ({ content, action, type = 'secondary', icon }: Button) =>
  element('button', { type, ...wording(content), ...(icon && { icon }), action });

/** An arrow without words. */
export const arrow = (icon: 'ARROWLEFT' | 'ARROWRIGHT', action: Action) =>
  element('button', { type: 'icon-secondary', icon: element('icon', { icon }), action });

export const buttonList = (...buttons: Element[]) => element('buttonList', { buttons });

export const block = (...elements: Element[]) => element('gridBlock', { elements });

export const column = (...elements: Element[]) =>
  element('gridBlock', { type: 'vertical', elements }, { align: 'flex-start' });

/** A heading over the rows that follow it. */
export const heading = (content: string | Label) =>
  element('sectionHeader', { title: text(content, { fontWeight: 700, style: { size: 1.25 } }) });

type Paging = { lastSeen?: string; moreDataAvailable?: boolean };

/**
 * A row of videos. The videos of a playlist or a season are asked for by the client itself: what the
 * page carries only tells that there are some, and its paging has no cursor, or the first page would
 * be skipped.
 */
export const row = (type: string, id: number | string, items: unknown[], paging: Paging = {}) => ({
  ...element('bucket', { id, type, items, paging }),
  id,
});

type Hero = {
  id: number;
  title: unknown;
  picture: unknown;
  content: (Element | false | undefined)[];
  buttons: Button[];
};

/** The head of a page. Its first button is the one to press without thinking. */
export const hero = ({ id, title, picture, content, buttons }: Hero): Element => ({
  ...element('hero', {
    header: element('header', { text: title }),
    image: image(picture),
    content: content.filter((entry) => entry !== false && entry !== undefined),
    actions:
      buttons.length > 0
        ? [block(...buttons.map((entry, index) => button(index ? entry : primary(entry))))]
        : [],
  }),
  id: `hero-${id}`,
});

const primary = (entry: Button): Button => ({ ...entry, type: 'primary' });

export const countdown = (targetDate: number, ...elements: Element[]) =>
  element('countdown', { targetDate: new Date(targetDate).toISOString(), elements });

export const progressBar = (progress: number, duration: number) =>
  element('progressBar', { progress, duration });

export const custom = element;

export const zone = ($zone: string, ...elements: (Element | undefined)[]) =>
  elements.flatMap((entry) => (entry ? [{ ...entry, $zone }] : []));
