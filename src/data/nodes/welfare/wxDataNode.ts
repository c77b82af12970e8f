/*
 * Connects the platform's SDK, the game server and the sponsoring service, and holds what the
 * player has got from them. An action in the SDK is reported to the server from its callback,
 * followed where needed by a request for the new state; the handlers registered in init then store
 * the replies. A message with the player's own data resets all this before the sponsored creator
 * is looked up again. Invitations are left to inviteData, to which the handlers pass what concerns
 * it.
 */
import { ScreenConfig } from '../../../core/screenConfig';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { cfg } from '../../../framework/cfg';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { GameCtx } from '../../../framework/utils/gameCtx';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { toNumber, warpWords } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import { ReqChangeSubscribeMsg, ResSubscribeSuccessMsg } from '../../../protocol/channelRewards';
import { ResFuncOpenUpdateListMsg } from '../../../protocol/functionOpen';
import * as invitation from '../../../protocol/invitation';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import * as share from '../../../protocol/share';
import {
  ResAddNewTaskMsg,
  ResTaskInfosMsg,
  ResTaskParamsChangeMsg,
  ResTaskStatusChangeMsg,
} from '../../../protocol/tasks';
import { ModeTextProtoManager } from '../../config/modeTextProtoManager';
import { q_fb_task_share, WXProtoMgr } from '../../config/welfare/wxProtoMgr';
import { DataNode } from '../dataNode';
import { TaskKind } from '../tasks/taskData';
import { INVITATIONS, InviteModel } from './inviteModel';
import { SIA_API } from './siaApi';

/**
 * Differs from the numbering in shareInfos, where 2 already means claimed.
 */
export const ShareTaskState = { closed: 0, toShare: 1, claimable: 2, claimed: 3 } as const;
export const AUTHORIZED = 2;

/** The role parameter in which the server keeps how often messages were offered. */
const PUSH_COUNT = 1815;
/** Global values. */
const Push = { firstStage: 1330001, most: 1330002 } as const;

type TaskMessage = ResTaskInfosMsg | ResAddNewTaskMsg | ResTaskStatusChangeMsg | ResTaskParamsChangeMsg;

/** The login reward of the 360 platform: 1 when it can be claimed, 2 when it was. */
export class BigPlayer360 {
  state = 0;

  init(): void {
    this.state = 0;
  }
  setState(state: number): void {
    this.state = state;
  }
}

/** Rewards that are tied to outside platforms: for sharing, authorising, inviting and sponsoring. */
export class WXDataNode extends DataNode {
  readonly inviteData = new InviteModel();
  readonly bigPlayer360 = new BigPlayer360();
  /** Of the authorisation. */
  state = 0;
  /** Shares in all and today, and the server time of the last. */
  count = 0;
  dayCount = 0;
  time = 0;
  /** By reward: 0 not yet earned, 1 claimable, 2 claimed. */
  shareInfos = new Map<number, number>();
  shareTaskInfos = new Map<number, invitation.TaskShareInfo>();
  /** What the player is called among the fans of the one he supports. */
  fanTitle = '';
  fanTitleState = 1;

  /** How often messages were offered. */
  get msgPushCnt(): number {
    return services.data.CharactorNode.getClientRoleParams(PUSH_COUNT);
  }

  /** What the sponsored creator gets his share of a payment by. */
  get sponsorPayCode(): string | undefined {
    return SIA_API.bindAnchor?.payCode;
  }

  init(): void {
    this.on(ResFuncOpenUpdateListMsg, message => this.onResFuncOpenUpdateList(message));
    this.on(invitation.ResInvitationInfoMsg, message => this.onResInvitationInfo(message));
    this.on(invitation.ResBeInvitedRoleInfoMsg, message => this.onResBeInvitedRoleInfo(message));
    this.on(share.ResWeiXinLoginPanelMsg, message => this.onResWeiXinLoginPanel(message));
    this.on(share.ResWeiXinSharePanelMsg, message => this.onResWeiXinSharePanel(message));
    this.on(share.ResWeiXinShareGetRewardMsg, message => this.onResWeiXinShareGetReward(message));
    this.on(invitation.ResTaskShareOpenPanelMsg, message => this.onResTaskShareOpenPanel(message));
    this.on(invitation.ResTaskShareGetRewardMsg, message => this.onResTaskShareGetReward(message));
    this.on(invitation.ResSiaSetFanTitleMsg, message => this.onResSiaSetFanTitle(message));
    this.on(invitation.Res360LoginInfoMsg, message => this.onRes360LoginInfo(message));
    this.on(ResMyPlayerInfoMsg, () => this.onResMyPlayerInfo());
    this.onQuietly(ResSubscribeSuccessMsg, () => this.countPush());
    // The four messages carry their tasks in different shapes, which onTaskChange sorts out.
    this.onQuietly(
      ResTaskInfosMsg,
      ResAddNewTaskMsg,
      ResTaskStatusChangeMsg,
      ResTaskParamsChangeMsg,
      message => this.onTaskChange(message),
    );
  }

