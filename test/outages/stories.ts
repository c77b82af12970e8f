import type { Page } from 'playwright-core';
import { emptyPage } from '../browser/chromium';
import { hurry } from '../browser/hurriedGame';
import { shownNodes } from '../shownNodes';
import type { Fault, ServerName, startOrigins } from './origins';

/** When the server fails: before the page is opened, at the login screen, or on the main page. */
export const moments = ['start', 'entry', 'play'] as const;
export type Moment = (typeof moments)[number];

export interface Outcome {
  /** What the player was told while the server failed. */
  told: string;
  /** Seconds from the server's return until he plays on; nothing when he never does. */
  back: number | undefined;
  /** What he had to tap for it. */
  taps: string[];
  /** What is still not drawn a minute later. */
  lacks: string[];
}

type Origins = Awaited<ReturnType<typeof startOrigins>>;

const WIDTH = 180;
const DESIGN_WIDTH = 720;
/** Milliseconds. */
const OUTAGE = 20_000;
const LONGEST_WAY_BACK = 80_000;
const LONGEST_DRAWING = 60_000;
const LONGEST_BLANK = 10_000;

/** What a player taps who wants to go on, the first that he sees. */
const OFFERS = ['Try again', 'OK', 'Load it', 'Start'];
/** On the main page, and on the page that he wants. */
const HOME = 'Guild';
const WISH = 'Shop';
const WISHED = 'Lucky chest';
const NO_GAME = '(no game)';
const RELOAD = 'Please load the page again';

const plain = `const plain = text =>
  String(text ?? '').replaceAll('&nbsp;', ' ').replace(/<[^>]*>|\\[\\/?[a-z]+(=[^\\]]*)?\\]/g, '');`;

/** What is read while nothing fails. */
const familiar = new Set<string>();

/** The player of one story, who sees texts and taps them. */
class Visitor {
  private constructor(
    private readonly browser: Awaited<ReturnType<typeof emptyPage>>['browser'],
    readonly page: Page,
  ) {}

  static async come(): Promise<Visitor> {
    const { browser, page } = await emptyPage(WIDTH, (WIDTH * 16) / 9);
    await page.addInitScript(`localStorage.setItem('uid', 'veteran'); ${hurry}`);
    return new Visitor(browser, page);
  }

  leave(): Promise<void> {
    return this.browser.close();
  }

  /** All that he can read: of the game, of the page before it, or of another page in its place. */
  texts(): Promise<string[]> {
    return this.look<string[]>(
      `(() => {
        if (!document.querySelector('canvas')) return ['${NO_GAME}', document.body.innerText];
        const isWaiting = !window.stage || document.getElementById('splash');
        if (!isWaiting) return (${shownNodes})(stage).flatMap(node => plain(node.text) || []);
        const isSeen = one => one.checkVisibility({ visibilityProperty: true });
        return [...document.querySelectorAll('p, button, text + text')].filter(isSeen).map(one => one.textContent.trim());
      })()`,
      [],
      [NO_GAME],
    );
  }

  async sees(words: string): Promise<boolean> {
    return (await this.texts()).includes(words);
  }

  /** False when there is nothing of that name. */
  async tap(words: string): Promise<boolean> {
    const place = await this.look<{ x: number; y: number } | undefined>(
      `(() => {
        const hasWords = text => plain(text) === ${JSON.stringify(words)};
        const button = [...document.querySelectorAll('button')].find(one => hasWords(one.textContent));
        if (button) {
          const { x, y, width, height } = button.getBoundingClientRect();
          return width && { x: x + width / 2, y: y + height / 2 };
        }
        const node = (${shownNodes})(stage).findLast(one => hasWords(one.text));
        const { x, y } = node.localToStage(node.width / 2, node.height / 2);
        return { x: x * ${WIDTH / DESIGN_WIDTH}, y: y * ${WIDTH / DESIGN_WIDTH} };
      })()`,
      undefined,
    );
    if (place) await this.page.mouse.click(place.x, place.y);
    return !!place;
  }

