import { orders } from '../../../core/orders';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { clock } from '../../../platform/clock';
import { answerTo } from '../../../protocol/answers';
import { ReqAvatarOpenPanelMsg, ReqTitleOpenPanelMsg } from '../../../protocol/appearance';
import { isAskedFor } from '../../../protocol/askedFor';
import {
  ReqOnlineLoopInfoMsg,
  ReqOnlineRewardInfoMsg,
  ReqOnlineTenInfoMsg,
  ReqPrivileInfoMsg,
} from '../../../protocol/benefits';
import { ReqWingPanelInfoMsg } from '../../../protocol/copies';
import { ReqDailyActivitySimpleInfoMsg } from '../../../protocol/dailyActivity';
import { ReqDragonOpenPanelMsg } from '../../../protocol/dragons';
import { ReqExpedGetStageIdMsg } from '../../../protocol/expedition';
import { ReqGodJobGuildTechOptMsg } from '../../../protocol/guild';
import { ReqHolyInfoMsg } from '../../../protocol/holy';
import { ReqMailListMsg } from '../../../protocol/mail';
import { ReqPantheonInfoMsg } from '../../../protocol/pantheon';
import { ReqFirstRechargeInfoMsg } from '../../../protocol/recharge';
import { messageClasses } from '../../../protocol/register';
import { ReqGetFpCntMsg, ReqRelationListMsg } from '../../../protocol/relations';
import { ReqSacrificeInfoMsg } from '../../../protocol/sacrifice';
import { ReqStarSglPanelInfoMsg } from '../../../protocol/starCopy';
import { ReqStatueInfoMsg } from '../../../protocol/statue';
import { ReqChapterTaskInfoMsg, ReqWeekTasksMsg } from '../../../protocol/tasks';
import { ReqTopArenaInfoMsg } from '../../../protocol/topArena';
import { ReqTreasureHuntInfoMsg } from '../../../protocol/treasureHunt';
import { ReqCurResourcesMsg, ReqUWGetTaskInfoMsg, ReqWarshipMsg } from '../../../protocol/voyage';
import type { WireMessage } from '../../../protocol/wire';
import { CopyTypeName } from '../../config/copyTypeName';
import { TechOpt } from '../guild/guildDataNode';

const dailyCopy = (zoneId: number) => new ReqWingPanelInfoMsg({ zoneId });

/** What to ask for when a function opens, and on each new day, so that its red points and the main page know of it. */
const REQUESTS: Readonly<Record<number, () => WireMessage | null>> = {
  430: () => new ReqWeekTasksMsg(),
  4001: () => new ReqChapterTaskInfoMsg(),
  158: () => new ReqStarSglPanelInfoMsg(),
  // takes its turn, but needs nothing
  184: () => null,
  110: () => new ReqExpedGetStageIdMsg(),
  150: () => dailyCopy(CopyTypeName.copyGem),
  152: () => dailyCopy(CopyTypeName.copyGold),
  154: () => dailyCopy(CopyTypeName.copyWing),
  165: () => dailyCopy(CopyTypeName.copyEXP),
  172: () => dailyCopy(CopyTypeName.copyArm),
  2001: () => new ReqOnlineRewardInfoMsg(),
  2004: () => new ReqOnlineTenInfoMsg(),
  2005: () => new ReqOnlineLoopInfoMsg(),
  197: () => new ReqPrivileInfoMsg(),
  143: () => new ReqGodJobGuildTechOptMsg({ optFlag: TechOpt.fetch }),
  108: () => new ReqMailListMsg(),
  159: () => new ReqAvatarOpenPanelMsg(),
  130: () => new ReqDailyActivitySimpleInfoMsg(),
  145: () => new ReqRelationListMsg(),
  1450: () => new ReqGetFpCntMsg(),
  420: () => new ReqTreasureHuntInfoMsg(),
};

/** What fights and closed screens need to know as well. Nobody waits for it. */
const LATER: Readonly<Record<number, () => readonly WireMessage[]>> = {
  117: () => [new ReqFirstRechargeInfoMsg()],
  159: () => [new ReqTitleOpenPanelMsg()],
  605: () => [new ReqPantheonInfoMsg()],
  6001: () => [new ReqHolyInfoMsg()],
  6003: () => [new ReqDragonOpenPanelMsg()],
  1715: () => [new ReqStatueInfoMsg()],
  1492: () => [new ReqSacrificeInfoMsg()],
  1604: () => [new ReqWarshipMsg(), new ReqCurResourcesMsg(), new ReqUWGetTaskInfoMsg()],
  1705: () => [new ReqTopArenaInfoMsg()],
};

const PAUSE = 100;
/** By then the others have been sent. */
const LAST = 2300;
const END = LAST + PAUSE;

/** Sends the first requests of functions one after another: a login opens many at once. */
export class FirstRequests {
  private _reqedKeys: number[] = [];
  /** Whether those of the login, or of the new day, have been sent. What opens later concerns no screen that is open. */
  private isOver = false;

  add(functionId: number): void {
    if (!this.isOver) clock.once(END, this, this.awaitAnswers);
    if (functionId in LATER) clock.once(LAST, this, () => LATER[functionId]().forEach(send));
    if (!(functionId in REQUESTS) || this._reqedKeys.includes(functionId)) return;
    const delay = PAUSE * Math.max(this._reqedKeys.length, 1);
    this._reqedKeys.push(functionId);
    // a function of its own, so that it doesn't replace the timers before it
    clock.once(delay, this, () => this.sendNext());
  }

  /** Much of what they ask for counts by the day. */
  askAnew(functionIds: Iterable<number>): void {
    this.isOver = false;
    for (const id of functionIds) this.add(id);
  }

  clear(): void {
    this._reqedKeys = [];
    this.isOver = false;
    clock.clearAll(this);
  }

  private awaitAnswers(): void {
    this.isOver = true;
    const hub = MsgDispatcher.Instance;
    orders.afterAnswers(() => {
      orders.passOver(neverTold());
      hub.sendEvent(Message.FIRST_ANSWERS);
    });
  }

  private sendNext(): void {
    send(REQUESTS[this._reqedKeys.shift()!]?.());
  }
}

/**
 * What the server still hasn't told when it has answered these requests. It comes with a login or when it happens, and
 * nobody can ask for it; or nobody does, as its function is closed.
 */
function neverTold(): number[] {
  const requests = [...Object.values(REQUESTS), ...Object.values(LATER)].flatMap(make => make() ?? []);
  const unasked = messageClasses.map(type => type.id).filter(id => !isAskedFor(id));
  return [...unasked, ...requests.map(request => answerTo(request._id))];
}

function send(request: object | null | undefined): void {
  if (request) MsgDispatcher.Instance.sendNetData(request);
}
