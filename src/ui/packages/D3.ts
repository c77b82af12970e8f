import { definePackage } from '../../platform/kit/package';

export const D3 = definePackage('D3', '6018qh26', {
  FightEndMask: {
    children: [['n3', 'component']],
    transitions: [['t0']],
  },
  HpBar: {
    children: [
      ['hp', 'CommonCom/HP'],
      ['buff', 'component'],
    ],
  },
  HpBarHpCom: {
    children: [
      ['ndi', 'loader'],
      ['nhuang', 'component'],
      ['nhong', 'component'],
      ['nlv', 'text'],
      ['nlandi', 'loader'],
      ['nlan', 'component'],
      ['ndundi', 'loader'],
      ['ndun', 'component'],
    ],
  },
  DragonShadow: {
    children: [
      ['a1', 'component'],
      ['a2', 'component'],
      ['a3', 'component'],
      ['b1', 'component'],
      ['c1', 'component'],
    ],
    transitions: [['t0']],
  },
  ComDragonShadow: {
    children: [['n0', 'component']],
  },
  PlayerTalk: {
    children: [
      ['bubble', 'component'],
      ['word', 'text'],
    ],
    transitions: [['alphaShow'], ['alphaHide']],
  },
  AdvSceneMask: {
    children: [['n3', 'component']],
    transitions: [['t0']],
  },
  BossArriveMask: {
    children: [['n3', 'component']],
    transitions: [['t0']],
  },
  HookTipLabel: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
    ],
  },
  HpBarBoss: {
    children: [
      ['bg', 'image'],
      ['head', 'loader'],
      ['fg1', 'component'],
      ['fg2', 'component'],
      ['level', 'text'],
      ['bossName', 'text'],
      ['barCount', 'text'],
    ],
  },
  DragonShadowT1: {
    children: [['n0', 'component']],
  },
  DragonShadowT2: {
    children: [['n0', 'component']],
  },
  PlayerTalkRight: {
    children: [
      ['bubble', 'component'],
      ['word', 'text'],
    ],
    transitions: [['alphaShow'], ['alphaHide']],
  },
  LoadModelProgress: {
    children: [
      ['bg', 'image'],
      ['fg', 'component'],
      ['label', 'text'],
    ],
  },
  Drop2DGold: {
    children: [['n1', 'component']],
  },
  Drop2DCrystal: {
    children: [['n2', 'component']],
  },
  Drop2DDiamond: {
    children: [['n2', 'component']],
  },
  NameText: {
    children: [['n0', 'component']],
  },
  HookTips: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['n4', 'component'],
    ],
    transitions: [['t1']],
  },
  HookSceneMask: {
    children: [['n3', 'component']],
    transitions: [['t0'], ['t1']],
  },
  FightBeginTextUp: {
    children: [['n2', 'component']],
  },
  FightBeginTextDown: {
    children: [['n2', 'component']],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    D3: typeof D3;
  }
}
