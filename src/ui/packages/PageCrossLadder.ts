import { definePackage } from '../../platform/kit/package';

export const PageCrossLadder = definePackage('PageCrossLadder', 'rp1j3g3z', {
  Player: {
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
      ['n10', 'PageCrossLadder/PlayerCom'],
      ['n11', 'component'],
    ],
    controllers: [
      ['index', '0', '1'],
      ['like', '0', '1'],
    ],
  },
  PlayerCom: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'button'],
      ['n3', 'text'],
    ],
    controllers: [['like', '0', '1']],
  },
  Reward2: {
    children: [
      ['n0', 'component'],
      ['n1', 'list'],
      ['n2', 'component'],
      ['n3', 'text'],
    ],
  },
  Reward3: {
    children: [
      ['n0', 'component'],
      ['n1', 'list'],
      ['n2', 'button'],
      ['n3', 'text'],
    ],
  },
  LadderMain: {
    children: [
      ['n10', 'list'],
      ['n0', 'list'],
      ['n1', 'component'],
      ['n2', 'PageCrossLadder/RightBtns'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'text'],
      ['n6', 'button'],
      ['n7', 'component'],
      ['n8', 'component'],
      ['n9', 'button'],
    ],
  },
  RightBtns: {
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
      ['n9', 'PageCrossLadder/IconBtn'],
    ],
  },
  IconBtn: {
    kind: 'button',
    children: [
      ['icon', 'image'],
      ['rp', 'image'],
    ],
  },
  ReportDlg: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
    ],
  },
  Report: {
    children: [
      ['n0', 'component'],
      ['n1', 'loader'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n14', 'component'],
      ['n4', 'component'],
      ['n5', 'loader'],
      ['n6', 'button'],
      ['n7', 'text'],
      ['n8', 'text'],
      ['n9', 'component'],
      ['n10', 'component'],
      ['n11', 'text'],
      ['n12', 'component'],
      ['n13', 'component'],
    ],
    controllers: [['arrow', '0', '1']],
  },
  ChampionDlg: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
    ],
  },
  Champion: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'loader'],
      ['n5', 'component'],
      ['n6', 'text'],
      ['n7', 'component'],
    ],
  },
  RewardDlg: {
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
      ['n11', 'component'],
      ['n12', 'component'],
      ['n13', 'component'],
      ['n14', 'component'],
    ],
    controllers: [
      ['c1', '0', '1'],
      ['c2', '0', '1'],
    ],
  },
  Reward1: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'list'],
      ['n3', 'component'],
    ],
    controllers: [['index', '0', '1']],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageCrossLadder: typeof PageCrossLadder;
  }
}
