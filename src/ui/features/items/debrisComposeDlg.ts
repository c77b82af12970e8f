/*
 * Turns pieces from the bag into gods, artifacts or skins, or sells them. fill derives the kind,
 * the pieces needed for one product and the target from the item id; showPieces then works out how
 * many can be made and asks the bar, whose callback showItemNum writes the numbers that depend on
 * the count. A press on the compose button goes through compose to the sender for the kind. When
 * the number of pieces in the bag changes, the dialog closes or runs showPieces again, so
 * hasNeedNum and MaxNum follow the bag.
 */
import { orders } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { GOLD } from '../../../data/config/currencies';
import { GlobalProto } from '../../../data/config/globalProto';
import { q_god_debris } from '../../../data/config/godLookTables';
import { held } from '../../../data/config/gods/costs';
import { getRdebrisCanComposeGods, isGodRdebris } from '../../../data/config/gods/godDebris';
import { q_godartifact_debris } from '../../../data/config/gods/godEquipTables';
import { q_god_rdebris } from '../../../data/config/gods/godGrowthTables';
import { q_skin_debris } from '../../../data/config/gods/godSkinProtoMgr';
import { q_god_star } from '../../../data/config/godTables';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { type Item, ItemType } from '../../../data/config/itemTables';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { getRichIcon } from '../../../data/text/icons';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { shortNumberByUnit } from '../../../framework/utils/text';
import type { ResGodArtifactCompoundMsg } from '../../../protocol/godEquip';
import type { ResGodSkinCompoundMsg } from '../../../protocol/gods';
import { CountBar } from '../../common/countBar';
import { openGetGodSkinDlg, openSelectGod } from '../../common/gods/godDialogs';
import { openGodBagFullTips } from '../../common/gods/godWarnings';
import { BatchTips4Param, batchHandleTips04 } from '../../framework/alerts';
import { dialog } from '../../framework/dialog';
import { followMeans } from '../../framework/drawnByMeans';
import { HeroClick, ItemClick, setTap } from '../../framework/icons/clicks';
import { writeElement } from '../../framework/icons/elements';
import { skinIcon } from '../../framework/icons/gearIcons';
import { godItemStar, godItemUI, godItemUIType } from '../../framework/icons/heroIcon';
import { itemUI, itemUInil, showItem } from '../../framework/icons/itemIcon';
import { showChangeIcon } from '../../framework/icons/marks';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { Layout, setLayout } from '../../framework/icons/parts';
import { layout } from '../../framework/layout';
import { showHappyGetDialog } from '../../framework/utils/rewardWindows';
import { CommonCom } from '../../packages/CommonCom';
import { BLOCK_GAP, showHead, showTexts, showWays } from './itemCard';
import { previewGodDebris, previewSkinDebris } from './itemPreviews';

const Card = layout(CommonCom, 'DebrisCompose', { close: 'm_Close', work: 'm_work' });

export type ComposeType = 'GOD' | 'GOD_UNIVERSAL' | 'ARTIFACT' | 'SKIN';

/** For each kind: its table, the texts of what it needs and makes, and its preview. */
const kinds = {
  GOD: { table: q_god_debris, need: 'hcNeedTxt2', hint: 'hcCanTxt2', preview: previewGodDebris },
  GOD_UNIVERSAL: { table: q_god_rdebris, need: 'hcNeedTxt2', hint: 'hcCanTxt2', preview: previewGodDebris },
  ARTIFACT: { table: q_godartifact_debris, need: '106401', hint: '106402', preview: undefined },
  SKIN: { table: q_skin_debris, need: 'hcNeedTxt3', hint: 'hcCanTxt3', preview: previewSkinDebris },
} as const;

const MOST_AT_ONCE = 1000110;

/**
 * Whatever is neither an artifact piece nor a skin piece is taken for god pieces, so callers must
 * pass pieces only. Universal ones are told apart by id, not by type.
 */
function composeTypeOf({ q_id, q_type }: Item): ComposeType {
  if (q_type === ItemType.artifactPiece) return 'ARTIFACT';
  if (q_type === ItemType.skinPiece) return 'SKIN';
  return isGodRdebris(q_id) ? 'GOD_UNIVERSAL' : 'GOD';
}

/** Makes gods, artifacts or skins of their pieces. */
export class DebrisComposeDlg extends dialog(Card) {
  override readonly renewal = 'showsAnew';
  private bar!: CountBar;
  private m_itemProto!: Item;
  private composeType: ComposeType = 'GOD';
  /**
   * The number held when showPieces last ran. The bag listener compares against it, and
   * showItemNum subtracts from it.
   */
  private hasNeedNum = 0;
  /** 0 for pieces without a row. */
  private needNum = 0;
  private MaxNum = 0;
  /**
   * Stays 0 while several gods are on offer and none is chosen; composing then opens the choice
   * instead of sending.
   */
  private m_universal_godId = 0;

