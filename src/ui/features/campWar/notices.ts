/*
 * Two dialogs that tell the player something about the war and close on a tap. CampEnterDlg has a
 * panel for the camps and one for the final battle; it draws at once from what is known, and again
 * when MSG_UPDATE_INFO brings more. EventNodeDlg shows fixed texts over a shade that it fits to
 * the window itself.
 */
import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { CampSetting } from '../../../data/config/campWar/campArenaProtoMgr';
import { CampArenaModel, Period } from '../../../data/nodes/campWar/campArenaModel';
import { CampUtil } from '../../../data/nodes/campWar/campUtil';
import type { ScheduleTime } from '../../../data/nodes/schedule';
import { lang } from '../../../framework/utils/lang';
import { fillZero } from '../../../framework/utils/text';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PagePowerWar } from '../../packages/PagePowerWar';
import { war } from './parts';

const EnterView = layout(PagePowerWar, 'CampEnter', {
  panel: 'm_c1',
  camps: 'm_panelA',
  battle: 'm_panelB',
  tip: 'm_tip',
});

/** By their pages. */
const PANELS = ['1', '2'];

/**
 * Only the minute is padded: hour 9 and minute 5 give 9:05.
 */
const timeOfDay = ({ hour, minute }: ScheduleTime) => `${hour}:${fillZero(minute)}`;

/** Tells who fights, or when the final battle is. */
export class CampEnterDlg extends dialog(EnterView) {
  override initLogic() {
    const { camps, battle, tip } = this.ui;
    this.closesAnywhere(tip);
    camps.m_targetText.text = lang('115045');
    battle.m_label2.text = lang('115048');
    battle.m_itemList.rows<string>((word, row) => {
      row.m_word.text = word;
    });
    battle.m_itemList.items = lang('115049').split('|');
    this.listen(CampArenaModel.MSG_UPDATE_INFO, this.refresh);
  }

  override fill([{ addParam }]: readonly [{ addParam: string }]) {
    // "2" opens the page with index 1. An unknown value leaves the page as it is, where indexOf
    // alone would give -1.
    if (PANELS.includes(addParam)) this.ui.panel.selectedIndex = PANELS.indexOf(addParam);
    // The server also tells a player who hasn't looked at the war yet.
    if (!war().getMyCampInfo()) war().reqCampArenaInfo();
    // Doesn't wait for the request above: the fields that depend on the player's camp stay blank
    // until the listener calls refresh again.
    this.refresh();
  }

  override refresh() {
    const { camps, battle } = this.ui;
    const mine = war().getMyCampInfo();
    const finalBattle = war().getScheduleInfo(Period.finalBattle);
    // The layout has three places, so campInfos must not hold more than three camps.
    const items = [camps.m_item1, camps.m_item2, camps.m_item3];
    for (const [i, { camp, serverName }] of war().getData().campInfos.entries()) {
      items[i].m_icon.url = ResPath.getCampIcon(camp);
      items[i].m_campName.text = CampUtil.getCampName(camp);
      items[i].m_server.text = serverName;
      items[i].m_youFlag.visible = camp === mine?.camp;
    }
    camps.m_myText.text = mine ? lang('115047', mine.serverName) : '';
    camps.m_myCampIcon.url = mine ? ResPath.getCampIcon(mine.camp) : '';
    // Camp 0 stands for having no camp yet.
    camps.m_myCampName.text = CampUtil.getCampName(mine?.camp ?? 0);
    battle.m_label1.text = finalBattle
      ? `${timeOfDay(finalBattle.startTime)}-${timeOfDay(finalBattle.endTime)}`
      : '';
  }
}

const EventView = layout(PagePowerWar, 'EventNodeDlg', {
  shade: 'm_bg',
  icon: 'm_buffIcon',
  heading: 'm_title',
  content: 'm_content',
  tip: 'm_tip',
  entrance: 'm_t0',
});

/** Tells a camp that falls behind of its blessing. */
export class EventNodeDlg extends dialog(EventView) {
  override readonly renewal = 'goesOn';

  override initLogic() {
    const { ui } = this;
    ui.heading.text = lang('115306');
    ui.content.text = lang('115307');
    this.closesAnywhere(ui.tip, lang('1304'));
    // Without a setting row or its parameter, an empty string is passed on.
    ui.icon.url = ResPath.getBuff(CampUtil.getMainCfg(CampSetting.counterBuff)?.q_param ?? '');
  }

  /**
   * The shade is fitted before the entrance plays, so the animation doesn't start with an old
   * size.
   */
  override onDisplay() {
    this.onResize();
    this.ui.entrance.play();
  }

  override onResize() {
    const { WINDOW_WIDTH: width, WINDOW_HIGHT: height } = ScreenConfig;
    this.ui.shade.setSize(width, height);
    // Centres the shade on the view, with a negative offset if the window is larger: a view 1000
    // wide in a window of 1200 gives x -100, so the shade reaches 100 beyond each side.
    this.ui.shade.setPosition((this.View!.width - width) / 2, (this.View!.height - height) / 2);
  }
}
