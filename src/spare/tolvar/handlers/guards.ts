import { DASH_HANDLER_ID, SHAKA_HANDLER_ID } from '../../../tolvar/handlers/guards';
import type { AsyncHandlerDefinition } from '../../../tolvar/player/config';

/** Tells a definition whose handler is still to be loaded. */
const isAsyncHandlerDefinition =
  (id: string) =>
  (definition: object): definition is AsyncHandlerDefinition =>
    (definition as Partial<AsyncHandlerDefinition>).id === id;

export const isAsyncDashHandlerDefinition = isAsyncHandlerDefinition(DASH_HANDLER_ID);
export const isAsyncShakaHandlerDefinition = isAsyncHandlerDefinition(SHAKA_HANDLER_ID);
