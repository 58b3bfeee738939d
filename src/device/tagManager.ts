/** The tag manager of the page that web televisions run the app in; devices have none. */
type Page = { dataLayer?: object[]; gtag?: (command: string, id: string) => void };

const page = globalThis as Page;

export const getDataLayer = (): object[] => page.dataLayer ?? [];

export const configureTagManager = (containerId: string) => page.gtag?.('config', containerId);
