/*
 * Runs a capsule machine: it shows how many twists the player has, sends a twist to the server and
 * plays the egg that comes back before showing the prize. The number of twists is asked for on
 * display and again taken from the answer to each twist. The server decides egg and prize; the
 * animation merely shows them. If the page is off the stage when the answer comes, the prize is
 * shown without the animation.
 */
import { askServer } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { q_view_egg_jackpot } from '../../../data/config/welfare/incentiveAdMgr';
import { sumItems } from '../../../data/config/welfare/itemSums';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { fillZero } from '../../../framework/utils/text';
import * as wire from '../../../protocol/rewardedAds';
import { activityView } from '../../common/activities/activityView';
import { GashaponAnimation } from '../../common/activities/gashaponAnimation';
import { innerPage } from '../../common/activities/innerActivityBasePage';
import { showHelpDialog } from '../../framework/utils/confirmations';
import { openItemsPreviewDlg } from '../../framework/utils/itemDialogs';
import { SortItems } from '../../framework/utils/rewards';

const HELP = 1078;
const NO_TWISTS = 128000;
const QUALITIES = [1, 2, 3, 4, 5, 6];

const eggPicture = (quality: number) => `${ResPath.CommonUIPath}egg_${fillZero(quality)}.png`;

/** The capsule machine, for whose twists adverts pay. */
export class IncentiveAdGashapon extends innerPage(activityView('title_19')) {
  private twistedCnt = 0;
  /**
   * Made on the first display and used again on later ones.
   */
  private machine!: GashaponAnimation;

  override initLogic() {
    const { m_bg1, m_bg2, m_bg3, m_bgCom, m_help, m_preview } = this.ui;
    // Adverts have paid for more since the last visit.
    this.hideUntilHeard(wire.ResViewadsEggInfoMsg, m_bgCom.m_gashapon.m_count);
    m_bg1.url = m_bg2.url = `${ResPath.CommonUIPath}hd_nd_bg_2.png`;
    m_bg3.url = 'res/ui/vista_adverts.png';
    m_bgCom.m_gashapon.m_bg.url = `${ResPath.CommonUIPath}hd_nd_bg.png`;
    this.click(m_help, () => showHelpDialog(HELP));
    this.click(m_preview, this.preview);
    // The count is 0 at first and keeps its value between visits, so the offer also names the
    // reply it rests on and the time from which that reply counts.
    this.offers(m_bgCom.m_gashapon.m_button, () => ({
      told: wire.ResViewadsEggInfoMsg,
      since: this.cameAt,
      whyNot: this.twistedCnt <= 0 && NO_TWISTS,
      does: () => this.twist(),
    }));
  }

  override onDisplay() {
    this.machine ??= new GashaponAnimation(this.ui.m_bgCom);
    this.request(new wire.ReqViewadsEggInfoMsg(), wire.ResViewadsEggInfoMsg, ({ twistedCnt }) =>
      this.showTwists(twistedCnt),
    );
    this.mixEggs();
  }

  override onRmove() {
    // Ends what the animation still has going when the page is taken away; the machine itself is
    // kept for the next display.
    this.machine.clear();
  }

  private showTwists(count: number) {
    // Despite its name this is the number of twists still to be had: at 0 the button refuses.
    this.twistedCnt = count;
    this.ui.m_bgCom.m_gashapon.m_count.text = lang('241') + count;
  }

  private mixEggs() {
    // One egg of each quality fills the machine at rest. This is set on display and again after a
    // prize, since the drop has put a single egg into play.
    this.machine.setCommon(QUALITIES.map(quality => ({ eggUrl: eggPicture(quality) })));
  }

  private preview() {
    // Rewards of the whole table are summed up by item first, so the preview does not repeat an
    // item for each row that holds it.
    const prizes = sumItems(q_view_egg_jackpot.values().map(row => row.q_reward));
    openItemsPreviewDlg(null, SortItems(prizes.map(([itemModelId, num]) => ({ itemModelId, num }))));
  }

  private twist() {
    // A tap during the animation sends nothing, so a twist is not spent while the last egg is
    // still falling.
    if (this.machine.isPlaying()) return;
    // Who has left the page meanwhile must see his prize, too.
    askServer(IncentiveAdGashapon, new wire.ReqViewadsTwistedEggMsg(), wire.ResViewadsTwistedEggMsg, reply =>
      this.drop(reply),
    );
  }

  private drop({ twistedCnt, eggQuality, items }: wire.ResViewadsTwistedEggMsg) {
    const showPrize = () =>
      services.windows.showHappyGetDialog(
        items.map(({ itemMId, num }) => ({ itemModelId: itemMId, num, type: 0 })),
      );
    // Count and machine are left alone here, as the next display asks for the count and mixes the
    // eggs anew.
    if (!this.View?.isOnStage) {
      showPrize();
      return;
    }
    // The count falls at once, while the prize waits for the end of the animation.
    this.showTwists(twistedCnt);
    this.machine.start(eggPicture(eggQuality), () => {
      showPrize();
      this.mixEggs();
    });
  }
}
