import type { LibraryState } from '../../player/enums';

export const MuxPluginEvents = {
  /** Also told with the first state of each handler's script. */
  LIBRARY_STATE_CHANGED: 'librarystatechanged',
  /** The service watches, from now on or anew. */
  MONITORING: 'monitoring',
} as const;

export type MuxPluginPayloads = {
  librarystatechanged: { state: LibraryState };
  monitoring: undefined;
};
