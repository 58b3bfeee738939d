/**
 * The video analytics service's scripts, as far as a player can tell. What they are told goes to
 * this service, whose request log then shows it. Older televisions must be able to read this, too.
 */
(() => {
  const report = (event, data) =>
    fetch('/analytics/reports', {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ event, data }),
      keepalive: true,
    }).catch(() => undefined);

  /** Engines can't be written down: it is enough that they were given. */
  const engines = ['hlsjs', 'Hls', 'dashjs', 'playbackListener'];

  function watch(target, options) {
    const { destroy } = { destroy: () => undefined, ...target.mux };
    destroy();
    report('monitor', {
      ...options.data,
      engines: engines.filter((name) => options[name] !== undefined),
    });
    target.mux = {
      emit: (event, data) => report(event, data),
      removeDashJS: () => undefined,
      removeHLSJS: () => undefined,
      destroy() {
        report('destroy');
        delete target.mux;
      },
    };
  }

  window.mux = { monitor: watch };
  window.initShakaPlayerMux = (engine, options) => {
    watch(engine, options);
    return { loadErrorHandler: (error) => report('error', { code: { ...error }.code }) };
  };
})();
