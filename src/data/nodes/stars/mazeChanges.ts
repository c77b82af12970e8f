/*
 * Pairs message classes of the star maze with the update that each makes to a `StarCopyInfo`. The
 * table only describes: whoever walks it has to match a message to its class and pass both the
 * stage's info and the message.
 */
import * as wire from '../../../protocol/starsMaze';
import type { MessageClass } from '../../../protocol/wire';
import type { StarCopyInfo } from './starCopyInfo';

// What each message of the server changes in the stage of the star maze in which the player walks.

/** The `oper` of a change. */
export const Change = { removed: 0, added: 1 } as const;

/**
 * `never` lets functions for different messages share one list; a caller has to cast the message.
 */
type MazeChange = readonly [MessageClass, (info: StarCopyInfo, message: never) => unknown];
/**
 * Ties the parameter of `apply` to the class beside it, which the tuple type alone can't do.
 * Without `apply` the message is listed but changes nothing in the info.
 */
const change = <C extends MessageClass>(
  type: C,
  apply: (info: StarCopyInfo, message: InstanceType<C>) => unknown = () => {},
): MazeChange => [type, apply];

/**
 * Where `oper` is read, whatever isn't `added` counts as a removal: 0 for a buff leads to
 * `removeBuffs`.
 */
export const mazeChanges: readonly MazeChange[] = [
  change(wire.ResStarsMazeProcessEventMsg),
  change(wire.ResStarsMazeUsePropsMsg),
  change(wire.ResStarsMazeGetBossRewardMsg, (info, { bossReward }) => info.updateBossReward(bossReward)),
  change(wire.ResStarsMazeGodAbilitysChangeMsg, (info, { godAbilitys }) =>
    info.updateGodAbility(godAbilitys),
  ),
  change(wire.ResStarsMazeMonAbilitysChangeMsg, (info, { monAbilitys }) =>
    info.updateMonsterAbility(monAbilitys),
  ),
  change(wire.ResStarsMazeExInfoChangeMsg, (info, { exInfo }) => info.updateExInfo(exInfo, true)),
  change(wire.ResStarsMazeBuffChangeMsg, (info, { oper, buffIds }) =>
    oper === Change.added ? info.addBuffs(buffIds, true) : info.removeBuffs(buffIds),
  ),
  change(wire.ResStarsMazeEventStateChangeMsg, (info, { nodeId, events }) =>
    info.updateNodeEvent(nodeId, events),
  ),
  change(wire.ResStarsMazeEventChangeMsg, (info, { nodeId, oper, events }) =>
    oper === Change.added ? info.updateNodeEvent(nodeId, events) : info.deletEvent(nodeId, events),
  ),
  change(wire.ResStarsMazePassInfoChangeMsg, (info, { passCondition }) =>
    info.updateCondition(passCondition),
  ),
  change(wire.ResStarsMazeNegativeStatesChangeMsg, (info, { stageId, oper, negativeEventKeys }) =>
    info.updateNegative(stageId, negativeEventKeys, oper === Change.added, true),
  ),
  change(wire.ResStarsMazeGodInfoMsg, (info, { godAbilityInfos }) =>
    info.updateGodAttribute(godAbilityInfos),
  ),
];
