/*
 * Lays out the page that summons gods of one element, with its preview dialog. YSZXPage holds the
 * background, titles and shop button, and leaves the lower part to YSZXBottomCom, which stands 124
 * above the bottom edge with the list of gods, the arrows and the two summon buttons. The button
 * for one summon can switch between a price and a free label; the one for ten has no controller
 * and shows its price.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { frame, pageBack, spot } from './places';

/**
 * The list is 720 wide and its cells 240, so three fill it, the middle one with its centre at 360,
 * the x of midPoint; leftPoint and rightPoint lie on the list's edges. iconBg is 280 wide from x
 * -20, so it overhangs its cell by 20 on both sides. In oneBtn the price and the free label share
 * one strip, so c1 must hide one of them: page 0 hides `free`, page 1 the icon and value.
 * DrawPreview fits five cells closely: 5 × 106 + 4 × 22 = 618 of 620.
 */
export const PageElementStar = definePackage('PageElementStar', 'mxmjyh8m', {
  /** Summons gods of one element. */
  YSZXPage: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['Bgcom', 'loader', { ...pageBack, bottom: 110 }],
      ['n87', 'shape', { x: 170, y: 112, right: 170, h: 104, skin: 'toast' }],
      ['actEleShop', 'button', { right: 20, y: 236, w: 84, h: 84, skin: 'round' }],
      ['actEleShopTxt', 'text', { right: 2, y: 322, w: 120, h: 26, skin: 'iconName', align: 'center' }],
      ['nameTxt1', 'rich', { x: 230, y: 116, w: 150, h: 96, skin: 'title', size: 34, valign: 'middle' }],
      ['nameTxt2', 'text', { x: 380, y: 140, w: 170, h: 48, skin: 'title', size: 34 }],
      ['time', 'text', { x: 20, y: 236, w: 400, h: 34, skin: 'gold' }],
      ['bottomCom', 'PageElementStar/YSZXBottomCom', { x: 0, bottom: 124 }],
      ['shopIcon', 'loader', { right: 32, y: 248, w: 60, h: 60 }],
    ],
  },
  YSZXItem: { size: [240, 440], children: [['iconBg', 'loader', { x: -20, y: 10, w: 280, h: 420, pivot: [0.5, 0.5] }]] },
  YSZXBottomCom: {
    size: [720, 800],
    opaque: false,
    children: [
      ['n69', 'loader', { center: 'x', y: 410, w: 560, h: 160 }],
      ['n70', 'loader', { center: 'x', y: 435, w: 380, h: 110 }],
      ['effect_layer', 'component', spot(2, 90)],
      ['oneBtn', 'PageElementStar/oneBtn', { x: 130, bottom: 20 }],
      ['tenBtn', 'PageElementStar/tenBtn', { right: 130, bottom: 20 }],
      ['yulanBox', 'PageElementStar/PreviewBox', { right: 14, bottom: 130 }],
      ['midPoint', 'component', spot(360, 330)],
      ['leftPoint', 'component', spot(0, 330)],
      ['rightPoint', 'component', spot(720, 330)],
      ['itemList', 'list', { x: 0, y: 20, w: 720, h: 440, item: 'PageElementStar/YSZXItem', flow: 'right', virtual: true }],
      ['right', 'button', { right: 10, y: 210, w: 60, h: 60, skin: 'arrow' }],
      ['left', 'button', { x: 10, y: 210, w: 60, h: 60, skin: 'arrowLeft' }],
    ],
  },
  PreviewBox: {
    size: [110, 112],
    children: [
      ['box', 'loader', { x: 14, y: 0, w: 82, h: 82, skin: 'chest' }],
      ['title', 'text', { x: 0, y: 82, w: 110, h: 30, skin: 'iconName', align: 'center' }],
    ],
  },
  DrawPreview: {
    size: [720, 560],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['hint', 'text', { x: 40, y: 96, w: 640, h: 40, skin: 'soft', align: 'center' }],
      ['well', 'shape', { x: 30, y: 144, right: 30, bottom: 30, skin: 'well' }],
      ['list', 'list', { x: 50, y: 164, w: 620, bottom: 40, item: 'PageElementStar/PreviewCell', flow: 'grid', columns: 5, gap: [22, 16] }],
    ],
  },
  PreviewCell: {
    size: [106, 142],
    children: [
      ['icon', 'CommonCom/ItemIconCom', { x: 0, y: 0 }],
      ['rate', 'text', { x: 0, y: 110, w: 106, h: 30, skin: 'number', size: 22, align: 'center' }],
    ],
  },
  oneBtn: {
    kind: 'button',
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
    kind: 'button',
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

/**
 * Without an import or export in this file, the same words would declare a module instead of
 * extending one.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    /**
     * Has to stay equal to the first argument of definePackage and to the prefix of the child
     * strings above.
     */
    PageElementStar: typeof PageElementStar;
  }
}
