/*
 * Turns a skill's table row and state into the words on screen. It first settles whether the skill
 * is active and which level counts, then whether another level can be had; colours and hints
 * follow from that. An inactive skill gets a grey first text with the breakthrough it needs, and
 * the next level within reach names its star.
 */
import { GodProtoManager } from '../../../data/config/gods/godProtoManager';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import type { q_skill } from '../../../data/config/skillTables';
import type { Row } from '../../../data/config/table';
import type { SkillInfoPanelStruct } from '../../../data/gods/skillInfoPanelStruct';
import { getRarityName } from '../../../data/text/godStars';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML, warpColorStr } from '../../../framework/utils/markup';
import { LvStr, rich } from '../../../framework/utils/text';

const protos = GodProtoManager.Instance;
const { WHITE, GRAY, DEEP_RED } = GlobalConst;
const ACTIVE_TYPE = 2;

/** What is told of a skill. `levels` has a line with tags for each level from 1 on. */
export function skillTexts(row: Row<typeof q_skill>, skill: SkillInfoPanelStruct, descriptionId = 0) {
  const { skillMid, godMid, isBoss } = skill;
  // Any one of these is enough, so a boss's skill is active without a look at breakthroughs.
  const isActive =
    isBoss ||
    protos.isActGodSkill(godMid, skillMid, skill.breachCnt) ||
    row.q_type2 === 1 ||
    skill.reincarnateLv > 0;
  const hasLevels = row.q_lvUpSwicth === 1;
  // An inactive skill, or one without levels, counts as level 1 whatever `skillLvl` says.
  const shownLevel = isActive && hasLevels ? skill.skillLvl : 1;
  const position = protos.getGodSkillPos(godMid, skillMid);
  // A positive `descriptionId` replaces the skill's own id in the search for the words; 0 keeps
  // the skill's own.
  const about = (level: number) =>
    UBB2HTML(
      ModeTextProtoManager.Instance.get_q_skill_desc(descriptionId > 0 ? descriptionId : row.q_id, level),
    );

  const unlocks = warpColorStr(DEEP_RED, lang('106416', protos.getGodBreachLvlBySkillPos(position)));
  const first = isActive ? about(1) : `${warpColorStr(GRAY, rich(about(1)))} ${unlocks}`;

  const nextStar = protos.getGodStarLvlBySkillPos(position, shownLevel + 1);
  const isCapped =
    nextStar < 0 ||
    nextStar > protos.getGodMaxStar(godMid) ||
    protos.isGodSkillMaxLvl(godMid, skillMid, shownLevel);
  const nextLevel = isActive && !isCapped && !isBoss ? (shownLevel === 2 ? 3 : 2) : 0;
  const higher = (level: 2 | 3) => {
    if (!about(level)) return '';
    const isReached = level === 2 ? isCapped || shownLevel === 2 : isCapped && shownLevel >= 3;
    const line = warpColorStr(
      isActive && isReached ? WHITE : GRAY,
      rich(`${LvStr}${level}: ${about(level)}`),
    );
    return level === nextLevel
      ? `${line} ${warpColorStr(DEEP_RED, lang('106417', getRarityName(nextStar)))}`
      : line;
  };

  return {
    name: `${row.q_name} ${isActive ? LvStr + shownLevel : ''}`.trimEnd(),
    type: lang(row.q_type === ACTIVE_TYPE ? '102033' : '102034'),
    levels: hasLevels ? [first, higher(2), higher(3)] : [first],
  };
}
