/*
 * Gathers what the battle royale's screens share: short texts and icon addresses, openers for the
 * dialogs, and the questions put to the player before his castle is founded or moved. Orders that
 * need a castle go through `ifMayAct`, which waits until season and castle are known and then
 * either acts or says why not. A troop is chosen by way of `chooseTroop`, the fight dialog and its
 * callback, which sends the request. No state is kept here: it is read from `royaleData()` at the
 * moment of use, and orders leave through `royaleReq()`.
 */
import { askServer } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { whenTold } from '../../../core/whenTold';
import { ifStillHere } from '../../../core/whereabouts';
import * as rules from '../../../data/config/battleRoyale/rules';
import { q_battleroyale_mine } from '../../../data/config/battleRoyale/tables';
import { jobName } from '../../../data/config/guild/guildRights';
import { MapEvent } from '../../../data/nodes/battleRoyale/mapEvent';
import { getRobotGods } from '../../../data/nodes/battleRoyale/rebotInfo';
import type { BattleRoyaleTeamInfo } from '../../../data/nodes/battleRoyale/teamInfo';
import type { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { TroopGroup } from '../../../data/troops/troopIndex';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { fullVerPath } from '../../../framework/utils/fileAddress';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang, langList } from '../../../framework/utils/lang';
import { rich } from '../../../framework/utils/text';
import {
  type BRCastleViewBean,
  BRMineViewBean,
  type BRRecordBean,
  type BRRogueViewBean,
  PointBean,
  ReqBRMyCastleInfoMsg,
  ResBRMyCastleInfoMsg,
  ResBRSeasonInfoMsg,
} from '../../../protocol/battleRoyale';
import { askFirst } from '../../common/askFirst';
import { openBattleRoyale } from '../../common/battleRoyale/entry';
import { editorFightTeamTips, openEditorTeamDlg } from '../../common/battleRoyale/troopEditor';
import { openDialog } from '../../framework/openDialog';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import { atlasUrl, purpleIcon, setCampItem } from './campItem';
import { royaleData, royaleReq } from './map/mapUtils';

/**
 * `BattleRoyaleFightTarget` tells these apart by class and takes whatever is neither castle nor
 * mine for a rogue camp, so a fourth kind would need a branch of its own there.
 */
export type FightTarget = BRCastleViewBean | BRMineViewBean | BRRogueViewBean;
/** Hears which troop the player has chosen for a target. */
export type FightChoice = (target: FightTarget, troopIdx: number, state: number, gods: TroopGods) => void;
export type TroopGods = ReturnType<BattleRoyaleTeamInfo['getGods']>;

/** What the tutorial hears of the player's taps. */
export const GuideClick = {
  askedToFound: 10001,
  founding: 10002,
  objectOpened: 10003,
  objectAction: 10004,
  fight: 10005,
  warningsOpened: 10006,
  defence: 10007,
  askedToMove: 10008,
  moving: 10009,
  castleAction: 10013,
} as const;
/** From where a player's card was opened. */
export const PLAYER_SOURCE = 14;
const SELF_PROMPT = 117003;

/**
 * Takes the key of a text, not the text itself.
 */
export const tip = (key: string) => services.floatTip(lang(key));
export const trigGuide = (click: number) => MsgDispatcher.Instance.sendEvent(MapEvent.GUIDE_CLICK, click);

/**
 * Only a tile of the outer area gets as far as the question. The tutorial hears of the question
 * and of the consent separately, so a player who declines has sent `askedToFound` but not
 * `founding`.
 */
function openCreateCastleTips(tile: rules.Tile): void {
  if (rules.getAreaId(tile.x, tile.y) !== rules.OUTER_AREA) {
    tip('205401');
    return;
  }
  trigGuide(GuideClick.askedToFound);
  askFirst(lang('205010'), () => {
    trigGuide(GuideClick.founding);
    royaleReq().reqBREnterMap2Play(tile);
  });
}

/**
 * Refusals are tried in a fixed order and the first that fits is the only one told: cooldown,
 * closed area, distance, then price. Without a castle on the map, or without a price for its
 * present place, nothing happens at all.
 */
function openMoveCityTips(x: number, y: number): void {
  const { myCastle } = royaleData();
  const from = myCastle.getMapMyCastle()?.point;
  if (!from) return;
  // The price depends on the place that is left, not on the one that is chosen.
  const cost = rules.transferFrom(from)?.q_need_resources;
  if (myCastle.getMoveCityCd() > 0) tip('205208');
  else if (!royaleData().isOpenArea(x, y)) tip('205203');
  else if (cost === undefined) return;
  else if (!rules.mayMoveTo(from, { x, y })) tip('205211');
  else if (cost > myCastle.getResource()) tip('205207');
  else {
    trigGuide(GuideClick.askedToMove);
    const crystal = rich(`[img=40,40,0,bottom]${fullVerPath(purpleIcon)}[/img]`);
    // A storm near the destination doesn't forbid the move. It only lengthens the question by a
    // warning.
    const warning = royaleData().isStormNear({ x, y }) ? ` ${lang('royaleStormThere')}` : '';
    askFirst(lang('205014', crystal, cost, x, y) + warning, () => {
      trigGuide(GuideClick.moving);
      royaleReq().reqBRMoveCity({ x, y });
    });
  }
}

/**
 * Only a mine uses `configId`, to look up its level; a mine missing from the table is named as
 * level 1. A type that is neither mine nor rogue camp gets the castle's name.
 */
function getCampName(type: number, configId: number): string {
  if (type === rules.PointType.mine) return lang('royaleMine', q_battleroyale_mine.get(configId)?.q_lv ?? 1);
  return lang(type === rules.PointType.rogue ? 'royaleRogues' : 'royaleCastle');
}

