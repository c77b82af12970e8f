/*
 * Keeps the model's data on the player's gods in step with the server: a message is written into
 * the model and then announced as an event. Plain updates share one helper, while the reply to a
 * revival or healing is handled apart, because it can fail and its event carries the changed
 * entries. The model is fetched through a callback for each message, so no handler holds on to an
 * earlier one.
 */
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import * as wire from '../../../protocol/campWar';
import { CampSetting } from '../../config/campWar/campArenaProtoMgr';
import type { CampArenaModel } from './campArenaModel';
import { CampEvents as Events } from './campEvents';
import { ReviveGod } from './campRecords';
import { CampUtil } from './campUtil';

// The player's gods in the camp war: where they stand, their wounds and their energy.

export const Team = { attack: 1, defence: 2 } as const;
export const OPERATIONS = { revive: 1, heal: 2 } as const;
export type Operation = keyof typeof OPERATIONS;

export const reviveRequest = (operation: Operation, godIds: bigint[], team: number) =>
  new wire.ReqCrossSvsReviveMsg({ godIds, team, operType: OPERATIONS[operation] });

const hub = MsgDispatcher.Instance;

export function followGods(node: object, model: () => CampArenaModel): void {
  const follow = <M extends object>(
    type: new () => M,
    event: string,
    take: (message: M, data: CampArenaModel) => void,
  ) => {
    // The model is written before the event is sent, so a listener that reads it at once finds the
    // new values. The event itself carries only the node.
    const handle = (message: M) => {
      take(message, model());
      hub.sendEvent(event, node);
    };
    hub.addNetListen(node, handle, type);
  };

  follow(wire.ResCrossSvsMyDefendTroopMsg, Events.MSG_UPDATE_MY_TEAMS, ({ troops }, data) => {
    data.allEncampTeams = troops;
  });
  follow(wire.ResCrossSvsGetAttackAttributesMsg, Events.MSG_ATK_TEAM_HP_CHANGE, ({ abilitys }, data) => {
    data.atkTeamInfo = abilitys;
  });
  // Gods named in the message replace their old rows and move to the end; the rest keep theirs.
  // With rows 1, 2, 3 and a change to 2, the list becomes 1, 3, 2.
  follow(wire.ResCrossSvsChangeAttackAttributesMsg, Events.MSG_ATK_TEAM_HP_CHANGE, ({ abilitys }, data) => {
    const unchanged = data.atkTeamInfo.filter(({ id }) => !abilitys.some(changed => changed.id === id));
    data.atkTeamInfo = [...unchanged, ...abilitys];
  });
  follow(wire.ResCrossSvsGetDefendAttributesMsg, Events.MSG_DEF_TEAM_HP_CHANGE, ({ abilitys }, data) => {
    data.defTeamInfo = abilitys;
  });

  follow(wire.ResCrossSvsReviveGodListMsg, Events.MSG_WANT_REVIVE_GODS, (lists, data) => {
    data.reviveAtkGods = entriesOf(lists.attackGodList, lists.attackGodsReliveCnt);
    data.reviveDefGods = entriesOf(lists.defenseGodList, lists.defenseGodsReliveCnt);
  });
  follow(wire.ResCrossSvsResetReviveCntMsg, Events.MSG_UPDATE_RESET_REVIVEN_CNT, ({ godIds }, data) => {
    for (const god of [...data.reviveAtkGods, ...data.reviveDefGods])
      if (godIds.includes(god.id)) god.cnt = 0;
  });
  hub.addNetListen(node, reply => onResReviveGod(reply, model(), node), wire.ResCrossSvsReviveMsg);

  const takeEnergy = (told: readonly wire.CrossSvsGodPhysical[], { godsEnergy }: CampArenaModel) => {
    for (const { godId, physical } of told) godsEnergy.set(godId, physical);
  };
  // This is the full list, so the map is emptied first; otherwise gods no longer named would keep
  // their old energy. The update message below merges into the map instead.
  follow(wire.ResCrossSvsGetGodPhysicalMsg, Events.MSG_UPDATE_BUY_PHYSICAL, ({ godPhysicalInfos }, data) => {
    data.godsEnergy.clear();
    takeEnergy(godPhysicalInfos, data);
  });
  follow(wire.ResCrossSvsUpdateGodPhysicalMsg, Events.MSG_UPDATE_BUY_PHYSICAL, ({ godPhysicalInfos }, data) =>
    takeEnergy(godPhysicalInfos, data),
  );
  follow(wire.ResCrossSvsGetGodPhysicalCntMsg, Events.MSG_UPDATE_BUY_PHYSICAL, ({ leftCnt }, data) => {
    data.leftPhysicalCnt = leftCnt;
  });
}

/**
 * Gods and counts come as separate lists and are joined by id. A god without a count starts at 0.
 */
const entriesOf = (gods: readonly wire.CrossSvsGodInfo[], counts: readonly wire.CrossSvsGodReliveCnt[]) =>
  gods.map(god => new ReviveGod(god, counts.find(({ godId }) => godId === god.godId)?.reliveCnt ?? 0));

function onResReviveGod(reply: wire.ResCrossSvsReviveMsg, data: CampArenaModel, node: object): void {
  // A code other than 0 leaves the model as it was and sends no event.
  if (reply.code !== 0) return;
  const hp = CampUtil.setting(CampSetting.revivedHp);
  const isRevival = reply.operType === OPERATIONS.revive;
  // A god may stand in both lists, with other wounds in each.
  const listed = reply.team === Team.defence ? data.reviveDefGods : data.reviveAtkGods;
  // Gathers the entries that the event will carry. A god missing from the chosen list still has
  // its row in atkTeamInfo handled, but adds no entry: if the reply names 7 and 9 and only 7 is
  // listed, the event carries one.
  const changed = reply.godsReliveCnt.flatMap(({ godId, reliveCnt }) => {
    const attacker = data.atkTeamInfo.findIndex(({ id }) => id === godId);
    if (isRevival && attacker >= 0) data.atkTeamInfo.splice(attacker, 1);
    if (!isRevival) for (const god of data.atkTeamInfo) if (god.id === godId) god.hp = hp;
    const entry = listed.find(({ id }) => id === godId);
    if (!entry) return [];
    entry.cnt = reliveCnt;
    entry.info.hp = hp;
    return entry;
  });
  hub.sendEvent(isRevival ? Events.MSG_RELIFE_GOD : Events.MSG_RECOVER_GOD, node, reply.team, changed);
}
