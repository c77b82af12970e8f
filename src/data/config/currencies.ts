import { H5Console } from '../../framework/h5Console';
import { services } from '../../framework/services';
import { GetNumArray } from '../../framework/utils/text';
import type { DataSystem } from '../dataSystem';

/** Where the client reads what the player has of each currency. Currencies are items with ids of 0 and below. */
const AMOUNTS: Readonly<Record<number, (data: DataSystem) => number | bigint | undefined>> = {
  0: () => 0,
  [-1]: data => data.CharactorInfo?.gold,
  [-2]: data => data.CharactorInfo?.diamond,
  [-4]: data => data.CharactorInfo?.exp,
  [-5]: data => data.CharactorAllInfo?.wraithStone,
  [-6]: data => data.CharactorAllInfo?.honour,
  [-7]: data => data.CharactorAllInfo?.exploit,
  [-8]: data => data.CharactorAllInfo?.abyssHeart,
  [-9]: data => data.CharactorAllInfo?.contribution,
  [-10]: data => data.GuildData.mGuildData?.simpleInfo?.guildMoney,
  [-11]: data => data.CharactorAllInfo?.godheadDebris,
  [-12]: data => data.CharactorAllInfo?.crystal,
  [-13]: data => data.PlayerNewActiveLevelDataNode.getData(),
  [-17]: data => data.SociData.m_fpPoint,
  [-18]: data => data.DevilNode.devilCoin,
  [-20]: data => data.GodExpeditionDataNode.godExpeditionReel,
  [-22]: data => data.CharactorAllInfo?.elementalCrystal,
  [-23]: data => data.CharactorAllInfo?.treasureScores,
  [-26]: data => data.CharactorAllInfo?.seal,
  [-27]: data => data.CharactorAllInfo?.godhood,
  [-30]: data => data.CharactorAllInfo?.force,
  // Three names of the same torches.
  [-32]: data => data.AbyssNode.TorchCnt,
  [-33]: data => data.AbyssNode.TorchCnt,
  [-35]: data => data.AbyssNode.TorchCnt,
  [-41]: data => data.SacrificeData.getData().getSacrificeNum(),
  [-300]: data => serverTargetPoints(data, -300),
  [-301]: data => serverTargetPoints(data, -301),
  [-302]: data => serverTargetPoints(data, -302),
  [-500]: data => data.InnerActivity.getData().getSpurt(),
  [-501]: data => data.InnerActivity.getData().getBounty(),
  [-502]: data => data.InnerActivity.getData().getPassion(),
  [-9999]: data => data.crossArenaNode.Score,
};

export function currencyAmount(id: number): number {
  const { data } = services;
  if (id in AMOUNTS) return Number(AMOUNTS[id](data) ?? 0);
  const count = data.CharactorNode.getItemCount(id);
  if (count === undefined || count === null) H5Console.log(`需要在此添加货币${id}的数量！`);
  return Number(count ?? 0);
}

/** The mission of the server-target activity that counts this currency knows the amount. */
function serverTargetPoints({ ActivityNode }: DataSystem, id: number): number {
  const activity = ActivityNode.ServerTargetTaskMergeId;
  const missions = activity ? ActivityNode.GetActivityInfoByID(activity)?.missions : undefined;
  for (const { widgets } of missions ?? []) {
    const paramsOf = (place: number) => widgets.find(widget => widget.ctrlIndex === place)?.params ?? [];
    if (GetNumArray(paramsOf(1)[0])[1] === id) return Number(paramsOf(2)[1]) || 0;
  }
  return 0;
}
