/** Whether a place is near the centre, the centre itself left out. */
export const inVicinityOf = (value: number, centre: number, before = 1, after = before) =>
  value !== centre && value >= centre - before && value <= centre + after;
