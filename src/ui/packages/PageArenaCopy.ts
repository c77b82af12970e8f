/*
 * Declares the arena's screens as plain data, which definePackage receives as a single table of
 * views keyed by name. ArenaMain is the root: it places the challenge, battle record and reward
 * panels, and its panelTab controller decides which one is seen. Panels and windows pull in row
 * views through strings such as 'PageArenaCopy/RankItem', so renaming a view means changing those
 * strings too. A controller holds the current page number, and gears turn that number into changes
 * on named children. The shared state is therefore the page of each controller; there is no game
 * logic or event handling here.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, tab, titled, vista } from './parts';
import { frame, itemRow, pageBack, unseen } from './places';

/**
 * Gives the place of tab i, counted from 0, measured from the lower edge so that the tabs stay at
 * the bottom when the height changes. The step of 175 is the width 168 plus a gap of 7: tab 0
 * starts at 14, tab 1 at 189, tab 2 at 364 and tab 3 at 539, ending at 707 within the 720 wide
 * page. The size 168 by 60 is repeated in TabBtn, so change both together. A fifth tab would start
 * at 714 and run off the page.
 */
const tabAt = (i: number) => ({ x: 14 + 175 * i, bottom: 16, w: 168, h: 60 }) as const;
/**
 * Lays a label over exactly the same box as tab i, by spreading tabAt first and adding the text
 * settings after it. The label ignores touches, because it covers the whole button and would
 * otherwise catch the tap meant for it. The labels have to stay after the buttons in the children
 * list so that they are drawn on top. The const assertion keeps 'name' and 'center' as literal
 * types instead of widening them to string.
 */
const tabTitle = (i: number) => ({ ...tabAt(i), skin: 'name', size: 21, align: 'center', touchable: false }) as const;
/**
 * Shared box for the record and both reward panels. The tabs reach 16 + 60 = 76 from the lower
 * edge, so a bottom of 86 leaves 10 free above them. On a page 1280 high the panel gets 1280 - 102
 * - 86 = 1092, more than the 1000 these views are designed for, which is why their lower parts are
 * anchored by bottom and not by y. It starts hidden, and a panelTab gear has to show it; a panel
 * added without such a gear would stay unseen.
 */
const panel = { x: 14, y: 102, w: 692, bottom: 86, visible: false } as const;

/**
 * Controller pages count from 0 in the order of their names, so 'challenge' is 0 and 'season' is
 * 3. Gears depend on a child's own settings holding on pages they don't name: panelTab 2 shows
 * rewardPanel, while seasonPanel keeps visible false. Reordering names therefore means renumbering
 * gears. RewardPanel serves both reward tabs as two instances. In RankItem, pages 1 to 3 give the
 * crown and highlighted row, and 'fourth' looks like 'other'. FightWindow's list is 512 high to
 * fit exactly four opponents: 4 * 122 + 3 * 8 = 512. SkipSwitch swaps the tick for a lock on page
 * 2.
 */
