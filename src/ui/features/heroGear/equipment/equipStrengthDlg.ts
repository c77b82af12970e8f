/*
 * Lets the player strengthen a hero's slots one level or several at a time, and shows the chosen
 * slot's current and next level side by side. Choosing a slot, a refill and both server replies
 * lead to _setEquips, which settles the slot, redraws both levels and ends in refresh for prices
 * and buttons. A purchase is described by an Offer built from a Step; the same offer decides the
 * red point and is taken up when the button is pressed. Levels aren't counted up here but read
 * from the hero's data.
 */
import { playButtonSound, playSound } from '../../../../core/soundType';
import { getProperty } from '../../../../data/config/gods/attributeTexts';
import type { CostInfo } from '../../../../data/config/gods/costs';
import { GodEquipProtoManager } from '../../../../data/config/gods/godEquipProtoManager';
import { PromptProtoMgr } from '../../../../data/config/promptProtoMgr';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { GodRedPointCtrl } from '../../../../data/gods/godRedPointCtrl';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import type { DisplayNode } from '../../../../platform/node';
import { ResGodSlotResetMsg, ResGodSlotUpgradeMsg } from '../../../../protocol/godEquip';
import * as GodUtils from '../../../common/gods/godUtils';
import { addButtonEffects } from '../../../framework/buttonEffects';
import { dialog } from '../../../framework/dialog';
import { setEquipStrength } from '../../../framework/icons/labels';
import { itemUIRedPoint } from '../../../framework/icons/marks';
import { layout } from '../../../framework/layout';
import { drawOffer, type Offer, stands, takeUp } from '../../../framework/offers';
import { openDialog } from '../../../framework/openDialog';
import { warpColorStrByQuality } from '../../../framework/utils/itemTexts';
import { LongPressEvent } from '../../../framework/widgets/pressEvents';
import { PageGodGear } from '../../../packages/PageGodGear';
import { beginPane } from '../shared/comparison';
import { EffectLayer } from '../shared/effectLayer';
import type { GearView } from '../shared/parts';
import { attributeLine, itemRow, setButton, showCosts } from '../shared/parts';
import { drawPiece, drawSlot, partName } from './slots';

const View = layout(PageGodGear, 'StrengthDlg', {
  frame: 'm_frame',
  slots: 'm_equips',
  about: 'm_desc',
  current: 'm_cur',
  next: 'm_next',
  oneCosts: 'm_oneCosts',
  fiveCosts: 'm_fiveCosts',
  one: 'm_one',
  five: 'm_five',
  resonance: 'm_resonance',
  reset: 'm_reset',
  effect: 'm_effNode',
});

const gear = GodEquipProtoManager.Instance;

/**
 * The most the second button asks for. Its label and request use the count that the config returns
 * for it.
 */
const MANY = 5;
const Hold = { interval: 100, delay: 300 } as const;
const Prompt = { nothingToReset: 231001, needsStars: 231002 } as const;
const EMPTY_SLOT_QUALITY = 3;
/**
 * Effect row n lies at y + n * step, so the third one, n = 2, plays at -293.85.
 */
const Sparkle = { x: -358.2, y: -341.95, step: 24.05 } as const;

/** Some levels at once, and their price. */
interface Step {
  /**
   * Goes into the button's label, the check of the level aimed at and the request, so these can't
   * disagree.
   */
  count: number;
  costs: CostInfo[];
}

/** Strengthens the slots of a hero, whatever is worn in them. Holding a button goes on. */
export class EquipStrengthDlg extends dialog(View) {
  private m_godId = 0n;
  /**
   * No slot chosen yet; _setEquips turns -1 into slot 1.
   */
  private m_selectSlot = -1;
  /**
   * How many attribute lines were drawn last, which is how many sparkles a success plays.
   */
  private m_attr_num = 0;
  private m_old_resonanceLv = 0;
  private effects!: EffectLayer;

