import { definePackage } from '../../platform/kit/package';

export const PagePowerWar = definePackage('PagePowerWar', 'pyppmujv', {
  CampEnergyBuyDlg: {
    children: [
      ['bgCom', 'image'],
      ['line', 'image'],
      ['gods', 'list'],
      ['tip', 'text'],
      ['buyButton', 'button'],
    ],
  },
  GuardEventDlg: {
    children: [
      ['maskBg', 'image'],
      ['mask', 'image'],
      ['bg', 'image'],
      ['anim', 'PagePowerWar/GuardEventAnim'],
    ],
    controllers: [['c1', '0', '1']],
    transitions: [['t2']],
  },
  GuardEventAnim: {
    children: [
      ['kuang', 'image'],
      ['yellowBlock1', 'component'],
      ['yellowBlock2', 'component'],
      ['calition1', 'component'],
      ['calition2', 'component'],
      ['content', 'text'],
    ],
    transitions: [['t0']],
  },
  HeadFrameCom: {
    children: [
      ['bg', 'image'],
      ['di_1', 'image'],
      ['di_2', 'image'],
      ['effectNode', 'component'],
      ['bg2', 'image'],
      ['head', 'loader'],
      ['title', 'text'],
      ['content', 'text'],
    ],
    transitions: [['t0']],
  },
  GuardIcon: {
    children: [
      ['icon', 'image'],
      ['time', 'text'],
    ],
    controllers: [['c1', '0', '1']],
    transitions: [['t0']],
  },
  CampDefenseDlg: {
    children: [
      ['bg', 'image'],
      ['teams', 'component'],
      ['num', 'text'],
      ['xiaoxiaohui', 'component'],
      ['noTips', 'text'],
    ],
    controllers: [['c1', '0', '1']],
  },
  GuildCom: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
      ['n7', 'component'],
      ['n8', 'component'],
      ['n9', 'component'],
      ['n10', 'component'],
    ],
    controllers: [
      ['color', '0', '1'],
      ['index', '0', '1'],
    ],
  },
  LittleMapCom: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n5', 'component'],
      ['timePre', 'component'],
      ['timeLabel', 'text'],
    ],
  },
  CampFinalsResult: {
    children: [
      ['backEffectBg', 'image'],
      ['topdi', 'loader'],
      ['topEffectBg', 'loader'],
      ['n3', 'component'],
      ['title', 'text'],
      ['topBox', 'component'],
      ['n7', 'component'],
      ['n8', 'component'],
      ['n9', 'component'],
      ['camps', 'component'],
      ['items', 'list'],
      ['tip', 'text'],
    ],
  },
  CampEnter: {
    children: [
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n18', 'component'],
      ['n19', 'component'],
      ['n0', 'component'],
      ['panelA', 'component'],
      ['panelB', 'component'],
      ['tip', 'text'],
    ],
    controllers: [['c1', '0', '1']],
  },
  IconText: {
    children: [
      ['bg', 'image'],
      ['icon', 'image'],
      ['text', 'text'],
    ],
  },
  IconBtn: {
    children: [
      ['bg', 'image'],
      ['iconText', 'text'],
    ],
    controllers: [['c1', '0', '1']],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PagePowerWar: typeof PagePowerWar;
  }
}
