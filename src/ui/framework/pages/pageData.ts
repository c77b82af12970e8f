import { services } from '../../../framework/services';

// What hosted pages work on, and which changes of the player's data redraw them.

const usual = 'CharactorInfo';
const byPage: Readonly<Record<number, string | null>> = {
  3: 'BagPack',
  9: 'SociInfoData',
  11: 'SetInfoData',
  15: null,
  22: 'GuildData',
  38: null,
};
const signals: Readonly<Record<number, readonly string[]>> = {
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

/** The record that the hosted page gets. */
export function getInfo(pageType: number, tab: number): unknown {
  const data = services.data as unknown as Record<string, unknown>;
  const nodeData = (name: string) => (data[name] as { getData?(): unknown } | undefined)?.getData?.();
  if (pageType === 4) return nodeData('ShopNode');
  if (pageType === 2) return nodeData(tab === 0 ? 'tanbaoData' : 'ShopNode');
  if (pageType === 8) return tab === 1 ? data.VipData : null;
  const name = pageType in byPage ? byPage[pageType] : usual;
  return name ? data[name] : null;
}

export const changesOf = (pageType: number): readonly string[] => signals[pageType] ?? [];
