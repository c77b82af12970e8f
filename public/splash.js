// Stands in until the first screen comes. If nothing comes any more, the player must not sit before a silent page.
{
  const patience = 8000;
  const splash = document.getElementById('splash');
  // During a release the page may be the older one.
  splash.querySelector('set')?.parentNode.remove();
  const [message, again] = splash.querySelectorAll('p, button');
  message.textContent = 'The servers do not answer. Try again?';
  again.textContent = 'Try again';
  document.querySelector('script[src="host.js"]').onload = () => {
    const { ReLink_4: question, 466: answer } = window.PROTO?.q_login_desc ?? {};
    message.textContent = question?.q_text ?? message.textContent;
    again.textContent = answer?.q_text ?? again.textContent;
    document.documentElement.lang = window.cfg?.language ?? 'en';
  };

  let silence;
  const wait = () => {
    clearTimeout(silence);
    message.hidden = again.hidden = true;
    silence = setTimeout(() => (message.hidden = again.hidden = false), patience);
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
      splash.remove();
      performance.mark('login screen');
    },
  };
}
