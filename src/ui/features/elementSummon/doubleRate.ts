import { ResPath } from '../../../core/resPath';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { toDateTime } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import type { Loader } from '../../../platform/kit/loader';
import type { TextField } from '../../../platform/text/textField';
import type { ActivityDetailInfo } from '../../../protocol/activities';

const ACTIVITY_TYPE = 'ElementDoubleDraw';
const COUNTDOWN_WIDGET = 1;
/** The parameter of the countdown that holds its seconds left. */
const SECONDS = 1;
/** Water, fire, wood, dark and light. */
const RATE_WIDGETS = [5, 7, 9, 11];

/** The activity that raises the chances of the element draws: its background, its countdown and its rates. */
export class DoubleRate {
  private info: ActivityDetailInfo | undefined;

  constructor(
    private readonly background: Loader,
    private readonly timer: TextField,
  ) {}

  /** What the activity says of a draw's chances; nothing while it doesn't run. */
  rateAt(position: number): string | undefined {
    return this.paramsOf(RATE_WIDGETS[position])?.[0];
  }

  show(): void {
    const { ActivityNode } = services.data;
    const id = ActivityNode.getActIdsByType(ACTIVITY_TYPE)?.[0];
    this.stop();
    this.info = id === undefined ? undefined : ActivityNode.GetActivityInfoByID(id);
    this.timer.visible = id !== undefined;
    this.background.url = `${ResPath.CommonUIPath}${id === undefined ? 'top_pic' : 'top_pic_double'}.png`;
    if (this.info) {
      this.count();
      clock.loop(1000, this, this.count);
    } else if (id !== undefined) {
      ActivityNode.ReqActivityInfo(id, () => {
        if (this.timer.isOnStage && ActivityNode.GetActivityInfoByID(id)) this.show();
      });
    }
  }

  stop(): void {
    clock.clearAll(this);
  }

  private count(): void {
    this.timer.text = lang('elementDouble', toDateTime(Number(this.paramsOf(COUNTDOWN_WIDGET)?.[SECONDS])));
  }

  private paramsOf(widget: number) {
    return this.info?.activityWidgets.find(({ ctrlIndex }) => ctrlIndex === widget)?.params;
  }
}
