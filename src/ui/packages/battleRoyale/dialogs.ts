/*
 * Describes the dialogs over the battle map, and the rows and cards inside them, as plain data.
 * Shared backgrounds, list options, controllers and gears are built first and then placed or
 * spread into dialogViews, so they must stay above it: a const can't be read before its line has
 * run. Dialogs reach their rows through 'PageBattleRoyale/...' names, as
 * BattleRoyaleFightDetailDlg lists FightRow, which holds two TeamRow views, each with a list of
 * TroopCell. Gears find children and controllers by name and pages by number from 0, so a rename
 * or a reordering must be made on both sides.
 */
import type { Components } from '../../../platform/kit/package';
import { alike } from '../parts';
import { frame, leftButton, oneButton, panelClose, rightButton, unseen } from '../places';

/**
 * Stands first in the children of the views that use it, ahead of the content that overlaps it.
 * castleHead already contains it, so BattleRoyaleCityDlg and BattleRoyaleCheckCityDlg must not add
 * it again, or two children would be named 'bg'. For the same reason a view takes just one of
 * panel, widePanel and row, which all use that name.
 */
const panel = ['bg', 'shape', { fill: true, skin: 'panel' }] as const;
/** The same for a window as wide as the screen. */
const widePanel = ['bg', 'shape', { ...frame, skin: 'panel' }] as const;
/**
 * The name 'bg' matters here: bestPlaces looks for a child of that name to change its skin, so
 * renaming it would leave the ranking rows without their highlight. TeamRow and SituationRow mark
 * a row in another way: they lay a second filling shape with the 'rowOwn' skin after this one, so
 * the base skin stays as it is and the mark is shown or hidden as a child of its own.
 */
const row = ['bg', 'shape', { fill: true, skin: 'row' }] as const;
/**
 * Its child is called 'bgCom', not 'bg', so gears written for the plain backgrounds don't reach
 * it. The dialogs built on it start their own content at y 96 or lower, which leaves the top strip
 * to the frame. Those on widePanel place things higher, such as the title and close button of
 * BattleRoyaleSituationDlg at y 18 and 16, so swapping one background for the other means moving
 * the content too.
 */
const framed = ['bgCom', 'AppPreload/DialogDiCom', frame] as const;
/**
 * Sized for one line of TroopCell: a cell is 120 by 106, so the height fits exactly, and five
 * cells take 600 of the 620 width. It has no x or y, so each user must add them.
 * BattleRoyaleInfoDlg puts it at x 35 in a width of 690, which leaves 35 on the right as well;
 * TeamRow puts it at y 52, so it ends at 158 within a height of 166. Changing the size of
 * TroopCell means changing h here and checking both places.
 */
const troop = { w: 620, h: 106, item: 'PageBattleRoyale/TroopCell', flow: 'right' } as const;
/**
 * In a dialog 720 wide, 30 on each side leaves 660, the width of the row views listed with it, so
 * the two must change together. It names no item, so each list has to add one. Keys written after
 * the spread replace these: BattleRoyaleRankDlg is 1100 high and sets bottom to 170, so its lists
 * end at 930, while the player's own row, 124 high and 30 from the bottom, starts at 946. With the
 * plain bottom of 30 the list would run underneath that row.
 */
const rows = { x: 30, y: 100, right: 30, bottom: 30, gap: 8, virtual: true } as const;
/**
 * Builds a gear that makes the named children invisible while the controller is on the given page
 * or pages. Calls mostly come in pairs that cover opposite pages, so that one part gives way to
 * another: in TeamRow pages 0 and 2 hide name, stateText, power and gods, and page 1 hides title.
 * The names go in an array even when there is one, since Parts accepts nothing else. The const
 * type parameter keeps them as exact words; without it they would widen to string[]. Gears that
 * set a skin or a color are written out instead.
 */
const hides = <const Parts extends readonly string[]>(on: string, page: number | readonly number[], child: Parts) =>
  ({ on, page, child, set: { visible: false } }) as const;

