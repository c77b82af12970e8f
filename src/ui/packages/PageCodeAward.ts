import { definePackage } from '../../platform/kit/package';

export const PageCodeAward = definePackage('PageCodeAward', '5bsvg409', {
  Main: {
    children: [
      ['AdPicture', 'loader'],
      ['GainBtn', 'button'],
      ['TipText', 'text'],
      ['n2', 'component'],
      ['CodeIpt', 'input'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageCodeAward: typeof PageCodeAward;
  }
}
