import { type Id, textTable, txt } from './table';

/** A help page: "paragraph,paragraph". */
export const q_help_main = textTable('q_help_main', { q_id: txt, q_contents: txt });
/** A paragraph; "|" stands for a line break. */
export const q_help_content = textTable('q_help_content', { q_id: txt, q_title: txt, q_content: txt });

export class HelpProtoManager {
  static readonly Instance = new HelpProtoManager();

  getMainProto(id: Id) {
    return q_help_main.get(String(id));
  }

  getContentProto(id: Id) {
    return q_help_content.get(String(id));
  }
}
