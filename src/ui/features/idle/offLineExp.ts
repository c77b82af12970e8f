/*
 * Reports the time away, the levels gained, the stage and the rewards from the offline data in the
 * shared services. Fixed texts, pictures and row drawers are set once, and each refresh then
 * writes the report into them. Whether the player is a VIP is asked anew at each use; it decides
 * if the extra coins look grey and if the way to the VIP page is offered.
 */
import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import {
  chapterOf,
  nameOfStage,
  q_expedition_main,
  q_expedition_stage,
} from '../../../data/config/campaignTables';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { PageUIType, VIP_TAB } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { toDateTime } from '../../../framework/utils/times';
import type { View as ViewOf } from '../../../platform/kit/package';
import { GREY } from '../../../platform/node';
import type { ItemCountPairFF } from '../../../protocol/itemRecords';
import { dialog } from '../../framework/dialog';
import { ItemClick } from '../../framework/icons/clicks';
import { showItem } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { openPage } from '../../framework/openPage';
import { CommonCom } from '../../packages/CommonCom';

const View = layout(CommonCom, 'OffLineExp', {
  picture: 'm_bg',
  mascot: 'm_miao',
  heading: 'm_title',
  timeLabel: 'm_t4',
  levelLabel: 'm_t2',
  stageLabel: 'm_t1',
  coinsLabel: 'm_t3',
  extraLabel: 'm_t5',
  itemsLabel: 'm_t6',
  tip: 'm_tip',
  time: 'm_time',
  oldLevel: 'm_level_1',
  arrow: 'm_arrow',
  newLevel: 'm_level_2',
  stage: 'm_map',
  coins: 'm_list_1',
  extra: 'm_list_2',
  items: 'm_list_3',
  noVipMark: 'm_wjh',
  toVip: 'm_bt_go',
  toVipText: 'm_go_font',
  close: 'm_button',
});
type CoinRow = ViewOf<(typeof CommonCom)['components']['OffLineCoin']>;

/** Reports what the idle fight has earned while the player was away. */
export class OffLineExp extends dialog(View) {
  override initLogic() {
    const { ui } = this;
    // Taken by position: the first entry of FileType serves the mascot, the second the background.
    const [png, jpg] = ResPath.FileType;
    ui.picture.url = `${ResPath.UIPath}lixian_bj${jpg}`;
    ui.mascot.url = `${ResPath.UIPath}lixian_xhh${png}`;
    // One language entry holds three texts in this order. The defaults leave a text empty if the
    // list is shorter.
    [ui.heading.text = '', ui.itemsLabel.text = '', ui.tip.text = ''] = langList('542');
    ui.stageLabel.text = lang('guaji_1');
    ui.coinsLabel.text = lang('guaji_2');
    // The reward dialog writes the time into this text; here it has a field of its own.
    ui.timeLabel.text = lang('44', '').trim();
    ui.extraLabel.text = lang('gjvipget_1');
    ui.toVipText.text = lang('guaji_6');
    ui.close.title = lang('sure');
    this.click(ui.toVip, () => {
      this.onHideSelf();
      openPage(PageUIType.vip, VIP_TAB);
    });
    ui.coins.rows<ItemCountPairFF>((coin, row) => drawCoin(coin, row, '#00FF00', false));
    // These are the additional VIP coins. Others see them too, but greyed.
    ui.extra.rows<ItemCountPairFF>((coin, row) => drawCoin(coin, row, '#FFFFFF', !isVip()));
    ui.items.rows<ItemCountPairFF>(({ itemId, itemCount }, icon) => {
      showItem(icon, itemId, itemCount, ItemClick.tipsAndWays);
    });
  }

  override refresh() {
    const report = services.data.OffLineData;
    // Without a report the dialog keeps what it showed before.
    if (!report) return;
    const { ui } = this;
    ui.time.text = toDateTime(report.offlineTime);
    // From level 30 to 31 both levels appear with the arrow between them. At an unchanged level
    // only the old one stays, under a different label.
    const hasRisen = report.NewLevel > report.oldLevel;
    ui.levelLabel.text = lang(hasRisen ? '46' : 'sameLevel');
    ui.arrow.visible = ui.newLevel.visible = hasRisen;
    ui.oldLevel.text = `${report.oldLevel}${lang('354')}`;
    ui.newLevel.text = `${report.NewLevel}${lang('354')}`;
    // For a stage or chapter that can't be found, the text already in the field remains.
    ui.stage.text = placeName(report.mainChapterId) ?? ui.stage.text;
    ui.coins.items = report.specialItems;
    ui.extra.items = report.specialVipAddItems;
    ui.items.items = report.receivedItems;
    // The mark, the button and its text go together: they need a player without VIP and payments
    // that are enabled.
    ui.noVipMark.visible = ui.toVip.visible = ui.toVipText.visible = !isVip() && GameConfig.ios_pay_enabled;
  }
}

/**
 * A function and not a constant, so that a VIP level gained later counts at the next drawing.
 */
const isVip = () => services.data.CharactorInfo.vipLv > 0;

function drawCoin({ itemId, itemCount }: ItemCountPairFF, row: CoinRow, color: string, isGrey: boolean) {
  row.m_icon.url = itemIconUrl(itemId);
  row.m_num.text = `+${itemCount}`;
  row.m_num.color = color;
  // Written in both cases, since a row that was grey may be drawn again in colour.
  row.saturation = isGrey ? GREY : 0;
}

/** The short name of a stage's chapter, and the stage's own. */
function placeName(stageId: number): string | undefined {
  // The chapter is looked up only once the stage is known to exist, because its id is derived from
  // the stage's.
  const name = q_expedition_stage.find(stageId) && q_expedition_main.find(chapterOf(stageId))?.q_name;
  // Keeps what follows the first dot: "Part 2· Forest" becomes "Forest", with the stage's name
  // joined on. Without a dot indexOf gives -1, so the slice starts at 0 and the whole name stays.
  return name === undefined
    ? undefined
    : name.slice(name.indexOf('·') + 1).trimStart() + nameOfStage(stageId);
}
