import { definePackage } from '../../platform/kit/package';

export const PageWarTeam = definePackage('PageWarTeam', '7ivh89m0', {
  HallowSelect: {
    children: [
      ['n0', 'component'],
      ['n2', 'list'],
      ['n1', 'component'],
    ],
  },
  HallowCom: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'button'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
    ],
    controllers: [['select', '0', '1']],
  },
  topItem: {
    children: [
      ['pic2', 'component'],
      ['pic1', 'component'],
      ['txt', 'text'],
    ],
    controllers: [['c1', '0', '1']],
  },
  hallowBtn: {
    children: [
      ['hallowBt', 'button'],
      ['rp', 'image'],
    ],
  },
  troop: {
    children: [
      ['bg', 'image'],
      ['name', 'text'],
      ['n8', 'component'],
      ['power', 'text'],
      ['powerInfo', 'component'],
      ['gods', 'list'],
      ['selectBg0', 'loader'],
      ['selectFgGou', 'component'],
    ],
  },
  addTip: {
    children: [
      ['n1', 'component'],
      ['n0', 'component'],
      ['desp', 'text'],
    ],
  },
  GodTip: {
    children: [
      ['bg', 'image'],
      ['n1', 'component'],
      ['name', 'text'],
      ['n3', 'component'],
      ['god', 'component'],
      ['tip_1', 'text'],
      ['tip_2', 'PageWarTeam/addTip'],
    ],
  },
  teamCom: {
    children: [
      ['bg0', 'image'],
      ['bg1', 'image'],
      ['bg2', 'image'],
      ['bg3', 'image'],
      ['bg4', 'image'],
      ['bg5', 'image'],
      ['bg6', 'image'],
      ['bg7', 'image'],
      ['bg8', 'image'],
      ['bg9', 'image'],
      ['icon0', 'image'],
      ['icon1', 'image'],
      ['icon2', 'image'],
      ['icon3', 'image'],
      ['icon4', 'image'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageWarTeam: typeof PageWarTeam;
  }
}
