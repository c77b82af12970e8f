import { DefenceGod } from '../../src/protocol/godRecords';
import { ReqPlayerInfoMsg, ResPlayerInfoMsg } from '../../src/protocol/player';
import { RoleSimpleAttributeBean, RoleSimpleBean } from '../../src/protocol/roleRecords';
import { on } from './handlers';
import { details, troopOf } from './heroes';
import type { Player } from './player';
import { recordOf } from './record';

/** What the numbers of the facts about a player stand for. */
const fact = { id: 1, name: 2, level: 3, portrait: 4, sex: 5, office: 8, guild: 14, power: 15, frame: 16 };

/** A player as others see them. */
export function roleOf(player: Player): RoleSimpleBean {
  const { avatar, avatarFrame, totalFightPower, guanzhiLv, guildName } = recordOf(player);
  const facts: Record<number, unknown> = {
    [fact.id]: player.id,
    [fact.name]: player.name,
    [fact.level]: player.level,
    [fact.portrait]: avatar,
    [fact.sex]: player.sex,
    [fact.office]: guanzhiLv,
    [fact.guild]: guildName,
    [fact.power]: totalFightPower,
    [fact.frame]: avatarFrame,
  };
  return new RoleSimpleBean({
    roleId: player.id,
    serverId: player.server,
    attributes: Object.entries(facts).map(
      ([type, value]) => new RoleSimpleAttributeBean({ type: Number(type), value: String(value) }),
    ),
  });
}

on(ReqPlayerInfoMsg, ({ send, world }, { playerId }) => {
  const player = world.findPlayer(playerId);
  if (!player) return;
  const arenaGods = troopOf(player).flatMap((hero, place) =>
    hero ? [new DefenceGod({ troopPos: place + 1, godDetailInfo: details(hero) })] : [],
  );
  send(new ResPlayerInfoMsg({ playerId, roleInfo: roleOf(player), arenaGods }));
});
