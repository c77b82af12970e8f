import { q_skin } from '../../../data/config/godLookTables';
import { q_portrait, SetHeadProtoManager } from '../../../data/config/roleProtoManagers';
import type { RoleInfo } from '../../../data/nodes/society/roleInfo';

/** Who stands for a player in 3D: the hero of his portrait, in its skin. */
export function portraitFigure({ avatarid, qAvatarSkinId }: RoleInfo) {
  const portraits = SetHeadProtoManager.Instance;
  const portrait = q_portrait.get(avatarid);
  if (!portrait) return undefined;
  const skinId = portraits.isCartoonHead(avatarid) && qAvatarSkinId > 0 ? qAvatarSkinId : portrait.q_get_skin;
  const skin = skinId > 0 ? q_skin.find(skinId) : undefined;
  return { god: Number(portrait.q_get), skinId, skin };
}
