/*
 * Plays and clears four kinds of effect, each in a UI3DScene that is made at first use and then
 * kept. Playing a kind empties its scene first, so effects don't pile up. The meteor alone also
 * runs on the clock: once loaded, it is shown and hidden in turns until it is cleared.
 */
import { playSound } from '../../../core/soundType';
import { point3 } from '../../../d3/ui/stageCamera';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import type { Sprite3D } from '../../../engine_ext/scene/sprite3D';
import { randomNum } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import type { DisplayNode } from '../../../platform/node';

type Kind = 'starlight' | 'meteor' | 'activation' | 'contract';

const SKY_Y = -10;
/**
 * Times are in milliseconds, and lasts must stay below every: shown at 0, the meteor is hidden at
 * 1000 and returns at 5000.
 */
const METEOR = { every: 5000, lasts: 1000, spread: 15 };
/**
 * SKY_Y is the upper edge: a draw of 6 gives -16.
 */
const meteorY = () => SKY_Y - randomNum(0, METEOR.spread);

/** The effects of the dial and of its dialogs, each in a scene of its own. */
export class ConstellationEffect {
  private readonly scenes: Partial<Record<Kind, UI3DScene>> = {};
  private meteor: Sprite3D | undefined;

  playSignStarLight(parent: DisplayNode): void {
    this.sceneOf('starlight', parent).loadEffectEx('UIEffect_sign_starlight', point3(0, SKY_Y, 0));
  }

  clearSignStarLight(): void {
    this.clear('starlight');
  }

  playSignMeteor(parent: DisplayNode): void {
    this.clearSignMeteor();
    const begin = (meteor: Sprite3D) => {
      this.meteor = meteor;
      this.showMeteor();
      clock.loop(METEOR.every, this, this.showMeteor);
    };
    const at = point3(0, meteorY(), 0);
    this.sceneOf('meteor', parent).loadEffectEx('UIEffect_sign_meteor', at, undefined, begin);
  }

  clearSignMeteor(): void {
    // Hidden before the reference is dropped, as hideMeteor does nothing without it.
    this.hideMeteor();
    this.meteor = undefined;
    // Ends both the repeated showing and a hiding still due, since both are registered under this
    // object.
    clock.clearAll(this);
    this.clear('meteor');
  }

  playSignActivation(parent: DisplayNode, anchor: DisplayNode): void {
    playSound('xzlevel');
    this.sceneOf('activation', parent).loadEffectAtSprite('UIEffect_sign_activation', anchor, {
      x: 130,
      y: 820,
    });
  }

  clearSignActivation(): void {
    this.clear('activation');
  }

  playSignContract(parent: DisplayNode, anchor: DisplayNode): void {
    this.sceneOf('contract', parent).loadEffectAtSprite('UIEffect_sign_contract', anchor, { x: 127, y: 363 });
  }

  clearSignContract(): void {
    this.clear('contract');
  }

  /** Without what it showed before. */
  private sceneOf(kind: Kind, parent: DisplayNode): UI3DScene {
    this.clear(kind);
    // Made with the parent of the first call, and reused from then on.
    return (this.scenes[kind] ??= new UI3DScene(parent));
  }

  private clear(kind: Kind): void {
    this.scenes[kind]?.clear();
  }

  private showMeteor(): void {
    if (!this.meteor) return;
    this.meteor.position.y = meteorY();
    this.meteor.active = true;
    clock.once(METEOR.lasts, this, this.hideMeteor);
  }

  private hideMeteor(): void {
    if (this.meteor) this.meteor.active = false;
  }
}
