/** The whole screen in layout units, and how many of its own pixels make one; else a common television. */
export function getScreenSize() {
  const { width = 1920, height = 1080 } = globalThis.screen ?? {};
  return { width, height, scale: globalThis.devicePixelRatio ?? 1 };
}
