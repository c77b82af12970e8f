/*
 * Describes the two full pages of 720 by 1280 and their parts, plus the dialog of awards.
 * BattleRoyaleMain puts the map first, then the position text, then BattleRoyalePage, whose
 * instruments come partly from the tables for the map and the head-up panels, joined only by their
 * 'PageBattleRoyale/...' names. BattleRoyaleShow is the lobby: a guild, three ranked places and
 * the player's own card. The guild and the places switch between filled and empty through one
 * shared controller and a helper that builds their gears. Menu serves both pages, so a change to
 * its size or items shows in both.
 */
import type { Components } from '../../../platform/kit/package';
import { thereAndBack } from '../parts';
import { frame, itemRow, redPoint, spot } from '../places';
import { art } from './map';

/**
 * A controller that LobbyGuild, LobbyPlace and LobbyOwn share: first its name, then its pages in
 * order, so 'nobody' is page 0 and 'somebody' is page 1. The gears of onlyWhenFilled use these
 * numbers and not the names, so swapping the two words would turn the meaning of each gear around
 * without an error. The page 'nobody' is not the child 'nobody', the text that stands in for a
 * missing winner; they merely share a word.
 */
const filledOrNot = ['state', 'nobody', 'somebody'] as const;
/**
 * Makes the two gears that go with filledOrNot: page 0 hides the given parts, page 1 hides the
 * child 'nobody', so the text and the parts it replaces are not seen together. In LobbyPlace, page
 * 0 hides name, server and guild and leaves the text; page 1 does the reverse. Children that are
 * not passed in, such as bg and head, stay in view on both pages. The component must own the
 * controller 'state' and a child called 'nobody'. The const type parameter keeps the names as
 * literals instead of widening them to string.
 */
const onlyWhenFilled = <const Parts extends readonly string[]>(parts: Parts) =>
  [
    { on: 'state', page: 0, child: parts, set: { visible: false } },
    { on: 'state', page: 1, child: 'nobody', set: { visible: false } },
  ] as const;

