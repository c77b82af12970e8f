/*
 * Lays out the screens of a contest between guilds: the registration with its troops, the search
 * for an opponent, the knockout bracket, and the windows for reports, rewards, schedule and troop
 * order. It is all data: a component lists its children with their boxes and skins, and names
 * other components by strings such as 'PageGVG/GodSlot'. The bare imports load AppPreload and
 * CommonCom, whose components are named in the same way. State is held in controllers, and gears
 * hide children or change their skins on given pages, so one change of page can move several
 * children together. Small helpers above the definition supply boxes that recur.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, listSheet, titled } from './parts';
import { dialogWell, frame, itemRow, oneButton, sheet, spot, unseen } from './places';

/** A line of the bracket that comes up at `low` and goes on at `high`; it is golden for who has won. */
const bend = (low: number, high: number) => {
  // The distance between the two uprights plus the 6 that an upright is thick: bend(0, 86) gives
  // 92, and the right upright, from 86 to 92, ends at the edge. The absolute value lets the ends
  // come in either order, so bend(86, 0) is the mirror image with the same width. The crossbar
  // starts at x 0, so the smaller of low and high must be 0, or the bar and the box would no
  // longer fit the uprights. In height the parts meet without a gap: the upper upright covers 0 to
  // 44, the bar 42 to 48 and the lower upright 44 to 90.
  const width = Math.abs(high - low) + 6;
  return {
    size: [width, 90],
    opaque: false,
    children: [
      ['n0', 'shape', { x: low, y: 44, w: 6, h: 46, skin: 'goldLine' }],
      ['n1', 'shape', { x: 0, y: 42, w: width, h: 6, skin: 'goldLine' }],
      ['n2', 'shape', { x: high, y: 0, w: 6, h: 44, skin: 'goldLine' }],
    ],
    controllers: [['fighting', 'won', 'fights']],
    gears: [{ on: 'fighting', page: 1, child: ['n0', 'n1', 'n2'], set: { skin: 'line' } }],
  } as const;
};
/**
 * The box of a row of heroes within a troop. Five GodSlots of 98 with no gap make up the 490, and
 * the height of 100 is that of a slot, so a change to GodSlot's size has to be carried over here.
 * The callers leave just enough room: at x 146 the row ends at 636 in a card 644 wide, and in
 * TeamChild_2 it ends at y 152, above the buttons at 158. The row takes no touches itself. With as
 * const, the flow and the item path keep their literal types instead of widening to string.
 */
const gods = (x: number, y: number) => ({ x, y, w: 490, h: 100, item: 'PageGVG/GodSlot', flow: 'right', gap: 0, touchable: false }) as const;
/**
 * The box of the small buttons on TeamChild_1 and TeamChild_2. On TeamChild_2 they stand at x 188,
 * 330 and 472, a step of 142, which leaves 12 between buttons of 130; a greater width here has to
 * go with a greater step. The fight button spreads this box and then sets w to 160, so it ends at
 * 632 in the card of 644. The order matters there: in an object literal the later key wins, so a w
 * written before the spread would be put back to 130.
 */
const smallButton = (x: number, y: number) => ({ x, y, w: 130, h: 52 }) as const;
/**
 * The skin of the dark backs on the two pages that are not opaque, Main_Page_0 and Main_Page_2,
 * kept in one place so that the four shapes change together. It holds no position, and the users
 * spread it after their box. As it comes last there, its skin would win over a skin written
 * earlier in the same literal.
 */
const shade = { skin: 'toast' } as const;

/**
 * Gears name pages by index, so a page name put in the middle of a controller shifts the gears
 * after it. Several measures depend on one another. In Main_Page_2, n7 is 156 wide at x 24, so its
 * middle is 102, where the upright of n3 in Lines stands, from 99 to 105; the other upright, at 99
 * + 86, has its middle at 188, which is that of n5 at x 110. In MainDownCom, five rows of 72 fill
 * the 360 of n1, and n3 at 14 + 2 * 72 = 158 lies behind the third row, the middle one.
 */
