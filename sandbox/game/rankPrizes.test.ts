/*
 * Plays visitors in a sandbox world, moves the clock over the ends of periods and reads the mails
 * that come of it. A first login only notes the numbers of the current periods, so each test logs
 * in, earns a rank, lets time pass and only then looks for prizes. Buttons of the world stand in
 * for events such as the opening of the lair. Titles tell which ranking has paid, while contents
 * and parcels tell the rank and the goods.
 */
import { expect, test } from 'vitest';
import { PEAK_COIN } from '../../src/data/config/peakArena/topArenaProtoMgr';
import { DAY } from '../../src/framework/utils/durations';
import {
  ReqCrossArenaInfoMsg,
  ReqCrossNotGetForceMsg,
  ResCrossArenaInfoMsg,
  ResCrossNotGetForceMsg,
} from '../../src/protocol/crossArena';
import { ReqGuildApplyAddMsg } from '../../src/protocol/guild';
import { ReqFbEndRewardMsg, ReqGuildBossEnterMsg, ReqGuildBossSweepMsg } from '../../src/protocol/guildBoss';
import { ReqMailItemsMsg } from '../../src/protocol/mail';
import { ReqMyGradeInfoMsg, ResMyGradeInfoMsg } from '../../src/protocol/superRank';
import { ReqSelectZoneFightGodsMsg, ResZoneFightSelectorMsg } from '../../src/protocol/troops';
import { ReqEnterSglZoneMsg } from '../../src/protocol/zoneFight';
import { mailsOf, parcelOf } from '../../test/mails';
import { only, testMachine, Visitor } from '../../test/visitor';
import { LAIR } from '../content/bosses';
import { DIAMONDS, GOLD, HONOUR } from '../content/items';
import { translator } from '../content/languages';
import { countFight } from './arena/season';
import { FIRST_POINTS, standing } from './arena/standings';
import { press } from './buttons';
import { guildOf } from './guild/guilds';
import { World } from './world';

/**
 * Told by content, since titles follow no common pattern: `mailPrize` writes "Your rank: 3."
 * unless the ranking has words of its own. Other mails of the game are left out.
 */
const prizeMailsOf = (visitor: Visitor) => {
  return mailsOf(visitor).filter(({ content }) => /Your (rank|grade)/.test(content));
};
const prizesOf = (visitor: Visitor) => prizeMailsOf(visitor).map(({ title }) => title);

/**
 * Opens the lair and makes one whole visit. The order matters: the answer on entering names the
 * troops, one is chosen, the zone is entered, and the damage is reported last.
 */
function fightInLair(visitor: Visitor): void {
  press(visitor.world, 'The lair opens');
  const [{ groups }] = only(visitor.ask(new ReqGuildBossEnterMsg()), ResZoneFightSelectorMsg);
  visitor.ask(new ReqSelectZoneFightGodsMsg({ zoneModelId: LAIR, troopIndex: groups[0].troopIndex }));
  visitor.ask(new ReqEnterSglZoneMsg());
  visitor.ask(new ReqFbEndRewardMsg({ qid: LAIR, hurt: 500_000n }));
}

test('each ranking mails its prize once when its period is over, to those who have a rank', () => {
  const [veteran, novice] = [new Visitor(), new Visitor()];
  veteran.play('veteran');
  novice.play();
  // A period seen for the first time has no predecessor, so logging in pays nothing, even to a
  // veteran with ranks.
  expect(prizesOf(veteran)).toEqual([]);
  // Two weeks end many days, yet a ranking without `most` pays for one period only: the difference
  // of 14 is clamped to 1.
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
  // A set drops repeated titles, so equal sizes mean that no ranking has paid twice.
  expect(new Set(prizes).size).toBe(prizes.length);
  // Three of the titles end this way: the day's and the season's prize for the grade, and the one
  // of the cross arena.
  const texts = prizeMailsOf(veteran)
    .filter(({ title }) => title.endsWith('your grade'))
    .map(({ content }) => translator('ru')(content));
  // Sorted, since the order of the mails doesn't matter here. The same line comes twice because
  // day and season name the same grade.
  expect(texts.toSorted()).toEqual([
    'Арена миров. Ваш ранг: Серебро 2.',
    'Мастера. Ваш ранг: Серебро 1.',
    'Мастера. Ваш ранг: Серебро 1.',
  ]);
  // Looking again brings nothing new, as the number of the current period is noted once a prize is
  // sent.
  expect(prizesOf(veteran)).toEqual(prizes);
  // He has seen the same periods end, but a rank of 0 is skipped before any mail is written.
  expect(prizesOf(novice)).toEqual([]);
});

test('after its prizes a season of the cross arena and the extra rank begins anew', () => {
  const veteran = new Visitor();
  veteran.play('veteran');
  // Hides the imported `standing` within this test. It asks the server anew at each call, so it
  // shows what a client would see.
  const standing = () => {
    const [{ myItem }] = only(veteran.ask(new ReqCrossArenaInfoMsg()), ResCrossArenaInfoMsg);
    const [{ froce }] = only(veteran.ask(new ReqCrossNotGetForceMsg()), ResCrossNotGetForceMsg);
    const [{ gradeInfo }] = only(veteran.ask(new ReqMyGradeInfoMsg()), ResMyGradeInfoMsg);
    const { score, grade } = myItem.playerSimple;
    return { score, grade, box: froce, points: gradeInfo.points };
  };
  expect(standing()).toEqual({ score: 1120, grade: 5, box: 708, points: 380 });
  press(veteran.world, 'Next stage of the modes between servers');
  expect(standing()).toMatchObject({ score: 0, grade: 1, points: 0 });
  // The box is no part of what begins anew: it keeps its 708 and grows, while score, grade and
  // points fall back.
  expect(standing().box).toBeGreaterThan(708);
});

