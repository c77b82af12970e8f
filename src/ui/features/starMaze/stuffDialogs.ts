/*
 * Three dialogs lead from a bag of two stuffs to a request that uses one of them on a god. A tap
 * in the bag opens the description of a stuff, whose button passes the same id on to the choice of
 * a god. The last dialog keeps the chosen god's model id, ticks him in the list and checks the
 * choice before it sends anything. The bag and the choice of a god redraw when the maze changes,
 * so counts, health and anger follow the data.
 */
import { ResPath } from '../../../core/resPath';
import { Stuff } from '../../../data/config/stars/starCopyMgr';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { drawHealth } from '../../common/godIcons';
import { dialog } from '../../framework/dialog';
import { HeroClick, ownId } from '../../framework/icons/clicks';
import { godItemUI } from '../../framework/icons/heroIcon';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { openStarCopGodRecoverDlg, openStarCopyUseDlg } from '../../framework/utils/uiOpeners';
import { PageStarCopy } from '../../packages/PageStarCopy';
import { PageTwelveStars } from '../../packages/PageTwelveStars';
import { countText, MAZE_CHANGED, maze, type Part, tables } from './parts';

// From the bag of a run to the god on whom a stuff is used.

const QUALITY = 4;
const Refusal = {
  nobody: 170001,
  noneLeft: 170006,
  fallen: 170003,
  unhurt: 170007,
  enraged: 236005,
} as const;

/**
 * A stuff without an icon passes the empty value on, so no path is built from it.
 */
const iconOf = (stuff: number) => tables.getIcon(stuff) && ResPath.getGoodsIcon(tables.getIcon(stuff));

function drawStuff(cell: Part<'StuffIcon'>, stuff: number): void {
  cell.m_quality.url = ResPath.ItemQualityBg(QUALITY);
  cell.m_icon.url = iconOf(stuff);
}

const BagView = layout(PageStarCopy, 'StarCopyBagCom', { frame: 'm_frame', list: 'm_list' });

export class StarCopyBagDlg extends dialog(BagView) {
  override initLogic() {
    this.title = lang('127012');
    this.ui.list.rows<number>((stuff, cell) => {
      drawStuff(cell, stuff);
      cell.name = `stuff${stuff}`;
      cell.m_count.html = countText(maze().getCount(stuff));
      this.click(cell, () => openStarCopyUseDlg(stuff));
    });
    this.listen(MAZE_CHANGED, this.refresh);
  }

  /**
   * Both stuffs are listed whatever their counts; setting the items again is what brings fresh
   * counts into the cells.
   */
  override refresh() {
    this.ui.list.items = [Stuff.health, Stuff.anger];
  }
}

const UseView = layout(PageStarCopy, 'StarCopyUseCom', {
  frame: 'm_frame',
  icon: 'm_stuff',
  name: 'm_stuffName',
  note: 'm_note',
  about: 'm_desc',
  use: 'm_use',
});

export class StarCopyUseDlg extends dialog(UseView) {
  override initLogic() {
    this.ui.use.title = lang('Use');
    this.ui.note.text = lang('useDesc');
    // The stuff is taken from the dialog's arguments at the click, so one handler serves whichever
    // stuff the window was opened with.
    this.click(this.ui.use, () => openStarCopGodRecoverDlg(this.args[0]));
  }

  override fill([stuff]: readonly [number]) {
    const row = tables.get_stars_maze_event_by_ex_type(stuff);
    drawStuff(this.ui.icon, stuff);
    this.ui.name.text = row?.q_name ?? '';
    this.ui.about.text = row?.q_desc ?? '';
  }
}

const RecoverView = layout(PageTwelveStars, 'GodRecoverCom', {
  frame: 'm_frame',
  gods: 'm_gods',
  held: 'm_n4',
  cancel: 'm_n6',
  sure: 'm_n7',
  note: 'm_n9',
});

export class StarCopyGodRecoverDlg extends dialog(RecoverView) {
  private stuff = 0;
  private s_modelId?: number;

  override initLogic() {
    const { ui } = this;
    ui.note.text = lang('127016');
    ui.cancel.title = lang('cancel');
    ui.sure.title = lang('sure');
    // The row reads health, anger and the tick from current state, so a redraw is enough to show a
    // change in any of them.
    ui.gods.rows<GodPictorialInfo>(({ modelId, godId, level, starCnt }, icon, index) => {
      godItemUI(icon, { modelId, godId, ownerId: ownId(), click: HeroClick.none, level, starCnt });
      drawHealth(icon, { hp: maze().getGodHP(modelId), anger: maze().getGodAnger(modelId) });
      itemUIMask(icon, modelId === this.s_modelId ? Overlay.ticked : Overlay.none);
      icon.name = `patient${index + 1}`;
      this.click(icon, () => this.choose(modelId));
    });
    this.click(ui.cancel, () => this.onHideSelf());
    // Both parts come from a function, so the refusal is worked out from the present counts and
    // health, not from those at opening.
    this.offers(ui.sure, () => ({ whyNot: this.refusal(), does: () => this.use() }));
    this.listen(MAZE_CHANGED, this.refresh);
  }

  /**
   * The window's object can be opened again, and a god chosen last time must not stay chosen.
   */
  override onOpen() {
    this.s_modelId = undefined;
  }

  override fill([stuff]: readonly [number]) {
    const row = tables.get_stars_maze_event_by_ex_type(stuff);
    // `refresh` counts this stuff, so it has to be stored before the call below.
    this.stuff = stuff;
    this.ui.held.m_icon.url = iconOf(stuff);
    if (row) {
      this.title = row.q_name;
      this.ui.note.text = row.q_desc;
    }
    this.refresh();
  }

  override refresh() {
    this.ui.gods.items = maze().aliveGods;
    this.ui.held.m_count.html = countText(maze().getCount(this.stuff));
  }

  private choose(modelId: number) {
    // Tapping the chosen god again changes nothing; he stays chosen.
    if (modelId === this.s_modelId) return;
    this.s_modelId = modelId;
    this.ui.gods.redraw();
  }

  /**
   * Counts on `refusal` having ruled out an undefined god, which would otherwise be sent as the
   * text "undefined". The request takes an event type, so the stuff's own type is converted first.
   */
  private use() {
    maze().ReqStarsMazeUseProps(tables.exType2eventType(this.stuff), [String(this.s_modelId)]);
  }

  /**
   * Gives the number of the first reason that applies, or undefined when the stuff may be used. No
   * choice comes first because the later checks need a god. A fallen god is refused for either
   * stuff, while full health stops only the health stuff and full anger only the anger one: a god
   * at full health can still be given anger.
   */
  private refusal(): number | undefined {
    const { s_modelId: god, stuff } = this;
    if (god === undefined) return Refusal.nobody;
    if (maze().getCount(stuff) < 1) return Refusal.noneLeft;
    if (maze().getGodHP(god) <= 0) return Refusal.fallen;
    if (stuff === Stuff.health && maze().getGodHP(god) >= GlobalConst.maxHp) return Refusal.unhurt;
    return stuff === Stuff.anger && maze().getGodAnger(god) >= GlobalConst.maxSp
      ? Refusal.enraged
      : undefined;
  }
}
