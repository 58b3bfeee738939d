// Runs in the page of older televisions, ahead of everything else. Even one that can't run the app
// must be able to read this file: no word of JavaScript from after 2009.
(function () {
  var chunks = {};
  var modules = {};
  var downloads = {};

  /** Each script of the build hands itself in here. */
  window.tvChunk = function (name, run) {
    chunks[name] = run;
  };

  window.tvStyles = function (text) {
    var sheet = document.createElement('style');
    sheet.textContent = text;
    document.head.appendChild(sheet);
  };

  function download(name) {
    downloads[name] =
      downloads[name] ||
      new Promise(function (resolve, reject) {
        var script = document.createElement('script');
        script.src = 'ASSETS/' + name;
        script.onload = resolve;
        script.onerror = function () {
          // The next one who needs it tries again.
          delete downloads[name];
          // As the usual build tells it.
          window.dispatchEvent(new Event('vite:preloadError'));
          reject(new Error(name + ' could not be loaded'));
        };
        document.head.appendChild(script);
      });
    return downloads[name];
  }

  function require(path) {
    var name = path.replace('./', '');
    if (!modules[name]) {
      modules[name] = { exports: {} };
      chunks[name](require, modules[name].exports, modules[name]);
    }
    return modules[name].exports;
  }

  /** Gets scripts by name; what they need of each other is among them. */
  require.load = function (names) {
    return Promise.all(names.map(download));
  };

  function sayTooOld() {
    document.body.innerHTML =
      '<p id="too-old" style="position:absolute;top:40%;left:10%;right:10%;margin:0;color:#fff;' +
      'font:40px sans-serif;text-align:center">This television is too old for the app.<br><br>' +
      'If its settings offer an update of the software, that may help.</p>';
  }

  /** Runs scripts one after the other, once all that they need is there. */
  window.tvStart = function (names, needs) {
    if (!window.Proxy || !window.fetch) return sayTooOld();
    require.load(needs).then(function () {
      names.forEach(require);
    });
  };
})();
