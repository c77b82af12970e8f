/*
 * Plays the game against servers whose answers are replaced on the way to the page. `see` waits
 * until words stand on the stage, `tap` also clicks them, and `start` goes through the login; they
 * find nodes by the expression from `shown`, which runs in the page. In the first test the route
 * reads `refused` and `isNewer` at each request, so assigning to them changes the servers in the
 * middle of a game.
 */
import { afterEach, expect, test } from 'vitest';
import { openGame } from './game';

let game: Awaited<ReturnType<typeof openGame>>;
/** What the servers answer in place of these files. */
let refused: { files: RegExp; status: number } | undefined;
let isNewer = false;

afterEach(() => game.close());

/** An expression that gives the nodes on screen whose text or title has these words. */
const shown = (words: string) => `(function find(node) {
  if (!node.visible) return [];
  const own = String(node.title ?? node.text ?? '').replaceAll('&nbsp;', ' ');
  return own.includes(${JSON.stringify(words)}) ? [node] : node.children.flatMap(find);
})(stage)`;

const see = (words: string) =>
  expect
    .poll(() => game.page.evaluate(`!!window.stage && ${shown(words)}.length > 0`), { timeout: 60_000 })
    .toBe(true);

async function tap(words: string): Promise<void> {
  await see(words);
  // Windows grow as they open.
  await game.page.waitForTimeout(1000);
  // The last match comes latest in the tree, so words in a window win over the same words below
  // it. Its middle in stage units is clicked as a place on the page, so both need the same scale.
  const { x, y } = await game.page.evaluate<{ x: number; y: number }>(
    `{ const node = ${shown(words)}.at(-1); node.localToStage(node.width / 2, node.height / 2) }`,
  );
  await game.page.mouse.click(x, y);
}

async function start(): Promise<void> {
  await see('Sunny Hill');
  await tap('Start');
}

test('whatever fails to load is told, with a way back; after a new release the game loads itself again', async () => {
  // The entry and the bundler's runtime still load, so that the game can start and tell what
  // fails: '/assets/index-1.js' passes, '/assets/shop-1.js' doesn't.
  refused = { files: /assets\/(?!index-|rolldown-runtime-)/, status: 404 };
  game = await openGame({
    account: 'veteran',
    prepare(page) {
      void page.route('**', async route => {
        const { pathname } = new URL(route.request().url());
        if (refused?.files.test(pathname)) return route.fulfill({ status: refused.status });
        if (!isNewer || pathname !== '/') return route.continue();
        const response = await route.fetch();
        // `$&` puts the matched text back, so the import map just gains an entry: enough for the
        // page to differ from the running one.
        const body = (await response.text()).replace(
          '"imports":{',
          '$&"/assets/newer.js":"/assets/newer-12345678.js",',
        );
        return route.fulfill({ response, body });
      });
    },
  });
  await game.page.waitForFunction(() => !document.getElementById('splash'));

  await start();
  await tap('To the login');
  await start();
  await see('This could not be loaded');
  // The question goes by itself.
  refused = undefined;
  await see('Guild');

  refused = { files: /\/res\//, status: 503 };
  await tap('Guild');
  await tap('Cancel');

  refused = { files: /assets\/shop/, status: 404 };
  // Missing code together with a changed page is told as a new version; before, with the same
  // page, it was told as a failed load.
  isNewer = true;
  await tap('Shop');
  await see('There is a new version');
  isNewer = false;
  await tap('OK');
  await see('Start');
  expect(game.errors).toEqual([]);
});

test('a picture that the resource server lacks comes with the release', async () => {
  const cloud = '<svg xmlns="http://www.w3.org/2000/svg" width="31" height="7"/>';
  game = await openGame({
    account: 'veteran',
    prepare(page) {
      void page.route('**/zjm_city_cloud.png', route => route.fulfill({ status: 404 }));
      const drawings = { 'comui/maincity/zjm_city_cloud.png': cloud };
      void page.route('**/pictures.json', route => route.fulfill({ json: drawings }));
    },
  });
  await start();
  await see('Guild');
  const widths = `(function find(node) {
    const own = String(node.url).includes('zjm_city_cloud') ? [node.texture?.width] : [];
    return [...own, ...(node.children ?? []).flatMap(find)];
  })(stage)`;
  // The width of 31 tells the drawing from another picture; a node without a texture gives
  // undefined, hence the polling.
  await expect.poll(() => game.page.evaluate(widths), { timeout: 60_000 }).toContain(31);
  expect(game.errors).toEqual([]);
});

test('"Repair" asks the server for each file again, whatever the browser keeps', async () => {
  game = await openGame({ account: 'veteran' });
  const network = await game.page.context().newCDPSession(game.page);
  const asked = new Set<string>();
  network.on('Network.responseReceived', ({ response: { url, fromDiskCache } }) => {
    if (!fromDiskCache && url.includes('/assets/')) asked.add(url);
  });
  await network.send('Network.enable');
  // An empty cache makes the next load ask the server for its files, which gives the list to
  // compare with.
  await network.send('Network.clearBrowserCache');
  await game.page.reload();
  await start();
  await see('Guild');
  const files = [...asked];
  // With an empty list the last check would pass without proving anything.
  expect(files.length).toBeGreaterThan(50);

  await game.page.reload();
  await see('Start');
  // What the plain reload asked for must not count as repaired.
  asked.clear();
  await tap('Repair');
  await tap('OK');
  await game.page.waitForEvent('load');
  await start();
  await expect.poll(() => files.filter(file => !asked.has(file)), { timeout: 60_000 }).toEqual([]);
});
