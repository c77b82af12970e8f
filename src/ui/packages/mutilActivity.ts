import { definePackage } from '../../platform/kit/package';

export const mutilActivity = definePackage('mutilActivity', 'zhygbvxt', {
  bg: {
    children: [
      ['welfare', 'component'],
      ['activity', 'component'],
      ['theActivities', 'list'],
      ['downs', 'mutilActivity/down'],
    ],
    controllers: [['type', '0', '1']],
  },
  SubscribePage: {
    children: [
      ['bg', 'image'],
      ['conds', 'list'],
      ['rewards', 'list'],
      ['recovery', 'component'],
      ['setting', 'component'],
      ['buy', 'button'],
      ['content', 'text'],
      ['title', 'text'],
      ['cd', 'component'],
    ],
    controllers: [['type', '0', '1']],
  },
  LifeCard: {
    children: [
      ['bg', 'image'],
      ['bg1', 'image'],
      ['bg2', 'image'],
      ['dailyRewards', 'list'],
      ['extraRewards', 'list'],
      ['arrow', 'loader'],
      ['button', 'button'],
      ['help', 'button'],
      ['day', 'text'],
      ['rewardTitle', 'text'],
      ['rewardTitle2', 'text'],
      ['desc', 'text'],
    ],
  },
  GloryMonthCardMain: {
    children: [
      ['bg', 'image'],
      ['jump', 'component'],
      ['rewards', 'list'],
      ['recharge', 'component'],
    ],
  },
  CommonGiftPage: {
    children: [
      ['bg', 'image'],
      ['items', 'list'],
      ['timer', 'component'],
      ['desc', 'text'],
    ],
  },
  down: {
    children: [
      ['icon', 'image'],
      ['n8', 'component'],
      ['n9', 'component'],
      ['n10', 'component'],
      ['n11', 'component'],
      ['redPoint', 'image'],
    ],
    controllers: [['c1', '0', '1']],
  },
  Page: {
    children: [
      ['nav', 'component'],
      ['items', 'list'],
      ['timer', 'component'],
      ['desc', 'text'],
    ],
  },
  Item: {
    children: [
      ['bg', 'image'],
      ['list', 'list'],
      ['gou', 'loader'],
      ['btn', 'button'],
      ['desp', 'text'],
    ],
    controllers: [['type', '0', '1']],
  },
  ResBackPage: {
    children: [
      ['bg', 'image'],
      ['items', 'list'],
      ['button', 'button'],
      ['cost', 'text'],
      ['time', 'text'],
      ['desc', 'text'],
    ],
  },
  ResBackItem: {
    children: [
      ['bg', 'image'],
      ['rewards', 'list'],
      ['part', 'component'],
      ['all', 'component'],
      ['cost', 'text'],
      ['title', 'text'],
    ],
  },
  ZandroPage: {
    children: [
      ['n0', 'loader'],
      ['n1', 'component'],
      ['n2', 'list'],
      ['n5', 'button'],
      ['n3', 'button'],
      ['n4', 'text'],
    ],
    controllers: [['button', '0', '1']],
  },
  DevEveryWeekPage: {
    children: [
      ['bg', 'image'],
      ['items', 'list'],
      ['timer', 'component'],
      ['desc', 'text'],
    ],
  },
  Body: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['got', 'loader'],
      ['list', 'list'],
      ['button', 'button'],
      ['title', 'text'],
      ['count', 'text'],
    ],
    controllers: [['c1', '0', '1']],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    mutilActivity: typeof mutilActivity;
  }
}
