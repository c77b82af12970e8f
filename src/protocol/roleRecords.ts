/*
 * Declares the records about players, guilds, statues, avatars and red points from which other
 * modules build their messages. Roles and guilds travel as an id, a server id and a list of
 * numbered facts, so a new fact needs no new field, but a reader has to search by type and cope
 * with one that is absent. Records that contain others stand below them, because the field lists
 * are evaluated at load and a class can't be used before its declaration.
 */
import { i32, i64, list, rec, str, words } from './wire';

/** One fact about a player: a number that says which, and its value as text. */
export class RoleSimpleAttributeBean extends rec({ type: i32, value: words }) {}
/**
 * Numbers among the attributes arrive as text and must be parsed before they are compared: as
 * strings, "9" is greater than "85".
 */
export class RoleSimpleBean extends rec({
  roleId: i64,
  serverId: i32,
  attributes: list(RoleSimpleAttributeBean),
}) {}
/**
 * maxHp is the one i64 here; fightPower is i32, although the player messages send totalFightPower
 * as i64. The five rates that add damage each have a partner that reduces it, so a further kind
 * would need both fields.
 */
export class PlayerAbilityInfo extends rec({
  attack: i32,
  magicAttack: i32,
  dodgeRate: i32,
  hitRate: i32,
  maxHp: i64,
  defence: i32,
  magicDefence: i32,
  dmgAddRate: i32,
  dmgReduceRate: i32,
  critRate: i32,
  critForceRate: i32,
  critDmgReduceRate: i32,
  antiCritRate: i32,
  antiNegRate: i32,
  negUpRate: i32,
  cureUpRate: i32,
  cureRecUpRate: i32,
  toWorDmgAddRate: i32,
  toAsaDmgAddRate: i32,
  toAstDmgAddRate: i32,
  toMagDmgAddRate: i32,
  toTakDmgAddRate: i32,
  toWorDmgReduceRate: i32,
  toAsaDmgReduceRate: i32,
  toAstDmgReduceRate: i32,
  toMagDmgReduceRate: i32,
  toTakDmgReduceRate: i32,
  initExAnger: i32,
  attAnger: i32,
  hitAnger: i32,
  fightPower: i32,
}) {}
/**
 * Uses fixed fields in place of the numbered facts of RoleSimpleBean, so a name is read directly
 * from roleName and needs no search by type.
 */
export class ScenceRoleInfo extends rec({
  roleId: i64,
  roleName: words,
  avatarMId: i32,
  avatarFMId: i32,
  vip: i32,
  vipShowState: i32,
}) {}
/** One fact about a guild: a number that says which, and its value as text. */
export class GuildSimpleAttributeBean extends rec({ type: i32, value: words }) {}
export class GuildSimpleBean extends rec({
  guildId: i64,
  serverId: i32,
  attributes: list(GuildSimpleAttributeBean),
}) {}
export class StatueOwner extends rec({ role: RoleSimpleBean }) {}
/**
 * Both sides are wrapped in StatueOwner, so an id is one level deeper than it seems:
 * loser.role.roleId, not loser.roleId.
 */
export class StatueReport extends rec({
  reportId: i64,
  recordId: str,
  evolCnt: i32,
  owner: StatueOwner,
  loser: StatueOwner,
  time: i64,
}) {}
export class AvatarInfo extends rec({ mid: i32, endTime: i32 }) {}
/**
 * Has the same fields as AvatarInfo, but the player snapshot keeps the two in separate lists, so
 * an equal mid in both does not mean the same thing.
 */
export class AvatarFrameInfo extends rec({ mid: i32, endTime: i32 }) {}
export class GodSkinBean extends rec({ modelId: i32, num: i32 }) {}
export class ChapterStagePassInfo extends rec({ stageMId: i32, roleInfo: ScenceRoleInfo }) {}
export class RedPointInfo extends rec({ flag: i32, funcId: i32, num: i32 }) {}
