/*
 * Turns the state of the war, the guild's troops and the player's own team into flags on `war`,
 * and passes their sums to `RPData`. The period picks the branch: the points race sets the
 * numbered flags, a later period asks only whether the knockout was opened, and a rest forgets
 * what was opened. Without a zone only unread reports count.
 */
import { services } from '../../../framework/services';
import { GuildWar, GVGMatchProtoMgr } from '../../config/guildWar/gvgMatchProtoMgr';
import { type GVGMatchModel, Period } from './gvgMatchModel';

/** Works out the war's own red points, and tells those of its tabs and its entry. */
export function setWarRedPoints(war: GVGMatchModel, period: number, myTeamIsEmpty: boolean): void {
  const { RPData, gvgTeam } = services.data;
  const protos = GVGMatchProtoMgr.Instance;
  let [maySignUp, isKnockoutUnseen] = [false, false];
  // The branches set only what applies to them, so a point of an earlier period would stay lit
  // without this.
  war.redPoint_1 = war.redPoint_2 = war.redPoint_3 = war.redPoint_4 = 0;
  if (war.zoneId > 0 && period === Period.points) {
    const { teamList, displayList } = gvgTeam.getData();
    const mayAct = protos.checkPermission(war.guildJob);
    const least = protos.q_teamMin ?? 0;
    maySignUp = !war.isRegister && mayAct && teamList.length >= least;
    if (displayList.length && war.isRegister) {
      war.redPoint_3 = Number(!!war.canCheer);
      war.redPoint_1 = Number(mayAct && !war.openFightDlg && war.vita > 0);
    } else if (displayList.length) war.redPoint_2 = Number(mayAct && displayList.length >= least);
    war.redPoint_4 = Number(myTeamIsEmpty);
  } else if (war.zoneId > 0 && period > Period.points) isKnockoutUnseen = !war.openGVG_1;
  else if (war.zoneId > 0) war.openFightDlg = war.openGVG_1 = false;

  const main =
    Number(maySignUp) +
    war.redPoint_1 +
    war.redPoint_2 +
    war.redPoint_3 +
    war.redPoint_4 +
    war.redPointReport;
  // The entry carries both tabs: with nothing on the main tab and an unseen knockout the three
  // calls get 1, 0 and 1.
  RPData.clientSetRP(GuildWar.war, main + Number(isKnockoutUnseen));
  RPData.clientSetRP(GuildWar.mainTab, main, GuildWar.war);
  RPData.clientSetRP(GuildWar.knockoutTab, Number(isKnockoutUnseen), GuildWar.war);
}
