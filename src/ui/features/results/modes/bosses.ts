/*
 * Fills the result window after fights against bosses, where the damage done mostly matters more
 * than the kill. A shared base method ends the fight with the effect of victory unless the player
 * left it. The classes then show the damage in their own way: as progress within a band, towards
 * the next threshold, as plain text, or as a share of a total. A part whose figures are lacking is
 * omitted, so that no empty bar is left.
 */
import { ResPath } from '../../../../core/resPath';
import { CopyAllProtoManager } from '../../../../data/config/copyAllProtoManager';
import { CopyTypeName } from '../../../../data/config/copyTypeName';
import { lang } from '../../../../framework/utils/lang';
import { playNumberAnimation } from '../../../framework/utils/numberEffects';
import { SetProcessRect } from '../../../framework/utils/styling';
import { EffectType, Header, Page } from '../resultView';
import { WarResultCmd } from '../warResultCmd';

const Key = { damage: '2', rank: '9', total: '10' } as const;
const BAR_WIDTH = 460;
const COUNT_TIME = 800;

/** Against these bosses the damage counts: only he who leaves has lost. */
abstract class DamageResult extends WarResultCmd {
  /**
   * Whether the boss fell is not looked at here: only leaving brings the effect of defeat. Callers
   * that care about the kill pass a header of their own.
   */
  protected finishOn(page: number | undefined, header: number = Header.finish) {
    this.choose({ header, page, effectType: this.isClickLeave ? EffectType.defeat : EffectType.victory });
  }
}

export class WarResult_ACTIVITY_BOSS extends DamageResult {
  override changeUIType() {
    super.changeUIType();
    this.finishOn(Page.activityBoss);
    const { injury, rangeParam: bands } = this.others;
    if (injury === undefined || !bands?.length) {
      this.omitted.add('bands');
      return;
    }
    // The lower bound belongs to a band, the upper one doesn't. With bands 0 to 100 and 100 to
    // 500, an injury of 100 lies in the second. One of 500 lies in none, and the last band is
    // taken.
    const found = bands.findIndex(({ min, max }) => min <= injury && injury < max);
    const index = found < 0 ? bands.length - 1 : found;
    // The bar starts where the band before ended, or at 0 for the first. An injury of 300 in the
    // band up to 500 reads 300/500 and fills 200 of 400.
    const [lower, upper] = [bands[index - 1]?.max ?? 0, bands[index].max];
    const { m_label, m_value, m_bar } = this.ui.bands;
    m_label.text = lang('jszsh');
    m_value.text = `${injury}/${upper}`;
    SetProcessRect(m_bar, injury - lower, upper - lower);
  }
}

export class WarResult_GUILD_BOSS extends DamageResult {
  override changeUIType() {
    super.changeUIType();
    this.finishOn(Page.guildBoss);
    const damage = this.getDynamiInfosByKey(Key.damage);
    // `toSorted` makes a new array, so the order of the table's own rows is not touched. The
    // search below takes the first threshold above the damage and so relies on thresholds that
    // rise with `q_id`.
    const rows =
      CopyAllProtoManager.Instance.getGuildBossRewardsByCopyType(this.shown.copyType)?.toSorted(
        (a, b) => a.q_id - b.q_id,
      ) ?? [];
    const next = rows.findIndex(({ q_boss_hurted }) => q_boss_hurted > damage);
    // Once no threshold is left above the damage, `next` is -1 and `at(-1)` gives the last row;
    // only an empty list gives undefined. With thresholds 100, 200 and 300, a damage of 250 shows
    // 250/300 and 2 boxes, and one of 300 shows a full bar and 3 boxes.
    const row = rows.at(next);
    if (!row) {
      this.omitted.add('thresholds');
      return;
    }
    const { m_label, m_value, m_bar, m_treasure, m_boxes } = this.ui.thresholds;
    m_label.text = lang('jszsh');
    m_bar.width = BAR_WIDTH * Math.min(damage / (row.q_boss_hurted || 1), 1);
    m_value.text = `${damage}/${row.q_boss_hurted}`;
    m_treasure.url = ResPath.getGoodsIcon(row.q_reward_icon);
    m_boxes.text = String(next < 0 ? rows.length : next);
  }
}

export class WarResult_GUILD_BOSS_CROSS extends DamageResult {
  override changeUIType() {
    super.changeUIType();
    this.finishOn(Page.seasonBoss);
    const { m_label, m_damage } = this.ui.gBoss;
    const ranked = this.rankedDamage;
    m_label.text = lang('zm118');
    m_damage.text = ranked ? String(ranked.dmg) : this.getStringDynamiInfosByKey(Key.damage);
    // What another has won with it is his.
    if (ranked) this.rewards = [];
  }
}

export class WarResult_WORLD_GUILD extends DamageResult {
  override initLogic() {
    super.initLogic();
    this.ui.worldBoss.m_descTxt.text = lang('jsyjfs');
  }

  override changeUIType() {
    super.changeUIType();
    const zone = this.resultData.zoneModelId;
    const isWorldBoss = zone === CopyTypeName.copyWorldBoss;
    // A win outside the guild's zone names no page, while a loss or a win in the guild's zone
    // takes the page of rewards. The world boss has its own page in either case.
    const isPlain = this.isVin && zone !== CopyTypeName.copyGuild;
    const page = isPlain ? undefined : this.pageOfRewards;
    const headerOfLoss = this.isClickLeave ? Header.defeat : Header.finish;
    // What a boss has taken counts, also when it still stands.
    this.finishOn(isWorldBoss ? Page.worldBoss : page, this.isVin ? Header.victory : headerOfLoss);
    if (isWorldBoss) this.showDamage();
  }

  private showDamage() {
    const { m_damageLabel, m_damage, m_share, m_rankLabel, m_rank } = this.ui.worldBoss;
    const total = this.getDynamiInfosByKey(Key.total);
    // The damage is held between 0 and the total, so the share can't pass 100%: 250 of 1000 gives
    // 25%. A total of 0 gives 0% without a division.
    const damage = Math.max(Math.min(this.getDynamiInfosByKey(Key.damage), total), 0);
    playNumberAnimation(0, damage, m_damage, COUNT_TIME);
    m_damageLabel.text = lang('jszsh');
    m_share.text = `${lang('jsshbfb')} ${total ? Math.round((damage / total) * 100) : 0}%`;
    m_rankLabel.text = lang('jswdpm');
    m_rank.text = String(this.getDynamiInfosByKey(Key.rank));
  }
}

/** A devil that still stands is no defeat as long as the fight has earned something. */
export class WarResult_DEVIL extends DamageResult {
  override changeUIType() {
    super.changeUIType();
    if (!this.isVin && !this.isClickLeave && this.rewards.length) this.finishOn(this.pageOfRewards);
    // A loss ends here, and so does a win with rewards. Only a win without rewards goes on to the
    // bare page with its line of text.
    if (!this.isVin || this.rewards.length) return;
    // What a fallen devil leaves is not in the end panel.
    this.choose({ page: Page.bare });
    this.ui.desc.text = lang('resultDevilFallen');
  }
}