  private onResMyPlayerInfo(): void {
    // These values belong to one player and go back to their initial ones, so that nothing of the
    // former player shows until the new replies are in.
    this.state = this.count = this.dayCount = this.time = 0;
    this.shareInfos.clear();
    this.shareTaskInfos.clear();
    this.fanTitle = '';
    this.fanTitleState = 1;
    this.inviteData.init();
    this.bigPlayer360.init();
    // Also where the service is closed: the last server's pay code must not go into this one's purchases.
    SIA_API.anchorList = [];
    SIA_API.bindAnchor = null;
    if (!SIA_API.hasOpen) return;
    // Must follow the reset: a look-up that fails keeps the present bindAnchor, which by now has
    // to be null and not the former player's creator.
    SIA_API.sponsor_get();
    SIA_API.creator_list();
  }

  // sharing

  /** Milliseconds until the next share counts. */
  get shareCDTime(): number {
    // With a shareInterval of 60 seconds and the last share 20 seconds ago this gives 60000 -
    // 20000 = 40000. Once the interval is over the result stays at 0.
    return Math.max(this.time + WXProtoMgr.Instance.shareInterval * 1000 - GameUtils.ServerTime, 0);
  }

  ReqWXShareInfo(): void {
    this.send(new share.ReqWeiXinSharePanelMsg());
  }

  /** `id` is that of a sharing task, or 0. */
  ReqWXSDKShare(id: number): void {
    // Nothing is sent until the SDK calls back. The share is reported first, so that the two
    // panels asked for after it can already include it.
    SDKOperate.shareMessage(id, () => {
      this.send(new share.ReqWeiXinShareMsg({ id }));
      this.ReqWXShareInfo();
      this.ReqTaskShareOpenPanel();
    });
  }

  ReqShareGetReward(qId: number): void {
    this.send(new share.ReqWeiXinShareGetRewardMsg({ qId }));
  }

  private onResWeiXinSharePanel({ count, dayCount, infos, time }: share.ResWeiXinSharePanelMsg): void {
    this.count = count;
    this.dayCount = dayCount;
    // Converted because shareCDTime adds and subtracts plain numbers.
    this.time = Number(time);
    // The map is built anew, so rewards missing from the reply are dropped; if a qId comes twice,
    // the later state counts.
    this.shareInfos = new Map(infos.map(({ qId, state }) => [qId, state]));
  }

  private onResWeiXinShareGetReward({ qId, state }: share.ResWeiXinShareGetRewardMsg): void {
    // Enters the reward even if the panel hasn't listed it, unlike the reply for a sharing task
    // below.
    this.shareInfos.set(qId, state);
  }

  // sharing tasks

  get shareTaskKeys(): number[] {
    // A new array at each call, in the order in which the server listed the tasks.
    return [...this.shareTaskInfos.keys()];
  }

  shareTask(qId: number): invitation.TaskShareInfo | undefined {
    return this.shareTaskInfos.get(qId);
  }

