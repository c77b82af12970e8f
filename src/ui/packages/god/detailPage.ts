/*
 * Describes the page of one hero and the parts it is put together from, as plain data that keeps
 * its literal types and is checked against Components. The page places its parts by names such as
 * PageGod/UpLevel; seven tabs share one place and start hidden, so none shows until it is made
 * visible. A controller lists its pages after its own name, and gears refer to those pages by
 * position from 0, so moving a page name means renumbering the gears and the pages values that
 * select it. Constants shared between tabs keep their common rows at the same height.
 */
import type { Components } from '../../../platform/kit/package';
import { alike } from '../parts';
import { redPoint, unseen } from '../places';

/** Where every tab stands: on the panel, above the bar. */
const tabPlace = { x: 0, bottom: 92, visible: false } as const;
/**
 * The width is that of the page, and the height fills the room between the name plate and the bar.
 * With the bottom of 92 from tabPlace, a tab on the 1280 high page runs from 738 to 1188, while
 * nameBg ends at 736 and the bar begins at 1196. Tabs hang from the lower edge, so a greater
 * height grows upwards: 460 would start at 728 and reach into the name plate. The titles and the
 * main button are placed by y from the top of the tab, so they would move up with it.
 */
const tabSize = [720, 450] as const;
/**
 * Places upStarBtn in both UpLevel and UpStarCom, with the same 280 by 66 as that part's own size.
 * Centred in 720 it covers x from 220 to 500, which leaves 26 to cancel, ending at 194, and 26 to
 * upToMax, beginning at 526; the cost beside it begins at 520. Downwards it runs from 378 to 444,
 * starting 6 below costBg and godList, which both end at 372, and stopping 6 above the lower edge
 * of the tab. A larger button has to be weighed against these neighbours in both tabs.
 */
const mainButton = { center: 'x', y: 378, w: 280, h: 66 } as const;
/**
 * The type is a page number of the controller in SideButton: 0 keeps the crown, 1 turns the icon
 * into the light and 2 into the hammer. The y has to leave room for a height of 96, so the button
 * at 190 ends at 286 and the next can stand at 296. That one ends at 392, and the third starts
 * only at 590, which keeps the space around the next arrow, from 450 to 510, free. With a width of
 * 88 and 10 to the right, the buttons begin at x 622, just beside funcTalk, which ends at 620.
 */
const sideButton = (y: number, type: number) => ({ right: 10, y, pages: { type } }) as const;

/** What a hero is, as the tabs of an own hero and of a picture both tell it. */
const values = [
  ['advBg', 'shape', { x: 24, y: 4, w: 330, h: 46, skin: 'well' }],
  ['advTxt', 'text', { x: 40, y: 4, w: 110, h: 46, size: 22, color: '#bdb2e6' }],
  ['advValue', 'rich', { x: 150, y: 4, w: 190, h: 46, skin: 'heading', align: 'right' }],
  ['lvlBg', 'shape', { x: 366, y: 4, w: 330, h: 46, skin: 'well' }],
  ['lvlTxt', 'text', { x: 382, y: 4, w: 140, h: 46, size: 22, color: '#bdb2e6' }],
  ['attrLine', 'shape', { x: 250, y: 77, right: 76, h: 2, skin: 'line' }],
  ['tanhao', 'button', { right: 24, y: 57, w: 42, h: 42, skin: 'help', text: 'i' }],
  ['propertyList', 'list', { x: 24, y: 104, w: 672, h: 46, item: 'PageGod/propertyItem', columns: 3, gap: 6 }],
  ['skillLine', 'shape', { x: 250, y: 175, right: 24, h: 2, skin: 'line' }],
  ['skillList', 'list', { x: 24, y: 196, w: 672, h: 100, item: 'PageGod/SkillCell', flow: 'right', gap: 34, align: 'center' }],
  ['maxLvlTxt', 'rich', { x: 24, y: 300, w: 672, h: 30, skin: 'soft', align: 'center' }],
] as const;
/**
 * Heads the attributes in UpLevel as attrTitle and in PicInfo as basicAttri; the child names
 * differ, so the title is shared as a place and not as a child in values. It has to keep step with
 * attrLine there: the title runs from y 62 to 94 with its middle at 78, which is also the middle
 * of the line at 77 with its height of 2. It ends at x 240, 10 before the line begins, so a wider
 * title would run into the line unless that starts further right.
 */
