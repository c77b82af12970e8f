/*
 * Lays out the battle royale map as plain data: the scrolling field, the castles, mines, camps,
 * heroes and paths on it, the win and lose banners, and the small map and its dialog. Entries
 * refer to one another by strings such as 'PageBattleRoyale/MapLayer', so renaming a key means
 * changing those strings too. The helpers run once, when the module loads, and return finished
 * pieces that the table spreads or shares. The closing "as const satisfies Components" checks the
 * shape while keeping each literal name in the type.
 */
import type { Components } from '../../../platform/kit/package';
import { PageMine } from '../PageMine';
import { alike, thereAndBack } from '../parts';
import { frame, unseen } from '../places';

export const art = (name: string) => `ui://PageBattleRoyale/${name}` as const;

/**
 * The flashes of NanoDanger find their children through these names, flash1 through AREAS[0] and
 * so on up to flash4. The names must equal those that stormOver builds by itself, or a flash would
 * point at a child that does not exist.
 */
const AREAS = ['area1', 'area2', 'area3', 'area4'] as const;
/**
 * One storm picture, stretched over the whole parent, so the four lie on top of each other and fit
 * a parent of any size. stormOver(3) gives the child 'area3' with the picture 'cs_storm_3'. The
 * type parameter keeps the exact number, so the child's name stays a literal in the type.
 */
const stormOver = <const N extends 1 | 2 | 3 | 4>(area: N) => [`area${area}`, 'loader', { fill: true, fit: 'stretch', url: art(`cs_storm_${area}`) }] as const;
/**
 * NanoDanger (154 by 144) and MiniDanger (1528 by 768) share this one tuple, so a change here
 * reaches both maps. The four calls are written out because a map over the numbers would give
 * TypeScript an array of one union type instead of four exact children.
 */
const storms = [stormOver(1), stormOver(2), stormOver(3), stormOver(4)] as const;
/**
 * Three blinks in a row, each from alpha 0.2 to 1 in 600 ms, starting at 0, 600 and 1200, so the
 * flash ends after 1800 ms with the picture fully visible. The starts are multiples of the length:
 * change ms alone and the blinks overlap or leave gaps. The inner "as const" keeps alpha a pair,
 * since the one at the end of the table does not reach into a function.
 */
const flashOf = (child: string) => ({ steps: [0, 600, 1200].map(at => ({ child, alpha: [0.2, 1] as const, at, ms: 600 })) });

/** What hangs under an object: its x and y name the middle of the tile. */
const plate = (below: number) => ({ x: 0, y: 0, pivot: [0.5, -below], anchored: true }) as const;
/**
 * Shared by the castle and the mine. The anchored pivot puts the middle of the 300 by 150 mark on
 * the object's own 0, 0, the same point that plate measures from. It starts hidden, and no gear or
 * transition of either component shows it, so whoever marks an object has to set it visible.
 */
const target = ['target', 'PageBattleRoyale/Target', { x: 0, y: 0, pivot: [0.5, 0.5], anchored: true, visible: false }] as const;

/**
 * Wraps a plate in the animation of a fight's end. In the first 250 ms the plate shrinks from
 * double size and fades in, then it stands still until 2600 and fades out by 3000. Both banners
 * call the child 'anim' and the transition 't0', so the same code can play either one. The type
 * parameter keeps the plate's exact name in the type.
 */
const banner = <const Plate extends string>(component: Plate) =>
  ({
    size: [300, 190],
    opaque: false,
    children: [['anim', component, { x: 0, y: 0, pivot: [0.5, 0.5] }]],
    transitions: [
      [
        't0',
        {
          steps: [
            { child: 'anim', scale: [2, 1], alpha: [0, 1], ms: 250, ease: 'quadOut' },
            { child: 'anim', alpha: [1, 0], at: 2600, ms: 400 },
          ],
        },
      ],
    ],
  }) as const;
/**
 * The plate inside a banner, as wide as the banner's 300. Win and lose differ only in the skin
 * passed in; the title has no text of its own here and needs it set from outside.
 */
const bannerPlate = (skin: string) =>
  ({
    size: [300, 64],
    children: [
      ['bg', 'shape', { fill: true, skin }],
      ['title', 'text', { fill: true, skin: 'buttonText', size: 28, align: 'center' }],
    ],
  }) as const;

