/*
 * Shows a hero as it is beside what the next rebirth or star would make of it, and offers that
 * step. GodFireData decides whether fire, a star or nothing is due, and both the drawing and the
 * button's offer follow it. The replies to either step ask for the hero again, and then the dialog
 * is redrawn or gives way to the trial's invitation. The data field ties this together: show sets
 * it, removal empties it, and callbacks check it before they draw.
 */
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { askAboutGod } from '../../../../data/gods/godRequests';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { H5Console } from '../../../../framework/h5Console';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import type { GodInfo } from '../../../../protocol/godRecords';
import {
  type ConditionGod,
  ReqReincarnateMsg,
  ResDecomposeGodMsg,
  ResGodStarChangeMsg,
  ResReincarnateMsg,
} from '../../../../protocol/gods';
import { drawGod } from '../../../common/godIcons';
import { GrowthKind, onSuccess, openGodFireCopyDlg } from '../../../common/gods/godDialogs';
import { StarMaterials } from '../../../common/gods/starMaterials';
import { dialog } from '../../../framework/dialog';
import { setFireGodMask, setGodRarity, setIconItem3ByItem } from '../../../framework/icons/labels';
import { layout } from '../../../framework/layout';
import type { Offer } from '../../../framework/offers';
import { openDialog } from '../../../framework/openDialog';
import { PageGod } from '../../../packages/PageGod';
import { type PageGodView, withPantheon } from '../parts';
import { type GodFireAttr, GodFireData, type GodFireGod, isFullGrown } from './godFireData';

const View = layout(PageGod, 'GodFireDlg', {
  frame: 'm_bgCom',
  picture: 'm_roleBg',
  about: 'm_desc',
  mode: 'm_c1',
  now: 'm_item1',
  next: 'm_item2',
  noNext: 'm_itemNil',
  costTitle: 'm_title',
  costs: 'm_costs1',
  price: 'm_costs2',
  button: 'm_button',
});

const ctrl = GodDataCtrl.Instance;
const FireButton = { live: 1, disabled: 3 } as const;
const PRICE_FONT = 22;

/** A hero's rebirth in divine fire, and the stars that it climbs after it. */
export class GodFireDlg extends dialog(View) {
  override readonly renewal = 'showsAnew';
  private data: GodFireData | undefined;
  private materials!: StarMaterials;

  override initLogic() {
    const { costs, price, button, now, next } = this.ui;
    this.materials = new StarMaterials(costs);
    price.rows<[item: number, count: number]>(([item, count], cell) =>
      setIconItem3ByItem(cell, item, count, true, PRICE_FONT),
    );
    for (const card of [now, next]) {
      card.m_attrs.rows<GodFireAttr>((attr, row) => {
        row.m_icon.url = attr.icon;
        // An attribute without a property row has empty texts; the row then stays blank instead of
        // showing a lone slash.
        row.m_value.html = attr.text1 && `${attr.text1} / ${attr.text2}`;
      });
    }
    // The getter is read afresh on each call, so the offer matches the data drawn last.
    this.offers(button, () => this.offer);
    this.listen(ResReincarnateMsg, () => this.askAnew());
    this.listen(ResGodStarChangeMsg, () => this.askAnew());
    // Heroes chosen as materials may be among those decomposed, so the choice is dropped and the
    // costs are drawn again.
    this.listen(ResDecomposeGodMsg, () => {
      this.materials.clear();
      if (this.data) this.draw(this.data);
    });
  }

  override fill([god]: readonly [god: GodInfo]) {
    if (this.isFirstFill) this.materials.clear();
    this.show(god);
    // When the dialog is shown anew, its argument is still the record from the opening. It is
    // drawn at once, and then replaced by the present one.
    if (!this.isFirstFill) this.askAnew();
  }

  override onRemove() {
    this.data = undefined;
  }

  private show(god: GodInfo) {
    // A record without a positive id leaves no data: nothing is drawn, and the offer does nothing.
    this.data = god.godId > 0n ? new GodFireData(god) : undefined;
    if (this.data) this.draw(this.data);
  }

