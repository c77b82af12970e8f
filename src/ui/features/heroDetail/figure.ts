/*
 * Puts the hero's 3D model on the page and takes it off by sending UI messages. The wanted model
 * and skin are stored first, and update compares them with what is shown, so calling it repeatedly
 * costs little. Clearing forgets what was shown, which makes the next update send the model again.
 */
import { GetGodModelDisplayId, GetGodModelShowPose } from '../../../d3/ui/godLook';
import type { ShownGod } from '../../../d3/ui/shownModels';
import { point3 } from '../../../d3/ui/stageCamera';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { q_skin } from '../../../data/config/godLookTables';
import { UIMsgType } from '../../../framework/uiMsgType';
import { clock } from '../../../platform/clock';
import type { GodPageView } from '../../common/gods/godPage';
import type { Composite } from '../../framework/composite';

const HERO = 0;
const LEVEL_UP = { effect: 'UIEffect_GodLevelup6', at: point3(0, -10.3, 5), lasts: 2000, pause: 600 };

/** The hero's 3D model. It is loaded anew only when it has changed, or was hidden. */
export class GodFigure {
  /** False while a window covers the page. */
  isWanted = false;

  private scene: UI3DScene | undefined;
  private modelId = 0;
  private skinId = 0;
  /** What is on the stage; empty for nothing. */
  private shown = '';
  /**
   * Minus infinity makes the time since the last light infinite, so the first one is not held
   * back.
   */
  private lastLevelUp = Number.NEGATIVE_INFINITY;

  constructor(
    private readonly page: Composite,
    private readonly view: GodPageView,
  ) {}

  show(modelId: number, skinId: number): void {
    this.modelId = modelId;
    this.skinId = skinId;
    this.update();
  }

  update(): void {
    const { page, view, modelId } = this;
    if (!page.hasParent) return;
    // A model id of 0 stands for no hero and clears the stage just as a covering window does.
    if (!this.isWanted || !modelId) {
      this.clear();
      return;
    }
    const model = GetGodModelDisplayId(modelId);
    const skin = q_skin.find(this.skinId);
    // Model and skin together make the key; model 7 without a skin gives "7/undefined".
    const look = `${model}/${skin?.q_id}`;
    if (look === this.shown) return;
    this.shown = look;
    // Created at the first model and kept for the later ones.
    if (!this.scene) {
      this.scene = new UI3DScene(view.m_GodModelSpr);
      this.scene.sinks = 0.5;
    }
    const pose = GetGodModelShowPose(modelId);
    const data: ShownGod = [model, pose, this.scene, view.m_GodModelSpr, modelId, skin, view.m_head];
    page.sendUIMsg(UIMsgType.model, { caller: page, show: true, data, type: HERO });
  }

  /** A held button raises ten levels a second; the light comes less often. */
  playLevelUp(): void {
    // With calls at 0, 100, 200 and so on, the light plays at 0 and again at 600.
    if (!this.shown || clock.now - this.lastLevelUp < LEVEL_UP.pause) return;
    this.lastLevelUp = clock.now;
    this.scene?.loadEffectEx(LEVEL_UP.effect, LEVEL_UP.at, undefined, effect =>
      clock.once(LEVEL_UP.lasts, effect, () => effect.destroy()),
    );
  }

  clear(): void {
    if (!this.shown) return;
    this.shown = '';
    this.page.sendUIMsg(UIMsgType.model, { caller: this.page, show: false, type: HERO });
    this.scene?.clearEffect();
  }
}
