import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { DgaProtoMgr, DgaSetting } from '../../config/adventure/dgaProtoMgr';
import { ARENA_RULES, q_arena } from '../../config/arenas/arenaProtoManager';
import { CrossArenaProtoManager } from '../../config/arenas/crossArenaProtoManager';
import { AbyssProtoManager } from '../../config/copies/abyssProtoManager';
import { CopyTypeName } from '../../config/copyTypeName';

/** The global values that name the level from which a player may skip. */
export const SKIP_LEVEL = { arena: 1005010, crossArena: 1005011 };
const ABYSS_SKIP = { vip: 2001, floor: 2007 };
const NOT_IN_DUNGEON_YET = 170015;

/** The pages of the switches with which a player asks to skip a mode's fights. */
export const SkipSwitch = { off: 0, on: 1, locked: 2 } as const;

/** All zones of the abyss share one flag. */
export const flagOf = (zoneId: number) =>
  CopyTypeName.isAbyssZone(zoneId) ? CopyTypeName.copyChasm : zoneId;

/** A text, or a prompt with its values. */
type Refusal = string | readonly [prompt: number, values: readonly number[]];

/**
 * Why the player may not skip a mode's fights yet. Either his VIP level or his progress gives him the right; the dungeon
 * wants both.
 */
export function whyNoSkipping(copyType: number): Refusal | undefined {
  const { CharactorInfo: me, AbyssNode } = services.data;
  const refusal = (text: string, reached: number, needed: number, vip: number) =>
    reached < needed && me.vipLv < vip ? lang(text, needed, vip) : undefined;
  const byLevel = (global: number, vip = 0) =>
    refusal('586', me.level, Number(services.globalValue(global)), vip);

  if (copyType === CopyTypeName.copyAthletics)
    return byLevel(SKIP_LEVEL.arena, q_arena.find(ARENA_RULES)?.q_break_fight_vip);
  if (copyType === CopyTypeName.troyWar)
    return byLevel(SKIP_LEVEL.crossArena, CrossArenaProtoManager.Instance.skipVipLimitLv);
  if (copyType === CopyTypeName.copyDga) return whyNotInDungeon();
  if (copyType !== CopyTypeName.copyChasm) return undefined;
  const param = (id: number) => Number(AbyssProtoManager.Instance.getParam(id));
  return refusal('3309', AbyssNode.getPassedfloor(copyType), param(ABYSS_SKIP.floor), param(ABYSS_SKIP.vip));
}

function whyNotInDungeon(): Refusal | undefined {
  const { CharactorInfo: me, DgaData } = services.data;
  const { skipLevel, skipVip, skipFloor } = DgaSetting;
  const needs = [skipLevel, skipVip, skipFloor].map(id => DgaProtoMgr.Instance.setting(id));
  const [level, vip, floor] = needs;
  const isFree = me.level >= level && me.vipLv >= vip && (DgaData.dgaInfo?.historyMaxId ?? 0) > floor;
  return isFree ? undefined : [NOT_IN_DUNGEON_YET, needs];
}
