/** The rest of the bridge to Comcast's televisions, as empty as `core/platform/firebolt.ts`. */
export const fireboltInitialization = () => {};
export const fireboltSetup = () => {};
export const fireboltCleanup = () => {};
export const fireboltGetAppInitialization = () => ({});
