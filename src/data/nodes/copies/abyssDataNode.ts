import type { ShowRecord } from '../../../fight/records';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { lang } from '../../../framework/utils/lang';
import {
  type AbyssFBInfo,
  ReqAbyssSglPanelInfoMsg,
  ReqJoinAbyssSglMsg,
  ReqSweepAbyssSglMsg,
  ReqWinAbyssSglMsg,
} from '../../../protocol/abyss';
import { ResEndPanelBecomeStrongMsg, type ResSglZoneCountDownMsg } from '../../../protocol/zoneFight';
import type { DialogWindowVO } from '../../../ui/framework/dialogVo';
import type { WarResultVO } from '../../../ui/framework/warResults';
import { AbyssProtoManager } from '../../config/copies/abyssProtoManager';
import { CopyAllProtoManager } from '../../config/copyAllProtoManager';
import { CopyTypeName } from '../../config/copyTypeName';
import { DIAMONDS } from '../../config/currencies';
import { PromptProtoMgr } from '../../config/promptProtoMgr';
import type { EnemyInfo } from '../../enemyInfo';
import type { ModeData } from '../../replays/resultData';
import { VideoFightUtil } from '../../replays/videoFightUtil';
import { SelectGodPageParam } from '../../troops/selectGodPageParam';
import { damageWindowOf } from '../../zoneFights/damageWindow';
import { END_PANELS, type EndPanelMsg, endStatusOf, recordIdOf } from '../../zoneFights/endPanels';
import { ReplayRoad, type Watched } from '../../zoneFights/replayRoad';
import { NextFight, showResultDialog, warResult } from '../../zoneFights/warResult';
import { type Entered, ZoneFight } from '../../zoneFights/zoneFight';
import { AbyssState } from './abyssState';

/** Both times are milliseconds. */
export type OnAbyssFinish = (
  isWon: boolean,
  floor: number,
  records: ShowRecord[],
  beginTime: number,
  duration: number,
) => void;

/** What `Abyss_COPY_FIGHT` is raised with. */
export interface AbyssFightArguments extends Entered {
  countdown: ResSglZoneCountDownMsg;
  floor: number;
  onFinish: OnAbyssFinish;
}

type Sides = Pick<ModeData, 'self' | 'target'>;
/** The pass of another player has no end panel. */
type Replayed = Sides & { panel?: EndPanelMsg };

const NO_FIGHTS_LEFT = 103164;
const MOST_TORCHES_AT_ONCE = 99;

const tables = AbyssProtoManager.Instance;

/** A zone's torch, and the parameter that holds its price. */
export function torchOf(zoneId: number): { item: number; priceParam: number } {
  if (zoneId === CopyTypeName.copyChasm) return { item: -32, priceParam: 1 };
  return zoneId === CopyTypeName.copyChasm6
    ? { item: -35, priceParam: 3001 }
    : { item: -33, priceParam: 1001 };
}

/** The abyss: its fights, sweeps, results and replays. */
export class AbyssDataNode extends AbyssState {
  /** The dialog to which the replay of another player's pass leads back. */
  cachedInfoVO: DialogWindowVO | null = null;

  private readonly road = new ZoneFight();
  /** Where the last fight was: the page may have left the zone by its end. */
  private foughtZoneId = 0;
  private readonly replays = new ReplayRoad<Replayed>({
    play: (handler, args) => handler.onPlayFightVideoAbyss(args),
    flags: ({ panel }) => ({ showsLoading: !panel, canLeave: true }),
    showResult: watched => this.onPlayVideoFinish(watched),
    showStatistics: (watched, onHidden) => {
      const { self, target, panel } = watched.context;
      const zoneId = panel ? endStatusOf(panel).zoneModelId : this.curZoneId;
      damageWindowOf(zoneId)(self, target, damageOf(watched), watched.recordId, panel, onHidden);
    },
  });

  /** Makes the result of the last fight from the next list of zones, whoever asks for that. */
  private onZonesTold?: () => void;

  get self() {
    return this.road.self;
  }
  get target() {
    return this.road.target;
  }

  ReqJoinAbyssSgl(floor: number): void {
    const zoneId = this.curZoneId;
    const zone = tables.get_q_element_cfg(zoneId);
    if (zone && zone.q_challenge > 0 && this.getCount(zone) <= 0) {
      services.floatTip(PromptProtoMgr.Instance.wrapText(NO_FIGHTS_LEFT, zone.q_challenge));
      return;
    }
    const target = this.getTargetInfo(floor);
    this.road.join(new ReqJoinAbyssSglMsg({ zoneId, qId: floor }), () => ({
      target,
      page: SelectGodPageParam.buildEnemyInfo(target),
      onEntered: () => this.fight(zoneId, floor),
    }));
    // Not while it is unknown how many there are.
    if (this.TorchInfos[zoneId]?.torchCnt === 0) this.showBuyTorchWindow();
  }

  /** The zone may have been left since the sweep was paid for. */
  ReqSweepAbyssSgl(floor: number, zoneId: number): void {
    this.road.report(new ReqSweepAbyssSglMsg({ zoneId, qId: floor }), panel => {
      this.ReqAbyssSglPanelInfo();
      this.showResultDialog(warResult(zoneId, panel, null, { sweep: true }), true);
    });
  }

  /** The enemies of a floor; the strongest stands for them. */
  getTargetInfo(floor: number): EnemyInfo | undefined {
    const zone = tables.get_q_element_cfg(this.curZoneId);
    const row = tables.getAbyssZoneProto(this.curZoneId, floor);
    if (!zone || !row) return undefined;
    const enemy = CopyAllProtoManager.Instance.getEnemys(row.q_monster);
    const [player] = enemy.monsters.filter(one => !!one).sort((a, b) => b.fightPower - a.fightPower);
    return Object.assign(enemy, { name: lang('3305', zone.q_name, row.q_id), player });
  }

