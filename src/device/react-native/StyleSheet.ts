import { StyleSheet as WebStyleSheet } from 'react-native-web';

type Styles = Record<string, object>;

/**
 * Makes each style when it is first asked for: most of those that a start loads belong to what isn't
 * drawn yet, and every one of them costs rules in the page.
 */
function create(styles: Styles): Styles {
  const made = {} as Styles;
  for (const [name, style] of Object.entries(styles)) {
    Object.defineProperty(made, name, {
      enumerable: true,
      configurable: true,
      get() {
        WebStyleSheet.create({ [name]: style });
        Object.defineProperty(made, name, { value: style });
        return style;
      },
    });
  }
  return made;
}

export const StyleSheet = { ...WebStyleSheet, create };
