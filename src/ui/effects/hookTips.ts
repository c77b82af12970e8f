/*
 * Works out what idle troops earn per minute in gold, experience and crystals at two stages, and
 * shows both amounts in a small tip. The rows of the tip are filled in the order of the item list,
 * and a timer takes it down after two seconds. One view is built on demand and used again for
 * later tips.
 */
import { DisplayLayerManager } from '../../core/displayLayerManager';
import { CRYSTAL, EXPERIENCE, GOLD } from '../../data/config/currencies';
import { earnedInMinute } from '../../data/config/idleIncome';
import { itemIconUrl } from '../../data/config/itemProtoManager';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import { clock } from '../../platform/clock';
import { createView } from '../../platform/kit/build';
import type { View } from '../../platform/kit/package';
import type { D3 } from '../packages/D3';

/** What idle troops gain of an item in a minute, with the player's VIP bonus: at the stage before, and now. */
export interface HookReward {
  itemId: number;
  amount: number;
  rate: number;
}

/**
 * The position here decides which row of the tip an item gets. The view has three rows, so a
 * fourth entry would find none.
 */
const GAINS = [GOLD, EXPERIENCE, CRYSTAL];
const SHOWN_FOR = 2000;
const PLACE = { x: 160, y: 330 };

export function getHookRewardPreview(stageA: number, stageB: number): HookReward[] {
  const { vipLv } = services.data.CharactorInfo;
  return GAINS.map(itemId => ({
    itemId,
    amount: earnedInMinute(itemId, stageA, vipLv),
    rate: earnedInMinute(itemId, stageB, vipLv),
  }));
}

/** Tells how much more the idle troops gain at a new stage. */
export class HookTips {
  private view: View<(typeof D3)['components']['HookTips']> | undefined;

  get isShown(): boolean {
    return !!this.view?.parent;
  }

  show(title: string, stageA: number, stageB: number): void {
    // If no view can be built, the field stays empty and the next call tries again.
    const view = (this.view ??= createView('D3', 'HookTips') as typeof this.view);
    if (!view) return;
    view.m_n1.text = title;
    view.m_period.text = lang('incomePerMinute');
    const rows = [view.m_n2, view.m_n3, view.m_n4];
    getHookRewardPreview(stageA, stageB).forEach(({ itemId, amount, rate }, at) => {
      rows[at].m_n0.url = itemIconUrl(itemId);
      rows[at].m_n1.text = String(amount);
      rows[at].m_n3.text = lang('eachMinute', rate);
    });
    view.setPosition(PLACE.x, PLACE.y);
    DisplayLayerManager.Instance.layer_word3D.add(view);
    view.transition('t1')?.play();
    clock.once(SHOWN_FOR, this, this.remove);
  }

  remove(): void {
    // An early removal also cancels the timer, which could otherwise take down a tip shown shortly
    // afterwards.
    clock.clear(this, this.remove);
    this.view?.removeSelf();
  }
}
