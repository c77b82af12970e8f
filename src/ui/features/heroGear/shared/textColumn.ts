/*
 * Appends rows to a list from top to bottom, with the spaces between them as rows of their own.
 * Each public method returns the column, so calls can be chained, and their order is the order on
 * screen. Row heights must be right when a method returns, as GearCard adds them up to place what
 * follows.
 */
import type { Component } from '../../../../platform/kit/component';
import type { List } from '../../../../platform/kit/list';
import { ATTRIBUTE_FONT, attributeFontSize, type GearView } from './parts';

type Column = List<GearView<'Line'>>;

const HEADING_GAP = 14;
const PARAGRAPH_GAP = 4;
const ENCHANTMENT_MARGIN = 12;
const LINE_HEIGHT = 26;

/** Writes headings, lines and paragraphs below one another into a list, which it empties first. Texts are rich. */
export class TextColumn {
  constructor(private readonly list: Column) {
    list.clearRows();
  }

  gap(height: number): this {
    this.row('Gap').height = height;
    return this;
  }

  heading(text: string, gap = HEADING_GAP): this {
    this.gap(gap).row('Heading').m_txt.html = text;
    return this.gap(PARAGRAPH_GAP);
  }

  /** A line that is wider than the limit gets smaller letters. */
  lines(texts: readonly string[], limit = Number.POSITIVE_INFINITY): this {
    for (const text of texts) {
      const { m_txt } = this.row('Line');
      // The width has to be measured at full size, so the font is set first and shrunk only after
      // the text is in.
      m_txt.fontSize = ATTRIBUTE_FONT;
      m_txt.html = text;
      m_txt.fontSize = attributeFontSize(m_txt.textWidth, limit);
    }
    return this;
  }

  /** As high as its text. */
  paragraph(text: string, gap = 0): this {
    // An empty text adds neither the row nor the gap above it.
    if (!text) return this;
    const row = this.gap(gap).row('Paragraph');
    // The width comes before the text, since it decides how the text wraps and thus the height
    // read below.
    row.m_txt.width = row.width;
    row.m_txt.html = text;
    row.height = Math.max(row.m_txt.textHeight, LINE_HEIGHT);
    return this;
  }

  enchantment(text: string, background: number): this {
    const row = this.row('Enchantment');
    row.m_bgColor.selectedIndex = background;
    row.m_txt.width = row.width - row.m_txt.x - ENCHANTMENT_MARGIN;
    row.m_txt.html = text;
    row.height = row.m_txt.textHeight + 2 * ENCHANTMENT_MARGIN;
    return this;
  }

  private row<Name extends 'Gap' | 'Heading' | 'Line' | 'Paragraph' | 'Enchantment'>(
    name: Name,
  ): GearView<Name> {
    const row = this.list.addRow(`PageGodGear/${name}`);
    row.width = this.list.width;
    return row as Component as GearView<Name>;
  }
}
