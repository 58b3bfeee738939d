/** The values end class names. */
export const AnnotationPosition = { TOP: 'top', CENTER: 'center', BOTTOM: 'bottom' } as const;
export type AnnotationPosition = (typeof AnnotationPosition)[keyof typeof AnnotationPosition];
