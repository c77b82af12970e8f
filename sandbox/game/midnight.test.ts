/*
 * Checks that a fight joined before midnight and ended after it leaves the new day's counts and
 * progress alone, yet still pays; an automatic run stops instead. fightOver prepares the cases: it
 * joins, moves the clock, looks at the panel and may restart the server from what was saved. The
 * tests then read the panel, end the fight and read the panel again, so that a difference can only
 * come from the end. Where fightOver is used, a same-day case shows that the end does count
 * without a midnight.
 */
import { expect, test } from 'vitest';
import { RunState } from '../../src/data/nodes/stars/starAutoFight';
import { DAY } from '../../src/framework/utils/durations';
import * as abyss from '../../src/protocol/abyss';
import * as activities from '../../src/protocol/activities';
import * as copies from '../../src/protocol/copies';
import * as lair from '../../src/protocol/guildBoss';
import * as stars from '../../src/protocol/starCopy';
import type { WireMessage } from '../../src/protocol/wire';
import {
  ReqEnterSglZoneMsg,
  ReqLeaveSglZoneMsg,
  ReqSaveSglZoneGodsAbilityMsg,
  ReqSvrFightSglZoneMsg,
  ResEndPanelItemsGodsMsg,
  ResEndPanelItemsMsg,
} from '../../src/protocol/zoneFight';
import { SglZoneAbilityBean } from '../../src/protocol/zoneRecords';
import { lastingServer, only, type Visitor } from '../../test/visitor';
import { zoneId } from '../content/zones';
import { toText } from './records';
import { VETERAN } from './veteran';

const race = { activityId: 3151n };
const gold = { zoneId: zoneId('copyGold') };

/**
 * What happens between joining and ending. Without a restart the same server goes on with the
 * fight in memory; with one, a second server has to find it in the saved record.
 */
type Meanwhile = 'nothing' | 'midnight' | 'midnight and a restart' | 'two midnights and a restart';

/** Joins a fight. Gives the player as he is at its end, when he has seen on the mode's panel what the new day brings. */
function fightOver(meanwhile: Meanwhile, join: WireMessage, look: WireMessage): Visitor {
  const { start } = lastingServer(VETERAN);
  const veteran = start();
  veteran.ask(new lair.ReqStartActiveBossMsg());
  veteran.ask(join);
  veteran.ask(new ReqEnterSglZoneMsg());
  if (meanwhile === 'nothing') return veteran;
  veteran.world.moveClock(DAY);
  // The look comes while the fight is still open, so whatever the mode renews for a new day is
  // renewed before the end arrives.
  veteran.ask(look);
  if (meanwhile === 'midnight') return veteran;
  if (meanwhile === 'two midnights and a restart') {
    veteran.world.moveClock(DAY);
    veteran.ask(look);
  }
  // Saved after the look, so the next start finds both the open fight and the day already renewed.
  veteran.world.saveNow();
  return start();
}

// Each row gives the request that joins, the one that ends, the one that shows the panel, and a
// pattern whose group catches the day's count in the panel's JSON text. The count is a single
// digit.
test.each<[string, join: WireMessage, end: WireMessage, look: WireMessage, count: RegExp]>([
  [
    'the festival’s boss',
    new activities.ReqMissionDoMsg({ ...race, index: 1, ctrlIndex: 1 }),
    new activities.ReqActBossEndRewardMsg({ hurt: 9n }),
    new activities.ReqActivityDetailInfoMsg(race),
    /Attempts left: \{0\}","(\d)/,
  ],
  [
    'the lair’s boss',
    new lair.ReqGuildBossEnterMsg(),
    new lair.ReqFbEndRewardMsg({ hurt: 9n }),
    new lair.ReqGuildBossInfoMsg(),
    /"challengcnt":(\d)/,
  ],
  [
    'those who guard gold',
    new copies.ReqJoinWingFBMsg({ ...gold, FBIndex: 1 }),
    new copies.ReqWinWingFBMsg(gold),
    new copies.ReqWingPanelInfoMsg(gold),
    /"enterTimes":(\d)/,
  ],
  [
    'those on a floor of the abyss',
    new abyss.ReqJoinAbyssSglMsg({ zoneId: zoneId('copyChasm1'), qId: 7 }),
    new abyss.ReqWinAbyssSglMsg(),
    new abyss.ReqAbyssSglPanelInfoMsg(),
    /"entercnt":(\d)/,
  ],
])('a fight with %s that ends after midnight takes no entry of the new day', (_, join, end, look, count) => {
  const takenOver = (meanwhile: Meanwhile) => {
    const veteran = fightOver(meanwhile, join, look);
    const entries = () => Number(JSON.stringify(veteran.ask(look), toText).match(count)![1]);
    const before = entries();
    // The reward panel has to come in each case, after midnight and after a restart too.
    expect(veteran.ask(end)).toContainEqual(expect.any(ResEndPanelItemsGodsMsg));
    // One panel tells the attempts left, which fall, and others the entries used, which rise. The
    // absolute difference makes both read 1 for an entry taken.
    return Math.abs(entries() - before);
  };
  expect(takenOver('nothing')).toBe(1);
  expect(takenOver('midnight')).toBe(0);
  expect(takenOver('midnight and a restart')).toBe(0);
});

