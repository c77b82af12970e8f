/*
 * Draws the six statues with their holders, titles, bonuses and 3D models, and opens a statue's
 * window on a tap. Showing the page asks the server for the current state, and the update message
 * then leads to `refresh`. The waiting time has its own path: it is redrawn every second and on
 * its own message, without touching the statues. The models are made on the first need and cleared
 * when the page is removed.
 */
import { hasTold } from '../../../core/orders';
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { GetGodModelDisplayId } from '../../../d3/ui/godLook';
import { UIMGbs } from '../../../d3/ui/pages/anchoredModels';
import { GbsId, q_statue_title } from '../../../data/config/copies/gbsProtoMgr';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { GrabStatueModel } from '../../../data/nodes/copies/grabStatueModel';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { secondToTimeStr } from '../../../framework/utils/times';
import { ResStatueInfoMsg } from '../../../protocol/statue';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { PageDailyCopy } from '../../packages/PageDailyCopy';
import { GbsAttrs } from './gbsAttrs';
import { type GbsView, secondsToWait, tickets } from './parts';

const View = layout(PageDailyCopy, 'GrabStatueMain', {
  epic1: 'm_n0',
  epic2: 'm_n1',
  epic3: 'm_n2',
  legend1: 'm_n3',
  legend2: 'm_n4',
  god: 'm_n5',
  scene: 'm_godModel',
  tickets: 'm_ticket',
  wait: 'm_time',
  tasks: 'm_task',
  tasksPoint: 'm_taskPoint',
});

/** In the order of the slots of their 3D scene. */
const STATUES = ['god', 'legend1', 'legend2', 'epic1', 'epic2', 'epic3'] as const;

/** The six statues, and who holds them. */
export class GbsMain extends page(View) {
  private readonly statues = services.data.grabStatue;
  private models?: UIMGbs;

  override initLogic() {
    const { tasks, tickets: count, wait } = this.ui;
    tasks.title = lang('116017');
    wait.m_title.text = lang('statueWait');
    this.click(tasks, () => openDialog(DialogWindowType.GbsRewardDlg, null, { isModal: true }));
    this.offers(count.m_add, tickets);
    this.hideUntilTold(ResStatueInfoMsg, count);
    // The names serve both as keys of the view and as keys of `GbsId`, so an entry in `STATUES`
    // must exist in both.
    for (const name of STATUES) {
      this.ui[name].name = `statue${GbsId[name]}`;
      this.click(this.ui[name], () => this.statues.openStatueDlg(GbsId[name]));
    }
    this.listen(GrabStatueModel.MSG_UPDATE_INFO, this.refresh);
    // A challenge doesn't change the page by itself; it only asks for the statues again.
    this.listen(GrabStatueModel.MSG_CHALLENGE, () => this.statues.reqStatueInfo());
    this.listen(GrabStatueModel.MSG_UPDATE_TIME, this.showWait);
    this.every(1000, this.showWait);
  }

  override onDisplay() {
    this.statues.reqStatueInfo();
  }

  /**
   * Dropping the reference as well lets the next `showStatue` build new models rather than use the
   * cleared ones.
   */
  override onRemove() {
    this.models?.clear();
    this.models = undefined;
  }

  override refresh() {
    // Messages can arrive while the page is off the stage. Going on would create models after
    // `onRemove` had cleared them.
    if (!this.hasParent) return;
    this.ui.tickets.m_num.text = String(this.statues.getData().tickets);
    this.ui.tasksPoint.visible = this.statues.hasRp(CopyTypeName.copyGbs);
    this.showWait();
    // The index in `STATUES` is the model's slot: `god` takes slot 0 and `epic1` slot 3.
    // Reordering the list would move the models to other places.
    for (const [slot, name] of STATUES.entries()) this.showStatue(slot, GbsId[name], this.ui[name]);
  }

  private showWait() {
    const seconds = secondsToWait();
    // At zero the clock is hidden, so a finished wait doesn't stay on the page.
    this.ui.wait.visible = seconds > 0;
    this.ui.wait.m_clock.text = secondToTimeStr(seconds);
  }

  private showStatue(slot: number, statueId: number, view: GbsView<'GbsStatue'>) {
    const statue = q_statue_title.find(statueId);
    // A statue missing from the table is hidden, and nothing else of it is drawn.
    view.visible = !!statue;
    if (!statue) return;
    const holder = this.statues.getStatueRoleInfo(statueId);
    view.m_bg.url = `${ResPath.UIPath}zsgh_stand_${statue.q_level}.png`;
    view.m_title.text = statue.q_title_name;
    // The text for a vacant statue waits until the server has told the holders; before that the
    // place stays blank, since nobody known isn't the same as nobody there.
    const vacancy = hasTold(ResStatueInfoMsg) ? lang('rechargeRank2') : '';
    view.m_holder.text = holder?.id ? CutName(holder.name) : vacancy;
    new GbsAttrs(view.m_attrs).setInfo(statue);
    const model = GetGodModelDisplayId(statue.q_guardian_model);
    // One object serves all the slots, so it is shared between the calls and made only by the
    // first. A statue without a model id still gets its texts.
    this.models ??= new UIMGbs(this.ui.scene);
    if (model) this.models.refreshModel(slot, model, view.m_model, undefined, statue.q_guardian_model);
  }
}
