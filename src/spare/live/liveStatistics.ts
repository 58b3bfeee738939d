/*
 * Turns live messages about basketball and golf into Redux actions. A factory binds the game or
 * tournament and returns a handler that takes a channel message and a dispatch function. The
 * handler parses the text, lets the sport's own switch choose an action by `statType`, and
 * dispatches it. Whatever is unreadable, unknown or incomplete by the checks here gives undefined
 * and is dropped without an error for the caller.
 */
import type { Dispatch, UnknownAction } from 'redux';
import type { ChannelMessage } from '../../live/types';
import {
  BasketballBoxScoreActions,
  BasketballGameInformationActions,
  BasketballMatchUpActions,
  BasketballPlayByPlayActions,
} from '../data/liveStats/basketball';
import { GolfLeaderboardActions, GolfScorecardActions } from '../data/liveStats/golf';

const BasketballMessageType = {
  GAME_INFORMATION: 'GAME_INFORMATION',
  PLAY_BY_PLAY: 'PLAY_BY_PLAY',
  BOX_SCORE: 'BOX_SCORE',
  MATCH_UP: 'MATCH_UP',
} as const;

const GolfMessageStatType = {
  LEADERBOARD_SCORE: 'LEADERBOARD_SCORE',
  LEADERBOARD_PROBABILITY: 'LEADERBOARD_PROBABILITY',
  SCORECARD: 'SCORECARD',
} as const;

/** The one format of basketball messages that is understood. */
const BASKETBALL_VERSION = 1;

/**
 * The fields are optional because the parsed text is cast to this type, not validated against it.
 */
type BasketballStatMessage = {
  version?: number;
  statType?: string;
  gameInformation?: unknown;
  playByPlay?: unknown;
  boxScore?: unknown;
  matchUp?: unknown;
};

type GolfStatMessage = {
  statType?: string;
  externalSources?: { id?: string }[];
  leaderboardPlayerScores?: unknown;
  leaderboardPlayerProbabilities?: unknown;
  rounds?: unknown;
};

/** A message that can't be read is left out; the next one may be fine. */
function readRecord<Message>({ message }: ChannelMessage): Message | undefined {
  // Covers the parsing alone: an error thrown while an action is made or dispatched still reaches
  // the caller.
  try {
    // The text "null" parses without an error, so `?.` is needed before the inner record is read.
    return JSON.parse(String(message))?.message;
  } catch (error) {
    console.error('>>>WebSocketManager->unreadable message', error);
    return undefined;
  }
}

/** Turns what is told of a game or a tournament into at most one action a message. */
const createHandler =
  <Message>(toAction: (record: Message) => UnknownAction | undefined) =>
  (event: ChannelMessage, dispatch: Dispatch): void => {
    const record = readRecord<Message>(event);
    const action = record && toAction(record);
    if (action) dispatch(action);
  };

export const createBasketballMessageHandler = ({ gameId: id }: { gameId: string | number }) =>
  createHandler<BasketballStatMessage>((record) => {
    // Checked before `statType`, so a box score of version 2, or of none, is dropped.
    if (record.version !== BASKETBALL_VERSION) return undefined;
    switch (record.statType) {
      case BasketballMessageType.GAME_INFORMATION:
        // The information itself is the payload; the other three kinds are wrapped with the game's
        // id.
        return BasketballGameInformationActions.updateLiveStat(record.gameInformation);
      case BasketballMessageType.PLAY_BY_PLAY:
        return BasketballPlayByPlayActions.updateLiveStat({ id, data: record.playByPlay });
      case BasketballMessageType.BOX_SCORE:
        return BasketballBoxScoreActions.updateLiveStat({ id, data: record.boxScore });
      case BasketballMessageType.MATCH_UP:
        return BasketballMatchUpActions.updateLiveStat({ id, data: record.matchUp });
      default:
        return undefined;
    }
  });

export const createGolfMessageHandler = ({ tournamentExid }: { tournamentExid: string }) =>
  createHandler<GolfStatMessage>((record) => {
    const { leaderboardPlayerScores, leaderboardPlayerProbabilities, rounds } = record;
    switch (record.statType) {
      case GolfMessageStatType.LEADERBOARD_SCORE:
        // Asks whether the field is there, not whether it holds anything: an empty array is truthy
        // and is dispatched, which lets a leaderboard become empty.
        return leaderboardPlayerScores
          ? GolfLeaderboardActions.livePlayerUpdate(leaderboardPlayerScores)
          : undefined;
      case GolfMessageStatType.LEADERBOARD_PROBABILITY:
        return leaderboardPlayerProbabilities
          ? GolfLeaderboardActions.liveProbabilityUpdate(leaderboardPlayerProbabilities)
          : undefined;
      case GolfMessageStatType.SCORECARD:
        // Needs rounds and a non-empty id in the first source; later sources aren't looked at.
        return rounds && record.externalSources?.[0]?.id
          ? GolfScorecardActions.liveUpdate({ ...record, tournamentExid })
          : undefined;
      default:
        return undefined;
    }
  });
