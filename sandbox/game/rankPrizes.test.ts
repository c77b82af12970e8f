import { expect, test } from 'vitest';
import { DAY } from '../../src/framework/utils/durations';
import { ReqFbEndRewardMsg, ReqGuildBossEnterMsg } from '../../src/protocol/guildBoss';
import { ReqMailListMsg, ResMailSimpleListMsg } from '../../src/protocol/mail';
import { ReqSelectZoneFightGodsMsg, ResZoneFightSelectorMsg } from '../../src/protocol/troops';
import { ReqEnterSglZoneMsg } from '../../src/protocol/zoneFight';
import { only, Visitor } from '../../test/visitor';
import { LAIR } from '../content/bosses';
import { press } from './buttons';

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

test('the guild war and the lair pay those who have taken part, however late they come back', () => {
  const veteran = new Visitor();
  veteran.play('veteran');
  for (const title of ['My guild leads the points race', 'The lair opens']) press(veteran.world, title);
  const [{ groups }] = only(veteran.ask(new ReqGuildBossEnterMsg()), ResZoneFightSelectorMsg);
  veteran.ask(new ReqSelectZoneFightGodsMsg({ zoneModelId: LAIR, troopIndex: groups[0].troopIndex }));
  veteran.ask(new ReqEnterSglZoneMsg());
  veteran.ask(new ReqFbEndRewardMsg({ qid: LAIR, hurt: 500_000n }));
  expect(prizesOf(veteran)).toEqual([]);
  veteran.world.moveClock(14 * DAY);
  expect(prizesOf(veteran)).toEqual(
    expect.arrayContaining(['Prize of the guild war', 'For your part in the lair']),
  );
});
