/*
 * Shows how far a score is from its next reward and lets the box claim or preview it. Score,
 * claimed ids and the claim itself come through the `Score` source, which is asked anew each time,
 * so nothing is cached here. A change in the source shows only when setBoxInfos is called again.
 */
import { ResPath } from '../../../../core/resPath';
import type { ScoreReward } from '../../../../data/config/holyLand/jiTanCostProtoManager';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import { split } from '../../../../framework/utils/text';
import { openDialog } from '../../../framework/openDialog';
import { SetProcessRect } from '../../../framework/utils/styling';
import type { ViewOf } from './drawButtons';

type ScoreView = Pick<
  ViewOf<'DragonSummon'>,
  'm_progressBar' | 'm_barTxt' | 'm_tianshenIcon' | 'm_guang' | 'm_scoreName'
>;

/** The score of a family of draws, and its rewards by rising threshold. */
export interface Score {
  /**
   * Has to be sorted by rising threshold, because the target is found by position and not by
   * comparing scores.
   */
  rewards: readonly ScoreReward[];
  score(): number;
  claimed(): readonly number[];
  claim(rewardId: number): void;
}

/** The way to the next reward of a score, and its box. */
export class ScoreBox {
  constructor(
    private readonly view: ScoreView,
    private readonly source: Score,
  ) {
    view.m_scoreName.text = lang('summonScore');
  }

  /** The first that isn't claimed, else the last. */
  get target(): ScoreReward | undefined {
    const { rewards } = this.source;
    // With thresholds 100, 200 and 300 and the first claimed, the target is 200; with all three
    // claimed it stays at 300. It is undefined only when there are no rewards.
    return rewards.find(reward => !this.isClaimed(reward)) ?? rewards.at(-1);
  }

  setBoxInfos(): void {
    const { target, view } = this;
    if (!target) return;
    // A score below zero is shown as 0. isDue compares the score as the source gives it.
    const score = Math.max(this.source.score(), 0);
    SetProcessRect(view.m_progressBar, score, target.q_score);
    view.m_barTxt.html = `${warpColorStr(GlobalConst.DEEP_GREEN, score)}/${target.q_score}`;
    view.m_tianshenIcon.url = this.pictureOf(target);
    view.m_guang.visible = this.isDue(target);
  }

  /**
   * Without an argument the target is worked out at the time of the call, so a press after a claim
   * acts on the next reward. A reward that isn't due, be it claimed or not yet reached, is only
   * previewed.
   */
  onBox(reward = this.target): void {
    if (!reward) return;
    if (!this.isDue(reward)) {
      preBox(reward);
      return;
    }
    this.source.claim(reward.q_id);
  }

  /**
   * Reaching the threshold exactly is enough: a score of 200 makes the reward at 200 due.
   */
  isDue(reward: ScoreReward): boolean {
    return !this.isClaimed(reward) && this.source.score() >= reward.q_score;
  }

  pictureOf(reward: ScoreReward): string {
    return `${ResPath.commUrl}${this.isClaimed(reward) ? 'rewardBox2' : 'rewardBox1'}.png`;
  }

  private isClaimed(reward: ScoreReward): boolean {
    return this.source.claimed().includes(reward.q_id);
  }
}

function preBox({ q_award }: ScoreReward): void {
  // Empty pieces are dropped, so a closing semicolon adds no blank entry: `a;b;` gives two.
  openDialog(DialogWindowType.GetRewards, [split(q_award, ';').filter(Boolean)], {
    others: { type: 1, title: lang('264') },
    lucency: true,
    showGetWays: false,
  });
}
