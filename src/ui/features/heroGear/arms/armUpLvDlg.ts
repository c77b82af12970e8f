/*
 * Lets the player feed five arms of the same type and level to a worn one and has the server raise
 * it. readBag spreads the bag's stacks into candidates, one entry for each arm, and chosen holds
 * indices into that list, so the two must be renewed together. Each change of the choice ends in
 * refresh, which rereads the bag before it draws. The go button weighs cost, losses and
 * wearability, then levelUp sends the arms and its reply closes the window.
 */
import { ResPath } from '../../../../core/resPath';
import { q_godemblem } from '../../../../data/config/godLookTables';
import { costsOf } from '../../../../data/config/gods/costs';
import { GodArmProtoMgr } from '../../../../data/config/gods/godArmProtoMgr';
import { enchantmentsOf, isEnchanted } from '../../../../data/gods/precious';
import { services } from '../../../../framework/services';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import { rich } from '../../../../framework/utils/text';
import type { GodInfo } from '../../../../protocol/godRecords';
import * as GodUtils from '../../../common/gods/godUtils';
import { ItemClick } from '../../../framework/icons/clicks';
import { itemOnlyIcon, itemUI, itemUILv2 } from '../../../framework/icons/itemIcon';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { FeedDialog } from '../shared/feedDialog';
import { colouredName, itemRow, setButton, showCosts } from '../shared/parts';
import { armsInBag } from './armsInBag';
import { whyUnwearable } from './armTexts';

const arms = GodArmProtoMgr.Instance;

export type ArmUpLvArgs = readonly [armId: number, god: GodInfo, slot: number];

/** So many arms of its type and level raise an arm. */
const NEEDED = 5;
const SUCCESS = 1;
/** Each arm has a cell of its own. More of one kind say nothing new. */
const MOST_OF_A_KIND = 100;

/** Raises a worn arm to the next level of its type. */
export class ArmUpLvDlg extends FeedDialog {
  /** The model of each arm that can be used up. */
  private candidates: number[] = [];
  /** Indices of candidates, in the order chosen. */
  private chosen: number[] = [];

  override initLogic() {
    const { progress, none, putInAll, go, places, bag } = this.ui;
    this.title = lang('114009');
    progress.visible = false;
    none.text = lang('114019');
    this.showTab('tianshen_shengxing', lang('114006'));
    setButton(putInAll, lang('114011'), 'blue');
    setButton(go, lang('LevelUp'));
    // Full places are reported first; having nothing to put in matters only while a place is free.
    this.offers(putInAll, () => ({
      whyNot: this.whyFull || (!this.food.length && this.whyNoFood),
      does: () => this.putInAll(),
    }));
    this.offers(go, () => ({
      whyNot: this.whyNot,
      costs: this.costs,
      loses: enchantmentsOf(this.usedUp),
      question: this.whyUnworn,
      does: () => this.levelUp(),
    }));
    // A place holds the index of a candidate, not its own number, so a tap on a filled place takes
    // that arm out again.
    places.rows<number | undefined>((index, icon) =>
      this.drawStack(icon, index === undefined ? undefined : this.candidate(index), () =>
        this.toggle(index!),
      ),
    );
    bag.rows<number>((_, icon, index) => {
      // A chosen arm gives no reason against a tap even when the places are full, since the tap
      // takes it back. Only further arms are refused.
      this.drawFood(icon, this.candidate(index), () => ({
        whyNot: !this.chosen.includes(index) && this.whyFull,
        does: () => this.toggle(index),
      }));
      // The mask is set in both cases, so that a cell loses its tick when its arm is taken out.
      itemUIMask(icon, this.chosen.includes(index) ? Overlay.ticked : Overlay.none);
    });
  }

  /** The hero wears another one there by now. */
  override hasGone() {
    const [armId, god, slot] = this.args as ArmUpLvArgs;
    return services.data.GodArmData.getArm(god.godId, slot) !== armId;
  }

  override onOpen() {
    super.onOpen();
    // Indices from an earlier opening would point into a list made for another arm.
    this.chosen = [];
  }

  override fill([armId]: ArmUpLvArgs) {
    const { current, next, currentText, nextText, price } = this.ui;
    const { q_type } = q_godemblem.drawn(armId);
    itemUI(current, armId, { click: ItemClick.tips });
    itemOnlyIcon(next, ResPath.ItemQualityBg(itemRow(armId).q_quality), ResPath.getArmUnknownIcon(q_type));
    itemUILv2(next, this.next?.q_levelDesc ?? '');
    currentText.html = colouredName(armId);
    nextText.text = lang('armOfNextLevel');
    showCosts(price, this.costs, GlobalConst.DEEP_GREEN);
    this.refresh();
  }

  override refresh() {
    // Has to come first: it can move or drop chosen indices, and everything below is drawn from
    // them.
    this.readBag();
    const { length } = this.chosen;
    const count = warpColorStr(length === NEEDED ? GlobalConst.DEEP_GREEN : GlobalConst.DEEP_RED, length);
    this.ui.costTitle.html = `${lang('114010')} ${count}/${NEEDED}`;
    // There are always five places: with 4 and 7 chosen the list is 4, 7 and three times
    // undefined, which draws as empty.
    this.ui.places.items = Array.from({ length: NEEDED }, (_, place) => this.chosen[place]);
    this.showBag(this.candidates);
  }

