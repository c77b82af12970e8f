/*
 * Lets the player choose up to 15 heroes, look at the refund and have them taken apart. The list
 * in shown and the ids in chosen are drawn together by choose, and refresh rebuilds the list and
 * drops ids that may no longer go. From the extract button the path leads through the preview,
 * whose confirmation calls extract, then an effect, and last send, which checks everything anew
 * before the request goes out. The reply guard locks the choice from the start of the effect.
 */
import { ResPath } from '../../../core/resPath';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { FuncKey2ShopType } from '../../../data/config/shopOfFunction';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { hasGodExtractRp } from '../../../data/gods/godRedPointCtrl';
import { isGodFire, isGodInTroops, isOnPanthon, onLock } from '../../../data/gods/godRules';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { ReqDecomposeGodMsg, ReqSetAutoDecomposeMsg, ResSetAutoDecomposeMsg } from '../../../protocol/gods';
import { visitShop } from '../../common/visitShop';
import { Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { PageGod } from '../../packages/PageGod';
import { ExtractLabel, extractLabel } from './extractLabels';
import { askToTake, drawOwnGod, ElementTabs, isBlocked, isOfElement, whyTooFewStay } from './parts';

const View = layout(PageGod, 'GodExtract', {
  picture: 'm_bg',
  about: 'm_labelDesc',
  gods: 'm_godCardsList',
  tabs: 'm_tabUI',
  empty: 'm_noText',
  count: 'm_count',
  oneKey: 'm_btnOneKey',
  extract: 'm_btnExtract',
  preview: 'm_btnPreview',
  clear: 'm_btnClear',
  shop: 'm_btnShop',
  shopLabel: 'm_btnShopLabel',
  auto: 'm_contrller',
  autoLabel: 'm_autoDecompose',
  effect: 'm_effNode',
});

const ctrl = GodDataCtrl.Instance;

const MOST_CHOSEN = 15;
/**
 * An exclusive bound: heroes with 1 or 2 stars are taken by the one-key button, those with 3 are
 * not.
 */
const WEAK_BELOW_STARS = 3;
const SHOP_FUNCTION = 125;
const EFFECT = { name: 'UIEffect_GodGemTiQuBaoZha', ms: 400 };

/** The tab on which heroes are taken apart for items. */
export class GodExtract extends page(View) {
  static readonly getLang = extractLabel;

  private shown: GodPictorialInfo[] = [];
  private chosen: bigint[] = [];
  /** Those whom the player has chosen although he was told that they stand in a troop. */
  private readonly warnedOf = new Set<bigint>();
  private elements!: ElementTabs;
  private scene!: UI3DScene;

  /** Who is about to go can't be chosen for something else. */
  protected override get locked() {
    return this.replyGuard.waits;
  }

  override initLogic() {
    const { ui } = this;
    ui.picture.url = `${ResPath.CommonUIPath}tstl_bg${ResPath.FileType[1]}`;
    ui.about.text = extractLabel(ExtractLabel.about);
    ui.oneKey.title = extractLabel(ExtractLabel.oneKey);
    ui.clear.title = extractLabel(ExtractLabel.clear);
    ui.extract.title = extractLabel(ExtractLabel.extract);
    ui.preview.title = extractLabel(ExtractLabel.preview);
    ui.shopLabel.text = extractLabel(ExtractLabel.shop);
    ui.shop.url = `${ResPath.commUrl}menu_shop_4.png`;
    ui.autoLabel.text = lang('103029');
    this.elements = new ElementTabs(ui.tabs, () => this.refresh());
    this.scene = new UI3DScene(ui.effect);

    ui.gods.scrollsToTapped = false;
    ui.gods.rows<GodPictorialInfo>((god, cell, index) => {
      cell.name = `hero${index}`;
      drawOwnGod(cell.m_item, god, this.chosen.includes(god.godId) ? Overlay.ticked : Overlay.none);
      cell.m_lock.visible = isBlocked(god);
      // The limit stops only additions. With 15 chosen, a ticked hero can still be tapped to take
      // him out, while another tap is answered with the reason.
      this.offers(cell, () => ({
        whyNot: !this.chosen.includes(god.godId) && this.whyFull,
        does: () => this.toggle(god.godId),
      }));
    });
    this.offers(ui.oneKey, () => ({ whyNot: this.whyFull, does: () => this.chooseWeakest() }));
    this.click(ui.clear, () => this.choose([]));
    this.offers(ui.extract, () => ({ whyNot: this.whyNot, does: () => this.openPreview() }));
    this.offers(ui.preview, () => ({ whyNot: this.whyNone, does: () => this.openPreview() }));
    this.click(ui.shop, openShop);
    // Only asks for the opposite state. The switch itself is redrawn when the reply arrives, so it
    // doesn't run ahead of the stored setting.
    this.click(ui.auto, () => {
      const autoDecompose = services.data.CharactorAllInfo.autoDecompose === 1 ? 0 : 1;
      this.MsgDispatcher.sendNetData(new ReqSetAutoDecomposeMsg({ autoDecompose }));
    });

    this.listen(ResSetAutoDecomposeMsg, () => this.showSwitch());
    this.listen(services.data.onChangGod, () => this.refresh());
  }

  override onDisplay() {
    const { shop, shopLabel } = this.ui;
    shop.visible = shopLabel.visible = funcHasOpen(SHOP_FUNCTION);
    this.elements.show();
    this.refresh();
    this.showSwitch();
  }

  override onRemove() {
    this.scene.clearEffect();
  }

  /**
   * The list must be rebuilt before choose, which hands it to the view. Sorting works on the new
   * array that filter returns, so the order of GodPicInfos stays untouched.
   */
  override refresh() {
    this.shown = ctrl.GodPicInfos.filter(
      god => isOffered(god) && isOfElement(god, this.elements.element),
    ).sort(weakestFirst);
    this.ui.empty.text = this.shown.length ? '' : lang('103035');
    this.ui.oneKey.m_rp.visible = hasGodExtractRp();
    this.choose(this.stillChosen());
  }

  private showSwitch() {
    this.ui.auto.m_c1.selectedIndex = services.data.CharactorAllInfo.autoDecompose === 1 ? 1 : 0;
  }

  // choosing

  private choose(godIds: bigint[]) {
    this.chosen = godIds;
    this.ui.count.text = lang('materialChosen', godIds.length, MOST_CHOSEN);
    this.ui.gods.items = this.shown;
  }

  /** Without those who have gone, or were locked or put in a troop since they were chosen. */
  private stillChosen(): bigint[] {
    // The element tab plays no part here: a hero chosen under one element stays chosen while
    // another is shown. One in a troop stays only if he is in warnedOf.
    return this.chosen.filter(godId => {
      const god = ctrl.getGodPicByGodId(godId);
      return god && isOffered(god) && !onLock(godId) && (!isGodInTroops(godId) || this.warnedOf.has(godId));
    });
  }

  private toggle(godId: bigint) {
    if (this.chosen.includes(godId)) this.choose(this.chosen.filter(id => id !== godId));
    else askToTake(godId, () => this.add([godId]));
  }

  /**
   * Notes for each hero whether he stood in a troop when he was added. One added outside a troop
   * is taken off warnedOf, so he drops out of the choice if he joins a troop later.
   */
  private add(godIds: readonly bigint[]) {
    for (const godId of godIds) {
      if (isGodInTroops(godId)) this.warnedOf.add(godId);
      else this.warnedOf.delete(godId);
    }
    // The set removes duplicates and keeps the order, so the cut at the limit hits the newcomers:
    // with 13 chosen and 5 added, the first 2 of the 5 get in.
    this.choose([...new Set([...this.chosen, ...godIds])].slice(0, MOST_CHOSEN));
  }

  /**
   * Works on the shown list, so only on the current element, and passes over blocked heroes. As
   * that list is sorted weakest first, the limit in add keeps the weakest of them.
   */
  private chooseWeakest() {
    const weak = this.shown.filter(
      god => god.starCnt < WEAK_BELOW_STARS && !isBlocked(god) && !this.chosen.includes(god.godId),
    );
    if (weak.length) this.add(weak.map(god => god.godId));
    else services.floatTip(lang('103026'));
  }

  /**
   * Gives false while there is room and the text of the refusal from the 15th hero on; the offers
   * take it as their whyNot.
   */
  private get whyFull() {
    return this.chosen.length >= MOST_CHOSEN && lang('extractMost', MOST_CHOSEN);
  }

  // taking apart

  private get whyNone() {
    return !this.stillChosen().length && extractLabel(ExtractLabel.nothingChosen);
  }

  /** Why those who are chosen can't be taken apart. */
  private get whyNot() {
    return this.whyNone || whyTooFewStay(this.stillChosen());
  }

  /**
   * Refreshing first makes sure that the preview gets only ids that may still go.
   */
  private openPreview() {
    this.refresh();
    const args = [this.chosen, () => this.extract()] as const;
    openDialog(DialogWindowType.GodExtractPreview, args, { isFullScreen: true });
  }

  /**
   * A second confirmation during the effect finds the tab locked and does nothing, and one that
   * comes after the tab was taken off its parent is dropped.
   */
  private extract() {
    if (!this.hasParent || this.locked) return;
    this.replyGuard.begin();
    this.scene.loadEffectAtSprite(EFFECT.name, this.View!, { x: 360, y: 640 });
    this.afterEffect(EFFECT.ms, () => this.send());
  }

  /**
   * The heroes may have changed during the 400 ms of the effect, so the choice is checked again.
   * If it fails, the guard must be ended here, as no reply will come to a request that was not
   * sent.
   */
  private send() {
    this.refresh();
    const { whyNot } = this;
    if (!whyNot) {
      this.MsgDispatcher.sendNetData(new ReqDecomposeGodMsg({ godIds: this.chosen }));
      return;
    }
    services.floatTip(whyNot);
    this.replyGuard.end();
  }
}

function openShop(): void {
  visitShop(FuncKey2ShopType(SHOP_FUNCTION, -1));
}

const isOffered = (god: GodPictorialInfo) => !isGodFire(god) && !isOnPanthon(god);

/**
 * Each comparison counts only when those before it give 0. Blocked heroes go last whatever their
 * strength; among the others, 2 stars at level 50 come before 3 stars at level 1.
 */
function weakestFirst(a: GodPictorialInfo, b: GodPictorialInfo): number {
  return (
    Number(isBlocked(a)) - Number(isBlocked(b)) ||
    a.starCnt - b.starCnt ||
    a.level - b.level ||
    a.fightPower - b.fightPower ||
    a.modelId - b.modelId
  );
}
