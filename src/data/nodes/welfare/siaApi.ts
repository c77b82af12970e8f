/*
 * Talks to the sponsoring service over HTTP and keeps its answers in static fields: the list of
 * creators and the one whom the player sponsors. Requests go through post, which hands on a reply
 * only if it succeeded and still belongs to the account that asked. What is accepted is stored and
 * announced by an event, so listeners read the fields afterwards. A sponsorship made or cancelled
 * here is also passed on to the game server through WXNode, as a change of the fan title.
 */
import { GameConfig } from '../../../core/gameConfig';
import { CutName } from '../../../core/playerName';
import { cfg } from '../../../framework/cfg';
import { H5Console } from '../../../framework/h5Console';
import { HTTP } from '../../../framework/http';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { ofPlayer } from '../../../framework/ofPlayer';
import { services } from '../../../framework/services';
import { GameCtx } from '../../../framework/utils/gameCtx';
import { lang } from '../../../framework/utils/lang';

export const ResultCode = {
  NotMatchIdOrPassword: -9999,
  UnknownSession: -800,
  PaymentIsNull: -500,
  SponsorIsNull: -400,
  GameIsNull: -300,
  GameServerIsNull: -200,
  CreatorGameIsNull: -101,
  CreatorIsNull: -100,
  PasswordNotMatch: -7,
  DuplicateKey: -6,
  YouAreNotOwner: -5,
  NoMatchConfirmCode: -4,
  Blocked: -3,
  ParameterEmpty: -2,
  Failed: -1,
  Null: 0,
  Success: 1,
} as const;

/** A creator as the service describes him. It may leave out anything. */
export type Creator = Partial<
  Record<'imageUrl' | 'channelName' | 'payCode' | 'comment' | 'channelAddress' | 'fanTitle', string>
>;

interface Reply {
  resultCode?: number;
  data?: unknown;
}

export const MSG_UPDATE_ANCHOR_LIST = 'MSG_UPDATE_ANCHOR_LIST';
export const MSG_UPDATE_BIND_ANCHOR = 'MSG_UPDATE_BIND_ANCHOR';

const FIRST_SERVER = 6510487;
const PRODUCTION = 2;
/**
 * Codes other than Success that still give a definite answer. The element type is unknown so that
 * includes also accepts a resultCode that is missing.
 */
const NOBODY_SPONSORED: readonly unknown[] = [
  ResultCode.SponsorIsNull,
  ResultCode.CreatorIsNull,
  ResultCode.Null,
];

/** The link to SIA, the outside service through which a player sponsors a creator. */
export class SIA_API {
  static anchorList: Creator[] | undefined;
  static bindAnchor: Creator | null = null;
  /** How often the player has changed that himself: what was asked before is answered with how it was. */
  private static changes = 0;

  static get hasOpen(): boolean {
    // A siaState that is missing or not numeric isn't above 0, so the service stays closed. A test
    // server is open whatever its id; elsewhere 6510486 is closed and 6510487 open.
    const { Server } = GameConfig;
    return Number(cfg.siaState) > 0 && !!Server && (Server.isTestServer || Server.serverID >= FIRST_SERVER);
  }
  /**
   * A siaState of 2 selects apiUrl, every other value devUrl.
   */
  static get baseUrl(): string {
    return (Number(cfg.siaState) === PRODUCTION ? cfg.siaParam?.apiUrl : cfg.siaParam?.devUrl) ?? '';
  }
  static get roomUrl(): string | undefined {
    return cfg.siaParam?.roomUrl;
  }
  static get siaUrl(): string | undefined {
    return cfg.siaParam?.siaUrl;
  }
  /**
   * The key from the login data goes before the configured one.
   */
  static get GameKey(): string {
    return String(GameCtx.loginExtraData?.siaGameKey || cfg.siaParam?.gameKey || '');
  }

