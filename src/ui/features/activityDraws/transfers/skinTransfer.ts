/*
 * Lets a player turn an owned skin into one he lacks, of the same quality and element group. The
 * title collects the highest quality and the permitted elements into a body, and the page uses
 * them for its tabs and candidates. Confirming sends the skin's id with the target, and the skin
 * update that follows clears the choice and rebuilds the lists. There are no copies to pay with,
 * so the page leaves the shared price hidden.
 */
import { q_skin } from '../../../../data/config/godLookTables';
import { GodSkinProtoMgr } from '../../../../data/config/gods/godSkinProtoMgr';
import { ALL_ELEMENTS, q_god } from '../../../../data/config/godTables';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { Element } from '../../../../data/gods/godTexts';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { GetNumArray, toNumber } from '../../../../framework/utils/text';
import type { Component } from '../../../../platform/kit/component';
import { ResGodSkinUpdateMsg } from '../../../../protocol/gods';
import type { GodSkinBean } from '../../../../protocol/roleRecords';
import { openGetGodSkinDlg, openSelectGod } from '../../../common/gods/godDialogs';
import { skinIcon } from '../../../framework/icons/gearIcons';
import { showHelpDialog } from '../../../framework/utils/confirmations';
import { getGodEleIcons } from '../../../framework/utils/functionIcons';
import type { TabItemInfo } from '../../../framework/widgets/tabUI';
import { isSameGroup, type Outcome, TransferBodyInfo, TransferPage, TransferTitle } from './transferPage';

const Own = { quality: 2, elements: 3 } as const;
const MISSION = 2073;
/**
 * The count of transfers is read from the widget after this one, which is 2.
 */
const BUTTON_WIDGET = 1;
const HELP = 112;
const BEST_QUALITY = 5;
/** The kind of choice that lists skins. */
const SKINS = 1;

const protos = GodSkinProtoMgr.Instance;
const qualityOf = (skinId: number) => q_skin.get(skinId)?.q_quality ?? 0;

/** One update takes the old skins, and another brings the new ones. */
const newSkins: Outcome<typeof ResGodSkinUpdateMsg> = {
  reply: ResGodSkinUpdateMsg,
  // The update that takes skins has a first entry with num 0 and is passed over, as is an empty
  // one. An entry with num 1 is taken as the result.
  isMine: ({ godSkins }) => godSkins[0]?.num > 0,
  show: ({ godSkins }) => openGetGodSkinDlg(godSkins),
};

class Title28BodyInfo extends TransferBodyInfo {
  quality = BEST_QUALITY;
  /** The elements whose skins may be transferred, rising. */
  eles: number[] = [];
}

class Title28Page extends TransferPage<Title28BodyInfo, GodSkinBean> {
  private get eles(): readonly number[] {
    // Until a body is set, all elements are open.
    return this.m_body?.eles ?? Object.values(Element);
  }

  protected tabIcons(): TabItemInfo[] {
    return getGodEleIcons().filter((_, element) => element === ALL_ELEMENTS || this.eles.includes(element));
  }

  protected candidates(): GodSkinBean[] {
    // Tabs are numbered without gaps, so the index must be looked up: with elements 1 and 3 open,
    // tab 2 stands for eles[1], which is 3.
    const elements = this.m_topIndex === ALL_ELEMENTS ? this.eles : [this.eles[this.m_topIndex - 1]];
    // Skins with a num of 0 can remain in the data and are left out. The best quality comes first,
    // then the lower id.
    return services.data.SkinData.skinValues
      .filter(({ modelId, num }) => num > 0 && elements.includes(protos.getSkinEle(modelId)))
      .filter(({ modelId }) => qualityOf(modelId) <= (this.m_body?.quality ?? BEST_QUALITY))
      .sort((a, b) => qualityOf(b.modelId) - qualityOf(a.modelId) || a.modelId - b.modelId);
  }

  /**
   * Skins of one model form a single entry with a number, so the model is enough to tell entries
   * apart.
   */
  protected idOf(skin: GodSkinBean): number {
    return skin.modelId;
  }

  protected drawSource(icon: Component, { modelId, num }: GodSkinBean): void {
    skinIcon(icon, modelId, num, false);
  }

  protected drawTarget(icon: Component, { num }: GodSkinBean): void {
    // The target is shown with the number of the source skin.
    skinIcon(icon, this.targetId, num, false);
  }

  /**
   * Owned skins are excluded, so a target drops out as soon as the player gets it, and the shared
   * page then forgets it if it was chosen.
   */
  protected targetsOf({ modelId }: GodSkinBean): number[] {
    return q_skin
      .keys()
      .filter(id => id !== modelId && !services.data.SkinData.hasSkin(id) && protos.isCompSkin(id))
      .filter(
        id =>
          qualityOf(id) === qualityOf(modelId) &&
          isSameGroup(protos.getSkinEle(id), protos.getSkinEle(modelId)),
      )
      .sort((a, b) => protos.getSkinEle(a) - protos.getSkinEle(b) || a - b);
  }

  protected pickTarget(skin: GodSkinBean): void {
    // The skin is handed on with the answer, so that a choice made for a skin no longer selected
    // is ignored.
    openSelectGod(this.targetsOf(skin), lang('203001'), id => this.setTarget(skin, id), SKINS);
  }

  protected transfer({ modelId }: GodSkinBean): void {
    // Gods that wear the skin are named ahead of the question. If nobody wears it, the question
    // stands alone.
    const wearers = GodDataCtrl.Instance.GodPicInfos.filter(god => god.skinModelId === modelId);
    const names = wearers.map(god => q_god.find(god.modelId)?.q_name ?? '').join(', ');
    const warning = names && `${lang('skinIsWorn', names)} `;
    this.confirm(warning + lang('203002'), BUTTON_WIDGET, String(modelId), newSkins);
  }
}

/** Turns a skin into another one of its quality. */
export class NewActivityTitle_28 extends TransferTitle<Title28Page> {
  override initLogic() {
    this.page = new Title28Page(this.ui);
    this.ui.m_desc.ubb = lang('203001');
    this.click(this.ui.m_help, () => showHelpDialog(HELP));
    // Any skin update starts the page over, not just the result of a transfer, since both the
    // owned skins and the possible targets depend on that data.
    this.listen(ResGodSkinUpdateMsg, () => this.page.startOver());
  }

  draw() {
    const body = new Title28BodyInfo(this.activityId, this.missionsOf(MISSION)[0], BUTTON_WIDGET);
    this.drawHead();
    this.walk({
      [Own.quality]: ({ params }) => {
        body.quality = toNumber(params[0]);
      },
      [Own.elements]: ({ params }) => {
        // The rising order is what makes a tab's index match its element, provided the icons are
        // in that order too. "3,1" becomes 1 and 3.
        body.eles = GetNumArray(params[0]).sort((a, b) => a - b);
      },
    });
    // The page draws from the body immediately, so the quality and elements must be filled in by
    // now.
    this.page.setBody(body);
  }
}
