import { CutName } from '../../../core/playerName';
import { EMailProtoManager } from '../../../data/config/eMailProtoManager';
import { warpGMEDesp } from '../../../data/text/placeholders';
import { warpWords2 } from '../../../framework/utils/text';
import type { MailSimple } from '../../../protocol/mail';

type Mail = Pick<MailSimple, 'mailType' | 'tempId' | 'params' | 'title' | 'content'>;

/** The `mailType` of a mail that brings its own title and text. */
const OWN_WORDS = 1;
export const Template = { standard: 1, officeNews: 68, withServers: 105 } as const;

/** What a mail says. The text is bracket markup, in which its parameters stay plain. */
export function wordsOf({ mailType, tempId, params, title, content }: Mail): { title: string; text: string } {
  if (mailType === OWN_WORDS) return { title, text: content };
  const template = EMailProtoManager.Instance.getProto(tempId || Template.standard);
  if (!template) return { title: '', text: '' };
  return { title: template.q_title, text: filled(template.q_content, tempId, params) };
}

function filled(text: string, tempId: number, params: readonly string[]): string {
  if (tempId === Template.officeNews) return warpGMEDesp(text, params);
  if (!params.length) return text;
  // Each name by itself: cutting the whole text would also make the template's own markup plain.
  return warpWords2(
    text,
    params.map(param => CutName(param, tempId === Template.withServers)),
  );
}
