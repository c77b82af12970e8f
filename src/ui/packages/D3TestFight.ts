import { definePackage } from '../../platform/kit/package';

export const D3TestFight = definePackage('D3TestFight', 'hpzzv8bq', {
  TestFightButton: {
    kind: 'button',
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['title', 'text'],
    ],
    controllers: [['button', '0', '1']],
  },
  SelectHeroPage: {
    children: [
      ['n8', 'component'],
      ['btnGuang', 'button'],
      ['btnAn', 'button'],
      ['btnShui', 'button'],
      ['btnHuo', 'button'],
      ['btnMu', 'button'],
      ['list', 'list'],
      ['btnOk', 'button'],
      ['btnSelect1', 'button'],
      ['btnSelect2', 'button'],
      ['btnSelect3', 'button'],
      ['btnSelect4', 'button'],
      ['btnSelect5', 'button'],
      ['btnSelect6', 'button'],
      ['n14', 'component'],
      ['n15', 'component'],
    ],
  },
  SelectHeroItem: {
    children: [['btn', 'button']],
  },
  ChangeLevel: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['level', 'text'],
      ['btnOk', 'button'],
    ],
  },
  FightDetailPage: {
    children: [
      ['n0', 'component'],
      ['btnClose', 'button'],
      ['list', 'list'],
      ['btnRefresh', 'button'],
    ],
  },
  FightDetailItem: {
    children: [['label', 'text']],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    D3TestFight: typeof D3TestFight;
  }
}
