import { definePackage } from '../../src/platform/kit/package';

/** One component of each sort, to see that the kit draws them. */
export const GalleryTest = definePackage('GalleryTest', 'gallerys', {
  Placed: {
    size: [640, 560],
    children: [
      ['bg', 'loader', { fill: true }],
      ['closeBtn', 'button', { right: 8, y: 8 }],
      ['title', 'text', { center: 'x', y: 12, w: 300, h: 36, align: 'center', text: 'Weapon shop' }],
      [
        'goods',
        'list',
        { x: 16, y: 60, w: 608, h: 220, item: 'GalleryTest/GoodsCell', flow: 'grid', gap: 8 },
      ],
      [
        'heads',
        'list',
        { x: 16, y: 290, w: 608, h: 96, item: 'GalleryTest/HeadIcon', flow: 'right', gap: 8 },
      ],
      ['bar', 'progress', { x: 16, y: 400, w: 300 }],
      ['volume', 'slider', { x: 340, y: 400 }],
      ['missing', 'loader', { x: 16, y: 440, w: 80, h: 80, url: 'nowhere/golden_sword.png' }],
      [
        'tip',
        'rich',
        {
          x: 110,
          y: 440,
          w: 300,
          wrap: true,
          text: 'A <b>sharp</b> blade, <font color="#ffdc64">almost new</font>',
        },
      ],
      ['name', 'input', { x: 430, y: 440, w: 190, h: 34, text: 'Your name' }],
      ['sure', 'button', { right: 16, bottom: 16, text: 'Buy' }],
      ['more', 'button', { right: 180, bottom: 16, text: 'More' }],
    ],
    controllers: [['state', 'open', 'sold']],
    gears: [
      { on: 'state', page: 1, child: 'sure', set: { saturation: -100, text: 'Sold' } },
      { on: 'state', page: 1, child: 'goods', set: { alpha: 0.4 } },
    ],
  },
  GoodsCell: {
    size: [146, 100],
    children: [
      ['bg', 'loader'],
      ['icon', 'loader', { center: 'x', y: 8, w: 50, h: 50 }],
      ['price', 'text', { x: 0, bottom: 6, w: 146, h: 24, align: 'center' }],
    ],
  },
  HeadIcon: {
    children: [
      ['bg', 'loader'],
      ['icon', 'loader'],
      ['level', 'text'],
      ['redPoint', 'image'],
    ],
  },
  TabButton: {
    kind: 'button',
    size: [160, 56],
    children: [
      ['bg', 'loader'],
      ['title', 'text'],
      ['rp', 'image'],
    ],
  },
  Generated: {
    children: [
      ['bg', 'loader'],
      ['closeBtn', 'button'],
      ['title', 'text'],
      ['icon', 'loader'],
      ['name', 'text'],
      ['level', 'text'],
      ['contentTxt', 'text'],
      ['list', 'list', { item: 'GalleryTest/GoodsCell', flow: 'right', gap: 8 }],
      ['bar', 'progress'],
      ['cancel', 'button'],
      ['sure', 'button'],
    ],
  },
  GeneratedRow: {
    children: [
      ['bg', 'loader'],
      ['head', 'GalleryTest/HeadIcon'],
      ['name', 'text'],
      ['go', 'button'],
    ],
  },
});
