import { definePackage } from '../../platform/kit/package';

export const PageDaily = definePackage('PageDaily', 'xf42m9of', {
  DailyVitalityItem: {
    children: [
      ['n75', 'component'],
      ['description', 'component'],
      ['frequency', 'component'],
      ['reward_list', 'list'],
      ['yilingqu', 'image'],
      ['Button_Get', 'button'],
      ['Button_Go', 'button'],
      ['Button_Limit', 'button'],
    ],
    controllers: [
      ['type', '0', '1'],
      ['top', '0', '1'],
    ],
  },
  ChapItem: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
    ],
    controllers: [['state', '0', '1']],
  },
  Toggle: {
    kind: 'button',
    children: [
      ['n1', 'component'],
      ['icon', 'image'],
      ['RP', 'image'],
    ],
    controllers: [['button', '0', '1']],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageDaily: typeof PageDaily;
  }
}
