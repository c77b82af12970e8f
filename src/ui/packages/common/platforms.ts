/*
 * Describes the windows for invitations, sharing, downloads and shortcuts, with the rows and
 * buttons they are made of. Many start with a poster, whose argument becomes the name of the
 * picture, then add the shared texts and their own lists and buttons on top. Sharing dialogs use a
 * common frame and a common row instead. Where one window serves two purposes, a controller picks
 * the page and gears hide what the other page needs: the download window hides its long text on
 * page 0 and the copy fields with their texts on page 1, because they occupy the same area.
 */
import type { Components } from '../../../platform/kit/package';
import { poster, titled } from '../parts';
import { closeCorner, frame, itemRow, oneButton, panelClose, rewardRow, rowButton } from '../places';

/** Where the picture of a poster is quiet. */
const words = [
  ['heading', 'text', { x: 40, y: 330, right: 40, h: 56, skin: 'title', align: 'center' }],
  ['about', 'rich', { x: 50, y: 390, right: 50, h: 80, align: 'center', valign: 'middle', wrap: true }],
] as const;
/**
 * Measured from the bottom, so it fits posters of different heights. In a window 760 high it spans
 * y 640 to 710; a reward list with bottom 150 and height 120 then spans 490 to 610, which leaves
 * 30 above the button and 20 below the shared texts, which end at 470. In the invitation 640 high
 * it starts at 520, still 50 below those texts. A taller button or a larger bottom eats into these
 * gaps first. The poster with two buttons doesn't use it: two widths of 250, each 50 from its
 * side, leave 40 between them.
 */
const posterButton = { center: 'x', bottom: 50, w: 306, h: 70 } as const;

