import type { List } from '../../../platform/kit/list';
import type { View } from '../../../platform/kit/package';
import type { GodInfo } from '../../../protocol/godRecords';
import type { CommonCom } from '../../packages/CommonCom';
import { RewardListRollCtrl } from '../widgets/rewardListRollCtrl';
import { hallowsItemUI, magicWeaponUI, secretWeaponUI, skinIcon } from './gearIcons';
import { godItemUI } from './heroIcon';
import { itemUIType, showItem } from './itemIcon';

type ItemIcon = View<(typeof CommonCom)['components']['ItemIconCom']>;

/**
 * Fills a list with rewards, given as records or as [item, count]. A row that is too long for its place drifts from
 * end to end.
 */
export function rollRewards(
  list: List<ItemIcon>,
  rewards: readonly (GiftReward | readonly number[])[],
): void {
  list.itemRenderer = (index, icon) => {
    const reward = rewards[index];
    showReward(icon, 'num' in reward ? reward : { itemModelId: reward[0], num: reward[1] });
  };
  list.numItems = rewards.length;
  RewardListRollCtrl.Inst.addList(list, list);
}

/** Something that the player has got: an item unless `type` says otherwise. */
export interface GiftReward {
  type?: number;
  itemModelId?: number;
  /** The item of a table's row. */
  q_id?: number;
  num: number | bigint;
  multiple?: number;
  level?: number;
  star?: number;
  skinId?: number;
  fireLv?: number;
  god?: GodInfo;
}

export const RewardKind = {
  hero: 2,
  magicWeapon: 3,
  hallow: 4,
  skin: 5,
  multiplied: 6,
  secretWeapon: 7,
} as const;
const withName = 0;
const withoutName = 1;

/** Whatever the player has got, with its count and without its name. A tap tells about it. */
export function showReward(icon: ItemIcon, reward: GiftReward): void {
  const { type, num, god = null, multiple = 1, level, star, skinId = 0, fireLv } = reward;
  const id = reward.itemModelId ?? reward.q_id ?? null;
  if (type === RewardKind.hero) {
    godItemUI(icon, { modelId: id, level, starCnt: star, skinModelId: skinId, reincarnateLv: fireLv });
    return;
  }
  if (type === RewardKind.magicWeapon) magicWeaponUI(icon, god);
  else if (type === RewardKind.secretWeapon && god) secretWeaponUI(icon, god);
  else if (type === RewardKind.hallow && id !== null) hallowsItemUI(icon, id);
  else if (type === RewardKind.skin && id !== null) skinIcon(icon, id, num);
  else showItem(icon, id, num);
  const isMultiplied = type === RewardKind.multiplied && multiple > 1;
  itemUIType(icon, isMultiplied ? withName : withoutName);
  if (isMultiplied) icon.m_name.html = `x${multiple}`;
}
