/*
 * Presents one campaign stage, which arrives through `args`. Labels, row renderers and taps are
 * set once in `initLogic`; `refresh` then supplies the stage's players, drops, enemy teams and
 * name, and finally the state of the button. Opening the window asks for the chapter's players if
 * the node does not know them yet, and `refresh` also listens to the expedition signal, so it can
 * run several times for one opening. Enemy teams pass from the build table through `teamsOf` into
 * `drawTeam`, which draws their monsters.
 */
import { fights } from '../../../core/fights';
import { CutName } from '../../../core/playerName';
import { chapterOf, nameOfStage, type Stage } from '../../../data/config/campaignTables';
import { DropOutManager } from '../../../data/config/copies/dropOutManager';
import { monstersOf } from '../../../data/config/copyAllProtoManager';
import { q_expedition_mon_build } from '../../../data/config/monsterTables';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { cfg } from '../../../framework/cfg';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import type { View as ViewOf } from '../../../platform/kit/package';
import type { ScenceRoleInfo } from '../../../protocol/roleRecords';
import { dialog } from '../../framework/dialog';
import { ItemClick } from '../../framework/icons/clicks';
import { godItemUInil, monsterHead } from '../../framework/icons/heroIcon';
import { itemUI } from '../../framework/icons/itemIcon';
import { itemRoleHead } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { linkToHookFight } from '../../framework/utils/links';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import { SortItems } from '../../framework/utils/rewards';
import { RewardListRollCtrl } from '../../framework/widgets/rewardListRollCtrl';
import { PageSelectMap } from '../../packages/PageSelectMap';

const View = layout(PageSelectMap, 'StageWindow', {
  frame: 'm_n0',
  picture: 'm_n4',
  players: 'm_n6',
  drops: 'm_n7',
  teams: 'm_n8',
  button: 'm_n9',
  name: 'm_n10',
  heading: 'm_n11',
  dropsHeading: 'm_n12',
  playersHeading: 'm_n13',
  teamsHeading: 'm_n14',
  nobody: 'm_n15',
});
type Views = (typeof PageSelectMap)['components'];

interface Team {
  group: number;
  level: number;
  fireLevel: number;
}

const STAGE_PASSED = 102029;
const FROM_MAP = 4;
/** By place; the gap behind the second parts the front row from the back row. */
const CELL_WIDTHS = [120, 140, 120, 120, 120];

/** What a stage holds: the players there, what its idle fight drops, and its enemies. */
export class MapInfoWindow extends dialog(View) {
  override initLogic() {
    const { ui } = this;
    ui.heading.text = lang('1701');
    ui.dropsHeading.text = lang('passreward');
    ui.playersHeading.text = lang('1703');
    ui.teamsHeading.text = lang('enemytroop');
    ui.picture.url = 'res/map/map_bg1.jpg';
    ui.frame.m_title.text = '';
    ui.players.rows<ScenceRoleInfo>((player, row) => this.drawPlayer(player, row));
    ui.drops.rows<readonly number[]>(([itemId], icon) => itemUI(icon, itemId, { click: ItemClick.tips }));
    // The count is read while a row is drawn, not here at setup, when the list has no teams yet.
    ui.teams.rows<Team>((team, row, index) => drawTeam(team, row, index, ui.teams.numItems));
    this.click(ui.button, () => {
      // The link is followed before the challenge is made. With no fight centre or hook fight at
      // that moment, the second call is skipped without an error.
      linkToHookFight();
      fights.center?.hookFight?.challengeBoss();
    });
    this.listen(services.data.onExpedition, this.refresh);
  }

  override onDisplay() {
    const chapter = chapterOf((this.args as Stage).q_stageId);
    const { ExpeditonNode: node } = services.data;
    // A chapter whose players are already known is not asked for again, so opening several of its
    // stages costs no further requests.
    if (!node.knowsPlayersOf(chapter)) node.ReqChpaterPassInfo(chapter);
  }

