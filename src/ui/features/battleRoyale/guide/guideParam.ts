/*
 * Turns rows of the guide table into steps for the overlay, each with a hand and, for two of the
 * types, a narrator. The places come from the row at first. If the check asks for a change, the
 * first step of the list is then moved to where the check points, while the later ones keep the
 * places of their rows.
 */
import { ScreenConfig } from '../../../../core/screenConfig';
import type { GuideRow } from '../../../../data/config/battleRoyale/tables';
import { royaleText } from '../../../../data/nodes/battleRoyale/battleRoyaleInfo';
import { GuideHandParam, GuideParam, NarratorParam } from '../../../main/guide/guideParam';
import type { BattleRoyaleCheckParam } from './checks';

const UIType = { narrator: 2, narratorWithHand: 4 };
const NARRATOR_HEAD = 'xinshou_nv';
const Narrator = { width: 562, above: 441, below: 100, top: 100 };

/** One step, ready for the overlay. */
export class BattleRoyaleGuideParam {
  readonly guideParam = new GuideParam();

  constructor(readonly proto: GuideRow) {
    const {
      q_guideUIType: type,
      q_guideXY,
      q_fitXY,
      q_clipShapeSize,
      q_flip,
      q_rotation,
      q_descXY,
      q_descId,
    } = proto;
    const { guideParam: step } = this;
    step.type = type;
    step.hand = new GuideHandParam().getObject(q_guideXY, q_fitXY, q_clipShapeSize, q_flip, q_rotation);
    const hasHand = type === UIType.narratorWithHand;
    if (hasHand || type === UIType.narrator)
      step.narrator = new NarratorParam().getObject(
        q_descXY,
        q_fitXY,
        NARRATOR_HEAD,
        royaleText(q_descId),
        hasHand,
      );
  }

  static getParamsByProtos(
    rows: readonly GuideRow[],
    check: BattleRoyaleCheckParam,
  ): BattleRoyaleGuideParam[] {
    const steps = rows.map(row => new BattleRoyaleGuideParam(row));
    if (check.needChange) steps[0]?.pointAt(check);
    return steps;
  }

  static getTaskParamsByProtos(
    rows: readonly GuideRow[],
    check: BattleRoyaleCheckParam,
  ): BattleRoyaleGuideParam[] {
    // A check that hasn't triggered gives no steps, and the guide ends such a lesson at once.
    return check.isTrigger ? BattleRoyaleGuideParam.getParamsByProtos(rows, check) : [];
  }

  /** Both count from the design's left edge. */
  static getNarrtorX(x: number): number {
    const { WINDOW_WIDTH, WINDOW_DESIGN_WIDTH } = ScreenConfig;
    const beside = (WINDOW_WIDTH - WINDOW_DESIGN_WIDTH) / 2;
    // On a screen 960 wide, beside is 120, so the narrator's left edge stays between -120 and 278,
    // which is 720 + 120 - 562.
    return Math.max(
      Math.min(x - Narrator.width / 2, WINDOW_DESIGN_WIDTH + beside - Narrator.width),
      0 - beside,
    );
  }

  static getNarrtorY(y: number): number {
    // The narrator stands above the place if there is room: 640 gives 199. For 500 it would be 59,
    // less than 100, so it goes below, to 600.
    return y - Narrator.above < Narrator.top ? y + Narrator.below : y - Narrator.above;
  }

  private pointAt({ guideX: x, guideY, clipWidth: width, clipHeight: height }: BattleRoyaleCheckParam): void {
    // The check tells a place of the screen, and the overlay begins below the notch.
    const { UIPosX, UIPosY } = ScreenConfig;
    const y = guideY - UIPosY;
    const { hand, narrator } = this.guideParam;
    if (hand) Object.assign(hand, { x, y, width, height });
    if (!narrator) return;
    // The hand counts from the screen's edge but getNarrtorX from the design's, so UIPosX is taken
    // off and added again.
    narrator.pos.x = BattleRoyaleGuideParam.getNarrtorX(x - UIPosX) + UIPosX;
    narrator.pos.y = BattleRoyaleGuideParam.getNarrtorY(y);
  }
}
