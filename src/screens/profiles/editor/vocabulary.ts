/** Whether the editor changes a stored profile or makes a new one. */
export const EditType = { EDIT: 'edit', CREATE: 'create' } as const;
export type EditType = (typeof EditType)[keyof typeof EditType];

/** How a field of the editor is filled. */
export const InputType = {
  KEYBOARD: 'KEYBOARD',
  SLIDE_OUT: 'SLIDEOUT',
  SECOND_SCREEN: 'SECONDSCREEN',
  DELETE: 'DELETE',
} as const;
export type InputType = (typeof InputType)[keyof typeof InputType];
