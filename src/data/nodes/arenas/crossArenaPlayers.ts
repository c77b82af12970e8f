/*
 * Builds the opponents of the cross arena in the shape of the server's own messages, so that
 * windows can treat them alike. A robot is put together from table rows, troop by troop, with its
 * power summed from the places. The opponent of a finished fight is read from the end panel's key
 * and value pairs, or copied from a report.
 */
import { I18nMgr } from '../../../core/i18nMgr';
import {
  CrossArenaGodInfo,
  CrossArenaGodTroop,
  CrossArenaPlayerInfo,
  CrossArenaPlayerSimple,
  CrossArenaReport,
} from '../../../protocol/crossArena';
import { q_troy_robot, type RobotPlace, type TroyRobot } from '../../config/arenas/crossArenaProtoManager';
import { q_bot_base, q_bot_facade, q_bot_name } from '../../config/botTables';
import { q_god } from '../../config/godTables';
import { TROOP_SIZE, TroopGroup } from '../../troops/troopIndex';
import { dynamicInfo, type EndPanelMsg } from '../../zoneFights/endPanels';

/** Makes a robot up from the tables. It is of no server. */
export function getRobot(robotId: number): CrossArenaPlayerInfo | undefined {
  const row = q_troy_robot.find(robotId);
  if (!row) return undefined;
  // The look may be missing from its table; sex, avatar and frame then fall back to 1, the facade
  // id and 0.
  const look = q_bot_facade.find(row.q_facade_id);
  // The index names the troop, whereas its position in the group picks the columns of the row.
  const troops = TroopGroup.crossArenaAttack.map((index, position) => robotTroop(row, index, position));
  const playerInfo = new CrossArenaPlayerSimple({
    stageId: row.q_stageId,
    playerId: BigInt(robotId),
    name: q_bot_name.find(row.q_name_id)?.q_robot_name ?? String(row.q_name_id),
    level: row.q_botlv_att_id,
    sex: look?.q_gender ?? 1,
    avatarId: look?.q_avatarId ?? row.q_facade_id,
    avFrameId: look?.q_avatarFrameId ?? 0,
    grade: row.q_levelId,
    perFore: row.q_condition,
    teamFightPower: troops.reduce((sum, troop) => sum + troop.fightPower, 0n),
  });
  return new CrossArenaPlayerInfo({ playerInfo, troops });
}

/** The power of a place counts whether or not a god stands there. */
function robotTroop(row: TroyRobot, index: number, position: number): CrossArenaGodTroop {
  const troop = new CrossArenaGodTroop({ index });
  for (let pos = 1; pos <= TROOP_SIZE; pos++) {
    // The places of all troops are numbered through from 1: the first troop has columns 1 to
    // TROOP_SIZE, and the second goes on at TROOP_SIZE + 1.
    const column = (position * TROOP_SIZE + pos) as RobotPlace;
    troop.fightPower += BigInt(row[`q_god${column}_fightpower`] ?? 0);
    const modelId = q_bot_base.find(row[`q_god_bot_id${column}`])?.q_modelId;
    // An empty place is left out of the list, but the gods after it keep their own pos, so the
    // formation doesn't close up.
    if (modelId === undefined) continue;
    const god = q_god.find(modelId);
    // A god starts with no more stars than he can have: 6 at first with a maximum of 5 gives 5.
    // One who isn't in the table gets 0.
    const star = god ? Math.min(god.q_initStar, god.q_star_max) : 0;
    troop.gods.push(new CrossArenaGodInfo({ modelId, star, level: row.q_botlv_att_id, pos }));
  }
  return troop;
}

/** The opponent as the result window shows him. */
export function targetPlayerInfo(source: EndPanelMsg | CrossArenaReport | undefined): CrossArenaPlayerSimple {
  if (!source) return new CrossArenaPlayerSimple();
  if (source instanceof CrossArenaReport) {
    // These three belong to the fight and not to the player; the remaining fields are passed on
    // under their own names.
    const { type, time, recordId, ...player } = source;
    return new CrossArenaPlayerSimple(player);
  }
  // A missing or unreadable value becomes 0, because Number gives NaN for it.
  const number = (key: string) => Number(dynamicInfo(source, key)) || 0;
  return new CrossArenaPlayerSimple({
    avatarId: number('eAMId'),
    avFrameId: number('eAFMId'),
    truncheonLv: number('eTlv'),
    name: I18nMgr.Instance.parseLocName(dynamicInfo(source, 'eName') ?? ''),
    level: number('eLv'),
    grade: number('eGrade'),
    perFore: number('ePerF'),
    titleId: number('25'),
    vipLv: number('eVip'),
    vipShowState: number('vipShowState'),
  });
}
