/*
 * Shows how far the damage to a boss has come between two reward thresholds. `handlerGuildBoss`
 * and `handlerActivityBOSS` bring up the display, the two process methods redraw it from the total
 * damage, and `hide` resets it. Both kinds of boss share `drawTier` and the text of the progress.
 * For a guild's boss the buffs are worked out too and kept for the dialog behind the buff icon.
 */
import { ResPath } from '../../../core/resPath';
import { CopyAllProtoManager } from '../../../data/config/copyAllProtoManager';
import { q_guild_zone } from '../../../data/config/zoneTables';
import type { DamageRange } from '../../../fight/ports';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { GetNumArray } from '../../../framework/utils/text';
import type { Loader } from '../../../platform/kit/loader';
import { onTap } from '../../framework/buttonEffects';
import { openDialog } from '../../framework/openDialog';
import { SetProcessRect } from '../../framework/utils/styling';
import type { FightView } from './fightView';
import type { GuildBossBuff } from './guildBossBuffDialog';

const zones = CopyAllProtoManager.Instance;

/** How far the damage to a guild's or an activity's boss has come towards the next reward. */
export class BossProgress {
  m_guildBossBuffCount = 0;
  private buffs: GuildBossBuff[] = [];

  constructor(private readonly view: FightView) {
    // The list is read at the tap, so the dialog gets the one last worked out.
    onTap(view.m_buffIcon, () =>
      openDialog(DialogWindowType.GuildBossBuffDialog, [this.buffs], { isModal: true }),
    );
    this.hide();
  }

  hide(): void {
    const { view } = this;
    view.m_progress.visible = view.m_guildProgress.visible = false;
    for (const bar of [view.m_jindu1, view.m_jindu1_act]) SetProcessRect(bar, 0, 1);
    view.m_jinduTxt.text = view.m_rewardBoxCount.text = view.m_buffCount.text = '';
    this.m_guildBossBuffCount = 0;
    this.buffs = [];
  }

  handlerGuildBoss(): void {
    this.view.m_progress.visible = this.view.m_guildProgress.visible = true;
  }

  /** The fight tells the first reward's threshold a second later. */
  handlerActivityBOSS(): void {
    // Has to come first, because it also hides the progress that the next line shows.
    this.hide();
    this.view.m_progress.visible = true;
    this.view.m_jinduTxt.text = '0';
  }

  /** Damage that meets a threshold exactly has earned that buff, and shows that reward's bar full. */
  handlerProcess(guildZoneId: number, damage: number, zoneModelId: number): void {
    const { view } = this;
    if (!view.isOnStage) return;
    const rewards = zones.getGuildBossRewardsByCopyType(guildZoneId);
    if (rewards?.length) {
      const thresholds = rewards.map(reward => reward.q_boss_hurted);
      const { passed, tier } = this.drawTier(view.m_jindu1, thresholds, damage);
      view.m_rewardBox.url = ResPath.getGoodsIcon(rewards[tier].q_reward_icon);
      view.m_rewardBoxCount.text = String(passed);
    }
    const buffs = zones.getGuildBossBuffsByCopyType(guildZoneId);
    if (!buffs) return;
    // Rows must stand in ascending order, as the first one above the damage ends the count. With
    // thresholds 100 and 300, damage 300 finds none and earns both, whereas `drawTier` still
    // counts one as passed.
    const next = buffs.findIndex(buff => buff.q_boss_hurted > damage);
    const count = (this.m_guildBossBuffCount = next < 0 ? buffs.length : next);
    const icon = q_guild_zone.find(zoneModelId)?.q_buff_icon ?? '';
    view.m_buffCount.text = count ? String(count) : '';
    view.m_buffIcon.url = icon && ResPath.getMainIcon(icon);
    const skillsOf = (rows: typeof buffs) => rows.flatMap(row => GetNumArray(row.q_buff));
    const earned = skillsOf(buffs.slice(0, count));
    // Lists each skill once, with the number of earned rows' entries that name it. If the rows
    // hold 5 and then 5 and 6, and only the first is earned, 5 gets 1 and 6 gets 0.
    this.buffs = [...new Set(skillsOf(buffs))].map(id => [id, earned.filter(one => one === id).length, icon]);
  }

  setActivityBOSSProcess(ranges: readonly DamageRange[], damage: number): void {
    const thresholds = ranges.map(range => range.max);
    if (this.view.isOnStage && ranges.length) this.drawTier(this.view.m_jindu1_act, thresholds, damage);
  }

  /** Beyond the last threshold the last tier stays. */
  private drawTier(bar: Loader, thresholds: readonly number[], damage: number) {
    // Needs ascending thresholds and at least one of them, which both callers check. For 100 and
    // 300, damage 150 gives tier 1 and a bar of 50 out of 200; damage 350 finds no next one, so 2
    // are passed and the tier stays 1.
    const next = thresholds.findIndex(threshold => threshold >= damage);
    const passed = next < 0 ? thresholds.length : next;
    const tier = Math.min(passed, thresholds.length - 1);
    // The first tier has no threshold before it and starts at 0.
    const from = thresholds[tier - 1] ?? 0;
    SetProcessRect(bar, damage - from, thresholds[tier] - from);
    this.view.m_jinduTxt.text = `${damage}/${thresholds[tier]}`;
    return { passed, tier };
  }
}
