import { GlobalProto } from '../../../data/config/globalProto';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { Channel } from '../../../data/nodes/society/chatChannel';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { ReqChatMsg } from '../../../protocol/chat';
import { hasGuild } from '../../framework/utils/playerState';

const NO_GUILD = 101005;

/** Puts a line into its channel, if the player may write there; `shared` runs when the channel has it. */
export function shareLine(line: ReqChatMsg, shared: () => void): void {
  const limit = GlobalProto.Instance.chatLvlLimit(line.chattype);
  if (services.data.CharactorInfo.level < limit) services.floatTip(lang('102135', limit));
  else if (line.chattype === Channel.guild && !hasGuild()) PromptProtoMgr.ShowText(NO_GUILD);
  else services.data.ChatNode.reqChat(line, shared);
}
