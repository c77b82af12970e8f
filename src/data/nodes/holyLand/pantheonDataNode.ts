import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import { ResGodTransferMsg } from '../../../protocol/godArms';
import { ResExchangeNewGodDetailInfoMsg } from '../../../protocol/godExchange';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { ResDecomposeGodMsg, ResGodLevelChangeMsg, ResGodResetMsg } from '../../../protocol/gods';
import * as wire from '../../../protocol/pantheon';
import { isHeld, PantheonProtoManager } from '../../config/holyLand/pantheonProtoManager';
import { q_funcopen_ProtoManger } from '../../config/qFuncopenProtoManger';
import { GodDataCtrl } from '../../gods/godDataCtrl';
import { isGodFire } from '../../gods/godRules';
import { getSimpleItem } from '../../text/simpleItems';
import { DataNode } from '../dataNode';
import { CellKind, CellRow, isLocked, PantheonFireInfo } from './pantheonCells';

const TOP_GODS = 5;
/** The level that all top gods need before the resonance takes energy. */
export const RESONANCE_FROM_LEVEL = 100;
const PAGE = 58;
/** A held button raises a god many times: the cells are asked about behind the last. */
const GROWTH_PAUSE = 500;

/** Five top gods lift those who are placed in the pantheon's cells. Beside the cells it has a resonance. */
export class PantheonDataNode extends DataNode {
  private readonly m_cells = new CellRow();
  private readonly m_fireInfo = new PantheonFireInfo();
  private m_topGodIds: bigint[] = [];
  private m_unlockCellCnt = 0;
  private m_reson: wire.PantheonResonBean | undefined;
  private wasEntered = false;

  init(): void {
    const { m_cells: main, m_fireInfo: fire } = this;
    this.on(wire.ResPantheonInfoMsg, info => this.takeInfo(info));
    this.on(wire.ResPantheonAddMsg, wire.ResPantheonRemoveMsg, wire.ResPantheonClearCdMsg, ({ cell }) =>
      this.takeCell(main, cell),
    );
    this.on(wire.ResPantheonUnlockMsg, ({ cell, unlockCellCnt }) => {
      this.m_unlockCellCnt = unlockCellCnt;
      this.takeCell(main, cell);
    });
    this.on(wire.ResPantheonBuyCellMsg, ({ cells }) => {
      main.setCells(cells);
      this.setWSDMainCityRedPoint();
    });
    this.on(
      wire.ResPantheonAddInFireMsg,
      wire.ResPantheonRemoveInFireMsg,
      wire.ResPantheonClearCdInFireMsg,
      ({ cell }) => this.takeCell(fire, cell),
    );
    this.on(wire.ResPantheonUnlockInFireMsg, ({ cell, unlockFireCellCnt }) => {
      fire.setUnlockFireCellCnt(unlockFireCellCnt);
      this.takeCell(fire, cell);
    });
    this.on(
      wire.ResPantheonActiveMsg,
      wire.ResPantheonFillMsg,
      wire.ResPantheonUpgradeMsg,
      wire.ResPantheonUpstageMsg,
      ({ resonBean }) => {
        this.m_reson = resonBean;
      },
    );
    // The top gods take those in the cells along, up and down.
    this.onQuietly(
      ResGodLevelChangeMsg,
      ResGodResetMsg,
      ResDecomposeGodMsg,
      ResGodTransferMsg,
      ResExchangeNewGodDetailInfoMsg,
      () => {
        if ([...main.cells, ...fire.cells].some(cell => cell.godId))
          clock.once(GROWTH_PAUSE, this, this.askForLevels);
      },
    );
  }

  // questions

  getCells(): wire.GodCellBean[] {
    return this.m_cells.cells;
  }

  /** The stored list: the page puts it in the order in which they stand, with 0 for an empty place. */
  getTopGodIds(): bigint[] {
    return this.m_topGodIds;
  }

  getUnlockCellCnt(): number {
    return this.m_unlockCellCnt;
  }

  getFireInfo(): PantheonFireInfo {
    return this.m_fireInfo;
  }

  get reson(): wire.PantheonResonBean | undefined {
    return this.m_reson;
  }

  /** What the highest levels of gods need. */
  get resonLevel(): number {
    return this.m_reson?.level ?? 0;
  }

  isActiveReson(): boolean {
    return this.resonLevel > 0;
  }

  isGodsMaxLevel(): boolean {
    const levels = this.m_topGodIds.map(id => GodDataCtrl.Instance.getGodPicByGodId(id)?.level ?? 0);
    return levels.filter(level => level >= RESONANCE_FROM_LEVEL).length === TOP_GODS;
  }

  /** Whether those in the cells lose levels when this god loses his: the lowest of the five leads them. */
  sinksWith(godId: bigint): boolean {
    const seated = [...this.getCells(), ...this.m_fireInfo.fireCells].map(cell => cell.godId).filter(Boolean);
    const free = GodDataCtrl.Instance.GodPicInfos.filter(god => !seated.includes(god.godId));
    const lowest = (gods: readonly GodPictorialInfo[]) =>
      gods.map(god => god.level).sort((a, b) => b - a)[TOP_GODS - 1] ?? 1;
    return seated.length > 0 && lowest(free.filter(god => god.godId !== godId)) < lowest(free);
  }

  /** 0 for a free cell. */
  godIn(index: number, kind: number = CellKind.temple): bigint {
    return (kind === CellKind.fire ? this.m_fireInfo : this.m_cells).find(index)?.godId ?? 0n;
  }

