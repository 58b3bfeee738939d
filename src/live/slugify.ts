/** A text as part of a key: "Live Now!" gives "live-now"; nothing usable gives null. */
export const slugify = (text = ''): string | null =>
  text
    .toLowerCase()
    .replaceAll(' ', '-')
    .replace(/-+/g, '-')
    .replace(/[^\w-]/g, '') || null;
