import { createSigner } from './signer.ts';

export const REALM = 'zop.parvel';

export type Claims = {
  aud: string[];
  env: string;
  /** The account's or the guest's id. */
  sub: string;
  /** A guest's token. */
  gue: boolean;
  pro?: { id: string; tp: 'a' | 'c' };
  par?: boolean;
  ap?: { apt: string };
  ads?: { id: string };
  ip?: string;
  loc?: string;
  rpd?: { clb: string[] };
  /** "access" or "refresh"; an access token counts as expired below a number. */
  use: 'access' | 'refresh';
  jti: number;
};

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

export type Tokens = ReturnType<typeof createTokens>;

/** Signs and reads the tokens of one running service. */
export function createTokens() {
  const signer = createSigner();
  let issued = 0;
  let expiredUpTo = 0;

  function sign(claims: Omit<Claims, 'jti' | 'aud' | 'env' | 'use'>, use: Claims['use']) {
    issued += 1;
    const payload: Claims = { aud: [REALM], env: 'prod', ...claims, use, jti: issued };
    const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(payload)}`;
    return `${text}.${signer.sign(text)}`;
  }

  /** The claims of a token of ours, even of one that has run out. */
  function open(token: string | undefined): Claims | undefined {
    const [header, payload, signed] = token?.split('.') ?? [];
    if (!payload || !signer.isSigned(`${header}.${payload}`, signed)) return undefined;
    return JSON.parse(Buffer.from(payload, 'base64url').toString());
  }

  return {
    sign,
    open,
    /** The claims of a token that still counts. */
    read(token: string | undefined, use: Claims['use']): Claims | undefined {
      const claims = open(token);
      const isExpired = use === 'access' && Number(claims?.jti) <= expiredUpTo;
      return claims?.use === use && !isExpired ? claims : undefined;
    },
    /** Every access token given out so far is refused from now on. */
    expire() {
      expiredUpTo = issued;
    },
  };
}
