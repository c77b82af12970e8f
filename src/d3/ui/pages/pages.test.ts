import { beforeAll, beforeEach, expect, onTestFinished, test } from 'vitest';
import { givenClient } from '../../../../test/given';
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { ScreenConfig } from '../../../core/screenConfig';
import { loader3D } from '../../../engine_ext/hierarchy/loader3D';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { clock } from '../../../platform/clock';
import '../../../platform/kit/build';
import { Component } from '../../../platform/kit/component';
import { stage } from '../../../platform/node';
import '../../../ui/packages/D3';
import { makeStandInModel } from '../../res/standInModel';
import { with3D } from '../onDemand';
import { UI3DScene } from '../ui3DScene';
import { UIModelManager } from '../uiModelManager';
import { UIMCrossLadder, UIMGbs } from './anchoredModels';
import { UIMBattleRoyale, UIMBattleRoyaleFinishPanel } from './uimBattleRoyale';
import { corpsSoldiers, UIMCorps } from './uimCorps';
import { UIMSacrifice } from './uimSacrifice';
import { UIMSweepMap } from './uimSweepMap';

let page: Component;
let awaited: (() => void)[];

/**
 * Goes past the `protected` getter of the view. Reading it builds a scene if the view has none, so
 * after `clear` it yields an empty list and doesn't fail.
 */
const shownIn = (view: object) => (view as { scene: UI3DScene }).scene.effectLayer!.children;

beforeAll(async () => {
  givenClient();
  DisplayLayerManager.Instance;
  // `with3D` receives the promise's `resolve`, so the tests wait until it calls back.
  await new Promise(with3D);
});

beforeEach(() => {
  page?.dispose();
  page = stage.add(new Component());
  awaited = [];
  // Holds each load back as a function, so that a test decides when it finishes.
  loader3D.load = (address, done) => {
    awaited.push(() => {
      loader3D.cacheRes(address, makeStandInModel(address));
      done?.(loader3D.getRes(address));
    });
  };
});

test('the soldiers of a corps appear together, when the last has loaded', () => {
  expect(corpsSoldiers(3)).toEqual(Array(3).fill('X_n1_1'));
  expect(corpsSoldiers(20)).toEqual(Array(10).fill('X_n2_1'));
  const scene = new UI3DScene(page);
  new UIMCorps().showCorpsUIModel(scene, corpsSoldiers(11).slice(0, 2));
  const visible = () => scene.effectLayer!.children.map(({ visible }) => visible);
  // Each round finishes one load. After the first, both soldiers must still be hidden, even the
  // one that is ready.
  for (const expected of [false, true]) {
    awaited.shift()!();
    clock.step(20);
    clock.step(20);
    expect(visible()).toEqual([expected, expected]);
  }
});

test('a hero of the final ranking follows its card', () => {
  const view = new UIMBattleRoyaleFinishPanel(page);
  view.showLeftModel('winner', null, 1, 1);
  // The card is halfway: (-110 + 245) / (25 + 245) = 0.5, and half the way from -7.7 to -3.5 is
  // -5.6. Place 1 stands at -11.5.
  view.updateLeftModelPos(-245, 25, -110);
  expect(shownIn(view)[0].position).toMatchObject({ x: expect.closeTo(-5.6), y: -11.5 });
});

test('a hero goes along with its page when the phone is turned', () => {
  const showOn = (height: number) => {
    ScreenConfig.WINDOW_HIGHT = height;
    MsgDispatcher.Instance.sendEvent(Message.STAGE_RESIZE);
    // The views put off their move with `callLater`, so the clock must run once before the new
    // heights can be read.
    clock.step(20);
  };
  // Puts the shared height back even if the test fails, as later tests reckon with it.
  onTestFinished(() => showOn(1280));
  const [view, champion] = [new UIMBattleRoyale(page), new UIMBattleRoyaleFinishPanel(page)];
  view.refreshModel('hero', null, 1);
  champion.showMyModel('hero', null, 1);
  const heights = () => [view, champion].map(one => shownIn(one)[0].position.y);
  expect(heights()).toEqual([-17, -14]);
  showOn(1668);
  // 1668 is 388 above the design height of 1280. That lowers the first hero by 388 * 6 / 388 = 6,
  // and the champion by about 2.8.
  expect(heights()).toEqual([-23, expect.closeTo(-14 - (388 * 3) / 416)]);
});

test('a hero that leaves the ladder is hidden at once, and goes back visible a second later', () => {
  const view = new UIMCrossLadder(page);
  view.refreshModel(0, 'climber', '', page);
  const [body] = shownIn(view);
  view.clearIndex(0);
  // Clearing the view within the second must neither delete the hidden hero early nor cancel its
  // timer.
  view.clear();
  expect(body.visible).toBe(false);
  // 21 steps of 50 ms make 1050 ms, just past the delay of 1000.
  for (let i = 0; i < 21; i++) clock.step(50);
  expect([body.visible, shownIn(view).length]).toEqual([true, 0]);
});

test('a page that is opened again and again keeps one scene for its statues', () => {
  for (let opening = 0; opening < 3; opening++) {
    const view = new UIMGbs(page);
    view.refreshModel(0, 'statue', page, null, 1);
    view.clear();
    view.refreshModel(0, 'statue', page, null, 1);
    // The first `clear` must have taken its scene off the page, or the second `refreshModel` would
    // leave two.
    expect(page.overlays).toHaveLength(1);
    view.clear();
  }
});

test('the heroes of a sacrifice come one at a frame, and a shorter list calls the rest off', () => {
  const [view, scene] = [new UIMSacrifice(), new UI3DScene(page)];
  view.showSacrificeGods(scene, ['a', 'b', 'c', 'd', 'e']);
  clock.step(20);
  expect(scene.effectLayer!.children).toHaveLength(2);
  view.showSacrificeGods(scene, ['a']);
  // Enough frames for the rest of the first list to turn up, had it not been called off.
  for (let i = 0; i < 5; i++) clock.step(20);
  expect(scene.effectLayer!.children).toHaveLength(1);
  expect(UIModelManager.Instance.m_dragRequestList).toMatchObject([{ x: 90, y: 555 }]);
});

test('the figure of a sweep stands a little below its tracker', () => {
  const view = new UIMSweepMap(page);
  const tracker = page.add(new Component());
  tracker.setPosition(200, 300);
  view.refreshPos(tracker, 0, 0, 1, 0);
  // The expected point is 30 to the right of the tracker and 90 below it, converted by another
  // scene on the same page.
  expect(shownIn(view)[0].position).toMatchObject({ ...new UI3DScene(page).convertScreenCoord(230, 390) });
});