/** What the dialogs of one's own castle and of another's begin with. */
const castleHead = [
  panel,
  ['line', 'shape', { x: 220, y: 72, right: 100, h: 2, skin: 'line' }],
  ['camp', 'PageBattleRoyale/CampItem', { x: 24, y: 30 }],
  ['close', 'button', panelClose],
  ['guild', 'shape', unseen], // the player's card shows it
  ['player', 'PageBattleRoyale/PlayerCard', { x: 220, y: 84 }],
  ['button', 'AppPreload/Button', oneButton],
  ['position', 'text', { x: 24, y: 214, w: 180, h: 32, skin: 'gold', align: 'center' }],
] as const;

/**
 * Opens both PersonalRankRow and GuildRankRow, and brings in row, so they must not add a
 * background themselves. The two texts share a column from x 6 to 116, which is why the content
 * after them starts at 124. myRankTxt ends at y 38 and rankNum starts at 40, so they can show
 * together. The c1 gears don't name either text, so an unranked row loses its player or guild but
 * not this column.
 */
const placeInRanking = [
  row,
  ['rankNum', 'text', { x: 6, y: 40, w: 110, h: 50, skin: 'title', size: 26, align: 'center' }],
  ['myRankTxt', 'text', { x: 6, y: 10, w: 110, h: 28, skin: 'soft', size: 18, align: 'center' }],
] as const;
/**
 * The two controllers work apart: rank picks the background and c1 decides whether the player or
 * guild parts are seen, so code that fills a row has to set both. Pages count from 0, so unranked
 * is 0, the page on which the rows hide their content, and first is 1 because other comes before
 * it. Both ranking rows are handed this same array, and their gears rely on its order. The rows
 * also stand alone at the foot of BattleRoyaleRankDlg, where c1 covers a player or guild with no
 * place.
 */
const rankControllers = [
  ['rank', 'other', 'first', 'second', 'third', 'fourth'],
  ['c1', 'unranked', 'ranked'],
] as const;
/**
 * Needs a controller called rank and a child called 'bg' in the same view; rankControllers and
 * placeInRanking supply them, so the three belong together. Third place is page 3 and gets
 * 'rowOwn', while fourth is page 4, isn't listed, and keeps the 'row' skin like other. It can't be
 * made with hides, which sets visible and nothing else. To highlight fourth place as well, add 4
 * to the pages here, and both ranking rows will follow.
 */
const bestPlaces = { on: 'rank', page: [1, 2, 3], child: 'bg', set: { skin: 'rowOwn' } } as const;

