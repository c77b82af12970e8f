/*
 * Lays out the chat panel, its message rows, its private contacts and its quick phrases as data.
 * ChatCom places the parts and its 'type' controller adapts them: pages 0 to 2 hide privateList,
 * so it appears on page 3, where quick_bt also moves to the top. A gear states only what differs
 * on its page; chatItem's bubble, for instance, keeps the skin 'row' on page 0 and changes on 1
 * and 2. Sizes depend on each other across entries: QuickChat's eight lines start at 20 and step
 * by 64, so the last ends at 20 + 7 × 64 + 60 = 528, leaving 20 of the panel's 548.
 */
import type { Components } from '../../../platform/kit/package';
import { alike, titled } from '../parts';
import { redPoint } from '../places';

/**
 * Used for both 'empty' and 'n54' in ChatCom, so a change here moves both, and two texts shown
 * together would cover each other. Insets of 150 on either side leave 720 - 300 = 420 for the
 * words and keep them clear of privateList, which ends at 8 + 128 = 136. A smaller x could run the
 * hint into that column on the private page. No height is given because the text wraps, and how
 * many lines it takes depends on the words put in.
 */
const hint = { x: 150, y: 560, right: 150, skin: 'soft', size: 24, align: 'center', wrap: true } as const;

/** The chat's panel and its rows. */
export const chat = {
  ChatCom: {
    size: [720, 1280],
    children: [
      ['bg', 'shape', { x: -5000, y: -5000, w: 720, h: 1280, skin: 'shade' }],
      ['sheet', 'shape', { x: 0, y: 0, right: 0, h: 1286, skin: 'page' }],
      ['chatContent', 'list', { x: 12, y: 178, w: 696, h: 1000, item: 'PageMain/chatItem', gap: 12, virtual: true }],
      ['privateList', 'list', { x: 8, y: 178, w: 128, h: 1000, item: 'PageMain/PrivateItem', gap: 8, virtual: true }],
      ['empty', 'text', hint],
      ['n54', 'text', hint],
      ['channel', 'PageMain/ChannelCom', { x: 0, y: 92, right: 0 }],
      // The chat stands in the middle of a taller screen; nothing shines through below its foot.
      ['footBg', 'shape', { x: 0, y: 1188, right: 0, h: 298, skin: 'footer' }],
      ['input', 'PageMain/ChatInputCom', { x: 122, y: 1208 }],
      ['quick_bt', 'PageMain/QuickButton', { x: 12, y: 1204 }],
      ['emojiBtn', 'button', { right: 160, y: 1206, w: 66, h: 62, skin: 'buttonBlue', text: '☺' }],
      ['sendBtn', 'AppPreload/Button', { right: 10, y: 1206, w: 140 }],
      ['readOnly', 'PageMain/ChatReadOnly', { x: 0, y: 1188, right: 0, visible: false }],
      ['hornBtn', 'button', { right: 10, y: 1110, w: 66, h: 60, skin: 'horn' }],
      ['pkgbtn', 'PageMain/PacketButton', { x: 58, y: 16 }],
      ['tipsBtn', 'PageMain/tipsMessage', { center: 'x', y: 1120 }],
      ['helpBtn', 'button', { right: 96, y: 22, w: 48, h: 48, skin: 'help', text: '?' }],
      ['tips', 'PageMain/ChatHelp', { center: 'x', y: 180, visible: false }],
    ],
    controllers: [
      ['type', 'Union', 'System', 'World', 'Private'],
      ['state', 'Beable', 'Unable'],
    ],
    gears: [
      { on: 'type', page: [0, 1, 2], child: 'privateList', set: { visible: false } },
      { on: 'type', page: 3, child: 'quick_bt', set: { x: 58, y: 14 } },
    ],
  },
  ChatReadOnly: {
    size: [720, 98],
    children: [
      ['bg', 'shape', { fill: true, skin: 'footer' }],
      ['title', 'text', { fill: true, skin: 'soft', align: 'center' }],
    ],
  },
  PacketButton: {
    kind: 'button',
    size: [54, 62],
    children: [
      ['bg', 'shape', { fill: true, skin: 'packet' }],
      ['icon', 'shape', { center: 'both', w: 32, h: 32, skin: 'coin' }],
    ],
  },
  ChatHelp: { size: [640, 200], children: [['panel', 'PageMain/ChatHelpPanel', { x: 0, y: 0 }]] },
  ChatHelpPanel: {
    size: [640, 200],
    children: [
      ['bg', 'shape', { fill: true, skin: 'panel' }],
      ['context', 'rich', { x: 36, y: 36, w: 568, size: 22, wrap: true }],
    ],
  },
  /** The tabs, with the title above them. Where the runtime has buttons at the right, that for closing is at 0, -80. */
  ChannelCom: {
    size: [720, 76],
    children: [
      ['bg', 'shape', { x: 0, y: -92, right: 0, h: 168, skin: 'header' }],
      ['n39', 'text', { center: 'x', y: -72, w: 400, h: 52, skin: 'title', align: 'center' }],
      ['closeBtn', 'button', { right: 14, y: -74, w: 56, h: 56, skin: 'close', text: '×' }],
      ['n0', 'list', { x: 6, y: 0, right: 6, h: 68, item: 'PageMain/Toggle', flow: 'right', gap: 4, align: 'center' }],
    ],
  },
  Toggle: {
    kind: 'button',
    size: [97, 68],
    children: [
      ['bg', 'shape', { fill: true, skin: 'tab' }],
      ['icon', 'loader', { center: 'x', y: 4, w: 32, h: 32 }],
      ['title', 'text', { x: 2, y: 36, right: 2, h: 28, skin: 'name', size: 19, align: 'center' }],
      ['rp', 'shape', redPoint],
    ],
    controllers: [['chosen', 'no', 'yes']],
    gears: [{ on: 'chosen', page: 1, child: 'bg', set: { skin: 'tabChosen' } }],
  },
  ChatInputCom: {
    size: [363, 58],
    children: [
      ['bg', 'shape', { fill: true, skin: 'input' }],
      ['Text', 'input', { x: 14, y: 0, right: 14, h: 58, size: 22 }],
      ['prompt', 'text', { x: 14, y: 0, right: 14, h: 58, skin: 'soft', touchable: false }],
      ['mask_bt', 'PageMain/InputMask', { fill: true, visible: false }],
    ],
  },
  InputMask: {
    size: [363, 58],
    children: [
      ['n0', 'shape', { fill: true, skin: 'input' }],
      ['n1', 'text', { fill: true, skin: 'soft', align: 'center' }],
    ],
  },
  /** A line. Its parts are placed when it is drawn, by who speaks and how much. */
  chatItem: {
    size: [696, 130],
    children: [
      ['head', 'CommonCom/RoleHeadCom', { x: 6, y: 8 }],
      ['name', 'text', { x: 104, y: 2, w: 300, h: 30, skin: 'gold', size: 20 }],
      ['time', 'text', { x: 560, y: 2, w: 130, h: 30, skin: 'soft', size: 18 }],
      ['bubble', 'shape', { x: 100, y: 36, w: 400, h: 60, skin: 'row' }],
      ['content', 'rich', { x: 118, y: 50, w: 400, size: 24, wrap: true, touchable: true }],
      ['tranBtn', 'PageMain/tranBtn', { x: 600, y: 40 }],
    ],
    controllers: [['chatMode', 'left', 'right', 'system']],
    gears: [
      { on: 'chatMode', page: 1, child: 'bubble', set: { skin: 'rowOwn' } },
      { on: 'chatMode', page: 2, child: 'bubble', set: { skin: 'well' } },
      { on: 'chatMode', page: 2, child: 'head', set: { visible: false } },
    ],
  },
  tranBtn: {
    kind: 'button',
    size: [56, 44],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['title', 'text', { fill: true, skin: 'soft', size: 18, align: 'center', text: 'A→B' }],
    ],
  },
  PrivateItem: {
    size: [128, 156],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'CommonCom/RoleHeadCom', { x: 16, y: 14, touchable: false }],
      ['n2', 'text', { x: 4, y: 114, w: 120, h: 40, size: 17, align: 'center', touchable: false }],
      ['n3', 'shape', { ...redPoint, touchable: false }],
      ['n4', 'button', { x: 0, y: 0, w: 34, h: 34, skin: 'close', text: '×' }],
    ],
    controllers: [['selected', 'unSelected', 'Selected', 'None']],
    gears: [
      { on: 'selected', page: 1, child: 'n0', set: { skin: 'rowOwn' } },
      { on: 'selected', page: [0, 2], child: 'n4', set: { visible: false } },
    ],
  },
  QuickButton: {
    kind: 'button',
    size: [100, 66],
    children: [
      ['n0', 'shape', { fill: true, skin: 'buttonBlue' }],
      ['n1', 'shape', { center: 'x', y: 5, w: 28, h: 28, skin: 'chat' }],
      ['n2', 'text', { x: 0, y: 33, w: 100, h: 26, skin: 'buttonText', size: 18, align: 'center' }],
    ],
  },
  QuickChat: {
    size: [560, 548],
    children: [
      ['bg', 'shape', { fill: true, skin: 'panel' }],
      ...alike('PageMain/QuickChatText', ['n0', 'n1', 'n2', 'n3', 'n4', 'n5', 'n6', 'n7'], { x: 20, y: 20 }, [0, 64]),
    ],
  },
  QuickChatText: {
    size: [520, 60],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'rich', { x: 18, y: 0, right: 18, h: 60, size: 22 }],
    ],
  },
  tipsMessage: {
    size: [280, 52],
    children: titled('n0', 'n32', 'buttonBlue'),
    controllers: [['c1', 'none', 'new']],
  },
} as const satisfies Components;
