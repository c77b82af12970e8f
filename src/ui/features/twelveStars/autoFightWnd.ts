/*
 * Lists the fights of an automatic run, one row for each level, with both sides, their health and
 * the outcome, and the rewards beside them. The state of the run lives in the node; the window
 * sends requests, hears messages and redraws from the node. `performDisplayDelay` hands the levels
 * to the list, whose renderer `resultRender` draws the own side, the enemy side and a stamp on
 * each. A frame loop refreshes the countdown texts between redraws.
 */
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { AchieveProtoManager } from '../../../data/config/achieveProtoManager';
import { CopyAllProtoManager } from '../../../data/config/copyAllProtoManager';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { MSG_UPDATE_FIGHT, RunState } from '../../../data/nodes/stars/starAutoFight';
import type { mStarEnemyGodsBean, StarResult } from '../../../data/nodes/stars/starLevels';
import { START_RUN } from '../../../data/nodes/stars/twelveStarsNode';
import { UNHURT } from '../../../data/troops/health';
import { TroopIndex } from '../../../data/troops/troopIndex';
import { dynamicInfo, recordIdOf } from '../../../data/zoneFights/endPanels';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { substr } from '../../../framework/utils/text';
import { secondToTimeStr } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import { stopTweens, tween } from '../../../platform/tween';
import { GodPictorialInfo } from '../../../protocol/godRecords';
import { ResStarSglPanelInfoMsg, ResSvrAutoFightStateMsg } from '../../../protocol/starCopy';
import { ResEndPanelItemsMsg } from '../../../protocol/zoneFight';
import { drawHealth, slotWidth } from '../../common/godIcons';
import { dialog } from '../../framework/dialog';
import { itemRoleHead } from '../../framework/icons/portraits';
import { type GiftReward, showReward } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageTwelveStars } from '../../packages/PageTwelveStars';
import { drawEnemy, drawGod, drawNobody, levelName, type Part } from './parts';

const View = layout(PageTwelveStars, 'AutoFightCom', {
  frame: 'm_frame',
  results: 'm_n3',
  rewards: 'm_n4',
  button: 'm_n5',
  rewardTitle: 'm_n7',
});

type ResultRow = Part<'AutoFightRow'>;
type Stamp = ResultRow['m_n1']['m_n3'];

const Slam = { scale: 5, ms: 200 } as const;
const COUNTDOWN_FRAMES = 10;
const ROWS_IN_VIEW = 2;
const NAME_LENGTH = 8;
const TROOP = TroopIndex.twelveStars;

/** Starts and stops a run of the server through the tower, and lists its fights. */
export class AutoFightWnd extends dialog(View) {
  private readonly node = services.data.TwelveStarsNode;
  /**
   * The stamps whose tween is under way, so that a redraw in the middle neither restarts nor cuts
   * it.
   */
  private readonly slamming = new Set<Stamp>();

  override initLogic() {
    const { ui, node } = this;
    const redraw = () => this.nextFrame(this.performDisplayDelay);
    this.title = lang(675);
    ui.rewardTitle.text = lang(680);
    ui.results.rows<number>((level, row) => this.resultRender(level, row));
    ui.rewards.rows<GiftReward>((reward, icon) => showReward(icon, reward));
    this.click(ui.frame.m_closeBtn, () => this.closeClick());
    // The same request starts a run and stops one; at the top level the button closes the window
    // instead.
    this.click(ui.button, () => (this.isAtTop ? this.closeClick() : node.ReqAutoFightJoin()));
    // The button does something else from now on, so it says so at once.
    this.listen(ResSvrAutoFightStateMsg, this.performDisplayDelay);
    this.listen(ResStarSglPanelInfoMsg, redraw);
    this.listen(ResEndPanelItemsMsg, redraw);
    this.listen(MSG_UPDATE_FIGHT, redraw);
  }

  override onDisplay() {
    clock.frameLoop(COUNTDOWN_FRAMES, this, this.drawCountdowns);
  }

  override fill(wish = 0) {
    // Only the first fill may begin a run; a later one with the same wish would otherwise begin it
    // again.
    if (this.isFirstFill && wish === START_RUN) this.node.beginRun();
    this.nextFrame(this.performDisplayDelay);
  }

  private get isRunning(): boolean {
    return this.node.mAutoFightState !== RunState.idle;
  }

  private get isAtTop(): boolean {
    return this.node.mLevel === this.node.q_star_zone_keys[0];
  }

  private closeClick() {
    this.onHideSelf();
    // Closing the window during a run asks the server to end it. When idle the request must stay
    // out, as it would start one.
    if (this.isRunning) this.node.ReqAutoFightJoin();
  }

  private performDisplayDelay() {
    const { results, rewards, button } = this.ui;
    results.items = this.node.mAutoFightLvs;
    rewards.items = this.node.mAutoFightReward;
    // Scrolls to the last row once there are more than two. The items must be set first, because
    // the count comes from them.
    if (results.numItems > ROWS_IN_VIEW) results.scrollPane.scrollToEnd(true);
    button.visible = !this.node.isRunBeginning;
    button.title = lang(this.isAtTop ? '111038' : this.isRunning ? 'zz105' : 675);
    button.m_color.selectedPage = this.isAtTop || this.isRunning ? 'blue' : 'gold';
  }

  private drawCountdowns() {
    const { results } = this.ui;
    const text = secondToTimeStr(this.node.autoFightCD);
    for (let index = 0; index < results.numItems; index++) {
      const row = results.rowOf(index);
      if (row) row.m_n7.text = text;
    }
  }

