/*
 * Draws three activity bodies that sell or hand out something: a pack, a gift with sure and
 * possible rewards, and a poster with one button. Each draw() makes the key of its button, notes a
 * count under that key, then walks the widgets by index and gives each to the text or button it
 * belongs to. The look of a button is handed to waiting.show as a callback, and presses go through
 * waiting.press. Free offers and the jumps of a poster skip that press.
 */
import { ResPath } from '../../../../core/resPath';
import { ButtonState, RewardType } from '../../../../data/nodes/activities/activityKinds';
import { getItemTargetIndex } from '../../../../data/nodes/activities/activityRecords';
import { getButtonInfo } from '../../../../data/nodes/activities/buttonInfo';
import { SpecialRedPoint } from '../../../../data/nodes/activities/specialRedPoint';
import { paramsAt, widgetAt } from '../../../../data/nodes/activities/widgetParams';
import { services } from '../../../../framework/services';
import { GetNumArray, toNumber } from '../../../../framework/utils/text';
import type { List } from '../../../../platform/kit/list';
import type { DisplayNode } from '../../../../platform/node';
import type { WidgetInfo } from '../../../../protocol/activities';
import { drawButton } from '../../../common/activities/activityUtils';
import { activityView } from '../../../common/activities/activityView';
import { widget } from '../../../common/activities/newActivityCom';
import { fillList, isKnownKind, showItemOrHero, wholeEntries } from '../../../common/activities/rewardIcons';
import type { ButtonKey } from '../../../common/activities/waitingButton';
import { setProfitTarget } from '../../../framework/icons/marks';
import { link_Click } from '../../../framework/utils/links';

/** What the button of a poster does, by the activity's model type. */
const Poster = { toActivity: 1011, toFunction: 1013, claim: 1015 } as const;
/**
 * Goes to the y of the whole body, not of the button inside it, and just for the model types
 * listed in Poster.
 */
const POSTER_BUTTON_Y = 937;

const hasSpecialRp = (activityId: bigint, button: WidgetInfo) =>
  SpecialRedPoint.Instace.activityDataRp.isActivityButtonRp(activityId, button, ButtonState.ready);

/**
 * Finds the mission by its index field, not by its place in the array. An unknown activity or
 * mission gives undefined, which both callers take as "not free".
 */
const missionTypeOf = (activityId: bigint, index: number) =>
  services.data.ActivityNode.GetActivityInfoByID(activityId)?.missions.find(one => one.index === index)
    ?.missionType;

function strikeOldPrice(button: { m_line: DisplayNode }, { params }: WidgetInfo): void {
  // A missing or blank first param hides the line: "  " trims to an empty string. The text "0"
  // still shows it, since a non-empty string is truthy.
  button.m_line.visible = !!params[0]?.trim();
}

/** A pack with its price and the price it had before, or a free one. */
export class NewActivityBody_9 extends widget(activityView('body_9')) {
  draw() {
    const { ui, widgets } = this;
    const key = this.keyOf(3);
    ui.m_n1.url = `${ResPath.commUrl}yuanzheng_di_hong.png`;
    this.waiting(key).noteCount(key, paramsAt(widgets, 2)[1]);
    this.walk({
      0: this.into(ui.m_title),
      1: one => {
        this.SetText(one, ui.m_button.m_origPriceTxt);
        strikeOldPrice(ui.m_button, one);
      },
      2: this.into(ui.m_count),
      3: one => this.showButton(one, key),
    });
    const entries = paramsAt(widgets, 5);
    // An entry needs exactly three parts between commas. The first that has not ends the list,
    // with all that follow: of "1,5,10", "1,6" and "1,7,2" just the first is drawn.
    const broken = entries.findIndex(text => text.split(',').length !== 3);
    fillList(ui.m_list, wholeEntries(broken < 0 ? entries : entries.slice(0, broken)), (icon, entry, i) => {
      showItemOrHero(icon, entry);
      setProfitTarget(
        icon,
        entry[0] === RewardType.item ? getItemTargetIndex(i, paramsAt(widgets, 6)[0]) : 0,
      );
    });
    this.roll(ui.m_list);
  }

  private showButton(button: WidgetInfo, key: ButtonKey): void {
    const { m_button, m_c1 } = this.ui;
    // A type of 0 or less means free. The fallback of 1 makes a mission that isn't found count as
    // priced.
    const isFree = (missionTypeOf(this.activityId, this.missionIndex) ?? 1) <= 0;
    const price = widgetAt(this.widgets, 4);
    const send = () => this.OnMisButtonClick(...key);
    const draw = () => {
      // The title is drawn empty first and the text of widget 4 is set after it; in the other
      // order drawButton would be given the last word on the title.
      drawButton(m_button, '', true);
      if (price) this.SetText(price, m_button.m_title);
      m_button.m_redPoint.visible = hasSpecialRp(this.activityId, button);
    };
    m_c1.selectedIndex = Number(getButtonInfo(button.params)[1] === ButtonState.notYet);
    // A free pack is drawn at once, as it has no waiting to show. A priced one leaves it to
    // waiting.show when to call draw.
    if (isFree) draw();
    else this.waiting(key).show(m_button, key, draw);
    this.clickSilently(m_button, isFree ? send : () => this.waiting(key).press(send));
  }
}