  /**
   * Puts together the goal from the configuration and the player's standing from the server, and
   * turns the colour marks into HTML. An id without a configured row gives a single space.
   */
  shareTaskDesc(qId: number): string {
    const row = q_fb_task_share.find(qId);
    if (!row) return ' ';
    const { DEEP_GREEN, DEEP_RED } = GlobalConst;
    // A task that the server hasn't listed has no state and counts as progress 0.
    const { state, progress = 0 } = this.shareTask(qId) ?? {};
    const goal = warpWords(
      ModeTextProtoManager.Instance.get_q_tasktype_desc(row.q_tasktype_desc),
      row.q_param,
    );
    // A progress of 3 with a goal of 5 gives a red 3 before /5, and from 5 on the number is green.
    // A claimed task shows a fixed text instead of the numbers.
    const standing =
      state === ShareTaskState.claimed
        ? `[color=${DEEP_GREEN}]${lang('102021')}[/color]`
        : `[color=${progress >= toNumber(row.q_param) ? DEEP_GREEN : DEEP_RED}]${progress}[/color]/${row.q_param}`;
    return UBB2HTML(`${goal} (${standing})`);
  }

  ReqTaskShareOpenPanel(): void {
    this.send(new invitation.ReqTaskShareOpenPanelMsg());
  }

  ReqTaskShareGetReward(qId: number): void {
    this.send(new invitation.ReqTaskShareGetRewardMsg({ qId }));
  }

  private onResTaskShareOpenPanel({ tasks }: invitation.ResTaskShareOpenPanelMsg): void {
    // The map holds the task objects of the message, and onResTaskShareGetReward later changes
    // their state in place.
    this.shareTaskInfos = new Map(tasks.map(task => [task.qId, task]));
  }

  private onResTaskShareGetReward({ qId, state }: invitation.ResTaskShareGetRewardMsg): void {
    // A reply for an unlisted task is ignored, as a state alone doesn't make a TaskShareInfo.
    const task = this.shareTask(qId);
    if (task) task.state = state;
  }

  // authorising

  ReqWXAuthorizeInfo(): void {
    this.send(new share.ReqWeiXinLoginPanelMsg());
  }

  ReqWXSDKAuthorize(): void {
    SDKOperate.authorize(this.tellAuthorized);
  }

  SdkShowUserInfoBtn(text: string, x: number, y: number, width: number, height: number): void {
    const button = { text, x, y, width, height, screenWidth: ScreenConfig.WINDOW_WIDTH };
    SDKOperate.showUserInfoBtn(button, this.tellAuthorized);
  }

  /**
   * An arrow function in a field, so that it keeps its this when the SDK calls it on its own. It
   * reports first and asks second, because the state here changes by the panel's reply and not by
   * the report.
   */
  private readonly tellAuthorized = () => {
    this.send(new share.ReqWeiXinAuthorizeMsg());
    this.ReqWXAuthorizeInfo();
  };

  SdkHideUserInfoBtn(): void {
    SDKOperate.hideUserInfoBtn();
  }

  private onResWeiXinLoginPanel({ state }: share.ResWeiXinLoginPanelMsg): void {
    this.state = state;
  }

  // the 360 platform

  req360LoginInfo(): void {
    this.send(new invitation.Req360LoginInfoMsg());
  }

  req360LoginGetReward(): void {
    // No handler here takes a reply to the claim, so the login info is asked for right after it,
    // and its reply brings the new state.
    this.send(new invitation.Req360LoginGetRewardMsg());
    this.req360LoginInfo();
  }

  private onRes360LoginInfo({ state }: invitation.Res360LoginInfoMsg): void {
    this.bigPlayer360.setState(state);
  }

  // sponsoring

  ReqSiaSetFanTitle(title: string): void {
    // Called by SIA_API once a creator has been sponsored. The title isn't stored here; fanTitle
    // waits for the server's ResSiaSetFanTitleMsg.
    this.send(new invitation.ReqSiaSetFanTitleMsg({ title }));
  }

  ReqSiaCancelFanTitle(): void {
    this.send(new invitation.ReqSiaCancelFanTitleMsg());
  }

  private onResSiaSetFanTitle({ state, title }: invitation.ResSiaSetFanTitleMsg): void {
    this.fanTitleState = state;
    this.fanTitle = title;
  }

  // inviting

  onTaskChange(message: TaskMessage): void {
    // Brings the shapes together as one list: some messages have tasks, some a single info, and
    // one with neither is read as the task itself.
    const tasks = 'tasks' in message ? message.tasks : ['info' in message ? message.info : message];
    // One invitation task among them is enough. The model is told a frame later, not within the
    // handling of the message.
    if (tasks.some(({ type }) => type === TaskKind.invitation))
      clock.frameOnce(1, this.inviteData, this.inviteData.changed);
  }

