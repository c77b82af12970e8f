import * as wire from '../../src/protocol';
import { requestFor } from '../../src/protocol/answers';
import { isAskedFor } from '../../src/protocol/askedFor';
import * as gods from '../../src/protocol/gods';
import * as items from '../../src/protocol/items';
import * as player from '../../src/protocol/player';
import { messageClasses } from '../../src/protocol/register';
import type { MessageClass, WireMessage } from '../../src/protocol/wire';

/*
 * A server owes a request its answer, and no more: what answers a request of its own doesn't come with another answer,
 * nor with a login, as whoever needs it asks. The switch `isStrict`, which is on in tests, withholds what somebody sends
 * all the same, so that no client learns to lean on it. What answers a payment or a setting is free, as nobody can ask
 * for it without paying or changing something.
 */

/** What comes with any answer, and why. */
const NEWS: readonly (readonly [why: string, ...MessageClass[]])[] = [
  [
    'its own request sets something: nothing asks for it',
    wire.ResDragonFightSetMsg,
    wire.ResDungeonBossAbilitysChangeMsg,
    wire.ResSaveEnemyAbilityStarSglMsg,
    wire.ResSglZoneGodsAbilityMsg,
  ],
  ['tells what others do', wire.ResGuildBossInfoMsg],
];

/** What comes with some answers only: the protocol promises it there. */
const PROMISED: readonly (readonly [reply: MessageClass, ...requests: MessageClass[]])[] = [
  [wire.ResCharacterInfosMsg, wire.ReqLoginForPlatformMsg],
  [wire.ResCrossGvgGuildTroopListMsg, wire.ReqCrossGvgSaveTroopMsg],
  [wire.ResGuildSeasonBossDmgRanksMsg, wire.ReqSvrFightSglZoneMsg],
  [wire.ResLegionInfoMsg, wire.ReqLegionRewardMsg],
  [wire.ResLoginSuccessMsg, wire.ReqCreateCharacterMsg],
  [wire.ResPowerMsg, wire.ReqDrawMsg],
  [wire.ResShopInfoMsg, wire.ReqRefreshItemsMsg, wire.ReqRefreshTimesMsg],
  [wire.ResStarSglPanelInfoMsg, wire.ReqGoToStarLvMsg, wire.ReqSvrFightSglZoneMsg],
  [wire.ResWorldBossPanelInfoMsg, wire.ReqBossReviveWorldBossMsg],
];

const news = new Set(NEWS.flatMap(([, ...classes]) => classes.map(({ id }) => id)));
const promised = new Set(
  PROMISED.flatMap(([reply, ...classes]) => classes.map(({ id }) => `${id} ${reply.id}`)),
);

const changes = new Set(
  [items, player, gods].flatMap(file => Object.values<unknown>(file)).flatMap(type => idOf(type) ?? []),
);

/** Whether a message tells what an order has changed of items, money and heroes, and isn't the answer to it. */
export function isChange({ _id: id }: WireMessage, request: number): boolean {
  return changes.has(id) && requestFor(id) !== request && request !== wire.ReqLoadFinishMsg.id;
}

function idOf(type: unknown): number | undefined {
  return messageClasses.find(one => one === type)?.id;
}

/** Whether a strict server leaves the message out of its answer to a request. */
export function isUnasked({ _id: id }: WireMessage, request: number): boolean {
  const own = requestFor(id);
  if (!request || own === request || !isAskedFor(id)) return false;
  return !news.has(id) && !promised.has(`${request} ${id}`);
}
