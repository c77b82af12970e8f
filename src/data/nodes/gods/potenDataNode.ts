/*
 * Applies the server's talent replies to the stored gods and sends the player's talent requests,
 * which leave the records as they are until a reply comes. Replies that edit one slot go through
 * `changeSlot`, and those that bring whole slots through `replaceSlots`; both bring the short
 * record up to date before they send the change event. The automatic transform is a loop over both
 * halves: a tween runs out, the cost is checked, a request goes out, and its reply starts the next
 * tween or ends the loop.
 */
import { longJson } from '../../../framework/long';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { stopTweens, tween } from '../../../platform/tween';
import { type GodInfo, type GodTalentBean, TalentSkillBean } from '../../../protocol/godRecords';
import * as wire from '../../../protocol/talent';
import { costsOf, holdsAll } from '../../config/gods/costs';
import { PotenProtoMgr } from '../../config/gods/potenProtoMgr';
import { deepCopy } from '../../gods/godRecordCopies';
import { DataNode } from '../dataNode';
import * as rules from './talentRules';

interface AboutSlot {
  readonly godId: bigint;
  readonly slotId: number;
}

const tell = (event: string, message?: object) => MsgDispatcher.Instance.sendEvent(event, message);

/** The gods' talents, which screens call potential. They live in the gods' records, which this keeps in step. */
export class PotenDataNode extends DataNode {
  /** A god's talents have changed; a charge has hit critically. Both come with the server's message. */
  static readonly MSG_UPDATE_GOD_TALENT = 'MSG_UPDATE_GOD_TALENT';
  static readonly MSG_UPDATE_GOD_ATTR_CRIT = 'MSG_UPDATE_GOD_ATTR_CRIT';
  /** The automatic transform has begun, gone on or stopped. */
  static readonly MSG_CHANGE_AUTOTRAN_STATE = 'MSG_CHANGE_AUTOTRAN_STATE';

  /** The slot whose transform dialog is open. */
  godId: bigint | null = null;
  slotId: number | null = null;
  /** The skills at which the automatic transform stops, and how near its next roll is, from 0 to 1. */
  autoIds: number[] = [];
  autoRate = 0;
  /**
   * Written only by the setter of `isAuto`, which also starts or stops the tween that belongs to
   * it.
   */
  private isRolling = false;

  /**
   * These functions don't use `this`. All but `isMaxLv` and `getResetBackItem` read the god's
   * short record, so they see a change only after `updatePic`.
   */
  readonly isExpMax = rules.isExpMax;
  readonly isMaxLv = rules.isMaxLv;
  readonly isAttrMaxLimit = rules.isAttrMaxLimit;
  readonly hasCNRp = rules.hasCNRp;
  readonly hasTPRp = rules.hasTPRp;
  readonly hasSkillRp = rules.hasSkillRp;
  readonly hasRp = rules.hasRp;
  readonly getTalentPower = rules.getTalentPower;
  readonly getResetBackItem = rules.getResetBackItem;
  readonly getResetBackItemBy_JQMap = rules.getResetBackItemBy_JQMap;

  init(): void {
    this.onQuietly(wire.ResGodTalentFillMsg, message => this.onFill(message));
    this.onQuietly(wire.ResGodTalentBreakMsg, message => this.onBreak(message));
    this.onQuietly(wire.ResGodTalentTransformMsg, message => this.onTransform(message));
    this.onQuietly(wire.ResGodTalentSaveMsg, message => this.onSave(message));
    this.onQuietly(wire.ResGodTalentFreeUseMsg, message => this.learn(message));
    this.onQuietly(wire.ResGodTalentUseBookMsg, message => {
      // No window opens for a slot that isn't known, as `learn` then gives false.
      if (this.learn(message)) services.windows.openPotenSkillActDlg(message.modelId);
    });
    this.onQuietly(wire.ResGodTalentResolveMsg, message => this.replaceSlots(message, [message.talent]));
    this.onQuietly(wire.ResGodTalentResetMsg, message => this.replaceSlots(message, message.talents));
  }

  // requests

