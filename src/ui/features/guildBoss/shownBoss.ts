/*
 * Builds what the page shows of either boss from the config tables. Each function finds its own
 * row, level and drops, and describe adds the monster, its look and its skills. Lookups that find
 * nothing fall back to 0, an empty text or an empty list, so the page can draw before the boss is
 * known.
 */
import { DropOutManager } from '../../../data/config/copies/dropOutManager';
import { CopyAllProtoManager, monstersOf } from '../../../data/config/copyAllProtoManager';
import { q_god } from '../../../data/config/godTables';
import { q_guildboss, q_guildboss_lv } from '../../../data/config/guild/guildBossProtoMgr';
import { q_lvattr_base, q_monster_model } from '../../../data/config/monsterTables';
import { q_guild_zone } from '../../../data/config/zoneTables';
import { GUILD_BOSS_ZONE } from '../../../data/nodes/copies/copyBossNode';
import { services } from '../../../framework/services';
import { GetNumArray, numberPairs } from '../../../framework/utils/text';
import { SkillInfo } from '../../../protocol/godRecords';
import { SortItems } from '../../framework/utils/rewards';

/** What the tables say of a boss on the guild's page. Rows that are missing leave it empty. */
export interface ShownBoss {
  monsterId: number;
  name: string;
  level: number;
  look: { scale: number; offsetY: number; angle_y: number };
  godId: number;
  skills: SkillInfo[];
  /** As [item, count]. */
  dropIds: number[][];
}

/**
 * The rows of both boss tables have these three columns, so describe can take either.
 */
type Look = { q_scale: number; q_offsetY: number; q_angleY: number };

export function seasonBoss(): ShownBoss {
  const { bossId, bossLevel } = services.data.GuildBossNode;
  const row = q_guildboss.find(bossId);
  const dropIds = numberPairs(q_guildboss_lv.find(bossLevel)?.q_kill_reward);
  return { ...describe(row?.q_boss_id ?? 0, bossLevel, row), dropIds };
}

export function copyBoss(): ShownBoss {
  const zones = CopyAllProtoManager.Instance;
  const row = q_guild_zone.find(GUILD_BOSS_ZONE);
  // The first number is the monster group, the second the level; each is 0 if the text has none.
  const [group = 0, level = 0] = GetNumArray(row?.q_boss ?? '');
  const items = (zones.getGuildBossRewardsByCopyType(GUILD_BOSS_ZONE) ?? []).flatMap(reward =>
    getDropsById(reward.q_rank_reward),
  );
  // Several rewards may drop the same item, so the ids pass through a Set and are sorted once. The
  // count is 0 because only the kinds of item are gathered here.
  return {
    ...describe(group, level, row, row?.q_name),
    dropIds: SortItems([...new Set(items)]).map(id => [id, 0]),
  };
}

const getDropsById = (dropId: number) => DropOutManager.Instance.getDropShow(dropId).map(([id]) => id);

/**
 * A given name wins; an empty one gives way to the monster's own. Only the first monster of the
 * group is described.
 */
function describe(group: number, level: number, look: Look | undefined, name = '') {
  const [monsterId = 0] = monstersOf(group);
  const monster = q_monster_model.find(monsterId);
  const godId = monster?.q_addgod ?? 0;
  const levels = GetNumArray(q_lvattr_base.find(level)?.q_skilllv ?? '');
  // Levels are matched by position before the first skill is cut off. With skills A, B, C and
  // levels 5, 3 the result is B at 3 and C at 1, since an absent or zero level becomes 1; cutting
  // first would give B the level of A.
  const skills = numberPairs(q_god.find(godId)?.q_skillId).map(
    ([mid], i) => new SkillInfo({ mid, level: levels[i] || 1 }),
  );
  return {
    monsterId,
    name: name || (monster?.q_name ?? ''),
    level,
    look: { scale: look?.q_scale ?? 0, offsetY: look?.q_offsetY ?? 0, angle_y: look?.q_angleY ?? 0 },
    godId,
    // the first is his plain attack
    skills: skills.slice(1),
  };
}
