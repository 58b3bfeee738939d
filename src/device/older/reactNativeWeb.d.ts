/**
 * Types for the inner modules of react-native-web that the code for older browsers imports. They
 * add nothing at run time and cover only a few members, so a change of the library inside goes
 * unnoticed here.
 */
declare module 'react-native-web/dist/exports/StyleSheet/compiler/index.js' {
  export function atomic(style: object): [Record<string, unknown>, unknown[]];
}

declare module 'react-native-web/dist/exports/StyleSheet/dom/createOrderedCSSStyleSheet.js' {
  export default function createSheet(page: CSSStyleSheet | null): {
    getTextContent(): string;
    insert(rule: string, group: number): void;
  };
}

declare module 'react-native-web/dist/exports/StyleSheet/index.js' {
  export type Resolved = [className: string, style: Record<string, unknown> | null];
  const StyleSheet: {
    resolve(styles: unknown, options?: object): Resolved;
    create(styles: { style: object }): { style: object };
  };
  export default StyleSheet;
}
