/*
 * Gathers the sizes, colours and programme type for live cards, with helpers that choose a title
 * and a picture size; its own sizes are spread after the general ones, so a shared name would take
 * the value given here.
 */
import { Styles as CardStyles, em, getPictureSize } from './metrics';

/** What the two cards of a live programme have in common. */

export const Styles = {
  ...CardStyles,
  em,
  BORDER_RADIUS_BIGGER: em(0.33),
  BORDER_RADIUS_BIGGEST: em(0.66),
  PROGRESS_BAR_HEIGHT: em(0.2),
  PROGRESS_LIVE_HEIGHT: em(1),
  PROGRESS_LIVE_MOBILE_HEIGHT: em(0.8),
  CARD_IMAGE_WIDTH: em(3.7),
  FONT_SIZE_M_LARGE: em(1.8),
  FONT_SIZE_M_SMALLEST: em(0.8),
  GUTTER_LARGER: em(2),
  GUTTER_LARGE: em(1.3),
  GUTTER_MEDIUM: em(1),
  LOGO_SIZE: em(2.7),
  BUTTON_WIDTH: em(8),
};

export const DefaultStyles = {
  HEADER_ON_NOW_COLOR: '#A8A8A8',
  HEADER_COLOR: '#FFFFFF',
  TITLE_COLOR: '#FFFFFF',
  DESC_COLOR: '#FFFFFF',
  TIME_COLOR: '#FFFFFF',
  DESC_LABEL_COLOR: '#B1B1B1',
  /** Of the part of the bar that is still to come. */
  PROGRESS_COLOR: '#595959',
};

export type Programme = {
  startDate: number | string;
  endDate: number | string;
  duration?: number;
  episode?: string;
  programme?: string;
  title?: string;
  description?: string;
  thumbnailUrl?: string;
};

/**
 * The first one that is not empty wins: an episode 'Pilot' with the title 'News' gives 'Pilot'.
 */
export const getProgrammeTitle = (
  titleText: string | undefined,
  { episode, programme, title }: Programme,
) => titleText || episode || programme || title;

/**
 * A width of 0 counts as not given, so it too leads to the size for 3.7 em.
 */
export const getImageDimensions = (width?: number) =>
  getPictureSize(width || Styles.CARD_IMAGE_WIDTH);
