import { VETERAN } from '../sandbox/game/veteran';
import { startClient } from '../src/client';
import { hostPage } from '../src/core/hostPage';
import { services } from '../src/framework/services';
import { GameUtils } from '../src/framework/utils/gameUtils';
import { clock } from '../src/platform/clock';
import { decoders } from '../src/platform/resources/loader';
import { storage } from '../src/platform/storage';
import { type Browser, startBrowser } from '../src/platform/web/browser';
import { FRAME, Hand } from './hand';
import { Sitting } from './screens/sitting';

/** Lets a little real time pass between two frames, in which answers come in. */
const breath = new Worker(new URL('./breath.ts', import.meta.url), { type: 'module' });

/** Pictures that have arrived and can't be shown yet. */
const decoding: unknown[] = [];

/** Plays in a page. The clock is stepped by hand: a busy machine changes nothing, and minutes pass in seconds. */
export class BrowserHand extends Hand {
  constructor(private readonly loadsHaveArrived: () => unknown) {
    super();
  }

  async wait(ms: number): Promise<void> {
    for (let passed = 0; passed < ms; passed += FRAME) {
      clock.step(FRAME);
      let decoded: unknown[];
      do {
        await new Promise(later => {
          breath.onmessage = later;
          breath.postMessage(0);
        });
        await this.loadsHaveArrived();
        decoded = decoding.splice(0);
        await Promise.allSettled(decoded);
        // Whoever waits for them takes them in with the next breath, and may ask for more.
      } while (decoded.length);
    }
  }

  async press(title: string): Promise<void> {
    await fetch(`/sandbox?${new URLSearchParams({ do: title })}`, { method: 'POST' });
    await this.askTime();
  }

  /** Waits for the main page, with nothing over it. */
  async arrive(): Promise<void> {
    await this.until(() => GameUtils.inGaming && !services.loginScreen.current, 'the main page');
    await this.wait(500);
    await new Sitting(this).end();
  }
}

/** Starts the client on the page's canvas and lets the veteran log in. The page must not give it frames by itself. */
export function startAsVeteran(canvas: HTMLCanvasElement): Browser {
  const browser = startBrowser(canvas);
  const decode = decoders.image;
  decoders.image = (...file) => {
    const picture = decode(...file);
    decoding.push(picture);
    return picture;
  };
  storage.store.setItem('uid', VETERAN);
  hostPage.cfg!.userSkipServer = 1;
  startClient();
  return browser;
}
