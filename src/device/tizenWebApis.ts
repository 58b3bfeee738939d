import * as TizenWebApiStub from './TizenWebApiStub';

type TizenWebApis = Omit<typeof TizenWebApiStub, 'default'>;

/** A Samsung television puts its own on the page. */
export const tizenWebApis = (): TizenWebApis =>
  (globalThis as { webapis?: TizenWebApis }).webapis ?? TizenWebApiStub;
