/*
 * Declares the views for world bosses, guild bosses and the devils' event, from full pages down to
 * single rows and a reward animation. Pages and dialogs hold lists, and each list names the row
 * view it repeats, for example WorldBoss with BossItem and SeasonTable with SeasonRow. What
 * changes at run time goes through controllers, whose page numbers drive gears that hide, show or
 * move children. The box reward also has transitions, timed in milliseconds, that are played by
 * name. The devil views come from their own module and are spread into the same table, so they
 * share one set of names.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import { devilViews } from './boss/devils';
import './CommonCom';
import { alike, poster } from './parts';
import { closeCorner, frame, itemRow, oneButton, redPoint, rewardRow, spot, unseen } from './places';

/**
 * In GuildBossPage, cheer and sweep share one slot, as do n5 and n6. Thus btnType 3 belongs with
 * page 1, which hides cheer; with page 0 both buttons would overlap. On btnType 2 attack moves to
 * x 210, centred by (720 - 300) / 2. In BoxRewardAnim, type n shows box n + 1, so type 2 goes with
 * tween_box_3. DevilBox shakes for 300 ms, each turn starting at the angle where the last ended,
 * then grows and fades until 700; tag_white at 600 falls before that end. Views after devilViews
 * win if names clash.
 */
export const PageBoss = definePackage('PageBoss', 'zn70s8qc', {
  WorldBoss: {
    size: [720, 1068],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'page' }],
      ['list', 'list', { x: 15, y: 14, w: 690, bottom: 104, item: 'PageBoss/BossItem', gap: 12, virtual: true }],
      ['buttom', 'shape', { x: 15, bottom: 14, w: 690, h: 80, skin: 'toast' }],
      ['challengleNum', 'rich', { x: 36, bottom: 36, w: 230, h: 36, size: 24, valign: 'middle' }],
      ['addCount', 'button', { x: 270, bottom: 26, w: 56, h: 56, skin: 'round', text: '+' }],
      ['TimeNum', 'text', { right: 36, bottom: 36, w: 330, h: 36, align: 'right' }],
    ],
  },
  ReviveBoss: {
    size: [620, 400],
    children: [
      ...poster('bg'),
      ['reviveText', 'text', { x: 20, y: 230, w: 580, h: 50, skin: 'heading', align: 'center' }],
      ['sendBtn', 'AppPreload/Button', oneButton],
      ['closeBtn', 'button', closeCorner],
    ],
  },
  /** A boss and how it stands. */
  BossItem: {
    size: [690, 330],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['Lv', 'shape', { x: 150, y: 16, w: 60, h: 32, skin: 'badge' }],
      ['n54', 'CommonCom/ItemIconCom', { x: 24, y: 24 }],
      ['n50', 'shape', { x: 150, y: 58, w: 28, h: 28, skin: 'person' }], // fighters
      ['n49', 'shape', { x: 150, y: 94, w: 390, h: 30, skin: 'track', group: 'bar' }],
      ['barJInDu', 'loader', { x: 151, y: 97, w: 388, h: 24, skin: 'barRed', group: 'bar' }],
      ['barText', 'text', { x: 150, y: 94, w: 390, h: 30, skin: 'number', align: 'center', group: 'bar' }],
      ['bar', 'group'],
      ['level', 'text', { x: 150, y: 16, w: 60, h: 32, skin: 'number', align: 'center' }],
      ['name', 'text', { x: 222, y: 12, w: 320, h: 40, skin: 'title', size: 24 }],
      ['numPlayer', 'rich', { x: 184, y: 60, w: 260, h: 28, size: 18 }],
      ['date', 'rich', { x: 150, y: 128, w: 390, h: 28, color: '#ff8a7a', size: 18 }],
      ['ItemList', 'list', { x: 20, y: 204, w: 410, h: 106, ...itemRow }],
      ['n11', 'shape', { x: 14, y: 160, right: 14, h: 2, skin: 'line' }],
      ['n12', 'text', { x: 20, y: 166, w: 200, h: 28, skin: 'heading', size: 20 }], // rewards
      ['Awrad', 'AppPreload/Button', { right: 16, y: 20, w: 124, h: 54, skin: 'buttonBlue' }],
      ['n48', 'shape', unseen],
      ['choose', 'AppPreload/Button', { right: 16, y: 174, w: 230, h: 56, skin: 'buttonBlue' }],
      ['remind', 'text', { right: 16, y: 174, w: 230, h: 56, skin: 'buttonText', size: 20, align: 'center', touchable: false }],
      ['Btn', 'AppPreload/Button', { right: 16, bottom: 20, w: 230, h: 66 }],
    ],
  },
  // The ranking of damage

  hurtWindow: {
    size: [720, 980],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['hurtRank', 'list', { x: 26, y: 100, right: 26, bottom: 170, item: 'PageBoss/item', gap: 8, virtual: true }],
      ['my_rank', 'PageBoss/item', { x: 26, bottom: 28 }],
      ['n7', 'text', { x: 30, bottom: 140, w: 300, h: 26, skin: 'soft' }],
      ['noText', 'text', { x: 80, y: 400, w: 560, h: 80, skin: 'soft', size: 24, align: 'center', valign: 'middle', wrap: true }],
      ['noData', 'text', { x: 30, bottom: 28, w: 660, h: 110, skin: 'soft', align: 'center' }],
      ['n1', 'shape', { x: 30, bottom: 150, right: 30, h: 2, skin: 'line', visible: false }],
    ],
    controllers: [['type', 'empty', 'ranked']],
  },
  /** A player's place and damage. */
  item: {
    size: [668, 110],
    children: [
      ['n21', 'shape', { fill: true, skin: 'row' }],
      ['n17', 'shape', { x: 14, y: 30, w: 50, h: 50, skin: 'portrait' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 72, y: 6 }],
      ['idRank', 'loader', { x: 180, y: 12, w: 70, h: 34, skin: 'bare', leads: 'level' }],
      ['sp', 'loader', { x: 180, y: 82, w: 390, h: 16, skin: 'bar' }],
      ['sortNum', 'text', { x: 10, y: 30, w: 58, h: 50, skin: 'number', align: 'center' }],
      ['level', 'text', { x: 256, y: 10, w: 230, h: 36, skin: 'name' }],
      ['name', 'text', { x: 180, y: 46, w: 240, h: 26, skin: 'soft' }],
      ['n23', 'shape', { x: 178, y: 72, w: 304, h: 22, skin: 'track', visible: false }],
      ['count', 'text', { x: 180, y: 46, w: 120, h: 26, size: 18, visible: false }],
      ['n3', 'text', { x: 180, y: 50, w: 150, h: 28, skin: 'soft' }], // damage
      ['hurtNum', 'text', { x: 380, y: 46, w: 190, h: 34, skin: 'heading', align: 'right' }],
      ['n26', 'loader', { right: 16, y: 14, w: 30, h: 30, skin: 'bare' }],
      ['n28', 'button', { right: 16, center: 'y', w: 64, h: 64, skin: 'round', text: '▶' }],
    ],
    controllers: [['cam', '0', '1']],
    gears: [{ on: 'cam', page: 0, child: 'n28', set: { visible: false } }],
  },
  // Rewards

  AwardBiao: {
    size: [720, 1000],
    children: [
      ['bg1', 'AppPreload/DialogDiCom', frame],
      ['RandAward', 'text', { x: 40, y: 96, w: 640, h: 34, skin: 'heading' }],
      ['rankingList', 'list', { x: 30, y: 136, right: 30, h: 480, item: 'PageBoss/BossRewardItem', gap: 8, virtual: true }],
      ['nextList', 'list', { x: 30, y: 700, right: 30, h: 270, item: 'PageBoss/BossRewardItem', gap: 8 }],
      ['n0', 'text', { x: 40, y: 628, w: 640, h: 34, skin: 'heading' }],
    ],
  },
  BossRewardItem: {
    size: [660, 128],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['rand', 'text', { x: 10, y: 0, w: 160, h: 128, skin: 'heading', align: 'center', valign: 'middle', wrap: true }],
      ['ItemList1', 'list', { x: 176, y: 11, right: 12, h: 106, ...itemRow }],
    ],
  },
  // The guild's bosses

  GuildBossPage: {
    size: [720, 1068],
    opaque: false,
    children: [
      // The slope at the boss's feet. Nothing else of the background stays below him.
      ['ground', 'loader', { x: 0, y: 486, w: 720, h: 1100, url: 'res/ui/vista_lair.png', fit: 'stretch', touchable: false }],
      ['plants', 'loader', { x: 0, y: 486, w: 720, h: 400, url: 'res/ui/vista_lair_plants.png', touchable: false }],
      ['tabCom', 'CommonCom/TabCom', { x: 0, y: 8 }],
      ['n10', 'text', { x: 200, y: 84, w: 100, h: 44, skin: 'heading' }],
      ['n11', 'text', { x: 300, y: 84, w: 400, h: 44, skin: 'title', size: 28 }],
      ['track', 'shape', { x: 158, y: 132, w: 404, h: 26, skin: 'track' }],
      ['n2', 'loader', { x: 160, y: 134, w: 400, h: 22, skin: 'barRed' }],
      ['n16', 'rich', { x: 130, y: 164, w: 460, h: 32, align: 'center' }],
      ['n1', 'AppPreload/Button', { x: 12, y: 210, w: 180, h: 56, skin: 'buttonBlue' }],
      ['rp', 'shape', { ...redPoint, right: 524, y: 204 }],
      ['n3', 'AppPreload/Button', { x: 12, bottom: 440, w: 240, h: 56, skin: 'buttonBlue' }],
      ['n4', 'AppPreload/Button', { x: 264, bottom: 440, w: 192, h: 56, skin: 'buttonBlue' }],
      ...alike('AppPreload/Button', ['n5', 'n6'], { x: 468, bottom: 440, w: 240, h: 56, skin: 'buttonBlue' }),
      ['plate', 'shape', { x: 12, bottom: 14, w: 696, h: 414, skin: 'toast' }],
      ['n13', 'text', { x: 30, bottom: 382, w: 300, h: 34, skin: 'heading' }],
      ['n7', 'list', { x: 22, bottom: 264, w: 330, h: 110, item: 'CommonCom/SkillIconCom', flow: 'right', gap: 2 }],
      ['n14', 'text', { x: 356, bottom: 382, w: 330, h: 34, skin: 'heading' }],
      ['n8', 'list', { x: 356, bottom: 268, w: 340, h: 106, ...itemRow }],
      ['line', 'shape', { x: 30, bottom: 244, w: 660, h: 2, skin: 'line' }],
      ['cheerLabel', 'text', { x: 30, bottom: 180, w: 660, h: 40, skin: 'soft', align: 'center' }],
      ['activityIcon', 'loader', { x: 200, bottom: 180, w: 40, h: 40 }],
      ['activity', 'text', { x: 244, bottom: 180, w: 400, h: 40 }],
      ['challenges', 'rich', { x: 30, bottom: 130, w: 660, h: 36, size: 24, align: 'center' }],
      ['open', 'AppPreload/Button', oneButton],
      ['cheer', 'PageBoss/CheerButton', { x: 50, bottom: 36 }],
      ['sweep', 'AppPreload/Button', { x: 50, bottom: 36, w: 300, h: 66, skin: 'buttonBlue' }],
      ['attack', 'AppPreload/Button', { x: 370, bottom: 36, w: 300, h: 66 }],
    ],
    controllers: [
      ['page', 'season', 'copy'],
      ['btnType', 'season', 'closed', 'fight', 'sweep'],
    ],
    gears: [
      { on: 'page', page: 0, child: ['n6', 'activityIcon', 'activity'], set: { visible: false } },
      { on: 'page', page: 1, child: ['n5', 'cheer', 'cheerLabel', 'track'], set: { visible: false } },
      { on: 'page', page: 1, child: 'n16', set: { y: 132 } },
      { on: 'btnType', page: [0, 2, 3], child: 'open', set: { visible: false } },
      { on: 'btnType', page: [0, 1, 2], child: 'sweep', set: { visible: false } },
      { on: 'btnType', page: 1, child: ['attack', 'challenges'], set: { visible: false } },
      { on: 'btnType', page: 2, child: 'attack', set: { x: 210 } },
    ],
  },
  CheerButton: {
    kind: 'button',
    size: [300, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'buttonBlue' }],
      ['n2', 'rich', { fill: true, skin: 'buttonText', align: 'center', valign: 'middle' }],
    ],
  },
  CheerTipDlg: {
    size: [720, 400],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'text', { x: 60, y: 110, w: 600, h: 90, size: 24, align: 'center', valign: 'middle', wrap: true }],
      ['n2', 'loader', { x: 300, y: 216, w: 48, h: 48 }],
      ['n3', 'text', { x: 352, y: 216, w: 70, h: 48, skin: 'heading' }],
      ['n5', 'AppPreload/Button', oneButton],
    ],
  },
  TopPlayerReward: {
    size: [720, 620],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['playerHead', 'CommonCom/RoleHeadCom', { x: 170, y: 120 }],
      ['tf_name', 'rich', { x: 300, y: 128, w: 360, h: 40, size: 28 }],
      ['tf_hurt', 'rich', { x: 300, y: 176, w: 360, h: 36, size: 24 }],
      ['tf_tips', 'rich', { x: 60, y: 270, w: 600, h: 70, size: 24, align: 'center', wrap: true }],
      ['ls_reward', 'list', { x: 60, y: 360, w: 600, h: 136, ...rewardRow }],
      ['btn_ok', 'AppPreload/Button', oneButton],
    ],
  },
  /** The prizes of a season, or who stands to win them. */
  SeasonTable: {
    size: [720, 940],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'CommonCom/TabCom', { x: 24, y: 96, w: 560 }],
      ['n2', 'list', { x: 30, y: 176, right: 30, bottom: 30, item: 'PageBoss/SeasonRow', gap: 8, virtual: true }],
    ],
  },
  SeasonRow: {
    size: [660, 128],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['medal', 'shape', { x: 50, center: 'y', w: 70, h: 70, skin: 'roundGold' }],
      ['place', 'text', { x: 10, y: 0, w: 150, h: 128, skin: 'number', size: 30, align: 'center' }],
      ['items', 'list', { x: 176, y: 11, right: 12, h: 106, ...itemRow }],
      ['who', 'text', { x: 176, y: 0, w: 290, h: 128, skin: 'name', touchable: false }],
      ['damage', 'text', { right: 24, y: 0, w: 160, h: 128, skin: 'heading', align: 'right', touchable: false }],
    ],
    controllers: [['index', 'plain', 'first', 'second', 'third']],
    gears: [{ on: 'index', page: 0, child: 'medal', set: { visible: false } }],
  },
  // The coming of the devils

  ...devilViews,
  /** How many of how many. */
  Count: {
    size: [130, 36],
    opaque: false,
    children: [
      ['n0', 'shape', { x: 0, y: 3, w: 30, h: 30, skin: 'person' }],
      ['num', 'text', { x: 36, y: 0, w: 40, h: 36, skin: 'number', align: 'right' }],
      ['maxNum', 'text', { x: 78, y: 0, w: 52, h: 36, skin: 'number' }],
    ],
  },
  /** A box that opens; one of four. */
  BoxRewardAnim: {
    size: [720, 1280],
    opaque: false,
    children: [
      // Their effects stand about 140 to the left and 550 above, and their own place counts twice.
      ['layer_back', 'component', spot(251, 596)],
      ['logo', 'PageBoss/BoxLogo', { center: 'x', y: 340, pivot: [0.5, 0.5] }],
      ['box_1', 'PageBoss/DevilBox', { center: 'x', y: 520, pivot: [0.5, 0.5] }],
      ...alike('PageBoss/DevilBox', ['box_2', 'box_3', 'box_4'], { center: 'x', y: 520, pivot: [0.5, 0.5], visible: false }),
      ['layer_front', 'component', spot(251, 596)],
    ],
    controllers: [['type', '0', '1', '2', '3']],
    gears: [
      { on: 'type', page: [1, 2, 3], child: 'box_1', set: { visible: false } },
      { on: 'type', page: 1, child: 'box_2', set: { visible: true } },
      { on: 'type', page: 2, child: 'box_3', set: { visible: true } },
      { on: 'type', page: 3, child: 'box_4', set: { visible: true } },
    ],
    transitions: [
      ['tween_box_4', { steps: [{ child: 'box_4', scale: [1, 1.25], ms: 500, ease: 'backOut' }] }],
      ['tween_box_3', { steps: [{ child: 'box_3', scale: [1, 1.25], ms: 500, ease: 'backOut' }] }],
      ['tween_box_2', { steps: [{ child: 'box_2', scale: [1, 1.25], ms: 500, ease: 'backOut' }] }],
      ['tween_box_1', { steps: [{ child: 'box_1', scale: [1, 1.25], ms: 500, ease: 'backOut' }] }],
      ['tween_logo', { steps: [{ child: 'logo', alpha: [1, 0], scale: [1, 1.3], ms: 300 }] }],
    ],
  },
  BoxLogo: {
    size: [420, 90],
    children: [
      ['bg', 'shape', { fill: true, skin: 'plate' }],
      ['title', 'text', { x: 16, y: 0, right: 16, bottom: 0, skin: 'title', align: 'center' }],
    ],
  },
  /** Shakes, then bursts into white at "tag_white". */
  DevilBox: {
    size: [260, 260],
    opaque: false,
    children: [
      ['light', 'loader', { fill: true, skin: 'glow' }],
      ['box', 'loader', { x: 40, y: 40, w: 180, h: 180, skin: 'chest', pivot: [0.5, 0.5] }],
    ],
    transitions: [
      [
        't0',
        {
          steps: [
            { child: 'box', rotation: [-6, 6], ms: 100 },
            { at: 100, child: 'box', rotation: [6, -6], ms: 100 },
            { at: 200, child: 'box', rotation: [-6, 0], ms: 100 },
            { at: 300, child: 'box', scale: [1, 1.5], alpha: [1, 0], ms: 400 },
          ],
          labels: { tag_white: 600 },
        },
      ],
    ],
  },
});

/**
 * Makes the boss package known to the kit's types. An importer gets this entry along with the
 * module, whereas the AppPreload and CommonCom imports above bind no name and serve only to load
 * those modules, whose views the strings here refer to.
 */
declare module '../../platform/kit/package' {
  // Members declared here join those from the other page files, so a property may appear again
  // only with the identical type; a second PageBoss entry of another type is a compile error.
  interface Packages {
    /**
     * Covers the spread devilViews as well, because typeof reads the type of the finished constant
     * and not just the views written out in this file.
     */
    PageBoss: typeof PageBoss;
  }
}
