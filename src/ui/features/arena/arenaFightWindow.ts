/*
 * Shows the opponents a player can challenge, beside his own place, fighting power and remaining
 * attempts. Displaying the window asks for opponents, and notices about opponents, attempts, own
 * rank or the pause between fights lead to one refresh() that rewrites everything from the shared
 * data. Taps go to the arena data or the attempt counter, which hold the state; the window keeps
 * none of its own.
 */
import { CutName } from '../../../core/playerName';
import { whenTold } from '../../../core/whenTold';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { ArenaSeasonDataNode, Refresh } from '../../../data/nodes/arenas/arenaSeasonDataNode';
import { TroopIndex } from '../../../data/troops/troopIndex';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { type ArenaRankEntryInfo, ResArenaEnterCntMsg } from '../../../protocol/arena';
import { drawPlayerHead } from '../../common/players/roleHead';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import { PageArenaCopy } from '../../packages/PageArenaCopy';
import { setFightPower } from './hall/hallMode';
import { type ArenaView, attemptsText, FROM_ARENA } from './panelParts';

const View = layout(PageArenaCopy, 'FightWindow', {
  frame: 'm_n0',
  own: 'm_own',
  power: 'm_power',
  opponents: 'm_list',
  attempts: 'm_fightCnt',
  buy: 'm_add',
  skip: 'm_skip',
  others: 'm_refresh',
});

const arena = () => services.data.arenaSeasonNode;

/** Whom the player may challenge in the arena. */
export class ArenaFightWindow extends dialog(View) {
  override initLogic() {
    const { opponents, attempts, buy, skip, others } = this.ui;
    const { data } = services;
    this.title = lang('arenaOpponents');
    skip.m_title.text = lang('107030');
    others.title = lang('106992');
    // The index is in range because refresh() sets the number of rows from the same list.
    opponents.itemRenderer = (index, row) => this.drawOpponent(row, arena().RankInfos[index]);
    this.click(buy, () => data.arenaEnterCntData.buyChallenge());
    this.click(skip, () => arena().ReqBreakFightFlg(CopyTypeName.copyAthletics));
    this.click(others, () => arena().ReqGetChallengeRank(Refresh.byPlayer));
    this.hideUntilTold(ResArenaEnterCntMsg, attempts);
    this.listen(arena().updateNotify, this.refresh);
    this.listen(data.onChangeArenaEnterCnt, this.refresh);
    this.listen(data.onChangeMyRank, this.refresh);
    // The pause is written on the challenge buttons, so its notice has to redraw the rows, too.
    this.listen(ArenaSeasonDataNode.FRESH_ARENA_FIGHT_CD, this.refresh);
  }

  override onDisplay() {
    // Asks without Refresh.byPlayer, which marks a request the player made with the button for
    // other opponents.
    arena().ReqGetChallengeRank();
  }

  override refresh() {
    const { own, power, opponents, attempts, skip } = this.ui;
    const { MyArenaRank, WarTeamData } = services.data;
    // Without data the line stays empty. With data but rank 0 the words for having no place stand
    // in for the number, while the points are still shown.
    own.text = MyArenaRank
      ? lang('arenaOwnPlace', MyArenaRank.myRank || lang('nomingci'), MyArenaRank.myPoints)
      : '';
    // A troop may consist of empty places. If nobody stands in the attack troop, the power of the
    // defence troop is shown instead.
    const hasAttack = WarTeamData.getWarTeam(TroopIndex.arenaAttack).some(Boolean);
    setFightPower([hasAttack ? TroopIndex.arenaAttack : TroopIndex.arenaDefence], power);
    attempts.text = attemptsText();
    skip.m_switch.selectedIndex = arena().skipSwitch(CopyTypeName.copyAthletics);
    // Set last and on each refresh, since the rows show the pause as well as the opponents.
    opponents.numItems = arena().RankInfos.length;
  }

  private drawOpponent(row: ArenaView<'Opponent'>, entry: ArenaRankEntryInfo): void {
    const { name } = entry.playerInfo;
    // A running pause takes the place of the button's word: 7 is shown as "7", 0 as the word for a
    // challenge.
    const pause = arena().fightCDTime;
    row.m_rank.text = String(entry.rank);
    drawPlayerHead(row.m_head, entry.playerInfo);
    row.m_name.text = CutName(name);
    row.m_points.text = `${lang('107028')} ${entry.points}`;
    row.m_power.m_Power.text = String(entry.teamFightPower);
    row.m_challenge.title = pause > 0 ? String(pause) : lang('arenaChallenge');
    this.click(row.m_head, () => CheckPlayer(entry.roleId, FROM_ARENA, { record: entry }));
    // The number of attempts may not be known yet at the tap, so the choice between fighting and
    // buying waits for it and reads the count afterwards.
    this.click(row.m_challenge, () =>
      whenTold(ResArenaEnterCntMsg, () => {
        const counts = services.data.arenaEnterCntData;
        if (counts.attemptsLeft > 0) arena().ReqArenaChallenge(entry);
        else counts.buyChallenge();
      }),
    );
  }
}
