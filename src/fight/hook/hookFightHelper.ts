/*
 * Gathers what the idle fight and its boss rounds share: which monster kinds a stage needs, how
 * the own team is restored, which gods the boss troops hold, and whether level and waiting time
 * allow the boss. It keeps no state; everything is read from the given fight or from the services.
 * The two checks can stay silent, for callers that only want the answer.
 */
import { D3Cfg } from '../../d3/core/d3Cfg';
import type { Stage } from '../../data/config/campaignTables';
import { groupTextOf } from '../../data/config/monsterGroups';
import { q_monster_model } from '../../data/config/monsterTables';
import type { GodWarChooseData } from '../../data/gods/godWarChooseData';
import { AssistKey } from '../../data/nodes/gods/assisGodsDataNode';
import { warpChooseGodInfos } from '../../data/troops/fightingGods';
import { TroopGroup } from '../../data/troops/troopIndex';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import type { BaseFight } from '../base/baseFight';
import { TEAM_MY } from '../constants';
import { DEAD_TOO } from '../field/whoCounts';
import type { MonsterRow } from '../fighter/fighterIdentity';
import type { Player3D } from '../fighter/player3D';
import { InjureAdapter } from '../rules/damage/injureAdapter';
import { handleSingleGodDisplayEffect } from '../rules/util/effects';
import { configToList, tMonInfoToMap } from '../zone/monsterTexts';
import type { HookFight } from './hookFight';

/** The troops that fight a boss, in the order of the rounds. */
export const BOSS_TROOPS = TroopGroup.hookBoss;

/**
 * The fallen are included, since recoverHp has to find them to revive them.
 */
const wholeTeam = (fight: BaseFight) => fight.field.getPlayerManager().getAllTeamPlayer(TEAM_MY, DEAD_TOO);

export class HookFightHelper {
  /** Every kind of the stage and of its boss, once. */
  static getAllMonsterCfg(fight: HookFight): MonsterRow[] {
    const ids = new Set<number>();
    HookFightHelper.collectMonsterID(ids, fight.campaign.m_config?.q_mon_info);
    // The boss config is unset until the server has named one, so a list taken earlier lacks the
    // boss's kinds.
    HookFightHelper.collectMonsterID(ids, fight.campaign.m_bossConfig?.q_mon_info);
    // An id without a row in the table is dropped, not kept as a gap.
    return [...ids].flatMap(id => q_monster_model.find(id) ?? []);
  }

  static collectMonsterID(ids: Set<number>, monsterInfo: string | undefined) {
    for (const entry of tMonInfoToMap(monsterInfo).values()) {
      for (const id of configToList(groupTextOf(entry))) ids.add(id);
    }
  }

  static recoverHp(fight: BaseFight) {
    for (const god of wholeTeam(fight)) {
      // Filling up the health is for the living; the dead go through revive, which also shows them
      // again where they stand.
      if (god.isDie()) HookFightHelper.revive(god);
      else god.health.setHp(god.health.getHpMax());
    }
  }

  static revive(god: Player3D) {
    InjureAdapter.reliveTarget(god, god);
    handleSingleGodDisplayEffect(god, god.getFight(), god.getX(), god.getZ(), false);
  }

  static resetSp(fight: BaseFight) {
    for (const god of wholeTeam(fight)) god.anger.setSp(0);
  }

  /** Friends of the guild may stand among them. */
  static get3TeamGod(): GodWarChooseData[][] {
    // The outer list keeps the order of BOSS_TROOPS, so index 0 is the troop of the first round.
    return BOSS_TROOPS.map(troop =>
      warpChooseGodInfos(services.data.WarTeamData.getWarTeam(troop), AssistKey.mercenary),
    );
  }

  static checkCharLevel(stage: Pick<Stage, 'q_stageId'>, showTip = true): boolean {
    const limit = D3Cfg.getLimitLv(stage);
    // The limit itself is enough: with a limit of 30, level 30 passes, while level 29 gets the tip
    // with 30 in it. _checkCanFightBoss asks this before checkBossTime and stops at the first
    // refusal, so the player sees one tip, not two.
    if (services.data.CharactorInfo.level >= limit) return true;
    if (showTip) services.floatTip(lang('zz102', limit));
    return false;
  }

  static checkBossTime(showTip = true): boolean {
    const seconds = services.data.ExpeditonNode.NeextFightCDTime;
    // Zero or less means that no wait is left; with 12 the tip names 12 and the boss is refused.
    if (seconds <= 0) return true;
    if (showTip) services.floatTip(lang('zz101', seconds));
    return false;
  }
}
