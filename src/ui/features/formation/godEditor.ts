/*
 * Shows the player's presets as a list of rows and turns taps on a row into requests: edit the
 * gods, move to the top, delete or rename. The list is read from the shared god data at each draw,
 * and no copy of it is kept here. Nothing here changes a row when a request goes out; the messages
 * in NEWS make the page refresh. Editing opens the god selection page, and the preset is sent only
 * when that page calls back with slots.
 */
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import type { TroopSlots } from '../../../data/troops/selectGodPageParam';
import { OpeningType } from '../../../data/troops/selectGodParam';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { clamp } from '../../../platform/clamp';
import * as wire from '../../../protocol/troops';
import { drawTroop } from '../../common/godIcons';
import { onTap } from '../../framework/buttonEffects';
import { Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { PageGod } from '../../packages/PageGod';
import { ownGodsOf } from './powers';
import { defaultPresetName, MOST_PRESETS, NEW_PRESET } from './presets';

const View = layout(PageGod, 'GodEditor', { troops: 'm_troops', tip: 'm_tip' });
const Row = layout(PageGod, 'troop', {
  name: 'm_name',
  powerInfo: 'm_powerInfo',
  gods: 'm_gods',
  top: 'm_top',
  remove: 'm_delete',
  rename: 'm_changeName',
});
type RowParts = ReturnType<typeof Row.parts>;

const LEAST_ROWS = 10;
/** What the dialog that asks for a name is to name. */
const NAME_OF_TROOP = 1;
const NAME_DIALOG_OFFSET = { x: 0, y: -58 };
const RENAMED = 27069;
const NEWS = [
  wire.ResPreGodTroopInfosMsg,
  wire.ResTopPreGodTroopMsg,
  wire.ResEditPreGodTroopMsg,
  wire.ResRemovePreGodTroopMsg,
  wire.ResEditPreGodTroopNameMsg,
  wire.ResPreGodTroopChangeInfosMsg,
];

const presets = () => services.data.GodData.godTroops;

/** The tab of the heroes' page on which the player keeps his preset troops. */
export class GodEditor extends page(View) {
  override initLogic(): void {
    this.hideUntilTold(wire.ResPreGodTroopInfosMsg, this.ui.troops);
    this.ui.tip.text = lang('103103');
    this.ui.troops.rows<wire.PreGoodTroop | undefined>((preset, row, index) =>
      this.drawRow(preset, Row.parts(row), index),
    );
    for (const news of NEWS) this.listen(news, () => this.refresh());
  }

  override onDisplay(): void {
    this.refresh();
  }

  override refresh(): void {
    // One row more than there are presets, within the two bounds: 3 presets give 4, which is
    // raised to 10, and 12 give 13 if MOST_PRESETS allows it. At the maximum the extra row falls
    // away, so that no further preset can be begun.
    const length = clamp(presets().length + 1, LEAST_ROWS, MOST_PRESETS);
    // Past the end of the presets the entry is undefined, which drawRow takes as a row without a
    // preset.
    this.ui.troops.items = Array.from({ length }, (_, index) => presets()[index]);
  }

  /** After the presets comes a row that makes a new one, and then rows that only hold the place. */
  private drawRow(preset: wire.PreGoodTroop | undefined, row: RowParts, index: number): void {
    // With 3 presets this is the row at index 3. The rows from index 4 on are grey and get no tap
    // handler.
    const isNew = index === presets().length;
    const name = preset?.name ?? defaultPresetName(index);
    const gods = ownGodsOf(preset?.godIds ?? []);
    row.name.text = name;
    row.name.color = preset || isNew ? GlobalConst.ORANGE : GlobalConst.GRAY;
    // An empty slot adds 0 to the sum.
    row.powerInfo.m_power.text = String(gods.reduce((sum, god) => sum + (god?.fightPower ?? 0), 0));
    for (const part of [row.powerInfo, row.top, row.remove, row.rename]) part.visible = !!preset;
    drawTroop(row.gods, gods, isNew ? Overlay.emptyHero : Overlay.none);

    // A row can be drawn again at a refresh, so the handler of the last draw has to go first.
    // Otherwise a tap could still open the editor for a preset that has since moved or been
    // deleted.
    row.gods.off('click');
    if (preset || isNew) {
      onTap(row.gods, () => {
        this.playBtnSound();
        edit(preset?.troopId ?? NEW_PRESET, name, gods);
      });
    }
    if (preset) this.offerButtons(preset, row);
  }

  private offerButtons(preset: wire.PreGoodTroop, { top, remove, rename }: RowParts): void {
    top.title = lang('troopToTop');
    rename.title = lang('troopRename');
    this.click(top, () => GodDataCtrl.Instance.reqTopTroop(preset.troopId));
    this.offers(remove, () => ({
      title: lang('troopDelete'),
      loses: [lang('presetNamed', preset.name)],
      yes: lang('troopDelete'),
      does: () => GodDataCtrl.Instance.reqRemoveTroop(preset.troopId),
    }));
    this.click(rename, () => askForName(preset));
  }
}

function edit(troopId: bigint, name: string, gods: TroopSlots): void {
  const save = (slots?: TroopSlots) => {
    // Free slots are sent as 0n, so that each id keeps its place. Without slots there is nothing
    // to save, and no request goes out.
    const godIds = slots?.map(god => god?.godId ?? 0n);
    // On a slow line its new name may have come only now.
    const known = presets().find(preset => preset.troopId === troopId);
    // The request carries the name along with the gods, so sending the name drawn earlier could
    // undo a rename. A new preset isn't found in the list and keeps the name that its row showed.
    if (godIds) GodDataCtrl.Instance.reqEditTroop(troopId, godIds, known?.name ?? name);
  };
  WarTeamMsg.Instance.OpenSelectGodPage({ gods }, null, save, OpeningType.arrange);
}

function askForName({ troopId, name }: wire.PreGoodTroop): void {
  openDialog(DialogWindowType.ChangeName, [NAME_OF_TROOP, name, lang('103104')], {
    offSetXY: NAME_DIALOG_OFFSET,
    callback: (entered: string) =>
      GodDataCtrl.Instance.reqEditTroopName(troopId, entered, () => services.showPrompt(RENAMED)),
  });
}
