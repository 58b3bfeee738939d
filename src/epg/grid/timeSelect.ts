/** Where a press on one of the guide's arrows leads. */
export enum TimeSelectHandlerAction {
  NEXT,
  PREV,
}
