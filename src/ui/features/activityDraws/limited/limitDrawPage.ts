/*
 * Runs the page of the limited draw, where a player picks a god, draws once or several times and
 * can buy gifts. Messages about activities lead to a refresh, which replaces the data object as a
 * whole and redraws everything from it. The handlers read that object at the moment of a tap.
 * Draws pass through an offer that checks the price and leads to the gifts on a shortage, while
 * the choice of a god and the gift buttons go out through send.
 */
import { closeDialogByType } from '../../../../core/dialogs';
import { asCost } from '../../../../data/config/gods/costs';
import { getGodProto } from '../../../../data/gods/godRules';
import { getDynamicText } from '../../../../data/nodes/activities/activityRecords';
import { UPDATE_RESTRICTED_BUY_GIFT } from '../../../../data/nodes/activities/optionalReward';
import { numberAt, paramsAt, textAt, widgetAt } from '../../../../data/nodes/activities/widgetParams';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { PageUIType } from '../../../../framework/pageUIType';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import {
  ResActivityDetailInfoMsg,
  ResMissionInfoChangeMsg,
  ResMissionSortChangeMsg,
  ResWidgetParamsChangeMsg,
} from '../../../../protocol/activities';
import { ACTIVITY_ENDS, endActivity } from '../../../common/activities/activityEnd';
import { openRestrictedBuyGiftDlg, setText } from '../../../common/activities/activityUtils';
import { activityView } from '../../../common/activities/activityView';
import { fillList, showHero } from '../../../common/activities/rewardIcons';
import { ShownActivity } from '../../../common/activities/shownActivity';
import { dueOf, offerOfDraw } from '../../../common/draws/drawPrices';
import { type NextDraw, sendActivityDraw } from '../../../common/draws/drawResult';
import { whatComes } from '../../../common/draws/whatComes';
import { onTap } from '../../../framework/buttonEffects';
import { HeroClick } from '../../../framework/icons/clicks';
import { godItemUI, godItemUInil } from '../../../framework/icons/heroIcon';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { takeUp } from '../../../framework/offers';
import { openDialog } from '../../../framework/openDialog';
import { page } from '../../../framework/page';
import { showCost } from '../parts';
import { type LimitDraw, LimitDrawData, LimitWidget } from './limitDrawData';

/** With it the dialog of a shortage hands the chosen way back. */
const FROM_KEY_CALLBACK = 'callback';

/**
 * Names a field of the data object, so that a draw can be looked up again later in newer data.
 */
type DrawName = 'oneDraw' | 'mulDraw';

/**
 * Keeps the order of the costs, cost1 being the first price and cost2 the second.
 */
const pricesOfDraw = ({ cost1, cost2 }: LimitDraw) => ({ first: asCost(cost1), second: asCost(cost2) });

/** The limited draw, whose best group holds a god that the player chooses. */
export class NewActivityTitle_31 extends page(activityView('title_31')) {
  private readonly activity = new ShownActivity('LimitDraw');
  /**
   * Starts out empty rather than undefined, so the handlers can read it before the first refresh.
   */
  private m_data = new LimitDrawData(undefined);

  override initLogic() {
    const { m_one, m_ten, m_gift, m_probablityPre, m_hint } = this.ui;
    m_hint.ubb = lang('limitDrawChoose');
    this.click(m_one, () => this.drawPrizes('oneDraw'));
    this.click(m_ten, () => this.drawPrizes('mulDraw'));
    this.click(m_gift, this._onLimitGift);
    // The preview is built at the tap and shows the god chosen by then.
    this.click(m_probablityPre, () =>
      openDialog(DialogWindowType.ProbabilityPreviewDlg, [this.m_data.preview], { isModal: true }),
    );
    // The redraw waits for the next frame instead of running inside the message handler.
    for (const change of [
      ResWidgetParamsChangeMsg,
      ResActivityDetailInfoMsg,
      ResMissionInfoChangeMsg,
      ResMissionSortChangeMsg,
    ])
      this.listen(change, () => this.nextFrame(this.refresh));
    for (const end of ACTIVITY_ENDS) this.listen(end, this.closeWithActivity);
  }

  /**
   * Begins the activity before onDisplay, which needs its detail and id.
   */
  override onOpen() {
    this.activity.begin();
  }

  /**
   * Draws what is known already and then asks for the activity again; the messages listened to
   * above bring the newer state onto the page.
   */
  override onDisplay() {
    this.refresh();
    const { id } = this.activity;
    if (id) services.data.ActivityNode.ReqActivityInfo(id);
  }

  private closeWithActivity(): void {
    // An end message alone does not close the page; the activity shown here must be over.
    if (!this.activity.isOver) return;
    endActivity();
    this.onClose(PageUIType.limitDraw);
  }

