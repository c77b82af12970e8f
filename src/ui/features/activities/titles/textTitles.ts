/*
 * Draws headers made mostly of texts, each handled by control index through `walk`. Some titles
 * place their fields by the size of the text, so they measure only after the text has been set.
 * Fields that may get no text in a draw are blanked beforehand. One title also gathers the rewards
 * of its day missions on demand and opens them in a dialog.
 */
import { paramsAt } from '../../../../data/nodes/activities/widgetParams';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { lang } from '../../../../framework/utils/lang';
import { activityView } from '../../../common/activities/activityView';
import { widget } from '../../../common/activities/newActivityCom';
import { openDialog } from '../../../framework/openDialog';

const LONE_TIP_Y = 158;
const CENTRE = 360;
const DAY_MISSIONS = [2022, 2025];

/** A heading above three notes. */
export class NewActivityTitle_0 extends widget(activityView('title_0')) {
  draw() {
    const { m_tip_0, m_tip_left, m_tip_mid, m_tip_right } = this.ui;
    // Blanked first because a widget that is absent writes nothing, and its field would keep the
    // text of an earlier draw.
    for (const tip of [m_tip_0, m_tip_left, m_tip_mid, m_tip_right]) tip.text = '';
    this.walk({
      0: this.background,
      1: this.into(m_tip_0),
      2: this.into(m_tip_left),
      3: this.into(m_tip_mid),
      4: this.into(m_tip_right),
    });
    // One filled note is enough to move the heading so that its lower edge meets the top of the
    // notes: with notes at 200 and a height of 40 it goes to 160. Without notes it stands at a
    // fixed height.
    const hasNotes = [2, 3, 4].some(ctrlIndex => paramsAt(this.widgets, ctrlIndex)[0]);
    m_tip_0.valign = hasNotes ? 'bottom' : 'top';
    m_tip_0.y = hasNotes ? m_tip_left.y - m_tip_0.height : LONE_TIP_Y;
  }
}

export class NewActivityTitle_1 extends widget(activityView('title_1')) {
  draw() {
    this.walk({ 0: this.background, 1: this.into(this.ui.m_tip_0), 2: this.into(this.ui.m_tip_left) });
  }
}

/** When the activity ends, and when it begins anew. */
export class NewActivityTitle_6 extends widget(activityView('title_6')) {
  draw() {
    const { m_remainingTime, m_resetTime, m_tanhao, m_bg2, m_bg3 } = this.ui;
    this.walk({
      0: this.background,
      1: this.into(m_remainingTime),
      // Centres mark and text as one group. With a mark 20 wide and a text 100 wide, the mark goes
      // to 360 - 60 = 300 and the text to 320. The text must be set first, since its width enters
      // the sum, and both widths are taken after scaling.
      2: one => {
        this.SetText(one, m_resetTime);
        const markWidth = m_tanhao.width * m_tanhao.scaleX;
        m_tanhao.x = CENTRE - (markWidth + m_resetTime.textWidth * m_resetTime.scaleX) / 2;
        m_resetTime.x = m_tanhao.x + markWidth;
      },
      10: ({ params }) => this.loadURL(m_bg2, params[0]),
      11: ({ params }) => this.loadURL(m_bg3, params[0]),
    });
  }
}

export class NewActivityTitle_9 extends widget(activityView('title_9')) {
  draw() {
    this.walk({ 0: this.background, 1: this.into(this.ui.m_time) });
  }
}

export class NewActivityTitle_10 extends widget(activityView('title_10')) {
  draw() {
    const { m_time, m_content } = this.ui;
    m_time.text = m_content.text = '';
    this.walk({ 0: this.background, 1: this.into(m_time), 2: this.into(m_content) });
  }
}

/** The same, with a preview of what each day brings. */
export class NewActivityTitle_11 extends widget(activityView('title_11')) {
  override initLogic() {
    this.ui.m_checkRewards.title = lang('showreward');
    this.click(this.ui.m_checkRewards, this.preview);
  }

  draw() {
    const { m_time, m_content } = this.ui;
    m_time.text = m_content.text = '';
    this.walk({ 0: this.background, 1: this.into(m_time), 2: this.into(m_content) });
  }

  /**
   * Built anew at each click from the current missions. The mission type serves as the day, and
   * the parameters of all widgets with control index 1 are joined into one list of items. Without
   * any such mission no dialog opens.
   */
  private preview(): void {
    const days = this.missionsOf(...DAY_MISSIONS).map(({ missionType, widgets }) => ({
      day: missionType,
      items: widgets.filter(({ ctrlIndex }) => ctrlIndex === 1).flatMap(({ params }) => params),
    }));
    if (days.length) openDialog(DialogWindowType.ActRewardPreDlg, [days], { isModal: true });
  }
}
