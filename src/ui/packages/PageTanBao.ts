import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import './PageNewActivity';
import { tab } from './parts';

export const PageTanBao = definePackage('PageTanBao', 'tanbao01', {
  /** The wheel of the treasure hunt. */
  TanBaoPanel: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['tab_bt', 'PageTanBao/WheelTabs', { x: 60, y: 108 }],
      ['wheel', 'PageNewActivity/Wheel', { x: 80, y: 200 }],
      ['arrow', 'shape', { x: 285, y: 330, w: 150, h: 150, skin: 'needle', pivot: [0.5, 1] }],
      ['btn_preview', 'button', { x: 20, y: 190, w: 68, h: 68, skin: 'magnifier' }],
      ['btn_refresh', 'button', { right: 20, y: 190, w: 68, h: 68, skin: 'refresh' }],
      ['flag', 'CommonCom/TickButton', { x: 30, bottom: 250 }],
      ['btn_tanbao1', 'AppPreload/Button', { x: 60, bottom: 150, w: 280, h: 72, skin: 'buttonBlue' }],
      ['btn_tanbao15', 'AppPreload/Button', { right: 60, bottom: 150, w: 280, h: 72 }],
    ],
    controllers: [['tab_type', 'ordinary', 'senior']],
  },
  WheelTabs: {
    size: [600, 66],
    opaque: false,
    children: [
      ['n0', 'PageTanBao/WheelTab', { x: 0, y: 0 }],
      ['n1', 'PageTanBao/WheelTab', { x: 304, y: 0 }],
    ],
  },
  WheelTab: tab([296, 66], ['button', 'up', 'down']),
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageTanBao: typeof PageTanBao;
  }
}
