/*
 * Lays out the camp war's dialogs, with their rows and panels, as one constant table that refers
 * to its own entries by 'PagePowerWar/' and their key. Several rows serve more than one dialog:
 * FighterRow stands in the final result and the situation list, StandingRow in the result and
 * CampSimpleDlg, so a change of size touches both. Controllers switch between parts that share a
 * place, with gears naming pages by number from 0. In CampRewardDlg, page 1 ('ranking') also
 * narrows the heading to 350, so that it ends at 44 + 350 = 394, before the countdown that starts
 * at 400.
 */
import { alike, listSheet } from '../parts';
import { frame, itemRow, leftButton, oneButton, rewardRow, rightButton, rowButton, shade, spot, unseen } from '../places';

/**
 * Serves two ways: as what a gear sets on the pages it names, and spread into a child that starts
 * out hidden, such as the tick in Switch. In CityChallengeDlg, campTeams is hidden on pages 0 and
 * 2 and fightInfo on 0 and 1, so neither shows while 'loading' and they never overlap, though both
 * start at x 30, y 376. In TaskRow, 'done' starts hidden and a gear turns it visible on page 1.
 * Gears that take it by name share this one object, and 'as const' guards it in the types without
 * freezing it, so changing it at run time would reach them all.
 */
const hidden = { visible: false } as const;
/**
 * A picture with a line of text under it, for a list that has nothing to show. CampDefenseDlg and
 * CampGodReliveDlg spread it at the end of their children, after the list whose area it lies in.
 * The picture runs from y 280 to 440 and the text from 450 to 490; in CampGodReliveDlg that falls
 * within the list's 182 to 700, so a list that is moved or shortened needs a look at these
 * numbers. Both names are repeated in the gear of whenEmpty and must change together with it.
 */
const emptyNote = [
  ['xiaoxiaohui', 'loader', { center: 'x', y: 280, w: 160, h: 160 }],
  ['noTips', 'text', { x: 50, y: 450, right: 50, h: 40, skin: 'soft', align: 'center' }],
] as const;
/**
 * Goes into the view itself, beside its children, and belongs with emptyNote: a view that takes
 * this without those two children would have a gear pointing at nothing. Page 0 ('filled') hides
 * the note and page 1 ('empty') leaves it showing; the list and the buttons aren't touched by the
 * gear. Spreading replaces whole keys and doesn't join arrays, so a view that also had controllers
 * or gears of its own would lose one of the two sets. The two dialogs that use it have none.
 */
const whenEmpty = {
  controllers: [['c1', 'filled', 'empty']],
  gears: [{ on: 'c1', page: 0, child: ['xiaoxiaohui', 'noTips'], set: hidden }],
} as const;
/**
 * The upper right corner of StationRow and TeamItem: a clock, the time and a button, placed from
 * the right edge. In a row 660 wide the button covers x 508 to 648, the time 416 to 502 and the
 * clock 384 to 412. The left side has to stop before 384: the title of StationRow ends at 84 + 280
 * = 364 and the team name of TeamItem at 14 + 300 = 314. The button ends at y 60, just above the
 * status label of StationRow at 66 and the text of TeamItem at 64, so a taller button would run
 * into them.
 */
const withdrawal = [
  ['button', 'AppPreload/Button', { right: 12, y: 8, w: 140, h: 52 }],
  ['timeIcon', 'shape', { right: 248, y: 20, w: 28, h: 28, skin: 'clock' }],
  ['time', 'text', { right: 158, y: 18, w: 86, h: 32, skin: 'number' }],
] as const;
/**
 * A single child, unlike emptyNote and withdrawal, which are lists of children: CampEnter and
 * CampFinalsResult put it in as it is, and spreading it would scatter its name, kind and placement
 * among the children. It takes the bottom 40 of the view at full width. Both views end their panel
 * 56 above the bottom, which leaves 16 between panel and text: in CampEnter, 760 high, the panel
 * stops at 704 and the text starts at 720. In CampFinalsResult it comes after topEffectBg, so it's
 * listed above that effect. EventNodeDlg has a 'tip' of its own, placed from the top.
 */
const tapToGoOn = ['tip', 'text', { x: 0, bottom: 0, right: 0, h: 40, skin: 'soft', align: 'center' }] as const;

