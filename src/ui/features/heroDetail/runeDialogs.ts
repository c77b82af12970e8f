/*
 * Three dialogs about the runes that a hero holds on its stars: one edits the runes of several
 * stars at once, one picks the rune of a single star, and one merely describes a rune. The first
 * collects choices locally and sends the differences when the player confirms. The second either
 * answers its caller or sends its choice itself, depending on the type in its arguments. Lists are
 * redrawn by giving them their items again after the selection has changed.
 */
import { ResPath } from '../../../core/resPath';
import { q_god_rune, type Rune } from '../../../data/config/gods/godGrowthTables';
import { getDefRune, getRunesByStar } from '../../../data/config/gods/godStarRise';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { getCreationStar, isGodFire } from '../../../data/gods/godRules';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { Component } from '../../../platform/kit/component';
import { RuneSelect } from '../../../protocol/godArms';
import type { GodInfo } from '../../../protocol/godRecords';
import { dialog } from '../../framework/dialog';
import { RuneState, runeItemUI, runeItemUInil } from '../../framework/icons/gearIcons';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';
import { PageGod } from '../../packages/PageGod';
import { RuneChoice } from './parts';
import { runeDescription, runeName } from './runeTexts';

/** `onChanged` gets the indexes of the stars whose rune is another one now. */
export type RuneChangeArgs = readonly [
  stars: readonly number[],
  god: GodInfo,
  onChanged: (indexes: number[]) => void,
];
/** See `RuneChoice` for the type. */
export type RuneSelectArgs = readonly [type: number, star: number, god: GodInfo, current: Rune];
export type RuneDescArgs = readonly [god: GodInfo, rune: Rune];

const gods = GodDataCtrl.Instance;

const ChangeView = layout(PageGod, 'GodRuneChangeDlg', {
  frame: 'm_bgCom',
  sure: 'm_sure',
  stars: 'm_items',
  rune: 'm_rune',
  name: 'm_name',
  text: 'm_desc',
  corner0: 'm_bg0',
  corner1: 'm_bg1',
  corner2: 'm_bg2',
  corner3: 'm_bg3',
});

/** Changes the runes of all stars that a hero has reached. */
export class GodRuneChangeDlg extends dialog(ChangeView) {
  override readonly renewal = 'showsAnew';
  /**
   * The choice for each star, keyed by star number. It starts as a copy of what the hero holds,
   * and the hero's own record isn't touched until the server has replied.
   */
  private readonly selectedRunes = new Map<number, Rune>();
  /**
   * The rune whose text is on display. It is separate from the choices, since a locked rune can be
   * read about but not chosen.
   */
  private shown: Rune | undefined;

  override initLogic() {
    const { sure, stars, corner0, corner1, corner2, corner3 } = this.ui;
    this.title = lang('112005');
    sure.title = lang('save');
    for (const corner of [corner0, corner1, corner2, corner3])
      corner.url = `${ResPath.CommonUIPath}tianshen_yp1.png`;
    this.click(sure, () => this.confirm());
    stars.rows<number>((star, row) => {
      row.m_num.text = String(getCreationStar(star));
      // The inner list is emptied before it gets a new renderer, because that renderer is bound to
      // this row's star and shouldn't meet the runes of another.
      row.m_runes.items = [];
      row.m_runes.rows<Rune>((rune, icon) => this.drawRune(star, rune, icon));
      row.m_runes.items = getRunesByStar(star);
    });
  }

  override fill([stars, god]: RuneChangeArgs) {
    // Only the first fill takes over the hero's runes. Later ones just redraw, so choices that
    // aren't saved yet survive when the dialog is shown anew.
    if (this.isFirstFill) {
      this.selectedRunes.clear();
      this.shown = getDefRune(stars[0]);
      for (const { star, modelId } of god.runes) {
        const rune = q_god_rune.get(modelId);
        if (rune) this.selectedRunes.set(star, rune);
      }
    }
    this.refresh();
  }

  override refresh() {
    const { ui, shown } = this;
    const [stars, god] = this.args;
    ui.stars.items = stars;
    if (shown) runeItemUI(ui.rune, shown.q_id, RuneState.held);
    else runeItemUInil(ui.rune);
    ui.name.text = shown ? runeName(shown) : '';
    ui.text.m_desc.html = shown ? runeDescription(shown, god) : '';
  }

