import { definePackage } from '../../platform/kit/package';

export const PageFightBuff = definePackage('PageFightBuff', '4qwqxwx3', {
  FightBuff: {
    children: [
      ['bg', 'image'],
      ['lineList1', 'list'],
      ['lineList2', 'list'],
      ['n1', 'component'],
      ['b2', 'component'],
      ['title1', 'text'],
      ['title2', 'text'],
    ],
  },
  ComBuffIcon: {
    children: [
      ['buffIcon', 'loader'],
      ['overlap', 'component'],
      ['lessTime', 'text'],
    ],
  },
  ComLine: {
    children: [
      ['di', 'image'],
      ['godItem', 'component'],
      ['iconList', 'list'],
    ],
  },
  FightBuffTips: {
    children: [
      ['Bg', 'image'],
      ['titleBg1', 'loader'],
      ['titleBg2', 'loader'],
      ['Close', 'button'],
      ['buffIcon', 'loader'],
      ['descName', 'text'],
      ['descTxt', 'text'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageFightBuff: typeof PageFightBuff;
  }
}