  override refresh() {
    const { q_stageId, q_hookItemDrop } = this.args as Stage;
    const { players, nobody, name, drops, teams } = this.ui;
    const node = services.data.ExpeditonNode;
    const chapter = chapterOf(q_stageId);
    // The spread gives the list an array of its own, apart from the one the node hands out.
    players.items = [...node.GetPlayerInfos(chapter, q_stageId)];
    // An empty list has two meanings: the players are not known yet, or nobody stands here. The
    // message appears only in the second case, and it relies on `players.items` having been set
    // just before.
    nobody.text = players.numItems || !node.knowsPlayersOf(chapter) ? '' : lang('1708');
    name.text = `${node.getMapName(chapter)} ${nameOfStage(q_stageId)}`;

    drops.items = SortItems(DropOutManager.Instance.getDropShow(q_hookItemDrop));
    // The list is registered under this window, the same key with which `onRemove` takes it out
    // again. A stage without drops registers nothing.
    if (drops.numItems) RewardListRollCtrl.Inst.addList(this, drops);

    teams.items = teamsOf(q_stageId);
    this.setButton(q_stageId);
  }

  private setButton(stageId: number) {
    const { button } = this.ui;
    const campaign = services.data.ExpeditonNode;
    const next = campaign.m_expedition_stage;
    // Must come first, since the title and the colour below both read it. While the next stage is
    // unknown the comparison is with undefined, so the button stays untouchable and grey.
    button.touchable = stageId === next?.q_stageId;
    // A stage already won gets its text even while the next stage is unknown. Otherwise, with 12
    // as the next stage, stage 12 offers the fight in gold and stage 13 shows the text 1711 in
    // grey.
    if (campaign.hasWon(stageId)) button.title = PromptProtoMgr.Instance.wrapText(STAGE_PASSED);
    else if (!next)
      button.title = ''; // the server has yet to tell
    else button.title = lang(button.touchable ? 'fight' : '1711');
    button.m_color.selectedPage = button.touchable ? 'gold' : 'grey';
  }

  private drawPlayer(player: ScenceRoleInfo, row: ViewOf<Views['StagePlayer']>) {
    itemRoleHead(row.m_n0, {
      avatar: player.avatarMId,
      avatarFrame: player.avatarFMId,
      vipLv: player.vip,
      vipShowState: player.vipShowState,
    });
    row.m_name.text = CutName(player.roleName);
    this.click(row, () => CheckPlayer(player.roleId, FROM_MAP));
  }

  override onRemove() {
    RewardListRollCtrl.Inst.remove(this);
  }
}

function teamsOf(stageId: number): Team[] {
  const build = q_expedition_mon_build.find(stageId);
  // A stage without a row in the build table has no teams, and the list stays empty.
  if (!build) return [];
  // Only the first number of a pair is used, as the group. The levels belong to the stage: pairs
  // [7, 1] and [9, 1] with a shown level of 50 give two teams, both of level 50.
  return numberPairs(build.q_mon_info).map(([group]) => ({
    group,
    level: build.q_show_lv,
    fireLevel: build.q_god_fire_lv,
  }));
}

function drawTeam(
  { group, level, fireLevel }: Team,
  row: ViewOf<Views['EnemyTeam']>,
  index: number,
  count: number,
) {
  // The line parts a team from the next, so the last row has none: of three teams, rows 0 and 1
  // show it.
  row.m_line.visible = index < count - 1;
  row.m_team.fontSize = ['it', 'ko'].includes(String(cfg.language)) ? 20 : 24;
  row.m_team.text = lang('115055', index + 1);
  const monsters = monstersOf(group);
  // The items of this list are the widths, and the place of a cell picks its monster. There are
  // thus five cells for any team: with three monsters, places 3 and 4 find nothing, count as 0 and
  // get the empty look, just as a 0 within the team does.
  row.m_enemys.rows<number>((width, cell, place) => {
    const monster = monsters[place] ?? 0;
    cell.width = width;
    if (monster > 0) monsterHead(cell.m_icon, monster, level, true, fireLevel);
    else godItemUInil(cell.m_icon);
  });
  row.m_enemys.items = CELL_WIDTHS;
}
