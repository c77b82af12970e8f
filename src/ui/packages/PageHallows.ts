import { definePackage } from '../../platform/kit/package';

export const PageHallows = definePackage('PageHallows', 'mgpn6mwu', {
  Main: {
    children: [
      ['n7', 'component'],
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
    ],
  },
  Hallow: {
    kind: 'label',
    children: [
      ['n0', 'component'],
      ['icon', 'image'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['title', 'text'],
    ],
    controllers: [
      ['lock', '0', '1'],
      ['type', '0', '1'],
    ],
  },
  HallowInfo: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
      ['n7', 'component'],
      ['n8', 'component'],
      ['n9', 'component'],
      ['n10', 'component'],
      ['n11', 'component'],
      ['n12', 'component'],
      ['n13', 'component'],
      ['n14', 'component'],
      ['n15', 'component'],
      ['n16', 'component'],
    ],
    controllers: [
      ['type', '0', '1'],
      ['maxRf', '0', '1'],
    ],
  },
  HolaLvUpWindow: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
      ['n7', 'component'],
      ['n8', 'component'],
      ['n9', 'component'],
      ['n10', 'component'],
      ['n11', 'component'],
    ],
  },
  PreviewWindow: {
    children: [
      ['n0', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
      ['n7', 'component'],
      ['n8', 'component'],
      ['n9', 'component'],
      ['n10', 'component'],
      ['n12', 'component'],
      ['n13', 'component'],
      ['n14', 'component'],
      ['n15', 'component'],
      ['n16', 'component'],
    ],
  },
  UpGradeWindow: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
      ['n7', 'component'],
      ['n8', 'component'],
      ['n13', 'component'],
      ['n14', 'component'],
      ['n15', 'component'],
    ],
    controllers: [['type', '0', '1']],
  },
  SkillInfoPanel: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
      ['n7', 'component'],
      ['n8', 'component'],
      ['n9', 'component'],
      ['n10', 'component'],
      ['n11', 'component'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageHallows: typeof PageHallows;
  }
}
