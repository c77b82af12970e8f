import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike } from './parts';
import { frame, oneButton } from './places';

export const PageGatherSoulGodStatue = definePackage('PageGatherSoulGodStatue', 'l3qk0r5a', {
  /** Heroes that come together to one. */
  DcmpItem: {
    size: [660, 130],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['godItem1', 'CommonCom/ItemIconCom', { right: 80, y: 12 }],
      ...alike('CommonCom/ItemIconCom', ['godItem2', 'godItem3', 'godItem4'], { x: 16, y: 12 }, [116, 0]),
      ['gouDi', 'shape', { right: 16, center: 'y', w: 44, h: 44, skin: 'check' }],
      ['gou', 'shape', { right: 18, center: 'y', w: 40, h: 40, skin: 'tick', visible: false }],
      ['equal', 'shape', { x: 400, center: 'y', w: 44, h: 44, skin: 'arrow' }],
    ],
    controllers: [['c1', '0', '1']],
    gears: [{ on: 'c1', page: 1, child: 'gou', set: { visible: true } }],
  },
  OneKeyDcmpDlg: {
    size: [720, 900],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['list', 'list', { x: 30, y: 100, right: 30, bottom: 130, item: 'PageGatherSoulGodStatue/DcmpItem', gap: 10, virtual: true }],
      ['sure', 'AppPreload/Button', oneButton],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageGatherSoulGodStatue: typeof PageGatherSoulGodStatue;
  }
}
