import { definePackage } from '../../platform/kit/package';

export const PagePantheon = definePackage('PagePantheon', 'v0am2d5r', {
  Pantheon: {
    children: [
      ['bg', 'image'],
      ['godModel', 'component'],
      ['level0', 'text'],
      ['level1', 'text'],
      ['level2', 'text'],
      ['level3', 'text'],
      ['level4', 'text'],
      ['leftTalk', 'component'],
      ['rightTalk', 'component'],
      ['cellNum', 'text'],
      ['line', 'image'],
      ['down', 'PagePantheon/PantheonDown'],
      ['progress', 'progress'],
    ],
    controllers: [['type', '0', '1']],
  },
  PantheonBreachDlg: {
    children: [
      ['bgCom', 'image'],
      ['titleBg2', 'loader'],
      ['button', 'button'],
      ['attrList', 'list'],
      ['costs', 'list'],
    ],
  },
  PantheonCellCom: {
    children: [
      ['fireGods', 'component'],
      ['godCardsList', 'list'],
    ],
  },
  PantheonDown: {
    children: [
      ['cells', 'PagePantheon/PantheonCellCom'],
      ['active', 'component'],
      ['buttonCom', 'button'],
    ],
    controllers: [['type', '0', '1']],
  },
  PantheonUpLevelDlg: {
    children: [
      ['bgCom', 'image'],
      ['titleBg2', 'loader'],
      ['arrow', 'loader'],
      ['xing', 'component'],
      ['sure', 'button'],
      ['costs', 'list'],
      ['curLv', 'text'],
      ['nextLv', 'text'],
    ],
  },
  PlayerTalk: {
    children: [
      ['bubble', 'component'],
      ['word', 'text'],
    ],
    transitions: [['alphaShow'], ['alphaHide']],
  },
  PlayerTalkRight: {
    children: [
      ['bubble', 'component'],
      ['word', 'text'],
    ],
    transitions: [['alphaShow'], ['alphaHide']],
  },
  RemoveGodDialog: {
    children: [
      ['n0', 'component'],
      ['n41', 'component'],
      ['arrow', 'loader'],
      ['cancel', 'button'],
      ['sure', 'button'],
      ['god0', 'component'],
      ['god1', 'component'],
      ['decs', 'component'],
      ['arrowTxt', 'text'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PagePantheon: typeof PagePantheon;
  }
}
