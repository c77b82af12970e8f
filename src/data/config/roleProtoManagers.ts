import { services } from '../../framework/services';
import { randomNum } from '../../framework/utils/text';
import { clamp } from '../../platform/clamp';
import { num, type Row, table, txt } from './table';

/** What a character has by level; for one class only, by 10000 x class + level. */
export const q_character = table('q_character', {
  q_id: num,
  /** Experience to the next level, 0 or less at the top. */
  q_exp: num,
});

/** How much of his way to the next level a player has behind him, of 1; nothing at a level that the table lacks. */
export function levelProgress({ level, exp }: { level: number; exp: bigint }): number {
  const row = q_character.get(level);
  if (!row) return 0;
  return row.q_exp > 0 ? clamp(Number(exp) / row.q_exp, 0, 1) : 1;
}

export class CharacterProtoManager {
  static readonly Instance = new CharacterProtoManager();

  /** The first argument is the class, which makes no difference. */
  isPlayerMaxLvl(_job: number, level: number): boolean {
    const row = q_character.get(level);
    return !!row && row.q_exp <= 0;
  }
}

/** The classes that a new role may have, by sex: 1 man, 2 woman. */
export const q_job_config = table('q_job_config', {
  q_id: num,
  q_sex: num,
  q_job_type: num,
  q_job: num,
  q_head_icon: txt,
});

export class q_job_config_ProtoManger {
  static readonly Instance = new q_job_config_ProtoManger();

  getAvata(jobType: number, sex: number): number {
    return q_job_config.values().find(row => row.q_job_type === jobType && row.q_sex === sex)?.q_job ?? 1;
  }
}

/** Parts of names that the game suggests. */
export const q_role_name = table('q_role_name', { q_id: num, q_first_name: txt, q_female: txt, q_male: txt });
type NamePart = 'q_first_name' | 'q_female' | 'q_male';

export class RoleNameProtoManager {
  static readonly Instance = new RoleNameProtoManager();

  get randomFirst(): string {
    return anyPart('q_first_name');
  }
  get randomMale(): string {
    return this.randomFirst + anyPart('q_male');
  }
  get randomFemale(): string {
    return this.randomFirst + anyPart('q_female');
  }
}

function anyPart(part: NamePart): string {
  const names = q_role_name.values();
  return names[randomNum(0, names.length - 1)]?.[part] ?? '';
}

/** Portraits and their frames. */
export const q_portrait = table(
  'q_portrait',
  {
    q_id: num,
    /** 1 frame, 2 portrait, 4 cartoon portrait */
    q_type: num,
    q_icon_id: txt,
    q_name: txt,
    q_eff_avatar: txt,
    /** The god, and the skin of it, that brings the portrait; 0 for none. */
    q_get: num,
    q_get_skin: num,
    q_condition: txt,
    q_unlock_descid: num,
  },
  {
    key: inSheet => (Number(inSheet) === PLAIN_FRAME ? 0 : Number(inSheet)),
    each: portrait => {
      if (portrait.q_id === PLAIN_FRAME) portrait.q_id = 0;
    },
  },
);
export type Portrait = Row<typeof q_portrait>;

/** Stands in the table for no frame, which is 0 everywhere else. */
const PLAIN_FRAME = 1000;
const FRAME = 1;
const PORTRAIT = 2;
const CARTOON = 4;

export class SetHeadProtoManager {
  static readonly Instance = new SetHeadProtoManager();

  get HeadArr(): readonly Portrait[] {
    return portraits();
  }
  get HeadBgArr(): readonly Portrait[] {
    return frames();
  }
  get HeadCartoonArr(): readonly Portrait[] {
    return cartoons();
  }

  getArray(kind: number): readonly Portrait[] | undefined {
    return [this.HeadArr, this.HeadBgArr, this.HeadCartoonArr][kind];
  }

  /** The portrait that the player's sex and class bring along. */
  get m_portrait_key(): number {
    const player = services.data.SetInfoData;
    if (player?.sex === 1) return player.job === 1 ? 1001 : 1003;
    return player?.job === 1 ? 1002 : 1004;
  }
  get m_portrait(): Portrait | undefined {
    return q_portrait.get(this.m_portrait_key);
  }

  isCartoonHead(id: number): boolean {
    return q_portrait.get(id)?.q_type === CARTOON;
  }
}

const ofType = (type: number) => q_portrait.derive(all => all.filter(portrait => portrait.q_type === type));
const portraits = ofType(PORTRAIT);
const frames = ofType(FRAME);
const cartoons = ofType(CARTOON);
