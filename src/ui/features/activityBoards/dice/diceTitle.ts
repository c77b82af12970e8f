/*
 * Shows the dice board's page and turns taps into requests to the server. Each draw fills one
 * Title33Info from the activity's widgets and then lets the scene build its board from that same
 * object. A throw is sent through the data object, while the answer reaches the scene on its own.
 * The scene reports back through three callbacks, which hide the throw buttons, add records and
 * show the buttons again. The data, record list and scene come from onDisplay(), so draw() and the
 * button handlers need it to have run.
 */
import { DialogWindowType as Type } from '../../../../framework/dialogTypes';
import { UIMsgType } from '../../../../framework/uiMsgType';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import { ResMonopolyGetRecordInfosMsg } from '../../../../protocol/monopoly';
import { activityView } from '../../../common/activities/activityView';
import { widget } from '../../../common/activities/newActivityCom';
import type { Offer } from '../../../framework/offers';
import { openDialog } from '../../../framework/openDialog';
import { showHelpDialog } from '../../../framework/utils/confirmations';
import { SetProcessRect } from '../../../framework/utils/styling';
import { sidePicture } from '../parts';
import { Title33Info } from './title33Info';
import { Title33Record } from './title33Record';
import { Title33Scene } from './title33Scene';

const Help = { plain: 1080, withRanking: 1076 } as const;
const TOO_FEW_THROWS = 80206;
const MANY = 10;

/** A board game: the server throws the dice, and the piece collects what lies where it stops. */
export class NewActivityTitle_33 extends widget(activityView('title_33')) {
  private data!: Title33Info;
  private scene!: Title33Scene;
  private record!: Title33Record;

  override initLogic() {
    const { m_help, m_rank, m_task, m_count, m_btn, m_tenThrow } = this.ui;
    m_tenThrow.m_num.text = `X${MANY}`;
    m_count.m_n3.text = lang('211001');
    m_rank.m_title.text = lang('107022');
    m_rank.m_icon.url = sidePicture('cup');
    m_task.m_title.text = lang('264');
    m_task.m_icon.url = sidePicture('scroll');
    this.click(m_help, () => showHelpDialog(this.data.isOpenRank === 1 ? Help.withRanking : Help.plain));
    this.click(m_rank, () => openDialog(Type.Title33RankDlg, [this.data], { isModal: true }));
    this.click(m_task, () => openDialog(Type.Title33TaskDlg, [this.data], { isModal: true }));
    // An offer pairs a refusal with an action: whyNot is false when nothing stands in the way,
    // otherwise the id of the message. It is a function, so the count is read afresh from the data
    // and not fixed here.
    this.offers(m_count, () => ({
      whyNot: this.data.ctrlDiceCount < 1 && TOO_FEW_THROWS,
      does: () => this.chooseFace(),
    }));
    this.offers(m_btn, () => this.throws(1));
    this.offers(m_tenThrow, () => this.throws(MANY));
    // The record list takes the server's answer once per showing. A missing entry becomes an empty
    // list, which still counts as the answer and ends the asking in draw().
    this.listen(ResMonopolyGetRecordInfosMsg, ({ activityId }) => {
      // Asked once more behind a throw, the server tells what the piece has yet to meet. That is added when it does.
      if (activityId === this.data.activityID && !this.record.isInited())
        this.record.init(this.node.title33Res.recordInfos.get(activityId) ?? []);
    });
  }

  /**
   * Makes new data, a new record list and a new scene for each showing, so nothing is left of the
   * last one. The scene keeps the data object it gets here, which is why draw() refills that
   * object and doesn't replace it.
   */
  override onDisplay() {
    this.data = new Title33Info();
    this.record = new Title33Record(this.ui.m_record);
    this.scene = new Title33Scene(this.ui.m_scene, this.data, {
      start: () => this.showButtons(false),
      stageEnd: (cellId, items) => this.record.addRecord(cellId, items),
      complete: () => this.showButtons(true),
    });
    this.scene.onDisplay();
    this.showButtons(true);
  }

  override onResize() {
    this.fillPage();
  }

  override onRemove() {
    super.onRemove();
    this.scene.onRemove();
  }

  /**
   * The order matters: setBodyInfo() looks up missions by the id that setActivityId() stores, and
   * the scene builds its board from the map, cell and items that setTitleInfo() reads.
   */
  draw() {
    const { data } = this;
    const { m_time, m_bar, m_btn, m_count, m_task, m_rank } = this.ui;
    data.setActivityId(this.activityId);
    data.setTitleInfo(this.widgets);
    data.setBodyInfo();
    // Asked again on each draw until an answer has filled the list.
    if (!this.record.isInited()) this.node.title33Res.reqGetRecordInfos(this.activityId);

    const { curProcess, maxProcess } = data.process;
    this.sendUIMsg(UIMsgType.background, data.bgUrl, { ignoreAnim: true });
    if (data.time) this.SetText(data.time, m_time);
    m_bar.m_title.html = `${warpColorStr(GlobalConst.DEEP_GREEN, curProcess)}/${maxProcess}`;
    SetProcessRect(m_bar.m_bar, curProcess, maxProcess);
    m_btn.m_n1.text = String(data.diceCount);
    m_count.m_n2.text = String(data.ctrlDiceCount);
    m_task.m_rp.visible = data.hasTaskRp();
    m_rank.visible = data.isOpenRank === 1;
    this.scene.onUpdate();
    // Read after onUpdate(), because the first update puts the piece on its cell, and the look
    // depends on that cell.
    m_btn.m_c1.selectedIndex = this.scene.getDiceType();
    this.MsgDispatcher.sendEvent(Title33Info.UPDATE_TITLE33INFO_MSG, data);
  }

  /**
   * The look of the throw button is renewed here too, since the piece may have stopped on a cell
   * that changes it.
   */
  private showButtons(visible: boolean): void {
    const { m_btn, m_count, m_tenThrow } = this.ui;
    m_btn.m_c1.selectedIndex = this.scene.getDiceType();
    m_btn.visible = m_count.visible = m_tenThrow.visible = visible;
  }

  /**
   * Refuses when fewer throws are left than asked for: with 7 left, one throw is offered, but ten
   * give the message id.
   */
  private throws(count: number): Offer {
    const { data } = this;
    return {
      whyNot: data.diceCount < count && TOO_FEW_THROWS,
      does: () => data.reqNomalDice(data.activityID, count),
    };
  }

  /**
   * The dialog takes no arguments and hands the chosen face to the callback, which sends the
   * request.
   */
  private chooseFace(): void {
    const { data } = this;
    const callback = (face: number) => data.reqChooseDice(data.activityID, face);
    openDialog(Type.DiceSelectDlg, null, { isModal: true, callback });
  }
}
