import { beforeEach, expect, test } from 'vitest';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import { PageMain } from '../../packages/PageMain';
import type { FightView } from './fightView';
import { layerAt, stackOfLayers } from './hpLayers';
import { showRoundMarkers } from './roundMarkers';
import { TeamBars } from './teamBars';

let view: FightView;
let bars: TeamBars;

beforeEach(() => {
  clock.reset();
  view = createView(PageMain, 'FightPageCom');
  bars = new TeamBars(view);
});

function pass(ms: number) {
  for (let passed = 0; passed < ms; passed += 10) clock.step(10);
}

function setEnemy(hp: number, layers?: number, ms = 600) {
  bars.setEnemyAllBlood(hp, 900, layers, false);
  pass(ms);
}

const shown = () => [bars.enemy.leftCnt, Math.round(bars.enemy.shown.HP1), Math.round(bars.enemy.shown.HP2)];

test.each([
  [1000, 1000, { index: 2, value: 334, capacity: 334 }],
  [1000, 600, { index: 1, value: 267, capacity: 333 }],
  [1000, 333, { index: 0, value: 333, capacity: 333 }],
  [900, 600, { index: 1, value: 300, capacity: 300 }],
  [2, 0, { index: 0, value: 0, capacity: 0 }],
])('of %i hit points in three layers, %i end in %o', (total, hp, layer) => {
  expect(layerAt(stackOfLayers(total, 3), hp)).toEqual(layer);
});

test('nothing is shown before the bar has begun; then it fills, in the colours of its two top layers', () => {
  setEnemy(500);
  expect([view.m_EnemyPercent.text, view.m_bar2bottom.visible]).toEqual(['', false]);
  setEnemy(5000, 3);
  expect([shown(), view.m_EnemyPercent.text, view.m_EnemyHpCount.text]).toEqual([[2, 300, 300], '100', 'x3']);
  expect(`${view.m_bar2top.url} ${view.m_bar2bottom.url}`).toMatch(/zi1.* .*cheng1/);
});

test('a fall into the last layer crosses one boundary, and healing comes back over it', () => {
  setEnemy(900, 3);
  setEnemy(150, undefined, 100);
  expect(shown()).toEqual([2, 120, 300]);
  pass(200);
  expect([shown(), view.m_bar2top.alpha, view.m_EnemyHpCount.text]).toEqual([[0, 0, 150], 0, '']);
  setEnemy(400);
  expect([shown(), view.m_bar2top.alpha, view.m_EnemyPercent.text]).toEqual([[1, 100, 300], 1, '45']);
  setEnemy(-5);
  expect(shown()).toEqual([0, 0, 0]);
  setEnemy(90);
  expect([shown(), view.m_bar2top.alpha, view.m_bar2bottom.url]).toEqual([
    [0, 0, 90],
    0,
    expect.stringContaining('hong1'),
  ]);
});

test('a change that comes early takes the one before to its end', () => {
  setEnemy(900, 3);
  setEnemy(450, undefined, 20);
  setEnemy(420, undefined, 0);
  expect(shown()).toEqual([1, 150, 300]);
  pass(300);
  expect(shown()).toEqual([1, 120, 300]);
});

test('the layers of an endless enemy have no number, and each is drained to its end before the next begins', () => {
  const look = (hp: number, layers?: number) => {
    bars.setEnemyAllBlood(hp, 250_000, layers, true);
    pass(600);
    const { leftCnt, maxHp, shown } = bars.enemy;
    return [leftCnt, Math.round((100 * (leftCnt ? shown.HP1 : shown.HP2)) / maxHp)];
  };
  expect([look(250_000, 1), view.m_EnemyHpCount.text]).toEqual([[2, 100], '+∞']);
  expect([201_000, 199_000, 101_000, 99_000].map(hp => look(hp))).toEqual([
    [2, 2],
    [1, 99],
    [1, 1],
    [0, 99],
  ]);
});

test('an endless enemy of less than a layer has a bar that says the same as its number', () => {
  bars.setEnemyAllBlood(20_000, 20_000, 1, true);
  pass(600);
  bars.setEnemyAllBlood(5000, 20_000, undefined, true);
  pass(600);
  expect([bars.enemy.shown.HP2 / bars.enemy.maxHp, view.m_EnemyPercent.text]).toEqual([0.25, '25']);
});

test.each([
  [3, 3, [2, 1], false, '3 2 x', '3 x 1'],
  [3, 3, [2, 1], true, '3 2 x', '3 2 x'],
  [2, 3, [1, 1, 2, 2], false, '2 1', '3 x x'],
  [1, 1, [2], false, '', ''],
])('%i against %i rounds with results %j (apart: %s)', (mine, theirs, results, apart, own, enemy) => {
  showRoundMarkers(view, mine, theirs, results, apart);
  const side = (letter: 'A' | 'B') =>
    ([1, 2, 3] as const)
      .map(place => view[`m_fightTeamWord${letter}${place}`])
      .filter(marker => marker.visible)
      .map(marker => (marker.m_color.selectedIndex === 2 ? 'x' : marker.m_textNum.text))
      .join(' ');
  expect([side('A'), side('B')]).toEqual([own, enemy]);
});
