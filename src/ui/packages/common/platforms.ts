import type { Components } from '../../../platform/kit/package';
import { titled } from '../parts';
import { closeCorner, frame, itemRow, oneButton, panelClose, rewardRow, rowButton, unseen } from '../places';

/** Offers of the platforms on which the game runs. */
export const platforms = {
  VIPInvitationDlg: {
    size: [640, 900],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'panel' }],
      ['n1', 'component', { x: 60, bottom: 170, w: 520, h: 70 }],
      ['n2', 'AppPreload/Button', { center: 'x', bottom: 50, w: 306, h: 70 }],
      ['n3', 'button', panelClose],
      ['n4', 'text', { x: 60, bottom: 170, w: 520, h: 70, skin: 'gold', size: 24, align: 'center' }],
    ],
  },
  WXLogin: {
    size: [640, 760],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'panel' }],
      ['n1', 'list', { x: 40, bottom: 160, w: 560, h: 120, ...rewardRow }],
      ['n2', 'AppPreload/Button', { center: 'x', bottom: 50, w: 306, h: 70 }],
      ['n3', 'button', panelClose],
    ],
  },
  WXShare: {
    size: [720, 980],
    children: [
      ['n1', 'CommonCom/ShareFrame', { x: 10, y: 0 }],
      ['n2', 'button', closeCorner],
      ['n3', 'list', { x: 36, y: 290, right: 36, bottom: 110, item: 'CommonCom/ShareTier', gap: 8 }],
      ['n5', 'text', { x: 60, y: 30, w: 540, h: 50, skin: 'title' }],
      ['n6', 'rich', { x: 60, y: 90, w: 600, h: 60, valign: 'middle', wrap: true }],
      ['n7', 'rich', { x: 60, bottom: 56, w: 600, h: 36, skin: 'gold', align: 'center' }],
      ['n8', 'rich', { x: 60, bottom: 20, w: 600, h: 34, skin: 'soft', align: 'center' }],
    ],
  },
  FBShareCom: {
    size: [720, 900],
    children: [
      ['n1', 'CommonCom/ShareFrame', { x: 10, y: 0 }],
      ['n2', 'list', { x: 36, y: 290, right: 36, bottom: 40, item: 'CommonCom/ShareTier', gap: 8 }],
      ['n3', 'button', closeCorner],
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
      ['n1', 'list', { x: 200, y: 12, w: 270, h: 106, ...itemRow }],
      ['n2', 'AppPreload/Button', rowButton],
      ['n3', 'shape', { right: 60, center: 'y', w: 60, h: 60, skin: 'tick', visible: false }],
      ['n4', 'rich', { x: 16, y: 0, w: 176, h: 130, skin: 'heading', size: 20, valign: 'middle', wrap: true }],
    ],
  },
  QQGetPacket: {
    size: [640, 420],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'panel' }],
      ['n1', 'text', { x: 40, y: 40, w: 560, h: 50, skin: 'title', align: 'center' }],
      ['n2', 'rich', { x: 50, y: 110, w: 540, h: 260, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  QQMiniReward: {
    size: [720, 900],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'loader', { x: 30, y: 96, right: 30, h: 200, fit: 'cover', skin: 'well' }],
      ['n2', 'loader', unseen],
      ['n3', 'list', { x: 60, y: 320, w: 600, h: 120, ...rewardRow }],
      ['n6', 'list', { x: 40, y: 480, w: 640, h: 180, item: 'CommonCom/StepCell', flow: 'right', gap: 10, align: 'center' }],
      ['n7', 'AppPreload/Button', oneButton],
      ['n8', 'shape', { x: 60, y: 460, w: 30, h: 30, skin: 'arrowDown' }],
      ['n9', 'rich', { x: 50, y: 670, w: 620, h: 40, align: 'center' }],
      ['n10', 'rich', { x: 50, y: 712, w: 620, h: 36, skin: 'soft', align: 'center' }],
      ['n11', 'shape', { center: 'x', bottom: 30, w: 70, h: 70, skin: 'tick', visible: false }],
    ],
  },
  StepCell: {
    size: [150, 170],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['n2', 'loader', { center: 'x', y: 16, w: 90, h: 90 }],
      ['n3', 'rich', { x: 6, y: 110, w: 138, h: 54, size: 16, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  /** Gifts for another way to play: the transfer window, and the download. */
  AppDownloadCom: {
    size: [720, 900],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'panel' }],
      ['n1', 'button', closeCorner],
      ['n2', 'list', { x: 60, y: 420, w: 600, h: 120, ...rewardRow }],
      ['n3', 'CommonCom/CopyValueCom', { x: 90, y: 570 }],
      ['n4', 'CommonCom/CopyValueCom', { x: 90, y: 640 }],
      ['n5', 'text', { x: 90, y: 710, w: 540, h: 40, skin: 'soft', align: 'center' }],
      ['n6', 'AppPreload/Button', oneButton],
      ['n7', 'rich', { x: 60, y: 320, w: 600, h: 90, align: 'center', valign: 'middle', wrap: true }],
    ],
    controllers: [['size', 'transfer', 'download']],
    gears: [{ on: 'size', page: 1, child: ['n3', 'n4', 'n5'], set: { visible: false } }],
  },
  CopyValueCom: {
    size: [540, 58],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['n0', 'text', { x: 16, y: 0, w: 160, h: 58, skin: 'soft' }],
      ['n1', 'text', { x: 180, y: 0, w: 280, h: 58, skin: 'gold' }],
      ['icon', 'button', { right: 4, y: 0, w: 58, h: 58, skin: 'plus' }],
    ],
  },
  SaveDeskGuideCom: {
    size: [640, 820],
    children: [
      ['bg1', 'loader', { fill: true, skin: 'panel' }],
      ['bg2', 'loader', { x: 30, y: 110, right: 30, h: 320, fit: 'cover', skin: 'well' }],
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
    size: [600, 160],
    opaque: false,
    children: [
      ['img', 'loader', { fill: true, skin: 'toast' }],
      ['tip', 'rich', { x: 30, y: 0, w: 540, h: 160, skin: 'heading', align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  BigPlayer360Com: {
    size: [640, 760],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'panel' }],
      ['close', 'button', panelClose],
      ['rewards', 'list', { x: 40, bottom: 160, w: 560, h: 120, ...rewardRow }],
      ['button', 'AppPreload/Button', { center: 'x', bottom: 50, w: 306, h: 70 }],
    ],
  },
  ZandroTipCom: {
    size: [640, 760],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'panel' }],
      ['n1', 'shape', { x: 40, y: 390, right: 40, h: 2, skin: 'goldLine' }],
      ['n2', 'shape', unseen],
      ['n3', 'list', { x: 40, y: 420, w: 560, h: 120, ...rewardRow }],
      ['n4', 'AppPreload/Button', { x: 50, bottom: 50, w: 250, h: 70, skin: 'buttonBlue' }],
      ['n5', 'AppPreload/Button', { right: 50, bottom: 50, w: 250, h: 70 }],
      ['n6', 'button', panelClose],
    ],
    controllers: [['type', '0', '1', '2']],
  },
} as const satisfies Components;
