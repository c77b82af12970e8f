import { MissingEffect } from '../../../d3/res/prefabs';
import { onFightReset } from '../../registry';

export const HUDPoolType = {
  NameText: 'NameText',
  /** Followed by the label's name. */
  FightLabel: 'FightLabel',
  HpBar: 'HpBar',
  DropItemLight: 'DropItemLight',
  DropItemQuad: 'DropItemQuad',
  DropItem3DGold: 'DropItem3DGold',
  DropItem3DExp: 'DropItem3DExp',
  DropItem3DBaoXiang1: 'DropItem3DBaoXiang1',
  DropItem3DBaoXiang2: 'DropItem3DBaoXiang2',
  UIEffect_DropItemLight: 'UIEffect_DropItemLight',
  SceneEffect_Die: 'SceneEffect_Die',
} as const;

const lists = new Map<string, object[]>();
onFightReset(() => lists.clear());

/** Pieces, flat and 3D, that all fights use again. The caller knows what lies under a key. */
export class HUDPool {
  static add(key: string, piece: object) {
    if (piece instanceof MissingEffect) piece.destroy();
    else HUDPool.getList(key).push(piece);
  }

  static has(key: string): boolean {
    return HUDPool.getList(key).length > 0;
  }

  /** The one that was added last. */
  static get<T extends object>(key: string): T | undefined {
    return HUDPool.getList<T>(key).pop();
  }

  static getList<T extends object = object>(key: string): T[] {
    let list = lists.get(key);
    if (!list) lists.set(key, (list = []));
    return list as T[];
  }
}

/** A flat piece waits hidden, where it stood last. */
export function recycleHUDRes(
  key: string,
  piece: { disposed: boolean; visible: boolean } | null | undefined,
) {
  if (!piece || piece.disposed) return;
  piece.visible = false;
  HUDPool.add(key, piece);
}
