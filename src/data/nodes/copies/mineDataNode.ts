/*
 * Keeps the player's mines and those of others whom he may rob, sends the requests about them and
 * opens the windows that go with them. ResMineInfoMsg brings the whole state, and later answers
 * change the kept message in place, so the getters read the newest counts. Changed mines pass
 * through replaceMines, and levels through takeLevel, which tells whether a rise is to be
 * celebrated. Levels and recoveries are paid for through confirmPayment, which is handed the
 * request to send as a callback.
 */
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { rich } from '../../../framework/utils/text';
import * as wire from '../../../protocol/mine';
import { MINE_KINDS, MineProtoMgr } from '../../config/copies/mineProtoMgr';
import { DIAMONDS } from '../../config/currencies';
import { PromptProtoMgr } from '../../config/promptProtoMgr';
import { VipProtoManager } from '../../config/vipProtoManager';
import { getRichIcon } from '../../text/icons';
import { DataNode } from '../dataNode';
import { MineUpLvItemInfo } from './mineUpLvItemInfo';

export const MinePrompt = { topLevel: 220002, robbedBare: 220004, thatIsYou: 117003 } as const;

const ITEM_REWARD = 6;
const protos = MineProtoMgr.Instance;

/**
 * What takeHarvest needs of an answer, so that a single harvest and a harvest of several mines can
 * share it.
 */
type Harvest = Pick<wire.ResMineInfoMsg, 'harvestCnt' | 'buyCnt' | 'level' | 'exp'>;
type Theft = Pick<wire.ResMineStealMsg, 'tagetPlayerId' | 'stealCnt' | 'stealRemainTime'>;

/** The player's four mines, and those of others whom he may rob. */
export class MineDataNode extends DataNode {
  /**
   * Null until the first ResMineInfoMsg. Until then partial answers leave it alone, and the
   * getters count from 0.
   */
  m_mineInfo: wire.ResMineInfoMsg | null = null;
  private stealList: readonly wire.MinePlayerBean[] = [];
  private log: wire.ResMineLogMsg | null = null;
  /**
   * The player who was looked at last. He is kept apart from the list of victims, so a theft has
   * to update him as well.
   */
  private otherPlayer: wire.MinePlayerBean | null = null;

  init(): void {
    this.on(wire.ResMineInfoMsg, message => this._updateMineInfo(message));
    this.on(wire.ResMineHarvestMsg, message => this._updateMineHarvest(message));
    this.on(wire.ResMineOneKeyHarvestMsg, message => this._updateOneKeyHarvest(message));
    this.on(wire.ResMineStealListMsg, message => this._updateMineStealList(message));
    this.on(wire.ResMineStealMsg, message => this._updateMineSteal(message));
    this.on(wire.ResMineOneKeyStealMsg, message => this._updateOneKeySteal(message));
    this.on(wire.ResMineLogMsg, message => this._updateMineLog(message));
    this.on(wire.ResMineRecoverMsg, message => this._updateMineRecover(message));
    this.on(wire.ResMineUpgardeMsg, message => this._updateMineUpgar(message));
    this.on(wire.ResMineBuyMsg, message => this._updateBuyCount(message));
    this.on(wire.ResMinePlayerMsg, message => this._updateOtherPlayerInfo(message));
    this.on(wire.ResMineOnekeyRecoverMsg, message => this._updateOneKeyRecover(message));
  }

  mineInfo(): wire.ResMineInfoMsg | null {
    return this.m_mineInfo;
  }

  mineStealList(): readonly wire.MinePlayerBean[] {
    return this.stealList;
  }

  mineLogInfo(): wire.ResMineLogMsg | null {
    return this.log;
  }

