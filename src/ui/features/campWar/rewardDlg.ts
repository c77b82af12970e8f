/*
 * Shows the war's rewards on four tabs: season, ranking, tasks and the head frame. A change of tab
 * goes through showTab, which stores the tab and calls refresh to fill the lists, and then starts
 * or clears the frame's effects. The player's own place is drawn apart from that, when the ranking
 * message arrives. Reward lists are registered with the shared RewardListRollCtrl and the effects
 * live in a 3D scene, so both have to be released in onRemove.
 */
import { ResPath } from '../../../core/resPath';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { CampSetting, q_camparena_score_award } from '../../../data/config/campWar/campArenaProtoMgr';
import { q_item } from '../../../data/config/itemTables';
import { RankType } from '../../../data/nodes/campWar/campArenaDataNode';
import { type CampTask, CampArenaModel as Model } from '../../../data/nodes/campWar/campArenaModel';
import { CampUtil, campPicture } from '../../../data/nodes/campWar/campUtil';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang, langList } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { GetNumArray, numberPairs, toNumber } from '../../../framework/utils/text';
import { secondToTimeStr } from '../../../framework/utils/times';
import {
  ResCrossSvsActiveTaskMsg,
  ResCrossSvsInfoMsg,
  type ResCrossSvsKillRankMsg,
} from '../../../protocol/campWar';
import { dialog } from '../../framework/dialog';
import { itemRoleHead } from '../../framework/icons/portraits';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { RewardListRollCtrl } from '../../framework/widgets/rewardListRollCtrl';
import { TabCom } from '../../framework/widgets/tabCom';
import { TabItemInfo, TabUI, TabUIParam } from '../../framework/widgets/tabUI';
import { PagePowerWar } from '../../packages/PagePowerWar';
import { type CampPart, war } from './parts';
import { myFighter } from './players';
import { type Award, isClaimable, rankingAwards, seasonAwards, shownTasks } from './rewards';

const View = layout(PagePowerWar, 'CampRewardDlg', {
  frame: 'm_frame',
  tabs: 'm_tab',
  form: 'm_type',
  heading: 'm_heading',
  awards: 'm_statements',
  tasks: 'm_tasks',
  headFrame: 'm_headFrame',
  placeLabel: 'm_myLabel',
  place: 'm_myPlace',
  ownRewards: 'm_myRewards',
  countdown: 'm_countdown',
});

/**
 * These numbers are at once the order of the tabs in fill and the page index of the form, so all
 * three must change together.
 */
const Tab = { season: 0, ranking: 1, tasks: 2, headFrame: 3 } as const;
const TAB_WIDTH = 68;
const MEDALS = 3;
const { DEEP_GREEN, DEEP_RED } = GlobalConst;

/** What the war brings: to the camps, to the best fighters, for tasks, and a frame for the head. */
export class CampRewardDlg extends dialog(View) {
  private tabCom!: TabCom;
  private headFrame!: HeadFrameCom;
  private tab: number = Tab.season;

  override initLogic() {
    const { ui } = this;
    this.title = lang('107026');
    ui.placeLabel.text = lang('107027');
    this.headFrame = new HeadFrameCom(ui.headFrame);
    this.tabCom = new TabCom(ui.tabs);
    this.tabCom.tabUI.setTabItemWidth(TAB_WIDTH);
    this.tabCom.tabUI.on(TabUI.MSG_ITEM_CHANGED, this, this.showTab);
    ui.awards.rows<Award>(({ places, rewards }, row, index) => {
      // The first three rows get slz_medal1 to slz_medal3; later rows clear the picture, as a row
      // may have held a medal before.
      row.m_medal.url = index < MEDALS ? campPicture(`slz_medal${index + 1}`) : '';
      row.m_place.text = places;
      this.drawRewards(row.m_rewards, rewards, index);
    });
    ui.tasks.rows<CampTask>((task, row, index) => this.drawTask(task, row, index));
    // Lets the list know a task by its id instead of its position.
    ui.tasks.steadyBy = ({ id }: CampTask) => id;
    this.hideUntilTold(ResCrossSvsInfoMsg, ui.countdown);
    this.hideUntilHeard(ResCrossSvsActiveTaskMsg, ui.tasks);
    // The message hands its ranking to drawPlace, while fill calls it without one.
    this.listen(Model.MSG_KILL_RANK_CHANGE, this.drawPlace);
    this.listen(Model.MSG_UPDATE_TIMER, this.drawCountdown);
    // Touches only the mark on the tasks tab, so the rows stay as they are.
    this.listen(Model.MSG_UPDATE_RED_POINT, () => this.tabCom.updateRpAt(Tab.tasks, war().getTaskRp()));
    this.listen(Model.MSG_UPDATE_TASK_LIST, this.refresh);
  }

  override onOpen() {
    this.tab = Tab.season;
  }

  override onDisplay() {
    war().reqKillRank(RankType.season);
    war().reqActivityTask();
  }

  override fill() {
    const titles = langList('115025');
    const tabs = [
      new TabItemInfo(`${ResPath.sysUrl}slz_sjjs.png`, titles[0]),
      new TabItemInfo(campPicture('slz_sr3'), titles[2]),
      new TabItemInfo(`${ResPath.sysUrl}huoyuedu_hyrenwu.png`, titles[3]),
      new TabItemInfo(`${ResPath.sysUrl}shezhi_touxiangk1.png`, titles[4]),
    ];
    tabs[Tab.tasks].setRp(war().getTaskRp());
    this.tabCom.setParam(new TabUIParam(this.tab, tabs));
    this.showTab(this.tab);
    // Called without a ranking to wipe the place and rewards of an earlier showing.
    this.drawPlace();
  }