test('who stays away gets the prizes of each day, of wars and tournaments, and of his place when the season of the arena ended', () => {
  const machine = testMachine();
  const world = new World(machine);
  const [friend, veteran] = [new Visitor(world), new Visitor(world)];
  friend.play('veteran2');
  // Pressed before the veteran plays, while the friend is the only visitor who has logged in.
  press(world, 'Be expelled from the guild');
  veteran.play('veteran');
  const guild = guildOf(world, veteran.player)!;
  guild.takesAll = true;
  friend.ask(new ReqGuildApplyAddMsg({ guildId: guild.id }));
  press(world, 'My guild leads the points race');
  for (const { player } of [veteran, friend]) world.act(player, countFight);
  // Puts the veteran at the top of the arena before he leaves; the friend overtakes him only after
  // the ten days.
  standing(veteran.player).points = 9000;
  veteran.leave();
  // Goes day by day with the friend active, so that the world lives through each day's end while
  // the veteran is away. The empty step changes nothing itself.
  for (let day = 0; day < 10; day++) {
    machine.pass(DAY);
    world.act(friend.player, () => {});
  }
  // Now the friend leads with 9999 to 9000. A rank taken from the points of today would make the
  // veteran second, but he must be told the first place that he held when the season ended.
  standing(friend.player).points = 9999;
  const back = new Visitor(world);
  back.play('veteran');
  // Joins text and parcel, so that one comparison covers both the rank and the goods. A missing
  // mail makes this throw, which fails the test too.
  const letter = (title: string) => {
    const mail = prizeMailsOf(back).find(one => one.title === title)!;
    return `${mail.content} ${parcelOf(back, mail)}`;
  };
  const titles = [
    'Ladder prize of the day',
    'Prize of the guild war',
    'Prize of the peak arena',
    'Arena prize of the day',
    'Arena prize of the season',
  ];
  expect(titles.map(letter)).toEqual([
    `Your rank: 24. ${DIAMONDS},400;${HONOUR},2000`,
    `Your rank in the points race: 1. ${DIAMONDS},1000;${GOLD},200000`,
    `Your rank: 3. ${DIAMONDS},3000;${PEAK_COIN},2000;${GOLD},100000`,
    `Your rank: 1. ${DIAMONDS},1000;${HONOUR},5000;${GOLD},250000`,
    `Your rank: 1. ${DIAMONDS},1000;${HONOUR},5000;${GOLD},250000`,
  ]);
  // The points are given back only after the prizes, which still needed the old 9000 for the rank.
  expect(standing(back.player).points).toBe(FIRST_POINTS);
});

test('the guild war and the lair pay those who have taken part, however late they come back', () => {
  const veteran = new Visitor();
  veteran.play('veteran');
  press(veteran.world, 'My guild leads the points race');
  fightInLair(veteran);
  // Having taken part isn't enough: nothing is paid while the period still runs.
  expect(prizesOf(veteran)).toEqual([]);
  veteran.world.moveClock(14 * DAY);
  expect(prizesOf(veteran)).toEqual(
    expect.arrayContaining(['Prize of the guild war', 'For your part in the lair']),
  );
  // The share that the lair's window promises is among them.
  const { money } = veteran.player;
  // Noted before the parcel is opened. `money` must stay the same object, as the difference below
  // is read from it again.
  const gold = money[GOLD];
  const simples = mailsOf(veteran);
  const mail = simples.find(({ title }) => title === 'For your part in the lair')!;
  // Takes this one mail by its id, so that the gold of the guild war doesn't mix with the lair's
  // 20,000.
  veteran.ask(new ReqMailItemsMsg({ mailIds: [mail.mailId] }));
  expect(money[GOLD] - gold).toBe(20_000);
});

test('the lair pays once for each visit, also who has left the guild, and before it opens anew', () => {
  const machine = testMachine();
  const veteran = new Visitor(new World(machine));
  veteran.play('veteran');
  // Counts all such mails so far, so 1 and later 2 mean one new mail for each visit.
  const lairPrizes = () => prizesOf(veteran).filter(title => title === 'For your part in the lair').length;
  fightInLair(veteran);
  machine.pass(3 * DAY);
  // The lair opens again after the first visit's period, and that visit must be paid by then,
  // without being lost or paid double.
  press(veteran.world, 'The lair opens');
  expect(lairPrizes()).toBe(1);
  veteran.ask(new ReqGuildBossSweepMsg({ qid: LAIR }));
  // Leaves the guild between the second visit and its prize, which must still arrive.
  press(veteran.world, 'Be expelled from the guild');
  veteran.world.moveClock(3 * DAY);
  expect(lairPrizes()).toBe(2);
});
