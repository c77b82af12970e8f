import { DisplayLayerManager } from '../../core/displayLayerManager';
import { clock } from '../../platform/clock';
import { createView } from '../../platform/kit/build';
import type { Component } from '../../platform/kit/component';

type Done = (() => void) | null;

const OVER_PAGES = ['AdvSceneMask', 'HookSceneMask', 'FightEndMask', 'BossArriveMask'] as const;
const OVER_THE_FIELD = ['DragonShadowT1', 'DragonShadowT2'] as const;
type MaskName = (typeof OVER_PAGES)[number] | (typeof OVER_THE_FIELD)[number];

const USUAL_ORDER = 22222;
const DRAGON_SHADOW_LIFE = 1500;

/** What covers the whole screen for a moment. */
export class ScreenMasks {
  private readonly masks = new Map<MaskName, Component>();
  /** Ends the scene change that the mask covers just now. */
  private endSceneChange: Done = null;

  /** `onMissing` runs when the package isn't loaded yet. */
  prepareRes(onMissing?: Done): void {
    if (this.masks.size) return;
    const { layer_UI3DEffect, layer_word3D } = DisplayLayerManager.Instance;
    for (const name of [...OVER_PAGES, ...OVER_THE_FIELD]) {
      const mask = createView('D3', name);
      if (!mask) {
        onMissing?.();
        return;
      }
      mask.visible = mask.touchable = false;
      (this.masks.size < OVER_PAGES.length ? layer_UI3DEffect : layer_word3D).add(mask);
      this.masks.set(name, mask);
    }
  }

  /** Both callbacks come in any case: also without a mask, and when another change takes the mask over. */
  showHookSceneMask(isQuick = false, onBlack?: Done, onEnd?: Done, sortingOrder = USUAL_ORDER): void {
    this.endSceneChange?.();
    const mask = this.masks.get('HookSceneMask');
    const transition = mask?.transition(isQuick ? 't1' : 't0');
    const layer = DisplayLayerManager.Instance.layer_UI3DEffect;
    const formerOrder = layer.sortingOrder;
    let wasBlack = false;
    const black = () => {
      if (wasBlack) return;
      wasBlack = true;
      onBlack?.();
    };
    const end = () => {
      this.endSceneChange = null;
      transition?.stop();
      if (mask) mask.visible = false;
      layer.sortingOrder = formerOrder;
      black();
      onEnd?.();
    };
    if (!mask || !transition) {
      end();
      return;
    }
    this.endSceneChange = end;
    layer.sortingOrder = sortingOrder;
    mask.visible = true;
    transition.setHook('black', black);
    transition.play(end);
  }

  /** Of a dragon of team 1, or of any other. */
  showDragonShadow(teamID: number): void {
    const shadow = this.masks.get(teamID === 1 ? 'DragonShadowT1' : 'DragonShadowT2');
    if (!shadow) return;
    shadow.visible = true;
    (shadow.children[0] as Component).transition('t0')?.play();
    clock.once(DRAGON_SHADOW_LIFE, shadow, hide);
  }

  /** Plays a mask once. */
  flash(name: 'AdvSceneMask' | 'BossArriveMask'): void {
    const mask = this.masks.get(name);
    if (!mask) return;
    mask.visible = true;
    mask.transition('t0')?.play(() => hide.call(mask));
  }
}

function hide(this: Component): void {
  this.visible = false;
}
