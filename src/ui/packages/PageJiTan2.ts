import { definePackage } from '../../platform/kit/package';

export const PageJiTan2 = definePackage('PageJiTan2', '9o069efn', {
  JiTanTargetItem: {
    children: [
      ['descTxt', 'text'],
      ['FragmentNum2', 'text'],
      ['Kinds2', 'component'],
      ['newTargetNameBox', 'component'],
      ['newTargetName', 'text'],
      ['quality', 'loader'],
      ['targetItem', 'component'],
      ['n50', 'list'],
    ],
    controllers: [['c1', '0', '1']],
  },
  JiTanYuLan: {
    children: [
      ['bg', 'image'],
      ['yuLanList', 'list'],
      ['goodsList', 'list'],
      ['n0', 'component'],
    ],
  },
  JiTanYuLanItem: {
    children: [
      ['godIconList', 'list'],
      ['sFont', 'component'],
      ['gailvTxt', 'text'],
      ['line', 'image'],
      ['rarity', 'component'],
      ['n27', 'component'],
      ['n28', 'component'],
    ],
  },
  DrawGodSelDlg: {
    children: [
      ['n6', 'component'],
      ['bg1', 'image'],
      ['bg2', 'image'],
      ['god', 'component'],
      ['topList', 'list'],
      ['n16', 'component'],
      ['list', 'list'],
      ['sure', 'button'],
      ['cancel', 'button'],
      ['xinText', 'text'],
      ['n1', 'component'],
    ],
  },
  DragonSummon: {
    children: [
      ['imgBg', 'loader'],
      ['btnOne', 'button'],
      ['btnTen', 'button'],
      ['n11', 'component'],
      ['n5', 'component'],
      ['guang', 'loader'],
      ['progressBar', 'progress'],
      ['tianshenIcon', 'loader'],
      ['barTxt', 'text'],
      ['btnPreview', 'button'],
      ['icon', 'image'],
      ['name', 'text'],
    ],
  },
  JiTanGodInfo: {
    children: [
      ['JiTanGodInfoLeft', 'PageJiTan2/JiTanGodInfoLeft'],
      ['JiTanGodInfoRight', 'component'],
    ],
    transitions: [['t0'], ['t1']],
  },
  DragonGiftPack: {
    children: [
      ['bg', 'image'],
      ['bg1', 'image'],
      ['bg2', 'image'],
      ['rewards', 'list'],
      ['button', 'button'],
      ['close', 'button'],
      ['desc', 'text'],
      ['name', 'text'],
    ],
  },
  JiTanGodInfoLeft: {
    children: [
      ['smallBgImg', 'loader'],
      ['n1', 'component'],
      ['godNameLabel', 'text'],
      ['n2', 'component'],
      ['targetLabel', 'text'],
      ['troop', 'component'],
      ['godClassLabel', 'text'],
      ['quality', 'loader'],
    ],
  },
  BuyItemWindow: {
    children: [
      ['n0', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
    ],
  },
  EleItem: {
    children: [
      ['ele', 'component'],
      ['n13', 'component'],
      ['n14', 'component'],
      ['eleTxt', 'text'],
    ],
  },
  oneBtn: {
    children: [
      ['n4', 'component'],
      ['n9', 'component'],
      ['n12', 'component'],
      ['oneValueTxt', 'text'],
      ['oneFreeTxt', 'text'],
      ['icon', 'image'],
      ['n20', 'component'],
      ['n22', 'component'],
      ['cutTimeTxt', 'text'],
      ['redpoint', 'image'],
    ],
    controllers: [
      ['c1', '0', '1'],
      ['c2', '0', '1'],
    ],
  },
  tenBtn: {
    children: [
      ['n10', 'component'],
      ['n11', 'component'],
      ['n14', 'component'],
      ['zhekouIcon', 'loader'],
      ['icon', 'image'],
      ['tenValueTxt', 'text'],
      ['tenFreeTxt', 'text'],
      ['n26', 'component'],
      ['n27', 'component'],
      ['cutTimeTxt', 'text'],
      ['redpoint', 'image'],
    ],
    controllers: [
      ['c1', '0', '1'],
      ['c2', '0', '1'],
      ['type', '0', '1'],
    ],
  },
  JiTanMain: {
    children: [
      ['jitanList', 'list'],
      ['n12', 'component'],
      ['progressDi', 'component'],
      ['progressBar', 'progress'],
      ['n13', 'component'],
      ['n14', 'component'],
      ['tianshenIcon', 'progress'],
      ['clickObj', 'component'],
      ['rp', 'image'],
      ['barTxt', 'text'],
    ],
  },
  useEnergyWindow: {
    children: [
      ['n0', 'component'],
      ['eles', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageJiTan2: typeof PageJiTan2;
  }
}
