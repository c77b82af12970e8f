import { announce } from '../../../core/announcements';
import { askServer, orders } from '../../../core/orders';
import { OwnChoices } from '../../../core/orders/ownChoices';
import { H5Console } from '../../../framework/h5Console';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { Signal1 } from '../../../framework/signal';
import {
  ReqAvatarOpenLabelMsg,
  ResAvatarOpenPanelMsg,
  ResPlayerAvatarCartoonSkinChangeMsg,
} from '../../../protocol/appearance';
import {
  ResHonorWallInfoMsg,
  ResHonorWallRewardMsg,
  ResHonorWallUnlockMsg,
} from '../../../protocol/honorWall';
import type { ValueItemInfo } from '../../../protocol/itemRecords';
import { ResLoginAllValueItemsMsg, ResValueItemChangeMsg } from '../../../protocol/items';
import {
  type BeStrongScoreInfo,
  ReqChangePacketOpenPanelMsg,
  ReqChangePlayerNameMsg,
  ReqChangePlayerSexMsg,
  ReqLegionInfoMsg,
  ReqLegionRewardMsg,
  ReqSetClientRoleParamMsg,
  ResBeStrongScoreInfoMsg,
  ResChangePacketOpenPanelMsg,
  ResChangePlayerNameToClientMsg,
  ResChangePlayerSexToClientMsg,
  ResClientRoleParamsMsg,
  ResCurrencyChangeMsg,
  ResLegionInfoMsg,
  ResMyPlayerInfoMsg,
  ResSetClientRoleParamStatusMsg,
} from '../../../protocol/player';
import { ReqPlayerInfoMsg, ResPlayerInfoMsg } from '../../../protocol/playerInfo';
import { ResRechargeMonenyChangeMsg } from '../../../protocol/recharge';
import { PlayerAbilityInfo } from '../../../protocol/roleRecords';
import type { DialogWindowVO } from '../../../ui/framework/dialogVo';
import { CURRENCY_FIELDS } from '../../config/currencies';
import { PropertyProtoManager } from '../../config/propertyProtoManager';
import { q_character, q_portrait, SetHeadProtoManager } from '../../config/roleProtoManagers';
import { q_vip_service } from '../../config/vipProtoManager';
import { DataNode } from '../dataNode';
import { godForShow, type KnownOfGod } from './godForShow';
import { OtherPlayers } from './otherPlayers';
import { PlayerInfo } from './playerInfo';
import { type PlayerFields, recordChanges } from './recordChanges';
import { isRobot, type PickedFrom } from './robots';

type PlayerCallback = (info: ResPlayerInfoMsg) => unknown;

/** The red count of each tab of the avatar panel, in the order of their numbers, which begin at 1. */
const AVATAR_TABS = [
  'avatarRedNum',
  'avatarFrameRedNum',
  'avatarDragonRedNum',
  'avatarCartoonRedNum',
] as const;
const ACCEPTED = 1;

/** The player's own record, what the server keeps for his client, and what he asks about others. */
export class PlayerDataNode extends DataNode {
  /** Raised with (whether to animate the experience, whether to show the new level). */
  static readonly MSG_UPDATE_LEGION_INFO = 'MSG_UPDATE_LEGION_INFO';
  /** Raised with the old level and the new one. */
  static readonly MSG_LEVEL_RISE = 'MSG_LEVEL_RISE';

  /** Hands over the message that has changed the record. */
  readonly updateNotify2 = new Signal1<object>();
  readonly info = new PlayerInfo();
  readonly record = new ResMyPlayerInfoMsg({ level: 1 });
  isOnceOnline = true;

  /** What the client stores at the server, by its own keys. */
  private roleParams = new Map<number, number>();
  /** The honor wall. */
  egoInfo?: ResHonorWallInfoMsg;
  /** How many new portraits and frames each tab has. */
  AavatarOpenPanel?: ResAvatarOpenPanelMsg;
  /** An answer that is still on its way calls them new. */
  private readonly seenTabs = new OwnChoices<(typeof AVATAR_TABS)[number], 0>();
  /** A notice that the office has risen, until a fight has ended and shown it. */
  GMLvUpVO: DialogWindowVO | null = null;
  /** How strong the player is in each way to grow, beside the server's best. */
  readonly strongerScores = new Map<number, BeStrongScoreInfo>();
  /** All that the player ever paid. Unknown until the server tells it. */
  rechargeMoney?: number;
  /** Currencies that no record has a field for. */
  private readonly valueItems = new Map<number, number>();
  private readonly others = new OtherPlayers();

