import { definePackage } from '../../platform/kit/package';

export const PageGuild = definePackage('PageGuild', '6jdjbkor', {
  GongXianButton: {
    children: [
      ['bg', 'image'],
      ['font', 'PageGuild/ButtonFont'],
      ['RP', 'image'],
      ['ygx', 'component'],
    ],
    controllers: [['enable', '0', '1']],
  },
  GongXian: {
    children: [
      ['bg', 'image'],
      ['icon', 'image'],
      ['gx_bt', 'PageGuild/GongXianButton'],
      ['name', 'text'],
      ['n5', 'component'],
      ['exp', 'component'],
      ['n7', 'component'],
      ['gongxian', 'component'],
      ['n11', 'component'],
      ['n12', 'component'],
    ],
  },
  GuideJournal: {
    children: [
      ['n0', 'component'],
      ['n2', 'list'],
    ],
  },
  ButtonFont: {
    children: [
      ['icon', 'image'],
      ['gx', 'component'],
      ['need', 'component'],
    ],
    controllers: [['c1', '0', '1']],
  },
  Guild: {
    children: [
      ['bg', 'image'],
      ['LT', 'component'],
      ['RD', 'component'],
      ['medal', 'component'],
      ['power', 'text'],
      ['gongxian', 'PageGuild/GongXian'],
      ['Level', 'text'],
      ['Name', 'text'],
      ['n1', 'text'],
      ['Player', 'component'],
      ['Num', 'text'],
      ['select', 'component'],
    ],
  },
  ConfirmSelectDlg: {
    children: [
      ['bgCom', 'image'],
      ['line', 'image'],
      ['item', 'loader'],
      ['cancel', 'button'],
      ['sure', 'button'],
      ['desc', 'text'],
    ],
  },
  ApproveList: {
    children: [
      ['n72', 'component'],
      ['n70', 'text'],
      ['list_shen', 'list'],
      ['bt_zhao', 'button'],
      ['bt_agree', 'button'],
      ['bt_refuse', 'button'],
      ['tip', 'text'],
    ],
    controllers: [['type', '0', '1']],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageGuild: typeof PageGuild;
  }
}
