import type { Arm } from '../../../../data/config/godLookTables';
import { q_godemblem } from '../../../../data/config/godLookTables';
import { getProperty } from '../../../../data/config/gods/attributeTexts';
import { type CostInfo, held } from '../../../../data/config/gods/costs';
import { enchantmentLost, rareEnchantment } from '../../../../data/gods/precious';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import {
  ReqGodArmBaptizeMsg,
  ReqGodArmEnchantmentMsg,
  ReqGodArmEnchantmentSaveMsg,
  ReqGodArmSaveMsg,
  ResGodArmBaptizeCancelMsg,
  ResGodArmEnchantmentCancelMsg,
  ResGodArmEnchantmentSaveMsg,
  ResGodArmSaveMsg,
} from '../../../../protocol/godArms';
import type { GodInfo } from '../../../../protocol/godRecords';
import { askFirst } from '../../../common/askFirst';
import { hasUnseenRoll, mayKeep, mayRoll } from '../../../common/gods/unseenRoll';
import { ItemClick } from '../../../framework/icons/clicks';
import { itemUI } from '../../../framework/icons/itemIcon';
import type { Offer } from '../../../framework/offers';
import { beginPane, Comparison, Reveal } from '../shared/comparison';
import type { GearView } from '../shared/parts';
import { colouredName, itemRow, showCosts } from '../shared/parts';
import type { TextColumn } from '../shared/textColumn';
import { armHead, isSpecial } from './armTexts';

/** Without a hero the arm lies in the bag. */
export type ArmRefinementArgs = readonly [armId: number, god?: GodInfo | null, slot?: number];
/** An arm as requests name it. */
export type NamedArm = readonly [armId: number, godId: bigint, slot: number];

const SPARKLE_TOP = 80;

/** The player pays for a new arm that the server draws, and then saves or drops it. */
export abstract class ArmRefinement extends Comparison {
  protected arm: NamedArm = [0, 0n, 0];
  /** The result that waits; 0 for none. */
  protected pendingId = 0;

  protected abstract get costs(): CostInfo[];
  /** What the player is asked before he leaves a result behind. */
  protected abstract get leavingQuestion(): string;
  /** Whether this refinement, and not the other, makes such arms. */
  protected abstract makes(armId: number): boolean;
  protected abstract describe(arm: Arm, texts: TextColumn): void;
  protected abstract roll(): void;
  protected abstract save(): void;
  protected abstract cancel(): void;

  override initLogic() {
    super.initLogic();
    const { unknown, pay, save, frame } = this.ui;
    unknown.m_txt.text = lang('114018');
    this.offers(pay, () => this.rolling);
    this.offers(save, () => this.saving);
    this.click(frame.m_closeBtn, () => this.leave());
    this.listen(services.data.onChangGod, () => this.pendingId || this.takeUpResult());
    // On a slow line these may answer an earlier opening.
    this.listen(ResGodArmSaveMsg, reply => this.isAboutArm(reply) && this.settled(reply.targetId));
    this.listen(
      ResGodArmEnchantmentSaveMsg,
      reply => this.isAboutArm(reply) && this.enchanted(reply.targetId),
    );
    for (const dropped of [ResGodArmBaptizeCancelMsg, ResGodArmEnchantmentCancelMsg])
      this.listen(dropped, reply => this.isAboutArm(reply) && this.settled(reply.modelId));
  }

  override hasGone() {
    return !this.presentArm;
  }

  override fill([armId, god, slot = 0]: ArmRefinementArgs) {
    const godId = god?.godId ?? 0n;
    this.arm = [this.isFirstFill ? armId : this.presentArm, godId, godId ? slot : 0];
    this.takeUpResult();
  }

  override refresh() {
    const { current, result, costs } = this.ui;
    this.drawArm(current, this.arm[0]);
    this.drawArm(result, this.pendingId);
    this.showResult(this.pendingId > 0);
    this.offerSave(this.pendingId > 0);
    showCosts(costs, this.costs);
  }

  protected isAboutArm({ modelId, godId, pos }: { modelId: number; godId: bigint; pos: number }): boolean {
    return [modelId, godId, pos].every((value, i) => value === this.arm[i]);
  }

  protected rolled(targetId: number): void {
    const result = q_godemblem.find(targetId);
    this.pendingId = targetId;
    this.refresh();
    this.flash();
    if (!result || isSpecial(result)) return;
    this.later(Reveal.flash + Reveal.sparkle, () =>
      this.sparkle(getProperty(result.q_attrC).length, SPARKLE_TOP),
    );
  }

  private get rolls() {
    const [modelId, godId, pos] = this.arm;
    return [ReqGodArmBaptizeMsg, ReqGodArmEnchantmentMsg].map(Roll => new Roll({ modelId, godId, pos }));
  }

  private get savings() {
    const [modelId, godId, pos] = this.arm;
    return [ReqGodArmSaveMsg, ReqGodArmEnchantmentSaveMsg].map(Save => new Save({ modelId, godId, pos }));
  }

  /** Nothing waits any more, and the window goes on with what the arm is now. */
  protected settled(armId: number): void {
    const [, godId, slot] = this.arm;
    this.arm = [armId, godId, slot];
    this.pendingId = 0;
    this.refresh();
  }

  protected enchanted(armId: number): void {
    this.settled(armId);
  }

  /** A result may have been kept since the arm was chosen, and the reply lost; 0 if the arm is gone. */
  private get presentArm(): number {
    const [shown, godId, slot] = this.arm;
    if (godId) return services.data.GodArmData.getArm(godId, slot);
    return held(shown) > 0 ? shown : 0;
  }

  /** What was paid for and never seen, as when the connection broke, still waits. */
  private takeUpResult() {
    const waiting = services.data.GodArmData.getWaitingResult(...this.arm);
    this.pendingId = waiting && this.makes(waiting) ? waiting : 0;
    this.refresh();
  }

  private drawArm(pane: GearView<'Pane'>, armId: number) {
    const arm = q_godemblem.find(armId);
    if (!arm) return;
    const { part, score } = armHead(arm);
    itemUI(pane.m_icon, armId, { click: ItemClick.none });
    this.describe(arm, beginPane(pane, itemRow(armId).q_quality, colouredName(armId)).lines([part, score]));
  }

  private get rolling(): Offer {
    const { arm, pendingId } = this;
    const loses = rareEnchantment(pendingId);
    return {
      costs: this.costs,
      loses,
      question: roll => {
        // A roll behind "Save" would name the old arm, and be paid for another of its kind.
        if (arm[0] && mayRoll(...this.savings, ...this.rolls)) roll(loses.length > 0 && lang('114056'));
      },
      does: () => this.roll(),
    };
  }

  private get saving(): Offer {
    const [armId, godId] = this.arm;
    const loses = enchantmentLost(armId, this.pendingId);
    return {
      loses,
      question: save => {
        if (mayKeep(godId, ...this.rolls)) save(loses.length > 0 && lang('114057'));
      },
      does: () => this.save(),
    };
  }

  /** What comes of a roll that is on its way waits for the next opening, and what is being saved isn't lost. */
  private leave() {
    const isChanging = hasUnseenRoll(this.arm[1], ...this.rolls, ...this.savings);
    const isLeftBehind = this.pendingId > 0 && !isChanging;
    askFirst(isLeftBehind && this.leavingQuestion, () => {
      if (isLeftBehind) this.cancel();
      this.onHideSelf();
    });
  }
}
