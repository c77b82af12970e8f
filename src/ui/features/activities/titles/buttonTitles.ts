/*
 * Draws five activity titles whose main element is a button. Each draw walks the activity's
 * widgets and hands every index to the handler listed for it. The first two titles bind their tap
 * once in initLogic and send it to the server under the activity's own widgets. The other three
 * bind it anew on each draw, because what it does depends on the missions just drawn: the offer
 * sends or follows a link, and the last two share linkOf, which leads to a panel.
 */
import { ButtonState } from '../../../../data/nodes/activities/activityKinds';
import { isRechargeMission } from '../../../../data/nodes/activities/activityRecords';
import { getButtonInfo } from '../../../../data/nodes/activities/buttonInfo';
import { paramsAt, widgetAt } from '../../../../data/nodes/activities/widgetParams';
import { H5Console } from '../../../../framework/h5Console';
import { GetNumArray } from '../../../../framework/utils/text';
import type { ActivityMissionInfo, WidgetInfo } from '../../../../protocol/activities';
import { type ActivityButton, drawButton } from '../../../common/activities/activityUtils';
import { activityView } from '../../../common/activities/activityView';
import { widget } from '../../../common/activities/newActivityCom';
import { fillItems, fillList, showHero } from '../../../common/activities/rewardIcons';
import type { ButtonKey } from '../../../common/activities/waitingButton';
import { link_Click } from '../../../framework/utils/links';

/** The mission index under which an activity's own widgets are pressed. */
const OWN_WIDGETS = 0;
/**
 * Model types by which the titles pick their missions out of the activity; a mission of another
 * type is passed over.
 */
const MissionModel = { offer: 2026, link: 2027, heroesLink: 2039 } as const;
/**
 * For an activity of this type, NewActivityTitle_15 hides the description and its icon.
 */
const WITHOUT_DESCRIPTION = 'LotteryChooseDraw';

export class NewActivityTitle_2 extends widget(activityView('title_2')) {
  override initLogic() {
    // The tap can come before the detail has; then it is logged and nothing is sent.
    this.clickSilently(this.ui.m_n7, () => {
      if (this.detail) this.OnMisButtonClick(this.activityId, OWN_WIDGETS, -1, true, -1, '');
      else H5Console.log(`activity ${this.activityId} is shown without its detail`);
    });
  }

  draw() {
    const { m_tip_0, m_tip_1, m_tip_2, m_n7, m_txt } = this.ui;
    this.walk({
      0: this.background,
      1: this.into(m_tip_0),
      2: this.into(m_tip_1),
      3: this.into(m_tip_2),
      4: this.into(m_n7.m_title),
      5: this.into(m_txt),
    });
  }
}

/** Unlike all others, its button is live in the first state. */
export class NewActivityTitle_3 extends widget(activityView('title_3')) {
  override initLogic() {
    this.clickSilently(this.ui.m_button, () => {
      if (this.detail) this.OnMisButtonClick(this.activityId, OWN_WIDGETS, 0, true, -1, '');
    });
  }

  draw() {
    const { m_tip, m_button, m_input } = this.ui;
    this.walk({
      0: this.background,
      1: this.into(m_tip),
      // The third argument says whether the button is live. Here that is the state notYet, where
      // the offer in NewActivityTitle_14 asks for ready.
      2: ({ params }) => {
        const [title, state] = getButtonInfo(params);
        drawButton(m_button, title, state === ButtonState.notYet);
      },
      3: this.into(m_input),
    });
  }
}

/** One offer, whose button claims, buys or leads somewhere. */
export class NewActivityTitle_14 extends widget(activityView('title_13')) {
  draw() {
    const { m_time, m_desc, m_tipIcon, m_list } = this.ui;
    // The icon belongs to the description in widget 2 and shows only with it. It is set outside
    // the walk so that a missing widget hides it as well.
    m_tipIcon.visible = !!widgetAt(this.widgets, 2);
    this.walk({ 0: this.background, 1: this.into(m_time), 2: this.into(m_desc) });
    for (const mission of this.missionsOf(MissionModel.offer)) this.showOffer(mission);
    this.roll(m_list);
  }

  /**
   * Expects a single offer: all of them would draw into the same list, count and button, and the
   * last would remain.
   */
  private showOffer({ index, widgets }: ActivityMissionInfo): void {
    const { m_list, m_count, m_button } = this.ui;
    // Activity, mission and widget 3, the button. The same key marks the waiting state and is
    // spread into the message, so the two cannot drift apart.
    const key: ButtonKey = [this.activityId, index, 3];
    const waiting = this.waiting(key);
    // If widget 4 is there, the offer leads elsewhere: its button turns blue instead of gold, and
    // a tap sends nothing.
    const link = widgetAt(widgets, 4);
    const send = () => this.OnMisButtonClick(...key);
    const showButton = ({ params }: WidgetInfo) => {
      const [title, state] = getButtonInfo(params);
      waiting.show(m_button, key, () =>
        drawButton(m_button, title, state === ButtonState.ready, link ? 'blue' : 'gold'),
      );
    };
    // Noted before the walk, because the walk runs showButton, which hands the button to waiting.
    waiting.noteCount(key, paramsAt(widgets, 2)[1]);
    this.walk(
      { 1: ({ params }) => fillItems(m_list, params), 2: this.into(m_count), 3: showButton },
      widgets,
    );
    // A link goes before everything else. Without one, a recharge passes through waiting.press,
    // which is given the sending, and any other offer is sent at once.
    this.clickSilently(m_button, () => {
      if (link) this.gotoByFuncId(link.params[0]);
      else if (isRechargeMission(widgets)) waiting.press(send);
      else send();
    });
  }
}

/** Names the button after these missions, and gives what a tap on it does. */
function linkOf(button: ActivityButton, missions: readonly ActivityMissionInfo[]): () => void {
  // All missions' widgets in one list, the last first; the order matters where two missions use
  // the same index.
  const widgets = missions.flatMap(mission => mission.widgets).toReversed();
  const [target] = paramsAt(widgets, 2);
  [button.title] = getButtonInfo(paramsAt(widgets, 1));
  // A target of 1290 opens panel_1290; without a target the tap does nothing.
  return () => target && link_Click(`panel_${target}`);
}

/** Tells of a function and leads there. */
export class NewActivityTitle_15 extends widget(activityView('title_14')) {
  draw() {
    const { m_time, m_desc, m_tipIcon, m_button } = this.ui;
    this.walk({
      0: this.background,
      // The type is read from the node's entry for the activity. Without that entry the visibility
      // stays as it was.
      5: one => {
        this.SetText(one, m_desc);
        const info = this.node.getActTopInfo(this.activityId);
        if (info) m_desc.visible = m_tipIcon.visible = info.activityType !== WITHOUT_DESCRIPTION;
      },
      10: this.into(m_time),
    });
    // linkOf runs during the draw and names the button right away; only the function it returns
    // waits for the tap.
    this.click(m_button, linkOf(m_button, this.missionsOf(MissionModel.link)));
  }
}

/** Shows heroes and leads to where they can be had. */
export class NewActivityTitle_16 extends widget(activityView('title_16')) {
  draw() {
    const { m_time, m_list, m_button } = this.ui;
    this.walk({
      0: this.background,
      10: this.into(m_time),
      20: ({ params }) => fillList(m_list, GetNumArray(params[0]), (icon, hero) => showHero(icon, hero)),
    });
    this.click(m_button, linkOf(m_button, this.missionsOf(MissionModel.heroesLink)));
    this.roll(m_list);
  }
}
