/*
 * Turns a hero's data into what can be drawn: which buttons to keep, which styles its alignments
 * mean, how many lines its texts get and which keys focus uses. The functions keep no state,
 * though the key lookup reads the live navigation state. Style names are put together at run time,
 * so this code and `heroStyles` must agree on them.
 */
import type { TextStyle } from 'react-native';
import { Platform } from '../../../core/platform/Platform';
import { CtaLinkTypes, CtaViewTypes } from '../../../data/content/enums';
import { convertToPascalCase } from '../../../data/core/text';
import { FocusKeys } from '../../../focus/focusKeys';
import { navigatorRef } from '../../../navigation/navigatorRef';
import { STACK_NAMES } from '../../../navigation/routeConstants';
import { styles } from './heroStyles';
import type { CtaLink, HeroCta } from './heroTypes';

/**
 * Titles get more lines when no description follows.
 */
const NUMBEROF_LINES = {
  regular: {
    titleWithDescription: 2,
    titleWithoutDescription: 4,
    descriptionNative: 4,
    descriptionWeb: 3,
  },
  poster: {
    titleWithDescription: 3,
    titleWithoutDescription: 4,
    descriptionNative: 7,
    descriptionWeb: 5,
  },
};

/**
 * Signing up counts as login here.
 */
const isLogin = ({ type, view }: CtaLink) =>
  type === CtaLinkTypes.ROUTE &&
  (view?.viewType === CtaViewTypes.LOGIN || view?.viewType === CtaViewTypes.SIGNUP);

/** The buttons that lead somewhere a television can go. */
export const getRenderedButtons = (buttons: readonly (HeroCta | null | undefined)[]): HeroCta[] =>
  buttons.filter((button): button is HeroCta => {
    const link = button?.link;
    // A `url` rules the button out even if it also has an event.
    if (!link || link.url) return false;
    return Boolean(link.event) || link.type === CtaLinkTypes.SECTION || isLogin(link);
  });

type LayoutAttributes = {
  alignmentHorizontal?: string;
  alignmentVertical?: string;
  textAlignment?: string;
  textContainerAlignment?: string;
};

/**
 * First half of a style's name. The container of a text shares the horizontal styles with the hero
 * itself.
 */
const PREFIXES: Record<string, string> = {
  alignmentHorizontal: 'horizontalAlign',
  textContainerAlignment: 'horizontalAlign',
  alignmentVertical: 'verticalAlign',
  textAlignment: 'textAlign',
};

/** The styles that a hero's layout attributes stand for. */
export function resolveHeroStyles(
  attributes?: LayoutAttributes | null,
  isButton = false,
): TextStyle[] {
  // Typed loosely so that it can be searched with a computed name.
  const sheet: Record<string, unknown> = styles;
  return Object.entries(attributes ?? {}).flatMap(([attribute, value]) => {
    // `textAlignment: 'RIGHT'` becomes `textAlignRight`, or `buttonAlignRight` for a button, whose
    // content is placed by flex. Unknown attributes and values find nothing and are dropped.
    const prefix = isButton && attribute === 'textAlignment' ? 'buttonAlign' : PREFIXES[attribute];
    const style = prefix && value && sheet[prefix + convertToPascalCase(value)];
    return style ? [style as TextStyle] : [];
  });
}

export const getPrimaryFocusKey = (screenKey: string) =>
  `${screenKey}-${FocusKeys.HERO_ACTIONS_PRIMARY_BUTTON}`;
export const getSecondaryFocusKey = (screenKey: string) =>
  `${screenKey}-${FocusKeys.HERO_ACTIONS_SECONDARY_BUTTON}`;

export function getInlineNumberOfLines(description?: string | null, isPosterSized = false) {
  const lines = NUMBEROF_LINES[isPosterSized ? 'poster' : 'regular'];
  return {
    title: description ? lines.titleWithDescription : lines.titleWithoutDescription,
    description: Platform.isWebBased ? lines.descriptionWeb : lines.descriptionNative,
  };
}

/** A hero that is drawn while the player is in front belongs to the screen behind it. */
export function getScreenKeyForRedirect(routeKey = ''): string {
  // Other keys pass through unchanged.
  if (!routeKey.includes(STACK_NAMES.VideoPlayer)) return routeKey;
  // Takes the oldest history entry of the first root route; if any step is missing, the player's
  // own key is returned.
  const first = navigatorRef.getRootState()?.routes[0];
  const history = first?.state?.history as { key?: string }[] | undefined;
  return history?.[0]?.key ?? routeKey;
}
