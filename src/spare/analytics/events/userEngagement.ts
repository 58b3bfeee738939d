const PROMPTS = {
  HAPPY_PATH: () => 'user-engagement.prompt.actioned.happy-path',
  NON_HAPPY_PATH: (detail: string) => `user-engagement.prompt.actioned.${detail}`,
  NOT_SHOWN: (detail: string) => `user-engagement.prompt.not-shown.${detail}`,
};

/** The event of a prompt that asks viewers what they think of the app. */
export const getUserEngagementEvent = (kind: string, detail?: string): string | undefined =>
  Object.hasOwn(PROMPTS, kind)
    ? PROMPTS[kind as keyof typeof PROMPTS](detail || 'unknown')
    : undefined;
