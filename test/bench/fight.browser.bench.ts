/*
 * Loads hero and effect prefabs through the game's own loader, sets clones of them up in one 3D
 * scene and lets the browser's frames play it. Two hooks, wrapped by the same timer, split the
 * cost of a frame: the update of the scene, called by the clock, and the painter's render. Both
 * look at the frame counter that the loop near the end advances, and book their time only after
 * the warm-up. The averages and their sum are the result.
 */
import { PerspectiveCamera } from 'three';
import { modelFile } from '../../sandbox/models';
import { effects } from '../../sandbox/models/effects';
import { figures } from '../../sandbox/models/figures';
import { Animator } from '../../src/engine_ext/animator/animator';
import { loader3D, start3DLoading } from '../../src/engine_ext/hierarchy/loader3D';
import { Scene3D } from '../../src/engine_ext/scene/scene3D';
import type { Sprite3D } from '../../src/engine_ext/scene/sprite3D';
import { clock } from '../../src/platform/clock';
import { View3D } from '../../src/platform/leaves';
import { stage } from '../../src/platform/node';
import { startBrowser } from '../../src/platform/web/browser';
import { serveFiles } from '../serveFiles';

// Script time of a frame of a full fight: twenty heroes that run and six effects.

const HEROES = 20;
const EFFECTS = 6;
const WARM_UP = 30;
const FRAMES = 100;

export async function run(): Promise<Record<string, number>> {
  // a small picture: only the scripts' work counts
  Object.assign(globalThis, { minifyCanvasSize: 160 });
  const { painter } = startBrowser(document.querySelector('canvas')!);
  serveFiles(modelFile);
  start3DLoading();

  const scene = new Scene3D();
  const camera = new PerspectiveCamera(35, 720 / 1280, 0.1, 3000);
  camera.position.set(0, 53, 61);
  camera.lookAt(0, 0, 0);
  scene.add(camera);
  // Places are counted from zero in each call, so the six effects stand where the first six heroes
  // do: number 5 is at x = -10, z = -6 in both.
  const add = async (names: readonly string[], count: number) => {
    for (let i = 0; i < count; i++) {
      const clone = (await prefab(names[i % names.length])).clone();
      clone.position.set((i % 5) * 5 - 10, 0, Math.floor(i / 5) * 6 - 12);
      clone.getChildAt(0)?.getComponent(Animator)?.play('run');
      scene.add(clone);
    }
  };
  await add(
    Object.keys(figures).filter(name => name.startsWith('M_')),
    HEROES,
  );
  await add(
    Object.keys(effects).filter(name => effects[name].looping),
    EFFECTS,
  );
  stage.add(new View3D({ scene, camera })).fillsStage = true;

  const spent = { 'animators and particles': 0, drawing: 0 };
  // Starts below zero: frames -30 to -1 run in full but are not booked, so the division by FRAMES
  // fits the 100 frames from 0 to 99.
  let frames = -WARM_UP;
  const measured = (part: keyof typeof spent, work: () => void) => () => {
    const start = performance.now();
    work();
    if (frames >= 0) spent[part] += performance.now() - start;
  };
  clock.frameLoop(
    1,
    scene,
    measured('animators and particles', () => scene.update(clock.delta / 1000)),
  );
  // Taken off its object here, so the wrapper below has to hand the painter back with `call`, or
  // the method would lose its `this`.
  const draw = painter!.render;
  painter!.render = measured('drawing', () => draw.call(painter, stage));
  for (; frames < FRAMES; frames++) await new Promise(requestAnimationFrame);

  const results = Object.entries(spent).map(([part, ms]) => [part, ms / FRAMES] as const);
  const all = results.reduce((sum, [, ms]) => sum + ms, 0);
  return { [`a frame of ${HEROES} heroes and ${EFFECTS} effects`]: all, ...Object.fromEntries(results) };
}

const prefab = (name: string) =>
  new Promise<Sprite3D>(done => loader3D.load(`res/d/${name}.lh`, loaded => done(loaded as Sprite3D)));
