import { D3Const } from '../../d3/core/d3Const';
import { groupTextOf } from '../../data/config/monsterGroups';
import { q_monster_pos_cfg } from '../../data/config/monsterTables';
import { q_buffs } from '../../data/config/skillTables';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { clock } from '../../platform/clock';
import { ReqSglZoneFailMsg } from '../../protocol/zoneFight';
import type { Outcome } from '../base/fightEnding';
import { TEAM_MY } from '../constants';
import { MonsterPlacement } from '../field/monsterFactory';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import type { ShowRecord } from '../records';
import { Status706 } from '../rules/statuses/status706';
import { CopyFight } from '../zone/copyFight';
import { CopyUtil } from '../zone/copyUtil';
import { EndType } from '../zone/endRecord';
import { makeEnemy } from '../zone/enemyTeam';
import { configToList, getBossCfgFromIDList, tMonInfoToMap } from '../zone/monsterTexts';

/** A race against the clock in which only the damage to one boss counts. The client tells the server the sum. */
export abstract class DamageFight extends CopyFight {
  protected override readonly endsByDeaths = true;
  m_boss: Player3D | null = null;
  m_tempInjure = 0;
  m_end = false;

  /** Tells the server the sum, at the end. */
  protected abstract tellDamage(injuries: ShowRecord[]): void;

  protected makeBoss(monsterInfo: string | undefined, position: number | undefined) {
    this.keepsDamage();
    const round = tMonInfoToMap(monsterInfo).get(1);
    if (!round) return;
    const ids = configToList(groupTextOf(round));
    const row = getBossCfgFromIDList(ids);
    if (row) fightScreen.page.setEnemyName(row.q_name);
    const point = q_monster_pos_cfg.find(position);
    const boss = makeEnemy(this, ids[0], round.level, round.copyID, {
      isBoss: true,
      beginX: point?.q_pos_x ?? D3Const.ENEMY_BEGIN_X,
      beginZ: point?.q_pos_y ?? D3Const.ENEMY_BEGIN_Z,
      allNumber: 1,
      index: 1,
      randomType: MonsterPlacement.Spiral,
    });
    if (!boss) return;
    boss.look.getFootLight().showFootLightBoss();
    boss.mind.initLogicFSM();
    this.addPlayer(boss);
    this.m_boss = boss;
    CopyUtil.playBossComing();
    this.bars.setFightMaxHpCountByHp(boss.health.getHpMax());
    this.bars.setHpMaxTeam2(boss.health.getHpMax());
  }

  _handleBuffToBoss(buffs: readonly number[], boss: Player3D) {
    for (const id of buffs) {
      if (!q_buffs.find(id)) return;
      Status706.handleSingleBuffToTarget(id, boss, boss, boss);
    }
  }

  /** The boss's death ends nothing. */
  override outcome(): Outcome | undefined {
    return this.field.getPlayerManager().teamIDArray.includes(TEAM_MY) ? undefined : 'lost';
  }

  override onDecided(outcome: Outcome) {
    if (outcome !== 'lost') {
      this._toEndFight();
      return;
    }
    this.countdown.stopUILimitTime();
    MsgDispatcher.Instance.sendNetData(new ReqSglZoneFailMsg());
    // with the next frame: what the last god deals by his death still counts
    clock.once(1, this, this._toEndFight);
  }

  _toEndFight() {
    this.m_end = true;
    // while the boss still has his row
    const injuries = this.reports.buildInjureRecord();
    this.clearEnemies();
    this.sendEndRecord(EndType.other);
    this.sendFightEndCheckInfoOnCopy();
    this.tellDamage(injuries);
    this.countdown.stopUILimitTime();
    this.onFightOver();
  }

  override onDelete() {
    if (this.isDeleted) return;
    // if he has fallen, he is in no team any more
    this.m_boss?.onDelete();
    super.onDelete();
  }
}
