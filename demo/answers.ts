/** An error as the platform words it: label keys or texts in `messages`, and never an id. */
export const refuse = (status: number, ...messages: string[]) =>
  new Response(JSON.stringify({ status, messages }), {
    status,
    // Clients read the fields of an error only when it is exactly this, without a charset.
    headers: { 'content-type': 'application/json' },
  });

/** The body as a record; an empty or unreadable one has no fields. */
export async function readBody<Body extends object>(request: {
  text: () => Promise<string>;
}): Promise<Partial<Body>> {
  try {
    return (JSON.parse(await request.text()) as Body | null) ?? {};
  } catch {
    return {};
  }
}
