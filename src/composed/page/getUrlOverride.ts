import { environmentDefault, resolveBaseUrl } from '../../core/http/apiEnvironment';
import { COMPOSED_SEARCH_URLS } from '../../core/http/deployment';

/** The address of a view that isn't asked for by type and id. */
export function getUrlOverride(type: string): string | undefined {
  if (type === 'search') return `${COMPOSED_SEARCH_URLS[environmentDefault]}/search`;
  if (type === 'grid') return `${resolveBaseUrl('v1')}/view/content-grid`;
  return undefined;
}
