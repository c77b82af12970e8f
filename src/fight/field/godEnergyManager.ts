import { ScreenConfig } from '../../core/screenConfig';
import { DelayCore, DelayTask } from '../../d3/core/delayCore';
import { Other3DResLoader } from '../../d3/res/other3DResLoader';
import { type Point3, point3 } from '../../d3/ui/stageCamera';
import { UI3DScene } from '../../d3/ui/ui3DScene';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { fightScreen } from '../ports';
import type { GodCard } from '../records';
import { onFightReset } from '../registry';

const EFFECTS = {
  glow: 'UIEffect_pai1',
  sparks: 'UIEffect_pai2',
  flash: 'UIEffect_pai4',
  afterglow: 'UIEffect_pai3',
} as const;
type Part = keyof typeof EFFECTS;
const PARTS = Object.keys(EFFECTS) as Part[];

/** What follows the flash, by milliseconds of frame time. */
const FLASH_STEPS = [
  [100, 'afterglow', true],
  [500, 'flash', false],
  [700, 'afterglow', false],
] as const;

const FULL = 100;
/** The point of a card from which its effects are placed, and their way from there in units of the scene. */
const CARD_POINT = { x: 110, y: 130 };
const FROM_CARD_POINT = { x: -1.05, y: 1.58 };
/** Units of the stage for one of the scene. */
const UNIT = 64;

/** Lights up the cards of the battle page whose gods can cast, and flashes them when they do. */
export class GodEnergyManager {
  private static instance: GodEnergyManager | null = null;

  private scene: UI3DScene | null = null;
  private readonly cards = new Map<string, GodEnergyEffect>();

  /** Follows the battle page when that has been built anew. */
  static get Instance(): GodEnergyManager {
    const manager = (GodEnergyManager.instance ??= new GodEnergyManager());
    if (!manager.hasScene()) manager.initScene();
    return manager;
  }

  static reset() {
    GodEnergyManager.instance?.clear();
    GodEnergyManager.instance = null;
  }

  initScene() {
    // the effects went with the scene that held them
    this.clear();
    const node = fightScreen.page.getEffectScene();
    this.scene = node ? new UI3DScene(node) : null;
  }

  getScene(): UI3DScene | null {
    return this.scene;
  }

  getPos(index: number): Point3 {
    const card = fightScreen.page.getItemEffectSp(index);
    if (!card || !this.scene) return point3();
    const { x, y } = card.localToStage(card.x + CARD_POINT.x, card.y + CARD_POINT.y);
    return this.scene.convertScreenCoord(x, y);
  }

  /** In the order of the page's cards. */
  setData(cards: readonly GodCard[]) {
    if (!this.hasScene()) return;
    cards.forEach(({ godInfo, hp, sp, spMax }, index) => {
      const effect = this.effectOf(String(godInfo.godId));
      effect.setValue(hp > 0 && spMax ? (sp / spMax) * FULL : 0);
      const { x, y } = this.getPos(index);
      effect.setPos(x + FROM_CARD_POINT.x, y + FROM_CARD_POINT.y);
    });
  }

  showClickEffect(godID: bigint | number | string | null) {
    this.cards.get(String(godID))?.showClickEffect();
  }

  clear() {
    for (const card of this.cards.values()) card.onDelete();
    this.cards.clear();
  }

  private hasScene(): boolean {
    return !!this.scene && !this.scene.Camera.destroyed;
  }

  private effectOf(godID: string): GodEnergyEffect {
    let effect = this.cards.get(godID);
    if (!effect) {
      this.cards.set(godID, (effect = new GodEnergyEffect()));
      effect.init(this);
    }
    return effect;
  }
}

onFightReset(GodEnergyManager.reset);

/** The effects of one card. One that has not arrived yet is passed over. */
export class GodEnergyEffect {
  private effects: Partial<Record<Part, Sprite3D>> = {};
  private isDeleted = false;
  private x = 0;
  private y = 0;

  init(manager: GodEnergyManager) {
    for (const part of PARTS) {
      Other3DResLoader.Instance.load(EFFECTS[part], effect => {
        const scene = manager.getScene();
        if (this.isDeleted || !scene) {
          effect.destroy();
          return;
        }
        this.effects[part] = effect;
        scene.addEffect(effect);
        this.updatePos();
        this.setValue(0);
      });
    }
  }

  setPos(x: number, y: number) {
    this.x = x;
    this.y = y;
    this.updatePos();
  }

  updatePos() {
    const y = this.y + ScreenConfig.UIPosYForFringe / UNIT;
    for (const part of PARTS) this.effects[part]?.position.set(this.x, y, 0);
  }

  /** Per cent of the anger. */
  setValue(value: number) {
    if (value === FULL) this.switch(true, 'glow', 'sparks');
    else this.switch(false, ...PARTS);
  }

  showClickEffect() {
    // off first, so that a flash that still plays begins again
    this.switch(false, 'glow', 'sparks', 'flash');
    this.switch(true, 'flash');
    for (const [after, part, on] of FLASH_STEPS)
      DelayCore.Instance.add(new DelayTask(after, () => this.switch(on, part)));
  }

  onDelete() {
    this.isDeleted = true;
    for (const part of PARTS) this.effects[part]?.destroy();
    this.effects = {};
  }

  private switch(on: boolean, ...parts: Part[]) {
    for (const part of parts) {
      const effect = this.effects[part];
      if (effect) effect.active = on;
    }
  }
}
