/*
 * Fills the tutorial's shared guidedFights object with functions that answer from the fight code.
 * Those about the shown or the idle fight look it up in GameCenter at each call, so they follow
 * whichever fight is current.
 */
import { guidedFights } from '../../core/tutorial';
import { warpChooseGodInfos } from '../../data/troops/fightingGods';
import { services } from '../../framework/services';
import { CopyUtil } from '../zone/copyUtil';
import { FightVerifyLogic } from '../zone/fightVerifyLogic';
import { GameCenter } from './gameCenter';
import { GameMessageHandler } from './gameMessageHandler';

/** Gives the tutorial its answers about fights. */
export function offerGuidedFights() {
  // The object is filled and not replaced, so modules that have already imported it see the
  // functions.
  Object.assign(guidedFights, {
    autoUseBigSkill: () => GameCenter.autoUseBigSkill,
    hideAutoFightOnHook: CopyUtil.hideAutoFightOnHook,
    quickSpeed: GameCenter.getQuickFightSpeed,
    // Any number other than 2 gets the answer for triple speed.
    canSpeedUp: speed => (speed === 2 ? GameCenter.canSpeedUpX2 : GameCenter.canSpeedUpX3),
    stopForGuide(stop) {
      const fight = GameCenter.displayFight;
      // A fight whose end has been checked is neither paused nor continued.
      if (!fight || fight.isDeleted || fight.m_checkedFightOver) return;
      fight.setPauseFighting(stop);
      if (stop) fight.onPauseForGuide();
      else fight.onContinueFromGuide();
    },
    resetTrigBossGuide: () => GameCenter.hookFight?.resetTrigBossGuide(),
    fightersOf: (troop, assistKey) =>
      warpChooseGodInfos(services.data.WarTeamData.getWarTeam(troop), assistKey).map(god =>
        Object.assign(god, { troopIndex: troop }),
      ),
    handleHookBeginFightCheck: FightVerifyLogic.handleHookBeginFightCheck,
    onGuideStoryFight: ([gods, zone, config, onFinish]) =>
      GameMessageHandler.Instance.onGuideStoryFight({ gods, zone, config, onFinish }),
  } satisfies typeof guidedFights);
}
