/*
 * Checks that a guild's list of wishes holds only the open one while three days pass, and that the
 * ids still differ.
 */
import { expect, test } from 'vitest';
import { DAY } from '../../../src/framework/utils/durations';
import { ReqGuildHelpPersonalInfoMsg } from '../../../src/protocol/guildHelp';
import { testMachine, Visitor } from '../../../test/visitor';
import { VETERAN } from '../veteran';
import { World } from '../world';
import { guildOf } from './guilds';

test('wishes that are over don’t fill the records of a guild’s members', () => {
  const machine = testMachine();
  const world = new World(machine);
  const veteran = new Visitor(world);
  veteran.play(VETERAN);
  const ids = [1, 2, 3].map(() => {
    // A day outlasts the eight hours of a wish, and the first request of a new day makes one of
    // the folk ask again.
    machine.pass(DAY);
    veteran.ask(new ReqGuildHelpPersonalInfoMsg());
    const wishes = guildOf(world, veteran.player)?.kept.help as { helpId: bigint }[];
    expect(wishes).toHaveLength(1);
    return wishes[0].helpId;
  });
  // Lines of the chat still name the others.
  expect(new Set(ids).size).toBe(3);
});
