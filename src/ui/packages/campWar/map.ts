/*
 * Describes the war page as plain data: sizes, placed children, controllers, gears that change
 * children on a controller's page, and timed transitions. A child or list item written as
 * `PagePowerWar/...` points to another entry by its key, and gears and steps find children by
 * name, so a renamed key or child must change in each of those strings too. CampPage nests the
 * scrolled map, the little map, buttons, notices and a bottom drawer. The drawer, 447 high, rests
 * at y 371, which leaves 76 showing: enough for its tabs and buttons, while its lists start at 80.
 * `up` and `down` move it between 371 and 0.
 */
import { alike, tab, thereAndBack } from '../parts';
import { itemRow, redPoint, unseen } from '../places';

/**
 * Serves in two ways. Spread into a child's properties, it makes the child start unseen; there it
 * comes last, so its `visible` wins over an earlier one. As the `set` of LogItem's gears it is
 * applied by page: page 0, `duel`, hides the description, and page 1, `event`, hides both heads,
 * both names and the icon. Those two layouts share one strip 35 high, so a child added to either
 * belongs in the gear of the opposite page, or both would be drawn over each other. Any property
 * added here reaches all of these places at once.
 */
const hidden = { visible: false } as const;
/**
 * The order matters: MapNode's `color` gears take these by index, and gears count pages from zero
 * while that controller's pages are named from '1'. The page named '2' is therefore page 1 and
 * gives the `id` text COLORS[1], '#d08aff'. The `progress` text takes its colour from `cRedGreen`
 * instead, so the two vary apart: a node can have a purple `id` and a red `progress`. A fourth
 * colour needs its own page and gear as well; `as const` makes this a tuple of three, so the
 * compiler refuses COLORS[3] until the entry exists.
 */
const COLORS = ['#6ab8ff', '#d08aff', '#ffb04a'] as const;

