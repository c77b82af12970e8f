/*
 * Connects the fixed buttons of the main page once the view exists. Taps on functions go to
 * page.onClickButton with their number; the others run a small action here, wrapped in sounding so
 * that they are heard. Captions and red points are set in the same pass. The page comes in as a
 * narrow interface, so this code knows nothing else of it.
 */
import { fights } from '../../../core/fights';
import { playButtonSound } from '../../../core/soundType';
import { getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType } from '../../../framework/pageUIType';
import { lang } from '../../../framework/utils/lang';
import type { DisplayNode } from '../../../platform/node';
import { ReqMChapterGetBoxRewardMsg } from '../../../protocol/chapter';
import { addButtonEffects, onTap } from '../../framework/buttonEffects';
import { openPage } from '../../framework/openPage';
import { openGoldExchangeWindow } from '../../framework/utils/uiOpeners';
import { wireDebugBox } from '../debugBox';
import { QUICK_FIGHT } from '../hook/hookWidgets';
import { MainRedPointSystem } from '../mainRedPointSystem';
import type { MainView } from '../mainView';

const JOURNEY = 331;

/** What the fixed buttons of the main page need of it. */
interface Page {
  onClickButton(functionId: number): void;
  onChangeScence(): void;
  changeBossGuideActivity(show: boolean): void;
  changeBoxGuideActivity(show: boolean): void;
}

/** Gives the fixed buttons of the page their work, their captions and their red points. */
export function wireButtons(view: MainView, page: Page): void {
  const { m_top: top, m_quickFightIcon: quickFight } = view;
  const { m_moneyCom: money, m_expeditionCom: journey } = top;
  // Makes a handler for a number; the page is called only when the tap comes.
  const open = (id: number) => () => page.onClickButton(id);

  tap(top.m_leftTopCom.m_CharactorIcon, open(103));
  // The plate leads to the same function as the icon, but without the button effects that tap
  // adds.
  onTap(top.m_leftTopCom.m_plate, open(103));
  tap(money.m_DiamondClickItem, open(127));
  tap(money.m_CoinClickItem, sounding(openGoldExchangeWindow));
  tap(view.m_officeCom, open(107));
  // Who has found the boss, or the box, needs no hand any more.
  tap(
    view.m_bossButton,
    sounding(() => {
      // The hand is taken away before the fight is asked for, so it goes even if there is no fight
      // to challenge.
      page.changeBossGuideActivity(false);
      _onChallengeLeader();
    }),
  );
  tap(view.m_worldMap, sounding(_onMapIcon));
  tap(quickFight, open(QUICK_FIGHT));
  tap(
    view.m_footerGroup.m_n322,
    sounding(() => page.onChangeScence()),
  );
  tap(
    view.m_rewardBox.m_box,
    sounding(() => {
      page.changeBoxGuideActivity(false);
      ReqMChapterGetBoxReward();
    }),
  );
  tap(journey, open(JOURNEY));
  tap(view.m_right.m_chaterTaskIcon, open(4001));
  wireDebugBox(view.m_sendGM);

  // Read once while wiring, so a later change of language doesn't reach these captions by itself.
  journey.m_n2.text = lang('700');
  quickFight.m_n2.text = getFuncName(QUICK_FIGHT);
  view.m_bossButton.title = lang('challengeBoss');

  const redPoints = MainRedPointSystem.Instance;
  // The number under which a red point is registered is the one its button opens, here and for the
  // journey. The two points beside the money have numbers of their own.
  redPoints.regRedPoint(QUICK_FIGHT, quickFight.m_n1);
  redPoints.regRedPoint(JOURNEY, journey.m_n5);
  redPoints.regRedPoint(1270, money.m_DiaRP);
  redPoints.regRedPoint(198, money.m_CoinRP);
}

/**
 * Adds the effects and the handler together, for buttons that should react visibly to a touch.
 */
function tap(button: DisplayNode, fn: () => void): void {
  addButtonEffects(button);
  onTap(button, fn);
}

/** Functions make the sound themselves. */
const sounding = (fn: () => void) => () => {
  playButtonSound();
  fn();
};

/**
 * Without a fight centre or a hook fight, the tap ends here without an error.
 */
const _onChallengeLeader = () => fights.center?.hookFight?.challengeBoss();
const _onMapIcon = () => openPage(PageUIType.campaignMap);
/**
 * Only sends the request; nothing here waits for the answer or changes the box.
 */
const ReqMChapterGetBoxReward = () => MsgDispatcher.Instance.sendNetData(new ReqMChapterGetBoxRewardMsg());
