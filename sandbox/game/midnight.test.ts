import { expect, test } from 'vitest';
import { DAY } from '../../src/framework/utils/durations';
import * as abyss from '../../src/protocol/abyss';
import * as activities from '../../src/protocol/activities';
import * as copies from '../../src/protocol/copies';
import * as lair from '../../src/protocol/guildBoss';
import * as stars from '../../src/protocol/starCopy';
import type { WireMessage } from '../../src/protocol/wire';
import {
  ReqEnterSglZoneMsg,
  ReqSaveSglZoneGodsAbilityMsg,
  ResEndPanelItemsGodsMsg,
} from '../../src/protocol/zoneFight';
import { SglZoneAbilityBean } from '../../src/protocol/zoneRecords';
import { only, Visitor } from '../../test/visitor';
import { zoneId } from '../content/zones';
import { toText } from './records';
import { VETERAN } from './veteran';

const race = { activityId: 3151n };
const gold = { zoneId: zoneId('copyGold') };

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
])('a fight with %s that ends after midnight takes no entry of the new day', (_, join, end, look, count) => {
  const veteran = new Visitor();
  veteran.play(VETERAN);
  veteran.ask(new lair.ReqStartActiveBossMsg());
  const entries = () => Number(JSON.stringify(veteran.ask(look), toText).match(count)![1]);
  const takenBy = (duration: number) => {
    veteran.ask(join);
    veteran.ask(new ReqEnterSglZoneMsg());
    veteran.world.moveClock(duration);
    const before = entries();
    expect(veteran.ask(end)).toContainEqual(expect.any(ResEndPanelItemsGodsMsg));
    return Math.abs(entries() - before);
  };
  expect([takenBy(0), takenBy(DAY)]).toEqual([1, 0]);
});

test('a star that is beaten after midnight counts for the day before, and the way up begins anew, with all unhurt', () => {
  const veteran = new Visitor();
  veteran.play(VETERAN);
  const panel = () => only(veteran.ask(new stars.ReqStarSglPanelInfoMsg()), stars.ResStarSglPanelInfoMsg)[0];
  /** Tells what the player saw before the fight's end. */
  const fight = (duration: number) => {
    const { curLvSubMId: level, gods } = panel();
    veteran.ask(new stars.ReqJoinStarSglMsg({ qId: level }));
    veteran.ask(new ReqEnterSglZoneMsg());
    veteran.world.moveClock(duration);
    const before = panel();
    const fallen = (id: bigint) => [new SglZoneAbilityBean({ id })];
    veteran.ask(new ReqSaveSglZoneGodsAbilityMsg({ zoneModelId: zoneId('copyStar'), ability: fallen(1n) }));
    const abilityList = fallen(gods[0].gods[0].godId);
    veteran.ask(new stars.ReqSaveEnemyAbilityStarSglMsg({ level, abilityList }));
    veteran.ask(new stars.ReqWinStarSglMsg());
    return before;
  };
  expect(fight(0)).not.toEqual(panel());
  expect(fight(DAY)).toEqual(panel());
  // This time it is for the lowest star, which is the next day's first one, too.
  expect(fight(DAY)).toEqual(panel());
});

test('a floor of the abyss that is won after midnight takes none of the new day’s fights', () => {
  const veteran = new Visitor();
  veteran.play(VETERAN);
  const tower = zoneId('copyChasm1');
  const zone = () =>
    only(veteran.ask(new abyss.ReqAbyssSglPanelInfoMsg()), abyss.ResAbyssSglPanelInfoMsg)[0].abyssFBInfo.find(
      info => info.zoneId === tower,
    )!;
  const takenBy = (duration: number) => {
    const floor = zone().passedfloor + 1;
    veteran.ask(new abyss.ReqJoinAbyssSglMsg({ zoneId: tower, qId: floor }));
    veteran.ask(new ReqEnterSglZoneMsg());
    veteran.world.moveClock(duration);
    const before = zone().entercnt;
    veteran.ask(new abyss.ReqWinAbyssSglMsg());
    expect(zone().passedfloor).toBe(floor);
    return zone().entercnt - before;
  };
  expect([takenBy(0), takenBy(DAY)]).toEqual([1, 0]);
});
