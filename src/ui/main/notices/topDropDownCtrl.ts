/*
 * Puts each offer into the queue of announcements and plays it when its turn comes. One panel
 * serves for all of them: the first play builds it on the view that the main page has then. A
 * change of the account hides it.
 */
import { announce } from '../../../core/announcements';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { neighbours } from '../../framework/neighbours';
import type { TopDropDownInfo } from './fundBanners';
import { TopDropDownPanel } from './topDropDownPanel';

/** Shows banners on the main page. */
export class TopDropDownCtrl {
  private static instance?: TopDropDownCtrl;
  static get Inst(): TopDropDownCtrl {
    return (TopDropDownCtrl.instance ??= new TopDropDownCtrl());
  }

  private panel: TopDropDownPanel | undefined;

  private constructor() {
    MsgDispatcher.Instance.addListener(Message.CHANGE_ACCOUNT, this, () => this.panel?.hide());
  }

  addTopInfo(info: TopDropDownInfo | null | undefined): void {
    if (info) announce('offer', () => this.play(info));
  }

  private play(info: TopDropDownInfo) {
    const page = neighbours.mainPage?.View;
    if (!page) return;
    this.panel ??= new TopDropDownPanel(page);
    const { panel } = this;
    panel.play(info);
    // The queue asks this to learn whether the banner is still there; the next one waits for it.
    return () => panel.isShowing;
  }
}
