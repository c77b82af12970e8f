import { expect, test } from 'vitest';
import { DAY } from '../../src/framework/utils/durations';
import { ReqMailListMsg, ResMailSimpleListMsg } from '../../src/protocol/mail';
import { only, Visitor } from '../../test/visitor';

const prizesOf = (visitor: Visitor) => {
  const [{ simples }] = only(visitor.ask(new ReqMailListMsg()), ResMailSimpleListMsg);
  return simples.filter(({ content }) => content.startsWith('Your rank')).map(({ title }) => title);
};

test('each ranking mails its prize once when its period is over, to those who have a rank', () => {
  const [veteran, novice] = [new Visitor(), new Visitor()];
  veteran.play('veteran');
  novice.play();
  expect(prizesOf(veteran)).toEqual([]);
  for (const { world } of [veteran, novice]) world.moveClock(14 * DAY);
  const prizes = prizesOf(veteran);
  expect(prizes).toEqual(
    expect.arrayContaining([
      'Ladder prize of the day',
      'Ladder prize of the season',
      'Prize of the day for your grade',
      'Prize of the season for your grade',
      'Cross arena: your grade',
      'Cross arena: your place',
      'Prize of the peak arena',
      'Mightiest',
    ]),
  );
  expect(new Set(prizes).size).toBe(prizes.length);
  expect(prizesOf(veteran)).toEqual(prizes);
  expect(prizesOf(novice)).toEqual([]);
});
