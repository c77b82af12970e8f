/*
 * Tests the kit's parts by what they show and tell, without a real screen or network. The tests
 * play the outside world themselves: they answer picture requests, step the clock and send
 * presses, so that each result can be checked at once. Stage, clock, pointer and picture loading
 * are shared by the tests, so hooks reset what a test may leave behind.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { clock } from '../clock';
import type { Texture } from '../leaves';
import { stage } from '../node';
import { pictures } from '../pictures';
import { pointer } from '../pointer';
import { createView } from './build';
import { Component } from './component';
import { Drawing } from './drawing';
import { Loader } from './loader';
import { MovieClip } from './movieClip';
import { definePackage } from './package';
import { ScrollPane } from './scrollPane';
import { TreeList } from './treeList';
import { hidePopup, showPopup } from './window';

const Demo = definePackage('PartsDemo', 'partdemo', {
  Page: {
    size: [400, 600],
    children: [
      ['blood', 'progress', { x: 0, y: 0, w: 200 }],
      ['volume', 'slider', { x: 0, y: 50, w: 228, h: 28 }],
      ['topics', 'list', { x: 0, y: 100, w: 400, h: 500, item: 'PartsDemo/Topic' }],
    ],
  },
  Topic: { size: [400, 50], children: [['name', 'text', { x: 0, y: 0 }]] },
});

const texture = (url: string, width = 100, height = 50): Texture => {
  // The picture covers its whole sheet. There are no pixels, as the tests compare only addresses
  // and sizes.
  const sheet = { url, width, height, pixels: undefined };
  return { sheet, x: 0, y: 0, width, height };
};
/**
 * Kept before a test replaces it, so that `afterEach` can put it back.
 */
const { load } = pictures;

beforeEach(() => {
  clock.reset();
  stage.removeChildren();
});
afterEach(() => {
  pictures.load = load;
});

test('a loader ignores late pictures, names missing ones, and shows views', () => {
  const answers = new Map<string, (texture: Texture | undefined) => void>();
  // Requests are only stored, so the test decides when and in which order they are answered.
  pictures.load = (url, done) => answers.set(url, done);
  const loader = new Loader();
  loader.setSize(50, 50);
  let loaded = 0;
  loader.on('loaded', () => loaded++);

  loader.url = 'old.png';
  loader.url = 'new.png';
  answers.get('new.png')!(texture('new.png'));
  // This answer belongs to an address that the loader has left, so it must not replace the newer
  // picture.
  answers.get('old.png')!(texture('old.png'));
  expect(loader.texture?.sheet.url).toBe('new.png');
  // 100 by 50 fits into 50 by 50 at half its size, 50 by 25, and the 25 left over in height are
  // split into 12.5 above and below.
  expect(loader.content).toMatchObject({ x: 0, y: 12.5, width: 50, height: 25 });
  loader.autoSize = true;
  expect(loader).toMatchObject({ width: 100, height: 50 });

  loader.url = 'icons/sword.png?v=3';
  // Answering `undefined` means that there is no picture. The loader then shows the file's name
  // without folder, ending and query.
  answers.get('icons/sword.png?v=3')!(undefined);
  expect(loader.children[0].children[0]).toMatchObject({ text: 'sword' });

  // A table's empty column: nobody asks for that file.
  loader.url = 'icons/.png';
  expect([answers.has('icons/.png'), loader.children]).toEqual([false, [loader.content]]);

  loader.url = 'ui://PartsDemo/Topic';
  expect(loader.view).toMatchObject({ width: 400, height: 50 });
  // `autoSize` is still on from above, so the loader takes the width of the view.
  expect([loader.width, loaded]).toEqual([400, 3]);
  loader.url = '';
  expect(loader.children).toEqual([loader.content]);
});

test('an endless picture goes on to both sides, mirrored at its edges', () => {
  pictures.load = (url, done) => done(texture(url));
  const loader = new Loader();
  loader.endless = true;
  loader.fit = 'cover';
  loader.url = 'land.png';
  loader.setSize(100, 80);
  // Start and end of each piece. A mirrored one has a negative `scaleX` and so ends to the left of
  // its start: [200, 100] meets its neighbour [0, 100] at 100.
  const spans = () =>
    loader.children
      .filter(piece => piece instanceof Loader && piece.texture)
      .map(({ x, scaleX, width }) => [x, x + scaleX * width]);
  const row = [
    [-200, -100],
    [0, -100],
    [0, 100],
    [200, 100],
    [200, 300],
  ];
  expect([spans(), loader.clip, loader.content.visible]).toEqual([row, false, false]);
  loader.url = '';
  expect(spans()).toEqual([]);
});

