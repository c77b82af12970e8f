/*
 * Lays out the battle page and the table of fight results as data, with bars, icons and lists that
 * other code can find by name. Related parts are tied by strings: a child's `group` repeats the
 * name of a 'group' entry such as 'guildProgress', and both must change together. Mirrored sides
 * share one component: HurtRow places HurtHalf twice and opens the second with `pages: { side: 1
 * }`, whose gears move the head from 0 to 190 and turn the bar red. There the bar moves to 5 and
 * its track to 2, keeping the same margin of 3 as 117 and 114.
 */
import type { Components } from '../../../platform/kit/package';
import { alike, tab, thereAndBack } from '../parts';
import { frame, spot, unseen } from '../places';

/** A round button above the gods' cards. */
const control = { bottom: 196, w: 76, h: 76, skin: 'round' } as const;
/**
 * Size and skin for the three skill pictures of FightDragonCom; each use adds its own x and y.
 * They form a triangle in a width of 120: skill_0 sits in the middle at 31, since 31 + 58 + 31 =
 * 120, while skill_1 starts at 0 and skill_2 one step of 62 further, ending at 62 + 58 = 120. The
 * lower pair begins at y 56 and ends at 114, within the height of 116. A larger w would break the
 * centring and push skill_2 past the edge unless those offsets and the component's size change as
 * well.
 */
const dragonSkill = { w: 58, h: 58, skin: 'portrait' } as const;
/**
 * A plus mark centred on each skill picture, which depends on both sizes: (58 - 24) / 2 = 17. So
 * plus_0 is at 31 + 17 = 48 and 2 + 17 = 19, and plus_1 at 0 + 17 = 17 and 56 + 17 = 73, with
 * plus_2 following by the same step of 62 as the pictures. If either size changes, those written
 * positions must be worked out again, as nothing here derives them. The marks start hidden, and
 * FightDragonCom has no gear that shows them, so its 'type' page alone does not bring them up.
 */
const dragonPlus = { w: 24, h: 24, skin: 'plus', visible: false } as const;

