/*
 * Fills the arms tab of a hero's page with the attributes its arms add up to, and offers to put on
 * or take off all of them at once. The constructor sets texts and handlers once; `onDisplay` then
 * runs for each hero or tab and remembers the hero's id. The handlers use that id to look up the
 * current state when they are needed, rather than keep a record that may be out of date.
 */
import type { AttributeRow } from '../../../../data/config/gods/attributeTexts';
import { getProperty } from '../../../../data/config/gods/attributeTexts';
import { q_property } from '../../../../data/config/propertyTables';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { GodRedPointCtrl } from '../../../../data/gods/godRedPointCtrl';
import { canWearBetterArm } from '../../../../data/gods/wearableArms';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { GetNumArray } from '../../../../framework/utils/text';
import type { GodInfo } from '../../../../protocol/godRecords';
import type { GodPageView, GodTabLogic } from '../../../common/gods/godPage';
import { GodTab } from '../../../common/gods/godPage';
import { onPress } from '../../../framework/buttonEffects';
import { onOffer } from '../../../framework/offers';
import { openAttrDetailsDlg } from '../../../framework/utils/uiOpeners';
import { attributeLine, setButton, showAttributes } from '../shared/parts';
import { armTotals } from './armTotals';

/** Global values that list attributes. */
const Listed = { basic: 1040008, fight: 1040009 } as const;
const ATTRIBUTE_WIDTH = 260;

/** The arms tab of a hero's page: what its arms bring in all. */
export class GodArmLogic implements GodTabLogic {
  readonly m_index = GodTab.Arm;
  /**
   * 0 until the tab is first shown.
   */
  private godId = 0n;

  constructor(private readonly view: GodPageView['m_arm']) {
    const { GodArmData } = services.data;
    view.m_basicTxt.text = lang('102025');
    view.m_fightTxt.text = lang('102026');
    setButton(view.m_wear, lang('106702'));
    setButton(view.m_unload, lang('106701'), 'blue');
    onOffer(view.m_wear, () => ({
      whyNot: !canWearBetterArm(this.godId) && lang('armsNoBetter'),
      does: () => GodArmData.reqOneKeyWear(this.godId),
    }));
    onOffer(view.m_unload, () => ({
      whyNot: !GodDataCtrl.Instance.getGodPicByGodId(this.godId)?.arms.length && lang('armsNoneWorn'),
      does: () => GodArmData.reqOneKeyUnload(this.godId),
    }));
    onPress(view.m_check, () => this.openDetails());
  }

  onDisplay(god: GodInfo, tab: number): void {
    const { view } = this;
    view.visible = tab === this.m_index;
    // Leaves early on other tabs, so the id stays that of the hero last shown here.
    if (!view.visible) return;
    const { basics, fights } = attributesOf(god);
    this.godId = god.godId;
    showAttributes(view.m_basics, basics, ATTRIBUTE_WIDTH);
    showAttributes(view.m_fights, fights, ATTRIBUTE_WIDTH);
    // Without fight attributes both their heading and the button for details disappear.
    view.m_check.visible = view.m_fightTxt.visible = fights.length > 0;
    view.m_wear.m_redPoint.visible = GodRedPointCtrl.Instance.hasArmTargetRP(god.godId);
  }

  onRemove(): void {}

  private openDetails(): void {
    // Copied, so an open details dialog stays with its hero when the page moves on to another.
    const { godId } = this;
    const linesOf = (kind: 'basics' | 'fights') => () => {
      // Looked up at each call, so the lines follow changes of the arms; a hero that is gone gives
      // an empty list.
      const god = GodDataCtrl.Instance.getGodPicByGodId(godId);
      return god ? attributesOf(god)[kind].map(inDetail) : [];
    };
    openAttrDetailsDlg(linesOf('basics'), linesOf('fights'));
  }
}

/** All basic attributes, and those of fights that the arms bring. */
function attributesOf(god: Pick<GodInfo, 'arms'>): Record<'basics' | 'fights', AttributeRow[]> {
  const totals = armTotals(god);
  // `getProperty` reads text of the form "id,value": id 3 with a total of 120 becomes "3,120", and
  // an id the arms don't bring becomes "3,0".
  const rowsOf = (ids: readonly number[]) => ids.flatMap(id => getProperty(`${id},${totals.get(id) ?? 0}`));
  return {
    basics: rowsOf(listed(Listed.basic)),
    fights: rowsOf(listed(Listed.fight).filter(id => (totals.get(id) ?? 0) > 0)),
  };
}

/**
 * Ids that have no row in `q_property` are dropped, as there is nothing to show for them.
 */
const listed = (globalId: number) =>
  GetNumArray(services.globalValue(globalId)).filter(id => q_property.get(id));
const inDetail = (row: AttributeRow) => ({ icon: row[0], txt: attributeLine(row) });
