import { definePackage } from '../../platform/kit/package';

const size = [300, 300] as const;
const middle = { x: 0, y: 110, w: 300, h: 80, align: 'center', pivot: [0.5, 0.5] } as const;

/** Fights write a critical hit with "u" before its number, and anger with "r" after it. */
const CRITICAL = { u: '★' };
const ANGER = { r: ' ♦' };

/** All rise at one speed, or those that begin later would run into the others. */
const rise = (from: number, ms: number) => ({ child: 'label', y: [from, from - 0.12 * ms], ms }) as const;

/** A number that springs up from a fighter, rises and fades. */
function fightLabel<Color extends string>(color: Color, textSize: number, signs = {}) {
  return {
    size,
    opaque: false,
    children: [['label', 'text', { ...middle, size: textSize, color, bold: true, outline: '#2a0d10', signs }]],
    transitions: [
      [
        't0',
        {
          steps: [
            rise(110, 700),
            { child: 'label', scale: [0.5, 1], alpha: [1, 1], ms: 120, ease: 'backOut' },
            { at: 350, child: 'label', alpha: [1, 0], ms: 350 },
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
            rise(140, 1000),
            { child: 'label', scale: [0.5, 1], alpha: [1, 1], ms: 120, ease: 'backOut' },
            { at: 700, child: 'label', alpha: [1, 0], ms: 300 },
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
  CutHpLabelCrit: fightLabel('#ffd23a', 53, CRITICAL),
  CutHpLabelCrit2: fightLabel('#ff5a4a', 53, CRITICAL),
  CutHpLabelSmallSkill: fightLabel('#ffe27a', 46),
  CutHpLabelSmallSkill2: fightLabel('#ff8a6a', 46),
  CutHpLabelSmallSkillCrit: fightLabel('#ffc020', 57, CRITICAL),
  CutHpLabelSmallSkillCrit2: fightLabel('#ff4a3a', 57, CRITICAL),
  CutHpLabelBigSkill: fightLabel('#ffb03a', 62),
  CutHpLabelBigSkill2: fightLabel('#ff6a5a', 62),
  CutHpLabelBigSkillCrit: fightLabel('#ff9a20', 73, CRITICAL),
  CutHpLabelBigSkillCrit2: fightLabel('#ff3a3a', 73, CRITICAL),
  CutHpLabelGodInjure: fightLabel('#e6b8ff', 58),
  CutHpLabelGodInjure2: fightLabel('#d088ff', 58),
  CutHpLabelGodInjureCrit: fightLabel('#f0c8ff', 70, CRITICAL),
  CutHpLabelGodInjureCrit2: fightLabel('#c860ff', 70, CRITICAL),
  MissLabel: fightLabel('#c8d0e8', 36),
  AddHpLabel: fightLabel('#8cff8c', 42),
  KillSp1Label: fightLabel('#8ad8ff', 42, ANGER),
  BuffText: buffText('#ffe27a'),
  BuffText2: buffText('#ff9ac0'),
});

declare module '../../platform/kit/package' {
  interface Packages {
    D3FightFont: typeof D3FightFont;
  }
}
