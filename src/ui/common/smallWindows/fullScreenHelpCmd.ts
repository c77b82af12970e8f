import { HelpProtoManager } from '../../../data/config/helpProtoManager';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { split, warpWords2 } from '../../../framework/utils/text';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';

const View = layout(CommonCom, 'HelpPop', { frame: 'm_bg', list: 'm_list' });

type Section = readonly [title: string, text: string];

/** Some letters reach below the height of their line, and the list cuts what does. */
const DESCENT = 6;

/**
 * Sections of help. With the number of a help page, `others` may hold a list of values for each section; without
 * one it holds titles and texts by turns.
 */
export class FullScreenHelpCmd extends dialog(View) {
  override initLogic() {
    this.title = lang('107719');
    this.ui.list.virtual = false;
    this.ui.list.rows<Section>(([title, text], row) => {
      const { m_title: heading, m_content: content } = row;
      heading.html = UBB2HTML(title);
      content.html = UBB2HTML(text.replaceAll('|', '\n'));
      content.y = title ? heading.height : 0;
      row.height = content.y + content.height + DESCENT;
    });
  }

  override fill(helpId: number | null = null) {
    const { list } = this.ui;
    const others: readonly unknown[] = Array.isArray(this.dataVO?.others) ? this.dataVO.others : [];
    list.items = helpId === null ? pairsOf(others) : sectionsOf(helpId, others);
    list.scrollPane.scrollToStart();
  }

  override onRemove() {
    this.ui.list.items = [];
  }
}

const pairsOf = (texts: readonly unknown[]): Section[] =>
  Array.from({ length: Math.ceil(texts.length / 2) }, (_, i) => [
    String(texts[2 * i] ?? ''),
    String(texts[2 * i + 1] ?? ''),
  ]);

function sectionsOf(helpId: number, values: readonly unknown[]): Section[] {
  const help = HelpProtoManager.Instance;
  return split(help.getMainProto(helpId)?.q_contents, ',').map((id, i) => {
    const { q_title = '', q_content = '' } = help.getContentProto(id) ?? {};
    const own = values[i];
    return [q_title, Array.isArray(own) ? warpWords2(q_content, ...own) : q_content];
  });
}
