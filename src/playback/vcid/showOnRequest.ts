import { VCIDManager } from './VCIDManager';
import { getShownId, getShownTime, readMessage, type VCIDMessage, VCIDPosition } from './vcid';

const MOVE_INTERVAL_IN_MS = 5000;

/** Where a tenant may want the id; top right unless told otherwise. */
const PLACES = [
  VCIDPosition.CENTRE,
  VCIDPosition.TOP_LEFT,
  VCIDPosition.TOP_RIGHT,
  VCIDPosition.BOTTOM_LEFT,
  VCIDPosition.BOTTOM_RIGHT,
] as const;
export type VCIDPlace = (typeof PLACES)[number];

const toPlace = (position?: string) =>
  PLACES.find((place) => place === position) ?? VCIDPosition.TOP_RIGHT;
const pickPlace = () => PLACES[Math.floor(Math.random() * PLACES.length)] ?? VCIDPosition.TOP_RIGHT;

export type ShownVCID = { exid: string; place: VCIDPlace };

type Viewing = {
  isMeantFor: (message: VCIDMessage) => boolean;
  getUserId: () => string | undefined | Promise<string | undefined>;
};

/** Tells what to show, or nothing, whenever the tenant asks who is watching; until the returned function is called. */
export function showOnRequest(
  { isMeantFor, getUserId }: Viewing,
  show: (shown: ShownVCID | null) => void,
): () => void {
  let expiry: ReturnType<typeof setTimeout> | undefined;
  let moves: ReturnType<typeof setInterval> | undefined;
  let newest = 0;

  const stop = () => {
    newest += 1;
    clearTimeout(expiry);
    clearInterval(moves);
  };

  VCIDManager.subscribeToVCIDChannel(async (event) => {
    const message = readMessage(event.message);
    if (!message || !isMeantFor(message)) return;
    stop();
    const current = newest;
    expiry = setTimeout(() => {
      stop();
      show(null);
    }, getShownTime(message));
    const userId = await getUserId();
    // Over, or replaced by the next, before the viewer was known.
    if (current !== newest || !userId) return;
    const exid = getShownId(userId, message.exidFormat);
    show({ exid, place: toPlace(message.position) });
    if (message.position !== VCIDPosition.DYNAMIC) return;
    moves = setInterval(() => show({ exid, place: pickPlace() }), MOVE_INTERVAL_IN_MS);
  });
  return () => {
    stop();
    VCIDManager.unsubscribeFromVCIDChannel();
  };
}
