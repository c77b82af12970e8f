import { definePackage } from '../../platform/kit/package';
import './CommonCom';
import { alike, titled } from './parts';

export const PageTwelveStars = definePackage('PageTwelveStars', 'twlstar1', {
  /** Twelve palaces, one behind the other. */
  TwelveStarsCom: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n0', 'list', { x: 0, y: 92, w: 720, h: 1070, item: 'PageTwelveStars/PalaceItem' }],
      ['n1', 'button', { x: 20, bottom: 140, w: 84, h: 84, skin: 'roundGold' }],
      ['n2', 'text', { center: 'x', y: 108, w: 340, h: 40, skin: 'number', align: 'center' }],
      ['n3', 'text', { x: 10, bottom: 118, w: 104, h: 24, skin: 'iconName', align: 'center' }],
      ['n4', 'button', { x: 130, bottom: 140, w: 84, h: 84, skin: 'heart' }],
      ['n5', 'text', { x: 120, bottom: 118, w: 104, h: 24, skin: 'iconName', align: 'center' }],
      ['n6', 'PageTwelveStars/SweepButton', { right: 20, bottom: 130 }],
      ['n8', 'button', { x: 350, bottom: 140, w: 84, h: 84, skin: 'roundGold' }],
      ['n10', 'PageTwelveStars/AssistButton', { x: 240, bottom: 116 }],
      ['n11', 'text', { x: 340, bottom: 118, w: 104, h: 24, skin: 'iconName', align: 'center' }],
    ],
  },
  SweepButton: {
    kind: 'button',
    size: [220, 70],
    children: titled('bg', 'title'),
    controllers: [['color', 'gold', 'blue', 'green', 'grey']],
    gears: [
      { on: 'color', page: 1, child: 'bg', set: { skin: 'buttonBlue' } },
      { on: 'color', page: 2, child: 'bg', set: { skin: 'buttonGreen' } },
      { on: 'color', page: 3, child: 'bg', set: { skin: 'buttonGrey' } },
    ],
  },
  AssistButton: {
    size: [100, 110],
    children: [
      ['icon', 'shape', { x: 8, y: 2, w: 84, h: 84, skin: 'person' }],
      ['n2', 'text', { right: 2, y: 0, w: 36, h: 30, skin: 'number', align: 'center' }],
      ['n3', 'text', { x: 0, y: 84, w: 100, h: 24, skin: 'iconName', align: 'center' }],
    ],
  },
  PalaceItem: {
    size: [720, 396],
    opaque: false,
    children: [
      ...alike('loader', ['n0', 'n6', 'n7', 'n11', 'n14'], { x: 280, y: 200, w: 160, h: 196 }),
      ['n1', 'loader', { x: 90, y: 60, w: 280, h: 240, skin: 'castle' }],
      ['n2', 'loader', { x: 130, y: 20, w: 200, h: 50 }],
      ['n3', 'shape', { x: 200, y: 0, w: 50, h: 50, skin: 'arrowDown', visible: false }],
      ['n4', 'PageTwelveStars/NamePlate', { x: 100, y: 300 }],
      ['n5', 'PageTwelveStars/PalaceBox', { x: 470, y: 140 }],
      ['n8', 'shape', { x: 340, y: 60, w: 40, h: 40, skin: 'tick', visible: false }],
      ['n9', 'loader', { x: 220, y: 40, w: 280, h: 300 }],
      ['n10', 'PageTwelveStars/PalaceBox', { x: 290, y: 100 }],
      ['n13', 'PageTwelveStars/AssistSeat', { x: 560, y: 220 }],
    ],
    controllers: [
      ['oddEven', 'odd', 'even'],
      ['type', 'plain', 'box', 'door'],
      ['max', 'no', 'yes'],
    ],
    gears: [
      { on: 'oddEven', page: 1, child: 'n1', set: { x: 350 } },
      { on: 'oddEven', page: 1, child: 'n2', set: { x: 390 } },
      { on: 'oddEven', page: 1, child: 'n4', set: { x: 360 } },
      { on: 'oddEven', page: 1, child: 'n5', set: { x: 110 } },
      { on: 'oddEven', page: 1, child: 'n13', set: { x: 40 } },
      { on: 'type', page: 0, child: ['n10', 'n9'], set: { visible: false } },
      { on: 'type', page: 1, child: ['n1', 'n9'], set: { visible: false } },
      { on: 'type', page: 2, child: ['n1', 'n10'], set: { visible: false } },
    ],
  },
  NamePlate: {
    size: [260, 44],
    children: [
      ['n0', 'shape', { fill: true, skin: 'label' }],
      ['n2', 'rich', { fill: true, skin: 'name', align: 'center' }],
    ],
  },
  PalaceBox: {
    size: [130, 130],
    opaque: false,
    children: [
      ['n0', 'loader', { x: 5, y: 80, w: 120, h: 46 }],
      ['n1', 'loader', { fill: true, skin: 'glow', visible: false }],
      ['n2', 'loader', { x: 25, y: 20, w: 80, h: 80, skin: 'chest' }],
    ],
  },
  AssistSeat: {
    size: [120, 150],
    opaque: false,
    children: [
      ['n0', 'loader', { x: 5, y: 90, w: 110, h: 40 }],
      ['n3', 'CommonCom/ItemIconCom', { x: 7, y: 0 }],
      ['n4', 'text', { x: 0, y: 122, w: 120, h: 28, skin: 'iconName', align: 'center' }],
      ['n5', 'shape', { x: 35, y: 30, w: 50, h: 50, skin: 'plus' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageTwelveStars: typeof PageTwelveStars;
  }
}
