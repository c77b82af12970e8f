import type { DataSystem } from '../../../data/dataSystem';
import { services } from '../../../framework/services';
import type { SignalBase } from '../../../framework/signal';

// What hosted pages work on, and which changes of the player's data redraw them.

const infos: Readonly<Record<number, (data: DataSystem, tab: number) => unknown>> = {
  2: (data, tab) => (tab === 0 ? data.tanbaoData : data.ShopNode)?.getData(),
  3: data => data.BagPack,
  4: data => data.ShopNode?.getData(),
  8: (data, tab) => (tab === 1 ? data.VipData : null),
  9: data => data.SociInfoData,
  11: data => data.SetInfoData,
  15: () => null,
  22: data => data.GuildData,
  38: () => null,
};

/** The record that the hosted page gets: most often the player's own. */
export function getInfo(pageType: number, tab: number): unknown {
  const { data } = services;
  return pageType in infos ? infos[pageType](data, tab) : data.CharactorInfo;
}

/** A change signal, by its name in the player's data. */
export type ChangeName = {
  [Name in keyof DataSystem]: NonNullable<DataSystem[Name]> extends SignalBase<infer _> ? Name : never;
}[keyof DataSystem];

const changes: Readonly<Record<number, readonly ChangeName[]>> = {
  2: ['onChangeShop'],
  3: ['onChangeBagPack'],
  4: ['onChangeShop', 'onChangeDailyCopy'],
  8: ['onChangeRecharge', 'onChangeVip', 'onChangeBagPack'],
  9: ['onChangeSoci', 'onChangeMail'],
  11: ['onChangeSet', 'onChangeVip'],
  14: ['onChangeShop', 'onChangeJiTan'],
  16: ['onChangeRecharge', 'onChangeVip', 'onChangeBagPack'],
  19: ['onExpedition'],
  22: ['onGuild', 'onChangBoss', 'onChangeShop'],
  23: ['onChangeDailyCopy'],
  24: ['onChangBoss'],
  37: ['onChangeShop'],
};

export const changesOf = (pageType: number): readonly ChangeName[] => changes[pageType] ?? [];
