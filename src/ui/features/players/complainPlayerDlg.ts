import { ResPath } from '../../../core/resPath';
import { cfg } from '../../../framework/cfg';
import { HTTP, type HTTPResult } from '../../../framework/http';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { serverLabel } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { mustWait } from '../../framework/utils/mustWait';
import { PageSetting } from '../../packages/PageSetting';

const View = layout(PageSetting, 'ComplainPlayerDlg', {
  frame: 'm_n0',
  picture: 'm_n7',
  server: 'm_n8',
  line: 'm_n17',
  reason1: 'm_n9',
  reason2: 'm_n10',
  reason3: 'm_n11',
  reason4: 'm_n12',
  reason5: 'm_n13',
  reason6: 'm_n14',
  cancel: 'm_n15',
  send: 'm_n16',
  placeholder: 'm_n18',
  description: 'm_n19',
});

/** Who complains about whom. */
export type Complaint = {
  packageId: string;
  sendId: string;
  sendName: string;
  playerName: string;
  serverId: number;
  playerId: string;
  targetServerId: number;
};

const Code = { accepted: 0, refused: 1 } as const;
const AROUND_THE_TAG = 12;
const MOST_SPACES = 60;
const LONGEST_DESCRIPTION = 200;

/** Reports a player to those who run the game. */
export class ComplainPlayerDlg extends dialog(View) {
  /**
   * Until when the server wants no further complaint of a player, by his id, on the frame clock. A new login doesn't shorten
   * it, and others who play on this device needn't wait.
   */
  static readonly waits = new Map<string, number>();
  /** About whom the ticks and the words are. */
  private accused = '';

  private get selects() {
    const { reason1, reason2, reason3, reason4, reason5, reason6 } = this.ui;
    return [reason1, reason2, reason3, reason4, reason5, reason6];
  }

  /** The numbers of the reasons that are ticked. */
  private get flags() {
    return this.selects.flatMap((reason, i) => (reason.m_button.selectedIndex ? [i + 1] : []));
  }

  override initLogic() {
    const { picture, cancel, send, placeholder, description } = this.ui;
    this.title = lang('641');
    picture.url = `${ResPath.commUrl}shezhi_ts_p.png`;
    this.selects.forEach((reason, i) => {
      reason.m_title.text = langList('214002')[i];
      this.click(reason, () => {
        reason.m_button.selectedIndex = 1 - reason.m_button.selectedIndex;
      });
    });
    cancel.title = lang('214004');
    send.title = lang('214005');
    this.click(cancel, () => this.onHideSelf());
    this.offers(send, () => ({ whyNot: !this.flags.length && lang('214006'), does: () => this.send() }));
    placeholder.text = lang('214003');
    description.maxLength = LONGEST_DESCRIPTION;
    description.singleLine = false;
    description.on('focus', () => {
      placeholder.visible = false;
    });
    description.on('blur', () => {
      placeholder.visible = !description.text;
    });
  }

  override fill({ targetServerId, playerName, playerId }: Complaint) {
    const { server, line, description, placeholder } = this.ui;
    if (playerId !== this.accused) description.text = '';
    this.accused = playerId;
    placeholder.visible = !description.text;
    server.m_n1.text = serverLabel(targetServerId);

    // Spaces have a width only before something else.
    const widthOf = (text: string) => {
      line.text = `${text}|`;
      return line.textWidth;
    };
    const nothing = widthOf('');
    server.x = line.x + widthOf(lang('214001').split('{0}')[0]) - nothing;
    let gap = ' ';
    while (widthOf(gap) - nothing <= server.width + AROUND_THE_TAG && gap.length < MOST_SPACES) gap += ' ';
    line.text = lang('214001', gap, playerName);
  }

  /** Sends what the dialog shows, which may be left from its last opening. */
  private send(): void {
    const { flags } = this;
    const desc = this.ui.description.text;
    if (clock.now < (ComplainPlayerDlg.waits.get(this.args.sendId) ?? 0)) services.floatTip(lang('214008'));
    else if (!mustWait(this.replyGuard.waits)) {
      this.replyGuard.begin();
      const complaint = { ...this.args, flags, ...(desc && { desc }) };
      const { closesThis } = this;
      const answered = (result: HTTPResult) => this.onAnswer(result, closesThis, complaint.sendId);
      new HTTP().post(cfg.dataUrl ?? '', 'login-server/complain', complaint, this, answered, 'json');
    }
  }

  private onAnswer({ state, code, data }: HTTPResult, close: () => void, sendId: string): void {
    this.replyGuard.end();
    // A transfer that failed has the code of success.
    if (state !== 200 || !data) {
      services.floatTip(lang('complaintLost'));
    } else if (code === Code.accepted) {
      services.floatTip(lang('214007'));
      close();
    } else if (code === Code.refused) {
      services.floatTip(lang('214008'));
      const { time } = data as { time?: unknown };
      if (typeof time === 'number') ComplainPlayerDlg.waits.set(sendId, clock.now + 1000 * time);
    }
  }
}