  init(): void {
    this.follow(ResMyPlayerInfoMsg, message => this.takeRecord(message));
    for (const { type, fields } of recordChanges) {
      this.follow(type, message => this.write(fields(message, this.info) || {}));
    }
    this.follow(ResCurrencyChangeMsg, ({ currencyId, num }) => this.takeCurrency(currencyId, num));
    this.onQuietly(ResLoginAllValueItemsMsg, ({ infos }) => {
      // It leaves out what he has none of, perhaps since a payment whose answer was lost.
      this.valueItems.clear();
      infos.forEach(tellCurrency);
    });
    this.onQuietly(ResValueItemChangeMsg, ({ info }) => tellCurrency(info));
    this.follow(ResBeStrongScoreInfoMsg, ({ scores }) => {
      for (const score of scores) this.strongerScores.set(score.id, score);
    });
    this.follow(ResAvatarOpenPanelMsg, panel => {
      for (const tab of AVATAR_TABS) panel[tab] = this.seenTabs.get(tab) ?? panel[tab];
      this.AavatarOpenPanel = panel;
    });

    this.onQuietly(ResChangePlayerNameToClientMsg, ({ playerId, result }) => {
      if (playerId === this.info.personId && result === ACCEPTED)
        MsgDispatcher.Instance.sendEvent(Message.Fight_ChangeMainCharName);
    });
    this.onQuietly(ResRechargeMonenyChangeMsg, ({ rechargeMoney }) => this.takeRechargeMoney(rechargeMoney));
    this.onQuietly(ResClientRoleParamsMsg, ({ params }) => {
      for (const { key, value } of params) this.roleParams.set(key, Number(value) || 0);
    });
    this.onQuietly(ResSetClientRoleParamStatusMsg, ({ status, key, param }) => {
      if (status === 0) this.roleParams.set(param.key, Number(param.value) || 0);
      else H5Console.error('the server keeps no parameter', key, status);
    });
    this.onQuietly(ResHonorWallInfoMsg, ResHonorWallRewardMsg, ResHonorWallUnlockMsg, message =>
      this.takeHonorWall(message),
    );
    this.onQuietly(ResPlayerAvatarCartoonSkinChangeMsg, ({ cartoonSkinId }) => {
      this.info.cartoonSkinId = cartoonSkinId;
    });
  }

  override getData(): PlayerInfo {
    return this.info;
  }

  // the records

  private follow<M extends object>(type: new () => M, take: (message: M) => void): void {
    this.onQuietly(type, message => {
      const { personId, level, guanzhiLv } = this.info;
      take(message);
      this.notify();
      this.updateNotify2.dispatch(message);
      // The same player's record comes again when a lost connection, which may have missed a rise, is back.
      if (this.info.personId === personId) this.showRise(level, guanzhiLv);
    });
  }

  /** What others have written into the records stays, also when the server has told it before the first record. */
  private takeRecord(message: ResMyPlayerInfoMsg): void {
    const { personId } = this.info;
    if (personId && message.personId !== personId) Object.assign(this.info, new PlayerInfo());
    this.write({ ...message, diamond: message.money });
  }

  private write(fields: PlayerFields): void {
    if (fields.guild !== undefined && fields.guild !== this.info.guild) this.info.badgeQid = 0;
    copyKnown(this.info, fields);
    copyKnown(this.record, fields);
    if (fields.diamond !== undefined) this.record.money = fields.diamond;
  }

  private takeCurrency(id: number, amount: bigint): void {
    const field = CURRENCY_FIELDS[id];
    if (!field) this.valueItems.set(id, Number(amount));
    else this.write({ [field]: field === 'exp' || field === 'crystal' ? amount : Number(amount) });
  }

