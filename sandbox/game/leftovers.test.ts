/*
 * Checks that what players have earned and not claimed reaches them by mail, once, when its day or
 * round is over. Each test starts a world of its own on a clock that it can move, plants or earns
 * some progress, lets time pass and compares the mails. Time passes in two ways: with the requests
 * of a player who is there, or on the machine alone, as for one who is away. Some tests also check
 * that old records are dropped and that claimed rewards are not sent again.
 */
import { expect, test } from 'vitest';
import { q_onlinedaily_recharge } from '../../src/data/config/giftPackProtoManager';
import { RECOVERY_ITEM } from '../../src/data/config/stars/twelveStarProtoManger';
import { InnerActivityId, POINTS_MISSION } from '../../src/data/nodes/activities/innerActivityInfo';
import { DAY, HOUR } from '../../src/framework/utils/durations';
import { ReqMissionDoMsg } from '../../src/protocol/activities';
import { ReqOnlineLoopInfoMsg } from '../../src/protocol/benefits';
import { ReqCrossSvsInfoMsg } from '../../src/protocol/campWar';
import { ReqDungeonInfoMsg } from '../../src/protocol/dungeon';
import {
  ReqInnerGetActivityDetailsMsg,
  ReqInnerMissionDoMsg,
  ResInnerActivityDetailInfoMsg,
} from '../../src/protocol/innerActivities';
import { ReqMailItemsMsg, ReqMailListMsg } from '../../src/protocol/mail';
import { ReqRechargeMsg, ResDirectRechargeMsg } from '../../src/protocol/recharge';
import { ReqAllRedPointInfoMsg } from '../../src/protocol/redPoint';
import {
  ReqGoToStarLvMsg,
  ReqStarGotBoxRewardMsg,
  ReqStarSglPanelInfoMsg,
  ResStarSglPanelInfoMsg,
} from '../../src/protocol/starCopy';
import { ReqReceiveActivityRewardsMsg } from '../../src/protocol/tasks';
import { ReqUWEventsMsg } from '../../src/protocol/voyage';
import { mailsOf, parcelOf } from '../../test/mails';
import { only, testMachine, Visitor } from '../../test/visitor';
import { BoardItem } from '../content/boards';
import { DIAMONDS, GOLD, HERO_EXPERIENCE } from '../content/items';
import { FIRST_DAILY } from '../content/tasks';
import { BEAD, RARE_BEAD, STONE } from './activities/missions';
import { lasting, tally } from './activities/running';
import { countFight } from './arena/season';
import { press } from './buttons';
import { warOf } from './campWar/war';
import { today as devilsOf } from './devils/devils';
import { crawlOf } from './dungeon/crawl';
import { activityToday, guildOf } from './guild/guilds';
import type { Turn } from './handlers';
import { deedsOf, noteDeed } from './tasks/deeds';
import { stock } from './wallet';
import { World } from './world';

/** What a client asks for on each new day, at the dungeon's door and at sea. */
const looks = [
  new ReqAllRedPointInfoMsg(),
  new ReqOnlineLoopInfoMsg(),
  new ReqDungeonInfoMsg(),
  new ReqUWEventsMsg(),
];

/**
 * `pass` moves the clock and then asks for all the looks, as a player does who is there. A test
 * that wants him absent calls `machine.pass` instead. `pass(0)` only looks, which lets the world
 * take note of him on the present day.
 */
const newVisitor = (account: string) => {
  const machine = testMachine();
  const visitor = new Visitor(new World(machine));
  visitor.play(account);
  const mails = (title: string) => mailsOf(visitor).filter(mail => mail.title === title);
  const pass = (ms: number) => {
    machine.pass(ms);
    for (const look of looks) visitor.ask(look);
  };
  /** What is in each mail of this title. */
  const parcels = (title: string) => mails(title).map(mail => parcelOf(visitor, mail));
  // `mails` and `parcels` read the box anew at each call, so a test can compare it before and
  // after a span of time.
  return { visitor, machine, mails, parcels, pass };
};