  /** Whom a cell of this kind can take. */
  candidatesFor(kind: number): GodPictorialInfo[] {
    const cells = [...this.getCells(), ...this.m_fireInfo.fireCells];
    const taken = new Set([...this.m_topGodIds, ...cells.map(cell => cell.godId)]);
    return GodDataCtrl.Instance.GodPicInfos.filter(
      god => !taken.has(god.godId) && isGodFire(god) === (kind === CellKind.fire),
    );
  }

  getCellCding(index: number): number {
    return this.m_cells.getCellCding(index);
  }

  /** Seconds until the next cell is free again; 0 while none rests. */
  get nextFreeCell(): number {
    const cooldowns = [...this.m_cells.cooldowns, ...this.m_fireInfo.cooldowns];
    return cooldowns.length ? Math.min(...cooldowns) : 0;
  }

  canOpenCell(): boolean {
    const row =
      this.m_cells.firstLocked && PantheonProtoManager.Instance.get_q_temple_unlock(this.m_unlockCellCnt + 1);
    return !!row && isHeld(getSimpleItem(row.q_price));
  }

  // red points

  /** The function that leads to the pantheon's page, and bears its red point. */
  get functionId(): number | undefined {
    return q_funcopen_ProtoManger.Instance.getProtobyType(PAGE, 0)?.q_id;
  }

  /** Whether a cell is free, and a god could take it. */
  getIconRedPoint(): boolean {
    const isFree = this.getCells().some(cell => !isLocked(cell) && !cell.godId && !cell.remainTime);
    return isFree && this.candidatesFor(CellKind.temple).length > 0;
  }

  /** It calls the player in once for each login. */
  setWSDMainCityRedPoint(): void {
    const id = this.getCells().length ? this.functionId : undefined;
    if (id) services.data.RPData.clientSetRP(id, !this.wasEntered && this.getIconRedPoint() ? 1 : 0);
  }

  setEnterFlag(flag: boolean): void {
    this.wasEntered = flag;
    this.setWSDMainCityRedPoint();
  }

  // requests

  reqPantheonInfo(callback?: (info: wire.ResPantheonInfoMsg) => void): void {
    this.ask(new wire.ReqPantheonInfoMsg(), wire.ResPantheonInfoMsg, callback);
  }

  reqPantheonAdd(index: number, godId: bigint): void {
    this.send(new wire.ReqPantheonAddMsg({ index, godId }));
  }

  reqPantheonAddInFire(index: number, godId: bigint): void {
    this.send(new wire.ReqPantheonAddInFireMsg({ index, godId }));
  }

  reqPantheonRemove(index: number): void {
    this.send(new wire.ReqPantheonRemoveMsg({ index }));
  }

  reqPantheonRemoveInFire(index: number): void {
    this.send(new wire.ReqPantheonRemoveInFireMsg({ index }));
  }

  reqPantheonUnlock(index: number): void {
    this.send(new wire.ReqPantheonUnlockMsg({ index }));
  }

  reqPantheonUnlockInFire(index: number): void {
    this.send(new wire.ReqPantheonUnlockInFireMsg({ index }));
  }

  reqPantheonBuyCell(): void {
    this.send(new wire.ReqPantheonBuyCellMsg());
  }

  reqPantheonClearCd(index: number): void {
    this.send(new wire.ReqPantheonClearCdMsg({ index }));
  }

  reqPantheonClearCdInFire(index: number): void {
    this.send(new wire.ReqPantheonClearCdInFireMsg({ index }));
  }

  reqPantheonActive(): void {
    this.raiseResonance(new wire.ReqPantheonActiveMsg());
  }

  reqPantheonFill(): void {
    this.send(new wire.ReqPantheonFillMsg());
  }

  reqPantheonUpgrade(): void {
    this.raiseResonance(new wire.ReqPantheonUpgradeMsg());
  }

  reqPantheonUpstage(): void {
    this.raiseResonance(new wire.ReqPantheonUpstageMsg());
  }

  /** Those in the cells rise with it, which the reply doesn't tell. */
  private raiseResonance(order: object): void {
    this.send(order);
    this.reqPantheonInfo();
  }

  private takeInfo(info: wire.ResPantheonInfoMsg): void {
    this.m_cells.setCells(info.cells);
    this.m_topGodIds = info.topGodIds;
    this.m_unlockCellCnt = info.unlockCellCnt;
    this.m_reson = info.resonBean;
    this.m_fireInfo.setFireCells(info.fireCells);
    this.m_fireInfo.setUnlockFireCellCnt(info.unlockFireCellCnt);
    for (const cell of [...info.cells, ...info.fireCells]) lift(cell);
    this.setWSDMainCityRedPoint();
  }

  private takeCell(row: CellRow, cell: wire.GodCellBean): void {
    const before = row.find(cell.index);
    if (before && before.godId !== cell.godId) release(before);
    row.setCell(cell);
    lift(cell);
    this.setWSDMainCityRedPoint();
  }

  private askForLevels(): void {
    this.reqPantheonInfo();
  }
}

function lift({ godId, minLvl, keepLvl, keepBreakcnt }: wire.GodCellBean): void {
  if (godId) services.data.GodData.setLevel(godId, { level: minLvl, keepLvl, keepBreakcnt });
}

/** Gives the god that has left this cell its own level back. */
function release({ godId, keepLvl, keepBreakcnt }: wire.GodCellBean): void {
  const own = { level: keepLvl, breakcnt: keepBreakcnt, keepLvl: 0, keepBreakcnt: 0 };
  if (godId) services.data.GodData.setLevel(godId, own);
}
