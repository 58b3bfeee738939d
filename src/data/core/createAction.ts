/** Every action of the store is made here: {type}, or {type, payload} when one is given. */
export function createAction<Type extends string>(type: Type): { type: Type };
export function createAction<Type extends string, Payload>(
  type: Type,
  payload: Payload,
): { type: Type; payload: Payload };
export function createAction(type: string, payload?: unknown) {
  return payload === undefined ? { type } : { type, payload };
}
