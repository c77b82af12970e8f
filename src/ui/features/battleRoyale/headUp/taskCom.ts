/*
 * Keeps a small task view in step with the task node. While displayed, it listens to messages
 * about tasks, the player's castle and the stage, and each one triggers a full refresh from the
 * model. The refresh stores the current task, which the blinking and the tap handler read later.
 * onDisplay and onRemove must be paired, since the listeners are registered under this object.
 */
import { BattleRoyaleProtoMgr } from '../../../../data/config/battleRoyale/battleRoyaleProtoMgr';
import { CastleState } from '../../../../data/config/battleRoyale/rules';
import { itemIconUrl } from '../../../../data/config/itemProtoManager';
import type { TaskData } from '../../../../data/nodes/tasks/taskData';
import { MsgDispatcher } from '../../../../framework/msgDispatcher';
import { services } from '../../../../framework/services';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { UBB2HTML, warpColorStr } from '../../../../framework/utils/markup';
import { getWidth } from '../../../../framework/utils/measure';
import { numberPairs } from '../../../../framework/utils/text';
import {
  NotifyBeenEliminateMsg,
  NotifyBRStageMsg,
  ResBRMyCastleInfoMsg,
} from '../../../../protocol/battleRoyale';
import { ResTaskInfosMsg, ResTaskParamsChangeMsg, ResTaskStatusChangeMsg } from '../../../../protocol/tasks';
import { onTap } from '../../../framework/buttonEffects';
import { setIconItem3 } from '../../../framework/icons/labels';
import { BattleRoyaleGuideMgr } from '../guide/guideMgr';
import { royaleData } from '../map/mapUtils';
import type { ViewOf } from '../map/views';

const CLAIMABLE = 0;

/** Shows the player's task. A tap claims its reward, or starts its lesson. */
export class TaskCom {
  private m_task?: TaskData;

  constructor(private readonly m_com: ViewOf<'TaskCom'>) {
    m_com.visible = false;
    m_com.m_rewards.rows<readonly number[]>(([itemId, count], row) => {
      setIconItem3(row, itemIconUrl(itemId), `x${count}`);
    });
    onTap(m_com, () => this.onClick());
  }

  onDisplay(): void {
    const news = [
      ResTaskInfosMsg,
      ResTaskStatusChangeMsg,
      ResTaskParamsChangeMsg,
      ResBRMyCastleInfoMsg,
      NotifyBeenEliminateMsg,
      NotifyBRStageMsg,
    ];
    MsgDispatcher.Instance.addNetListen(this, this.refresh, ...news);
    // The messages report later changes only, so the state at the moment of display is read here.
    this.refresh();
  }

  onRemove(): void {
    MsgDispatcher.Instance.removeNetListen(this);
    // Without a task isEnough is false, so a running blink is not started again and a tap does
    // nothing.
    this.m_task = undefined;
  }

  private get isEnough(): boolean {
    return this.m_task?.sortByStatus === CLAIMABLE;
  }

  private refresh(): void {
    const { m_com: view } = this;
    const data = royaleData();
    const takesPart = data.myCastle.getState() === CastleState.standing || data.isCanCreateBase;
    const task = services.data.taskNode.getBattleRoyaleTask();
    // This must come before the first use of isEnough below, which reads the stored task and would
    // otherwise judge the previous one.
    this.m_task = task;
    // whoever is out has still earned what he finished before
    view.visible = !!task && (this.isEnough || (data.season.isStageBegin && takesPart));
    // With no task the view is already hidden, so its old texts may stay.
    if (!task) return;
    view.m_title.html = warpColorStr(GlobalConst.HIGH_YELLOW, lang('207010'));
    view.m_desc.width = getWidth(view.m_desc, UBB2HTML(task.taskDesp));
    view.m_gou.visible = this.isEnough;
    view.m_rewards.items = numberPairs(task.q_reward);
    // Messages may arrive in the middle of a blink. The check keeps a refresh from starting the
    // animation over.
    if (!view.m_t0.playing) this.blink();
  }

  /**
   * Repeats by passing itself as the end callback. The status is read again before each round, so
   * the blinking ends by itself once the reward is no longer claimable.
   */
  private blink(): void {
    if (this.isEnough) this.m_com.m_t0.play(() => this.blink());
  }

  private onClick(): void {
    // Stays undefined without a task, and then neither branch below does anything.
    const row = this.m_task && BattleRoyaleProtoMgr.Instance.getTask(this.m_task.modelId);
    if (this.isEnough) this.m_task?.onTaskClickHandler();
    else if (row) BattleRoyaleGuideMgr.Instance.trigTaskGuide(row);
  }
}
