/*
 * Plays the effects of the altar: merging and summoning at a desk, the enchanting, the glow, and
 * the sparks that fly regularly while gods produce. Every purpose has a scene of its own, made at
 * its first effect, so one can be cleared without touching the others. Timers are registered on
 * the instance, and `clearAllEffect` ends them along with the scenes; it has to be called when the
 * altar is left, since the harvest repeats until it is stopped.
 */
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { playSound } from '../../../core/soundType';
import { GROUND, slots } from '../../../d3/ui/pages/uimSacrifice';
import { type Point3, point3 } from '../../../d3/ui/stageCamera';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { DESKS } from '../../../data/config/holyLand/sacrificeProtoMgr';
import type { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import { showRandom } from '../../../fight/showRandom';
import { clock } from '../../../platform/clock';
import type { DisplayNode } from '../../../platform/node';
import { HARVEST_GOAL, SacrificeHarvestEffFly } from './sacrificeHarvestEffFly';

export const ENCHANTING_MS = 3000;
const HARVEST_EVERY = 5000;
const HARVEST_SPREAD = 2000;
const ROW_LENGTH = 5;
const ALTAR = point3(0, -10, 0);
/** The last digit in the name of each slot's enchanting effect. */
const ENCHANTING_DIGITS = [1, 3, 4, 2, 5];

type Purpose = 'merge' | 'summon' | 'harvest' | 'enchanting' | 'glow';

export function deskPosition(desk: number): Point3 {
  if (!(desk >= 0 && desk < DESKS)) return point3();
  // Desks stand in rows of five. Desk 7 is column 2 of row 1: x is -4.29 + 2 * 2.13 = -0.03 and y
  // is -11.18 - 1.87 = -13.05. A number out of range got the default point above.
  return point3(-4.29 + (desk % ROW_LENGTH) * 2.13, -11.18 - Math.floor(desk / ROW_LENGTH) * 1.87, 0);
}

/** All that sparkles at the altar. */
export class SacrificeEffect {
  private readonly scenes = new Map<Purpose, UI3DScene>();
  private harvesters = 0;
  private isGlowing = false;

  constructor(private readonly node: DisplayNode) {}

  clearAllEffect(): void {
    // Without this reset the next `playEnchanting1(true)` would be taken for a repetition and show
    // nothing.
    this.isGlowing = false;
    // Timers go first, or a spark still waiting would load into a cleared scene. An enchanting
    // that is cut short here doesn't call its `complete`.
    clock.clearAll(this);
    for (const purpose of this.scenes.keys()) this.clear(purpose);
  }

  setHarvestGodNum(count: number): void {
    this.harvesters = Math.min(count, slots.length);
    // The old loop is removed before another starts, so repeated calls don't add up; a count of 0
    // just stops it.
    clock.clear(this, this.harvest);
    if (count > 0) clock.loop(HARVEST_EVERY, this, this.harvest);
  }

  playEffSacriSynth(desk: number): void {
    this.playAtDesk('merge', 'eff_sacri_synth', 'js02', desk);
  }

  playEffSacriSummon(desk: number): void {
    this.playAtDesk('summon', 'eff_sacri_summon', 'js01', desk);
  }

  playEnchanting0(count: number, complete: () => void): void {
    this.clear('enchanting');
    // A count of 3 loads the effects with the digits 1, 3 and 4; more than five adds nothing.
    for (const digit of ENCHANTING_DIGITS.slice(0, count))
      this.load('enchanting', `UIEffect_sacrifice_4_0${digit}`, ALTAR);
    clock.once(ENCHANTING_MS, this, () => {
      this.clear('enchanting');
      complete();
    });
  }

  /** The glow of an altar that is ready. */
  playEnchanting1(show: boolean): void {
    // Redraws may call this over and over without restarting the glow.
    if (show === this.isGlowing) return;
    this.isGlowing = show;
    this.clear('glow');
    if (show) this.load('glow', 'UIEffect_sacrifice_5', ALTAR);
  }

  private playAtDesk(purpose: Purpose, name: string, sound: string, desk: number): void {
    playSound(sound);
    this.clear(purpose);
    this.load(purpose, name, deskPosition(desk));
  }

  /** Each god sends a spark to the spirit in the page's head. */
  private harvest(): void {
    this.clear('harvest');
    const fly = (effect: Sprite3D) => {
      const flight = new SacrificeHarvestEffFly();
      flight.setEff(effect);
      flight.setCB(() => this.load('harvest', 'UIEffect_sacrifice_3', HARVEST_GOAL));
      flight.fly();
    };
    for (const { x, y } of slots.slice(0, this.harvesters)) {
      // Sparks start up to 2000 ms apart. With 500 ms of waiting and 1500 ms of flight the last is
      // due after about 4000 ms, before the next round clears the scene at 5000.
      clock.once(showRandom.int(0, HARVEST_SPREAD), this, () =>
        this.load('harvest', 'UIEffect_sacrifice_2', point3(x, GROUND + y, 0), fly),
      );
    }
  }

  private load(purpose: Purpose, name: string, at: Point3, onLoaded?: (effect: Sprite3D) => void): void {
    // The sparks leave the altar for the page's head, so they live in the page layer and not in
    // the altar's node.
    const host = purpose === 'harvest' ? DisplayLayerManager.Instance.layer_PageUI : this.node;
    const scene = this.scenes.get(purpose) ?? new UI3DScene(host);
    this.scenes.set(purpose, scene);
    scene.loadEffectEx(name, at, undefined, onLoaded);
  }

  private clear(purpose: Purpose): void {
    this.scenes.get(purpose)?.clearEffect();
  }
}
