/*
 * Tells who stands on either side of a result, from the copy type and the data its mode has left.
 * `roleInfo` gives the first side and falls back to the player himself, `enemy` gives the second.
 * The daily copies name no opponent, so one is built from the strongest monster of their group.
 * Both may give undefined when the mode's data lacks the side.
 */
import { CopyAllProtoManager } from '../../../data/config/copyAllProtoManager';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { q_mgroup, q_monster_model } from '../../../data/config/monsterTables';
import { EnemyInfo } from '../../../data/enemyInfo';
import type { FightSide, ModeData } from '../../../data/replays/resultData';
import { services } from '../../../framework/services';
import { numberPairs } from '../../../framework/utils/text';
import { WarReportTroops } from '../../../protocol/crossGuildWar';
import { GodPictorialInfo } from '../../../protocol/godRecords';

// Who the two sides of a result are.

const MONSTERS = 1;
const DAILY = ['copyGold', 'copyEXP', 'copyWing', 'copyGem', 'copyArm'] as const;

const troops = ({ report }: ModeData) => (report instanceof WarReportTroops ? report : undefined);

export function roleInfo(copyType: number, others: ModeData): FightSide | undefined {
  if (copyType === CopyTypeName.copyGVG) return troops(others)?.troop1;
  if (copyType === CopyTypeName.copyPeakArena) return others.player1;
  if (copyType === CopyTypeName.ladderWar || copyType === CopyTypeName.superWar) return others.playerInfo;
  return services.data.CharactorInfo;
}

export function enemy(copyType: number, others: ModeData): FightSide | undefined {
  if (DAILY.some(flag => CopyTypeName[flag] === copyType)) return strongestOf(others.proto?.q_mon_info);
  if (copyType === CopyTypeName.copyGVG) return troops(others)?.troop2;
  if (copyType === CopyTypeName.copyPeakArena) return others.player2;
  return others.enemy;
}

export function monsterSide(modelId: number, level: number, fightPower = 0): EnemyInfo {
  const name = q_monster_model.find(modelId)?.q_name ?? '';
  const player = new GodPictorialInfo({ modelId, level, fightPower });
  return Object.assign(new EnemyInfo(), { type: MONSTERS, name, player });
}

/** Of "group,level,factor"; of equals the first. */
function strongestOf(monsters: string | undefined): EnemyInfo | undefined {
  // Reads just the first entry. The `= []` keeps an empty list from throwing and leaves the three
  // numbers undefined.
  const [[group, level, factor] = []] = numberPairs(monsters);
  let best: { modelId: number; power: number } | undefined;
  for (const [modelId] of numberPairs(q_mgroup.find(group)?.q_monGroup)) {
    const power = CopyAllProtoManager.getMonsterPower(modelId, level, factor);
    // Ids of 0 or less are passed over. With powers 500, 800 and 800 the second monster stays the
    // best, because the third is not greater.
    if (modelId > 0 && (!best || power > best.power)) best = { modelId, power };
  }
  return best && monsterSide(best.modelId, level, best.power);
}
