/*
 * Sets the enemy troops of a boss stage beside the player's own, lets him exchange or edit his
 * troops, and starts the fight. A refresh reads both sides anew from the shared data. Editing
 * begins with a request whose reply opens the selection page, and once the troops are saved the
 * fight follows without another tap. An empty troop leads back to editing instead. While
 * replyGuard waits, taps and exchanges are refused, so that no second step starts on top of the
 * first.
 */
import { ResPath } from '../../../core/resPath';
import { tutorial } from '../../../core/tutorial';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { q_monster_model } from '../../../data/config/monsterTables';
import { type EnemyTeams, SelectGodPageParam } from '../../../data/troops/selectGodPageParam';
import { OpeningType } from '../../../data/troops/selectGodParam';
import { TROOP_SIZE, TroopGroup } from '../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { lang } from '../../../framework/utils/lang';
import { LvStr } from '../../../framework/utils/text';
import type { View as ViewOf } from '../../../platform/kit/package';
import { ReqJoinExpedFBMsg } from '../../../protocol/expedition';
import { ResZoneFightSelectorMsg } from '../../../protocol/troops';
import { drawGod, drawSlots } from '../../common/godIcons';
import { exchanged, OwnTroops } from '../../common/ownTroops/ownTroops';
import { dialog } from '../../framework/dialog';
import { monsterHead } from '../../framework/icons/heroIcon';
import { Overlay } from '../../framework/icons/overlay';
import { itemRoleHead, itemRoleHeadnil, setGMIcon, setGuildItem } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { getEnemyInfo } from '../../main/hook/enemyTeam';
import { PageWarTeam } from '../../packages/PageWarTeam';
import { type BossTeam, enemyTeams, hasEmptyTroop, nextStageId, ownTroops, usedTroops } from './bossTeams';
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
type Row = ViewOf<(typeof PageWarTeam)['components']['BossTeamRow']>;

const DRAG_DISTANCE = 60;
const EDITING_GUIDE = 200019;

/** Before a boss who takes several troops: who meets whom. Its callback enters the fight, which closes it. */
export class HookBossTeamDialog extends dialog(View) {
  /**
   * Set in initLogic, hence the `!`; refresh must not run before that.
   */
  private troops!: OwnTroops<Row>;

  override initLogic(): void {
    const { backdrop, enemyRows, ownRows, close, edit, fight } = this.ui;
    backdrop.url = `${ResPath.CommonUIPath}buzhen_vsdi.png`;
    close.title = lang('back');
    edit.title = lang('109032');
    fight.title = lang('atkfight_1');
    this.ui.tip.text = lang('101037');
    // The right side of `||` runs only while no reply is awaited.
    this.click(edit, () => this.replyGuard.waits || this.editTeamClick(0));
    this.click(fight, () => this.replyGuard.waits || this.fightClick());
    enemyRows.rows<BossTeam>(drawEnemies);
    this.troops = new OwnTroops(ownRows, {
      distance: DRAG_DISTANCE,
      troops: ownTroops,
      // The power is worked out for this one troop, not for the whole group.
      drawRow: (row, troop, position) =>
        headRow(row, position, services.data.WarTeamData.getTeamPower([troop], CopyTypeName.copyExped)),
      // The list reports a position, while tapOnTroop wants a troop index, so ownTroops must still
      // be in the order in which the rows were drawn.
      onSlot: position => this.tapOnTroop(ownTroops()[position]),
      mayExchange: () => !this.replyGuard.waits,
      exchange: (a, b) => this.exchange(a, b),
    });
    // A login tells of the stage after the troops.
    this.listen(services.data.ExpeditonNode.updateNotify, this.refresh);
  }

  override refresh(): void {
    const enemies = enemyTeams();
    this.showEnemy(enemies[0]);
    this.showPlayer();
    this.ui.enemyRows.items = enemies;
    this.troops.draw();
  }

