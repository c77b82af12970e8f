import { definePackage } from '../../platform/kit/package';

export const PageGodExpedition = definePackage('PageGodExpedition', '1ihz087i', {
  PrivilegeButton: {
    children: [
      ['icon', 'image'],
      ['name', 'text'],
    ],
  },
  RefreshButton: {
    children: [
      ['btnBg', 'button'],
      ['refreshIcon', 'loader'],
      ['icon', 'image'],
      ['num', 'text'],
      ['refreshTxt', 'text'],
    ],
    controllers: [['c1', '0', '1']],
  },
  TaskItem: {
    children: [
      ['bg', 'image'],
      ['qualityBg', 'loader'],
      ['ItemList', 'list'],
      ['getButton', 'button'],
      ['expedButton', 'button'],
      ['speedUpButton', 'PageGodExpedition/SpeedUpButton'],
      ['name', 'text'],
      ['difficulty', 'image'],
    ],
    controllers: [['c1', '0', '1']],
  },
  ExpedButton: {
    children: [
      ['expedButton', 'button'],
      ['icon', 'image'],
      ['num', 'text'],
    ],
  },
  SpeedUpButton: {
    children: [
      ['btn', 'button'],
      ['progressBg', 'loader'],
      ['progressFg', 'component'],
      ['timeIcon', 'loader'],
      ['icon', 'image'],
      ['txt', 'text'],
      ['timeTxt', 'text'],
    ],
  },
  CondIcon: {
    children: [
      ['bg1', 'image'],
      ['bg2', 'image'],
      ['rarity', 'component'],
      ['troop', 'component'],
      ['num', 'text'],
    ],
    controllers: [
      ['c1', '0', '1'],
      ['c2', '0', '1'],
    ],
  },
  GodExpeditionMainPanel: {
    children: [
      ['n18', 'component'],
      ['titleIcon', 'loader'],
      ['privilegeButton', 'button'],
      ['refreshButton', 'button'],
      ['oneKeyButton', 'button'],
      ['taskList', 'list'],
      ['noText', 'text'],
    ],
  },
  TopBtnItem: {
    children: [
      ['bg', 'image'],
      ['typeIcon', 'loader'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageGodExpedition: typeof PageGodExpedition;
  }
}
