import { definePackage } from '../../platform/kit/package';
import { alike } from './parts';
import { closeCorner } from './places';

export const D3TestFight = definePackage('D3TestFight', 'hpzzv8bq', {
  /** Heroes for a trial fight, by element. */
  SelectHeroPage: {
    size: [720, 1280],
    children: [
      ['n8', 'shape', { fill: true, skin: 'page' }],
      ...alike('button', ['btnGuang', 'btnAn', 'btnShui', 'btnHuo', 'btnMu'], { x: 14, y: 104, w: 130, h: 62, skin: 'tab' }, [140, 0]),
      ['list', 'list', { x: 14, y: 182, right: 14, bottom: 320, item: 'D3TestFight/SelectHeroItem', columns: 5, gap: 8 }],
      ['btnOk', 'button', { center: 'x', bottom: 30, w: 306, h: 68 }],
      ['btnSelect1', 'button', { x: 24, bottom: 200, w: 106, h: 100, skin: 'slot' }],
      ['btnSelect2', 'button', { x: 137, bottom: 200, w: 106, h: 100, skin: 'slot' }],
      ['btnSelect3', 'button', { x: 250, bottom: 200, w: 106, h: 100, skin: 'slot' }],
      ['btnSelect4', 'button', { x: 363, bottom: 200, w: 106, h: 100, skin: 'slot' }],
      ['btnSelect5', 'button', { x: 476, bottom: 200, w: 106, h: 100, skin: 'slot' }],
      ['btnSelect6', 'button', { x: 589, bottom: 200, w: 106, h: 100, skin: 'slot' }],
      ['n14', 'text', { x: 24, bottom: 150, w: 672, h: 36, skin: 'soft', align: 'center' }],
      ['n15', 'shape', { x: 14, bottom: 310, right: 14, h: 2, skin: 'goldLine' }],
    ],
  },
  SelectHeroItem: { size: [132, 66], children: [['btn', 'button', { fill: true, skin: 'buttonBlue' }]] },
  ChangeLevel: {
    size: [480, 260],
    children: [
      ['n0', 'shape', { fill: true, skin: 'panel' }],
      ['n1', 'shape', { x: 80, y: 60, right: 80, h: 66, skin: 'input' }],
      ['level', 'input', { x: 100, y: 60, w: 280, h: 66, size: 28, align: 'center' }],
      ['btnOk', 'button', { center: 'x', bottom: 34, w: 240, h: 66 }],
    ],
  },
  FightDetailPage: {
    size: [720, 1100],
    children: [
      ['n0', 'shape', { fill: true, skin: 'panel' }],
      ['btnClose', 'button', closeCorner],
      ['list', 'list', { x: 30, y: 90, right: 30, bottom: 120, item: 'D3TestFight/FightDetailItem', gap: 4, virtual: true }],
      ['btnRefresh', 'button', { center: 'x', bottom: 34, w: 240, h: 66, skin: 'buttonBlue' }],
    ],
  },
  FightDetailItem: { size: [660, 40], children: [['label', 'rich', { x: 10, y: 0, right: 10, h: 40 }]] },
  TestFightButton: {
    kind: 'button',
    size: [160, 62],
    children: [
      ['n0', 'shape', { fill: true, skin: 'buttonBlue' }],
      ['n1', 'shape', { fill: true, skin: 'button', visible: false }],
      ['n2', 'shape', { fill: true, skin: 'buttonGrey', visible: false }],
      ['title', 'text', { fill: true, skin: 'buttonText', align: 'center' }],
    ],
    controllers: [['button', 'up', 'down', 'disabled']],
    gears: [
      { on: 'button', page: 1, child: 'n1', set: { visible: true } },
      { on: 'button', page: 2, child: 'n2', set: { visible: true } },
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    D3TestFight: typeof D3TestFight;
  }
}
