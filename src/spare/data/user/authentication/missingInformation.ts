/*
 * Asks the service which sign-up and consent details an account lacks, and later sends what was
 * filled in. The first thunk turns the answer into a flow under `FlowId.MISSING_INFORMATION`. The
 * second reads its values from the flow of that same id, so it has to run after the first and
 * after the form is filled.
 */
import type { Dispatch } from 'redux';
import { AuthenticationProviderNames } from '../../../../core/realm/enums';
import { AccountApi } from '../../../../data/user/account/api';
import { authenticationActionCreators } from './actions';
import { FlowId } from './enums';

/** What the service wants to know of an account that was made before it asked. */
export const MissingInformationThunks = {
  getMissingInformation: (deviceTarget?: string) => async (dispatch: Dispatch) => {
    try {
      const answer = await AccountApi.getMissingInformation(deviceTarget);
      const { signUpFields, consentFields } = answer;
      // An absent list and an empty one count alike: when nothing is wanted, no flow is created
      // and the caller gets an empty object.
      if (!signUpFields?.length && !consentFields?.length) return {};
      dispatch(
        authenticationActionCreators.createFlow({
          flowId: FlowId.MISSING_INFORMATION,
          config: {
            consentFields,
            providerName: AuthenticationProviderNames.ID,
            withProviderFields: true,
            withConsent: Boolean(consentFields?.length),
          },
          provider: { fields: signUpFields, name: AuthenticationProviderNames.ID },
        }),
      );
      return answer;
    } catch (error) {
      console.debug('>>>zop-brevan:account:thunk:getMissingInformation:err', error);
      throw error;
    }
  },

  updateMissingInformation: () => async (_dispatch: Dispatch, getState: () => object) => {
    // The sign-up forms bring the table of countries along, which the app's start does without.
    const [{ AuthenticationApi }, { getIdRegisterRequestParams }] = await Promise.all([
      import('./api'),
      import('./requestParams'),
    ]);
    const params = getIdRegisterRequestParams(getState(), FlowId.MISSING_INFORMATION);
    const { meta_fields: metaFields, consentAnswers } = params;
    const requests: Promise<unknown>[] = [];
    // Each part is sent only when present, and with neither the result is an empty array. The two
    // requests run side by side, so a failure of one rejects the whole without undoing the other.
    if (metaFields) requests.push(AccountApi.updateBillingDetails(metaFields));
    if (consentAnswers) requests.push(AuthenticationApi.updateConsentPromptAnswers(consentAnswers));
    return Promise.all(requests);
  },
};
