import { ResPath } from '../../../../core/resPath';
import type { DisplayNode } from '../../../../platform/node';
import { dialog } from '../../../framework/dialog';
import { ItemClick } from '../../../framework/icons/clicks';
import { itemUI } from '../../../framework/icons/itemIcon';
import { layout } from '../../../framework/layout';
import { GetWayCom } from '../../../framework/widgets/getWayCom';
import { PageGodGear } from '../../../packages/PageGodGear';
import type { ButtonLook } from './parts';
import { colouredName, itemRow, setButton } from './parts';
import { TextColumn } from './textColumn';

const View = layout(PageGodGear, 'Card', {
  close: 'm_close',
  icon: 'm_icon',
  quality: 'm_quality',
  name: 'm_name',
  part: 'm_part',
  score: 'm_score',
  god: 'm_god',
  texts: 'm_texts',
  counter: 'm_counter',
  gain: 'm_gain',
  first: 'm_button0',
  second: 'm_button1',
  third: 'm_button2',
  ways: 'm_ways',
});

export interface CardButton {
  title: string;
  look?: ButtonLook;
  /** What keeps the player from it now. */
  whyNot?(): string | false;
  act(): void;
}

/** The lines beside the icon are rich. */
interface CardHead {
  quality: number;
  name: string;
  part?: string;
  score?: string;
}

const BLOCK_GAP = 24;
const BUTTON_GAP = 20;
const WIDEST_BUTTON = 260;
/** What is left of the card below its last block, by what that is. */
const Margin = { texts: 50, buttons: 30, ways: 12 } as const;
/** More ways than these scroll. */
const WAYS_IN_VIEW = 2;

/** A card about one piece of gear. Fill it from top to bottom: `begin`, its texts, the blocks it needs, `end`. */
export abstract class GearCard extends dialog(View) {
  private readonly blocks: DisplayNode[] = [];
  private getWays!: GetWayCom;

  override initLogic() {
    this.getWays = new GetWayCom(this.ui.ways);
  }

  protected get buttons() {
    return [this.ui.first, this.ui.second, this.ui.third];
  }

  protected begin({ quality, name, part = '', score = '' }: CardHead): TextColumn {
    const { ui } = this;
    ui.quality.url = ResPath.ItemColor(quality);
    ui.name.html = name;
    ui.part.html = part;
    ui.score.html = score;
    for (const block of [ui.god, ui.counter, ui.gain, ui.ways, ...this.buttons]) block.visible = false;
    this.blocks.length = 0;
    return new TextColumn(ui.texts);
  }

  /** With the item's icon, which takes no taps, and its name in its colour. */
  protected beginItem(modelId: number, head: Partial<CardHead> = {}): TextColumn {
    itemUI(this.ui.icon, modelId, { click: ItemClick.none });
    return this.begin({ quality: itemRow(modelId).q_quality, name: colouredName(modelId), ...head });
  }

  protected add(block: DisplayNode): void {
    block.visible = true;
    this.blocks.push(block);
  }

  /** Side by side. The last one is what most players are here for, unless it has a look of its own. */
  protected addButtons(shown: readonly CardButton[]): void {
    const { texts, first } = this.ui;
    const width = Math.min((texts.width + BUTTON_GAP) / shown.length - BUTTON_GAP, WIDEST_BUTTON);
    const left = texts.x + (texts.width + BUTTON_GAP - shown.length * (width + BUTTON_GAP)) / 2;
    shown.forEach(({ title, look, whyNot, act }, i) => {
      const button = this.buttons[i];
      button.visible = true;
      button.width = width;
      button.x = left + i * (width + BUTTON_GAP);
      setButton(button, title, look ?? (i + 1 < shown.length ? 'blue' : 'gold'));
      this.offers(button, () => ({ whyNot: whyNot?.(), does: act }));
    });
    if (shown.length) this.add(first);
  }

  protected addWays(modelId: number): void {
    const { ways } = this.ui;
    const list = ways.m_getWayList;
    this.getWays.setData(modelId);
    if (!list.numItems) return;
    ways.height =
      list.y + Math.min(list.numItems, WAYS_IN_VIEW) * (list.children[0].height + list.rules.lineGap);
    this.add(ways);
  }

  /** Places the blocks, and fits the card to them. */
  protected end(): void {
    const { texts, ways, first, second, third } = this.ui;
    texts.height = texts.children.reduce((sum, row) => sum + row.height, 0);
    let bottom = texts.y + texts.height;
    for (const block of this.blocks) {
      block.y = bottom + BLOCK_GAP;
      bottom = block.y + block.height;
    }
    second.y = third.y = first.y;
    const last = this.blocks.at(-1);
    this.growTo(bottom + (last === ways ? Margin.ways : last ? Margin.buttons : Margin.texts));
  }
}
