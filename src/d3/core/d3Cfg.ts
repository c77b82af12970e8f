import { q_globalcfg } from '../../data/config/globalProto';
import { cfg } from '../../framework/cfg';

interface Stage {
  q_stageId: number;
}

const text = (id: number) => String(q_globalcfg.find(id)?.q_val ?? '');

/** What fights and the screens around them look up of stages, skins and sounds. */
export class D3Cfg {
  /** How long an attempt at a boss of the campaign may take. */
  static getHookLimitTime(): number {
    return Number(text(1000616));
  }

  /** What the idle fight gains in a second. */
  static getHookPerSe(): number {
    return Number(text(1000617));
  }

  /** The rising stones that an hour of the idle fight brings. */
  static getSteppingStone(_stage?: unknown): string {
    return text(1000618);
  }

  static getHookAttrAdd(): string {
    return text(1000619);
  }

  /** Agreed for others: `HookPacks` counts the waves of the road. */
  static getHookWave(): number {
    return 1;
  }

  /** The anger with which the boss fight of a stage begins; "" for most stages. */
  static getOriginAnger(stage: Stage): string {
    for (const entry of text(1000614).split('|')) {
      const [id, anger] = entry.split(',');
      if (id !== '' && Number(id) === Number(stage.q_stageId)) return anger ?? '';
    }
    return '';
  }

  /** The level that a player needs for a stage. */
  static getLimitLv(stage: Stage): number {
    const [id, level] = text(1000615).split(',').map(Number);
    return id === Number(stage.q_stageId) ? level : 1;
  }

  static getChapter(stage: Stage): number {
    return Math.floor(stage.q_stageId / 10000);
  }

  /** "chapter-stage" */
  static getStageName(stage: Stage): string {
    return `${D3Cfg.getChapter(stage)}-${stage.q_stageId % 100}`;
  }

  static getStageIndex(stage: Stage): number {
    return stage.q_stageId;
  }

  static getSkinModelName(skin: { q_modelOut: string; q_modelHigh?: string }, high: boolean): string {
    return (high && skin.q_modelHigh) || skin.q_modelOut;
  }

  /** The god's call in the player's language, or in the first that there is. */
  static getGodUIBigSkillSound(god: { q_showVoice: string }): string {
    const [first, ...others] = god.q_showVoice.split('|');
    const own = others.findLast(entry => entry.split(',')[0] === cfg.language);
    return own?.split(',')[1] ?? first;
  }
}
