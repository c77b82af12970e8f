/*
 * Draws headers whose content comes from missions as well as from the title's own widgets. `draw`
 * first walks the title's widgets, then picks missions by model and hands each one to a method
 * that draws it. Mission buttons other than the free reward go through a waiting object found by a
 * key of activity, mission index and control index, which both draws the button and passes on its
 * press. The first title draws from the current missions alone, while the second keeps its
 * missions in a map between draws.
 */
import { ResPath } from '../../../../core/resPath';
import { ButtonState } from '../../../../data/nodes/activities/activityKinds';
import { getItemTargetIndex, parseItems } from '../../../../data/nodes/activities/activityRecords';
import { getButtonInfo } from '../../../../data/nodes/activities/buttonInfo';
import { paramsAt, widgetAt } from '../../../../data/nodes/activities/widgetParams';
import { services } from '../../../../framework/services';
import { UBB2HTML } from '../../../../framework/utils/markup';
import { GetNumArray, toNumber, warpWords } from '../../../../framework/utils/text';
import type { TextField } from '../../../../platform/text/textField';
import type { ActivityMissionInfo, WidgetInfo } from '../../../../protocol/activities';
import { drawButton } from '../../../common/activities/activityUtils';
import { type ActivityView, activityView } from '../../../common/activities/activityView';
import { widget } from '../../../common/activities/newActivityCom';
import { fillList, wholeEntries } from '../../../common/activities/rewardIcons';
import type { ButtonKey } from '../../../common/activities/waitingButton';
import { ItemClick, setTap } from '../../../framework/icons/clicks';
import { showItem } from '../../../framework/icons/itemIcon';
import { itemUIRedPoint, setProfitTarget } from '../../../framework/icons/marks';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { onAddListFit } from '../../../framework/utils/placing';
import { setTextScale } from '../../../framework/utils/styling';

const MissionModel = { freeReward: 2061, pack: 2062, allPacks: 2063, rewardRow: 2066 } as const;
/**
 * A key for `services.globalValue`, not the level itself.
 */
const LEAST_VIP = 1380001;
const VIP_TOO_LOW = 230004;
const REWARD_DESC_WIDTH = 180;
const TAG_FONT_SIZE = 18;
const ROWS_OFFSET = -257;

/**
 * Builds a handler for `walk` that turns the markup of the first parameter into HTML for the given
 * field.
 */
const describeIn =
  (field: TextField) =>
  ({ params }: WidgetInfo) => {
    field.html = UBB2HTML(params[0]);
  };

/** A free reward, some packs, and a big button for all of them. */
export class NewActivityTitle_23 extends widget(activityView('title_23')) {
  override onResize() {
    this.fillPage();
  }

  draw() {
    const { m_time, m_desc, m_list } = this.ui;
    this.walk({ 0: this.background, 1: this.into(m_time), 2: describeIn(m_desc) });
    // These missions share one set of fields, so with several of them the last one drawn is the
    // one seen. With none, the fields stay as they are.
    for (const mission of this.missionsOf(MissionModel.freeReward)) this.showFreeReward(mission);
    fillList(m_list, this.missionsOf(MissionModel.pack), (row, mission, i) => this.drawPack(row, mission, i));
    for (const mission of this.missionsOf(MissionModel.allPacks)) this.showBigButton(mission);
  }

  /**
   * The description is written before the check, so it appears even when the item or the button is
   * missing. In that case the icon is left untouched.
   */
  private showFreeReward({ index, widgets }: ActivityMissionInfo): void {
    const { m_reward, m_rewardDesc } = this.ui;
    const [, id, count] = GetNumArray(paramsAt(widgets, 2)[0]);
    const button = widgetAt(widgets, 3);
    m_rewardDesc.text = paramsAt(widgets, 1)[0] ?? '';
    setTextScale(m_rewardDesc, REWARD_DESC_WIDTH);
    if (!id || !button) return;
    // While the reward is due, the icon itself serves as the button: its usual tips are turned
    // off, a red point is set and a tap collects it. In every other state a tap shows the tips and
    // the icon is ticked.
    const isDue = getButtonInfo(button.params)[1] === ButtonState.ready;
    showItem(m_reward, id, count, isDue ? ItemClick.none : ItemClick.tips);
    itemUIRedPoint(m_reward, isDue);
    itemUIMask(m_reward, isDue ? -1 : Overlay.ticked);
    if (isDue) setTap(m_reward, () => this.OnMisButtonClick(this.activityId, index, button.ctrlIndex));
  }

  private drawPack(
    row: ActivityView<'GiftRow'>,
    { index, widgets }: ActivityMissionInfo,
    place: number,
  ): void {
    // The same three values find the waiting object, identify the button to it and become the
    // arguments of `OnMisButtonClick`, so their order matters. Mission index 2 gives the
    // activity's id, 2 and 3.
    const key: ButtonKey = [this.activityId, index, 3];
    const [title, state] = getButtonInfo(paramsAt(widgets, 3));
    // Takes the first parameter of widgets 1, 4 and 5. Name and price fall back to a blank text,
    // but `marks` may be undefined.
    const [[name = ''], [fullPrice = ''], [marks]] = [1, 4, 5].map(ctrlIndex => paramsAt(widgets, ctrlIndex));
    row.m_titleBg2.url = `${ResPath.UIPath}libao_pic_01.png`;
    row.m_c1.selectedIndex = Number(state === ButtonState.done);
    row.m_titleTxt.ubb = name;
    row.m_button.m_origPriceTxt.text = fullPrice;
    // The line through the old price is hidden when there is no price to strike out.
    row.m_button.m_line.visible = !!fullPrice;
    // The look is handed over as a callback, so the waiting object decides when it is applied. A
    // pack's button counts as enabled until it is done, unlike the big button, which must be
    // ready.
    this.waiting(key).show(row.m_button, key, () =>
      drawButton(row.m_button, title, state !== ButtonState.done, 'blue'),
    );
    this.clickSilently(row.m_button, () => this.waiting(key).press(() => this.OnMisButtonClick(...key)));
    fillList(row.m_Items, wholeEntries(paramsAt(widgets, 2)), (icon, [, id, count], i) => {
      showItem(icon, id, count);
      // Marks are matched by the position in the list, so the icons must keep the order of the
      // entries from `wholeEntries`.
      setProfitTarget(icon, getItemTargetIndex(i, marks));
    });
    this.roll(row.m_Items, place);
  }

