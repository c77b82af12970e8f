/*
 * Shows the result of a friendly fight with three buttons that tell of it in the world, guild or
 * cross channel. The buttons are bound once, while each result filled in picks its page and text
 * and forgets the channels used before. All three clicks end in one method, which refuses a
 * channel already used and otherwise sends a line worded for win or loss.
 */
import { CutName } from '../../../../core/playerName';
import { Channel } from '../../../../data/nodes/society/chatChannel';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { ReqChatMsg } from '../../../../protocol/chat';
import { ReqArenaRankPanelItemsMsg } from '../../../../protocol/zoneFight';
import { shareLine } from '../../../common/chat/shareLine';
import { Page } from '../resultView';
import { WarResultCmd } from '../warResultCmd';

/** A friendly fight, which the player may tell of in the chat. */
export class WarResult_COMPARE extends WarResultCmd {
  /** The channels that have heard of this fight. */
  private readonly shared = new Set<number>();

  override initLogic() {
    super.initLogic();
    const { m_world, m_guild, m_cross } = this.ui.share;
    m_world.title = lang('102225');
    m_guild.title = lang('102226');
    m_cross.title = lang('102227');
    this.click(m_world, this.onShareWorld);
    this.click(m_guild, this.onShareGuild);
    this.click(m_cross, this.onShareCross);
  }

  override changeUIType() {
    super.changeUIType();
    this.choose({ page: this.isVin ? Page.compareWin : Page.compareLoss });
    this.ui.desc.text = this.isVin ? lang('102222', this.comparedName) : lang('102223');
    this.shared.clear();
    if (this.isClickLeave) this.omitted.add('share');
  }

  private get comparedName(): string {
    // The name in the opening data goes first; the keyed one is read only when there is none.
    return CutName(this.others.role?.name ?? this.getStringDynamiInfosByKey('eName'));
  }

  onShareWorld() {
    this.shareIn(Channel.world);
  }

  onShareGuild() {
    this.shareIn(Channel.guild);
  }

  onShareCross() {
    this.shareIn(Channel.cross);
  }

  private shareIn(chattype: number) {
    if (this.shared.has(chattype)) {
      services.floatTip(lang('resultSharedBefore'));
      return;
    }
    const condition = lang(this.isVin ? 'resultShareWin' : 'resultShareLoss', this.comparedName);
    // The channel is marked in the callback and not at the click, so a line whose callback doesn't
    // run leaves the channel open for another try.
    shareLine(new ReqChatMsg({ chattype, condition }), () => {
      this.shared.add(chattype);
      services.floatTip(lang('resultShared'));
    });
  }

  override onRemove() {
    super.onRemove();
    this.MsgDispatcher.sendNetData(new ReqArenaRankPanelItemsMsg());
  }
}