  showBuyTorchWindow(): void {
    if (!this.curZoneId) return;
    const { item, priceParam } = torchOf(this.curZoneId);
    const offer = () => ({
      itemRefID: item,
      itemNum: 0,
      maxNum: MOST_TORCHES_AT_ONCE,
      call: (count: number) => this.ReqBuyTorch(count),
      title: lang('buyItem'),
      btnTitle: lang('buyItem'),
      oneCount: Number(tables.getParam(priceParam)),
      costId: DIAMONDS,
      defaultTimes: 1,
    });
    // A server that lets the player in without a torch opens the formation window a moment later.
    services.openDialog(DialogWindowType.ItemBatchHandleTips, {
      args: { ...offer(), offer },
      isModal: true,
      sortingTop: true,
    });
  }

  // results

  /** Asks how far the player has come now, and makes the result with the fight that may follow. */
  getWarResult(
    zoneId: number,
    panel: EndPanelMsg,
    { self, target }: Sides,
    records: ShowRecord[] | null,
    done: (result: WarResultVO) => void,
  ): void {
    this.onZonesTold = () => {
      const others = {
        recordId: recordIdOf(panel) ?? null,
        self,
        target,
        EUIWnd: DialogWindowType.WarResultHurtRcdWind,
      };
      done(warResult(zoneId, panel, records, others, this.nextFight(zoneId, panel)));
    };
    // Should the connection break now, the next login asks anew.
    this.send(new ReqAbyssSglPanelInfoMsg({ zoneId }));
    // A fight may have burnt the last torch, and the result offers the next fight.
    this.ReqAbyssSglzoneTorchInfo(zoneId);
  }

  protected override takeZones(zones: readonly AbyssFBInfo[]): void {
    const tell = this.onZonesTold;
    this.onZonesTold = undefined;
    if (tell) this.newFloor = this.floorUnlockedBy(zones);
    super.takeZones(zones);
    tell?.();
  }

  private floorUnlockedBy(zones: readonly AbyssFBInfo[]): number {
    const risen = zones.findLast(({ zoneId, passedfloor }) => {
      const before = this.getAbyssInfo(zoneId);
      return before && before.passedfloor < passedfloor && passedfloor < tables.getMaxFloor(zoneId);
    });
    return risen ? risen.passedfloor + 1 : 0;
  }

  /** The result of a sweep leads nowhere: the page is still there. */
  showResultDialog(result: WarResultVO, isSweep: boolean): void {
    showResultDialog(result, isSweep ? null : () => this.goOn(result.nextFightState));
  }

  PlayVideoRecord(
    recordId: string,
    self: Sides['self'],
    target: Sides['target'],
    endPanel: unknown,
    fromStatistics: boolean,
  ): void {
    const panel = END_PANELS.some(Panel => endPanel instanceof Panel) ? (endPanel as EndPanelMsg) : undefined;
    this.replays.PlayVideoRecord(recordId, { self, target, panel }, fromStatistics && !!panel);
  }

  private onPlayVideoFinish(watched: Watched<Replayed>): void {
    const { panel, ...sides } = watched.context;
    if (panel) {
      this.showResult(panel, damageOf(watched), sides);
      return;
    }
    MsgDispatcher.Instance.sendEvent(Message.Copy_Reward_Panel_Close);
    services.sendUIMsg(UIMsgType.openPage, PageUIType.abyss);
    if (this.cachedInfoVO) services.sendUIMsg(UIMsgType.openDialog, this.cachedInfoVO);
  }

  private fight(zoneId: number, floor: number): void {
    this.foughtZoneId = zoneId;
    this.road.fight(
      panel => this.showResult(panel, null),
      entered => {
        const args: AbyssFightArguments = { ...entered, floor, onFinish: this.onFightFinish };
        MsgDispatcher.Instance.sendEvent(Message.Abyss_COPY_FIGHT, args);
      },
    );
  }

  private readonly onFightFinish: OnAbyssFinish = (isWon, floor, records, beginTime, duration) => {
    const show = (panel: EndPanelMsg) => this.showResult(panel, records);
    const times = { battleBeginTime: BigInt(Math.floor(beginTime)), battleTime: Math.floor(duration) };
    if (isWon) this.road.report(new ReqWinAbyssSglMsg({ zoneId: this.foughtZoneId, floor, ...times }), show);
    else this.road.reportLoss(show);
  };

  private showResult(panel: EndPanelMsg, records: ShowRecord[] | null, sides: Sides = this.road): void {
    this.getWarResult(this.foughtZoneId, panel, sides, records, result =>
      this.showResultDialog(result, false),
    );
  }

  private nextFight(zoneId: number, panel: EndPanelMsg): number {
    const zone = tables.get_q_element_cfg(zoneId);
    if (!zone || (zone.q_challenge > 0 && this.getCount(zone) <= 0)) return NextFight.none;
    if (panel instanceof ResEndPanelBecomeStrongMsg) return NextFight.again;
    return this.getPassedfloor(zoneId) < tables.getMaxFloor(zoneId) ? NextFight.nextStage : NextFight.none;
  }

  /** Back to the zone's floors, so that a formation window which is closed leaves the player there. */
  private goOn(nextFight: number): void {
    this.curZoneId = this.foughtZoneId;
    this.inSubZone = true;
    services.sendUIMsg(UIMsgType.openPage, PageUIType.abyss);
    this.dispatch();
    if (nextFight !== NextFight.none) this.ReqJoinAbyssSgl(this.Passedfloor + 1);
  }
}

const damageOf = ({ record }: Watched<Replayed>) =>
  record ? VideoFightUtil.getInjureRecordsFromVideo(record) : [];
