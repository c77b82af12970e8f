import type { Components } from '../../../platform/kit/package';
import { banner, bannerTitle, dialogWell, frame, itemRow, leftButton, oneButton, rewardRow, rightButton, titleTop } from '../places';

/** Questions, notices and what the player gets. */
export const questions = {
  BuyBox: {
    size: [720, 480],
    children: [
      ['n32', 'AppPreload/DialogDiCom', frame],
      ['n22', 'shape', dialogWell],
      ['sureBtn', 'AppPreload/Button', oneButton],
      ['contentTxt', 'rich', { x: 60, y: 110, w: 600, h: 150, size: 24, align: 'center', valign: 'middle', wrap: true }],
      ['descTxt', 'rich', { x: 60, y: 280, w: 600, h: 70, skin: 'soft', align: 'center', valign: 'middle', wrap: true }],
    ],
    controllers: [['c1', '0', '1']],
    gears: [{ on: 'c1', page: 0, child: 'descTxt', set: { visible: false } }],
  },
  BuyChallenge: {
    size: [720, 470],
    children: [
      ['n37', 'AppPreload/DialogDiCom', frame],
      ['n0', 'shape', dialogWell],
      ['Reduce', 'button', { x: 80, y: 232, w: 56, h: 56, skin: 'round', text: '−' }],
      ['Add', 'button', { right: 80, y: 232, w: 56, h: 56, skin: 'round', text: '+' }],
      ['Slider', 'CommonCom/CountBarCom', { x: 152, y: 244 }],
      ['sure', 'CommonCom/MoneyButton', oneButton],
      ['tip', 'rich', { x: 60, y: 110, w: 600, h: 80, size: 22, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  /** A question that the player needn't be asked again. */
  CheckConfirmDialogCom: {
    size: [720, 500],
    children: [
      ['n43', 'AppPreload/DialogDiCom', frame],
      ['n1', 'shape', { x: 40, y: 92, right: 40, bottom: 180, skin: 'well' }],
      ['n47', 'rich', { x: 60, y: 104, w: 600, h: 206, size: 24, align: 'center', valign: 'middle', wrap: true }],
      ['content', 'CommonCom/ConfirmLine', { x: 60, y: 104 }],
      ['CheckBox1', 'shape', { x: 210, bottom: 124, w: 40, h: 40, skin: 'check' }],
      ['Check', 'shape', { x: 214, bottom: 128, w: 32, h: 32, skin: 'tick', touchable: false }],
      ['n32', 'text', { x: 262, bottom: 124, w: 300, h: 40 }],
      ['QX', 'AppPreload/Button', leftButton],
      ['QD', 'AppPreload/Button', rightButton],
    ],
    controllers: [['type', 'item', 'diamonds']],
    gears: [
      { on: 'type', page: 0, child: 'n47', set: { visible: false } },
      { on: 'type', page: 1, child: 'content', set: { visible: false } },
    ],
  },
  ConfirmLine: {
    size: [600, 206],
    children: [
      ['n0', 'text', { x: 0, y: 0, w: 0, h: 206 }],
      ['n1', 'loader', { x: 0, y: 83, w: 0, h: 40 }],
      ['n2', 'rich', { x: 0, y: 0, w: 600, h: 206, size: 24, align: 'center', valign: 'middle' }],
    ],
  },
  /** A box to tick, with its words. */
  TickButton: {
    kind: 'button',
    size: [320, 40],
    children: [
      ['gou', 'shape', { x: 4, y: 4, w: 32, h: 32, skin: 'tick' }],
      ['title', 'text', { x: 52, y: 0, right: 0, h: 40 }],
    ],
    controllers: [['button', 'up', 'down']],
    gears: [{ on: 'button', page: 0, child: 'gou', set: { visible: false } }],
  },
  FunctionNotOpenWindow: {
    size: [720, 440],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['title', 'text', titleTop],
      ['n1', 'shape', { center: 'x', y: 108, w: 96, h: 96, skin: 'lock' }],
      ['need', 'rich', { x: 60, y: 220, w: 600, h: 36, size: 24, align: 'center' }],
      ['text_1', 'text', { x: 60, y: 272, w: 600, h: 64, skin: 'soft', align: 'center', wrap: true }],
      ['text_2', 'text', { x: 60, y: 340, w: 600, h: 64, skin: 'soft', align: 'center', wrap: true }],
    ],
  },
  Reminder: {
    size: [720, 480],
    children: [
      ['n18', 'AppPreload/DialogDiCom', frame],
      ['n1', 'shape', dialogWell],
      ['Content', 'rich', { x: 60, y: 104, w: 600, bottom: 134, size: 26, align: 'center', valign: 'middle', wrap: true }],
      ['cancel', 'AppPreload/Button', leftButton],
      ['sure', 'AppPreload/Button', rightButton],
    ],
    controllers: [['reminder', 'text', 'list']],
    gears: [{ on: 'reminder', page: 1, child: 'Content', set: { visible: false } }],
  },
  WelcomeTip: {
    size: [720, 960],
    children: [
      ['bg', 'loader', { x: 30, y: 0, w: 660, h: 820, fit: 'cover' }],
      // Its effect stands 264 to the left and 797 above, and its own place counts twice.
      ['close', 'button', { x: 312, y: 845, w: 96, h: 96, skin: 'close', text: '×' }],
    ],
  },
  /** A text of any length, with a button or without. */
  NorTips: {
    size: [640, 400],
    children: [
      ['bg', 'shape', { fill: true, skin: 'panel' }],
      ['well', 'shape', { x: 28, y: 72, right: 28, h: 120, skin: 'well' }],
      ['contentTxt', 'rich', { x: 50, y: 92, w: 540, size: 22, wrap: true }],
      ['button', 'AppPreload/Button', { center: 'x', bottom: 30, w: 260, h: 62 }],
      ['Esc', 'button', { right: 12, y: 10, w: 52, h: 52, skin: 'close', text: '×' }],
    ],
    controllers: [['c1', 'gold', 'blue', 'unused', 'grey']],
    gears: [
      { on: 'c1', page: 1, child: 'button', set: { skin: 'buttonBlue' } },
      { on: 'c1', page: 3, child: 'button', set: { skin: 'buttonGrey' } },
    ],
  },
  /** An event with a picture and two ways to go on. */
  BigEventDialog: {
    size: [680, 820],
    children: [
      ['bg', 'shape', { fill: true, skin: 'panel' }],
      ['picture', 'loader', { center: 'x', y: 40, bottom: 360, w: 600, pivot: [0.5, 0.5] }],
      ['content', 'rich', { x: 50, bottom: 140, w: 580, h: 190, size: 24, align: 'center', wrap: true }],
      ['first', 'AppPreload/Button', { x: 66, bottom: 40, w: 240, h: 66, skin: 'buttonBlue' }],
      ['second', 'AppPreload/Button', { x: 374, bottom: 40, w: 240, h: 66 }],
    ],
  },

  HelpPop: {
    size: [720, 1190],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['list', 'list', { x: 36, y: 100, right: 36, bottom: 34, item: 'CommonCom/HelpText', gap: 14, virtual: true }],
    ],
  },
  HelpText: {
    size: [648, 110],
    children: [
      ['title', 'rich', { x: 0, y: 0, w: 648, h: 34, skin: 'heading' }],
      ['content', 'rich', { x: 0, y: 38, w: 648, wrap: true }],
    ],
  },
  HookRewardTip: {
    size: [720, 1000],
    opaque: false,
    children: [
      ['n0', 'AppPreload/DialogDiCom', { x: 10, y: 230, w: 700, h: 540 }],
      ['n2', 'shape', { x: 40, y: 326, w: 640, h: 310, skin: 'well' }],
      ['n3', 'loader', { center: 'x', y: 336, w: 140, h: 140, skin: 'bare' }],
      ['n4', 'AppPreload/Button', { ...oneButton, bottom: 266 }],
      ['n5', 'rich', { x: 70, y: 480, w: 580, h: 126, size: 24, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  GetRewards: {
    size: [720, 500],
    children: [
      ['n12', 'AppPreload/DialogDiCom', frame],
      ['n11', 'shape', { x: 40, y: 146, right: 40, h: 146, skin: 'well' }],
      ['list', 'list', { x: 56, y: 166, w: 608, h: 106, ...rewardRow }],
      ['sureBtn', 'AppPreload/Button', oneButton],
      ['n13', 'shape', { x: 160, y: 312, right: 160, h: 2, skin: 'line' }],
      ['despTxt', 'rich', { x: 50, y: 92, w: 620, h: 48, size: 22, align: 'center', valign: 'middle', wrap: true }],
      ['tipsTxt', 'rich', { x: 60, y: 330, w: 600, skin: 'soft', align: 'center', wrap: true }],
    ],
    controllers: [['c1', 'button', 'tip']],
    gears: [
      { on: 'c1', page: 0, child: 'n13', set: { visible: false } },
      { on: 'c1', page: 0, child: 'tipsTxt', set: { y: 306 } },
      { on: 'c1', page: 1, child: 'sureBtn', set: { visible: false } },
    ],
  },
  /** Items with their names, which close by themselves. */
  AlertItemList1: {
    size: [720, 400],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', { x: 40, right: 40, bottom: 40, h: 194, skin: 'well' }],
      ['tipsTxt', 'rich', { x: 50, y: 96, w: 620, bottom: 244, size: 22, align: 'center', valign: 'middle', wrap: true }],
      ['list', 'list', { x: 56, bottom: 58, w: 608, h: 152, ...rewardRow, gap: 20 }],
    ],
  },
  /** Items to be confirmed. */
  AlertItemList2: {
    size: [720, 470],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', { x: 40, right: 40, bottom: 154, h: 150, skin: 'well' }],
      ['subTitleTxt', 'rich', { x: 50, y: 96, w: 620, bottom: 314, size: 22, align: 'center', valign: 'middle', wrap: true }],
      ['list', 'list', { x: 56, bottom: 176, w: 608, h: 106, ...rewardRow }],
      ['sureBtn', 'AppPreload/Button', oneButton],
    ],
  },
  /** A button under what it costs. */
  InsufficientWindow: {
    size: [720, 840],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['n2', 'shape', { x: 26, y: 90, right: 26, bottom: 24, skin: 'well' }],
      ['list', 'list', { x: 40, y: 190, w: 640, h: 400, item: 'CommonCom/InsufficientItem', gap: 10 }],
      ['rewardCom', 'CommonCom/InsufficientRewards', { x: 40, bottom: 36 }],
      ['desp', 'rich', { x: 45, y: 104, w: 700, h: 40, size: 25, outline: '#1c1238', scale: 0.9, align: 'center', wrap: true }],
    ],
    controllers: [['c1', 'plain', 'offer']],
    gears: [{ on: 'c1', page: 0, child: 'rewardCom', set: { visible: false } }],
  },
  /** A place where something can be found. */
  InsufficientItem: {
    size: [640, 56],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['icon', 'loader', { x: 14, y: 5, w: 46, h: 46 }],
      ['desp', 'text', { x: 76, y: 0, right: 70, h: 56, size: 22 }],
      ['arrow', 'shape', { right: 20, y: 16, w: 24, h: 24, skin: 'arrow' }],
    ],
  },
  InsufficientRewards: {
    size: [640, 190],
    children: [
      ['bg', 'shape', { fill: true, skin: 'rowOwn' }],
      ['title', 'text', { x: 16, y: 14, w: 420, h: 34, skin: 'heading' }],
      ['tag', 'CommonCom/DiscountCom', { right: 44, y: 14 }],
      ['rewards', 'list', { x: 16, y: 64, w: 420, h: 110, ...itemRow, gap: 10 }],
      ['button', 'AppPreload/Button', { right: 14, bottom: 20, w: 170 }],
    ],
  },
  DiscountCom: {
    size: [110, 60],
    children: [
      ['bg', 'shape', { fill: true, skin: 'badge' }],
      ['title', 'text', { fill: true, size: 20, bold: true, align: 'center' }],
    ],
  },
  OptionalGiftDialogCom: {
    size: [720, 700],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['tip1', 'rich', { x: 60, y: 100, w: 600, h: 60, align: 'center', valign: 'middle', wrap: true }],
      ['list', 'list', { x: 50, y: 176, w: 620, bottom: 34, item: 'CommonCom/ItemIconCom', columns: 5, gap: [22, 40] }],
    ],
  },
  PreviewDialogCom: {
    size: [720, 900],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['gods', 'list', { x: 50, y: 104, w: 620, bottom: 26, item: 'CommonCom/ItemIconCom', columns: 5, gap: [22, 40], virtual: true }],
    ],
  },
  SelectListDialogCom: {
    size: [720, 800],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['desc', 'text', { x: 50, y: 100, w: 620, h: 32, skin: 'heading' }],
      ['list', 'list', { x: 50, y: 140, w: 620, h: 240, item: 'CommonCom/ItemIconCom', columns: 5, gap: [22, 12] }],
      ['desc1', 'text', { x: 50, y: 396, w: 620, h: 32, skin: 'heading' }],
      ['list1', 'list', { x: 50, y: 436, w: 620, h: 230, item: 'CommonCom/ItemIconCom', columns: 5, gap: [22, 12] }],
      ['sure', 'AppPreload/Button', oneButton],
    ],
    controllers: [['c1', '0', '1']],
  },
  LevelUpWindowCom: {
    size: [720, 1280],
    children: [
      ['n0', 'shape', { center: 'x', y: 340, w: 680, h: 590, skin: 'panel' }],
      ['kuang', 'CommonCom/HappyGetCom', { center: 'x', y: 180 }],
      ['levels', 'CommonCom/LevelUpLevels', { center: 'x', y: 410 }],
      ['title_1', 'text', { center: 'x', y: 530, w: 600, h: 40, skin: 'heading', align: 'center' }],
      ['list', 'list', { center: 'x', y: 586, w: 620, h: 112, ...rewardRow }],
      ['funCom', 'CommonCom/LevelUpFunction', { center: 'x', y: 730 }],
      ['tip', 'text', { center: 'x', y: 960, w: 600, h: 36, skin: 'soft', align: 'center' }],
    ],
    controllers: [['c1', 'next', 'opened']],
  },
  LevelUpLevels: {
    size: [440, 100],
    children: [
      ['oldlv', 'text', { x: 0, y: 0, w: 170, h: 100, skin: 'name', size: 52, align: 'center' }],
      ['arrow', 'shape', { center: 'both', w: 60, h: 60, skin: 'arrow' }],
      ['newlv', 'text', { x: 270, y: 0, w: 170, h: 100, skin: 'big', size: 72, align: 'center' }],
    ],
  },
  /** The function that has just opened, or opens next. */
  LevelUpFunction: {
    size: [620, 170],
    children: [
      ['n0', 'shape', { fill: true, skin: 'card' }],
      ['n1', 'loader', { x: 80, y: 85, w: 120, h: 120, pivot: [0.5, 0.5], anchored: true }],
      ['n2', 'text', { x: 160, y: 12, w: 220, h: 32, skin: 'good' }],
      ['n4', 'text', { x: 384, y: 12, w: 216, h: 32, skin: 'soft', align: 'right' }],
      ['n3', 'text', { x: 160, y: 48, w: 440, h: 40, skin: 'title' }],
      ['n5', 'rich', { x: 160, y: 94, w: 440, h: 66, size: 18, wrap: true }],
    ],
  },
  GMLevelUp: {
    size: [720, 640],
    opaque: false,
    children: [
      ['n0', 'shape', { x: 10, y: 110, right: 10, bottom: 0, skin: 'panel' }],
      ['kuang', 'loader', banner],
      ['n7', 'text', bannerTitle],
      ['n10', 'loader', { center: 'x', y: 200, w: 180, h: 100 }],
      ['n16', 'list', { x: 48, y: 320, w: 624, h: 200, item: 'CommonCom/AttrLineCom', columns: 2, gap: [14, 6] }],
      ['n18', 'text', { x: 60, bottom: 30, w: 600, h: 36, skin: 'soft', align: 'center' }],
    ],
  },
} as const satisfies Components;
