/** What ad servers call things. */

/** Values of an icon's `program`; the quotation marks belong to it. */
export const IndustryIconPrograms = { GOOGLE_WHY_THIS_AD: '"GoogleWhyThisAd"' } as const;

/** Attributes of an icon. */
export const VastProperties = {
  PROGRAM: 'program',
  WIDTH: 'width',
  HEIGHT: 'height',
  X_POSITION: 'xPosition',
  Y_POSITION: 'yPosition',
  OFFSET: 'offset',
  DURATION: 'duration',
  API_FRAMEWORK: 'apiFramework',
  ALT_TEXT: 'altText',
  HOVER_TEXT: 'hoverText',
} as const;
