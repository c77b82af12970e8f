import { tutorial } from '../../core/tutorial';
import { D3Const } from '../../d3/core/d3Const';
import { q_mapbase, q_monster_pos_cfg } from '../../data/config/monsterTables';
import type { StorySglzone } from '../../data/config/zoneTables';
import { numberPairs } from '../../framework/utils/text';
import { clock } from '../../platform/clock';
import { TEAM_MY } from '../constants';
import { GameCenter } from '../entry/gameCenter';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import { CopyUtil } from '../zone/copyUtil';
import { type OnWaveFinish, WaveFight } from './waveFight';

/** The wave of a story zone: a trial of the tutorial, or one that opens a god's divine fire. */
export class StoryFight extends WaveFight {
  m_config!: StorySglzone;
  /** Those whose full anger the tutorial has been asked about. */
  private readonly asked = new WeakSet<Player3D>();

  setCopyInfo(config: StorySglzone, onFinish: OnWaveFinish) {
    this.m_config = config;
    this.m_onFinish = onFinish;
  }

  /** That of the idle fight, unless the story names its own. Without a row it is empty ground. */
  loadMap() {
    const { q_map } = this.m_config;
    const map = q_mapbase.find(q_map > 0 ? q_map : GameCenter.hookFight?.campaign.getConfig()?.q_map);
    if (map) fightScreen.page.setCopyName(map.mapName, '');
    this.scene.initSceneWithMapData(map);
    if (map) this.scene.beginAtBirthPoint(map);
  }

  override beginFight() {
    const gods = this.fightersOf(TEAM_MY);
    for (const [slot, anger] of numberPairs(this.m_config.q_rage))
      gods.find(god => god.teamPos === slot + 1)?.anger.setSp(anger);
    CopyUtil.playBossComing();
    this.refreshRound();
    this.bars.updateGodInfo(false);
    this.bars.startUpdateUIHp();
    this.countdown.beginUILimitTime(this.m_config.q_limit_time);
    this.rules.m_cancelInitGodSkill = true;
    super.beginFight();
    tutorial.guide?.checkEnterTryGodFight(this.m_config.q_id);
    clock.once(D3Const.INIT_FSM_DELAY, this, this.onStandardInitFSM);
  }

  protected get monsterInfo() {
    return this.m_config.q_mon_info;
  }

  getMonPosConfig() {
    return q_monster_pos_cfg.find(this.m_config.q_mon_pos);
  }

  // the tutorial

  /** It may want to show a big skill: it is asked once whenever a god's anger has filled. */
  override onUpdate() {
    super.onUpdate();
    if (!this.m_monsterList.length || this.ending.isDecided || this.pauses.m_stopForGuide) return;
    for (const god of this.fightersOf(TEAM_MY)) {
      if (god.anger.getSp() < god.anger.getSpMax()) this.asked.delete(god);
      else if (!this.asked.has(god) && this.triggerGodEnergyGuide(god)) return;
    }
  }

  onGuideOver() {
    this.pauses.setPauseFighting(false);
    this.onContinueFromGuide();
  }

  triggerGodEnergyGuide(god: Player3D): boolean {
    if (god.anger.getSp() < god.anger.getSpMax()) return false;
    this.asked.add(god);
    const release = () => this.onGuideOver();
    const model = god.getFightData().tsModelID;
    this.pauses.m_stopForGuide = !!tutorial.guide?.checkIsTriggerGodEnergy(
      this.zoneModelId,
      0,
      model,
      release,
    );
    return this.pauses.m_stopForGuide;
  }
}
