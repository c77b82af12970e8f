/*
 * Shows a mission's picture, text and button as an advert. fill() sets the mission, and draw()
 * clears the view before walking its widgets. A tap sends a mission request that carries
 * closesThis, and the window also closes when its activity is gone.
 */
import { ButtonState } from '../../../../data/nodes/activities/activityKinds';
import type { ActivityAd } from '../../../../data/nodes/activities/activityPopUps';
import { getButtonInfo } from '../../../../data/nodes/activities/buttonInfo';
import { NotifyOpenOActivityPanelMsg } from '../../../../protocol/activities';
import { ACTIVITY_ENDS } from '../../../common/activities/activityEnd';
import { drawButton } from '../../../common/activities/activityUtils';
import { widget } from '../../../common/activities/newActivityCom';
import { layout } from '../../../framework/layout';
import { PageNewActivity } from '../../../packages/PageNewActivity';

const View = layout(PageNewActivity, 'ExhangeEntrance', {
  picture: 'm_n0',
  button: 'm_n1',
  close: 'm_n2',
  text: 'm_n3',
});

/**
 * Serves both as the widget index in draw() and as part of the key that the tap sends, so the two
 * can't drift apart.
 */
const BUTTON = 2;
const LEAST_TEXT_HEIGHT = 110;

/** The advert of a mission. It stays until the server has said where its button leads, or the activity is over. */
export class ActivityAdWindow extends widget(View) {
  override readonly renewal = 'showsAnew';
  override initLogic() {
    this.click(this.ui.button, () =>
      this.node.ReqMissionDo(
        ...this.keyOf(BUTTON),
        -1,
        '',
        false,
        this.closesThis,
        NotifyOpenOActivityPanelMsg,
      ),
    );
    this.closeWhenGone(...ACTIVITY_ENDS);
  }

  override hasGone() {
    return !this.node.getActTopInfo(this.activityId);
  }

  override fill({ activityId, mission }: ActivityAd) {
    this.SetMisData(activityId, mission);
  }

  draw() {
    const { picture, text, button } = this.ui;
    // The window is reused for other adverts, and the walk may not meet each widget. Without this,
    // the last picture, text or button could remain.
    picture.url = text.text = '';
    button.visible = false;
    this.walk({
      0: ({ params }) => this.loadURL(picture, params[0]),
      1: one => {
        // Spacing is set before stretchToText, so the height fits the text as it will look.
        text.letterSpacing = -2;
        text.leading = 4;
        this.SetText(one, text);
        this.stretchToText(text, LEAST_TEXT_HEIGHT);
      },
      [BUTTON]: ({ params }) => {
        const [title, state] = getButtonInfo(params);
        // A button that is done disappears; one that is neither done nor ready stays but is drawn
        // as not ready.
        button.visible = state !== ButtonState.done;
        drawButton(button, title, state === ButtonState.ready);
      },
    });
  }
}
