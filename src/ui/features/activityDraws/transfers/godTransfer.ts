/*
 * Lets a player turn one god into another of the same element group, paying with copies of the
 * target. The title reads the mission and its settings into a body and hands it to the page, which
 * lists candidates, keeps the chosen source, target and copies, and builds the request. The shared
 * page checks that nothing is playing, asks the question, plays the effect and sends. A successful
 * answer clears the whole choice, because the listed gods have changed.
 */
import { ResPath } from '../../../../core/resPath';
import { ALL_ELEMENTS, q_god, q_god_star } from '../../../../data/config/godTables';
import { PromptProtoMgr } from '../../../../data/config/promptProtoMgr';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { isCommonGod, isGodFire, isGodInTroops, isSpecialGod, onLock } from '../../../../data/gods/godRules';
import { lostWithHeroes } from '../../../../data/gods/precious';
import { numberAt } from '../../../../data/nodes/activities/widgetParams';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { lang } from '../../../../framework/utils/lang';
import { getColorByArgs } from '../../../../framework/utils/markup';
import { toNumber } from '../../../../framework/utils/text';
import type { Component } from '../../../../platform/kit/component';
import { ResGodTransferMsg } from '../../../../protocol/godArms';
import type { GodPictorialInfo } from '../../../../protocol/godRecords';
import type { ActivityView } from '../../../common/activities/activityView';
import { fillList } from '../../../common/activities/rewardIcons';
import { drawGod } from '../../../common/godIcons';
import { openSelectGod } from '../../../common/gods/godDialogs';
import { openGodInTeamsTips, TroopWarning } from '../../../common/gods/godWarnings';
import { onTap } from '../../../framework/buttonEffects';
import { HeroClick } from '../../../framework/icons/clicks';
import { godItemUI } from '../../../framework/icons/heroIcon';
import { RewardKind } from '../../../framework/icons/rewardList';
import { openDialog } from '../../../framework/openDialog';
import { showHelpDialog } from '../../../framework/utils/confirmations';
import { getGodEleIcons } from '../../../framework/utils/functionIcons';
import type { TabItemInfo } from '../../../framework/widgets/tabUI';
import { showRewardWindow } from '../parts';
import { isSameGroup, type Outcome, TransferBodyInfo, TransferPage, TransferTitle } from './transferPage';

/**
 * Keys for the walk in draw. They start at 2 because drawHead already uses 0 and 1 for the picture
 * and the time.
 */
const Own = { lightAndDark: 2, stars: 3 } as const;
const MISSION = 2072;
/**
 * The shared body reads the count of transfers from the widget after the button, here 4, so that
 * number is taken too.
 */
const BodyWidget = { costCount: 1, costStars: 2, button: 3 } as const;
const Prompt = { chooseTarget: 100554, areYouSure: 112001, tooFewCopies: 112004 } as const;
const HELP = 111;
/** Only gods that are born with these stars can be a target. */
const TARGET_STARS = 5;

/**
 * A model without a row in the table counts as element 0.
 */
const elementOf = ({ modelId }: GodPictorialInfo) => q_god.get(modelId)?.q_troopId ?? 0;
const promptText = (id: number) => PromptProtoMgr.Instance.getProtoText(id);

const newGod: Outcome<typeof ResGodTransferMsg> = {
  reply: ResGodTransferMsg,
  show({ state, pictorial, detail, items }) {
    // A refused transfer brings no window.
    if (!state) return;
    const gods = [...pictorial, ...detail].map(({ modelId, level, starCnt }) => ({
      type: RewardKind.hero,
      itemModelId: modelId,
      num: 1,
      level,
      star: starCnt,
    }));
    // An answer can succeed and still list nothing, and then no empty window is opened.
    if (gods.length || items.length) showRewardWindow([...gods, ...items]);
  },
};

/**
 * The defaults hold until draw finds the activity's own values: special elements are open, and
 * five stars are enough.
 */
class Title27BodyInfo extends TransferBodyInfo {
  isOpenLightDark = true;
  /** The least stars of a god that is transferred. */
  shiftGodStars = TARGET_STARS;

  getNeedCostGodCount(): number {
    return numberAt(this.mission?.widgets ?? [], BodyWidget.costCount);
  }

  getNeedCostGodStars(): number {
    return numberAt(this.mission?.widgets ?? [], BodyWidget.costStars);
  }
}

