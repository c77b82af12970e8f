/*
 * Announces topics to a fake player, lets time pass with `player.pass` and compares what landed in
 * `told`, in order. The clock looks once a second and tells at most one thing per look, so the
 * milliseconds passed bound how many entries can appear. The state that decides whether the player
 * is free lives in shared objects (`services`, `fights`, `tutorial`), which the cases change
 * directly and `beforeEach` sets back.
 */
import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { givenPlayer } from '../../test/givenPlayer';
import { MsgDispatcher } from '../framework/msgDispatcher';
import { services } from '../framework/services';
import { GameUtils } from '../framework/utils/gameUtils';
import { ResExpedGetStageIdMsg } from '../protocol/expedition';
import { announce, forgetAnnouncements, isYetToTell } from './announcements';
import { fights } from './fights';
import { GameConfig } from './gameConfig';
import { orders } from './orders';
import { tutorial } from './tutorial';

let player: ReturnType<typeof givenPlayer>;
let told: string[];
/**
 * `void` makes the callback give undefined, so nothing counts as still being there and the next
 * topic may follow at the next look.
 */
const tell = (what: string) => () => void told.push(what);

beforeEach(() => {
  player = givenPlayer();
  services.isGuiding = () => false;
  Object.assign(fights, { center: null, aboutToFight: false });
  tutorial.talks = null;
  told = [];
});

const road = (state: object) => Object.assign(fights, { center: { hookFight: state } });

test.each<[what: string, hold: () => void]>([
  ['a fight', () => (services.engineState = () => GameConfig.StateBattleTemp)],
  ['the way into one', () => (fights.aboutToFight = true)],
  ['a boss who is called', () => road({ isCallingBoss: true })],
  ['a boss who comes next', () => road({ autoFightBossOnce: true })],
  ['a boss on the road', () => road({ m_fightingBoss: true })],
  ['a lesson', () => (services.isGuiding = () => true)],
  ['a talk', () => (tutorial.talks = { isTalking: true, startHookTalk() {} })],
  ['a window', () => (services.uiSystem.hasDialogOpening = () => true)],
  ['rewards that wait', () => (services.uiSystem.hasWait = () => true)],
  ['a page', () => (services.uiState = { ...services.uiState, isPageMainShow: false })],
])('nothing is told over %s', (_, hold) => {
  // The hold must be in place before time passes. Five seconds are five looks, and each finds the
  // player busy.
  hold();
  announce('news', tell('news'));
  player.pass(5000);
  expect(told).toEqual([]);
});

test('a fight into which the server lets nobody holds the news back for a while only', () => {
  // The test never lowers this flag itself: the news can come only if it lapses within the twelve
  // seconds.
  fights.aboutToFight = true;
  announce('news', tell('news'));
  player.pass(12_000);
  expect(told).toEqual(['news']);
});

test('what explains comes first, and one thing follows the end of another', () => {
  let isBannerThere = true;
  announce('news', tell('a new function'));
  announce('absence', tell('the night'));
  // The stage gives a function, so the news behind it waits as long as that says true. The night
  // comes at 1 s and the stage at 2 s; the looks at 3, 4 and 5 s tell nothing.
  announce('stage', () => {
    told.push('the stage');
    return () => isBannerThere;
  });
  expect(isYetToTell('absence')).toBe(true);
  player.pass(5000);
  expect(told).toEqual(['the night', 'the stage']);
  announce('lesson', tell('a lesson'));
  isBannerThere = false;
  player.pass(2000);
  expect(told.slice(2)).toEqual(['a lesson', 'a new function']);
  expect(isYetToTell('absence')).toBe(false);
});

test('a topic that joins begins the second of waiting anew', () => {
  announce('news', tell('a new function'));
  player.pass(700);
  announce('absence', tell('the night'));
  // 1400 ms after the news, but only 700 ms after the absence restarted the loop. The next 1400 ms
  // reach the looks at 1000 and 2000 ms.
  player.pass(700);
  expect(told).toEqual([]);
  player.pass(1400);
  expect(told).toEqual(['the night', 'a new function']);
});

// Without a subject the news pile up, with one each replaces the last. Neither may restart the
// loop, or calls every 500 ms would keep a look from ever coming.
test.each([undefined, {}])('what comes again and again holds nothing back, with the subject %o', subject => {
  announce('lesson', tell('a lesson'));
  for (let i = 0; i < 10; i++) {
    announce('news', tell('a new function'), subject);
    player.pass(500);
  }
  expect(told.slice(0, 2)).toEqual(['a lesson', 'a new function']);
});

test('the log names the news behind a window that had to wait', () => {
  // The occasion is noted when `announce` runs and put back around the later callback, which the
  // clock starts long after the message was handled.
  const say = () => announce('news', () => void told.push(orders.occasion));
  MsgDispatcher.Instance.addNetListen(told, say, ResExpedGetStageIdMsg);
  player.tell(new ResExpedGetStageIdMsg({ nStageId: 20001 }));
  MsgDispatcher.Instance.removeNetListen(told);
  player.pass(5000);
  expect(told).toEqual(['on hearing ResExpedGetStageIdMsg']);
});

test('what is told again while it waits is told once', () => {
  announce('absence', tell('the night'));
  const subject = {};
  // Both gifts share one subject object, so the second pushes out the first. The night has no
  // subject and stays.
  for (const gift of ['a gift', 'the same gift']) announce('absence', tell(gift), subject);
  player.pass(5000);
  expect(told).toEqual(['the night', 'the same gift']);
});

test('a login repeats nothing whose window is still open, but news are another each time', () => {
  const open = 46;
  GameUtils.dialogWindow = { hasShowingByWindowType: type => type === open, openingOf: () => undefined };
  onTestFinished(() => {
    GameUtils.dialogWindow = null;
  });
  announce('absence', tell('the same gift'), open);
  announce('news', tell('another devil'), open);
  player.pass(5000);
  expect(told).toEqual(['another devil']);
});

test('offers wait for the town, and for the end of the first chapter', () => {
  const offered = (stage: number, state: string) => {
    told = [];
    // An offer whose needs aren't met stays in the list, so it would leak into the next call of
    // `offered` without this.
    forgetAnnouncements();
    player.tell(new ResExpedGetStageIdMsg({ nStageId: stage }));
    services.engineState = () => state;
    announce('offer', tell('an offer'));
    announce('news', tell('news'));
    player.pass(5000);
    return told;
  };
  expect(offered(10010, GameConfig.StateGameing)).toEqual(['news']);
  // `StateBattle` isn't the town, which stops the offer, but it isn't `StateBattleTemp` either, so
  // the news still come through.
  expect(offered(20001, GameConfig.StateBattle)).toEqual(['news']);
  expect(offered(20001, GameConfig.StateGameing)).toEqual(['news', 'an offer']);
});
