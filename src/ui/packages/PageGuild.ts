/*
 * Defines the layouts of the guild package: guild rows, tribute entries, dialogs for the journal,
 * for confirming and for join requests, and the chat input, joined with what the two modules in
 * the guild folder export. They are merged into one flat object, so the components share a single
 * namespace and refer to each other by strings such as 'PageGuild/AnswerButton'. State is
 * expressed by controllers with named pages. A gear names its page by index, counted from 0, and
 * lists what changes there, while the child's own properties describe the other pages. Reordering
 * the pages of a controller therefore changes what its gears react to.
 */
import { definePackage } from '../../platform/kit/package';
import { guildDialogs } from './guild/dialogs';
import { guildTabs } from './guild/home';
import './AppPreload';
import './CommonCom';
import './PageMain';
import { across, dialogWell, frame, leftButton, redPoint, rightButton, unseen } from './places';

/**
 * The spreads come first, so a key written below silently replaces one of the same name from them.
 * ApproveList shows tip on page 0 and the agree and refuse buttons on page 1; bt_zhao stays on
 * both. Its list is 720 - 26 - 26 = 668 wide, the width of ApproveItem, and 900 high: seven rows
 * of 120 and six gaps of 10. In Guild, RD turns about its top left corner, so the half turn at
 * 688, 148 puts it at 652 to 688 across, mirroring LT. mask_bt comes last in ChatField to cover
 * the input when locked.
 */
