import { GameConfig } from '../../core/gameConfig';
import { cfg } from '../../framework/cfg';
import { H5Console } from '../../framework/h5Console';
import { services } from '../../framework/services';
import { GetNumArray, numberPairs, toNumber } from '../../framework/utils/text';
import { type Id, table, txt } from './table';

/** Keys are numbers, except 0 and what is none: those stay texts, and no lookup by number finds them. */
const mixed = { key: (inSheet: string): number | string => Number(inSheet) || inSheet };

/** Values of the whole game by seven-digit numbers: limits, prices, lists of ids. */
export const q_globalcfg = table('q_globalcfg', { q_id: txt, q_val: txt }, mixed);
export const q_typename = table('q_typename', { q_id: txt, q_value: txt }, mixed);
export const q_color_type = table('q_color_type', { q_id: txt, q_color_name: txt }, mixed);

/** The value that holds "shortest,longest" for role names. */
const NAME_LENGTHS: Readonly<Record<string, number>> = {
  idn: 1018004,
  en: 1018005,
  ko: 1018006,
  vn: 1018007,
  th: 1018008,
  ru: 1018009,
  de: 1018010,
  fr: 1018011,
  pl: 1018012,
  cs: 1018013,
  it: 1018014,
};
const NAME_LENGTH_TW = 1018003;
const NAME_LENGTH_OTHER = 1018002;
/** Where the table lacks a language. */
const USUAL_NAME_LENGTH = [4, 14] as const;

const PAY_LIMITS = [1020001, 1020002, 1020003, 1020004];
const LIMIT_ICONS = 1060001;
const CHAPTER_GUIDE = 1001402;
const RECHARGE_BUTTON_CD = 1340001;

export interface PayLimit {
  Age: number;
  /** Hundredths of a currency unit. */
  limitWeek: number;
  limitMonth: number;
}
const NO_LIMIT: PayLimit = {
  Age: Number.MAX_VALUE,
  limitWeek: Number.MAX_VALUE,
  limitMonth: Number.MAX_VALUE,
};

export class GlobalProto {
  static readonly Instance = new GlobalProto();

  readonly get_q_typename = (key: number | string) => q_typename.get(key)?.q_value;

  getValueByNumber(id: Id): number {
    return toNumber(q_globalcfg.find(id)?.q_val);
  }

  getColorName(id: Id): string {
    const color = q_color_type.find(id);
    if (!color) H5Console.error(`获取颜色名 不存在id = ${id}`);
    return color?.q_color_name ?? '';
  }

  /** What a player of this age may spend. */
  _getPayLimitArr(age: number): PayLimit {
    return payLimits().find(limit => age < limit.Age) ?? NO_LIMIT;
  }

  /** In characters. */
  get minCharLen(): number {
    return nameLength()[0];
  }
  get maxCharLen(): number {
    return nameLength()[1];
  }

  get limitIcons(): readonly number[][] {
    return limitIcons();
  }
  get longestTime(): number {
    return Math.max(0, ...limitIcons().map(icon => icon[2]));
  }

  /** The cool-down of the recharge button in seconds. */
  get rechargeButtonCd(): number {
    return this.getValueByNumber(RECHARGE_BUTTON_CD);
  }

  /** Whether the player is between the two stages of a pair, where the chapter guide shows. */
  isShowChapterGuide(): boolean {
    const stages = q_globalcfg.find(CHAPTER_GUIDE)?.q_val;
    const stage = services.data.getExpeditonData()?.nStageId;
    if (services.isGuiding() || !stages || stage === undefined) return false;
    return numberPairs(stages).some(([a, b]) => Math.min(a, b) < stage && stage < Math.max(a, b));
  }

  /** Whether the player has reached the level that a value names. */
  isRpLevel(id: Id): boolean {
    const value = q_globalcfg.find(id);
    return !value || (services.data.CharactorAllInfo?.level ?? 0) >= toNumber(value.q_val);
  }

  /** The level that a player needs to write to a chat channel. */
  chatLvlLimit(channel: number): number {
    const strict = String(cfg.chatLimitChannel) === '1';
    const values: Record<number, number> = {
      0: strict ? 1034001 : 1002101,
      1: 1002107,
      2: strict ? 1034002 : 1002104,
      3: 1002102,
      4: 1002110,
      100: strict ? 1034001 : 1002101,
    };
    return channel in values ? this.getValueByNumber(values[channel]) : 0;
  }
}

const nameLength = q_globalcfg.derive(() => {
  const id = GameConfig.IS_TW ? NAME_LENGTH_TW : (NAME_LENGTHS[cfg.language ?? ''] ?? NAME_LENGTH_OTHER);
  const [shortest, longest] = GetNumArray(q_globalcfg.find(id)?.q_val);
  if (longest) return [shortest, longest] as const;
  H5Console.error(`No length of role names: global value ${id}`);
  return USUAL_NAME_LENGTH;
});

const payLimits = q_globalcfg.derive(() =>
  PAY_LIMITS.flatMap(id => q_globalcfg.find(id) ?? [])
    .map(({ q_val }) => {
      const [, age = 0, week = 0, month = 0] = GetNumArray(q_val);
      return { Age: age, limitWeek: 100 * week, limitMonth: 100 * month };
    })
    .sort((a, b) => a.Age - b.Age),
);

const limitIcons = q_globalcfg.derive(() =>
  numberPairs(q_globalcfg.find(LIMIT_ICONS)?.q_val).filter(icon => icon.length >= 3),
);
