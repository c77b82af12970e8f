/*
 * Shows a hero, the model he is to become and the copies that this uses up, and makes the offer
 * for the change. The host passes the hero to show(); the player then picks a target on the second
 * card and copies in the first slot. Each pick is stored and answered with host.redraw(), which is
 * expected to lead back to show(). offer() reads the same hero, target and copies. Which models
 * qualify, what they cost and which request is sent come from the rules given to the constructor.
 */
import { GodProtoManager } from '../../../data/config/gods/godProtoManager';
import { CostType } from '../../../data/config/gods/godStarRise';
import { type God, q_god, q_god_star } from '../../../data/config/godTables';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { isSpare } from '../../../data/gods/gatherSoulCounter';
import { COPY_STAR } from '../../../data/gods/godBackRewards';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { isCommonGod, isSpecialGod } from '../../../data/gods/godRules';
import { lostWithHeroes } from '../../../data/gods/precious';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray } from '../../../framework/utils/text';
import type { ResGodTransferMsg } from '../../../protocol/godArms';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { drawGod } from '../../common/godIcons';
import { openSelectGod } from '../../common/gods/godDialogs';
import { drawItemSlot, drawMaterial } from '../../common/gods/starMaterials';
import { setCellTap } from '../../framework/icons/clicks';
import { godItemUInil } from '../../framework/icons/heroIcon';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import type { GiftReward } from '../../framework/icons/rewardList';
import type { Offer } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import type { Deed } from './ceremony';
import { drawOwnGod, elementOf, heroReward, type PageGodView, whyLocked } from './parts';

type ShiftView = Pick<PageGodView<'ShiftSide'>, 'm_card0' | 'm_card1' | 'm_titleBg2' | 'm_desc2' | 'm_items'>;
type Slot = PageGodView<'MaterialSlot'>;

/** Where a transfer and an inheritance differ. */
export interface ShiftRules {
  /** The prompt that asks whether the player is sure, with the names of who goes and who comes. */
  question: number;
  /**
   * own is the element of the hero, element that of the model he might become.
   */
  allows(own: number, element: number): boolean;
  /** How many copies of the target it takes, and "item,count". */
  costs(god: GodPictorialInfo): readonly [copies: number | undefined, price: string | undefined];
  /**
   * The name of the GodDataCtrl method that is called, so both must take the hero's id, the ids of
   * the copies and a callback.
   */
  request: 'reqGodTransfer' | 'reqGodHighTransfer';
  listsTargetFirst: boolean;
}

/**
 * Stays within one element, and the price depends on the stars alone.
 */
export const TRANSFER_RULES: ShiftRules = {
  question: 112001,
  allows: (own, element) => element === own,
  costs(god) {
    const row = q_god_star.get(god.starCnt);
    return [row?.q_transferCost1, row?.q_transferCost2];
  },
  request: 'reqGodTransfer',
  listsTargetFirst: false,
};

/**
 * Here the price depends on the rebirths as well as on the stars.
 */
export const INHERIT_RULES: ShiftRules = {
  question: 112006,
  // Elements fall into two groups and a hero stays in his own: from a special one he can reach any
  // special one, otherwise any common one.
  allows: (own, element) => (isSpecialGod(own) ? isSpecialGod(element) : isCommonGod(element)),
  costs(god) {
    const row = GodProtoManager.Instance.getGodHighTransfer(god.reincarnateLv, god.starCnt);
    return [row?.q_cost_god_num, row?.q_cost];
  },
  request: 'reqGodHighTransfer',
  listsTargetFirst: true,
};

const Prompt = { chooseTarget: 100554, tooFewCopies: 112004 } as const;
const promptText = (id: number) => PromptProtoMgr.Instance.getProtoText(id);

export interface ShiftHost {
  isBusy(): boolean;
  /** The target has changed. */
  redraw(): void;
  /** Whether materials stay when their model is chosen as the target again. */
  keepsMaterials: boolean;
}

