import { createAction } from '../../../data/core/createAction';

/** The contents of statistics are passed on unread. */
type Statistics = unknown;
type LiveStat = { id: string | number; data: Statistics };

const BasketballGameInformationActionTypes = {
  FETCH_REQUEST: '[BasketballGameInformation] FETCH_REQUEST',
  FETCH_SUCCESS: '[BasketballGameInformation] FETCH_SUCCESS',
  UPDATE_LIVE_STAT: '[BasketballGameInformation] UPDATE_LIVE_STAT',
} as const;

const GameInformation = BasketballGameInformationActionTypes;

export const BasketballGameInformationActions = {
  fetchGameInfoRequest: () => createAction(GameInformation.FETCH_REQUEST),
  fetchGameInfoSuccess: (payload: Statistics) =>
    createAction(GameInformation.FETCH_SUCCESS, payload),
  updateLiveStat: (payload: Statistics) => createAction(GameInformation.UPDATE_LIVE_STAT, payload),
};

const BasketballPlayByPlayActionTypes = {
  FETCH_BY_ID_REQUEST: '[BasketballPlayByPlay] FETCH_BY_ID_REQUEST',
  FETCH_BY_ID_SUCCESS: '[BasketballPlayByPlay] FETCH_BY_ID_SUCCESS',
  FETCH_BY_ID_FAILURE: '[BasketballPlayByPlay] FETCH_BY_ID_FAILURE',
  FETCH_NEXT_BY_ID_REQUEST: '[BasketballPlayByPlay] FETCH_NEXT_BY_ID_REQUEST',
  FETCH_NEXT_BY_ID_SUCCESS: '[BasketballPlayByPlay] FETCH_NEXT_BY_ID_SUCCESS',
  FETCH_NEXT_BY_ID_FAILURE: '[BasketballPlayByPlay] FETCH_NEXT_BY_ID_FAILURE',
  UPDATE_LIVE_STAT: '[BasketballPlayByPlay] UPDATE_LIVE_STAT',
} as const;

const PlayByPlay = BasketballPlayByPlayActionTypes;

export const BasketballPlayByPlayActions = {
  fetchById: (payload: unknown) => createAction(PlayByPlay.FETCH_BY_ID_REQUEST, payload),
  fetchByIdSuccess: (payload: unknown) => createAction(PlayByPlay.FETCH_BY_ID_SUCCESS, payload),
  fetchByIdFailure: (payload: unknown) => createAction(PlayByPlay.FETCH_BY_ID_FAILURE, payload),
  fetchNextById: (payload: unknown) => createAction(PlayByPlay.FETCH_NEXT_BY_ID_REQUEST, payload),
  fetchNextByIdSuccess: (payload: unknown) =>
    createAction(PlayByPlay.FETCH_NEXT_BY_ID_SUCCESS, payload),
  fetchNextByIdFailure: (payload: unknown) =>
    createAction(PlayByPlay.FETCH_NEXT_BY_ID_FAILURE, payload),
  updateLiveStat: (payload: LiveStat) => createAction(PlayByPlay.UPDATE_LIVE_STAT, payload),
};

const BasketballBoxScoreActionTypes = {
  FETCH_BY_ID_REQUEST: '[BasketballBoxScore] FETCH_BY_ID_REQUEST',
  FETCH_BY_ID_SUCCESS: '[BasketballBoxScore] FETCH_BY_ID_SUCCESS',
  FETCH_BY_ID_FAILURE: '[BasketballBoxScore] FETCH_BY_ID_FAILURE',
  UPDATE_LIVE_STAT: '[BasketballBoxScore] UPDATE_LIVE_STAT',
} as const;

const BoxScore = BasketballBoxScoreActionTypes;

export const BasketballBoxScoreActions = {
  fetchById: (payload: unknown) => createAction(BoxScore.FETCH_BY_ID_REQUEST, payload),
  fetchByIdSuccess: (payload: unknown) => createAction(BoxScore.FETCH_BY_ID_SUCCESS, payload),
  fetchByIdFailure: (payload: unknown) => createAction(BoxScore.FETCH_BY_ID_FAILURE, payload),
  updateLiveStat: (payload: LiveStat) => createAction(BoxScore.UPDATE_LIVE_STAT, payload),
};

const BasketballMatchUpActionTypes = {
  FETCH_BY_ID_REQUEST: '[BasketballMatchUp] FETCH_BY_ID_REQUEST',
  FETCH_BY_ID_SUCCESS: '[BasketballMatchUp] FETCH_BY_ID_SUCCESS',
  FETCH_BY_ID_FAILURE: '[BasketballMatchUp] FETCH_BY_ID_FAILURE',
  UPDATE_LIVE_STAT: '[BasketballMatchUp] UPDATE_LIVE_STAT',
} as const;

const MatchUp = BasketballMatchUpActionTypes;

export const BasketballMatchUpActions = {
  fetchById: (payload: unknown) => createAction(MatchUp.FETCH_BY_ID_REQUEST, payload),
  fetchByIdSuccess: (payload: unknown) => createAction(MatchUp.FETCH_BY_ID_SUCCESS, payload),
  fetchByIdFailure: (payload: unknown) => createAction(MatchUp.FETCH_BY_ID_FAILURE, payload),
  updateLiveStat: (payload: LiveStat) => createAction(MatchUp.UPDATE_LIVE_STAT, payload),
};
