import { definePackage } from '../../platform/kit/package';

export const PageReFirst = definePackage('PageReFirst', 'bu30pnaz', {
  PageReFirst: {
    children: [
      ['n0', 'loader'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n12', 'text'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n10', 'component'],
      ['n11', 'button'],
      ['n5', 'list'],
      ['n6', 'button'],
      ['n7', 'component'],
      ['n8', 'text'],
      ['n9', 'image'],
    ],
    controllers: [
      ['type', '0', '1'],
      ['m_channel', '0', '1'],
    ],
  },
  NewReFirst: {
    children: [
      ['n0', 'loader'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'image'],
      ['n4', 'button'],
      ['n6', 'component'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageReFirst: typeof PageReFirst;
  }
}