/** The two pages of the battle royale: the instruments over the map, and the lobby. */
export const pageViews = {
  BattleRoyaleMain: {
    size: [720, 1280],
    children: [
      ['map', 'PageBattleRoyale/BattleRoyaleMap', { x: 0, y: 0 }],
      ['pos', 'text', { center: 'x', y: 780, w: 240, h: 34, skin: 'number', align: 'center', touchable: false }],
      ['page', 'PageBattleRoyale/BattleRoyalePage', { x: 0, y: 0 }],
    ],
  },
  BattleRoyalePage: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['location', 'PageBattleRoyale/LocationButton', { x: 18, y: 870 }],
      ['warning', 'PageBattleRoyale/WarningButton', { x: 18, y: 780 }],
      ['stage', 'PageBattleRoyale/StageCom', { x: 534, y: 276 }],
      ['miniMap', 'PageBattleRoyale/NanoMap', { x: 534, y: 100 }],
      ['purpleCrystal', 'PageBattleRoyale/CrystalBar', { x: 16, y: 94 }],
      ['menu', 'PageBattleRoyale/Menu', { x: 610, y: 380 }],
      ['leftLog', 'component', { x: 10, y: 460, w: 320, h: 200, touchable: false }],
      ['leftLog2', 'component', { x: 10, y: 284, w: 244, h: 160, touchable: false }],
      ['tips', 'PageBattleRoyale/StageTips', { x: 16, y: 150, touchable: false }],
      ['news', 'PageBattleRoyale/News', { x: 16, y: 150 }],
      ['task', 'PageBattleRoyale/TaskCom', { x: 16, y: 198 }],
      ['downPanel', 'PageBattleRoyale/DownPanel', { x: 0, y: 1130 }],
      ['miniScene', 'PageBattleRoyale/MiniScene', { x: 180, y: 820, touchable: false }],
      ['warmingEff', 'PageBattleRoyale/WarningEffect', { x: 0, y: 0, touchable: false }],
    ],
  },
  LocationButton: {
    kind: 'button',
    size: [76, 76],
    children: [
      ['bg', 'shape', { fill: true, skin: 'round' }],
      ['icon', 'loader', { x: 12, y: 10, w: 52, h: 52, url: art('jd_map_jinzita2') }],
    ],
  },
  WarningButton: {
    kind: 'button',
    size: [76, 76],
    children: [
      ['bg', 'shape', { fill: true, skin: 'redPoint' }],
      ['icon', 'shape', { x: 14, y: 14, w: 48, h: 48, skin: 'swords' }],
    ],
    transitions: [['t0', { steps: thereAndBack({ child: 'bg', alpha: [1, 0.5], ms: 400 }), auto: Infinity }]],
  },
  WarningEffect: {
    size: [720, 1280],
    opaque: false,
    children: [['edge', 'shape', { fill: true, skin: 'redEdge', alpha: 0 }]],
    transitions: [['t0', { steps: [0, 500].map(at => ({ child: 'edge', alpha: [1, 0] as const, at, ms: 500 })) }]],
  },
  StageCom: {
    size: [176, 96],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['name', 'text', { x: 0, y: 4, w: 176, h: 30, skin: 'name', align: 'center' }],
      ['cd', 'PageBattleRoyale/TitleCom', { x: 6, y: 34 }],
      ['sides', 'text', { x: 2, y: 66, w: 172, h: 24, size: 16, align: 'center' }],
    ],
  },
  TitleCom: { size: [164, 32], children: [['title', 'text', { fill: true, skin: 'gold', align: 'center' }]] },
  /** News run over the warning, where they cover neither the map nor a button. */
  News: { size: [506, 42], opaque: false, children: [] },
  StageTips: {
    size: [506, 42],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['title', 'rich', { x: 14, y: 0, w: 478, h: 42, size: 20, color: '#ff9a7a', align: 'center', valign: 'middle' }],
    ],
  },
  /** The arrow marks what a move costs. */
  CrystalBar: {
    size: [330, 56],
    children: [
      ['back', 'shape', { fill: true, skin: 'toast' }],
      ['bg', 'shape', { x: 60, y: 5, w: 258, h: 26, skin: 'track' }],
      ['fg', 'loader', { x: 63, y: 8, w: 252, h: 20, skin: 'header' }],
      ['arrow', 'shape', { x: 100, y: -4, w: 18, h: 18, skin: 'arrowDown', pivot: [0.5, 0], anchored: true }],
      ['icon', 'loader', { x: 8, y: 4, w: 48, h: 48 }],
      ['num', 'rich', { x: 63, y: 5, w: 252, h: 26, skin: 'number', align: 'center', valign: 'middle' }],
      ['cdDesc', 'rich', { x: 60, y: 31, w: 258, h: 23, size: 18, align: 'center', valign: 'middle' }],
    ],
  },
  Menu: {
    size: [100, 400],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['items', 'list', { x: 0, y: 6, w: 100, h: 388, item: 'PageBattleRoyale/MenuItem' }],
    ],
  },
  MenuItem: {
    size: [100, 92],
    children: [
      ['icon', 'loader', { x: 20, y: 4, w: 60, h: 60 }],
      ['title', 'text', { x: 0, y: 62, w: 100, h: 26, skin: 'iconName', size: 16, align: 'center' }],
      ['line', 'shape', { x: 14, y: 90, w: 72, h: 2, skin: 'line' }],
      ['new', 'shape', { x: 6, y: 2, w: 24, h: 24, skin: 'star', visible: false }],
      ['rp', 'shape', { ...redPoint, right: 10 }],
    ],
  },

  BattleRoyaleShow: {
    size: [720, 1280],
    children: [
      ['titieCom1', 'PageBattleRoyale/LobbyTitle', { center: 'x', y: 98 }],
      ['comp', 'PageBattleRoyale/LobbyGuild', { x: 20, y: 146 }],
      ['titieCom2', 'PageBattleRoyale/LobbyTitle', { center: 'x', y: 296 }],
      ['rank_1', 'PageBattleRoyale/LobbyPlace', { x: 250, y: 344 }],
      ['rank_2', 'PageBattleRoyale/LobbyPlace', { x: 20, y: 364 }],
      ['rank_3', 'PageBattleRoyale/LobbyPlace', { x: 480, y: 364 }],
      ['model', 'PageBattleRoyale/LobbyOwn', { x: 0, y: 750 }],
      ['menu', 'PageBattleRoyale/Menu', { x: 610, y: 750 }],
      ['timeBack', 'shape', { center: 'x', y: 1150, w: 420, h: 80, skin: 'toast' }],
      ['time', 'rich', { center: 'x', y: 1150, w: 420, h: 80, size: 22, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  LobbyTitle: {
    size: [340, 42],
    children: [
      ['bg', 'shape', { fill: true, skin: 'plate' }],
      ['title', 'text', { fill: true, skin: 'heading', align: 'center' }],
    ],
  },
  LobbyGuild: {
    size: [680, 136],
    children: [
      ['bg', 'loader', { fill: true, fit: 'stretch' }],
      ['icon', 'loader', { x: 24, y: 20, w: 96, h: 96 }],
      ['guildName', 'text', { x: 134, y: 24, w: 240, h: 42, skin: 'title', size: 28 }],
      ['server', 'CommonCom/ServerLabelCom', { x: 134, y: 76 }],
      ['head', 'CommonCom/RoleHeadCom', { x: 390, y: 18 }],
      ['master', 'text', { x: 502, y: 30, w: 160, h: 32, skin: 'gold' }],
      ['name', 'text', { x: 502, y: 68, w: 170, h: 36, skin: 'name' }],
      ['nobody', 'text', { x: 30, y: 44, w: 340, h: 48, skin: 'name', align: 'center' }],
    ],
    controllers: [filledOrNot],
    gears: onlyWhenFilled(['icon', 'guildName', 'server', 'master', 'name']),
  },
  LobbyPlace: {
    size: [220, 280],
    children: [
      ['bg', 'loader', { fill: true, fit: 'stretch' }],
      ['head', 'CommonCom/RoleHeadCom', { center: 'x', y: 34 }],
      ['rank', 'PageBattleRoyale/LobbyRank', { x: 8, y: 8 }],
      ['name', 'text', { x: 10, y: 142, w: 200, h: 34, skin: 'name', align: 'center' }],
      ['server', 'CommonCom/ServerLabelCom', { center: 'x', y: 178 }],
      ['guild', 'CommonCom/zhanmengCom', { x: 24, y: 214, scale: 0.85 }],
      ['nobody', 'text', { x: 10, y: 160, w: 200, h: 40, skin: 'name', align: 'center' }],
    ],
    controllers: [filledOrNot],
    gears: onlyWhenFilled(['name', 'server', 'guild']),
  },
  LobbyRank: {
    size: [46, 46],
    children: [
      ['bg', 'shape', { fill: true, skin: 'roundGold' }],
      ['place', 'text', { fill: true, skin: 'number', size: 26, align: 'center' }],
    ],
    controllers: [['rankIndex', 'none', 'first', 'second', 'third']],
    gears: [1, 2, 3].map(page => ({ on: 'rankIndex', page, child: 'place', set: { text: String(page) } })),
  },
  /** Behind the player's hero: a backdrop, its mirror image, and a halo. */
  LobbyStage: {
    size: [240, 340],
    opaque: false,
    children: [
      ['frame', 'shape', { x: 0, y: 0, w: 240, h: 380, skin: 'toast' }],
      ['bg1', 'loader', { x: 8, y: 8, w: 112, h: 364, fit: 'stretch' }],
      ['bg2', 'loader', { x: 232, y: 8, w: 112, h: 364, fit: 'stretch' }],
      ['plinthTop', 'shape', { x: 0, y: 320, w: 240, h: 22, skin: 'plate' }],
      ['bg3', 'loader', { x: 0, y: 60, w: 240, h: 240 }],
    ],
  },
  LobbyOwn: {
    size: [600, 400],
    opaque: false,
    children: [
      ['godDi', 'PageBattleRoyale/LobbyStage', { x: 240, y: 0 }],
      ['di', 'loader', { x: 16, y: 6, w: 214, h: 368, fit: 'stretch' }],
      ['modelNode', 'component', spot(360, 340)],
      ['card', 'shape', { x: 10, y: 0, w: 226, h: 380, skin: 'toast' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 75, y: 20 }],
      ['name', 'text', { x: 32, y: 140, w: 182, h: 34, skin: 'name', align: 'center' }],
      ['server', 'CommonCom/ServerLabelCom', { x: 68, y: 178 }],
      ['guild', 'CommonCom/zhanmengCom', { x: 30, y: 218, scale: 0.85 }],
      ['prTxt', 'rich', { x: 20, y: 276, w: 206, h: 36, size: 20, align: 'center', valign: 'middle' }],
      ['grTxt', 'rich', { x: 20, y: 318, w: 206, h: 36, size: 20, align: 'center', valign: 'middle' }],
      ['sss', 'loader', { x: 480, y: 10, w: 110, h: 110 }],
    ],
    controllers: [filledOrNot],
  },

  BattleRoyaleRewardDlg: {
    size: [720, 900],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['players', 'button', { x: 130, y: 100, w: 220, h: 60, skin: 'tab' }],
      ['guilds', 'button', { x: 370, y: 100, w: 220, h: 60, skin: 'tab' }],
      ['awards', 'list', { x: 30, y: 176, right: 30, bottom: 30, item: 'PageBattleRoyale/AwardRow', gap: 8 }],
    ],
    controllers: [['kind', 'players', 'guilds']],
    gears: [
      { on: 'kind', page: 0, child: 'players', set: { skin: 'tabChosen' } },
      { on: 'kind', page: 1, child: 'guilds', set: { skin: 'tabChosen' } },
    ],
  },
  AwardRow: {
    size: [660, 130],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['rank', 'text', { x: 20, y: 0, w: 180, h: 130, skin: 'title', align: 'center' }],
      ['rewards', 'list', { x: 220, y: 12, w: 420, h: 108, ...itemRow }],
    ],
  },
} as const satisfies Components;
