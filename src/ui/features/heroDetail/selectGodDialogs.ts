/*
 * Two dialogs on one shared view in which the player ticks one entry and confirms. The first lists
 * bare ids of models or skins and remembers an index; the second lists hero records and remembers
 * the record. In both, a tap stores the choice and redraws the list, whose rows place the tick,
 * and the confirm button answers the caller or tells why it can't.
 */
import { lang } from '../../../framework/utils/lang';
import { drawGod, type ShownGod } from '../../common/godIcons';
import { dialog } from '../../framework/dialog';
import { HeroClick } from '../../framework/icons/clicks';
import { skinIcon } from '../../framework/icons/gearIcons';
import { godItemUI } from '../../framework/icons/heroIcon';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';

type Choice = ShownGod & { readonly godId: bigint };

/** Models, or with kind 1 skins. The tip tells whoever confirms without a choice. */
export type SelectModelArgs = readonly [ids: readonly number[], tip: string, kind?: number];
export type SelectGodArgs = readonly [selected: Choice | null | undefined, gods: readonly Choice[]];

const View = layout(CommonCom, 'SelectGodDialogCom', { frame: 'm_n0', list: 'm_godList', sure: 'm_sure' });

const SKINS = 1;
const NOBODY_CHOSEN = 100553;

/** Picks one model or skin; the callback gets its id. */
export class SelectGodDialog extends dialog(View) {
  /**
   * An index into the ids, with -1 for no choice. Redrawing leaves it alone, so it survives when
   * the dialog is shown anew.
   */
  private selected = -1;

  override initLogic() {
    const { list, sure } = this.ui;
    sure.title = lang('sure');
    // The function is evaluated with the current choice. Without one, whyNot is the caller's tip;
    // with one it is false and the id at the index is the answer, so index 1 of [1, 2] answers 2.
    this.offers(sure, () => {
      const [ids, tip] = this.args;
      return { whyNot: this.selected < 0 && tip, does: () => this.answer(ids[this.selected]) };
    });
    list.rows<number>((id, icon, index) => {
      const [, , kind] = this.args;
      // A name by position lets the tests tap a certain entry, as in godList/choice1.
      icon.name = `choice${index}`;
      if (kind === SKINS) skinIcon(icon, id, 0, false);
      else godItemUI(icon, { modelId: id, click: HeroClick.none });
      itemUIMask(icon, index === this.selected ? Overlay.ticked : Overlay.none);
      this.click(icon, () => {
        this.selected = index;
        list.redraw();
      });
    });
  }

  /**
   * Forgets the choice at each opening. An index kept from before could point at another id in a
   * new list.
   */
  override onOpen() {
    this.selected = -1;
  }

  override fill([ids, , kind]: SelectModelArgs) {
    this.title = lang(kind === SKINS ? '203003' : '107218');
    this.ui.list.items = ids;
  }
}

/** Picks one hero; the callback gets its record. */
export class SelectGodDialog2 extends dialog(View) {
  private selected: Choice | null | undefined;

  override initLogic() {
    const { list, sure } = this.ui;
    this.title = lang('107218');
    sure.title = lang('sure');
    this.offers(sure, () => ({
      whyNot: !this.selected && NOBODY_CHOSEN,
      does: () => this.answer(this.selected),
    }));
    list.rows<Choice>((god, icon) => {
      drawGod(icon, god);
      // Compared by id, so the tick stays when the list brings a new record of the same hero. With
      // nobody selected no row matches.
      itemUIMask(icon, god.godId === this.selected?.godId ? Overlay.ticked : Overlay.none);
      this.click(icon, () => {
        this.selected = god;
        list.redraw();
      });
    });
  }

  override fill([selected, gods]: SelectGodArgs) {
    // The caller's preselection counts at the first fill only; later fills renew the list and keep
    // what the player has tapped since.
    if (this.isFirstFill) this.selected = selected;
    this.ui.list.items = gods;
  }
}
