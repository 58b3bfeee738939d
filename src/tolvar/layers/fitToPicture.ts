export type Size = { width: number; height: number };

const getRatio = ({ width, height }: Size) => Number((height / width).toFixed(2));

/** The style of an element that covers the picture, and not the bars beside it. */
export function fitToPicture(picture: Size, room: Size, fontUnit?: number) {
  const ratio = getRatio(picture);
  const fontOf = (text: (size: number) => string, width: number) =>
    fontUnit === undefined ? {} : { fontSize: `${text(width * fontUnit)}px` };
  const inHundredths = (size: number) => size.toFixed(2);

  if (ratio > getRatio(room)) {
    const width = room.height / ratio;
    return { width: `${width}px`, height: 'auto', margin: '0 auto', ...fontOf(String, width) };
  }
  const font = fontOf(inHundredths, room.width);
  if (ratio < getRatio(room)) {
    return { width: 'auto', height: `${room.width * ratio}px`, margin: 'auto 0', ...font };
  }
  // As long as the picture has no size, too.
  return { width: 'auto', height: 'auto', margin: 'initial', ...font };
}
