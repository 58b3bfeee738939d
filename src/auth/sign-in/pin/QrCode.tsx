import createQrCode from 'qrcode-generator';
import { useMemo } from 'react';
import { Path, Svg } from 'react-native-svg';

/** Of a quarter of the code may be unreadable, as where a lamp is mirrored in the screen. */
const ERROR_CORRECTION = 'Q';

/** Rows overlap a little, so that no light shows between them. */
const ROW = 1.05;

/** One line for each run of dark modules. */
function getOutline(text: string) {
  const code = createQrCode(0, ERROR_CORRECTION);
  code.addData(text);
  code.make();
  const count = code.getModuleCount();
  let path = '';
  for (let row = 0; row < count; row++) {
    for (let column = 0; column < count; column++) {
      const start = column;
      while (column < count && code.isDark(row, column)) column++;
      if (column > start) path += `M${start} ${row}h${column - start}v${ROW}H${start}z`;
    }
  }
  return { count, path };
}

type Props = { text: string; size: number; testID?: string };

/** A code that a phone's camera reads; it needs a white ground. */
export function QrCode({ text, size, testID }: Props) {
  const { count, path } = useMemo(() => getOutline(text), [text]);
  return (
    <Svg width={size} height={size} viewBox={`0 0 ${count} ${count}`} testID={testID}>
      <Path d={path} fill="#000000" />
    </Svg>
  );
}
