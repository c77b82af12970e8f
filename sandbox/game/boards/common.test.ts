import { expect, test } from 'vitest';
import { WEEK } from '../../../src/framework/utils/durations';
import { ReqMailDetailMsg, ResMailDetailMsg, ResMailSimpleListMsg } from '../../../src/protocol/mail';
import { only, Visitor } from '../../../test/visitor';
import { tally } from '../activities/running';
import type { Turn } from '../handlers';

test('each is paid for his place in the round, though those before him have begun anew', () => {
  const first = new Visitor();
  first.play('veteran1');
  const second = new Visitor(first.world);
  second.play('veteran2');
  const throws = (who: Visitor, count: number) => {
    tally({ player: who.player } as Turn, 'throws').value = count;
  };
  throws(first, 900);
  throws(second, 800);
  first.world.moveClock(WEEK);
  const paid = [first, second].map(who => {
    const letters = who.hear(ResMailSimpleListMsg).at(-1)!.simples;
    const { mailId } = letters.find(({ title }) => title === 'Dice board')!;
    return only(who.ask(new ReqMailDetailMsg({ mailId })), ResMailDetailMsg)[0].detail.content;
  });
  expect(paid).toEqual(['Your rank: 1.', 'Your rank: 2.']);
});
