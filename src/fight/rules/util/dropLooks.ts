import { D3Const } from '../../../d3/core/d3Const';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';

/** From this quality on, an item drops in the finer chest. */
const FINE_QUALITY = 4;
/** By quality, from 1; the plainest have the common light. */
const LIGHTS = [
  D3Const.UIEffect_DropItemLight,
  'dropItemEffectLv',
  'dropItemEffectLan',
  'dropItemEffectZi',
  'dropItemEffectCheng',
  'dropItemEffectHong',
];

const isExperience = (itemId: number) => itemId === D3Const.itemIDExp || itemId === D3Const.itemIDGodExp;

/** Gold and experience drop as themselves, all else in a chest. */
export const checkDropItemIsSpecialItem = (itemId: number) =>
  itemId === D3Const.itemIDGold || isExperience(itemId);

export function getDropItem3DHUDPoolType(itemId: number) {
  if (itemId === D3Const.itemIDGold) return 'DropItem3DGold';
  if (isExperience(itemId)) return 'DropItem3DExp';
  const quality = ItemProtoManager.Instance.getProto(itemId)?.q_quality ?? 0;
  return quality < FINE_QUALITY ? 'DropItem3DBaoXiang1' : 'DropItem3DBaoXiang2';
}

/** A drop's model is named as its pool. */
export const getDropItem3DResName = (itemId: number): string => getDropItem3DHUDPoolType(itemId);

export const getDropItemLightResName = (quality: number) =>
  LIGHTS[Math.min(quality, LIGHTS.length) - 1] ?? LIGHTS[0];