// the twelve stars, whose way begins anew each day

const STAR = 8104;
const lookUp = new stars.ReqStarSglPanelInfoMsg();
const panelOf = (veteran: Visitor) => only(veteran.ask(lookUp), stars.ResStarSglPanelInfoMsg)[0];

test.each<[what: string, Meanwhile]>([
  ['a star that is won on the same day leads on, and', 'nothing'],
  ['a star that is won after midnight changes nothing of the new day’s way, but', 'midnight'],
  ['a star that is won after midnight and a restart changes nothing either, but', 'midnight and a restart'],
  ['a star that is won two days and a restart later does the same, and', 'two midnights and a restart'],
])('%s gives its reward', (_, meanwhile) => {
  const veteran = fightOver(meanwhile, new stars.ReqJoinStarSglMsg({ qId: STAR }), lookUp);
  const before = panelOf(veteran);
  // Carries nothing but the id; the other fields stay at their defaults.
  const fallen = (id: bigint) => [new SglZoneAbilityBean({ id })];
  veteran.ask(new ReqSaveSglZoneGodsAbilityMsg({ zoneModelId: zoneId('copyStar'), ability: fallen(1n) }));
  const abilityList = fallen(before.gods[0].gods[0].godId);
  // Both reports arrive after `before` was read, so the comparison below also proves that late
  // reports leave the new day's panel alone.
  veteran.ask(new stars.ReqSaveEnemyAbilityStarSglMsg({ level: before.curLvSubMId, abilityList }));
  const [end] = only(veteran.ask(new stars.ReqWinStarSglMsg()), ResEndPanelItemsMsg);
  // The end panel must name the star that was joined, even when the panel of the new day has begun
  // again.
  expect(end.panelInfo).toMatchObject({ endStatus: { subModelId: STAR }, awards: [{}, {}] });
  const after = panelOf(veteran);
  if (meanwhile === 'nothing') expect(after.passLvSubMId).toBe(STAR);
  else expect(after).toEqual(before);
});

test('so does one whose fight was left and joined again before midnight', () => {
  const { start } = lastingServer(VETERAN);
  const veteran = start();
  const join = () => {
    veteran.ask(new stars.ReqJoinStarSglMsg({ qId: STAR }));
    veteran.ask(new ReqEnterSglZoneMsg());
  };
  // Joined, left and joined again on one day, so the fight that is saved is the second one, begun
  // after an earlier one was given up.
  join();
  veteran.ask(new ReqLeaveSglZoneMsg());
  join();
  veteran.world.moveClock(DAY);
  veteran.ask(lookUp);
  veteran.world.saveNow();
  const later = start();
  const before = panelOf(later);
  const [end] = only(later.ask(new stars.ReqWinStarSglMsg()), ResEndPanelItemsMsg);
  expect(end.panelInfo.endStatus).toMatchObject({ subModelId: STAR });
  expect(panelOf(later)).toEqual(before);
});

// The run is joined before midnight, but its fight is only asked for afterwards. On the same day
// that request passes the star; after midnight it must answer with the idle state and leave the
// panel as it was.
test('an automatic run up the stars ends at midnight, before it fights for one of the new day', () => {
  const join = new stars.ReqAutoFightJoinMsg({ qId: STAR });
  const fightOn = (meanwhile: Meanwhile) => {
    const veteran = fightOver(meanwhile, join, lookUp);
    const before = panelOf(veteran);
    const answers = veteran.ask(new ReqSvrFightSglZoneMsg());
    return { before, answers, after: panelOf(veteran) };
  };
  expect(fightOn('nothing').after.passLvSubMId).toBe(STAR);
  const { before, answers, after } = fightOn('midnight');
  expect(answers).toContainEqual(new stars.ResSvrAutoFightStateMsg({ state: RunState.idle }));
  expect(after).toEqual(before);
});
