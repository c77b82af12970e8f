/*
 * Checks the small helpers that fights lean on: directions and free points on the ground, the
 * ordered list, texts read from tables, and the way of pointer events to the fight on screen.
 * Fights, cameras and maps are bare objects with just the methods that a test reaches. The table
 * rows are set once for the whole module, while the source of random numbers is set anew before
 * each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { fights } from '../../core/fights';
import { cfg } from '../../framework/cfg';
import { loadedTables } from '../../framework/loadedTables';
import { setRandom } from '../../framework/random';
import { DisplayNode } from '../../platform/node';
import type { IFight } from '../types';
import { D3Cfg } from './d3Cfg';
import { D3Engine } from './d3Engine';
import { D3Util } from './d3Util';
import { JQ_Set } from './jqSet';
import { PlayerUtil } from './playerUtil';
import { PointXZ } from './pointXZ';

loadedTables.set('q_globalcfg', {
  1000614: { q_val: '10101,50|20305,80' },
  1000615: { q_val: '10101,7' },
});

beforeEach(() => setRandom());

test('directions on the ground', () => {
  const angles = [
    [1, 0],
    [-1, 0],
    [0, 1],
  ].map(([x, z]) => PlayerUtil.getAngle(0, 0, x, z));
  // For [1, 0] the slope is 0, so the turn is -(0 + 90) = -90, which is brought into the circle as
  // 270.
  expect(angles).toEqual([270, 90, 180]);
  expect(PlayerUtil.get360AnglePrecise(0, 0, -1, -1)).toBe(-135);
  expect(PlayerUtil.get360AngleForPlayerPrecise(0, 0, 0, 1)).toBe(0);
  // Angle 0 looks along growing z: the circle is asked for -90 degrees, whose sine of -1 gives z =
  // 2 + 5.
  const ahead = PlayerUtil.getPlayerDirPoint({ getX: () => 1, getZ: () => 2, getAngle: () => 0 } as never, 5);
  expect(ahead).toMatchObject({ x: 1, z: 7 });
  // The first point is 9 away and is passed over; the second lies at exactly 5, and the radius
  // itself still counts.
  expect(PlayerUtil.CheckPointXZ(0, 0, [new PointXZ(9, 0), new PointXZ(3, 4)], 5)).toEqual([true, 5]);
});

test('a blocked point moves near the other, and gives up there', () => {
  const free = new Set(['0,0']);
  const fight = {
    rules: {},
    field: {
      // The empty `rules` ask for no moving obstacles, so `isDyMapPointBlock` is never called and
      // can be left out.
      getMapManager: () => ({
        isMapPointBlock: (x: number, z: number) => !free.has(`${x},${z}`),
        pathHaveBlock: () => false,
      }),
    },
  } as unknown as IFight;
  const legal = new PointXZ(0, 0);
  expect(D3Util.makePointLegal(legal, legal, fight)).toBe(legal);
  const reference = new PointXZ(100, 100);
  // All tries fail here, and the reference comes back although it is blocked itself.
  expect(D3Util.makePointLegal(new PointXZ(5, 5), reference, fight)).toEqual(reference);
  free.add('115,85');
  let draws = 0;
  // The draws alternate between the top and the bottom of the range: x gets 100 + 15 and z gets
  // 100 - 15, the one place just freed.
  setRandom(() => (draws++ % 2 ? 0 : 0.9999));
  expect(D3Util.makePointLegal(new PointXZ(5, 5), reference, fight)).toEqual(new PointXZ(115, 85));
});

test('a set takes a value twice and stops when told', () => {
  const set = new JQ_Set<number>();
  for (const value of [4, 4, 5]) set.add(value);
  expect([set.delete(4), set.has(4), set.delete(9), set.size]).toEqual([true, true, false, 2]);
  const seen = vi.fn(() => false);
  set.forEach(seen);
  expect(seen).toHaveBeenCalledOnce();
  // what is added meanwhile waits for the next walk
  set.forEach(value => set.size < 9 && set.add(value));
  // The walk began with two values and each added one. Without that limit it would go on until the
  // size is 9.
  expect(set.size).toBe(4);
});

test('what stages and skins say', () => {
  expect(D3Cfg.getStageName({ q_stageId: 30512 })).toBe('3-12');
  expect([10101, 20305, 1].map(q_stageId => D3Cfg.getOriginAnger({ q_stageId }))).toEqual(['50', '80', '']);
  expect([10101, 10102].map(q_stageId => D3Cfg.getLimitLv({ q_stageId }))).toEqual([7, 1]);
  const god = { q_showVoice: 'A|en,B|ko,C' };
  cfg.language = 'en';
  expect(D3Cfg.getGodUIBigSkillSound(god)).toBe('B');
  cfg.language = 'fr';
  // No part is marked `fr`, so the first, which bears no language, stands in.
  expect(D3Cfg.getGodUIBigSkillSound(god)).toBe('A');
});

test('the pointer reaches the shown fight only', () => {
  const display = new DisplayNode();
  D3Engine.init(display, 720, 1280);
  // A second `init` must not add the layers again.
  D3Engine.init(display, 720, 1280);
  expect(display.children.map(layer => layer.name)).toEqual([
    ...['layerHUDLow', 'layerGame', 'layerHUDTop', 'layerOperation', 'layerGuide', 'layerBigSkill'],
  ]);
  expect(display.width).toBe(3600);
  // No fight is set by this test yet, and the move must pass without an error.
  display.emit('move', undefined as never);

  const log: string[] = [];
  const note = (name: string) => () => void log.push(name);
  const camera = {
    _moveCameraDown: note('down'),
    _moveCameraUp: note('up'),
    _moveCameraSlide: note('slide'),
  };
  const operate = { makeTouchRay: note('ray') };
  const fight = {
    rules: { canClickOperate: true },
    field: { getDragCameraManager: () => camera, getOperateManager: () => operate },
  };
  fights.center = { displayFight: fight } as never;
  display.emit('press', undefined as never);
  display.emit('move', undefined as never);
  expect(log).toEqual(['ray', 'up', 'down', 'slide']);
});
