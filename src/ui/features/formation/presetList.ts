/*
 * Shows the player's saved troops in the place of the god bag, puts a tapped one into the opening,
 * and saves the shown troop as a new preset. Each new opening starts with the list closed. Opening
 * or closing it swaps it with the bag and then refills the rows from `GodData.godTroops`, after
 * which the host is told through `onShow`.
 */
import { ResPath } from '../../../core/resPath';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { PreGoodTroop } from '../../../protocol/troops';
import { drawTroop } from '../../common/godIcons';
import { onTap } from '../../framework/buttonEffects';
import { choosePreset, tip } from './choosing';
import { offersPresets } from './panels';
import { ownGodsOf, presetPower } from './powers';
import { defaultPresetName, MOST_PRESETS, NEW_PRESET } from './presets';
import { type PartHost, WindowPart } from './windowPart';

const Prompt = { isPresetAlready: 100701, tooManyPresets: 100702 } as const;
const DIMMED = 0.5;

/** The player's presets, in the place of the bag. */
export class PresetList extends WindowPart {
  /** `onShow` hears whenever what is listed changes. */
  constructor(
    host: PartHost,
    private readonly onShow: () => void,
  ) {
    super(host);
  }

  override initLogic(): void {
    const { m_troopTitle, m_editorGr, m_saveGr, m_troopsGr, m_troops } = this.ui;
    m_troopTitle.text = lang('103110');
    m_saveGr.m_title.text = lang('troopSavePreset');
    this.click(m_editorGr, () => this.show(!m_troopsGr.visible));
    this.click(m_saveGr, () => this.save());

    m_troops.rows<PreGoodTroop>((preset, row) => {
      // The mark comes from the opening, not from the list, so rows must be refreshed after the
      // opening changes.
      const isSelected = preset.troopId === this.opening.selectedPreset;
      row.m_name.text = preset.name;
      row.m_power.text = String(presetPower(this.opening, preset.godIds));
      row.m_selectFgGou.visible = isSelected;
      row.m_bg.url = `${ResPath.sysUrl}${isSelected ? 'tianming_di_hong' : 'bg_pic_png'}.png`;
      drawTroop(row.m_gods, ownGodsOf(preset.godIds));
      onTap(row, () => {
        // A tap on the preset that is already chosen does nothing, and neither does one while the
        // part is locked.
        if (isSelected || this.locked) return;
        this.playBtnSound();
        choosePreset(this.opening, preset);
      });
    });
  }

  /** For a new opening. */
  reset(): void {
    const { m_editorGr } = this.ui;
    m_editorGr.visible = offersPresets(this.opening);
    // The star maze isn't ruled out by `allowsPresets`, so its button can be seen, but it is
    // dimmed and takes no taps.
    m_editorGr.touchable = !this.opening.mode.isStarMaze;
    m_editorGr.alpha = m_editorGr.touchable ? 1 : DIMMED;
    this.show(false);
  }

  refresh(): void {
    const { m_troopsGr, m_troops } = this.ui;
    // A closed list gets no rows, which spares working out the power of each preset.
    m_troops.items = m_troopsGr.visible ? [...services.data.GodData.godTroops] : [];
    this.onShow();
  }

  private show(isOpen: boolean): void {
    const { m_troopsGr, m_saveGr, m_selectGodGr, m_editorGr } = this.ui;
    m_troopsGr.visible = m_saveGr.visible = m_editorGr.m_editor2.visible = isOpen;
    m_selectGodGr.visible = m_editorGr.m_editor.visible = !isOpen;
    m_editorGr.m_editorTxt.text = lang(isOpen ? 'back' : '103109');
    this.refresh();
  }

  private save(): void {
    const { selectedPreset, count, godIds } = this.opening;
    const { length } = services.data.GodData.godTroops;
    // The checks go in this order, and the first that applies is the one told: an already chosen
    // preset, then 20 or more saved, then an empty troop.
    if (selectedPreset !== undefined) services.showPrompt(Prompt.isPresetAlready);
    else if (length >= MOST_PRESETS) services.showPrompt(Prompt.tooManyPresets);
    else if (!count) tip('troopnull', 1);
    else {
      // With 3 presets saved, `length` is 3 and the new name ends in 4.
      GodDataCtrl.Instance.reqEditTroop(NEW_PRESET, godIds, defaultPresetName(length), () => {
        tip('103106');
      });
    }
  }
}
