import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, tab, titled } from './parts';
import { closeCorner, frame, itemRow, leftButton, oneButton, rewardRow, rightButton, spot, unseen } from './places';

export const PageJiTan2 = definePackage('PageJiTan2', '9o069efn', {
  // The summon altar

  JiTanMain: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['jitanList', 'list', { x: 14, y: 104, right: 14, bottom: 230, item: 'PageJiTan2/JiTanRow', gap: 14 }],
      ['n12', 'shape', { x: 14, bottom: 124, right: 14, h: 96, skin: 'toast' }],
      ['progressDi', 'shape', { x: 40, bottom: 146, w: 520, h: 30, skin: 'track' }],
      ['progressBar', 'loader', { x: 43, bottom: 149, w: 514, h: 24, skin: 'barBlue' }],
      ['n13', 'shape', { x: 36, bottom: 184, w: 28, h: 28, skin: 'star' }],
      ['n14', 'component', spot(0, 0)],
      ['tianshenIcon', 'loader', { right: 34, bottom: 128, w: 88, h: 88, skin: 'chest' }],
      ['clickObj', 'component', { right: 24, bottom: 124, w: 110, h: 96 }],
      ['rp', 'shape', { right: 32, bottom: 194, w: 22, h: 22, skin: 'redPoint', visible: false }],
      ['barTxt', 'text', { x: 40, bottom: 146, w: 520, h: 30, skin: 'number', align: 'center' }],
    ],
  },
  /** One kind of summon with its buttons. */
  JiTanRow: {
    size: [692, 290],
    children: [
      ['itemBg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['god', 'PageJiTan2/ActGodItem', { x: 20, y: 20 }],
      ['gods', 'list', { x: 20, y: 150, w: 330, h: 110, ...itemRow }],
      ['yuLanBtn', 'button', { right: 16, y: 14, w: 44, h: 44, skin: 'help', text: '?' }],
      ['rewardBox', 'PageJiTan2/RewardBox', { right: 74, y: 8 }],
      ['timeTxt', 'rich', { x: 20, y: 262, w: 330, h: 26, size: 16 }],
      ['fpPoint', 'PageJiTan2/Money', { x: 380, y: 14 }],
      ['act_num', 'text', { x: 150, y: 30, w: 200, h: 30 }],
      ['n39', 'text', { x: 380, y: 66, w: 280, h: 26, size: 16 }], // owner of a black card
      ['n40', 'text', { x: 380, y: 92, w: 140, h: 26, size: 16 }],
      ['n41', 'text', { x: 520, y: 92, w: 140, h: 26, size: 16 }],
      ['oneBtn', 'PageJiTan2/oneBtn', { x: 366, bottom: 18 }],
      ['tenBtn', 'PageJiTan2/tenBtn', { right: 16, bottom: 18 }],
    ],
    controllers: [
      ['c1', '0', '1', '2'],
      ['c2', '0', '1', '2'],
    ],
  },
  oneBtn: {
    size: [150, 120],
    children: [
      ['n4', 'shape', { x: 0, y: 50, w: 150, h: 70, skin: 'buttonBlue' }],
      ['n9', 'text', { x: 0, y: 50, w: 150, h: 70, skin: 'buttonText', align: 'center', text: '× 1' }],
      ['n12', 'shape', { x: 4, y: 8, w: 142, h: 38, skin: 'label' }],
      ['oneValueTxt', 'text', { x: 52, y: 8, w: 90, h: 38 }],
      ['oneFreeTxt', 'text', { x: 4, y: 8, w: 142, h: 38, skin: 'good', align: 'center' }],
      ['icon', 'loader', { x: 10, y: 8, w: 38, h: 38 }],
      ['n20', 'shape', { x: 4, y: -26, w: 142, h: 30, skin: 'label' }],
      ['n22', 'shape', { x: 10, y: -23, w: 24, h: 24, skin: 'clock' }],
      ['cutTimeTxt', 'text', { x: 38, y: -26, w: 106, h: 30, size: 16 }],
      ['redpoint', 'shape', { right: -4, y: 44, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
    controllers: [
      ['c1', 'price', 'free'],
      ['c2', 'plain', 'countdown'],
    ],
    gears: [
      { on: 'c1', page: 0, child: 'oneFreeTxt', set: { visible: false } },
      { on: 'c1', page: 1, child: ['oneValueTxt', 'icon'], set: { visible: false } },
      { on: 'c2', page: 0, child: ['n20', 'n22', 'cutTimeTxt'], set: { visible: false } },
    ],
  },
  tenBtn: {
    size: [150, 120],
    children: [
      ['n10', 'shape', { x: 0, y: 50, w: 150, h: 70, skin: 'button' }],
      ['n11', 'text', { x: 0, y: 50, w: 150, h: 70, skin: 'buttonText', align: 'center', text: '× 10' }],
      ['n14', 'shape', { x: 4, y: 8, w: 142, h: 38, skin: 'label' }],
      ['zhekouIcon', 'loader', { right: -6, y: -20, w: 70, h: 30, skin: 'badge', visible: false }],
      ['icon', 'loader', { x: 10, y: 8, w: 38, h: 38 }],
      ['tenValueTxt', 'text', { x: 52, y: 8, w: 90, h: 38 }],
      ['tenFreeTxt', 'text', { x: 4, y: -22, w: 142, h: 28, size: 16, color: '#8cff8c', align: 'center' }],
      ...alike('shape', ['n26', 'n27'], unseen),
      ['cutTimeTxt', 'text', { x: 4, y: -22, w: 142, h: 28, size: 16, align: 'center', visible: false }],
      ['redpoint', 'shape', { right: -4, y: 44, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
    controllers: [
      ['c1', 'plain', 'label'],
      ['c2', 'pair', 'alone'],
      ['type', '0', '1'],
    ],
    gears: [{ on: 'c1', page: 0, child: 'tenFreeTxt', set: { visible: false } }],
  },
  ActGodItem: {
    size: [126, 120],
    children: [
      ['god', 'CommonCom/ItemIconCom', { x: 0, y: 0 }],
      ['arrow', 'shape', { right: 0, y: 40, w: 26, h: 26, skin: 'arrow' }],
    ],
  },
  RewardBox: {
    size: [80, 80],
    children: [
      ['guang', 'loader', { fill: true, skin: 'glow', visible: false }],
      ['box', 'loader', { x: 10, y: 10, w: 60, h: 60, skin: 'chest' }],
      ['num', 'text', { x: -10, y: 60, w: 100, h: 24, skin: 'number', align: 'center' }],
    ],
    controllers: [['type', '0', '1', '2']],
  },
  Money: {
    size: [140, 36],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'loader', { x: 4, y: 2, w: 32, h: 32 }],
      ['num', 'text', { x: 42, y: 0, w: 94, h: 36 }],
    ],
  },
  /** The altar of arms. */
  ArmSummon: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'page' }],
      ['commonClick', 'PageJiTan2/KindButton', { x: 60, y: 120 }],
      ['highClick', 'PageJiTan2/KindButton', { right: 60, y: 120 }],
      ['commonRp', 'shape', { x: 320, y: 116, w: 22, h: 22, skin: 'redPoint', visible: false }],
      ['highRp', 'shape', { right: 56, y: 116, w: 22, h: 22, skin: 'redPoint', visible: false }],
      ['preview', 'button', { right: 30, y: 230, w: 56, h: 56, skin: 'help', text: '?' }],
      ['boxDi', 'PageJiTan2/BoxLine', { x: 40, bottom: 330 }],
      ['box0', 'PageJiTan2/RewardBox', { x: 124, bottom: 390 }],
      ['box1', 'PageJiTan2/RewardBox', { x: 244, bottom: 390 }],
      ['box2', 'PageJiTan2/RewardBox', { x: 364, bottom: 390 }],
      ['box3', 'PageJiTan2/RewardBox', { x: 484, bottom: 390 }],
      ['box4', 'PageJiTan2/RewardBox', { x: 604, bottom: 390 }],
      ['one', 'PageJiTan2/oneBtn', { x: 170, bottom: 190 }],
      ['ten', 'PageJiTan2/tenBtn', { right: 170, bottom: 190 }],
      ['guang', 'loader', { x: 20, y: 220, w: 110, h: 110, skin: 'glow' }],
      ['tianshenIcon', 'loader', { x: 35, y: 235, w: 80, h: 80, skin: 'chest' }],
      ['progressDi', 'shape', { x: 20, y: 336, w: 130, h: 24, skin: 'track' }],
      ['progressBar', 'loader', { x: 22, y: 338, w: 126, h: 20, skin: 'barBlue' }],
      ['barTxt', 'text', { x: 20, y: 334, w: 130, h: 28, skin: 'number', align: 'center' }],
    ],
  },
  KindButton: tab([280, 70], ['c1', '0', '1']),
  BoxLine: {
    size: [640, 50],
    opaque: false,
    children: [
      ['progress', 'progress', { x: 20, y: 6, w: 600, h: 22 }],
      ['0', 'text', { x: 0, y: 28, w: 60, h: 24, skin: 'small' }],
    ],
  },
  DragonSummon: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['imgBg', 'loader', { fill: true, fit: 'cover', skin: 'page' }],
      ['btnOne', 'PageJiTan2/oneBtn', { x: 170, bottom: 190 }],
      ['btnTen', 'PageJiTan2/tenBtn', { right: 170, bottom: 190 }],
      ['n11', 'shape', { x: 40, bottom: 350, right: 40, h: 60, skin: 'toast' }],
      ['n5', 'shape', { x: 60, bottom: 366, w: 500, h: 28, skin: 'track' }],
      ['guang', 'loader', { right: 40, bottom: 326, w: 110, h: 110, skin: 'glow' }],
      ['progressBar', 'loader', { x: 63, bottom: 369, w: 494, h: 22, skin: 'barBlue' }],
      ['tianshenIcon', 'loader', { right: 52, bottom: 338, w: 86, h: 86, skin: 'chest' }],
      ['barTxt', 'text', { x: 60, bottom: 364, w: 500, h: 32, skin: 'number', align: 'center' }],
      ['btnPreview', 'button', { right: 30, y: 120, w: 56, h: 56, skin: 'help', text: '?' }],
      ['icon', 'loader', { x: 30, y: 120, w: 96, h: 96, skin: 'gift' }],
      ['name', 'text', { x: 6, y: 218, w: 144, h: 28, skin: 'iconName', align: 'center' }],
    ],
  },

  // What came out

  /** The results of a draw; each hero is shown first. */
  SummonResult: {
    size: [720, 1280],
    children: [
      ['bottomBg', 'loader', { fill: true, fit: 'cover', skin: 'page' }],
      ['bg', 'component', { fill: true, touchable: false }],
      ['scene', 'component', { fill: true }],
      ['effect', 'component', { fill: true, touchable: false }],
      ['Items', 'list', { x: 43, y: 300, w: 634, h: 560, item: 'CommonCom/ItemIconCom', columns: 5, gap: [26, 54], align: 'center' }],
      ['skillList', 'list', { center: 'x', y: 900, w: 600, h: 110, item: 'CommonCom/SkillIconCom', flow: 'right', gap: 16, align: 'center' }],
      ['godInfo', 'PageJiTan2/JiTanGodInfo', { x: 0, y: 130 }],
      ['jitanTargetItem', 'PageJiTan2/JiTanTargetItem', { x: 86, y: 860 }],
      ['descTxt', 'rich', { x: 60, y: 1020, w: 600, size: 18, align: 'center', wrap: true }],
      ['summonsIcon', 'loader', { x: 440, bottom: 126, w: 40, h: 40 }],
      ['numTxt', 'text', { x: 486, bottom: 126, w: 110, h: 40 }],
      ['freeTxt', 'text', { x: 420, bottom: 126, w: 180, h: 40, skin: 'good', align: 'center' }],
      ['sureBtn', 'AppPreload/Button', { x: 86, bottom: 50, w: 236, h: 66, skin: 'buttonBlue' }],
      ['keepBtn', 'AppPreload/Button', { x: 86, bottom: 50, w: 236, h: 66, skin: 'buttonBlue', visible: false }],
      ['buyBtn', 'AppPreload/Button', { x: 398, bottom: 50, w: 236, h: 66 }],
      ['goonBtn', 'AppPreload/Button', { center: 'x', bottom: 50, w: 236, h: 66, visible: false }],
      ['skipBtn', 'PageJiTan2/SkipButton', { right: 20, y: 40 }],
      ['whiteAlpha', 'shape', { fill: true, skin: 'white', alpha: 0, touchable: false }],
    ],
    controllers: [['c1', '0', '1', '2', '3']],
    transitions: [['t0', { steps: [{ child: 'whiteAlpha', alpha: [1, 0], ms: 500 }] }]],
  },
  SkipButton: { kind: 'button', size: [130, 50], children: titled('bg', 'n30', 'buttonBlue') },
  JiTanGodInfo: {
    size: [720, 130],
    opaque: false,
    children: [
      ['JiTanGodInfoLeft', 'PageJiTan2/JiTanGodInfoLeft', { x: 0, y: 0 }],
      ['JiTanGodInfoRight', 'PageJiTan2/JiTanGodInfoRight', { x: 420, y: 0 }],
    ],
    transitions: [
      ['t0', { steps: [{ child: 'JiTanGodInfoLeft', x: [-420, 0], ms: 300, ease: 'cubicOut' }] }],
      ['t1', { steps: [{ child: 'JiTanGodInfoRight', x: [720, 420], ms: 300, ease: 'cubicOut' }] }],
    ],
  },
  JiTanGodInfoLeft: {
    size: [420, 130],
    children: [
      ['smallBgImg', 'loader', { x: 0, y: 10, right: 30, h: 110, skin: 'toast' }],
      ['n1', 'shape', { x: 104, y: 64, w: 260, h: 1, skin: 'line' }],
      ['godNameLabel', 'rich', { x: 104, y: 20, w: 270, h: 40, skin: 'title' }],
      ['n2', 'component', spot(0, 0)],
      ['targetLabel', 'text', { x: 104, y: 72, w: 270, h: 32 }],
      ['troop', 'loader', { x: 20, y: 28, w: 72, h: 72, skin: 'fire' }],
      ['godClassLabel', 'text', { x: 270, y: 72, w: 100, h: 32, align: 'right' }],
      ['quality', 'loader', unseen],
    ],
  },
  JiTanGodInfoRight: {
    size: [300, 130],
    opaque: false,
    children: [
      ['bg', 'shape', { x: 20, y: 26, right: 0, h: 78, skin: 'toast' }],
      ['stars', 'text', { x: 30, y: 26, w: 260, h: 78, skin: 'starText', align: 'center' }],
    ],
  },
  JiTanTargetItem: {
    size: [548, 250],
    opaque: false,
    children: [
      ['descTxt', 'rich', { x: 24, y: 170, w: 500, size: 18, align: 'center', wrap: true }],
      ['FragmentNum2', 'rich', { x: 74, y: 126, w: 400, h: 34, skin: 'name', align: 'center' }],
      ['Kinds2', 'loader', { x: 150, y: 126, w: 32, h: 32, skin: 'bare' }],
      ['newTargetNameBox', 'component', { x: 74, y: 126, w: 400, h: 34, touchable: false }],
      ['newTargetName', 'rich', { x: 74, y: 126, w: 400, h: 34, skin: 'name', align: 'center' }],
      ['quality', 'loader', unseen],
      ['targetItem', 'CommonCom/ItemIconCom', { center: 'x', y: 8 }],
      ['n50', 'list', { x: 0, y: 8, w: 548, h: 112, ...rewardRow }],
    ],
    controllers: [['c1', 'item', 'hero']],
  },

  // Dialogs

  JiTanYuLan: {
    size: [720, 1000],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['yuLanList', 'list', { x: 36, y: 98, w: 648, h: 880, item: 'PageJiTan2/JiTanYuLanItem', gap: 8 }],
      ['goodsList', 'list', { x: 36, y: 98, w: 648, h: 880, item: 'CommonCom/ItemIconCom', columns: 5, gap: [29, 38], visible: false }],
      ['n0', 'component', spot(0, 0)],
    ],
  },
  JiTanYuLanItem: {
    size: [648, 210],
    opaque: false,
    children: [
      ['godIconList', 'list', { x: 10, y: 50, w: 628, h: 144, item: 'CommonCom/ItemIconCom', columns: 5, gap: [24, 38] }],
      ['sFont', 'component', spot(0, 0)],
      ['gailvTxt', 'text', { right: 16, y: 6, w: 140, h: 34, skin: 'heading', align: 'right' }],
      ['line', 'shape', { x: 10, bottom: 0, right: 10, h: 2, skin: 'line' }],
      ['rarity', 'CommonCom/GodRarity', { x: 16, y: 8 }],
      ['n27', 'component', spot(0, 0)],
      ['n28', 'text', { right: 160, y: 6, w: 200, h: 34, skin: 'soft', align: 'right' }],
    ],
  },
  DrawGodSelDlg: {
    size: [720, 1060],
    children: [
      ['n6', 'AppPreload/DialogDiCom', frame],
      ['bg1', 'loader', { x: 36, y: 92, w: 648, h: 150, skin: 'well' }],
      ['bg2', 'loader', { x: 36, y: 326, w: 648, h: 600, skin: 'well' }],
      ['god', 'CommonCom/ItemIconCom', { center: 'x', y: 112 }],
      ['topList', 'list', { x: 44, y: 252, w: 632, h: 64, item: 'CommonCom/TabItem', flow: 'right', gap: 4, align: 'center' }],
      ['n16', 'component', spot(0, 0)],
      ['list', 'list', { x: 51, y: 340, w: 618, h: 570, item: 'CommonCom/ItemIconCom', columns: 5, gap: [22, 38], virtual: true }],
      ['sure', 'AppPreload/Button', rightButton],
      ['cancel', 'AppPreload/Button', leftButton],
      ['xinText', 'PageJiTan2/XinTextCom', { x: 50, y: 100 }],
      ['n1', 'component', spot(0, 0)],
    ],
  },
  XinTextCom: {
    size: [230, 130],
    opaque: false,
    children: [['desc', 'rich', { fill: true, size: 17, valign: 'middle', wrap: true }]],
  },
  DragonGiftPack: {
    size: [720, 700],
    children: [
      ['bg', 'loader', { ...frame, fit: 'cover', skin: 'panel' }],
      ['bg1', 'loader', { x: 0, y: 60, w: 90, h: 90, skin: 'bare' }],
      ['bg2', 'loader', { right: 0, y: 60, w: 90, h: 90, skin: 'bare' }],
      ['rewards', 'list', { x: 51, y: 300, w: 618, h: 250, item: 'CommonCom/ItemIconCom', columns: 5, gap: [22, 38], align: 'center' }],
      ['button', 'AppPreload/Button', oneButton],
      ['close', 'button', closeCorner],
      ['desc', 'rich', { x: 70, y: 110, w: 580, h: 170, align: 'center', valign: 'middle', wrap: true }],
      ['name', 'text', { center: 'x', y: 24, w: 440, h: 60, skin: 'big', align: 'center' }],
    ],
  },
  BuyItemWindow: {
    size: [720, 640],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'PageJiTan2/BuyItemCom', { x: 40, y: 100 }],
      ['n3', 'PageJiTan2/BuyItemCom', { x: 40, y: 360 }],
    ],
  },
  BuyItemCom: {
    size: [640, 244],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'loader', { x: 24, y: 24, w: 106, h: 106, skin: 'slot' }],
      ['n2', 'loader', { x: 30, y: 30, w: 94, h: 94 }],
      ['n7', 'text', { x: 150, y: 20, w: 460, h: 34, skin: 'name' }],
      ['n4', 'button', { x: 150, y: 96, w: 52, h: 52, skin: 'roundGold', text: '−' }],
      ['n3', 'CommonCom/CountBarCom', { x: 212, y: 106, w: 340 }],
      ['n5', 'button', { x: 564, y: 96, w: 52, h: 52, skin: 'roundGold', text: '+' }],
      ['n6', 'PageJiTan2/BuyButton', { center: 'x', bottom: 14 }],
    ],
  },
  BuyButton: {
    kind: 'button',
    size: [250, 60],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['n2', 'rich', { fill: true, skin: 'buttonText', align: 'center' }],
    ],
  },
  useEnergyWindow: {
    size: [720, 600],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['eles', 'list', { x: 60, y: 200, w: 600, h: 240, item: 'PageJiTan2/EleItem', flow: 'right', gap: 20, align: 'center' }],
      ['n3', 'text', { x: 60, y: 106, w: 600, h: 70, align: 'center', valign: 'middle', wrap: true }],
      ['n4', 'text', { x: 60, bottom: 50, w: 600, h: 60, skin: 'soft', align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  EleItem: {
    size: [130, 190],
    children: [
      ['ele', 'loader', { x: 15, y: 20, w: 100, h: 100 }],
      ['n13', 'shape', { fill: true, skin: 'card' }],
      ['n14', 'component', spot(0, 0)],
      ['eleTxt', 'text', { x: 0, y: 136, w: 130, h: 36, skin: 'name', align: 'center' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageJiTan2: typeof PageJiTan2;
  }
}
