import { GodSkinProtoMgr } from '../../../data/config/gods/godSkinProtoMgr';
import { SetHeadProtoManager } from '../../../data/config/roleProtoManagers';
import type { RoleInfo } from '../../../data/nodes/society/roleInfo';

/** Who stands for a player in 3D: the hero of his portrait, in its skin. */
export function portraitFigure({ avatarid, qAvatarSkinId }: RoleInfo) {
  const portraits = SetHeadProtoManager.Instance;
  const portrait = portraits.getProto(avatarid);
  if (!portrait) return undefined;
  const skinId = portraits.isCartoonHead(avatarid) && qAvatarSkinId > 0 ? qAvatarSkinId : portrait.q_get_skin;
  const skin = skinId > 0 ? GodSkinProtoMgr.Instance.getSkin(skinId) : undefined;
  return { god: Number(portrait.q_get), skinId, skin };
}
