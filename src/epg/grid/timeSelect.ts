/** Where a press on one of the guide's arrows leads. */
export enum TimeSelectHandlerAction {
  NEXT,
  PREV,
}

export const TimeConstants = { VISIBLE_HOURS: 2 } as const;
