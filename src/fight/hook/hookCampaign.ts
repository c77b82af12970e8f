import { askServer } from '../../core/orders';
import { q_expedition_stage, type Stage } from '../../data/config/campaignTables';
import { q_expedition_mon_build, q_hook_mon_build } from '../../data/config/monsterTables';
import type { Row } from '../../data/config/table';
import { q_sglzone_cfg } from '../../data/config/zoneTables';
import { H5Console } from '../../framework/h5Console';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import { ReqExpedGetStageIdMsg, ResExpedGetStageIdMsg } from '../../protocol/expedition';
import { GameCenter } from '../entry/gameCenter';
import { CopyUtil } from '../zone/copyUtil';
import { HookDataCtrl } from './hookDataCtrl';
import type { HookFight } from './hookFight';

export type BossBuild = Row<typeof q_expedition_mon_build>;

export const NO_STAGE = -1;

/** Where the campaign stands: the stage of the road, and that of the next boss. */
export class HookCampaign {
  /** The stage of the road. */
  m_nowCopy = 1;

  m_config: Row<typeof q_hook_mon_build> | undefined;

  m_zoneCfg: Row<typeof q_sglzone_cfg> | undefined;

  /** The stage of the next boss. */
  m_bossCopy = 1;

  m_expeditionStageCfgForBoss: Stage | undefined;

  /** On the road that of the road's stage, for the monsters' account level. */
  m_bossConfig: BossBuild | undefined;

  constructor(private readonly fight: HookFight) {}

  getConfig() {
    return this.m_config;
  }

  /** The player may call the boss before it is answered: that question is the fight's, and this one stands beside it. */
  _getNewStage() {
    askServer(this, new ReqExpedGetStageIdMsg(), ResExpedGetStageIdMsg, ({ nStageId, nHookStageId }) => {
      this.m_bossCopy = nStageId;
      this.m_bossConfig = q_expedition_mon_build.find(nHookStageId);
      if (nStageId === NO_STAGE) return;
      this.m_expeditionStageCfgForBoss = q_expedition_stage.find(nStageId);
      this._setAutoFight();
    });
  }

  setStage(stageId: number, wave: number) {
    this.m_nowCopy = stageId;
    this.fight.packs.m_nowWave = wave;
    this.m_config = q_hook_mon_build.find(stageId);
    this.m_zoneCfg = q_sglzone_cfg.find(0);
    if (!this.m_zoneCfg) H5Console.error('Severe warning: q_sglzone_cfg has no row 0');
  }

  /** Whether the stage that the server has given the road lies on another map. */
  isBigChange(): boolean {
    const next = q_hook_mon_build.find(services.data.ExpeditonNode.HookStageId);
    return !!next && next.q_map !== this.m_config?.q_map;
  }

  _setAutoFight() {
    const stageId = this.m_expeditionStageCfgForBoss?.q_stageId ?? 0;
    if (CopyUtil.hideAutoFightOnHook(stageId)) GameCenter.setAutoUseBigSkill(false, lang('1300'));
    else if (HookDataCtrl.Instance.isChallengeBossStopAutoChapter(stageId))
      GameCenter.setAutoUseBigSkill(false);
    // the switch stays as it is, but an earlier stage's lock goes
    else GameCenter.setAutoUseBigSkill(GameCenter.autoUseBigSkill);
  }

  /** Whether the server has told who the next boss is, or that there is none. */
  get knowsBoss(): boolean {
    return this.m_bossCopy === NO_STAGE || !!this.m_expeditionStageCfgForBoss;
  }

  getExpedStageCfg(): Stage | undefined {
    return this.m_expeditionStageCfgForBoss;
  }
}
