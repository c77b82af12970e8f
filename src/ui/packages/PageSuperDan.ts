import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { unseen } from './places';

export const PageSuperDan = definePackage('PageSuperDan', 'superdan', {
  /** The best three of the extra ranking, and the player's grade. */
  ExtraRankMain: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n12', 'loader', { x: 0, y: 0, w: 720, h: 1280, fit: 'cover', skin: 'page' }],
      ['n10', 'list', { x: 0, y: 0, w: 720, h: 1280, touchable: false }],
      ['n0', 'list', { x: 14, y: 120, w: 692, h: 420, item: 'PageSuperDan/Podium', flow: 'right', gap: 10, align: 'center' }],
      ['n1', 'PageSuperDan/GradeBlock', { x: 40, y: 570 }],
      ['n2', 'PageSuperDan/TimeBlock', { x: 14, y: 104 }],
      ['n3', 'component', { right: 8, y: 300, w: 84, h: 440 }],
      ['n4', 'PageSuperDan/CountBlock', { center: 'x', bottom: 230 }],
      ['n5', 'AppPreload/Button', { x: 40, bottom: 140, w: 300, h: 70, skin: 'buttonBlue' }],
      ['n6', 'AppPreload/Button', { right: 40, bottom: 140, w: 300, h: 70 }],
      ['n9', 'loader', unseen],
      ['n11', 'button', { x: 14, y: 160, w: 84, h: 84, skin: 'roundGold' }],
    ],
    controllers: [['bg', '0', '1']],
  },
  Podium: {
    size: [220, 400],
    opaque: false,
    children: [
      ['n0', 'loader', { x: 0, y: 240, w: 220, h: 160, skin: 'plate' }],
      ['n3', 'CommonCom/RoleHeadCom', { center: 'x', y: 60 }],
      ['n4', 'CommonCom/ServerLabelCom', { center: 'x', y: 168 }],
      ['n5', 'loader', { x: 70, y: 0, w: 80, h: 56, skin: 'crown' }],
      ['n6', 'PageSuperDan/ScoreCom', { x: 20, y: 300 }],
      ['n7', 'button', { right: 4, y: 60, w: 62, h: 62, skin: 'heart' }],
      ['n8', 'text', { x: 0, y: 204, w: 220, h: 32, skin: 'name', align: 'center' }],
      ['n9', 'text', { x: 0, y: 256, w: 220, h: 30, skin: 'soft', align: 'center' }],
    ],
    controllers: [
      ['index', 'first', 'second', 'third'],
      ['has', 'none', 'player'],
    ],
    gears: [{ on: 'has', page: 0, child: ['n3', 'n4', 'n6', 'n7'], set: { visible: false } }],
  },
  ScoreCom: {
    size: [180, 34],
    children: [
      ['icon', 'shape', { x: 0, y: 2, w: 30, h: 30, skin: 'star' }],
      ['n1', 'text', { x: 36, y: 0, w: 140, h: 34, skin: 'gold' }],
    ],
  },
  GradeBlock: {
    size: [640, 230],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['n0', 'loader', { x: 30, y: 40, w: 130, h: 130, skin: 'shield' }],
      ['n1', 'progress', { x: 190, y: 110, w: 400, h: 28 }],
      ['n2', 'text', { x: 190, y: 20, w: 400, h: 40, skin: 'heading' }],
      ['n3', 'text', { x: 190, y: 144, w: 120, h: 34, skin: 'number' }],
      ['n4', 'text', { right: 50, y: 144, w: 120, h: 34, skin: 'number', align: 'right' }],
      ['n5', 'text', { x: 190, y: 66, w: 190, h: 38, skin: 'name' }],
      ['n6', 'text', { right: 50, y: 66, w: 190, h: 38, skin: 'name', align: 'right' }],
    ],
  },
  TimeBlock: {
    size: [300, 44],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['n1', 'text', { fill: true, skin: 'gold', align: 'center' }],
    ],
  },
  CountBlock: {
    size: [260, 52],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['n2', 'text', { x: 14, y: 0, w: 140, h: 52, skin: 'soft' }],
      ['n3', 'text', { right: 14, y: 0, w: 90, h: 52, skin: 'number', align: 'right' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageSuperDan: typeof PageSuperDan;
  }
}
