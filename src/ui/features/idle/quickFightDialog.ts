/*
 * Offers a quick fight and previews its gains. Each display asks the server for the current terms,
 * and the screen is redrawn when the shared quick fight node reports an update. The free and the
 * paid button share one offer, computed from the latest terms; a free fight is requested at once,
 * while a paid one passes through the purchase dialog. The preview is calculated here from the
 * player's stage, VIP level and the seconds offered.
 */
import { ResPath } from '../../../core/resPath';
import { D3Cfg } from '../../../d3/core/d3Cfg';
import { q_expedition_stage } from '../../../data/config/campaignTables';
import { DropOutManager } from '../../../data/config/copies/dropOutManager';
import { DIAMONDS, EXPEDITION_SCROLLS } from '../../../data/config/currencies';
import { vipBonus } from '../../../data/config/idleIncome';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import {
  ReqFastFightingInfoMsg,
  ReqFastFightingResultMsg,
  ResFastFightingInfoMsg,
} from '../../../protocol/fastFight';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import type { Offer } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import { OffLine } from '../../packages/OffLine';

const View = layout(OffLine, 'FastWar', {
  frame: 'm_frame',
  picture: 'm_picture',
  about: 'm_content',
  gains: 'm_list',
  left: 'm_count',
  free: 'm_free',
  paid: 'm_fight',
});

/**
 * These stand where an item id stands in a reward row, so the ordinary gains and the item drops
 * can share one list.
 */
const Gain = { gold: -1, experience: -4, heroExperience: -12 } as const;

/** Offers at once what hours of the idle fight would bring. The main page shows the result. */
export class QuickFightDialog extends dialog(View) {
  override initLogic() {
    const { picture, free, paid } = this.ui;
    this.title = lang('quickFight');
    picture.url = `${ResPath.UIPath}kuaisuzhandou_di.jpg`;
    free.title = lang('free');
    paid.m_icon.url = itemIconUrl(DIAMONDS);
    // The offer is passed as a function, so its price and remaining fights are read when it is
    // called and not when the dialog is built.
    for (const button of [free, paid]) this.offers(button, () => this.another);
    this.listen(services.data.QuickFightNode.updateNotify, this.refresh);
    // After a lost connection the stage is told anew.
    this.listen(services.data.onExpedition, this.showGains);
  }

  override onDisplay() {
    // Terms already known stay on show until an update arrives.
    this.MsgDispatcher.sendNetData(new ReqFastFightingInfoMsg());
  }

  override refresh() {
    const { about, left, free, paid } = this.ui;
    const info = services.data.QuickFight;
    // The time is in seconds and the text takes whole minutes: 7200 gives 120.
    about.html = info ? UBB2HTML(lang('quickFightAbout', Math.floor(info.initialTime / 60))) : '';
    this.showGains();
    left.text = info ? lang('quickFightsLeft', info.remainingTimes) : '';
    // A price of 0 shows only the free button, and 50 only the paid one, titled 50. Before the
    // terms are known both are hidden, since undefined isn't 0.
    free.visible = info?.diamondRequired === 0;
    paid.visible = !!info && !free.visible;
    paid.title = String(info?.diamondRequired ?? '');
  }

  private showGains() {
    rollRewards(this.ui.gains, gainsIn(services.data.QuickFight?.initialTime ?? 0));
  }

  /**
   * Unknown terms count as no fights left, so the offer then carries the reason for a refusal. The
   * price falls back to 0 in that case.
   */
  private get another(): Offer {
    const { remainingTimes = 0, diamondRequired: num = 0 } = services.data.QuickFight ?? {};
    return {
      told: ResFastFightingInfoMsg,
      since: services.data.QuickFightNode.foughtAt,
      whyNot: !remainingTimes && lang('noQuickFights'),
      costs: [{ id: DIAMONDS, num }],
      does: () => {
        // The purchase dialog sends the request itself after the player agrees, so nothing is sent
        // here for a paid fight.
        if (num > 0) openDialog(DialogWindowType.QuickFightBuy, num, { isModal: true });
        else this.MsgDispatcher.sendNetData(new ReqFastFightingResultMsg());
      },
    };
  }
}

/** What the player's stage earns in so many seconds, and without a count what it may drop. */
function gainsIn(seconds: number): number[][] {
  // Without a known stage the list of gains is empty.
  const stage = q_expedition_stage.find(services.data.ExpeditonNode.HookStageId);
  if (!stage) return [];
  // Only full periods count: 7200 seconds at 5 seconds each are 1440. The fallback to 1 prevents a
  // division by zero.
  const periods = Math.floor(seconds / (D3Cfg.getHookPerSe() || 1));
  // Rounded down once, after the bonus: 3 a period over 1440 periods with a bonus of 1.5 gives
  // 6480.
  const earned = (each: number) => Math.floor(each * periods * vipBonus(services.data.CharactorInfo.vipLv));
  // Capped by the room left for scrolls; at 0 the scrolls are left out of the list below.
  const scrolls = Math.min(stage.q_hookFarWar * periods, services.data.MainData.expeditionRoom);
  return [
    [Gain.gold, earned(stage.q_hookGold)],
    [Gain.experience, earned(stage.q_hookExp)],
    [Gain.heroExperience, earned(stage.q_hookGodExp)],
    ...(scrolls ? [[EXPEDITION_SCROLLS, scrolls]] : []),
    ...DropOutManager.Instance.getDropShow(stage.q_hookItemDrop).map(([itemId]) => [itemId, 0]),
  ];
}
