import { definePackage } from '../../platform/kit/package';

export const PageSacrifice = definePackage('PageSacrifice', '6lbo3rhp', {
  GodCard: {
    children: [
      ['kuang', 'image'],
      ['quality', 'loader'],
      ['nil', 'component'],
      ['icon', 'image'],
      ['mask', 'image'],
      ['ele', 'component'],
      ['stars', 'text'],
      ['level', 'text'],
      ['text', 'text'],
      ['sel_frame', 'loader'],
      ['red_point', 'image'],
      ['questionMark', 'component'],
    ],
    controllers: [
      ['type', '0', '1'],
      ['mark', '0', '1'],
    ],
  },
  GotoOtherDlg: {
    children: [
      ['bgCom', 'image'],
      ['changeBatch', 'component'],
      ['list', 'list'],
      ['desc', 'text'],
    ],
  },
  SacrificeGodsDlg: {
    children: [
      ['bgCom', 'image'],
      ['list', 'list'],
    ],
  },
  SacrificeLogDlg: {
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
  Nothing: {
    children: [
      ['pic', 'loader'],
      ['content', 'text'],
    ],
  },
  LogItem: {
    children: [
      ['bg', 'image'],
      ['gm', 'component'],
      ['head', 'loader'],
      ['god', 'component'],
      ['title', 'text'],
      ['time', 'text'],
    ],
  },
  LogItem2: {
    children: [
      ['bg', 'image'],
      ['gm', 'component'],
      ['head', 'loader'],
      ['goto', 'button'],
      ['title', 'text'],
      ['time', 'text'],
    ],
  },
  OtherItem: {
    children: [
      ['bg', 'image'],
      ['gm', 'component'],
      ['head', 'loader'],
      ['steal', 'component'],
      ['gods', 'list'],
      ['name', 'text'],
    ],
  },
  SacrificeGodItem: {
    children: [
      ['bg', 'image'],
      ['card', 'component'],
      ['rewards', 'list'],
      ['item', 'list'],
      ['button', 'button'],
      ['lock', 'loader'],
      ['name', 'text'],
      ['desc', 'text'],
    ],
    controllers: [['c1', '0', '1']],
  },
  Process: {
    children: [
      ['bg', 'image'],
      ['fg', 'component'],
      ['text', 'text'],
    ],
  },
  RecoverMine: {
    children: [
      ['time', 'text'],
      ['recover', 'button'],
      ['leaf', 'component'],
      ['desc', 'text'],
    ],
    controllers: [['c1', '0', '1']],
  },
  Count: {
    children: [
      ['bg', 'image'],
      ['icon', 'image'],
      ['num', 'text'],
    ],
  },
  MyDown: {
    children: [
      ['count', 'text'],
      ['line', 'image'],
      ['panel', 'component'],
      ['buy', 'button'],
      ['go', 'button'],
      ['gods', 'list'],
    ],
  },
  OtherDown: {
    children: [
      ['bg1', 'image'],
      ['bg2', 'image'],
      ['role', 'component'],
      ['count', 'PageSacrifice/Count'],
      ['gm', 'component'],
      ['back', 'button'],
      ['go', 'button'],
      ['name', 'text'],
    ],
  },
  GetRewardDlg: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['kuang', 'image'],
      ['n5', 'component'],
      ['n6', 'component'],
      ['n7', 'component'],
      ['item', 'list'],
      ['rewards', 'list'],
      ['closeTip', 'button'],
      ['desc', 'text'],
      ['layer', 'component'],
    ],
  },
  GodsCompEffect: {
    children: [
      ['god_0', 'component'],
      ['god_1', 'component'],
    ],
    transitions: [['t0']],
  },
  Desk: {
    children: [
      ['bg1', 'image'],
      ['bg2', 'image'],
    ],
    controllers: [['c1', '0', '1']],
  },
  GetCard2: {
    children: [
      ['card', 'component'],
      ['item', 'list'],
      ['process', 'progress'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageSacrifice: typeof PageSacrifice;
  }
}
