/*
 * Lists the rounds of a battle record, with both troops and the outcome for each. `fill` hands the
 * rounds to the list, which calls `draw` row by row; the record itself supplies what a round
 * doesn't tell, such as the attacker and the kind of defender. A tap on a row's button passes that
 * round on for replay.
 */
import { DefenderType } from '../../../../data/nodes/battleRoyale/fightRecord';
import { RoleInfo } from '../../../../data/nodes/society/roleInfo';
import { lang } from '../../../../framework/utils/lang';
import type { BRFightRoundBean, BRRecordBean } from '../../../../protocol/battleRoyale';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { PageBattleRoyale } from '../../../packages/PageBattleRoyale';
import { BattleRoyaleUtils } from '../battleRoyaleUtils';
import { royaleData } from '../map/mapUtils';
import type { ViewOf } from '../map/views';
import { powerOf, shortName, showMonsters, showTeamHead, showToldTeam } from '../playerCards';
import { BattleRoyaleRecordInfo } from './recordInfo';

const View = layout(PageBattleRoyale, 'BattleRoyaleFightDetailDlg', {
  frame: 'm_bgCom',
  rounds: 'm_details',
  nobody: 'm_nobody',
});

const ATTACKER_WON = 1;

/** The fights of one record, troop against troop. Each can be replayed. */
export class BattleRoyaleFightDetailDlg extends dialog(View) {
  override initLogic() {
    this.title = lang('royaleDetails');
    this.ui.nobody.text = lang('royaleNoFight');
    // `this.args` is read when a row is drawn, so rows go with the record shown at that time.
    this.ui.rounds.rows<BRFightRoundBean>((round, row) => this.draw(this.args, round, row));
  }

  override fill({ fightRounds }: BRRecordBean) {
    this.ui.nobody.visible = !fightRounds.length;
    this.ui.rounds.items = fightRounds;
  }

  private draw(
    record: BRRecordBean,
    round: BRFightRoundBean,
    { m_attacker, m_defender, m_video }: ViewOf<'FightRow'>,
  ) {
    const { defenderType: type, defenderMId } = record;
    const attacker = new RoleInfo(record.afacade);
    // A round may name its own defender. If it doesn't, the record's defender stands in.
    const defender = new RoleInfo(round.ofacade[0] ?? record.dfacade[0]);
    const [won, lost] = [lang('royaleWon'), lang('royaleLost')];
    // `winflg` is seen from the attacker's side: 1 gives him "won" and the defender "lost", and
    // any other value the reverse.
    const [ofAttacker, ofDefender] = round.winflg === ATTACKER_WON ? [won, lost] : [lost, won];
    showToldTeam(m_attacker, shortName(attacker), round.aSimpleShow[0], ofAttacker);
    if (type === DefenderType.player)
      showToldTeam(m_defender, shortName(defender), round.dSimpleShow[0], ofDefender);
    else {
      // Monsters aren't part of the round. They are looked up by the defender's id together with
      // the kind of place, and their power is summed up from them.
      const monsters = BattleRoyaleUtils.getMonsters(
        defenderMId,
        new BattleRoyaleRecordInfo(record).pointType,
      );
      showTeamHead(m_defender, lang('205053'), powerOf(monsters), ofDefender);
      showMonsters(m_defender.m_gods, monsters);
    }
    const fight = {
      video: round.videoId,
      attacker: { role: attacker, result: round.winflg },
      defender: { type, role: defender },
    };
    m_video.title = lang('royaleReplay');
    this.click(m_video, () => royaleData().fightRecordHandler.playVideo(undefined, fight, record));
  }
}
