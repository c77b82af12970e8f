// Stands in until the first screen comes. If none comes, the player must not sit before a silent page.
// Old browsers run this, too: the builder translates new syntax for them, but not new functions.
(() => {
  const patience = 8000;
  const splash = document.getElementById('splash');
  // During a release the page may be the older one.
  splash.querySelector('set')?.parentNode.remove();
  const [message, again] = splash.querySelectorAll('p, button');

  /** The settings may bring these in the player's language. They come later, or not at all. */
  const texts = {
    en: {
      ReLink_4: 'The servers do not answer. Try again?',
      466: 'Try again',
      oldBrowser: 'This browser is too old for the game. Update it, or play in another browser.',
      noWebGL:
        'This browser can’t show the game: WebGL 2 is missing or off. Turn on graphics acceleration, or play in another browser.',
    },
    ru: {
      ReLink_4: 'Серверы не отвечают. Попробовать снова?',
      466: 'Ещё раз',
      oldBrowser: 'Этот браузер слишком старый для игры. Обновите его или играйте в другом браузере.',
      noWebGL:
        'Этот браузер не может показать игру: нет WebGL 2, или он выключен. Включите графическое ускорение или играйте в другом браузере.',
    },
  };
  const language = () => window.cfg?.language ?? navigator.language;
  const write = (element, key) => {
    const own = texts[/^ru/.test(language()) ? 'ru' : 'en'];
    element.textContent = window.PROTO?.q_login_desc?.[key]?.q_text ?? own[key];
    element.hidden = false;
  };

  // Chromium 110, Firefox 115 and Safari 16.4 have both. Without, the game's code stops somewhere, if it begins at all.
  if (!([].toSorted && HTMLScriptElement.supports?.('importmap'))) {
    const tell = () => write(message, 'oldBrowser');
    document.querySelector('script[src="host.js"]').onload = tell;
    tell();
    return;
  }

  const offerAgain = problem => {
    write(message, problem);
    write(again, 466);
  };
  let silence;
  const wait = () => {
    clearTimeout(silence);
    message.hidden = again.hidden = true;
    silence = setTimeout(offerAgain, patience, 'ReLink_4');
  };
  // On a slow line the files come one by one. A refused one is no progress, nor is one that has come before.
  const known = new Set();
  const hasCome = ({ name, responseStatus = 200 }) =>
    responseStatus >= 200 && responseStatus < 400 && known.size < known.add(name).size;
  const files = new PerformanceObserver(list => list.getEntries().filter(hasCome).length && wait());
  files.observe({ type: 'resource' });
  wait();

  again.onclick = async () => {
    wait();
    // The browser may keep a file for a year that came broken. So it is told to ask for it anew.
    const how = { cache: 'reload', signal: AbortSignal.timeout(patience / 2) };
    const code = [...document.querySelectorAll('script[src], link[rel=modulepreload]')];
    const bring = async ({ src, href }) => (await fetch(src ?? href, how)).arrayBuffer();
    await Promise.allSettled(code.map(bring));
    location.reload();
  };

  window.jsloader = {
    hideProcess() {
      files.disconnect();
      clearTimeout(silence);
      document.documentElement.lang = language();
      performance.mark('login screen');
      // The game draws on it by now, or can't.
      if (document.querySelector('canvas').getContext('webgl2')) splash.remove();
      else offerAgain('noWebGL');
    },
  };
})();
