/*
 * Builds the messages that show a season and sends its changes. Full views (viewOf, ownCastleOf)
 * are made from the season's state when a player asks, and between them the show functions tell
 * everybody of a change on the map, while the tell functions inform one castle's lord. Most
 * changes travel as a record encoded to bytes beside a flag for its kind, which packed puts
 * together. Senders read the state as it stands, so callers must change the season first and tell
 * afterwards.
 */
import {
  areAllies,
  CastleChange,
  CastleState,
  PlayInfo,
  TaskKind,
  ViewChange,
} from '../../../src/data/config/battleRoyale/rules';
import { GuildAttribute } from '../../../src/data/nodes/guild/guildInfo';
import * as wire from '../../../src/protocol/battleRoyale';
import { encodeBean } from '../../../src/protocol/beanBytes';
import type { GuildSimpleBean } from '../../../src/protocol/roleRecords';
import { SimpleTroopGodShowBean } from '../../../src/protocol/shownRecords';
import type { WireRecord } from '../../../src/protocol/wire';
import { GodTroopSimpleShowGroup } from '../../../src/protocol/zoneRecords';
import { MAIN_TROOP, summary, troopOf } from '../heroes';
import { roleOf } from '../people';
import type { Player } from '../player';
import { type Castle, pointOf, type Season, type Troop } from './season';

// A season as its messages tell it.

const REMOVAL = 1;

export const packed = (flg: number, record: WireRecord) =>
  new wire.BRViewDynamicBean({ flg, beanBytes: encodeBean(record) });

export function showChange(season: Season, objId: bigint, flg: number, record: WireRecord): void {
  season.world.tellAll(new wire.NotifyBRViewBeanChangeMsg({ objId, dynamicBean: [packed(flg, record)] }));
}

/**
 * A removal carries ids and a flag on the message itself, with no packed record.
 */
export function showRemoval(season: Season, id: bigint): void {
  season.world.tellAll(new wire.NotifyBRViewBeanChangeMsg({ flg: REMOVAL, ids: [id] }));
}

export function tellChange(season: Season, castle: Castle, flg: number, record: WireRecord): void {
  season.tell(castle, new wire.NotifyBRCastleInfoChangeMsg({ infoBean: [packed(flg, record)] }));
}

/** Adds crystal, or takes it. */
export function changeResource(season: Season, castle: Castle, amount: number, way = 0): void {
  // Takes no more than there is: with 300 crystal and an amount of -500 the change is -300 and 0
  // is left. The message carries this real change, not the amount asked for.
  const change = Math.max(amount, -castle.resource);
  castle.resource += change;
  const record = new wire.BRResourceChangeBean({
    resource: BigInt(castle.resource),
    change: BigInt(change),
    way,
  });
  tellChange(season, castle, CastleChange.resource, record);
  // Reads the counters as they are now, so mined or plundered must be raised before this call to
  // appear here.
  tellChange(season, castle, CastleChange.playInfos, playInfoOf(season, castle));
}

/** Tells everybody how many troops stand in a castle or a mine. */
export function showGarrison(season: Season, id: bigint): void {
  const troops = season.troopsAt(id);
  const defenceSize = troops.length;
  const mine = season.mines.get(id);
  if (mine) {
    // Writes into the season's own bean, because viewOf sends these same beans to whoever opens
    // the map later. The owner of the first troop there counts as the occupier, and 0n stands for
    // nobody.
    Object.assign(mine, { defenceSize, castleId: troops[0]?.owner.id ?? 0n });
    showChange(
      season,
      id,
      ViewChange.occupier,
      new wire.OccupierBean({ defenceSize, occupierCastleId: mine.castleId }),
    );
  } else showChange(season, id, ViewChange.defence, new wire.DefenceViewBean({ defenceSize }));
}

/**
 * Guild name and badge are read back from the guild's attributes, where they are text. A castle
 * without a guild passes an empty list.
 */
export const facadeOf = ({ lord, guild }: Castle) =>
  roleOf(
    lord,
    guild ? [{ guildName: guildFact(guild, 'guildName'), guildBadge: guildFact(guild, 'badgeId') }] : [],
  );

const guildFact = (guild: GuildSimpleBean, fact: keyof typeof GuildAttribute) =>
  guild.attributes.find(({ type }) => type === GuildAttribute[fact])?.value ?? '';

/**
 * defenceSize counts each troop that stays at the castle, those of helping friends as well as its
 * own.
 */
export const castleBean = (season: Season, castle: Castle) =>
  new wire.BRCastleViewBean({
    castleId: castle.id,
    guildId: castle.guildId,
    facade: facadeOf(castle),
    guildFacade: castle.guild ? [castle.guild] : [],
    defenceSize: season.troopsAt(castle.id).length,
    point: pointOf(castle.point),
  });

export function viewOf(season: Season): wire.ResBRViewMsg {
  // Taken once, so that the castles listed and the number eliminated agree: of 30 founded with 27
  // standing, 3 are out. Troops without a march are left off the map and show in defenceSize
  // instead.
  const { standing } = season;
  return new wire.ResBRViewMsg({
    castleBeans: standing.map(castle => castleBean(season, castle)),
    mineBeans: [...season.mines.values()],
    troopBeans: [...season.troops].flatMap(troop => troop.march ?? []),
    rogueBeans: [...season.rogues.values()],
    beenEliminateCnt: season.castles.size - standing.length,
  });
}