// Each row gives the title of the mail, the days after which it must have come, and a way to earn
// it. Most rows write the progress straight into the state, which spares the test playing it
// through.
test.each<[title: string, days: number, earn: (turn: Turn) => void]>([
  ['Tasks of the week', 7, ({ player, world }) => noteDeed(player, world, 'summon', 10)],
  ['Chests of the arena', 7, turn => Array.from({ length: 20 }, () => countFight(turn))],
  ['Chests of the devils', 1, turn => void (devilsOf(turn).points = 60)],
  [
    'Chests of the guild',
    1,
    turn => void (activityToday(turn.world, guildOf(turn.world, turn.player)!)[0] = 999),
  ],
  ['Deep dungeon', 2, turn => void (crawlOf(turn).kills = 99)],
  ['Week goals', 7, ({ player, world }) => press(world, 'Begin the week target', player)],
  ['Festive wheel', 7, ({ player }) => void Object.assign(player.kept.luckyWheel, { draws: 5 })],
  ['Darts', 7, ({ player }) => void Object.assign(player.kept.darts, { score: 100 })],
  ['Miracle summon', 7, turn => void (tally(turn, 'miracle draws').value = 10)],
  [
    'Voyage',
    1,
    ({ player }) => void ((player.kept.sea as { events: { hpRate: number }[] }).events[2].hpRate = 0),
  ],
])('%s that are earned and not claimed come by mail, once', (title, days, earn) => {
  const { visitor, mails, pass } = newVisitor('veteran');
  pass(0);
  // The first look comes before this, so the progress is noted for a day that the player has
  // already begun.
  visitor.world.act(visitor.player, earn);
  // Nothing may be sent while the player can still claim it himself.
  expect(mails(title)).toEqual([]);
  // Runs one day longer than the row says: for 7 days it passes 8.
  for (let day = 0; day <= days; day++) pass(DAY);
  // The array must match in length too, so a second mail with this title would fail the test.
  expect(mails(title)).toMatchObject([{ isAttachment: 1 }]);
});

// The records of the guild move on with every member who comes. Here they do so for days before
// the one who earned the chests returns, and his share must still be there.
test("a member who stays away gets the guild's chests, though others have come meanwhile", () => {
  const { visitor, machine, mails, pass } = newVisitor('veteran');
  const { world, player } = visitor;
  pass(0);
  const guild = guildOf(world, player)!;
  activityToday(world, guild)[0] = 999;
  // Stands for the visits of others: the guild's day is turned over, but the player asks for
  // nothing.
  const passDays = (days: number) => {
    for (let day = 0; day < days; day++) {
      machine.pass(DAY);
      activityToday(world, guild);
    }
  };
  // Two days go by without him, and the `pass(0)` after them is his return.
  passDays(2);
  pass(0);
  expect(mails('Chests of the guild')).toMatchObject([{ isAttachment: 1 }]);
  passDays(100);
  // After a hundred more days the record must be small, which shows that old days are dropped and
  // not piled up.
  expect(JSON.stringify(guild.kept.activity).length).toBeLessThan(500);
});

// Three deeds are noted and one claim is made, then the day ends. The mail has to hold the tasks
// that were left and the chests that the points of the day would have opened.
test('finished tasks of the day come with the chests that they would have opened, without what was claimed', () => {
  const { visitor, mails, pass } = newVisitor('anna');
  const { player, world } = visitor;
  player.level = 3;
  for (const deed of ['idleBox', 'summon', 'gold'] as const) noteDeed(player, world, deed);
  visitor.ask(new ReqReceiveActivityRewardsMsg({ activityId: FIRST_DAILY }));
  pass(DAY);
  // Taking the first entry apart also fails the test if no mail has come.
  const [{ mailId }] = mails('Tasks of the day');
  // A copy, so that opening the mail cannot change the numbers to compare with. Only the
  // difference counts, whatever the player owned before.
  const before = { ...player.money };
  visitor.ask(new ReqMailItemsMsg({ mailIds: [mailId] }));
  // 80 points open four chests.
  expect(player.money[DIAMONDS] - (before[DIAMONDS] ?? 0)).toBe(100);
  // The gold is compared in the same way, so a claimed task that was paid again would show here.
  expect(player.money[GOLD] - before[GOLD]).toBe(2000);
});

