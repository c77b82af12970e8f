/*
 * Shows one guide entry as a picture with a tip and a button, both of which lead to the activity.
 * The entry given to fill is kept while the window is open, since the tap handlers and the check
 * for an ended activity read it later. The window closes itself when that activity is no longer
 * listed.
 */
import { SDKOperate } from '../../../core/shell/sdkOperate';
import {
  ActivityGuideData,
  type ActivityGuideParam,
  PARTNER_GIFT,
} from '../../../data/nodes/activities/activityGuideData';
import { services } from '../../../framework/services';
import { ACTIVITY_ENDS } from '../../common/activities/activityEnd';
import { onTap } from '../../framework/buttonEffects';
import { dialog } from '../../framework/dialog';
import { setPageTextTip } from '../../framework/icons/labels';
import { layout } from '../../framework/layout';
import { link_Click } from '../../framework/utils/links';
import { PageNewActivity } from '../../packages/PageNewActivity';

const View = layout(PageNewActivity, 'ActivityGuideDlg', {
  picture: 'm_bg',
  tipIcon: 'm_tipIcon',
  tip: 'm_tipTxt',
  button: 'm_button',
  close: 'm_close',
});

/** A picture that points to an activity. */
export class ActivityGuideDlg extends dialog(View) {
  private entry?: ActivityGuideParam;

  override initLogic() {
    this.click(this.ui.button, this.goThere);
    onTap(this.ui.picture, () => this.goThere());
    this.closeWhenGone(...ACTIVITY_ENDS);
  }

  override hasGone() {
    // Without an entry the window doesn't count as gone, so an end message before the first fill
    // can't close it.
    return !!this.entry && !services.data.ActivityNode.getActTopInfo(this.entry.activityID);
  }

  override onRemove() {
    this.entry = undefined;
  }

  override fill([entry]: readonly [ActivityGuideParam]) {
    const { picture, tipIcon, tip, button } = this.ui;
    this.entry = entry;
    picture.url = entry.getBgUrl();
    // An entry without a tip hides the icon along with the text.
    tipIcon.visible = tip.visible = !!entry.getTipsText();
    setPageTextTip(tip, entry.getTipsText());
    button.title = entry.getButton().text;
    // Sent before the check below, so listeners hear of the entry even if the window closes at
    // once.
    this.MsgDispatcher.sendEvent(ActivityGuideData.OPENED_ACTIVITY_DLG, entry);
    // It may have waited for another window.
    if (this.hasGone()) this.onHideSelf();
  }

  private goThere(): void {
    // Read before the window is hidden, because onRemove drops the entry. With neither a key nor
    // the partner gift, a tap does nothing.
    const key = this.entry?.getFunckey();
    if (this.entry?.getSpecialFuncKey() === PARTNER_GIFT) SDKOperate.openTunv();
    else if (key) {
      this.onHideSelf();
      link_Click(`panel_${key}`);
    }
  }
}
