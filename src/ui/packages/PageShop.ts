import { definePackage } from '../../platform/kit/package';

export const PageShop = definePackage('PageShop', 'jvjy96hf', {
  Shop: {
    children: [
      ['bg', 'image'],
      ['tab', 'list'],
      ['listBuy', 'list'],
      ['clock', 'loader'],
      ['freshBt', 'text'],
      ['FreshText', 'text'],
      ['time', 'text'],
      ['refreshGold', 'component'],
    ],
  },
  TermButton: {
    children: [
      ['bt', 'button'],
      ['sp_1', 'component'],
      ['sp_2', 'component'],
      ['day', 'text'],
      ['sell', 'component'],
      ['price_1', 'text'],
      ['price_2', 'text'],
      ['red', 'component'],
    ],
  },
  ShopChoose: {
    children: [
      ['content', 'text'],
      ['iconBg', 'image'],
      ['Item', 'component'],
      ['list', 'list'],
      ['title', 'text'],
      ['name', 'text'],
      ['desp', 'text'],
    ],
  },
  refresh: {
    children: [
      ['bg', 'text'],
      ['n20', 'component'],
      ['sureBtn', 'button'],
      ['QX', 'button'],
      ['freeFresh', 'component'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageShop: typeof PageShop;
  }
}