/**
 * The chosen copies belong to the target, not to the source. They outlive a change of source and
 * count again if the same target is picked.
 */
class Title27Page extends TransferPage<Title27BodyInfo, GodPictorialInfo> {
  /** The copies of the target that pay for it. */
  private m_selectedGods: readonly GodPictorialInfo[] = [];

  /**
   * The copies go first, because the shared part redraws the price at once and would still show
   * those already spent.
   */
  override startOver(): void {
    this.m_selectedGods = [];
    super.startOver();
  }

  /**
   * Before a body is set, special elements count as open.
   */
  private allows(element: number): boolean {
    return isCommonGod(element) || (isSpecialGod(element) && (this.m_body?.isOpenLightDark ?? true));
  }

  private get needed(): number {
    return this.m_body?.getNeedCostGodCount() ?? 0;
  }

  protected tabIcons(): TabItemInfo[] {
    // The position of an icon in the full list is its element. Candidates compare the tab's index
    // with the element directly, so elements dropped here must stand at the end of that list.
    return getGodEleIcons().filter((_, element) => element === ALL_ELEMENTS || this.allows(element));
  }

  protected candidates(): GodPictorialInfo[] {
    const isOnTab = (element: number) =>
      this.m_topIndex === ALL_ELEMENTS ? this.allows(element) : element === this.m_topIndex;
    // The filter makes a new array, so sorting leaves the player's own list in its order. More
    // stars come first, then the higher level, then the lower model id.
    return GodDataCtrl.Instance.GodPicInfos.filter(
      god => isOnTab(elementOf(god)) && this.canShift(god) && !isGodFire(god),
    ).sort((a, b) => b.starCnt - a.starCnt || b.level - a.level || a.modelId - b.modelId);
  }

  /**
   * Stars at birth and stars now are separate conditions: a god born with four stars and raised to
   * six is still refused.
   */
  private canShift({ modelId, starCnt }: GodPictorialInfo): boolean {
    return (
      q_god.get(modelId)?.q_initStar === TARGET_STARS &&
      starCnt >= (this.m_body?.shiftGodStars ?? TARGET_STARS)
    );
  }

  /**
   * Locked gods and those in a troop stay in the list but are not selected by themselves. If no
   * other is left, the cards stay empty until the player taps one.
   */
  protected override firstOf(gods: readonly GodPictorialInfo[]): GodPictorialInfo | undefined {
    return gods.find(({ godId }) => !onLock(godId) && !isGodInTroops(godId));
  }

  protected override onCandidate(god: GodPictorialInfo): void {
    if (onLock(god.godId, true)) return;
    // The selection happens in the callback, so any answer but these two leaves the earlier choice
    // as it was.
    openGodInTeamsTips(god.godId, answer => {
      if (answer === TroopWarning.inNoTroop || answer === TroopWarning.sure) this.select(god);
    });
  }

  protected idOf(god: GodPictorialInfo): bigint {
    return god.godId;
  }

  protected drawSource(icon: Component, god: GodPictorialInfo): void {
    drawGod(icon, god);
  }

  protected drawTarget(icon: Component, god: GodPictorialInfo): void {
    // The target is shown with the level and stars of the source. The skin is reset, since it
    // belongs to the source's model.
    drawGod(icon, { ...god, modelId: this.targetId, skinModelId: 0 });
  }

  protected override drawCards(): void {
    const { m_titleBg2, m_items, m_desc2 } = this.view;
    // The answer to a transfer may have been lost: what it cost is gone.
    this.m_selectedGods = this.m_selectedGods.filter(({ godId }) =>
      GodDataCtrl.Instance.getGodPicByGodId(godId),
    );
    const { source } = this;
    super.drawCards();
    // The shared drawing has just hidden the price, so returning here leaves it hidden when there
    // is no source or nothing to pay.
    if (!source || this.needed <= 0 || this.view.disposed) return;
    m_titleBg2.visible = m_items.visible = m_desc2.visible = true;
    fillList(m_items, [source], slot => this.drawCost(slot, source));
  }

