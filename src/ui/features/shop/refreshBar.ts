/*
 * Runs the strip below the goods: the text about the next refresh, the clock, and the button with
 * its caption. show takes a shop with its info and lays everything out, and clear drops the info
 * until the next answer. showTime draws only what changes with the time and can be called again by
 * itself. offer tells what a press on the button costs, asks and does.
 */
import { ResPath } from '../../../core/resPath';
import { DIAMONDS } from '../../../data/config/currencies';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import type { ShopRule } from '../../../data/config/shopProtoManager';
import type { ShopInfo } from '../../../data/nodes/money/shopDataNode';
import { diamondQuestion } from '../../../data/text/icons';
import { cfg } from '../../../framework/cfg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { rich, shortNumberByUnit, split } from '../../../framework/utils/text';
import { secondsUntil, toDateTime } from '../../../framework/utils/times';
import type { View } from '../../../platform/kit/package';
import type { Offer } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import { spendDiamondConfirm } from '../../framework/utils/confirmations';
import type { PageShop } from '../../packages/PageShop';
import { getShopRuleProto, ReqRefreshItemsMsg } from './shopUtils';

type ShopView = View<(typeof PageShop)['components']['Shop']>;

const textAboveButton = 20;
/** Of the ground, by what stands on it. */
const Height = { line: 64, button: 148, countdown: 190 } as const;
/**
 * A language that is not listed gets 22.
 */
const fontSizes: Readonly<Record<string, number>> = { pl: 18, fr: 20, cs: 20 };

/** Below the goods: when others come, and the button that brings them now. */
export class RefreshBar {
  private shop = 0;
  private info: ShopInfo | undefined;

  constructor(private readonly view: ShopView) {}

  /** Whether there is anything to show. */
  get isShown(): boolean {
    return this.view.m_freshBt.visible || this.view.m_FreshText.visible;
  }

  /** Until it is known what the shop offers, nothing can be paid for. */
  clear(): void {
    // Dropped before the call of showTime, which draws from it.
    this.info = undefined;
    this.view.m_freshBt.visible = false;
    this.showTime();
  }

  show(shop: number, info: ShopInfo): void {
    // Both are set first, because caption, rule and showTime read them from here.
    this.shop = shop;
    this.info = info;
    const { m_freshBt: button, m_FreshText: text } = this.view;
    button.m_n2.html = UBB2HTML(this.caption());
    button.visible = this.rule?.q_manual === 1 || !!info.exInfos;
    text.fontSize = fontSizes[cfg.language ?? ''] ?? 22;
    // Has to come before the layout: it decides whether the clock is visible, and its text gives
    // the height used for centring.
    this.showTime();
    const { m_freshBg: ground, m_clock: clock } = this.view;
    const height = clock.visible ? Height.countdown : button.visible ? Height.button : Height.line;
    // Keeps the bottom edge where it is. A ground at y 500 with height 148 that shrinks to 64
    // moves to 584 and still ends at 648. The old height is needed here, so the new one is set
    // afterwards.
    ground.setPosition(ground.x, ground.y + ground.height - height);
    ground.height = height;
    // Without a button the text is centred: one of height 30 on a ground of 64 starts 17 below its
    // top.
    text.y = ground.y + (button.visible ? textAboveButton : (height - text.height) / 2);
  }

  get secondsLeft(): number {
    const { refreshTime = 0n, exInfos } = this.info ?? {};
    // The time in exInfos goes before refreshTime, which counts only where the former is missing.
    return secondsUntil(exInfos?.refreshAddTimeTick ?? refreshTime);
  }

  showTime(): void {
    const { m_clock, m_time, m_FreshText: text } = this.view;
    const { exInfos } = this.info ?? {};
    const left = this.secondsLeft;
    // Only a shop with exInfos uses the clock. For others the text below holds the countdown
    // itself.
    m_clock.visible = m_time.visible = !!exInfos && left > 0;
    m_time.text = toDateTime(left);
    text.visible = !!exInfos || left > 0;
    text.html = UBB2HTML(
      exInfos
        ? `${lang('102097')} ${exInfos.useBuyCount}/${this.rule?.q_refresh_limit}`
        : `${lang('102098')} ${ResPath.clockURL}[color=#00FF00]${toDateTime(left)}[/color]`,
    );
  }

  private get rule() {
    return getShopRuleProto(this.shop);
  }

  private caption(): string {
    const { refreshCost = 0, exInfos } = this.info ?? {};
    // The rule holds two text keys with a comma between them. The first is used for free turns out
    // of a fixed number, shown like 2/3, and for a refresh with a price. The second stands alone
    // when there is neither.
    const [priced, free] = split(this.rule?.q_renew_desc, ',');
    if (exInfos?.leftFreeCount) return `${lang(priced)}（${exInfos.leftFreeCount}/${exInfos.freeCount}）`;
    return refreshCost > 0 ? lang(priced) + this.costIcon + shortNumberByUnit(refreshCost) : lang(free);
  }

  private get costIcon(): string {
    const { q_icon_id } = ItemProtoManager.Instance.getProto(this.rule?.q_cost_id ?? DIAMONDS);
    return `[img=40,40,0,middle]${ResPath.getGoodsIcon(q_icon_id)}[/img]`;
  }

  /** Other goods, now. */
  get offer(): Offer {
    const { rule, shop, info } = this;
    // Keeps the shop of this moment, so a question answered later still refreshes the shop that it
    // was about.
    const does = () => ReqRefreshItemsMsg(shop);
    if (!rule || !info) return { does() {} };
    const cost = services.data.ShopNode.getRefreshCost(shop);
    const { leftFreeCount = 0, useBuyCount = 0 } = info.exInfos ?? {};
    // A limit of 0 bounds nothing, and a free turn goes before the limit: with five of five used
    // and one free turn left, it is not over.
    const isOver = !leftFreeCount && rule.q_refresh_limit > 0 && useBuyCount >= rule.q_refresh_limit;
    return {
      whyNot: isOver && lang('noMoreToday'),
      costs: [{ id: rule.q_cost_id, num: cost }],
      priceField: this.view.m_freshBt.m_n2,
      question: this.questionOf(rule, cost),
      does,
    };
  }

  /**
   * A rule with q_manual_confirm opens a window of its own, other moneys than diamonds need no
   * question, and diamonds are confirmed with their cost.
   */
  private questionOf(rule: ShopRule, cost: number): Offer['question'] {
    if (rule.q_manual_confirm === 1) {
      const [priced, free] = split(rule.q_confirm_desc, ',');
      const msg = UBB2HTML(cost > 0 ? lang(priced, rich(this.costIcon), cost) : lang(free));
      // Takes no `yes`, because FreshPage sends the request itself.
      return () => openDialog(DialogWindowType.FreshPage, { shopId: this.shop, shopRule: rule, msg });
    }
    if (rule.q_cost_id !== DIAMONDS) return false;
    const key = split(rule.q_renew_desc, ',')[0] === 'refresh' ? '215009' : '215002';
    return yes => spendDiamondConfirm(cost, 'shopRefresh', yes, diamondQuestion(key, cost));
  }
}
