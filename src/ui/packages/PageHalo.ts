import { definePackage } from '../../platform/kit/package';

export const PageHalo = definePackage('PageHalo', 'o7bv2x2v', {
  HaloItem2: {
    children: [
      ['n16', 'component'],
      ['icon', 'image'],
      ['topBgLine1', 'loader'],
      ['require', 'component'],
      ['requireA1', 'component'],
      ['requireA2', 'component'],
      ['requireA3', 'component'],
      ['requireA4', 'component'],
      ['requireA5', 'component'],
      ['effectA1', 'component'],
      ['effectA2', 'component'],
      ['effectA3', 'component'],
      ['effectA4', 'component'],
      ['effectA5', 'component'],
    ],
  },
  HaloItemCombine: {
    children: [
      ['item1', 'component'],
      ['item2', 'component'],
    ],
  },
  HaloTips: {
    children: [
      ['bg', 'image'],
      ['troopAN', 'component'],
      ['troopGUANG', 'component'],
      ['troopHUO', 'component'],
      ['troopMU', 'component'],
      ['troopSHUI', 'component'],
      ['tanhao', 'component'],
      ['jiantou0', 'loader'],
      ['jiantou1', 'loader'],
      ['jiantou2', 'loader'],
      ['jiantou3', 'loader'],
      ['jiantou4', 'loader'],
      ['tanhao_des', 'text'],
      ['list', 'list'],
      ['n0', 'component'],
    ],
  },
  HaloIcon: {
    children: [['fg', 'loader']],
  },
  HaloItem1: {
    children: [
      ['n16', 'component'],
      ['icon', 'image'],
      ['topBgLine1', 'loader'],
      ['require', 'component'],
      ['effect', 'component'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageHalo: typeof PageHalo;
  }
}
