import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { SECOND } from '../../../framework/utils/durations';
import { PassedSeconds } from '../../../framework/utils/passedSeconds';
import { GetNumArray, split } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import {
  ReqGodJobGuildTechOptMsg,
  ReqGuildGetGuildListMsg,
  ReqGuildWaterTimeMsg,
  ResGodJobGuildTechChangeMsg,
  ResGuildQuitTimeMsg,
  ResGuildTechInfosMsg,
  ResGuildTechResetCostMsg,
} from '../../../protocol/guild';
import {
  ReqAddGuildHelpInfosMsg,
  ReqGetGuildHelpInfosMsg,
  ReqGiveGuildHelpMsg,
  ReqGuildHelpPersonalInfoMsg,
  ResAddGuildHelpInfosMsg,
} from '../../../protocol/guildHelp';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import {
  GuildSkillManager,
  q_guildtech,
  q_guildtech_group,
  type Tech,
} from '../../config/guild/guildSkillManager';
import { GuildHelpManager } from '../../config/guild/guildTables';
import { ItemProtoManager } from '../../config/itemProtoManager';
import { guildChanges, signRecord } from './guildChanges';
import { GuildDataModel, ownGuildId } from './guildDataModel';
import { chatLinesOf, GuildHelpData, HelpPrompt, helpMessages } from './guildHelpData';
import { GuildPackets } from './guildPackets';
import { nextAttrLines, type TechAttrLine, totalAttrLines } from './techLines';

/** What may be done to the skills of a class. */
export const TechOpt = { levelUp: 0, reset: 1, fetch: 2 } as const;

/** The player's guild and the others. Its skills are kept here; its red packets and its help in parts of their own. */
export class GuildDataNode extends GuildPackets {
  readonly helpData = new GuildHelpData();

  private _Data = new GuildDataModel();
  /** The row of each skill's present level, by class and type. */
  private readonly _techInfo = new Map<number, Map<number, number>>();
  private readonly _RP_Data = new Map<number, boolean>();
  private _resetCost = 0;
  private hasTechs = false;
  private helpIdsToAsk: bigint[] = [];
  private readonly passed = new PassedSeconds();

  override init(): void {
    this.on(ResMyPlayerInfoMsg, () => this.clear());
    super.init();
    for (const [type, apply] of guildChanges) {
      this.on(type, message => {
        apply(this._Data, message as never);
        signRecord(this._Data);
      });
    }
    MsgDispatcher.Instance.addListener(Message.NEW_DAY, this, this.askForDay);
    this.onQuietly(ResGuildQuitTimeMsg, () => {
      this.passed.take();
      clock.loop(SECOND, this, this.countQuitTime);
    });
    this.onQuietly(ResGuildTechInfosMsg, ResGodJobGuildTechChangeMsg, ResGuildTechResetCostMsg, message =>
      this.takeTechs(message),
    );
    this.onQuietly(...helpMessages, message => {
      this.helpData.take(message);
      MsgDispatcher.Instance.sendEvent(GuildHelpData.GUILD_HELP_UPDATE, message);
    });
  }

  override getData(): GuildDataModel {
    return this._Data;
  }

  /** At a login, which doesn’t tell how the requests for help stand. */
  private clear(): void {
    clock.clearAll(this);
    this._Data = new GuildDataModel();
    this._techInfo.clear();
    this._RP_Data.clear();
    this._resetCost = 0;
    this.hasTechs = false;
    this.forgetPackets();
  }

  /** The guild's activity, its boxes and the tributes count by the day. The list of guilds tells the activity. */
  private askForDay(): void {
    if (!ownGuildId()) return;
    this.send(new ReqGuildWaterTimeMsg());
    this.send(new ReqGuildGetGuildListMsg());
  }

  /** The list of guilds shows the wait, and has no timer of its own. */
  private countQuitTime(): void {
    const { _Data: data } = this;
    data.quitTime = Math.max(data.quitTime - this.passed.take(), 0);
    if (!data.quitTime) clock.clear(this, this.countQuitTime);
    this.notify();
  }

  // skills

  get ReSetCost(): number {
    return this._resetCost;
  }

  /** Whether the server has told of the skills since the login. */
  get knowsTechs(): boolean {
    return this.hasTechs;
  }

  /** A class of which the server hasn't told has its skills at level 0. */
  getTypeMids(job: number): ReadonlyMap<number, number> {
    return this._techInfo.get(job) ?? GuildSkillManager.Instance.defaultData.get(job) ?? new Map();
  }

  getTotalAttrList(job: number): TechAttrLine[] {
    return totalAttrLines(this.techsOf(job));
  }

