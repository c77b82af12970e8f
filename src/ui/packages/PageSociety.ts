import { definePackage } from '../../platform/kit/package';

export const PageSociety = definePackage('PageSociety', 'osvwyft8', {
  DeleteFriendTips: {
    children: [
      ['n43', 'component'],
      ['n41', 'component'],
      ['cancerBtn', 'button'],
      ['sureBtn', 'button'],
      ['friendName', 'text'],
      ['tipTxt', 'text'],
    ],
  },
  MyFriendPanel: {
    children: [
      ['bt_zh', 'button'],
      ['friendList', 'list'],
      ['addFriCopy', 'button'],
      ['delFri', 'component'],
      ['addFri', 'component'],
      ['oneKey', 'component'],
      ['n13', 'component'],
      ['friNumText', 'text'],
      ['noText', 'text'],
    ],
    controllers: [['hadFriend', '0', '1']],
  },
  BlackListPanel: {
    children: [
      ['blackList', 'list'],
      ['noText', 'text'],
      ['n2', 'component'],
      ['blackTip', 'component'],
      ['careful', 'component'],
      ['delBtn', 'button'],
      ['friNumText', 'text'],
    ],
    controllers: [['hadBlackList', '0', '1']],
  },
  ApplyListPanel: {
    children: [
      ['applyList', 'list'],
      ['noText', 'text'],
      ['AllAgree', 'component'],
      ['AllRefuse', 'component'],
      ['shenTip', 'component'],
      ['friNumText', 'text'],
    ],
    controllers: [['hadApply', '0', '1']],
  },
  EmailItem: {
    children: [
      ['bg', 'image'],
      ['Unread', 'component'],
      ['n16', 'image'],
      ['name', 'text'],
      ['textContent', 'text'],
      ['textTime', 'text'],
    ],
    controllers: [['c1', '0', '1']],
  },
  EmailTypeItem: {
    children: [
      ['bg', 'image'],
      ['Unread', 'component'],
      ['n16', 'image'],
      ['name', 'text'],
      ['textContent', 'text'],
      ['textTime', 'text'],
      ['n14', 'component'],
      ['title', 'text'],
      ['num', 'text'],
    ],
    controllers: [['c1', '0', '1']],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageSociety: typeof PageSociety;
  }
}