  /** Attribute 0 charges them all. */
  ReqGodTalentFill(godId: bigint, slotId: number, attributeId = 0): void {
    this.send(new wire.ReqGodTalentFillMsg({ godId, slotId, mid: attributeId }));
  }

  ReqGodTalentBreak(godId: bigint, slotId: number): void {
    this.send(new wire.ReqGodTalentBreakMsg({ godId, slotId }));
  }

  ReqGodTalentFreeUse(
    godId: bigint,
    slotId: number,
    callback?: (reply: wire.ResGodTalentFreeUseMsg) => void,
  ): void {
    this.ask(new wire.ReqGodTalentFreeUseMsg({ godId, slotId }), wire.ResGodTalentFreeUseMsg, callback);
  }

  ReqGodTalentUseBook(godId: bigint, slotId: number, skillId: number): void {
    this.send(new wire.ReqGodTalentUseBookMsg({ godId, slotId, modelId: skillId }));
  }

  /** Rolls a skill for the slot whose dialog is open. */
  ReqGodTalentTransform(): void {
    const { godId, slotId } = this;
    // Null and zero both count as no slot, and nothing is sent then.
    if (godId && slotId) this.send(new wire.ReqGodTalentTransformMsg({ godId, slotId }));
  }

  ReqGodTalentSave(godId: bigint, slotId: number): void {
    this.send(new wire.ReqGodTalentSaveMsg({ godId, slotId }));
  }

  ReqGodTalentResolve(godId: bigint, slotId: number): void {
    this.send(new wire.ReqGodTalentResolveMsg({ godId, slotId }));
  }

  ReqGodTalentReset(godId: bigint, slotId: number): void {
    this.send(new wire.ReqGodTalentResetMsg({ godId, slotId }));
  }

  // the automatic transform

  get isAuto(): boolean {
    return this.isRolling;
  }

  set isAuto(isOn: boolean) {
    // Setting the same value again starts no second tween. A new round therefore needs off and
    // then on, as in `onTransform`.
    if (isOn === this.isRolling) return;
    this.isRolling = isOn;
    // The last round left this at 1, and the tween runs from the present value to 1.
    this.autoRate = 0;
    const update = () => tell(PotenDataNode.MSG_CHANGE_AUTOTRAN_STATE);
    if (!isOn) {
      // A tween left running would reach `complete` and could pay for one more roll.
      stopTweens(this);
      update();
      return;
    }
    const complete = () => {
      update();
      // Checked at the end of the tween, because the bag may have changed since it began. `isAuto`
      // stays true while the request is under way, which is how `onTransform` knows to go on.
      this.checkTranEnough(isEnough => {
        if (isEnough) this.ReqGodTalentTransform();
        else this.isAuto = false;
      });
    };
    tween<{ autoRate: number }>(this, { autoRate: 1 }, PotenProtoMgr.Instance.AutoTranTimeDura, {
      update,
      complete,
    });
  }

  checkTranEnough(callback: (isEnough: boolean) => void): void {
    callback(canPayTransform());
  }

  // replies

  private onFill(message: wire.ResGodTalentFillMsg): void {
    // Values in the message are new totals and not gains: 9 stored and 50 sent gives 50.
    // Attributes that the message leaves out keep their value.
    const isKnown = this.changeSlot(message, slot => {
      slot.exp = message.exp;
      for (const attribute of message.attrs) {
        const own = slot.attrs.find(({ mid }) => mid === attribute.mid);
        if (own) own.value = attribute.value;
        else slot.attrs.push(attribute);
      }
    });
    // Follows the change event, and goes out even if the charge changed nothing. A `crit` of 1 is
    // a plain charge.
    if (isKnown && message.crit > 1) tell(PotenDataNode.MSG_UPDATE_GOD_ATTR_CRIT, message);
  }

  private onBreak(message: wire.ResGodTalentBreakMsg): void {
    const { godId, slotId: pos, level: nowLevel } = message;
    // Starts equal to the new level, so an unknown slot shows no rise and opens no window.
    let oldLevel = nowLevel;
    this.changeSlot(message, slot => {
      oldLevel = slot.level;
      slot.level = nowLevel;
    });
    if (nowLevel > oldLevel) services.windows.openPotenLvUpDlg({ godId, pos, oldLevel, nowLevel });
  }

