import { parsedAnswer } from '../../../core/http/answers';
import { http } from '../../../core/http/api';

export const SearchApi = {
  /** Reads a whole address that an answer gave. */
  update: (url: string): Promise<unknown> => parsedAnswer(http().get(url)),
};