/** A hero, the one that it is to become, and what that takes: in the tabs and in the dialog. */
export class ShiftPanel {
  private god: GodPictorialInfo | undefined;
  private target: God | undefined;
  /**
   * What the player picked. Some may have been locked or used up since, so read copies wherever
   * the number counts.
   */
  private materials: readonly GodPictorialInfo[] = [];

  constructor(
    private readonly view: ShiftView,
    private readonly rules: ShiftRules,
    private readonly host: ShiftHost,
  ) {
    view.m_desc2.text = lang('112024');
    // The items of this list are functions that draw their own slot, which lets a slot for heroes
    // and a slot for an item share one list.
    view.m_items.rows<(slot: Slot) => void>((draw, slot) => draw(slot));
    setCellTap(view.m_card1, () => this.chooseTarget());
  }

  get hasTarget(): boolean {
    return !!this.god && !!this.target;
  }

  /** The models that a hero may become. */
  targetsOf({ modelId }: GodPictorialInfo): number[] {
    // Candidates are unlocked models whose first star is COPY_STAR, without the hero's own model.
    // They are sorted by element, and models of one element keep the order of the table. Sorting
    // works on the filtered array, so the table itself isn't touched.
    const own = elementOf({ modelId });
    return q_god
      .values()
      .filter(model => model.q_lock === 0 && model.q_initStar === COPY_STAR && model.q_id !== modelId)
      .filter(model => this.rules.allows(own, model.q_troopId))
      .sort((a, b) => a.q_troopId - b.q_troopId)
      .map(model => model.q_id);
  }

  canChange(god: GodPictorialInfo): boolean {
    return this.targetsOf(god).length > 0;
  }

  /**
   * The materials stay for now; chooseTarget sorts out those that don't fit the next target.
   */
  clearTarget(): void {
    this.target = undefined;
  }

  clear(): void {
    this.target = undefined;
    this.materials = [];
  }

  show(god: GodPictorialInfo | undefined): void {
    const { m_card0, m_card1, m_titleBg2, m_desc2, m_items } = this.view;
    // The hero may have become another one, and the reply was lost.
    if (god && god.modelId === this.target?.q_id) this.clear();
    // Read only after the check above, which may just have cleared it.
    const { target } = this;
    this.god = god;
    // Drops the materials that can't be used up any more, so that the slot doesn't show them as
    // chosen.
    this.materials = this.copies;
    // hasTarget looks at the stored hero, so this must follow his assignment.
    m_titleBg2.visible = m_desc2.visible = m_items.visible = this.hasTarget;
    if (god) drawOwnGod(m_card0, god);
    else godItemUInil(m_card0);
    // The second card invites a tap only if there is a hero and at least one model for him.
    if (!god || !target) {
      godItemUInil(m_card1);
      itemUIMask(m_card1, god && this.canChange(god) ? Overlay.emptyHero : Overlay.none);
      return;
    }
    // Previews the result: level and stars are the hero's, the model is the target's. His skin is
    // taken off, since it belongs to the old model.
    drawGod(m_card1, { ...god, modelId: target.q_id, skinModelId: 0 });
    const { copies, item, count } = this.costsOf(god);
    m_items.items = [
      (slot: Slot) => this.drawCopies(slot, god, target, copies),
      (slot: Slot) => {
        setCellTap(slot);
        drawItemSlot(slot, item, count);
      },
    ];
  }