  static creator_list(showsWait = false, active = -1): void {
    post('creator/list', { active }, showsWait, ({ resultCode, data }) => {
      // A refresh that has failed doesn't take away the creators.
      if (Array.isArray(data)) SIA_API.anchorList = data.filter(isRecord);
      else if (resultCode === ResultCode.Success) SIA_API.anchorList = [];
      // Sent even when the old list was kept, so a listener must not take it as a sign of new
      // creators.
      MsgDispatcher.Instance.sendEvent(MSG_UPDATE_ANCHOR_LIST);
    });
  }

  static sponsor_get(): void {
    // Remembered on asking. If the player sponsors someone before the reply comes, the counter has
    // gone from, say, 0 to 1, and the outdated reply is dropped.
    const { changes } = SIA_API;
    post('sponsor/get', { sponsorUid: playerId() }, false, ({ resultCode, data }) => {
      if (changes !== SIA_API.changes) return;
      // A look-up that has failed says nothing of whom the player sponsors.
      const isKnown =
        isRecord(data) || resultCode === ResultCode.Success || NOBODY_SPONSORED.includes(resultCode);
      // A known answer without a creator makes bind store null. Otherwise the present creator is
      // bound again, so the event goes out in both cases.
      bind(isKnown ? data : SIA_API.bindAnchor);
    });
  }

  static sponsor_create(payCode: string): void {
    const sponsorNickname = CutName(services.data.CharactorInfo.name);
    post(
      'sponsor/create',
      { sponsorUid: playerId(), sponsorNickname, payCode },
      true,
      ({ resultCode, data }) => {
        if (resultCode !== ResultCode.Success) {
          services.floatTip(lang('230012'));
          return;
        }
        services.floatTip(lang('230013'));
        // Makes a sponsor_get that is still under way drop its reply, which could otherwise bring
        // back the former state.
        SIA_API.changes++;
        bind(data);
        // If the reply carried no object, bind has stored null and there is no title to hand on.
        if (SIA_API.bindAnchor)
          services.data.WXNode.ReqSiaSetFanTitle(String(SIA_API.bindAnchor.fanTitle ?? ''));
      },
    );
  }

  static sponsor_canceled(): void {
    post('sponsor/canceled', { sponsorUid: playerId() }, true, ({ resultCode }) => {
      // A cancellation that was refused leaves the creator bound.
      if (resultCode !== ResultCode.Success) return;
      services.floatTip(lang('230015'));
      SIA_API.changes++;
      bind(null);
      services.data.WXNode.ReqSiaCancelFanTitle();
    });
  }
}

ofPlayer(SIA_API);

const playerId = () => String(services.data.CharactorInfo.personId);
/**
 * The first test is needed because typeof null is 'object' too. Arrays are kept out since
 * creator_list takes them as lists, not as single creators.
 */
const isRecord = (value: unknown): value is object =>
  !!value && typeof value === 'object' && !Array.isArray(value);

/**
 * Anything but a plain record ends as null. The fields aren't checked, which is why Creator
 * declares them all optional.
 */
function bind(creator: unknown): void {
  SIA_API.bindAnchor = isRecord(creator) ? creator : null;
  MsgDispatcher.Instance.sendEvent(MSG_UPDATE_BIND_ANCHOR);
}

function post(
  command: string,
  body: Record<string, unknown>,
  showsWait: boolean,
  take: (reply: Reply) => void,
): void {
  // Has to be read now, as playerId gives the current account at each call.
  const asker = playerId();
  if (showsWait) services.modalWait(true);
  new HTTP().post(
    SIA_API.baseUrl,
    command,
    body,
    null,
    ({ state, msg, data }) => {
      H5Console.log(command, msg);
      // Stands before the checks, so that a failed reply or one for a former account ends the
      // waiting display as well.
      if (showsWait) services.modalWait(false);
      // Another account may have logged in meanwhile.
      if (state === 200 && isRecord(data) && asker === playerId()) take(data);
    },
    'json',
    { game_key: SIA_API.GameKey },
  );
}
