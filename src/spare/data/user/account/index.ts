import type { Dispatch } from 'redux';
import { failureFields } from '../../../../core/http/answers';
import { AccountActions } from '../../../../data/user/account/actions';
import { AccountApi } from '../../../../data/user/account/api';
import { MissingInformationThunks } from '../authentication/missingInformation';

/** Operations that a caller runs with the store's dispatch and waits for. */
export const AccountThunks = {
  ...MissingInformationThunks,
  unlink: (provider: string) => async (dispatch: Dispatch) => {
    dispatch(AccountActions.unlinkProviderRequest());
    try {
      await AccountApi.unlinkProvider(provider);
      dispatch(AccountActions.unlinkProviderSuccess(provider));
    } catch (error) {
      console.debug('>>>zop-brevan:account:thunk:unlink:err', error);
      dispatch(AccountActions.unlinkProviderFailure(failureFields(error)));
      throw error;
    }
  },
};
