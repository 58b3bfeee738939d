/*
 * Renders the page on which a phone enters a television's code and signs it in. pairingPage builds
 * the frame from the brand and the language, and puts in either the form or, once isDone is set, a
 * tick with the message of success. The form in turn shows a known code or asks for one. Nothing
 * is kept here: each state of the page comes from the PairingPage passed in, and the browser sends
 * the form to /tv by an ordinary post.
 */
import { html } from 'hono/html';

type Labels = Record<string, string>;

type PairingPage = {
  labels: Labels;
  /** "fr_FR" */
  locale: string;
  /**
   * The picture and colour reach the styles as custom properties on the html element, the logo as
   * an ordinary image.
   */
  brand: { logo: string; picture: string; colour: string };
  /** The code that a television shows right now; without one it is asked for. */
  pin?: string;
  /**
   * Put back into its field, so that it needn't be typed again after a failed attempt. The
   * password has no such counterpart.
   */
  email?: string;
  /** Who can sign in here, all with the sample's password. */
  accounts: string[];
  /** What went wrong, by its label. */
  error?: string;
  /**
   * Takes precedence over the rest: when it is set, neither the form nor an error is shown.
   */
  isDone?: boolean;
};

/**
 * The same for every brand: what differs comes in through --picture and --colour, which
 * pairingPage must set. Sides are named by inline-start where it matters, so that the alert's bar
 * changes sides in Arabic.
 */
const styles = html`<style>
  * { box-sizing: border-box }
  body {
    font: 1.0625rem/1.5 system-ui, sans-serif; color: #fff; margin: 0; min-height: 100dvh;
    display: grid; place-items: center; padding: 1.5rem 1.25rem;
    background: linear-gradient(#08080c00, #08080cd9 60%), var(--picture) center / cover fixed #08080c;
  }
  main { width: 100%; max-width: 24rem }
  img { display: block; height: 2.5rem; margin: 0 -.875rem 2.5rem }
  h1 { font-size: 1.75rem; line-height: 1.2; margin: 0 0 1.5rem; text-wrap: balance }
  label { display: block; font-size: .875rem; color: #ffffffc0; margin-bottom: 1rem }
  input, button { font: inherit; width: 100%; height: 3.25rem; border-radius: .625rem }
  input {
    display: block; margin-top: .375rem; padding: 0 1rem; color: #fff; background: #ffffff1f;
    border: 1px solid #ffffff40; font-size: 1.0625rem;
  }
  input:focus { outline: 2px solid #fff; outline-offset: 1px }
  .code { direction: ltr; text-transform: uppercase; letter-spacing: .5em; text-align: center; font-weight: 600 }
  output { display: flex; direction: ltr; gap: .5rem; margin: .375rem 0 1.5rem }
  output span {
    flex: 1; display: grid; place-items: center; height: 3.25rem; border-radius: .625rem;
    background: #fff; color: #111; font-size: 1.5rem; font-weight: 700;
  }
  button { margin-top: .5rem; border: 0; background: var(--colour); color: #fff; font-weight: 650; cursor: pointer }
  button:focus-visible { outline: 2px solid #fff; outline-offset: 2px }
  [role=alert] { margin: 0 0 1.25rem; padding: .75rem 1rem; border-radius: .625rem; background: #ffffff1f; border-inline-start: 4px solid var(--colour) }
  aside { margin-top: 2rem; font-size: .875rem; color: #ffffffc0 }
  ul { margin: .5rem 0 0; padding: 0; list-style: none; color: #fff }
  svg { display: block; width: 5rem; margin-bottom: 1.5rem }
</style>`;

/**
 * Hidden from screen readers, as the heading beside it says the same in words.
 */
const tick = html`<svg viewBox="0 0 48 48" fill="none" aria-hidden="true">
  <circle cx="24" cy="24" r="24" fill="#1f9d61" />
  <path d="m14 25 7 7 14-15" stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-linejoin="round" />
</svg>`;

/**
 * The spans only display the code, one box for each character; the hidden input is what gets
 * posted. Without it the form would be sent with no code.
 */
const codeShown = (pin: string) => html`
  <output>${[...pin].map((sign) => html`<span>${sign}</span>`)}</output>
  <input type="hidden" name="pin" value="${pin}" />`;

/**
 * Uses the same field name as codeShown, so the post looks alike whether the code was known or
 * typed. The capitals come from the styles and change only the look: the text is sent in the case
 * it was typed.
 */
const codeAsked = (labels: Labels) => html`
  <label>
    ${labels.enterCodeTv}
    <input class="code" name="pin" maxlength="6" autocapitalize="characters" autocomplete="off"
      spellcheck="false" required autofocus />
  </label>`;

/**
 * The error is the name of a label, not a text, so it must exist among the labels to be readable.
 * Values put into an html template are escaped, while nested html pieces go in as markup. The bdi
 * around each account keeps its address in order on a page that reads from right to left.
 */
const form = ({ labels, pin, email = '', accounts, error }: PairingPage) => html`
  <h1>${labels.signInOnTV}</h1>
  ${error && html`<p role="alert">${labels[error]}</p>`}
  <form method="post" action="/tv">
    ${pin ? codeShown(pin) : codeAsked(labels)}
    <label>
      ${labels.email}
      <input name="id" type="email" autocomplete="username" value="${email}" required />
    </label>
    <label>
      ${labels.password}
      <input name="secret" type="password" autocomplete="current-password" required />
    </label>
    <button>${labels.signIn}</button>
  </form>
  <aside>
    ${labels.sampleAccounts}
    <ul>${accounts.map((account) => html`<li><bdi>${account}</bdi></li>`)}</ul>
  </aside>`;

/** What a phone shows while it signs a television in; works without any script. */
export const pairingPage = (page: PairingPage) => html`<!doctype html>
<html lang="${page.locale.slice(0, 2)}" dir="${page.locale.startsWith('ar') ? 'rtl' : 'ltr'}"
  style="--colour: ${page.brand.colour}; --picture: url('${page.brand.picture}')">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <meta name="theme-color" content="#08080c" />
    <title>${page.labels.signInOnTV}</title>
    ${styles}
  </head>
  <body>
    <main>
      <img src="${page.brand.logo}" alt="" />
      ${page.isDone ? html`${tick}<h1 role="status">${page.labels.altAuthSuccess}</h1>` : form(page)}
    </main>
  </body>
</html>`;
