import { closeDialogByType } from '../../../core/dialogs';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { ofPlayer } from '../../../framework/ofPlayer';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import type { GuildRedPacketBean } from '../../../protocol/guildHelp';
import { openBigEventWind } from '../../framework/alerts';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';

// What the main page reminds the player of, once a day if he wants no more of it.

/** Their icons on the main page come or go. */
export const REMINDERS_CHANGED = 'Reminders_changed';

type Reminder = 'guildBoss' | 'friendDevilCall';
/** The day of the server on which the player wanted no more. */
const declined = ofPlayer(new Map<Reminder, number>());

const mayRemind = (reminder: Reminder) => declined.get(reminder) !== GameUtils.serverDay;

function setReminder(reminder: Reminder, reminds: boolean): void {
  if (reminds) declined.delete(reminder);
  else declined.set(reminder, GameUtils.serverDay);
  MsgDispatcher.Instance.sendEvent(REMINDERS_CHANGED);
}

export const reminders = {
  get canNotifyGuildBossTip(): boolean {
    return mayRemind('guildBoss');
  },
  /** Nobody is asked whether he wants no more of it. */
  canNotifyPeakTip: true,
  get canNotifyFriendDevilCall(): boolean {
    return mayRemind('friendDevilCall');
  },
  setNotifyGuildBossTipToday: (reminds: boolean) => setReminder('guildBoss', reminds),
  setNotifyFriendDevilCallToday: (reminds: boolean) => setReminder('friendDevilCall', reminds),

  NotifyGuildBossTipDialog,
  NotifyPeakDialog,
  NotifyRedPkgDialog,
};

const guildBossPanel = 1019;

function NotifyGuildBossTipDialog(): void {
  askToGo('107128', '120003', () => openPage(PageUIType.guild, 1, { args: guildBossPanel }));
  setReminder('guildBoss', false);
}

/** The views of the peak arena. */
export enum UIIndex {
  GUESS,
  TEAMFIGHT,
  FINALFIGHT,
  MINEFIGHT,
}

/** Which view the peak arena opens, and whether it offers the report of the featured match at once. */
export class OpenPeakPageArgs {
  constructor(
    public openTagIndex = UIIndex.GUESS,
    public openGuessFightDetail = false,
  ) {}
}

const GuessTip = { betting: 2001, fighting: 2002 } as const;

function NotifyPeakDialog(): void {
  const open = (args: OpenPeakPageArgs) => openPage(PageUIType.peakArena, 1, { args });
  const { tipType } = services.data.topGuess;
  if (tipType === GuessTip.betting) askToGo('113025', 'gotodo', () => open(new OpenPeakPageArgs()));
  else if (tipType === GuessTip.fighting) open(new OpenPeakPageArgs(UIIndex.GUESS, true));
}

function askToGo(text: string, button: string, go: () => void): void {
  openBigEventWind(lang(text), lang('cancel'), lang(button), answer => {
    closeDialogByType(DialogWindowType.BigEventDialog);
    if (answer === 1) go();
  });
}

function NotifyRedPkgDialog(packet: GuildRedPacketBean): void {
  openDialog(DialogWindowType.RedPkgTipDialog, packet, { isModal: true });
}
