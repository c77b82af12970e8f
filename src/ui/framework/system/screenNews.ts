import { orders } from '../../../core/orders';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import { pointer } from '../../../platform/pointer';
import { guarded } from '../../../platform/report';
import { ResRechargeSuccessMsg } from '../../../protocol/recharge';
import { ASKED } from '../keptPlaces';
import { neighbours } from '../neighbours';
import type { UISystem } from './uiSystem';

const hub = MsgDispatcher.Instance;
/** So often news look whether the player is still busy. */
const WHILE_BUSY = 1000;
const UNTIL_RELEASED = 100;

/**
 * Shows the open page and dialogs anew when the data nodes know more than these have heard:
 *
 * - after news, when anything may have changed: the connection is back, a day begins, a purchase has come. Questions close;
 * - after answers, when the server has told what the client asks by itself then. Questions stay.
 *
 * The main page and the city follow what the server tells. A page, a tab or a dialog that opens while earlier orders are
 * on their way is shown anew when they have been answered.
 */
export class ScreenNews {
  /** When the last news came. What has opened since then, as because of them, asks about nothing old. */
  private toldAt = -Infinity;

  constructor(private readonly ui: UISystem) {
    // Whoever else hears of it comes first: data nodes, fights. Until then the screens are covered, and nobody is busy.
    hub.addListener(Message.RECONNECT_SOCKET, this, () => {
      this.toldAt = orders.begunAt;
      clock.callLater(this, this.showNews);
    });
    hub.addListener(Message.NEW_DAY, this, this.onNews);
    // What was bought opens more than its own message tells, and the screens ask for it.
    hub.addNetListen(this, this.onNews, ResRechargeSuccessMsg);
    for (const answers of [Message.FIRST_ANSWERS, Message.PASSED_OVER])
      hub.addListener(answers, this, this.onAnswers);
    hub.addListener(Message.CHANGE_ACCOUNT, this, () => clock.clearAll(this));
    neighbours.followAnswers = show => this.followAnswers(show);
  }

  private onNews(): void {
    this.toldAt = clock.now;
    this.showSoon();
  }

  private showSoon(): void {
    if (isBusy()) clock.once(WHILE_BUSY, this, this.showSoon);
    else clock.callLater(this, this.showNews);
  }

  private onAnswers(): void {
    if (isBusy()) clock.once(WHILE_BUSY, this, this.onAnswers);
    else clock.callLater(this, this.showAnswers);
  }

  /**
   * On a slow line the player goes on to another screen before the server has answered what he has bought or done. What
   * that changes, such as the next price or what is chosen, the screen shows when it has been answered.
   */
  private followAnswers(show: () => void): void {
    const showSoon = () => {
      if (pointer.pressed) clock.once(UNTIL_RELEASED, this, showSoon);
      else guarded('showing what has been answered', show);
    };
    orders.afterEarlierAnswers(showSoon);
  }

  private showNews(): void {
    guarded('asking for what the city shows', () => neighbours.mainCity?.askAnew());
    showPage();
    for (const dialog of [...this.ui.getOpeningDialogs()]) dialog.showNews(this.toldAt);
    guarded('showing the chat anew', () => neighbours.mainPage?.showChatAnew());
    // The page hears what it has asked just now, but not all dialogs over it do.
    clock.once(ASKED, this, () => orders.afterAnswers(() => this.showInDialogs()));
  }

  private showAnswers(): void {
    showPage();
    this.showInDialogs();
  }

  private showInDialogs(): void {
    for (const dialog of [...this.ui.getOpeningDialogs()]) dialog.showAnew();
  }
}

/** A lesson must find its marks where they are, and a finger what it holds. */
const isBusy = () => services.isGuiding() || !!pointer.pressed;

const showPage = () => guarded('showing the page anew', () => neighbours.frame?.showAnew());