  override initLogic() {
    const { about, one, five, resonance, reset, slots, effect } = this.ui;
    this.title = lang('122002');
    about.text = lang('122003');
    setButton(one, lang('122004', 1));
    setButton(reset, lang('122005'), 'blue');
    this.effects = new EffectLayer(effect);
    // The offer is passed as a function: while the button is held, level and costs change with
    // each purchase and must be read again.
    repeating(one, () => this.offer(this.once));
    repeating(five, () => this.offer(this.many));
    this.click(resonance, () => openDialog(DialogWindowType.EquipResonanceDlg, [this.m_godId]));
    this.click(reset, () => this.reset());
    slots.rows<number>((part, slot) => {
      drawSlot(slot, this.m_godId, part);
      slot.m_select.visible = part === this.m_selectSlot;
      itemUIRedPoint(slot.m_item, GodRedPointCtrl.Instance.hasGodEquipSlotRp(this.m_godId, part));
      this.click(slot, () => this._setEquips(part));
    });
    // Replies for other heroes are ignored.
    this.listen(
      ResGodSlotUpgradeMsg,
      ({ godId, slot }) => godId === this.m_godId && this.strengthened(slot.slotId),
    );
    this.listen(ResGodSlotResetMsg, () => this._setEquips(this.m_selectSlot));
  }

  override get heroId() {
    return this.args[0];
  }

  override fill([godId, slot = -1]: readonly [godId: bigint, slot?: number]) {
    this.m_godId = godId;
    // The slot in the arguments counts only when the dialog is first filled. Later fills keep the
    // slot that the player has chosen since.
    this._setEquips(this.isFirstFill ? slot : this.m_selectSlot);
  }

  override onRemove() {
    this.effects.clear();
  }

  private get level(): number {
    return GodDataCtrl.Instance.getEquipStrengthLv(this.m_godId, this.m_selectSlot);
  }

  private _setEquips(slot: number) {
    const { slots, resonance, current, next } = this.ui;
    // Must be set before anything below, since the level, the panes and the offers all read it.
    this.m_selectSlot = slot === -1 ? 1 : slot;
    const { level, m_godId: godId } = this;
    slots.items = gear.getGodEquipSlots();
    // Kept so that strengthened can compare it with the level after the next reply.
    this.m_old_resonanceLv = services.data.GodEquipData.getEquipResonanceCfg(godId)?.q_id ?? 0;
    setButton(resonance, `${lang('122007')} ${this.m_old_resonanceLv}`, 'blue');
    this.drawLevel(current, level, false);
    // The next pane is told when the current level is already the highest, as level + 1 is then
    // out of reach.
    this.drawLevel(next, level + 1, gear.isGodEquipStrenthMaxLv(level, godId));
    this.refresh();
  }

  override refresh() {
    const { one, five, oneCosts, fiveCosts } = this.ui;
    const { once, many } = this;
    showCosts(oneCosts, once.costs);
    showCosts(fiveCosts, many.costs);
    setButton(five, lang('122004', many.count));
    // Lit only while the offer stands, so a button never beckons to a purchase that would be
    // refused.
    one.m_redPoint.visible = stands(this.offer(once));
    five.m_redPoint.visible = stands(this.offer(many));
    // At the highest level the buttons vanish with their prices. That also ends a held press,
    // which stops when its button is no longer shown.
    for (const control of [one, five, oneCosts, fiveCosts])
      control.visible = !gear.isGodEquipStrenthMaxLv(this.level, this.m_godId);
  }

  private drawLevel(pane: GearView<'Pane'>, level: number, isTop: boolean) {
    const part = this.m_selectSlot;
    const piece = services.data.GodEquipData.getGodEquipModelId(this.m_godId, part);
    // The pane takes the colour of the worn piece; an empty slot can be strengthened as well and
    // gets a fixed quality.
    const quality = piece ? itemRow(piece).q_quality : EMPTY_SLOT_QUALITY;
    const texts = beginPane(pane, quality, warpColorStrByQuality(quality, partName(part)));
    const row = gear.getEquipStrength(level);
    drawPiece(pane.m_icon, part, piece);
    setEquipStrength(pane.m_strength, isTop ? 0 : level);
    texts.heading(lang('8008'));
    // Level 0 is caught before the row is looked at, so it says that there is nothing yet, not
    // that the top is reached.
    if (level === 0) texts.paragraph(lang('nothing'));
    else if (!row || isTop) texts.paragraph(lang('122006'));
    else {
      const lines = gear.getSlotStrengthAttr(part, row).flatMap(getProperty).map(attributeLine);
      texts.lines(lines);
      // The next pane is drawn after the current one, so its count wins. At the top it writes no
      // lines, and the count of the current pane stays.
      this.m_attr_num = lines.length;
    }
  }

