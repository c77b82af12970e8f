/*
 * Leads the player through choosing a troop, fighting an activity's boss and seeing the result.
 * `challengeBoss` forms the troop, and the callbacks nested in it start the fight once entry is
 * granted. The fight's `onFinish` then calls `showResult`, whose dialog leads back to the activity
 * when it is hidden. Since the title doesn't last that long, later steps use only the id and the
 * terms passed in at the start.
 */
import { closeAll } from '../../../../core/dialogs';
import { fights } from '../../../../core/fights';
import { q_mgroup, q_monster_model } from '../../../../data/config/monsterTables';
import { getEnemyByShowRecord } from '../../../../data/enemyInfo';
import { AssistKey } from '../../../../data/nodes/gods/assisGodsDataNode';
import { BossInfo } from '../../../../data/troops/bossInfo';
import { SelectGodPageParam } from '../../../../data/troops/selectGodPageParam';
import { warResult } from '../../../../data/zoneFights/warResult';
import { type Entered, ZoneFight } from '../../../../data/zoneFights/zoneFight';
import type { ActivityBossResult } from '../../../../fight/modes/activityBossFight';
import type { ActivityBossArguments } from '../../../../fight/modes/activityBossFightAdapter';
import { configToList, tMonInfoToMap } from '../../../../fight/zone/monsterTexts';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import type { ResZoneFightSelectorMsg } from '../../../../protocol/troops';
import { ResSglZoneCountDownMsg } from '../../../../protocol/zoneFight';
import { openDialog } from '../../../framework/openDialog';
import { link_Click } from '../../../framework/utils/links';

// The way from the activity's page to its boss and back. The title is gone as soon as the fight begins.

export type BossTerms = Omit<ActivityBossArguments, keyof Entered | 'onFinish'>;

/**
 * One object for the whole module, so successive challenges share whatever it holds.
 */
const road = new ZoneFight();

/** The first monster of the first wave. */
export function bossOf(enemyInfo: string): BossInfo | undefined {
  // Waves are keyed by their number starting at 1, so this is the first one.
  const wave = tMonInfoToMap(enemyInfo).get(1);
  if (!wave) return undefined;
  const [id] = configToList(q_mgroup.find(wave.groupID)?.q_monGroup);
  const monster = q_monster_model.find(id);
  // The name comes from the monster's table but the level from the wave. A monster without a row
  // gives undefined, and callers must allow for that.
  return monster && new BossInfo({ id, name: monster.q_name, level: wave.level });
}

export function challengeBoss(activityId: bigint, selector: ResZoneFightSelectorMsg, terms: BossTerms): void {
  const boss = bossOf(terms.enemyInfo);
  // The order is fixed by the nesting: the troop is formed, entry is granted, then the fight
  // starts. An unknown boss leaves `page` undefined but doesn't stop the challenge.
  road.form(selector, {
    page: boss && SelectGodPageParam.buildBoss(boss),
    onEntered(entered) {
      road.check(AssistKey.mercenary);
      road.clientFight([ResSglZoneCountDownMsg], () => {
        closeAll();
        const onFinish = (result: ActivityBossResult) => showResult(activityId, result);
        // `BossTerms` leaves out the keys of `Entered`, so the second spread has no declared key
        // that would overwrite the first.
        fights.handler?.onActivityBossCopyFight({ ...entered, ...terms, onFinish });
      });
    },
  });
}

function showResult(activityId: bigint, { zoneModelId, injuries, panel, bands, damage }: ActivityBossResult) {
  const enemy = getEnemyByShowRecord(injuries);
  const result = warResult(zoneModelId, panel, injuries, { enemy, rangeParam: bands, injury: damage });
  openDialog(DialogWindowType.WarResultCmd, result, {
    isModal: true,
    others: zoneModelId,
    // The id is all that is needed to go back: activity 42 becomes the link `activity_42`.
    hideHandler: () => link_Click(`activity_${activityId}`),
  });
}
