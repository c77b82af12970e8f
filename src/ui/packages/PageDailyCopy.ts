import { definePackage } from '../../platform/kit/package';

export const PageDailyCopy = definePackage('PageDailyCopy', 'l7fsnru6', {
  GbsRewardDlg: {
    children: [
      ['bg', 'image'],
      ['bg1', 'image'],
      ['listReward', 'list'],
      ['title', 'text'],
    ],
  },
  RewardItem: {
    children: [
      ['bg', 'image'],
      ['labelDesc', 'text'],
      ['listReward', 'list'],
      ['btnGet', 'button'],
      ['gou', 'loader'],
    ],
    controllers: [['c1', '0', '1']],
  },
  NewMain: {
    children: [
      ['n0', 'list'],
      ['n1', 'component'],
      ['n2', 'component'],
    ],
  },
  CopyItem: {
    children: [
      ['n0', 'loader'],
      ['n1', 'text'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
      ['n7', 'component'],
      ['n8', 'button'],
      ['n9', 'component'],
      ['n10', 'component'],
      ['n14', 'image'],
      ['lock_2', 'text'],
    ],
    controllers: [['lock', '0', '1']],
  },
  OtherCopy: {
    children: [
      ['n0', 'component'],
      ['n1', 'text'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'list'],
      ['n5', 'component'],
      ['n6', 'component'],
      ['n7', 'component'],
      ['n8', 'component'],
      ['n9', 'component'],
    ],
    controllers: [['onekey', '0', '1']],
  },
  CopyChildItem: {
    children: [
      ['n0', 'component'],
      ['n1', 'loader'],
      ['n2', 'list'],
      ['n3', 'text'],
      ['n8', 'button'],
      ['n4', 'component'],
      ['n5', 'text'],
      ['n6', 'component'],
      ['n7', 'component'],
    ],
    controllers: [['canSweep', '0', '1']],
  },
  CopyButton: {
    children: [
      ['n0', 'component'],
      ['n1', 'loader'],
      ['n2', 'text'],
      ['n3', 'text'],
    ],
    controllers: [
      ['type', '0', '1'],
      ['color', '0', '1'],
    ],
  },
  GbsRecordDlg: {
    children: [
      ['bg', 'image'],
      ['pic', 'loader'],
      ['items', 'list'],
      ['text', 'text'],
    ],
    controllers: [['type', '0', '1']],
  },
  RecordItem: {
    children: [
      ['bg', 'image'],
      ['guild', 'component'],
      ['atkIcon', 'loader'],
      ['power', 'text'],
      ['head', 'loader'],
      ['gm', 'component'],
      ['video', 'component'],
      ['atkText', 'text'],
      ['name', 'text'],
      ['breach', 'component'],
      ['time', 'text'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageDailyCopy: typeof PageDailyCopy;
  }
}