  readonly getNextAttr = nextAttrLines;

  /** As "item,count". */
  getCostItems(techId: number): string[] {
    const tech = q_guildtech.get(techId);
    return tech && q_guildtech.containsKey(tech.q_next_lv_id) ? split(tech.q_cost, ';').filter(Boolean) : [];
  }

  canLevelUp(techId: number): boolean {
    const isHeld = ([id, count = 0]: number[]) => ItemProtoManager.Instance.getBagNumByMid(id) >= count;
    return (
      q_guildtech.containsKey(q_guildtech.get(techId)?.q_next_lv_id ?? 0) &&
      this.getCostItems(techId).every(cost => isHeld(GetNumArray(cost)))
    );
  }

  allisMaxLevel(job: number): boolean {
    return this.techsOf(job).every(
      tech => tech.q_lv >= GuildSkillManager.Instance.getMaxLvByType(tech.q_tech_type),
    );
  }

  /** The skill that rises next: the first of the lowest level. 0 for a class without skills. */
  nextTechId(job: number): number {
    return this.techsOf(job).sort((a, b) => a.q_lv - b.q_lv)[0]?.q_id ?? 0;
  }

  getRPvisible(job: number): boolean {
    return this.hasTechs && !!this._RP_Data.get(job);
  }

  _setRPData(): void {
    this._RP_Data.clear();
    for (const { q_job } of q_guildtech_group.values())
      this._RP_Data.set(q_job, this.canLevelUp(this.nextTechId(q_job)));
  }

  ReqGodJobGuildTechOpt(godJob: number, optFlag: number): void {
    this.send(new ReqGodJobGuildTechOptMsg({ godJob, optFlag }));
  }

  private techsOf(job: number): Tech[] {
    return [...this.getTypeMids(job).values()].flatMap(id => q_guildtech.get(id) ?? []);
  }

  private takeTechs(
    message: ResGuildTechInfosMsg | ResGodJobGuildTechChangeMsg | ResGuildTechResetCostMsg,
  ): void {
    if (message instanceof ResGuildTechInfosMsg) {
      this.hasTechs = true;
      for (const { godJob, techMIds } of message.godJobTechInfos) this.setTechs(godJob, techMIds);
    } else if (message instanceof ResGodJobGuildTechChangeMsg) {
      if (!message.godJobTechMIds.length) this._techInfo.delete(message.godJob);
      this.setTechs(message.godJob, message.godJobTechMIds);
    } else {
      this._resetCost = message.cost;
    }
    this._setRPData();
  }

  private setTechs(job: number, ids: readonly number[]): void {
    const techs = new Map(this.getTypeMids(job));
    for (const { q_id, q_tech_type } of ids.flatMap(id => q_guildtech.get(id) ?? []))
      techs.set(q_tech_type, q_id);
    this._techInfo.set(job, techs);
  }

  // help with hero pieces

  ReqAddGuildHelpInfos(itemId: number): void {
    // While the guild isn't known, the server alone judges.
    const level = this._Data.mGuildData?.simpleInfo.guildLevel ?? Infinity;
    if (level < GuildHelpManager.Instance.levelToAskFor(itemId)) services.showPrompt(HelpPrompt.guildTooLow);
    else {
      this.ask(new ReqAddGuildHelpInfosMsg({ itemId }), ResAddGuildHelpInfosMsg, () =>
        services.windows.closeGodPieceChoice(),
      );
      this.ReqGuildHelpPersonalInfo();
    }
  }

  ReqGetGuildHelpInfos(helpIds: bigint[]): void {
    for (const help of chatLinesOf(helpIds)) help.reqHelp = true;
    this.send(new ReqGetGuildHelpInfosMsg({ helpIds }));
  }

  /** Asks with the next frame, in place of what was to be asked then: two lists may show the same lines. */
  askAboutHelpSoon(helpIds: bigint[]): void {
    if (!helpIds.length) return;
    this.helpIdsToAsk = helpIds;
    clock.frameOnce(1, this, this.askAboutHelp);
  }

  private askAboutHelp(): void {
    this.ReqGetGuildHelpInfos(this.helpIdsToAsk);
  }

  ReqGiveGuildHelp(helpId: bigint, itemId: number, count: number): void {
    this.send(new ReqGiveGuildHelpMsg({ helpId, itemId, count }));
    this.ReqGuildHelpPersonalInfo();
  }

  ReqGuildHelpPersonalInfo(): void {
    this.send(new ReqGuildHelpPersonalInfoMsg());
  }
}
