/*
 * Shows the texts of the running stage, or the opening texts while none has begun, in a panel
 * fitted to their length. A stage notice draws them again in the open dialog.
 */
import { BattleRoyaleProtoMgr } from '../../../../data/config/battleRoyale/battleRoyaleProtoMgr';
import { parseNumbers } from '../../../../data/config/battleRoyale/rules';
import { Setting } from '../../../../data/config/battleRoyale/tables';
import { royaleText } from '../../../../data/nodes/battleRoyale/battleRoyaleInfo';
import { UBB2HTML } from '../../../../framework/utils/markup';
import { NotifyBRStageMsg } from '../../../../protocol/battleRoyale';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { PageBattleRoyale } from '../../../packages/PageBattleRoyale';
import { royaleData } from '../map/mapUtils';

const View = layout(PageBattleRoyale, 'BattleRoyaleStageDlg', { close: 'm_close', panel: 'm_descPanel' });

/** The texts of so many stages fit without scrolling. */
const EARLY_STAGES = 2;
/**
 * The greatest height of the panel; longer texts scroll within it.
 */
const MOST_TEXT = 320;
const BELOW_TEXT = 34;

/** Tells of the stage that runs, or of the season's opening. */
export class BattleRoyaleStageDlg extends dialog(View) {
  override initLogic() {
    Object.assign(this.ui.panel.m_desc, { letterSpacing: -2, leading: 15 });
    this.listen(NotifyBRStageMsg, () => this.refresh());
  }

  override refresh() {
    const tables = BattleRoyaleProtoMgr.Instance;
    const { season } = royaleData();
    const { panel } = this.ui;
    const { m_desc: desc, scrollPane } = panel;
    const running = season.isStageBegin ? tables.getStage(season.getStageId()) : undefined;
    // A stage that has begun but has no row in the table leaves the dialog as it was, instead of
    // showing the opening texts.
    if (season.isStageBegin && !running) return;
    const texts = running
      ? parseNumbers(running.q_description)
      : tables.getMainOfNumberArray(Setting.openingTexts);
    desc.html = UBB2HTML(texts.map(royaleText).join(''));
    // The text is set first, as its height decides that of the panel: 200 stays 200, and 500
    // becomes 320. The scroll pane is refreshed after the resizing, before it is scrolled.
    panel.height = Math.min(desc.height, MOST_TEXT);
    this.growTo(panel.y + panel.height + BELOW_TEXT);
    scrollPane.refresh();
    if (running && running.q_main_stage > EARLY_STAGES) scrollPane.scrollToEnd();
    else scrollPane.scrollToStart();
  }
}
