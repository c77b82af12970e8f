import { ofPlayer } from '../../framework/ofPlayer';
import { services } from '../../framework/services';
import { GOLD } from '../config/currencies';
import { held } from '../config/gods/costs';
import { q_godequip } from '../config/gods/godEquipTables';

const SMELT_TAB = 502;
const SMELT_PAGE = 503;

/**
 * Whether the tabs were shown. Their red points stay out after that: the first one's until the account changes, the
 * other's until the next login, which a lost connection brings too.
 */
export const isOpenPage = ofPlayer({ smelt: false, armCompound: false });

/** Marks the first tab while something can be compounded there. */
export function setSmeltRP(): void {
  const isLit =
    !isOpenPage.smelt &&
    services.data.BagData.getGodEquipList().some(({ itemModelId }) => canCompound(itemModelId));
  services.data.RPData.clientSetRP(SMELT_TAB, isLit ? 1 : 0, SMELT_PAGE);
}

/** Whether the player has the pieces and the gold to make the next of this equipment. */
export function canCompound(itemId: number): boolean {
  const row = q_godequip.find(itemId);
  return !!row?.q_nextId && held(itemId) >= row.q_alloy_costSelf && held(GOLD) >= row.q_alloy_costGold;
}
