import { beforeEach, expect, test } from 'vitest';
import { givenPlayer } from '../../test/givenPlayer';
import { services } from '../framework/services';
import { announce, announceFirst } from './announcements';
import { fights } from './fights';
import { GameConfig } from './gameConfig';
import { tutorial } from './tutorial';

let pass: (ms: number) => void;
let told: string[];
const tell = (what: string) => () => void told.push(what);

beforeEach(() => {
  ({ pass } = givenPlayer());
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
  hold();
  announce(tell('news'));
  pass(5000);
  expect(told).toEqual([]);
});

test('one thing is told after another, and what belongs to the moment first', () => {
  let isBannerThere = true;
  announce(() => {
    told.push('banner');
    return () => isBannerThere;
  });
  announce(tell('news'));
  pass(5000);
  expect(told).toEqual(['banner']);
  announceFirst(tell('lesson'));
  isBannerThere = false;
  pass(1000);
  expect(told).toEqual(['banner', 'lesson']);
  pass(1000);
  expect(told).toEqual(['banner', 'lesson', 'news']);
});