/** For a mine that the server hasn't described. */
const getMineBean = (level: number, { x, y }: rules.Tile) =>
  new BRMineViewBean({
    mineId: rules.mineIdAt({ x, y }),
    mId: rules.getMineByLv(level)?.q_id ?? 0,
    point: new PointBean({ x, y }),
  });

/**
 * For a tap whose meaning follows from the player's castle: the server may still be telling whether it stands, and before
 * that whether the battle has begun.
 */
export function whenCastleTold(act: () => void): void {
  // The season has to be known first, because it decides whether the castle is asked for at all.
  // Before the battle has begun `act` runs without the castle being told, so it must check the
  // stage itself, as `ifMayAct` does.
  whenTold(ResBRSeasonInfoMsg, () => {
    const { season, myCastle } = royaleData();
    if (myCastle.isTold || !season.isStageBegin) act();
    else askServer(whenCastleTold, new ReqBRMyCastleInfoMsg(), ResBRMyCastleInfoMsg, ifStillHere(act));
  });
}

/** Acts if the player's castle may give orders. If not, he is told why. */
function ifMayAct(act: () => void): void {
  // The castle's state is read inside the callback, since it may have arrived only with the answer
  // that was waited for.
  whenCastleTold(() => {
    const data = royaleData();
    const state = data.myCastle.getState();
    // The stage comes before the castle's state: until the battle has begun the castle may be
    // untold, and its state would give the wrong reason.
    if (!data.season.isStageBegin) data.season.tipOpenSeasonTime();
    else if (state === rules.CastleState.out) tip('205069');
    else if (state === rules.CastleState.unfounded) tip(data.isCanCreateBaseStage ? '205401' : '205070');
    else act();
  });
}

/**
 * Whether it is the player himself is decided by `id` alone; `serverId` serves only to look up
 * others.
 */
function openPlayerTips({ id, serverId }: Pick<RoleInfo, 'id' | 'serverId'>): void {
  if (id === services.data.CharactorInfo.personId) services.showPrompt(SELF_PROMPT);
  else CheckPlayer(id, PLAYER_SOURCE, { serverId, showBtn: false });
}

/** What the screens of the battle royale share. Dialogs are opened by number, so that each of them may use this. */
export const BattleRoyaleUtils = {
  atlasUrl,
  purpleIcon,
  teamIds: TroopGroup.battleRoyale as readonly number[],

  getAreaId: rules.getAreaId,
  getMonsters: rules.getMonsters,
  getMonstersByIndex: rules.getMonstersByIndex,
  marchDuration: rules.marchDuration,
  getRobotGods,
  getMineBean,
  getCampName,
  setCampItem,
  getPosText: ({ x, y }: rules.Tile): string => lang('royalePlace', x, y),
  getPower: (role: RoleInfo): number => role.fightPower,
  getScoreIcon: (score: number): string =>
    `${ResPath.BattleRoyaleUrl}cs_grade_${rules.scoreGrade(score)}.png`,
  getGuildJobTxt: jobName,
  // The state is the index into the list of texts. One beyond the list gives an empty text instead
  // of `undefined`.
  getFightStateTxt: (state: number): string => langList('royaleTeamStates')[state] ?? '',
  // The type has no influence at present: a value of 5 reads "5%" for each buff.
  getBuffNumber: (_buffType: number, value: number): string => `${value}%`,
  /** In seconds. */
  getStartSeasonTime: (): number => rules.secondsToNextSeason(GameUtils.timeToSrvZone(GameUtils.ServerUnix)),

  openBattleRoyale,
  openEditorTeamDlg,
  openCreateCastleTips,
  openMoveCityTips,
  openPlayerTips,
  ifMayAct,
  editorFightTeamTips,
  openJoinTips(): void {
    // Says nothing when the player can't found a castle now.
    if (royaleData().isCanCreateBase) tip('royaleJoin');
  },

  openProcessDlg: () => openDialog(Type.BattleRoyaleProcessDlg),
  /** 0 for the ranking by score, 1 for that of the situation. */
  openRankDlg: (kind: number) => openDialog(Type.BattleRoyaleRankDlg, [2 * kind, 2 * kind + 1]),
  openRewardDlg: (tab: number) => openDialog(Type.BattleRoyaleRewardDlg, tab),
  openBattleRoyaleFAQ: () => openDialog(Type.BattleRoyaleFAQ),
  openInfoDlg: (target: BRMineViewBean | BRRogueViewBean) => openDialog(Type.BattleRoyaleInfoDlg, target),
  openCheckCityDlg: (castle: BRCastleViewBean) => openDialog(Type.BattleRoyaleCheckCityDlg, castle),
  openCityDlg: () => openDialog(Type.BattleRoyaleCityDlg),
  // The fight dialog drops the callback before it makes use of it, so one opening leads to one
  // choice at most.
  openFightDlg: (target: FightTarget, callback: FightChoice) =>
    openDialog(Type.BattleRoyaleFightDlg, target, { callback }),
  /** Lets the player choose a troop for a job of `TroopJob` at a target. */
  chooseTroop(target: FightTarget, job: number, targetId: bigint, logLine?: string): void {
    // The request carries the caller's `targetId` and not an id from the target handed back, so
    // the two arguments must belong to the same object. State and gods, which the dialog passes
    // too, aren't needed here.
    BattleRoyaleUtils.openFightDlg(target, (_target, troopIdx) => {
      royaleReq().reqReqBRTroopOpt(job, troopIdx, targetId);
      if (logLine) H5Console.log(logLine);
    });
  },
  openRecordDlg: () => openDialog(Type.BattleRoyaleRecordDlg),
  openFightDetailDlg: (record: BRRecordBean) => openDialog(Type.BattleRoyaleFightDetailDlg, record),
};
