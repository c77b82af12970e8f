/** When a passive skill fires, by its `q_condition`. The codes without a line are not in use. */
const MEANINGS: Record<number, string> = {
  0: 'none',
  2: 'hit by a normal attack',
  3: 'hit by a skill',
  5: 'critical hit',
  6: 'hit',
  7: 'about to get a buff',
  8: 'big skill',
  9: 'uses a listed skill',
  10: 'a death',
  11: 'a kill',
  12: 'dodges',
  13: 'the fight begins',
  14: 'is dodged',
  15: 'hit critically',
  16: 'with its skill',
  17: 'before a small skill',
  18: 'heals',
  19: 'kills with a listed skill',
  20: 'its phantom is killed',
  21: 'about to be hurt',
  22: 'about to hurt',
  23: 'at 0 hit points',
  24: 'uses any skill',
  25: 'timed',
  26: 'heals beyond the maximum',
  27: 'about to be hurt by a normal attack',
  28: 'about to hurt with a normal attack',
  29: 'about to be knocked',
  30: 'its pet is born',
  31: 'its big skill begins',
  32: 'about to be hurt by a big skill',
  33: 'about to hurt with its big skill',
  34: 'gave a buff',
  35: 'about to hurt with small skill 1',
  36: 'about to hurt with small skill 2',
  37: 'about to hurt with small skill 3',
  38: 'a teammate is hit critically',
  39: 'the team is hit critically',
  40: 'its pet dies',
  42: 'its target dies',
  43: 'critical hit with a listed skill',
  44: 'a revival in the team',
  45: 'timed, with a cool-down',
  46: 'at once',
  47: 'the team is hurt',
  49: 'every 100 anger',
  50: 'every 1000 anger',
  51: 'every 2000 anger',
  52: 'every 3000 anger',
  53: 'still at 0 hit points',
  60: 'its buff starts',
  63: 'at 0 hit points, also by a dragon',
  64: 'dispels a buff',
  65: 'its big skill hits',
  66: 'every 10 % lost',
  67: 'every 25 % lost',
  68: 'every 40 % lost',
  69: 'a buff is about to hurt',
  70: 'knocks up',
  71: 'its anger is spent',
  72: 'about to gain anger by attacking',
  73: 'every 5 % lost',
  74: 'its buff is about to be dispelled',
  75: 'about to be hurt by small skill 1',
  76: 'about to be hurt by small skill 2',
  77: 'about to be hurt by small skill 3',
  78: 'its phantom goes',
  80: 'got a buff',
  81: 'about to be hurt by a skill',
  82: 'a heal is capped',
  83: 'about to lose hit points',
  85: 'makes a phantom',
  86: 'its shot bounces',
  87: 'the team is about to hurt, on the attacker',
  88: "an enemy's big skill",
  90: 'the team is about to hurt, on the victim',
  91: 'its pet is about to hurt',
  92: 'every 30 % lost',
  93: 'every 50 % lost',
  94: 'its pet is about to hurt with a normal attack',
  95: 'an enemy is knocked up',
  96: 'an enemy is about to die',
  97: 'about to make a phantom',
  98: 'the team is about to be hurt',
  99: "the team's big skill",
  100: 'about to give a buff',
  101: 'somebody is about to be healed',
  102: 'somebody is about to gain anger',
  103: 'about to be taken as a target',
};

/**
 * Bounds both the generated constants and `waitsForTrigger`. A higher code needs this raised, or
 * it gets no constant and never counts as waiting.
 */
const LAST_CODE = 103;
/** Codes whose skill doesn't wait, but applies as it is learned. */
const AT_ONCE: readonly number[] = [0, 1, 4, 41, 46];

/**
 * The type accepts any number after `c_`, so `c_104` compiles although it is undefined at run
 * time.
 */
type Codes = { readonly [name: `c_${number}`]: number };
/**
 * A length of 104 yields the indices 0 to 103. Codes without a meaning, such as 1 or 48, get their
 * constant too.
 */
const codes: Codes = Object.fromEntries(
  Array.from({ length: LAST_CODE + 1 }, (_, code) => [`c_${code}`, code]),
);

/** The condition codes: `c_0` is 0, and so on up to `c_103`. */
export const SkillsConstant: Codes & { getConStr(code: number): string } = {
  ...codes,
  // Code 2 gives 'hit by a normal attack'; code 48 has no line and gives 'condition 48'.
  getConStr: code => MEANINGS[code] ?? `condition ${code}`,
};

/**
 * True for whole numbers from 1 to 103, less code 16 and those that apply at once: 2 waits, while
 * 16, 46, 104, 2.5 and NaN don't. Only the range is tested, not the meanings, so 48 counts as
 * waiting as well. Code 16 has its own test because it isn't among the codes that apply as the
 * skill is learned.
 */
export const waitsForTrigger = (code: number) =>
  Number.isInteger(code) &&
  code > 0 &&
  code <= LAST_CODE &&
  code !== SkillsConstant.c_16 &&
  !AT_ONCE.includes(code);
