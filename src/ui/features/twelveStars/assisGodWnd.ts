/*
 * Lets the player pick an assisting god for one level or for all that still wait, and sends the
 * picks to the server. A click on a head only changes `selection` and redraws; the sure button
 * sends one request for each picked level and notes those levels in `confirmed`. An answer then
 * either closes the window, once none of the awaited levels waits any more, or redraws what is
 * left.
 */
import { changeGodInfo } from '../../../data/gods/godRecordCopies';
import type { AssisGodsEntry } from '../../../data/nodes/gods/assisGodsDataNode';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { List } from '../../../platform/kit/list';
import { ResChooseAssisGodMsg } from '../../../protocol/assistGods';
import type { SglZoneGodElfInfo } from '../../../protocol/zoneRecords';
import { dialog } from '../../framework/dialog';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { openGodDetailDlg } from '../../framework/utils/heroDialogs';
import { PageTwelveStars } from '../../packages/PageTwelveStars';
import { drawGod, levelName, type Part } from './parts';

const View = layout(PageTwelveStars, 'AssisGodCom', {
  frame: 'm_frame',
  about: 'm_desc',
  note: 'm_desc1',
  ofOneLevel: 'm_list',
  levels: 'm_list1',
  sure: 'm_sure',
  form: 'm_c1',
});

/** The choice of the god who assists: for one level, or for all that wait for one. */
export class AssisGodWnd extends dialog(View) {
  private readonly node = services.data.AssisGodsNode;
  /** By level. */
  private readonly selection = new Map<number, bigint>();
  /** The levels whose choice he has confirmed. */
  private confirmed: readonly number[] = [];

  override initLogic() {
    const { ui } = this;
    this.title = lang(676);
    ui.about.text = lang(677);
    ui.note.text = lang(681);
    ui.sure.title = lang('sure');
    ui.levels.rows<AssisGodsEntry>(({ skey, gods }, row) => {
      row.m_level.text = levelName(skey);
      this.listGods(row.m_gods, skey, gods);
    });
    this.click(ui.sure, () => {
      // With no pick the loop below sends nothing, so the tip is all that happens.
      if (!this.selection.size) services.floatTip(lang(677));
      for (const [level, godId] of this.selection) this.node.ReqChooseAssisGod(this.args, level, [godId]);
      this.confirmed = [...this.selection.keys()];
    });
    // It may answer an earlier opening.
    this.listen(ResChooseAssisGodMsg, () => (this.hasGone() ? this.onHideSelf() : this.refresh()));
  }

  /** 0 for all. */
  private get level(): number {
    return Number(this.dataVO?.others ?? 0);
  }

  private get waiting(): AssisGodsEntry[] {
    // An entry waits as long as its `flg` is 0.
    return [...this.node.getAssisGodsInfo(this.args).values()].filter(({ flg }) => flg === 0);
  }

  override hasGone() {
    const { level, confirmed } = this;
    // After a confirmation for levels 3 and 6 the window stays through the answer for 3 and closes
    // with that for 6, even if level 9 still waits. With nothing confirmed it watches its own
    // level, or all levels if it has none.
    const awaited = confirmed.length || !level ? confirmed : [level];
    return !this.waiting.some(({ skey }) => !awaited.length || awaited.includes(skey));
  }

  override onOpen() {
    // Levels confirmed in an earlier opening would otherwise decide when this one closes.
    this.confirmed = [];
  }

  override fill(_key: string) {
    // Later fills keep the picks made so far.
    if (this.isFirstFill) this.selection.clear();
    this.refresh();
  }

  override refresh() {
    const { form, levels, ofOneLevel } = this.ui;
    const { level, waiting } = this;
    // The answer to an earlier choice may have been lost.
    for (const chosen of this.selection.keys())
      if (!waiting.some(({ skey }) => skey === chosen)) this.selection.delete(chosen);
    // Page 1 shows all levels, page 0 a single one.
    form.selectedIndex = Number(!level);
    if (level) this.listGods(ofOneLevel, level, waiting.find(({ skey }) => skey === level)?.gods ?? []);
    else levels.items = waiting;
  }

  private listGods(list: List<Part<'AssisGodCard'>>, level: number, gods: readonly SglZoneGodElfInfo[]) {
    // The renderer is set anew on each call, because it closes over the level whose pick gets the
    // tick.
    list.rows<SglZoneGodElfInfo>((god, card, index) => {
      drawGod(card.m_head, god);
      itemUIMask(card.m_head, this.selection.get(level) === god.godId ? Overlay.ticked : Overlay.none);
      card.m_head.name = `assist${index + 1}`;
      card.m_power.text = String(god.baseInfo.abilityInfo.fightPower);
      this.clickSilently(card.m_head, () => this.select(level, god.godId));
      this.clickSilently(card.m_check, () => openGodDetailDlg(changeGodInfo(god)));
    });
    list.items = gods;
  }

  private select(level: number, godId: bigint) {
    // A second click on the ticked god does not take the tick away.
    if (this.selection.get(level) === godId) return;
    this.selection.set(level, godId);
    this.refresh();
  }
}