  private showBigButton({ index, widgets }: ActivityMissionInfo): void {
    const { m_tag, m_button } = this.ui;
    const key: ButtonKey = [this.activityId, index, 3];
    const waiting = this.waiting(key);
    const [title, state] = getButtonInfo(paramsAt(widgets, 3));
    // The parameter holds a text and a page number parted by a comma: "New,2" writes "New" on the
    // tag and selects page 2. Anything after a second comma is ignored.
    const [tag = '', look] = paramsAt(widgets, 2)[0]?.split(',') ?? [];
    m_tag.m_desc.ubb = paramsAt(widgets, 1)[0] ?? '';
    m_tag.m_tag.m_title.fontSize = TAG_FONT_SIZE;
    m_tag.m_tag.m_title.text = tag;
    m_tag.m_tag.m_c1.selectedIndex = toNumber(look);
    // Must come before `show`, so that a button that isn't ready is not drawn with a time entry
    // still held under its key.
    if (state !== ButtonState.ready) waiting.timer.removeTimeInfo(...key);
    waiting.show(m_button, key, () => drawButton(m_button, title, state === ButtonState.ready));
    this.clickSilently(m_button, () => {
      // The level is compared at the press, so a player who has risen since the last draw gets
      // through. Reaching the limit is enough: with a limit of 3, level 3 goes on and level 2 gets
      // the prompt with 3 in it.
      const leastVip = toNumber(services.globalValue(LEAST_VIP));
      if (leastVip > services.data.CharactorInfo.vipLv) services.showPrompt(VIP_TOO_LOW, [leastVip]);
      else waiting.press(() => this.OnMisButtonClick(...key));
    });
  }
}

/** Rows of rewards, each with a count and a button. */
export class NewActivityTitle_25 extends widget(activityView('title_25')) {
  /** By mission index. A row stays while the title is shown, also when its mission has gone. */
  private readonly m_datas = new Map<number, ActivityMissionInfo>();

  override initLogic() {
    onAddListFit(this.ui, this.ui.m_list, ROWS_OFFSET);
  }

  override onDisplay() {
    this.ui.m_list.scrollTo(0);
  }

  /**
   * The map outlives single draws, so it has to be emptied here; otherwise the rows of this
   * showing would come back in the next one.
   */
  override onRemove() {
    super.onRemove();
    this.m_datas.clear();
  }

  draw() {
    const { m_time, m_desc, m_list } = this.ui;
    this.walk({ 0: this.background, 1: this.into(m_time), 2: describeIn(m_desc) });
    // Setting a known index replaces the mission but keeps its place in the map, so rows don't
    // jump. If missions 1, 2 and 3 are followed by only 1 and 3, row 2 stays second with its last
    // data. The count is noted before `drawRow` shows the button.
    for (const mission of this.missionsOf(MissionModel.rewardRow)) {
      const key: ButtonKey = [this.activityId, mission.index, 5];
      this.waiting(key).noteCount(key, countTextOf(mission));
      this.m_datas.set(mission.index, mission);
    }
    fillList(m_list, [...this.m_datas.values()], (row, mission, i) => this.drawRow(row, mission, i));
  }

  private drawRow(row: ActivityView<'title25Item'>, mission: ActivityMissionInfo, place: number): void {
    const { index, widgets } = mission;
    const key: ButtonKey = [this.activityId, index, 5];
    const [title, state] = getButtonInfo(paramsAt(widgets, 5));
    row.m_bg.url = `${ResPath.CommonUIPath}ztlb_wpk.png`;
    // This picture comes from the title's own widgets, so all rows share it; the other texts of
    // the row come from the mission.
    row.m_tBg.url = paramsAt(this.widgets, 3)[0] ?? '';
    row.m_titile.ubb = paramsAt(widgets, 1)[0] ?? '';
    row.m_titile2.ubb = countTextOf(mission);
    this.waiting(key).show(row.m_button, key, () =>
      drawButton(row.m_button, title, state !== ButtonState.done),
    );
    this.clickSilently(row.m_button, () => this.waiting(key).press(() => this.OnMisButtonClick(...key)));
    fillList(row.m_rewards, parseItems(paramsAt(widgets, 4)), (icon, item) =>
      showItem(icon, item.itemModelId, item.num),
    );
    this.roll(row.m_rewards, place);
  }
}

/**
 * The result is both the label of the row and what `noteCount` receives, so the two can't differ.
 */
function countTextOf({ widgets }: ActivityMissionInfo): string {
  const [format = '', count = ''] = paramsAt(widgets, 2);
  return warpWords(format, count);
}