  private get once(): Step {
    return { count: 1, costs: gear.getStrengthCost(this.m_selectSlot, this.level, 1) };
  }

  private get many(): Step {
    // Gets the hero id too, unlike the price of a single level. The count it returns is shown on
    // the button, so it need not be five.
    return gear.getStengthCostByCount(this.m_selectSlot, this.level, MANY, this.m_godId);
  }

  private offer({ count, costs }: Step): Offer {
    const { m_godId: godId, m_selectSlot: part } = this;
    // The limit is checked for the level that the purchase leads to: five levels from 12 are
    // refused if 17 is barred, even if 13 is not.
    return {
      whyNot: this.limitOf(this.level + count),
      costs,
      // Uses the hero and slot from when the offer was made, not those chosen later.
      does: () => services.data.GodEquipData.reqGodSlotUpgrade(godId, part, count),
    };
  }

  /** What keeps the hero from a level. */
  private limitOf(level: number): Offer['whyNot'] {
    const { m_godId: godId } = this;
    // Stars are checked before the fire level, so a hero that lacks both is told about the stars.
    // With neither lacking the result is false.
    if (gear.isLimitGodStar(level, godId))
      return [Prompt.needsStars, GodUtils.getRarityName(gear.getStrengthNeedGodStar(level))];
    return (
      gear.isLimitGodFireStrengthLv(level, godId) && lang('107312', gear.getStrengthNeedGodFireLv(level))
    );
  }

  private strengthened(slot: number) {
    // Read before _setEquips overwrites it with the new level; afterwards the two would be equal
    // and the rise would go untold.
    const resonance = this.m_old_resonanceLv;
    this._setEquips(this.m_selectSlot);
    // The player may look at another slot by now.
    if (slot === this.m_selectSlot) this._playStrengthAttrEff();
    // Resonance belongs to the whole hero, so this is told whichever slot is being looked at.
    if (this.m_old_resonanceLv > resonance)
      services.floatTip(lang('resonanceReached', this.m_old_resonanceLv));
  }

  private _playStrengthAttrEff() {
    playSound('strengthen2');
    // While the button is held, replies can come faster than the effects end; the old ones are
    // removed so they don't pile up.
    this.effects.clear();
    for (let row = 0; row < this.m_attr_num; row++)
      this.effects.play('UIEffect_equip_strengthen2', Sparkle.x, Sparkle.y + Sparkle.step * row);
  }

  private reset() {
    const god = GodDataCtrl.Instance.getGodPicByGodId(this.m_godId);
    // Without the hero's record there is nothing to work out a refund from. An empty refund gets a
    // prompt in place of the dialog.
    if (!god) return;
    const rewards = gear.getResetRewardsByGodPicInfo(god);
    if (rewards.length) openDialog(DialogWindowType.EquipResetStrengthDlg, [god.godId, rewards]);
    else PromptProtoMgr.ShowText(Prompt.nothingToReset);
  }
}

/** Buys on while the button is held, until that has to refuse or goes. */
function repeating(button: DisplayNode, terms: () => Offer): void {
  // Runs for the first press and for each repeat. The button is looked at again every time, since
  // a reply may have hidden it meanwhile; a refused offer ends the press as well.
  const step = () => {
    if (button.isShown) playButtonSound();
    if (!button.isShown || !takeUp(terms)) press.stop();
  };
  // step refers to press, which is set only here, so it must not run before the constructor has
  // returned.
  const press = new LongPressEvent(button, Hold.interval, Hold.delay, step, step);
  addButtonEffects(button);
  drawOffer(button, terms);
}
