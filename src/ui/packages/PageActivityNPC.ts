import { definePackage } from '../../platform/kit/package';

export const PageActivityNPC = definePackage('PageActivityNPC', 'zgqcrs5o', {
  UIMain: {
    children: [['n0', 'list']],
  },
  Item: {
    children: [
      ['n0', 'loader'],
      ['n1', 'image'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageActivityNPC: typeof PageActivityNPC;
  }
}
