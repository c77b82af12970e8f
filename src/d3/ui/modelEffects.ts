import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { clock } from '../../platform/clock';
import { Other3DResLoader } from '../res/other3DResLoader';
import { GROUND } from './godLook';
import { point3 } from './stageCamera';
import type { UI3DScene } from './ui3DScene';

/** A show effect goes back to the pool after so long. */
const SHOW_TIME = 10000;

const CAT_EFFECT = 'UIEffect_XiaoXiaoHui';
const PAGE_EFFECT = 'UIEffect_GodPage';
const STAND_EFFECT = 'UIEffect_GodStand';

/** The effects that come and go with the models of a page. */
export class ModelEffects {
  private m_showposeEff: Sprite3D | null = null;
  private m_xiaoxiaohuiEffect: Sprite3D | null = null;
  private _godPageEff: Sprite3D | null = null;
  private _godPageEffStand: Sprite3D | null = null;
  private m_testEffectList: Sprite3D[] = [];
  /** Rises with each clearing, so that what comes late can tell. */
  private round = 0;

  /** Degrees: show effects turn with their model. */
  turn(angle: number) {
    if (this.m_showposeEff) this.m_showposeEff.angleY = angle;
  }

  turnCat(angle: number) {
    if (this.m_xiaoxiaohuiEffect) this.m_xiaoxiaohuiEffect.angleY = angle;
  }

  /** What a hero shows once, when it is tapped. */
  _playOnceGodShowEff(scene: UI3DScene, name: string, height: number, angle: () => number) {
    const { round } = this;
    const place = (effect: Sprite3D) => {
      if (round !== this.round) {
        Other3DResLoader.Instance.recycle(name, effect);
        return;
      }
      this.m_showposeEff = effect;
      scene.addEffect(effect);
      effect.position.set(0, height, 0);
      effect.scale.set(1, 1, 1);
      effect.rotation.set(0, 0, 0);
      effect.angleY = angle();
      clock.once(SHOW_TIME, effect, () => {
        Other3DResLoader.Instance.recycle(name, effect);
        if (this.m_showposeEff === effect) this.m_showposeEff = null;
      });
    };
    clock.once(1, this, () => Other3DResLoader.Instance.load(name, place));
  }

  /** The lucky cat's own. It begins anew when it is there already. */
  _playXiaoXiaoHuiEffect(scene: UI3DScene) {
    const old = this.m_xiaoxiaohuiEffect;
    if (old) {
      old.active = false;
      old.active = true;
      return;
    }
    this.keep(scene, CAT_EFFECT, GROUND, effect => {
      this.m_xiaoxiaohuiEffect = effect;
    });
  }

  /** Light around a hero. */
  _playGodPageEffect(scene: UI3DScene, height: number) {
    this.keep(scene, PAGE_EFFECT, height, effect => {
      this._godPageEff = effect;
    });
  }

  /** The ground on which a hero stands. */
  _playGodPageEffectStand(scene: UI3DScene, height: number) {
    this.keep(scene, STAND_EFFECT, height, effect => {
      this._godPageEffStand = effect;
    });
  }

  /** Shows an effect for some milliseconds. */
  playFor(ms: number, scene: UI3DScene, name: string, x: number, y: number) {
    scene.loadEffectEx(name, point3(x, y, 0), undefined, effect => {
      this.m_testEffectList.push(effect);
      clock.once(ms, effect, () => effect.destroy());
    });
  }

  clear() {
    this.round++;
    for (const effect of [this._godPageEff, this._godPageEffStand, this.m_xiaoxiaohuiEffect])
      effect?.destroy();
    this._godPageEff = this._godPageEffStand = this.m_xiaoxiaohuiEffect = null;
    this.clearTestEffectList();
    // it goes back to the pool when its time has come
    if (this.m_showposeEff) this.m_showposeEff.active = false;
  }

  clearTestEffectList() {
    for (const effect of this.m_testEffectList.splice(0)) effect.destroy();
  }

  /** An effect that stays until the next clearing. If that comes first, it isn't shown at all. */
  private keep(scene: UI3DScene, name: string, height: number, store: (effect: Sprite3D) => void) {
    const { round } = this;
    scene.loadEffectEx(name, point3(0, height, 0), undefined, effect => {
      if (round === this.round) store(effect);
      else effect.destroy();
    });
  }
}
