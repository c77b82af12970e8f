/*
 * Holds two dialogs that set a god's levels side by side. One asks before a god is taken out of
 * its cell and sends the request that fits the kind of cell; the other just reports a change that
 * has happened. Both set their fixed texts and buttons in initLogic and leave what depends on the
 * arguments to fill.
 */
import { CellKind } from '../../../data/nodes/holyLand/pantheonCells';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { LvStr, spacedLevel } from '../../../framework/utils/text';
import { secondToTimeStr } from '../../../framework/utils/times';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { dialog } from '../../framework/dialog';
import { HeroClick } from '../../framework/icons/clicks';
import { godItemUI, godItemUIType } from '../../framework/icons/heroIcon';
import { layout } from '../../framework/layout';
import { PagePantheon } from '../../packages/PagePantheon';
import { pantheon } from './pantheonUtils';

// The dialogs that show a god's level before and after.

const RemoveView = layout(PagePantheon, 'RemoveGodDialog', {
  frame: 'm_n0',
  cancel: 'm_cancel',
  sure: 'm_sure',
  before: 'm_god0',
  after: 'm_god1',
  about: 'm_decs',
  arrowText: 'm_arrowTxt',
});

/**
 * The methods below take these apart by position, so the order must match in hasGone, fill and
 * _onSure. Without a kind the request goes to the temple, and without a cooldown 0 seconds are
 * shown.
 */
export type RemoveGodArgs = readonly [
  index: number,
  god: GodPictorialInfo,
  level: number,
  keptLevel: number,
  kind?: number,
  cooldownSeconds?: number,
];

/** Asks before a god leaves its cell. */
export class WSDRemoveGodDialog extends dialog(RemoveView) {
  override initLogic() {
    const { cancel, sure, arrowText } = this.ui;
    this.title = lang('107221');
    cancel.title = lang('cancel');
    sure.title = lang('sure');
    arrowText.text = lang('107226');
    this.click(cancel, () => this.onHideSelf());
    // This sends the request and leaves the dialog open. Closing is left to hasGone, which goes by
    // the pantheon's data, so the dialog also goes away when the god left without a direct answer.
    this.click(sure, () => this._onSure());
    this.closeWhenGone(pantheon().updateNotify);
  }

  override hasGone() {
    const [index, god, , , kind] = this.args;
    // Compares the cell's present god with the one asked about. An emptied cell gives 0n, which
    // differs, and so does a cell that has meanwhile taken another god.
    return pantheon().godIn(index, kind) !== god.godId;
  }

  override fill([, god, level, keptLevel, , cooldown = 0]: RemoveGodArgs) {
    const { before, after, about } = this.ui;
    godItemUI(before, { modelId: god.modelId, godId: god.godId, click: HeroClick.none, level });
    // The same god is drawn twice, and just the level differs: the one it has now and the one it
    // keeps after leaving.
    godItemUI(after, { modelId: god.modelId, godId: god.godId, click: HeroClick.none, level: keptLevel });
    for (const icon of [before, after]) godItemUIType(icon);
    before.m_level.color = GlobalConst.ORANGE;
    // The present level stands out in orange, while the level after removal keeps the plain
    // colour.
    before.m_name.html = warpColorStr(GlobalConst.ORANGE, spacedLevel(level));
    after.m_name.html = spacedLevel(keptLevel);
    about.html = lang('107213', secondToTimeStr(cooldown));
  }

  private _onSure() {
    const [index, , , , kind] = this.args;
    // A negative index stands for no cell, so nothing is sent.
    if (index < 0) return;
    if (kind === CellKind.fire) pantheon().reqPantheonRemoveInFire(index);
    else pantheon().reqPantheonRemove(index);
  }
}

const UpLevelView = layout(PagePantheon, 'GodUpLevel', {
  frame: 'm_bgCom',
  cancel: 'm_cancel',
  sure: 'm_sure',
  icon: 'm_god',
  before: 'm_lastLv',
  after: 'm_curLv',
  about: 'm_decs',
});

export type GodUpLevelArgs = readonly [god: GodPictorialInfo, before: number, after: number];

/** Tells that the pantheon has changed a god's level. */
export class WSDGodUpLevel extends dialog(UpLevelView) {
  override initLogic() {
    const { cancel, sure, about } = this.ui;
    this.title = lang('107218');
    cancel.title = lang('cancel');
    sure.title = lang('sure');
    about.text = lang('107212');
    // Both buttons merely close the dialog, since the level has changed already and there is
    // nothing to refuse.
    for (const button of [cancel, sure]) this.click(button, () => this.onHideSelf());
  }

  override fill([god, before, after]: GodUpLevelArgs) {
    const { ui } = this;
    godItemUI(ui.icon, { modelId: god.modelId, godId: god.godId, click: HeroClick.none });
    // Cleared after the icon is drawn, because the two texts below carry the levels: for 100 and
    // 150 they show LvStr followed by each number.
    ui.icon.m_level.text = '';
    ui.before.text = LvStr + before;
    ui.after.text = LvStr + after;
  }
}
