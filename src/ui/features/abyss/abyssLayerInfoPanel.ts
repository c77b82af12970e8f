/*
 * Shows one floor of the abyss: its recommended power, its rewards and the players on record for
 * passing it. `initLogic` sets the fixed texts, the row renderer and the listener once; `fill`
 * then draws what the tables know and asks the server for the records. The answer is read from the
 * abyss node, by zone and floor, not from the message itself. Until it comes, the list of passes
 * stays empty.
 */
import { GameConfig } from '../../../core/gameConfig';
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { AbyssProtoManager } from '../../../data/config/copies/abyssProtoManager';
import { AbyssText } from '../../../data/nodes/copies/abyssUtil';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { parseJson } from '../../../framework/utils/text';
import { secondToTimeStr } from '../../../framework/utils/times';
import { type AbyssRolePassMsgInfo, ResAbyssSglzonePassInfoMsg } from '../../../protocol/abyss';
import { drawRoleHead } from '../../common/players/roleHead';
import { onTap } from '../../framework/buttonEffects';
import { dialog } from '../../framework/dialog';
import { qqBlueIcon } from '../../framework/icons/avatars';
import { ItemClick } from '../../framework/icons/clicks';
import { showItem } from '../../framework/icons/itemIcon';
import { setGMIcon, setGuildItem } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import { RewardListRollCtrl } from '../../framework/widgets/rewardListRollCtrl';
import { PageAbyss } from '../../packages/PageAbyss';
import { type AbyssView, dropOf, getText } from './parts';

const View = layout(PageAbyss, 'AbyssLayerInfoPanel', {
  frame: 'm_n0',
  ok: 'm_n5',
  passes: 'm_n6',
  rewards: 'm_n8',
  floor: 'm_n9',
  powerLabel: 'm_n10',
  power: 'm_n11',
  passesLabel: 'm_n12',
  rewardsLabel: 'm_n13',
  noPasses: 'm_n14',
});

/**
 * The values of `infoFlg` that have an achievement to show; others get an empty text.
 */
const PassKind = { time: 0, power: 1 } as const;
const NAME_LENGTH = 6;
const FROM_ABYSS = 3;

/** A text of the game that holds a table, as JSON. */
const tableIn = (key: string) => parseJson<Record<number, string | undefined>>(lang(key)) ?? {};

/** What a floor gives, and who has passed it. */
export class AbyssLayerInfoPanel extends dialog(View) {
  /**
   * Looked up by a pass's `infoFlg`, and `relations` by its `relationFlg`. A text that yields no
   * table counts as an empty one, so the rows then go without icon or relation.
   */
  private readonly icons = tableIn('PageAbyssIcon');
  private readonly relations = tableIn('PageAbyssRelation');

  override initLogic() {
    this.ui.powerLabel.text = getText(AbyssText.recommended);
    this.ui.passesLabel.text = getText(AbyssText.passRecords);
    this.ui.ok.title = lang('sure');
    this.click(this.ui.ok, () => this.onHideSelf());
    this.ui.passes.rows<AbyssRolePassMsgInfo>((pass, row) => this.drawPass(pass, row));
    this.listen(ResAbyssSglzonePassInfoMsg, this.showPasses);
  }

  override fill(floor: number) {
    const abyss = services.data.AbyssNode;
    const tables = AbyssProtoManager.Instance;
    const { curZoneId: zoneId } = abyss;
    // With 10 floors passed, floor 11 is ahead and floor 10 is not. This decides both the label
    // and whether first-time rewards are listed.
    const isAhead = floor > abyss.Passedfloor;
    this.title = tables.get_q_element_cfg(zoneId)?.q_name;
    // The trim removes the space that is left over when the text before or after the number is
    // empty.
    this.ui.floor.text = [getText(AbyssText.beforeFloor), floor, getText(AbyssText.afterFloor)]
      .join(' ')
      .trim();
    this.ui.power.text = String(tables.getAbyssZoneProto(zoneId, floor)?.q_recommend_power ?? 0);
    this.ui.rewardsLabel.text = getText(isAhead ? AbyssText.rewardsAhead : AbyssText.rewardsPassed);
    this.showRewards(
      isAhead ? dropOf(tables.getFirstReward(zoneId, floor)) : [],
      dropOf(tables.getReward(zoneId, floor)),
    );
    // Empties what an earlier floor may have left, so its records don't stand under this floor's
    // title while the answer is on its way.
    this.ui.passes.items = [];
    this.ui.noPasses.text = '';
    abyss.ReqAbyssSglzonePassInfo(zoneId, floor);
  }

  private showRewards(first: readonly number[][], usual: readonly number[][]) {
    const { rewards } = this.ui;
    // Set anew with each filling, because the renderer compares against the `first` of this floor.
    rewards.rows<number[]>(([itemId, count], cell, index) => {
      showItem(cell.m_n0, itemId, count, ItemClick.tipsAndWays);
      // The first-time rewards lead the list, so the index tells them apart: with two of them and
      // three usual ones, cells 0 and 1 get the mark. It also needs `IS_CN_TW`.
      cell.m_n1.visible = cell.m_n2.visible = index < first.length && GameConfig.IS_CN_TW;
      cell.m_n2.text = lang('abyssFirst');
    });
    rewards.items = [...first, ...usual];
    RewardListRollCtrl.Inst.addList(this, rewards);
  }

  private showPasses() {
    const { RolePassInfos, curZoneId } = services.data.AbyssNode;
    // `args` is the floor that this dialog was opened for.
    const passes = RolePassInfos[curZoneId]?.[this.args];
    // The answer to another floor.
    if (!passes) return;
    // Higher `infoFlg` first, so a record by power (1) stands above one by time (0). `toSorted`
    // makes a copy and leaves the node's own list in its order.
    this.ui.passes.items = passes.toSorted((a, b) => b.infoFlg - a.infoFlg);
    this.ui.noPasses.text = passes.length ? '' : lang('3307');
  }

  private drawPass(
    { role, infoFlg, relationFlg, values }: AbyssRolePassMsgInfo,
    row: AbyssView<'PlayerChild'>,
  ) {
    const who = new RoleInfo(role);
    const icon = this.icons[infoFlg];
    row.m_n3.url = icon ? ResPath.sysUrl + icon : '';
    // The flag has two pages in use: 0 stays 0, and anything above 1 is shown as 1.
    row.m_flag.selectedIndex = Math.min(infoFlg, 1);
    drawRoleHead(row.m_n1, who);
    setGMIcon(row.m_n2, who.officeRank);
    qqBlueIcon(row.m_n8, who.isBlue, who.blueLv, who.superBlue, who.yearBlue);
    row.m_n5.text = CutName(who.name, false, NAME_LENGTH);
    // Only the first value is shown; a pass without values gets an empty text.
    row.m_n9.text = values.length ? achievement(infoFlg, values[0]) : '';
    setGuildItem(row.m_n4, CutName(who.guildName), who.guildBadge);
    row.m_n4.visible = !!who.guildName;
    row.m_n6.ubb = this.relations[relationFlg] ?? '';
    onTap(row.m_n1, () => CheckPlayer(who.id, FROM_ABYSS));
  }
}

function achievement(kind: number, value: string): string {
  // The value arrives as a string, for a time the number of seconds.
  if (kind === PassKind.time) return secondToTimeStr(Number(value));
  return kind === PassKind.power ? lang('abyssPassPower', value) : '';
}
