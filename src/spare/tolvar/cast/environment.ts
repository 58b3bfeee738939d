import { API_URLS, HEARTBEAT_URL } from '../../../core/http/deployment';

/** Environments as the receiver names them. */
export const Environment = {
  PROD: 'prod',
  STAGING: 'stag',
  QA: 'qa',
  QA2: 'qa2',
  QA3: 'qa3',
  DEV: 'dev',
} as const;

const API_ROOTS: Record<string, string | undefined> = {
  [Environment.STAGING]: API_URLS.staging,
  [Environment.QA]: API_URLS.qa,
  [Environment.QA2]: API_URLS.qa,
  [Environment.QA3]: API_URLS.qa,
  [Environment.DEV]: API_URLS.development,
};

/** What is no environment of its own is production. */
export const getBaseUrl = (environment: string): string =>
  `${API_ROOTS[environment] ?? API_URLS.production}/v2`;

export const getBeaconUrl = (environment: string): string =>
  `${HEARTBEAT_URL}/${API_ROOTS[environment] ? environment : Environment.PROD}`;
