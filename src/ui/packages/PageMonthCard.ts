import { definePackage } from '../../platform/kit/package';

export const PageMonthCard = definePackage('PageMonthCard', 'sftwrn9h', {
  barCom: {
    children: [
      ['n51', 'component'],
      ['n52', 'component'],
      ['bar', 'progress'],
      ['num', 'text'],
    ],
  },
  labCom: {
    children: [
      ['bg', 'image'],
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
    ],
  },
  RssMain: {
    children: [
      ['n0', 'loader'],
      ['n1', 'button'],
      ['n2', 'component'],
      ['n4', 'text'],
      ['n5', 'list'],
      ['n6', 'component'],
      ['n7', 'button'],
      ['n9', 'component'],
    ],
    controllers: [['state', '0', '1']],
  },
  Main: {
    children: [
      ['left', 'component'],
      ['right', 'component'],
      ['tipIcon', 'loader'],
      ['tipText', 'text'],
    ],
  },
  CardCom: {
    children: [
      ['bg', 'image'],
      ['bar', 'PageMonthCard/barCom'],
      ['button', 'button'],
      ['lab', 'component'],
      ['got', 'loader'],
      ['desc_1', 'text'],
      ['desc_2', 'text'],
      ['desc_3', 'text'],
    ],
    controllers: [['activation', '0', '1']],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageMonthCard: typeof PageMonthCard;
  }
}
