const validationCriteria = {
  /** Words between single dots or anything in quotes, at a named host or a bracketed number. */
  email:
    /^([^<>()[\]\\.,;:@"\s]+(\.[^<>()[\]\\.,;:@"\s]+)*|".+")@(\[\d{1,3}(\.\d{1,3}){3}\]|([a-z\d-]+\.)+[a-z]{2,})$/i,
};

export const isValidEmail = (text: string): boolean => validationCriteria.email.test(text);

export const isValidPassword = (value: unknown): boolean =>
  typeof value === 'string' && value.length > 0;
