/**
 * Picks the unit from the decimal logarithm, clamped to this list; converting back to a number
 * drops trailing zeros.
 */
const UNITS = ['bps', 'kbps', 'Mbps', 'Gbps'];

/** 1500000 is "1.5 Mbps". */
export function formatBitrate(bits: number, decimals = 2): string {
  if (bits === 0) return '0 bps';
  const index = Math.min(Math.max(Math.floor(Math.log10(bits) / 3), 0), UNITS.length - 1);
  const value = (bits / 1000 ** index).toFixed(Math.max(0, decimals));
  return `${Number(value)} ${UNITS[index]}`;
}
