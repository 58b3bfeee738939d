import { generateImageUrlWithDimension } from '../../../theme/images';

/** The address of a stream's logo in the size that is shown; nothing until that is measured. */
export function transformLogoUrl(
  url: string,
  width: number,
  height: number,
  hasWidth: boolean,
  hasHeight: boolean,
): string {
  if (!hasWidth && !hasHeight) return url;
  if ((hasWidth && !width) || (hasHeight && !height)) return '';
  return generateImageUrlWithDimension(url, hasWidth ? width : 'AUTO', hasHeight ? height : 'AUTO');
}
