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
    children: [['label', 'text', { ...middle, size: 20, color, bold: true, outline: '#1c1238' }]],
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
  CutHpLabel: fightLabel('#fff6dc', 36),
  CutHpLabel2: fightLabel('#ff9a8a', 36),
  CutHpLabelCrit: fightLabel('#ffd23a', 46, CRITICAL),
  CutHpLabelCrit2: fightLabel('#ff5a4a', 46, CRITICAL),
  CutHpLabelSmallSkill: fightLabel('#ffe27a', 40),
  CutHpLabelSmallSkill2: fightLabel('#ff8a6a', 40),
  CutHpLabelSmallSkillCrit: fightLabel('#ffc020', 49, CRITICAL),
  CutHpLabelSmallSkillCrit2: fightLabel('#ff4a3a', 49, CRITICAL),
  CutHpLabelBigSkill: fightLabel('#ffb03a', 53),
  CutHpLabelBigSkill2: fightLabel('#ff6a5a', 53),
  CutHpLabelBigSkillCrit: fightLabel('#ff9a20', 63, CRITICAL),
  CutHpLabelBigSkillCrit2: fightLabel('#ff3a3a', 63, CRITICAL),
  CutHpLabelGodInjure: fightLabel('#e6b8ff', 50),
  CutHpLabelGodInjure2: fightLabel('#d088ff', 50),
  CutHpLabelGodInjureCrit: fightLabel('#f0c8ff', 60, CRITICAL),
  CutHpLabelGodInjureCrit2: fightLabel('#c860ff', 60, CRITICAL),
  MissLabel: fightLabel('#c8d0e8', 31),
  AddHpLabel: fightLabel('#8cff8c', 36),
  KillSp1Label: fightLabel('#8ad8ff', 36, ANGER),
  BuffText: buffText('#ffe27a'),
  BuffText2: buffText('#ff9ac0'),
});

declare module '../../platform/kit/package' {
  interface Packages {
    D3FightFont: typeof D3FightFont;
  }
}
