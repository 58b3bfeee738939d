/** Put in by the bundler: see `scripts/builds.ts`. */
declare const __BUILD_RECORD__: import('../scripts/builds.ts').BuildRecord;
declare const __DEV__: boolean;

/** The one thing of its year that every browser has which takes the usual build. */
interface Array<T> {
  findLast(isWanted: (item: T, index: number) => unknown): T | undefined;
}

declare module 'dayjs/locale/*' {
  const locale: ILocale;
  export default locale;
}

/** The library itself, past the stand-in that the bundler puts in its place. */
declare module 'react-native-svg/lib/module/index.js' {
  export * from 'react-native-svg';
}
