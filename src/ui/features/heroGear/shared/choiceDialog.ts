import { ResPath } from '../../../../core/resPath';
import type { AttributeRow } from '../../../../data/config/gods/attributeTexts';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import type { GodPictorialInfo } from '../../../../protocol/godRecords';
import { ItemInfo } from '../../../../protocol/itemRecords';
import { dialog } from '../../../framework/dialog';
import { HeroClick, ItemClick } from '../../../framework/icons/clicks';
import { godItemUI } from '../../../framework/icons/heroIcon';
import { itemUI } from '../../../framework/icons/itemIcon';
import { layout } from '../../../framework/layout';
import { PageGodGear } from '../../../packages/PageGodGear';
import type { GearView } from './parts';
import { colouredName, drawAttribute, setButton } from './parts';

const View = layout(PageGodGear, 'ChoiceDlg', {
  frame: 'm_frame',
  list: 'm_list',
  none: 'm_none',
  strengthen: 'm_strength',
});

/** Something that a hero could wear in a slot. */
export interface Choice {
  item: ItemInfo;
  /** The other hero that wears it. */
  god?: GodPictorialInfo;
  /** It stands for what the slot holds now. */
  isWorn?: boolean;
}

export const oneOf = (itemModelId: number) => new ItemInfo({ itemModelId, num: 1 });

/** What lies in the bag comes first, then the better, then the lower model. */
export const sortChoices = <C extends Choice>(choices: C[], score: (modelId: number) => number): C[] =>
  choices.sort(
    (a, b) =>
      Number(!!a.god) - Number(!!b.god) ||
      score(b.item.itemModelId) - score(a.item.itemModelId) ||
      a.item.itemModelId - b.item.itemModelId,
  );

/** Puts what is worn at the head, in place of its like in the bag. */
export function wornFirst<C extends Choice>(choices: readonly C[], wornId: number): (C | Choice)[] {
  if (wornId <= 0) return [...choices];
  const isLike = ({ item, god }: Choice) => !god && item.itemModelId === wornId;
  return [
    { item: choices.find(isLike)?.item ?? oneOf(wornId), isWorn: true },
    ...choices.filter(choice => !isLike(choice)),
  ];
}

/** Lists what a slot of a hero could hold: from the bag, and from other heroes. */
export abstract class ChoiceDialog<C extends Choice> extends dialog(View) {
  override readonly renewal = 'closes';

  /** Writes what the row says below the name. */
  protected abstract describe(modelId: number, row: GearView<'Choice'>): void;
  protected abstract choose(choice: C, index: number): void;
  /** Fills the window anew with what the slot holds now. */
  protected abstract follow(): void;

  override initLogic() {
    this.ui.none.text = lang('106015');
    this.ui.list.rows<C>((choice, row, index) => this.drawRow(choice, row, index));
    // On a slow line an earlier order may be answered only now.
    for (const news of [services.data.onChangeBagPack, services.data.onChangGod])
      this.listen(news, () => this.nextFrame(this.follow));
  }

  protected showChoices(choices: readonly C[]): void {
    const { list, none } = this.ui;
    list.items = choices;
    none.visible = !choices.length;
  }

  private drawRow(choice: C, row: GearView<'Choice'>, index: number) {
    const { item, god, isWorn } = choice;
    row.m_bg.url = `${ResPath.sysUrl}${isWorn ? 'tianming_di_hong' : 'bg_pic_png'}.png`;
    row.m_name.html = colouredName(item.itemModelId);
    itemUI(row.m_icon, item.itemModelId, { itemId: isWorn ? null : item.itemId, click: ItemClick.none });
    row.m_score.text = row.m_bonus.text = row.m_about.text = '';
    const { m_attrItem0, m_attrItem1, m_attrItem2, m_attrItem3, m_attrItem4 } = row;
    for (const attribute of [m_attrItem0, m_attrItem1, m_attrItem2, m_attrItem3, m_attrItem4])
      drawAttribute(attribute, undefined);
    this.describe(item.itemModelId, row);

    row.m_god.visible = !!god;
    row.m_wearer.text = god ? lang('106432') : '';
    if (god) godItemUI(row.m_god, { modelId: god.modelId, godId: god.godId, click: HeroClick.none });
    setButton(
      row.m_wearButton,
      isWorn ? lang('106426') : god ? lang('106425') : lang('106423'),
      isWorn || god ? 'blue' : 'gold',
    );
    row.m_wearButton.name = `choice${index}`;
    this.click(row.m_wearButton, () => this.choose(choice, index));
  }
}

const GAP = 6;
const LINE = 24;
/** Up to the button. */
const ROOM = 368;

/** The first two attributes, side by side. */
export function drawPair(
  left: GearView<'Attribute'>,
  right: GearView<'Attribute'>,
  rows: readonly AttributeRow[],
  limit?: number,
): void {
  right.x = left.x + drawAttribute(left, rows[0], limit) + GAP;
  drawAttribute(right, rows[1], limit);
}

/** What comes on top, beside the button: one behind the other, and on two lines where one is too short. */
export function drawMore(row: GearView<'Choice'>, rows: readonly AttributeRow[]): void {
  const { x: start, y: top } = row.m_attrItem2;
  let x = start;
  let y = top;
  for (const [i, view] of [row.m_attrItem2, row.m_attrItem3, row.m_attrItem4].entries()) {
    const width = view.scaleX * drawAttribute(view, rows[i]);
    if (x + width > start + ROOM) [x, y] = [start, y + LINE];
    view.setPosition(x, y);
    x += width + GAP;
  }
}
