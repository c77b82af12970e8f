import { definePackage } from '../../platform/kit/package';
import './CommonCom';
import { alike, titled } from './parts';
import { itemRow, unseen } from './places';

export const PageArenaCopy = definePackage('PageArenaCopy', 'k6dmgf9u', {
  RankItem: {
    size: [692, 120],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n12', 'shape', { x: 20, y: 26, w: 66, h: 66, skin: 'portrait' }],
      ['n13', 'shape', { x: 26, y: 22, w: 54, h: 54, skin: 'crown', visible: false }],
      ['n1', 'shape', { x: 100, y: 12, w: 2, h: 96, skin: 'line' }],
      ['n2', 'CommonCom/RoleHeadCom', { x: 110, y: 12 }],
      ...alike('shape', ['n3', 'n4'], unseen),
      ['blue', 'loader', { x: 220, y: 14, w: 34, h: 34, skin: 'bare' }],
      ['n5', 'text', { x: 14, y: 26, w: 78, h: 66, skin: 'title', align: 'center' }],
      ['n6', 'text', { x: 220, y: 14, w: 10, h: 30, visible: false }],
      ['n7', 'text', { x: 222, y: 12, w: 200, h: 36, skin: 'name' }],
      ['n8', 'text', { right: 18, y: 12, w: 170, h: 40, skin: 'heading', align: 'right' }],
      ['n9', 'text', { right: 18, y: 64, w: 170, h: 40, align: 'right' }],
      ['n10', 'loader', { x: 222, y: 62, w: 40, h: 40, skin: 'shield' }],
      ['n11', 'text', { x: 268, y: 62, w: 230, h: 40 }],
      ['n14', 'loader', { x: 424, y: 12, w: 70, h: 36, skin: 'bare' }],
    ],
    controllers: [['rank', 'other', 'first', 'second', 'third', 'fourth']],
    gears: [
      { on: 'rank', page: [1, 2, 3], child: 'n0', set: { skin: 'rowOwn' } },
      { on: 'rank', page: [1, 2, 3], child: 'n13', set: { visible: true } },
    ],
  },
  RefreshBtn: {
    kind: 'button',
    size: [170, 62],
    children: [
      ['n1', 'shape', { fill: true, skin: 'buttonBlue' }],
      ['n5', 'shape', { x: 14, y: 13, w: 36, h: 36, skin: 'refresh' }],
      ['title', 'text', { x: 50, y: 0, right: 8, h: 62, skin: 'buttonText', size: 20, align: 'center' }],
    ],
    controllers: [['button', 'up', 'down']],
  },
  Scale9Btn: { kind: 'button', size: [200, 62], children: titled('n0', 'n1') },
  RewardPanel: {
    size: [692, 1000],
    opaque: false,
    children: [
      ['n54', 'shape', { x: 0, y: 0, w: 692, h: 46, skin: 'label' }],
      ['n55', 'shape', { x: 0, y: 52, w: 692, bottom: 190, skin: 'well' }],
      ['lbl_rank', 'text', { x: 20, y: 0, w: 180, h: 46, skin: 'heading', align: 'center' }],
      ['lbl_reward', 'text', { x: 220, y: 0, w: 440, h: 46, skin: 'heading', align: 'center' }],
      ['rwList', 'list', { x: 8, y: 60, w: 676, bottom: 196, item: 'PageArenaCopy/RewardCom2', gap: 8, virtual: true }],
      ['n43', 'shape', { x: 0, bottom: 184, right: 0, h: 2, skin: 'goldLine' }],
      ['tf_tips2', 'text', { x: 16, bottom: 6, w: 660, h: 30, skin: 'soft' }],
      ['tf_tips1', 'text', { x: 16, bottom: 38, w: 660, h: 30, skin: 'soft' }],
      ['tf_my_rank', 'text', { x: 16, bottom: 96, w: 200, h: 60, skin: 'heading' }],
      ['ls_item', 'list', { x: 220, bottom: 72, w: 460, h: 108, ...itemRow }],
      ['bottomCom', 'component', { x: 0, bottom: 0, w: 692, h: 180, touchable: false }],
    ],
  },
  RewardCom2: {
    size: [676, 122],
    children: [
      ['n133', 'shape', { fill: true, skin: 'row' }],
      ['n139', 'shape', { fill: true, skin: 'rowOwn', visible: false }],
      ['n127', 'shape', { x: 14, y: 26, w: 70, h: 70, skin: 'crown', visible: false }],
      ...alike('shape', ['n129', 'n130', 'n140'], unseen),
      ['n128', 'shape', { x: 196, y: 12, w: 2, h: 98, skin: 'line' }],
      ['rankingText', 'text', { x: 10, y: 0, w: 180, h: 122, skin: 'heading', align: 'center' }],
      ['itemList', 'list', { x: 210, y: 8, w: 450, h: 108, ...itemRow }],
      ...alike('shape', ['n136', 'n141'], unseen),
      ['icon_head', 'loader', { x: 10, y: 16, w: 90, h: 90, skin: 'bare' }],
    ],
    controllers: [
      ['c1', 'other', 'first', 'second', 'third'],
      ['c2', 'plain', 'own'],
      ['type', 'daily', 'season'],
    ],
    gears: [{ on: 'c2', page: 1, child: 'n139', set: { visible: true } }],
  },
  WarResPanel: {
    size: [692, 1000],
    opaque: false,
    children: [
      ['warResList', 'list', { fill: true, item: 'PageArenaCopy/WarResCom', gap: 8, virtual: true }],
      ['empty', 'text', { x: 40, y: 420, w: 612, h: 60, skin: 'soft', size: 24, align: 'center' }],
    ],
  },
  WarResCom: {
    size: [692, 136],
    children: [
      ['n73', 'shape', { fill: true, skin: 'row' }],
      ['playerHead', 'CommonCom/RoleHeadCom', { x: 18, y: 18 }],
      ['n6', 'CommonCom/PowerCom', { x: 130, y: 82, w: 200, h: 38 }],
      ['btn_record', 'button', { right: 16, bottom: 12, w: 62, h: 62, skin: 'roundGold', text: '▶' }],
      ['icon_score', 'shape', { x: 346, y: 84, w: 34, h: 34, skin: 'star' }],
      ['n100', 'shape', { x: 130, y: 54, w: 360, h: 2, skin: 'line' }],
      ['n101', 'loader', { x: 336, y: 12, w: 70, h: 36, skin: 'bare' }],
      ['lv', 'text', { x: 130, y: 12, w: 200, h: 36, skin: 'name' }],
      ['date', 'text', { right: 92, bottom: 20, w: 150, h: 34, skin: 'soft', align: 'right' }],
      ['Text', 'text', { right: 16, y: 10, w: 180, h: 42, skin: 'heading', align: 'right' }],
      ['tf_score', 'text', { x: 386, y: 82, w: 100, h: 38, skin: 'number' }],
      ['n102', 'text', { x: 430, y: 12, w: 90, h: 36, skin: 'soft' }],
    ],
    controllers: [['c1', 'won', 'lost']],
    gears: [{ on: 'c1', page: 1, child: 'Text', set: { color: '#ff8a7a' } }],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageArenaCopy: typeof PageArenaCopy;
  }
}
