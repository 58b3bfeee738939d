/**
 * Moves marks along a bar, as little as needed, so that none covers another. Places are centres,
 * oldest first; all in one unit.
 */
export function keepApart(places: number[], sizes: number[], length: number): number[] {
  const half = (index: number) => (sizes[index] ?? 0) / 2;
  const apart: number[] = [];
  places.forEach((place, index) => {
    const before = apart[index - 1];
    apart[index] =
      before === undefined ? place : Math.max(place, before + half(index - 1) + half(index));
  });
  // What was pushed over the end comes back, and pushes the ones before it.
  let end = length;
  for (let index = apart.length - 1; index >= 0; index--) {
    apart[index] = Math.min(apart[index] as number, end - half(index));
    end = (apart[index] as number) - half(index);
  }
  return apart;
}
