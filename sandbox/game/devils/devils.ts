/*
 * Holds the devils of each player, and works out their monsters, their remaining life and the
 * messages that describe them. Life is not stored: `hurt` adds to the damages, and `hpOf` takes
 * their sum from the monster's full life. Entries and rankings are built from the same damages, so
 * they agree with it. `newDevil` puts a devil on a player's list, and it stays there, even when
 * killed, until `dismiss` takes it off.
 */
import { DevilComingProtoManager } from '../../../src/data/config/devil/devilComingProtoManager';
import { DevilParam } from '../../../src/data/config/devil/devilTables';
import { DevilState, POOL_FLAG } from '../../../src/data/nodes/devil/devilBosses';
import { GetNumArray } from '../../../src/framework/utils/text';
import { clamp } from '../../../src/platform/clamp';
import * as wire from '../../../src/protocol/devilBefall';
import { DAILY_TARGETS, KILLER_MODEL, KILLER_TIERS, NORMAL_LEVELS, normalModel } from '../../content/devils';
import { bossOf, type Damages, ranked } from '../bosses/damage';
import type { Turn } from '../handlers';
import { leftOver } from '../leftovers';
import { keep, type Player } from '../player';
import { recordOf } from '../record';

// Each player has devils of his own, also those that his neighbours have found.

export interface Devil {
  /**
   * Counted up for each player separately, so it is unique only within one player's list.
   */
  id: number;
  owner: bigint;
  model: number;
  /** For one of the killer pool its tier. */
  level: number;
  /** The row of `q_befall_bosses_pool` that its owner has wished for, or 0. The killer pool is something else. */
  pool: number;
  /**
   * In milliseconds on the world's clock.
   */
  until: number;
  /**
   * Keyed by the player's id as a string. The sum must not exceed the full life, which `hurt`
   * ensures by its clamp.
   */
  damages: Damages;
  /**
   * Counts fights begun, so one player may add several. The number of members counts those who
   * have done damage.
   */
  joins: number;
  /** The event's favoured hero has fought it. */
  isFavoured?: boolean;
}

export const tables = DevilComingProtoManager.Instance;

/**
 * `lastId` gives the next devil its id, and the killer pool also derives its tiers from it.
 */
export const hunt = keep('devils', () => ({
  devils: [] as Devil[],
  lastId: 0,
  wished: 0,
  tickets: tables.getTickMax(),
  ticketsSince: 0,
  poolFreeAt: 0,
  mayCallAt: 0,
  isEventOver: false,
  today: { day: 0, ticketsBought: 0, wishes: 0, wishesBought: 0, points: 0, claimed: 0 },
}));

export function today({ player, world }: Turn) {
  const own = hunt(player);
  // The first look on a new day hands over the chests that were earned and not taken. This has to
  // happen before the points are replaced, since they are what shows which chests are due.
  if (own.today.day !== world.day) {
    leftOver(
      player,
      'Chests of the devils',
      dueTargets(own.today).map(([, goods]) => goods),
    );
    own.today = { day: world.day, ticketsBought: 0, wishes: 0, wishesBought: 0, points: 0, claimed: 0 };
  }
  return own.today;
}

/** The day's chests that are earned, and not taken. */
export const dueTargets = ({ points, claimed }: { points: number; claimed: number }) =>
  DAILY_TARGETS.filter(([point], i) => points >= point && !(claimed & (1 << i)));

export const isKiller = ({ model }: Devil) => model === KILLER_MODEL;
/**
 * Searches only the player's own list, so the id of somebody else's devil finds nothing or another
 * devil.
 */
export const findDevil = ({ player }: Turn, id: bigint) =>
  hunt(player).devils.find(devil => devil.id === Number(id));
/**
 * Each model must have a row in one of the two tables, as callers read the result without a check.
 */
export const rowOf = ({ model }: Devil) => (tables.getKillerBoss(model) ?? tables.getNormalBoss(model))!;

export function monsterOf(devil: Devil) {
  const [group, level, factor] = GetNumArray(rowOf(devil).q_bosses);
  // A killer's group comes from its tier, where tier 1 is the first entry. Another devil has the
  // group wished for, or that of its row if `pool` is 0. Level and factor come from the row in
  // both cases.
  return bossOf(isKiller(devil) ? KILLER_TIERS[devil.level - 1] : devil.pool || group, level, factor);
}

export const damageOf = ({ damages }: Devil) => Object.values(damages).reduce((sum, one) => sum + one, 0);
export const hpOf = (devil: Devil) => monsterOf(devil).maxHp - damageOf(devil);

