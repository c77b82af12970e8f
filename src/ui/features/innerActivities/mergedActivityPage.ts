import { Message } from '../../../framework/message';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { GetNumArray, split } from '../../../framework/utils/text';
import * as wire from '../../../protocol/activities';
import { ACTIVITY_ENDS, endActivity } from '../../common/activities/activityEnd';
import { PartDetails } from '../../common/activities/partDetails';
import { fillList, showItemOrHero } from '../../common/activities/rewardIcons';
import type { ShownActivity } from '../../common/activities/shownActivity';
import { Composite } from '../../framework/composite';
import type { Layout } from '../../framework/layout';
import { onAddListFit } from '../../framework/utils/placing';
import { RewardListRollCtrl } from '../../framework/widgets/rewardListRollCtrl';
import type { TaskRow } from './taskRows';

/** A seven-day page that the server describes: one merged activity, and one further for each day or stage. */
export abstract class MergedActivityPage<Ui> extends Composite<Ui> {
  protected abstract readonly layout: Layout<Ui>;

  protected abstract readonly merged: ShownActivity;
  protected readonly parts = new PartDetails();
  /** The message is about this activity, which may be any. */
  protected abstract onChange(activityId: bigint, message: object): void;
  protected abstract refresh(): void;

  protected get node() {
    return services.data.ActivityNode;
  }

  override init(): void {
    this.build(this.layout);
    onAddListFit(this.View!);
  }

  override performDisplay(): void {
    this.refresh();
  }

  override onOpen(): void {
    this.merged.begin();
  }

  override onDisplay(): void {
    this.listen(wire.ResActivityDetailInfoMsg, message => this.onChange(message.detail.activityId, message));
    for (const type of [
      wire.ResWidgetParamsChangeMsg,
      wire.ResMissionInfoChangeMsg,
      wire.ResMissionSortChangeMsg,
      wire.ResActivityBadgeNumChangeMsg,
    ])
      this.listen(type, message => this.onChange(message.activityId, message));
    // A day that unlocks comes as a new entry of the list.
    this.listen(Message.NewActivity_AddActivity, this.refresh);
    for (const end of ACTIVITY_ENDS) this.listen(end, this.onEnd);
    if (this.merged.id) this.node.ReqActivityInfo(this.merged.id);
  }

  /** Whoever overrides it calls it too. */
  override onRemove(): void {
    this.parts.end();
  }

  private onEnd(): void {
    if (!this.merged.isOver) {
      this.refresh();
      return;
    }
    endActivity();
    this.onClose(PageUIType.sevenDays);
  }
}

/** Reads "number,name;number,name", by rising numbers. */
export const namedNumbers = (text: string | undefined): { id: number; name: string }[] =>
  split(text, ';')
    .map(entry => entry.split(','))
    .map(([id, name = '']) => ({ id: Number(id), name }))
    .sort((a, b) => a.id - b.id);

/** A button widget names its state first, and then "state_title" for each. */
export const titleOfState = ([state, ...titles]: readonly string[]): string =>
  titles.find(title => title.startsWith(`${state}_`))?.slice(state.length + 1) ?? '';

export function drawRewards({ m_n6: list }: TaskRow, params: readonly string[]): void {
  fillList(list, params.map(GetNumArray), showItemOrHero);
  RewardListRollCtrl.Inst.addList(list, list);
}