  override onRemove() {
    this.headFrame.clearEffect();
    RewardListRollCtrl.Inst.remove(this);
  }

  override refresh() {
    const { ui, tab } = this;
    ui.form.selectedIndex = tab;
    // The head frame tab needs nothing here, since showTab draws it.
    if (tab === Tab.tasks) ui.tasks.items = shownTasks(war().getData().activityTasks);
    else if (tab !== Tab.headFrame) {
      ui.heading.text = lang(tab === Tab.season ? '115053' : '115052');
      ui.awards.items = tab === Tab.season ? seasonAwards() : rankingAwards();
      this.drawCountdown();
    }
  }

  private showTab(tab: number) {
    this.tab = tab;
    this.refresh();
    // Cleared on every change, so the effects neither outlive their tab nor pile up when it is
    // shown twice.
    this.headFrame.clearEffect();
    if (tab === Tab.headFrame) this.headFrame.show();
  }

  /** Empty until the server has told it. */
  private drawPlace(ranking?: ResCrossSvsKillRankMsg) {
    // No message and no rank both give 0, and then the award table isn't searched.
    const place = ranking?.myRank.rank ?? 0;
    const rows = place > 0 ? q_camparena_score_award.values() : [];
    // Both bounds belong to the range: place 7 finds the row from 4 to 10, and so would 4 and 10.
    // A place outside all ranges earns an empty list.
    const earned = rows.find(({ q_begin, q_end }) => q_begin <= place && place <= q_end);
    // Three cases: the place itself, the text for being unranked once the server has answered, and
    // nothing before that.
    this.ui.place.text = place > 0 ? `${place}` : ranking ? lang('nomingci') : '';
    // The key -1 can't meet that of a row, as rows use their index from 0.
    this.drawRewards(this.ui.ownRewards, earned?.q_awards ?? '', -1);
  }

  private drawCountdown() {
    const left = secondToTimeStr(war().getData().matchCDTime);
    this.ui.countdown.html = `${lang('107015')} ${warpColorStr(DEEP_GREEN, left)}`;
  }

  private drawTask(task: CampTask, row: CampPart<'TaskRow'>, index: number) {
    const { id, progress, info, rewardState } = task;
    // Only the progress is coloured: 3 of 5 shows a red 3, and from 5 on it turns green.
    const done = warpColorStr(progress >= info.q_num ? DEEP_GREEN : DEEP_RED, progress);
    row.m_type.selectedIndex = Number(rewardState === 1);
    row.m_desc.html = info.q_desc.replace('{0}', `${done}/${info.q_num}`);
    row.m_get.title = lang(isClaimable(task) ? '132' : 'gotodo');
    row.m_get.m_color.selectedPage = isClaimable(task) ? 'gold' : 'blue';
    this.drawRewards(row.m_rewards, info.q_awards, index);
    // One button does two things: it asks for the reward of a finished task, or else closes the
    // dialog so that the player can go and do it.
    this.click(row.m_get, () => {
      if (!isClaimable(task)) this.onHideSelf();
      else war().ReqCrossSvsTaskReward(id);
    });
  }

  /**
   * The key tells this dialog's rolling lists apart; onRemove releases them all through the owner.
   */
  private drawRewards(list: CampPart<'AwardRow'>['m_rewards'], rewards: string, key: number) {
    rollRewards(list, numberPairs(rewards));
    RewardListRollCtrl.Inst.addList(this, list, key);
  }
}

/** The player's own head in the frame that the best fighters win. */
class HeadFrameCom {
  private scene: UI3DScene | undefined;

  constructor(private readonly view: CampPart<'HeadFrameCom'>) {
    view.m_bg.url = `${ResPath.UIPath}slz_bg3${ResPath.FileType[1]}`;
    view.m_title.text = lang('115075');
    view.m_content.ubb = lang('115076');
  }

  show(): void {
    const { m_head: head, m_effectNode: node } = this.view;
    const [itemId] = GetNumArray(CampUtil.getMainCfg(CampSetting.headFrame)?.q_param);
    // The middle of the head as it appears after scaling: x 100, width 80 and scale 0.5 give 120.
    const x = head.x + (head.width * head.scaleX) / 2;
    const size = head.height * head.scaleY;
    // Shows the player's own avatar, but the frame comes from the property of the item named in
    // the setting, not from the frame he wears.
    itemRoleHead(head, {
      avatar: myFighter().avatarId,
      avatarFrame: toNumber(q_item.find(itemId)?.q_property),
    });
    // Made on the first showing and kept for later ones, as clearEffect removes only the effects.
    this.scene ??= new UI3DScene(node);
    // One effect sits at the lower edge of the head, the next at half its height.
    this.scene.loadEffectAtSprite('UIEffect_slztx2', node, { x, y: head.y + size, z: 0 });
    this.scene.loadEffectAtSprite('UIEffect_slztx1', node, { x, y: head.y + size / 2, z: 0 });
  }

  /**
   * The scene is absent if the tab was never opened, and then there is nothing to clear.
   */
  clearEffect(): void {
    this.scene?.clearEffect();
  }
}
