/** So near to an end of the strip counts as being there. */
const EDGE = 20;

/** Where a strip stands, counted from where its reading begins. */
export type StripPlace = { offset: number; width: number; content: number };

export const isAtStart = ({ offset }: StripPlace) => offset <= EDGE;

export const isAtEnd = ({ offset, width, content }: StripPlace) => width + offset >= content - EDGE;

/** The offset at which one of equally wide tabs stands in the middle. */
export const getCentredOffset = ({ width, content }: StripPlace, index: number, count: number) =>
  (content / count) * (index + 0.5) - width / 2;