  private drawRune(star: number, rune: Rune, icon: Component) {
    const [, god] = this.args;
    const isUnlocked = god.starCnt >= star || isGodFire(god);
    // Compared by identity, so the map must hold the very objects that getRunesByStar lists. Both
    // this and the lock are worked out at drawing time, which is why a tap ends with refresh.
    const state = this.selectedRunes.get(star) === rune ? RuneState.selected : RuneState.held;
    runeItemUI(icon, rune.q_id, isUnlocked ? state : RuneState.locked);
    this.click(icon, () => {
      if (isUnlocked) this.selectedRunes.set(star, rune);
      this.shown = rune;
      this.refresh();
    });
  }

  private confirm() {
    const [stars, god, onChanged] = this.args;
    const before = god.runes;
    // Keeps the pairs of star and rune that the hero doesn't hold yet. If it holds rune 3 on star
    // 11 and rune 5 on star 12, and the choices are 3 and 6, one change is sent: rune 6 for star
    // 12.
    const changes = [...this.selectedRunes]
      .filter(([star, rune]) => !before.some(held => held.star === star && held.modelId === rune.q_id))
      .map(([star, rune]) => new RuneSelect({ star, modelId: rune.q_id }));
    // With nothing changed the dialog closes without a request, and onChanged isn't called.
    if (!changes.length) {
      this.onHideSelf();
      return;
    }
    const close = this.closesThis;
    gods.reqSelectGodRune(god.godId, changes, () => {
      // Uses the list of runes taken before the request. A star that had no rune then isn't
      // reported, as nothing was replaced there. With stars [11, 12] and a new rune on 12,
      // onChanged gets [1], the index within the stars and not the star itself.
      const replaced = before.filter(held => changes.some(({ star }) => star === held.star));
      onChanged(replaced.map(({ star }) => stars.indexOf(star)));
      services.floatTip(lang('112015'));
      close();
    });
  }
}

const SelectView = layout(PageGod, 'GodRuneSelDlg', {
  frame: 'm_bgCom',
  tip: 'm_tipTxt',
  sure: 'm_sure',
  runes: 'm_runes',
  name: 'm_name',
  text: 'm_desc',
});

/** Picks the rune of one star. */
export class GodRuneSelDlg extends dialog(SelectView) {
  protected override answersFirst = true;
  /**
   * Has no value until fill calls select, so the list must not get its items before that; its rows
   * read the id of this rune.
   */
  private selected!: Rune;

  override initLogic() {
    const { tip, sure, runes } = this.ui;
    this.title = lang('112013');
    tip.text = lang('112014');
    sure.title = lang('sure');
    this.click(sure, () => this.confirm());
    runes.rows<Rune>((rune, icon) => {
      runeItemUI(icon, rune.q_id, rune.q_id === this.selected.q_id ? RuneState.selected : RuneState.held);
      this.click(icon, () => this.select(rune));
    });
  }

  override fill([, , , current]: RuneSelectArgs) {
    this.select(current);
  }

  private select(rune: Rune) {
    const [, star] = this.args;
    // Has to come before the items are set, or the rows would mark the rune chosen earlier.
    this.selected = rune;
    this.ui.runes.items = getRunesByStar(star);
    this.ui.name.text = runeName(rune);
    this.ui.text.m_desc.html = runeDescription(rune);
  }

  private confirm() {
    const [type, star, god] = this.args;
    // For this type the caller gets the rune and decides what to do with it. For others the choice
    // goes straight to the server, and the dialog closes without waiting for the reply.
    if (type === RuneChoice.answer) this.answer(this.selected);
    else {
      gods.reqSelectGodRune(god.godId, [new RuneSelect({ star, modelId: this.selected.q_id })]);
      this.onHideSelf();
    }
  }
}

const DescView = layout(CommonCom, 'GodRuneDescDlg', {
  close: 'm_close',
  rune: 'm_rune',
  name: 'm_name',
  text: 'm_desc',
});

/** Tells about one rune. */
export class GodRuneDescDlg extends dialog(DescView) {
  override fill([god, rune]: RuneDescArgs) {
    runeItemUI(this.ui.rune, rune.q_id, RuneState.held);
    // The name has its own field in this dialog, so the label inside the icon is blanked after
    // runeItemUI has drawn it.
    this.ui.rune.m_name.text = '';
    this.ui.name.text = runeName(rune);
    this.ui.text.html = runeDescription(rune, god);
  }
}
