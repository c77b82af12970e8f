/*
 * Draws the bodies of activity missions that are mostly about claiming a reward. A mission arrives
 * as a set of widgets, and each draw hands walk a table of handlers keyed by widget index; the
 * same index means different things in different bodies. Button widgets are decoded by
 * getButtonInfo into a title, a state and sometimes a price. Taps are then bound with keyOf of the
 * index that drew the button, so those two numbers must change together.
 */
import { ResPath } from '../../../../core/resPath';
import { itemIconUrl } from '../../../../data/config/itemProtoManager';
import { ButtonState } from '../../../../data/nodes/activities/activityKinds';
import { getButtonInfo } from '../../../../data/nodes/activities/buttonInfo';
import { paramsAt, widgetAt } from '../../../../data/nodes/activities/widgetParams';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { inColor, inGreen } from '../../../../framework/utils/markup';
import { GetNumArray, toNumber } from '../../../../framework/utils/text';
import type { WidgetInfo } from '../../../../protocol/activities';
import { drawButton } from '../../../common/activities/activityUtils';
import { activityView } from '../../../common/activities/activityView';
import { widget } from '../../../common/activities/newActivityCom';
import {
  fillItems,
  fillList,
  isKnownKind,
  showItemOrHero,
  wholeEntries,
} from '../../../common/activities/rewardIcons';
import { HeroClick } from '../../../framework/icons/clicks';
import { godItemUI } from '../../../framework/icons/heroIcon';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { takeUp } from '../../../framework/offers';
import { drawClaim } from './claimButton';

/** A reward that is claimed, or bought for a price on the button. */
export class NewActivityBody_1 extends widget(activityView('body_1')) {
  draw() {
    const { ui } = this;
    this.walk({
      0: ({ params }) => this.loadURL(ui.m_bg, params[0]),
      2: this.into(ui.m_tip_1),
      3: one => this.showButton(one),
      4: this.into(ui.m_tip_0),
      5: ({ params }) => fillList(ui.m_list, wholeEntries(params), showItemOrHero),
    });
    this.roll(ui.m_list);
  }

  /**
   * Shows the button for claiming or buying. What getButtonInfo returns after title and state is
   * the price, as an id and an amount; without one the reward is free.
   */
  private showButton({ params, ctrlIndex }: WidgetInfo): void {
    const { m_button, m_icon, m_num } = this.ui;
    const [, state, ...price] = getButtonInfo(params);
    // Has to come before the next line: drawClaim hides the button only once the reward is done,
    // and the stricter rule below then leaves it visible in the ready state alone.
    drawClaim(this.ui, params);
    m_button.visible = m_icon.visible = m_num.visible = state === ButtonState.ready;
    // The icon and number of the price take the place of the title.
    if (price.length) m_button.title = '';
    m_icon.url = price.length ? itemIconUrl(price[0]) : '';
    // A missing amount is undefined, which isFinite rejects, so the label stays empty instead of
    // reading "undefined".
    m_num.text = Number.isFinite(price[1]) ? String(price[1]) : '';
    const [id, num = 0] = price;
    // A free reward goes through takeUp as well, with an empty list of costs.
    const costs = id ? [{ id, num }] : [];
    const key = this.keyOf(ctrlIndex);
    this.clickSilently(m_button, () => takeUp(() => ({ costs, does: () => this.OnMisButtonClick(...key) })));
  }
}

/** A reward with a sign in place of a button. */
export class NewActivityBody_2 extends widget(activityView('body_2')) {
  /**
   * Nothing is bound to m_button here: it only carries an icon and a text. Widgets 1 and 4 share
   * one text field.
   */
  draw() {
    const { m_bg, m_tip_0, m_button, m_list } = this.ui;
    this.walk({
      0: ({ params }) => this.loadURL(m_bg, params[0]),
      1: this.into(m_tip_0),
      2: ({ params }) => this.loadURL(m_button.m_icon, params[0]),
      3: ({ params }) => {
        m_button.m_tip_0.ubb = params[0];
      },
      4: this.into(m_tip_0),
      5: ({ params }) => fillList(m_list, wholeEntries(params), showItemOrHero),
    });
    this.roll(m_list);
  }
}

/** A task with a bar. */
export class NewActivityBody_3 extends widget(activityView('body_3')) {
  draw() {
    const { ui } = this;
    this.walk({
      0: ({ params }) => this.loadURL(ui.m_bg, params[0]),
      1: ({ params }) => drawClaim(ui, params),
      2: one => this.SetProgress(one, ui.m_per, ui.m_tip_1),
      3: this.into(ui.m_tip_0),
      4: ({ params }) => fillList(ui.m_list, wholeEntries(params), showItemOrHero),
    });
    // Widget 1 drew the button above, so its key is the one to send.
    this.sendsOnTap(ui.m_button, this.keyOf(1));
    this.roll(ui.m_list);
  }
}

