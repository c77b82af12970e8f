import { stage } from '../../src/platform/node';
import { BrowserHand, startAsVeteran } from '../browserHand';
import { samplesOf } from '../screens/features';
import { enrichTables } from '../screens/richerRows';
import { runNamed, Sitting } from '../screens/sitting';

// Stands in for src/main.ts before the camera. The game is painted only for a picture, which is what takes time without a
// graphics card.

window.requestAnimationFrame = () => 0;
if (window.hasRicherRows) enrichTables();
const canvas = document.querySelector('canvas')!;
const painter = startAsVeteran(canvas).painter!;
const hand = new BrowserHand(() => window.loadsHaveArrived());

/** The names of samples. */
const played = new Set<string>();

const studio = {
  /** Waits for the main page. Gives the names of the feature's samples. */
  async arrive(feature: string): Promise<string[]> {
    await hand.arrive();
    return Object.keys(await samplesOf(feature));
  },

  async pose(feature: string, name: string): Promise<void> {
    await runNamed(hand, await samplesOf(feature), name, played);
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
    /** The camera wants the tables of another server. */
    hasRicherRows?: boolean;
    /** The camera answers when the page waits for no file. */
    loadsHaveArrived(): Promise<void>;
  }
}