  private resultRender(level: number, row: ResultRow) {
    const { node } = this;
    // A level without a result gets an empty object, so the rest can draw it as one that has no
    // panel yet.
    const result = node.GetFightResult(level) ?? {};
    const panel = result.serverMsg;
    const recordId = panel && recordIdOf(panel);
    row.m_n5.text = levelName(level);
    drawOwnSide(row.m_n1, result);
    this.drawEnemySide(row.m_n2, level, result);

    row.m_n4.visible = !!panel;
    row.m_n4.name = `replay${level}`;
    this.click(row.m_n4, () => recordId && node.PlayVideoRecord(recordId, result));
    // The countdown stands in for the replay button until a panel exists, except on the level in
    // `stopFightLv`.
    row.m_n6.visible = row.m_n7.visible = !panel && level !== node.stopFightLv;
    row.m_n7.text = secondToTimeStr(node.autoFightCD);

    const win = panel && dynamicInfo(panel, 'win');
    // The flag is text: '1' stamps a win on the own side and a loss on the enemy's, '0' the
    // reverse. Without a panel both stamps stay empty.
    this.drawStamp(row.m_n1.m_n3, level, win ? win === '1' : undefined);
    this.drawStamp(row.m_n2.m_n3, level, win ? win === '0' : undefined);
  }

  private drawEnemySide(side: ResultRow['m_n2'], level: number, { enemy }: StarResult) {
    const troop = this.node.getStarInfo(level)?.enemy;
    const strongest = enemy?.player instanceof GodPictorialInfo ? enemy.player.godId : undefined;
    // The enemy's pictorial names the god whose head stands for the side. If there is no
    // pictorial, `strongest` is undefined; at most an empty slot matches that, and nobody is
    // drawn.
    const leader = troop?.gods.find(god => god?.id === strongest);
    if (leader) drawEnemy(side.m_n0, leader);
    else drawNobody(side.m_n0);
    side.m_n5.text = CutName(enemy?.name ?? '');
    side.m_n1.m_Power.text = String(troop?.fightPower ?? 0);
    side.m_n4.rows<mStarEnemyGodsBean | undefined>((god, cell, index) => {
      const { m_head } = cell;
      cell.width = slotWidth(index);
      if (!god) return drawNobody(m_head);
      drawEnemy(m_head, god);
      drawHealth(m_head, god);
    });
    side.m_n4.items = troop?.gods ?? [];
  }

  private drawStamp(stamp: Stamp, level: number, hasWon: boolean | undefined) {
    stamp.url = hasWon === undefined ? '' : `${ResPath.sysUrl}jinji_icon_${hasWon ? 'win' : 'lose'}.png`;
    if (hasWon && level === this.node.fightingLv) this.doTween(level, stamp);
    else {
      // The stamp may still be in a slam for another level, so it is brought to rest before it
      // shows this one.
      stopTweens(stamp);
      this.slamming.delete(stamp);
      stamp.setScale(1);
    }
  }

  /** Once for each level of a run. */
  private doTween(level: number, stamp: Stamp) {
    if (this.node.tween.has(level)) {
      // The slam has been played for this level: a stamp at rest gets its normal size, while one
      // still in its slam goes on undisturbed.
      if (!this.slamming.has(stamp)) stamp.setScale(1);
      return;
    }
    // Noted before the tween starts, so that a redraw within its 200 ms finds the level done.
    this.node.tween.set(level, 1);
    this.slamming.add(stamp);
    stamp.setScale(Slam.scale);
    tween(stamp, { scaleX: 1, scaleY: 1 }, Slam.ms, { complete: () => this.slamming.delete(stamp) });
  }
}

function drawOwnSide(side: ResultRow['m_n1'], { roleInfo, ability }: StarResult) {
  const { WarTeamData, AssisGodsNode, CharactorInfo } = services.data;
  const me = roleInfo ?? CharactorInfo;
  // The gods are those of the troop as it stands now, own or assisting; the fight's result
  // supplies the head and the health.
  const gods = WarTeamData.getWarTeam(TROOP).map(
    id => GodDataCtrl.Instance.getGodPicByGodId(id) ?? AssisGodsNode.getAssisGodPictorialInfo(id),
  );
  itemRoleHead(side.m_n0, me);
  side.m_n5.text = substr(CutName(me.name), NAME_LENGTH);
  side.m_n2.url = AchieveProtoManager.Instance.getIconUrl(me.guanzhiLv) ?? '';
  side.m_n1.m_Power.text = String(powerOf(gods));
  side.m_n4.rows<GodPictorialInfo | undefined>((god, cell, index) => {
    const { m_head } = cell;
    cell.width = slotWidth(index);
    if (!god) return drawNobody(m_head);
    drawGod(m_head, god);
    // Health is keyed by the id as text; a god without an entry counts as unhurt.
    drawHealth(m_head, ability?.get(String(god.godId)) ?? UNHURT);
  });
  side.m_n4.items = gods;
}

function powerOf(gods: readonly (GodPictorialInfo | undefined)[]): number {
  const { HallowsNode } = services.data;
  const hallow = HallowsNode.GetTroopHolyId(TROOP, true);
  // An empty slot adds 0 and the holy power is the starting sum: 500 with gods of 1000, none and
  // 1200 gives 2700.
  return gods.reduce(
    (sum, god) => sum + (god ? CopyAllProtoManager.Instance.getFightPower(CopyTypeName.copyStar, god) : 0),
    hallow ? HallowsNode.getHolyPower(hallow) : 0,
  );
}