/** Robots have one troop, which does all their tasks. */
export const heroesOf = ({ owner, index }: Pick<Troop, 'owner' | 'index'>) =>
  troopOf(owner.lord, owner.isRobot ? MAIN_TROOP : index).flatMap(hero => (hero ? summary(hero) : []));

/**
 * The index is the troop's own, even for a robot, whose heroes come from its main troop.
 */
export const showOf = (troop: Pick<Troop, 'owner' | 'index'>) =>
  new GodTroopSimpleShowGroup({
    troopIndex: troop.index,
    showInfo: heroesOf(troop).map(
      ({ godId, modelId, starCnt, level, fightPower }) =>
        new SimpleTroopGodShowBean({ godId, modelId, starCnt, level, godFightPower: fightPower }),
    ),
  });

/**
 * The march is checked first, so a troop under way is described by its march whatever its task is.
 * A troop that stays to defend has no record, and taskBean then sends empty bytes beside the
 * task's flag.
 */
function taskRecord({ task, targetId, march, mining }: Troop): WireRecord | undefined {
  if (march) return new wire.TroopMarchingBean({ troopInMapId: march.troopId });
  if (task === TaskKind.helping) return new wire.TroopBeHelpBean({ castleId: targetId });
  if (!mining) return undefined;
  return new wire.TroopMiningBean({
    mineId: targetId,
    beginMining: BigInt(mining.begin),
    endMining: BigInt(mining.end),
  });
}

function taskBean(troop: Troop): wire.TroopTaskBean {
  const record = taskRecord(troop);
  const beanBytes = record ? encodeBean(record) : [];
  return new wire.TroopTaskBean({
    troopIdx: troop.index,
    flg: troop.task,
    beanBytes,
    troopFacade: [showOf(troop)],
  });
}

export function tellTask(season: Season, troop: Troop): void {
  // season.tell would drop the message for a robot anyway. Leaving here saves building and
  // encoding it.
  if (troop.owner.isRobot) return;
  season.tell(troop.owner, new wire.NotifyBRCastleInfoChangeMsg({ troopTaskInfoBean: [taskBean(troop)] }));
}

/**
 * friendCastleId is the helper's home, not the castle where the troop stands.
 */
export const helpBean = (troop: Troop) =>
  new wire.BRFriendHelpTroopBean({ friendCastleId: troop.owner.id, simpleShow: showOf(troop) });

export function ownCastleOf(season: Season | undefined, player: Player): wire.ResBRMyCastleInfoMsg {
  const castle = season?.castles.get(player.id);
  // Without a castle the state is unfounded while the season is being played, and out before that
  // or with no season. A fallen castle is out as well, but goes on below and keeps its figures.
  if (!season || !castle) {
    const state = season?.isPlaying ? CastleState.unfounded : CastleState.out;
    return new wire.ResBRMyCastleInfoMsg({ state });
  }
  return new wire.ResBRMyCastleInfoMsg({
    state: castle.fellAt ? CastleState.out : CastleState.standing,
    castleId: castle.id,
    resource: BigInt(castle.resource),
    resFromPlunder: BigInt(castle.plundered),
    resFromMine: BigInt(castle.mined),
    killCnt: castle.kills,
    eliminateCnt: castle.eliminations,
    beginPlayTime: BigInt(castle.foundedAt),
    gamePlayScore: castle.score,
    moveCityTime: BigInt(castle.movedAt),
    troopTaskBeans: season.troopsOf(castle).map(taskBean),
    friendHelpTroops: season
      .troopsAt(castle.id)
      .filter(troop => troop.owner !== castle)
      .map(helpBean),
    typeBuffs: castle.buffs,
  });
}

export function playInfoOf(season: Season, castle: Castle): wire.BRPlayInfosBean {
  // The seconds stop at the fall: founded at 10,000 and fallen at 75,500 gives 65. They are
  // rounded down because BigInt throws on a fraction, so the other counters must be whole numbers
  // too.
  const values = {
    [PlayInfo.mined]: castle.mined,
    [PlayInfo.plundered]: castle.plundered,
    [PlayInfo.seconds]: Math.floor(((castle.fellAt || season.now) - castle.foundedAt) / 1000),
    [PlayInfo.kills]: castle.kills,
    [PlayInfo.eliminations]: castle.eliminations,
    [PlayInfo.score]: castle.score,
  };
  const beans = Object.entries(values).map(
    ([key, value]) => new wire.BRPlayInfoBean({ key: Number(key), value: BigInt(value) }),
  );
  return new wire.BRPlayInfosBean({ beans });
}

/** Whom a troop threatens: the lord of its target, or who mines there. */
export function threatened(season: Season, { march, owner, targetId }: Troop): Castle | undefined {
  // A troop going home threatens nobody.
  if (!march || march.isReturn) return undefined;
  // When the target is no standing castle, the owner of the first troop staying there is the
  // victim. An empty mine or a rogue camp has none, so nobody is warned.
  const victim = season.standingCastle(targetId) ?? season.troopsAt(targetId)[0]?.owner;
  // One's own castle and those of allies don't count as threatened, so a march to help a friend
  // raises no warning.
  return victim && victim !== owner && !areAllies(victim.guildId, owner.guildId) ? victim : undefined;
}

/**
 * The march's id serves twice, as the warning's own id and as the link to the troop on the map.
 */
export const warningOf = ({ troopId, castleId, targetId, endTime }: wire.TroopInMapBean) =>
  new wire.AttackWarningBean({
    id: troopId,
    enemyCastleId: castleId,
    enemyTroopInMapId: troopId,
    enemyTargetId: targetId,
    utctimems: endTime,
  });
