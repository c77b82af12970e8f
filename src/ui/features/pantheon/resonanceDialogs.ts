/*
 * Holds the two dialogs that spend items on the resonance, one for its level and one for its
 * stage. Both work alike: initLogic sets up the rows and the offer behind the button, refresh
 * fills in the figures, and the button sends the request and hides the dialog. On opening, each
 * remembers the level or stage it was opened for, and hasGone compares that with the present one.
 */
import { ResPath } from '../../../core/resPath';
import { asCost } from '../../../data/config/gods/costs';
import { PantheonProtoManager } from '../../../data/config/holyLand/pantheonProtoManager';
import { lang } from '../../../framework/utils/lang';
import { GetAttrFontStyle } from '../../../framework/utils/markup';
import { LvStr } from '../../../framework/utils/text';
import type { SimpleItem } from '../../../protocol/itemRecords';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { setTextScale } from '../../framework/utils/styling';
import { PagePantheon } from '../../packages/PagePantheon';
import { drawCost, pantheon } from './pantheonUtils';

const protos = PantheonProtoManager.Instance;

const UpLevelView = layout(PagePantheon, 'PantheonUpLevelDlg', {
  frame: 'm_bgCom',
  sure: 'm_sure',
  costs: 'm_costs',
  current: 'm_curLv',
  next: 'm_nextLv',
});

/** Raises the resonance by a level. */
export class PantheonUplevelDlg extends dialog(UpLevelView) {
  /**
   * The level at opening. hasGone measures against it, so it must be set before that check can
   * mean anything.
   */
  private levelBefore = 0;

  override initLogic() {
    const { sure, costs } = this.ui;
    this.title = lang('107234');
    sure.title = lang('sure');
    costs.rows<SimpleItem>(drawCost);
    // The offer is a function, so its costs come from the level at the time it is called and not
    // from the level when the dialog was set up.
    this.offers(sure, () => ({
      costs: protos.getUplevelCosts(pantheon().resonLevel).map(asCost),
      does: () => {
        pantheon().reqPantheonUpgrade();
        this.onHideSelf();
      },
    }));
    // Ties the closing to the node's update: an upgrade that arrives while the dialog is open
    // makes hasGone true, since the costs were offered for the old level.
    this.closeWhenGone(pantheon().updateNotify);
  }

  override onOpen() {
    this.levelBefore = pantheon().resonLevel;
  }

  override hasGone() {
    return pantheon().resonLevel !== this.levelBefore;
  }

  override refresh() {
    const { current, next, costs } = this.ui;
    const level = pantheon().resonLevel;
    current.text = LvStr + level;
    next.text = LvStr + (level + 1);
    // Assigning the items has drawCost draw a row for each. The offer above reads the same costs,
    // mapped by asCost, so both must use the same level.
    costs.items = protos.getUplevelCosts(level);
  }
}

const BreachView = layout(PagePantheon, 'PantheonBreachDlg', {
  frame: 'm_bgCom',
  button: 'm_button',
  attributes: 'm_attrList',
  costs: 'm_costs',
});

interface Attribute {
  icon: string;
  name: string;
  current: number;
  next: number;
}

const ICON_SCALE = 0.8;
const NAME_WIDTH = 140;
/**
 * Without resonance data the stage counts as 0, so the dialog can still look up costs and caps.
 */
const stage = () => pantheon().reson?.stage ?? 0;

/** Breaks the resonance through to its next stage, which has a higher level cap. */
export class PantheonBreachDlg extends dialog(BreachView) {
  private stageBefore = 0;

  override initLogic() {
    const { button, attributes, costs } = this.ui;
    this.title = lang('107229');
    button.title = lang('107233');
    costs.rows<SimpleItem>(drawCost);
    attributes.rows<Attribute>(({ icon, name, current, next }, row) => {
      row.m_icon.url = icon;
      row.m_icon.setScale(ICON_SCALE);
      row.m_attrName.text = GetAttrFontStyle(name, false);
      // Fits the name into 140, and has to follow the text, whose width it depends on.
      setTextScale(row.m_attrName, NAME_WIDTH);
      row.m_curNum.text = String(current);
      row.m_nextNum.text = String(next);
    });
    this.offers(button, () => ({
      costs: protos.getBreachCosts(stage()).map(asCost),
      does: () => {
        pantheon().reqPantheonUpstage();
        this.onHideSelf();
      },
    }));
    this.closeWhenGone(pantheon().updateNotify);
  }

  override onOpen() {
    this.stageBefore = stage();
  }

  override hasGone() {
    // Compares stages and not levels, so a mere change of level leaves this dialog open.
    return stage() !== this.stageBefore;
  }

  override refresh() {
    // The single row of the list sets the level cap of this stage against that of the next: at
    // stage 2 it shows the caps of stages 2 and 3.
    const cap: Attribute = {
      icon: `${ResPath.sysUrl}tianming_up.png`,
      name: lang('103007'),
      current: protos.getBreackMaxLevel(stage()),
      next: protos.getBreackMaxLevel(stage() + 1),
    };
    this.ui.attributes.items = [cap];
    this.ui.costs.items = protos.getBreachCosts(stage());
  }
}