export const PageGuild = definePackage('PageGuild', '6jdjbkor', {
  ...guildTabs,
  ...guildDialogs,
  /** One guild of the list. */
  Guild: {
    size: [690, 150],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['LT', 'loader', { x: 2, y: 2, w: 36, h: 36, skin: 'bare' }],
      ['RD', 'loader', { x: 688, y: 148, w: 36, h: 36, skin: 'bare', rotation: 180 }],
      ['medal', 'loader', { x: 26, y: 22, w: 106, h: 106, skin: 'shield' }],
      ['power', 'CommonCom/PowerCom', { x: 150, y: 94, w: 200, h: 40 }],
      ['gongxian', 'PageGuild/GongXianDu', { x: 366, y: 94 }],
      ['Level', 'text', { x: 150, y: 20, w: 64, h: 32, skin: 'starText' }],
      ['Name', 'text', { x: 216, y: 18, w: 290, h: 36, skin: 'name', size: 24 }],
      ['n1', 'text', { x: 150, y: 58, w: 110, h: 30, skin: 'soft' }], // leader
      ['Player', 'text', { x: 262, y: 58, w: 240, h: 30 }],
      ['Num', 'text', { right: 20, y: 18, w: 130, h: 36, skin: 'number', align: 'right' }],
      ['select', 'shape', { fill: true, skin: 'selected' }],
    ],
  },
  /** A guild's contribution, with its picture. */
  GongXianDu: {
    size: [170, 40],
    children: [
      ['n0', 'loader', { x: 0, y: 2, w: 36, h: 36, skin: 'gift' }],
      ['n1', 'text', { x: 44, y: 0, w: 126, h: 40 }],
    ],
  },
  /** One tribute. */
  GongXian: {
    size: [660, 150],
    children: [
      ['bg', 'loader', { fill: true, fit: 'stretch' }],
      ['icon', 'loader', { x: 18, y: 22, w: 106, h: 106, skin: 'slot' }],
      ['gx_bt', 'PageGuild/GongXianButton', { right: 16, center: 'y' }],
      ['name', 'text', { x: 142, y: 12, w: 290, h: 34, skin: 'name', size: 22 }],
      ['n5', 'text', { x: 142, y: 48, w: 130, h: 30, skin: 'soft' }],
      ['exp', 'text', { x: 276, y: 48, w: 160, h: 30, skin: 'good' }],
      ['n7', 'text', { x: 142, y: 78, w: 130, h: 30, skin: 'soft' }],
      ['gongxian', 'text', { x: 276, y: 78, w: 160, h: 30, skin: 'gold' }],
      ['n11', 'text', { x: 142, y: 108, w: 130, h: 30, skin: 'soft' }],
      ['n12', 'text', { x: 276, y: 108, w: 160, h: 30 }],
    ],
  },
  GongXianButton: {
    kind: 'button',
    size: [180, 74],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['font', 'PageGuild/ButtonFont', { center: 'both' }],
      ['RP', 'shape', redPoint],
      ['ygx', 'text', { fill: true, skin: 'buttonText', align: 'center', visible: false }], // done
    ],
    controllers: [['enable', 'ready', 'done']],
    gears: [
      { on: 'enable', page: 1, child: 'bg', set: { skin: 'buttonGrey' } },
      { on: 'enable', page: 1, child: 'font', set: { visible: false } },
      { on: 'enable', page: 1, child: 'ygx', set: { visible: true } },
    ],
  },
  ButtonFont: {
    size: [160, 64],
    opaque: false,
    children: [
      ['icon', 'loader', { x: 36, y: 32, w: 28, h: 28 }],
      ['gx', 'text', { x: 0, y: 4, w: 160, h: 30, skin: 'buttonText', size: 20, align: 'center' }],
      ['need', 'text', { x: 68, y: 32, w: 90, h: 28, skin: 'number' }],
    ],
    controllers: [['c1', 'price', 'free']],
  },
  // Dialogs

  GuideJournal: {
    size: [720, 900],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'list', { x: 30, y: 100, right: 30, bottom: 34, item: 'PageGuild/JournalDay', gap: 10, virtual: true }],
    ],
  },
  ConfirmSelectDlg: {
    size: [720, 470],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['line', 'shape', dialogWell],
      ['item', 'CommonCom/ItemIconCom', { center: 'x', y: 120 }],
      ['cancel', 'AppPreload/Button', leftButton],
      ['sure', 'AppPreload/Button', rightButton],
      ['desc', 'rich', { x: 70, y: 256, w: 580, h: 80, size: 22, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  /** Who wants to join. */
  ApproveList: {
    size: [720, 1130],
    children: [
      ['n72', 'shape', unseen],
      ['n70', 'AppPreload/DialogDiCom', frame],
      ['list_shen', 'list', { x: 26, y: 100, right: 26, bottom: 130, item: 'PageGuild/ApproveItem', gap: 10, virtual: true }],
      ['bt_zhao', 'AppPreload/Button', { x: 36, bottom: 36, w: 200, h: 66 }],
      ['bt_agree', 'AppPreload/Button', { right: 36, bottom: 36, w: 200, h: 66, skin: 'buttonBlue' }],
      ['bt_refuse', 'AppPreload/Button', { x: 262, bottom: 36, w: 200, h: 66, skin: 'buttonRed' }],
      ['tip', 'text', { x: 80, y: 420, w: 560, h: 80, skin: 'soft', size: 24, align: 'center', valign: 'middle', wrap: true }],
    ],
    controllers: [['type', 'none', 'some']],
    gears: [
      { on: 'type', page: 1, child: 'tip', set: { visible: false } },
      { on: 'type', page: 0, child: ['bt_agree', 'bt_refuse'], set: { visible: false } },
    ],
  },
  ApproveItem: {
    size: [668, 120],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['photo', 'CommonCom/RoleHeadCom', { x: 16, y: 12 }],
      ['name', 'text', { x: 128, y: 14, w: 210, h: 34, skin: 'name' }],
      ['blue', 'loader', { x: 340, y: 16, w: 30, h: 30, skin: 'bare' }],
      ['officer', 'loader', { x: 342, y: 12, w: 70, h: 38, skin: 'bare' }],
      ['power', 'CommonCom/PowerCom', { x: 128, y: 62, w: 200, h: 40 }],
      ['refuse_bt', 'PageGuild/AnswerButton', { right: 134, center: 'y' }],
      ['agree_bt', 'PageGuild/AnswerButton', { right: 14, center: 'y' }],
    ],
    controllers: [['type', '0', '1']],
  },
  /** Agrees or refuses. */
  AnswerButton: {
    kind: 'button',
    size: [112, 62],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['text', 'text', { fill: true, skin: 'buttonText', size: 20, align: 'center' }],
    ],
    controllers: [['type', 'agree', 'refuse']],
    gears: [{ on: 'type', page: 1, child: 'bg', set: { skin: 'buttonRed' } }],
  },
  /** What members write. */
  GuildChatInput: {
    size: [720, 84],
    children: [
      ['bg', 'shape', { ...across, y: 0, bottom: 0, skin: 'footer' }],
      ['input', 'PageGuild/ChatField', { x: 12, y: 12, w: 470 }],
      ['emojiBtn', 'button', { right: 166, y: 12, w: 60, h: 60, skin: 'round', text: '☺' }],
      ['sendBtn', 'AppPreload/Button', { right: 12, y: 12, w: 142, h: 60, skin: 'buttonBlue' }],
    ],
    controllers: [['c1', '0', '1']],
  },
  ChatField: {
    size: [420, 60],
    children: [
      ['bg', 'shape', { fill: true, skin: 'input' }],
      ['Text', 'input', { x: 16, y: 0, right: 16, h: 60, size: 22 }],
      ['prompt', 'text', { x: 16, y: 0, right: 16, h: 60, skin: 'soft', touchable: false }],
      ['mask_bt', 'PageGuild/ChatLock', { fill: true, visible: false }],
    ],
    controllers: [['state', 'open', 'locked']],
    gears: [{ on: 'state', page: 1, child: 'mask_bt', set: { visible: true } }],
  },
  /** From which level on players may write. */
  ChatLock: {
    size: [420, 60],
    children: [
      ['bg', 'shape', { fill: true, skin: 'input' }],
      ['n1', 'text', { fill: true, skin: 'soft', align: 'center' }],
    ],
  },
});

/**
 * Extends the kit's module instead of declaring a new one. That works because this file has
 * imports and exports and so counts as a module itself; in a plain script a relative name would
 * not be accepted here. The whole block is erased when the code is built.
 */
declare module '../../platform/kit/package' {
  // Interfaces of one name merge, so this adds a single member and keeps those contributed by
  // other declarations. A second PageGuild member elsewhere would need the identical type, or type
  // checking fails.
  interface Packages {
    /**
     * Taken from the finished constant, so the spread tabs and dialogs count as well as the
     * components written out above. Only typeof follows the constant: renaming the package also
     * means editing this key, the first argument of definePackage and the 'PageGuild/' strings in
     * the layouts.
     */
    PageGuild: typeof PageGuild;
  }
}
