import { askServer } from '../../../core/orders';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { D3Cfg } from '../../../d3/core/d3Cfg';
import { q_expedition_stage } from '../../../data/config/campaignTables';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { VideoFightUtil } from '../../../data/replays/videoFightUtil';
import {
  dynamicInfo,
  END_PANELS,
  type EndPanelMsg,
  endStatusOf,
  isWon,
} from '../../../data/zoneFights/endPanels';
import { GameCenter } from '../../../fight/entry/gameCenter';
import type { HookFight } from '../../../fight/hook/hookFight';
import type { ShowRecord } from '../../../fight/records';
import { CopyUtil, SkipAnswer } from '../../../fight/zone/copyUtil';
import { services } from '../../../framework/services';
import type { Component } from '../../../platform/kit/component';
import { stopTweens, tween } from '../../../platform/tween';
import {
  ReqExpedGetStageIdMsg,
  ReqJoinExpedFBMsg,
  ResExpedGetStageIdMsg,
  ResJoinExpedFBMsg,
} from '../../../protocol/expedition';
import { ReqSvrFightSglZoneMsg } from '../../../protocol/zoneFight';
import { ArcBarCtrl } from '../../framework/widgets/arcBarCtrl';

const SKIP_AFTER_STAGE = 1390008;
const Prompt = { tooEarly: 110007, notNow: 110008 } as const;
const BY_SERVER = 1;
const ENTERED = 1;
const PASS_STAGE = 11;
const RING_TIME = 1000;

/** Why the boss can't be left to the server now, if so. */
export function whyNotSkipBoss(): string | number | false {
  const answer = CopyUtil.hasSkipHookButton();
  if (answer === SkipAnswer.allowed) return false;
  if (answer !== SkipAnswer.tooEarly) return Prompt.notNow;
  const stage = q_expedition_stage.find(Number(services.globalValue(SKIP_AFTER_STAGE)));
  return PromptProtoMgr.Instance.wrapText(Prompt.tooEarly, stage ? D3Cfg.getStageName(stage) : '');
}

/** Has the server fight the boss of the campaign in the player's place. The boss's fight waits for the answers, while it lasts. */
export class ExpedSkipFight {
  constructor(private readonly onFought: () => void) {}

  /** On a new connection all is asked again: a boss who is beaten by then is known by the next stage, any other is fought anew. */
  onEnterFight() {
    const boss = GameCenter.hookFight;
    boss?.results.askUntilTold(() =>
      askServer(boss, new ReqExpedGetStageIdMsg(), ResExpedGetStageIdMsg, ({ nStageId }) => {
        if (nStageId === boss.campaign.m_bossCopy) this.enter(boss, nStageId);
        else boss.results.showWithoutPanel();
      }),
    );
  }

  /** Nothing that is on its way keeps the player from skipping the next fight. */
  resetEnterFight() {}
  resetFighting() {}

  private enter(boss: HookFight, nStageId: number) {
    const request = new ReqJoinExpedFBMsg({ nStageId, fightType: BY_SERVER });
    askServer(boss, request, ResJoinExpedFBMsg, ({ state }) => {
      if (state === ENTERED) this.fight(boss);
      else boss.results.showWithoutPanel();
    });
  }

  private fight(boss: HookFight) {
    askServer(boss, new ReqSvrFightSglZoneMsg(), END_PANELS, panel => {
      const { records, isWon, stageId } = outcomeOf(panel);
      if (stageId > 0) SDKOperate.fireBaseNotify(PASS_STAGE, 'pass_stage', stageId);
      this.onFought();
      boss.results.setServerFightResult(isWon, records);
      boss.results.showResult(panel, records, isWon);
    });
  }
}

/** The ring around the skip button, which fills while the server fights. */
export class ExpedSkipFightArc {
  private readonly m_ctrl: ArcBarCtrl;

  constructor(m_arc: Component) {
    this.m_ctrl = new ArcBarCtrl(m_arc);
    this.clear();
  }

  start() {
    this.clear();
    tween(this.m_ctrl, { progress: 1 }, RING_TIME);
  }

  clear() {
    stopTweens(this.m_ctrl);
    this.m_ctrl.progress = 0;
  }
}

function outcomeOf(panel: EndPanelMsg): { records: ShowRecord[][]; isWon: boolean; stageId: number } {
  const text = dynamicInfo(panel, 'otherMsg');
  const records = text
    ? VideoFightUtil.getInjureRecordListFromVideo({ otherMsg: VideoFightUtil.parseOtherMsg(text) })
    : [];
  return {
    records: records.length ? records : [[]],
    isWon: isWon(panel),
    stageId: endStatusOf(panel).subModelId,
  };
}
