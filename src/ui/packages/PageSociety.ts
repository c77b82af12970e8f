import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { titled } from './parts';
import { dialogWell, frame, leftButton, redPoint, rightButton } from './places';

export const PageSociety = definePackage('PageSociety', 'osvwyft8', {
  DeleteFriendTips: {
    size: [720, 460],
    children: [
      ['n43', 'AppPreload/DialogDiCom', frame],
      ['n41', 'shape', dialogWell],
      ['cancerBtn', 'AppPreload/Button', leftButton],
      ['sureBtn', 'AppPreload/Button', rightButton],
      ['friendName', 'PageSociety/Content', { x: 60, y: 150 }],
      ['tipTxt', 'text', { x: 60, y: 104, w: 600, h: 40, size: 22, align: 'center' }],
    ],
  },
  Content: {
    size: [600, 170],
    scroll: 'down',
    children: [['Tip', 'rich', { x: 0, y: 0, w: 600, size: 22, align: 'center', wrap: true }]],
  },
  Button: {
    kind: 'button',
    size: [210, 62],
    children: [
      ...titled('bg', 'n0'),
      ['title', 'text', { fill: true, skin: 'buttonText', align: 'center' }],
      ['n1', 'text', { fill: true, skin: 'buttonText', align: 'center' }],
      ['n7', 'shape', redPoint],
    ],
    controllers: [
      ['type', 'short', 'long'],
      ['color', 'gold', 'live', 'live2', 'disabled'],
    ],
    gears: [{ on: 'color', page: 3, child: 'bg', set: { skin: 'buttonGrey' } }],
  },
  /** Gives or takes friendship points. */
  ButtonFP: {
    size: [66, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'portrait' }],
      ['icon', 'loader', { x: 13, y: 14, w: 40, h: 40, skin: 'heart' }],
      ['lv', 'text', { x: 0, bottom: -4, w: 66, h: 22, skin: 'iconName', align: 'center' }],
      ['hong', 'shape', { right: -2, y: -4, w: 20, h: 20, skin: 'redPoint', visible: false }],
    ],
    controllers: [['type', '0', '1', '2']],
    gears: [{ on: 'type', page: [1, 2], child: 'icon', set: { saturation: -100 } }],
  },
  /** A player in any of the lists. */
  PlayerRow: {
    size: [684, 150],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['chooses', 'component', { right: 0, y: 0, w: 60, h: 150 }],
      ['touchBtn', 'component', { x: 0, y: 0, w: 124, h: 150 }],
      ['heroBox', 'CommonCom/RoleHeadCom', { x: 16, y: 27, touchable: false }],
      ['titleImg', 'loader', { x: 128, y: 14, w: 60, h: 36 }],
      ['blue', 'loader', { x: 192, y: 16, w: 30, h: 30, skin: 'bare' }],
      ['name', 'text', { x: 228, y: 14, w: 230, h: 36, skin: 'name' }],
      ['swords', 'shape', { x: 128, y: 58, w: 28, h: 28, skin: 'swords' }],
      ['Score', 'text', { x: 162, y: 56, w: 200, h: 32, skin: 'heading' }],
      ['map', 'text', { x: 366, y: 56, w: 110, h: 32, skin: 'soft' }],
      ['medal', 'loader', { x: 128, y: 98, w: 32, h: 36 }],
      ['Guild', 'text', { x: 168, y: 98, w: 180, h: 36, size: 18 }],
      ['onText', 'rich', { x: 350, y: 98, w: 126, h: 36, size: 17, align: 'right' }],
      ['bt_song', 'PageSociety/ButtonFP', { x: 488, y: 42 }],
      ['bt_shou', 'PageSociety/ButtonFP', { x: 562, y: 42 }],
      ['check', 'shape', { right: 10, y: 57, w: 36, h: 36, skin: 'check' }],
      ['gou', 'shape', { right: 14, y: 61, w: 28, h: 28, skin: 'tick' }],
    ],
    controllers: [['c1', '0', '1']],
    gears: [{ on: 'c1', page: 0, child: 'gou', set: { visible: false } }],
  },
  MyFriendPanel: {
    size: [720, 1060],
    opaque: false,
    children: [
      ['bt_zh', 'PageSociety/FriendCallButton', { right: 14, y: 6 }],
      ['friendList', 'list', { x: 18, y: 70, w: 684, bottom: 90, item: 'PageSociety/PlayerRow', gap: 8, virtual: true }],
      ['addFriCopy', 'PageSociety/Button', { center: 'x', y: 560 }],
      ['delFri', 'PageSociety/Button', { x: 24, bottom: 14, skin: 'buttonRed' }],
      ['addFri', 'PageSociety/Button', { center: 'x', bottom: 14 }],
      ['oneKey', 'PageSociety/Button', { right: 24, bottom: 14 }],
      ['n13', 'shape', { center: 'x', y: 330, w: 140, h: 140, skin: 'person' }],
      ['friNumText', 'text', { x: 24, y: 20, w: 300, h: 34, skin: 'soft' }],
      ['noText', 'text', { x: 60, y: 490, w: 600, skin: 'soft', align: 'center', wrap: true }],
    ],
    controllers: [['hadFriend', 'none', 'some']],
    gears: [
      { on: 'hadFriend', page: 0, child: ['delFri', 'addFri', 'oneKey'], set: { visible: false } },
      { on: 'hadFriend', page: 1, child: ['addFriCopy', 'n13', 'noText'], set: { visible: false } },
    ],
  },
  FriendCallButton: { kind: 'button', size: [180, 56], children: titled('bg', 'n2', 'buttonBlue') },
  BlackListPanel: {
    size: [720, 1060],
    opaque: false,
    children: [
      ['blackList', 'list', { x: 18, y: 70, w: 684, bottom: 130, item: 'PageSociety/PlayerRow', gap: 8, virtual: true }],
      ['noText', 'text', { x: 60, y: 490, w: 600, skin: 'soft', align: 'center', wrap: true }],
      ['n2', 'shape', { center: 'x', y: 330, w: 140, h: 140, skin: 'person' }],
      ['blackTip', 'text', { x: 66, bottom: 92, w: 620, h: 30, skin: 'soft' }],
      ['careful', 'shape', { x: 28, bottom: 92, w: 30, h: 30, skin: 'tip' }],
      ['delBtn', 'PageSociety/Button', { center: 'x', bottom: 14 }],
      ['friNumText', 'text', { x: 24, y: 20, w: 300, h: 34, skin: 'soft' }],
    ],
    controllers: [['hadBlackList', 'none', 'some']],
    gears: [
      { on: 'hadBlackList', page: 0, child: 'delBtn', set: { visible: false } },
      { on: 'hadBlackList', page: 1, child: ['noText', 'n2'], set: { visible: false } },
    ],
  },
  ApplyListPanel: {
    size: [720, 1060],
    opaque: false,
    children: [
      ['applyList', 'list', { x: 18, y: 70, w: 684, bottom: 130, item: 'PageSociety/PlayerRow', gap: 8, virtual: true }],
      ['noText', 'text', { x: 60, y: 490, w: 600, skin: 'soft', align: 'center', wrap: true }],
      ['AllAgree', 'PageSociety/Button', { right: 110, bottom: 14 }],
      ['AllRefuse', 'PageSociety/Button', { x: 110, bottom: 14, skin: 'buttonRed' }],
      ['shenTip', 'text', { x: 24, bottom: 92, w: 672, h: 30, skin: 'soft', align: 'center' }],
      ['friNumText', 'text', { x: 24, y: 20, w: 300, h: 34, skin: 'soft' }],
    ],
    controllers: [['hadApply', 'none', 'some']],
    gears: [
      { on: 'hadApply', page: 0, child: ['AllAgree', 'AllRefuse'], set: { visible: false } },
      { on: 'hadApply', page: 1, child: 'noText', set: { visible: false } },
    ],
  },
  /** All mails: the kinds at first, then those of one kind. */
  EmailPanel: {
    size: [720, 1060],
    opaque: false,
    children: [
      ['list_type', 'list', { x: 18, y: 14, w: 684, bottom: 130, item: 'PageSociety/EmailTypeItem', gap: 8, virtual: true }],
      ['list', 'list', { x: 18, y: 14, w: 684, bottom: 130, item: 'PageSociety/EmailItem', gap: 8, virtual: true }],
      ['mailNum', 'text', { x: 24, bottom: 92, w: 300, h: 30, skin: 'soft' }],
      ['n41', 'PageSociety/Button', { x: 24, bottom: 14, skin: 'buttonRed' }],
      ['n43', 'PageSociety/Button', { center: 'x', bottom: 14 }],
      ['allGet', 'PageSociety/Button', { right: 24, bottom: 14 }],
      ['noText', 'text', { x: 60, y: 490, w: 600, skin: 'soft', align: 'center', wrap: true }],
    ],
  },
  EmailItem: {
    size: [684, 126],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['Unread', 'shape', { x: 20, y: 31, w: 64, h: 64, skin: 'mail' }],
      ['n16', 'shape', { x: 74, y: 22, w: 20, h: 20, skin: 'redPoint' }],
      ['name', 'text', { x: 108, y: 14, w: 360, h: 34, skin: 'name' }],
      ['textContent', 'PageSociety/MailText', { x: 108, y: 54 }],
      ['textTime', 'text', { right: 18, y: 16, w: 190, h: 28, skin: 'small', align: 'right' }],
    ],
    controllers: [['c1', 'unread', 'read', 'attachment']],
    gears: [
      { on: 'c1', page: [1, 2], child: 'n16', set: { visible: false } },
      { on: 'c1', page: 1, child: 'Unread', set: { alpha: 0.5 } },
      { on: 'c1', page: 2, child: 'Unread', set: { skin: 'gift' } },
    ],
  },
  MailText: {
    size: [556, 56],
    opaque: false,
    children: [['text', 'rich', { fill: true, size: 18, color: '#bdb2e6', wrap: true }]],
  },
  EmailTypeItem: {
    size: [684, 160],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['Unread', 'shape', { x: 20, y: 62, w: 64, h: 64, skin: 'mail' }],
      ['n16', 'shape', { x: 74, y: 52, w: 20, h: 20, skin: 'redPoint' }],
      ['name', 'text', { x: 108, y: 54, w: 360, h: 34, skin: 'name' }],
      ['textContent', 'PageSociety/MailText', { x: 108, y: 90 }],
      ['textTime', 'text', { right: 18, y: 56, w: 190, h: 28, skin: 'small', align: 'right' }],
      ['n14', 'shape', { x: 0, y: 0, right: 0, h: 44, skin: 'plate' }],
      ['title', 'text', { x: 20, y: 0, w: 460, h: 44, skin: 'heading' }],
      ['num', 'text', { right: 20, y: 0, w: 120, h: 44, skin: 'number', align: 'right' }],
    ],
    controllers: [['c1', 'unread', 'read']],
    gears: [{ on: 'c1', page: 1, child: 'n16', set: { visible: false } }],
  },
  /** Finds players to befriend. */
  SearchCom: {
    size: [720, 980],
    children: [
      ['n41', 'AppPreload/DialogDiCom', frame],
      ['n0', 'shape', { x: 36, y: 100, w: 330, h: 62, skin: 'input' }],
      ['inputText', 'input', { x: 52, y: 100, w: 298, h: 62, size: 22 }],
      ['prompt', 'text', { x: 52, y: 100, w: 298, h: 62, skin: 'soft', touchable: false }],
      ['pasteBtn', 'PageSociety/PasteButton', { x: 376, y: 102 }],
      ['searchBtn', 'AppPreload/Button', { right: 34, y: 100, w: 190 }],
      ['tipText', 'text', { x: 60, y: 440, w: 600, skin: 'soft', align: 'center', wrap: true }],
      ['searchList', 'list', { x: 18, y: 180, w: 684, h: 660, item: 'PageSociety/PlayerRow', gap: 8, virtual: true }],
      ['changeBtn', 'PageSociety/Button', { x: 86, bottom: 36, w: 236, skin: 'buttonBlue' }],
      ['addFriendBtn', 'PageSociety/Button', { x: 398, bottom: 36, w: 236 }],
    ],
    controllers: [['hadSearch', 'found', 'none']],
    gears: [{ on: 'hadSearch', page: 0, child: 'tipText', set: { visible: false } }],
  },
  PasteButton: { kind: 'button', size: [100, 58], children: titled('bg', 'n41', 'buttonBlue') },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageSociety: typeof PageSociety;
  }
}
