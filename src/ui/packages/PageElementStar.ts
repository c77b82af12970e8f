import { definePackage } from '../../platform/kit/package';
import { pageBack, spot } from './places';

export const PageElementStar = definePackage('PageElementStar', 'mxmjyh8m', {
  /** Summons gods of one element. */
  YSZXPage: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['Bgcom', 'loader', pageBack],
      ['n87', 'shape', { x: 60, y: 112, right: 60, h: 104, skin: 'toast' }],
      ['actEleShop', 'button', { right: 20, y: 236, w: 84, h: 84, skin: 'roundGold' }],
      ['actEleShopTxt', 'text', { right: 2, y: 322, w: 120, h: 26, skin: 'iconName', align: 'center' }],
      ['nameTxt1', 'text', { x: 80, y: 120, w: 560, h: 50, skin: 'title', align: 'center' }],
      ['nameTxt2', 'text', { x: 80, y: 168, w: 560, h: 40, skin: 'soft', align: 'center' }],
      ['time', 'text', { x: 20, y: 236, w: 400, h: 34, skin: 'gold' }],
      ['bottomCom', 'PageElementStar/YSZXBottomCom', { x: 0, bottom: 124 }],
    ],
  },
  YSZXItem: { size: [220, 300], children: [['iconBg', 'loader', { fill: true, skin: 'card' }]] },
  YSZXBottomCom: {
    size: [720, 800],
    opaque: false,
    children: [
      ['n69', 'loader', { center: 'x', y: 360, w: 520, h: 150, skin: 'glow' }],
      ['n70', 'loader', { center: 'x', y: 390, w: 420, h: 110, skin: 'bare' }],
      ['effect_layer', 'component', spot(360, 420)],
      ['oneBtn', 'PageElementStar/oneBtn', { x: 130, bottom: 20 }],
      ['tenBtn', 'PageElementStar/tenBtn', { right: 130, bottom: 20 }],
      ['yulanBox', 'PageElementStar/PreviewBox', { right: 20, bottom: 180 }],
      ['midPoint', 'component', spot(360, 330)],
      ['leftPoint', 'component', spot(120, 300)],
      ['rightPoint', 'component', spot(600, 300)],
      ['itemList', 'list', { x: 0, y: 80, w: 720, h: 320, item: 'PageElementStar/YSZXItem', flow: 'right', gap: 30, virtual: true }],
      ['right', 'button', { right: 10, y: 210, w: 60, h: 60, skin: 'arrow' }],
      ['left', 'button', { x: 10, y: 210, w: 60, h: 60, skin: 'arrowLeft' }],
    ],
  },
  PreviewBox: { size: [90, 90], children: [['box', 'loader', { fill: true, skin: 'chest' }]] },
  oneBtn: {
    size: [200, 116],
    children: [
      ['n4', 'shape', { x: 0, y: 46, w: 200, h: 70, skin: 'buttonBlue' }],
      ['n9', 'text', { x: 0, y: 46, w: 200, h: 70, skin: 'buttonText', align: 'center', text: '× 1' }],
      ['n12', 'shape', { x: 20, y: 4, w: 160, h: 38, skin: 'label' }],
      ['icon', 'loader', { x: 30, y: 4, w: 38, h: 38 }],
      ['oneValueTxt', 'text', { x: 74, y: 4, w: 100, h: 38, skin: 'number' }],
      ['free', 'text', { x: 20, y: 4, w: 160, h: 38, skin: 'good', align: 'center' }],
    ],
    controllers: [['c1', 'price', 'free']],
    gears: [
      { on: 'c1', page: 0, child: 'free', set: { visible: false } },
      { on: 'c1', page: 1, child: ['icon', 'oneValueTxt'], set: { visible: false } },
    ],
  },
  tenBtn: {
    size: [200, 116],
    children: [
      ['n10', 'shape', { x: 0, y: 46, w: 200, h: 70, skin: 'button' }],
      ['n11', 'text', { x: 0, y: 46, w: 200, h: 70, skin: 'buttonText', align: 'center', text: '× 10' }],
      ['n14', 'shape', { x: 20, y: 4, w: 160, h: 38, skin: 'label' }],
      ['icon', 'loader', { x: 30, y: 4, w: 38, h: 38 }],
      ['tenValueTxt', 'text', { x: 74, y: 4, w: 100, h: 38, skin: 'number' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageElementStar: typeof PageElementStar;
  }
}
