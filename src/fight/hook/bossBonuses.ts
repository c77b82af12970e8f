import { D3Cfg } from '../../d3/core/d3Cfg';
import type { Stage } from '../../data/config/campaignTables';
import { WArray } from '../../framework/gamelib/wArray';
import { H5Console } from '../../framework/h5Console';
import { services } from '../../framework/services';
import { GetNumArray, numberPairs } from '../../framework/utils/text';
import { SglDropMsgInfo } from '../../protocol/itemRecords';
import type { Player3D } from '../fighter/player3D';
import { handleNormalAddAttr } from '../rules/util/attributeBonus';
import type { BossBuild } from './hookCampaign';

// What a stage adds to its boss fight: to the gods, to the bosses, and to the ground.

const PILES = 16;
const EVERY_BOSS = 0;

/** Some stages name the anger with which each god begins; those whom the list doesn't reach keep theirs. */
export function giveStartingAnger(gods: readonly Player3D[], stage: Stage) {
  const angers = numberPairs(D3Cfg.getOriginAnger(stage)).flat().filter(Number.isFinite);
  for (const [index, god] of gods.entries()) {
    if (!angers.length) god.anger.setSp(god.fightDataGetter?.getInitAngle() ?? 0);
    else if (index < angers.length) god.anger.setSp(angers[index]);
  }
}

/** A player who has been stuck on a stage for so many minutes gets help. */
export function giveStuckBonus(
  gods: readonly Player3D[],
  build: BossBuild,
  minutes: number,
  { level, vipLv }: Record<'level' | 'vipLv', number> = services.data.CharactorInfo,
) {
  if (!build.q_stopTime) {
    H5Console.log(`The stage ${build.q_id} has no bonus for those who are stuck`);
    return;
  }
  const thresholds = GetNumArray(level > build.q_level ? build.q_levelTime : build.q_stopTime);
  if (thresholds.length < 2) {
    H5Console.log(`The stage ${build.q_id} must name two times for those who are stuck`);
    return;
  }
  const threshold = thresholds[vipLv > 0 ? 1 : 0];
  if (!threshold || minutes < threshold) {
    H5Console.log(`${minutes} minutes on a stage are within the normal range`);
    return;
  }
  H5Console.log(`After ${minutes} minutes on a stage the gods get a bonus`);
  for (const [attribute, value] of numberPairs(D3Cfg.getHookAttrAdd())) {
    for (const god of gods) handleNormalAddAttr(god, attribute, value);
  }
}

export function teachBosses(bosses: readonly Player3D[], build: BossBuild | undefined) {
  if (!build?.q_skillid) H5Console.log('The boss has no extra skill');
  for (const [key, skillId] of numberPairs(build?.q_skillid)) {
    for (const boss of bosses) {
      if (key !== EVERY_BOSS && key !== boss.identity.getMonsterCfg()?.q_addgod) continue;
      boss.getCPU()?.learnPassiveSkill(skillId, true);
      H5Console.log(`${boss.getDebugName()} learns the skill ${skillId}`);
    }
  }
}

/** Halves the drops until they make a fine heap, or can't be halved any more. */
export function splitIntoPiles(drops: readonly SglDropMsgInfo[]): SglDropMsgInfo[] {
  const piles = drops.map(({ modelId, num }) => new SglDropMsgInfo({ modelId, num }));
  while (piles.length < PILES && piles.some(({ num }) => num > 1)) {
    for (const pile of [...piles]) {
      if (pile.num <= 1 || piles.length >= PILES) continue;
      const num = Math.floor(pile.num / 2);
      pile.num -= num;
      piles.push(new SglDropMsgInfo({ modelId: pile.modelId, num }));
    }
  }
  return WArray.randomArray(piles);
}
