/*
 * Lets the player pick one item from a list, or none, and answers with its id. A tap on an entry
 * runs `fill` again with the new choice, which redraws the list with the tick moved, and the
 * button answers with what is chosen at that moment. The two exported dialogs differ in `entries`
 * alone, which decides what is listed.
 */
import { held } from '../../../data/config/gods/costs';
import { JOB_CHARMS } from '../../../data/config/gods/equipComposing';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { ItemClick, setCellTap } from '../../framework/icons/clicks';
import { godItemUInil } from '../../framework/icons/heroIcon';
import { itemUI, itemUICnt } from '../../framework/icons/itemIcon';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { takeUp } from '../../framework/offers';
import { CommonCom } from '../../packages/CommonCom';

const Picker = layout(CommonCom, 'UpStarSelectGodsDialog', {
  frame: 'm_bgCom',
  tip: 'm_tipTxt',
  list: 'm_godList',
  sure: 'm_sure',
  oneKey: 'm_oneKey',
});

const ARM_CHARMS = [1500500175, 1500500176];
/** In the list, the entry that tells where to get more. */
const MORE = 0;

const isHeld = (itemId: number) => held(itemId) > 0;

/** Asks for the item that raises the chance of a compound. The answer is 0 for none. */
abstract class CharmDialog extends dialog(Picker) {
  protected override answersFirst = true;
  private chosen = 0;

  protected abstract entries(): readonly number[];

  override initLogic() {
    const { tip, list, sure, oneKey } = this.ui;
    this.title = lang('114036');
    tip.text = lang('114037');
    oneKey.visible = false;
    sure.title = lang('sure');
    sure.x = (this.View!.width - sure.width) / 2;
    this.click(sure, () => this.answer(this.chosen));
    list.rows<number>((itemId, cell, index) => {
      if (itemId === MORE) godItemUInil(cell.m_item);
      else itemUI(cell.m_item, itemId, { click: ItemClick.none });
      // For MORE this passes 0 itself, without looking up how many are held.
      itemUICnt(cell.m_item, itemId && held(itemId));
      itemUIMask(
        cell.m_item,
        itemId === MORE ? Overlay.emptyHero : itemId === this.chosen ? Overlay.ticked : Overlay.none,
      );
      cell.name = `charm${index}`;
      setCellTap(cell, () => this.choose(itemId));
    });
  }

  override fill([chosen]: readonly [chosen: number]) {
    this.chosen = chosen;
    this.refresh();
  }

  override refresh() {
    this.ui.list.items = this.entries();
  }

  /**
   * A tap on the entry that is already chosen sets the choice back to 0.
   */
  private choose(itemId: number) {
    const [, best] = ARM_CHARMS;
    // Asks for one more than is held, a cost the player can't meet: with 2 held it asks for 3.
    // That is why `does` has nothing to do.
    if (itemId === MORE) takeUp(() => ({ costs: [{ id: best, num: held(best) + 1 }], does() {} }));
    else this.fill([itemId === this.chosen ? 0 : itemId]);
  }
}

export class SmeltOccaputionBuffDlg extends CharmDialog {
  /**
   * Object keys are strings, so they become numbers before the held count is looked up. With none
   * held the list is empty.
   */
  protected entries = () => Object.keys(JOB_CHARMS).map(Number).filter(isHeld);
}

export class ArmSelectItemDialog extends CharmDialog {
  /**
   * MORE comes last and is listed even when neither item is held.
   */
  protected entries = () => [...ARM_CHARMS.filter(isHeld), MORE];
}
