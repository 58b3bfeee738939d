const closedPage = (address: string) => `<!doctype html>
<title>Closed</title>
<meta charset="utf-8">
<style>
  body { margin: 0; height: 100vh; display: flex; flex-direction: column; align-items: center;
    justify-content: center; background: #101014; color: #f4f4f4; font: 2rem sans-serif }
  a { color: inherit; padding: .6em 1.6em; border: 2px solid; border-radius: 9px; text-decoration: none }
</style>
<p data-testid="closed-page">The app is closed</p>
<a href="${address}" autofocus>Open it again</a>`;

/** Ends the app: another page takes its place, so that nothing of it goes on running. */
export function exitApp() {
  const address = window.location.href.replaceAll('&', '&amp;').replaceAll('"', '&quot;');
  const page = new Blob([closedPage(address)], { type: 'text/html' });
  window.location.replace(URL.createObjectURL(page));
}

/** As if the viewer had opened the app by hand: the link that it was opened with is done with. */
export function restartApp() {
  const address = new URL(window.location.href);
  if (address.searchParams.has('link')) {
    address.searchParams.delete('link');
    window.history.replaceState(null, '', address);
  }
  window.location.reload();
}

/** One page back, as a browser's own key does. */
export const goBack = () => window.history.back();

export const closeWindow = () => window.close();

type TelevisionPage = {
  tizen?: { application: { getCurrentApplication(): { exit(): void } } };
  VIZIO?: { exitApplication(): void };
};

export const exitTizenApplication = () =>
  (window as TelevisionPage).tizen?.application.getCurrentApplication().exit();

export const exitVizioApplication = () => (window as TelevisionPage).VIZIO?.exitApplication();

export function setWindowColour(colour: string) {
  document.body.style.backgroundColor = colour;
}
