import { ContentActions } from '../../data/content/actions';
import { ContentApi } from '../../data/content/api';
import type { EContentType } from '../../data/content/enums';
import { isContentVod } from '../../data/content/predicates';
import type { ContentItem } from '../../data/content/types';
import { getStore } from '../../store';

/** Once the service knows how far the viewer has got, cards and details offer to go on from there. */
export function readSavedProgress(item: ContentItem): void {
  if (!isContentVod(item)) return;
  // Asked apart: of the store's requests only the latest counts, which may be for the next video.
  ContentApi.getById({
    id: item.id,
    type: item.type as EContentType,
    includePlaybackDetails: 'URL',
  })
    .then((stored) => getStore()?.dispatch(ContentActions.fetchContentByIdSuccess(stored)))
    .catch((error) => console.warn('The progress was not read again', error));
}
