import { definePackage } from '../../platform/kit/package';

export const PageGatherSoulGodStatue = definePackage('PageGatherSoulGodStatue', 'l3qk0r5a', {
  DcmpItem: {
    children: [
      ['bg', 'image'],
      ['godItem1', 'component'],
      ['godItem2', 'component'],
      ['godItem3', 'component'],
      ['godItem4', 'component'],
      ['gouDi', 'component'],
      ['gou', 'image'],
      ['equal', 'image'],
    ],
    controllers: [['c1', '0', '1']],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageGatherSoulGodStatue: typeof PageGatherSoulGodStatue;
  }
}
