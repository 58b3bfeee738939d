/** How the app and the service name a locale: "en_GB". */
export const localeId = (language?: string, region?: string) => `${language}_${region}`;