  private draw(data: GodFireData) {
    const { ui } = this;
    this.title = data.title;
    ui.picture.url = data.bgUrl;
    ui.about.html = data.desc;
    ui.mode.selectedIndex = data.isFullLv ? 1 : 0;
    // The same words go to the button and to the panel for a hero without a next step.
    ui.button.title = ui.noNext.m_content.text = data.buttonTitle;
    ui.button.m_c1.selectedIndex = data.isFullLv ? FireButton.disabled : FireButton.live;
    ui.button.touchable = !data.isFullLv;
    drawCard(ui.now, data.god);
    drawCard(ui.next, data.nextGod);
    ui.costTitle.text = data.costDesc;
    // A star is paid with materials that the player picks, a fire with fixed items. At full growth
    // fireCosts is empty, which also clears the items of an earlier drawing.
    if (data.isBreach) this.materials.show(data.godInfo);
    else this.materials.showItems(data.fireCosts);
    ui.price.items = data.costs2;
    ui.price.visible = data.costs2.length > 0;
  }

  /** After a rebirth or a new star the hero may have to pass his trial first. */
  private askAnew() {
    if (!this.data) return;
    ctrl.getGodInfo(this.data.godInfo.godId, god => {
      // Checked a second time because the dialog may have been removed while the answer was on its
      // way.
      if (!this.data) return;
      if (services.data.GodData.isNeedAndPassGodFireCopy(god.godId)) this.show(god);
      else {
        // This dialog closes before the invitation opens, so the two do not stand over each other.
        this.onHideSelf();
        openGodFireCopyDlg(god);
      }
    });
  }

  private get offer(): Offer {
    const { data, materials } = this;
    if (!data || data.isFullLv) return { does() {} };
    const { godInfo, fireCosts } = data;
    // The materials build the offer for a star themselves, and give back the chosen conditions for
    // the request.
    if (data.isBreach) return materials.offer(godInfo, taken => raiseStar(godInfo.godId, taken));
    return {
      whyNot: !isFullGrown(godInfo) && lang('107317'),
      costs: fireCosts,
      question: withPantheon(godInfo.godId, lang('107311')),
      does: () => takeFire(godInfo.godId),
    };
  }
}

function takeFire(godId: bigint): void {
  // Called before the request, while the hero's record is still the one from before the rebirth.
  ctrl.setLastGodInfo(godId);
  askAboutGod(ctrl, new ReqReincarnateMsg({ godId }), ResReincarnateMsg, () => {
    // The data is refreshed first, so that the success dialog, which gets only the id, does not
    // open ahead of it.
    ctrl.refreshGodData(godId);
    openDialog(DialogWindowType.GodFireSuccessDlg, [godId], { isModal: true });
  });
}

/**
 * Keeps the order of takeFire: note the old record, send, refresh, and only then announce the
 * success.
 */
function raiseStar(godId: bigint, conditions: ConditionGod[]): void {
  ctrl.setLastGodInfo(godId);
  ctrl.SendGodUpStarMsg(godId, conditions, 0, reply => {
    H5Console.log(reply, '神火天神，突破成功!!!');
    ctrl.refreshGodData(godId);
    onSuccess(GrowthKind.star, reply.godId);
  });
}

function drawCard(card: PageGodView<'GodFireItem'>, god: GodFireGod): void {
  const fire = god.reincarnateLv;
  card.m_fireTitle.text = lang('107314');
  card.m_baseTitle.text = lang('107316');
  // A hero without fire has 0, which is falsy, so its name text gets a slash instead of a number.
  card.m_name.html = lang('107306', fire || '/');
  // Mask and line exclude each other: fire 0 shows the line, fire 1 and above the mask.
  card.m_godFire.visible = fire > 0;
  card.m_line.visible = fire <= 0;
  setFireGodMask(card.m_godFire, fire);
  drawGod(card.m_god, god);
  setGodRarity(card.m_rarity, god.starCnt);
  card.m_attrs.items = god.attrs;
}
