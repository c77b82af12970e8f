import { definePackage } from '../../platform/kit/package';

export const PageElementStar = definePackage('PageElementStar', 'mxmjyh8m', {
  YSZXPage: {
    children: [
      ['Bgcom', 'image'],
      ['n87', 'component'],
      ['actEleShop', 'component'],
      ['actEleShopTxt', 'text'],
      ['nameTxt1', 'text'],
      ['nameTxt2', 'text'],
      ['time', 'text'],
      ['bottomCom', 'PageElementStar/YSZXBottomCom'],
    ],
  },
  YSZXItem: {
    children: [['iconBg', 'image']],
  },
  oneBtn: {
    children: [
      ['n4', 'component'],
      ['n9', 'component'],
      ['n12', 'component'],
      ['icon', 'image'],
      ['oneValueTxt', 'text'],
      ['free', 'text'],
    ],
    controllers: [['c1', '0', '1']],
  },
  tenBtn: {
    children: [
      ['n10', 'component'],
      ['n11', 'component'],
      ['n14', 'component'],
      ['icon', 'image'],
      ['tenValueTxt', 'text'],
    ],
  },
  YSZXBottomCom: {
    children: [
      ['n69', 'component'],
      ['n70', 'component'],
      ['effect_layer', 'component'],
      ['oneBtn', 'button'],
      ['tenBtn', 'button'],
      ['yulanBox', 'component'],
      ['midPoint', 'component'],
      ['leftPoint', 'component'],
      ['rightPoint', 'component'],
      ['itemList', 'list'],
      ['right', 'component'],
      ['left', 'component'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageElementStar: typeof PageElementStar;
  }
}