  /**
   * The first enemy troop stands for the boss. Without one, the name and the level are emptied.
   */
  private showEnemy(first: BossTeam | undefined): void {
    const { m_n1: head, m_name, m_level, m_office, m_guild } = this.ui.enemy;
    // Slots can be empty, so the leader is the first god who is there, not the one in slot 0.
    const leader = first?.gods.find(Boolean);
    const model = leader && q_monster_model.find(leader.modelId);
    itemRoleHeadnil(head);
    if (model) head.m_icon.url = ResPath.getBossIcon(model.q_faceid);
    m_name.text = model?.q_name ?? '';
    m_level.text = leader ? LvStr + leader.level : '';
    m_office.visible = m_guild.visible = false;
  }

  private showPlayer(): void {
    const { m_n1: head, m_name, m_level, m_office, m_guild } = this.ui.own;
    const player = services.data.CharactorInfo;
    m_name.text = player.name;
    m_level.text = LvStr + player.level;
    setGMIcon(m_office, player.guanzhiLv);
    setGuildItem(m_guild, player.guildName, player.badgeQid);
    itemRoleHead(head, player);
  }

  private tapOnTroop(troop: number): void {
    if (this.replyGuard.waits) return;
    this.playBtnSound();
    // editTeamClick goes by the position within the group, not by the troop index.
    this.editTeamClick(TroopGroup.hookBoss.indexOf(troop));
  }

  /**
   * The selection page is opened with the selector from the reply, so the join request has to go
   * first. `index` is added to that selector. An answer is saved only if it is a Map of troops;
   * any other answer sends nothing.
   */
  private editTeamClick(index: number): void {
    const troops = WarTeamMsg.Instance;
    const join = new ReqJoinExpedFBMsg({ nStageId: nextStageId(), fightType: 0 });
    // Handed to the save request as its callback: it closes the selection page and goes on to the
    // fight.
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

  /**
   * With an empty troop the editor opens at position 0 and no fight starts. Since `saved` ends
   * here as well, saving while a troop is still empty opens the editor again.
   */
  private fightClick(): void {
    if (hasEmptyTroop()) {
      this.editTeamClick(0);
      return;
    }
    // The server lets the player in first, and then takes his troops.
    this.replyGuard.begin();
    this.callback?.();
  }

  private exchange(a: number, b: number): void {
    this.playBtnSound();
    // An exchange is refused with a tip while a troop is empty, and nothing is sent.
    if (hasEmptyTroop()) {
      tip('109022');
      return;
    }
    const troops = WarTeamMsg.Instance;
    // The request covers the used troops together, not just the two. With troops 1, 2 and 3 in
    // use, exchanging 1 and 2 sends these two along with the unchanged 3.
    const others = usedTroops().filter(troop => troop !== a && troop !== b);
    const unchanged = troops.editsOf(new Map(others.map(troop => [troop, troops.troopToEdit(troop)])));
    troops.ReqEditGodTroopGroup([...exchanged(a, b), ...unchanged]);
  }
}

/**
 * Positions count from 0 and titles from 1, so position 0 is shown as 1. A missing power leaves
 * its text empty.
 */
function headRow({ m_title, m_power }: Row, position: number, power?: number): void {
  m_title.text = lang('115055', position + 1);
  m_power.m_num.text = String(power ?? '');
}

function drawEnemies({ gods, power }: BossTeam, row: Row, position: number): void {
  headRow(row, position, power);
  // Fills the list up to TROOP_SIZE with undefined, so that empty places are drawn as well. A
  // longer boss team keeps all its gods.
  const places = Array.from({ length: Math.max(gods.length, TROOP_SIZE) }, (_, place) => gods[place]);
  drawSlots(row.m_gods, places, ({ m_icon: icon }, god) => {
    if (god) monsterHead(icon, god.modelId, god.level, true, god.reincarnateLv);
    else drawGod(icon, god, Overlay.emptyHero);
  });
}

/**
 * getEnemyInfo is asked by position, but the result is keyed by troop id, so its positions have to
 * match the order of enemyTeams. A position without enemy info gets no entry.
 */
function enemiesByTroop(): EnemyTeams {
  const enemies: EnemyTeams = new Map();
  enemyTeams().forEach(({ troopId }, position) => {
    const enemy = getEnemyInfo(position);
    if (enemy) enemies.set(troopId, enemy);
  });
  return enemies;
}