/** The dialogs over the map. */
export const dialogViews = {
  TroopCell: { size: [120, 106], children: [['icon', 'CommonCom/ItemIconCom', { center: 'x', y: 0 }]] },
  PlayerCard: {
    size: [440, 160],
    children: [
      row,
      ['head', 'CommonCom/RoleHeadCom', { x: 16, y: 20 }],
      ['name', 'text', { x: 128, y: 10, w: 230, h: 34, skin: 'name', size: 22 }],
      ['sex', 'loader', { right: 12, y: 12, w: 30, h: 30, skin: 'bare' }],
      ['gm', 'loader', { right: 46, y: 10, w: 34, h: 34, skin: 'bare' }],
      ['power', 'CommonCom/PowerCom', { x: 128, y: 52, w: 180, h: 44 }],
      ['server', 'CommonCom/ServerLabelCom', { right: 12, y: 59 }],
      ['guild', 'CommonCom/zhanmengCom', { x: 128, y: 110, w: 200 }],
      ['job', 'text', { right: 12, y: 110, w: 90, h: 32, skin: 'soft', size: 18, align: 'right' }],
    ],
  },
  BattleRoyaleCheckCityDlg: { size: [690, 390], children: castleHead },
  BattleRoyaleCityDlg: {
    size: [690, 740],
    children: [
      ...castleHead,
      ['defTeam', 'list', { x: 15, y: 266, w: 660, h: 350, item: 'PageBattleRoyale/TeamRow', gap: 10 }],
      ['nobody', 'text', { x: 45, y: 380, w: 600, h: 100, skin: 'soft', align: 'center', wrap: true }],
    ],
    controllers: [['hasTeam', 'none', 'some']],
    gears: [hides('hasTeam', 0, ['defTeam']), hides('hasTeam', 1, ['nobody'])],
  },
  BattleRoyaleInfoDlg: {
    size: [690, 520],
    children: [
      panel,
      ['line', 'shape', { x: 24, y: 262, right: 24, h: 2, skin: 'line' }],
      ['camp', 'PageBattleRoyale/CampItem', { x: 24, y: 36 }],
      ['close', 'button', panelClose],
      ['button', 'AppPreload/Button', oneButton],
      ['power', 'CommonCom/PowerCom', { x: 220, y: 92 }],
      ['monster', 'list', { x: 35, y: 276, ...troop, align: 'center' }],
      ['name', 'text', { x: 220, y: 36, w: 390, h: 44, skin: 'title', size: 28 }],
      ['desc', 'rich', { x: 220, y: 150, w: 440, h: 100, size: 22, wrap: true }],
      ['pos', 'text', { x: 24, y: 220, w: 180, h: 32, skin: 'gold', align: 'center' }],
    ],
  },
  BattleRoyaleCreateDlg: {
    size: [640, 320],
    children: [
      panel,
      ['n2', 'shape', { x: 40, y: 80, w: 90, h: 90, skin: 'flag' }],
      ...alike('shape', ['n3', 'n0', 'n5', 'n6'], unseen),
      ['desc', 'rich', { x: 150, y: 50, w: 450, h: 180, size: 22, wrap: true }],
      ['tip', 'text', { x: 40, bottom: 30, w: 560, h: 40, skin: 'soft', align: 'center' }],
    ],
  },
  BattleRoyaleFightDlg: {
    size: [720, 1200],
    children: [
      widePanel,
      ['vsBG', 'loader', { x: 10, y: 10, w: 700, h: 590, fit: 'stretch', skin: 'bare', alpha: 0.12 }],
      ['vs', 'shape', { x: 545, y: 428, w: 80, h: 80, skin: 'swords' }],
      ['line', 'shape', { x: 30, y: 422, right: 30, h: 2, skin: 'line' }],
      ['enemy', 'PageBattleRoyale/PlayerCard', { x: 250, y: 40 }],
      ['self', 'PageBattleRoyale/PlayerCard', { x: 30, y: 430 }],
      ['camp', 'PageBattleRoyale/TargetCom', { x: 20, y: 14 }],
      ['enemyTeam', 'list', { x: 30, y: 250, w: 660, h: 166, item: 'PageBattleRoyale/TeamRow' }],
      ['drag', 'list', { x: 30, y: 604, w: 660, h: 480, item: 'PageBattleRoyale/TeamRow', gap: 10 }],
      ['back', 'AppPreload/Button', leftButton],
      ['fight', 'AppPreload/Button', rightButton],
      ['editor', 'AppPreload/Button', { x: 490, y: 526, w: 200, h: 60, skin: 'buttonBlue' }],
      ['tips', 'text', unseen],
      ['name', 'text', { x: 250, y: 70, w: 440, h: 50, skin: 'title' }],
    ],
    controllers: [['type', 'point', 'enemy', 'own', 'ally']],
    gears: [hides('type', [0, 2], ['enemy']), hides('type', [1, 3], ['name'])],
  },
  TargetCom: {
    size: [220, 230],
    children: [
      ['camp', 'PageBattleRoyale/CampItem', { x: 47, y: 8, scale: 0.7 }],
      ['pos', 'text', { x: 0, y: 136, w: 220, h: 30, skin: 'gold', align: 'center' }],
      ['marchingTime', 'rich', { x: 0, y: 168, w: 220, h: 60, size: 20, align: 'center', wrap: true }],
    ],
  },
  TeamRow: {
    size: [660, 166],
    children: [
      row,
      ['select2', 'shape', { fill: true, skin: 'rowOwn', visible: false }],
      ['name', 'text', { x: 24, y: 6, w: 210, h: 40, skin: 'heading' }],
      ['stateText', 'text', { x: 240, y: 6, w: 180, h: 40, skin: 'gold' }],
      ['power', 'CommonCom/PowerCom', { right: 20, y: 4, w: 200 }],
      ['gods', 'list', { x: 20, y: 52, ...troop, touchable: false }],
      ['title', 'text', { fill: true, skin: 'soft', size: 24, align: 'center' }],
    ],
    controllers: [['know', 'hidden', 'known', 'none']],
    gears: [hides('know', [0, 2], ['name', 'stateText', 'power', 'gods']), hides('know', 1, ['title'])],
  },

  BattleRoyaleGainDlg: {
    size: [720, 800],
    children: [
      framed,
      ['tab', 'CommonCom/TabCom', { x: 30, y: 96, w: 660 }],
      ...alike('list', ['personalGain', 'guildGain'], { ...rows, y: 176, bottom: 120, item: 'PageBattleRoyale/GainRow' }),
      ['tips', 'rich', { x: 50, bottom: 40, w: 620, h: 60, skin: 'soft', align: 'center', wrap: true }],
    ],
    controllers: [['type', 'personal', 'guild']],
    gears: [hides('type', 0, ['guildGain']), hides('type', 1, ['personalGain'])],
  },
  GainRow: {
    size: [660, 110],
    children: [row, ['icon', 'loader', { x: 20, y: 15, w: 80, h: 80 }], ['content', 'rich', { x: 124, y: 38, w: 510, h: 60, size: 24, wrap: true }]],
  },
  BattleRoyaleRankDlg: {
    size: [720, 1100],
    children: [
      framed,
      ['tab', 'CommonCom/TabCom', { x: 30, y: 96, w: 660 }],
      ['personalRank', 'list', { ...rows, y: 172, bottom: 170, item: 'PageBattleRoyale/PersonalRankRow' }],
      ['guildRank', 'list', { ...rows, y: 172, bottom: 170, item: 'PageBattleRoyale/GuildRankRow' }],
      ['myPersonalRank', 'PageBattleRoyale/PersonalRankRow', { x: 30, bottom: 30 }],
      ['myGuildRank', 'PageBattleRoyale/GuildRankRow', { x: 30, bottom: 30 }],
    ],
    controllers: [['type', 'personal', 'guild']],
    gears: [hides('type', 0, ['guildRank', 'myGuildRank']), hides('type', 1, ['personalRank', 'myPersonalRank'])],
  },
  PersonalRankRow: {
    size: [660, 124],
    children: [...placeInRanking, ['player', 'PageBattleRoyale/PlayerBlock', { x: 124, y: 12 }]],
    controllers: rankControllers,
    gears: [bestPlaces, hides('c1', 0, ['player'])],
  },
  PlayerBlock: {
    size: [520, 100],
    children: [
      ['head', 'CommonCom/RoleHeadCom', { x: 0, y: 2 }],
      ['name', 'text', { x: 112, y: 0, w: 200, h: 34, skin: 'name' }],
      ['server', 'CommonCom/ServerLabelCom', { x: 112, y: 36 }],
      ['gm', 'loader', { x: 228, y: 34, w: 34, h: 34, skin: 'bare' }],
      ['blue', 'loader', { x: 268, y: 34, w: 34, h: 34, skin: 'bare' }],
      ['guild', 'CommonCom/zhanmengCom', { x: 112, y: 70, w: 210 }],
      ['power', 'CommonCom/PowerCom', { right: 0, y: 16, w: 190 }],
    ],
  },
  GuildRankRow: {
    size: [660, 124],
    children: [
      ...placeInRanking,
      ['guildIcon', 'loader', { x: 124, y: 16, w: 92, h: 92 }],
      ['guildName', 'text', { x: 236, y: 12, w: 210, h: 34, skin: 'name' }],
      ['server', 'CommonCom/ServerLabelCom', { x: 236, y: 48 }],
      ['name', 'rich', { x: 236, y: 84, w: 400, h: 30, size: 20 }],
      ['power', 'CommonCom/PowerCom', { right: 16, y: 28, w: 190 }],
    ],
    controllers: rankControllers,
    gears: [bestPlaces, hides('c1', 0, ['guildIcon', 'guildName', 'server', 'name', 'power'])],
  },
  BattleRoyaleProcessDlg: {
    size: [720, 560],
    children: [
      framed,
      ['items', 'list', { x: 36, y: 110, right: 30, h: 310, item: 'PageBattleRoyale/FlowStep', flow: 'right' }],
      ['time', 'PageBattleRoyale/TitleCom', { x: 356, bottom: 56, w: 240 }],
      ['desc', 'text', { x: 40, bottom: 50, w: 310, h: 44, size: 24, align: 'right' }],
    ],
  },
  FlowStep: {
    size: [163, 310],
    children: [
      ['bg', 'loader', { x: 0, y: 0, w: 142, h: 200 }],
      ['desc', 'rich', { x: 0, y: 212, w: 142, h: 90, size: 20, align: 'center', wrap: true }],
      ['arrow', 'text', { x: 142, y: 80, w: 21, h: 40, skin: 'gold', size: 30, align: 'center', text: '›' }],
    ],
    controllers: [['state', 'last', 'followed']],
    gears: [hides('state', 0, ['arrow'])],
  },

  BattleRoyaleRecordDlg: {
    size: [720, 1060],
    children: [framed, ['records', 'list', { ...rows, item: 'PageBattleRoyale/RecordRow' }]],
  },
  /** A fight for a place, against a player or a camp. */
  RecordRow: {
    size: [660, 210],
    children: [
      row,
      ['player', 'PageBattleRoyale/RecordPlayer', { x: 20, y: 60 }],
      ['camp', 'PageBattleRoyale/RecordCamp', { x: 20, y: 60 }],
      ['guild', 'CommonCom/zhanmengCom', { x: 128, bottom: 20 }],
      ['item', 'CommonCom/IconItem3', { right: 16, bottom: 14, w: 150 }],
      ['desc', 'text', { x: 20, y: 8, w: 400, h: 44, skin: 'heading' }],
      ['ago', 'text', { right: 16, y: 8, w: 210, h: 44, skin: 'soft', align: 'right' }],
      ['posButton', 'button', { right: 170, y: 80, w: 62, h: 62, skin: 'flag' }],
      ['button', 'AppPreload/Button', { right: 16, y: 80, w: 140, h: 62, skin: 'buttonBlue' }],
      ['new', 'shape', { x: 2, y: 2, w: 22, h: 22, skin: 'redPoint' }],
    ],
    controllers: [
      ['state', 'attackWon', 'defenceLost', 'defenceWon', 'attackLost'],
      ['type', 'player', 'camp'],
    ],
    gears: [
      { on: 'state', page: [0, 2], child: 'desc', set: { color: '#7dff6a' } },
      { on: 'state', page: [1, 3], child: 'desc', set: { color: '#ff9a7a' } },
      hides('type', 0, ['camp']),
    ],
  },
  RecordPlayer: {
    size: [400, 100],
    opaque: false,
    children: [
      ['head', 'CommonCom/RoleHeadCom', { x: 0, y: 0 }],
      ['name', 'text', { x: 108, y: 4, w: 230, h: 34, skin: 'name' }],
      ['server', 'CommonCom/ServerLabelCom', { x: 108, y: 46 }],
      ['position', 'text', { x: 226, y: 46, w: 130, h: 30, skin: 'soft' }],
      ['gm', 'loader', { x: 346, y: 4, w: 34, h: 34, skin: 'bare' }],
    ],
  },
  RecordCamp: {
    size: [400, 100],
    opaque: false,
    children: [
      ['camp', 'PageBattleRoyale/CampItem', { x: 0, y: 10, scale: 0.55 }],
      ['name', 'text', { x: 108, y: 14, w: 290, h: 34, skin: 'name' }],
      ['position', 'text', { x: 108, y: 56, w: 200, h: 30, skin: 'soft' }],
    ],
  },
  BattleRoyaleFightDetailDlg: {
    size: [720, 760],
    children: [
      framed,
      ['details', 'list', { ...rows, item: 'PageBattleRoyale/FightRow' }],
      ['nobody', 'text', { x: 60, y: 320, w: 600, h: 100, skin: 'soft', align: 'center', wrap: true }],
    ],
  },
  FightRow: {
    size: [660, 420],
    children: [
      ['attacker', 'PageBattleRoyale/TeamRow', { x: 0, y: 0 }],
      ['video', 'AppPreload/Button', { center: 'x', y: 178, w: 240, h: 62 }],
      ['defender', 'PageBattleRoyale/TeamRow', { x: 0, y: 252 }],
    ],
  },
  BattleRoyaleSituationDlg: {
    size: [720, 1100],
    children: [
      widePanel,
      ['title', 'text', { center: 'x', y: 18, w: 400, h: 50, skin: 'title', align: 'center' }],
      ['close', 'button', { x: 641, y: 16, w: 60, h: 60, skin: 'close', text: '×' }],
      ...alike('text', ['kills', 'eliminations', 'resources'], { x: 410, y: 88, w: 90, h: 30, skin: 'soft', size: 18, align: 'center' }, [92, 0]),
      ['ranks', 'list', { ...rows, y: 124, bottom: 160, item: 'PageBattleRoyale/SituationRow' }],
      ['self', 'PageBattleRoyale/SituationRow', { x: 30, bottom: 30 }],
    ],
  },
  SituationRow: {
    size: [660, 114],
    children: [
      row,
      ['you', 'shape', { fill: true, skin: 'rowOwn' }],
      ['rank', 'text', { x: 4, y: 20, w: 76, h: 74, valign: 'middle', skin: 'heading', size: 22, align: 'center', wrap: true }],
      ['head', 'CommonCom/RoleHeadCom', { x: 84, y: 9 }],
      ['name', 'text', { x: 192, y: 6, w: 186, h: 34, skin: 'name' }],
      ['server', 'CommonCom/ServerLabelCom', { x: 192, y: 42 }],
      ['guild', 'CommonCom/zhanmengCom', { x: 192, y: 76 }],
      ...alike('text', ['win', 'eliminateCnt', 'res'], { x: 380, y: 30, w: 90, h: 40, skin: 'gold', align: 'center' }, [92, 0]),
    ],
  },
  BattleRoyaleStageDlg: {
    size: [640, 440],
    children: [panel, ['descPanel', 'PageBattleRoyale/StageText', { x: 40, y: 86 }], ['close', 'button', panelClose]],
  },
  StageText: { size: [560, 320], scroll: 'down', children: [['desc', 'rich', { x: 0, y: 0, w: 560, size: 26, wrap: true }]] },
  BattleRoyaleWarnDlg: {
    size: [720, 800],
    children: [framed, ['warns', 'list', { ...rows, bottom: 120, item: 'PageBattleRoyale/WarnRow' }], ['setDefButton', 'AppPreload/Button', oneButton]],
  },
  WarnRow: {
    size: [660, 200],
    children: [
      row,
      ['player', 'PageBattleRoyale/PlayerBlock', { x: 20, y: 14, w: 620 }],
      ['desc', 'rich', { x: 20, y: 126, w: 440, h: 64, size: 20, wrap: true }],
      ['goto', 'AppPreload/Button', { right: 16, bottom: 14, w: 160, h: 60, skin: 'buttonBlue' }],
    ],
  },
} as const satisfies Components;
