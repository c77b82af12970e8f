import { definePackage } from '../../platform/kit/package';

export const PageCorps = definePackage('PageCorps', 'qerai36v', {
  BG: {
    children: [['n0', 'loader']],
  },
  CorpsLvUp: {
    children: [
      ['n0', 'component'],
      ['kuang', 'image'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n6', 'component'],
    ],
  },
  corpsAttrItem: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageCorps: typeof PageCorps;
  }
}