/** One of the killer pool when it has a tier. A neighbour has hit his own already. */
export function newDevil({ player, world }: Turn, owner: Player, { pool = 0, tier = 0 }): Devil {
  const own = hunt(player);
  // Takes the last level that the player has reached, which needs the list in rising order. With
  // levels 10, 20 and 30, a player of level 25 gets 20. One below the first still gets the first.
  const level = NORMAL_LEVELS.findLast(from => from <= player.level) ?? NORMAL_LEVELS[0];
  const devil: Devil = {
    id: ++own.lastId,
    owner: owner.id,
    model: tier ? KILLER_MODEL : normalModel(level),
    level: tier || level,
    pool,
    until: world.now() + 1000 * tables.number(DevilParam.stay),
    damages: {},
    joins: 0,
  };
  // No damage is recorded yet, so `hpOf` is the full life here: out of 1000 the owner has done
  // 333, and 667 are left.
  if (owner !== player) devil.damages[String(owner.id)] = Math.floor(hpOf(devil) / 3);
  own.devils.push(devil);
  return devil;
}

export function entryOf({ world }: Turn, devil: Devil): wire.BefallEntryInfo {
  const owner = world.findPlayer(devil.owner)!;
  return new wire.BefallEntryInfo({
    befallId: BigInt(devil.id),
    befallFlag: isKiller(devil) ? POOL_FLAG : 0,
    state: hpOf(devil) > 0 ? DevilState.alive : DevilState.killed,
    dmgHp: BigInt(damageOf(devil)),
    modelId: devil.model,
    poolMid: devil.pool,
    bossLv: devil.level,
    belongRoleId: owner.id,
    belongRoleName: owner.name,
    belongRoleLv: owner.level,
    belongRoleTLv: recordOf(owner).guanzhiLv,
    bossRunAwayTime: BigInt(devil.until),
    memberCnt: Object.keys(devil.damages).length,
    joinCnt: devil.joins,
  });
}

export function membersOf({ world }: Turn, devil: Devil): wire.ResReadyFightPanelMsg {
  const members = ranked(world, devil.damages).map(({ player, damage }, i) => {
    const { avatar, avatarFrame, guanzhiLv } = recordOf(player);
    return new wire.RankMemberInfo({
      roleId: player.id,
      roleName: player.name,
      lv: player.level,
      avatarMId: avatar,
      avatarFrameMId: avatarFrame,
      trunLv: guanzhiLv,
      dmgCnt: BigInt(damage),
      rank: i + 1,
    });
  });
  return new wire.ResReadyFightPanelMsg({ befallId: BigInt(devil.id), members });
}

/** The numbers of the fields that change in the ranking of those who have hit a devil. */
const MemberField = { damage: 71, rank: 73 } as const;

export function hurt(turn: Turn, devil: Devil, by: Player, damage: number): void {
  // A hit counts only up to the life that is left: with 300 left, a hit of 1000 adds 300. A hit on
  // a dead devil, or a negative one, changes nothing and sends nothing.
  const dealt = clamp(damage, 0, hpOf(devil));
  if (!dealt) return;
  // Read before the damage is added, because it tells below whether the client must add a member
  // or only change one.
  const before = devil.damages[String(by.id)] ?? 0;
  devil.damages[String(by.id)] = before + dealt;
  const { befallId, dmgHp, memberCnt, state } = entryOf(turn, devil);
  // Relies on the damage recorded above, which makes the player a member even with his first hit.
  const member = membersOf(turn, devil).members.find(({ roleId }) => roleId === by.id)!;
  const paramChange = [
    new wire.MemInfoParam({ key: MemberField.damage, value: String(member.dmgCnt) }),
    new wire.MemInfoParam({ key: MemberField.rank, value: String(member.rank) }),
  ];
  turn.send(
    new wire.ResBefallBossHpMsg({ befallId, dmgHp }),
    new wire.ResEntryInfoMemberCntChangeMsg({ befallId, memberCnt }),
    before
      ? new wire.ResMemBefallFInfoParamChangeMsg({ befallId, playerId: by.id, paramChange })
      : new wire.ResMemFightInfoAddMsg({ befallId, member }),
  );
  if (state === DevilState.killed) turn.send(new wire.ResEntryInfoStateChangeMsg({ befallId, state }));
}

export function dismiss({ player, send }: Turn, devil: Devil): void {
  const own = hunt(player);
  // Makes a new list instead of cutting the old one, so a loop over the old one is not disturbed.
  own.devils = own.devils.filter(other => other !== devil);
  send(new wire.ResEntryInfoStateChangeMsg({ befallId: BigInt(devil.id), state: DevilState.gone }));
}
