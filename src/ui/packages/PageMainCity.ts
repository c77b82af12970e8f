import { definePackage } from '../../platform/kit/package';

export const PageMainCity = definePackage('PageMainCity', 'w527cink', {
  effect_bird: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
    ],
  },
  NameObj: {
    children: [
      ['n0', 'component'],
      ['n5', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
    ],
    controllers: [
      ['name', '0', '1'],
      ['dir', '0', '1'],
    ],
  },
  TopObj: {
    children: [
      ['n4', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
      ['n7', 'component'],
    ],
  },
  DragObj: {
    children: [
      ['n7', 'component'],
      ['n8', 'component'],
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['effNode', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
    ],
  },
  BuildObj: {
    children: [
      ['n1', 'component'],
      ['top', 'component'],
      ['n8', 'component'],
      ['n9', 'component'],
      ['n7', 'component'],
      ['n10', 'component'],
      ['n11', 'component'],
      ['n12', 'component'],
      ['n13', 'component'],
      ['n14', 'component'],
      ['n15', 'component'],
    ],
  },
  BuildName: {
    children: [
      ['n0', 'component'],
      ['n23', 'component'],
      ['n9', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n11', 'component'],
      ['n10', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n22', 'component'],
      ['n6', 'component'],
      ['n21', 'component'],
      ['n7', 'component'],
      ['n24', 'component'],
      ['n8', 'component'],
      ['n27', 'component'],
      ['n17', 'component'],
      ['n19', 'component'],
      ['n20', 'component'],
      ['n29', 'component'],
    ],
    controllers: [
      ['name', '0', '1'],
      ['dir', '0', '1'],
    ],
    transitions: [['t0'], ['t1']],
  },
  PortraitCityMain: {
    children: [['n0', 'component']],
  },
  gvgCom: {
    children: [
      ['n4', 'component'],
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageMainCity: typeof PageMainCity;
  }
}