  /** A thief needs a theft to spare, and a mine that is ready, not robbed bare, and new to him. */
  canSteal({ remainTime, stealPlayerIds }: wire.MineBean): boolean {
    const settings = protos.mainCfg;
    // With limits of 5 thefts and 3 thieves, a player who has stolen 4 times may rob a ready mine
    // that 2 others have robbed, but not one where he is among the 2. Without the configuration
    // nothing can be robbed.
    return (
      !!settings &&
      remainTime <= 0 &&
      (this.m_mineInfo?.stealCnt ?? 0) < settings.q_stealmine_Times &&
      stealPlayerIds.length < settings.q_stolenmine_Times &&
      !stealPlayerIds.includes(services.data.CharactorInfo.personId)
    );
  }

  // requests

  reqMineInfo(): void {
    this.send(new wire.ReqMineInfoMsg());
  }

  reqMineHarvest(index: number): void {
    this.send(new wire.ReqMineHarvestMsg({ index }));
  }

  reqOneKeyHarvest(): void {
    this.send(new wire.ReqMineOneKeyHarvestMsg());
  }

  reqMineSteal(tagetPlayerId: bigint, index: number): void {
    this.send(new wire.ReqMineStealMsg({ tagetPlayerId, index }));
  }

  reqOneKeySteal(tagetPlayerId: bigint): void {
    this.send(new wire.ReqMineOneKeyStealMsg({ tagetPlayerId }));
  }

  reqMineBuy(count: number): void {
    this.send(new wire.ReqMineBuyMsg({ count }));
  }

  reqMineUpgarde(): void {
    this.send(new wire.ReqMineUpgardeMsg());
  }

  reqMineRecover(index: number): void {
    this.send(new wire.ReqMineRecoverMsg({ index }));
  }

  reqOneKeyRecover(): void {
    this.send(new wire.ReqMineOnekeyRecoverMsg());
  }

  reqMineStealList(): void {
    this.send(new wire.ReqMineStealListMsg());
  }

  reqMineLog(): void {
    this.send(new wire.ReqMineLogMsg());
  }

  reqMinePlayer(playerId: bigint, callback: (answer: wire.ResMinePlayerMsg) => void): void {
    // Ties the callback to the player asked for, so an answer about somebody else does not serve
    // it.
    const isHis = ({ minePlayer }: wire.ResMinePlayerMsg) => minePlayer.role.roleId === playerId;
    this.ask(new wire.ReqMinePlayerMsg({ playerId }), wire.ResMinePlayerMsg, callback, isHis);
  }

  // windows

  checkOtherPlayer(playerId: bigint): void {
    if (playerId === services.data.CharactorInfo.personId) PromptProtoMgr.ShowText(MinePrompt.thatIsYou);
    else services.windows.showMiner(playerId);
  }

  get harvestsLeft(): number {
    const { harvestCnt = 0, buyCnt = 0 } = this.m_mineInfo ?? {};
    // With 10 harvests from the configuration, 11 taken and 2 bought, 10 - 11 + 2 leaves 1.
    return (protos.mainCfg?.q_mining_Num ?? 0) - harvestCnt + buyCnt;
  }

  /** Nor does it help him then to have the mines ready. */
  get whyNoHarvest(): string | false {
    // False means that nothing stands in the way. Otherwise it is the text that confirmPayment
    // passes on as whyNot.
    return this.harvestsLeft <= 0 && lang('mineNoHarvests');
  }

  get harvestsForSale(): number {
    // A VIP limit of 5 with 2 bought today leaves 3.
    return VipProtoManager.Instance.getCanBuyMineCount() - (this.m_mineInfo?.vipDayBuyCnt ?? 0);
  }

  openBuyCount(): void {
    if (!this.m_mineInfo) return;
    // The count is handed over as a function, so it can be read anew after a purchase has changed
    // it.
    services.windows.offerHarvests(
      () => this.harvestsForSale,
      protos.mainCfg?.q_mine_price ?? 0,
      count => this.reqMineBuy(count),
    );
  }

