/*
 * Shows how the match ended for the player, as a fixed sequence: the crystal bar drains, the
 * effect and sound of victory or defeat play, the statistics count up, the score is stamped, and
 * last the description and the button fade in. Each step starts the next through a callback. The
 * values are gathered in fill before the sequence begins, and stop breaks it off at whatever step
 * it has reached, both for a new fill and on removal.
 */
import { playSound } from '../../../../core/soundType';
import { D3Util } from '../../../../d3/core/d3Util';
import { UI3DScene } from '../../../../d3/ui/ui3DScene';
import { PlayInfo, transferFrom } from '../../../../data/config/battleRoyale/rules';
import { GameUtils } from '../../../../framework/utils/gameUtils';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import { clock } from '../../../../platform/clock';
import { stopTweens } from '../../../../platform/tween';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { SetProcessRect } from '../../../framework/utils/styling';
import { NumberValueTween } from '../../../framework/widgets/valueTweens';
import { PageBattleRoyale } from '../../../packages/PageBattleRoyale';
import { purpleIcon } from '../campItem';
import { BattleRoyaleGuideMgr } from '../guide/guideMgr';
import { royaleData } from '../map/mapUtils';
import { backToLobby, fadeIn, ResultDataAnim, setScore, stampScore } from './situationLines';

const View = layout(PageBattleRoyale, 'BattleRoyaleResultDlg', {
  lines: 'm_items',
  ranks: 'm_rank',
  hasRanks: 'm_c1',
  desc: 'm_desc',
  score: 'm_score',
  bar: 'm_process',
  topBox: 'm_topBox',
  effectPlace: 'm_topEffectBg',
  sure: 'm_sureButton',
});

const Time = { drain: 500, beforeCount: 800 };
const Effect = { x: 262, y: 480, yWithRanks: 510 };

/** The player has won, or is out: his crystal drains, and his statistics and his grade appear. */
export class BattleRoyaleResultDlg extends dialog(View) {
  override readonly renewal = 'goesOn';
  private readonly drain = new NumberValueTween();
  private lines!: ResultDataAnim;
  private topscene!: UI3DScene;
  private isWin = false;

  override initLogic() {
    const { lines, sure, ranks, effectPlace } = this.ui;
    this.lines = new ResultDataAnim(lines);
    this.topscene = new UI3DScene(effectPlace);
    this.drain.setDuration(Time.drain);
    ranks.m_personalText.text = lang('jswdpm');
    ranks.m_guildText.text = lang('zm112');
    sure.title = lang('sure');
    this.click(sure, () => this.goBack());
  }

  override goBack() {
    // A winner goes back to the lobby; one who is out stays on the map unless the season is before
    // its play.
    if (this.isWin || royaleData().season.isBeforePlay) backToLobby();
    else this.onHideSelf();
  }

  override onDisplay() {
    BattleRoyaleGuideMgr.Instance.removeGuide();
  }

  override fill([myRank, guildRank]: readonly [personal: number, guild: number]) {
    const { hasRanks, ranks, score, desc, sure } = this.ui;
    const castle = royaleData().myCastle.data;
    // Takes the entries out and empties the list, so the notice of being out is used once; a later
    // fill finds none.
    const [fall] = royaleData().m_outFlg.splice(0);
    // The time told with the notice is preferred. Without it the time runs from the start of play
    // until now, in milliseconds divided by 1000: a difference of 90000 gives 90.
    const lasted = fall?.playInfo.beans.find(({ key }) => key === PlayInfo.seconds)?.value;
    const values: Record<number, number | bigint> = {
      [PlayInfo.mined]: castle.resFromMine,
      [PlayInfo.plundered]: castle.resFromPlunder,
      [PlayInfo.seconds]: lasted ?? (GameUtils.ServerTime - Number(castle.beginPlayTime)) / 1000,
      [PlayInfo.kills]: castle.killCnt,
      [PlayInfo.eliminations]: castle.eliminateCnt,
    };
    // Ends a sequence that may still be running before its values and views are set anew.
    this.stop();
    // First place in either ranking, personal or guild, counts as a win.
    this.isWin = myRank === 1 || guildRank === 1;
    // Both remain hidden until the end of the sequence, so the dialog can't be confirmed with its
    // button halfway through.
    desc.visible = sure.visible = false;
    // Page 1 shows the ranks if at least one of the two is above 0. The effect is placed by this
    // page later on, so it is chosen here.
    hasRanks.selectedIndex = Number(myRank > 0 || guildRank > 0);
    ranks.m_personalRank.text = String(myRank);
    ranks.m_guildRank.text = String(guildRank);
    setScore(score, castle.gamePlayScore);
    this.lines.setDatas(key => Number(values[key]), 0);
    this.drainCrystal(() => {
      this.playEffect();
      // The pause is registered on the dialog, so stop can cancel it before the lines begin.
      this.later(Time.beforeCount, () =>
        this.lines.action(() => stampScore(score, () => fadeIn(desc, sure))),
      );
    });
  }

  override onRemove() {
    this.stop();
  }

  private stop() {
    clock.clearAll(this);
    this.drain.stop();
    this.lines.clear();
    stopTweens(this.ui.desc);
    stopTweens(this.ui.sure);
    this.topscene.clearEffect();
  }

  /** Without a row for the castle's area the step is left out. */
  private drainCrystal(onEnd: () => void) {
    const { bar } = this.ui;
    // A missing row and a full value of 0 are treated alike: the bar is hidden and the next step
    // starts immediately.
    const full = transferFrom(royaleData().myCastle.pos)?.q_progress_bar;
    bar.visible = !!full;
    if (!full) {
      onEnd();
      return;
    }
    bar.m_icon.url = purpleIcon;
    // Drains from a third of the full value, rounded up, to nothing: with 100 the bar starts at
    // 34/100 and ends at 0/100.
    this.drain.setValue(Math.ceil(full / 3), 0);
    this.drain.action(value => {
      // The tween passes through fractions; text and bar use the same rounded-down number and so
      // agree.
      bar.m_num.html = `${warpColorStr(GlobalConst.DEEP_GREEN, Math.floor(value))}/${full}`;
      SetProcessRect(bar.m_fg, Math.floor(value), full);
    }, onEnd);
  }

  private playEffect() {
    const { isWin, topscene } = this;
    const { desc, effectPlace, topBox, hasRanks } = this.ui;
    const name = isWin ? D3Util.getUIEffectVictory() : D3Util.getUIEffectFail();
    // The box's own offset is taken off, so the effect keeps its height when the box moves: with
    // ranks and a box at y 100 it is 510 - 100 = 410.
    const at = { x: Effect.x, y: (hasRanks.selectedIndex ? Effect.yWithRanks : Effect.y) - topBox.y };
    desc.text = lang(isWin ? '205021' : '205022');
    playSound(isWin ? 'victory' : 'defeat', true);
    topscene.loadEffectAtSprite(name, effectPlace, at);
  }
}
