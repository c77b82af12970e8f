/*
 * Shows the enemy troop of one level with the wounds it still has, its power and the reward for
 * passing, and lets the player ask for the fight. `initLogic` sets the fixed texts, the renderer
 * and the click, and `fill` puts in what belongs to the level given as the window's argument. That
 * same argument is later compared with the node's current level, so that the window closes when
 * the tower has moved on.
 */
import { CutName } from '../../../core/playerName';
import { tutorial } from '../../../core/tutorial';
import { q_starzone } from '../../../data/config/stars/twelveStarProtoManger';
import type { mStarEnemyGodsBean } from '../../../data/nodes/stars/starLevels';
import { getSpecialStar } from '../../../data/text/godStars';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray } from '../../../framework/utils/text';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { RewardListRollCtrl } from '../../framework/widgets/rewardListRollCtrl';
import { PageTwelveStars } from '../../packages/PageTwelveStars';
import { drawEnemy, drawNobody, drawWounds, starPicture } from './parts';

const View = layout(PageTwelveStars, 'StarsInfoCom', {
  frame: 'm_frame',
  scene: 'm_texture',
  about: 'm_desp',
  enemyTitle: 'm_n16',
  enemyName: 'm_enemyName',
  power: 'm_power',
  gods: 'm_gods',
  rewardTitle: 'm_n17',
  rewards: 'm_rewards',
  start: 'm_start_bt',
});

const GUIDE_START = 100011;
/**
 * As many empty places are drawn while nothing is known of the enemy's gods.
 */
const PLACES = 5;

/** A level: what is left of its enemy, and its reward. From here the player goes to fight. */
export class StarsInfoDialog extends dialog(View) {
  private readonly node = services.data.TwelveStarsNode;

  override initLogic() {
    const { ui } = this;
    ui.enemyTitle.text = lang('enemytroop');
    ui.rewardTitle.text = lang('passreward');
    ui.about.text = lang(204);
    ui.scene.url = starPicture('shier_tu3.jpg');
    ui.start.title = lang('atkfight_1');
    ui.gods.scrollPane.touch = false;
    // An entry may be undefined and then stands for an empty place, so the renderer has to test
    // for it before it reads anything of the god.
    ui.gods.rows<mStarEnemyGodsBean | undefined>((god, icon) => {
      if (!god) return drawNobody(icon);
      drawEnemy(icon, god, getSpecialStar(god.godMId, god.star));
      drawWounds(icon, god);
    });
    this.click(ui.start, () => {
      this.node.ReqJoinStarSgl();
      tutorial.guide?.triggerGuideByCodeModel(GUIDE_START);
    });
    // "Fight" leads to the current level, and that begins anew each day.
    this.closeWhenGone(services.data.onTwelveStarsChange);
  }

  /**
   * `args` is the level the window was opened for. A window for 8104 is out of date when `mLevel`
   * becomes 8105 after a victory, and also when a new day sets it back to 8101.
   */
  override hasGone() {
    return this.node.mLevel !== this.args;
  }

  /**
   * The controller is one shared instance, so the list of this window is taken out of it when the
   * window goes.
   */
  override onRemove() {
    RewardListRollCtrl.Inst.remove(this.ui.rewards);
  }

  /**
   * A level without a table row leaves title and rewards as they were. An enemy that isn't known
   * yet gives an empty name, a power of 0 and empty places.
   */
  override fill(level: number) {
    const { ui, node } = this;
    const row = q_starzone.find(level);
    const enemy = node.getStarInfo(level)?.enemy;
    if (row) {
      const rewards = node.getReward(row.q_reward, row.q_reward_gold).map(GetNumArray);
      this.title = row.q_name;
      rollRewards(ui.rewards, rewards);
    }
    ui.enemyName.text = CutName(enemy?.roleName ?? '');
    ui.power.m_Power.text = String(enemy?.fightPower ?? 0);
    // `Array.from` yields five real entries of undefined, not holes, so the renderer gets one
    // undefined for each place.
    ui.gods.items = enemy?.gods ?? Array.from({ length: PLACES });
  }
}
