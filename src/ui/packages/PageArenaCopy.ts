import { definePackage } from '../../platform/kit/package';

export const PageArenaCopy = definePackage('PageArenaCopy', 'k6dmgf9u', {
  RankItem: {
    children: [
      ['n0', 'component'],
      ['n12', 'component'],
      ['n13', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['blue', 'component'],
      ['n5', 'text'],
      ['n6', 'component'],
      ['n7', 'text'],
      ['n8', 'component'],
      ['n9', 'component'],
      ['n10', 'component'],
      ['n11', 'text'],
      ['n14', 'loader'],
    ],
    controllers: [['rank', '0', '1']],
  },
  RefreshBtn: {
    kind: 'button',
    children: [
      ['n1', 'component'],
      ['n5', 'component'],
      ['title', 'text'],
    ],
    controllers: [['button', '0', '1']],
  },
  RewardCom2: {
    children: [
      ['n133', 'component'],
      ['n139', 'component'],
      ['n127', 'component'],
      ['n129', 'component'],
      ['n130', 'component'],
      ['n140', 'component'],
      ['n128', 'component'],
      ['rankingText', 'text'],
      ['itemList', 'list'],
      ['n136', 'component'],
      ['n141', 'component'],
      ['icon_head', 'image'],
    ],
    controllers: [
      ['c1', '0', '1'],
      ['c2', '0', '1'],
      ['type', '0', '1'],
    ],
  },
  RewardPanel: {
    children: [
      ['n54', 'component'],
      ['n55', 'component'],
      ['lbl_rank', 'text'],
      ['lbl_reward', 'component'],
      ['rwList', 'list'],
      ['n43', 'component'],
      ['tf_tips2', 'component'],
      ['tf_tips1', 'component'],
      ['tf_my_rank', 'component'],
      ['ls_item', 'component'],
      ['bottomCom', 'component'],
    ],
  },
  Scale9Btn: {
    kind: 'button',
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
    ],
  },
  WarResCom: {
    children: [
      ['n73', 'component'],
      ['playerHead', 'component'],
      ['n6', 'component'],
      ['btn_record', 'button'],
      ['icon_score', 'image'],
      ['n100', 'component'],
      ['n101', 'loader'],
      ['lv', 'text'],
      ['date', 'component'],
      ['Text', 'text'],
      ['tf_score', 'component'],
      ['n102', 'text'],
    ],
    controllers: [['c1', '0', '1']],
  },
  WarResPanel: {
    children: [
      ['warResList', 'list'],
      ['empty', 'list'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageArenaCopy: typeof PageArenaCopy;
  }
}
