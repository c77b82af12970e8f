/*
 * Shows what giving back one hero costs and yields, and turns that hero into an offer for the
 * host's button. show() stores the hero and draws him, the price and the list of yields; offer()
 * reads the same stored hero, so it describes whatever show() was last given. The yields join the
 * heroes from godsOfReturn with the items counted as his refund. No request leaves the panel until
 * the host runs the deed that it gets through perform.
 */
import { q_god_star } from '../../../data/config/godTables';
import { BackRewardType, GodBackRewards, godsOfReturn } from '../../../data/gods/godBackRewards';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { GodResetCounter, itemsOfRefund } from '../../../data/gods/godResetCounter';
import { onLock } from '../../../data/gods/godRules';
import { lostWithHeroes } from '../../../data/gods/precious';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray } from '../../../framework/utils/text';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { introduceGod } from '../../common/gods/godDialogs';
import { openGodBagFullTips } from '../../common/gods/godWarnings';
import { drawItemSlot } from '../../common/gods/starMaterials';
import { HeroClick, ItemClick, setCellTap } from '../../framework/icons/clicks';
import { godItemUI, godItemUInil } from '../../framework/icons/heroIcon';
import { itemUI, itemUICnt } from '../../framework/icons/itemIcon';
import type { Offer } from '../../framework/offers';
import type { Deed } from './ceremony';
import { drawOwnGod, heroReward, type PageGodView, whyLocked, withPantheon } from './parts';

type ReturnView = Pick<PageGodView<'BackSide'>, 'm_card0' | 'm_card1' | 'm_bg' | 'm_title1' | 'm_items'>;

/** A global value: the price that shows while no hero is chosen. */
const USUAL_PRICE = 1040015;

/** What a hero's return costs and gives, in the tab and in the dialog. */
export class ReturnPanel {
  private readonly counter = new GodResetCounter();
  private god: GodPictorialInfo | undefined;

  /** Over a hero's page the others can't be looked at: there is one page for all, and he would be gone from it. */
  constructor(
    private readonly view: ReturnView,
    isOverHero = false,
  ) {
    view.m_title1.text = lang('112009');
    view.m_items.rows<GodBackRewards>((line, icon) => {
      const isGod = line.type === BackRewardType.god;
      if (isGod)
        godItemUI(icon, { modelId: line.modelId, click: HeroClick.none, level: 1, starCnt: line.star });
      else itemUI(icon, line.modelId, { click: ItemClick.tips });
      itemUICnt(icon, line.num, line.modelId);
      icon.m_item_num.visible = true;
      // Only a hero line outside a hero's page gets a handler of its own; items have been given
      // ItemClick.tips above.
      setCellTap(icon, isGod && !isOverHero ? () => introduceGod(line.modelId) : undefined);
    });
  }

  show(god: GodPictorialInfo | undefined): void {
    const { m_card0, m_card1, m_bg, m_title1, m_items } = this.view;
    this.god = god;
    // Without a hero the slot still shows a price, so it can't come from a star row then. Numbers
    // missing from either source are drawn as 0.
    const [item, count] = god ? returnPrice(god) : GetNumArray(services.globalValue(USUAL_PRICE));
    m_bg.visible = m_title1.visible = m_items.visible = !!god;
    if (god) drawOwnGod(m_card0, god);
    else godItemUInil(m_card0);
    drawItemSlot(m_card1, item ?? 0, count ?? 0);
    m_items.items = god ? [...godsOfReturn(god.modelId, god.starCnt), ...this.itemLines(god)] : [];
  }

  /** The return of the hero who is shown. */
  offer(perform: (deed: Deed) => void): Offer {
    const { god } = this;
    if (!god) return { does() {} };
    const [item = 0, count = 0] = returnPrice(god);
    // Rewards show one entry for each hero, so a line is unrolled by its count: a line with num 3
    // becomes three entries at level 1.
    const heroes = godsOfReturn(god.modelId, god.starCnt).flatMap(line =>
      Array.from({ length: line.num }, () =>
        heroReward({ modelId: line.modelId, level: 1, starCnt: line.star, reincarnateLv: 0 }),
      ),
    );
    const deed: Deed = done => {
      // The lock is asked for again here, because time may pass between the offer and the deed. A
      // locked hero ends the deed with no result and no request.
      if (onLock(god.godId, true)) done();
      else
        GodDataCtrl.Instance.reqGodBack(god.godId, reply =>
          done(reply.state ? [...heroes, ...reply.items] : undefined),
        );
    };
    return {
      whyNot: whyLocked(god),
      costs: [{ id: item, num: count }],
      loses: lostWithHeroes([god.godId], god.modelId),
      // The question waits for openGodBagFullTips, which is told how many heroes will arrive;
      // asking goes on only when it calls back.
      question: ask => openGodBagFullTips(heroes.length, () => ask(withPantheon(god.godId, lang('112020')))),
      does: () => perform(deed),
    };
  }

  private itemLines({ godId }: GodPictorialInfo): GodBackRewards[] {
    return itemsOfRefund(this.counter.countGodBackResult(godId)).map(item =>
      GodBackRewards.getItem(item.itemModelId, item.num),
    );
  }
}

/**
 * A star count without a row yields no numbers, so callers must supply their own zeros.
 */
const returnPrice = (god: GodPictorialInfo) => GetNumArray(q_god_star.get(god.starCnt)?.q_returnCost);
