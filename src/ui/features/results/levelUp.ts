/*
 * Shows a risen level with the gifts of all levels gained, and a card for a function that has just
 * opened or comes next. The opening data fills levels and gifts at once, while the card waits for
 * the next frame and may be drawn again when a server message about functions arrives. Filling the
 * card also sizes the panel, places the tip and centres the window, so each change of the card
 * passes through the same steps. The id of the opened function lives in shared data, and closing
 * the window sets it back to 0.
 */
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { q_levelup_gift } from '../../../data/config/welfare/smallWelfareTables';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import type { Component } from '../../../platform/kit/component';
import { ResFuncAdvanceIdMsg, ResFuncOpenUpdateListMsg } from '../../../protocol/functionOpen';
import { dialog } from '../../framework/dialog';
import { itemUIType, showItem } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { getWaysIcon } from '../../framework/utils/itemTexts';
import { centreOnScreen } from '../../framework/utils/placing';
import { HappyGetKuang } from '../../framework/widgets/happyGetKuang';
import { RewardListRollCtrl } from '../../framework/widgets/rewardListRollCtrl';
import { CommonCom } from '../../packages/CommonCom';

const View = layout(CommonCom, 'LevelUpWindowCom', {
  panel: 'm_n0',
  ribbon: 'm_kuang',
  levels: 'm_levels',
  giftsTitle: 'm_title_1',
  gifts: 'm_list',
  card: 'm_funCom',
  cardKind: 'm_c1',
  tip: 'm_tip',
});

const LARGE_ICONS = [
  'zjm_icon_boss',
  'zjm_icon_gj',
  'zjm_icon_shendeng',
  'zjm_icon_shengyu',
  'zjm_icon_zhengzhan',
];
const LARGE_ICON_SCALE = 0.6;
const WITHOUT_NAME = 1;
const CardKind = { next: 0, opened: 1 } as const;
const MARGIN = 30;
/** More gifts than these drift through the window. */
const GIFTS_IN_VIEW = 5;

/** Shows a new level with its gifts, and the function that it opens or brings nearer. */
export class LevelUp extends dialog(View) {
  override readonly renewal = 'goesOn';
  private effect!: HappyGetKuang;
  private rewards: [item: number, count: number][] = [];

  override initLogic() {
    const { ribbon, giftsTitle, gifts, tip } = this.ui;
    this.effect = new HappyGetKuang(ribbon);
    this.effect.setTitle(lang('46'));
    giftsTitle.text = lang('jshdjl');
    this.closesAnywhere(tip);
    gifts.itemRenderer = (index, icon) => this.itemRenderHandler(index, icon);
    this.listen(ResFuncOpenUpdateListMsg, this.followFunctions);
    this.listen(ResFuncAdvanceIdMsg, this.followFunctions);
  }

  override onDisplay() {
    this.effect.playSoon();
  }

  override fill(newLevel: number | string) {
    const { levels, gifts, giftsTitle } = this.ui;
    const oldLevel = this.dataVO?.others;
    levels.m_oldlv.text = String(oldLevel);
    levels.m_newlv.text = String(newLevel);
    // The levels may come as text, so both are made numbers before the loop adds to them.
    // `itemRenderHandler` reads this array by index, so it has to be filled before `numItems` is
    // set.
    this.rewards = [...giftsBetween(Number(oldLevel), Number(newLevel))];
    gifts.numItems = this.rewards.length;
    gifts.fitToRows(GIFTS_IN_VIEW);
    RewardListRollCtrl.Inst.addList(gifts, gifts);
    gifts.x = (this.View!.width - gifts.width) / 2;
    giftsTitle.visible = this.rewards.length > 0;
    this.nextFrame(this.setFuncInfo);
  }

  itemRenderHandler(index: number, icon: Component) {
    const [item, count] = this.rewards[index];
    showItem(icon, item, count);
    itemUIType(icon, WITHOUT_NAME);
  }