/** The dialogs of the camp war. */
export const campDialogs = {
  CityChallengeDlg: {
    size: [720, 1140],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['bg1', 'loader', { x: 30, y: 94, right: 30, h: 270, fit: 'cover' }],
      ['icon', 'loader', { x: 46, y: 104, w: 72, h: 72 }],
      ['server', 'text', { x: 126, y: 104, w: 120, h: 34, skin: 'iconName', size: 22 }],
      ['desc', 'text', { x: 250, y: 102, right: 46, h: 76, skin: 'iconName', size: 18, valign: 'middle', wrap: true }],
      ['teamNum', 'text', { x: 126, y: 140, w: 120, h: 34, skin: 'iconName', size: 22 }],
      ['profitName', 'text', { x: 46, y: 188, w: 150, h: 36, skin: 'iconName' }],
      ['profitIcon', 'loader', { x: 200, y: 188, w: 36, h: 36 }],
      ['profitNum', 'text', { x: 240, y: 188, w: 130, h: 36, skin: 'iconName' }],
      ['profitIcon2', 'loader', { x: 380, y: 188, w: 36, h: 36 }],
      ['profitNum2', 'text', { x: 420, y: 188, w: 130, h: 36, skin: 'iconName' }],
      ['profitName2', 'text', { x: 46, y: 232, w: 150, h: 36, skin: 'iconName' }],
      ['buffIcon', 'loader', { x: 200, y: 232, w: 36, h: 36 }],
      ['buffText', 'text', { x: 240, y: 232, right: 46, h: 36, skin: 'iconName' }],
      ['defenceTeam', 'text', { x: 46, y: 276, w: 150, h: 36, skin: 'iconName' }],
      ['points', 'list', { x: 200, y: 278, w: 250, h: 32, item: 'PagePowerWar/Place', flow: 'right', gap: 6 }],
      ['rewardTips', 'rich', { x: 46, y: 314, w: 400, h: 48, size: 18, valign: 'middle', wrap: true }],
      ['talk', 'shape', { right: 40, y: 278, w: 220, h: 76, skin: 'toast' }],
      ['word', 'text', { right: 50, y: 278, w: 200, h: 76, size: 18, align: 'center', valign: 'middle', wrap: true }],
      ['campTeams', 'list', { x: 30, y: 376, right: 30, bottom: 30, item: 'PagePowerWar/StationRow', gap: 8, virtual: true }],
      ['fightInfo', 'PagePowerWar/FightInfo', { x: 30, y: 376 }],
    ],
    controllers: [['type', 'loading', 'stationing', 'attack']],
    gears: [
      { on: 'type', page: [0, 2], child: 'campTeams', set: hidden },
      { on: 'type', page: [0, 1], child: 'fightInfo', set: hidden },
    ],
  },
  Place: {
    size: [32, 32],
    children: [['mark', 'shape', { fill: true, skin: 'shield' }]],
    controllers: [['state', 'taken', 'free']],
    gears: [{ on: 'state', page: 1, child: 'mark', set: { alpha: 0.3 } }],
  },
  StationRow: {
    size: [660, 224],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['gz', 'loader', { x: 14, y: 16, w: 64, h: 32, skin: 'bare', leads: 'title' }],
      ['title', 'text', { x: 84, y: 12, w: 280, h: 40, skin: 'name' }],
      ['power', 'CommonCom/PowerCom', { x: 14, y: 58, h: 44 }],
      ['stationing', 'text', { x: 250, y: 64, w: 200, h: 34, skin: 'soft' }],
      ['statusBg', 'shape', { right: 12, y: 66, w: 174, h: 34, skin: 'label' }],
      ['statusName', 'text', { right: 24, y: 66, w: 150, h: 34, skin: 'iconName', align: 'center' }],
      ['gods', 'list', { x: 14, y: 108, right: 14, h: 112, ...itemRow }],
      ...withdrawal,
    ],
  },
  FreePlace: {
    size: [660, 224],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['editor', 'CommonCom/ItemIconCom', { center: 'x', y: 34, touchable: false }],
      ['editorTxt', 'text', { x: 20, y: 154, right: 20, h: 40, skin: 'soft', align: 'center' }],
    ],
  },
  FightInfo: {
    size: [660, 740],
    opaque: false,
    children: [
      ['enemyInfo', 'PagePowerWar/Side', { x: 0, y: 0 }],
      ['selfInfo', 'PagePowerWar/Side', { x: 0, y: 320 }],
      ['vsdi', 'loader', { center: 'x', y: 246, w: 72, h: 72, pivot: [0.5, 0.5] }],
      ['swich', 'PagePowerWar/Switch', { center: 'x', y: 580 }],
      ['recovery', 'AppPreload/Button', { x: 0, bottom: 10, w: 200, h: 70, skin: 'buttonBlue' }],
      ['adjust', 'AppPreload/Button', { x: 214, bottom: 10, w: 200, h: 70, skin: 'buttonBlue' }],
      ['fight', 'AppPreload/Button', { right: 0, bottom: 10, w: 232, h: 70 }],
    ],
    transitions: [['vs', { steps: [{ child: 'vsdi', ms: 300, scale: [2.5, 1], alpha: [0, 1] }] }]],
  },
  Side: {
    size: [660, 244],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 18, y: 14 }],
      ['gz', 'loader', { x: 132, y: 20, w: 64, h: 32, skin: 'bare', leads: 'title' }],
      ['title', 'text', { x: 202, y: 16, w: 270, h: 40, skin: 'name' }],
      ['stationing', 'text', { right: 16, y: 16, w: 170, h: 40, skin: 'soft', align: 'right' }],
      ['power', 'CommonCom/PowerCom', { x: 132, y: 64 }],
      ['gods', 'list', { x: 14, y: 124, right: 14, h: 112, ...rewardRow }],
    ],
  },
  Switch: {
    size: [280, 56],
    children: [
      ['box', 'shape', { x: 0, y: 8, w: 40, h: 40, skin: 'check' }],
      ['tick', 'shape', { x: 2, y: 8, w: 38, h: 38, skin: 'tick', ...hidden }],
      ['n3', 'text', { x: 52, y: 0, right: 0, h: 56 }],
    ],
  },

  CampEnter: {
    size: [720, 760],
    children: [
      ['n1', 'shape', { x: 10, y: 0, right: 10, bottom: 56, skin: 'panel' }],
      ...alike('shape', ['n2', 'n3', 'n4', 'n5', 'n18', 'n19', 'n0'], unseen),
      ['panelA', 'PagePowerWar/CampPanel', { x: 30, y: 30 }],
      ['panelB', 'PagePowerWar/BattlePanel', { x: 30, y: 30 }],
      tapToGoOn,
    ],
    controllers: [['c1', 'camps', 'battle']],
    gears: [
      { on: 'c1', page: 0, child: 'panelB', set: hidden },
      { on: 'c1', page: 1, child: 'panelA', set: hidden },
    ],
  },
  CampPanel: {
    size: [660, 640],
    children: [
      ['targetText', 'text', { x: 20, y: 0, right: 20, h: 90, skin: 'heading', align: 'center', valign: 'middle', wrap: true }],
      ...alike('PagePowerWar/CampItem', ['item1', 'item2', 'item3'], { x: 10, y: 110 }, [220, 0]),
      ['myText', 'text', { x: 20, y: 420, right: 20, h: 44, align: 'center' }],
      ['myCampIcon', 'loader', { center: 'x', y: 470, w: 110, h: 110 }],
      ['myCampName', 'text', { x: 20, y: 586, right: 20, h: 50, skin: 'title', align: 'center' }],
    ],
  },
  CampItem: {
    size: [200, 280],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['icon', 'loader', { center: 'x', y: 24, w: 130, h: 130 }],
      ['campName', 'text', { x: 10, y: 164, right: 10, h: 40, skin: 'heading', align: 'center' }],
      ['server', 'text', { x: 10, y: 208, right: 10, h: 36, skin: 'soft', align: 'center' }],
      ['youFlag', 'shape', { fill: true, skin: 'selected' }],
    ],
  },
  BattlePanel: {
    size: [660, 640],
    children: [
      ['label2', 'text', { x: 20, y: 10, right: 20, h: 60, skin: 'title', align: 'center' }],
      ['label1', 'text', { x: 20, y: 90, right: 20, h: 80, skin: 'big', align: 'center' }],
      ['itemList', 'list', { x: 20, y: 210, right: 20, bottom: 0, item: 'PagePowerWar/Word', gap: 12, virtual: true }],
    ],
  },
  Word: {
    size: [620, 96],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['word', 'text', { x: 20, y: 0, right: 20, bottom: 0, valign: 'middle', wrap: true }],
    ],
  },

  CampDefenseDlg: {
    size: [720, 900],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['teams', 'list', { x: 30, y: 140, right: 30, bottom: 30, item: 'PagePowerWar/TeamItem', gap: 8, virtual: true }],
      ['num', 'rich', { x: 40, y: 92, right: 40, h: 40, valign: 'middle' }],
      ...emptyNote,
    ],
    ...whenEmpty,
  },
  TeamItem: {
    size: [660, 224],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['team', 'text', { x: 14, y: 12, w: 300, h: 40, skin: 'heading' }],
      ['power', 'CommonCom/PowerCom', { x: 14, y: 58 }],
      ['title', 'text', { x: 250, y: 64, right: 14, h: 34, skin: 'soft' }],
      ['gods', 'list', { x: 14, y: 108, right: 14, h: 112, ...itemRow }],
      ...withdrawal,
    ],
  },
  CampEnergyBuyDlg: {
    size: [720, 900],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['line', 'shape', unseen],
      ['well', 'shape', { x: 30, y: 96, right: 30, bottom: 190, skin: 'well' }],
      ['gods', 'list', { x: 48, y: 108, right: 40, bottom: 200, item: 'PagePowerWar/GodCell', flow: 'grid', columns: 5, gap: 10, virtual: true }],
      ['tip', 'text', { x: 40, bottom: 116, right: 40, h: 64, skin: 'soft', align: 'center', valign: 'middle', wrap: true }],
      ['buyButton', 'PagePowerWar/IconBtn', oneButton],
    ],
  },
  GodCell: {
    size: [116, 146],
    children: [
      ['god', 'CommonCom/ItemIconCom', { x: 5, y: 4, touchable: false }],
      ['icon', 'loader', { x: 10, y: 116, w: 26, h: 26 }],
      ['note', 'rich', { x: 38, y: 114, w: 78, h: 30, size: 19, valign: 'middle' }],
    ],
  },
  /** What it costs, and what it is for. */
  IconBtn: {
    kind: 'button',
    size: [280, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['iconText', 'PagePowerWar/IconText', { fill: true }],
    ],
    controllers: [['c1', 'price', 'free']],
  },
  IconText: {
    size: [280, 66],
    opaque: false,
    children: [
      ['bg', 'shape', unseen],
      ['icon', 'loader', { x: 16, y: 17, w: 32, h: 32 }],
      ['text', 'text', { x: 50, y: 0, right: 14, bottom: 0, skin: 'buttonText', align: 'center' }],
    ],
  },
  TeamTab: {
    kind: 'button',
    size: [250, 62],
    children: [
      ['bg', 'shape', { fill: true, skin: 'tab' }],
      ['picture', 'loader', { x: 14, y: 8, w: 44, h: 44 }],
      ['title', 'text', { x: 62, y: 0, right: 14, bottom: 0, skin: 'name', align: 'center' }],
    ],
    controllers: [['chosen', 'no', 'yes']],
    gears: [{ on: 'chosen', page: 1, child: 'bg', set: { skin: 'tabChosen' } }],
  },
  CampGodReliveDlg: {
    size: [720, 900],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['tops', 'list', { x: 30, y: 96, right: 30, h: 62, item: 'PagePowerWar/TeamTab', flow: 'right', gap: 12, align: 'center' }],
      ['well', 'shape', { x: 30, y: 170, right: 30, bottom: 190, skin: 'well' }],
      ['gods', 'list', { x: 48, y: 182, right: 40, bottom: 200, item: 'PagePowerWar/GodCell', flow: 'grid', columns: 5, gap: 10, virtual: true }],
      ['tips', 'text', { x: 40, bottom: 116, right: 40, h: 64, skin: 'soft', align: 'center', valign: 'middle', wrap: true }],
      ['one', 'PagePowerWar/IconBtn', { ...leftButton, x: 60, w: 290 }],
      ['all', 'PagePowerWar/IconBtn', { ...rightButton, x: 370, w: 290 }],
      ...emptyNote,
    ],
    ...whenEmpty,
  },

  CampJournalDlg: { size: [720, 900], children: [...listSheet('well', 'list', 'PagePowerWar/JournalRow')] },
  JournalRow: {
    size: [644, 76],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['time', 'text', { x: 12, y: 0, w: 120, h: 76, skin: 'small', valign: 'middle', wrap: true }],
      ['icon', 'loader', { x: 134, center: 'y', w: 44, h: 44 }],
      ['content', 'rich', { x: 188, y: 4, right: 12, bottom: 4, size: 20, valign: 'middle', wrap: true }],
    ],
  },
  CampFinalsResult: {
    size: [720, 1100],
    children: [
      ['backEffectBg', 'component', spot(0, 0)],
      ['topdi', 'shape', { x: 10, y: 130, right: 10, bottom: 56, skin: 'panel' }],
      ['topBox', 'shape', { x: 100, y: 60, w: 520, h: 110, skin: 'plate' }],
      ['title', 'text', { x: 110, y: 70, w: 500, h: 90, skin: 'big', align: 'center' }],
      ['camps', 'list', { x: 38, y: 196, right: 38, h: 290, item: 'PagePowerWar/StandingRow', gap: 8 }],
      ['n3', 'text', { x: 40, y: 498, right: 40, h: 40, skin: 'soft', align: 'right' }],
      ['items', 'list', { x: 38, y: 544, right: 38, bottom: 80, item: 'PagePowerWar/FighterRow', gap: 8 }],
      ['topEffectBg', 'component', spot(0, 0)],
      tapToGoOn,
      ...alike('shape', ['n7', 'n8', 'n9'], unseen),
    ],
  },
  StandingRow: {
    size: [644, 90],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['campBg', 'loader', { x: 98, center: 'y', w: 306, h: 74, fit: 'stretch' }],
      ['rank', 'text', { x: 14, y: 0, w: 90, h: 90, skin: 'heading' }],
      ['icon', 'loader', { x: 104, center: 'y', w: 68, h: 68 }],
      ['crown', 'shape', { x: 84, y: 2, w: 40, h: 40, skin: 'crown' }],
      ['name', 'text', { x: 182, y: 10, w: 220, h: 36, skin: 'name' }],
      ['server', 'text', { x: 182, y: 48, w: 220, h: 30, skin: 'soft' }],
      ['castle', 'shape', { x: 410, center: 'y', w: 36, h: 36, skin: 'castle' }],
      ['cities', 'text', { x: 450, y: 0, w: 64, h: 90, skin: 'number' }],
      ['swords', 'shape', { x: 520, center: 'y', w: 36, h: 36, skin: 'swords' }],
      ['kills', 'text', { x: 560, y: 0, w: 76, h: 90, skin: 'number' }],
    ],
    controllers: [
      ['you', 'no', 'yes'],
      ['index', 'winner', 'others'],
    ],
    gears: [
      { on: 'you', page: 1, child: 'bg', set: { skin: 'rowOwn' } },
      { on: 'index', page: 1, child: 'crown', set: { visible: false } },
    ],
  },
  FighterRow: {
    size: [644, 116],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['rank', 'text', { x: 6, y: 0, w: 64, h: 116, skin: 'heading', align: 'center', valign: 'middle', wrap: true }],
      ['head', 'CommonCom/RoleHeadCom', { x: 76, y: 10 }],
      ['gm', 'loader', { x: 186, y: 20, w: 56, h: 28, skin: 'bare', leads: 'name' }],
      ['name', 'text', { x: 246, y: 14, w: 190, h: 38, skin: 'name' }],
      ['camp', 'loader', { x: 186, y: 62, w: 38, h: 38 }],
      ['server', 'text', { x: 230, y: 64, w: 100, h: 34, skin: 'soft' }],
      ['grade', 'loader', { x: 380, y: 58, w: 48, h: 48 }],
      ['score', 'text', { right: 16, y: 14, w: 180, h: 38, skin: 'heading', align: 'right' }],
      ['detail', 'text', { right: 16, y: 64, w: 190, h: 34, skin: 'number', align: 'right' }],
    ],
    controllers: [['you', 'no', 'yes']],
    gears: [{ on: 'you', page: 1, child: 'bg', set: { skin: 'rowOwn' } }],
  },
  CampSituationDlg: {
    size: [720, 1040],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['label1', 'text', { x: 46, y: 92, w: 260, h: 36, skin: 'soft' }],
      ['label2', 'text', { right: 46, y: 92, w: 360, h: 36, skin: 'soft', align: 'right' }],
      ['lineList', 'list', { x: 38, y: 134, right: 38, bottom: 200, item: 'PagePowerWar/FighterRow', gap: 8, virtual: true }],
      ['my', 'PagePowerWar/FighterRow', { x: 38, bottom: 66 }],
      ['tip', 'text', { x: 38, bottom: 24, right: 38, h: 34, skin: 'soft', align: 'center' }],
    ],
  },
  CampSimpleDlg: {
    size: [720, 740],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['periods', 'list', { x: 50, y: 100, right: 50, h: 304, item: 'PagePowerWar/Word', gap: 8 }],
      ['camps', 'list', { x: 38, y: 420, right: 38, h: 290, item: 'PagePowerWar/StandingRow', gap: 8 }],
    ],
  },
  CampRewardDlg: {
    size: [720, 1060],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['tab', 'CommonCom/TabCom', { x: 30, y: 112, w: 660 }],
      ['heading', 'text', { x: 44, y: 216, right: 44, h: 40, skin: 'soft' }],
      ['statements', 'list', { x: 38, y: 262, right: 38, bottom: 150, item: 'PagePowerWar/AwardRow', gap: 8 }],
      ['tasks', 'list', { x: 38, y: 220, right: 38, bottom: 34, item: 'PagePowerWar/TaskRow', gap: 8 }],
      ['headFrame', 'PagePowerWar/HeadFrameCom', { x: 38, y: 220 }],
      ['myLabel', 'text', { x: 44, bottom: 96, w: 380, h: 36, skin: 'soft' }],
      ['myPlace', 'text', { x: 44, bottom: 40, w: 130, h: 50, skin: 'heading' }],
      ['countdown', 'rich', { x: 400, y: 216, right: 44, h: 40, size: 18, align: 'right', valign: 'middle' }],
      ['myRewards', 'list', { x: 430, bottom: 28, right: 44, h: 110, ...itemRow }],
    ],
    controllers: [['type', 'season', 'ranking', 'tasks', 'frame']],
    gears: [
      { on: 'type', page: [2, 3], child: ['heading', 'statements'], set: hidden },
      { on: 'type', page: 1, child: 'heading', set: { w: 350 } },
      { on: 'type', page: [0, 2, 3], child: ['myLabel', 'myPlace', 'countdown', 'myRewards'], set: hidden },
      { on: 'type', page: [0, 1, 3], child: 'tasks', set: hidden },
      { on: 'type', page: [0, 1, 2], child: 'headFrame', set: hidden },
    ],
  },
  AwardRow: {
    size: [644, 126],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['medal', 'loader', { x: 16, center: 'y', w: 64, h: 64 }],
      ['place', 'text', { x: 88, y: 0, w: 110, h: 126, skin: 'heading' }],
      ['rewards', 'list', { x: 206, y: 10, right: 12, h: 110, ...itemRow }],
    ],
  },
  TaskRow: {
    size: [644, 164],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['desc', 'rich', { x: 16, y: 6, right: 16, h: 38, valign: 'middle' }],
      ['rewards', 'list', { x: 16, y: 48, w: 440, h: 110, ...itemRow }],
      ['get', 'AppPreload/Button', rowButton],
      ['done', 'shape', { right: 62, center: 'y', w: 56, h: 56, skin: 'tick', ...hidden }],
    ],
    controllers: [['type', 'open', 'claimed']],
    gears: [
      { on: 'type', page: 1, child: 'get', set: hidden },
      { on: 'type', page: 1, child: 'done', set: { visible: true } },
    ],
  },
  HeadFrameCom: {
    size: [644, 800],
    children: [
      ['bg', 'loader', { x: 0, y: 0, right: 0, h: 440, fit: 'cover' }],
      ...alike('shape', ['di_1', 'di_2', 'bg2'], unseen),
      ['effectNode', 'component', spot(0, 0)],
      ['head', 'CommonCom/RoleHeadCom', { x: 226, y: 150, scale: 2 }],
      ['title', 'text', { x: 20, y: 470, right: 20, h: 50, skin: 'title', align: 'center' }],
      ['content', 'rich', { x: 30, y: 540, right: 30, h: 200, align: 'center', wrap: true }],
    ],
  },
  EventNodeDlg: {
    size: [720, 1280],
    children: [
      ['bg', 'shape', shade],
      ['glow', 'shape', { center: 'x', y: 360, w: 340, h: 340, skin: 'glow' }],
      ['buffIcon', 'loader', { center: 'x', y: 450, w: 160, h: 160, pivot: [0.5, 0.5] }],
      ['title', 'text', { x: 40, y: 690, right: 40, h: 80, skin: 'big', align: 'center' }],
      ['content', 'text', { x: 70, y: 780, right: 70, h: 110, align: 'center', wrap: true }],
      ['tip', 'text', { x: 0, y: 980, right: 0, h: 40, skin: 'soft', align: 'center' }],
    ],
    transitions: [['t0', { steps: [{ child: 'buffIcon', ms: 400, scale: [2.5, 1], alpha: [0, 1] }] }]],
  },
} as const;
