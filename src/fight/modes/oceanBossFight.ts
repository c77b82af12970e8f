/*
 * Runs a one-round fight against a boss that starts with the health left to it and reports what it
 * has at the end. setCopyInfo stores the rate, _refreshRound makes the boss and turns the rate
 * into health, and _uploadBossInjureOnEnd turns the health back into a rate for the server. The
 * two conversions have to mirror each other, or a boss would change between attempts without being
 * hit. m_boss stays null until the boss is made, and the later steps allow for that.
 */
import { askServer } from '../../core/orders';
import { D3Const } from '../../d3/core/d3Const';
import { groupTextOf } from '../../data/config/monsterGroups';
import { FULL_HP } from '../../data/nodes/voyage/sailRecords';
import { END_PANELS, type EndPanelMsg } from '../../data/zoneFights/endPanels';
import { H5Console } from '../../framework/h5Console';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { clock } from '../../platform/clock';
import { ReqUWBossSaveAbilityMsg, ReqUWBossWinFbMsg } from '../../protocol/voyage';
import { ReqSglZoneFailMsg, type ResSglZoneCountDownMsg } from '../../protocol/zoneFight';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { letAct } from '../entry/baseFightAdapter';
import { MakeMonsterParam, MonsterFactory, MonsterPlacement } from '../field/monsterFactory';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import type { ShowRecord } from '../records';
import { CopyUtil } from '../zone/copyUtil';
import { configToList, getBossCfgFromIDList, tMonInfoToMap } from '../zone/monsterTexts';
import { OneRoundFight } from './oneRoundFight';

export type OnOceanBossFinish = (zoneModelId: number, injuries: ShowRecord[], panel: EndPanelMsg) => void;

/** Makes up for what a computed part may lie below the one that was set. */
const INEXACT = 1 + 1e-12;

/** In parts of 10000, rounded down; but a living boss never has none. */
export function hpRateLeft(hp: number, maxHp: number): number {
  // A boss set to 7 parts may compute back as 6.999…, which would round down to 6 without the
  // factor. One health of 1000000 is 0.01 parts and is reported as 1, because 0 stands for a dead
  // boss.
  return hp > 0 ? Math.max(Math.floor(((hp * FULL_HP) / maxHp) * INEXACT), 1) : 0;
}

/** One attempt on a sea boss, whose wounds the server keeps for the next. */
export class OceanBossFight extends OneRoundFight {
  m_countDown!: ResSglZoneCountDownMsg;
  m_bossStr = '';
  m_hpRate = FULL_HP;
  m_boss: Player3D | null = null;
  private m_onFinish: OnOceanBossFinish | null = null;

  setCopyInfo(
    countDown: ResSglZoneCountDownMsg,
    bossText: string,
    hpRate: number | undefined,
    onFinish: OnOceanBossFinish,
  ) {
    this.m_countDown = countDown;
    this.m_bossStr = bossText;
    // With || both a missing rate and 0 become full health, so a boss can't start out dead.
    this.m_hpRate = hpRate || FULL_HP;
    this.m_onFinish = onFinish;
  }

  override beginFight() {
    CopyUtil.playBossComing();
    this.keepsDamage();
    this._refreshRound();
    this.bars.updateGodInfo(false);
    this.bars.startUpdateUIHp();
    this.countdown.beginUILimitTime(this.m_countDown.countDown);
    this.rules.m_cancelInitGodSkill = true;
    super.beginFight();
    fightScreen.page.dragonSkill.showAll();
    // Acting starts after a delay that belongs to this fight; onStandardInitFSM checks again
    // whether the fight has been decided by then.
    clock.once(D3Const.INIT_FSM_DELAY, this, this.onStandardInitFSM);
  }

  _refreshRound() {
    this.bars.countHpMaxTeam1();
    const round = tMonInfoToMap(this.m_bossStr).get(1);
    // Without a first round there is no boss; m_boss stays null and the fight still begins.
    if (!round) return;
    const ids = configToList(groupTextOf(round));
    const row = getBossCfgFromIDList(ids);
    if (row) fightScreen.page.setEnemyName(row.q_name);
    const boss = MonsterFactory.makeSingleMonster(
      new MakeMonsterParam(this, {
        monsterID: ids[0],
        monsterLevel: round.level,
        monsterCopyID: round.copyID,
        teamID: TEAM_ENEMY,
        isBoss: true,
        beginZ: D3Const.ENEMY_BEGIN_Z,
        index: 1,
        randomType: MonsterPlacement.Spiral,
      }),
    );
    if (!boss) return;
    boss.look.getFootLight().showFootLightBoss();
    this.addPlayer(boss);
    this.m_boss = boss;
    // A rate of 2500 gives a boss of 80000 health 20000 to begin with. The bars below get the full
    // maximum and not this value, so that the earlier wounds show as missing health.
    boss.health.setHp((boss.health.getHpMax() * this.m_hpRate) / FULL_HP);
    this.bars.setFightMaxHpCountByHp(boss.health.getHpMax());
    this.bars.setHpMaxTeam2(boss.health.getHpMax());
  }

  override onStandardInitFSM() {
    if (this.ending.isDecided) return;
    letAct([...this.fightersOf(TEAM_MY), ...(this.m_boss ? [this.m_boss] : [])]);
    this.openings.handleGodSkillAfterBeginFight();
  }

  protected finish(isWon: boolean) {
    // The upload reads the boss's health and builds the injury record, so it has to come before
    // the enemies are cleared.
    this._uploadBossInjureOnEnd(isWon);
    this.clearEnemies();
    this.onFightOver();
  }

  _uploadBossInjureOnEnd(isWon: boolean) {
    const boss = this.m_boss;
    // who leaves before the boss has come has done it no harm
    const hpRate = boss ? hpRateLeft(boss.health.getHp(), boss.health.getHpMax()) : this.m_hpRate;
    H5Console.log(`The sea boss is left with ${hpRate} of ${FULL_HP}`);
    // Built now and not in the closure, since finish clears the enemies right after this method
    // returns.
    const injuries = this.reports.buildInjureRecord();
    this.telling.tell(() => {
      // The boss's remaining health is sent ahead of the request that closes the attempt as won or
      // failed.
      MsgDispatcher.Instance.sendNetData(new ReqUWBossSaveAbilityMsg({ hpRate }));
      askServer(this, isWon ? new ReqUWBossWinFbMsg() : new ReqSglZoneFailMsg(), END_PANELS, panel =>
        this.m_onFinish?.(this.zoneModelId, injuries, panel),
      );
    });
  }

  override onDelete() {
    // Keeps a second call from deleting the boss again.
    if (this.isDeleted) return;
    // a fallen boss is in no team any more
    this.m_boss?.onDelete();
    super.onDelete();
  }
}
