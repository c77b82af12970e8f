import { definePackage } from '../../platform/kit/package';

export const PageVip = definePackage('PageVip', 'cju6cylr', {
  body: {
    children: [
      ['bg', 'image'],
      ['list', 'list'],
      ['button', 'button'],
      ['got', 'loader'],
      ['tip', 'text'],
    ],
    controllers: [['c1', '0', '1']],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageVip: typeof PageVip;
  }
}
