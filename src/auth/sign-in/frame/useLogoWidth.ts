import { useRealmSettings } from '../../../core/realm/settingsContext';
import { Styles } from '../../../theme/styles';

/** A width in the tenant's own scale; NaN or 0 where the tenant wants no logo. */
export const getLogoWidth = (base: number, scale?: string) =>
  base * Number.parseFloat(scale || '1');

export function useLogoWidth(base: number = Styles.LOGO_WIDTH_SMALL): number {
  return getLogoWidth(base, useRealmSettings().settings.LOGO_SCALE);
}