  /**
   * Draws the price as one slot. Without a target it shows a random-hero picture for the required
   * stars, and with one it shows the target's own model.
   */
  private drawCost(slot: ActivityView<'LimitedPrize'>, god: GodPictorialInfo): void {
    const { targetId, needed, m_selectedGods: chosen } = this;
    const { m_item, m_num } = slot;
    const star = this.m_body?.getNeedCostGodStars() ?? 0;
    slot.name = 'copies';
    godItemUI(m_item, {
      modelId: targetId || god.modelId,
      click: HeroClick.none,
      starCnt: star,
      reincarnateLv: 0,
      showLimited: !!targetId,
    });
    if (!targetId) m_item.m_icon.url = ResPath.get_God_Head(q_god_star.get(star)?.q_random_icon ?? '');
    // Copies kept from an earlier target are not counted while none is chosen: with two needed,
    // the slot shows 0 of 2.
    m_num.html = getColorByArgs(targetId ? chosen.length : 0, needed);
    const callback = (gods: readonly GodPictorialInfo[]) => {
      this.m_selectedGods = gods;
      // Drawing again gives the slot's tap the new selection, which the dialog receives as already
      // chosen.
      this.drawCards();
    };
    onTap(slot, () => {
      if (this.m_playing) return;
      const args = { god, targetModelId: targetId, star, count: needed, chosen };
      // Copies can't be picked before it is known of whom, so the first tap leads to the choice of
      // a target.
      if (targetId) openDialog(DialogWindowType.TransferSelectGodsDialog, args, { isModal: true, callback });
      else this.pickTarget(god);
    });
  }

  /**
   * The shared page uses this list also to decide which candidates can be selected and whether a
   * chosen target still holds, so a stricter condition here affects more than the dialog.
   */
  protected targetsOf(god: GodPictorialInfo): number[] {
    return q_god
      .values()
      .filter(row => row.q_isRdebris === 1 && row.q_lock === 0 && row.q_initStar === TARGET_STARS)
      .filter(row => row.q_id !== god.modelId && isSameGroup(row.q_troopId, elementOf(god)))
      .sort((a, b) => a.q_troopId - b.q_troopId)
      .map(row => row.q_id);
  }

  protected pickTarget(god: GodPictorialInfo): void {
    openSelectGod(this.targetsOf(god), promptText(Prompt.chooseTarget), modelId => {
      // Picking the same target again keeps its copies. This comes before setTarget, which draws
      // the price from them.
      if (!this.m_selectedGods.some(copy => copy.modelId === modelId)) this.m_selectedGods = [];
      this.setTarget(god, modelId);
    });
  }

  protected override get losses() {
    return lostWithHeroes(
      this.m_selectedGods.map(({ godId }) => godId),
      this.targetId,
    );
  }

  protected override get whyNot() {
    // With two needed, one copy gives the prompt and two give false, which lets the button act. A
    // price of 0 never blocks.
    return this.m_selectedGods.length < this.needed && promptText(Prompt.tooFewCopies);
  }

  /** The request names the god that is transferred, and after it those that pay. */
  protected transfer(god: GodPictorialInfo): void {
    // The order matters: source 11 paid for with 21 and 22 becomes "11,21,22". The target isn't in
    // this list, as confirm sends it separately.
    const ids = [god, ...this.m_selectedGods].map(({ godId }) => godId);
    const names = [god.modelId, this.targetId].map(id => q_god.get(id)?.q_name);
    const question = PromptProtoMgr.Instance.wrapText(Prompt.areYouSure, ...names);
    this.confirm(question, BodyWidget.button, ids.join(','), newGod);
  }
}

/** Turns a god into another one, for copies of that one. */
export class NewActivityTitle_27 extends TransferTitle<Title27Page> {
  override initLogic() {
    this.page = new Title27Page(this.ui);
    this.ui.m_desc.ubb = lang('112021');
    this.ui.m_desc2.ubb = lang('112024');
    this.click(this.ui.m_help, () => showHelpDialog(HELP));
    // After a refusal the choice stays, so the player can try again without picking anew.
    this.listen(ResGodTransferMsg, ({ state }) => state && this.page.startOver());
  }

  draw() {
    const body = new Title27BodyInfo(this.activityId, this.missionsOf(MISSION)[0], BodyWidget.button);
    this.drawHead();
    this.walk({
      [Own.lightAndDark]: ({ params }) => {
        // Any value but "1" closes the special elements.
        body.isOpenLightDark = params[0] === '1';
      },
      [Own.stars]: ({ params }) => {
        body.shiftGodStars = toNumber(params[0]);
      },
    });
    // This has to come after the walk, because it draws the tabs and candidates at once from the
    // values collected above.
    this.page.setBody(body);
  }
}