/** The map of the battle royale, what stands and moves on it, and its two small pictures. */
export const mapViews = {
  BattleRoyaleMap: { size: [720, 1280], scroll: 'both', children: [['mapLayer', 'PageBattleRoyale/MapLayer', { x: 0, y: 0 }]] },
  MapLayer: { size: [18020, 9180], opaque: false, children: [['bgMap', 'shape', { x: 0, y: 0, w: 18020, h: 9180, skin: 'sand' }]] },
  MapGridCom: {
    size: [340, 170],
    opaque: false,
    children: [
      ['sha', 'loader', { x: -2, y: -1, w: 344, h: 172, fit: 'stretch', pivot: [0.5, 0.5] }],
      ['outline', 'loader', { fill: true, fit: 'stretch', url: art('jd_gezi') }],
      ['tag', 'loader', { x: 170, y: 85, w: 280, h: 140, fit: 'stretch', pivot: [0.5, 0.5], anchored: true, url: art('jd_dizuo') }],
    ],
  },
  MapCastleCom: {
    size: [240, 240],
    opaque: false,
    children: [['icon', 'loader', { fill: true }], ['info', 'PageBattleRoyale/MapPlate', plate(0.6)], target],
    transitions: [['flash', { steps: thereAndBack({ child: 'icon', alpha: [1, 0.4], ms: 200 }) }]],
  },
  MapPlate: {
    size: [230, 60],
    opaque: false,
    children: [
      ['bgImg', 'loader', { fill: true, fit: 'stretch' }],
      ['serverId', 'text', { x: 10, y: 3, w: 44, h: 28, skin: 'gold', size: 18 }],
      ['playerName', 'text', { x: 54, y: 3, w: 168, h: 28, skin: 'name', size: 20 }],
      ['badgeIcon', 'loader', { x: 10, y: 31, w: 24, h: 24 }],
      ['guildName', 'text', { x: 38, y: 31, w: 126, h: 24, size: 16 }],
      ['defendIcon', 'shape', { right: 40, y: 32, w: 22, h: 22, skin: 'shield' }],
      ['defendNum', 'text', { right: 6, y: 31, w: 32, h: 24, skin: 'number', size: 16 }],
    ],
  },
  Target: {
    size: [300, 150],
    opaque: false,
    children: [['ring', 'loader', { fill: true, fit: 'stretch', pivot: [0.5, 0.5], url: art('jd_mubiao') }]],
    transitions: [['t0', { steps: thereAndBack({ child: 'ring', scale: [1.05, 0.85], ms: 500 }) }]],
  },
  MapMineCom: {
    size: [170, 170],
    opaque: false,
    children: [['animLoader', 'loader', { fill: true }], ['info', 'PageBattleRoyale/MineLevel', plate(1)], target],
    transitions: [['flash', { steps: thereAndBack({ child: 'animLoader', alpha: [1, 0.4], ms: 200 }) }]],
  },
  MineLevel: {
    size: [74, 30],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['lv', 'text', { x: 0, y: 0, w: 74, h: 30, skin: 'number', size: 18, align: 'center' }],
    ],
  },
  MapRogueCom: {
    size: [180, 180],
    opaque: false,
    children: [
      ['figure', 'loader', { fill: true }],
      ['buff', 'PageBattleRoyale/RogueBuff', { x: 110, y: 0 }],
    ],
  },
  RogueBuff: { size: [60, 60], children: [['icon', 'loader', { fill: true }]] },
  /** The badge of a castle, a mine or a rogue camp. */
  CampItem: {
    size: [180, 210],
    opaque: false,
    children: [
      ['campIcon', 'loader', { x: 0, y: 0, w: 180, h: 180 }],
      ['buff', 'PageBattleRoyale/MapRogueCom', { x: 0, y: 0 }],
      ['name', 'text', { x: 0, y: 180, w: 180, h: 30, skin: 'name', align: 'center' }],
    ],
    controllers: [['showName', 'no', 'yes']],
    gears: [{ on: 'showName', page: 0, child: 'name', set: { visible: false } }],
  },
  MapPathCom: { size: [40, 14], opaque: false, children: [['img', 'loader', { x: 0, y: 0, w: 10, h: 14, fit: 'stretch' }]] },
  MapHeroCom: {
    size: [110, 120],
    opaque: false,
    children: [
      ['shadow', 'loader', { x: 10, y: 82, w: 90, h: 40, fit: 'stretch' }],
      ['hero', 'loader', { x: 0, y: 0, w: 110, h: 110, pivot: [0.5, 1] }],
    ],
    transitions: [['t0', { steps: [{ child: 'hero', alpha: [0, 1], scale: [0.6, 1], ms: 250 }] }]],
  },
  MiningTaskCom: {
    size: [140, 110],
    opaque: false,
    children: [
      ['hammer', 'PageBattleRoyale/Hammer', { center: 'x', y: 0 }],
      ['progress', 'progress', { x: 10, y: 64, w: 120, h: 16 }],
      ['cdTime', 'text', { x: 0, y: 82, w: 140, h: 26, skin: 'number', size: 18, align: 'center' }],
    ],
  },
  FriendMiningCom: { size: [70, 70], opaque: false, children: [['hammer', 'PageBattleRoyale/Hammer', { x: 0, y: 0 }]] },
  Hammer: PageMine.components.Hammer,
  FightWinAnim: banner('PageBattleRoyale/WinPlate'),
  FightLoseAnim: banner('PageBattleRoyale/LosePlate'),
  WinPlate: bannerPlate('button'),
  LosePlate: bannerPlate('buttonRed'),

  NanoMap: {
    size: [176, 170],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['map', 'loader', { x: 11, y: 13, w: 154, h: 144, fit: 'stretch' }],
      ['danger', 'PageBattleRoyale/NanoDanger', { x: 11, y: 13 }],
    ],
  },
  NanoDanger: {
    size: [154, 144],
    children: storms,
    transitions: [
      ['flash1', flashOf(AREAS[0])],
      ['flash2', flashOf(AREAS[1])],
      ['flash3', flashOf(AREAS[2])],
      ['flash4', flashOf(AREAS[3])],
    ],
  },
  BattleRoyaleMiniMapDlg: {
    size: [720, 1200],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ...alike('shape', ['line', 'left'], unseen),
      ['well', 'shape', { x: 30, y: 96, w: 660, h: 936, skin: 'well' }],
      ['panel', 'PageBattleRoyale/MiniMapPanel', { x: 30, y: 96 }],
      ...alike('text', ['node_0', 'node_1', 'node_2'], { x: 92, y: 1042, w: 170, h: 36 }, [220, 0]),
      ['icon', 'loader', { x: 50, y: 1042, w: 36, h: 36, url: art('cs_icon_jd1') }],
      ['go', 'AppPreload/Button', { right: 44, y: 1102, w: 220, h: 66 }],
      ['xBack', 'shape', { x: 80, y: 1104, w: 130, h: 62, skin: 'input' }],
      ['xInput', 'input', { x: 96, y: 1104, w: 100, h: 62, size: 24 }],
      ['yBack', 'shape', { x: 270, y: 1104, w: 130, h: 62, skin: 'input' }],
      ['yInput', 'input', { x: 286, y: 1104, w: 100, h: 62, size: 24 }],
      ['troop', 'loader', { x: 270, y: 1042, w: 36, h: 36, url: art('cs_icon_jd2') }],
      ['ally', 'loader', { x: 490, y: 1042, w: 36, h: 36, url: art('cs_icon_jd3') }],
      ['xLabel', 'text', { x: 50, y: 1104, w: 30, h: 62, skin: 'gold', text: 'X' }],
      ['yLabel', 'text', { x: 240, y: 1104, w: 30, h: 62, skin: 'gold', text: 'Y' }],
    ],
  },
  MiniMapPanel: { size: [660, 936], scroll: 'right', children: [['map', 'PageBattleRoyale/MiniMapPicture', { x: 0, y: 0 }]] },
  MiniMapPicture: {
    size: [1698, 936],
    children: [
      ['picture', 'loader', { x: 85, y: 84, w: 1528, h: 768, fit: 'stretch' }],
      ['danger', 'PageBattleRoyale/MiniDanger', { x: 85, y: 84 }],
    ],
    transitions: [['flash', { steps: thereAndBack({ child: 'danger', alpha: [1, 0.6], ms: 700 }) }]],
  },
  MiniDanger: { size: [1528, 768], children: storms },
  MiniMapPathCom: {
    size: [20, 6],
    opaque: false,
    children: [['img', 'loader', { x: 0, y: 0, w: 40, h: 12, scale: 0.5, fit: 'stretch', url: art('cs_jt_green') }]],
  },
} as const satisfies Components;
