/*
 * Lays out the friends page with its three lists of people, the mail lists and the dialog for one
 * mail, the player search and the question before a friend is removed. It is all data, passed to
 * definePackage once when the module loads; filling lists and answering touches is left to the
 * code that uses it. Small components such as the row of a player or the button are shared by
 * several panels through their 'PageSociety/...' names, so a change to one shows in each of them.
 * Controllers hold what state a component is in, and their gears hide, recolour or move children
 * to suit.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, titled, vista } from './parts';
import { dialogWell, frame, leftButton, redPoint, rewardRow, rightButton, unseen } from './places';

/**
 * The place of friend, black and apply in FriendsPage. They can share it because the friendTab
 * gears hide each one on the two pages that are not its own: friend on 1 and 2, black on 0 and 2,
 * apply on 0 and 1. FriendsPage is 1068 high, so 1068 - 78 leaves 990, the height at which the
 * three panel components are drawn; change these together. The tabs above end at 12 + 60 = 72,
 * which leaves 6 free. Steps of 231 put them at 18, 249 and 480, and the last ends at 702, again
 * 18 from the edge.
 */
const panel = { x: 0, y: 78, w: 720, bottom: 0 } as const;

/**
 * Mind the page order: hadFriend, hadBlackList and hadApply have none as page 0, but hadSearch has
 * found as page 0 and none as page 1. PlayerRow serves the friend, black, application and search
 * lists, each 684 wide like the row. Its heroBox, check and gou are not touchable, which leaves
 * touches to touchBtn and chooses behind them. In EmailDialog, reward page 0 hides n2 and n7 and
 * stretches n1 from 370 to 544, so it ends at 690, close to where n2 would have ended (528 + 164 =
 * 692). MyFriendPanel puts delFri and addFri in one place without a gear to choose.
 */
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
      ...titled('bg', 'title'),
      ['n0', 'text', { fill: true, skin: 'buttonText', size: 18, align: 'center', valign: 'middle', wrap: true }],
      ['n7', 'shape', redPoint],
    ],
    controllers: [
      ['type', 'short', 'long'],
      ['color', 'gold', 'blue', 'grey'],
    ],
    gears: [
      { on: 'type', page: 0, child: 'n0', set: { visible: false } },
      { on: 'type', page: 1, child: 'title', set: { visible: false } },
      { on: 'color', page: 1, child: 'bg', set: { skin: 'buttonBlue' } },
      { on: 'color', page: 2, child: 'bg', set: { skin: 'buttonGrey' } },
    ],
  },
  /** The three lists of people, each behind its tab. */
  FriendsPage: {
    size: [720, 1068],
    opaque: false,
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', touchable: false }],
      ...alike('shape', ['yesFriGray', 'NoFriGray', 'applyGray'], { x: 18, y: 12, w: 222, h: 60, skin: 'tab', touchable: true }, [231, 0]),
      ...alike('text', ['friendText', 'blackText', 'applyText'], { x: 18, y: 12, w: 222, h: 60, skin: 'name', align: 'center', touchable: false }, [231, 0]),
      ['red', 'shape', { ...redPoint, right: 14, y: 8 }],
      ['friend', 'PageSociety/MyFriendPanel', panel],
      ['black', 'PageSociety/BlackListPanel', panel],
      ['apply', 'PageSociety/ApplyListPanel', panel],
    ],
    controllers: [['friendTab', 'friends', 'black list', 'applications']],
    gears: [
      { on: 'friendTab', page: 0, child: 'yesFriGray', set: { skin: 'tabChosen' } },
      { on: 'friendTab', page: 1, child: 'NoFriGray', set: { skin: 'tabChosen' } },
      { on: 'friendTab', page: 2, child: 'applyGray', set: { skin: 'tabChosen' } },
      { on: 'friendTab', page: [1, 2], child: 'friend', set: { visible: false } },
      { on: 'friendTab', page: [0, 2], child: 'black', set: { visible: false } },
      { on: 'friendTab', page: [0, 1], child: 'apply', set: { visible: false } },
    ],
  },
  /** Gives or takes friendship points. */
  ButtonFP: {
    size: [66, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'portrait' }],
      ['icon', 'loader', { x: 11, y: 11, w: 44, h: 44 }],
      ['way', 'shape', { right: -4, bottom: -4, w: 28, h: 28, skin: 'arrowUp' }],
    ],
    controllers: [['type', 'give', 'take']],
    gears: [{ on: 'type', page: 1, child: 'way', set: { skin: 'arrowDown' } }],
  },
  /** A player in any of the lists. */
  PlayerRow: {
    size: [684, 150],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['chooses', 'component', { right: 0, y: 0, w: 60, h: 150 }],
      ['touchBtn', 'component', { x: 0, y: 0, w: 124, h: 150 }],
      ['heroBox', 'CommonCom/RoleHeadCom', { x: 16, y: 27, touchable: false }],
      ['titleImg', 'loader', { x: 128, y: 10, w: 42, h: 42, leads: 'name' }],
      ['blue', 'loader', { x: 590, y: 14, w: 30, h: 30, skin: 'bare' }],
      ['name', 'text', { x: 176, y: 12, w: 410, h: 36, skin: 'name' }],
      ['swords', 'shape', { x: 128, y: 58, w: 28, h: 28, skin: 'swords' }],
      ['Score', 'text', { x: 162, y: 56, w: 170, h: 32, skin: 'heading' }],
      ['map', 'PageSociety/StageLabel', { x: 346, y: 56 }],
      ['medal', 'loader', { x: 128, y: 98, w: 32, h: 36 }],
      ['Guild', 'text', { x: 168, y: 98, w: 130, h: 36, size: 18 }],
      ['onText', 'text', { x: 300, y: 98, w: 176, h: 36, size: 18, align: 'right' }],
      ['bt_song', 'PageSociety/ButtonFP', { x: 484, y: 58 }],
      ['bt_shou', 'PageSociety/ButtonFP', { x: 558, y: 58 }],
      ['check', 'shape', { right: 10, y: 57, w: 36, h: 36, skin: 'check', touchable: false }],
      ['gou', 'shape', { right: 14, y: 61, w: 28, h: 28, skin: 'tick', touchable: false }],
    ],
    controllers: [['c1', '0', '1']],
    gears: [{ on: 'c1', page: 0, child: 'gou', set: { visible: false } }],
  },
  /** How far somebody has come in the campaign. */
  StageLabel: {
    size: [130, 32],
    opaque: false,
    children: [
      ['n0', 'shape', { x: 0, y: 2, w: 28, h: 28, skin: 'flag' }],
      ['n1', 'text', { x: 34, y: 0, right: 0, h: 32, skin: 'soft' }],
    ],
  },
  MyFriendPanel: {
    size: [720, 990],
    opaque: false,
    children: [
      ['bt_zh', 'PageSociety/FriendCallButton', { right: 14, y: 6 }],
      ['friendList', 'list', { x: 18, y: 70, w: 684, bottom: 90, item: 'PageSociety/PlayerRow', gap: 8, virtual: true }],
      ['addFriCopy', 'PageSociety/Button', { center: 'x', y: 560 }],
      ['delFri', 'PageSociety/Button', { x: 110, bottom: 14, skin: 'buttonRed' }],
      ['addFri', 'PageSociety/Button', { x: 110, bottom: 14, skin: 'buttonBlue' }],
      ['oneKey', 'PageSociety/Button', { right: 110, bottom: 14 }],
      ['n13', 'shape', { center: 'x', y: 330, w: 140, h: 140, skin: 'person' }],
      ['people', 'shape', { x: 24, y: 18, w: 34, h: 34, skin: 'person' }],
      ['friNumText', 'rich', { x: 66, y: 18, w: 300, h: 34, size: 22 }],
      ['noText', 'text', { x: 60, y: 490, w: 600, skin: 'soft', align: 'center', wrap: true }],
    ],
    controllers: [['hadFriend', 'none', 'some']],
    gears: [
      { on: 'hadFriend', page: 0, child: 'oneKey', set: { visible: false } },
      { on: 'hadFriend', page: 1, child: ['addFriCopy', 'n13', 'noText'], set: { visible: false } },
    ],
  },
  FriendCallButton: { kind: 'button', size: [180, 56], children: titled('bg', 'n2', 'buttonBlue') },
  BlackListPanel: {
    size: [720, 990],
    opaque: false,
    children: [
      ['blackList', 'list', { x: 18, y: 8, w: 684, bottom: 130, item: 'PageSociety/PlayerRow', gap: 8, virtual: true }],
      ['noText', 'text', { x: 60, y: 490, w: 600, skin: 'soft', align: 'center', wrap: true }],
      ['n2', 'shape', { center: 'x', y: 330, w: 140, h: 140, skin: 'person' }],
      ['blackTip', 'text', { x: 66, bottom: 92, w: 620, h: 30, skin: 'soft' }],
      ['careful', 'shape', { x: 28, bottom: 92, w: 30, h: 30, skin: 'tip' }],
      ['delBtn', 'PageSociety/Button', { center: 'x', bottom: 14 }],
      ['friNumText', 'text', unseen],
    ],
    controllers: [['hadBlackList', 'none', 'some']],
    gears: [
      { on: 'hadBlackList', page: 0, child: 'delBtn', set: { visible: false } },
      { on: 'hadBlackList', page: 1, child: ['noText', 'n2'], set: { visible: false } },
    ],
  },
  ApplyListPanel: {
    size: [720, 990],
    opaque: false,
    children: [
      ['applyList', 'list', { x: 18, y: 8, w: 684, bottom: 130, item: 'PageSociety/PlayerRow', gap: 8, virtual: true }],
      ['noText', 'text', { x: 60, y: 490, w: 600, skin: 'soft', align: 'center', wrap: true }],
      ['AllAgree', 'PageSociety/Button', { right: 110, bottom: 14 }],
      ['AllRefuse', 'PageSociety/Button', { x: 110, bottom: 14, skin: 'buttonRed' }],
      ['shenTip', 'text', { x: 24, bottom: 92, w: 672, h: 30, skin: 'soft', align: 'center' }],
      ['friNumText', 'text', unseen],
    ],
    controllers: [['hadApply', 'none', 'some']],
    gears: [
      { on: 'hadApply', page: 0, child: ['AllAgree', 'AllRefuse', 'shenTip'], set: { visible: false } },
      { on: 'hadApply', page: 1, child: 'noText', set: { visible: false } },
    ],
  },
  /** All mails: the kinds at first, then those of one kind. */
  EmailPanel: {
    size: [720, 1060],
    opaque: false,
    children: [
      vista('mail'),
      ['list', 'list', { x: 18, y: 14, w: 684, bottom: 130, item: 'PageSociety/EmailItem', gap: 8, virtual: true }],
      ['list_type', 'list', { x: 0, y: 14, w: 720, bottom: 130, item: 'PageSociety/EmailTypeItem', gap: 8, virtual: true }],
      ['mailNum', 'rich', { x: 24, bottom: 92, w: 300, h: 30, skin: 'soft' }],
      ['n41', 'PageSociety/Button', { x: 24, bottom: 14 }],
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
    size: [720, 174],
    children: [
      // The mails below the first one.
      ['third', 'shape', { x: 42, y: 100, right: 42, bottom: 0, skin: 'row' }],
      ['second', 'shape', { x: 30, y: 100, right: 30, bottom: 7, skin: 'row' }],
      ['bg', 'shape', { x: 18, y: 0, right: 18, bottom: 14, skin: 'row' }],
      ['Unread', 'shape', { x: 38, y: 70, w: 64, h: 64, skin: 'mail' }],
      ['n16', 'shape', { x: 92, y: 62, w: 20, h: 20, skin: 'redPoint' }],
      ['name', 'text', { x: 126, y: 54, w: 360, h: 34, skin: 'name' }],
      ['textContent', 'PageSociety/MailText', { x: 126, y: 92 }],
      ['textTime', 'text', { right: 36, y: 56, w: 190, h: 28, skin: 'small', align: 'right' }],
      ['n14', 'shape', { x: 18, y: 0, right: 18, h: 44, skin: 'plate' }],
      ['title', 'text', { x: 38, y: 0, w: 460, h: 44, skin: 'heading' }],
      ['num', 'text', { right: 66, y: 0, w: 120, h: 44, skin: 'number', align: 'right' }],
      ['arrow', 'shape', { right: 34, y: 12, w: 20, h: 20, skin: 'arrow' }],
    ],
    controllers: [['c1', 'unread', 'read']],
    gears: [
      { on: 'c1', page: 1, child: 'n16', set: { visible: false } },
      { on: 'c1', page: 1, child: 'Unread', set: { alpha: 0.5 } },
    ],
  },
  /** One mail, with what it brings. */
  EmailDialog: {
    size: [720, 820],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n10', 'text', { x: 48, y: 98, w: 460, h: 40, skin: 'heading' }],
      ['n9', 'text', { right: 48, y: 98, w: 150, h: 40, skin: 'soft', align: 'right' }],
      ['n1', 'shape', { x: 36, y: 146, right: 36, h: 370, skin: 'well' }],
      ['n3', 'PageSociety/MailBody', { x: 58, y: 162, h: 350 }],
      ['n2', 'shape', { x: 36, y: 528, right: 36, h: 164, skin: 'well' }],
      ['n7', 'list', { ...rewardRow, x: 50, y: 536, w: 620, h: 154 }],
      ['n4', 'PageSociety/Button', { ...leftButton, skin: 'buttonRed' }],
      ['n5', 'PageSociety/Button', rightButton],
    ],
    controllers: [
      ['buttonType', 'two', 'one'],
      ['reward', 'none', 'some'],
    ],
    gears: [
      { on: 'reward', page: 0, child: ['n2', 'n7'], set: { visible: false } },
      { on: 'reward', page: 0, child: 'n1', set: { h: 544 } },
      { on: 'reward', page: 0, child: 'n3', set: { h: 514 } },
      { on: 'buttonType', page: 1, child: 'n4', set: { visible: false } },
      { on: 'buttonType', page: 1, child: 'n5', set: { x: 242 } },
    ],
  },
  MailBody: { size: [604, 350], scroll: 'down', children: [['n0', 'rich', { x: 0, y: 0, w: 604, size: 22, wrap: true }]] },
  /** Finds players to befriend. */
  SearchCom: {
    size: [720, 980],
    children: [
      ['n41', 'AppPreload/DialogDiCom', frame],
      ['n0', 'shape', { x: 36, y: 100, w: 330, h: 62, skin: 'input' }],
      ['inputText', 'input', { x: 52, y: 100, w: 298, h: 62, size: 22 }],
      ['prompt', 'text', { x: 52, y: 100, w: 298, h: 62, skin: 'soft', touchable: false }],
      ['pasteBtn', 'PageSociety/PasteButton', { x: 376, y: 102 }],
      ['searchBtn', 'AppPreload/Button', { right: 34, y: 100, w: 190, skin: 'buttonBlue' }],
      ['tipText', 'text', { x: 60, y: 440, sinks: 0.5, w: 600, skin: 'soft', align: 'center', wrap: true }],
      ['searchList', 'list', { x: 18, y: 180, w: 684, bottom: 140, item: 'PageSociety/PlayerRow', gap: 8, virtual: true }],
      ['changeBtn', 'PageSociety/Button', { x: 86, bottom: 36, w: 236, skin: 'buttonBlue' }],
      ['addFriendBtn', 'PageSociety/Button', { x: 398, bottom: 36, w: 236 }],
    ],
    controllers: [['hadSearch', 'found', 'none']],
    gears: [{ on: 'hadSearch', page: 0, child: 'tipText', set: { visible: false } }],
  },
  PasteButton: { kind: 'button', size: [100, 58], children: titled('bg', 'n41', 'buttonBlue') },
});

/**
 * Makes this package known to the type checker under the kit's module. The relative path is
 * resolved from this file, so moving the file to another folder means correcting it here as well
 * as in the imports at the top.
 */
declare module '../../platform/kit/package' {
  // Only the interface's name joins this to the kit's Packages, so it must be spelled the same.
  // The entry is seen by all code compiled together with this file, even code that does not import
  // it.
  interface Packages {
    /**
     * Inside typeof, PageSociety is the constant declared above, while the key before the colon is
     * just a property name; they match by convention and not by any check in this block. Because
     * the type follows the constant, renaming a component or a child needs no change here, but
     * strings such as 'PageSociety/PlayerRow' have to be renamed with it.
     */
    PageSociety: typeof PageSociety;
  }
}
