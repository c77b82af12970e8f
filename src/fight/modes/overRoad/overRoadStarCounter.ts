/*
 * Picks the conditions of a stage that are marked for the client and judges them against the state
 * of the fight. The packet starts with every condition unfinished; exit then runs through it and
 * sets the results in the same input objects.
 */
import { type TsrCondition, TsrProtoMgr, type TsrStage } from '../../../data/config/voyage/tsrProtoMgr';
import type { BaseFight } from '../../base/baseFight';
import { TEAM_MY } from '../../constants';
import { DEAD_TOO } from '../../field/whoCounts';
import { partsOf } from '../../zone/savedHealth';

export interface OverRoadStarInput {
  config: TsrCondition;
  finish: boolean;
}

export interface OverRoadStarInputPacket {
  inputs: OverRoadStarInput[];
}

const BY_CLIENT = 1;

/**
 * The dead have to be included here, or the test for kind 3 would find no fallen god to count.
 */
const troopOf = (fight: BaseFight) => fight.field.getPlayerManager().getAllTeamPlayer(TEAM_MY, DEAD_TOO);

/** By the condition's kind. The server judges the kinds 4 and 5. */
const isMet: Readonly<Record<number, ((fight: BaseFight, limit: number) => boolean) | undefined>> = {
  // Strictly more than the share is needed, while the other limits are met by equality: a limit of
  // 1 for kind 3 allows one fallen god, but not two.
  1: (fight, share) => partsOf(fight.bars.countHpTeam1Impl(), fight.bars.countHpMaxTeam1Impl()) > share,
  2: (fight, least) => troopOf(fight).filter(god => !god.isDie()).length >= least,
  3: (fight, most) => troopOf(fight).filter(god => god.isDie()).length <= most,
  6: (fight, seconds) => fight.countdown.getRemainTime() >= seconds,
};

/** Decides which stars a won fight has earned, as far as the client does. */
export const OverRoadStarCounter = {
  buildPacket(stage: TsrStage): OverRoadStarInputPacket {
    const conditions = TsrProtoMgr.Instance.conditionsOf(stage).filter(one => one.q_calc_type === BY_CLIENT);
    return { inputs: conditions.map(config => ({ config, finish: false })) };
  },

  exit(fight: BaseFight, stage: TsrStage): OverRoadStarInputPacket {
    const packet = OverRoadStarCounter.buildPacket(stage);
    for (const input of packet.inputs) OverRoadStarCounter.checkOne(fight, input);
    return packet;
  },

  checkOne(fight: BaseFight, input: OverRoadStarInput) {
    // A kind without a test gives undefined, which becomes false, so such a condition counts as
    // not met.
    input.finish = !!isMet[input.config.q_type]?.(fight, input.config.q_param1);
  },
};
