import { D3Cfg } from '../../../d3/core/d3Cfg';
import { GetGodModelDisplayId } from '../../../d3/ui/godLook';
import { GodSkinProtoMgr } from '../../../data/config/gods/godSkinProtoMgr';
import { SetHeadProtoManager } from '../../../data/config/roleProtoManagers';
import type { RoleInfo } from '../../../data/nodes/society/roleInfo';

/** The hero that a player's portrait shows, and the skin that he wears. */
export function portraitModel({ avatarid, qAvatarSkinId }: RoleInfo) {
  const portraits = SetHeadProtoManager.Instance;
  const portrait = portraits.getProto(avatarid);
  if (!portrait) return undefined;
  const god = Number(portrait.q_get);
  const skinId = portraits.isCartoonHead(avatarid) && qAvatarSkinId > 0 ? qAvatarSkinId : portrait.q_get_skin;
  const skin = skinId > 0 ? GodSkinProtoMgr.Instance.getSkin(skinId) : undefined;
  return { god, skinId, skin, model: skin ? D3Cfg.getSkinModelName(skin, true) : GetGodModelDisplayId(god) };
}
