/*
 * Runs the view in which a hero gains a star, either as its own tab or lent to the awakening tab.
 * `onDisplay` and `onDisplayByAwaken` both lead to `show`, which draws the hero and remembers him
 * for the button. The button's `offer` joins him with the chosen materials and ends in `send`,
 * which orders the star and then shows the gains. `awakening` is set only during a loan;
 * `endAwakening` closes the loan and gives the screen back.
 */
import type { Rune } from '../../../data/config/gods/godGrowthTables';
import { GodProtoManager } from '../../../data/config/gods/godProtoManager';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { shortNumberByUnit } from '../../../framework/utils/text';
import type { GodInfo } from '../../../protocol/godRecords';
import type { ConditionGod } from '../../../protocol/gods';
import { GodTab, type GodTabLogic } from '../../common/gods/godPage';
import * as GodUtils from '../../common/gods/godUtils';
import { StarMaterials } from '../../common/gods/starMaterials';
import { onPress } from '../../framework/buttonEffects';
import { RuneState, runeItemUI } from '../../framework/icons/gearIcons';
import { setIconItem3 } from '../../framework/icons/labels';
import { type Offer, onOffer, stands } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import { priceColour } from '../../framework/utils/itemTexts';
import { labelStarInfo, raisedSkill, showStarInfo } from './nextStar';
import { type GodView, RuneChoice, SkillResult } from './parts';
import { awakens } from './tabBar';

const gods = GodDataCtrl.Instance;
const protos = GodProtoManager.Instance;

/**
 * Page indexes of the view's controller, so the numbers have to agree with the layout.
 */
const Mode = { star: 0, full: 1, awakening: 2 } as const;

/** The tab on which a hero gains a star for other heroes. The awakening tab borrows it, with a rune. */
export class GodUpStarComLogic implements GodTabLogic {
  readonly m_index = GodTab.UpStar;

  /**
   * The hero shown last, for whom the button's offer is made.
   */
  private god: GodInfo | undefined;
  private readonly materials: StarMaterials;
  /** While the view is lent: the rune for the new star, and what shows the awakening tab again. */
  private awakening: { rune: Rune; star: number; back: () => void } | undefined;

  constructor(private readonly view: GodView<'UpStarCom'>) {
    this.materials = new StarMaterials(view.m_godList, () => {
      view.m_upStarBtn.m_redPoint.visible = stands(this.offer);
    });
    labelStarInfo(view.m_starInfoCom);
    view.m_tipTxt.text = lang('103010');
    view.m_fullStarLvl.text = lang('103011');
    view.m_title.text = lang('103034');
    view.m_runeTxt.text = lang('112002');
    view.m_cancel.title = lang('cancel');
    // Given as a function, so the offer is built from the hero and materials of the moment, not
    // from those at construction.
    onOffer(view.m_upStarBtn, () => this.offer);
    onPress(view.m_cancel, () => this.endAwakening());
    onPress(view.m_rune, () => this.chooseRune());
  }

  get isAwakening(): boolean {
    return !!this.awakening;
  }

  /** An awakening that was begun goes on as long as its star is the next. */
  onDisplay(god: GodInfo, tab: number): void {
    // An awakening begun at 10 stars waits for star 11. While the hero has 10 it stays; once he
    // has 11, his next star is 12 and it is dropped.
    if (this.awakening?.star !== god.starCnt + 1) this.awakening = undefined;
    // A hero whose further stars are awakenings appears in this tab only while one is under way;
    // the others appear whenever the tab is chosen.
    this.view.visible = tab === this.m_index && (this.isAwakening || !awakens(god));
    if (this.view.visible) this.show(god);
  }

  onDisplayByAwaken(god: GodInfo, rune: Rune, back: () => void): void {
    this.awakening = { rune, star: god.starCnt + 1, back };
    this.view.visible = true;
    this.show(god);
  }

  /**
   * Drops the state but neither hides the view nor calls `back`; that is left to `endAwakening`.
   */
  onRemove(): void {
    this.materials.clear();
    this.awakening = undefined;
  }

