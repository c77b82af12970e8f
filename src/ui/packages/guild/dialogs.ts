/*
 * Lays out guild windows, 720 wide, and the rows, buttons and boxes they are built from, which
 * refer to each other by strings such as 'PageGuild/LentRow'. Row widths follow their lists: a
 * list 26 from both sides leaves 668, the width of LentRow, and five medals of 120 with four gaps
 * of 5 fill 620. TextBox ties its parts to its edges, so GuildSettings can enlarge it to 632 by
 * 150. LentRow serves two dialogs and starts with its button and tick hidden; no gear here shows
 * them, so the code that fills a row has to.
 */
import type { Components } from '../../../platform/kit/package';
import { dialogWell, frame, leftButton, oneButton, redPoint, rewardRow, rightButton, rowButton, sheet } from '../places';

/**
 * Horizontal placement for a centred line of text in a window 720 wide: 60 on the left, 600 of
 * text, 60 left over on the right. The align value centres the words inside that box; it does not
 * move the box, so a window of another width would need other numbers. Each user adds a height and
 * either y or bottom, depending on which edge the line should follow, and may add a skin or size
 * after the spread. With as const, 'center' keeps its literal type; otherwise it would widen to
 * string before reaching the table that is checked against Components.
 */
const centred = { x: 60, w: 600, align: 'center' } as const;
/**
 * Row of column captions above the member list in GuildDetail; each caption adds its own x and w.
 * It ends at 268 + 36 = 304, which leaves 8 before the list at y 312. The x values follow the
 * cells of MemberRow plus the list's own x of 26: job stands at 244 in the row, so its caption is
 * at 270, and swords at 358, so the next is at 384. Moving the list or those cells means moving
 * the captions by hand, because nothing links them. The last caption also sets align 'center',
 * since the state text below it is centred.
 */
const column = { y: 268, h: 36, skin: 'soft' } as const;

