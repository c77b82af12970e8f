import { GameConfig } from '../../../core/gameConfig';
import { DIAMONDS, GOLD } from '../../../data/config/currencies';
import { torchOf } from '../../../data/nodes/copies/abyssDataNode';
import { services } from '../../../framework/services';
import type { FrameRules } from '../../framework/pages/frameRules';
import { USUAL_MONEYS } from '../../framework/pages/frameRules';

export const abyssRules: FrameRules = {
  moneyChanges: ['onAbyssChange'],

  /** In a zone its torches count, as soon as it is known how many there are. */
  moneys() {
    const { inSubZone, curZoneId, TorchInfos } = services.data.AbyssNode;
    if (!inSubZone || !TorchInfos[curZoneId]) return USUAL_MONEYS;
    const torch = torchOf(curZoneId).item;
    return GameConfig.IS_CJK_LANGUAGE ? [DIAMONDS, GOLD, torch] : [DIAMONDS, torch];
  },

  /** From a zone the way leads to the main view first. */
  keepsPlayer() {
    const node = services.data.AbyssNode;
    const wasInZone = node.inSubZone;
    node.inSubZone = false;
    node.curZoneId = 0;
    if (!wasInZone || node.onlyAbyss) return false;
    node.updateNotify.dispatch();
    return true;
  },
};
