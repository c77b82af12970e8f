/*
 * Shows the devils of friends in the short form of the shared list, with the tickets above it.
 * News of devils or of friendships rebuilds the list, while a timer of one second only moves the
 * countdowns. Displaying the window also clears the node's record of new friend devils and draws
 * everything afresh.
 */
import { FRIENDS } from '../../../data/nodes/devil/devilBosses';
import { SECOND } from '../../../framework/utils/durations';
import { lang } from '../../../framework/utils/lang';
import * as wire from '../../../protocol/devilBefall';
import { ResRelationListMsg } from '../../../protocol/relations';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageBoss } from '../../packages/PageBoss';
import { DevilList } from './devilList';
import { DEVIL_NEWS, devils, drawTickets, FRIENDS_NEWS } from './parts';

const View = layout(PageBoss, 'FriendBosses', {
  frame: 'm_n0',
  tickets: 'm_n2',
  list: 'm_n3',
  empty: 'm_empty',
});

/** The devils of the player's friends. */
export class FriendBossWindow extends dialog(View) {
  private list!: DevilList;

  override initLogic() {
    const { tickets, list, empty } = this.ui;
    this.title = lang('101068');
    empty.text = lang('devilNoneOfFriends');
    this.list = new DevilList(list, {
      isFull: false,
      round: Math.round,
      devils: () => devils().getFriendBoss(),
    });
    this.offers(tickets, () => devils().tickets, tickets.m_add);
    this.listen(wire.ResTicketInfoMsg, () => drawTickets(tickets));
    for (const news of DEVIL_NEWS) this.listen(news, this.rebuild);
    this.hideUntilTold(ResRelationListMsg, empty);
    // Relation messages also come for other types of relation, and those leave the list as it is.
    for (const news of FRIENDS_NEWS) this.listen(news, ({ type }) => type === FRIENDS && this.rebuild());
    this.every(SECOND, () => this.list.tick());
  }

  override onDisplay() {
    devils().clearNewFriendBoss();
    drawTickets(this.ui.tickets);
    this.rebuild();
  }

  private rebuild() {
    this.list.rebuild();
    // Read after the list's rebuild, because `shown` still holds the earlier devils until then.
    this.ui.empty.visible = !this.list.shown.length;
  }
}
