/*
 * Lists the gods that have skins, with a row of skin icons and an owned count for each. The list
 * of gods is set once at the start; what the player owns is read while a row is drawn, so
 * redrawing on each display is enough to bring marks and counts up to date. Taps lead on to the
 * god's introduction, to a skin on its picture, or to the book of skins.
 */
import type { Skin } from '../../../data/config/godLookTables';
import { GodSkinProtoMgr } from '../../../data/config/gods/godSkinProtoMgr';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import type { View as ViewOf } from '../../../platform/kit/package';
import { introduceGod } from '../../common/gods/godDialogs';
import * as GodUtils from '../../common/gods/godUtils';
import { HeroClick, setCellTap } from '../../framework/icons/clicks';
import { skinIcon } from '../../framework/icons/gearIcons';
import { godItemUI } from '../../framework/icons/heroIcon';
import { setGodRarity } from '../../framework/icons/labels';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { PageGodSkin } from '../../packages/PageGodSkin';
import { markOwned } from './ownedMark';
import { lookAtSkin } from './skinLooks';

const View = layout(PageGodSkin, 'SkinIntroduce', { gods: 'm_list', book: 'm_book' });
type GodRow = ViewOf<(typeof PageGodSkin)['components']['SkinRow']>;

/** Every god that has skins, and which of them the player has. */
export class SkinIntroduce extends page(View) {
  override initLogic() {
    const { gods, book } = this.ui;
    gods.rows(drawGod);
    gods.items = GodUtils.onGodIntroduceSort(GodSkinProtoMgr.Instance.getHasSkinGodMids());
    book.title = lang('skintext1');
    this.click(book, () => openDialog(DialogWindowType.GodSkinPicDlg));
  }

  /** The tab outlives its showings, and skins may have come meanwhile. */
  override onDisplay() {
    this.ui.gods.redraw();
  }
}

/**
 * Draws one row from a model id. The visibility is set in both directions, because a row may have
 * been hidden by an earlier drawing for an id without a model.
 */
function drawGod(modelId: number, row: GodRow): void {
  const model = GodUtils.getGodProto(modelId);
  for (const part of [row.m_title, row.m_name, row.m_rarity, row.m_god, row.m_list, row.m_num])
    part.visible = !!model;
  if (!model) return;
  const { SkinData } = services.data;
  // Stars come from a constant and not from the player's own god, so a row's rarity doesn't depend
  // on how far he has raised it.
  const { creationStar } = GlobalConst.GodConst;
  row.m_title.text = model.q_title;
  row.m_name.text = model.q_name;
  setGodRarity(row.m_rarity, creationStar);
  godItemUI(row.m_god, { modelId, click: HeroClick.none, starCnt: creationStar });
  setCellTap(row.m_god, () => introduceGod(modelId));

  const skins = GodSkinProtoMgr.Instance.getGodSkins(modelId);
  row.m_list.rows<Skin>((skin, icon) => {
    skinIcon(icon, skin.q_id);
    markOwned(icon, SkinData.hasSkin(skin.q_id));
    // The name lets a screen sample tap one particular skin.
    icon.name = `skin${skin.q_id}`;
    setCellTap(icon, () => lookAtSkin(skin));
  });
  row.m_list.items = skins;
  const owned = SkinData.hasGodSkinCount(modelId);
  // Owned out of all: with 2 of 5 skins the 2 is deep green, with none the 0 is deep red. The
  // total stays uncoloured.
  row.m_num.html = `${warpColorStr(owned ? GlobalConst.DEEP_GREEN : GlobalConst.DEEP_RED, owned)}/${skins.length}`;
}
