import { definePackage } from '../../platform/kit/package';

export const PageMain = definePackage('PageMain', '11i19zon', {
  FootIcon: {
    children: [
      ['n91', 'component'],
      ['Icon', 'image'],
      ['redpoint', 'image'],
      ['Icon_Lock', 'image'],
      ['Name', 'text'],
    ],
    controllers: [
      ['type', '0', '1'],
      ['open', '0', '1'],
    ],
    transitions: [['tweenScale']],
  },
  GodItemInfo: {
    children: [
      ['bg', 'image'],
      ['RedProBg', 'loader'],
      ['RedPro', 'component'],
      ['RedProBg2', 'loader'],
      ['RedPro2', 'component'],
      ['BuffList', 'list'],
      ['godIcon', 'loader'],
      ['death', 'component'],
    ],
  },
  HornBroadCastCom: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n6', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n7', 'component'],
      ['n8', 'component'],
    ],
  },
  GuildBossBuffDialog: {
    children: [
      ['bg', 'image'],
      ['list', 'list'],
      ['close', 'button'],
    ],
  },
  GuildBossBuffItem: {
    children: [
      ['titleBg1', 'loader'],
      ['titleBg2', 'loader'],
      ['buffIcon', 'loader'],
      ['buffIconBg', 'loader'],
      ['name', 'text'],
      ['count', 'text'],
      ['desc', 'text'],
    ],
  },
  FightLeftDownAnim: {
    children: [['obj', 'PageMain/FightLeftDownCom']],
    controllers: [['type', '0', '1']],
  },
  HookTeamOpenDlg: {
    children: [
      ['bg', 'image'],
      ['button', 'button'],
      ['close', 'button'],
      ['scroll', 'component'],
      ['title', 'text'],
    ],
  },
  emojiPanel: {
    children: [
      ['n21', 'component'],
      ['emojiList', 'list'],
    ],
  },
  RollTextTip: {
    children: [['Text', 'text']],
    transitions: [['fadeOut']],
  },
  leftButtonCom: {
    children: [
      ['bg', 'image'],
      ['LeftButton', 'button'],
      ['arrow', 'loader'],
      ['redPoint', 'image'],
    ],
  },
  FightLeftCom: {
    children: [
      ['down', 'component'],
      ['top', 'PageMain/FightLeftTopCom'],
    ],
    controllers: [['type', '0', '1']],
    transitions: [['t0']],
  },
  GodItem: {
    children: [
      ['item', 'PageMain/GodItemInfo'],
      ['itemEffect', 'component'],
    ],
  },
  txtItem: {
    children: [
      ['progress', 'progress'],
      ['NameText', 'text'],
      ['NumText', 'text'],
    ],
  },
  talkDesCom: {
    children: [
      ['desBg', 'loader'],
      ['nameBg', 'loader'],
      ['icon', 'image'],
      ['name', 'text'],
      ['contentTxt', 'text'],
      ['arrow', 'loader'],
      ['timer', 'component'],
    ],
    controllers: [
      ['c1', '0', '1'],
      ['c2', '0', '1'],
    ],
  },
  footerGroup: {
    children: [
      ['footGroupBg', 'loader'],
      ['icon1', 'image'],
      ['icon2', 'image'],
      ['icon3', 'image'],
      ['icon4', 'image'],
      ['icon5', 'image'],
      ['icon6', 'image'],
      ['n322', 'component'],
      ['footerGroup', 'group'],
    ],
    controllers: [['type', '0', '1']],
  },
  TopCom: {
    children: [
      ['leftTopCom', 'component'],
      ['leftTopIconListCom', 'list'],
      ['moneyCom', 'component'],
      ['lefttop', 'component'],
      ['mapCom', 'component'],
      ['black_card', 'component'],
      ['vip', 'component'],
      ['serverTask', 'component'],
      ['expeditionCom', 'component'],
      ['righttop', 'component'],
    ],
    controllers: [
      ['type_top', '0', '1'],
      ['bcard', '0', '1'],
    ],
  },
  RightButtons: {
    children: [
      ['expedRewardIcon', 'loader'],
      ['chaterTaskIcon', 'loader'],
      ['rightButton', 'button'],
    ],
    controllers: [['c1', '0', '1']],
  },
  TopDropDown: {
    children: [['content', 'PageMain/TopDropContent']],
    transitions: [['t0']],
  },
  TopDropContent: {
    children: [
      ['bg', 'image'],
      ['goto', 'button'],
      ['rewards', 'list'],
      ['content', 'text'],
    ],
  },
  FightLeftTopCom: {
    children: [
      ['TitleBg', 'loader'],
      ['TitleTxt', 'text'],
      ['Arrow', 'loader'],
    ],
    controllers: [['type', '0', '1']],
  },
  FightLeftDownCom: {
    children: [
      ['ListBg', 'loader'],
      ['list', 'list'],
      ['list_one', 'list'],
      ['copy_list', 'list'],
      ['line', 'image'],
      ['icon', 'image'],
      ['des', 'text'],
      ['title_1', 'text'],
      ['num_1', 'text'],
      ['title_2', 'text'],
      ['num_2', 'text'],
      ['exp_gold', 'component'],
    ],
    controllers: [['type', '0', '1']],
  },
  FightLeftTxt: {
    children: [
      ['sp', 'loader'],
      ['content', 'text'],
      ['star', 'text'],
    ],
  },
  autoFightIcon: {
    children: [
      ['icon', 'image'],
      ['n0', 'component'],
      ['n98', 'component'],
    ],
    controllers: [['effect', '0', '1']],
    transitions: [['t0']],
  },
  emojiItem: {
    children: [['img', 'loader']],
  },
  TalkCom: {
    children: [
      ['diEmpty', 'image'],
      ['talkCom0', 'component'],
      ['talkCom1', 'component'],
      ['n12', 'component'],
      ['skinTxt', 'text'],
      ['n14', 'component'],
      ['skinBtn', 'button'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageMain: typeof PageMain;
  }
}
