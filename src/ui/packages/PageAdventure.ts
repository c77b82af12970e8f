import { definePackage } from '../../platform/kit/package';

export const PageAdventure = definePackage('PageAdventure', 'x8klm0fe', {
  AdvSoulCard2: {
    children: [
      ['light0', 'loader'],
      ['light1', 'loader'],
      ['light2', 'loader'],
      ['light3', 'loader'],
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['icon', 'image'],
      ['ele', 'component'],
      ['rarityIcon', 'loader'],
      ['get', 'component'],
      ['rarityTxt', 'text'],
      ['trigger', 'component'],
      ['desc', 'text'],
      ['all', 'component'],
      ['title', 'text'],
    ],
    controllers: [
      ['c1', '0', '1'],
      ['c2', '0', '1'],
      ['c3', '0', '1'],
    ],
  },
  AdvRarity: {
    children: [
      ['bg', 'image'],
      ['fight', 'button'],
      ['icon', 'image'],
      ['num', 'text'],
      ['plus', 'component'],
    ],
    controllers: [['c1', '0', '1']],
  },
  AdvCompleteDlg: {
    children: [
      ['backEffectBg', 'image'],
      ['topdi', 'loader'],
      ['topEffectBg', 'loader'],
      ['n3', 'component'],
      ['topBox', 'component'],
      ['tips', 'text'],
      ['continue', 'component'],
      ['end', 'component'],
    ],
  },
  AdvFight: {
    children: [
      ['backBg', 'image'],
      ['leaveBg', 'loader'],
      ['leave', 'button'],
      ['LeavePageBox', 'component'],
      ['Name', 'text'],
      ['wenhao', 'component'],
      ['wenhaoBox', 'component'],
      ['HeadLeftCom', 'component'],
      ['items', 'list'],
      ['joystick', 'component'],
      ['menu', 'list'],
      ['soul_force', 'button'],
      ['god', 'button'],
      ['map', 'component'],
      ['totems', 'list'],
      ['mapBuffs', 'list'],
    ],
  },
  AdvMain: {
    children: [['list', 'list']],
  },
  AdvCard: {
    children: [
      ['bg', 'image'],
      ['n0', 'component'],
      ['n1', 'component'],
      ['lock', 'loader'],
      ['proBg', 'progress'],
      ['proFg', 'progress'],
      ['proTxt', 'text'],
      ['name', 'text'],
      ['rp', 'image'],
    ],
    controllers: [['c1', '0', '1']],
  },
  AdvJournalDlg: {
    children: [
      ['n0', 'component'],
      ['list', 'list'],
    ],
  },
  AdvGodBagDlg: {
    children: [
      ['n0', 'component'],
      ['n2', 'component'],
      ['gods', 'list'],
    ],
  },
  AdvEventDlg: {
    children: [
      ['Bg', 'image'],
      ['titleBg1', 'loader'],
      ['titleBg2', 'loader'],
      ['Close', 'button'],
      ['picture', 'loader'],
      ['button', 'button'],
      ['title', 'text'],
      ['desc', 'text'],
      ['desc2', 'text'],
    ],
  },
  AdvEventDlg2: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['picture', 'loader'],
      ['fight', 'button'],
      ['switch', 'component'],
      ['list', 'list'],
      ['name', 'text'],
      ['desc', 'text'],
      ['title', 'text'],
      ['atk', 'component'],
    ],
  },
  AdvLockDlg: {
    children: [
      ['Bg', 'image'],
      ['titleBg1', 'loader'],
      ['titleBg2', 'loader'],
      ['card', 'component'],
      ['Close', 'button'],
      ['descName', 'text'],
      ['descTxt', 'text'],
    ],
  },
  AdvChaterDlg: {
    children: [
      ['n0', 'component'],
      ['titleBg1', 'loader'],
      ['titleBg2', 'loader'],
      ['card', 'component'],
      ['box0', 'component'],
      ['box1', 'component'],
      ['start', 'component'],
      ['continue', 'component'],
      ['over', 'component'],
      ['title', 'text'],
      ['desc', 'text'],
    ],
    controllers: [['c1', '0', '1']],
  },
  AdvRewardDlg: {
    children: [
      ['n0', 'component'],
      ['n2', 'component'],
      ['items', 'list'],
    ],
  },
  AdvEventDlg4: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n4', 'component'],
    ],
    transitions: [['t0']],
  },
  AdvSoulCard: {
    children: [
      ['bg0', 'image'],
      ['bg1', 'image'],
      ['icon', 'image'],
      ['rarityIcon', 'loader'],
      ['rarityTxt', 'text'],
      ['title', 'text'],
      ['desc', 'text'],
    ],
    controllers: [['c1', '0', '1']],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageAdventure: typeof PageAdventure;
  }
}
