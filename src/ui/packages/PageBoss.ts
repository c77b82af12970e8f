import { definePackage } from '../../platform/kit/package';

export const PageBoss = definePackage('PageBoss', 'zn70s8qc', {
  BossRewardItem: {
    children: [
      ['bg', 'image'],
      ['rand', 'component'],
      ['ItemList1', 'list'],
    ],
  },
  item: {
    children: [
      ['n21', 'component'],
      ['n17', 'component'],
      ['head', 'component'],
      ['idRank', 'loader'],
      ['sp', 'progress'],
      ['sortNum', 'text'],
      ['level', 'text'],
      ['name', 'text'],
      ['n23', 'component'],
      ['count', 'text'],
      ['n3', 'text'],
      ['hurtNum', 'text'],
      ['n26', 'component'],
      ['n28', 'component'],
    ],
    controllers: [['cam', '0', '1']],
  },
  hurtWindow: {
    children: [
      ['n0', 'text'],
      ['hurtRank', 'component'],
      ['my_rank', 'component'],
      ['n7', 'component'],
      ['noText', 'text'],
      ['noData', 'component'],
      ['n1', 'component'],
    ],
    controllers: [['type', '0', '1']],
  },
  BossItem: {
    children: [
      ['bg', 'loader'],
      ['Lv', 'text'],
      ['n54', 'loader'],
      ['n50', 'component'],
      ['n49', 'component'],
      ['barJInDu', 'progress'],
      ['barText', 'text'],
      ['bar', 'progress'],
      ['level', 'text'],
      ['name', 'text'],
      ['numPlayer', 'component'],
      ['date', 'PageBoss/Date'],
      ['ItemList', 'loader'],
      ['n11', 'component'],
      ['n12', 'text'],
      ['Awrad', 'button'],
      ['n48', 'component'],
      ['remind', 'text'],
      ['choose', 'button'],
      ['Btn', 'button'],
    ],
  },
  AwardBiao: {
    children: [
      ['bg1', 'image'],
      ['RandAward', 'component'],
      ['rankingList', 'list'],
      ['nextList', 'list'],
      ['n0', 'component'],
    ],
  },
  Count: {
    children: [
      ['n0', 'component'],
      ['num', 'text'],
      ['maxNum', 'text'],
    ],
  },
  Date: {
    children: [
      ['year', 'component'],
      ['dot1', 'component'],
      ['month', 'component'],
      ['dot2', 'component'],
      ['day', 'text'],
    ],
  },
  BossPreviewDlg: {
    children: [
      ['n0', 'component'],
      ['icon_attend', 'image'],
      ['bosses', 'list'],
      ['n5', 'component'],
    ],
  },
  BoxRewardAnim: {
    children: [
      ['layer_back', 'loader'],
      ['logo', 'loader'],
      ['box_1', 'component'],
      ['box_2', 'component'],
      ['box_3', 'component'],
      ['box_4', 'component'],
      ['layer_front', 'component'],
    ],
    controllers: [['type', '0', '1']],
    transitions: [['tween_box_4'], ['tween_box_3'], ['tween_box_2'], ['tween_box_1'], ['tween_logo']],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageBoss: typeof PageBoss;
  }
}
