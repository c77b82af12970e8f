/*
 * Runs the capsule machine's title: its turns, its animation, the prize window and the task list.
 * A tap on the knob sends a request and tells the node which draw was the last so far. The answer
 * arrives as a redraw with a new last draw, and if the node takes it, the capsule drops and the
 * prize is shown afterwards. The node therefore links the tap to the later draw.
 */
import { paramsAt } from '../../../../data/nodes/activities/widgetParams';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { services } from '../../../../framework/services';
import { GetNumArray, toNumber } from '../../../../framework/utils/text';
import { activityView } from '../../../common/activities/activityView';
import { GashaponAnimation } from '../../../common/activities/gashaponAnimation';
import { widget } from '../../../common/activities/newActivityCom';
import { fillList } from '../../../common/activities/rewardIcons';
import { openDialog } from '../../../framework/openDialog';
import { showHelpDialog } from '../../../framework/utils/confirmations';

/** The title's own widgets. A prize is "type,id,count,rate"; the last draw is "number of the draw,capsule,item,count". */
const Own = { time: 1, name: 2, help: 3, eggs: 4, prizes: 5, turns: 6, knob: 7, lastDraw: 8 } as const;
/** Its widget 1 holds the state, the text when it is finished, and the text until then. */
const TASK_MISSION = 2047;
const FINISHED = 1;

/**
 * One task row. Params of 1, "Done" and "2 of 5" show "Done" and the mark; with the state 0 the
 * row shows "2 of 5". Missing texts become empty ones.
 */
export class Title19TaskInfo {
  constructor(
    readonly state: number,
    readonly finishedText = '',
    readonly unfinishedText = '',
  ) {}

  isFinished(): boolean {
    return this.state === FINISHED;
  }

  getContent(): string {
    return this.isFinished() ? this.finishedText : this.unfinishedText;
  }
}

/** A capsule machine, with the tasks that earn its turns. */
export class NewActivityTitle_19 extends widget(activityView('title_19')) {
  private machine!: GashaponAnimation;

  override initLogic() {
    const { m_bgCom, m_help, m_preview } = this.ui;
    this.machine = new GashaponAnimation(m_bgCom);
    this.clickSilently(m_bgCom.m_gashapon.m_button, this.turn);
    // The texts are read at the tap, so they come from the widgets of that moment, not from those
    // present at initLogic.
    this.click(m_help, () => showHelpDialog(null, this.params(Own.name)[0], this.params(Own.help)[0]));
    this.click(m_preview, () =>
      openDialog(DialogWindowType.ActItemPreviewDlg, [this.params(Own.prizes).map(GetNumArray)], {
        isModal: true,
      }),
    );
  }

  override onResize() {
    this.fillPage();
  }

  override onRemove() {
    super.onRemove();
    this.machine.clear();
  }

  draw(refresh: boolean) {
    const { m_time, m_title, m_bgCom, m_tasks } = this.ui;
    this.walk({
      0: this.background,
      [Own.time]: this.into(m_time),
      [Own.name]: this.into(m_title),
      [Own.turns]: this.into(m_bgCom.m_gashapon.m_count),
    });
    // Only a full refresh sets the capsules again; a lighter redraw leaves the machine's contents
    // alone.
    if (refresh) this.machine.setCommon(this.params(Own.eggs).map(eggUrl => ({ eggUrl })));
    const [lastDraw] = this.params(Own.lastDraw);
    // Redraws repeat the last draw, so the node decides whether it is to be played.
    if (this.node.takeDraw(this.activityId, lastDraw)) this.drop(lastDraw);
    fillList(m_tasks, this.missionsOf(TASK_MISSION), (row, { widgets }) => {
      const [state, ...texts] = paramsAt(widgets, 1);
      const task = new Title19TaskInfo(toNumber(state), ...texts);
      row.m_content.ubb = task.getContent();
      row.m_done.visible = task.isFinished();
    });
  }

  private params(ctrlIndex: number): readonly string[] {
    return paramsAt(this.widgets, ctrlIndex);
  }

  private turn(): void {
    // The order matters: a tap during the animation sends nothing, and beginDraw follows only if
    // the click was accepted. It receives the draw known before this turn.
    if (!this.machine.isPlaying() && this.OnMisButtonClick(this.activityId, 0, Own.knob, true, -1, ''))
      this.node.beginDraw(this.activityId, this.params(Own.lastDraw)[0]);
  }

  private drop(draw: string): void {
    // "3,2,1500450020,5" picks the third capsule, as eggs count from 0, and five of that item. The
    // number of the draw is skipped.
    const [, egg, itemModelId, num] = GetNumArray(draw);
    this.machine.start(this.params(Own.eggs)[egg] ?? '', () =>
      services.windows.showHappyGetDialog([{ itemModelId, num }]),
    );
  }
}