/** The battle page, and the statistics of a fight. */
export const fight = {
  FightPageCom: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['redImgFg', 'shape', { x: 0, y: 0, w: 720, h: 1280, skin: 'redEdge', visible: false, touchable: false }],
      ['bigSkillMask', 'shape', { fill: true, skin: 'shade', visible: false }],
      ['topBg', 'loader', { x: 0, y: 0, w: 720, h: 116, skin: 'header', alpha: 0.92 }],
      ['topBg0', 'loader', { x: 0, y: 0, w: 720, h: 116, skin: 'bare' }],
      ['topCom', 'component', { x: 0, y: 0, w: 720, h: 116, touchable: false }],
      ['di1', 'loader', { x: 66, y: 46, w: 290, h: 30, skin: 'track' }],
      ['di2', 'loader', { x: 360, y: 46, w: 290, h: 30, skin: 'track' }],
      ['bar1bottom', 'loader', { x: 76, y: 50, w: 267, h: 22, skin: 'barGreen' }],
      ['bar1top', 'loader', { x: 76, y: 50, w: 267, h: 22, skin: 'barGreen' }],
      ['bar2bottom', 'loader', { x: 371, y: 50, w: 267, h: 22, skin: 'barRed', fit: 'stretch' }],
      ['bar2top', 'loader', { x: 371, y: 50, w: 267, h: 22, skin: 'bar', fit: 'stretch' }],
      ['myPercent', 'text', { x: 140, y: 46, w: 80, h: 30, skin: 'number', align: 'right' }],
      ['myPercentMark', 'text', { x: 222, y: 46, w: 24, h: 30, skin: 'number', text: '%' }],
      ['EnemyPercent', 'text', { x: 430, y: 46, w: 80, h: 30, skin: 'number', align: 'right' }],
      ['EnemyPercentMark', 'text', { x: 512, y: 46, w: 24, h: 30, skin: 'number', text: '%' }],
      ['EnemyHpCount', 'text', { right: 88, y: 46, w: 70, h: 30, skin: 'starText', align: 'right' }],
      ['myName', 'text', { x: 98, y: 14, w: 230, h: 30, skin: 'name' }],
      ['EnemyName', 'text', { right: 98, y: 14, w: 230, h: 30, skin: 'name', align: 'right' }],
      ['time', 'text', { center: 'x', y: 82, w: 100, h: 32, skin: 'heading', align: 'center' }],
      ...alike('PageMain/RoundMark', ['fightTeamWordA1', 'fightTeamWordA2', 'fightTeamWordA3'], { x: 128, y: 82 }, [-29, 0]),
      ['fightTeamWordB1', 'PageMain/RoundMark', { right: 128, y: 82 }],
      ['fightTeamWordB2', 'PageMain/RoundMark', { right: 99, y: 82 }],
      ['fightTeamWordB3', 'PageMain/RoundMark', { right: 70, y: 82 }],
      ['element1', 'loader', { x: 0, y: 20, w: 70, h: 70 }],
      ['element2', 'loader', { right: 0, y: 20, w: 70, h: 70 }],
      ['xiaokuang11', 'shape', { x: 28, y: 92, w: 36, h: 22, skin: 'badge', visible: false }],
      ['xiaokuang12', 'shape', { x: 28, y: 116, w: 36, h: 22, skin: 'badge', visible: false }],
      ['xiaokuang21', 'shape', { right: 28, y: 92, w: 36, h: 22, skin: 'badge', visible: false }],
      ['xiaokuang22', 'shape', { right: 28, y: 116, w: 36, h: 22, skin: 'badge', visible: false }],
      ['element11', 'text', { x: 34, y: 92, w: 30, h: 22, size: 14, visible: false }],
      ['element12', 'text', { x: 34, y: 116, w: 30, h: 22, size: 14, visible: false }],
      ['element21', 'text', { right: 34, y: 92, w: 30, h: 22, size: 14, align: 'right', visible: false }],
      ['element22', 'text', { right: 34, y: 116, w: 30, h: 22, size: 14, align: 'right', visible: false }],
      ['ele1Click', 'component', { x: 0, y: 10, w: 76, h: 90 }],
      ['ele2Click', 'component', { right: 0, y: 10, w: 76, h: 90 }],
      ['myDragon', 'PageMain/FightDragonCom', { x: 3, y: 186 }],
      ['enemyDragon', 'PageMain/FightDragonCom', { right: 10, y: 196 }],
      ['copyinfo', 'PageMain/CopyInfoCom', { x: 10, y: 122, touchable: false }],
      ['LeftCom', 'PageMain/FightLeftCom', { x: 0, y: 312 }],
      ['holyIcon1', 'PageMain/HolyIconCom', { x: 0, bottom: 280 }],
      ['holyIcon2', 'PageMain/HolyIconCom', { right: 0, y: 316 }],
      ['HallowGrp_2', 'component', { x: 0, bottom: 280, w: 120, h: 136 }],
      ['HallowGrp_1', 'component', { right: 0, y: 316, w: 120, h: 136 }],
      ['jinduBg', 'shape', { x: 262, y: 146, w: 288, h: 28, skin: 'track', group: 'progress' }],
      ['jindu1', 'loader', { x: 266, y: 150, w: 280, h: 20, skin: 'bar' }],
      ['jindu1_act', 'loader', { x: 266, y: 150, w: 280, h: 20, skin: 'barBlue' }],
      ['jinduTxt', 'text', { x: 266, y: 145, w: 280, h: 30, skin: 'number', align: 'center', group: 'progress' }],
      ['rewardBox', 'loader', { x: 554, y: 128, w: 64, h: 64, group: 'guildProgress' }],
      ['rewardBoxCount', 'text', { x: 564, y: 168, w: 56, h: 24, skin: 'number', align: 'right', group: 'guildProgress' }],
      ['buffIcon', 'loader', { x: 196, y: 130, w: 60, h: 60, skin: 'portrait', group: 'guildProgress' }],
      ['buffCount', 'text', { x: 206, y: 168, w: 50, h: 24, skin: 'number', align: 'right', touchable: false, group: 'guildProgress' }],
      ['progress', 'group', { x: 0, y: 0 }],
      ['guildProgress', 'group', { x: 0, y: 0 }],
      ['BottomMaskBg', 'loader', { x: 0, y: 1108, w: 720, h: 172, skin: 'footer', group: 'bottomCom' }],
      ['GodList', 'list', { x: 15, y: 1092, w: 690, h: 184, item: 'PageMain/GodItem', flow: 'right', gap: 20, align: 'center', group: 'bottomCom' }],
      ['cardEffects', 'component', spot(0, 0)],
      ['bottomCom', 'group', { x: 0, y: 0 }],
      ['buffBt', 'loader', { ...control, x: 6 }],
      ['btnLockCamera', 'loader', { ...control, x: 105, visible: false }],
      ['skipBt', 'PageMain/SkipFightIcon', { x: 448, bottom: 196, visible: false }],
      ['speedBt', 'loader', { ...control, x: 538 }],
      ['autoFightIcon', 'PageMain/autoFightIcon', { right: 6, bottom: 192 }],
      ['autoFightCom', 'PageMain/AutoFightTip', { center: 'x', bottom: 330, visible: false }],
      ['LeaveIcon', 'button', { right: 10, y: 124, w: 60, h: 60, skin: 'close', text: '×' }],
    ],
    transitions: [['enter', { steps: [{ alpha: [0, 1], ms: 250 }] }]],
  },
  RoundMark: {
    size: [26, 26],
    children: [
      ['n0', 'shape', { fill: true, skin: 'barRed' }],
      ['textNum', 'text', { fill: true, skin: 'number', size: 16, align: 'center' }],
    ],
    controllers: [['color', 'enemy', 'own', 'lost']],
    gears: [
      { on: 'color', page: 1, child: 'n0', set: { skin: 'barBlue' } },
      { on: 'color', page: 2, child: 'n0', set: { skin: 'buttonGrey' } },
    ],
  },
  FightDragonCom: {
    size: [120, 116],
    children: [
      ['skill_0', 'loader', { ...dragonSkill, x: 31, y: 2 }],
      ...alike('loader', ['skill_1', 'skill_2'], { ...dragonSkill, x: 0, y: 56 }, [62, 0]),
      ['plus_0', 'shape', { ...dragonPlus, x: 48, y: 19 }],
      ...alike('shape', ['plus_1', 'plus_2'], { ...dragonPlus, x: 17, y: 73 }, [62, 0]),
    ],
    controllers: [['type', '0', '1', '2']],
  },
  HolyIconCom: {
    size: [120, 136],
    opaque: false,
    children: [
      ['bgEffect', 'component', spot(0, 0)],
      ['ground', 'shape', { x: 14, y: 28, w: 92, h: 92, skin: 'portrait' }],
      ['icon_2', 'loader', { x: 20, y: 32, w: 80, h: 80, pivot: [0.5, 0.5] }],
      ['process_di_2', 'loader', { x: 12, bottom: 6, w: 96, h: 16, skin: 'track' }],
      ['process_orange_2', 'loader', { x: 15, bottom: 9, w: 90, h: 10, skin: 'bar' }],
      ['info', 'PageMain/HolyInfoCom', { x: 120, y: 20, visible: false, touchable: false }],
    ],
    transitions: [['t0', { steps: thereAndBack({ child: 'icon_2', scale: [1, 1.3], ms: 150 }) }]],
  },
  HolyInfoCom: {
    size: [340, 112],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['name', 'text', { x: 18, y: 8, w: 304, h: 34, skin: 'heading' }],
      ['about', 'text', { x: 18, y: 44, w: 304, h: 60, size: 18, wrap: true }],
    ],
  },
  CopyInfoCom: {
    size: [180, 60],
    opaque: false,
    children: [
      ['name', 'text', { x: 0, y: 0, w: 180, h: 32, skin: 'name' }],
      ['stage', 'text', { x: 0, y: 32, w: 180, h: 28, skin: 'number' }],
    ],
  },
  AutoFightTip: {
    size: [320, 60],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['fight', 'text', { fill: true, skin: 'heading', align: 'center' }],
      ['find', 'text', { fill: true, skin: 'heading', align: 'center' }],
    ],
  },
  SkipFightIcon: {
    size: [76, 76],
    children: [
      ['icon', 'loader', { fill: true, skin: 'round' }],
      ['roll', 'loader', { x: 16, y: 16, w: 44, h: 44, skin: 'skip' }],
      ['arc1', 'PageMain/HalfRing', { x: 38, y: 0 }],
      ['arc2', 'PageMain/HalfRing', { x: 0, y: 0, pivot: [0.5, 0.5], rotation: 180 }],
    ],
    transitions: [['t0', { steps: [{ child: 'roll', alpha: [0.5, 1], ms: 500 }] }]],
  },
  HalfRing: {
    size: [38, 76],
    opaque: false,
    children: [['bar', 'loader', { x: 0, y: 0, w: 38, h: 76, skin: 'bare', pivot: [0, 0.5] }]],
  },
  autoFightIcon: {
    size: [84, 84],
    children: [
      ['icon', 'loader', { x: 4, y: 4, w: 76, h: 76, skin: 'portrait' }],
      ['n0', 'shape', { x: 20, y: 14, w: 44, h: 44, skin: 'swords' }], // sign
      ['n98', 'shape', { x: 35, y: -3, w: 14, h: 14, skin: 'round', touchable: false, visible: false }], // point
      ['title', 'text', { x: 0, y: 56, w: 84, h: 26, skin: 'number', align: 'center' }],
      ['locked', 'shape', { right: 0, y: 0, w: 32, h: 32, skin: 'lock', visible: false }],
    ],
    controllers: [['effect', 'off', 'on']],
    gears: [
      { on: 'effect', page: 1, child: 'icon', set: { skin: 'round' } },
      { on: 'effect', page: 1, child: 'n0', set: { skin: 'swordsGold' } },
    ],
  },
  GodItem: {
    size: [114, 184],
    opaque: false,
    children: [
      ['item', 'PageMain/GodItemInfo', { x: 0, y: 30 }],
      ['itemEffect', 'component', spot(7, 29)], // from here the effects of full anger find the middle of the face
    ],
  },
  GodItemInfo: {
    size: [114, 150],
    children: [
      ['bg', 'loader', { fill: true, skin: 'card' }],
      ['RedProBg', 'loader', { x: 6, y: 113, w: 102, h: 16, skin: 'track' }],
      ['RedPro', 'loader', { x: 8, y: 115, w: 98, h: 12, skin: 'barGreen' }],
      ['RedProBg2', 'loader', { x: 6, y: 130, w: 102, h: 14, skin: 'track' }],
      ['RedPro2', 'loader', { x: 8, y: 132, w: 98, h: 10, skin: 'barBlue' }],
      ['BuffList', 'list', { x: 2, y: -28, w: 110, h: 26, item: 'PageMain/GodItemBuff', flow: 'right', gap: 2, touchable: false }],
      ['godIcon', 'CommonCom/ItemIconCom', { x: 4, y: 4, touchable: false }],
      ['death', 'shape', unseen],
      ['ready', 'shape', { fill: true, skin: 'selected', visible: false }],
    ],
    controllers: [['look', 'normal', 'ready']],
    gears: [
      { on: 'look', page: 1, child: 'ready', set: { visible: true } },
      { on: 'look', page: 1, child: 'RedPro2', set: { skin: 'bar' } },
    ],
  },
  GodItemBuff: { size: [26, 26], children: [['icon', 'loader', { fill: true }]] },
  FightLeftCom: {
    size: [236, 420],
    opaque: false,
    children: [
      ['down', 'PageMain/FightLeftDownAnim', { x: 0, y: 46 }],
      ['top', 'PageMain/FightLeftTopCom', { x: 0, y: 0 }],
      ['gain', 'rich', { center: 'x', y: 0, w: 150, h: 20, size: 20, align: 'center', touchable: false, visible: false }],
    ],
    controllers: [['type', 'gold', 'gem', 'damage', 'players']],
    transitions: [['t0', { steps: [{ child: 'down', alpha: [0, 1], ms: 200 }] }]],
  },
  FightLeftTopCom: {
    size: [236, 44],
    children: [
      ['TitleBg', 'loader', { fill: true, skin: 'plate' }],
      ['TitleTxt', 'text', { x: 12, y: 0, w: 180, h: 44, touchable: false, skin: 'name' }],
      ['Arrow', 'shape', { right: 8, y: 8, w: 28, h: 28, skin: 'arrow', pivot: [0.5, 0.5], rotation: 90 }],
    ],
    controllers: [['type', '0', '1']],
  },
  FightLeftDownAnim: {
    size: [236, 370],
    opaque: false,
    children: [['obj', 'PageMain/FightLeftDownCom', { x: 0, y: 0 }]],
    controllers: [['type', '0', '1']],
  },
  FightLeftDownCom: {
    size: [236, 370],
    children: [
      ['ListBg', 'loader', { x: 0, y: 0, w: 236, h: 370, skin: 'well' }],
      ['list', 'list', { x: 4, y: 6, w: 228, h: 250, item: 'PageMain/txtItem', virtual: true }],
      ['list_one', 'list', { x: 4, y: 300, w: 228, h: 65, item: 'PageMain/txtItem', virtual: true }],
      ['copy_list', 'list', { x: 12, y: 6, w: 212, h: 188, item: 'PageMain/FightLeftTxt', gap: 4 }],
      ['line', 'shape', { x: 8, y: 294, w: 220, h: 2, skin: 'line' }],
      ['icon', 'loader', { x: 12, y: 138, w: 44, h: 44, group: 'exp_gold' }],
      ['des', 'rich', { x: 10, y: 6, w: 216, size: 18, wrap: true }],
      ['title_1', 'text', { x: 14, y: 12, w: 208, h: 30, skin: 'gold', group: 'exp_gold' }],
      ['num_1', 'text', { x: 14, y: 46, w: 208, h: 44, skin: 'number', size: 30, group: 'exp_gold' }],
      ['title_2', 'text', { x: 14, y: 104, w: 208, h: 30, skin: 'gold', group: 'exp_gold' }],
      ['num_2', 'text', { x: 60, y: 138, w: 166, h: 44, skin: 'number', size: 30, group: 'exp_gold' }],
      ['exp_gold', 'group', { x: 0, y: 0 }],
    ],
    controllers: [['type', '0', '1']],
  },
  FightLeftTxt: {
    size: [200, 30],
    opaque: false,
    children: [
      ['sp', 'loader', { x: 0, y: 2, w: 26, h: 26, skin: 'bare' }],
      ['content', 'rich', { x: 4, y: 2, w: 145, size: 18, wrap: true }],
      ['star', 'text', { right: 4, y: 2, w: 46, h: 26, skin: 'starText', align: 'right' }],
    ],
  },
  txtItem: {
    size: [228, 30],
    opaque: false,
    children: [
      ['progress', 'progress', { x: 0, y: 2, w: 228, h: 26 }],
      ['NameText', 'text', { x: 8, y: 2, w: 120, h: 26, skin: 'iconName' }],
      ['NumText', 'text', { right: 8, y: 2, w: 90, h: 26, skin: 'iconName', align: 'right' }],
    ],
  },
  playerItem: {
    size: [228, 64],
    opaque: false,
    children: [
      ['n0', 'shape', { x: 58, y: 35, w: 170, h: 22, skin: 'track' }],
      ['n1', 'CommonCom/RoleHeadCom', { x: 2, y: 6, scale: 0.54 }],
      ['levelBg', 'shape', { x: 0, y: 42, w: 38, h: 22, skin: 'plate' }],
      ['level', 'text', { x: 0, y: 42, w: 38, h: 22, size: 16, align: 'center' }],
      ['n2', 'loader', { x: 60, y: 37, w: 166, h: 18, skin: 'barRed' }],
      ['n3', 'loader', { x: 58, y: 6, w: 28, h: 26 }],
      ['n4', 'text', { x: 60, y: 34, w: 160, h: 24, skin: 'iconName', align: 'right' }],
      ['n5', 'text', { x: 90, y: 6, w: 136, h: 26, skin: 'small' }],
    ],
  },

  /** What each fighter has done in a fight. */
  HurtStatisitcs: {
    size: [720, 880],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ...alike('PageMain/HurtTab', ['tab0', 'tab1', 'tab2'], { x: 36, y: 98 }, [220, 0]),
      ['title1', 'text', { x: 36, y: 168, w: 290, h: 38, skin: 'heading', align: 'center' }],
      ['title2', 'text', { right: 36, y: 168, w: 290, h: 38, skin: 'heading', align: 'center' }],
      ['list', 'list', { x: 30, y: 212, w: 660, bottom: 36, item: 'PageMain/HurtRow', gap: 8, virtual: true }],
    ],
  },
  HurtTab: tab([208, 62], ['state', 'other', 'chosen']),
  HurtRow: {
    size: [660, 120],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['mine', 'PageMain/HurtHalf', { x: 8, y: 7 }],
      ['theirs', 'PageMain/HurtHalf', { right: 8, y: 7, pages: { side: 1 } }],
      ['sign', 'shape', { center: 'both', w: 40, h: 40, skin: 'swords' }],
    ],
    controllers: [['category', 'dealt', 'taken', 'healed']],
    gears: [
      { on: 'category', page: 1, child: 'sign', set: { skin: 'shield' } },
      { on: 'category', page: 2, child: 'sign', set: { skin: 'heart' } },
    ],
  },
  HurtHalf: {
    size: [296, 106],
    children: [
      ['head', 'CommonCom/ItemIconCom', { x: 0, y: 0 }],
      ['value', 'text', { x: 116, y: 16, w: 176, h: 36, skin: 'number', size: 24, align: 'center' }],
      ['track', 'shape', { x: 114, y: 58, w: 180, h: 24, skin: 'track' }],
      ['bar', 'shape', { x: 117, y: 61, w: 174, h: 18, skin: 'barBlue' }],
    ],
    controllers: [['side', 'mine', 'theirs']],
    gears: [
      { on: 'side', page: 1, child: 'head', set: { x: 190 } },
      { on: 'side', page: 1, child: 'value', set: { x: 4 } },
      { on: 'side', page: 1, child: 'track', set: { x: 2 } },
      { on: 'side', page: 1, child: 'bar', set: { x: 5, skin: 'barRed' } },
    ],
  },
} as const satisfies Components;
