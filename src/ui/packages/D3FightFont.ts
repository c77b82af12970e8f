import { definePackage } from '../../platform/kit/package';

const size = [300, 300] as const;
const middle = { x: 0, y: 110, w: 300, h: 80, align: 'center', pivot: [0.5, 0.5] } as const;

/** Fights write a critical hit with "u" before its number, and anger with "r" after it. */
const CRITICAL = { u: '★' };
const ANGER = { r: ' ♦' };

/** A number that rises from a fighter and fades. What weighs more springs out larger. */
function fightLabel<Color extends string>(color: Color, textSize: number, spring = 1, signs = {}) {
  return {
    size,
    opaque: false,
    children: [
      ['loader', 'loader', { x: 70, y: 60, w: 160, h: 50 }],
      ['label', 'text', { ...middle, size: textSize, color, bold: true, outline: '#2a0d10', signs }],
    ],
    transitions: [
      [
        't0',
        {
          steps: [
            { child: 'label', scale: [0.5 * spring, spring], ms: 120, ease: 'backOut' },
            { child: 'label', y: [110, 90], alpha: [1, 1], ms: 120 },
            { child: 'loader', y: 60, alpha: 1 },
            { at: 350, child: 'label', y: [90, 20], alpha: [1, 0], ms: 350 },
            { at: 350, child: 'loader', y: [60, -30], alpha: [1, 0], ms: 350 },
          ],
        },
      ],
    ],
  } as const;
}

/** The name of a buff as it takes hold. */
function buffText<Color extends string>(color: Color) {
  return {
    size,
    opaque: false,
    children: [['label', 'text', { ...middle, size: 26, color, bold: true, outline: '#1c1238' }]],
    transitions: [
      [
        'ani',
        {
          steps: [
            { child: 'label', y: [140, 100], alpha: [0, 1], ms: 200 },
            { at: 700, child: 'label', y: [100, 60], alpha: [1, 0], ms: 300 },
          ],
        },
      ],
    ],
  } as const;
}

/** What flies up in fights. Names that end in 2 are for blows of the other side. */
export const D3FightFont = definePackage('D3FightFont', 'd3fgtfnt', {
  CutHpLabel: fightLabel('#fff6dc', 42),
  CutHpLabel2: fightLabel('#ff9a8a', 42),
  CutHpLabelCrit: fightLabel('#ffd23a', 48, 1.1, CRITICAL),
  CutHpLabelCrit2: fightLabel('#ff5a4a', 48, 1.1, CRITICAL),
  CutHpLabelSmallSkill: fightLabel('#ffe27a', 46),
  CutHpLabelSmallSkill2: fightLabel('#ff8a6a', 46),
  CutHpLabelSmallSkillCrit: fightLabel('#ffc020', 52, 1.1, CRITICAL),
  CutHpLabelSmallSkillCrit2: fightLabel('#ff4a3a', 52, 1.1, CRITICAL),
  CutHpLabelBigSkill: fightLabel('#ffb03a', 52, 1.2),
  CutHpLabelBigSkill2: fightLabel('#ff6a5a', 52, 1.2),
  CutHpLabelBigSkillCrit: fightLabel('#ff9a20', 56, 1.3, CRITICAL),
  CutHpLabelBigSkillCrit2: fightLabel('#ff3a3a', 56, 1.3, CRITICAL),
  CutHpLabelGodInjure: fightLabel('#e6b8ff', 48, 1.2),
  CutHpLabelGodInjure2: fightLabel('#d088ff', 48, 1.2),
  CutHpLabelGodInjureCrit: fightLabel('#f0c8ff', 54, 1.3, CRITICAL),
  CutHpLabelGodInjureCrit2: fightLabel('#c860ff', 54, 1.3, CRITICAL),
  MissLabel: fightLabel('#c8d0e8', 36),
  AddHpLabel: fightLabel('#8cff8c', 42),
  KillSp1Label: fightLabel('#8ad8ff', 42, 1, ANGER),
  BuffText: buffText('#ffe27a'),
  BuffText2: buffText('#ff9ac0'),
});

declare module '../../platform/kit/package' {
  interface Packages {
    D3FightFont: typeof D3FightFont;
  }
}