  setFuncInfo() {
    const { card, cardKind, gifts, levels, panel, tip } = this.ui;
    const functions = services.data.FuncOpenData;
    // A function that has just opened goes before the announced one. An id of 0 stands for none.
    const hasOpened = functions.tempFuncId > 0;
    const id = hasOpened ? functions.tempFuncId : services.data.AdvanceId;
    const isShielded = functions.isZRShield && functions.zandroShieldIds.includes(id);
    // Without an id, or with a shielded one, there is no row, and the missing row is what hides
    // the card.
    const row = id > 0 && !isShielded ? functions.get_q_funcopen(id) : undefined;
    card.visible = !!row;
    // The panel ends MARGIN below the lowest part in view: the card, else the gifts, else the
    // levels. If that part has y 300 and height 100 and the panel starts at 50, the panel gets 300
    // + 100 + 30 - 50 = 380. It then ends at 430, and the tip starts at 460.
    const last = card.visible ? card : this.rewards.length ? gifts : levels;
    panel.height = last.y + last.height + MARGIN - panel.y;
    tip.y = panel.y + panel.height + MARGIN;
    this.resize();
    // The return comes only here because panel and tip need their places without a card too.
    if (!row) return;
    // Else a window of its own would tell the same once more.
    if (hasOpened) functions.newFunctions.forget(id);
    cardKind.selectedIndex = hasOpened ? CardKind.opened : CardKind.next;
    card.m_n1.url = getWaysIcon(row.q_noticeicon);
    card.m_n1.setScale(this.getScale(row.q_noticeicon));
    card.m_n2.text = lang(hasOpened ? '102180' : '102182');
    card.m_n3.text = getFuncName(id);
    card.m_n4.text = lang('funcopen_3', row.q_needlv);
    card.m_n4.visible = !hasOpened;
    card.m_n5.html = ModeTextProtoManager.Instance.get_q_funcopen_desc(row.q_open_descid, 1);
  }

  /** A slow line brings what the level opens after the level. What has opened stays in view, whatever comes next. */
  private followFunctions() {
    const { card, cardKind } = this.ui;
    const showsOpened = card.visible && cardKind.selectedIndex === CardKind.opened;
    if (!showsOpened || services.data.FuncOpenData.tempFuncId > 0) this.setFuncInfo();
  }

  getScale(iconName: string): number {
    return LARGE_ICONS.includes(iconName) ? LARGE_ICON_SCALE : 1;
  }

  override onResize() {
    this.resize();
  }

  resize() {
    const { View: view, ui } = this;
    // This is the middle between the top of the ribbon and the lower end of the tip. In a view
    // 1000 high with that middle at 400, the offset passed on is 500 - 400 = 100, which makes up
    // for content that sits above the view's own middle.
    const middle = (ui.ribbon.y + ui.tip.y + ui.tip.height) / 2;
    centreOnScreen(view!, 0, view!.height / 2 - middle);
  }

  override onRemove() {
    services.data.FuncOpenData.tempFuncId = 0;
    this.effect.clearEffect();
  }
}

/** Counts by item, in the order in which the levels bring them. */
function giftsBetween(oldLevel: number, newLevel: number): Map<number, number> {
  // A Map keeps the place of the first insertion, so an item that comes again only raises its
  // count. If level 11 brings 5 of an item and level 12 brings 3 more, one entry of 8 results.
  const gifts = new Map<number, number>();
  // The old level's own gifts are left out: from 10 to 12 the loop visits 11 and 12. If the old
  // level is no number, the comparison with NaN fails at once and there are no gifts.
  for (let level = oldLevel + 1; level <= newLevel; level++) {
    for (const [item, count = 0] of numberPairs(q_levelup_gift.find(level)?.q_reward)) {
      gifts.set(item, (gifts.get(item) ?? 0) + count);
    }
  }
  return gifts;
}
