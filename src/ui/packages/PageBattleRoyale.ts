import { definePackage } from '../../platform/kit/package';

export const PageBattleRoyale = definePackage('PageBattleRoyale', 'dhgfvtma', {
  BattleRoyaleCheckCityDlg: {
    children: [
      ['bg', 'image'],
      ['line', 'image'],
      ['camp', 'component'],
      ['close', 'button'],
      ['guild', 'component'],
      ['player', 'component'],
      ['button', 'button'],
      ['position', 'component'],
    ],
  },
  EventComShow: {
    children: [
      ['player', 'component'],
      ['desc', 'text'],
    ],
    controllers: [['c1', '0', '1']],
    transitions: [['t0']],
  },
  BattleRoyaleMain: {
    children: [
      ['map', 'component'],
      ['pos', 'component'],
      ['page', 'component'],
    ],
  },
  BattleRoyaleMap: {
    children: [['mapLayer', 'component']],
  },
  BattleRoyalePage: {
    children: [
      ['location', 'button'],
      ['warning', 'button'],
      ['stage', 'component'],
      ['miniMap', 'component'],
      ['purpleCrystal', 'component'],
      ['menu', 'list'],
      ['leftLog', 'component'],
      ['leftLog2', 'component'],
      ['tips', 'text'],
      ['task', 'component'],
      ['downPanel', 'component'],
      ['miniScene', 'component'],
      ['warmingEff', 'component'],
    ],
  },
  BattleRoyaleFightDetailDlg: {
    children: [
      ['bgCom', 'image'],
      ['details', 'list'],
    ],
  },
  BattleRoyaleProcessDlg: {
    children: [
      ['bgCom', 'image'],
      ['items', 'list'],
      ['time', 'text'],
      ['desc', 'text'],
    ],
  },
  BattleRoyaleRankDlg: {
    children: [
      ['bgCom', 'image'],
      ['tab', 'list'],
      ['personalRank', 'component'],
      ['guildRank', 'component'],
      ['myPersonalRank', 'component'],
      ['myGuildRank', 'component'],
    ],
    controllers: [['type', '0', '1']],
  },
  BattleRoyaleFightDlg: {
    children: [
      ['vsBG', 'component'],
      ['vs', 'component'],
      ['line', 'image'],
      ['enemy', 'component'],
      ['self', 'component'],
      ['camp', 'component'],
      ['enemyTeam', 'component'],
      ['drag', 'component'],
      ['back', 'button'],
      ['fight', 'button'],
      ['editor', 'component'],
      ['tips', 'text'],
      ['name', 'text'],
    ],
    controllers: [['type', '0', '1']],
  },
  BattleRoyaleRecordDlg: {
    children: [
      ['bgCom', 'image'],
      ['records', 'list'],
    ],
  },
  BattleRoyaleGainDlg: {
    children: [
      ['bgCom', 'image'],
      ['tab', 'list'],
      ['personalGain', 'component'],
      ['guildGain', 'component'],
      ['tips', 'text'],
    ],
    controllers: [['type', '0', '1']],
  },
  BattleRoyaleMiniMapDlg: {
    children: [
      ['bgCom', 'image'],
      ['line', 'image'],
      ['panel', 'component'],
      ['node_0', 'component'],
      ['node_1', 'component'],
      ['node_2', 'component'],
      ['left', 'component'],
      ['icon', 'image'],
      ['go', 'button'],
      ['xInput', 'input'],
      ['yInput', 'input'],
    ],
  },
  BattleRoyaleInfoDlg: {
    children: [
      ['bg', 'image'],
      ['line', 'image'],
      ['camp', 'component'],
      ['close', 'button'],
      ['button', 'button'],
      ['power', 'text'],
      ['monster', 'component'],
      ['name', 'text'],
      ['desc', 'text'],
      ['pos', 'component'],
    ],
  },
  BattleRoyaleCityDlg: {
    children: [
      ['bg', 'image'],
      ['line', 'image'],
      ['close', 'button'],
      ['camp', 'component'],
      ['guild', 'component'],
      ['player', 'component'],
      ['defTeam', 'component'],
      ['button', 'button'],
      ['position', 'component'],
    ],
    controllers: [['hasTeam', '0', '1']],
  },
  BattleRoyaleCreateDlg: {
    children: [
      ['bg', 'image'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n0', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
      ['desc', 'text'],
      ['tip', 'text'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageBattleRoyale: typeof PageBattleRoyale;
  }
}
