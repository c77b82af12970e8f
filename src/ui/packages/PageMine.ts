import { definePackage } from '../../platform/kit/package';

export const PageMine = definePackage('PageMine', 'jhb9wnv7', {
  MineUpLevelDlg: {
    children: [
      ['layer_back', 'loader'],
      ['kuang', 'image'],
      ['layer_front', 'component'],
      ['changes', 'component'],
      ['tip', 'text'],
      ['desc', 'text'],
    ],
  },
  MineUpLevelItem: {
    children: [
      ['bg', 'image'],
      ['arrow', 'loader'],
      ['icon', 'image'],
      ['text1', 'text'],
      ['text2', 'text'],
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
  Hammer: {
    children: [['hammer', 'component']],
    transitions: [['t0']],
  },
  MinePrivilegeIcon: {
    children: [
      ['icon', 'image'],
      ['name', 'text'],
    ],
  },
  MineLevel: {
    children: [
      ['bg', 'image'],
      ['fg', 'progress'],
      ['recover', 'component'],
      ['rp', 'image'],
      ['lvDesc', 'text'],
      ['level', 'text'],
      ['process', 'progress'],
      ['addition', 'component'],
    ],
  },
  MineCount: {
    children: [
      ['stealIcon', 'loader'],
      ['harvestIcon', 'loader'],
      ['add', 'button'],
      ['time', 'text'],
      ['stealDesc', 'text'],
      ['harvestDesc', 'text'],
      ['stealContent', 'text'],
      ['harvestContent', 'text'],
    ],
  },
  menu: {
    children: [
      ['bg', 'image'],
      ['line', 'image'],
      ['up', 'component'],
      ['diary', 'button'],
      ['redPoint0', 'image'],
      ['redPoint1', 'image'],
    ],
  },
  Mine: {
    children: [
      ['pic', 'loader'],
      ['collider', 'component'],
      ['hammer', 'PageMine/Hammer'],
      ['item', 'list'],
      ['time', 'PageMine/RecoverMine'],
      ['bubble', 'component'],
      ['recover', 'component'],
    ],
    controllers: [
      ['picType', '0', '1'],
      ['c2', '0', '1'],
    ],
  },
  RecoverMine: {
    children: [
      ['time', 'text'],
      ['recover', 'button'],
    ],
    controllers: [['c1', '0', '1']],
  },
  MineListDlg: {
    children: [
      ['bgCom', 'image'],
      ['changeBatch', 'component'],
      ['list', 'list'],
    ],
  },
  MineLogDlg: {
    children: [
      ['bgCom', 'image'],
      ['n0', 'component'],
      ['n1', 'component'],
      ['bg0', 'image'],
      ['bg1', 'image'],
      ['eventNothing', 'component'],
      ['logNothing', 'component'],
      ['events', 'list'],
      ['logs', 'list'],
      ['eventTitle', 'text'],
      ['personalTitle', 'text'],
    ],
  },
  OtherMineItem: {
    children: [
      ['bg', 'image'],
      ['gm', 'component'],
      ['head', 'loader'],
      ['steal', 'component'],
      ['items', 'list'],
      ['name', 'text'],
      ['level', 'text'],
    ],
  },
  MineLogItem2: {
    children: [
      ['bg', 'image'],
      ['gm', 'component'],
      ['head', 'loader'],
      ['goto', 'button'],
      ['item', 'list'],
      ['title', 'text'],
      ['time', 'text'],
    ],
  },
  MineLogItem: {
    children: [
      ['bg', 'image'],
      ['gm', 'component'],
      ['head', 'loader'],
      ['title', 'text'],
      ['time', 'text'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageMine: typeof PageMine;
  }
}