// Both activities get the same two summons and one claim, of mission type 1, which is a task of
// the day in either. They differ in how long their points last.
test.each([
  // One task of two is claimed. Its twin's points count in the bar at once, not by mail.
  ['Month goal', InnerActivityId.monthTarget, 6100, `${DIAMONDS},20`, 40],
  // Three tasks are done, which is more than the box of the day asks for.
  ['Bounty', InnerActivityId.bounty, 3130, `${DIAMONDS},170;${BEAD},7;${HERO_EXPERIENCE},9000`, 0],
])(
  '%s: what a day has earned comes by mail, and its points count',
  (title, activityId, mId, goods, points) => {
    // The bounty is begun in both cases; the month needs no such start, only the level.
    const { visitor, parcels, pass } = newVisitor('anna');
    const { player, world } = visitor;
    player.level = 20;
    press(world, 'Begin the bounty', player);
    noteDeed(player, world, 'summon', 2);
    visitor.ask(new ReqInnerMissionDoMsg({ activityId, missionType: 1, mId }));
    pass(DAY);
    // Exactly one mail, with the goods added up. What was claimed above must not be in it.
    expect(parcels(title)).toEqual([goods]);
    const [{ detail }] = only(
      visitor.ask(new ReqInnerGetActivityDetailsMsg({ activityId })),
      ResInnerActivityDetailInfoMsg,
    );
    // The points are read as a client sees them, from the mission of the bar, whose widget comes
    // as JSON.
    const bar = detail.missions.find(({ missionType }) => missionType === POINTS_MISSION)!;
    // The month keeps its 40 points on the next day, because its ledger is named after the month.
    // The bounty shows 0, because its ledger is named after the day.
    expect(JSON.parse(bar.widgets[0]).value).toBe(points);
  },
);

// The ids 2962 and 2972 are the first parts, day 1 and the first stage, and not the wholes. The
// boxes that two rows of points open are those at 40 and 160. They are in the mail because the
// tasks of the parts are claimed before the boxes are looked at.
test.each([
  // Twelve tasks are done, which is enough for two boxes. One task is claimed.
  [
    'First week',
    'the first week',
    2962n,
    `${DIAMONDS},210;${BEAD},8;${GOLD},18000;${STONE},20;${HERO_EXPERIENCE},9000;${RARE_BEAD},3`,
  ],
  // Here points are for cards, which a player draws himself.
  ['Great goal', 'the server target', 2972n, `${DIAMONDS},60;${BEAD},2;${GOLD},15000`],
])(
  '%s: what was earned and not claimed comes by mail when the week is over, once',
  (title, name, activityId, goods) => {
    // One task is claimed by hand, so the mail must hold the others without it.
    const { visitor, mails, parcels, pass } = newVisitor('anna');
    const { player, world } = visitor;
    player.level = 20;
    press(world, `Begin ${name}`, player);
    noteDeed(player, world, 'summon', 4);
    visitor.ask(new ReqMissionDoMsg({ activityId, index: 1 }));
    // Four days go by with the week still running, and no mail may come yet.
    for (let day = 3; day < 7; day++) pass(DAY);
    expect(mails(title)).toEqual([]);
    // Nine more days lead well past the end, so a second mail for the same week would have time to
    // turn up.
    for (let day = 0; day < 9; day++) pass(DAY);
    expect(parcels(title)).toEqual([goods]);
  },
);