  /** What is chosen stays, as far as it is still there. */
  private readBag() {
    const [armId] = this.args;
    const { q_type = 0, q_level = 0 } = q_godemblem.find(armId) ?? {};
    const before = this.candidates;
    // Empties the choice and keeps the old one aside, so that isFree below tests only against what
    // has been placed anew.
    const chosen = this.chosen.splice(0);
    this.candidates = armsInBag().flatMap(({ itemModelId, num }) => {
      const arm = q_godemblem.find(itemModelId);
      // An item without a config row compares undefined with a number and is left out.
      const isLike = arm?.q_type === q_type && arm?.q_level === q_level;
      // A stack of 3 becomes three equal entries, each with an index of its own, so one arm of a
      // stack can be chosen without the others.
      return isLike ? Array<number>(Math.min(num, MOST_OF_A_KIND)).fill(itemModelId) : [];
    });
    // An arm keeps its index if the same model is still there; otherwise it takes the first free
    // entry of that model. With A, A, B before and index 2 chosen, losing one A leaves A, B: index
    // 2 is gone, and B is found at 1. If none is left, the choice is dropped.
    for (const index of chosen) {
      const isFree = (place: number) =>
        this.candidates[place] === before[index] && !this.chosen.includes(place);
      const place = isFree(index) ? index : [...this.candidates.keys()].find(isFree);
      if (place !== undefined) this.chosen.push(place);
    }
  }

  private candidate(index: number) {
    return { itemModelId: this.candidates[index], num: 0 };
  }

  /**
   * Sets no limit itself when adding; it relies on the bag cell's whyNot to stop a sixth arm.
   */
  private toggle(index: number) {
    if (this.chosen.includes(index)) this.chosen = this.chosen.filter(other => other !== index);
    else this.chosen.push(index);
    this.refresh();
  }

  private putInAll() {
    // What the player chose comes first and survives the cut: 3 chosen and 4 more available give
    // those 3 and the first 2 of the others.
    this.chosen = [...this.chosen, ...this.food].slice(0, NEEDED);
    this.refresh();
  }

  /** What may be put in without a choice. */
  private get food(): number[] {
    // Enchanted arms are passed over, so they go in only when the player taps them.
    const isFood = (index: number) => !this.chosen.includes(index) && !isEnchanted(this.candidates[index]);
    return [...this.candidates.keys()].filter(isFood);
  }

  private get whyNoFood() {
    // Asked when food is empty. If every candidate is chosen, or there are none, nothing is left
    // at all; otherwise those left over must be enchanted ones.
    return lang(this.chosen.length === this.candidates.length ? '114019' : 'armsLeftEnchanted');
  }

  /** The arm itself, which becomes another, and those that are put in. */
  private get usedUp(): number[] {
    // The same list serves the warning about lost enchantments and the request, so the warning
    // covers just what is sent.
    return [this.args[0], ...this.chosen.map(index => this.candidates[index])];
  }

  private get costs() {
    return costsOf(arms.getGodArmBaptizeCfg2(this.args[0])?.q_synth);
  }

  private get whyFull() {
    return this.chosen.length >= NEEDED && lang('114020');
  }

  private get whyNot() {
    // An arm without a config row has 0 as its required level.
    const { q_needEmblemLevel = 0 } = arms.getGodArmBaptizeCfg2(this.args[0]) ?? {};
    return (
      (!GodUtils.isGodArmMaxLv(q_needEmblemLevel) && lang('114016', q_needEmblemLevel)) ||
      (this.chosen.length < NEEDED && lang('114021'))
    );
  }

  /** An arm of the next level: which one it becomes isn't known before. */
  private get next() {
    const { q_type, q_level } = q_godemblem.drawn(this.args[0]);
    // An arm of level 3 looks for level 4 of its type and takes the first row found. At the
    // highest level there is none, so callers must cope with undefined.
    return q_godemblem.values().find(arm => arm.q_type === q_type && arm.q_level === q_level + 1);
  }

  private get whyUnworn() {
    const [, god, slot] = this.args as ArmUpLvArgs;
    // Which skill the new arm has isn't known either.
    const whyNot = this.next && whyUnwearable(this.next.q_Id, { ...god, arms: [] }, slot);
    return whyNot && lang('armOutgrows', rich(whyNot));
  }

  private levelUp() {
    const [, god, slot] = this.args as ArmUpLvArgs;
    // Taken before the request is sent and called first in the reply, whether or not an arm came
    // of it.
    const close = this.closesThis;
    this.renewal = 'closes';
    services.data.GodArmData.reqUpLvArm(god.godId, slot, this.usedUp, ({ modelId, items }) => {
      close();
      // Unlike the question asked beforehand, this knows the new arm and so checks its skill
      // against the hero's other arms too.
      const whyNot = whyUnwearable(modelId, god, slot);
      if (modelId > 0)
        GodUtils.compGetRewardsDlg(items, SUCCESS, whyNot && `${whyNot}<br>${lang('armInBag')}`);
      else services.floatTip(lang('114023'));
    });
  }
}