  /** Pictures and parts of 3D scenes that are not there. */
  lacks(): Promise<string[]> {
    return this.look<string[]>(
      `(() => {
        const all = [];
        (function gather(node) { all.push(node); node.children.forEach(gather); })(stage);
        const pictures = (${shownNodes})(stage).filter(node => /\\.(png|jpg)$/.test(node.url) && !node.texture);
        const scenes = all.flatMap(node => node.scene?.scene ?? []);
        const isBare = scene => scene.isIncomplete || !scene.getObjectByProperty?.('isMesh', true);
        return [...new Set([...pictures.map(node => node.url), ...scenes.filter(isBare).map(scene => 'scene ' + scene.name)])];
      })()`,
      ['all'],
    );
  }

  /** While the browser waits for a page, nobody can look at the one before it. After a while a person takes it for `blank`. */
  private async look<T>(expression: string, otherwise: T, blank = otherwise): Promise<T> {
    const patience = new Promise<T>(done => setTimeout(done, LONGEST_BLANK, blank));
    try {
      return await Promise.race([this.page.evaluate<T>(`{ ${plain} ${expression} }`), patience]);
    } catch {
      // The page is being loaded, or shows no such thing.
      return otherwise;
    }
  }
}

async function until(isTrue: () => Promise<boolean>, patience: number, pause = 500): Promise<boolean> {
  for (const end = Date.now() + patience; Date.now() < end; ) {
    if (await isTrue()) return true;
    await new Promise(resolve => setTimeout(resolve, pause));
  }
  return false;
}

/** Plays one outage from its beginning until the player plays on. */
export async function playOutage(
  origins: Origins,
  { server, fault, moment }: { server: ServerName; fault?: Fault; moment: Moment },
): Promise<Outcome> {
  const visitor = await Visitor.come();
  const { page } = visitor;
  const failing = origins.servers[server];
  const fail = () => fault && failing.fail(fault);
  const open = () => page.goto(origins.url, { waitUntil: 'commit', timeout: OUTAGE }).catch(() => {});
  try {
    if (moment === 'start') fail();
    void open();
    if (moment !== 'start') {
      await until(() => visitor.sees('Sunny Hill'), 60_000);
      // The code that comes ahead is on its way.
      if (moment === 'entry') fail();
      await visitor.tap('Start');
    }
    if (moment === 'play') {
      await until(() => visitor.sees(HOME), 60_000);
      await page.waitForTimeout(3000);
      fail();
      await visitor.tap(WISH);
    }
    const told = new Set<string>();
    const read = async () => {
      const texts = (await visitor.texts()).filter(
        text => /[a-z]{3}/i.test(text) && !/\d fps|\d:\d\d/.test(text),
      );
      for (const text of texts) if (!fault) familiar.add(text);
      for (const text of texts) if (!familiar.has(text)) told.add(text);
      return false;
    };
    await until(read, fault ? OUTAGE : 0);
    failing.fault = undefined;

    const back = Date.now();
    const taps: string[] = [];
    const goOn = async () => {
      if (!fault) await read();
      const seen = await visitor.texts();
      if (seen.includes(WISHED)) return true;
      const wish = OFFERS.find(offer => seen.includes(offer)) ?? (seen.includes(HOME) ? WISH : undefined);
      if (seen[0] === NO_GAME || seen.includes(RELOAD)) {
        taps.push('reload');
        await open();
      } else if (wish && (await visitor.tap(wish))) taps.push(wish);
      return false;
    };
    const isBack = await until(goOn, LONGEST_WAY_BACK, 2500);
    const seconds = Math.round((Date.now() - back) / 1000);
    if (isBack) await until(async () => !(await visitor.lacks()).length, LONGEST_DRAWING);
    return {
      told: [...told].join(' / ').slice(0, 200),
      back: isBack ? seconds : undefined,
      taps,
      lacks: isBack ? await visitor.lacks() : (await visitor.texts()).slice(0, 12),
    };
  } finally {
    failing.fault = undefined;
    await visitor.leave();
  }
}