/** A task that may be done several times. */
export class NewActivityBody_18 extends widget(activityView('body_3')) {
  draw() {
    const { ui, widgets } = this;
    // The view is shared with the plain task, whose bar has no use here; the progress goes into
    // the text instead.
    ui.m_per.visible = ui.m_track.visible = false;
    this.walk({
      0: ({ params }) => this.loadURL(ui.m_bg, params[0]),
      1: ({ params }) => drawClaim(ui, params),
      3: ({ params }) => {
        // Widget 2 has no handler of its own and is read here: params 2 and 5 add a green "(2/5)"
        // to the text. Without that widget the text stands alone.
        const progress = widgetAt(widgets, 2)?.params;
        const count = progress ? inGreen(`(${progress[0]}/${progress[1]})`) : '';
        ui.m_tip_0.ubb = params[0] + count;
      },
      4: ({ params }) => fillList(ui.m_list, wholeEntries(params), showItemOrHero),
      6: ({ params }) => {
        // The state comes from the button's widget, so the line about remaining times vanishes
        // once the task is done.
        const isDone = getButtonInfo(paramsAt(widgets, 1))[1] === ButtonState.done;
        ui.m_tip_1.ubb = isDone ? '' : params[0] + this.timesLeft();
      },
    });
    this.sendsOnTap(ui.m_button, this.keyOf(1));
    this.roll(ui.m_list);
  }

  /**
   * Reads widget 5 as times left and total: 2 and 3 give " 2/3" with a green 2, while 0 and 3 give
   * a red 0. Without the widget the result is empty.
   */
  private timesLeft(): string {
    const times = widgetAt(this.widgets, 5)?.params;
    if (!times) return '';
    const color = toNumber(times[0]) > 0 ? GlobalConst.DEEP_GREEN : GlobalConst.RED;
    return ` ${inColor(color, times[0])}/${toNumber(times[1])}`;
  }
}

/** What a day brings. */
export class NewActivityBody_19 extends widget(activityView('body_19')) {
  draw() {
    const { m_items, m_get } = this.ui;
    this.walk({ 1: ({ params }) => fillItems(m_items, params), 2: this.into(m_get) });
    this.roll(m_items);
  }
}

/** A reward for reaching a number. */
export class NewActivityBody_5 extends widget(activityView('body_5')) {
  draw() {
    const { m_button, m_progress, m_max, m_rewardList, m_num } = this.ui;
    // Widgets 2 and 3 are read outside walk because they share one line of text, and defaults
    // cover either being absent.
    const [label = ''] = paramsAt(this.widgets, 3);
    const [value = '', max] = paramsAt(this.widgets, 2);
    m_progress.ubb = `[color=#00ff00]${label}${value}[/color]`;
    m_max.text = max === undefined ? '' : `/${max}`;
    // Must follow the assignment of the progress text, since textWidth depends on it; this sets
    // the maximum right behind the value.
    m_max.x = m_progress.x + m_progress.textWidth;
    this.walk({
      1: ({ params }) => {
        const [title, state] = getButtonInfo(params);
        drawButton(m_button, title, state === ButtonState.ready);
      },
      // Entries of an unknown kind are left out before any icon is made for them.
      4: ({ params }) => fillList(m_rewardList, wholeEntries(params).filter(isKnownKind), showItemOrHero),
      5: this.into(m_num),
    });
    this.sendsOnTap(m_button, this.keyOf(1));
  }
}

/** A reward for collecting heroes. */
export class NewActivityBody_43 extends widget(activityView('body_43')) {
  override initLogic() {
    this.ui.m_n1.url = ResPath.getFatePic('tscs_pic_bg');
  }

  draw() {
    const { ui, widgets } = this;
    this.walk({
      1: this.into(ui.m_title),
      2: this.into(ui.m_desc),
      3: this.into(ui.m_count),
      6: ({ params }) => {
        const [title, state] = getButtonInfo(params);
        // The comparison becomes index 1 when done and 0 otherwise.
        ui.m_c1.selectedIndex = Number(state === ButtonState.done);
        drawButton(ui.m_button, title, state === ButtonState.ready);
      },
    });
    // The second param of widget 7 lists the heroes owned; it decides which icons below are
    // greyed.
    const owned = GetNumArray(paramsAt(widgets, 7)[1]);
    // An entry of widget 4 starts with the hero's id, and the rest of it is not used. Taps on
    // these icons are switched off.
    fillList(ui.m_gods, paramsAt(widgets, 4).map(GetNumArray), (icon, [hero]) => {
      godItemUI(icon, { modelId: hero, click: HeroClick.none });
      itemUIMask(icon, owned.includes(hero) ? Overlay.none : Overlay.inactive);
      icon.m_mask2.alpha = 0.6;
    });
    fillItems(ui.m_items, paramsAt(widgets, 5));
    this.sendsOnTap(ui.m_button, this.keyOf(6));
    // The two lists roll under separate numbers: mission 3 uses 1003 for the heroes and 2003 for
    // the items.
    this.roll(ui.m_gods, this.missionIndex + 1000);
    this.roll(ui.m_items, this.missionIndex + 2000);
  }
}
