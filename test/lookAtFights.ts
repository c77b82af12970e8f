/*
 * Lets tests see fights with their pictures and models by answering the client's file requests
 * straight from a sandbox site in the same process, whose clock stands at 0 and whose timers never
 * fire.
 */
import { World } from '../sandbox/game';
import { Site } from '../sandbox/web/site';
import { assets } from '../src/d3/res/prefabs';
import { fightScreen } from '../src/fight/ports';
import { createView } from '../src/platform/kit/build';
import { decoders } from '../src/platform/resources/loader';
import { display } from './givenFight';
import { serveFiles } from './serveFiles';

// Loaded at once and only for what the modules do while loading, as the result isn't kept.
import.meta.glob(['../src/ui/packages/D3.ts', '../src/ui/packages/D3FightFont.ts'], { eager: true });

const site = new Site(
  new World({ now: () => 0, zone: 0, random: () => 0, after: () => () => {}, log() {} }),
  '/nowhere',
);

/** After `givenField`: models, effects and head-up displays come from the sandbox, but for files that are lost. */
export function lookAtFights(isLost: (url: string) => boolean = () => false) {
  assets.areEmpty = false;
  display.visible = true;
  serveFiles(async url => {
    const { status, body } = await site.answer(new URL(url, 'http://sandbox'));
    return status === 200 && !isLost(url) ? body : undefined;
  });
  // No image is decoded: each one counts as a single pixel in size.
  decoders.image = async (_, url) => ({ url, width: 1, height: 1, pixels: undefined });
  fightScreen.createView = (packageName, name) => createView(packageName, name) ?? null;
}
