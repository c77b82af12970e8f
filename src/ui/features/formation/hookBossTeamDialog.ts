import { ResPath } from '../../../core/resPath';
import { tutorial } from '../../../core/tutorial';
import { D3ProtoManager } from '../../../data/config/d3ProtoManager';
import { type EnemyTeams, SelectGodPageParam } from '../../../data/troops/selectGodPageParam';
import { OpeningType } from '../../../data/troops/selectGodParam';
import { TROOP_SIZE, TroopGroup } from '../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { lang } from '../../../framework/utils/lang';
import { LvStr } from '../../../framework/utils/text';
import { createView } from '../../../platform/kit/build';
import { ReqJoinExpedFBMsg } from '../../../protocol/expedition';
import {
  ResEditGodTroopGroupMsg,
  ResGodTroopEditHolyMsg,
  ResZoneFightSelectorMsg,
} from '../../../protocol/troops';
import { drawGod, slotWidth } from '../../common/godIcons';
import { dialog } from '../../framework/dialog';
import { setCellTap } from '../../framework/icons/clicks';
import { monsterHead } from '../../framework/icons/heroIcon';
import { Overlay } from '../../framework/icons/overlay';
import { itemRoleHead, itemRoleHeadnil, setGMIcon, setGuildItem } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { DragVertically, RowState } from '../../framework/widgets/dragVertically';
import { getEnemyInfo } from '../../main/hook/enemyTeam';
import { PageWarTeam } from '../../packages/PageWarTeam';
import { type BossTeam, enemyTeams, exchanged, hasEmptyTroop, nextStageId, ownTeams } from './bossTeams';
import { tip } from './choosing';

const View = layout(PageWarTeam, 'HookBossTeam', {
  backdrop: 'm_n0',
  enemy: 'm_n2',
  own: 'm_n3',
  enemyRows: 'm_n4',
  ownRows: 'm_n5',
  close: 'm_n6',
  edit: 'm_n7',
  fight: 'm_n8',
  tip: 'm_tip',
});
const createRow = () => createView(PageWarTeam, 'BossTeamRow');
type Row = ReturnType<typeof createRow>;

const ROW_GAP = 10;
const DRAG_DISTANCE = 60;
const HELD_ALPHA = 0.8;
const EDITING_GUIDE = 200019;
/** Should the fight not begin, the player may try again after this time. */
const ENTERING_MS = 3000;

/** Before a boss who takes several troops: who meets whom. Its callback enters the fight, which closes it. */
export class HookBossTeamDialog extends dialog(View) {
  private readonly rows = TroopGroup.hookBoss.map(createRow);
  private readonly drag = new DragVertically(this.rows);
  private teams: readonly BossTeam[] = [];
  private enterFightFlag = false;

  override initLogic(): void {
    const { backdrop, enemyRows, ownRows, close, edit, fight } = this.ui;
    backdrop.url = `${ResPath.CommonUIPath}buzhen_vsdi.png`;
    close.title = lang('back');
    edit.title = lang('109032');
    fight.title = lang('atkfight_1');
    this.ui.tip.text = lang('101037');
    this.click(edit, () => this.editTeamClick(0));
    this.click(fight, () => this.fightClick());
    enemyRows.rows<BossTeam>((team, row, position) => this.drawTeam(team, row, position));

    this.rows.forEach((row, i) => {
      ownRows.add(row).y = i * (row.height + ROW_GAP);
    });
    this.drag.setDistance(DRAG_DISTANCE);
    this.drag.onCanChange((from, to) => !this.locked && !!this.teams[from] && !!this.teams[to]);
    this.drag.onChange((from, to) => this.exchange(this.teams[from].troopId, this.teams[to].troopId));
    this.drag.addDragCb((state, index) => {
      this.rows[index].alpha = state === RowState.held ? HELD_ALPHA : 1;
    });
    this.listen(ResEditGodTroopGroupMsg, () => this.refresh());
    this.listen(ResGodTroopEditHolyMsg, () => this.refresh());
  }

  override onDisplay(): void {
    this.enterFightFlag = false;
    this.drag.addDragEvent();
  }

  override onRemove(): void {
    this.drag.removeDragEvent();
  }