// Several weeks are begun one after another and nothing is earned. In nine days neither of the two
// titles may appear.
test('a week that ended before the last day on which the player was there brings nothing more', () => {
  const { visitor, mails, pass } = newVisitor('anna');
  visitor.player.level = 20;
  for (const name of ['the first week', 'the server target', 'the week target'])
    press(visitor.world, `Begin ${name}`, visitor.player);
  for (let day = 0; day < 9; day++) pass(DAY);
  // Both lists are joined, so a mail with either title fails the test.
  expect([...mails('First week'), ...mails('Great goal')]).toEqual([]);
});

// Covers the boxes whose day is reached only in the player's absence. At the end of the month the
// points alone must decide.
test('a box of the month for which the points are there comes by mail, though it opens when the player is away', () => {
  const { visitor, machine, parcels, pass } = newVisitor('anna');
  const { player, world } = visitor;
  player.level = 20;
  pass(0);
  world.act(player, turn => {
    // These are the names that the ledger of the month uses, with 0 for the first month. `lasting`
    // is needed to reach the same counts.
    for (const name of ['month 0 points', 'month 0 6301']) tally(turn, lasting(name)).value = 300;
  });
  // One leap of 31 days over a month of 30, without a look in between. The `pass(0)` after it is
  // the first time that the player is seen again.
  machine.pass(31 * DAY);
  pass(0);
  expect(parcels('Month goal')).toEqual([`${GOLD},3000;${DIAMONDS},100;${BEAD},4;${RARE_BEAD},2`]);
});

// Follows the pass through both kinds of leftovers: the medals for a task of the day, sent when
// that day is over, and the rewards of the levels, sent at the end of the round.
test('a pass sends what its levels still hold when the round is over, and each day the stars of a task that was done', () => {
  const { visitor, parcels, pass } = newVisitor('anna');
  const { player, world } = visitor;
  player.level = 20;
  // The throws are counted under the number of the day, so the second call does not add to the
  // first.
  const throwDice = (times: number) =>
    world.act(player, turn => void (tally(turn, `throws ${world.day}`).value = times));
  throwDice(2);
  pass(DAY);
  throwDice(3);
  pass(DAY);
  // Of the two days only one brings medals: two throws are too few for the task, three are enough.
  expect(parcels('Star pass')).toEqual([`${BoardItem.medal},100`]);
  // Gives medals and the golden pass directly, so that levels are reached with rewards left to
  // claim.
  world.act(player, turn => {
    stock(turn, `${BoardItem.medal},250`);
    tally(turn, 'golden pass').value = 1;
  });
  // The left reward of the first level.
  visitor.ask(new ReqMissionDoMsg({ activityId: 3156n, index: 13, ctrlIndex: 1, attachParam: 1 }));
  for (let day = 0; day < 14; day++) pass(DAY);
  // Later mails stand first in the list. The medals from before the round's end are still there,
  // behind the rewards of the levels.
  expect(parcels('Star pass')).toEqual([`${DIAMONDS},110;${BEAD},2;${STONE},20`, `${BoardItem.medal},100`]);
  expect(parcels('Bard’s tale')[0]).toBe(`${STONE},20`);
});

// The player leaves after one deed and stays away for three days, so his share must be worked out
// when he comes back and not while he is there.
test('who has fought in the war of camps gets his share, also when the next one has begun before he comes back', () => {
  const { visitor, machine } = newVisitor('veteran');
  const { world, player } = visitor;
  visitor.ask(new ReqCrossSvsInfoMsg());
  world.act(player, turn => void (warOf(turn).deeds[1] = 1));
  visitor.leave();
  machine.pass(3 * DAY);
  // He comes back twice. The first time shows that the share is there, the second that no other
  // has been added.
  const shares = [1, 2].map(() => {
    const back = new Visitor(world);
    back.play('veteran');
    return mailsOf(back).filter(({ title }) => title === 'War of camps').length;
  });
  // Both visits count the whole box, so a share that was sent again would give 2 the second time.
  expect(shares).toEqual([1, 1]);
});

