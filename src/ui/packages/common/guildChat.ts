import type { Components } from '../../../platform/kit/package';

/** What lines of the guild's chat carry, and the red packet that is opened. */
export const guildChat = {
  GuildHelpItem: {
    size: [500, 140],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['item', 'CommonCom/ItemIconCom', { x: 14, y: 17 }],
      ['n7', 'rich', { x: 134, y: 10, w: 350, h: 60, wrap: true }],
      ['count', 'text', { x: 134, y: 82, w: 64, h: 40, skin: 'heading' }],
      ['n5', 'shape', { x: 204, y: 88, w: 28, h: 28, skin: 'clock' }],
      ['n6', 'text', { x: 238, y: 82, w: 116, h: 40, skin: 'soft' }],
      ['give', 'AppPreload/Button', { right: 12, bottom: 12, w: 128, h: 54 }],
    ],
  },
  ChatPacket: {
    size: [380, 104],
    children: [
      ['bg', 'shape', { fill: true, skin: 'packet' }],
      ['icon', 'shape', { x: 16, y: 18, w: 68, h: 68, skin: 'gift' }],
      ['name', 'text', { x: 100, y: 14, right: 12, h: 40, skin: 'title', size: 22 }],
      ['hint', 'text', { x: 100, y: 56, right: 12, h: 32 }],
    ],
  },
  ChatAnswers: {
    size: [560, 56],
    children: [['list', 'list', { fill: true, item: 'AppPreload/Button', flow: 'right', gap: 12 }]],
  },
  RedPkgTip: {
    size: [304, 420],
    children: [
      ['n0', 'loader', { fill: true, fit: 'stretch' }],
      ['n8', 'text', { x: 16, y: 30, right: 16, h: 40, skin: 'heading', align: 'center' }],
      ['n2', 'loader', { x: 90, y: 206, w: 52, h: 52 }],
      ['n10', 'text', { x: 150, y: 212, h: 40, skin: 'title' }],
      ['shares', 'text', { x: 16, y: 254, right: 16, h: 30, align: 'center' }],
      ['n9', 'rich', { x: 20, y: 286, right: 20, h: 70, align: 'center', valign: 'middle', wrap: true }],
      ['hint', 'text', { x: 16, bottom: 20, right: 16, h: 30, skin: 'gold', align: 'center' }],
    ],
  },
} as const satisfies Components;
