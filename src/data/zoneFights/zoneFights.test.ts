/*
 * Plays whole fights against the player of `givenPlayer`: `tell` delivers what the server says,
 * while `asked` and `opened` show which requests and windows came of it. The first group takes the
 * callback out of the formation window, feeds it replies, and watches which of `onEnd`, `play` and
 * `check` run. The second replaces the transport by one that answers from memory, and follows a
 * record from the download through the caches to the result window. `fights`, `services` and the
 * layer manager outlive a test, so some tests put back what they have set.
 */
import { describe, expect, test, vi } from 'vitest';
import { givenPlayer } from '../../../test/givenPlayer';
import { DisplayLayerManager } from '../../core/displayLayerManager';
import { fights } from '../../core/fights';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { type PageType, PageUIType } from '../../framework/pageUIType';
import { services } from '../../framework/services';
import { transport } from '../../platform/resources/httpRequest';
import { ResServerParamMsg } from '../../protocol/connection';
import { ReqJoinCompareMsg } from '../../protocol/relations';
import { ResZoneFightGodsMsg, ResZoneFightSelectorMsg } from '../../protocol/troops';
import * as zone from '../../protocol/zoneFight';
import { DynamicSglZoneInfo } from '../../protocol/zoneRecords';
import { fetchRecord, fetchReplay } from '../replays/fetchRecord';
import type { ReplayArguments } from '../replays/replayArguments';
import type { SelectGodParam } from '../troops/selectGodParam';
import { TroopIndex } from '../troops/troopIndex';
import { WarTeamMsg } from '../troops/warTeamMsg';
import { recordIdOf } from './endPanels';
import { ReplayRoad } from './replayRoad';
import { ZoneFight } from './zoneFight';

const ZONE = 7;
const REPLAY = { record: [], otherMsg: {} };
/**
 * A timer runs after the promise callbacks that are already due, so awaiting this lets the answer
 * of the replaced transport be worked off first.
 */
const arrival = () => new Promise(later => setTimeout(later));

