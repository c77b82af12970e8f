import type { Skin } from '../../../data/config/godLookTables';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { GodIntroduceParam } from '../../../data/gods/godIntroduceParam';
import { openGodInfoPanel } from '../../common/gods/godDialogs';
import { textQuality } from '../../framework/icons/itemIcon';

const PICTURE_SKIN_TAB = 1;

export const skinText = (skin: Skin) => ModeTextProtoManager.Instance.getGodSkinDesc(skin.q_name);

/** In the colour of its quality, in bracket markup. */
export const skinName = (skin: Skin): string => textQuality(skin.q_quality, skinText(skin)?.q_name ?? '');

/** Shows a skin on the picture of its god, also where the player has the god. */
export function lookAtSkin(skin: Skin): void {
  openGodInfoPanel(GodIntroduceParam.getGodSkinPageParam(skin.q_godId, PICTURE_SKIN_TAB, skin));
}
