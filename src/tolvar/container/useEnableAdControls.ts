import { isGoogleImaClientSidePlugin, isGoogleImaDaiPlugin } from '../plugins/guards';
import { usePlayerContext } from './usePlayerContext';

/** Both are off while an ad's own program draws them. */
export function useEnableAdControls() {
  const { player } = usePlayerContext();
  const program =
    player?.findPlugin(isGoogleImaClientSidePlugin) ?? player?.findPlugin(isGoogleImaDaiPlugin);
  const areOurs = !program?.getIsActive();
  return { enableAdCountDown: areOurs, enableIndustryIcon: areOurs };
}