  override initLogic() {
    const { work } = this.ui;
    work.m_title.text = lang('hcTitle');
    work.m_compose.title = lang('hcBtnTxt');
    work.m_sell.title = lang('Sell');
    this.bar = new CountBar(work.m_count, () => this.showItemNum());
    // A count of 0 blocks the button for one of two reasons: with a MaxNum of 3 the player gets
    // 'hcGodTips', with a MaxNum of 0 'hcItemTips'.
    this.offers(work.m_compose, () => ({
      whyNot: !this.bar.count && lang(this.MaxNum ? 'hcGodTips' : 'hcItemTips'),
      does: () => this.compose(),
    }));
    this.click(work.m_sell, () => this.sell());
    this.listen(services.data.BagData.updateNotify, () => {
      // Changes to other items end here. Without this test they would run showPieces, which asks
      // the bar anew.
      if (held(this.args) === this.hasNeedNum) return;
      if (!held(this.args)) return this.closeBecause('its last pieces have been used');
      // What the player has ordered here is done; what comes from elsewhere changes nothing that he has chosen.
      if (orders.isPaying) this.showPieces();
      else followMeans(() => this.showPieces());
    });
  }

  /**
   * The order matters: the kind, needNum and the chosen god must be set before showTarget and
   * showPieces read them, and work.y must be set before showWays is placed below the block.
   */
  override fill(itemId: number) {
    const { work } = this.ui;
    const card = this.View as ReturnType<typeof Card.create>;
    const item = ItemProtoManager.Instance.getProto(itemId);
    this.m_itemProto = item;
    this.composeType = composeTypeOf(item);
    const { table, need, hint, preview } = kinds[this.composeType];
    this.needNum = table.find(itemId)?.q_needDebrisNum ?? 0;
    // A single candidate is chosen at once. Later fills leave the choice alone, so a renewal does
    // not undo what the player picked.
    const { offeredGods } = this;
    // Of several heroes the player names the one whom he wants.
    if (this.isFirstFill) this.m_universal_godId = offeredGods.length === 1 ? offeredGods[0] : 0;
    showHead(card, item, preview && (() => preview(itemId)));
    work.y = showTexts(card, item) + BLOCK_GAP;
    work.m_c1.selectedIndex = item.q_type === ItemType.godPiece && item.q_manualsell === 1 ? 1 : 0;
    work.m_need.text = lang(need, this.needNum);
    work.m_hint.text = lang(hint);
    this.showTarget();
    this.showPieces();
    this.growTo(showWays(card, itemId, work.y + work.height, this.dataVO?.showGetWays));
  }

  /**
   * Empty for pieces without a row in q_god_rdebris, which leaves the chosen god at 0 for the
   * other kinds.
   */
  private get offeredGods(): number[] {
    const row = q_god_rdebris.find(this.args);
    return row ? getRdebrisCanComposeGods(row) : [];
  }

  private showPieces() {
    const { m_debris } = this.ui.work;
    this.hasNeedNum = held(this.args);
    // With 65 pieces held and 20 needed, 3.25 is rounded down to 3. The test for 0 keeps a missing
    // row from dividing by zero, which would give Infinity and let the limit below pass as the
    // number possible.
    const possible = this.needNum > 0 ? Math.floor(this.hasNeedNum / this.needNum) : 0;
    this.MaxNum = Math.min(possible, GlobalProto.Instance.getValueByNumber(MOST_AT_ONCE));
    showItem(m_debris, this.args, this.hasNeedNum, ItemClick.none);
    // hasNeedNum and MaxNum have to be up to date by now, because the bar's callback reads both.
    this.bar.ask(this.MaxNum, 1, 0);
  }

  private showItemNum() {
    const { m_left, m_made, m_total } = this.ui.work;
    const { count } = this.bar;
    // With 65 held, 20 needed and a count of 2, 25 are left. If nothing can be made, the line
    // below shows the full number held, not shortened.
    const rest = this.hasNeedNum - this.needNum * count;
    m_left.text = lang('piecesLeft', this.MaxNum > 0 ? shortNumberByUnit(rest) : this.hasNeedNum);
    m_made.text = `x${shortNumberByUnit(count)}`;
    m_total.text = lang('compGodnum', count);
  }

  /**
   * Runs again after each choice of a god, so it first resets the icon and its overlay and then
   * draws what is known.
   */
  private showTarget() {
    const icon = this.ui.work.m_target;
    // What is drawn by lot stays a question mark.
    itemUInil(icon);
    itemUIMask(icon, Overlay.hidden);
    if (this.composeType === 'GOD') this._showGodIcon();
    // The tap is set with or without a chosen god, so the player can still change his mind.
    if (this.composeType === 'GOD_UNIVERSAL') {
      if (this.m_universal_godId) godItemUI(icon, { modelId: this.m_universal_godId, click: HeroClick.none });
      setTap(icon, () => this.chooseGod());
    }
    // Here the tables decide, not composeType: a piece without a row, or without a target in it,
    // keeps the icon as it was reset.
    const artifact = q_godartifact_debris.find(this.args)?.q_artifactId;
    if (artifact) itemUI(icon, artifact, { click: ItemClick.none });
    const skin = q_skin_debris.find(this.args)?.q_directSkin;
    if (skin) skinIcon(icon, skin, 0, false);
    showChangeIcon(icon, this.composeType === 'GOD_UNIVERSAL');
  }

