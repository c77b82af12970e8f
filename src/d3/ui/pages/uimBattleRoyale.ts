import { ScreenConfig } from '../../../core/screenConfig';
import { skinEffectsOf } from '../godLook';
import { point3, UNIT } from '../stageCamera';
import { SingleModelView, type WornSkin } from './models';

const DESIGN_HEIGHT = 1280;

/** The hero on the page of the battle royale. */
export class UIMBattleRoyale extends SingleModelView {
  refreshModel(model: string, skin: WornSkin, godId: number): void {
    this.show({ model, scale: 0.9, skinEffects: skinEffectsOf(godId, skin) });
  }

  protected place() {
    const { WINDOW_HIGHT, UIPosYForFringe } = ScreenConfig;
    const correction = ((WINDOW_HIGHT - UIPosYForFringe - DESIGN_HEIGHT) * -6) / 388;
    return point3(0, -17 + correction, 0);
  }
}

/** Where the first three stand. */
const placeHeights = [-6.5, -11.5, -16.5];

/** One hero of the final ranking: one of the first three, who slides in with his card, or the player's own. */
export class UIMBattleRoyaleFinishPanel extends SingleModelView {
  static readonly leftModelBeginX = -7.7;
  static readonly leftModelEndX = -3.5;

  /** On a stage of the design's height. */
  private at = { x: 0, y: 0 };

  /** How much lower they stand than on a stage of the design's height, in its units. */
  static get lowered(): number {
    return ((ScreenConfig.WINDOW_HIGHT - DESIGN_HEIGHT) * 3 * UNIT) / 416;
  }

  showLeftModel(model: string, skin: WornSkin, godId: number, place: number): void {
    const { leftModelEndX } = UIMBattleRoyaleFinishPanel;
    this.refreshModel(model, skin, godId, 0.5, leftModelEndX, placeHeights[place] ?? 0);
  }

  showMyModel(model: string, skin: WornSkin, godId: number): void {
    this.refreshModel(model, skin, godId, 2, 2, -14);
  }

  /** Follows a card on its way from `begin` to `end`. */
  updateLeftModelPos(begin: number, end: number, current: number): void {
    const { leftModelBeginX, leftModelEndX } = UIMBattleRoyaleFinishPanel;
    const share = (current - begin) / (end - begin);
    this.at.x = leftModelBeginX + (leftModelEndX - leftModelBeginX) * share;
    this.placeModel();
  }

  protected place() {
    return point3(this.at.x, this.at.y - UIMBattleRoyaleFinishPanel.lowered / UNIT, 0);
  }

  private refreshModel(model: string, skin: WornSkin, godId: number, scale: number, x: number, y: number) {
    this.at = { x, y };
    this.show({ model, scale, skinEffects: skinEffectsOf(godId, skin) });
  }
}
