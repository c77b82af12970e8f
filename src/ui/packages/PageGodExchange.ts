/*
 * Describes, as plain data, a 720 by 1280 screen with two pedestals side by side, a row of buttons
 * below them and a tabbed grid of cards. A child is a name, a type and its properties. A type such
 * as 'PageGodExchange/Pedestals' points by string to another entry of the same table, so the two
 * must be renamed together. CommonCom is imported for its effect alone, since its components are
 * also reached by string.
 */
import { definePackage } from '../../platform/kit/package';
import './CommonCom';
import { alike, titled } from './parts';
import { pageBack, spot } from './places';

/** From the left pedestal to the right one. */
const across = [320, 0] as const;

/**
 * panel1 and panel2 share one row: btnExchange sits at y 42 inside panel1 at y 632, so its top is
 * at 674, the y of panel2, and both end at 746, just above the well at 752. That is why panel2
 * starts hidden, and code that shows it has to hide panel1. The five marks from shui to guang also
 * lie on one spot, and no controller chooses among them. In godCardsList, five cards of 106 and
 * four gaps of 22 take 618 of the 620 width.
 */
export const PageGodExchange = definePackage('PageGodExchange', '1wvy2zxu', {
  GodExchange: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['bg', 'loader', { ...pageBack, bottom: 110 }],
      ['stand', 'PageGodExchange/Pedestals', { x: 0, y: 100 }],
      ['panel1', 'PageGodExchange/Asking', { x: 0, y: 632 }],
      ['panel2', 'PageGodExchange/Deciding', { x: 0, y: 674, visible: false }],
      ['well', 'shape', { x: 14, y: 752, right: 14, bottom: 136, skin: 'panel' }],
      ['tabUI', 'CommonCom/TabUICom', { x: 30, y: 762, right: 30, h: 64 }],
      ['godCardsList', 'list', { x: 50, y: 836, w: 620, bottom: 150, item: 'PageGodExchange/GodCard', flow: 'grid', columns: 5, gap: [22, 32], virtual: true }],
      ['empty', 'text', { x: 60, y: 930, w: 600, h: 40, skin: 'soft', align: 'center' }],
    ],
  },
  Pedestals: {
    size: [720, 520],
    opaque: false,
    children: [
      ...alike('loader', ['ta1', 'ta2'], { x: 80, y: 430, w: 240, h: 90 }, across),
      ...alike('loader', ['zhen1', 'zhen2'], { x: 90, y: 400, w: 220, h: 66 }, across),
      ...alike('loader', ['guang1', 'guang2'], { x: 90, y: 150, w: 220, h: 300 }, across),
      ['models', 'component', spot(0, 0)],
      ['fang', 'text', { x: 60, y: 280, w: 280, h: 44, skin: 'name', align: 'center', touchable: false }],
      ['wenhao2', 'text', { x: 440, y: 220, w: 160, h: 180, skin: 'big', size: 130, align: 'center', text: '?' }],
      ['arrow', 'shape', { x: 330, y: 290, w: 60, h: 60, skin: 'arrow' }],
      ...alike('PageGodExchange/GodExchangeTitle', ['title1', 'title2'], { x: 50, y: 432 }, across),
    ],
  },
  GodExchangeTitle: {
    size: [300, 96],
    children: [
      ['plate', 'shape', { fill: true, skin: 'toast' }],
      ['godName', 'text', { x: 58, y: 6, w: 230, h: 44, skin: 'heading' }],
      ['shui', 'shape', { x: 12, y: 8, w: 40, h: 40, skin: 'water' }],
      ['mu', 'shape', { x: 12, y: 8, w: 40, h: 40, skin: 'wood' }],
      ['huo', 'shape', { x: 12, y: 8, w: 40, h: 40, skin: 'fire' }],
      ['an', 'shape', { x: 12, y: 8, w: 40, h: 40, skin: 'dark' }],
      ['guang', 'shape', { x: 12, y: 8, w: 40, h: 40, skin: 'light' }],
      ['godRarity', 'CommonCom/GodRarity', { x: 58, y: 56 }],
      ['godLevel', 'text', { right: 12, y: 54, w: 80, h: 34, skin: 'number', align: 'right' }],
    ],
  },
  Asking: {
    size: [720, 114],
    opaque: false,
    children: [
      ['plate', 'shape', { x: 290, y: 0, w: 140, h: 38, skin: 'label' }],
      ['icon', 'loader', { x: 306, y: 0, w: 38, h: 38 }],
      ['price', 'text', { x: 350, y: 0, w: 76, h: 38, skin: 'number' }],
      ['btnExchange', 'PageGodExchange/GodExchangeBtn', { center: 'x', y: 42 }],
    ],
  },
  Deciding: {
    size: [720, 72],
    opaque: false,
    children: [
      ['btnCancel', 'PageGodExchange/CancelBtn', { x: 80, y: 0 }],
      ['btnSave', 'PageGodExchange/GodExchangeBtn', { x: 400, y: 0, w: 240 }],
    ],
  },
  GodCard: {
    size: [106, 106],
    children: [
      ['icon', 'CommonCom/ItemIconCom', { x: 0, y: 0 }],
      ['lock', 'shape', { center: 'both', w: 44, h: 44, skin: 'lock', touchable: false }],
    ],
  },
  CancelBtn: { kind: 'button', size: [240, 72], children: titled('bg', 'title', 'buttonBlue') },
  GodExchangeBtn: { kind: 'button', size: [306, 72], children: titled('bg', 'title') },
});

/**
 * Merges into the kit's own module, so the path has to lead to the same module as the import
 * above.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    /**
     * Taken from the constant by typeof, so the entry follows the table without a second edit.
     */
    PageGodExchange: typeof PageGodExchange;
  }
}
