/*
 * Lays out a pager of short offers, with a strip of small tabs below it. GiftPackList holds both
 * lists: one shows whole GiftPack pages, the other giftCom tabs, with an arrow button at each
 * side. A GiftPack has its own picture, talk bubble, goods, time and buy button. No gear ties the
 * two lists together, so the layout alone does not keep the chosen tab and the open page in step.
 */
import { definePackage } from '../../platform/kit/package';
import './CommonCom';
import { redPoint } from './places';

/**
 * A GiftPack is 720 by 900, just the size of giftPackList, so one offer fills one page; the two
 * sizes have to change together. The strip of 500 holds three tabs of 160 with two gaps of 10.
 * Within an offer the parts follow closely downwards: the bubble ends at 290, add_1 runs from 310
 * to 376, add_2 from 384 to 434, the goods from 456 to 684 between the two thin lines, and the
 * time starts at 716. A taller part pushes into the next unless that is moved too. Page 3 of c1
 * greys the buy button.
 */
export const PageGiftPack = definePackage('PageGiftPack', 'hnpyjd0u', {
  GiftPackList: {
    size: [720, 1040],
    opaque: false,
    children: [
      ['giftPackList', 'list', { x: 0, y: 0, w: 720, h: 900, item: 'PageGiftPack/GiftPack', flow: 'pages' }],
      ['list', 'list', { center: 'x', y: 920, w: 500, h: 80, item: 'PageGiftPack/giftCom', flow: 'right', gap: 10, align: 'center', virtual: true }],
      ['Front', 'button', { x: 4, y: 440, w: 64, h: 64, skin: 'arrowLeft' }],
      ['After', 'button', { right: 4, y: 440, w: 64, h: 64, skin: 'arrow' }],
      ['close', 'button', { right: 50, y: 74, w: 60, h: 60, skin: 'close', text: '×' }],
    ],
  },
  /** An offer for a short time. */
  GiftPack: {
    size: [720, 900],
    children: [
      ['bg', 'loader', { x: 40, y: 60, right: 40, bottom: 4, fit: 'cover', skin: 'packet' }],
      ['edge', 'shape', { x: 36, y: 56, right: 36, bottom: 0, skin: 'selected' }],
      ['bg1', 'loader', { x: 60, y: 436, right: 60, h: 4, skin: 'bare' }],
      ['bg2', 'loader', { x: 60, y: 690, right: 60, h: 4, skin: 'bare' }],
      ['list', 'list', { x: 90, y: 456, w: 540, h: 228, item: 'CommonCom/ItemIconCom', columns: 4, gap: [18, 14], align: 'center' }],
      ['button', 'PageGiftPack/GiftBuyButton', { center: 'x', bottom: 40 }],
      ['close', 'button', { right: 50, y: 74, w: 60, h: 60, skin: 'close', text: '×' }],
      ['talk', 'PageGiftPack/GiftTalk', { x: 90, y: 180 }],
      ['add_1', 'rich', { x: 90, y: 310, w: 540, h: 66, skin: 'name', size: 22, align: 'center', valign: 'middle', wrap: true }],
      ['add_2', 'text', { x: 90, y: 384, w: 540, h: 50, skin: 'heading', align: 'center' }],
      ['name', 'text', { x: 110, y: 84, w: 500, h: 70, skin: 'big', align: 'center' }],
      ['time', 'rich', { x: 90, y: 716, w: 540, h: 40, skin: 'name', size: 22, align: 'center' }],
    ],
  },
  GiftBuyButton: {
    kind: 'button',
    size: [306, 72],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['title', 'text', { fill: true, skin: 'buttonText', size: 26, align: 'center' }],
      ['redPoint', 'shape', redPoint],
    ],
    controllers: [['c1', 'gold', 'blue', 'unused', 'off']],
    gears: [{ on: 'c1', page: 3, child: 'bg', set: { skin: 'buttonGrey' } }],
  },
  GiftTalk: {
    size: [540, 110],
    children: [
      ['bg', 'shape', { fill: true, skin: 'bubble' }],
      ['content', 'rich', { x: 24, y: 8, w: 492, h: 94, skin: 'ink', align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  /** A small tab of one offer. */
  giftCom: {
    size: [160, 74],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'tab' }],
      ['n1', 'shape', { fill: true, skin: 'selected', visible: false }],
      ['n2', 'text', { x: 4, y: 0, w: 152, h: 74, skin: 'name', size: 18, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
});

/**
 * Extends the registry's type by this package; the module path has to match the import at the top
 * for the merge to work.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    PageGiftPack: typeof PageGiftPack;
  }
}
