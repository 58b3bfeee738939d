/** The tag manager of the page that web televisions run the app in; nobody reads the list on devices. */
type Page = { dataLayer?: object[]; gtag?: (command: string, id: string) => void };

const page = globalThis as Page;

/** A tag manager takes up what it finds here, whenever it is loaded. */
export function getDataLayer(): object[] {
  page.dataLayer ??= [];
  return page.dataLayer;
}

/** Commands stand in the same list, as the tag manager's own snippet writes them. */
function addCommand(..._command: [string, string]) {
  // biome-ignore lint/complexity/noArguments: an array would not be taken for a command
  getDataLayer().push(arguments);
}

export const configureTagManager = (containerId: string) =>
  (page.gtag ?? addCommand)('config', containerId);
