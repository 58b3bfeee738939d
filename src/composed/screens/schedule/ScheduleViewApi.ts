import { parsedAnswer } from '../../../core/http/answers';
import { replaceApiVersion } from '../../../core/http/apiHelpers';
import type { Http } from '../../../core/http/Http';
import { completeElements } from '../../../data/content/view/transformers';
import type { ComposedView } from '../../../data/content/view/types';
import type { FilterState } from '../../../plenar/context/ComponentsContext';

export type ScheduleParams = {
  timezone?: string;
  /** A date and time without a zone: of local midnight, or in UTC. */
  from?: string;
  facet?: FilterState;
  /** Where the last page ended. */
  lastSeen?: string;
  [other: string]: unknown;
};

/** A schedule, of which only the elements are sure to be there. */
export type ScheduleView = Partial<ComposedView> & Pick<ComposedView, 'elements'>;

export class ScheduleViewApi {
  timezone = '';
  readonly #http: Pick<Http, 'baseUrl' | 'get'>;

  constructor(http: Pick<Http, 'baseUrl' | 'get'>) {
    this.#http = http;
  }

  fetchSchedule(params: ScheduleParams): Promise<ScheduleView> {
    return this.#get('', params);
  }

  /** The cards of one group. */
  fetchScheduleRow(groupId: string, params: ScheduleParams): Promise<ScheduleView> {
    return this.#get(`/${encodeURIComponent(groupId)}`, params);
  }

  async #get(path: string, { facet = {}, ...params }: ScheduleParams) {
    const url = `${replaceApiVersion(this.#http.baseUrl, 'v1')}/view/schedule${path}`;
    const facets = Object.entries(facet).map(([key, values]) => `${key}:${values.join(',')}`);
    const answer = await parsedAnswer<ScheduleView>(
      this.#http.get(url, { queryParams: { ...params, facet: facets } }),
    );
    return { ...answer, elements: completeElements(answer.elements) };
  }
}
