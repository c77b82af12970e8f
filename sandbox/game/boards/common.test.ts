/*
 * Checks which place the ranking letters name when players come back late, after a restart or
 * after several rounds. Visitors join a shared world, get their throws written straight into their
 * tallies, and the clock is moved by a week to end a round. The place is then read from the mail.
 */
import { expect, test } from 'vitest';
import { WEEK } from '../../../src/framework/utils/durations';
import { mailsOf } from '../../../test/mails';
import { lastingServer, Visitor } from '../../../test/visitor';
import { tally } from '../activities/running';
import type { Turn } from '../handlers';
import type { World } from '../world';

function come(world: World, account: string) {
  const visitor = new Visitor(world);
  visitor.play(account);
  return visitor;
}
/**
 * The cast turn holds nothing but a player, so this works only while tally needs no other field
 * for such a name.
 */
const throws = (who: Visitor, count: number) => {
  tally({ player: who.player } as Turn, 'throws').value = count;
};
/** As his last letter names it. */
function placeOf(who: Visitor, ranking = 'Dice board') {
  return mailsOf(who).find(({ title, content }) => title === ranking && content.includes('rank'))?.content;
}

test('each is paid for his place in the round, also after a restart, when those before him have begun anew', () => {
  const server = lastingServer('veteran1');
  const first = server.start();
  const [second, third] = ['veteran2', 'veteran3'].map(account => come(first.world, account));
  // They get 900, 899 and 898 throws, so the order of the list is the expected order of ranks.
  for (const [i, who] of [first, second, third].entries()) throws(who, 900 - i);
  third.leave();
  first.world.moveClock(WEEK);
  expect([first, second].map(who => placeOf(who))).toEqual(['Your rank: 1.', 'Your rank: 2.']);
  // By now the first two have been paid and have begun anew, so the third's place must come from
  // what was saved.
  first.world.saveNow();
  expect(placeOf(come(server.start().world, 'veteran3'))).toBe('Your rank: 3.');
});

test.each(['Dice board', 'Mightiest'])(
  'who stays away keeps his place in the round that he has played, and takes none in later ones: %s',
  ranking => {
    const gone = new Visitor();
    const { world } = gone;
    gone.play('veteran1');
    const there = come(world, 'veteran2');
    throws(gone, 900);
    gone.leave();
    const places = [1, 2].map(() => {
      throws(there, 800);
      world.moveClock(WEEK);
      return placeOf(there, ranking);
    });
    // On the dice board 900 beats 800 in the first round, but the absent player has no throws in
    // the second, so the other moves up to first.
    expect(places).toEqual(['Your rank: 2.', 'Your rank: 1.']);
    expect(placeOf(come(world, 'veteran1'), ranking)).toBe('Your rank: 1.');
  },
);
