/*
 * Shows a single stage with its name, its enemies and their total power, and its rewards.
 * `initLogic` sets the picture and texts that are the same for every stage, and `fill` draws the
 * rest from the stage it is given.
 */
import { ResPath } from '../../../../core/resPath';
import { lang } from '../../../../framework/utils/lang';
import { activityView } from '../../../common/activities/activityView';
import { fillList } from '../../../common/activities/rewardIcons';
import { dialog } from '../../../framework/dialog';
import { monsterHead } from '../../../framework/icons/heroIcon';
import { showItem } from '../../../framework/icons/itemIcon';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { setTextScale } from '../../../framework/utils/styling';
import type { Title26Stage } from './title26Info';

const NAME_WIDTH = 630;

/** One stage of the ladder. Its button calls back with the stage, and the dialog stays open. */
export class Title26StageDlg extends dialog(activityView('Title26StageDlg')) {
  override initLogic() {
    const { m_bg, m_title1, m_title2, m_button, m_close } = this.ui;
    m_bg.url = `${ResPath.CommonUIPath}hd_tssw_tc.jpg`;
    m_title1.text = lang('enemytroop');
    m_title2.text = lang('firstreward');
    m_button.title = lang('atkfight_1');
    this.click(m_close, () => this.onHideSelf());
  }

  override fill([stage]: readonly [stage: Title26Stage]) {
    const { m_name, m_power, m_enemys, m_rewards, m_button } = this.ui;
    // Empty places in the line-up go first, because the sum and the icons below read fields of
    // each monster.
    const monsters = stage.getEnemyInfo().monsters.filter(monster => !!monster);
    m_name.text = stage.name;
    setTextScale(m_name, NAME_WIDTH);
    // Rounded down once, after the sum: 10.6 and 20.6 show as 31, not 30.
    m_power.m_num.text = String(Math.floor(monsters.reduce((sum, { fightPower }) => sum + fightPower, 0)));
    fillList(m_enemys, monsters, (icon, { modelId, level }) => monsterHead(icon, modelId, level, true));
    fillList(m_rewards, stage.rewards, (icon, { itemModelId, num }) => {
      showItem(icon, itemModelId, num);
      // The rewards have no state of their own here; a passed stage marks them all as claimed.
      itemUIMask(icon, stage.isPass ? Overlay.claimed : Overlay.none);
    });
    // The handler holds the stage of this fill. Without a callback the press does nothing.
    this.click(m_button, () => this.callback?.(stage as never));
  }
}
