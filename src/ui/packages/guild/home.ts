/*
 * Lays out the guild screens as plain data: each entry gives a size and a list of children,
 * written as name, kind and placement. A kind such as 'PageGuild/HomeButton' refers to a key of
 * this table, so renaming a key means changing those strings too. Controllers name their pages in
 * order and gears pick them by index from 0, so reordering the names changes what the gears do. In
 * GuildList, page 0 shows n1 and hides n2 with both buttons; pages 1 and 2 show n2 instead, whose
 * bottom of 100 clears the buttons, which reach up to 18 + 66 = 84.
 */
import type { Components } from '../../../platform/kit/package';
import { redPoint } from '../places';

/**
 * Shared caption placement: x and right of 0 stretch it over the parent's width, and h counts up
 * from the bottom edge. HomeButton takes it whole, so in a height of 116 the caption covers 88 to
 * 116, just under the 84 high round. ClassTab spreads it and then sets bottom to 6, giving 74 to
 * 102 in a height of 108, under a picture that ends at 70. The override must follow the spread, or
 * the 0 from here would win. Without `as const`, 'center' and 'name' would widen to string before
 * reaching the checked table.
 */
const label = { x: 0, right: 0, bottom: 0, h: 28, skin: 'name', size: 18, align: 'center' } as const;