/** Offers of the platforms on which the game runs. */
export const platforms = {
  VIPInvitationDlg: {
    size: [640, 760],
    children: [
      ...poster('n0'),
      ...words,
      ['n1', 'button', { x: 60, bottom: 170, w: 520, h: 70, skin: 'label' }],
      ['n2', 'AppPreload/Button', posterButton],
      ['n3', 'button', panelClose],
      ['n4', 'text', { x: 60, bottom: 170, w: 520, h: 70, skin: 'gold', size: 24, align: 'center', touchable: false }],
    ],
  },
  WXLogin: {
    size: [640, 760],
    children: [
      ...poster('n0'),
      ...words,
      ['n1', 'list', { x: 40, bottom: 150, w: 560, h: 120, ...rewardRow }],
      ['n2', 'AppPreload/Button', posterButton],
      ['n3', 'button', panelClose],
    ],
  },
  PlatformInviteCom: {
    size: [640, 640],
    children: [...poster('n0'), ...words, ['n1', 'button', panelClose], ['n2', 'AppPreload/Button', posterButton]],
    controllers: [['c1', 'invitation', 'picture']],
    gears: [{ on: 'c1', page: 1, child: 'n2', set: { visible: false } }],
  },
  WXShare: {
    size: [720, 980],
    children: [
      ['n1', 'CommonCom/ShareFrame', { x: 10, y: 0 }],
      ['n2', 'button', closeCorner],
      ['n3', 'list', { x: 36, y: 290, right: 36, h: 552, item: 'CommonCom/ShareTier', gap: 8 }],
      ['n5', 'text', { x: 60, y: 852, w: 340, h: 44, skin: 'heading', align: 'right' }],
      ['n6', 'rich', { x: 412, y: 852, w: 200, h: 44, skin: 'heading' }],
      ['n7', 'text', { x: 60, y: 40, w: 540, h: 56, skin: 'title' }],
      ['n8', 'text', { x: 40, y: 904, w: 640, h: 44, skin: 'soft', align: 'center' }],
    ],
  },
  FBShareCom: {
    size: [720, 980],
    children: [
      ['n1', 'CommonCom/ShareFrame', { x: 10, y: 0 }],
      ['n2', 'list', { x: 36, y: 290, right: 36, bottom: 40, item: 'CommonCom/ShareTier', gap: 8 }],
      ['n3', 'button', closeCorner],
      ['heading', 'text', { x: 60, y: 40, w: 540, h: 56, skin: 'title' }],
    ],
  },
  /** The frame of sharing dialogs, with its picture. */
  ShareFrame: {
    size: [700, 980],
    children: [
      ['bg', 'shape', { fill: true, skin: 'panel' }],
      ['n0', 'loader', { x: 20, y: 20, right: 20, h: 250, fit: 'cover', skin: 'well' }],
    ],
  },
  ShareTier: {
    size: [648, 130],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'list', { x: 250, y: 12, w: 224, h: 106, ...itemRow }],
      ['n2', 'AppPreload/Button', rowButton],
      ['n3', 'shape', { right: 60, center: 'y', w: 60, h: 60, skin: 'tick', visible: false }],
      ['n4', 'rich', { x: 14, y: 0, w: 232, h: 130, size: 20, valign: 'middle', wrap: true }],
    ],
  },
  QQGetPacket: {
    size: [440, 560],
    children: [
      ...poster('n0'),
      ['n1', 'text', { x: 20, y: 350, w: 400, h: 56, skin: 'title', align: 'center' }],
      ['n2', 'rich', { x: 30, y: 414, w: 380, h: 100, skin: 'heading', align: 'center', valign: 'middle', wrap: true }],
      ['close', 'button', panelClose],
    ],
  },
  QQMiniReward: {
    size: [720, 940],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'loader', { x: 30, y: 96, right: 30, h: 190, fit: 'cover', skin: 'well' }],
      ['n2', 'loader', { x: 60, y: 126, w: 130, h: 130 }],
      ['n3', 'list', { x: 60, y: 680, w: 600, h: 120, ...rewardRow }],
      ['n6', 'list', { x: 40, y: 356, w: 640, h: 258, item: 'CommonCom/StepCell', gap: 6 }],
      ['n7', 'AppPreload/Button', oneButton],
      ['n8', 'shape', { x: 600, y: 0, w: 60, h: 60, skin: 'arrowUp', touchable: false }],
      ['n9', 'rich', { x: 50, y: 300, w: 620, h: 44, skin: 'gold', align: 'center', wrap: true }],
      ['n10', 'text', { x: 50, y: 626, w: 620, h: 44, skin: 'soft', align: 'center' }],
      ['n11', 'shape', { center: 'x', bottom: 34, w: 70, h: 70, skin: 'tick', visible: false }],
    ],
  },
  StepCell: {
    size: [640, 60],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['n2', 'loader', { right: 20, center: 'y', w: 60, h: 40 }],
      ['n3', 'text', { x: 20, y: 0, w: 530, h: 60 }],
    ],
  },
  /** Gifts for another way to play: the transfer window, and the download. */
  AppDownloadCom: {
    size: [640, 900],
    children: [
      ...poster('n0'),
      ['n1', 'button', panelClose],
      ['n2', 'list', { x: 40, y: 650, w: 560, h: 120, ...rewardRow }],
      ['n3', 'CommonCom/CopyValueCom', { x: 50, y: 460 }],
      ['n4', 'CommonCom/CopyValueCom', { x: 50, y: 530 }],
      ['n5', 'text', { x: 50, y: 602, w: 540, h: 40, skin: 'soft', align: 'center' }],
      ['n6', 'AppPreload/Button', oneButton],
      ['n7', 'rich', { x: 40, y: 350, w: 560, h: 100, align: 'center', valign: 'middle', wrap: true }],
      ['about', 'rich', { x: 50, y: 420, w: 540, h: 180, skin: 'title', align: 'center', valign: 'middle', wrap: true }],
    ],
    controllers: [['size', 'transfer', 'download']],
    gears: [
      { on: 'size', page: 0, child: 'about', set: { visible: false } },
      { on: 'size', page: 1, child: ['n3', 'n4', 'n5', 'n7'], set: { visible: false } },
    ],
  },
  CopyValueCom: {
    size: [540, 58],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['n0', 'text', { x: 16, y: 0, w: 160, h: 58, skin: 'soft' }],
      ['n1', 'text', { x: 180, y: 0, w: 220, h: 58, skin: 'gold' }],
      ['icon', 'button', { right: 4, y: 4, w: 130, h: 50, skin: 'buttonBlue' }],
    ],
  },
  SaveDeskGuideCom: {
    size: [640, 820],
    children: [
      ['back', 'shape', { fill: true, skin: 'panel' }],
      ['bg1', 'loader', { x: 30, y: 110, right: 30, h: 320, fit: 'cover', skin: 'well' }],
      ['bg2', 'loader', { x: 60, y: 190, w: 160, h: 160 }],
      ['title', 'text', { x: 60, y: 30, w: 480, h: 60, skin: 'title', align: 'center' }],
      ['desc', 'rich', { x: 50, y: 446, w: 540, h: 80, align: 'center', valign: 'middle', wrap: true }],
      ['close', 'button', panelClose],
      ['rewards', 'list', { x: 40, y: 540, w: 560, h: 120, ...rewardRow }],
      ['button', 'CommonCom/LookButton', { center: 'x', bottom: 40 }],
    ],
  },
  LookButton: {
    kind: 'button',
    size: [306, 70],
    children: titled('bg', 'title'),
    controllers: [['c1', 'gold', 'blue', '2', 'grey']],
    gears: [
      { on: 'c1', page: 1, child: 'bg', set: { skin: 'buttonBlue' } },
      { on: 'c1', page: 3, child: 'bg', set: { skin: 'buttonGrey' } },
    ],
  },
  JumpPageCom: {
    size: [640, 700],
    opaque: false,
    children: [
      ...poster('img', { x: 0, y: 0, w: 640, h: 640 }),
      ['tip', 'text', { x: 30, bottom: 0, w: 580, h: 44, skin: 'soft', align: 'center', touchable: false }],
    ],
  },
  BigPlayer360Com: {
    size: [640, 760],
    children: [
      ...poster('bg'),
      ...words,
      ['close', 'button', panelClose],
      ['rewards', 'list', { x: 40, bottom: 150, w: 560, h: 120, ...rewardRow }],
      ['button', 'AppPreload/Button', posterButton],
    ],
  },
  ZandroTipCom: {
    size: [640, 760],
    children: [
      ...poster('n0'),
      ...words,
      ['n1', 'loader', { x: 24, y: 24, w: 80, h: 80 }],
      ['n2', 'loader', { right: 90, y: 24, w: 80, h: 80 }],
      ['n3', 'list', { x: 40, bottom: 150, w: 560, h: 120, ...rewardRow }],
      ['n4', 'AppPreload/Button', { x: 50, bottom: 50, w: 250, h: 70, skin: 'buttonBlue' }],
      ['n5', 'AppPreload/Button', { right: 50, bottom: 50, w: 250, h: 70 }],
      ['n6', 'button', panelClose],
    ],
    controllers: [['type', 'bind', 'group']],
  },
} as const satisfies Components;
