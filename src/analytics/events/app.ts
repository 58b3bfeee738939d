/** Events of the app as a whole. */

export const NavigationEvents = {
  GENERAL: 'navigation.general',
} as const;

export const AppEvents = {
  SESSION_START: 'session.start',
} as const;

export const ReviewEvents = {
  POPUP_NEGATIVE_CLICK: 'review.popup.negative.click',
  POPUP_POSITIVE_CLICK: 'review.popup.positive.click',
  POPUP_ASK_AGAIN_CLICK: 'review.popup.ask-again.click',
  POPUP_SHOWN: 'review.popup.shown',
  NATIVE_REVIEW_SHOWN: 'review.native.shown',
} as const;

export const MenuEvents = {
  MENU_CLICK: 'menu.click',
} as const;
