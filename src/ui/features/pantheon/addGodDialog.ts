/*
 * Lists the gods that may fill one cell and requests the placing of the chosen one. `_setGodList`
 * rebuilds the list after a tap, a change of the gods or an update that leaves the cell empty.
 * `_onSure` asks for the god's info first and sends the request from the callback. The dialog
 * doesn't close on that request but when `followCell` finds the cell taken, and it reports success
 * only for a god in `sent`.
 */
import { tutorial } from '../../../core/tutorial';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { CellKind } from '../../../data/nodes/holyLand/pantheonCells';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { GrowthKind, onSuccess } from '../../common/gods/godDialogs';
import { dialog } from '../../framework/dialog';
import { HeroClick, setCellTap } from '../../framework/icons/clicks';
import { godItemUI } from '../../framework/icons/heroIcon';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { PagePantheon } from '../../packages/PagePantheon';
import { pantheon } from './pantheonUtils';

const View = layout(PagePantheon, 'AddGodDialog', {
  frame: 'm_bgCom',
  gods: 'm_gods',
  empty: 'm_empty',
  sure: 'm_sure',
});

export type AddGodArgs = readonly [index: number, kind?: number];

const ctrl = GodDataCtrl.Instance;
const GuideCode = { firstGod: 100096, sure: 100097 } as const;
const NOBODY_CHOSEN = 100613;

/** Chooses a god for an empty cell. */
export class AddGodDialog extends dialog(View) {
  private index = -1;
  private kind: number = CellKind.temple;
  private selected: GodPictorialInfo | undefined;
  /** Whom the player has chosen for the cell until the answer comes. The first of them is on his way there. */
  private readonly sent = new Set<bigint>();

  override initLogic() {
    const { gods, sure } = this.ui;
    this.title = lang('107218');
    sure.title = lang('sure');
    this.click(sure, () => this._onSure());
    gods.rows<GodPictorialInfo>((god, icon, index) => {
      icon.name = `hero${index}`;
      godItemUI(icon, { modelId: god.modelId, godId: god.godId, click: HeroClick.none });
      itemUIMask(icon, god.godId === this.selected?.godId ? Overlay.ticked : Overlay.none);
      setCellTap(icon, () => this._onItemClick(index, god));
    });
    this.listen(pantheon().updateNotify, () => this.followCell());
    this.listen(services.data.onChangGod, this._setGodList);
  }

  override hasGone() {
    return !!pantheon().godIn(this.index, this.kind);
  }

  override fill([index, kind = CellKind.temple]: AddGodArgs) {
    this.index = index;
    this.kind = kind;
    // Later fills keep the choice and the ids already sent, whose answers may still be to come.
    if (this.isFirstFill) {
      this.selected = undefined;
      this.sent.clear();
    }
    this._setGodList();
  }

  private _setGodList() {
    // The best come first, by stars, then level, then model id: three stars at level 10 stand
    // before two stars at level 90. The selection is then looked up by id, so it becomes the
    // present record, or nothing if the god is no longer a candidate.
    const candidates = pantheon()
      .candidatesFor(this.kind)
      .sort((a, b) => b.starCnt - a.starCnt || b.level - a.level || b.modelId - a.modelId);
    // An earlier order may have placed him, or given him up, only now.
    this.selected = candidates.find(({ godId }) => godId === this.selected?.godId);
    this.ui.gods.items = candidates;
    this.ui.empty.text = candidates.length
      ? ''
      : lang(this.kind === CellKind.fire ? 'pantheonNobodyWithFire' : 'pantheonNobody');
  }

  private followCell() {
    const godId = pantheon().godIn(this.index, this.kind);
    // The cell is still empty, but the update may have changed who is a candidate.
    if (!godId) return this._setGodList();
    this.onHideSelf();
    // A god who came into the cell some other way closes the dialog without the success display.
    if (this.sent.has(godId)) onSuccess(GrowthKind.pantheon, godId);
  }

  private _onItemClick(index: number, god: GodPictorialInfo) {
    if (index === 0) tutorial.guide?.triggerGuideByCodeModel(GuideCode.firstGod);
    // A second tap on the chosen god keeps him chosen.
    if (god.godId === this.selected?.godId) return;
    this.selected = god;
    // The ticks are drawn from `selected`, so the rows have to be drawn again to move the tick.
    this._setGodList();
  }

  private _onSure() {
    tutorial.guide?.triggerGuideByCodeModel(GuideCode.sure);
    // Copied now, because the player may choose another god before the info arrives.
    const { index, kind, selected } = this;
    if (!selected) return PromptProtoMgr.ShowText(NOBODY_CHOSEN);
    const { godId } = selected;
    const place = this.ifStillThis(() => {
      ctrl.setLastGodInfo(godId);
      // Noted before the request goes out, so that `followCell` finds the id however soon the
      // answer comes.
      this.sent.add(godId);
      if (kind === CellKind.fire) pantheon().reqPantheonAddInFire(index, godId);
      else pantheon().reqPantheonAdd(index, godId);
    });
    ctrl.getGodInfo(godId, place);
  }
}
