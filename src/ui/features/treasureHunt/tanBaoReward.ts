/*
 * Shows the items that a hunt has won and offers to repeat it. `fill` stores the type and count of
 * the hunt, and the button for another sends them off as `MSG_ONE_MORE`. The window sends no hunt
 * itself: closing it and paying are left to whoever listens.
 */
import { playSound, SoundType } from '../../../core/soundType';
import { lang } from '../../../framework/utils/lang';
import type { ItemIdNum } from '../../../protocol/treasureHunt';
import type { RewardIcon } from '../../common/smallWindows/giftIcon';
import { dialog } from '../../framework/dialog';
import { itemUI, itemUICnt, itemUIType, roomForName } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { drawOffer } from '../../framework/offers';
import { clearListEffect, playListEffect } from '../../framework/utils/listPop';
import { HappyGetKuang } from '../../framework/widgets/happyGetKuang';
import { PageTanBao } from '../../packages/PageTanBao';
import { MSG_ONE_MORE, priceOf } from './parts';

const View = layout(PageTanBao, 'TanBaoReward', {
  banner: 'm_kuang',
  list: 'm_ls_item',
  ok: 'm_btn_ok',
  more: 'm_btn_more',
  closeHint: 'm_closeTip',
});

export interface TanBaoRewardArgs {
  type: number;
  count: number;
  items: readonly ItemIdNum[];
  /** The player has left the wheel, so there is no hunting again. */
  isLast?: boolean;
}

const WITH_NAME = 0;

/** What a hunt has brought. */
export class TanBaoReward extends dialog(View) {
  override readonly renewal = 'goesOn';

  static readonly MSG_ONE_MORE = MSG_ONE_MORE;
  private effect!: HappyGetKuang;
  /**
   * Replaced at each fill. The handlers are bound once and read it when they run, so they repeat
   * the latest hunt.
   */
  private hunt = { type: 0, count: 0 };

  override initLogic() {
    const { banner, list, ok, more, closeHint } = this.ui;
    this.closesAnywhere(closeHint);
    this.effect = new HappyGetKuang(banner);
    this.effect.setTitle(lang('gxhd'));
    list.rows<ItemIdNum>(({ itemId, num }, row) => {
      const icon = (row as RewardIcon).m_icon;
      roomForName(icon);
      itemUI(icon, itemId);
      itemUIType(icon, WITH_NAME);
      itemUICnt(icon, num, itemId);
    });
    this.clickSilently(ok, () => {
      playSound(SoundType.CLOSE);
      this.onHideSelf();
    });
    const again = () => this.MsgDispatcher.sendEvent(MSG_ONE_MORE, this.hunt);
    this.clickSilently(more, again);
    drawOffer(more, () => {
      const { type, count } = this.hunt;
      return { title: lang('661', count), costs: priceOf(type, count), does: again };
    });
  }

  /**
   * Without arguments the window shows no items, but still has the button for another hunt.
   */
  override fill(args: TanBaoRewardArgs | null = null) {
    const { type = 0, count = 0, items = [], isLast = false } = args ?? {};
    const { list, ok, more } = this.ui;
    this.hunt = { type, count };
    // Hidden before the new items go in, so that they are not seen ahead of the effect that brings
    // them up.
    list.visible = false;
    list.items = items;
    playListEffect(list);
    ok.title = lang('sure');
    more.visible = !isLast;
    // Alone it stands in the middle, else it mirrors its neighbour.
    ok.x = isLast ? (this.View!.width - ok.width) / 2 : this.View!.width - more.x - more.width;
    this.effect.playSoon();
  }

  override onRemove() {
    // Both effects are started by `fill` and must not outlast the window.
    this.effect.clearEffect();
    clearListEffect(this.ui.list);
  }
}