/** The tabs of the guild's page. */
export const guildTabs = {
  GuildList: {
    size: [720, 1068],
    children: [
      ['picture', 'loader', { x: 0, y: 0, w: 720, h: 190, fit: 'cover' }],
      ['n0', 'PageGuild/ListHead', { x: 15, y: 196 }],
      ['n1', 'list', { x: 15, y: 244, w: 690, bottom: 0, item: 'PageGuild/Guild', gap: 8, virtual: true }],
      ['n2', 'list', { x: 15, y: 244, w: 690, bottom: 100, item: 'PageGuild/Guild', gap: 8, virtual: true }],
      ['n3', 'AppPreload/Button', { x: 207, bottom: 18, w: 306, h: 66, skin: 'buttonBlue' }],
      ['n4', 'AppPreload/Button', { x: 374, bottom: 18, w: 306, h: 66 }],
      ['n5', 'text', { x: 60, y: 500, w: 600, h: 40, skin: 'soft', size: 24, align: 'center' }],
    ],
    controllers: [['btn', 'browse', 'join', 'selected']],
    gears: [
      { on: 'btn', page: 0, child: ['n2', 'n3'], set: { visible: false } },
      { on: 'btn', page: [1, 2], child: 'n1', set: { visible: false } },
      { on: 'btn', page: [0, 1], child: 'n4', set: { visible: false } },
    ],
  },
  ListHead: {
    size: [690, 42],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['title2', 'text', { x: 20, y: 0, w: 120, h: 42, skin: 'soft', align: 'center' }],
      ['title1', 'text', { x: 150, y: 0, w: 340, h: 42, skin: 'soft' }],
      ['title3', 'text', { right: 20, y: 0, w: 160, h: 42, skin: 'soft', align: 'right' }],
    ],
  },
  GuildHome: {
    size: [720, 1068],
    children: [
      ['n0', 'PageGuild/GuildTop', { x: 12, y: 10 }],
      ['n1', 'PageGuild/GuildNotice', { x: 12, y: 170 }],
      ['ways', 'shape', { x: 12, y: 278, right: 12, h: 128, skin: 'toast' }],
      ['n3', 'PageGuild/HomeButton', { x: 24, y: 284 }],
      ['n4', 'PageGuild/HomeButton', { x: 136, y: 284 }],
      ['n5', 'PageGuild/HomeButton', { x: 248, y: 284 }],
      ['journal', 'PageGuild/HomeButton', { x: 360, y: 284 }],
      ['n6', 'PageGuild/HomeButton', { x: 472, y: 284 }],
      ['war', 'PageGuild/HomeButton', { x: 584, y: 284 }],
      ['well', 'shape', { x: 12, y: 412, right: 12, bottom: 84, skin: 'well' }],
      ['n2', 'list', { x: 20, y: 420, right: 20, bottom: 92, item: 'PageMain/chatItem', gap: 10, virtual: true }],
      ['n9', 'PageGuild/GuildChatInput', { x: 0, bottom: -8 }],
    ],
  },
  GuildTop: {
    size: [696, 150],
    children: [
      ['n0', 'loader', { fill: true, fit: 'stretch' }],
      ['n2', 'loader', { x: 14, y: 20, w: 110, h: 110 }],
      ['n8', 'text', { x: 136, y: 16, w: 270, h: 42, skin: 'title' }],
      ['n9', 'text', { x: 136, y: 62, w: 270, h: 32 }],
      ['n10', 'text', { x: 136, y: 100, w: 80, h: 32, skin: 'gold' }],
      ['people', 'shape', { x: 224, y: 102, w: 28, h: 28, skin: 'person' }],
      ['n11', 'text', { x: 258, y: 100, w: 110, h: 32 }],
      ['n14', 'component', { x: 0, y: 0, w: 410, h: 150 }],
      ['n4', 'loader', { x: 420, y: 28, w: 40, h: 40 }],
      ['n12', 'text', { x: 466, y: 28, w: 104, h: 40, skin: 'name' }],
      ['n5', 'loader', { x: 420, y: 82, w: 40, h: 40 }],
      ['n13', 'text', { x: 466, y: 82, w: 104, h: 40, skin: 'name' }],
      ['n6', 'component', { x: 414, y: 14, w: 156, h: 122 }],
      ['n7', 'PageGuild/HomeButton', { right: 10, y: 18 }],
    ],
  },
  GuildNotice: {
    size: [696, 102],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['horn', 'shape', { x: 18, center: 'y', w: 44, h: 44, skin: 'horn' }],
      ['title', 'text', { x: 78, y: 6, right: 16, bottom: 6, valign: 'middle', wrap: true }],
    ],
  },
  HomeButton: {
    kind: 'button',
    size: [112, 116],
    children: [
      ['bg', 'shape', { center: 'x', y: 0, w: 84, h: 84, skin: 'round' }],
      ['icon', 'loader', { center: 'x', y: 12, w: 60, h: 60 }],
      ['title', 'text', label],
      ['rp', 'shape', { ...redPoint, right: 12 }],
    ],
  },
  GuildSkills: {
    size: [720, 1068],
    children: [
      ['picture', 'loader', { x: 0, y: 0, w: 720, h: 560, fit: 'cover' }],
      ['n6', 'PageGuild/SkillIcon', { x: 280, y: 20 }],
      ['n7', 'PageGuild/SkillIcon', { x: 510, y: 160 }],
      ['n8', 'PageGuild/SkillIcon', { x: 430, y: 380 }],
      ['n9', 'PageGuild/SkillIcon', { x: 130, y: 380 }],
      ['n10', 'PageGuild/SkillIcon', { x: 50, y: 160 }],
      ['plate', 'shape', { center: 'x', y: 256, w: 280, h: 60, skin: 'plate' }],
      ['n14', 'text', { center: 'x', y: 256, w: 260, h: 60, skin: 'heading', align: 'center' }],
      ['n5', 'AppPreload/Button', { right: 16, y: 16, w: 140, h: 56, skin: 'buttonBlue' }],
      ['well', 'shape', { x: 12, y: 570, right: 12, bottom: 122, skin: 'well' }],
      ['n15', 'text', { x: 36, y: 580, w: 320, h: 36, skin: 'heading' }],
      ['n11', 'list', { x: 36, y: 624, w: 340, h: 300, item: 'PageGuild/SkillLine', gap: 14 }],
      ['n16', 'text', { x: 400, y: 580, w: 290, h: 36, skin: 'heading' }],
      ['n55', 'list', { x: 400, y: 624, w: 300, h: 70, item: 'AppPreload/TxtNode', gap: 4 }],
      ['n12', 'list', { x: 390, y: 700, w: 310, h: 150, item: 'PageGuild/SkillCost', flow: 'right', align: 'center' }],
      ['n13', 'AppPreload/Button', { x: 420, y: 860, w: 250, h: 66 }],
      ['n56', 'list', { x: 12, bottom: 6, right: 12, h: 108, item: 'PageGuild/ClassTab', flow: 'right', gap: 4, virtual: true }],
    ],
  },
  SkillIcon: {
    size: [160, 164],
    children: [
      ['n1', 'shape', { center: 'x', y: -20, w: 150, h: 150, skin: 'glow' }],
      ['bg', 'shape', { center: 'x', y: 4, w: 102, h: 102, skin: 'round' }],
      ['n3', 'loader', { center: 'x', y: 19, w: 72, h: 72 }],
      ['n2', 'shape', { x: 19, y: 108, w: 122, h: 54, skin: 'label' }],
      ['n5', 'text', { x: 0, y: 108, right: 0, h: 28, skin: 'name', align: 'center' }],
      ['n4', 'text', { x: 0, y: 134, right: 0, h: 26, skin: 'gold', size: 18, align: 'center' }],
    ],
  },
  SkillLine: {
    size: [340, 44],
    children: [
      ['icon', 'loader', { x: 0, y: 4, w: 36, h: 36 }],
      ['txt', 'rich', { x: 46, y: 0, right: 0, h: 44, size: 22 }],
    ],
  },
  SkillCost: {
    size: [152, 144],
    children: [
      ['icon', 'CommonCom/ItemIconCom', { center: 'x', y: 2 }],
      ['Txt', 'rich', { x: 1, y: 112, w: 150, h: 28, size: 18, align: 'center' }],
    ],
  },
  ClassTab: {
    size: [136, 108],
    children: [
      ['bg', 'shape', { fill: true, skin: 'tab' }],
      ['n1', 'loader', { center: 'x', y: 10, w: 60, h: 60 }],
      ['n3', 'text', { ...label, bottom: 6 }],
      ['n2', 'shape', redPoint],
    ],
    controllers: [['state', 'plain', 'chosen']],
    gears: [{ on: 'state', page: 1, child: 'bg', set: { skin: 'tabChosen' } }],
  },
  GuildAssGods: {
    size: [720, 1068],
    children: [
      ['top', 'shape', { x: 12, y: 150, right: 12, h: 150, skin: 'row' }],
      ['helper', 'CommonCom/ItemIconCom', { x: 34, y: 172 }],
      ['title', 'text', { x: 160, y: 172, w: 320, h: 36, skin: 'heading' }],
      ['about', 'text', { x: 160, y: 212, w: 320, h: 68, skin: 'soft', wrap: true }],
      ['manage', 'AppPreload/Button', { right: 30, y: 192, w: 190, h: 66, skin: 'buttonBlue' }],
      ['well', 'shape', { x: 12, y: 314, right: 12, bottom: 6, skin: 'well' }],
      ['heading', 'text', { x: 40, y: 326, right: 40, h: 40, skin: 'heading', align: 'center' }],
      ['list', 'list', { x: 45, y: 382, w: 630, bottom: 20, item: 'CommonCom/ItemIconCom', columns: 5, gap: 25 }],
      ['empty', 'text', { x: 60, y: 600, w: 600, h: 40, skin: 'soft', align: 'center' }],
    ],
  },
} as const satisfies Components;