  openUpLvDlg(): void {
    // A price of 0 means that the mines are not known yet or stand at the top level, and then
    // there is nothing to ask.
    const price = this.levelPrice;
    if (!price) return;
    // A harvest that is answered meanwhile makes the level cheaper, or brings it itself: then the next one costs more.
    const pay = () => (this.levelPrice === price ? this.reqMineUpgarde() : this.openUpLvDlg());
    // The player pays no other price than the one he agreed to: if 50 was shown and a harvest has
    // made it 40, pay asks again with 40 instead of sending the request.
    confirmPayment('118014', price, pay);
  }

  /** In diamonds. */
  get levelPrice(): number {
    const { level = 0, exp = 0 } = this.m_mineInfo ?? {};
    // Level 0 stands for mines not told yet and gives 0, as the top level does.
    return level && !this.isTopLevel ? protos.getUpCostCount(level, exp) : 0;
  }

  get isTopLevel(): boolean {
    return !!this.m_mineInfo && protos.isMaxLv(this.m_mineInfo.level);
  }

  openRecoverDlg(kind: number, _mine: wire.MineBean, cost: number): void {
    // The waiting may end by itself while the player thinks, and the mine be told anew.
    const waits = () => this.m_mineInfo?.mines.some(mine => mine.index === kind && mine.remainTime > 0);
    // The mine is looked up again when the player agrees, because replaceMines puts new objects in
    // the list and one held from before would show an old remainTime. If the waiting is over,
    // nothing is sent.
    confirmPayment('mineFinishOne', cost, () => waits() && this.reqMineRecover(kind), this.whyNoHarvest);
  }

  openOneKeyRecoverDlg(): void {
    const mines = this.m_mineInfo?.mines;
    if (!mines) return;
    // One sum for the mines as they stand now: 3, 0, 5 and 2 make one question about 10.
    const cost = mines.reduce((sum, mine) => sum + protos.getRecoverNeedNum(mine.remainTime), 0);
    confirmPayment('118026', cost, () => this.reqOneKeyRecover(), this.whyNoHarvest);
  }

  openMineUpLevelDlg(level: number): void {
    // The window sets the profits of two neighbouring levels side by side, so both rows must
    // exist; otherwise it stays closed.
    if (!protos.getLevelCfg(level - 1) || !protos.getLevelCfg(level)) return;
    const lineOf = (kind: number) =>
      new MineUpLvItemInfo(
        protos.getItemMid(kind),
        protos.getProfit(kind, level - 1),
        protos.getProfit(kind, level),
      );
    services.windows.showMineLevel(MINE_KINDS.map(lineOf));
  }

  _openHappyGetDlg(items: readonly wire.MineSimpleItem[], onClose: () => void): void {
    const rewards = items.map(({ modelId, num, crit }) => ({
      type: ITEM_REWARD,
      itemModelId: modelId,
      num,
      multiple: crit,
    }));
    // One item with a crit above 1 is enough for the tip.
    const isLucky = items.some(({ crit }) => crit > 1);
    const tip = isLucky ? warpColorStr(GlobalConst.ORANGE, lang('118106')) : null;
    services.windows.showHarvest(rewards, tip, onClose);
  }

  // answers

  private _updateMineInfo(message: wire.ResMineInfoMsg) {
    // The message itself becomes the state and is changed by the later answers, so whoever holds
    // it sees those changes.
    this.m_mineInfo = message;
  }

  private _updateMineHarvest(message: wire.ResMineHarvestMsg) {
    this.takeHarvest(message, [message.mine], [message.mineSimpleItem]);
  }

  private _updateOneKeyHarvest(message: wire.ResMineOneKeyHarvestMsg) {
    this.takeHarvest(message, message.mines, message.mineSimpleItems);
  }

  private _updateMineStealList({ players }: wire.ResMineStealListMsg) {
    this.stealList = players;
  }

  private _updateMineSteal(message: wire.ResMineStealMsg) {
    this.takeTheft(message, [message.mine]);
  }

