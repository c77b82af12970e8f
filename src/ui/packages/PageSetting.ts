import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { frame, leftButton, oneButton, redPoint, rightButton } from './places';

export const PageSetting = definePackage('PageSetting', 'rocl8l6v', {
  DeleteAccountDlg: {
    size: [720, 700],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'shape', { x: 90, y: 440, right: 90, h: 64, skin: 'input' }],
      ['n2', 'AppPreload/Button', leftButton],
      ['n3', 'AppPreload/Button', { ...rightButton, skin: 'buttonRed' }],
      ['n4', 'rich', { x: 60, y: 104, w: 600, h: 260, wrap: true }],
      ['n5', 'text', { x: 60, y: 386, w: 600, h: 40, skin: 'heading', align: 'center' }], // to be typed below
      ['n6', 'input', { x: 110, y: 440, w: 500, h: 64, size: 24, valign: 'middle' }],
    ],
  },
  /** The player's own page. */
  SetPage: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['bg', 'shape', { x: 14, y: 110, right: 14, h: 400, skin: 'card' }],
      ['n5', 'CommonCom/RoleHeadCom', { x: 40, y: 140, scale: 1.4 }],
      ['n0', 'CommonCom/ServerLabelCom', { x: 200, y: 136 }],
      ['sex', 'loader', { x: 320, y: 136, w: 30, h: 30 }],
      ['blue', 'loader', { x: 356, y: 136, w: 30, h: 30, skin: 'bare' }],
      ['n21', 'text', { x: 200, y: 174, w: 300, h: 38, skin: 'name' }],
      ['n22', 'text', { x: 200, y: 216, w: 120, h: 30 }],
      ['n9', 'progress', { x: 200, y: 252, w: 300, h: 24 }],
      ['n23', 'text', { x: 200, y: 249, w: 300, h: 30, skin: 'number', align: 'center', valign: 'middle' }],
      ['n24', 'text', { x: 44, y: 320, w: 120, h: 34, skin: 'soft' }],
      ['n25', 'text', { x: 170, y: 320, w: 320, h: 34 }],
      ['n11', 'button', { right: 40, y: 312, w: 130, h: 48, skin: 'buttonBlue' }],
      ['n26', 'text', { x: 44, y: 372, w: 120, h: 34, skin: 'soft' }],
      ['n27', 'text', { x: 170, y: 372, w: 320, h: 34 }],
      ['n33', 'text', { x: 44, y: 452, w: 400, h: 34, skin: 'soft' }],
      ['n4', 'button', { right: 40, y: 136, w: 130, h: 48, skin: 'buttonBlue' }],
      ['n6', 'PageSetting/StyleButton', { x: 34, y: 424 }],
      ['n7', 'button', { right: 40, y: 192, w: 130, h: 48, skin: 'buttonBlue' }],
      ['n31', 'button', { right: 40, y: 372, w: 130, h: 48 }],
      ['n32', 'text', { right: 180, y: 372, w: 160, h: 48, skin: 'soft', align: 'right', valign: 'middle' }],
      ['sia', 'PageSetting/FenSiTuan', { right: 30, y: 430 }],
      ['n34', 'list', { x: 24, y: 530, right: 24, bottom: 130, item: 'PageSetting/SetButton', columns: 3, gap: 14 }],
    ],
  },
  StyleButton: {
    kind: 'button',
    size: [170, 50],
    children: [
      ['bg', 'shape', { fill: true, skin: 'buttonBlue' }],
      ['n6', 'text', { fill: true, skin: 'buttonText', align: 'center', valign: 'middle' }],
    ],
    controllers: [['type', '0', '1']],
  },
  SetButton: {
    kind: 'button',
    size: [214, 130],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['icon', 'loader', { center: 'x', y: 14, w: 64, h: 64 }],
      ['title', 'text', { x: 6, bottom: 10, right: 6, h: 34, skin: 'name', align: 'center', valign: 'middle' }],
      ['rp', 'shape', { right: 6, y: 6, w: 20, h: 20, skin: 'redPoint', visible: false }],
    ],
  },
  FenSiTuan: {
    size: [150, 54],
    children: [
      ['n0', 'shape', { fill: true, skin: 'label' }],
      ['n1', 'button', { fill: true, skin: 'buttonRed' }],
    ],
  },
  HeadCom: {
    size: [400, 190],
    children: [
      ['n0', 'shape', { fill: true, skin: 'well' }],
      ['n2', 'CommonCom/RoleHeadCom', { x: 26, y: 26, scale: 1.4 }],
      ['n3', 'text', { x: 186, y: 26, w: 200, h: 34, skin: 'name' }],
      ['n4', 'rich', { x: 186, y: 66, w: 200, h: 76, size: 17, wrap: true }],
      ['n5', 'text', { x: 186, y: 148, w: 200, h: 28, size: 17, color: '#ffd97a' }],
    ],
    controllers: [['c1', '0', '1']],
    gears: [{ on: 'c1', page: 0, child: 'n5', set: { visible: false } }],
  },
  PlayerInfo: {
    size: [640, 60],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'text', { x: 20, y: 0, w: 260, h: 60, skin: 'soft', valign: 'middle' }],
      ['n2', 'text', { right: 20, y: 0, w: 340, h: 60, align: 'right', valign: 'middle' }],
    ],
  },
  Slider1: {
    kind: 'slider',
    size: [420, 40],
    children: [
      ['n0', 'shape', { x: 0, y: 8, right: 0, h: 24, skin: 'track' }],
      ['bar', 'loader', { x: 2, y: 10, right: 2, h: 20, skin: 'bar' }],
      ['grip', 'shape', { x: 0, y: 0, w: 40, h: 40, skin: 'grip' }],
      ['title', 'text', { right: -70, y: 4, w: 60, h: 32, valign: 'middle' }],
    ],
  },
  Slider1_grip: {
    kind: 'button',
    size: [40, 40],
    children: [['bg', 'shape', { fill: true, skin: 'grip' }]],
  },
  SoundCtrlItem: {
    size: [640, 190],
    children: [
      ['line', 'shape', { x: 20, y: 54, right: 20, h: 2, skin: 'line' }],
      ['Bg', 'shape', { fill: true, skin: 'row' }],
      ['title', 'text', { x: 20, y: 12, w: 400, h: 36, skin: 'heading' }],
      ['n4', 'text', { x: 20, y: 72, w: 120, h: 40, valign: 'middle' }],
      ['n5', 'text', { x: 20, y: 130, w: 120, h: 40, valign: 'middle' }],
      ['bgmSlider', 'PageSetting/Slider1', { x: 140, y: 72 }],
      ['seSlider', 'PageSetting/Slider1', { x: 140, y: 130 }],
    ],
  },
  SystemSetting: {
    size: [720, 1060],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'PageSetting/cacheBox', { x: 40, y: 96 }],
    ],
  },
  TitleItem: {
    size: [640, 140],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['title', 'loader', { x: 16, y: 20, w: 190, h: 60 }],
      ['lock', 'shape', { right: 20, y: 46, w: 46, h: 46, skin: 'lock' }],
      ['gou', 'shape', { right: 20, y: 46, w: 46, h: 46, skin: 'tick' }],
      ['icon', 'loader', { x: 76, y: 22, w: 60, h: 60 }],
      ['attr', 'rich', { x: 220, y: 48, w: 330, h: 46, size: 17, wrap: true }],
      ['lockTxt', 'text', { x: 16, y: 100, w: 190, h: 28, skin: 'small', align: 'center' }],
      ['desc', 'rich', { x: 220, y: 98, w: 330, h: 30, size: 16, color: '#bdb2e6' }],
      ['name', 'text', { x: 220, y: 12, w: 330, h: 32, skin: 'name' }],
      ['mask', 'shape', { fill: true, skin: 'iconShade', visible: false }],
      ['selected', 'shape', { fill: true, skin: 'selected' }],
    ],
    controllers: [['select', '0', '1']],
    gears: [{ on: 'select', page: 0, child: 'selected', set: { visible: false } }],
  },
  cacheBox: {
    size: [640, 930],
    scroll: 'down',
    children: [
      ['soundCtrl', 'PageSetting/SoundCtrlItem', { x: 0, y: 0 }],
      ['langItem', 'PageSetting/setItem2', { x: 0, y: 200 }],
      ['fluentItem', 'PageSetting/setItem', { x: 0, y: 390 }],
      ['vipItem', 'PageSetting/setItem2', { x: 0, y: 590 }],
      ['shakeItem', 'PageSetting/setItem3', { x: 0, y: 780 }],
      ['rollBgItem', 'PageSetting/setItem3', { x: 0, y: 860 }],
    ],
    controllers: [['showVipFlg', '0', '1']],
    gears: [{ on: 'showVipFlg', page: 1, child: 'vipItem', set: { visible: false } }],
  },
  selectItem: {
    size: [196, 48],
    children: [
      ['bg', 'shape', { x: 0, y: 6, w: 36, h: 36, skin: 'check' }],
      ['fg', 'shape', { x: 4, y: 10, w: 28, h: 28, skin: 'tick' }],
      ['desText', 'text', { x: 46, y: 0, w: 150, h: 48, size: 18, valign: 'middle' }],
    ],
    controllers: [['selected', '0', '1']],
    gears: [{ on: 'selected', page: 0, child: 'fg', set: { visible: false } }],
  },
  selectItem2: {
    size: [150, 48],
    children: [
      ['bg', 'shape', { x: 0, y: 6, w: 36, h: 36, skin: 'check' }],
      ['fg', 'shape', { x: 4, y: 10, w: 28, h: 28, skin: 'tick' }],
      ['desText', 'text', { x: 46, y: 0, w: 100, h: 48, size: 18, valign: 'middle' }],
    ],
    controllers: [['selected', '0', '1']],
    gears: [{ on: 'selected', page: 0, child: 'fg', set: { visible: false } }],
  },
  setItem: {
    size: [640, 190],
    children: [
      ['line', 'shape', { x: 20, y: 54, right: 20, h: 2, skin: 'line' }],
      ['Bg', 'shape', { fill: true, skin: 'row' }],
      ['selectList', 'list', { x: 20, y: 66, w: 600, h: 56, item: 'PageSetting/selectItem', flow: 'right', gap: 6 }],
      ['selectBg0', 'shape', { x: 0, y: 0, w: 1, h: 1, skin: 'bare' }],
      ['selectFgGou', 'shape', { x: 0, y: 0, w: 1, h: 1, skin: 'bare' }],
      ['title', 'text', { x: 20, y: 12, w: 400, h: 36, skin: 'heading' }],
      ['desText', 'text', { x: 20, y: 126, w: 600, h: 54, skin: 'soft', wrap: true }],
    ],
  },
  setItem2: {
    size: [640, 180],
    children: [
      ['Bg', 'shape', { fill: true, skin: 'row' }],
      ['line', 'shape', { x: 20, y: 54, right: 20, h: 2, skin: 'line' }],
      ['selectList', 'list', { x: 20, y: 66, w: 600, h: 104, item: 'PageSetting/selectItem', columns: 3, gap: 6 }],
      ['title', 'text', { x: 20, y: 12, w: 400, h: 36, skin: 'heading' }],
    ],
  },
  setItem3: {
    size: [640, 70],
    children: [
      ['Bg', 'shape', { fill: true, skin: 'row' }],
      ['line', 'shape', { x: 0, y: 0, w: 1, h: 1, skin: 'bare' }],
      ['select', 'PageSetting/selectItem2', { right: 16, y: 11 }],
      ['title', 'text', { x: 20, y: 0, w: 400, h: 70, skin: 'heading', valign: 'middle' }],
    ],
  },
  /** Another head, frame, title or card. */
  ChangeHeadCom: {
    size: [720, 1060],
    children: [
      ['n13', 'AppPreload/DialogDiCom', frame],
      ['tabCom', 'CommonCom/TabCom', { x: 10, y: 94, right: 10 }],
      ['n24', 'PageSetting/HeadCom', { x: 160, y: 168 }],
      ['cardFrame', 'PageSetting/CardPreview', { x: 60, y: 168, visible: false }],
      ['avatars', 'list', { x: 44, y: 374, w: 632, h: 560, item: 'PageSetting/HeadPickCom', columns: 5, gap: 12, virtual: true }],
      ['qavatars', 'list', { x: 44, y: 374, w: 632, h: 560, item: 'PageSetting/HeadPickCom', columns: 5, gap: 12, virtual: true }],
      ['Heads', 'list', { x: 44, y: 374, w: 632, h: 560, item: 'PageSetting/HeadPickCom', columns: 5, gap: 12, virtual: true }],
      ['titles', 'list', { x: 40, y: 374, w: 640, h: 560, item: 'PageSetting/TitleItem', gap: 8, virtual: true }],
      ['cardFrames', 'list', { x: 40, y: 374, w: 640, h: 560, item: 'AppPreload/CardFrameCom', columns: 2, gap: 16, virtual: true }],
      ['change_bt', 'AppPreload/Button', oneButton],
    ],
    controllers: [['c1', 'heads', 'cartoons', 'frames', 'titles', 'cards']],
    gears: [
      { on: 'c1', page: [1, 2, 3, 4], child: 'avatars', set: { visible: false } },
      { on: 'c1', page: [0, 2, 3, 4], child: 'qavatars', set: { visible: false } },
      { on: 'c1', page: [0, 1, 3, 4], child: 'Heads', set: { visible: false } },
      { on: 'c1', page: [0, 1, 2, 4], child: 'titles', set: { visible: false } },
      { on: 'c1', page: [0, 1, 2, 3], child: 'cardFrames', set: { visible: false } },
      { on: 'c1', page: 4, child: 'n24', set: { visible: false } },
      { on: 'c1', page: 4, child: 'cardFrame', set: { visible: true } },
    ],
  },
  HeadPickCom: {
    size: [116, 116],
    children: [
      ['bg', 'shape', { fill: true, skin: 'slot' }],
      ['n0', 'loader', { x: 8, y: 8, right: 8, bottom: 8 }],
      ['n1', 'shape', { right: 4, bottom: 4, w: 34, h: 34, skin: 'tick', visible: false }],
      ['n2', 'shape', { fill: true, skin: 'selected', visible: false }],
      ['n3', 'shape', { fill: true, skin: 'iconShade', visible: false }],
      ['n4', 'shape', redPoint],
    ],
    controllers: [['c1', '0', '1', '2']],
  },
  CardPreview: {
    size: [600, 190],
    children: [
      ['frame', 'loader', { fill: true, skin: 'card' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 34, y: 40 }],
      ['gm', 'loader', { x: 160, y: 40, w: 60, h: 40 }],
      ['name', 'text', { x: 230, y: 42, w: 340, h: 36, skin: 'name' }],
      ['mapName', 'text', { x: 160, y: 96, w: 400, h: 34, skin: 'soft' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageSetting: typeof PageSetting;
  }
}
