import { cfg, isOn } from '../../framework/cfg';
import { GameCtx } from '../../framework/utils/gameCtx';
import { GameConfig } from '../gameConfig';
import { type QQExtension, QQGameUtils } from './qqGameInfo';

/** What the native shell tells of an account that has logged in. All of it may be missing. */
export interface LoginResult {
  user_id?: string;
  token?: string;
  loginTime?: number | string;
  needDot?: unknown;
  needRealNameAuth?: number | boolean | string;
  idNo?: string;
  moneyType?: string;
  open_id?: string;
  accountCreateTime?: number;
  ext?: { isGameLobby?: unknown };
  setExtra?: { payGuide?: unknown; recreateRole?: unknown; fashionSwitch?: unknown };
  /** Settings of a publishing channel. */
  zandroParam?: object;
  extra?: Record<string, unknown>;
  extension?: QQExtension;
}

/** Takes over what the result holds; all else stays. */
export function takeLoginResult(result: LoginResult): void {
  const { user_id, needRealNameAuth, moneyType, open_id, ext, setExtra, zandroParam, extra } = result;
  // Of an account that is told again the servers may have shown that it has played.
  if (String(user_id) !== GameConfig.uid) GameConfig.newPlayer = true;
  if (user_id !== undefined) takeAccount(String(user_id));
  if (result.token !== undefined) GameConfig.token = result.token;
  if (result.loginTime !== undefined) GameConfig.loginTime = result.loginTime;
  if (result.needDot !== undefined) GameConfig.needDot = result.needDot;
  if (needRealNameAuth !== undefined) GameConfig.needRealNameAuth = isOn(needRealNameAuth);
  if (result.idNo !== undefined) GameConfig.idNo = String(result.idNo);
  if (moneyType !== undefined) cfg.moneyType = moneyType;
  if (open_id !== undefined) GameConfig.openId = open_id;
  if (result.accountCreateTime !== undefined) GameConfig.accountCreateTime = result.accountCreateTime;
  if (ext?.isGameLobby !== undefined) GameConfig.isGameLobby = ext.isGameLobby;
  if (setExtra) {
    GameConfig.enablePayGuide = Number(setExtra.payGuide) === 1;
    GameConfig.isRecreateRole = Number(setExtra.recreateRole) === 1;
    GameConfig.fashionSwitch = setExtra.fashionSwitch;
  }
  if (zandroParam) cfg.zandroParam = { ...(cfg.zandroParam as object | undefined), ...zandroParam };
  if (extra) GameCtx.loginExtraData = extra;
  QQGameUtils.setQQGameInfo(result);
}

const unknownAccount = {
  idNo: '',
  openId: '',
  accountCreateTime: 0,
  enablePayGuide: false,
  isRecreateRole: false,
};

/** What isn't told of this account must not be that of the one before. */
function takeAccount(uid: string): void {
  if (uid !== GameConfig.uid) {
    // What a runtime has told ahead is that of the first account.
    if (GameConfig.uid) GameCtx.loginExtraData = undefined;
    Object.assign(GameConfig, unknownAccount);
  }
  GameConfig.uid = uid;
}
