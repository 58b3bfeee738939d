export type ConsentStrings = { tcString: string; USPrivacy: string };

/** What the viewer agreed to. Tenants without a consent platform need no consent. */
export const ConsentManager = {
  isTrackingEnabled: async () => true,
  getOneTrustConsentStrings: async (): Promise<ConsentStrings> => ({
    tcString: '',
    USPrivacy: '',
  }),
};