test('a bar is cut to its share, and a slider follows the finger', () => {
  const { m_blood: blood, m_volume: volume } = stage.add(createView(Demo, 'Page'));
  const bar = blood.child('bar') as Loader;
  blood.max = 50;
  blood.value = 20;
  // 20 of 50 is a share of 0.4.
  expect(bar.portion).toEqual({ from: 'left', share: 0.4 });
  blood.value = 0;
  expect(bar.visible).toBe(false);

  const told: (number | string)[] = [];
  volume.on('change', () => told.push(volume.value));
  volume.on('changeEnd', () => told.push('end'));
  // The result fits a grip of 28 whose middle follows the finger: it has 228 - 28 = 200 to travel,
  // and (64 - 14) / 200 is 25 percent.
  pointer.press(64, 60);
  // Far outside the slider the finger still leads it, and the value stops at 100.
  pointer.move(1000, 300);
  pointer.release(1000, 300);
  expect(told).toEqual([25, 100, 'end']);
});

test('a clip without pictures plays to its end, also round the end of its frames', () => {
  const clip = new MovieClip();
  const ends: number[] = [];
  // Without pictures the clip counts 12 blank frames. From 3 round the end to 2 takes 11 steps;
  // the twelfth ends the only round and goes to frame 5 before the callback reads it.
  clip.setPlaySettings(3, 2, 1, 5, () => ends.push(clip.frame));
  // The small extra keeps rounding from leaving a step short of the interval. Twelve of them add
  // up to 0.12, too little for another frame.
  for (let i = 0; i < 12; i++) clock.step(clip.interval + 0.01);
  expect([ends, clip.playing, clock.pending]).toEqual([[5], false, 0]);
});

test('a popup stands at its node, and closes with it or with a press outside', () => {
  stage.setSize(720, 1280);
  const anchor = stage.add(new Component());
  anchor.setSize(100, 40);
  anchor.setPosition(700, 1200);
  const popup = new Component();
  popup.setSize(300, 200);
  showPopup(popup, { at: anchor });
  // To the right there is room only up to 720, so x is 720 - 300. Below the anchor 200 would pass
  // the lower edge at 1280, so the popup stands above it, 4 apart: 1200 - 200 - 4.
  expect(popup).toMatchObject({ x: 420, y: 996 });
  pointer.tap(500, 1100);
  expect(popup.isOnStage).toBe(true);
  pointer.tap(10, 10);
  expect(popup.isOnStage).toBe(false);
  showPopup(popup, { at: anchor });
  anchor.removeSelf();
  expect(popup.isOnStage).toBe(false);
  showPopup(popup);
  hidePopup(popup);
  // Each way of closing must take the popup's watcher along, or later presses would still reach
  // it.
  expect(pointer.watchers.size).toBe(0);
});

test('a map keeps what is in its middle when the screen is turned', () => {
  const map = stage.add(new Component());
  map.setSize(700, 1200);
  map.scrollPane = new ScrollPane(map, 'both');
  map.scrollPane.setContentSize(5000, 5000);
  map.scrollPane.setPos(2000, 1000);
  map.setSize(2200, 1000);
  // The middle was at 2000 + 350 and 1000 + 600. Less half of the new size, 1100 and 500, that
  // gives 1250 and 1100.
  expect([map.scrollPane.posX, map.scrollPane.posY]).toEqual([1250, 1100]);
});

test('topics of a tree list open one at a time', () => {
  const { m_topics: list } = createView(Demo, 'Page');
  const tree = new TreeList<string>(list, (node, row) => {
    // The height shows from outside which topics are open: 120 for open, 50 for closed.
    row.height = node.expanded ? 120 : 50;
  });
  const [first, second] = ['news', 'rules'].map(topic => tree.add(topic));
  tree.toggle(first);
  tree.toggle(second, true);
  expect(list.children.map(row => [row.y, row.height])).toEqual([
    [0, 50],
    [50, 120],
  ]);
  tree.add('a detail', second);
  // The detail belongs to the open topic, so it has a row besides the two topics.
  expect(list.numItems).toBe(3);
});

test('a drawing uses its parts again', () => {
  const drawing = new Drawing();
  drawing.line(0, 0, 0, 100, '#ffffff', 2);
  const [line] = drawing.children;
  // A line is a flat box, as wide as the line is long and turned about its start: straight down is
  // 90 degrees.
  expect(line).toMatchObject({ width: 100, height: 2, rotation: 90 });
  drawing.clear();
  expect(line.visible).toBe(false);
  drawing.line(10, 10, 20, 10, '#ffffff');
  // A new part instead of the hidden one would make two children here.
  expect(drawing.children).toEqual([line]);
  expect(line).toMatchObject({ x: 10, width: 10, visible: true });
});
