import { definePackage } from '../../platform/kit/package';

export const PageAbyss = definePackage('PageAbyss', 'kjuogdh1', {
  BuffItem: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['buffs', 'component'],
    ],
  },
  AbyssDownCom: {
    children: [
      ['n0', 'component'],
      ['n1', 'list'],
      ['n2', 'text'],
      ['n8', 'button'],
      ['n6', 'button'],
      ['n7', 'button'],
      ['n3', 'text'],
      ['n4', 'text'],
      ['n9', 'text'],
      ['n5', 'text'],
      ['n12', 'text'],
    ],
  },
  AbyssMain: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
      ['n7', 'component'],
    ],
  },
  AbyssMainChild: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
      ['rp', 'image'],
    ],
    controllers: [
      ['size', '0', '1'],
      ['state', '0', '1'],
    ],
  },
  AbyssFloorText_Big: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
    ],
  },
  AbyssFloorText_Normal: {
    children: [
      ['n0', 'component'],
      ['n1', 'text'],
    ],
  },
  PlayerChild: {
    children: [
      ['n0', 'loader'],
      ['n1', 'image'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n8', 'component'],
      ['n5', 'component'],
      ['n9', 'text'],
    ],
    controllers: [['flag', '0', '1']],
  },
  AbyssLayerItem: {
    children: [
      ['n0', 'loader'],
      ['n1', 'component'],
      ['n2', 'text'],
      ['n3', 'list'],
      ['n4', 'component'],
      ['n5', 'button'],
      ['n6', 'component'],
      ['n7', 'component'],
      ['n8', 'component'],
      ['n9', 'text'],
      ['n10', 'component'],
      ['n11', 'component'],
      ['n12', 'component'],
      ['n13', 'component'],
      ['n14', 'component'],
    ],
    controllers: [
      ['c1', '0', '1'],
      ['c2', '0', '1'],
    ],
  },
  AbyssPanel: {
    children: [
      ['n3', 'loader'],
      ['n0', 'component'],
      ['n1', 'component'],
      ['n4', 'component'],
      ['n2', 'component'],
    ],
    controllers: [['type', '0', '1']],
  },
  AbyssLayerInfoPanel: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n6', 'component'],
      ['n8', 'component'],
      ['n9', 'component'],
      ['n10', 'component'],
      ['n11', 'component'],
      ['n12', 'component'],
      ['n13', 'component'],
      ['n14', 'component'],
      ['n5', 'component'],
    ],
  },
  AbyssRewardPanel: {
    children: [
      ['bg', 'image'],
      ['listReward', 'list'],
      ['n0', 'component'],
      ['bg1', 'image'],
      ['bg2', 'image'],
    ],
  },
  RewardLineItem: {
    children: [
      ['bg', 'image'],
      ['labelDesc', 'text'],
      ['listReward', 'list'],
      ['btnGet', 'button'],
      ['btnGo', 'button'],
      ['gou', 'loader'],
    ],
    controllers: [['c1', '0', '1']],
  },
  RewardItem: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
    ],
  },
  BuffIcon: {
    children: [['icon', 'image']],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageAbyss: typeof PageAbyss;
  }
}
