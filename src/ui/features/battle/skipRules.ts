import { ARENA_RULES, q_arena } from '../../../data/config/arenas/arenaProtoManager';
import { CrossArenaProtoManager } from '../../../data/config/arenas/crossArenaProtoManager';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { SKIP_LEVEL } from '../../../data/nodes/arenas/skipFlags';
import { services } from '../../../framework/services';

const NEEDS_LEVEL_OR_VIP = 160002;
const NEEDS_FIGHTS = 103216;

type Refusal = readonly [prompt: number, ...values: number[]];

/** Why the player may not skip a replay of this zone, if he may not. Only the arenas have rules. */
export function whyNotSkip(zoneId: number): Refusal | undefined {
  const needs = needsOf(zoneId);
  if (!needs) return undefined;
  const { CharactorInfo: me, arenaSeasonNode } = services.data;
  if (me.vipLv < needs.vip && me.level < needs.level) return [NEEDS_LEVEL_OR_VIP, needs.level, needs.vip];
  if (!arenaSeasonNode.GetFightSkipFlg(zoneId) && needs.fights) return [NEEDS_FIGHTS, needs.fights];
  return undefined;
}

function needsOf(zoneId: number) {
  const levelIn = (id: number) => Number(services.globalValue(id));
  if (zoneId === CopyTypeName.copyAthletics) {
    const arena = q_arena.find(ARENA_RULES);
    const { q_break_fight_vip: vip = 0, q_break_fight_times: fights = 0 } = arena ?? {};
    return { vip, fights, level: levelIn(SKIP_LEVEL.arena) };
  }
  if (zoneId !== CopyTypeName.troyWar) return undefined;
  const { skipVipLimitLv: vip, skipCntLimit: fights } = CrossArenaProtoManager.Instance;
  return { vip, fights, level: levelIn(SKIP_LEVEL.crossArena) };
}