/**
 * soldOut is an offset that is added to one of the other two. The values must stay 0, 1 and 2 so
 * that the four sums differ.
 */
const ListPage = { two: 0, one: 1, soldOut: 2 } as const;

/** A gift with sure and possible rewards. While it is on sale, its price stands on the button that buys it. */
export class NewActivityBody_6 extends widget(activityView('body_6')) {
  override initLogic() {
    this.ui.m_titleBg2.url = `${ResPath.UIPath}libao_pic_01.png`;
  }

  draw() {
    const { ui, widgets } = this;
    const key = this.keyOf(5);
    const count = paramsAt(widgets, 7)[1];
    // Stays undefined when the count is zero or the first param of widget 9 is empty. Which of the
    // two buttons is seen hangs on this alone, and showButton draws the same one.
    const price = toNumber(count) && paramsAt(widgets, 9)[0] ? widgetAt(widgets, 9) : undefined;
    ui.m_button.visible = !!price;
    ui.m_buyBtn.visible = !price;
    this.waiting(key).noteCount(key, count);
    this.walk({
      0: this.into(ui.m_titleTxt),
      1: this.into(ui.m_certainTxt),
      2: this.into(ui.m_possibleTxt),
      5: ({ params }) => this.showButton(params, key, price),
      6: ({ params }) => this.setTxtItems(ui.m_desc, params[0]),
      7: this.into(ui.m_surplus),
      8: one => {
        this.SetText(one, ui.m_button.m_origPriceTxt);
        strikeOldPrice(ui.m_button, one);
      },
    });
    const sure = paramsAt(widgets, 3);
    const possible = paramsAt(widgets, 4);
    // Possible rewards with none left give 0 + 2 = 2; sure rewards alone with three left give 1 +
    // 0 = 1.
    ui.m_c1.selectedIndex =
      (possible.length ? ListPage.two : ListPage.one) + (toNumber(count) ? 0 : ListPage.soldOut);
    if (possible.length) {
      this.showRewards(ui.m_certainGetItemList, sure, 2000);
      this.showRewards(ui.m_possibleGetItemList, possible, 3000);
    } else this.showRewards(ui.m_Items, sure, 1000);
  }

  /**
   * The offset keeps the lists of one mission apart for rolling: mission 4 with both lists uses
   * 2004 and 3004. The keys stay distinct while mission indexes are less than 1000 apart.
   */
  private showRewards(list: List, params: readonly string[], rollKey: number): void {
    fillList(list, params.map(GetNumArray).filter(isKnownKind), showItemOrHero);
    this.roll(list, this.missionIndex + rollKey);
  }

  private showButton(params: readonly string[], key: ButtonKey, price: WidgetInfo | undefined): void {
    const { m_buyBtn, m_button } = this.ui;
    const [title, state] = getButtonInfo(params);
    // Stricter than the pack above: the type must be exactly 0 and the button ready, so an unknown
    // mission or one already done goes through waiting.press.
    const isFree = missionTypeOf(this.activityId, this.missionIndex) === 0 && state === ButtonState.ready;
    const waiting = this.waiting(key);
    const send = () => this.OnMisButtonClick(...key);
    waiting.show(price ? m_button : m_buyBtn, key, () => {
      if (price) {
        drawButton(m_button, '', true);
        this.SetText(price, m_button.m_title);
        m_button.m_redPoint.visible = isFree;
      } else drawButton(m_buyBtn, title, state !== ButtonState.done);
    });
    // Both buttons get a handler whichever is visible, so a redraw that swaps them needs no
    // further wiring.
    this.clickSilently(m_buyBtn, () => waiting.press(send));
    this.clickSilently(m_button, isFree ? send : () => waiting.press(send));
  }
}

/** The one button of a poster: it leads to another activity or to a function, or it claims. */
export class NewActivityBody_10 extends widget(activityView('body_10')) {
  draw() {
    const activity = this.node.GetActivityInfoByID(this.activityId);
    // Without its activity the body stays as it was last drawn.
    if (!activity) return;
    const { modelType, missions } = activity;
    const { m_button, m_count } = this.ui;
    const key = this.keyOf(1);
    const waiting = this.waiting(key);
    waiting.noteCount(key, paramsAt(this.widgets, 2)[1]);
    this.walk({
      1: one => {
        const [title, state] = getButtonInfo(one.params);
        waiting.show(m_button, key, () => {
          drawButton(
            m_button,
            title,
            state === ButtonState.ready,
            modelType === Poster.claim ? 'gold' : 'blue',
          );
          m_button.m_redPoint.visible = hasSpecialRp(this.activityId, one);
        });
      },
      2: this.into(m_count),
    });
    // The type of the first mission doubles as the target: with model type 1011 and mission type
    // 57 the link is "activity_57", with 1013 the 57 is a function id. Only a claim sends a
    // request and so waits; other model types do nothing on a tap.
    this.clickSilently(m_button, () => {
      if (modelType === Poster.toActivity) link_Click(`activity_${missions[0].missionType}`);
      else if (modelType === Poster.toFunction) this.gotoByFuncId(missions[0].missionType);
      else if (modelType === Poster.claim) waiting.press(() => this.OnMisButtonClick(...key));
    });
    if (Object.values<number>(Poster).includes(modelType)) this.ui.y = POSTER_BUTTON_Y;
  }
}
