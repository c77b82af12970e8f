// Stands in until the first screen comes. If nothing comes any more, the player must not sit before a silent page.
{
  const patience = 8000;
  const splash = document.getElementById('splash');
  const [message, again] = splash.querySelectorAll('p, button');
  const texts = window.PROTO?.q_login_desc ?? {};
  document.documentElement.lang = window.cfg?.language ?? 'en';
  message.textContent = texts.ReLink_4?.q_text ?? 'The servers do not answer. Try again?';
  again.textContent = texts['466']?.q_text ?? 'Try again';
  again.onclick = () => location.reload();

  let silence;
  const wait = () => {
    clearTimeout(silence);
    message.hidden = again.hidden = true;
    silence = setTimeout(() => (message.hidden = again.hidden = false), patience);
  };
  // On a slow line the files come one by one. A refused one is no progress.
  const hasCome = ({ responseStatus }) =>
    responseStatus === undefined || (responseStatus >= 200 && responseStatus < 400);
  const files = new PerformanceObserver(list => list.getEntries().some(hasCome) && wait());
  files.observe({ type: 'resource' });
  wait();

  window.jsloader = {
    hideProcess() {
      files.disconnect();
      clearTimeout(silence);
      splash.remove();
      performance.mark('login screen');
      // The build names what is needed after "Start": it comes while the login screen waits.
      for (const link of document.querySelectorAll('link[data-ahead]')) link.rel = 'modulepreload';
    },
  };
}