// Buying takes two steps: pressing the gift answers with the id of a purchase, and the recharge
// with that id pays for it. The claim that would follow is left out.
test('a gift that was paid for and not claimed comes by mail when the round is over', () => {
  const { visitor, parcels, pass } = newVisitor('anna');
  visitor.player.level = 20;
  const toExtraGift = new ReqMissionDoMsg({ activityId: 2982n, index: 1, ctrlIndex: 5 });
  const [{ qid }] = only(visitor.ask(toExtraGift), ResDirectRechargeMsg);
  visitor.ask(new ReqRechargeMsg({ qid }));
  // Fourteen days are enough for the round to end. The single mail then holds the whole gift.
  for (let day = 0; day < 14; day++) pass(DAY);
  expect(parcels('Seven gifts')).toEqual([`${RARE_BEAD},2;${BEAD},4;${DIAMONDS},100`]);
});

// Two activities of one round are earned at once by setting their counts. One reward of the dice
// is claimed, so only what is left of it may come.
test('what dice and bricks have earned comes by mail when the round is over, but no dice for days', () => {
  const { visitor, parcels, pass } = newVisitor('anna');
  visitor.player.level = 20;
  visitor.world.act(visitor.player, turn => {
    tally(turn, 'throws').value = 50;
    tally(turn, 'tower floors').value = 5;
  });
  // For ten throws.
  visitor.ask(new ReqMissionDoMsg({ activityId: 3157n, index: 2 }));
  for (let day = 0; day < 14; day++) pass(DAY);
  // For the dice only the latest mail is compared, for the tower all of them, which also shows
  // that it sent just one.
  expect([parcels('Dice board')[0], ...parcels('The tower')]).toEqual([`${BEAD},5`, `${BEAD},2`]);
});

// The level is set to the top directly, which makes the boxes on the way count as reached. One of
// them is opened by hand and must be missing from the mail.
test('boxes of the star tower that were reached and not opened come by mail, and the greatest opens hell', () => {
  const { visitor, parcels, pass } = newVisitor('veteran');
  const [top, taken] = [8207, 8203];
  const look = () => only(visitor.ask(new ReqStarSglPanelInfoMsg()), ResStarSglPanelInfoMsg)[0];
  press(visitor.world, 'Twelve stars: at the door', visitor.player);
  visitor.ask(new ReqGoToStarLvMsg({ toLv: 8201 }));
  visitor.world.act(visitor.player, ({ player }) => {
    const { climb } = player.kept.twelveStars as { climb: { level: number } };
    climb.level = top;
  });
  visitor.ask(new ReqStarGotBoxRewardMsg({ starSubMId: taken }));
  // Reaching the top does not open hell at once; it takes the change of the day.
  expect(look().hellOpen).toBe(0);
  // Three days in a row: hell must stay open, and the boxes must not be mailed a second time.
  for (let day = 0; day < 3; day++) {
    pass(DAY);
    expect(look().hellOpen).toBe(1);
  }
  // One mail for three days, without the box that was taken.
  expect(parcels('Star tower')).toEqual([`${RECOVERY_ITEM},1;${DIAMONDS},200`]);
});

// Sets the clock 40 days ahead and back again. The goals must survive that and still be sent once
// when their week is really over.
test('goals that are over are forgotten, but not while the clock of the machine is wrong', () => {
  const { visitor, machine, mails, pass } = newVisitor('anna');
  const { player, world } = visitor;
  player.level = 20;
  pass(0);
  pass(40 * DAY);
  // A negative span turns the clock back, and the looks are asked for at the earlier time as well.
  pass(-40 * DAY);
  pass(7 * DAY);
  expect(mails('Week goals')).toHaveLength(1);
  for (let day = 0; day < 100; day++) {
    machine.pass(DAY);
    // Asking for the deeds stands in for a visit on each day, so that the records are brought up
    // to date without all the other requests.
    deedsOf(player, world);
  }
  // A limit on the size, not an exact value: it fails if the counts of past rounds are kept.
  expect(JSON.stringify(player.kept.activityCounts).length).toBeLessThan(3000);
});