export const PageGVG = definePackage('PageGVG', '3fx5oujo', {
  /** The guild's registration and its troops. */
  Main_Page_0: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['head', 'shape', { x: 16, y: 104, w: 688, h: 150, ...shade }],
      ['medal', 'loader', { x: 28, y: 120, w: 116, h: 116 }],
      ['guild', 'text', { x: 156, y: 112, w: 280, h: 42, skin: 'title' }],
      ['n22', 'CommonCom/ServerLabelCom', { x: 444, y: 118 }],
      ['n6', 'loader', { x: 156, y: 158, w: 40, h: 40 }],
      ['n31', 'text', { x: 202, y: 160, w: 170, h: 36, skin: 'soft' }],
      ['n24', 'text', { x: 380, y: 160, w: 180, h: 36, skin: 'heading' }],
      ['n32', 'text', { x: 380, y: 160, w: 180, h: 36, skin: 'heading' }],
      ['n5', 'text', { x: 156, y: 206, w: 90, h: 36, skin: 'soft' }],
      ['n26', 'text', { x: 250, y: 206, w: 90, h: 36, skin: 'gold' }],
      ['n8', 'loader', { x: 400, y: 204, w: 40, h: 40 }],
      ['n9', 'text', { x: 444, y: 206, w: 90, h: 36, skin: 'gold' }],
      ['n4', 'loader', { right: 30, y: 122, w: 112, h: 112 }],
      ...alike('PageGVG/ButtonIcon', ['n13', 'n14', 'n15', 'n16', 'n17'], { x: 24, y: 266 }, [136, 0]),
      ['well', 'shape', { x: 16, y: 390, w: 688, bottom: 268, skin: 'well' }],
      ['n18', 'CommonCom/PowerCom', { x: 28, y: 400, w: 220, h: 42 }],
      ['n30', 'rich', { x: 280, y: 400, w: 408, h: 42, align: 'right', valign: 'middle' }],
      ['n19', 'list', { x: 26, y: 452, w: 668, bottom: 278, item: 'PageGVG/TeamChild_0', gap: 8, virtual: true }],
      ['n34', 'loader', { center: 'x', y: 580, w: 160, h: 160 }],
      ['n35', 'text', { x: 60, y: 760, w: 600, h: 40, skin: 'soft', align: 'center' }],
      ['n36', 'group'],
      ['n25', 'shape', { x: 150, bottom: 214, w: 420, h: 44, group: 'n36', ...shade }],
      ['n29', 'rich', { x: 150, bottom: 214, w: 420, h: 44, align: 'center', valign: 'middle', group: 'n36' }],
      ['n20', 'AppPreload/Button', { x: 20, bottom: 136, w: 210, h: 66 }],
      ['n2', 'AppPreload/Button', { x: 240, bottom: 136, w: 210, h: 66 }],
      ['n21', 'AppPreload/Button', { right: 20, bottom: 136, w: 240, h: 66 }],
      ['layer', 'component', spot(317, 89)], // half of the way to the banner: for its effect it counts twice
    ],
    controllers: [
      ['rankType', 'none', 'ranked'],
      ['hasTroop', 'none', 'some'],
      ['btnType', 'noTroops', 'member', 'officer'],
    ],
    gears: [
      { on: 'rankType', page: 0, child: 'n24', set: { visible: false } },
      { on: 'rankType', page: 1, child: 'n32', set: { visible: false } },
      { on: 'hasTroop', page: 0, child: 'n19', set: { visible: false } },
      { on: 'hasTroop', page: 1, child: ['n34', 'n35'], set: { visible: false } },
      { on: 'btnType', page: 0, child: 'n2', set: { visible: false } },
    ],
  },
  ButtonIcon: {
    kind: 'button',
    size: [128, 112],
    children: [
      ['back', 'shape', { center: 'x', y: 0, w: 80, h: 80, skin: 'round' }],
      ['icon', 'loader', { center: 'x', y: 10, w: 60, h: 60, skin: 'bare' }],
      ['title', 'text', { x: 0, y: 82, w: 128, h: 28, skin: 'iconName', align: 'center' }],
      ['rp', 'shape', { right: 20, y: 0, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
  },
  GodSlot: { size: [98, 100], children: [['god', 'CommonCom/ItemIconCom', { x: 0, y: 2, scale: 0.89 }]] },
  /** A troop with its owner. */
  TeamChild_0: {
    size: [668, 162],
    children: [
      ['back', 'shape', { fill: true, skin: 'row' }],
      ['number', 'text', { x: 6, y: 44, w: 40, h: 50, skin: 'title', align: 'center' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 52, y: 14 }],
      ['office', 'loader', { x: 164, y: 10, w: 36, h: 36, skin: 'bare', leads: 'name' }],
      ['name', 'text', { x: 204, y: 8, w: 230, h: 40, skin: 'name' }],
      ['power', 'CommonCom/PowerCom', { right: 12, y: 6, w: 190 }],
      ['gods', 'list', gods(166, 54)],
      ['plate', 'shape', { x: 10, y: 122, w: 150, h: 34, skin: 'label' }],
      ['status', 'text', { x: 10, y: 122, w: 150, h: 34, align: 'center' }],
    ],
  },
  /** A troop by its number. */
  TeamChild_1: {
    size: [644, 112],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'text', { x: 48, y: 30, w: 50, h: 50, skin: 'title', align: 'center' }], // number
      ['n2', 'list', gods(146, 6)],
      ['n3', 'AppPreload/Button', smallButton(10, 30)], // edit
    ],
    controllers: [['type', 'short', 'preview', 'own']],
    gears: [
      { on: 'type', page: [0, 1], child: 'n3', set: { visible: false } },
      { on: 'type', page: 2, child: 'n1', set: { visible: false } },
    ],
  },
  /** A troop that officers send in, hide and move. */
  TeamChild_2: {
    size: [644, 218],
    children: [
      ['back', 'shape', { fill: true, skin: 'row' }],
      ['number', 'text', { x: 50, y: 150, w: 40, h: 50, skin: 'title', align: 'center' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 24, y: 30 }],
      ['office', 'loader', { x: 164, y: 10, w: 36, h: 36, skin: 'bare', leads: 'name' }],
      ['name', 'text', { x: 204, y: 8, w: 220, h: 40, skin: 'name' }],
      ['power', 'CommonCom/PowerCom', { right: 12, y: 6, w: 190 }],
      ['gods', 'list', gods(146, 52)],
      ['fight', 'AppPreload/Button', { ...smallButton(472, 158), w: 160 }],
      ['hide', 'AppPreload/Button', smallButton(330, 158)],
      ['move', 'AppPreload/Button', smallButton(188, 158)],
    ],
  },

  /** Finds the guild's opponent, and challenges it. */
  Main_Page_1: {
    size: [720, 1100],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n5', 'PageGVG/MainDownCom', { x: 30, y: 564 }],
      ['well', 'shape', { x: 30, y: 96, right: 30, h: 400, skin: 'well' }],
      ['n2', 'list', { x: 38, y: 230, w: 644, h: 258, item: 'PageGVG/TeamChild_1', gap: 4 }],
      ...alike('shape', ['n11', 'n6'], unseen),
      ['n3', 'PageGVG/GVGGuildCom', { x: 38, y: 102 }],
      ['n13', 'CommonCom/GVGRichButton', { right: 66, bottom: 36 }],
      ['n8', 'loader', { center: 'x', y: 498, w: 64, h: 64 }],
      ['n7', 'loader', { center: 'x', y: 270, w: 130, h: 130 }],
      ['n12', 'text', { x: 60, y: 410, w: 600, h: 40, skin: 'soft', align: 'center' }],
      ['n1', 'CommonCom/GVGRichButton', { x: 66, bottom: 36 }],
    ],
    controllers: [['hasTroop', 'none', 'some']],
    gears: [
      { on: 'hasTroop', page: 0, child: 'n2', set: { visible: false } },
      { on: 'hasTroop', page: 1, child: ['n7', 'n12'], set: { visible: false } },
    ],
  },
  /** Rolls through the guilds that may be met, and shows the one that is. */
  MainDownCom: {
    size: [660, 416],
    children: [
      ['well', 'shape', { fill: true, skin: 'well' }],
      ['n0', 'loader', { fill: true, skin: 'bare' }],
      ['n3', 'shape', { x: 60, y: 158, w: 540, h: 72, skin: 'rowOwn', visible: false }],
      ['n1', 'list', { x: 120, y: 14, w: 420, h: 360, item: 'PageGVG/RollChild', gap: 0, touchable: false, virtual: true }],
      ['n6', 'text', { x: 30, y: 376, w: 600, h: 34, skin: 'soft', align: 'center' }],
      ['n2', 'shape', unseen],
      ['n4', 'PageGVG/GVGGuildCom', { x: 8, y: 6 }],
      ['n5', 'list', { x: 8, y: 134, w: 644, h: 276, item: 'PageGVG/TeamChild_1', gap: 0 }],
    ],
    controllers: [['state', 'rolling', 'found']],
    gears: [
      { on: 'state', page: 0, child: ['n4', 'n5'], set: { visible: false } },
      { on: 'state', page: 1, child: 'n1', set: { visible: false } },
    ],
  },
  RollChild: {
    size: [420, 72],
    children: [
      ['n0', 'loader', { x: 70, y: 8, w: 56, h: 56, skin: 'bare' }],
      ['n1', 'text', { x: 140, y: 0, w: 260, h: 72, skin: 'name' }],
      ['n2', 'text', { fill: true, skin: 'soft', size: 30, align: 'center', text: '?' }], // unknown
    ],
    controllers: [['state', 'empty', 'guild']],
    gears: [{ on: 'state', page: 1, child: 'n2', set: { visible: false } }],
  },
  /** A guild with its rank and cheers; the own one with the player's vitality. */
  GVGGuildCom: {
    size: [644, 122],
    children: [
      ['n0', 'shape', { fill: true, skin: 'rowOwn' }],
      ['n1', 'loader', { x: 12, y: 12, w: 98, h: 98 }], // medal
      ['n2', 'text', { x: 122, y: 12, w: 250, h: 44, skin: 'heading' }], // name
      ['n3', 'button', { x: 364, y: 8, w: 52, h: 52, skin: 'help', text: 'i' }], // info
      ['n4', 'CommonCom/ServerLabelCom', { x: 122, y: 74, w: 80 }], // server
      ['n5', 'text', { x: 212, y: 70, w: 76, h: 38, skin: 'soft' }], // rank label
      ['n6', 'text', { x: 290, y: 70, w: 56, h: 38, skin: 'gold' }], // rank
      ['n7', 'loader', { x: 350, y: 70, w: 38, h: 38 }], // cheer icon
      ['n14', 'text', { x: 394, y: 70, w: 70, h: 38, skin: 'gold' }], // cheers
      ['n8', 'loader', { x: 484, y: 12, w: 52, h: 52 }], // vita icon
      ['n9', 'rich', { x: 542, y: 18, w: 90, h: 40, valign: 'middle' }], // vita
      ['n10', 'text', { x: 484, y: 70, w: 140, h: 38, skin: 'soft', align: 'center' }], // vita time
      ...alike('shape', ['n11', 'n12', 'n13', 'n15'], unseen),
    ],
    controllers: [
      ['self', 'other', 'own'],
      ['color', '0', '1'],
    ],
    gears: [{ on: 'self', page: 0, child: ['n8', 'n9', 'n10'], set: { visible: false } }],
  },

  /** One tab of the knockout: four slots, two, and the winner. */
  Main_Page_2: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n17', 'shape', { x: 16, y: 104, w: 688, h: 96, ...shade }],
      ['n16', 'shape', { x: 16, y: 290, right: 16, h: 840, ...shade }],
      ['n0', 'loader', { x: 30, y: 110, w: 84, h: 84 }],
      ['n1', 'list', { x: 16, y: 214, w: 688, h: 66, item: 'PageGVG/ButtonTag', flow: 'right', gap: 6, align: 'center' }],
      ['n2', 'text', { x: 126, y: 128, w: 230, h: 48, skin: 'title' }], // period
      ['n3', 'PageGVG/Lines', { x: 0, y: 520 }],
      ['n4', 'PageGVG/GuildCom', { x: 282, y: 330 }],
      ...alike('PageGVG/GuildCom', ['n5', 'n6'], { x: 110, y: 610 }, [344, 0]),
      ...alike('PageGVG/GuildCom', ['n7', 'n8', 'n9', 'n10'], { x: 24, y: 900 }, [172, 0]),
      ['n11', 'PageGVG/FightStateCom', { x: 258, y: 536 }],
      ...alike('PageGVG/FightStateCom', ['n12', 'n13'], { x: 86, y: 820 }, [344, 0]),
      ['n14', 'group'],
      ['n15', 'rich', { x: 360, y: 130, w: 328, h: 44, align: 'right', valign: 'middle', group: 'n14' }],
      ['cup', 'shape', { x: 332, y: 294, w: 56, h: 56, skin: 'crown', touchable: false }],
    ],
    controllers: [['type', 'groups', 'final']],
    gears: [{ on: 'type', page: 0, child: 'cup', set: { visible: false } }],
  },
  /** The ways of the winners; slots 0 to 5 take n3, n4, n5, n6, n1 and n2. */
  Lines: {
    size: [720, 380],
    opaque: false,
    children: [
      ['n1', 'PageGVG/WideLineRight', { x: 185, y: 0 }],
      ['n2', 'PageGVG/WideLineLeft', { x: 357, y: 0 }],
      ['n3', 'PageGVG/LineRight', { x: 99, y: 286 }],
      ['n4', 'PageGVG/LineLeft', { x: 185, y: 286 }],
      ['n5', 'PageGVG/LineRight', { x: 443, y: 286 }],
      ['n6', 'PageGVG/LineLeft', { x: 529, y: 286 }],
    ],
  },
  LineRight: bend(0, 86),
  LineLeft: bend(86, 0),
  WideLineRight: bend(0, 172),
  WideLineLeft: bend(172, 0),
  /** A guild on its slot. */
  GuildCom: {
    size: [156, 192],
    opaque: false,
    children: [
      ['n0', 'button', { fill: true, skin: 'card' }],
      ...alike('shape', ['n1', 'n4'], unseen),
      ['n2', 'loader', { x: 28, y: 14, w: 100, h: 100, touchable: false }],
      ['n3', 'shape', { right: 4, y: 4, w: 36, h: 36, skin: 'tick', touchable: false }], // won
      ['n5', 'text', { x: 8, y: 50, w: 140, h: 90, align: 'center', valign: 'middle', wrap: true, touchable: false }],
      ['n6', 'CommonCom/ServerLabelCom', { center: 'x', y: 118, touchable: false }],
      ['n7', 'text', { x: 4, y: 152, w: 148, h: 30, skin: 'iconName', align: 'center', touchable: false }],
      ['lost', 'shape', { fill: true, skin: 'iconShade', touchable: false }],
    ],
    controllers: [
      ['has', 'none', 'guild'],
      ['state', 'open', 'won', 'lost'],
      ['type', '0', '1'],
    ],
    gears: [
      { on: 'has', page: 0, child: ['n2', 'n6', 'n7'], set: { visible: false } },
      { on: 'has', page: 1, child: 'n5', set: { visible: false } },
      { on: 'state', page: [0, 2], child: 'n3', set: { visible: false } },
      { on: 'state', page: [0, 1], child: 'lost', set: { visible: false } },
    ],
  },
  FightStateCom: {
    kind: 'button',
    size: [204, 56],
    children: [
      ['n0', 'shape', { fill: true, skin: 'card' }],
      ...alike('shape', ['n1', 'n2', 'n3'], unseen),
      ['n4', 'rich', { fill: true, size: 19, skin: 'name', align: 'center', valign: 'middle' }],
    ],
    controllers: [['state', 'none', 'waiting', 'fighting', 'ended']],
    gears: [
      { on: 'state', page: 0, child: ['n0', 'n4'], set: { visible: false } },
      { on: 'state', page: 1, child: 'n0', set: { skin: 'toast' } },
      { on: 'state', page: 3, child: 'n0', set: { skin: 'buttonBlue' } },
    ],
  },
  ButtonTag: {
    size: [132, 62],
    children: titled('n0', 'n1', 'tab'),
    controllers: [['select', 'up', 'down']],
    gears: [{ on: 'select', page: 1, child: 'n0', set: { skin: 'tabChosen' } }],
  },

  // Windows

  GVGFightRcdWindow: {
    size: [720, 1060],
    children: listSheet('n2', 'n1', 'PageGVG/DetailChild'),
  },
  ReportGuild: {
    size: [200, 170],
    children: [
      ['medal', 'loader', { center: 'x', y: 6, w: 90, h: 90, skin: 'bare' }],
      ['name', 'text', { x: 0, y: 100, w: 200, h: 32, skin: 'name', align: 'center' }],
      ['server', 'CommonCom/ServerLabelCom', { center: 'x', y: 136 }],
    ],
  },
  /** Two guilds, and what came of it. */
  DetailChild: {
    size: [644, 190],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'PageGVG/ReportGuild', { x: 10, y: 10 }],
      ['n2', 'PageGVG/ReportGuild', { right: 10, y: 10 }],
      ['n3', 'rich', { center: 'x', y: 82, w: 220, h: 36, align: 'center', valign: 'middle' }], // score
      ['n4', 'AppPreload/Button', { center: 'x', y: 122, w: 180, h: 56 }], // detail
      ['n13', 'text', { y: 70, w: 200, h: 40, skin: 'soft', align: 'center' }],
      ...alike('shape', ['n14', 'n6', 'n7', 'n8', 'n9', 'n10'], unseen),
      ['n5', 'shape', { center: 'x', y: 14, w: 60, h: 60, skin: 'swords' }],
      ['n11', 'loader', { x: 190, y: 10, w: 70, h: 70, skin: 'bare' }],
      ['n12', 'loader', { right: 190, y: 10, w: 70, h: 70, skin: 'bare' }],
    ],
    controllers: [
      ['over', 'waiting', 'played'],
      ['win', 'open', 'left', 'right'],
    ],
    gears: [
      { on: 'over', page: 0, child: 'n4', set: { visible: false } },
      { on: 'over', page: 1, child: 'n13', set: { visible: false } },
      { on: 'win', page: 0, child: ['n11', 'n12'], set: { visible: false } },
    ],
  },
  FightDetailWindow: {
    size: [720, 1100],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'PageGVG/DetailChild', { x: 38, y: 100 }],
      ...alike('rich', ['n23', 'n24'], { x: 38, y: 296, w: 260, h: 32, align: 'center' }, [384, 0]),
      ...alike('rich', ['n25', 'n26'], { x: 38, y: 330, w: 260, h: 32, align: 'center' }, [384, 0]),
      ['n3', 'shape', { x: 30, y: 372, right: 30, bottom: 30, skin: 'well' }],
      ['n1', 'list', { x: 38, y: 380, right: 38, bottom: 38, item: 'PageGVG/DuelChild', gap: 8, virtual: true }],
    ],
  },
  Duellist: {
    size: [210, 200],
    opaque: false,
    children: [
      ['head', 'CommonCom/RoleHeadCom', { center: 'x', y: 14 }],
      ['office', 'loader', { x: 6, y: 14, w: 36, h: 36, skin: 'bare' }],
      ['name', 'text', { x: 0, y: 118, w: 210, h: 32, skin: 'name', align: 'center' }],
      ['power', 'CommonCom/PowerCom', { center: 'x', y: 150, w: 180 }],
    ],
  },
  DuelChild: {
    size: [644, 204],
    children: [
      ['back', 'shape', { fill: true, skin: 'row' }],
      ['left', 'PageGVG/Duellist', { x: 4, y: 0 }],
      ['right', 'PageGVG/Duellist', { right: 4, y: 0 }],
      ['leftWon', 'shape', { x: 176, y: 20, w: 56, h: 56, skin: 'crown' }],
      ['rightWon', 'shape', { right: 176, y: 20, w: 56, h: 56, skin: 'crown' }],
      ['swords', 'shape', { center: 'x', y: 18, w: 60, h: 60, skin: 'swords' }],
      ['time', 'rich', { center: 'x', y: 88, w: 220, h: 32, size: 20, align: 'center' }],
      ['finished', 'text', { center: 'x', y: 88, w: 220, h: 32, size: 20, align: 'center' }],
      ['replay', 'AppPreload/Button', { center: 'x', y: 132, w: 170, h: 56 }],
    ],
    controllers: [
      ['win', 'open', 'left', 'right'],
      ['over', 'playing', 'over'],
    ],
    gears: [
      { on: 'win', page: [0, 2], child: 'leftWon', set: { visible: false } },
      { on: 'win', page: [0, 1], child: 'rightWon', set: { visible: false } },
      { on: 'over', page: 0, child: 'replay', set: { visible: false } },
      { on: 'over', page: 0, child: 'finished', set: { visible: false } },
      { on: 'over', page: 1, child: 'time', set: { visible: false } },
    ],
  },
  GVGRwdWindow: {
    size: [720, 1080],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'shape', { x: 30, y: 96, right: 30, bottom: 216, skin: 'well' }],
      ['n3', 'shape', { x: 30, y: 100, right: 30, h: 40, skin: 'label' }],
      ['n4', 'text', { x: 40, y: 100, w: 180, h: 40, skin: 'heading', align: 'center' }],
      ['n6', 'text', { x: 240, y: 100, w: 430, h: 40, skin: 'heading', align: 'center' }],
      ['n7', 'text', { x: 40, bottom: 166, w: 200, h: 40, skin: 'heading' }],
      ['n8', 'PageGVG/RwdChild', { x: 38, bottom: 36 }],
      ['n9', 'text', { right: 40, bottom: 166, w: 430, h: 40, skin: 'soft', align: 'right' }],
      ['n1', 'list', { x: 38, y: 148, right: 38, bottom: 224, item: 'PageGVG/RwdChild', gap: 8 }],
    ],
  },
  RwdChild: {
    size: [644, 122],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'loader', { x: 50, y: 16, w: 90, h: 90, skin: 'bare' }], // medal
      ['n2', 'text', { x: 10, y: 0, w: 170, h: 122, skin: 'heading', align: 'center' }],
      ['n3', 'list', { x: 190, y: 8, w: 440, h: 108, ...itemRow, item: 'PageGVG/RwdCell' }],
      ...alike('shape', ['n4', 'n5'], unseen),
      ['n6', 'text', { x: 10, y: 0, w: 170, h: 122, skin: 'soft', align: 'center' }],
    ],
    controllers: [['index', 'none', 'first', 'second', 'third', 'fourth', 'other']],
    gears: [
      { on: 'index', page: [1, 2, 3, 4], child: 'n0', set: { skin: 'rowOwn' } },
      { on: 'index', page: [1, 2, 3, 4], child: 'n2', set: { visible: false } },
      { on: 'index', page: [1, 2, 3, 4, 5], child: 'n6', set: { visible: false } },
    ],
  },
  RwdCell: {
    size: [108, 108],
    children: [
      ['item', 'CommonCom/ItemIconCom', { center: 'both' }],
      ['frame', 'CommonCom/FrameCom', { x: 0, y: 0, scale: 0.9 }],
    ],
  },
  GVGScheduleWindow: {
    size: [720, 840],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'shape', sheet],
      ['n1', 'list', { x: 38, y: 104, right: 38, bottom: 38, item: 'PageGVG/ScheduleChild', gap: 8 }],
    ],
  },
  ScheduleChild: {
    size: [644, 130],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['picture', 'loader', { fill: true, fit: 'cover', skin: 'bare' }],
      ['n1', 'loader', { x: 20, y: 20, w: 90, h: 90, skin: 'bare' }],
      ['n2', 'text', { x: 130, y: 20, w: 490, h: 40, skin: 'heading' }],
      ['n4', 'rich', { x: 130, y: 64, w: 490, h: 44, valign: 'middle' }],
      ['now', 'shape', { fill: true, skin: 'selected', visible: false }],
    ],
  },
  /** The guild's troops in the order in which they fight. */
  GVGTeamWindow: {
    size: [720, 1080],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'shape', { x: 30, y: 96, right: 30, bottom: 120, skin: 'well' }],
      ['n3', 'shape', unseen],
      ['n4', 'rich', { x: 46, y: 100, w: 620, h: 40, valign: 'middle' }],
      ['n7', 'text', { x: 60, y: 460, w: 600, h: 60, skin: 'soft', align: 'center' }], // empty
      ['n6', 'AppPreload/Button', oneButton],
      ['n1', 'list', { x: 38, y: 146, right: 38, bottom: 128, item: 'PageGVG/TeamChild_2', gap: 8, virtual: true }],
    ],
    controllers: [['btnType', '0', '1']],
  },
  GVGTeamDialog: { size: [720, 500], children: listSheet('n2', 'n1', 'PageGVG/TeamChild_1') },
  TMPreviewWindow: { size: [720, 740], children: listSheet('n2', 'n1', 'PageGVG/TeamChild_1') },
  ButtonTeam: {
    size: [580, 62],
    children: titled('n0', 'n1'),
    controllers: [['color', 'chosen', 'other']],
    gears: [{ on: 'color', page: 1, child: 'n0', set: { skin: 'buttonBlue' } }],
  },
  ChangeTmWindow: {
    size: [720, 620],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n5', 'shape', dialogWell],
      ['n2', 'list', { x: 70, y: 116, w: 580, h: 366, item: 'PageGVG/ButtonTeam', gap: 12 }],
      ['n4', 'text', { x: 40, bottom: 50, w: 640, h: 44, skin: 'soft', align: 'center' }],
    ],
  },
});

/**
 * Adds an entry to an interface that the other package files extend too. TypeScript joins these
 * declarations into one as long as the module path resolves to the file that declares
 * definePackage. It has no effect at run time: the package comes into being when the module is
 * loaded and the definePackage call above runs, so this declaration alone does not replace an
 * import.
 */
declare module '../../platform/kit/package' {
  // The name has to stay Packages, since declarations merge by name; under another name this would
  // be a new interface that knows nothing of the rest.
  interface Packages {
    /**
     * The key is the same name that stands before the slash in the component strings, as in
     * 'PageGVG/DuelChild', and that is passed to definePackage. A new name for the package
     * therefore has to be carried through all three, and the strings in the layouts are not
     * renamed along with the constant.
     */
    PageGVG: typeof PageGVG;
  }
}
