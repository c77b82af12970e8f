import { VETERAN } from '../../sandbox/game/veteran';
import { startClient } from '../../src/client';
import { hostPage } from '../../src/core/hostPage';
import { services } from '../../src/framework/services';
import { GameUtils } from '../../src/framework/utils/gameUtils';
import { clock } from '../../src/platform/clock';
import { stage } from '../../src/platform/node';
import { decoders } from '../../src/platform/resources/loader';
import { storage } from '../../src/platform/storage';
import { startBrowser } from '../../src/platform/web/browser';
import { FRAME, Hand } from '../hand';
import { samplesOf } from '../screens/features';
import { Sitting } from '../screens/sitting';

// Stands in for src/main.ts before the camera. The veteran logs in; the clock is stepped by hand, so that a busy machine
// changes nothing; and the game is painted only for a picture, which is what takes time without a graphics card.

/** Real milliseconds between two frames, in which the server's answers come in. */
const BREATH = 4;

/** Pictures that have arrived and can't be shown yet. */
const decoding: unknown[] = [];

class BrowserHand extends Hand {
  async wait(ms: number): Promise<void> {
    for (let passed = 0; passed < ms; passed += FRAME) {
      clock.step(FRAME);
      await new Promise(later => setTimeout(later, BREATH));
      await window.loadsHaveArrived();
      await Promise.allSettled(decoding.splice(0));
    }
  }

  async press(title: string): Promise<void> {
    await fetch(`/sandbox?${new URLSearchParams({ do: title })}`, { method: 'POST' });
    await this.askTime();
  }
}

window.requestAnimationFrame = () => 0;
const canvas = document.querySelector('canvas')!;
const painter = startBrowser(canvas).painter!;
const decode = decoders.image;
decoders.image = (...file) => {
  const picture = decode(...file);
  decoding.push(picture);
  return picture;
};
storage.store.setItem('uid', VETERAN);
hostPage.cfg!.userSkipServer = 1;
startClient();

const hand = new BrowserHand();

const studio = {
  /** Waits for the main page. Gives the names of the feature's samples. */
  async arrive(feature: string): Promise<string[]> {
    await hand.until(() => GameUtils.inGaming && !services.loginScreen.current, 'the main page');
    await hand.wait(500);
    await studio.leave();
    return Object.keys(await samplesOf(feature));
  },

  async pose(feature: string, name: string): Promise<void> {
    await new Sitting(hand).run((await samplesOf(feature))[name]);
  },

  /** Gives the screen as the address of a PNG picture. */
  async shoot(): Promise<string> {
    // Pictures within texts and the code for 3D are asked for when they are first painted.
    painter.render(stage);
    await hand.wait(100);
    // The canvas can be read only right after painting, and the painter skips what it has painted already.
    painter.forgetTexts();
    painter.render(stage);
    return canvas.toDataURL();
  },

  leave: () => new Sitting(hand).end(),
};
window.studio = studio;

declare global {
  interface Window {
    studio: typeof studio;
    /** The camera answers when the page waits for no file. */
    loadsHaveArrived(): Promise<void>;
  }
}
