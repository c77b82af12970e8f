/*
 * Runs the tab on which a slot's attributes are charged and the slot breaks through once its
 * experience is full. `show` stores the hero and slot and redraws from them; the tags and
 * attribute cells call `choose`, which changes the target and shows again. A tap or hold on the
 * charge button ends in `ReqGodTalentFill`, which limits the pace, looks for refusals and costs,
 * and sends the request. The panel doesn't listen for the reply: its owner must call `show` with
 * the new talent, and `stop` when the panel goes away.
 */
import { tutorial } from '../../../core/tutorial';
import { attributeIcon } from '../../../data/config/gods/attributeTexts';
import { costsOf } from '../../../data/config/gods/costs';
import { PotenProtoMgr, q_talent_potential } from '../../../data/config/gods/potenProtoMgr';
import type { Property } from '../../../data/config/propertyTables';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import type { View } from '../../../platform/kit/package';
import { stopTweens, tween } from '../../../platform/tween';
import type { GodTalentBean } from '../../../protocol/godRecords';
import type { ResGodTalentFillMsg } from '../../../protocol/talent';
import { addButtonEffects } from '../../framework/buttonEffects';
import { setCellTap } from '../../framework/icons/clicks';
import { onOffer, takeUp } from '../../framework/offers';
import { LongPressEvent } from '../../framework/widgets/pressEvents';
import { PagePotential } from '../../packages/PagePotential';
import type { Click } from './potenMainDlg';
import { amountText, capOf, showCosts, type Views } from './slots';

/** What one charge raises, by the place of its tag. */
const Sub = { all: 0, chosen: 1 } as const;
const TAGS = ['potentialAll', 'potentialOne'];
const Prompt = {
  noneChosen: 233001,
  chosenIsCapped: 233002,
  expIsFull: 233004,
  allAreCapped: 233005,
} as const;
const ButtonStyle = { live: 2, disabled: 3 } as const;
const GUIDE_CODE = 200035;
/** Milliseconds that must lie between two charges. */
const reqDelay = 200;
/**
 * Shorter than `reqDelay`: the hold tries every 100 ms, and `ReqGodTalentFill` drops a try that
 * comes less than 200 ms after the last one it took.
 */
const HOLD_INTERVAL = 100;
const HOLD_START = 300;
/**
 * 200 - 100 gives 100 ms, so a bar can finish growing before the next charge may go out. The outer
 * `Math.max` keeps it at 100 if the delay is shortened.
 */
const BAR_TIME = Math.max(reqDelay - 100, 100);
const CRIT_PLACE = [162, -19] as const;

const protos = PotenProtoMgr.Instance;

/** The tab on which a slot is charged, and breaks through when it is full. */
export class ChargePanel {
  private godId = 0n;
  private talent: GodTalentBean | undefined;
  private sub: number = Sub.all;
  private selectId = 0;
  /**
   * So far back that the first charge never has to wait.
   */
  private reqTime = Number.NEGATIVE_INFINITY;
  /** Whether the bars grow to their values, as they do after a charge. */
  private doTween = false;
  private readonly hold: LongPressEvent;

  constructor(
    private readonly view: View<Views['ChargePanel']>,
    click: Click,
  ) {
    const { m_n0: tags, m_n1: attributes, m_n3: charge, m_n4: breakThrough } = view;
    tags.rows<string>((key, tag, sub) => {
      tag.title = lang(key);
      tag.m_select.selectedIndex = sub === this.sub ? 1 : 0;
      // The chosen attribute is kept, so going to all and back finds it again.
      click(tag, () => this.choose(sub, this.selectId));
    });
    attributes.rows<Property>((property, cell) => this.drawAttribute(property, cell));
    charge.title = lang('124033');
    addButtonEffects(charge);
    const once = () => this.ReqGodTalentFill();
    this.hold = new LongPressEvent(charge, HOLD_INTERVAL, HOLD_START, once, once);
    // The offer is a function because the price changes with the level, the tag and whether the
    // slot is full.
    onOffer(breakThrough, () => ({ costs: costsOf(this.price), does: () => this.breakThrough() }));
  }

  /** Who comes for another hero charges all attributes, until he chooses one. */
  begin(): void {
    Object.assign(this, { sub: Sub.all, selectId: 0 });
  }

  show(godId: bigint, talent: GodTalentBean, doTween = false): void {
    const { m_n0: tags, m_n1: attributes, m_n2: costs, m_n5: hint, m_type } = this.view;
    // Set first, because the row renderers read these fields when the lists below are filled.
    Object.assign(this, { godId, talent, doTween });
    tags.items = TAGS;
    attributes.items = protos.energyPropertes;
    m_type.selectedIndex = this.canTP ? 1 : 0;
    if (this.canTP) this.showBreakThrough(talent);
    else this.view.m_n3.m_redPoint.visible = this.hasChargePoint(talent);
    showCosts(costs, this.price);
    hint.text = lang(this.sub === Sub.chosen ? '124007' : '124006');
  }

