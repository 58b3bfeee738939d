// Runs before anything is built: Node's own modules only.
import { createServer } from 'node:net';
import { stop } from './prepare.mjs';

const { HOST, PORT, npm_lifecycle_event: script } = process.env;

/** Where the app is served. */
export const port = Number(PORT || 8080);
export const host = HOST || '127.0.0.1';

/**
 * Ends the command with what to do about an address that can't be had.
 * @returns {never}
 */
export function refuseAddress(error) {
  const another = `choose another with PORT=8081 npm ${script === 'dev' ? 'run dev' : 'start'}.`;
  const noHost = `HOST must be an address of this machine or 0.0.0.0, not "${HOST}".`;
  const advice = {
    EADDRINUSE: `Port ${port} is taken: close what uses it, or ${another}`,
    EACCES: `Port ${port} is not open to you: ${another}`,
    EADDRNOTAVAIL: noHost,
    ENOTFOUND: noHost,
    ERR_SOCKET_BAD_PORT: `PORT must be a number such as 8081, not "${PORT}".`,
  };
  return stop(advice[error.code] ?? error);
}

/** Asks for the address and gives it back, so that nobody waits for a build in vain. */
export async function checkAddress() {
  const server = createServer();
  try {
    await new Promise((resolve, reject) => {
      server.once('error', reject);
      server.listen(port, host, resolve);
    });
  } catch (error) {
    refuseAddress(error);
  }
  await new Promise((resolve) => server.close(resolve));
}
