/*
 * Opens the details of a god, taking them from the source that fits his origin and the mode. The
 * cases are tried in order and the first match wins, ending with the player's own god. Trial
 * activities and peak mode get their data through a callback, and in peak mode atPeak first merges
 * the answer with the god's own record.
 */
import { getGodSkills } from '../../../data/config/gods/godSkills';
import { TopArenaProtoMgr } from '../../../data/config/peakArena/topArenaProtoMgr';
import { changeGodInfo } from '../../../data/gods/godRecordCopies';
import { godForShow } from '../../../data/nodes/player/godForShow';
import { services } from '../../../framework/services';
import type { GodInfo, GodPictorialInfo } from '../../../protocol/godRecords';
import { PlayerAbilityInfo } from '../../../protocol/roleRecords';
import { ownId } from '../../framework/icons/clicks';
import { openGodDetailDialog, openGodDetailDlg } from '../../framework/utils/heroDialogs';
import type { Opening } from './opening';
import { PEAK_ARENA } from './powers';

/**
 * Goes into both the break count and the skill lookup, so that the skills shown match the breaks
 * shown.
 */
const PEAK_BREAKS = 6;

/** Tells all about a god of the bag, as he would fight in this mode. */
export function showGodDetails(opening: Opening, god: GodPictorialInfo): void {
  const { AdventureData, AssisGodsNode, starCopyNode, ActivitySglNode, GodData } = services.data;
  const { mode, zone } = opening;
  const { godId, modelId } = god;
  // An answer may arrive after the window has closed; it is then dropped instead of opening a
  // dialog.
  const showLate = (details: GodInfo) => opening.isOpen && openGodDetailDlg(details);
  // Outside adventure mode this is simply false, and no lent god is looked up. A lent god takes
  // precedence over his assKey.
  const lent = mode.isAdventure && AdventureData.getTempGod(godId);

  if (lent) openGodDetailDlg(changeGodInfo(lent));
  else if (god.assKey) AssisGodsNode.openAssGodDetailDlg(zone, godId);
  else if (mode.isStarMaze) starCopyNode.openGodDetailDialog(godId);
  else if (mode.isTrialActivity) ActivitySglNode.getData().reqGodInfo(god, showLate);
  else if (mode.isPeak)
    GodData.GetGodAdjustInfo(PEAK_ARENA, godId, ability => ability && showLate(atPeak(god, ability)));
  else openGodDetailDialog({ ownerId: ownId(), godId, modelId });
}

function atPeak(god: GodPictorialInfo, ability: PlayerAbilityInfo): GodInfo {
  const { godId, modelId, starCnt, arms, talents, skinModelId, reincarnateLv } = god;
  const peak = TopArenaProtoMgr.Instance;
  // Stars, arms, skin and reincarnation stay the god's own, while level and slots come from the
  // peak arena and ability and fight power from the answer.
  const details = godForShow(modelId, {
    ...{ godId, starCnt, arms, skinModelId, reincarnateLv },
    breakcnt: PEAK_BREAKS,
    level: peak.godLv,
    abilityInfo: new PlayerAbilityInfo({ ...ability }),
    fightPower: ability.fightPower,
    equips: peak.getEquips(modelId, god.equips),
    skills: getGodSkills(modelId, PEAK_BREAKS, starCnt),
    slots: peak.maxSlots,
  });
  // Replaces whatever talents the built record holds with the god's own.
  return Object.assign(details, { talents });
}
