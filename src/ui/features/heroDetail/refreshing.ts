import { PotenDataNode } from '../../../data/nodes/gods/potenDataNode';
import { Message } from '../../../framework/message';
import * as arms from '../../../protocol/godArms';
import * as equipment from '../../../protocol/godEquip';
import * as gods from '../../../protocol/gods';
import { ResPantheonInfoMsg } from '../../../protocol/pantheon';
import { PushWorldLvMsg } from '../../../protocol/worldBoss';

// What makes a hero's page draw itself anew, besides what the nodes of the heroes and of the bag tell.

export const refreshingEvents = [Message.Res_Back_Resource, PotenDataNode.MSG_UPDATE_GOD_TALENT] as const;

export const refreshingReplies = [
  gods.ResGodLevelChangeMsg,
  gods.ResGodIntroduceAddMsg,
  gods.ResGodSkinWearMsg,
  gods.ResGodSkinUnwearMsg,
  gods.ResReincarnateMsg,

  equipment.ResGodEquipInlayMsg,
  equipment.ResGodEquipDemountMsg,
  equipment.ResGodEquipOnekeyInlayMsg,
  equipment.ResGodEquipOnkeyDemountMsg,
  equipment.ResGodEquipUpgradeMsg,
  equipment.ResGodMagicSaveMsg,
  equipment.ResGodMagicUpgradeMsg,
  equipment.ResGodMagicResetMsg,
  equipment.ResGodSlotUpgradeMsg,
  equipment.ResGodSlotResetMsg,

  arms.ResSelectRuneMsg,
  arms.ResGodArmInlayMsg,
  arms.ResGodArmUnloadMsg,
  arms.ResGodArmOnekeyInlayMsg,
  arms.ResGodArmOnekeyUnloadMsg,
  arms.ResGodArmEnchantmentMsg,
  arms.ResGodArmSaveMsg,

  // Its level, which limits those of heroes, comes seconds after the login.
  ResPantheonInfoMsg,
  // It opens awakenings.
  PushWorldLvMsg,
] as const;