  private onTransform(message: wire.ResGodTalentTransformMsg): void {
    // The rolled skill only waits in `modelId`; the slot's skills stay as they are until `onSave`.
    const roll = (slot: GodTalentBean) => {
      slot.modelId = message.modelId;
    };
    // The same skill may come twice in a row, and is news all the same.
    this.changeSlot(message, roll, true);
    if (!this.isAuto) return;
    // The setter ignores an equal value, so the switch goes off first to let the next line start a
    // fresh tween. With `autoIds` [2], a roll of 1 goes on if the cost is held, and a roll of 2
    // stops.
    this.isAuto = false;
    this.isAuto = !this.autoIds.includes(message.modelId) && canPayTransform();
  }

  private onSave(message: wire.ResGodTalentSaveMsg): void {
    // The player may have opened another slot before the answer came, and that dialog must stay.
    const isOnScreen = message.godId === this.godId && message.slotId === this.slotId;
    const isKnown = this.changeSlot(message, slot => {
      activate(slot, message.modelId);
      // Has to come before `modelId` is cleared, since 0 means that no roll was waiting.
      if (slot.modelId && isOnScreen) services.windows.closePotenSwitchDlg();
      slot.modelId = 0;
    });
    if (isKnown) services.windows.openPotenSkillActDlg(message.modelId);
  }

  private learn(message: AboutSlot & { modelId: number }): boolean {
    return this.changeSlot(message, slot => {
      activate(slot, message.modelId);
      // Set for a book as well as for the free skill. From then on `hasSkillRp` counts only skills
      // whose book is held.
      slot.freeUse = 1;
    });
  }

  private replaceSlots(message: { godId: bigint }, slots: readonly GodTalentBean[]): void {
    const god = services.data.GodData.getGodInfo(message.godId);
    if (!god) return;
    // Keeps the order and number of the god's slots. A slot in the message that he doesn't have is
    // left out.
    god.talents = god.talents.map(old => slots.find(({ slotId }) => slotId === old.slotId) ?? old);
    this.updatePic(god);
    tell(PotenDataNode.MSG_UPDATE_GOD_TALENT, message);
  }

  /** False where the god's details or the slot are missing. */
  private changeSlot(
    message: AboutSlot,
    change: (slot: GodTalentBean) => void,
    isAlwaysNews = false,
  ): boolean {
    const god = services.data.GodData.getGodInfo(message.godId);
    const slot = god?.talents.find(({ slotId }) => slotId === message.slotId);
    if (!god || !slot) return false;
    // Kept as text because `change` edits the slot in place, and a reference would show the new
    // values on both sides.
    const before = longJson(slot);
    change(slot);
    // Compared before `updatePic`, so only what `change` did counts as news.
    const hasChanged = longJson(slot) !== before;
    this.updatePic(god);
    if (hasChanged || isAlwaysNews) tell(PotenDataNode.MSG_UPDATE_GOD_TALENT, message);
    // Means that the slot was found, not that it changed.
    return true;
  }

  /** Gives the god's short record the talents of its details. */
  updatePic(god: GodInfo): void {
    // Comes before the copy, so that what it does to the talents reaches the short record too.
    PotenProtoMgr.Instance.setGodTalents(god.talents);
    const pictorial = services.data.GodData.getGodPicInfo(god.godId);
    // A deep copy keeps later edits of the details out of the short record until this runs again.
    if (pictorial) pictorial.talents = deepCopy(god.talents);
  }
}

const canPayTransform = () => holdsAll(costsOf(PotenProtoMgr.Instance.main?.q_trans));

/** A slot has one active skill at most. */
function activate(slot: GodTalentBean, modelId: number): void {
  // A skill that the slot doesn't list yet is added first, so that the loop below finds it.
  if (!slot.skills.some(skill => skill.modelId === modelId))
    slot.skills.push(new TalentSkillBean({ modelId }));
  // Goes over all skills to switch the old one off: with skill 1 active, choosing 2 gives the
  // states 0 and 1.
  for (const skill of slot.skills) skill.state = skill.modelId === modelId ? rules.ACTIVE : 0;
}
