import { definePackage } from '../../platform/kit/package';

export const PageSmelt = definePackage('PageSmelt', 'h9coe4kz', {
  PageArmCompoundCom1: {
    children: [
      ['icon', 'image'],
      ['select', 'image'],
      ['level2', 'text'],
    ],
    controllers: [['c1', '0', '1']],
  },
  PageSmelt: {
    children: [
      ['bg', 'image'],
      ['com', 'component'],
      ['tabUI', 'list'],
      ['Items', 'list'],
      ['linetop', 'image'],
      ['slider', 'slider'],
      ['count', 'text'],
      ['actEntrance', 'component'],
      ['amulet', 'component'],
      ['rate', 'component'],
      ['oneKeyCompose', 'component'],
      ['composieBtn', 'button'],
      ['occupationComp', 'component'],
    ],
    controllers: [['c1', '0', '1']],
  },
  SmeltTips: {
    children: [
      ['n0', 'component'],
      ['bg', 'image'],
      ['cancelButton', 'button'],
      ['sureButton', 'button'],
      ['list', 'list'],
      ['icon', 'image'],
      ['title1', 'text'],
      ['title2', 'text'],
      ['num', 'text'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageSmelt: typeof PageSmelt;
  }
}
