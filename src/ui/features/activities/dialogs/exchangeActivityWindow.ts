/*
 * Lists the heroes or stacks that fit one requirement of an exchange and lets the player tick
 * those to give away. Ticks are kept in offered, a working list beside the entry, and each change
 * redraws the list. refresh() also runs when the player's belongings change and drops what is no
 * longer there. confirm() writes the ids and their count into the entry and then answers the
 * opener.
 */
import { ItemProtoManager } from '../../../../data/config/itemProtoManager';
import { isGodInTroops, onLock } from '../../../../data/gods/godRules';
import { WidgetType } from '../../../../data/nodes/activities/activityKinds';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import type { Component } from '../../../../platform/kit/component';
import { ItemInfo } from '../../../../protocol/itemRecords';
import { type ExchangeEntry, heroesFor, idsFor, stacksFor } from '../../../common/activities/exchangeEntries';
import { BELONGINGS, countOfStacks } from '../../../common/activities/exchangeLists';
import { fillList } from '../../../common/activities/rewardIcons';
import { openGodInTeamsTips, TroopWarning } from '../../../common/gods/godWarnings';
import { dialog } from '../../../framework/dialog';
import { HeroClick, ItemClick, ownId } from '../../../framework/icons/clicks';
import { godItemUI } from '../../../framework/icons/heroIcon';
import { showItem } from '../../../framework/icons/itemIcon';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { layout } from '../../../framework/layout';
import { CommonCom } from '../../../packages/CommonCom';

const View = layout(CommonCom, 'UpStarSelectGodsDialog', {
  frame: 'm_bgCom',
  hint: 'm_tipTxt',
  sure: 'm_sure',
  list: 'm_godList',
  fillUp: 'm_oneKey',
});

/** Lets the player offer stacks or heroes for one requirement of an exchange. Only his "OK" changes the entry. */
export class ExchangeActivityWindow extends dialog(View) {
  protected override answersFirst = true;
  private offered: bigint[] = [];

  override initLogic() {
    const { hint, sure, fillUp } = this.ui;
    this.title = lang('108001');
    hint.ubb = lang('108002');
    fillUp.visible = false;
    sure.title = lang('sure');
    // With the fill-up button hidden, the sure button moves to the middle: a view of 600 and a
    // button of 200 give x = 200.
    sure.x = (this.View!.width - sure.width) / 2;
    this.click(sure, this.confirm);
    // An earlier exchange may take what is offered here.
    for (const news of BELONGINGS) this.listen(news, this.refresh);
  }

  override fill(entry: ExchangeEntry) {
    // Copies the ids, so ticking leaves the entry alone, and does so on the first fill only, so a
    // later one keeps the player's ticks.
    if (this.isFirstFill) this.offered = [...(entry.LongId ?? [])];
    this.refresh();
  }

  override refresh() {
    const { args: entry } = this;
    const { list } = this.ui;
    const there = idsFor(entry);
    // An id that has left the player's belongings must not stay offered, or confirm() would still
    // write it into the entry.
    this.offered = this.offered.filter(id => there.includes(id));
    if (entry.type === WidgetType.heroesWanted) {
      fillList(list, heroesFor(entry), ({ m_item, m_lock }, { modelId, godId, level, starCnt }) => {
        godItemUI(m_item, { modelId, godId, ownerId: ownId(), click: HeroClick.none, level, starCnt });
        // The lock also marks heroes who serve in a troop. addHero turns down only the locked ones
        // and has openGodInTeamsTips ask about the others.
        m_lock.visible = onLock(godId) || isGodInTroops(godId);
        this.offerOnTap(m_item, godId, () => this.addHero(godId));
      });
    } else {
      fillList(list, stacksFor(entry), ({ m_item, m_lock }, { itemModelId, itemId, num }) => {
        showItem(m_item, itemModelId, num, ItemClick.none);
        m_lock.visible = false;
        this.offerOnTap(m_item, itemId, () => this.toggle(itemId));
      });
    }
  }

  private offerOnTap(icon: Component, id: bigint, add: () => void): void {
    const isOffered = this.offered.includes(id);
    itemUIMask(icon, isOffered ? Overlay.ticked : Overlay.none);
    // Taking an offer back skips the checks that addHero makes. The handler is chosen while the
    // row is drawn, so toggle() has to redraw for the next tap to do the opposite.
    this.click(icon, isOffered ? () => this.toggle(id) : add);
  }

  private addHero(godId: bigint): void {
    if (onLock(godId, true)) return;
    // Heroes are limited to the number needed; stacks go straight to toggle() without this check.
    if (this.offered.length >= this.args.needNum) {
      services.floatTip(lang('103022'));
      return;
    }
    openGodInTeamsTips(godId, answer => {
      if (answer === TroopWarning.inNoTroop || answer === TroopWarning.sure) this.toggle(godId);
    });
  }

  private toggle(id: bigint): void {
    // Builds a new array each time. After confirm() the entry holds the old one, which a push
    // would change behind its back.
    this.offered = this.offered.includes(id)
      ? this.offered.filter(other => other !== id)
      : [...this.offered, id];
    this.ui.list.redraw();
  }

  private confirm(): void {
    const { args: entry, offered } = this;
    const isOfHeroes = entry.type === WidgetType.heroesWanted;
    entry.LongId = offered;
    entry.num = isOfHeroes ? offered.length : countOfStacks(offered);
    // Only the first offered stack is handed to the opener. Heroes or an empty offer give
    // undefined, and the entry is updated all the same.
    const stack =
      isOfHeroes || !offered.length ? undefined : ItemProtoManager.Instance.getItemBySId(offered[0]);
    // The opener keeps it longer than the item manager does.
    this.answer(stack && new ItemInfo(stack.item_s));
  }
}