/** The page of the camp war. */
export const campMap = {
  CampPage: {
    size: [720, 1280],
    children: [
      ['map', 'PagePowerWar/MapPane', { fill: true }],
      ['n1', 'list', { center: 'x', y: 98, w: 708, h: 76, item: 'PagePowerWar/TopCamp', flow: 'right', gap: 6 }],
      ['n2', 'PagePowerWar/LittleMapCom', { x: 514, y: 182 }],
      ['comLeftLog', 'component', { x: 0, y: 184, w: 400, h: 300, touchable: false }],
      ['n3', 'PagePowerWar/LeftBtns', { x: 0, bottom: 86 }],
      ['box', 'PagePowerWar/MapButton', { x: 610, y: 470 }],
      ['kuangAnim', 'PagePowerWar/GuardEventDlg', { x: 0, y: 580, right: 0, touchable: false, ...hidden }],
      ['svsPKTip', 'PagePowerWar/PKTip', { center: 'x', y: 440, touchable: false, ...hidden }],
      ['comDownSlider', 'PagePowerWar/DownSlider', { center: 'x', bottom: 0 }],
    ],
  },
  MapPane: {
    size: [720, 1280],
    scroll: 'both',
    children: [['content', 'PagePowerWar/MapContent', { x: 0, y: 0, scale: 0.8 }]],
  },
  MapContent: {
    size: [1706, 1986],
    children: [
      ['picture', 'loader', { fill: true, fit: 'stretch', endless: true }],
      ['roads', 'component', { x: 0, y: 0, w: 1, h: 1 }],
      ['cities', 'component', { x: 0, y: 0, w: 1, h: 1 }],
      ['cloud1', 'loader', { x: 300, y: 1150, w: 1100, h: 800, fit: 'stretch', touchable: false }],
      ['cloud2', 'loader', { x: -50, y: 130, w: 950, h: 1000, fit: 'stretch', touchable: false }],
      ['cloud3', 'loader', { x: 800, y: 130, w: 950, h: 1000, fit: 'stretch', touchable: false }],
    ],
  },
  /** Its origin is the foot of the building. */
  MapNode: {
    size: [1, 1],
    children: [
      ['comQuanNoAni', 'shape', { x: -90, y: -130, w: 180, h: 180, skin: 'ring', touchable: false, ...hidden }],
      ['comQuan', 'PagePowerWar/Ring', { x: -90, y: -130, touchable: false, ...hidden }],
      ['building', 'loader', { x: -95, y: -160, w: 190, h: 180, touchable: false }],
      ['cityIcon', 'loader', { x: -128, y: 18, w: 48, h: 48, touchable: false }],
      ['plate', 'shape', { x: -84, y: 18, w: 200, h: 72, skin: 'toast', touchable: false }],
      ['id', 'text', { x: -74, y: 20, w: 180, h: 34, size: 24, bold: true, align: 'center' }],
      ['progress', 'text', { x: -80, y: 54, w: 192, h: 32, size: 22, align: 'center' }],
      ['mvDun', 'PagePowerWar/Shield', { x: -110, y: -180, touchable: false }],
      ['iconClock', 'shape', { x: -62, y: -62, w: 32, h: 32, skin: 'clock', touchable: false }],
      ['time', 'text', { x: -26, y: -62, w: 130, h: 32, skin: 'iconName', size: 24 }],
      ['comMiaoZhun', 'PagePowerWar/Target', { x: -36, y: -136, touchable: false }],
      ['comQi', 'shape', { x: 46, y: -140, w: 56, h: 56, skin: 'flag', touchable: false, ...hidden }],
      ['comReward', 'PagePowerWar/RewardBubble', { x: -116, y: -160, touchable: false }],
      ['guardIcon', 'PagePowerWar/GuardIcon', { x: -80, y: -262, touchable: false }],
      ['boxClick', 'component', { x: -100, y: -150, w: 210, h: 240 }],
    ],
    controllers: [
      ['color', '1', '2', '3'],
      ['cRedGreen', 'own', 'enemy'],
    ],
    gears: [
      { on: 'color', page: 0, child: 'id', set: { color: COLORS[0] } },
      { on: 'color', page: 1, child: 'id', set: { color: COLORS[1] } },
      { on: 'color', page: 2, child: 'id', set: { color: COLORS[2] } },
      { on: 'cRedGreen', page: 0, child: 'progress', set: { color: '#8cff8c' } },
      { on: 'cRedGreen', page: 1, child: 'progress', set: { color: '#ff8a7a' } },
    ],
    transitions: [['t0', { steps: thereAndBack({ child: 'comReward', ms: 500, y: [-160, -176] }) }]],
  },
  Ring: {
    size: [180, 180],
    children: [['ring', 'shape', { fill: true, skin: 'ring', pivot: [0.5, 0.5] }]],
    transitions: [['t0', { auto: Infinity, steps: thereAndBack({ child: 'ring', ms: 500, scale: [1, 1.2] }) }]],
  },
  Shield: {
    size: [220, 220],
    children: [['dome', 'loader', { fill: true }]],
    transitions: [['t0', { steps: thereAndBack({ child: 'dome', ms: 700, alpha: [1, 0.55] }) }]],
  },
  Target: {
    size: [72, 72],
    children: [
      ['bg', 'shape', { fill: true, skin: 'roundGold', pivot: [0.5, 0.5] }],
      ['swords', 'shape', { x: 12, y: 12, w: 48, h: 48, skin: 'swordsDark' }],
    ],
    transitions: [['t0', { steps: thereAndBack({ child: 'bg', ms: 400, scale: [1, 1.25] }) }]],
  },
  RewardBubble: {
    size: [64, 64],
    children: [
      ['bg', 'shape', { fill: true, skin: 'bubble' }],
      ['rewardIcon', 'loader', { x: 8, y: 8, w: 48, h: 48 }],
    ],
  },
  GuardIcon: {
    size: [160, 116],
    children: [
      ['icon', 'loader', { center: 'x', y: 0, w: 80, h: 80 }],
      ['bg', 'shape', { x: 0, y: 80, w: 160, h: 36, skin: 'toast' }],
      ['time', 'rich', { x: 0, y: 80, w: 160, h: 36, size: 22, align: 'center', valign: 'middle' }],
    ],
    controllers: [['c1', '0', '1', '2']],
  },
  GuardRoad: { size: [100, 14], children: [['line', 'shape', { fill: true, skin: 'barRed', alpha: 0.8 }]] },
  LittleMapCom: {
    size: [206, 276],
    children: [
      ['n0', 'shape', { fill: true, skin: 'toast' }],
      ['n1', 'loader', { x: 18, y: 8, w: 170, h: 198, fit: 'stretch', alpha: 0.7 }], // picture
      ['n2', 'component', { x: 18, y: 8, w: 1, h: 1 }], // points
      ['n5', 'shape', unseen],
      ['timePre', 'text', { x: 6, y: 210, right: 6, h: 30, skin: 'heading', size: 20, align: 'center' }],
      ['timeLabel', 'rich', { x: 6, y: 240, right: 6, h: 30, size: 20, align: 'center', valign: 'middle' }],
    ],
  },
  MiniPoint: {
    size: [1, 1],
    children: [
      ['dot', 'loader', { x: -9, y: -9, w: 18, h: 18 }],
      ['guard', 'shape', { x: -10, y: -26, w: 20, h: 20, skin: 'shield', ...hidden }],
    ],
    controllers: [['isGuard', 'no', 'yes']],
    gears: [{ on: 'isGuard', page: 1, child: 'guard', set: { visible: true } }],
  },
  TopCamp: {
    size: [232, 76],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['icon', 'loader', { x: 8, y: 10, w: 56, h: 56 }],
      ['name', 'text', { x: 70, y: 6, right: 8, h: 30, skin: 'iconName' }],
      ['castle', 'shape', { x: 70, y: 40, w: 28, h: 28, skin: 'castle' }],
      ['cities', 'text', { x: 100, y: 40, w: 44, h: 28, skin: 'number' }],
      ['swords', 'shape', { x: 146, y: 40, w: 28, h: 28, skin: 'swords' }],
      ['kills', 'text', { x: 176, y: 40, w: 50, h: 28, skin: 'number' }],
    ],
    controllers: [['you', 'no', 'yes']],
    gears: [{ on: 'you', page: 1, child: 'bg', set: { skin: 'rowOwn' } }],
  },
  LeftBtns: { size: [440, 100], opaque: false, children: [...alike('PagePowerWar/MapButton', ['n1', 'n2', 'n3', 'n4'], { x: 0, y: 0 }, [110, 0])] },
  MapButton: {
    kind: 'button',
    size: [110, 100],
    children: [
      ['glow', 'shape', { x: 5, y: -14, w: 100, h: 100, skin: 'glow', ...hidden }],
      ['icon', 'loader', { center: 'x', y: 0, w: 72, h: 72 }],
      ['title', 'text', { x: 0, y: 70, right: 0, h: 28, skin: 'iconName', align: 'center' }],
      ['rp', 'shape', { ...redPoint, right: 14 }],
    ],
  },
  /** Warns that the guards are out; when they have just set out, its text comes with a flash. */
  GuardEventDlg: {
    size: [720, 48],
    opaque: false,
    children: [
      ...alike('shape', ['maskBg', 'mask'], unseen),
      ['bg', 'PagePowerWar/GuardEventBg', { fill: true }],
      ['anim', 'PagePowerWar/GuardEventAnim', { fill: true, pivot: [0.5, 0.5] }],
    ],
    controllers: [['c1', 'out', 'setting out']],
    transitions: [['t2', { steps: [{ child: 'anim', ms: 400, scale: [1.6, 1], alpha: [0, 1] }] }]],
  },
  GuardEventBg: {
    size: [720, 48],
    children: [['n0', 'shape', { fill: true, skin: 'barRed', alpha: 0 }]],
    transitions: [['t0', { steps: thereAndBack({ child: 'n0', ms: 250, alpha: [0, 1] }) }]],
  },
  GuardEventAnim: {
    size: [720, 48],
    children: [
      ['kuang', 'shape', { fill: true, skin: 'barRed', alpha: 0.7 }],
      ['calition1', 'list', { x: 0, y: 0, right: -112, h: 24, alpha: 0.3, item: 'PagePowerWar/Caution', flow: 'right' }],
      ['calition2', 'list', { x: -56, y: 24, right: -112, h: 24, alpha: 0.3, item: 'PagePowerWar/Caution', flow: 'right' }],
      ['yellowBlock1', 'list', { x: 0, y: -8, right: -36, h: 8, item: 'PagePowerWar/Stripe', flow: 'right' }],
      ['yellowBlock2', 'list', { x: 0, y: 48, right: -36, h: 8, item: 'PagePowerWar/Stripe', flow: 'right' }],
      ['content', 'text', { x: 20, y: 0, right: 20, h: 48, skin: 'iconName', size: 22, align: 'center' }],
    ],
    // Each strip runs on by one of its items, so that a round joins the next.
    transitions: [
      [
        't0',
        {
          steps: [
            ...thereAndBack({ child: 'kuang', ms: 1000, alpha: [0.7, 0.4] }),
            { child: 'calition1', ms: 2000, x: [0, -112] },
            { child: 'calition2', ms: 2000, x: [-56, -168] },
            { child: 'yellowBlock1', ms: 2000, x: [0, -36] },
            { child: 'yellowBlock2', ms: 2000, x: [0, -36] },
          ],
        },
      ],
    ],
  },
  Caution: { size: [112, 24], children: [['mark', 'shape', { x: 44, y: 0, w: 24, h: 24, skin: 'swords' }]] },
  Stripe: { size: [36, 8], children: [['block', 'shape', { x: 0, y: 0, w: 20, h: 8, skin: 'bar' }]] },
  PKTip: {
    size: [560, 150],
    children: [
      ['bg', 'loader', { fill: true, fit: 'stretch' }],
      ['head1', 'CommonCom/RoleHeadCom', { x: 36, y: 12 }],
      ['head2', 'CommonCom/RoleHeadCom', { right: 36, y: 12 }],
      ['camp1', 'loader', { x: 120, y: 4, w: 44, h: 44 }],
      ['camp2', 'loader', { right: 120, y: 4, w: 44, h: 44 }],
      ['word', 'loader', { center: 'x', y: 20, w: 240, h: 90 }],
      ['name1', 'text', { x: 10, y: 114, w: 260, h: 30, skin: 'iconName' }],
      ['name2', 'text', { right: 10, y: 114, w: 260, h: 30, skin: 'iconName', align: 'right' }],
    ],
    transitions: [['tAlpha', { steps: [{ ms: 200, alpha: [0, 1] }] }]],
  },
  LogItem: {
    size: [420, 35],
    children: [
      ['bg', 'shape', { x: 0, y: 1, right: 0, bottom: 1, skin: 'label' }],
      ['head1', 'CommonCom/RoleHeadCom', { x: 6, y: 2, scale: 0.32 }],
      ['name1', 'text', { x: 40, y: 0, w: 150, h: 35, size: 18 }],
      ['icon', 'loader', { x: 194, y: 2, w: 31, h: 31 }],
      ['name2', 'text', { x: 230, y: 0, w: 150, h: 35, size: 18, align: 'right' }],
      ['head2', 'CommonCom/RoleHeadCom', { x: 384, y: 2, scale: 0.32 }],
      ['desc', 'rich', { x: 10, y: 0, right: 10, bottom: 0, size: 18, valign: 'middle', wrap: true }],
    ],
    controllers: [['c1', 'duel', 'event']],
    gears: [
      { on: 'c1', page: 0, child: 'desc', set: hidden },
      { on: 'c1', page: 1, child: ['head1', 'name1', 'icon', 'name2', 'head2'], set: hidden },
    ],
    transitions: [
      [
        't0',
        {
          steps: [
            { ms: 200, alpha: [0, 1] },
            { at: 4500, ms: 500, alpha: [1, 0] },
          ],
        },
      ],
    ],
  },

  DownSlider: {
    size: [720, 447],
    opaque: false,
    children: [['comDown', 'PagePowerWar/ComDown', { x: 0, y: 371 }]],
    transitions: [
      ['up', { steps: [{ child: 'comDown', ms: 200, y: [371, 0] }] }],
      ['down', { steps: [{ child: 'comDown', ms: 200, y: [0, 371] }] }],
    ],
  },
  ComDown: {
    size: [720, 447],
    children: [
      ['bg', 'shape', { x: 0, y: 0, right: 0, bottom: -40, skin: 'panel' }],
      ['btn1', 'PagePowerWar/ListTab', { x: 14, y: 10 }],
      ['btn2', 'PagePowerWar/ListTab', { x: 212, y: 10 }],
      ['btnEnergy', 'loader', { x: 486, y: 8, w: 62, h: 62, touchable: true }],
      ['btnDefence', 'loader', { x: 414, y: 8, w: 62, h: 62, touchable: true }],
      ['btnHp', 'loader', { x: 558, y: 8, w: 62, h: 62, touchable: true }],
      ['btnUpDown', 'component', { x: 620, y: 2, w: 90, h: 72 }],
      ['arrow', 'shape', { x: 643, y: 16, w: 44, h: 44, skin: 'arrow', pivot: [0.5, 0.5], touchable: false }],
      ['lineList1', 'list', { x: 14, y: 80, right: 14, bottom: 4, item: 'PagePowerWar/TroopLine', virtual: true }],
      ['lineList2', 'list', { x: 14, y: 80, right: 14, bottom: 4, item: 'PagePowerWar/CityLine', virtual: true }],
      ['xiaoxiaohui', 'loader', { center: 'x', y: 130, w: 160, h: 160 }],
      ['noTips', 'text', { x: 30, y: 300, right: 30, h: 40, skin: 'soft', align: 'center' }],
    ],
  },
  ListTab: tab([190, 58], ['chosen', 'no', 'yes']),
  TroopLine: {
    size: [692, 156],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['city', 'text', { x: 16, y: 4, w: 312, h: 34, skin: 'heading' }],
      ['reward', 'loader', { x: 530, y: 4, w: 34, h: 34 }],
      ['time', 'text', { x: 570, y: 4, w: 110, h: 34, skin: 'number' }],
      ['gods', 'list', { x: 16, y: 40, right: 16, h: 112, ...itemRow, touchable: false }],
    ],
  },
  CityLine: {
    size: [692, 72],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['city', 'text', { x: 16, y: 4, w: 372, h: 34, skin: 'heading' }],
      ['gm', 'loader', { x: 16, y: 40, w: 56, h: 28, skin: 'bare', leads: 'roleName' }],
      ['roleName', 'text', { x: 78, y: 38, w: 300, h: 30, skin: 'soft' }],
      ['troops', 'text', { x: 410, y: 0, w: 100, h: 72, skin: 'number', align: 'center' }],
      ['reward', 'loader', { x: 530, center: 'y', w: 34, h: 34 }],
      ['time', 'text', { x: 570, y: 0, w: 110, h: 72, skin: 'number' }],
    ],
  },
} as const;