export const PageArenaCopy = definePackage('PageArenaCopy', 'k6dmgf9u', {
  ArenaMain: {
    size: [720, 1280],
    opaque: false,
    children: [
      vista('arena'),
      ['changePanel', 'PageArenaCopy/ChallengePanel', { fill: true, visible: false }],
      ['warResPanel', 'PageArenaCopy/WarResPanel', panel],
      ...alike('PageArenaCopy/RewardPanel', ['rewardPanel', 'seasonPanel'], panel),
      ['pkBtn', 'PageArenaCopy/TabBtn', tabAt(0)],
      ['warBtn', 'PageArenaCopy/TabBtn', tabAt(1)],
      ['rwBtn', 'PageArenaCopy/TabBtn', tabAt(2)],
      ['swBtn', 'PageArenaCopy/TabBtn', tabAt(3)],
      ['n184', 'text', tabTitle(0)],
      ['n185', 'text', tabTitle(1)],
      ['n186', 'text', tabTitle(2)],
      ['n190', 'text', tabTitle(3)],
      ['n195', 'shape', { x: 338, bottom: 60, w: 22, h: 22, skin: 'redPoint', touchable: false }],
      ['n181', 'shape', unseen],
      ['n179', 'input', { x: 14, y: 104, w: 90, h: 48, skin: 'input', visible: false }],
      ['freshTest', 'button', { x: 110, y: 104, w: 56, h: 48, skin: 'buttonRed', text: '#', visible: false }],
    ],
    controllers: [['panelTab', 'challenge', 'records', 'daily', 'season']],
    gears: [
      { on: 'panelTab', page: [0, 2, 3], child: 'vista', set: { visible: false } },
      { on: 'panelTab', page: 0, child: 'changePanel', set: { visible: true } },
      { on: 'panelTab', page: 1, child: 'warResPanel', set: { visible: true } },
      { on: 'panelTab', page: 2, child: 'rewardPanel', set: { visible: true } },
      { on: 'panelTab', page: 3, child: 'seasonPanel', set: { visible: true } },
    ],
  },
  TabBtn: tab([168, 60], ['chosen', 'no', 'yes']),
  ChallengePanel: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['bg1', 'loader', { x: 0, y: pageBack.y, w: 720, bottom: 0, fit: 'cover', endless: true, skin: 'page' }],
      ['mask', 'loader', { x: 0, y: 330, w: 720, bottom: 0, fit: 'cover', endless: true, skin: 'bare', alpha: 0.5 }],
      ['plate', 'shape', { x: 220, y: 206, w: 300, h: 136, skin: 'toast' }],
      ['n67', 'text', { x: 230, y: 210, w: 280, h: 30, skin: 'soft', align: 'center' }],
      ['myRankText', 'text', { x: 230, y: 238, w: 280, h: 62, skin: 'big', align: 'center' }],
      ['myRankText2', 'text', { x: 230, y: 238, w: 280, h: 62, skin: 'title', align: 'center', visible: false }],
      ['n61', 'text', { x: 270, y: 302, w: 80, h: 34, skin: 'soft', align: 'right' }],
      ['n62', 'component', { x: 350, y: 302, w: 42, h: 34 }],
      ['icon_score', 'loader', { x: 354, y: 302, w: 34, h: 34, skin: 'bare' }],
      ['scoreValText', 'text', { x: 392, y: 302, w: 80, h: 34, skin: 'heading' }],
      ['seasonBg', 'shape', { x: 180, y: 104, w: 380, h: 40, skin: 'toast' }],
      ['season', 'rich', { x: 188, y: 104, w: 364, h: 40, align: 'center', valign: 'middle' }],
      ['challengeList', 'list', { x: 14, y: 354, w: 692, bottom: 322, item: 'PageArenaCopy/RankItem', gap: 8, virtual: true }],
      ['onFitCom', 'shape', { x: 14, bottom: 86, w: 692, h: 228, skin: 'well' }],
      ['tf_week', 'text', { x: 26, bottom: 268, w: 150, h: 32, skin: 'heading' }],
      ['tf_week_box', 'text', { x: 26, bottom: 234, w: 150, h: 32 }],
      ['all_box', 'PageArenaCopy/ChestBar', { x: 176, bottom: 202 }],
      ['fightCnt', 'text', { x: 260, bottom: 168, w: 240, h: 32, align: 'center' }],
      ['defendBtn', 'button', { x: 30, bottom: 98, w: 200, h: 66, skin: 'buttonBlue' }],
      ['n75', 'button', { x: 250, bottom: 98, w: 260, h: 66 }],
      ['honorShop', 'button', { x: 530, bottom: 98, w: 160, h: 66, skin: 'buttonBlue' }],
      ['n59', 'text', { x: 534, bottom: 98, w: 152, h: 66, skin: 'buttonText', align: 'center', touchable: false }],
    ],
    controllers: [['c1', 'ranked', 'unranked']],
    gears: [
      { on: 'c1', page: 1, child: 'myRankText', set: { visible: false } },
      { on: 'c1', page: 1, child: 'myRankText2', set: { visible: true } },
    ],
  },
  ChestBar: {
    size: [520, 100],
    opaque: false,
    children: [['progress', 'PageArenaCopy/WeekBar', { x: 0, y: 28 }]],
  },
  WeekBar: {
    kind: 'progress',
    size: [476, 20],
    children: [
      ['bg', 'shape', { fill: true, skin: 'track' }],
      ['bar', 'shape', { x: 2, y: 2, w: 472, h: 16, skin: 'bar' }],
    ],
  },
  Box: {
    size: [80, 102],
    children: [
      ['guang', 'shape', { x: -14, y: -14, w: 108, h: 108, skin: 'glow', visible: false, touchable: false }],
      ['box', 'loader', { x: 4, y: 4, w: 72, h: 72, skin: 'bare' }],
      ['n86', 'shape', { x: 39, y: 40, w: 2, h: 2, visible: false }],
      ['num', 'text', { x: 0, y: 74, w: 80, h: 28, skin: 'number', align: 'center' }],
    ],
  },
  FightWindow: {
    size: [720, 860],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['own', 'text', { x: 40, y: 94, w: 400, h: 44, skin: 'heading' }],
      ['power', 'CommonCom/PowerCom', { right: 36, y: 94 }],
      ['well', 'shape', { x: 30, y: 148, right: 30, h: 528, skin: 'well' }],
      ['list', 'list', { x: 38, y: 156, w: 644, h: 512, item: 'PageArenaCopy/Opponent', gap: 8 }],
      ['fightCnt', 'text', { x: 44, y: 692, w: 240, h: 52 }],
      ['add', 'button', { x: 290, y: 692, w: 52, h: 52, skin: 'round', text: '+' }],
      ['skip', 'PageArenaCopy/SkipSwitch', { right: 36, y: 692 }],
      ['refresh', 'PageArenaCopy/RefreshBtn', { center: 'x', y: 764 }],
    ],
  },
  SkipSwitch: {
    size: [250, 52],
    children: [
      ['box', 'shape', { x: 0, y: 6, w: 40, h: 40, skin: 'check' }],
      ['tick', 'shape', { x: 2, y: 8, w: 36, h: 36, skin: 'tick' }],
      ['title', 'text', { x: 50, y: 0, w: 200, h: 52 }],
    ],
    controllers: [['switch', 'off', 'on', 'locked']],
    gears: [
      { on: 'switch', page: 0, child: 'tick', set: { visible: false } },
      { on: 'switch', page: 2, child: 'tick', set: { skin: 'lock' } },
    ],
  },
  Opponent: {
    size: [644, 122],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['rank', 'text', { x: 6, y: 30, w: 84, h: 62, skin: 'title', align: 'center' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 98, y: 12 }],
      ['name', 'text', { x: 212, y: 8, w: 250, h: 34, skin: 'name' }],
      ['points', 'text', { x: 212, y: 42, w: 250, h: 30, skin: 'gold' }],
      ['power', 'CommonCom/PowerCom', { x: 210, y: 74, w: 200, h: 40 }],
      ['challenge', 'button', { right: 14, center: 'y', w: 160, h: 62 }],
    ],
  },
  RankItem: {
    size: [692, 120],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n12', 'shape', { x: 20, y: 26, w: 66, h: 66, skin: 'portrait' }],
      ['n13', 'shape', { x: 36, y: 0, w: 34, h: 34, skin: 'crown', visible: false }],
      ['n1', 'shape', { x: 100, y: 12, w: 2, h: 96, skin: 'line' }],
      ['n2', 'CommonCom/RoleHeadCom', { x: 110, y: 12 }],
      ...alike('shape', ['n3', 'n4'], unseen),
      ['blue', 'loader', { x: 220, y: 14, w: 34, h: 34, skin: 'bare' }],
      ['n5', 'text', { x: 14, y: 26, w: 78, h: 66, skin: 'title', align: 'center' }],
      ['n6', 'text', { x: 220, y: 14, w: 10, h: 30, visible: false }],
      ['n7', 'text', { x: 222, y: 12, w: 200, h: 36, skin: 'name' }],
      ['pointsSign', 'shape', { x: 518, y: 17, w: 30, h: 30, skin: 'star' }],
      ['n8', 'text', { x: 556, y: 12, w: 124, h: 40, skin: 'heading' }],
      ['powerSign', 'shape', { x: 518, y: 69, w: 30, h: 30, skin: 'swords' }],
      ['n9', 'text', { x: 556, y: 64, w: 124, h: 40 }],
      ['n10', 'loader', { x: 222, y: 62, w: 40, h: 40, skin: 'shield' }],
      ['n11', 'text', { x: 268, y: 62, w: 230, h: 40 }],
      ['n14', 'loader', { x: 424, y: 12, w: 70, h: 36, skin: 'bare' }],
    ],
    controllers: [['rank', 'other', 'first', 'second', 'third', 'fourth']],
    gears: [
      { on: 'rank', page: [1, 2, 3], child: 'n0', set: { skin: 'rowOwn' } },
      { on: 'rank', page: [1, 2, 3], child: 'n13', set: { visible: true } },
    ],
  },
  RefreshBtn: {
    kind: 'button',
    size: [170, 62],
    children: [
      ['n1', 'shape', { fill: true, skin: 'buttonBlue' }],
      ['n5', 'shape', { x: 14, y: 13, w: 36, h: 36, skin: 'refresh' }],
      ['title', 'text', { x: 50, y: 0, right: 8, h: 62, skin: 'buttonText', size: 20, align: 'center' }],
    ],
    controllers: [['button', 'up', 'down']],
  },
  Scale9Btn: { kind: 'button', size: [200, 62], children: titled('n0', 'n1') },
  RewardPanel: {
    size: [692, 1000],
    opaque: false,
    children: [
      ['n54', 'shape', { x: 0, y: 0, w: 692, h: 46, skin: 'label' }],
      ['n55', 'shape', { x: 0, y: 52, w: 692, bottom: 190, skin: 'well' }],
      ['lbl_rank', 'text', { x: 20, y: 0, w: 180, h: 46, skin: 'heading', align: 'center' }],
      ['lbl_reward', 'text', { x: 220, y: 0, w: 440, h: 46, skin: 'heading', align: 'center' }],
      ['rwList', 'list', { x: 8, y: 60, w: 676, bottom: 196, item: 'PageArenaCopy/RewardCom2', gap: 8, virtual: true }],
      ['ownBg', 'shape', { x: 0, bottom: 0, right: 0, h: 184, skin: 'well' }],
      ['n43', 'shape', { x: 0, bottom: 184, right: 0, h: 2, skin: 'goldLine' }],
      ['tf_tips2', 'rich', { x: 16, bottom: 6, w: 660, h: 30, skin: 'soft' }],
      ['tf_tips1', 'text', { x: 16, bottom: 38, w: 660, h: 30, skin: 'soft' }],
      ['tf_my_rank', 'text', { x: 16, bottom: 96, w: 180, h: 60, skin: 'heading', align: 'center' }],
      ['ls_item', 'list', { x: 220, bottom: 72, w: 460, h: 108, ...itemRow }],
      ['bottomCom', 'component', { x: 0, bottom: 0, w: 692, h: 180, touchable: false }],
    ],
  },
  RewardCom2: {
    size: [676, 122],
    children: [
      ['n133', 'shape', { fill: true, skin: 'row' }],
      ['n139', 'shape', { fill: true, skin: 'rowOwn', visible: false }],
      ['n127', 'shape', { x: 22, y: 34, w: 54, h: 54, skin: 'crown', visible: false }],
      ...alike('shape', ['n129', 'n130', 'n140'], unseen),
      ['n128', 'shape', { x: 196, y: 12, w: 2, h: 98, skin: 'line' }],
      ['rankingText', 'text', { x: 10, y: 0, w: 180, h: 122, skin: 'heading', align: 'center' }],
      ['itemList', 'list', { x: 210, y: 8, w: 450, h: 108, ...itemRow }],
      ...alike('shape', ['n136', 'n141'], unseen),
      ['icon_head', 'loader', { x: 10, y: 16, w: 90, h: 90, skin: 'bare' }],
    ],
    controllers: [
      ['c1', 'other', 'first', 'second', 'third'],
      ['c2', 'plain', 'own'],
      ['type', 'daily', 'season'],
    ],
    gears: [
      { on: 'c2', page: 1, child: 'n139', set: { visible: true } },
      { on: 'c1', page: [1, 2, 3], child: 'n127', set: { visible: true } },
    ],
  },
  WarResPanel: {
    size: [692, 1000],
    opaque: false,
    children: [
      ['warResList', 'list', { fill: true, item: 'PageArenaCopy/WarResCom', gap: 8, virtual: true }],
      ['empty', 'text', { x: 40, y: 420, w: 612, h: 60, skin: 'soft', size: 24, align: 'center' }],
    ],
  },
  WarResCom: {
    size: [692, 136],
    children: [
      ['n73', 'shape', { fill: true, skin: 'row' }],
      ['playerHead', 'CommonCom/RoleHeadCom', { x: 18, y: 18 }],
      ['n6', 'CommonCom/PowerCom', { x: 130, y: 82, w: 200, h: 38 }],
      ['btn_record', 'button', { right: 16, bottom: 12, w: 62, h: 62, skin: 'round', text: '▶' }],
      ['icon_score', 'shape', { x: 428, y: 84, w: 34, h: 34, skin: 'star' }],
      ['n100', 'shape', { x: 130, y: 54, w: 290, h: 2, skin: 'line' }],
      ['n101', 'loader', { x: 366, y: 12, w: 56, h: 36, skin: 'bare' }],
      ['lv', 'rich', { x: 130, y: 12, w: 232, h: 36, skin: 'name' }],
      ['date', 'text', { right: 92, y: 50, w: 150, h: 30, skin: 'soft', align: 'right' }],
      ['Text', 'text', { right: 16, y: 8, w: 250, h: 42, skin: 'heading', align: 'right' }],
      ['tf_score', 'text', { x: 468, y: 82, w: 100, h: 38, skin: 'number' }],
      ['n102', 'text', { x: 338, y: 82, w: 84, h: 38, skin: 'soft', align: 'right' }],
    ],
    controllers: [['c1', 'attackWon', 'defenceBroken', 'defenceHeld', 'attackLost']],
  },
});

/**
 * Merges into the kit's own module, so the path has to resolve to the same module as the import of
 * definePackage above. The merge works only because this file is itself a module, with imports and
 * an export; in a plain script the same block would declare a separate module instead of extending
 * it. All of it is type information and vanishes at run time.
 */
declare module '../../platform/kit/package' {
  // Interfaces of the same name add up, so every page file can contribute its own entry here
  // without a central list to edit. The interface name has to match the kit's exactly, or a new,
  // unrelated interface is created.
  interface Packages {
    /**
     * Keep this key equal to the first argument of definePackage, since the two are written
     * separately. Taking the type with typeof lets it follow the table above, so added or renamed
     * views need no second edit here.
     */
    PageArenaCopy: typeof PageArenaCopy;
  }
}
