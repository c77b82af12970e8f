import { definePackage } from '../../platform/kit/package';

export const PageConstellation = definePackage('PageConstellation', '8fw5pvpw', {
  ConstellationBreakDlg: {
    children: [
      ['bgCom', 'image'],
      ['titleBg2', 'loader'],
      ['attrList', 'list'],
      ['skillIcon', 'loader'],
      ['item', 'list'],
      ['breachBtn', 'button'],
      ['skillTxt', 'text'],
      ['skillName', 'text'],
    ],
    controllers: [['c1', '0', '1']],
  },
  BreachGodAttrItem: {
    children: [
      ['arrow', 'loader'],
      ['icon', 'image'],
      ['name', 'text'],
      ['num', 'text'],
      ['numPlus', 'component'],
    ],
  },
  ConstellationPage: {
    children: [['sphere', 'component']],
  },
  ConstellationLockDlg: {
    children: [
      ['bgCom', 'image'],
      ['bg', 'image'],
      ['icon', 'image'],
      ['tipsIcon', 'loader'],
      ['attrs', 'list'],
      ['skill', 'component'],
      ['item', 'list'],
      ['button', 'button'],
      ['lvTitle', 'text'],
      ['attrTitle', 'text'],
      ['skillTitle', 'text'],
      ['unlockDesc', 'text'],
      ['effNode', 'component'],
      ['tips', 'text'],
    ],
  },
  ConstellationItem: {
    children: [
      ['bg', 'image'],
      ['icon', 'image'],
      ['god', 'component'],
      ['item', 'list'],
      ['title', 'text'],
      ['rp', 'image'],
    ],
  },
  ConstellationSkillDlg: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['kuang', 'image'],
      ['n6', 'component'],
      ['n7', 'component'],
      ['n8', 'component'],
      ['arrow', 'loader'],
      ['skillIcon', 'loader'],
      ['skills', 'list'],
      ['closeTip', 'button'],
      ['skillName', 'text'],
      ['lastLvl', 'component'],
      ['curLvl', 'component'],
      ['layer', 'component'],
    ],
    controllers: [['c1', '0', '1']],
  },
  skillItem: {
    children: [
      ['skillIcon', 'loader'],
      ['skillName', 'text'],
    ],
  },
  GodExtractPreview: {
    children: [
      ['n2', 'component'],
      ['n12', 'component'],
      ['btnExtract', 'button'],
      ['n8', 'component'],
      ['itemList', 'list'],
      ['labelDesc', 'text'],
      ['reset', 'component'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageConstellation: typeof PageConstellation;
  }
}
