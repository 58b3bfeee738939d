import { ANIMATED_SPLASH_ORIGIN } from '../../core/http/deployment';
import { $realm } from '../../core/realm';
import type { AnimationRecord } from './splashConstants';

const defaultUrl = `${ANIMATED_SPLASH_ORIGIN}/assets/animated-splash/${$realm.data.name}/animatedSplashSource.json`;

/** The app is ready soon, and waits for no animation longer than this. */
const PATIENCE_IN_MS = 5000;

/** The tenant's opening animation; null when it can't be had. */
export async function fetchAnimatedSplashURL(url = defaultUrl): Promise<AnimationRecord | null> {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), PATIENCE_IN_MS);
  try {
    const answer = await fetch(url, { signal: controller.signal });
    return answer.ok ? await answer.json() : null;
  } catch {
    return null;
  } finally {
    clearTimeout(timer);
  }
}