/** The dialogs of a guild. */
export const guildDialogs = {
  /** Founds a guild, or renames it. */
  CreatGuild: {
    size: [720, 360],
    children: [
      ['n25', 'AppPreload/DialogDiCom', frame],
      ['input', 'PageGuild/TextBox', { x: 70, y: 130 }],
      ['cost_bt', 'PageGuild/CostButton', oneButton],
    ],
  },
  TextBox: {
    size: [580, 70],
    children: [
      ['bg', 'shape', { fill: true, skin: 'input' }],
      ['text', 'input', { x: 20, y: 14, right: 20, bottom: 14, size: 24, wrap: true }],
      ['prompt', 'text', { x: 20, y: 14, right: 20, h: 40, skin: 'soft', size: 24, touchable: false }],
    ],
  },
  CostButton: {
    kind: 'button',
    size: [306, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['icon', 'loader', { x: 20, y: 13, w: 40, h: 40 }],
      ['cost', 'text', { x: 64, y: 0, w: 76, h: 66, skin: 'buttonText' }],
      ['font', 'text', { x: 140, y: 0, right: 14, h: 66, skin: 'buttonText', align: 'center' }],
    ],
  },
  GuildSettings: {
    size: [720, 940],
    children: [
      ['n25', 'AppPreload/DialogDiCom', frame],
      ['noticeTitle', 'text', { x: 50, y: 96, w: 600, h: 36, skin: 'heading' }],
      ['input', 'PageGuild/TextBox', { x: 44, y: 138, w: 632, h: 150 }],
      ['select_1', 'PageGuild/Choice', { x: 50, y: 310 }],
      ['select_2', 'PageGuild/Choice', { x: 370, y: 310 }],
      ['medalTitle', 'text', { x: 50, y: 390, w: 600, h: 36, skin: 'heading' }],
      ['well', 'shape', { x: 40, y: 432, right: 40, bottom: 122, skin: 'well' }],
      ['medal_list', 'list', { x: 50, y: 444, w: 620, bottom: 130, item: 'PageGuild/Medal', columns: 5, gap: 5 }],
      ['cost_bt', 'AppPreload/Button', oneButton],
    ],
  },
  Choice: {
    size: [300, 56],
    children: [
      ['ring', 'shape', { x: 0, y: 6, w: 44, h: 44, skin: 'radio' }],
      ['dot', 'shape', { x: 10, y: 16, w: 24, h: 24, skin: 'radioDot' }],
      ['text', 'text', { x: 56, y: 0, right: 0, h: 56, size: 22 }],
    ],
  },
  Medal: {
    size: [120, 178],
    children: [
      ['medal', 'loader', { x: 10, y: 6, w: 100, h: 100 }],
      ['select', 'shape', { x: 4, y: 0, w: 112, h: 112, skin: 'selected' }],
      ['tip', 'rich', { x: 0, y: 112, w: 120, h: 66, size: 18, align: 'center', wrap: true }],
    ],
  },
  GuildDetail: {
    size: [720, 1090],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['badge', 'loader', { x: 30, y: 112, w: 120, h: 120 }],
      ['name', 'text', { x: 156, y: 106, w: 200, h: 42, skin: 'title' }],
      ['leader', 'text', { x: 156, y: 152, w: 200, h: 32 }],
      ['power', 'CommonCom/PowerCom', { x: 156, y: 194, w: 190 }],
      ['n11', 'PageGuild/HomeButton', { x: 360, y: 116 }],
      ['n12', 'PageGuild/HomeButton', { x: 472, y: 116 }],
      ['n13', 'PageGuild/HomeButton', { x: 584, y: 116 }],
      ['n22', 'text', { ...column, x: 46, w: 200 }],
      ['n23', 'text', { ...column, x: 270, w: 110 }],
      ['n24', 'text', { ...column, x: 384, w: 160 }],
      ['n25', 'text', { ...column, x: 548, w: 130, align: 'center' }],
      ['n14', 'list', { x: 26, y: 312, w: 668, h: 654, item: 'PageGuild/MemberRow', gap: 6, virtual: true }],
      ['n15', 'AppPreload/Button', { x: 30, bottom: 36, w: 190, h: 66 }],
      ['n16', 'PageGuild/LevelButton', { x: 232, bottom: 36 }],
      ['n17', 'AppPreload/Button', { right: 30, bottom: 36, w: 190, h: 66, skin: 'buttonBlue' }],
    ],
  },
  LevelButton: {
    kind: 'button',
    size: [256, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['title', 'rich', { fill: true, skin: 'buttonText', align: 'center' }],
      ['n1', 'shape', redPoint],
    ],
    controllers: [['color', 'gold', 'grey']],
    gears: [{ on: 'color', page: 1, child: 'bg', set: { skin: 'buttonGrey' } }],
  },
  MemberRow: {
    size: [668, 104],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['photo', 'CommonCom/RoleHeadCom', { x: 6, y: 4, touchable: false }],
      ['name', 'text', { x: 110, y: 8, w: 220, h: 34, skin: 'name' }],
      ['officer', 'loader', { x: 110, y: 54, w: 70, h: 38, skin: 'bare' }],
      ['blue', 'loader', { x: 180, y: 58, w: 30, h: 30, skin: 'bare' }],
      ['job', 'text', { x: 244, y: 44, w: 110, h: 54, skin: 'gold', size: 18 }],
      ['swords', 'shape', { x: 358, y: 16, w: 30, h: 30, skin: 'swords' }],
      ['power', 'text', { x: 398, y: 14, w: 120, h: 34 }],
      ['gongxian', 'PageGuild/GongXianDu', { x: 354, y: 52, touchable: false }],
      ['state', 'text', { x: 526, y: 10, w: 130, h: 84, size: 18, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  GuildTree: {
    size: [720, 1120],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'loader', { x: 30, y: 92, w: 660, h: 360, fit: 'cover' }],
      ['model', 'component', { x: 0, y: 0, w: 720, h: 420, touchable: false }],
      ['n15', 'text', { ...centred, y: 104, h: 36, skin: 'name' }],
      ['n16', 'PageGuild/ActivityBar', { x: 30, y: 464 }],
      ['list', 'list', { x: 30, y: 570, w: 660, h: 470, item: 'PageGuild/GongXian', gap: 10, virtual: true }],
      ['tip', 'text', { ...centred, bottom: 32, h: 34, skin: 'soft' }],
    ],
  },
  ActivityBar: {
    size: [660, 90],
    children: [
      ['n1', 'text', { x: 0, y: 0, w: 120, h: 30, skin: 'soft', align: 'center' }],
      ['n2', 'text', { x: 0, y: 32, w: 120, h: 40, skin: 'heading', align: 'center' }],
      ['n3', 'progress', { x: 130, y: 42, w: 490, h: 22 }],
    ],
  },
  GuildRule: {
    size: [720, 620],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', sheet],
      ['n1', 'loader', { x: 56, y: 116, w: 52, h: 52 }],
      ['n5', 'text', { x: 120, y: 116, w: 330, h: 52, skin: 'heading' }],
      ['n7', 'text', { x: 460, y: 116, w: 200, h: 52, skin: 'good', size: 24, align: 'right' }],
      ['n9', 'rich', { x: 60, y: 184, w: 600, h: 120, size: 22, wrap: true }],
      ['line', 'shape', { x: 56, y: 322, right: 56, h: 2, skin: 'line' }],
      ['n3', 'loader', { x: 56, y: 340, w: 52, h: 52 }],
      ['n6', 'text', { x: 120, y: 340, w: 330, h: 52, skin: 'heading' }],
      ['n10', 'rich', { x: 60, y: 412, w: 400, h: 150, size: 22, wrap: true }],
      ['n11', 'rich', { x: 470, y: 412, w: 190, h: 150, size: 22, align: 'right', wrap: true }],
    ],
  },
  JournalDay: {
    size: [660, 100],
    children: [
      ['bg', 'shape', { x: 0, y: 0, right: 0, h: 42, skin: 'label' }],
      ['n2', 'text', { x: 16, y: 0, right: 16, h: 42, skin: 'heading' }],
      ['n1', 'list', { x: 16, y: 50, w: 628, h: 40, item: 'PageGuild/JournalLine', gap: 8 }],
    ],
  },
  JournalLine: {
    size: [628, 30],
    children: [
      ['n0', 'text', { x: 0, y: 4, w: 110, h: 30, skin: 'soft', valign: 'top' }],
      ['n1', 'rich', { x: 118, y: 2, w: 510, h: 30, wrap: true, grows: true }],
    ],
  },
  SelectGodPieceDlg: {
    size: [720, 580],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['line', 'shape', dialogWell],
      ['desc', 'text', { ...centred, y: 112, h: 40, size: 22 }],
      ['items', 'list', { x: 62, y: 172, w: 596, bottom: 134, item: 'CommonCom/ItemIconCom', columns: 5, gap: 16 }],
      ['sure', 'AppPreload/Button', oneButton],
    ],
  },
  HelpOtherDlg: {
    size: [720, 600],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['line', 'shape', dialogWell],
      ['desc', 'text', { ...centred, y: 98, h: 26, skin: 'soft' }],
      ['items', 'list', { x: 60, y: 126, w: 600, h: 110, ...rewardRow }],
      ['desc2', 'text', { ...centred, y: 250, h: 34, size: 22 }],
      ['slider', 'CommonCom/CountSliderCom', { x: 80, y: 336 }],
      ['desc3', 'text', { ...centred, y: 418, h: 34, skin: 'soft' }],
      ['sure', 'AppPreload/Button', oneButton],
    ],
  },
  GuildAssGodDlg: {
    size: [720, 860],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'list', { x: 26, y: 100, right: 26, bottom: 90, item: 'PageGuild/LentRow', gap: 8, virtual: true }],
      ['n2', 'rich', { ...centred, bottom: 34, h: 36, size: 22 }],
    ],
  },
  GuildAssGodMgrDlg: {
    size: [720, 900],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'list', { x: 26, y: 98, right: 26, h: 64, item: 'CommonCom/NameTabItem', flow: 'right', gap: 8, align: 'center' }],
      ['n3', 'list', { x: 26, y: 176, right: 26, bottom: 122, item: 'PageGuild/LentRow', gap: 8, virtual: true }],
      ['n6', 'loader', { center: 'x', y: 300, w: 200, h: 200 }],
      ['n7', 'text', { ...centred, y: 520, h: 36, skin: 'soft', size: 22 }],
      ['n4', 'AppPreload/Button', leftButton],
      ['n5', 'AppPreload/Button', rightButton],
    ],
    controllers: [['c1', 'lent', 'applications']],
    gears: [{ on: 'c1', page: 0, child: ['n4', 'n5'], set: { visible: false } }],
  },
  /** A hero, and the member who owns, holds or wants him. */
  LentRow: {
    size: [668, 140],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['icon', 'CommonCom/ItemIconCom', { x: 16, y: 17 }],
      ['name', 'rich', { x: 138, y: 10, w: 180, h: 40, skin: 'name' }],
      ['power', 'CommonCom/PowerCom', { x: 322, y: 8, w: 170 }],
      ['caption', 'text', { x: 138, y: 60, w: 110, h: 34, skin: 'soft' }],
      ['person', 'text', { x: 252, y: 60, w: 170, h: 34 }],
      ['office', 'loader', { x: 426, y: 58, w: 66, h: 38, skin: 'bare' }],
      ['wanted', 'text', { x: 138, y: 98, w: 340, h: 30, skin: 'gold', size: 18 }],
      ['holder', 'rich', { right: 12, y: 20, w: 156, h: 100, align: 'center', valign: 'middle', wrap: true }],
      ['action', 'AppPreload/Button', { ...rowButton, visible: false }],
      ['n4', 'shape', { right: 50, center: 'y', w: 56, h: 56, skin: 'check', visible: false }],
      ['n5', 'shape', { right: 56, center: 'y', w: 44, h: 44, skin: 'tick', visible: false }],
    ],
  },
} as const satisfies Components;