const attrTitle = { x: 30, y: 62, w: 210, h: 32, skin: 'heading' } as const;
/**
 * Heads the skills in UpLevel as skillTitle and in PicInfo as godSuitTitle, and its middle at 176
 * is that of skillLine. It fits between the two lists in values: propertyList ends at 150, and
 * skillList begins at 196, 4 below the end of the title at 192. The upper list has room for a
 * single row, as three items of 220 with two gaps of 6 fill its width of 672, and its height of 46
 * holds one item of 44. Making room for a second row means moving this title, the line and all
 * that follows.
 */
const skillTitle = { x: 30, y: 160, w: 210, h: 32, skin: 'heading' } as const;
/**
 * The children of UpLevel that tell the price of a level, named together so that one gear can hide
 * them. That gear covers pages 1 to 5 of c1, so the price shows on page 0 alone, and a page added
 * to c1 has to be added to the gear too if it has no price. The names must match the children of
 * UpLevel exactly. The space that is freed goes to maxLvlTxt, which moves from y 300 to 326 while
 * the button stays, and to 360 on pages 2 and 4, where the button is hidden as well.
 */
const levelCosts = ['costBg', 'goldIcon', 'goldNum', 'crystalIcon', 'crystalNum'] as const;

/** The page of one hero, with the tabs on which it grows. */
export const detailPage = {
  /** The figure above, what can be done with it below. */
  GodInfoPage: {
    size: [720, 1280],
    children: [
      // Long enough for the tallest screen, on which it stands lower, as the figure does.
      ['Bg', 'loader', { x: 0, y: -200, w: 720, h: 1900, sinks: 0.5, fit: 'stretch', endless: true, skin: 'page' }],
      ['GodModelSpr', 'component', { x: 0, y: 0, w: 720, h: 720 }],
      ['powerBg', 'shape', { x: 60, y: 112, w: 190, h: 46, skin: 'toast' }],
      ['powerIcon', 'shape', { x: 92, y: 121, w: 28, h: 28, skin: 'swords' }],
      ['power', 'text', { x: 122, y: 112, w: 118, h: 46, skin: 'heading', align: 'center' }],
      ['power2', 'text', { x: 122, y: 112, w: 118, h: 46, visible: false }],
      ['troopClick', 'component', { x: 10, y: 100, w: 72, h: 72, skin: 'portrait' }],
      ['troop', 'text', { x: 18, y: 108, w: 28, h: 28, scale: 2, touchable: false }],
      ['lockIcon', 'loader', { right: 24, y: 108, w: 60, h: 60 }],
      ['traitsBg', 'shape', { x: 10, y: 182, w: 188, h: 104, skin: 'toast' }],
      ['rarity', 'CommonCom/GodRarity', { x: 24, y: 196 }],
      ['job', 'text', { x: 24, y: 219, w: 156, h: 30, skin: 'name' }],
      ['level1', 'text', { x: 24, y: 250, h: 30, skin: 'name' }],
      ['level2', 'text', { x: 104, y: 250, h: 30, skin: 'name' }],
      ['up', 'shape', { x: 14, y: 450, w: 60, h: 60, skin: 'arrowLeft' }],
      ['next', 'shape', { right: 14, y: 450, w: 60, h: 60, skin: 'arrow' }],
      ['skinFunc', 'PageGod/SideButton', sideButton(190, 0)],
      ['potenFunc', 'PageGod/SideButton', sideButton(296, 1)],
      ['partFunc', 'PageGod/SideButton', sideButton(590, 2)],
      ['godFire', 'PageGod/FireMark', { x: 16, y: 594 }],
      ['armTop', 'PageGod/ArmTop', { x: 0, y: 160, visible: false }],
      ['panel', 'shape', { x: -6, right: -6, bottom: -30, h: 602, skin: 'panel' }],
      ['Bg2', 'loader', { x: 0, bottom: 84, w: 720, h: 470, fit: 'cover', alpha: 0.1, touchable: false }],
      ['nameBg', 'shape', { center: 'x', bottom: 544, w: 460, h: 72, skin: 'toast' }],
      ['name', 'text', { center: 'x', bottom: 574, w: 340, h: 40, skin: 'title', align: 'center' }],
      ['title', 'text', { center: 'x', bottom: 549, w: 430, h: 25, skin: 'soft', align: 'center' }],
      ['sex', 'loader', { x: 538, bottom: 576, w: 30, h: 30 }],
      ['upLevel', 'PageGod/UpLevel', tabPlace],
      ['equip', 'PageGod/Equip', tabPlace],
      ['upStar', 'PageGod/UpStarCom', tabPlace],
      ['awaken', 'PageGod/GodAwaken', tabPlace],
      ['arm', 'PageGod/GodArm', tabPlace],
      ['pic', 'PageGod/PicInfo', tabPlace],
      ['pic_skin', 'PageGod/PicSkin', tabPlace],
      ['bar', 'shape', { x: -4, right: -4, bottom: -4, h: 88, skin: 'footer' }],
      ['Bg3', 'loader', { x: 0, bottom: 0, w: 720, h: 82, fit: 'cover', alpha: 0.15, touchable: false }],
      ['tabUI', 'CommonCom/TabUICom', { x: 8, right: 8, bottom: 10, h: 64 }],
      ['funcTalk', 'PageGod/FuncTalk', { right: 100, y: 380, visible: false }],
      ['head', 'PageGod/GodInfoHead', { x: 0, y: 0 }],
    ],
    controllers: [['c1', 'figure', 'arms']],
    gears: [{ on: 'c1', page: 1, child: ['traitsBg', 'rarity', 'job', 'level1', 'level2'], set: { visible: false } }],
  },
  GodInfoHead: {
    size: [720, 92],
    children: [
      ['backBg', 'shape', { fill: true, skin: 'header' }],
      ['leaveBg', 'shape', { x: 12, y: 16, w: 60, h: 60, skin: 'round' }],
      ['leave', 'shape', { x: 26, y: 30, w: 32, h: 32, skin: 'back' }],
      ['LeavePageBox', 'component', { x: 0, y: 0, w: 84, h: 92 }],
      ['Name', 'text', { x: 86, y: 4, w: 150, h: 84, skin: 'title', valign: 'middle' }],
      ['wenhao', 'button', { x: 248, y: 26, w: 40, h: 40, skin: 'help', text: '?' }],
      ['list_money', 'list', { x: 296, y: 26, right: 10, h: 44, item: 'CommonCom/Money', flow: 'right', gap: 4, align: 'right' }],
    ],
  },
  GodTabItem: {
    size: [172, 64],
    children: [
      ['bg', 'shape', { fill: true, skin: 'tab' }],
      ['icon', 'loader', { x: 8, center: 'y', w: 44, h: 44 }],
      ['title', 'text', { x: 52, y: 0, w: 114, h: 64, skin: 'name', size: 18, align: 'center' }],
      ['rp', 'shape', redPoint],
    ],
    controllers: [['select', 'normal', 'selected']],
    gears: [
      { on: 'select', page: 1, child: 'bg', set: { skin: 'plate' } },
      { on: 'select', page: 1, child: 'title', set: { color: '#ffd97a' } },
    ],
  },
  SideButton: {
    kind: 'button',
    size: [88, 96],
    children: [
      ['bg', 'shape', { x: 8, y: 0, w: 72, h: 72, skin: 'portrait' }],
      ['icon', 'shape', { x: 23, y: 15, w: 42, h: 42, skin: 'crown' }],
      ['title', 'text', { x: -12, y: 70, w: 108, h: 24, skin: 'iconName', align: 'center' }],
      ['rp', 'shape', { ...redPoint, right: 6 }],
    ],
    controllers: [['type', 'skin', 'potential', 'more']],
    gears: [
      { on: 'type', page: 1, child: 'icon', set: { skin: 'light' } },
      { on: 'type', page: 2, child: 'icon', set: { skin: 'hammer' } },
    ],
  },
  FireMark: {
    size: [76, 76],
    children: [
      ['bg', 'shape', { fill: true, skin: 'portrait' }],
      ['flame', 'shape', { center: 'both', w: 46, h: 46, skin: 'fire' }],
      ['icon', 'loader', { center: 'both', w: 60, h: 60 }],
      ['title', 'text', { right: 0, bottom: 0, w: 30, h: 26, skin: 'number', align: 'center' }],
      ['rp', 'shape', redPoint],
    ],
  },
  FuncTalk: {
    size: [210, 276],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['funcs', 'list', { x: 12, y: 12, w: 186, h: 252, item: 'PageGod/FuncItem', gap: 6 }],
    ],
  },
  FuncItem: {
    size: [186, 58],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['icon', 'shape', { x: 12, center: 'y', w: 32, h: 32, skin: 'refresh' }],
      ['title', 'text', { x: 54, y: 0, w: 126, h: 58, skin: 'name' }],
      ['rp', 'shape', redPoint],
    ],
    controllers: [['type', 'reset', 'return', 'strategy', 'share']],
    gears: [
      { on: 'type', page: 1, child: 'icon', set: { skin: 'arrowLeft' } },
      { on: 'type', page: 2, child: 'icon', set: { skin: 'mail' } },
      { on: 'type', page: 3, child: 'icon', set: { skin: 'chat' } },
    ],
  },

  // Levels

  UpLevel: {
    size: tabSize,
    opaque: false,
    children: [
      ...values,
      ['level1', 'text', { x: 520, y: 4, w: 100, h: 46, skin: 'heading', align: 'right' }],
      ['level2', 'text', { x: 622, y: 4, w: 66, h: 46, size: 22 }],
      ['attrTitle', 'text', attrTitle],
      ['skillTitle', 'text', skillTitle],
      ['costBg', 'shape', { center: 'x', y: 334, w: 380, h: 38, skin: 'label' }],
      ['goldIcon', 'loader', { x: 200, y: 336, w: 34, h: 34 }],
      ['goldNum', 'text', { x: 240, y: 334, w: 120, h: 38 }],
      ['crystalIcon', 'loader', { x: 380, y: 336, w: 34, h: 34 }],
      ['crystalNum', 'text', { x: 420, y: 334, w: 120, h: 38 }],
      ['upLvlBtn', 'PageGod/upStarBtn', mainButton],
      ['upToMax', 'AppPreload/Button', { right: 24, y: 382, w: 170, h: 58, visible: false }],
    ],
    controllers: [['c1', 'level', 'breach', 'capped', 'topBreach', 'kept', 'pantheon']],
    gears: [
      { on: 'c1', page: [1, 2, 3, 4, 5], child: levelCosts, set: { visible: false } },
      { on: 'c1', page: [2, 4], child: 'upLvlBtn', set: { visible: false } },
      { on: 'c1', page: [2, 4], child: 'maxLvlTxt', set: { y: 360 } },
      { on: 'c1', page: [1, 3, 5], child: 'maxLvlTxt', set: { y: 326 } },
    ],
  },
  /** Makes a hero grow, in levels or in stars. */
  upStarBtn: {
    kind: 'button',
    size: [280, 66],
    children: [
      ['btnBg', 'shape', { fill: true, skin: 'button' }],
      ['icon', 'shape', unseen],
      ['title', 'text', { fill: true, skin: 'buttonText', align: 'center' }],
      ['redPoint', 'shape', { ...redPoint, right: -4, y: -4 }],
    ],
    controllers: [['c1', 'plain', 'level', 'breach', 'disabled']],
    gears: [{ on: 'c1', page: 3, child: 'btnBg', set: { skin: 'buttonGrey' } }],
  },
  propertyItem: {
    size: [220, 44],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'loader', { x: 6, y: 6, w: 32, h: 32 }],
      ['name', 'text', { x: 40, y: 0, w: 86, h: 44, skin: 'soft' }],
      ['num', 'text', { right: 10, y: 0, w: 76, h: 44, skin: 'name', align: 'right' }],
    ],
  },
  SkillCell: {
    size: [96, 96],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['icon', 'loader', { x: 5, y: 5, right: 5, bottom: 5 }],
      ['mask', 'shape', { fill: true, skin: 'iconShade', visible: false }],
      ['lvldi', 'shape', { right: -2, bottom: -2, w: 34, h: 30, skin: 'badge' }],
      ['level', 'text', { right: -2, bottom: -2, w: 34, h: 30, skin: 'number', align: 'center' }],
    ],
  },

  // Stars and awakening

  UpStarCom: {
    size: tabSize,
    opaque: false,
    children: [
      ['starInfoCom', 'PageGod/StarInfo', { x: 24, y: 4 }],
      ...alike('shape', ['tipIcon', 'titleBg1', 'runeChange'], unseen),
      ['godList', 'list', { x: 24, y: 200, w: 672, h: 172, item: 'PageGod/MaterialSlot', flow: 'right', gap: 2, align: 'center' }],
      ['cancel', 'AppPreload/Button', { x: 24, y: 380, w: 170, h: 62, pages: { color: 1 } }],
      ['upStarBtn', 'PageGod/upStarBtn', mainButton],
      ['rune', 'CommonCom/ItemIconCom', { x: 567, y: 206 }],
      ['cost', 'CommonCom/IconItem3', { x: 520, y: 391 }],
      ['cost2', 'CommonCom/IconItem3', { x: 520, y: 391 }],
      ['runeTxt', 'text', { x: 540, y: 168, w: 160, h: 32, skin: 'heading', align: 'center' }],
      ['tipTxt', 'text', { x: 200, y: 168, w: 490, h: 32, skin: 'soft', align: 'right' }],
      ['fullStarLvl', 'text', { x: 30, y: 50, w: 660, h: 80, skin: 'big', align: 'center' }],
      ['title', 'text', { x: 30, y: 168, w: 170, h: 32, skin: 'heading' }],
    ],
    controllers: [['c1', 'star', 'full', 'awakening']],
    gears: [
      { on: 'c1', page: 1, child: ['starInfoCom', 'tipTxt', 'cost', 'cost2'], set: { visible: false } },
      { on: 'c1', page: 0, child: 'cancel', set: { visible: false } },
      { on: 'c1', page: [0, 1], child: ['rune', 'runeTxt'], set: { visible: false } },
      { on: 'c1', page: [0, 2], child: 'fullStarLvl', set: { visible: false } },
      { on: 'c1', page: 2, child: 'tipTxt', set: { visible: false } },
      { on: 'c1', page: 2, child: 'godList', set: { w: 530 } },
    ],
  },
  /** What the next star brings. */
  StarInfo: {
    size: [672, 156],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['curRarity', 'CommonCom/GodRarity', { x: 20, y: 14 }],
      ['rarityArrow', 'shape', { x: 200, y: 16, w: 26, h: 26, skin: 'arrow' }],
      ['nextRarity', 'CommonCom/GodRarity', { x: 246, y: 14 }],
      ...alike('text', ['levelMaxTxt', 'attrUpTxt'], { x: 20, y: 58, w: 180, h: 40, size: 22, color: '#bdb2e6', wrap: true, valign: 'middle' }, [0, 44]),
      ...alike('text', ['curLevelMax', 'curAttrUp'], { x: 184, y: 58, w: 80, h: 40, size: 22, align: 'right' }, [0, 44]),
      ...alike('shape', ['arrow1', 'arrow2'], { x: 282, y: 67, w: 22, h: 22, skin: 'arrow' }, [0, 44]),
      ...alike('text', ['nextLevelMax', 'nextAttrUp'], { x: 320, y: 58, w: 90, h: 40, skin: 'good', size: 22 }, [0, 44]),
      ['line', 'shape', { x: 436, y: 14, w: 2, h: 128, skin: 'line' }],
      ['skillTxt', 'text', { x: 446, y: 10, w: 216, h: 32, skin: 'heading', align: 'center' }],
      ['skillIcon', 'PageGod/SkillCell', { x: 506, y: 48 }],
      ['allSkillTxt', 'text', { x: 446, y: 56, w: 216, h: 34, align: 'center' }],
      ['curSkillLevel', 'text', { x: 456, y: 98, w: 84, h: 34, size: 22, align: 'right' }],
      ['ItalicsTxt', 'text', { x: 542, y: 98, w: 24, h: 34, size: 22, align: 'center' }],
      ['nextSkillLevel', 'text', { x: 568, y: 98, w: 84, h: 34, size: 22 }],
    ],
    controllers: [['c1', 'none', 'one', 'all']],
    gears: [
      { on: 'c1', page: 0, child: ['line', 'skillTxt'], set: { visible: false } },
      { on: 'c1', page: [0, 2], child: 'skillIcon', set: { visible: false } },
      { on: 'c1', page: [0, 1], child: ['allSkillTxt', 'curSkillLevel', 'ItalicsTxt', 'nextSkillLevel'], set: { visible: false } },
    ],
  },
  MaterialSlot: {
    size: [130, 170],
    children: [
      ['item', 'CommonCom/ItemIconCom', { center: 'x', y: 6 }],
      ['bg', 'shape', { x: 1, y: 112, w: 128, h: 58, skin: 'slot' }],
      ['name', 'rich', { x: 6, y: 111, w: 118, h: 38, size: 16, align: 'center', valign: 'middle', wrap: true }],
      ['num', 'rich', { x: 0, y: 148, w: 130, h: 22, skin: 'name', align: 'center' }],
    ],
  },
  GodAwaken: {
    size: tabSize,
    opaque: false,
    children: [
      ['di1', 'shape', { x: 24, y: 4, right: 24, h: 344, skin: 'well' }],
      ['di2', 'shape', { x: 24, y: 362, right: 24, h: 72, skin: 'label' }],
      ...alike('shape', ['zs1', 'zs2', 'restore', 'change'], unseen),
      ['fwdi1', 'loader', { x: 40, y: 16, w: 320, h: 320, alpha: 0.3 }],
      ['fwdi2', 'loader', { x: 360, y: 16, w: 320, h: 320, alpha: 0.3 }],
      ['tipIcon', 'shape', { x: 42, y: 383, w: 30, h: 30, skin: 'tip' }],
      ['runes', 'list', { x: 30, y: 120, w: 660, h: 190, item: 'PageGod/RuneSlot', flow: 'right', gap: 2, align: 'center' }],
      ['rarityBg', 'shape', { center: 'x', y: 30, w: 280, h: 56, skin: 'toast' }],
      ['curRarity', 'CommonCom/GodRarity', { x: 300, y: 43 }],
      ['tipTxt', 'text', { x: 86, y: 366, w: 596, h: 64, size: 19, valign: 'middle', wrap: true }],
    ],
  },
  RuneSlot: {
    size: [128, 186],
    children: [
      ['stars', 'text', { x: 0, y: 0, w: 128, h: 30, skin: 'starText', align: 'center' }],
      ['item', 'CommonCom/ItemIconCom', { center: 'x', y: 38 }],
      ['actEffect', 'shape', { x: -16, y: 11, w: 160, h: 160, skin: 'glow', touchable: false, visible: false }],
    ],
  },

  // A hero's picture

  PicInfo: {
    size: tabSize,
    opaque: false,
    children: [
      ...values,
      ['level', 'text', { x: 520, y: 4, w: 162, h: 46, skin: 'heading', align: 'right' }],
      ['basicAttri', 'text', attrTitle],
      ['godSuitTitle', 'text', skillTitle],
    ],
  },
  PicSkin: {
    size: tabSize,
    opaque: false,
    children: [
      ['bg', 'shape', { x: 24, y: 4, right: 24, h: 290, skin: 'well' }],
      ['icon', 'CommonCom/ItemIconCom', { x: 40, y: 20 }],
      ['quality', 'loader', { x: 34, y: 14, w: 118, h: 118, touchable: false }],
      ['name', 'text', { x: 170, y: 20, w: 340, h: 106, skin: 'name' }],
      ['skillName', 'text', { x: 530, y: 112, w: 160, h: 28, skin: 'soft', align: 'center' }],
      ['skill', 'PageGod/SkillCell', { x: 562, y: 14 }],
      ['propertyList', 'list', { x: 36, y: 154, w: 648, h: 130, item: 'PageGod/SkinAttrItem', columns: 2, gap: 6 }],
      ['skins', 'list', { x: 24, y: 312, w: 672, h: 120, item: 'CommonCom/ItemIconCom', flow: 'right', gap: 16, align: 'center' }],
    ],
    controllers: [['c1', 'plain', 'skill']],
    gears: [{ on: 'c1', page: 0, child: ['skillName', 'skill'], set: { visible: false } }],
  },
  SkinAttrItem: {
    size: [320, 40],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'loader', { x: 6, y: 4, w: 32, h: 32 }],
      ['name', 'text', { x: 44, y: 0, w: 176, h: 40, skin: 'soft' }],
      ['num', 'text', { right: 12, y: 0, w: 86, h: 40, skin: 'name', align: 'right' }],
    ],
  },
  GodStrategyCom: {
    size: [720, 760],
    children: [
      ['frame', 'shape', { x: 10, y: 0, right: 10, bottom: 0, skin: 'panel' }],
      ['bg', 'loader', { center: 'x', y: 200, w: 520, h: 520, alpha: 0.14 }],
      ['face', 'loader', { x: 110, y: 36, w: 130, h: 130, skin: 'card' }],
      ['name', 'text', { x: 260, y: 50, w: 340, h: 52, skin: 'big' }],
      ['title', 'text', { x: 260, y: 110, w: 410, h: 36, skin: 'gold' }],
      ['line', 'shape', { x: 50, y: 186, right: 50, h: 3, skin: 'goldLine' }],
      ['desCom', 'PageGod/StoryText', { x: 56, y: 210 }],
      ['close', 'button', { x: 617, y: 16, w: 60, h: 60, skin: 'close', text: '×' }],
    ],
  },
  StoryText: { size: [608, 510], scroll: 'down', children: [['des', 'text', { x: 0, y: 0, w: 608, size: 24, wrap: true }]] },
} as const satisfies Components;