  override refresh() {
    const { m_bg, m_time, m_odds, m_process, m_processTxt, m_probablityPre } = this.ui;
    // Has to come first, since drawCosts and drawGods read the field and not the local values.
    this.m_data = new LimitDrawData(this.activity.detail);
    const { widgets, giftInfo, prizes, godMid } = this.m_data;
    const time = widgetAt(widgets, LimitWidget.time);
    m_bg.url = textAt(widgets, LimitWidget.picture);
    if (time) setText(this, time, m_time);
    m_odds.text = whatComes(prizes, [godMid]);
    m_processTxt.ubb = getDynamicText(paramsAt(widgets, LimitWidget.progress));
    // Parameter 2 is the goal and parameter 1 the draws made, so 35 of 80 fills the bar to 35 with
    // a maximum of 80.
    m_process.max = numberAt(widgets, LimitWidget.progress, 2);
    m_process.value = numberAt(widgets, LimitWidget.progress, 1);
    // They open as they are known here.
    m_probablityPre.visible = this.m_data.preview.groups.length > 0;
    this.drawCosts();
    this.drawGods();
    // Hands the new gift info to listeners, because a gift dialog opened earlier was given an
    // object from older data.
    this.MsgDispatcher.sendEvent(UPDATE_RESTRICTED_BUY_GIFT, giftInfo);
  }

  /**
   * A draw that the activity does not offer passes undefined on to showCost.
   */
  private drawCosts(): void {
    const { m_one, m_ten } = this.ui;
    const { oneDraw, mulDraw } = this.m_data;
    showCost(m_one.m_icon, m_one.m_oneValueTxt, oneDraw && dueOf(pricesOfDraw(oneDraw)));
    showCost(m_ten.m_icon, m_ten.m_tenValueTxt, mulDraw && dueOf(pricesOfDraw(mulDraw)));
  }

  private drawGods(): void {
    const { m_gods, m_godName, m_preview } = this.ui;
    const { gods, godMid } = this.m_data;
    // Asks for a choice only if there are gods to choose from; with an empty list the name stays
    // blank.
    const nobody = gods.length ? lang('limitDrawNobody') : '';
    m_godName.ubb = getGodProto(godMid || undefined)?.q_name ?? nobody;
    // The large picture is cleared when no god is chosen, or the one drawn before would stay.
    if (godMid) showHero(m_preview, godMid);
    else godItemUInil(m_preview);
    fillList(m_gods, gods, (icon, modelId, index) => {
      icon.name = `god${modelId}`;
      godItemUI(icon, { modelId, click: HeroClick.none });
      itemUIMask(icon, modelId === godMid ? Overlay.ticked : Overlay.none);
      // Sends the place counted from 1, so a tap on the third god sends 3. The tick does not move
      // here but in the refresh that follows the changed widget.
      onTap(icon, () => this.send(0, LimitWidget.chosen, index + 1));
    });
  }

  /**
   * Sends nothing when no activity is shown. A mission index of 0 is used for the activity's own
   * widgets, as for the choice of a god.
   */
  private send(missionIndex: number, ctrlIndex: number, attachParam = 0, text = ''): void {
    const { id } = this.activity;
    if (id) services.data.ActivityNode.ReqMissionDo(id, missionIndex, ctrlIndex, attachParam, text);
  }

  /**
   * Makes one of the two draws, or nothing if the draw or the activity is missing.
   */
  private drawPrizes(name: DrawName): void {
    const draw = this.m_data[name];
    const { id: activityId } = this.activity;
    if (!draw || !activityId) return;
    const prices = pricesOfDraw(draw);
    const { index: missionIndex, ctrlIndex } = draw.button;
    // Works out the due price when it is called, not at the first draw, since the means may have
    // changed by then. Drawing again goes through drawPrizes, which looks the draw up anew and
    // makes a new offer.
    const again = (): NextDraw | undefined => {
      const next = dueOf(prices);
      return next && { limitCost: [next.id, next.num], limitReq: [], drawAgain: () => this.drawPrizes(name) };
    };
    const does = () => sendActivityDraw({ activityId, missionIndex, ctrlIndex }, again);
    takeUp(() => ({
      ...offerOfDraw({ id: activityId, prices, does }),
      // Comes after the spread, so this way to the gifts replaces a sells that offerOfDraw might
      // bring.
      sells: item =>
        services.windows.showInsufficientTip(item, () => this.offerGifts(), false, FROM_KEY_CALLBACK),
    }));
  }

  /**
   * The tip can be answered after the page is gone, hence the check. The result dialog is closed
   * first so that it does not stay open along with the gifts.
   */
  private offerGifts(): void {
    if (this.isDispose) return;
    closeDialogByType(DialogWindowType.DrawResultDlg);
    this._onLimitGift();
  }

  /**
   * A slot choice passes its values to send as they come, while a press on a gift's button sends
   * only its mission and widget, with the defaults for the rest.
   */
  private _onLimitGift(): void {
    openRestrictedBuyGiftDlg(
      this.m_data.giftInfo,
      (...choice) => this.send(...choice),
      ({ index, ctrlIndex }) => this.send(index, ctrlIndex),
    );
  }
}
