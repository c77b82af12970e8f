import { definePackage } from '../../platform/kit/package';

export const PageLuckyCat = definePackage('PageLuckyCat', 'wggptbng', {
  Main: {
    children: [
      ['background', 'image'],
      ['bg', 'image'],
      ['remainTime', 'text'],
      ['remainder', 'component'],
      ['maxAward', 'component'],
      ['needDiamond', 'component'],
      ['act', 'component'],
      ['actIntroduce', 'component'],
      ['numList', 'list'],
      ['btn', 'button'],
      ['zuanshi1', 'component'],
      ['zuanshi2', 'component'],
      ['n86', 'component'],
    ],
  },
  RandomNum: {
    children: [
      ['rollNum', 'list'],
      ['Num', 'text'],
    ],
    transitions: [['t1']],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageLuckyCat: typeof PageLuckyCat;
  }
}
