import { definePackage } from '../../platform/kit/package';

export const PageGVG = definePackage('PageGVG', '3fx5oujo', {
  ButtonTag: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
    ],
    controllers: [['select', '0', '1']],
  },
  Main_Page_2: {
    children: [
      ['n17', 'component'],
      ['n16', 'component'],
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
    ],
    controllers: [['type', '0', '1']],
  },
  GuildCom: {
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
    controllers: [
      ['type', '0', '1'],
      ['has', '0', '1'],
      ['state', '0', '1'],
    ],
  },
  ButtonTeam: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
    ],
    controllers: [['color', '0', '1']],
  },
  GVGFightRcdWindow: {
    children: [
      ['n0', 'component'],
      ['n2', 'component'],
      ['n1', 'component'],
      ['empty', 'component'],
    ],
  },
  FightDetailWindow: {
    children: [
      ['n0', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n1', 'component'],
    ],
  },
  DetailChild: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n13', 'component'],
      ['n14', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
      ['n7', 'component'],
      ['n8', 'component'],
      ['n9', 'component'],
      ['n10', 'component'],
      ['n11', 'component'],
      ['n12', 'component'],
    ],
    controllers: [
      ['over', '0', '1'],
      ['win', '0', '1'],
    ],
  },
  GVGRwdWindow: {
    children: [
      ['n0', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n6', 'component'],
      ['n7', 'component'],
      ['n8', 'component'],
      ['n9', 'component'],
      ['n1', 'component'],
    ],
  },
  RwdChild: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
    ],
    controllers: [['index', '0', '1']],
  },
  GVGScheduleWindow: {
    children: [
      ['n0', 'component'],
      ['n2', 'component'],
      ['n1', 'component'],
    ],
  },
  ScheduleChild: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n4', 'component'],
    ],
    controllers: [['type', '0', '1']],
  },
  Main_Page_1: {
    children: [
      ['n0', 'component'],
      ['n5', 'component'],
      ['n2', 'component'],
      ['n11', 'component'],
      ['n3', 'component'],
      ['n13', 'component'],
      ['n8', 'component'],
      ['n6', 'component'],
      ['n7', 'component'],
      ['n12', 'component'],
      ['n1', 'component'],
    ],
    controllers: [['hasTroop', '0', '1']],
  },
  MainDownCom: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n6', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
    ],
    controllers: [['state', '0', '1']],
  },
  RollChild: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
    ],
    controllers: [['state', '0', '1']],
  },
  GVGGuildCom: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
      ['n7', 'component'],
      ['n14', 'component'],
      ['n8', 'component'],
      ['n9', 'component'],
      ['n10', 'component'],
      ['n11', 'component'],
      ['n12', 'component'],
      ['n13', 'component'],
      ['n15', 'component'],
    ],
    controllers: [
      ['self', '0', '1'],
      ['color', '0', '1'],
    ],
  },
  TeamChild_1: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
    ],
    controllers: [['type', '0', '1']],
  },
  TMPreviewWindow: {
    children: [
      ['n0', 'component'],
      ['n2', 'component'],
      ['n1', 'component'],
    ],
  },
  GVGTeamWindow: {
    children: [
      ['n0', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n7', 'component'],
      ['n6', 'component'],
      ['n1', 'component'],
    ],
    controllers: [['btnType', '0', '1']],
  },
  ChangeTmWindow: {
    children: [
      ['n0', 'component'],
      ['n5', 'component'],
      ['n2', 'component'],
      ['n4', 'component'],
    ],
  },
  LineYellowCom_1: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
    ],
    controllers: [
      ['c1', '0', '1'],
      ['fighting', '0', '1'],
    ],
  },
  LineYellowCom_2: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
    ],
    controllers: [
      ['c1', '0', '1'],
      ['fighting', '0', '1'],
    ],
  },
  FightStateCom: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
    ],
    controllers: [['state', '0', '1']],
  },
  FightBtn: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
    ],
    controllers: [['c1', '0', '1']],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageGVG: typeof PageGVG;
  }
}
