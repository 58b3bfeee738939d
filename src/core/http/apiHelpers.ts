/** The url with its API version changed: "/api/v2" and "v4" give "/api/v4". */
export const replaceApiVersion = (url: string, version: string) =>
  url && version ? url.replace(/\/v\d/, `/${version}`) : url;

/** The url with these query parameters set; one that is no whole URL comes back unchanged. */
export function setUrlParams(url: string, params: Record<string, string | number>): string {
  try {
    const parsed = new URL(url);
    for (const [name, value] of Object.entries(params)) parsed.searchParams.set(name, `${value}`);
    return parsed.toString();
  } catch {
    return url;
  }
}

/** A version-2 list's place as version-4 paging. */
export const transformV2PaginationToV4 = ({
  page,
  totalPages,
}: {
  page: number;
  totalPages: number;
}) => ({ page, moreDataAvailable: page < totalPages, lastSeen: null });
