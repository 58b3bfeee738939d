import { StorageKeys } from '../../../core/storage/types';
import type { CastHandler } from '../../../device/casting';
import { isChromecastHandler } from '../../../tolvar/handlers/guards';
import { CastStates, EventTypes } from '../../../tolvar/player/enums';
import { errorToString } from '../../../tolvar/player/helpers';
import {
  CastMessageTypes,
  type ChromecastSession,
  type GetLoginDetailsMessage,
  isGetLoginDetailsMessage,
  type LoginDetails,
  LoginType,
  NUVRA_AUTH_CAST_CHANNEL,
} from './messages';
import { OneTimePassword, type SessionHttp } from './OneTimePassword';
import { decodeToken } from './token';

type MessageHandler = ReturnType<CastHandler['getCustomMessageHandler']>;
type Caster = Pick<CastHandler, 'addLoadInterceptor'> & {
  getId: () => string;
  getCustomMessageHandler: () => MessageHandler | undefined;
};
type PlayerEvents = (type: string, data?: unknown) => void;
export type CastingPlayer = {
  getCastHandler: () => Caster | undefined;
  on: (types: EventTypes[], listener: PlayerEvents) => void;
};

type Options = {
  realm: string;
  http: SessionHttp;
  env?: string;
  getBeaconPayload?: (item: unknown) => unknown;
  supportedReceiverVersion?: unknown;
};

async function getUserId({ storageProvider }: SessionHttp): Promise<string | undefined> {
  const token = await storageProvider.get(StorageKeys.AUTH_TOKEN);
  return token ? decodeToken(token).sub : undefined;
}

/** A one-time password; where none can be had, the viewer's own tokens. */
async function getLoginDetails(http: SessionHttp): Promise<LoginDetails> {
  try {
    const password = await new OneTimePassword(http).get();
    if (!password) throw new Error('No response from OTP login!');
    return { type: LoginType.OTP, anchor: password.anchor, pin: password.pin };
  } catch {
    const [authToken, refreshToken] = await Promise.all([
      http.storageProvider.get(StorageKeys.AUTH_TOKEN),
      http.storageProvider.get(StorageKeys.REFRESH_TOKEN),
    ]);
    if (!authToken || !refreshToken) throw new Error('Failed to authenticate!');
    return { type: LoginType.TOKEN, authToken, refreshToken };
  }
}

async function getAnswer({ exid }: GetLoginDetailsMessage, http: SessionHttp) {
  const refuse = (reason: string) => ({ type: CastMessageTypes.LOGIN_ERROR, exid, reason });
  const userId = await getUserId(http);
  // A receiver that names nobody gets no login either, least of all when nobody is signed in.
  if (!userId || userId !== exid) return refuse('Failed to authenticate!');
  try {
    const details = await getLoginDetails(http);
    return { type: CastMessageTypes.LOGIN_DETAILS, exid, details };
  } catch (error) {
    return refuse(errorToString(error));
  }
}

/** The receiver's way to tell which answer belongs to which question. */
const getRequestNumbers = ({ requestId, requestIdentifier }: GetLoginDetailsMessage) => ({
  ...(typeof requestId === 'number' && { requestId }),
  ...(typeof requestIdentifier === 'number' && { requestIdentifier }),
});

function answerLoginRequests(handler: MessageHandler, http: SessionHttp): void {
  handler.addMessageListener(NUVRA_AUTH_CAST_CHANNEL, async (message) => {
    if (!isGetLoginDetailsMessage(message)) return;
    try {
      const answer = { ...(await getAnswer(message, http)), ...getRequestNumbers(message) };
      handler.sendMessage(NUVRA_AUTH_CAST_CHANNEL, answer);
    } catch (error) {
      console.warn('The receiver got no answer to its question for the login', error);
    }
  });
}

/** Resolves with nothing when the player goes, or can't cast, before there is a handler. */
function waitForMessageHandler(player: CastingPlayer, caster: Caster) {
  return new Promise<MessageHandler | undefined>((resolve) => {
    const handler = caster.getCustomMessageHandler();
    if (handler) {
      resolve(handler);
      return;
    }
    player.on([EventTypes.CAST_STATE_CHANGE, EventTypes.DESTROYING], (type, state) => {
      if (type === EventTypes.DESTROYING || state === CastStates.NOT_SUPPORTED) resolve(undefined);
      else if (state !== CastStates.INITIALIZING) resolve(caster.getCustomMessageHandler());
    });
  });
}

/** Lets a receiver play as the viewer who is signed in here. */
export function configureChromecast(player: CastingPlayer, options: Options): void {
  const { realm, http, env, getBeaconPayload, supportedReceiverVersion } = options;
  const caster = player.getCastHandler();
  if (!caster || !isChromecastHandler(caster as never)) return;

  caster.addLoadInterceptor(async (request, item) => {
    const exid = await getUserId(http);
    if (!exid) throw new Error('Unknown user id!');
    const chromecastSession: ChromecastSession = {
      exid,
      realm,
      ...(getBeaconPayload && { beacon: getBeaconPayload(item) }),
      ...(env && { env }),
    };
    if (supportedReceiverVersion !== undefined && supportedReceiverVersion !== null) {
      request.customData = { ...request.customData, supportedReceiverVersion };
    }
    if (request.media) {
      request.media.customData = { ...request.media.customData, chromecastSession };
    }
    return request;
  });
  waitForMessageHandler(player, caster).then((handler) => {
    if (handler) answerLoginRequests(handler, http);
  });
}
