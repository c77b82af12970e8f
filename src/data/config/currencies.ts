import { hasTold } from '../../core/orders';
import { H5Console } from '../../framework/h5Console';
import type { MessageClass } from '../../framework/msgDispatcher';
import { services } from '../../framework/services';
import { GetNumArray } from '../../framework/utils/text';
import { ResTicketInfoMsg } from '../../protocol/devilBefall';
import { ResLoginAllValueItemsMsg } from '../../protocol/items';
import { ResGetFpCntMsg } from '../../protocol/relations';
import type { DataSystem } from '../dataSystem';
import { InnerActivityId } from '../nodes/activities/innerActivityInfo';
import type { PlayerFields } from '../nodes/player/recordChanges';
import { counted } from './askedMeans';

export const GOLD = -1;
export const DIAMONDS = -2;
/** What the player grows by. */
export const EXPERIENCE = -4;
/** What gods grow by. */
export const CRYSTAL = -12;
/** Friends give them to each other. */
export const FRIENDSHIP = -17;
/** What the missions of heroes cost. */
export const EXPEDITION_SCROLLS = -20;

/** The field of the player's records that holds each currency. Currencies are items with ids of 0 and below. */
export const CURRENCY_FIELDS: Readonly<Record<number, keyof PlayerFields>> = {
  [GOLD]: 'gold',
  [DIAMONDS]: 'diamond',
  [EXPERIENCE]: 'exp',
  [-5]: 'wraithStone',
  [-6]: 'honour',
  [-7]: 'exploit',
  [-8]: 'abyssHeart',
  [-9]: 'contribution',
  [-11]: 'godheadDebris',
  [CRYSTAL]: 'crystal',
  [-22]: 'elementalCrystal',
  [-23]: 'treasureScores',
  [-26]: 'seal',
  [-27]: 'godhood',
  [-30]: 'force',
};

/** Where those are counted that have no field. Nothing means that the server hasn't told yet. */
const AMOUNTS: Readonly<Record<number, (data: DataSystem) => number | bigint | undefined>> = {
  0: () => 0,
  [-10]: data => data.GuildData.mGuildData?.simpleInfo?.guildMoney ?? 0,
  [-13]: data => data.PlayerNewActiveLevelDataNode.getData(),
  [FRIENDSHIP]: data => data.SociData.m_fpPoint,
  [-18]: data => data.DevilNode.devilCoin,
  [-19]: data => data.DevilNode.getTicketCount(),
  [EXPEDITION_SCROLLS]: data => data.GodExpeditionDataNode.godExpeditionReel,
  // Three names of the same torches.
  [-32]: data => data.AbyssNode.TorchCnt,
  [-33]: data => data.AbyssNode.TorchCnt,
  [-35]: data => data.AbyssNode.TorchCnt,
  [-41]: data => data.SacrificeData.getData().info?.spiritNum,
  [-300]: data => serverTargetPoints(data, -300),
  [-301]: data => serverTargetPoints(data, -301),
  [-302]: data => serverTargetPoints(data, -302),
  [-500]: data => data.InnerActivity.getData().getActivityInfo(InnerActivityId.sprint)?.points,
  [-501]: data => data.InnerActivity.getData().getActivityInfo(InnerActivityId.bounty)?.points,
  [-502]: data => data.InnerActivity.getData().getActivityInfo(InnerActivityId.passion)?.points,
  [-9999]: data => data.crossArenaNode.Score,
};

/** What tells those that begin with 0. All others without a field come in one list, which leaves out what he has none of. */
const TOLD_BY: Readonly<Record<number, MessageClass>> = {
  [FRIENDSHIP]: ResGetFpCntMsg,
  [-18]: ResLoginAllValueItemsMsg,
  [-19]: ResTicketInfoMsg,
  [EXPEDITION_SCROLLS]: ResLoginAllValueItemsMsg,
};

/** Whether the server has told the amount. Some are told only to whoever asks. */
export function isAmountTold(id: number): boolean {
  if (id > 0 || id in CURRENCY_FIELDS) return true;
  if (id in AMOUNTS && !(id in TOLD_BY)) return AMOUNTS[id](services.data) !== undefined;
  return hasTold(TOLD_BY[id] ?? ResLoginAllValueItemsMsg);
}

export const currencyAmount = (id: number): number => counted(amountOf, id);

function amountOf(id: number): number {
  const { data } = services;
  const field = CURRENCY_FIELDS[id];
  if (field) return Number(held(data.CharactorInfo, field) ?? held(data.CharactorAllInfo, field) ?? 0);
  if (id in AMOUNTS) return Number(AMOUNTS[id](data) ?? 0);
  const count = data.CharactorNode.getItemCount(id);
  if (count === undefined || count === null) H5Console.log(`需要在此添加货币${id}的数量！`);
  return Number(count ?? 0);
}

/** Some stand in the short record only, some in the full one. */
const held = (record: PlayerFields | undefined, field: keyof PlayerFields) => record?.[field];

/** The mission of the server-target activity that counts this currency knows the amount. */
function serverTargetPoints({ ActivityNode }: DataSystem, id: number): number | undefined {
  const activity = ActivityNode.ServerTargetTaskMergeId;
  const missions = activity ? ActivityNode.GetActivityInfoByID(activity)?.missions : undefined;
  if (!missions) return undefined;
  for (const { widgets } of missions) {
    const paramsOf = (place: number) => widgets.find(widget => widget.ctrlIndex === place)?.params ?? [];
    if (GetNumArray(paramsOf(1)[0])[1] === id) return Number(paramsOf(2)[1]) || 0;
  }
  return 0;
}