  private _updateOneKeySteal(message: wire.ResMineOneKeyStealMsg) {
    this.takeTheft(message, message.mines);
  }

  private _updateMineLog(message: wire.ResMineLogMsg) {
    this.log = message;
  }

  private _updateMineRecover({ mine }: wire.ResMineRecoverMsg) {
    replaceMines(this.m_mineInfo, [mine]);
  }

  private _updateOneKeyRecover({ mines }: wire.ResMineOnekeyRecoverMsg) {
    replaceMines(this.m_mineInfo, mines);
  }

  private _updateMineUpgar({ level, exp }: wire.ResMineUpgardeMsg) {
    // A bought level is celebrated at once, as no harvest window stands before it.
    if (this.takeLevel(level, exp)) this.openMineUpLevelDlg(level);
  }

  private _updateBuyCount({ buyCnt, vipDayBuyCnt }: wire.ResMineBuyMsg) {
    if (this.m_mineInfo) Object.assign(this.m_mineInfo, { buyCnt, vipDayBuyCnt });
  }

  private _updateOtherPlayerInfo({ minePlayer }: wire.ResMinePlayerMsg) {
    this.otherPlayer = minePlayer;
  }

  /** A level that the harvest brought is celebrated when the harvest has been seen. */
  private takeHarvest(
    { harvestCnt, buyCnt, level, exp }: Harvest,
    mines: readonly wire.MineBean[],
    items: readonly wire.MineSimpleItem[],
  ) {
    if (this.m_mineInfo) Object.assign(this.m_mineInfo, { harvestCnt, buyCnt });
    replaceMines(this.m_mineInfo, mines);
    // The outcome is kept for celebrate, which may run much later, when the levels can no longer
    // be compared.
    const hasRisen = this.takeLevel(level, exp);
    const celebrate = () => hasRisen && this.openMineUpLevelDlg(level);
    // With items, the celebration waits as the closing callback of the harvest window. Without
    // them no window opens, so it must be called here or it would be lost.
    if (items.length) this._openHappyGetDlg(items, celebrate);
    else celebrate();
  }

  /** Tells whether the level has risen. */
  private takeLevel(level: number, exp: number): boolean {
    const info = this.m_mineInfo;
    if (!info) return false;
    // Compared before the new level is written, or the two would be equal. From 3 to 4 gives true;
    // more experience within level 4 gives false.
    const hasRisen = level > info.level;
    Object.assign(info, { level, exp });
    return hasRisen;
  }

  private takeTheft({ tagetPlayerId, stealCnt, stealRemainTime }: Theft, mines: readonly wire.MineBean[]) {
    if (this.m_mineInfo) Object.assign(this.m_mineInfo, { stealCnt, stealRemainTime });
    // The robbed player may stand in the list and be the one looked at, as two separate objects,
    // so both places are gone through. Either may be missing.
    for (const player of [...this.stealList, this.otherPlayer]) {
      if (player?.role.roleId === tagetPlayerId) replaceMines(player, mines);
    }
  }
}

/** Puts changed mines in the place of those of their kinds. */
export function replaceMines(owner: { mines: wire.MineBean[] } | null, changed: readonly wire.MineBean[]) {
  // The order and number of the mines stay as they were: with kinds 1 to 4 and a changed 3, only
  // the third is exchanged. Mines of a kind that the owner lacks are ignored, and so is an owner
  // of null.
  if (owner) owner.mines = owner.mines.map(mine => changed.find(one => one.index === mine.index) ?? mine);
}

function confirmPayment(question: string, cost: number, does: () => void, whyNot?: string | false): void {
  // The same cost goes into the costs and into the question, so the amount in the text agrees with
  // the one listed.
  services.windows.takeUp(() => ({
    whyNot,
    costs: [{ id: DIAMONDS, num: cost }],
    question: lang(question, rich(`${getRichIcon(DIAMONDS)}${cost}`)),
    does,
  }));
}