describe('the road of a fight', () => {
  /** A mode on the common road, whose formation window is open. */
  function forming() {
    const player = givenPlayer();
    const [road, onEnd, play, check] = [new ZoneFight(), vi.fn(), vi.fn(), vi.fn()];
    fights.verifyLogic = { handleResZoneFightGodsMsg: check } as unknown as typeof fights.verifyLogic;
    // Gives the callback of the window opened last. It belongs to this one start: a second `join`
    // gives another callback, and the old one can still be called, as a late reply would.
    const join = () => {
      road.join(new ReqJoinCompareMsg(), () => ({ onEntered: () => road.fight(onEnd, play) }));
      player.tell(new ResZoneFightSelectorMsg({ zoneModelId: ZONE }));
      const [, dialog] = player.opened.at(-1)!;
      return (dialog as { args: SelectGodParam }).args.cb as (reply: object) => void;
    };
    return { ...player, onEnd, play, check, join, answer: join() };
  }
  const entry = new zone.ResEnterSglZoneMsg({ zoneModelId: ZONE });
  const fighters = new ResZoneFightGodsMsg({ zoneModelId: ZONE });
  const [countdown, onEnter] = [new zone.ResSglZoneCountDownMsg(), new zone.ResOnEnterSglZoneMsg()];

  test('goes on once with both replies, and leaves no wait behind', () => {
    const { answer, asked, tell, play, onEnd, check } = forming();
    // `whenAll` takes its two classes in any order, here the fighters first. The third message is
    // of neither class and must not start the fight again.
    for (const reply of [fighters, entry, new zone.ResSglGodElfsMsg()]) answer(reply);
    expect([asked(zone.ReqEnterSglZoneMsg).length, check.mock.calls.length]).toEqual([1, 1]);
    // The countdown has to come ahead of `onEnter`, or `fight` logs an error instead of playing.
    // With both there the road stops waiting, so the end panel behind them reaches nobody.
    tell(countdown, onEnter, new zone.ResEndPanelBaseMsg());
    expect(play.mock.calls).toEqual([[{ entry, fighters, countdown }]]);
    expect(onEnd).not.toHaveBeenCalled();
  });

  test('has the hallows of the troop that was sent, though the player arranges another one meanwhile', () => {
    const { answer, tell, play } = forming();
    const sent = WarTeamMsg.troopIndexs;
    WarTeamMsg.Instance.sendFightGods(ZONE, TroopIndex.hook, answer);
    tell(fighters, entry);
    // This goes straight to WarTeamMsg. `ZoneFight.form` would make the road stop waiting, and the
    // fight would never begin.
    WarTeamMsg.Instance.OpenSelectGodPage({ troopIndex: TroopIndex.arenaDefence }, null, null);
    play.mockImplementation(() => expect(WarTeamMsg.fightTroops).toBe(sent));
    tell(countdown, onEnter);
    // The expectation above sits inside the mock, and would prove nothing if `play` were not
    // called.
    expect(play).toHaveBeenCalled();
  });

  test('a skipped fight is left to the server, and only its first panel counts', () => {
    const { answer, asked, tell, play, onEnd, check } = forming();
    // `isSkipped` looks the flag up by the zone of the entry, so both must carry the same id.
    tell(new zone.ResBreakFightFlgMsg({ zoneModelId: ZONE, flg: 1 }));
    for (const reply of [entry, fighters]) answer(reply);
    tell(new zone.ResEndPanelBecomeStrongMsg(), new zone.ResEndPanelItemsGodsMsg());
    expect(asked(zone.ReqSvrFightSglZoneMsg)).toHaveLength(1);
    // `fight` turns to the server before it reaches `check`, hence no call of that. Two panels of
    // different classes give one `onEnd`, as the first ends the wait.
    expect([onEnd, play, check].map(({ mock }) => mock.calls.length)).toEqual([1, 0, 0]);
  });

  test('where the server always fights, it needs to tell no more than that the zone is open', () => {
    const { opened, tell } = givenPlayer();
    const onOpened = vi.fn();
    new ZoneFight().join(new ReqJoinCompareMsg(), () => ({ onOpened }));
    tell(new ResZoneFightSelectorMsg({ zoneModelId: ZONE }));
    const [, dialog] = opened.at(-1)!;
    const { cb } = (dialog as { args: SelectGodParam }).args as { cb: (reply: object) => void };
    // This road waits for the entry alone: two entries give two calls, and the fighters between
    // them add none. The window stays open, so a second confirmation must work too.
    for (const reply of [fighters, entry, fighters, entry]) cb(reply);
    expect(onOpened).toHaveBeenCalledTimes(2);
  });

  test('opens no formation for a player who has gone to another page before the answer', () => {
    const { opened, tell } = givenPlayer();
    const layers = DisplayLayerManager.Instance;
    layers.pageUI_InShow = {};
    const answerOn = (page: PageType) => {
      layers.pageInShowUIType = PageUIType.arena;
      new ZoneFight().join(new ReqJoinCompareMsg(), () => ({ onEntered() {} }));
      layers.pageInShowUIType = page;
      tell(new ResZoneFightSelectorMsg({ zoneModelId: ZONE }));
      // `splice` empties the list as well, so that the second page doesn't count the window of the
      // first.
      return opened.splice(0).length;
    };
    // The 1 for the arena shows that the 0 for the bag comes from the change of page, and not from
    // a setup that opens nothing.
    expect([PageUIType.bag, PageUIType.arena].map(answerOn)).toEqual([0, 1]);
    layers.pageUI_InShow = null;
  });

  test('of two enemies who are challenged on a slow line the second one stands in the formation window', () => {
    const { opened, tell } = givenPlayer();
    // Both requests are out before any answer. The answer for zone 1 then belongs to a request
    // that the second has displaced.
    for (const _enemy of [1, 2]) new ZoneFight().join(new ReqJoinCompareMsg(), () => ({ onOpened() {} }));
    tell(new ResZoneFightSelectorMsg({ zoneModelId: 1 }));
    expect(opened).toEqual([]);
    tell(new ResZoneFightSelectorMsg({ zoneModelId: 2 }));
    const windows = opened.map(
      ([, dialog]) => (dialog as { args: SelectGodParam }).args.selectMsg?.zoneModelId,
    );
    expect(windows).toEqual([2]);
  });

  test('nothing of an earlier start counts for the next', () => {
    const { answer, join, asked, tell, play } = forming();
    for (const reply of [entry, fighters]) answer(reply);
    tell(countdown);
    const again = join();
    again(fighters);
    // The new start has its fighters and the old callback gets the entry. Together they would make
    // a pair, but they belong to different starts, so the count of requests stays at 1.
    answer(entry);
    expect(asked(zone.ReqEnterSglZoneMsg)).toHaveLength(1);
    again(entry);
    // The countdown told before the second start must not serve here. `onEnter` therefore finds
    // none, and the one that follows it comes too late.
    tell(onEnter, countdown);
    expect(play).not.toHaveBeenCalled();
  });

  test.each([
    [['a', 'b'], 'a'],
    [['0'], undefined],
    [[''], undefined],
    [[], undefined],
  ])('the record ids %j name %s', (values, id) => {
    // Several values stand under one key, of which the first counts: 'a' and 'b' give 'a'.
    const dynamicInfos = values.map(value => new DynamicSglZoneInfo({ key: 'recordId', value }));
    expect(recordIdOf({ dynamicInfos })).toBe(id);
  });
});

