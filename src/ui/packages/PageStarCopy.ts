import { definePackage } from '../../platform/kit/package';
import { titled } from './parts';

export const PageStarCopy = definePackage('PageStarCopy', 'starcpy1', {
  /** The star maze: mazes to turn through, and the way in. */
  StarCopyMainCom: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n0', 'PageStarCopy/Backdrop', { x: 0, y: 0 }],
      ['n2', 'PageStarCopy/Rays', { center: 'x', y: 300 }],
      ['n1', 'PageStarCopy/MazeRing', { x: 0, y: 150 }],
      ['n3', 'PageStarCopy/MazeButton', { center: 'x', bottom: 140 }],
      ['n4', 'PageStarCopy/TicketBox', { x: 24, bottom: 150 }],
      ['n5', 'PageStarCopy/MenuButton', { right: 20, bottom: 140 }],
      ['n6', 'button', { right: 20, y: 110, w: 84, h: 84, skin: 'roundGold' }],
    ],
  },
  Backdrop: { size: [720, 1280], children: [['n0', 'loader', { fill: true, fit: 'cover', skin: 'page' }]] },
  Rays: {
    size: [600, 600],
    opaque: false,
    children: [
      ['n0', 'loader', { fill: true, skin: 'glow', pivot: [0.5, 0.5] }],
      ['n1', 'loader', { fill: true, skin: 'glow', pivot: [0.5, 0.5] }],
    ],
  },
  MazeRing: {
    size: [720, 860],
    opaque: false,
    children: [['n0', 'list', { fill: true, item: 'PageStarCopy/StarCopyCardCom', flow: 'right', gap: 20, virtual: true }]],
  },
  StarCopyCardCom: { size: [444, 834], opaque: false, children: [['n0', 'PageStarCopy/MazePicture', { x: 0, y: 0 }]] },
  MazePicture: {
    size: [444, 834],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['n1', 'text', { x: 20, y: 620, w: 404, h: 60, skin: 'title', align: 'center' }],
      ['n2', 'rich', { x: 20, y: 690, w: 404, h: 80, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  MazeButton: {
    kind: 'button',
    size: [306, 72],
    children: titled('bg', 'title'),
    controllers: [['c1', '0', 'active', '2', '3', '4', 'disabled']],
    gears: [{ on: 'c1', page: 5, child: 'bg', set: { skin: 'buttonGrey' } }],
  },
  TicketBox: {
    size: [180, 64],
    children: [
      ['n0', 'shape', { fill: true, skin: 'toast' }],
      ['n1', 'shape', { right: 8, y: 16, w: 32, h: 32, skin: 'plus' }],
      ['n2', 'text', { x: 10, y: 4, w: 130, h: 28, skin: 'small' }],
      ['n3', 'text', { x: 10, y: 30, w: 130, h: 30, skin: 'number' }],
    ],
  },
  MenuButton: {
    size: [110, 120],
    children: [
      ['icon', 'loader', { center: 'x', y: 0, w: 84, h: 84, skin: 'roundGold' }],
      ['menuName', 'text', { x: 0, y: 90, w: 110, h: 28, skin: 'iconName', align: 'center' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageStarCopy: typeof PageStarCopy;
  }
}
