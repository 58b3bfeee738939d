/*
 * Starts the demo server and prints the addresses to open on a computer or phone. If the start
 * fails, known error codes are turned into advice and the process ends with code 1.
 */
import { pairingAddress } from './phone.ts';
import { startDemo } from './server.ts';

/**
 * An empty PORT counts as unset and gives 8080, which "??" would not do.
 */
const port = Number(process.env.PORT || 8080);

try {
  const { url } = await startDemo({ port, host: process.env.HOST || undefined });
  console.log(`
  Parvel! TV is on:

    ${url}/        as on Android TV
    ${url}/web/    as on a web television
    ${pairingAddress(url)}      for the phone that signs it in

  Arrows move, Enter selects, Escape goes back. Ctrl+C switches off.
`);
} catch (error) {
  const advice: Record<string, string> = {
    EADDRINUSE: `Port ${port} is taken: close what uses it, or choose another with PORT=8081 npm start.`,
    EACCES: `Port ${port} is not open to you: choose another with PORT=8081 npm start.`,
    EADDRNOTAVAIL: `HOST must be an address of this machine or 0.0.0.0, not "${process.env.HOST}".`,
    ENOTFOUND: `HOST must be an address of this machine or 0.0.0.0, not "${process.env.HOST}".`,
    ERR_SOCKET_BAD_PORT: `PORT must be a number such as 8081, not "${process.env.PORT}".`,
  };
  // An error without a code, or with one not listed, is printed as it is.
  console.error(advice[(error as NodeJS.ErrnoException).code ?? ''] ?? error);
  process.exit(1);
}
