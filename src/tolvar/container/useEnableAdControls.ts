/** Both are off while an ad's own program draws them. */
export function useEnableAdControls() {
  return { enableAdCountDown: true, enableIndustryIcon: true };
}
