/*
 * Builds what one player sees of another, from the short role record to the full card with troops.
 * Other features register their share through inRole, onCard and showTroops, and the lists kept
 * here are read when a record or card is asked for. roleOf merges the facts into numbered
 * attributes, and the request handler adds the card's own facts and the troops of the mode it was
 * opened from.
 */
import { RoleAttribute, type RoleFact } from '../../src/data/nodes/society/roleAttribute';
import { sum } from '../../src/framework/mathUtils';
import { GodTroop, ReqPlayerInfoMsg, ResPlayerInfoMsg } from '../../src/protocol/playerInfo';
import { RoleSimpleAttributeBean, RoleSimpleBean } from '../../src/protocol/roleRecords';
import { DefenceGod } from '../../src/protocol/shownRecords';
import { shownDragons } from './dragons';
import { on, type Turn } from './handlers';
import { details, MAIN_TROOP, troopOf } from './heroes';
import type { Player } from './player';
import { recordOf } from './record';

/**
 * Keyed by the names of RoleAttribute; roleOf turns them into its numbers.
 */
type Facts = Partial<Record<RoleFact, unknown>>;

const parts: ((player: Player) => Facts)[] = [];

/** Adds a feature's facts to what others see of a player. */
export function inRole(facts: (player: Player) => Facts): void {
  parts.push(facts);
}

/**
 * These get the turn as well, so a fact can depend on who is looking. roleOf does not read them by
 * itself; the card's handler passes their results in.
 */
const honours: ((player: Player, turn: Turn) => Facts)[] = [];

/** Adds places and grades, which only a player's card shows. */
export function onCard(facts: (player: Player, turn: Turn) => Facts): void {
  honours.push(facts);
}

/**
 * `position` is an index into the list that troopsOf returns, not a troop number from it.
 */
interface ShownTroops {
  troopsOf(player: Player): readonly number[];
  isHidden(player: Player, position: number): boolean;
}
/**
 * One entry for each type, so registering a type again replaces the earlier one.
 */
const shownTroops = new Map<number, ShownTroops>();

/** Tells which troops a card shows when it is opened from a mode; `type` is what such a card asks for. */
export function showTroops(
  type: number,
  troopsOf: ShownTroops['troopsOf'],
  isHidden: ShownTroops['isHidden'] = () => false,
): void {
  shownTroops.set(type, { troopsOf, isHidden });
}

/** A player as others see them. */
export function roleOf(player: Player, more: readonly Facts[] = []): RoleSimpleBean {
  const { avatar, avatarFrame, totalFightPower, guildName } = recordOf(player);
  const facts: Record<number, unknown> = {
    [RoleAttribute.id]: player.id,
    [RoleAttribute.name]: player.name,
    [RoleAttribute.level]: player.level,
    [RoleAttribute.avatarid]: avatar,
    [RoleAttribute.sex]: player.sex,
    [RoleAttribute.guildName]: guildName,
    [RoleAttribute.fightPower]: totalFightPower,
    [RoleAttribute.avatarFrameMid]: avatarFrame,
  };
  // Later facts overwrite earlier ones: the basics come first, then the registered parts, then
  // `more`. A feature can therefore replace even the name or level.
  for (const [fact, value] of [...parts.map(part => part(player)), ...more].flatMap(Object.entries))
    facts[RoleAttribute[fact as RoleFact]] = value;
  return new RoleSimpleBean({
    roleId: player.id,
    serverId: player.server,
    attributes: Object.entries(facts).map(
      ([type, value]) => new RoleSimpleAttributeBean({ type: Number(type), value: String(value) }),
    ),
  });
}

/**
 * Empty places are skipped without moving the others up: heroes in the first and third place get
 * troopPos 1 and 3.
 */
const godsIn = (player: Player, troop: number) =>
  troopOf(player, troop).flatMap((hero, place) =>
    hero ? [new DefenceGod({ troopPos: place + 1, godDetailInfo: details(hero) })] : [],
  );

/** Who has set up no troop for a mode fights there with his main one. */
function troopsFor(player: Player, type: number): GodTroop[] {
  // A type that nobody registered gives no troops at all, not even the main one.
  const shown = shownTroops.get(type);
  if (!shown) return [];
  // `index` keeps the position in the mode's list even if an empty troop before it is dropped.
  const told = shown.troopsOf(player).flatMap((troop, index) => {
    const gods = godsIn(player, troop);
    return gods.length ? [{ index, gods, hide: Number(shown.isHidden(player, index)) }] : [];
  });
  // The main troop steps in only when all the mode's troops are empty, and it is shown openly
  // without asking isHidden.
  return (told.length ? told : [{ index: 0, gods: godsIn(player, MAIN_TROOP), hide: 0 }]).map(troop => {
    const fightPower = sum(troop.gods.map(god => god.godDetailInfo.abilityInfo.fightPower));
    return new GodTroop({ ...troop, fightPower: BigInt(fightPower) });
  });
}

on(ReqPlayerInfoMsg, (turn, { playerId, type }) => {
  const { send, world } = turn;
  const player = world.findPlayer(playerId);
  if (!player) return;
  // The card's facts go in as `more`, so they win over those from inRole.
  const roleInfo = roleOf(
    player,
    honours.map(facts => facts(player, turn)),
  );
  send(
    new ResPlayerInfoMsg({
      playerId,
      roleInfo,
      arenaGods: godsIn(player, MAIN_TROOP),
      dragons: shownDragons(player),
      troops: troopsFor(player, type),
    }),
  );
});