  /** The change that is shown. */
  offer(perform: (deed: Deed) => void): Offer {
    // Hero and target are held fixed for this offer, so the deed concerns those that the question
    // names, even if the panel shows others by then.
    const { god, target } = this;
    if (!god || !target) return { does() {} };
    const { item, count } = this.costsOf(god);
    const deed: Deed = done => {
      // Checked again at the time of the deed, as a hero may have been locked or a copy spent
      // while the question was open. The player gets the reason as a tip, and the deed ends
      // without a request.
      const whyNot = this.whyNot(god);
      if (whyNot) {
        services.floatTip(whyNot);
        return done();
      }
      // Taken afresh rather than from the time of the offer, so the request carries only copies
      // that passed the check just made.
      const ids = this.copies.map(({ godId }) => godId);
      GodDataCtrl.Instance[this.rules.request](god.godId, ids, reply =>
        done(reply.state ? this.rewardsOf(reply, target) : undefined),
      );
    };
    return {
      whyNot: this.whyNot(god),
      costs: [{ id: item, num: count }],
      loses: lostWithHeroes(
        this.copies.map(({ godId }) => godId),
        target.q_id,
      ),
      question: PromptProtoMgr.Instance.wrapText(
        this.rules.question,
        q_god.get(god.modelId)?.q_name,
        target.q_name,
      ),
      does: () => perform(deed),
    };
  }

  /**
   * The hero's own lock is reported before a lack of copies. With a cost of 3 and 2 usable copies
   * the answer is the prompt about too few; with 3 it is false, and nothing stands in the way.
   */
  private whyNot(god: GodPictorialInfo): string | false {
    const isShort = this.copies.length < this.costsOf(god).copies;
    return whyLocked(god) || (isShort && promptText(Prompt.tooFewCopies));
  }

  /** Those chosen that can still be used up. */
  private get copies(): readonly GodPictorialInfo[] {
    // Computed at each reading, so the result follows changes in the hero data without a redraw.
    return this.materials.filter(isSpare);
  }

  /**
   * A price of "7,300" gives item 7 and count 300. A missing row gives zeros throughout, and then
   * no number of copies is too few.
   */
  private costsOf(god: GodPictorialInfo) {
    const [copies = 0, price] = this.rules.costs(god);
    const [item = 0, count = 0] = GetNumArray(price);
    return { copies, item, count };
  }

  private rewardsOf(reply: ResGodTransferMsg, target: God): GiftReward[] {
    const heroes = [...reply.pictorial, ...reply.detail];
    // As 1 or 0 it can be subtracted: if b is the target and a isn't, the sort gets 1 and puts b
    // first. The others keep their order.
    const isTarget = (god: { modelId: number }) => Number(god.modelId === target.q_id);
    if (this.rules.listsTargetFirst) heroes.sort((a, b) => isTarget(b) - isTarget(a));
    return [...heroes.map(heroReward), ...reply.items];
  }

  private drawCopies(slot: Slot, god: GodPictorialInfo, target: God, count: number): void {
    const chosen = this.materials.map(({ godId }) => godId);
    drawMaterial(slot, target, COPY_STAR, [CostType.sameModel, COPY_STAR, count], chosen);
    // The host is asked at the tap, not when the slot is drawn, because a ceremony may have begun
    // in between.
    setCellTap(slot, () => {
      if (this.host.isBusy()) return;
      const args = { god, targetModelId: target.q_id, star: COPY_STAR, count, chosen: this.materials };
      const callback = (materials: readonly GodPictorialInfo[]) => {
        // The dialog's answer replaces the former selection as a whole; nothing is merged.
        this.materials = materials;
        this.host.redraw();
      };
      openDialog(DialogWindowType.TransferSelectGodsDialog, args, { isModal: true, callback });
    });
  }

  private chooseTarget(): void {
    const { god, host } = this;
    // Without a hero there is nothing to choose a target for, and during a ceremony the target
    // must stay as it is.
    if (!god || host.isBusy()) return;
    openSelectGod(this.targetsOf(god), promptText(Prompt.chooseTarget), modelId => {
      // He may have been given up since, and what he may become is nothing for the next.
      if (this.god?.godId !== god.godId) return;
      this.target = q_god.get(modelId);
      // The request names no target: the materials tell it, so none of another model may stay.
      this.materials = this.materials.filter(copy => host.keepsMaterials && copy.modelId === modelId);
      // The redraw goes through the host because more than this panel depends on the target, such
      // as the button of the tab.
      host.redraw();
    });
  }
}
