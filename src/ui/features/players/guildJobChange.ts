/*
 * Lists the three jobs with their filled and total seats, and lets an officer appoint a member or
 * dismiss him from the job he holds. The counts and his present job are read from the shared guild
 * data each time, so news about members only has to run fill again. A tap goes through the check
 * for seats, then a question, and only then the request.
 */
import { GuildJob, jobName, q_guildconfig } from '../../../data/config/guild/guildRights';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { toNumber } from '../../../framework/utils/text';
import { ReqGuildJobChangeMsg, ResGuildJobChangeMsg } from '../../../protocol/guild';
import { ifConfirmed } from '../../common/askFirst';
import { alertOK } from '../../framework/alerts';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';
import { memberNews, ownGuildMembers } from './guildMembers';

const View = layout(CommonCom, 'GuildJobChangeDialog', { frame: 'm_n0', jobs: 'm_n3' });

export interface GuildJobChangeArgs {
  roleId: bigint;
  playerName: string;
  /**
   * The job known when the dialog was opened. It serves only while the member isn't found in the
   * guild's list.
   */
  guildJob: number;
}

/**
 * Here seats is the total, not what is left: one holder of four seats is filled 1 and seats 4.
 */
interface Seats {
  job: number;
  filled: number;
  seats: number;
}

/** The jobs that are handed out here, with the guild's setting that has their seats. */
const seatSettings = [
  [GuildJob.viceLeader, 'VICE_LEADER_MAX_CNT'],
  [GuildJob.elder, 'ELDER_MAX_CNT'],
  [GuildJob.elite, 'ELITE_MAX_CNT'],
] as const;
const NO_SEAT_LEFT = 27046;

/** Gives a member of the guild a job, or takes it away. */
export class GuildJobChange extends dialog(View) {
  override readonly renewal = 'showsAnew';
  override initLogic() {
    const [title, appoint, dismiss] = langList('498');
    this.title = title;
    this.ui.jobs.rows<Seats>(({ job, filled, seats }, { m_n1: name, m_n2: count, m_n3: button }) => {
      const isHis = job === this.guildJob;
      name.text = jobName(job);
      // The colour tells whether anybody holds the job: green from the first holder on, red at 0.
      count.html = UBB2HTML(`（[color=#${filled ? '00FF00' : 'FF0000'}]${filled}[/color]/${seats}）`);
      button.title = isHis ? dismiss : appoint;
      button.m_color.selectedPage = isHis ? 'red' : 'blue';
      // A dismissal is an appointment to plain member, so both ways share one path and one
      // message.
      this.click(button, () => this._GuildJobChange(isHis ? GuildJob.member : job, filled, seats));
    });
    for (const news of memberNews) this.listen(news, () => this.fill(this.args));
    this.closeWhenGone(...memberNews);
  }

  /** Whoever has left the guild, or was expelled, can have no job there. */
  override hasGone() {
    // An empty list means that the members aren't known, not that he is missing. The player's own
    // departure empties it too, which is why the guild is tested separately.
    const members = ownGuildMembers();
    const isMissing = members.length > 0 && !members.some(({ id }) => id === this.args.roleId);
    return isMissing || !services.data.CharactorInfo.guild;
  }

  /** As the guild has it now: other officers give jobs as well. */
  private get guildJob(): number {
    const { roleId, guildJob } = this.args;
    return ownGuildMembers().find(({ id }) => id === roleId)?.guildJob ?? guildJob;
  }

  /**
   * The argument isn't needed for the counts, which come from the guild data alone.
   */
  override fill(_member: GuildJobChangeArgs) {
    const members = ownGuildMembers();
    this.ui.jobs.items = seatSettings.map(
      ([job, setting]): Seats => ({
        job,
        filled: members.filter(({ guildJob }) => guildJob === job).length,
        seats: toNumber(q_guildconfig.get(setting)?.q_value),
      }),
    );
  }

  /**
   * Seats are checked before the question is asked: with 4 of 4 filled the player gets the prompt
   * instead. A dismissal skips the check, since it takes up no seat.
   */
  private _GuildJobChange(job: number, filled: number, seats: number): void {
    const { guildJob } = this;
    const { playerName } = this.args;
    const isDismissal = job === GuildJob.member;
    if (!isDismissal && filled >= seats) {
      services.showPrompt(NO_SEAT_LEFT);
      return;
    }
    const question = isDismissal
      ? lang('497', playerName, jobName(guildJob))
      : lang('496', playerName, jobName(job));
    // Over the question he may leave the guild.
    const change = this.ifStillThis(() => this._ReqGuildJobChange(job));
    alertOK(question, ifConfirmed(change));
  }

  private _ReqGuildJobChange(newJob: number): void {
    const userId = this.args.roleId;
    // The same message also brings news of other members' jobs, so only one with this member's id
    // counts as the reply and closes the dialog.
    const isHis = (reply: ResGuildJobChangeMsg) => reply.userId === userId;
    const request = new ReqGuildJobChangeMsg({ userId, newJob });
    this.request(request, ResGuildJobChangeMsg, () => this.onHideSelf(), isHis);
  }
}
