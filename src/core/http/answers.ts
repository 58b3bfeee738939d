/**
 * What API modules and sagas do with the two ways a request can end badly: an answer with an error
 * status rejects with {response, ...error body}; without any answer the client resolves with nothing.
 */

/** The decoded body; a call that got no answer fails here instead of passing for a success. */
export async function parsedAnswer<Answer>(
  request: Promise<{ parsedData?: unknown } | undefined>,
): Promise<Answer> {
  const result = await request;
  if (!result) throw new Error('The request got no answer');
  return result.parsedData as Answer;
}

interface FailedRequest {
  response?: { status?: number };
  status?: number;
  messages?: string[];
}

export function getErrorStatus(error: unknown): number | undefined {
  const failure = error as FailedRequest | null | undefined;
  return failure?.response?.status ?? failure?.status;
}

const TOO_MANY_REQUESTS = 429;

/** Whether the service said no. Without an answer, or after a fault of its own, it may still say yes. */
export function isRefusal(error: unknown): boolean {
  const status = getErrorStatus(error) ?? 0;
  return status >= 400 && status < 500 && status !== TOO_MANY_REQUESTS;
}

/** What a failure action may carry: never the response itself, nor other fields of the error body. */
export function failureFields(error: unknown): { status?: number; messages?: string[] } {
  return {
    status: getErrorStatus(error),
    messages: (error as FailedRequest | null | undefined)?.messages,
  };
}

/** For calls whose answer may be empty: done when the service said so, and not when it kept silent. */
export async function confirmed(
  request: Promise<{ response?: { ok: boolean } } | undefined>,
): Promise<void> {
  const result = await request;
  if (!result?.response?.ok) throw new Error('The request was not confirmed');
}
