/** Leaves word for the next page that what the browser keeps may be damaged. It counts for one loading. */
const RENEWAL = 'renewal';
const isRenewed = globalThis.history?.state === RENEWAL;
if (isRenewed) history.replaceState(null, '');
/** The files that have been asked for since then. */
const renewed = new Set<string>();
/** Milliseconds. What hasn't come by then stays as it is. */
const LONGEST_RENEWAL = 15_000;

/** What the game asks of the web page that it runs in. Where there is no page, nothing happens. */
export const page = {
  /** 0 while the page is not laid out yet. */
  get width(): number {
    return globalThis.innerWidth ?? 1;
  },

  onceResized(handler: () => void): void {
    globalThis.addEventListener?.('resize', handler, { once: true });
  },

  /** Opens a web address outside the game. */
  open(address: string): void {
    if (/^https?:\/\//i.test(address)) globalThis.open?.(address, '_blank', 'noopener');
  },

  reload(): void {
    globalThis.location?.reload();
  },

  /**
   * Loads the game again, with nothing that the browser has kept. What the browser itself loads with a page comes anew
   * before that, and each other file when the next page needs it.
   */
  async renew(): Promise<void> {
    const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    const own = files.filter(({ initiatorType }) => initiatorType !== 'fetch');
    // Leaving the page cuts off what is still on its way.
    const whole = own.map(async ({ name }) => (await fetch(name, { cache: 'reload' })).arrayBuffer());
    const late = new Promise(done => setTimeout(done, LONGEST_RENEWAL));
    await Promise.race([Promise.allSettled(whole), late]);
    globalThis.history?.replaceState(RENEWAL, '');
    page.reload();
  },

  /** Whether the browser may give this file from what it has kept. */
  mayKeep(file: string): boolean {
    if (!isRenewed || renewed.has(file)) return true;
    renewed.add(file);
    return false;
  },

  /** Lets the code come that is needed next, while the player looks at the first screen. The built game fills it. */
  bringAhead(): void {},

  /** Code is there that the browser won't ask for again: it takes a fresh page. */
  hasLostCode: false,

  /** The game server has moved to where this page may not connect. A fresh page may. */
  isBarred: false,

  /** Whether the address of this page now names other code: a newer release has come, and may have taken files away. */
  async isOutdated(): Promise<boolean> {
    const codeOf = (from?: Document) => from?.querySelector('script[type=importmap]')?.textContent;
    const own = codeOf(globalThis.document);
    if (!own) return false;
    try {
      // The next loading takes what has come now, though a server may find that its page hasn't changed.
      const reply = await fetch(location.href, { cache: 'reload' });
      const newest = codeOf(new DOMParser().parseFromString(await reply.text(), 'text/html'));
      return !!newest && newest !== own;
    } catch {
      return false;
    }
  },

  /** Whether the device has no network at all. */
  get isOffline(): boolean {
    return globalThis.navigator?.onLine === false;
  },

  /** Hears when the device loses its network. */
  onOffline(handler: () => void): void {
    globalThis.addEventListener?.('offline', handler);
  },

  /** Hears when it has one again. */
  onOnline(handler: () => void): void {
    globalThis.addEventListener?.('online', handler);
  },

  onLeave(handler: () => void): void {
    globalThis.addEventListener?.('beforeunload', handler);
  },

  /** Hears of the texts that the player copies. Some browsers don't tell what was selected in a field. */
  onCopy(handler: (text: string) => void): void {
    globalThis.document?.addEventListener('copy', () => {
      const text = String(document.getSelection() ?? '');
      if (text) handler(text);
    });
  },

  /** False when the page has no such command. */
  copy(text: string): boolean {
    return !!globalThis.document && withField(text, () => document.execCommand('copy'));
  },

  /** The text of the clipboard, at once or later; nothing when the page may not read it. */
  paste(): string | Promise<string> | undefined {
    if (!globalThis.document) return undefined;
    let text = '';
    const isPasted = withField('', field => {
      const done = document.execCommand('paste');
      text = field.value;
      return done;
    });
    return isPasted ? text : globalThis.navigator?.clipboard?.readText();
  },
};

function withField(text: string, act: (field: HTMLTextAreaElement) => boolean): boolean {
  const field = document.createElement('textarea');
  field.value = text;
  document.body.append(field);
  field.select();
  try {
    return act(field);
  } finally {
    field.remove();
  }
}