  /**
   * A row with a positive q_godId names one certain god. Otherwise the result is open, and the
   * icon shows the random picture for the star, with the stars and the element of the row.
   */
  private _showGodIcon() {
    const icon = this.ui.work.m_target;
    const row = q_god_debris.find(this.args);
    if (!row) return;
    if (row.q_godId > 0) {
      godItemUI(icon, { modelId: row.q_godId, click: HeroClick.none, starCnt: row.q_godstar });
      return;
    }
    setLayout(icon, Layout.hero);
    icon.m_icon.url = ResPath.get_God_Head(q_god_star.find(row.q_godstar)?.q_random_icon ?? '');
    godItemStar(icon, row.q_godstar);
    writeElement(icon.m_ele, row.q_troopId);
    godItemUIType(icon, 1);
  }

  private chooseGod() {
    openSelectGod(this.offeredGods, lang('hcChooseGod'), modelId => {
      // An answer without a model keeps the earlier choice: after 12 was chosen, a 0 leaves 12.
      // The answer may come when this dialog is already gone, so drawing depends on isDispose.
      this.m_universal_godId = modelId || this.m_universal_godId;
      if (!this.isDispose) this.showTarget();
    });
  }

  private compose() {
    if (this.composeType === 'ARTIFACT') this._composeArtifact();
    else if (this.composeType === 'SKIN') this._composeSkin();
    else this._composeGod();
  }

  private _composeGod() {
    // Count, item, need and god are read before anything closes, because the callback below may
    // run after the dialog is hidden and must send what was ordered at the press.
    const { count } = this.bar;
    const { args: itemId, needNum, m_universal_godId: godId } = this;
    const isUniversal = this.composeType === 'GOD_UNIVERSAL';
    // Nothing is sent in this case. The player chooses a god and then has to press the button
    // again.
    if (isUniversal && !godId) {
      this.chooseGod();
      return;
    }
    if (isUniversal) this.onHideSelf();
    openGodBagFullTips(count, () => {
      const gods = GodDataCtrl.Instance;
      // Both messages carry the number of gods and the total of pieces: 3 gods at 20 pieces each
      // send 3 and 60.
      if (isUniversal) gods.sendCompiseUniversalGodMsg(itemId, godId, count, count * needNum);
      else gods.SendCompiseGodMsg(itemId, count, count * needNum);
    });
  }

  private _composeArtifact() {
    const show = this.closing(({ items }: ResGodArtifactCompoundMsg) => {
      H5Console.log('神器合成成功！！！ => ', items);
      showHappyGetDialog(items);
    });
    // Only the total of pieces is sent, not the number of artifacts: a count of 2 at 30 pieces
    // each sends 60. The skin message carries both.
    services.data.GodEquipData.sendGodArtifactComposite(this.args, this.bar.count * this.needNum, show);
  }

  private _composeSkin() {
    const { count } = this.bar;
    const show = this.closing(({ godSkins }: ResGodSkinCompoundMsg) => openGetGodSkinDlg(godSkins));
    services.data.SkinData.reqSkinCompound(this.args, count * this.needNum, count, show);
  }

  /** What was made is shown in any case. By then the player may look at other pieces, which stay. */
  private closing<Reply>(showResult: (reply: Reply) => void): (reply: Reply) => void {
    // Taken when the order is sent, not when the reply arrives, so that it belongs to the pieces
    // the order was for.
    const close = this.closesThis;
    return reply => {
      close();
      showResult(reply);
    };
  }

  private sell() {
    const { q_id, q_name, q_quality, q_icon_id, q_sell_price } = this.m_itemProto;
    // Finds the first stack of this model, so num and max in the sale are the size of that stack
    // and not the sum over several stacks.
    const findStack = () => services.data.BagPack.find(one => one.itemModelId === q_id);
    const stack = findStack();
    if (!stack) {
      services.floatTip(lang('hcItemTips'));
      return;
    }
    // The spread of a new BatchTips4Param supplies the initial values of fields that are not named
    // here.
    const sale = (num: number): BatchTips4Param => ({
      ...new BatchTips4Param(),
      title: lang('Sell'),
      name: q_name,
      quality: q_quality,
      icon: ResPath.getGoodsIcon(q_icon_id),
      num,
      max: num,
      isBtnSell: true,
      btnTitle: `${lang('Sell')} ${getRichIcon(GOLD)}{0}`,
      prices: [q_sell_price],
      sureCb: count => services.data.BagData.sendSellItemMsg(stack.itemId, count),
    });
    // The size of the stack is looked up whenever the offer is asked for, so it follows the bag,
    // and a stack that is gone gives 0.
    batchHandleTips04(() => sale(findStack()?.num ?? 0), { isModal: true });
  }
}
