/*
 * Checks that `MapUtils.ownerOf` takes an owner's guild from the castle's `guildFacade` when there
 * is one, and otherwise from his own record. His name comes from the record in both cases.
 */
import { expect, test } from 'vitest';
import { GuildAttribute } from '../../../../data/nodes/guild/guildInfo';
import { RoleInfo } from '../../../../data/nodes/society/roleInfo';
import { BRCastleViewBean } from '../../../../protocol/battleRoyale';
import { GuildSimpleAttributeBean, GuildSimpleBean, RoleSimpleBean } from '../../../../protocol/roleRecords';
import { MapUtils } from './mapUtils';

test('a castle bears the guild that its owner has joined since', () => {
  const role = new RoleInfo();
  role.write({ name: 'Arne', guildName: 'Sand Vipers', guildBadge: 2 });
  const castle = new BRCastleViewBean({ facade: new RoleSimpleBean({ attributes: role.attributes }) });
  // Asks `ownerOf` anew at each call, so the second expectation sees the change made to the castle
  // in between.
  const shown = () => {
    const { name, guildName, guildBadge } = MapUtils.ownerOf(castle);
    return [name, guildName, guildBadge];
  };
  expect(shown()).toEqual(['Arne', 'Sand Vipers', 2]);

  const attributes = [
    new GuildSimpleAttributeBean({ type: GuildAttribute.guildName, value: 'Night Owls' }),
    new GuildSimpleAttributeBean({ type: GuildAttribute.badgeId, value: '3' }),
  ];
  // The badge goes in as the text '3' and must come out as the number 3.
  castle.guildFacade = [new GuildSimpleBean({ guildId: 7n, attributes })];
  expect(shown()).toEqual(['Arne', 'Night Owls', 3]);
});
