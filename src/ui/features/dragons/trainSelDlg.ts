/*
 * Lets the player pick the god who trains in a slot, and shows beforehand what the pick adds to
 * the slot's attributes. The choice is kept in the dialog and reaches the caller only through the
 * button. Filling the dialog, tapping a god and a change of the gods all end in drawAttributes, so
 * the bonus shown follows the choice. Redraws after the first fill take the slot and its record
 * from the dialog's arguments.
 */
import { parseAttrs } from '../../../data/config/holyLand/dragonProtoMgr';
import type { DragonTrain } from '../../../data/config/holyLand/dragonTables';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { AttrInfo } from '../../../data/nodes/holyLand/attrInfo';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { GetNumArray } from '../../../framework/utils/text';
import type { DragonTrainBean } from '../../../protocol/dragons';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { setRarity3 } from '../../common/dragons/dragonUtils';
import { drawGod } from '../../common/godIcons';
import { dialog } from '../../framework/dialog';
import { godItemUIMask, Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { PageDragon } from '../../packages/PageDragon';
import { owned, speaks, tables } from './parts';

const View = layout(PageDragon, 'TrainSelDlg', {
  frame: 'm_bgCom',
  attrTitle: 'm_title1',
  godTitle: 'm_title2',
  attrs: 'm_attrs',
  steps: 'm_raritys',
  gods: 'm_gods',
  button: 'm_button',
});

const STEP_GAP = 59;

function titleSize(): number {
  if (speaks('de', 'fr')) return 28;
  return speaks('ru', 'pl') ? 32 : 36;
}

/** Chooses the trainer of a slot. Answers with his id, or with 0. */
export class DragonTrainSelDlg extends dialog(View) {
  override readonly renewal = 'showsAnew';
  private selected = 0n;

  override initLogic(): void {
    const { ui } = this;
    ui.frame.m_title.fontSize = titleSize();
    this.title = ui.godTitle.text = lang('128014');
    ui.attrTitle.text = lang('128017');
    ui.button.title = lang('sure');
    this.click(ui.button, () => this.answer(this.selected));

    ui.attrs.rows<AttrInfo>((attribute, row) => {
      const bonus = warpColorStr(GlobalConst.DEEP_GREEN, `(+${attribute.getNum2Text()})`);
      row.m_icon.url = attribute.icon;
      row.m_value.html = `+${attribute.getNum1Text()}${attribute.num2 > 0 ? bonus : ''}`;
    });
    ui.steps.arrange({ columnGap: speaks('vn', 'ru', 'de', 'pl', 'fr') ? 0 : STEP_GAP });
    // The configured percent is the extra on top of the whole, so a pair with 20 reads 120%.
    ui.steps.rows<number[]>(([rarity, percent], row) => setRarity3(row, rarity, `${percent + 100}%`));
    ui.gods.rows<GodPictorialInfo>((god, row, index) => {
      // Fixed when the row is drawn, and the click handler relies on it. The list must therefore
      // be redrawn after each change, or a second tap on the same god would not clear the choice.
      const isSelected = god.godId === this.selected;
      row.name = `god${index}`;
      drawGod(row.m_item, god);
      godItemUIMask(row.m_item, isSelected ? Overlay.ticked : Overlay.none);
      this.click(row, () => {
        this.selected = isSelected ? 0n : god.godId;
        ui.gods.redraw();
        this.drawAttributes();
      });
    });
    this.listen(services.data.onChangGod, this.showGods);
  }

  override fill([slot, record]: [DragonTrain, DragonTrainBean]): void {
    if (!slot || !record) return;
    // Later fills keep what the player has picked meanwhile; only the first starts from the
    // recorded god.
    if (this.isFirstFill) this.selected = record.godId;
    this.ui.steps.items = tables.getTrainQualitys().map(GetNumArray);
    this.showGods();
  }

  /** An earlier order may give the chosen one up only now. */
  private showGods(): void {
    const [slot, record] = this.args;
    const gods = candidates(slot);
    // An empty choice is 0n, which is falsy, and so stays empty. A god who is no longer a
    // candidate gives way to the recorded one.
    if (this.selected && !gods.some(({ godId }) => godId === this.selected)) this.selected = record.godId;
    this.ui.gods.items = gods;
    this.drawAttributes();
  }

  private drawAttributes(): void {
    const god = GodDataCtrl.Instance.getGodPicByGodId(this.selected);
    const share = god ? tables.getDragonPlus(god.starCnt, god) : 0;
    // The first number is the configured value, the second the god's rounded share of it: a share
    // of 0.25 on 130 gives 32.5 and shows as (+33). Without a god the share is 0, and the row
    // leaves the bonus out.
    this.ui.attrs.items = parseAttrs(this.args[0].q_attrs).map(([id, value]) =>
      new AttrInfo(id, value).setNum2(Math.round(share * value)),
    );
  }
}

/**
 * Higher reincarnateLv comes first, then more stars; the lower modelId settles what is still
 * equal.
 */
const candidates = ({ q_dragon, q_pos }: DragonTrain) =>
  owned()
    .trainersFor(q_dragon, q_pos)
    .sort((a, b) => b.reincarnateLv - a.reincarnateLv || b.starCnt - a.starCnt || a.modelId - b.modelId);
