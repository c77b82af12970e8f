import { page } from '../page';
import { HttpRequest } from '../resources/httpRequest';
import { codeEnd } from './codeEnd';

/** The files that have come whole, and those that are on their way. */
const whole = new Map<string, Promise<void>>();
/** So many are fetched at a time: one that waits for its turn on a slow line must not count as unanswered. */
const atOnce = 12;
let running = 0;
const waiting: (() => void)[] = [];
/** What came broken may be kept for a year, so the server itself is asked for these. */
const missed = new Set<string>();

/**
 * Every `import()` of the built game goes through here. A browser that has missed a file of code once, or got half of it,
 * may never ask for it again before the page is loaded anew. So it is asked only for files that are known to be there:
 * they have just been fetched, and lie in its cache.
 */
export async function importWhole<T>(load: () => Promise<T>, files: readonly string[], importer?: string) {
  const base = importer ?? new URL(import.meta.env.BASE_URL, document.baseURI);
  await Promise.all(files.map(file => fetchWhole(resolved(new URL(file, base).href))));
  try {
    return await load();
  } catch (cause) {
    // A browser that kept none of the files has asked for them once more, and may have missed one.
    page.hasLostCode = true;
    throw cause;
  }
}

/** The build names in the page what is needed after "Start". None of it runs yet. */
page.bringAhead = () => {
  const links = [...document.querySelectorAll<HTMLLinkElement>('link[data-ahead]')];
  const readAll = () => {
    for (const link of links) link.rel = 'modulepreload';
  };
  // What didn't come is fetched when it is needed.
  Promise.all(links.map(({ href }) => fetchWhole(href))).then(readAll, () => {});
};

/** The page may say that a name stands for another file. */
const resolved = (address: string) => import.meta.resolve?.(address) ?? address;

function fetchWhole(address: string): Promise<void> {
  const known = whole.get(address);
  if (known) return known;
  const coming = fetchNow(address);
  whole.set(address, coming);
  coming.catch(() => {
    whole.delete(address);
    missed.add(address);
  });
  return coming;
}

async function fetchNow(address: string): Promise<void> {
  if (running < atOnce) running++;
  else await new Promise<void>(turn => waiting.push(turn));
  try {
    const text = await HttpRequest.send(address, undefined, 'get', 'text', undefined, missed.has(address));
    if (!String(text).trimEnd().endsWith(codeEnd)) throw new Error(`${address} didn't come whole`);
  } finally {
    // What the player has just asked for goes before what comes ahead.
    const next = waiting.pop();
    if (next) next();
    else running--;
  }
}