  override refresh(): void {
    const enemies = enemyTeams();
    this.teams = ownTeams();
    this.showEnemy(enemies[0]);
    this.showPlayer();
    this.ui.enemyRows.items = enemies;
    this.rows.forEach((row, position) => {
      row.visible = position < this.teams.length;
      if (row.visible) this.drawTeam(this.teams[position], row, position);
    });
  }

  protected override get locked(): boolean {
    return this.enterFightFlag;
  }

  private showEnemy(first: BossTeam | undefined): void {
    const { m_n1: head, m_name, m_level, m_office, m_guild } = this.ui.enemy;
    const leader = first?.gods.find(Boolean);
    const model = leader && D3ProtoManager.Instance.getQMonsterModelProto(leader.modelId);
    itemRoleHeadnil(head);
    if (model) head.m_icon.url = ResPath.getBossIcon(model.q_faceid);
    m_name.text = model?.q_name ?? '';
    m_level.text = leader ? LvStr + leader.level : '';
    m_office.visible = m_guild.visible = false;
  }

  private showPlayer(): void {
    const { m_n1: head, m_name, m_level, m_office, m_guild } = this.ui.own;
    const { CharactorInfo: player, GuildNode } = services.data;
    const guild = GuildNode.getData().mGuildData?.simpleInfo;
    m_name.text = player.name;
    m_level.text = LvStr + player.level;
    setGMIcon(m_office, player.guanzhiLv);
    setGuildItem(m_guild, guild?.guildName, guild?.badgeQid);
    itemRoleHead(
      head,
      player.avatar,
      player.avatarFrame,
      player.titleId,
      player.level,
      player.vipLv,
      player.vipShowState,
    );
  }

  private drawTeam({ isOwn, gods, power }: BossTeam, row: Row, position: number): void {
    const { m_n1: strength, m_n2: list, m_n4: title } = row;
    title.text = lang('115055', position + 1);
    strength.m_num.text = String(power);
    list.itemRenderer = (slot, cell) => {
      const god = gods[slot];
      cell.width = slotWidth(slot);
      if (god && !isOwn) monsterHead(cell.m_icon, god.modelId, god.level, true, god.reincarnateLv);
      else drawGod(cell.m_icon, god, Overlay.emptyHero);
      setCellTap(cell, isOwn ? () => this.tapOnTeam(position) : undefined);
    };
    list.numItems = Math.max(gods.length, TROOP_SIZE);
    list.scrollPane.touch = gods.length > TROOP_SIZE;
  }

  private tapOnTeam(position: number): void {
    if (this.drag.isDraged || this.locked) return;
    this.playBtnSound();
    this.editTeamClick(TroopGroup.hookBoss.indexOf(this.teams[position].troopId));
  }

  private editTeamClick(index: number): void {
    const troops = WarTeamMsg.Instance;
    const join = new ReqJoinExpedFBMsg({ nStageId: nextStageId(), fightType: 0 });
    const saved = () => {
      this.sendUIMsg(UIMsgType.closeDialog, DialogWindowType.SelectGodPage);
      this.fightClick();
    };
    this.request(join, ResZoneFightSelectorMsg, selector => {
      tutorial.guide?.triggerGuideByCodeModel(EDITING_GUIDE);
      troops.OpenSelectGodPage(
        Object.assign(selector, { index }),
        join,
        answer => answer instanceof Map && troops.ReqEditGodTroopGroup(troops.editsOf(answer), saved, this),
        OpeningType.fight,
        SelectGodPageParam.buildHookBossMulTeam(enemiesByTroop()),
      );
    });
  }

  private fightClick(): void {
    if (hasEmptyTroop()) {
      this.editTeamClick(0);
      return;
    }
    this.enterFightFlag = true;
    this.later(ENTERING_MS, () => {
      this.enterFightFlag = false;
    });
    this.callback?.();
  }

  private exchange(a: number, b: number): void {
    this.playBtnSound();
    if (hasEmptyTroop()) tip('109022');
    else WarTeamMsg.Instance.ReqEditGodTroopGroup(exchanged(a, b));
  }
}

function enemiesByTroop(): EnemyTeams {
  const enemies: EnemyTeams = new Map();
  enemyTeams().forEach(({ troopId }, position) => {
    const enemy = getEnemyInfo(position);
    if (enemy) enemies.set(troopId, enemy);
  });
  return enemies;
}
