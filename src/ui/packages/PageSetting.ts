import { definePackage } from '../../platform/kit/package';

export const PageSetting = definePackage('PageSetting', 'rocl8l6v', {
  DeleteAccountDlg: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n6', 'input'],
    ],
  },
  Slider1: {
    kind: 'slider',
    children: [
      ['n0', 'component'],
      ['bar', 'progress'],
      ['grip', 'component'],
      ['title', 'text'],
    ],
  },
  SoundCtrlItem: {
    children: [
      ['line', 'image'],
      ['Bg', 'image'],
      ['title', 'text'],
      ['n4', 'text'],
      ['n5', 'component'],
      ['bgmSlider', 'slider'],
      ['seSlider', 'PageSetting/Slider1'],
    ],
  },
  SystemSetting: {
    children: [
      ['n0', 'component'],
      ['n2', 'PageSetting/cacheBox'],
    ],
  },
  TitleItem: {
    children: [
      ['bg', 'image'],
      ['title', 'text'],
      ['lock', 'loader'],
      ['gou', 'text'],
      ['icon', 'image'],
      ['attr', 'component'],
      ['lockTxt', 'text'],
      ['desc', 'text'],
      ['name', 'text'],
      ['mask', 'image'],
      ['selected', 'component'],
    ],
    controllers: [['select', '0', '1']],
  },
  cacheBox: {
    children: [
      ['soundCtrl', 'PageSetting/SoundCtrlItem'],
      ['langItem', 'component'],
      ['fluentItem', 'component'],
      ['vipItem', 'component'],
      ['shakeItem', 'component'],
      ['rollBgItem', 'loader'],
    ],
    controllers: [['showVipFlg', '0', '1']],
  },
  selectItem2: {
    children: [
      ['bg', 'image'],
      ['fg', 'component'],
      ['desText', 'text'],
    ],
    controllers: [['selected', '0', '1']],
  },
  setItem: {
    children: [
      ['line', 'image'],
      ['Bg', 'image'],
      ['selectList', 'list'],
      ['selectBg0', 'loader'],
      ['selectFgGou', 'component'],
      ['title', 'text'],
      ['desText', 'text'],
    ],
  },
  setItem2: {
    children: [
      ['Bg', 'image'],
      ['line', 'image'],
      ['selectList', 'list'],
      ['title', 'text'],
    ],
  },
  setItem3: {
    children: [
      ['Bg', 'image'],
      ['line', 'image'],
      ['select', 'PageSetting/selectItem2'],
      ['title', 'text'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageSetting: typeof PageSetting;
  }
}