// Going through the door moves the player to other levels, and a box that he left behind must not
// be lost with the old ones.
test('whoever goes through the door of the star tower keeps the boxes that he has left closed', () => {
  const { visitor, parcels, pass } = newVisitor('veteran');
  const [door, nightmare] = [8113, 8201];
  press(visitor.world, 'Twelve stars: at the door', visitor.player);
  visitor.world.act(visitor.player, ({ player }) => {
    const { climb } = player.kept.twelveStars as { climb: { boxes: number[] } };
    // Marks the box at the door as reached and still closed, without playing the level.
    climb.boxes = [door];
  });
  visitor.ask(new ReqGoToStarLvMsg({ toLv: nightmare }));
  for (let day = 0; day < 2; day++) {
    pass(DAY);
    visitor.ask(new ReqStarSglPanelInfoMsg());
  }
  // Two days pass and just one mail comes, so the box is not sent again on the second.
  expect(parcels('Star tower')).toEqual([`${STONE},60`]);
});

// Thirteen hours online are the same for both players. At level 2 nothing may come, at level 20
// one mail.
test('who has been online, and can see what that earns, gets by mail what he has not taken', () => {
  for (const [level, count] of [
    [2, 0],
    [20, 1],
  ]) {
    const { visitor, mails, pass } = newVisitor('anna');
    visitor.player.level = level;
    // The time goes by in steps of an hour with requests in each, so that it counts as time spent
    // online.
    for (let hour = 0; hour < 13; hour++) pass(HOUR);
    expect(mails('A day online')).toHaveLength(count);
  }
});

// The world can act for a player who has left. Such a turn must not count as time online, or he
// would be mailed the rewards for it.
test('what others do for somebody who is away is no visit of his', () => {
  const { visitor, machine } = newVisitor('anna');
  const { world, player } = visitor;
  player.level = 20;
  visitor.ask(new ReqOnlineLoopInfoMsg());
  visitor.leave();
  for (let day = 0; day < 4; day++) {
    // 13 and 11 hours make one full day, with a turn made for him in the middle of it.
    machine.pass(13 * HOUR);
    world.act(player, () => {});
    machine.pass(11 * HOUR);
  }
  const back = new Visitor(world);
  back.play('anna');
  back.ask(new ReqOnlineLoopInfoMsg());
  back.ask(new ReqMailListMsg());
  const simples = mailsOf(back);
  // Keeps the titles with 'day' in them, which would let 'A day online' through as well. Only the
  // tasks of the day he was really there may remain.
  const titles = simples.map(({ title }) => title).filter(title => /day/.test(title));
  expect(titles).toEqual(['Tasks of the day']);
});

// The card is bought before the hours pass, and the rewards are left unclaimed, so the doubling
// has to work in the mail too.
test('who has bought a card for a day online gets all of that day twice', () => {
  const { visitor, mails, pass } = newVisitor('anna');
  visitor.player.level = 20;
  const [{ q_recharge_id: qid }] = q_onlinedaily_recharge.values();
  visitor.ask(new ReqRechargeMsg({ qid }));
  for (let hour = 0; hour < 13; hour++) pass(HOUR);
  // Read after the hours and right before the mail is opened, so other diamonds earned meanwhile
  // do not count.
  const before = visitor.player.money[DIAMONDS] ?? 0;
  visitor.ask(new ReqMailItemsMsg({ mailIds: mails('A day online').map(({ mailId }) => mailId) }));
  // The day online is worth 30 and 40 diamonds, so with the card the mail has to bring 140.
  expect(visitor.player.money[DIAMONDS] - before).toBe(2 * (30 + 40));
});
