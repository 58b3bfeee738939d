/*
 * Starts one service for the running test, closed again when that test ends, and wraps its address
 * in a small HTTP client. Its helpers send their requests through one function, which gives back
 * status, headers and a decoded body to compare.
 */
import { onTestFinished } from 'vitest';
import { type DemoOptions, startDemo } from './server.ts';

// biome-ignore lint/suspicious/noExplicitAny: tests name the fields they expect.
export type Answer = { status: number; headers: Headers; body: Record<string, any> };

/** A service of the test's own and a way to ask it as a television does. */
export async function openDemo(options?: DemoOptions) {
  const { url, close } = await startDemo(options);
  onTestFinished(close);

  async function ask(method: string, path: string, body?: unknown, authorization?: string) {
    const answer = await fetch(url + path, {
      method,
      headers: authorization ? { authorization } : {},
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    const text = await answer.text();
    // The type must match exactly; with a charset after it the body would stay text. An empty body
    // stays an empty string, because parsing it would throw.
    const isJson = answer.headers.get('content-type') === 'application/json';
    return {
      status: answer.status,
      headers: answer.headers,
      body: isJson && text ? JSON.parse(text) : text,
    } as Answer;
  }

  return {
    url,
    ask,
    control: (name: string, body: unknown = {}) => ask('POST', `/demo/${name}`, body),
    async signIn(id = 'viewer@parvel.test') {
      const { body } = await ask('POST', '/api/v2/login', { id, secret: 'watch' });
      return { access: `Bearer ${body.authorisationToken}`, refresh: body.refreshToken as string };
    },
  };
}

/**
 * Decodes the middle part of the token without checking its signature.
 */
export const claimsOf = (token: string) =>
  JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString());
