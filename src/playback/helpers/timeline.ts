/** A share of the timeline; `reversed` for times counted back from the live edge. */
export function getProgressStyle(position: number, total: number, reversed = false): string {
  const share = (position * 100) / total;
  return `${Math.max(0, reversed ? 100 - share : share).toFixed(1)}%`;
}