  private showRise(oldLevel: number, oldOffice: number): void {
    const { level, guanzhiLv } = this.info;
    if (guanzhiLv > oldOffice) {
      // A rise that no fight has shown yet is told along with this one.
      const untold = Number(this.GMLvUpVO?.args ?? oldOffice);
      this.GMLvUpVO = services.windows.officeRise(untold, guanzhiLv);
    }
    if (level <= oldLevel) return;
    this.baseAttributeChange(oldLevel, level);
    MsgDispatcher.Instance.sendEvent(PlayerDataNode.MSG_LEVEL_RISE, oldLevel, level);
  }

  /** Lets the attributes float up that come with a new level, in the order of the level's row. */
  baseAttributeChange(oldLevel: number, newLevel: number): void {
    const rowOf = (level: number) =>
      q_character.get(10000 * this.info.job + level) as Record<string, number> | undefined;
    const before = rowOf(oldLevel);
    const after = rowOf(newLevel);
    const changes = Object.keys(before ?? after ?? {}).flatMap(column => {
      const property = PropertyProtoManager.Instance.getProtoByGoodskey(column);
      return property ? [{ property, from: before?.[column], to: after?.[column] }] : [];
    });
    if (changes.length) services.windows.showAttributes(changes);
  }

  getItemCount(itemId: number): number | undefined {
    return this.valueItems.get(itemId);
  }

  // requests about the player himself

  /** Kind 2 names a new role; the others say what pays for the name. */
  reqChangeName(newname: string, objType: number, onAccepted?: () => void): void {
    const answer = ({ result }: ResChangePlayerNameToClientMsg) => result === ACCEPTED && onAccepted?.();
    const request = new ReqChangePlayerNameMsg({ newname, objType });
    this.ask(request, ResChangePlayerNameToClientMsg, answer, this.isOwn);
  }

  reqChangeSex(sex: number, objType: number, onAccepted?: () => void): void {
    const answer = ({ result }: ResChangePlayerSexToClientMsg) => result === ACCEPTED && onAccepted?.();
    this.ask(new ReqChangePlayerSexMsg({ sex, objType }), ResChangePlayerSexToClientMsg, answer, this.isOwn);
  }

  /** The same is told of others who are on the player's scene. */
  private readonly isOwn = ({ playerId }: { playerId: bigint }): boolean => playerId === this.info.personId;

  getClientRoleParams(key: number): number {
    return this.roleParams.get(key) ?? 0;
  }

  ReqSetClientRoleParam(key: number, value: string): void {
    this.send(new ReqSetClientRoleParamMsg({ key, value }));
  }

  /** The player has seen what is new on a tab of the avatar panel. */
  ReqAvatarOpenLabel(labelType: 1 | 2 | 3 | 4): void {
    this.send(new ReqAvatarOpenLabelMsg({ labelType }));
    const tab = AVATAR_TABS[labelType - 1];
    this.seenTabs.note([tab, 0]);
    if (!this.AavatarOpenPanel?.[tab]) return;
    this.AavatarOpenPanel[tab] = 0;
    this.notify();
  }

  get avatarRedCount(): number {
    return AVATAR_TABS.reduce((sum, tab) => sum + (this.AavatarOpenPanel?.[tab] ?? 0), 0);
  }

  /** Asks for the code with which the role can be moved to another account. */
  ReqChangePacketOpenPanel(callback: (panel: ResChangePacketOpenPanelMsg) => void): void {
    this.ask(new ReqChangePacketOpenPanelMsg(), ResChangePacketOpenPanelMsg, callback);
  }

  /** The skin that a god with this portrait wears in the small scenes of adventures, 0 for none. */
  getCartoonSkinId(portraitId: number): number {
    const { cartoonSkinId } = this.info;
    if (cartoonSkinId > 0 && SetHeadProtoManager.Instance.isCartoonHead(portraitId)) return cartoonSkinId;
    return q_portrait.get(portraitId)?.q_get_skin ?? 0;
  }

  private takeHonorWall(message: ResHonorWallInfoMsg | ResHonorWallRewardMsg | ResHonorWallUnlockMsg): void {
    if (message instanceof ResHonorWallInfoMsg) this.egoInfo = message;
    const wall = this.egoInfo;
    if (!wall) return;
    if (message instanceof ResHonorWallRewardMsg) wall.level = message.level;
    if (message instanceof ResHonorWallUnlockMsg) {
      const { cup } = message;
      if (!wall.cups.some(({ cupId }) => cupId === cup.cupId)) wall.cups.push(cup);
    }
    this.write({ cupSize: wall.cups.length });
  }