  private show(god: GodInfo): void {
    const { view } = this;
    const button = view.m_upStarBtn;
    this.god = god;
    // Else the button would still raise the hero before him.
    if (!protos.getProto_god(god.modelId)) {
      view.visible = false;
      return;
    }
    const isFull = protos.isFullGodStar(god.modelId, god.starCnt);
    const isAwakening = GodUtils.isCreation(god.starCnt);
    // Full is tested first, because a hero at his last star can count as a creation too.
    view.m_c1.selectedIndex = isFull ? Mode.full : isAwakening ? Mode.awakening : Mode.star;
    button.m_c1.selectedPage = isFull ? 'disabled' : 'plain';
    button.m_title.text = lang(isAwakening && !isFull ? '112001' : '103001');
    button.touchable = !isFull;
    this.materials.show(god);
    // There is no next star to price or preview, so the parts below are left alone.
    if (isFull) return;
    // Each star has its price in just one of the two fields; the undefined one hides itself.
    showPrice(view.m_cost, isAwakening ? protos.getNeedUpStarCost(god.starCnt) : undefined);
    showPrice(view.m_cost2, isAwakening ? undefined : protos.getNeedUpStarCost(god.starCnt));
    if (this.awakening) runeItemUI(view.m_rune, this.awakening.rune.q_id, RuneState.held);
    showStarInfo(view.m_starInfoCom, god);
  }

  private get offer(): Offer {
    const { god } = this;
    // Without a hero, or with full stars, the offer carries a reason and an action that does
    // nothing, so no request can start from it.
    if (!god || protos.isFullGodStar(god.modelId, god.starCnt)) return { whyNot: lang('103011'), does() {} };
    return this.materials.offer(god, taken => this.send(god, taken));
  }

  private send({ godId, modelId, starCnt }: GodInfo, taken: ConditionGod[]): void {
    // Worked out before the request, from the stars he still has. The raised skill belongs to this
    // step and not to the one after it.
    const skill = raisedSkill(modelId, starCnt);
    const isAwakening = GodUtils.isCreation(starCnt);
    // This very object is compared when the answer comes. `chooseRune` changes the rune inside it,
    // so another rune doesn't make it another awakening.
    const { awakening } = this;
    // 0 means no rune, as for an ordinary star.
    const rune = (isAwakening && awakening?.rune.q_id) || 0;
    // A raised skill is shown first, but only if his breakthroughs make it active; the rune dialog
    // comes only when no skill was shown.
    const showGains = (god: GodInfo) => {
      if (skill && protos.isActGodSkill(modelId, skill.id, god.breakcnt)) {
        GodUtils.openGodSkillUpLvlDialog(SkillResult.M_SkillUpLvl, skill.id, skill.level);
      } else if (isAwakening) GodUtils.openGetGodRuneDlg(god);
    };
    gods.setLastGodInfo(godId);
    gods.SendGodUpStarMsg(godId, taken, rune, () => {
      // The player may have begun that of another hero since.
      if (this.awakening === awakening) this.endAwakening();
      gods.refreshGodData(godId);
      // The reply doesn't tell the new rune.
      GodUtils.onSuccess(GodUtils.GrowthKind.star, godId, () => gods.getGodInfo(godId, showGains));
    });
  }

  private chooseRune(): void {
    const { god, awakening } = this;
    if (!god || !awakening) return;
    const callback = (rune: Rune) => {
      // Changes the awakening for which the dialog was opened, and `send` reads the rune from
      // there.
      awakening.rune = rune;
      runeItemUI(this.view.m_rune, rune.q_id, RuneState.held);
    };
    openDialog(DialogWindowType.GodRuneSelDlg, [RuneChoice.answer, awakening.star, god, awakening.rune], {
      isModal: true,
      callback,
    });
  }

  private endAwakening(): void {
    const { awakening } = this;
    if (!awakening) return;
    // `onRemove` clears the field, but the local still holds `back`. That is called last, when
    // this view is already hidden and its state gone, so the awakening tab can take over.
    this.onRemove();
    this.view.visible = false;
    awakening.back();
  }
}

function showPrice(
  view: GodView<'UpStarCom'>['m_cost'],
  price?: readonly [item: number, count: number],
): void {
  view.visible = !!price;
  if (!price) return;
  const [id, num] = price;
  setIconItem3(view, itemIconUrl(id), warpColorStr(priceColour({ id, num }), shortNumberByUnit(num)));
}