  private onResFuncOpenUpdateList({ updateList }: ResFuncOpenUpdateListMsg): void {
    // A list that doesn't mention the invitations leaves their state as it is; if it does, nState
    // 1 means open and any other value closed.
    const update = updateList.find(({ nFuncId }) => nFuncId === INVITATIONS);
    if (update) this.inviteData.updateFuncState(update.nState === 1);
  }

  private onResInvitationInfo(message: invitation.ResInvitationInfoMsg): void {
    const { inviteData } = this;
    inviteData.iCode = message.invitationCode;
    inviteData.iCount = message.exchangeCount;
    inviteData.useFlg = message.useFlg;
    inviteData.initiMissions(message.missions);
    // The message doesn't say whether the function is open, so the stored value is handed in
    // again, after the code, the count and the missions are in place.
    inviteData.updateFuncState(inviteData.funcOpen);
  }

  private onResBeInvitedRoleInfo({ from, roleInfos }: invitation.ResBeInvitedRoleInfoMsg): void {
    this.inviteData.updateRoles(from, roleInfos);
    this.inviteData.changed();
  }

  // messages of the platform

  /** Offers to tell the player, by a message of the platform, when the idle fight is full. */
  onMsgPush(): void {
    // Compared as text, so the number 1 and the string '1' both switch the offer on.
    if (String(cfg.enableSubscribe) !== '1') {
      H5Console.error("订阅失败！cfg.enableSubscribe != '1'");
      return;
    }
    // A text is the reason for refusing and goes to the log; undefined lets the offer go ahead.
    const refusal = this.whyNoPush();
    if (refusal) H5Console.log(refusal);
    else this.ReqSDKSubscribe();
  }

  /**
   * Checks the reached stage first and the count second. The first stage itself is enough; with a
   * limit of 3 the counts 0 to 2 pass and 3 is refused.
   */
  private whyNoPush(): string | undefined {
    if (services.data.ExpeditonNode.HookStageId < toNumber(services.globalValue(Push.firstStage)))
      return '订阅失败！挂机关卡id不够';
    return this.msgPushCnt < toNumber(services.globalValue(Push.most))
      ? undefined
      : '订阅失败！超过订阅推送次数限制';
  }

  private ReqSDKSubscribe(): void {
    // Sorted by number, since as text '10' would come before '9'. toSorted works on a copy, so the
    // list in GameCtx keeps its order. A missing list and an empty one both end in the log entry
    // below.
    const templates = GameCtx.subscribeTmplIds?.toSorted((a, b) => Number(a.msgId) - Number(b.msgId));
    if (!templates?.length) {
      H5Console.log('订阅失败！没有后台订阅模板');
      return;
    }
    const takeDecisions = (decisions: Record<string, string>) => {
      H5Console.log('SDK订阅接口返回', decisions);
      // The keys are template ids, and any answer other than 'accept' is left out.
      const accepted = Object.keys(decisions).filter(id => decisions[id] === 'accept');
      // The SDK knows templates by tmplId, the server by msgId, so the accepted ids are translated
      // back. If two templates share a tmplId both msgIds are sent, and an id without a template
      // adds none. When nothing was accepted, the server gets an empty list.
      this.ReqChangeSubscribe(
        accepted
          .flatMap(id => templates.filter(({ tmplId }) => tmplId === id))
          .map(({ msgId }) => Number(msgId)),
      );
    };
    H5Console.log('调用SDK消息订阅接口');
    SDKOperate.SDKSubscribe(this, takeDecisions, { tmplIds: templates.map(({ tmplId }) => tmplId) });
  }

  private ReqChangeSubscribe(mIds: number[]): void {
    H5Console.log('通知服务端订阅更新', mIds.join(','));
    this.send(new ReqChangeSubscribeMsg({ mIds }));
  }

  private countPush(): void {
    H5Console.log('服务端订阅次数+1');
    // Runs on the server's ResSubscribeSuccessMsg and not when the SDK is called. A count of 2 is
    // stored as '3', which whyNoPush compares with the limit at the next offer.
    services.data.CharactorNode.ReqSetClientRoleParam(PUSH_COUNT, String(this.msgPushCnt + 1));
  }
}
