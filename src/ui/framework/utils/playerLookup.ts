import { GameConfig } from '../../../core/gameConfig';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { openDialog } from '../openDialog';

/** Whose card is shown, and what it offers. */
export class PlayerInfoParam {
  reqType = 0;
  showVip = true;
  showTroy = false;
  showTab = false;
  showBtn = true;
  isLadder = false;
  compBtn = false;
  compFrom = 0;
  compFromS = 0;
  blackBtn = true;
  guildBtn = false;
  /** Runs when the player begins a private chat. */
  chatCb: (() => void) | null = null;
  rTitle = '';
  /** The entry from which the player was picked. */
  data: unknown = null;
  /** Shows a robot from `data` without asking the server. */
  skipRobot?: boolean;

  constructor(
    public roleId: bigint,
    public serverId: number = GameConfig.Server?.serverID ?? 0,
  ) {
    this.serverId ||= GameConfig.Server?.serverID ?? 0;
  }
}

/** From where a player's card is opened. Others change nothing. */
const Source = { guildMembers: 1, arenaResult: 5, ranking: 6, ladder: 12 } as const;
const comparing: readonly number[] = [3, 5, 6, 41];
const social: readonly number[] = [4, 41, 42, 43, 44];

interface CardRequest
  extends Partial<Pick<PlayerInfoParam, 'showBtn' | 'chatCb' | 'reqType' | 'showTab' | 'rTitle'>> {
  serverId?: number;
  /** The entry of the list. */
  record?: unknown;
  compFrom?: number;
}

/** Shows the card of a player out of any list. */
export function CheckPlayer(
  roleId: bigint,
  source: number,
  { serverId, record = null, compFrom = 0, ...request }: CardRequest = {},
): void {
  const from =
    source === Source.arenaResult
      ? 1
      : source === Source.ranking
        ? 2
        : social.includes(source)
          ? 3
          : compFrom;
  const flags: Partial<PlayerInfoParam> = {
    showVip: source !== Source.arenaResult,
    isLadder: source === Source.ladder,
    compBtn: comparing.includes(source),
    compFrom: from,
    compFromS: from === 1 ? 1 : 0,
    blackBtn: source !== Source.arenaResult && source !== Source.ranking,
    guildBtn: source === Source.guildMembers,
  };
  ShowPlayerInfoDlg(Object.assign(new PlayerInfoParam(roleId, serverId), flags, request, { data: record }));
}

export function ShowPlayerInfoDlg(param: PlayerInfoParam): void {
  openDialog(DialogWindowType.PlayerInfoDlg, param);
}
