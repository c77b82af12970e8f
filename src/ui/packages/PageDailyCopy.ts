import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { titled } from './parts';
import { frame, itemRow, unseen } from './places';

export const PageDailyCopy = definePackage('PageDailyCopy', 'l7fsnru6', {
  // Daily copies

  NewMain: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n0', 'list', { x: 14, y: 104, right: 14, bottom: 124, item: 'PageDailyCopy/CopyItem', gap: 12, virtual: true }],
      ['n1', 'shape', { center: 'x', y: 106, w: 44, h: 30, skin: 'arrowFold', touchable: false }],
      ['n2', 'shape', { center: 'x', bottom: 126, w: 44, h: 30, skin: 'arrowDown', touchable: false }],
    ],
  },
  /** One kind of copy. */
  CopyItem: {
    size: [692, 190],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['n1', 'shape', { x: 20, y: 20, w: 150, h: 150, skin: 'slot' }],
      ['n2', 'shape', { x: 186, y: 64, w: 320, h: 106, skin: 'well' }],
      ['n3', 'loader', unseen],
      ['n4', 'shape', { x: 50, y: 50, w: 90, h: 90, skin: 'swords' }],
      ['n5', 'loader', { x: 186, y: 18, w: 300, h: 40, skin: 'bare' }],
      ['n6', 'shape', { x: 0, y: 0, w: 10, h: 190, skin: 'goldLine' }],
      ['n7', 'PageDailyCopy/BuyDesp', { right: 16, y: 22 }],
      ['n8', 'AppPreload/Button', { right: 16, bottom: 24, w: 170, h: 66 }],
      ['n9', 'rich', { x: 200, y: 70, w: 294, h: 94, size: 20, valign: 'middle', wrap: true }],
      ['n10', 'loader', { x: 20, y: 20, w: 150, h: 150, fit: 'cover' }],
      ['n14', 'shape', { right: 10, bottom: 82, w: 22, h: 22, skin: 'redPoint', visible: false }],
      ['lock_2', 'PageDailyCopy/LockLabel', { x: 0, y: 0 }],
    ],
    controllers: [['lock', 'open', 'locked']],
    gears: [
      { on: 'lock', page: 0, child: 'lock_2', set: { visible: false } },
      { on: 'lock', page: 1, child: ['n7', 'n8'], set: { visible: false } },
    ],
  },
  LockLabel: {
    size: [692, 190],
    children: [
      ['n0', 'shape', { fill: true, skin: 'iconShade' }],
      ['n1', 'shape', { center: 'x', y: 40, w: 60, h: 60, skin: 'lock' }],
      ['n2', 'rich', { x: 0, y: 112, w: 692, h: 40, size: 24, align: 'center' }],
    ],
  },
  /** Entries that are left; a tap buys more. */
  BuyDesp: {
    size: [180, 40],
    children: [
      ['n0', 'shape', { fill: true, skin: 'label' }],
      ['n1', 'rich', { x: 8, y: 0, right: 8, h: 40, size: 18, align: 'center' }],
    ],
  },
  // Difficulties of a copy

  OtherCopy: {
    size: [720, 1060],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'PageDailyCopy/CopyHeader', { x: 20, y: 92 }],
      ['n2', 'shape', { x: 20, y: 270, right: 20, h: 2, skin: 'line' }],
      ['n3', 'PageDailyCopy/BuyDesp', { right: 36, y: 216 }],
      ['n4', 'list', { x: 24, y: 286, right: 24, bottom: 120, item: 'PageDailyCopy/CopyChildItem', gap: 10, virtual: true }],
      ['n5', 'text', { x: 44, y: 112, w: 460, h: 44, skin: 'title' }],
      ['n6', 'rich', { x: 44, y: 160, w: 440, h: 90, size: 20, wrap: true }],
      ['n7', 'shape', { x: 20, bottom: 110, right: 20, h: 2, skin: 'line' }],
      ['n8', 'PageDailyCopy/Power', { x: 36, bottom: 36 }],
      ['n9', 'PageDailyCopy/SweepButton', { right: 36, bottom: 32 }],
    ],
    controllers: [['onekey', 'none', 'offered']],
    gears: [{ on: 'onekey', page: 0, child: 'n9', set: { visible: false } }],
  },
  CopyHeader: { size: [680, 174], children: [['bg', 'loader', { fill: true, fit: 'cover', skin: 'well' }]] },
  Power: {
    size: [340, 48],
    children: [
      ['n0', 'shape', { fill: true, skin: 'label' }],
      ['n3', 'text', { x: 14, y: 0, w: 130, h: 48, skin: 'soft' }],
      ['n2', 'CommonCom/PowerCom', { x: 120, y: 2 }],
    ],
  },
  SweepButton: {
    kind: 'button',
    size: [220, 66],
    children: titled('bg', 'title'),
    controllers: [['c1', '0', '1']],
  },
  CopyChildItem: {
    size: [672, 156],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'loader', { fill: true, fit: 'cover', skin: 'bare' }],
      ['n2', 'list', { x: 16, y: 64, w: 400, h: 106, scale: 0.76, ...itemRow, gap: 6 }],
      ['n3', 'PageDailyCopy/CopyButton', { right: 176, bottom: 14 }],
      ['n8', 'PageDailyCopy/CopyButton', { right: 14, bottom: 14 }],
      ['n4', 'CommonCom/PowerCom', { right: 14, y: 12, w: 200, h: 38 }],
      ['n5', 'text', { x: 18, y: 12, w: 200, h: 38, skin: 'name', size: 22 }],
      ['n6', 'shape', { x: 230, y: 16, w: 90, h: 30, skin: 'badge' }],
      ['n7', 'text', { right: 220, y: 12, w: 130, h: 38, skin: 'soft', align: 'right' }],
    ],
    controllers: [['canSweep', 'no', 'yes']],
    gears: [{ on: 'canSweep', page: 0, child: 'n3', set: { visible: false } }],
  },
  CopyButton: {
    size: [154, 76],
    children: [
      ['n0', 'shape', { fill: true, skin: 'buttonGrey' }],
      ['n1', 'loader', { x: 22, y: 42, w: 28, h: 28 }],
      ['n2', 'text', { x: 56, y: 42, w: 90, h: 28, skin: 'number' }],
      ['n3', 'text', { x: 0, y: 0, w: 154, h: 76, skin: 'buttonText', size: 22, align: 'center' }],
    ],
    controllers: [
      ['type', 'plain', 'price'],
      ['color', 'grey', 'sweep', 'fight'],
    ],
    gears: [
      { on: 'type', page: 0, child: ['n1', 'n2'], set: { visible: false } },
      { on: 'type', page: 1, child: 'n3', set: { h: 44 } },
      { on: 'color', page: 1, child: 'n0', set: { skin: 'buttonBlue' } },
      { on: 'color', page: 2, child: 'n0', set: { skin: 'button' } },
    ],
  },
  // Statue challenge

  GbsRewardDlg: {
    size: [720, 960],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['bg1', 'shape', { x: 30, y: 146, right: 30, bottom: 30, skin: 'well' }],
      ['listReward', 'list', { x: 40, y: 156, right: 40, bottom: 40, item: 'PageDailyCopy/RewardItem', gap: 8, virtual: true }],
      ['title', 'text', { x: 40, y: 98, w: 640, h: 40, skin: 'heading', align: 'center' }],
    ],
  },
  /** A task and its reward. */
  RewardItem: {
    size: [640, 170],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['labelDesc', 'rich', { x: 18, y: 10, w: 600, h: 36 }],
      ['listReward', 'list', { x: 18, y: 52, w: 430, h: 106, ...itemRow }],
      ['btnGet', 'AppPreload/Button', { right: 16, bottom: 38, w: 150, h: 62 }],
      ['gou', 'shape', { right: 60, bottom: 44, w: 56, h: 56, skin: 'tick', visible: false }],
    ],
    controllers: [['c1', 'ready', 'ahead', 'done']],
    gears: [
      { on: 'c1', page: 1, child: 'btnGet', set: { skin: 'buttonGrey' } },
      { on: 'c1', page: 2, child: 'btnGet', set: { visible: false } },
      { on: 'c1', page: 2, child: 'gou', set: { visible: true } },
    ],
  },
  GbsRecordDlg: {
    size: [720, 960],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['pic', 'CommonCom/XiaoHuiHuiCom', { center: 'x', y: 300 }],
      ['items', 'list', { x: 30, y: 100, right: 30, bottom: 30, item: 'PageDailyCopy/RecordItem', gap: 8, virtual: true }],
      ['text', 'text', { x: 60, y: 620, w: 600, h: 40, skin: 'soft', align: 'center' }],
    ],
    controllers: [['type', 'none', 'some']],
    gears: [{ on: 'type', page: 1, child: ['pic', 'text'], set: { visible: false } }],
  },
  RecordItem: {
    size: [660, 140],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['guild', 'CommonCom/zhanmengCom', { x: 130, y: 92 }],
      ['atkIcon', 'shape', { right: 190, y: 18, w: 40, h: 40, skin: 'swords' }],
      ['power', 'CommonCom/PowerCom', { x: 130, y: 48, w: 200, h: 38 }],
      ['head', 'CommonCom/RoleHeadCom', { x: 18, y: 20 }],
      ['gm', 'loader', { x: 390, y: 92, w: 36, h: 36, skin: 'bare' }],
      ['video', 'button', { right: 16, bottom: 16, w: 60, h: 60, skin: 'roundGold', text: '▶' }],
      ['atkText', 'text', { right: 16, y: 16, w: 170, h: 40, skin: 'heading', align: 'right' }],
      ['name', 'text', { x: 130, y: 10, w: 250, h: 34, skin: 'name' }],
      ['breach', 'text', { x: 340, y: 48, w: 130, h: 38, skin: 'soft' }],
      ['time', 'text', { right: 90, bottom: 18, w: 170, h: 28, skin: 'soft', align: 'right' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageDailyCopy: typeof PageDailyCopy;
  }
}