  /** Tells over each raised attribute how many times a charge has counted. */
  showCrit({ attrs, crit }: ResGodTalentFillMsg): void {
    protos.energyPropertes.forEach(({ q_property_id }, index) => {
      // Rows follow the order of `energyPropertes`, as `show` fills the list from it, so the index
      // finds the attribute's cell.
      const cell = this.view.m_n1.rowOf(index);
      if (!cell || !attrs.some(({ mid }) => mid === q_property_id)) return;
      const label = cell.add(createView(PagePotential, 'CritCom'));
      label.setPosition(...CRIT_PLACE);
      label.m_n0.text = `x${crit}`;
      label.m_t0.play({ passes: true });
    });
  }

  stop(): void {
    this.hold.stop();
  }

  ReqGodTalentFill(): void {
    tutorial.guide?.triggerGuideByCodeModel(GUIDE_CODE);
    const { godId, talent } = this;
    if (!godId || !talent) return;
    if (clock.now - this.reqTime < reqDelay) return;
    // Stamped before the offer is taken up, so a refused try uses up the delay too.
    this.reqTime = clock.now;
    const isCharged = takeUp(() => ({
      whyNot: this.refusalOf(talent),
      costs: costsOf(this.price),
      does: () => services.data.potenNode.ReqGodTalentFill(godId, talent.slotId, this.chargedId),
    }));
    // Without this a held button would go on trying and run into the same refusal again and again.
    if (!isCharged) this.stop();
  }

  private get canTP(): boolean {
    return !!this.talent && services.data.potenNode.isExpMax(this.godId, this.talent.slotId);
  }

  /** 0 stands for all attributes. */
  private get chargedId(): number {
    return this.sub === Sub.chosen ? this.selectId : 0;
  }

  private get price(): string {
    const row = q_talent_potential.find(this.talent?.level);
    if (!row) return '';
    if (this.canTP) return row.q_advance;
    return this.sub === Sub.chosen ? row.q_charging2 : row.q_charging1;
  }

  /**
   * Gives the prompt that explains why no charge is possible, or undefined when one is. Full
   * experience comes first, since then no choice of attribute helps. Charging all is refused only
   * when every attribute is capped, so one that still has room is enough. A missing choice is
   * caught before its cap is asked for, as 0 is no attribute.
   */
  private refusalOf({ slotId }: GodTalentBean): number | undefined {
    const isCapped = (id: number) => services.data.potenNode.isAttrMaxLimit(this.godId, slotId, id);
    if (this.canTP) return Prompt.expIsFull;
    if (this.sub === Sub.all)
      return protos.energyPropertes.every(one => isCapped(one.q_property_id))
        ? Prompt.allAreCapped
        : undefined;
    if (!this.selectId) return Prompt.noneChosen;
    return isCapped(this.selectId) ? Prompt.chosenIsCapped : undefined;
  }

  private hasChargePoint({ slotId }: GodTalentBean): boolean {
    // With nothing chosen `chargedId` would be 0, which stands for all, and the red point would
    // speak for the wrong charge.
    if (this.sub === Sub.chosen && !this.selectId) return false;
    return services.data.potenNode.hasCNRp(this.godId, slotId, this.chargedId);
  }

  private showBreakThrough({ slotId, level }: GodTalentBean): void {
    const { potenNode } = services.data;
    const button = this.view.m_n4;
    const isMax = potenNode.isMaxLv(this.godId, level);
    // A hold may still be running when its last charge fills the experience.
    this.stop();
    button.touchable = !isMax;
    button.m_c1.selectedIndex = isMax ? ButtonStyle.disabled : ButtonStyle.live;
    button.title = lang(isMax ? '122006' : '124012');
    button.m_redPoint.visible = potenNode.hasTPRp(this.godId, slotId);
  }

  private breakThrough(): void {
    if (this.talent) services.data.potenNode.ReqGodTalentBreak(this.godId, this.talent.slotId);
  }

  private choose(sub: number, selectId: number): void {
    Object.assign(this, { sub, selectId });
    if (this.talent) this.show(this.godId, this.talent);
  }

  private drawAttribute(property: Property, cell: View<Views['Attribute']>): void {
    const id = property.q_property_id;
    const value = this.talent?.attrs.find(({ mid }) => mid === id)?.value ?? 0;
    const max = capOf(property, this.talent?.level ?? 0);
    cell.m_select.selectedIndex = id === this.chargedId ? 1 : 0;
    cell.m_n2.url = attributeIcon(property);
    cell.m_n5.text = property.q_property_name;
    setCellTap(cell, () => this.choose(Sub.chosen, id));

    const bar = cell.m_n4;
    const set = () => {
      bar.value = value;
      const amounts = max > 0 ? [value, max] : [value];
      bar.title = amounts.map(one => amountText(property, one)).join(property.q_isPercent ? ' / ' : '/');
    };
    bar.max = max;
    // A tween still under way would go on writing its old target over the new value.
    stopTweens(bar);
    // A bar grows only after a charge and only upwards: from 20 to 30 it takes `BAR_TIME`, while a
    // bar already at 30 or more is set at once, as when another slot is shown. The title is
    // written by `set`, so on a growing bar the numbers change at the end.
    if (!this.doTween || bar.value >= value) set();
    else {
      bar.m_t0.play();
      tween(bar, { value }, BAR_TIME, { complete: set });
    }
  }
}
