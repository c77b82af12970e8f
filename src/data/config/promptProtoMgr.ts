import { ResPath } from '../../core/resPath';
import { services } from '../../framework/services';
import { fullVerPath } from '../../framework/utils/fileAddress';
import { lang } from '../../framework/utils/lang';
import { warpWords } from '../../framework/utils/text';
import { PersonalNoticeMsg } from '../../protocol/notice';
import { type Id, num, table, txt } from './table';

/** A picture tag around the word "go": the button that leads to what a prompt talks of. */
const GO_TAG = /\[img=([^\]]*)\]go\[\/img\]/gi;
const GO_ICON = 'liaotian_go.png';

export const q_prompt_def = table(
  'q_prompt_def',
  {
    q_id: num,
    q_text: txt,
    /** "type,type": how the prompt is shown */
    q_type: txt,
  },
  {
    each: prompt => {
      prompt.q_text = prompt.q_text.replace(GO_TAG, (_, target) => {
        return `[img=42,42,0,middle,${target}]${fullVerPath(ResPath.UBBIcon + GO_ICON)}[/img]`;
      });
    },
  },
);

/** The numbered notices that the server and the client show. */
export class PromptProtoMgr {
  static readonly Instance = new PromptProtoMgr();

  /** A missing prompt tells the player its number. */
  getProto(id: Id) {
    const prompt = q_prompt_def.find(id);
    if (!prompt) services.floatTip(lang('promptTips', id));
    return prompt;
  }

  /** "type,type", or 0 for a missing prompt. */
  getShowType(id: Id): string | 0 {
    const prompt = this.getProto(id);
    if (!prompt) return 0;
    return prompt.q_type === '0' ? '2' : prompt.q_type || '2';
  }

  getProtoText(id: Id): string {
    return this.getProto(id)?.q_text ?? '';
  }

  wrapText(id: Id, ...values: unknown[]): string {
    return warpWords(this.getProtoText(id), ...values);
  }

  /** Shows a prompt just as if the server had sent it: its values stay plain. */
  static ShowText(id: number, values: readonly unknown[] = []): void {
    const notice = new PersonalNoticeMsg({ promptIndex: id, values: values.map(String) });
    services.data.NotifyDataNode?.PersonalNotice(notice);
  }
}
