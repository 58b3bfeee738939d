/** What the controls of the day can be told, and the guide below them. */

export const DateSliderActions = {
  SET_SLIDER_HOURS: 'SET_SLIDER_HOURS',
  SET_HIDE_LEFT_ARROW: 'SET_HIDE_LEFT_ARROW',
  SET_HIDE_RIGHT_ARROW: 'SET_HIDE_RIGHT_ARROW',
  SET_SHOW_DAY_ARROW: 'SET_SHOW_DAY_ARROW',
} as const;

export const EPGActions = {
  SET_TIME_RANGE: 'SET_TIME_RANGE',
  SET_COLUMNS_CLASS: 'SET_COLUMNS_CLASS',
  SET_TIME_RANGE_TO_PAGINATE: 'SET_TIME_RANGE_TO_PAGINATE',
  SET_CHANNELS: 'SET_CHANNELS',
} as const;
