import { ANIMATED_SPLASH_ORIGIN } from '../../core/http/deployment';
import { $realm } from '../../core/realm';
import type { AnimationRecord } from './splashConstants';

const defaultUrl = `${ANIMATED_SPLASH_ORIGIN}/assets/animated-splash/${$realm.data.name}/animatedSplashSource.json`;

/** The tenant's opening animation; null when it can't be had. */
export async function fetchAnimatedSplashURL(url = defaultUrl): Promise<AnimationRecord | null> {
  try {
    const answer = await fetch(url);
    return answer.ok ? await answer.json() : null;
  } catch {
    return null;
  }
}