  // those who have paid much are offered somebody who helps

  get q_vip_service() {
    return q_vip_service.values().at(0);
  }

  private takeRechargeMoney(total: number): void {
    const before = this.rechargeMoney;
    this.rechargeMoney = total;
    const needed = this.q_vip_service?.q_need_recharge;
    if (before === undefined || needed === undefined) return;
    if (before < needed && total >= needed) announce('news', () => services.windows.openVIPServiceDlg());
  }

  // the legion

  ReqLegionInfo(): void {
    this.ask(new ReqLegionInfoMsg(), ResLegionInfoMsg, legion => {
      this.write(legionFields(legion));
      tellLegion(false);
    });
  }

  /** Hands items to the legion, which raises its level. */
  ReqLegionReward(modelId: number, num: number, done?: () => void): void {
    this.ask(new ReqLegionRewardMsg({ modelId, num }), ResLegionInfoMsg, legion => {
      done?.();
      const { legionLv, legionExp, todayLegionExp } = this.info;
      this.write(legionFields(legion));
      const hasChanged =
        legionLv !== legion.level || legionExp !== legion.rewardValue || todayLegionExp !== legion.todayValue;
      if (hasChanged) tellLegion(true);
      if (legion.level > legionLv) {
        services.windows.openCorpsLvUpDlg(legionLv, legion.level, () => tellLegion(false, true));
      }
    });
  }

  // other players

  /**
   * Asks about a player. Answers of the last seconds serve again, unless `force` is set.
   */
  ReqPlayerInfo(
    playerId: bigint,
    serverId: number,
    type: number,
    caller: object | null,
    callback: PlayerCallback,
    force = false,
  ): void {
    const known = force ? undefined : this.others.answer(playerId, type);
    if (known) {
      callback.call(caller, known);
      return;
    }
    const take = (info: ResPlayerInfoMsg) => {
      this.others.takeAnswer(type, info);
      callback.call(caller, info);
    };
    const request = new ReqPlayerInfoMsg({ playerId, serverId, type });
    askServer({}, request, ResPlayerInfoMsg, take, info => info.playerId === playerId);
  }

  /** Tells about a player or a robot. `type` and `from` say in which list he was met, see `RobotKind`. */
  getOtherPlayerInfoSync(
    caller: object | null,
    playerId: bigint,
    serverId: number,
    callback: PlayerCallback,
    type = 0,
    from?: PickedFrom,
  ): void {
    const robot = isRobot(type, playerId, from) && this.getRoBotPlayer(type, playerId, serverId, from);
    if (robot) callback.call(caller, robot);
    else this.ReqPlayerInfo(playerId, serverId, type, caller, callback);
  }

  getRoBotPlayer(kind: number, playerId: bigint, serverId: number, from?: PickedFrom) {
    return this.others.robot(kind, playerId, serverId, from);
  }

  getPlayerInfo(playerId: bigint): ResPlayerInfoMsg | undefined {
    return this.others.find(playerId);
  }

  /** A god as detail screens show it, made of what is known. */
  _getGodInfo(modelId: number, known: KnownOfGod = {}) {
    return godForShow(modelId, known);
  }

  getPlayerAbility(): PlayerAbilityInfo {
    return new PlayerAbilityInfo();
  }
}

function copyKnown(target: object, fields: object): void {
  for (const [name, value] of Object.entries(fields)) if (name in target) Reflect.set(target, name, value);
}

const legionFields = ({ level, rewardValue, todayValue }: ResLegionInfoMsg): PlayerFields => ({
  legionLv: level,
  legionExp: rewardValue,
  todayLegionExp: todayValue,
});

/** The server has two ways to tell a currency. Those who follow the one hear the other as well. */
function tellCurrency({ itemMId, num }: ValueItemInfo): void {
  orders.deliver(new ResCurrencyChangeMsg({ currencyId: itemMId, num: BigInt(num) }));
}

const tellLegion = (...change: boolean[]) =>
  MsgDispatcher.Instance.sendEvent(PlayerDataNode.MSG_UPDATE_LEGION_INFO, ...change);
