/*
 * Runs the head of a window: it draws title and moneys and answers taps on them. `setTitle` also
 * decides whether the help button does anything, and `setMoneys` redraws the row at once. Between
 * `addListener` and `removeListener`, messages about items and currencies redraw the moneys too.
 * The two callbacks belong to the owner and are used up by the first call, so a window that is
 * shown again has to set them anew.
 */
import { DIAMONDS, GOLD } from '../../../data/config/currencies';
import { q_funcopen_ProtoManger } from '../../../data/config/qFuncopenProtoManger';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import type { PageType } from '../../../framework/pageUIType';
import type { View } from '../../../platform/kit/package';
import {
  ResItemAddMsg,
  ResItemChangeMsg,
  ResItemInfosMsg,
  ResItemListRemoveMsg,
  ResItemRemoveMsg,
  ResValueItemChangeMsg,
} from '../../../protocol/items';
import { ResCurrencyChangeMsg, ResGoldChangeMsg, ResMyPlayerInfoMsg } from '../../../protocol/player';
import type { CommonCom } from '../../packages/CommonCom';
import { onPress } from '../buttonEffects';
import { backTo } from '../openPage';
import type { PageArgsVO } from '../pageArgs';
import { drawTitle } from '../pages/headTitle';
import { drawMoney, fillMoneys, openMoneySource } from '../pages/moneyRow';
import { showHelpDialog } from '../utils/confirmations';

type Call = (() => void) | null;

/** The head of a full-screen window outside of the common frame: title, help, the way out and moneys. */
export class HeadContent {
  /**
   * Comes with the title; at 0 or below, a tap on the help button does nothing.
   */
  private helpKey = 0;
  private back?: Partial<PageArgsVO>;
  private closeCb: Call = null;
  private gotoCb: Call = null;
  /**
   * Shown from the start, as the constructor calls `update`, until `setMoneys` names others.
   */
  private moneys: readonly number[] = [DIAMONDS, GOLD];

  constructor(private readonly head: View<(typeof CommonCom)['components']['HeadContent']>) {
    onPress(head.m_LeavePageBox, () => {
      // The callback is taken out before it runs, so a second tap cannot run it again, and a new
      // one that it sets through `setCloseCb` is kept.
      const close = this.closeCb;
      this.closeCb = null;
      close?.();
    });
    onPress(head.m_wenhaoBox, () => {
      if (this.helpKey > 0) showHelpDialog(this.helpKey);
    });
    this.update();
  }

  setTitle(functionId: number): void {
    const title = q_funcopen_ProtoManger.Instance.getTitleDates(functionId);
    this.helpKey = title.helpkey;
    drawTitle(this.head, title);
  }

  setMoneys(ids?: readonly number[] | null): void {
    // Null or nothing empties the row; it does not bring back the default moneys.
    this.moneys = ids ?? [];
    this.update();
  }

  update(): void {
    fillMoneys(this.head.m_list_money, this.moneys, (id, row) => {
      drawMoney(row, id);
      onPress(row, () => this.openSource(id));
    });
  }

  /** Where a tap on a money leads back to, if not to the shown page. */
  setBackPage(page?: PageType | null, tab?: number | null): void {
    // The tab overrides what `backTo` gives and is 0 if left out. Without a page, `openSource`
    // passes on undefined.
    this.back = page ? { ...backTo(page), closeAndOpenPageFootIndex: tab ?? 0 } : undefined;
  }

  /** Runs once, when the player leaves. */
  setCloseCb(callback: Call): void {
    this.closeCb = callback;
  }
  /** Runs once, when a tap on a money has led elsewhere. */
  setGotoCb(callback: Call): void {
    this.gotoCb = callback;
  }

  /** Follows what the player has, until `removeListener`. */
  addListener(): void {
    // `this` is the key under which all these messages are registered, so `removeListener` can
    // drop them together.
    MsgDispatcher.Instance.addNetListen(
      this,
      () => this.update(),
      ResItemAddMsg,
      ResItemInfosMsg,
      ResItemChangeMsg,
      ResItemRemoveMsg,
      ResItemListRemoveMsg,
      ResValueItemChangeMsg,
      ResMyPlayerInfoMsg,
      ResGoldChangeMsg,
      ResCurrencyChangeMsg,
    );
  }
  removeListener(): void {
    MsgDispatcher.Instance.removeNetListen(this);
  }

  private openSource(id: number): void {
    // If nothing was opened, the callback stays for a later tap.
    if (!openMoneySource(id, this.back)) return;
    const gone = this.gotoCb;
    this.gotoCb = null;
    gone?.();
  }
}
