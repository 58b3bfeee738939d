/*
 * Holds the switcher's choices as state and, on submit, turns them into an address and opens it.
 * It starts with the Parvel tenant in production and no pull request. The platform is that of the
 * running build and cannot be chosen.
 */
import { useState } from 'react';
import { Environment } from '../../core/http/apiEnvironment';
import { platformBuildEnv } from '../../core/platform/buildEnv';
import { openPage } from '../../device/page';
import { getDeployedAppBaseUrl, getDeveloperUrl } from './deployedUrl';
import { REALMS } from './realms';

/** Which build a developer wants to see. */
export function useFormData() {
  const [prNumber, setPrNumber] = useState('');
  const [realmSelection, setRealmSelection] = useState<string>(REALMS.PARVEL);
  const [environment, setEnvironment] = useState<Environment>(Environment.PROD);
  const [customUrl, setCustomUrl] = useState('');
  const platform = platformBuildEnv.PLATFORM;

  const handleSubmit = () => {
    // A number such as '12' makes this a pull request build under pr/12/; left blank, the newest
    // build is meant.
    const build = {
      platform,
      realm: realmSelection,
      environment,
      isPRBuild: Boolean(prNumber),
      prNumber,
    };
    // A custom address wins over the other fields and is opened without a page name.
    openPage(customUrl ? getDeveloperUrl(customUrl) : `${getDeployedAppBaseUrl(build)}/index.html`);
  };

  return {
    prNumber,
    setPrNumber,
    realmSelection,
    setRealmSelection,
    environment,
    setEnvironment,
    platform,
    customUrl,
    setCustomUrl,
    handleSubmit,
  };
}