describe('records', () => {
  function givenStore(recDlUrl: string, body = JSON.stringify(REPLAY)) {
    const { data, tell } = givenPlayer();
    const urls: string[] = [];
    const masks: boolean[] = [];
    services.modalWait = show => masks.push(show);
    transport.send = async ({ url }) => {
      urls.push(url);
      return { status: 200, data: body };
    };
    tell(new ResServerParamMsg({ recDlUrl }));
    const heard: unknown[] = [];
    // Serves for success and failure alike, so `heard` holds records and reasons in the order they
    // came.
    const hear = (_: string, what: unknown) => heard.push(what);
    const load = (id: string) => {
      data.fightReplay.loadRecord(id, null, hear, hear);
      return arrival();
    };
    return { store: data.fightReplay, load, heard, urls, masks };
  }

  test.each(['https://store/r', 'https://store/r/'])(
    'are downloaded from %s once, until removed',
    async base => {
      const { store, load, heard, urls, masks } = givenStore(base);
      await load('a');
      await load('a');
      // Two loads are answered, but there is one address and one pair of masks: the second came
      // from the store. With or without a slash at its end, the base gives the same address.
      expect([heard, urls, masks]).toEqual([[REPLAY, REPLAY], ['https://store/r/a'], [true, false]]);
      expect(store.removeRecord('a')).toEqual(REPLAY);
      await load('a');
      expect(urls).toHaveLength(2);
    },
  );

  // Without an id or a base nothing is sent, and no mask appears. The broken body is noticed after
  // the download, so there the mask must also go away again.
  test.each([
    ['/r', '', 'record id invalid.', []],
    ['', 'a', 'record download url invalid.', []],
    ['/r', 'a', expect.stringContaining('JSON'), [true, false]],
  ])('from "%s" with the id "%s" fail, and nothing is kept', async (base, id, reason, shown) => {
    const { store, load, heard, masks } = givenStore(base, '{');
    await load(id);
    expect([heard, masks, store.getRecord(id)]).toEqual([[reason], shown, undefined]);
  });

  test('lead to a fight while they come to be played, and leave the way into another alone', async () => {
    givenStore('/r');
    const isOnTheWay = async (fetch: typeof fetchRecord, id: string) => {
      fetch(id, () => {});
      const before = fights.aboutToFight;
      await arrival();
      return [before, fights.aboutToFight];
    };
    expect(await isOnTheWay(fetchRecord, 'a')).toEqual([false, false]);
    expect(await isOnTheWay(fetchReplay, 'b')).toEqual([true, false]);
    fights.aboutToFight = true;
    // The flag was up before this replay was fetched, so its arrival must not lower it: another
    // fight is still on its way.
    expect(await isOnTheWay(fetchReplay, 'c')).toEqual([true, true]);
    fights.aboutToFight = false;
  });

  test('a replay keeps its record, starts once for two taps, and leads back through the statistics', async () => {
    const { store, urls } = givenStore('/r');
    // Without a handler `onPlayFightVideo` would skip `play` and finish at once.
    fights.handler = {} as typeof fights.handler;
    const played: ReplayArguments[] = [];
    const shown: string[] = [];
    const road = new ReplayRoad<null>({
      play: (_, args) => played.push(args),
      flags: () => ({ showsLoading: true, canLeave: true }),
      showResult: () => shown.push('result'),
      showStatistics(_, onHidden) {
        shown.push('statistics');
        onHidden();
      },
    });
    road.PlayVideoRecord('a', null);
    // The second call replaces `awaited`, so the first one's record is dropped when it comes.
    road.PlayVideoRecord('a', null);
    await arrival();
    expect(played).toHaveLength(1);

    // The store forgets the record but the road's own cache keeps it. The next call is thus
    // answered at once, and `played[1]` is there without waiting.
    store.removeAllRecord();
    urls.length = 0;
    road.PlayVideoRecord('a', null, true);
    played[1].onFinish?.();
    expect([urls, shown]).toEqual([[], ['statistics', 'result']]);

    MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
    expect(road.cachedRecord.size).toBe(0);
  });
});
