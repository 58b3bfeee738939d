/*
 * Fetches the list of profiles and switches between them, reporting the outcome to the store. On
 * failure both thunks log, dispatch a failure action and rethrow, so the store and the caller both
 * learn of it.
 */
import type { Dispatch } from 'redux';
import { failureFields } from '../../../../core/http/answers';
import { UserProfileActions } from '../../../../data/user/profiles/actions';
import { UserProfileApi } from '../../../../data/user/profiles/api';
import { normaliseProfileListData } from '../../../../data/user/profiles/transformers';

const logFailure = (operation: string, error: unknown) =>
  console.debug(`>>>zop-brevan:userProfile:thunk:${operation}:err`, error);

/** Operations that a caller runs with the store's dispatch and waits for. */
export const UserProfileThunks = {
  fetchUserProfileList: () => async (dispatch: Dispatch) => {
    try {
      const list = normaliseProfileListData(await UserProfileApi.getProfileList());
      return dispatch(UserProfileActions.fetchProfileListSuccess(list));
    } catch (error) {
      logFailure('fetchUserProfileList', error);
      // The store receives the fields drawn from the error, while the caller gets the error
      // itself.
      dispatch(UserProfileActions.fetchProfileListFailure(failureFields(error)));
      throw error;
    }
  },
  switchUserProfile: (request: { id: string; pin?: string }) => async (dispatch: Dispatch) => {
    try {
      const { authToken } = await UserProfileApi.switchProfile(request);
      // Thrown inside the `try`, so an answer without a token takes the same failure path as a
      // failed request and no success is dispatched.
      if (!authToken) throw new Error('The switch brought no token');
      dispatch(UserProfileActions.switchProfileSuccess(request));
      // The success action does not carry the token, so the caller has to take it from here and
      // put it to use.
      return authToken;
    } catch (error) {
      logFailure('switchUserProfile', error);
      dispatch(UserProfileActions.switchProfileFailure(failureFields(error)));
      throw error;
    }
  },
};
