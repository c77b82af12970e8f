/*
 * Decides what the preview button of an item opens: a list of random contents, a hero, a skin or a
 * dragon. previewOf checks by item type whether there is something to show, and returns either an
 * action for the tap or undefined, which leaves the item without a button. The actions for pieces
 * look up their tables when tapped, and can also be called directly with an item id.
 */
import { closeSome } from '../../../core/dialogs';
import { q_god_debris, q_skin } from '../../../data/config/godLookTables';
import { q_god_rdebris } from '../../../data/config/gods/godGrowthTables';
import { q_skin_debris } from '../../../data/config/gods/godSkinProtoMgr';
import { q_god } from '../../../data/config/godTables';
import { DragonProtoMgr } from '../../../data/config/holyLand/dragonProtoMgr';
import { type Item, ItemType } from '../../../data/config/itemTables';
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { GodIntroduceParam } from '../../../data/gods/godIntroduceParam';
import { DragonMainInfo, DragonMainInfoParam } from '../../../data/nodes/holyLand/dragonMainInfo';
import { canHaveDragons } from '../../../data/nodes/holyLand/dragonUtils';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { openDragonMainDlg } from '../../common/dragons/dragonDialogs';
import { introduceGod, openGodInfoPanel, openUniversalGodPre } from '../../common/gods/godDialogs';
import { openDialog } from '../../framework/openDialog';
import { openItemRandomDlg } from '../../framework/utils/itemDialogs';

// Where the preview button of an item leads.

const PREVIEW_OF_PIECES = 12003;
const SKIN_TAB = 1;

export function introduceSkin(skinId: number): void {
  const skin = q_skin.find(skinId);
  // Both rows are needed, as the page is opened for the god with this skin; if either is missing,
  // nothing happens.
  if (skin && q_god.find(skin.q_godId))
    openGodInfoPanel(GodIntroduceParam.getGodSkinPageParam(skin.q_godId, SKIN_TAB, skin));
}

export function previewGodDebris(itemId: number): void {
  // Tried from the widest case down: pieces listed as universal come first, then those of one god,
  // then those with a random result. An id in neither table opens nothing.
  const universal = q_god_rdebris.find(itemId);
  const debris = q_god_debris.find(itemId);
  if (universal) openUniversalGodPre(universal);
  else if (debris && debris.q_godId > 0) introduceGod(debris.q_godId);
  else if (debris?.q_proPreview) openDialog(Type.RandomPreview, [debris]);
}

export function previewSkinDebris(itemId: number): void {
  const debris = q_skin_debris.find(itemId);
  if (!debris) return;
  // A q_directSkin above 0 names the one skin these pieces make; otherwise the whole row goes to
  // the random preview.
  if (debris.q_directSkin > 0) introduceSkin(debris.q_directSkin);
  else openDialog(Type.SkinRandomPreview, [debris]);
}

/** What the button does on the tips of an item; nothing where there is no button. */
export function previewOf(item: Item): (() => void) | undefined {
  // The conditions are checked when the tips are filled, not at the tap, so a function that opens
  // later shows its button at the next fill.
  switch (item.q_type) {
    case ItemType.randomGift:
      return () => openItemRandomDlg(item);
    case ItemType.godPiece:
      return funcHasOpen(PREVIEW_OF_PIECES) ? () => previewGodDebris(item.q_id) : undefined;
    case ItemType.skinPiece:
      // Unlike god pieces, skin pieces need a row in their table before they get a button at all.
      return q_skin_debris.find(item.q_id) && funcHasOpen(PREVIEW_OF_PIECES)
        ? () => previewSkinDebris(item.q_id)
        : undefined;
    case ItemType.dragon: {
      const dragon = DragonProtoMgr.Instance.getDragonMainByItemMId(item.q_id);
      // Both are settled before the action is made, so inside it the dragon is known to exist.
      if (!dragon || !canHaveDragons()) return undefined;
      return () => {
        // The tips, and whichever window lists the item, would cover the page.
        closeSome([]);
        openDragonMainDlg(
          DragonMainInfoParam.getPreviewParam(DragonMainInfo.getPreviewDragonMainParam(dragon.q_id)),
        );
      };
    }
    default:
      return undefined;
  }
}
