import { atomic } from 'react-native-web/dist/exports/StyleSheet/compiler/index.js';

/** The class that React Native's style sheet gives to elements with this one style. */
export const classOf = (style: Record<string, string>) =>
  Object.values(atomic(style)[0]).find((name) => typeof name === 'string') as string;
