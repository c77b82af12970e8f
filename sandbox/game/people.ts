import { RoleAttribute, type RoleFact } from '../../src/data/nodes/society/roleAttribute';
import { DefenceGod } from '../../src/protocol/godRecords';
import { ReqPlayerInfoMsg, ResPlayerInfoMsg } from '../../src/protocol/player';
import { RoleSimpleAttributeBean, RoleSimpleBean } from '../../src/protocol/roleRecords';
import { shownDragons } from './dragons';
import { on, type Turn } from './handlers';
import { details, troopOf } from './heroes';
import type { Player } from './player';
import { recordOf } from './record';

type Facts = Partial<Record<RoleFact, unknown>>;

const parts: ((player: Player) => Facts)[] = [];

/** Adds a feature's facts to what others see of a player. */
export function inRole(facts: (player: Player) => Facts): void {
  parts.push(facts);
}

const honours: ((player: Player, turn: Turn) => Facts)[] = [];

/** Adds places and grades, which only a player's card shows. */
export function onCard(facts: (player: Player, turn: Turn) => Facts): void {
  honours.push(facts);
}

/** A player as others see them. */
export function roleOf(player: Player, more: readonly Facts[] = []): RoleSimpleBean {
  const { avatar, avatarFrame, totalFightPower, guanzhiLv, guildName } = recordOf(player);
  const facts: Record<number, unknown> = {
    [RoleAttribute.id]: player.id,
    [RoleAttribute.name]: player.name,
    [RoleAttribute.level]: player.level,
    [RoleAttribute.avatarid]: avatar,
    [RoleAttribute.sex]: player.sex,
    [RoleAttribute.officeRank]: guanzhiLv,
    [RoleAttribute.guildName]: guildName,
    [RoleAttribute.fightPower]: totalFightPower,
    [RoleAttribute.avatarFrameMid]: avatarFrame,
  };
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

on(ReqPlayerInfoMsg, (turn, { playerId }) => {
  const { send, world } = turn;
  const player = world.findPlayer(playerId);
  if (!player) return;
  const arenaGods = troopOf(player).flatMap((hero, place) =>
    hero ? [new DefenceGod({ troopPos: place + 1, godDetailInfo: details(hero) })] : [],
  );
  const roleInfo = roleOf(
    player,
    honours.map(facts => facts(player, turn)),
  );
  send(new ResPlayerInfoMsg({ playerId, roleInfo, arenaGods, dragons: shownDragons(player) }));
});
