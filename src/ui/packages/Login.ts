/*
 * Describes the screens a player meets before the game: login, choice of server, notices,
 * agreements, naming a hero, loading and the lock-out dialog. Large panels are put together from
 * smaller components by strings such as 'Login/Down' or 'AppPreload/Button'. The import of
 * './AppPreload' binds no name; it is there for its effect, and runs that module before this
 * package is defined, since several dialogs here borrow its frame and button. Controllers name the
 * states of a component and gears change children by state, so one layout serves several
 * situations. The imported helpers and places supply repeated children and shared positions.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import { alike, poster, tab } from './parts';
import { frame, oneButton, spot, unseen } from './places';

/**
 * Gears name pages by number, counted from 0 after the controller's name, and a child keeps its
 * own settings on pages that no gear lists. In Down, page 0 shows the server button and Start,
 * page 1 just the two bars, page 2 the server button with start_vn and register_vn, page 3 the
 * server button with google_signin. These parts overlap, so a page added at the end must join the
 * lists that hide them, and one put in between shifts the numbers after it. In Loading, page 1
 * hides the mask and shows both half doors, 640 + 640 = 1280 high.
 */
export const Login = definePackage('Login', '5r5bhe3x', {
  AgeLimitDlg: {
    size: [720, 820],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'Login/RuleContent', { x: 50, y: 100, bottom: 130 }],
      ['n2', 'shape', { x: 40, bottom: 118, right: 40, h: 2, skin: 'line' }],
      ['n3', 'AppPreload/Button', oneButton],
    ],
  },
  /** A server's name over the day of its opening. */
  ServerName: {
    size: [320, 64],
    opaque: false,
    children: [
      ['n0', 'text', { x: 0, y: 0, w: 320, h: 34, skin: 'name', align: 'center' }],
      ['n1', 'text', { x: 0, y: 34, w: 320, h: 26, size: 20, color: '#ffd97a', align: 'center' }],
    ],
  },
  Gou: {
    size: [36, 36],
    children: [
      ['yuan', 'shape', { fill: true, skin: 'check' }],
      ['gou', 'shape', { x: 4, y: 4, w: 28, h: 28, skin: 'tick' }],
    ],
  },
  Rule: { size: [480, 36], children: [['font', 'rich', { fill: true, size: 18 }]] },
  NoticePanel: {
    size: [720, 1080],
    children: [
      ['n0', 'shape', { x: 40, y: 92, right: 40, bottom: 122, skin: 'well' }],
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['kuang_down', 'shape', { x: 40, bottom: 118, right: 40, h: 2, skin: 'line' }],
      ['n12', 'AppPreload/Button', oneButton],
      ['list', 'list', { x: 44, y: 98, w: 632, h: 854, item: 'Login/NoticeItem', gap: 8 }],
    ],
    controllers: [['size', 'notices', 'questions']],
  },
  /** An agreement to tick, with its links. */
  ChildRule: {
    size: [640, 40],
    opaque: false,
    children: [
      ['n0', 'shape', { x: 0, y: 2, w: 36, h: 36, skin: 'check' }],
      ['n1', 'shape', { x: 4, y: 6, w: 28, h: 28, skin: 'tick' }],
      ['font', 'rich', { x: 46, y: 0, w: 590, h: 40, size: 22, outline: '#1c1238' }],
    ],
  },
  rule_new: {
    size: [640, 40],
    opaque: false,
    children: [['font', 'rich', { fill: true, size: 22, outline: '#1c1238', align: 'center' }]],
  },
  Sun: {
    size: [500, 160],
    children: [
      ['eff', 'component', { visible: false }],
      ['desp', 'text', { fill: true, align: 'center', valign: 'middle', size: 24, wrap: true }],
    ],
  },
  SunEffect: {
    size: [200, 200],
    opaque: false,
    children: [
      ['n67', 'shape', { fill: true, skin: 'glow', pivot: [0.5, 0.5] }],
      ['n68', 'shape', { x: 40, y: 40, w: 120, h: 120, skin: 'light' }],
      ['n69', 'shape', { x: 10, y: 20, w: 24, h: 24, skin: 'star' }],
      ['n70', 'shape', { x: 168, y: 60, w: 18, h: 18, skin: 'star' }],
      ['n71', 'shape', { x: 60, y: 176, w: 20, h: 20, skin: 'star' }],
    ],
    transitions: [['tween', { steps: [{ child: 'n67', rotation: [0, 360], ms: 6000 }], auto: Infinity }]],
  },
  /** What the game waits for, while the player can do all else. */
  Waiting: {
    size: [300, 44],
    opaque: false,
    children: [
      ['n0', 'shape', { fill: true, skin: 'toast' }],
      ['sun', 'Login/SunEffect', { x: 6, y: 4, scale: 0.18 }],
      ['text', 'text', { x: 50, y: 9, skin: 'text', size: 20 }],
    ],
  },
  /** How far the loading is; a ship sails along. */
  Bar2: {
    size: [600, 40],
    opaque: false,
    children: [
      ['bg', 'shape', { x: 0, y: 6, w: 600, h: 28, skin: 'track' }],
      ['sp', 'loader', { x: 8, y: 10, w: 584, h: 20, skin: 'bar' }],
      ['miao', 'loader', { x: -17, y: -44, w: 90, h: 60, skin: 'bare' }],
      ['lbl', 'text', { x: 0, y: 4, w: 600, h: 32, skin: 'number', align: 'center' }],
    ],
  },
  Bar1: {
    size: [600, 40],
    opaque: false,
    children: [
      ['bg', 'shape', { x: 0, y: 14, w: 600, h: 12, skin: 'track' }],
      ['sp', 'loader', { x: 4, y: 16, w: 592, h: 8, skin: 'barBlue' }],
      ['star', 'shape', { x: 0, y: 6, w: 28, h: 28, skin: 'star', visible: false }],
      ['lbl', 'text', { x: 0, y: -22, w: 600, h: 32, size: 20, align: 'center' }],
    ],
    transitions: [['t0', { steps: [{ child: 'star', rotation: [0, 360], ms: 1200 }] }]],
  },
  /** Account and server typed by a developer. */
  demo: {
    size: [540, 64],
    children: [
      ['aTitle', 'text', { x: 20, y: 0, w: 110, h: 64, size: 20, color: '#ffd97a' }],
      ['Account', 'input', { x: 136, y: 0, w: 236, h: 64, size: 24 }],
      ['sTitle', 'text', { x: 378, y: 0, w: 88, h: 64, size: 20, color: '#ffd97a', align: 'right' }],
      ['serverid', 'input', { x: 470, y: 0, w: 50, h: 64, size: 24, align: 'right' }],
      ['recent', 'Login/RecentAccounts', { x: 0, y: -76, visible: false }],
    ],
  },
  /** Who else has played on this device, or that it will remember nobody. */
  RecentAccounts: {
    size: [540, 64],
    children: [
      ['back', 'shape', { fill: true, skin: 'toast' }],
      ['title', 'text', { x: 20, y: 0, w: 110, h: 64, size: 20, color: '#ffd97a' }],
      ['names', 'list', { x: 138, y: 9, w: 386, h: 46, item: 'Login/RecentAccount', flow: 'right', gap: 8 }],
      ['note', 'text', { x: 20, y: 4, w: 500, h: 56, size: 20, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  RecentAccount: {
    kind: 'button',
    size: [188, 46],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['title', 'text', { x: 6, y: 0, w: 176, h: 46, skin: 'text', align: 'center' }],
    ],
  },
  inputCom: {
    size: [540, 60],
    children: [
      ['bg', 'shape', { fill: true, skin: 'input' }],
      ['nameTitle', 'text', { x: 18, y: 0, w: 110, h: 60, skin: 'soft' }],
      ['input', 'input', { x: 130, y: 0, w: 340, h: 60, size: 24 }],
      ['sz', 'shape', { right: 8, y: 8, w: 44, h: 44, skin: 'dice' }],
    ],
    controllers: [['c1', '0', '1']],
    gears: [{ on: 'c1', page: 1, child: 'sz', set: { visible: false } }],
  },
  /** Where a new player gives the name of the hero. */
  CreateRole: {
    size: [720, 900],
    children: [
      ['bg', 'shape', { x: 10, y: 90, right: 10, bottom: 0, skin: 'panel' }],
      ['logo', 'loader', { center: 'x', y: 0, w: 360, h: 150, skin: 'bare' }],
      ['txtBg1', 'loader', { x: 50, y: 170, w: 620, h: 130, skin: 'well' }],
      ['txtBg2', 'loader', { x: 50, y: 316, w: 620, h: 110, skin: 'well' }],
      ['content', 'Login/CreateContent', { x: 70, y: 180 }],
      ['name', 'Login/inputCom', { x: 90, y: 340 }],
      ['sexTitle', 'text', { x: 60, y: 440, w: 600, h: 34, skin: 'heading', align: 'center' }],
      ['selectIcon_man', 'Login/SexButton', { x: 110, y: 484 }],
      ['selectIcon_women', 'Login/SexButton', { x: 390, y: 484 }],
      ['n1', 'shape', { x: 106, y: 480, w: 228, h: 248, skin: 'selected', touchable: false, visible: false }],
      ['n2', 'shape', { x: 386, y: 480, w: 228, h: 248, skin: 'selected', touchable: false, visible: false }],
      ['btnBg', 'button', { center: 'x', bottom: 40, w: 306, h: 70 }],
      ['btnTitle', 'text', { center: 'x', bottom: 40, w: 306, h: 70, skin: 'buttonText', align: 'center', touchable: false }],
    ],
    controllers: [['sex', 'none', 'man', 'woman']],
    gears: [
      { on: 'sex', page: 1, child: 'n1', set: { visible: true } },
      { on: 'sex', page: 2, child: 'n2', set: { visible: true } },
    ],
  },
  CreateContent: {
    size: [580, 110],
    opaque: false,
    children: [['font', 'rich', { fill: true, align: 'center', valign: 'middle', wrap: true }]],
  },
  SexButton: {
    kind: 'button',
    size: [220, 240],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['icon', 'loader', { x: 20, y: 16, right: 20, bottom: 16, skin: 'person' }],
    ],
  },
  LoginPanel: {
    size: [720, 1280],
    children: [
      ['Bg', 'loader', { fill: true, fit: 'cover', skin: 'page' }],
      ['bt_list', 'list', { right: 0, y: 110, w: 136, h: 460, item: 'Login/NoticeButton', gap: 14 }],
      ['18x', 'loader', { x: 14, y: 52, w: 90, h: 110, skin: 'bare' }],
      ['banhaoCom', 'Login/banhaoCom', { x: 0, bottom: 4 }],
      ['inc', 'component', spot(0, 0)],
      ['repair', 'button', { right: 10, y: 46, w: 136, h: 50, skin: 'buttonBlue' }],
      ['limitAge', 'button', { x: 14, y: 52, w: 76, h: 64, skin: 'buttonBlue', text: '12+' }],
      ['down', 'Login/Down', { x: 0, bottom: 130 }],
      ['demo', 'Login/demo', { center: 'x', bottom: 412 }],
      ['RP', 'Login/agreeRules', { center: 'x', bottom: 96 }],
      ['rule', 'Login/ChildRule', { x: 40, bottom: 96 }],
      ['rule_new', 'Login/rule_new', { x: 40, bottom: 96 }],
      ['Version1', 'text', { x: 14, y: 18, w: 480, h: 26, skin: 'small' }],
      ['healthGround', 'shape', { x: 20, bottom: 38, w: 680, h: 54, skin: 'label' }],
      ['healthNotice', 'text', { x: 30, bottom: 40, w: 660, h: 50, size: 20, outline: '#1c1238', align: 'center', valign: 'middle', wrap: true }],
      ['n101', 'button', { x: 14, y: 130, w: 136, h: 50, skin: 'buttonBlue', text: 'Page' }],
      ['n102', 'button', { x: 14, y: 190, w: 136, h: 50, skin: 'buttonBlue', text: 'Account' }],
    ],
    controllers: [['type', 'login', 'loading']],
  },
  /** A button at the side of the login screen. */
  NoticeButton: {
    kind: 'label',
    size: [136, 96],
    children: [
      ['bg', 'shape', { x: 42, y: 0, w: 72, h: 72, skin: 'portrait' }],
      ['icon', 'loader', { x: 54, y: 12, w: 48, h: 48 }],
      ['title', 'text', { x: 20, y: 72, w: 116, h: 24, skin: 'iconName', align: 'center' }],
    ],
  },
  banhaoCom: {
    size: [720, 40],
    opaque: false,
    children: [['n0', 'text', { fill: true, size: 13, color: '#bdb2e6', align: 'center' }]],
  },
  /** All servers: areas on the left, the area's servers on the right, and what the colours mean below. */
  ServerPanel: {
    size: [720, 1000],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', { x: 240, y: 96, right: 34, bottom: 84, skin: 'well' }],
      ['list_area', 'list', { x: 36, y: 100, w: 196, h: 812, item: 'Login/ServerType', gap: 8 }],
      ['list_state', 'list', { x: 248, bottom: 34, w: 430, h: 34, item: 'Login/Round', flow: 'right', gap: -6 }],
      ['list_server', 'list', { x: 248, y: 104, w: 430, h: 804, item: 'Login/Server', gap: 8 }],
    ],
  },
  ServerType: tab([196, 64], ['select', '0', '1']),
  Server: {
    size: [430, 92],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['name', 'text', { x: 18, y: 8, w: 270, h: 40, skin: 'name' }],
      ['round', 'Login/Round', { right: 4, y: 12 }],
      ['player', 'Login/Player', { x: 18, y: 50 }],
      ['time', 'text', { x: 18, y: 50, w: 390, h: 28, size: 20, color: '#ffd97a' }],
      ['tj', 'shape', { right: 16, y: 50, w: 28, h: 28, skin: 'star' }],
    ],
  },
  /** A server's state in words and as a colour. */
  Round: {
    size: [150, 32],
    opaque: false,
    children: [
      ['icon', 'loader', { x: 0, y: 4, w: 24, h: 24, skin: 'barGreen' }],
      ['name', 'text', { x: 32, y: 0, w: 118, h: 32, size: 18 }],
    ],
  },
  /** The player's hero on a server. */
  Player: {
    size: [330, 28],
    opaque: false,
    children: [
      ['icon', 'shape', { x: 0, y: 2, w: 24, h: 24, skin: 'person' }],
      ['level', 'text', { x: 30, y: 0, w: 300, h: 28, skin: 'soft', size: 20 }],
    ],
  },
  HalfDoor: {
    size: [720, 640],
    children: [
      ['n2', 'shape', { fill: true, skin: 'page' }],
      ['n3', 'shape', { fill: true, alpha: 0 }],
      ['n4', 'shape', { fill: true, alpha: 0 }],
      ['n0', 'loader', { fill: true, fit: 'cover' }],
      ['n1', 'loader', { fill: true, fit: 'cover' }],
    ],
  },
  agreeRules: {
    size: [540, 40],
    opaque: false,
    children: [
      ['rule', 'Login/Rule', { x: 46, y: 2 }],
      ['gou', 'Login/Gou', { x: 0, y: 2 }],
    ],
  },
  Loading: {
    size: [720, 1280],
    children: [
      ['mask', 'loader', { fill: true, fit: 'cover' }],
      ['top', 'Login/HalfDoor', { x: 0, y: 0 }],
      ['down', 'Login/HalfDoor', { x: 0, y: 640 }],
      ['sun', 'Login/Sun'],
      ['xhh', 'component', { visible: false }],
      ['n1', 'component', { visible: false }],
      ['n2', 'text', { center: 'x', y: 760, w: 600, align: 'center', size: 24 }],
    ],
    controllers: [['type', 'plain', 'curtain', 'loading']],
    gears: [
      // Short waits only dim the screen. Behind the curtain is what it opens on.
      { on: 'type', page: 0, child: 'mask', set: { alpha: 0.2 } },
      { on: 'type', page: 1, child: 'mask', set: { visible: false } },
      { on: 'type', page: [0, 2], child: ['top', 'down'], set: { visible: false } },
      { on: 'type', page: 2, child: 'sun', set: { visible: false } },
      { on: 'type', page: [0, 1], child: 'n2', set: { visible: false } },
    ],
    transitions: [['t0']],
  },
  /** The chosen server; a tap opens the list of all. */
  ServerButton: {
    kind: 'button',
    size: [540, 72],
    children: [
      ['n7', 'shape', { fill: true, skin: 'toast' }],
      ['n8', 'shape', { x: 344, y: 18, w: 2, h: 36, skin: 'line' }],
      ...alike('shape', ['n10', 'n11'], unseen),
      ['state_sp', 'loader', { x: 20, y: 22, w: 28, h: 28, skin: 'barGreen' }],
      ['n6', 'shape', { right: 16, y: 24, w: 24, h: 24, skin: 'arrow' }],
      ['n9', 'Login/ServerName', { x: 0, y: 4, visible: false }],
      ['state_lbl', 'text', { x: 240, y: 0, w: 92, h: 72, skin: 'text', size: 20, align: 'right' }],
      ['ServerName', 'text', { x: 58, y: 0, w: 180, h: 72, skin: 'name', size: 22 }],
      ['select', 'text', { x: 354, y: 0, w: 142, h: 72, skin: 'text', size: 20, color: '#ffd97a', align: 'center' }],
    ],
    controllers: [['state', 'open', 'coming']],
    gears: [
      { on: 'state', page: 1, child: 'n9', set: { visible: true } },
      { on: 'state', page: 1, child: ['state_sp', 'state_lbl', 'ServerName'], set: { visible: false } },
    ],
  },
  StartButton: {
    kind: 'button',
    size: [340, 110],
    children: [
      ['n3', 'shape', { x: 0, y: 0, w: 340, h: 110, skin: 'button' }],
      ['lbl', 'text', { fill: true, skin: 'buttonText', size: 42, align: 'center' }],
      ['n1', 'shape', { x: 22, y: 40, w: 30, h: 30, skin: 'star' }],
      ['n2', 'shape', { x: 288, y: 40, w: 30, h: 30, skin: 'star' }],
    ],
    transitions: [
      [
        't0',
        {
          steps: [
            { child: 'n1', alpha: [0.4, 1], ms: 700 },
            { child: 'n2', alpha: [1, 0.4], ms: 700 },
            { at: 700, child: 'n1', alpha: [1, 0.4], ms: 700 },
            { at: 700, child: 'n2', alpha: [0.4, 1], ms: 700 },
          ],
          auto: Infinity,
        },
      ],
    ],
  },
  RulePanel: {
    size: [720, 1060],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['content', 'Login/RuleContent', { x: 37, y: 96, w: 645, h: 820 }],
      ['page', 'text', { center: 'x', bottom: 110, w: 200, h: 28, skin: 'soft', align: 'center' }],
      ['line', 'shape', { x: 40, bottom: 106, right: 40, h: 2, skin: 'line' }],
      ['disagree', 'AppPreload/Button', { x: 86, bottom: 28, w: 236, h: 66, skin: 'buttonBlue' }],
      ['agree', 'AppPreload/Button', { x: 398, bottom: 28, w: 236, h: 66 }],
    ],
    controllers: [['c1', 'read', 'ask']],
    gears: [{ on: 'c1', page: 0, child: ['disagree', 'agree'], set: { visible: false } }],
  },
  RuleContent: {
    size: [620, 590],
    scroll: 'down',
    children: [['font', 'rich', { x: 0, y: 0, right: 0, size: 20, wrap: true }]],
  },
  /** How long a player is locked out. */
  LoginForbidDlg: {
    size: [720, 760],
    children: [
      ...poster('n0', { x: 22, y: 12, w: 676, h: 736 }),
      ['n1', 'button', { x: 86, bottom: 50, w: 236, h: 66, skin: 'buttonBlue' }],
      ['n2', 'button', { x: 398, bottom: 50, w: 236, h: 66 }],
      // Days, hours, minutes and seconds
      ...alike('text', ['n3', 'n4', 'n5', 'n6'], { x: 100, y: 440, w: 110, h: 70, skin: 'big', align: 'center' }, [136, 0]),
      ['heading', 'text', { x: 40, y: 350, w: 640, h: 60, skin: 'title', align: 'center' }],
      ...alike('text', ['n3Unit', 'n4Unit', 'n5Unit', 'n6Unit'], { x: 100, y: 504, w: 110, h: 36, skin: 'name', align: 'center' }, [136, 0]),
    ],
  },
  Down: {
    size: [720, 360],
    opaque: false,
    children: [
      ['bar1', 'Login/Bar1', { x: 60, y: 200 }],
      ['bar2', 'Login/Bar2', { x: 60, y: 286 }],
      ['ChangeServer', 'Login/ServerButton', { center: 'x', y: 90 }],
      ['Start', 'Login/StartButton', { center: 'x', y: 200 }],
      ['start_vn', 'button', { x: 100, y: 210, w: 240, h: 80 }],
      ['register_vn', 'button', { x: 380, y: 210, w: 240, h: 80, skin: 'buttonBlue' }],
      ['google_signin', 'button', { center: 'x', y: 210, w: 340, h: 80, skin: 'buttonBlue' }],
    ],
    controllers: [['type', 'start', 'loading', 'vn', 'google']],
    gears: [
      { on: 'type', page: [0, 2, 3], child: ['bar1', 'bar2'], set: { visible: false } },
      { on: 'type', page: 1, child: 'ChangeServer', set: { visible: false } },
      { on: 'type', page: [1, 2, 3], child: 'Start', set: { visible: false } },
      { on: 'type', page: [0, 1, 3], child: ['start_vn', 'register_vn'], set: { visible: false } },
      { on: 'type', page: [0, 1, 2], child: 'google_signin', set: { visible: false } },
    ],
  },
  /** A notice or question that unfolds. */
  NoticeItem: {
    size: [632, 72],
    children: [
      ['bg', 'loader', { x: 0, y: 0, right: 0, h: 72, skin: 'row' }],
      ['title', 'Login/NoticeTitle', { x: 16, y: 0 }],
      ['arrow', 'shape', { right: 22, y: 24, w: 24, h: 24, skin: 'arrow', pivot: [0.5, 0.5] }],
      ['content', 'Login/NoticeContent', { x: 16, y: 80, visible: false }],
    ],
    controllers: [['fold', 'closed', 'open']],
    gears: [{ on: 'fold', page: 1, child: 'bg', set: { skin: 'rowOwn' } }],
  },
  NoticeTitle: { size: [550, 72], opaque: false, children: [['text', 'rich', { fill: true, skin: 'name' }]] },
  NoticeContent: { size: [600, 40], opaque: false, children: [['text', 'rich', { x: 0, y: 0, right: 0, size: 19, wrap: true }]] },
});

/**
 * Adds to the kit's types and has no effect at run time. It does not stand in for the bare import
 * of './AppPreload' above: that one loads a module, while this block just tells the compiler about
 * a package. Removing either leaves the other's work undone.
 */
declare module '../../platform/kit/package' {
  // Merges with the interface of the same name in the kit, so this entry stands beside those of
  // other packages and replaces none of them.
  interface Packages {
    /**
     * Takes its type from the constant, including the parts that come from calls, such as
     * ServerType from tab and the spread children from alike and poster; a change in what those
     * helpers return can therefore show up as a type change here. Component keys count exactly as
     * written, with their mixed capitals: rule_new, inputCom and banhaoCom are different from any
     * spelling with other capitals, both in this type and in the strings that nest them.
     */
    Login: typeof Login;
  }
}
