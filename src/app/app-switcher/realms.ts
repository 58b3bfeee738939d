/** The tenants whose builds developers open most; all others are typed in. */
export const REALMS = {
  PARVEL: 'zop.parvel',
  KELVORTV: 'zop.kelvortv',
  HOLVIK: 'zop.holvik',
} as const;

/** The tenants that have a button, by what stands on it; "Other" has no realm of its own. */
export const REALM_BUTTONS: Record<string, string> = {
  Parvel: REALMS.PARVEL,
  'Kelvor TV': REALMS.KELVORTV,
  Holvik: REALMS.HOLVIK,
  Other: '',
};
