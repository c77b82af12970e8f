import { filterName } from '../../../core/playerName';
import { services } from '../../../framework/services';
import { PersonalNoticeMsg } from '../../../protocol/notice';
import { PromptProtoMgr } from '../../config/promptProtoMgr';
import { features } from '../../features';
import { DataNode } from '../dataNode';

/** Prompts of these types are lines of the chat, and its business. All others float up. */
const CHAT_TYPES = ['3', '4', '7', '8', '9'];
/** A prompt of this type flies over the main page, with a player's head and title. */
const TITLE_TYPE = '20';

/** Shows numbered prompts, whoever sends them. */
export class NotifyDataNode extends DataNode {
  init(): void {
    // The chat hears the server's prompts by itself.
    this.onQuietly(PersonalNoticeMsg, notice => float(notice));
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
    features.floatTitle({ promptIndex, values });
    return;
  }
  if (!types || types.split(',').every(type => CHAT_TYPES.includes(type))) return;
  const shown = [...values];
  filterName(shown);
  services.floatTip(prompts.wrapText(promptIndex, ...shown));
}
