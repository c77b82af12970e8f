import { filterName } from '../../../core/playerName';
import { services } from '../../../framework/services';
import { PersonalNoticeMsg } from '../../../protocol/notice';
import { ResRewardSucMsg } from '../../../protocol/rankings';
import { PromptProtoMgr } from '../../config/promptProtoMgr';
import { DataNode } from '../dataNode';

/** Prompts of these types are lines of the chat, and its business. All others float up. */
const CHAT_TYPES = ['3', '4', '7', '8', '9'];
/** A prompt of this type flies over the main page, with a player's head and title. */
const TITLE_TYPE = '20';
/** A prompt of this type runs through the main page's bar of news. */
const NEWS_TYPE = '21';

/** Shows what may come from any feature: numbered prompts, and rewards. */
export class NotifyDataNode extends DataNode {
  init(): void {
    // The chat hears the server's prompts by itself.
    this.onQuietly(PersonalNoticeMsg, notice => float(notice));
    this.onQuietly(ResRewardSucMsg, ({ items }) => services.windows.showHappyGetDialog(items));
  }

  /** Shows a prompt of the client's own. */
  PersonalNotice(notice: PersonalNoticeMsg): void {
    float(notice);
    services.data.ChatNode?.PersonalNotice(notice);
  }
}

function float({ promptIndex, values }: PersonalNoticeMsg): void {
  const prompts = PromptProtoMgr.Instance;
  const types = prompts.getShowType(promptIndex);
  if (types === TITLE_TYPE) {
    services.windows.floatTitle({ promptIndex, values });
    return;
  }
  const ways = types ? types.split(',').filter(type => !CHAT_TYPES.includes(type)) : [];
  if (!ways.length) return;
  const shown = [...values];
  filterName(shown);
  const text = prompts.wrapText(promptIndex, ...shown);
  if (ways.includes(NEWS_TYPE)) services.windows.broadcast(text);
  if (ways.some(type => type !== NEWS_TYPE)) services.floatTip(text);
}
