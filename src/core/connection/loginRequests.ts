/*
 * Builds the messages that log an account in or create its role, and leaves the sending to the
 * caller. The values are read from the shared settings at each call, so these must be filled in
 * before. Both kinds of login carry the same list of extras, and both ways to create a role end in
 * `roleRequest`.
 */
import { cfg } from '../../framework/cfg';
import { services } from '../../framework/services';
import { GameCtx } from '../../framework/utils/gameCtx';
import {
  type CharacterTypeInfo,
  ReqCreateCharacterMsg,
  ReqLoginForPlatformMsg,
  ReqLoginMsg,
} from '../../protocol/login';
import { getCharacterTypeInfo } from '../characterTypeInfo';
import { GameConfig } from '../gameConfig';
import { I18nMgr } from '../i18nMgr';
import type { ServerData } from '../serverData';
import { SDKOperate } from '../shell/sdkOperate';

/** The global value that holds the name of new roles. */
const ROLE_NAME = 1001410;

/** Logs the account in: with what the shell proved about it, or with the name that a developer typed. */
export function loginRequest(server: ServerData, ownId: number): ReqLoginForPlatformMsg | ReqLoginMsg {
  // Keys 6 and 7 are left out when they have no value, while 8 and 9 go along even as an empty
  // text.
  const exInfos = [
    ...membership(),
    info('8', GameConfig.accountCreateTime),
    ...(GameCtx.ruSubChannel ? [info('6', GameCtx.ruSubChannel)] : []),
    ...(GameConfig.openId ? [info('7', GameConfig.openId)] : []),
    info('9', cfg.packageId),
  ];
  if (!SDKOperate.isSdkLogin) {
    return new ReqLoginMsg({
      serverId: server.mainId,
      origSvrId: ownId,
      name: GameConfig.uid,
      password: cfg.loginPassword ?? '',
      exInfos,
    });
  }
  // Here the server's id goes as text, unlike in the message above.
  return new ReqLoginForPlatformMsg({
    serverId: String(server.mainId),
    origSvrId: ownId,
    username: GameConfig.uid,
    agent: text(cfg.packageId),
    ad: text(cfg.ad),
    time: text(GameConfig.loginTime),
    sign: GameConfig.token,
    logintype: '1',
    os: GameCtx.devicePlatform,
    device: cfg.deviceId ?? '',
    idNo: GameConfig.idNo,
    currency: cfg.moneyType ?? '',
    exInfos,
  });
}

/** Makes a role without asking the player. The name may be changed later. */
export function createRoleRequest(): ReqCreateCharacterMsg {
  const name = I18nMgr.Instance.parseLocName(services.globalValue(ROLE_NAME));
  return roleRequest({ name, sex: 1, job: 1 }, info('9', cfg.packageId));
}

/** Makes the role that a player has described. */
export function roleRequest(
  role: { name: string; sex?: number; job?: number },
  ...more: CharacterTypeInfo[]
): ReqCreateCharacterMsg {
  // `role` is spread first, so the fixed fields below win over any of the same name. Key 9 is in
  // the list only if the caller gives it in `more`.
  return new ReqCreateCharacterMsg({
    ...role,
    country: 1,
    auto: 0,
    icon: '',
    invitationCode: GameCtx.inviteCode,
    currency: cfg.moneyType ?? '',
    score: 0,
    exInfos: [...membership(), info('5', cfg.language), info('8', GameConfig.accountCreateTime), ...more],
  });
}

/**
 * Gives an empty list outside the QQ game or before `blueInfo` is there, so callers can spread it
 * unchecked.
 */
function membership(): CharacterTypeInfo[] {
  const { isQQGame, blueInfo } = GameConfig;
  if (!isQQGame || !blueInfo) return [];
  return [
    info('1', blueInfo.blueVipLv),
    info('2', blueInfo.isSuperBlueVip),
    info('3', blueInfo.isBlueYearVip),
    info('4', blueInfo.isBlueVip),
  ];
}

/**
 * Only null and undefined become empty: 0 gives '0', and false gives 'false'.
 */
const text = (value: unknown) => String(value ?? '');
const info = (key: string, value: unknown) => getCharacterTypeInfo(key, text(value));
