/*
 * Lets the player watch an advert for a reward and shows how many are left today or until the
 * reset, with buttons to the tasks and the capsule machine. The last server info is the state from
 * which draw() writes counts, countdown and red points. It is forgotten and asked for again on
 * display, after a watched advert and when the countdown ends. A reply guard spans the time from
 * the tap on the watch button to the next info, so that one advert runs at a time.
 */
import { ResPath } from '../../../core/resPath';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { IncentiveAdMgr } from '../../../data/config/welfare/incentiveAdMgr';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray, rich } from '../../../framework/utils/text';
import { secondsOrOverdue, secondsUntil, secondToTimeStr } from '../../../framework/utils/times';
import { ReqViewAdsInfoMsg, ReqViewAdsWatchedMsg, ResViewAdsInfoMsg } from '../../../protocol/rewardedAds';
import { innerPage } from '../../common/activities/innerActivityBasePage';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { PageNewActivity } from '../../packages/PageNewActivity';
import { AdFunction, greenIfAny } from './parts';

const View = layout(PageNewActivity, 'incentivead', {
  picture: 'm_n0',
  about: 'm_n2',
  rewards: 'm_n3',
  left: 'm_n4',
  watch: 'm_n5',
  reset: 'm_n6',
  aboutTasks: 'm_n8',
  taskRewards: 'm_n9',
  tasks: 'm_n10',
  capsules: 'm_n11',
  state: 'm_c1',
});

/** Watching an advert, and the ways to what the watched ones have earned. */
export class IncentiveAd extends innerPage(View) {
  /**
   * Whoever creates the page replaces this. The click handler looks it up at the time of the tap,
   * so it may be set after initLogic() has run.
   */
  openCapsules = () => {};
  private info?: ResViewAdsInfoMsg;

  override initLogic() {
    const { picture, about, watch, aboutTasks, tasks, capsules } = this.ui;
    picture.url = `${ResPath.UIPath}hd_gkgg.jpg`;
    about.text = lang('adRewards');
    // The text names the need of the last reward row, or 0 if there is none.
    aboutTasks.text = lang('adTaskRewards', IncentiveAdMgr.Instance.getLastRewardCfg()?.q_need ?? 0);
    watch.title = lang('adWatch');
    tasks.title = lang('217007');
    capsules.title = getFuncName(AdFunction.capsules);
    this.click(watch, this.watch);
    this.click(tasks, () => openDialog(DialogWindowType.AdTaskDlg, null, { isModal: true }));
    this.click(capsules, () => this.openCapsules());
    this.listen(ResViewAdsInfoMsg, info => {
      this.info = info;
      // After a watched advert the guard is still on, and the info that watch() asked for ends it
      // here.
      this.replyGuard.end();
      this.draw();
    });
    // Besides the countdown, this lets the red points and the capsule button follow their data
    // within a second.
    this.every(1000, this.draw);
    // The next adverts come when the time of those that were watched is over.
    this.whenOver(() => (this.info?.count ? secondsOrOverdue(this.info.resetTimeTick) : 0), this.ask);
  }

  override onDisplay() {
    const { rewards, allRewards } = IncentiveAdMgr.Instance;
    rollRewards(this.ui.rewards, rewards.map(GetNumArray));
    rollRewards(
      this.ui.taskRewards,
      allRewards.map(({ itemMId, num }) => [itemMId, num]),
    );
    // The old info must go before draw(), or the counts of the last visit would stand there until
    // the reply.
    this.info = undefined;
    this.ask();
    this.draw();
  }

  private ask() {
    this.MsgDispatcher.sendNetData(new ReqViewAdsInfoMsg());
  }

  private draw() {
    const { left, watch, reset, state, tasks, capsules } = this.ui;
    const { RPData, FuncOpenData } = services.data;
    const { count = 0, resetTimeTick = 0n } = this.info ?? {};
    const { maxCount } = IncentiveAdMgr.Instance;
    // Held at 0 in case the server has counted more than the table allows: 6 watched of 5 gives 0,
    // not -1.
    left.html = lang('adsLeft', rich(greenIfAny(Math.max(maxCount - count, 0))), maxCount);
    reset.html = lang('adsAgainIn', secondToTimeStr(secondsUntil(resetTimeTick)));
    // Page 1 of the state is for a used-up allowance.
    state.selectedIndex = Number(count >= maxCount);
    // Until the server has told, nobody knows whether another advert earns anything.
    left.alpha = watch.alpha = this.info ? 1 : 0;
    tasks.m_rp.visible = RPData.hasRP(AdFunction.watching);
    capsules.m_rp.visible = RPData.hasRP(AdFunction.capsules);
    capsules.visible = FuncOpenData.funcHasOpen(AdFunction.capsules);
  }

  private watch() {
    // Further taps are ignored until the info has come or the advert was broken off.
    if (this.replyGuard.waits) return;
    // The platform may take long to begin one.
    this.replyGuard.begin();
    SDKOperate.showRewardedAd(isWatched => {
      // The watched advert is reported before the info is asked for, so that the info can already
      // count it. The guard is left on here; the listener in initLogic() ends it.
      if (isWatched) {
        this.MsgDispatcher.sendNetData(new ReqViewAdsWatchedMsg());
        this.MsgDispatcher.sendNetData(new ReqViewAdsInfoMsg());
        return;
      }
      // Nothing was sent, so no reply would end the guard, and the button would stay dead without
      // this.
      this.replyGuard.end();
      services.floatTip(lang('adNotWatched'));
    });
  }
}
