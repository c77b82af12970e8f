import type { Cfg } from '../../src/framework/cfg';
import { pageTables } from '../content';
import { type Language, languageNames } from '../content/languages';
import { type Edition, editions } from '../editions';
import type { Switches } from '../game/world';
import { makeBackButton } from './backButton';
import { makeOverlay } from './overlay';
import { makePlatformShell } from './platformShell';
import { makeShell } from './shell';

/**
 * The settings with which the client starts. Its servers are where the page comes from, also behind a proxy, and answer
 * in a language below its code.
 */
export function clientSettings(language: Language, debug = false): Cfg {
  const server = `/${language}`;
  return {
    language,
    languageList: Object.keys(languageNames),
    oslang: language,
    d3PlatForm: 'web',
    debug: Number(debug),
    resCdn: server,
    resVersion: '1',
    version: '1',
    jsVersion: '1',
    manifestEncrypt: false,
    enableDrawRate: 1,
    url: server,
    dataUrl: server,
    translate: 1,
    enableComplainPlayer: 1,
    testReplayUrl: '/test-replays/',
    packageId: '1',
    subPkgId: '1',
    auditState: '0',
    showNoticeIcon: 1,
    overseasPkg: '1',
    moneyType: 'USD',
    cardType: '1',
    subscribeType: '1',
    loginbgPic: {},
    breakThroughParam: { enableBullet: 1, enableRoadblock: 1, bulletInjure: 2, roadblockInjure: 5 },
    siaParam: {
      roomUrl: 'https://example.org/video',
      siaUrl: 'https://example.org/creators',
      gameKey: '00000000-0000-0000-0000-000000000000',
    },
  };
}

/**
 * Has the sponsorship service hear who asks, below its address: a proxy may drop the header that is there for keys. Runs
 * in the page, so it may use nothing but its arguments.
 */
export function tellAccount(siaParam: Cfg['siaParam'], account: () => string | null): void {
  const get = () => `/sponsorship/${encodeURIComponent(account() ?? '')}/`;
  Object.defineProperties(siaParam, { devUrl: { get }, apiUrl: { get } });
}

/**
 * The file "host.js", which the page loads before the client's own scripts. It has the settings for each language, as
 * only the browser knows which one the player has chosen. If the browser has thrown away all that the game kept there, a
 * guest's name comes from the login server's cookie.
 */
export function hostScript(usual: Language, switches: Switches): string {
  const { debug, iosApp, realName, runner, review, forbidChat } = switches;
  const switched = {
    enableBreakSiege: Number(runner),
    auditState: review ? '1' : '0',
    forbidChat: Number(forbidChat),
  };
  const { settings, login, appInfo }: Edition = editions[switches.edition];
  const values = (language: Language) => ({
    cfg: { ...clientSettings(language, debug), ...switched, ...settings },
    PROTO: pageTables(language),
  });
  const languages = Object.keys(languageNames) as Language[];
  return `
    const languages = ${JSON.stringify(Object.fromEntries(languages.map(code => [code, values(code)])))};
    let chosen;
    try {
      chosen = localStorage.getItem('UseLanguage');
      const [, guest] = document.cookie.match(/guest=(guest[^;]+)/) ?? [];
      if (guest && !localStorage.length) localStorage.setItem('uid', guest);
    } catch {}
    Object.assign(window, languages[chosen] ?? languages.${usual});
    (${tellAccount})(cfg.siaParam, () => localStorage.getItem('uid'));
    window.subscribeTmplIds = [{ msgId: '1', tmplId: 'idle-box-is-full' }];
    const ask = (operation, argument) =>
      fetch('/shell/' + operation + '?' + new URLSearchParams({ argument }), { method: 'POST' }).then(reply => reply.text());
    const overlay = (${makeOverlay})(cfg.language);
    window.native = (${makeShell})(ask, window, overlay, ${JSON.stringify({ iosApp, realName, login, appInfo })});
    Object.assign(window.native, (${makePlatformShell})(window, overlay), (${makeBackButton})(window));
    if (cfg.runtime) window.getMenuButtonRect = () => ({ x: 760, y: -200, h: 40 });
    if (${iosApp}) Object.defineProperty(navigator, 'userAgent', { value: navigator.userAgent + ' iPhone' });
    window.openTestFight = ['#test-fight', '#recorded-fight'].includes(location.hash);
    if (location.hash === '#recorded-fight') window.testReplay = fetch('/sandbox/replay').then(reply => reply.json());
  `;
}
