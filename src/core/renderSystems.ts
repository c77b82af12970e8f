import { System } from '../framework/engine';
import { fights } from './fights';

/** Shows the idle fight. */
export class RenderSystem extends System {
  override addToEngine(): void {
    const { center } = fights;
    if (!center?.hookFight) return;
    center.hookFight.show();
    center.displayFight = center.hookFight;
  }

  override removeFromEngine(): void {
    fights.center?.hookFight?.hide();
  }

  override toString(): string {
    return 'RenderSystem';
  }
}

/** Shows the fight of a game mode with its controls, while the idle fight stands still. */
export class TempBattleSystem extends System {
  readonly fightType = 0;

  override addToEngine(): void {
    const { center, page, mainPage } = fights;
    if (!center) return;
    const { tempFight, hookFight } = center;
    if (!tempFight) {
      hookFight?.show();
      return;
    }
    center.displayFight = tempFight;
    mainPage?.OpenFightPage(this.fightType);
    page?.showAutoFightIcon(tempFight.rules.showAutoUseBigSkillUIButton);
    if (hookFight) hookFight.pauses.stopPlayerUpdate = true;
  }

  override removeFromEngine(): void {
    fights.mainPage?.CloseFightPage();
    const hookFight = fights.center?.hookFight;
    if (hookFight) hookFight.pauses.stopPlayerUpdate = false;
  }

  override toString(): string {
    return 'TempBattleSystem';
  }
}

/** Makes sure that the main 3D scene exists. Once made it stays. */
export class MainSceneRenderSystem extends System {
  override addToEngine(): void {
    fights.openMainScene?.();
  }

  override toString(): string {
    return 'MainSceneRenderSystem';
  }
}

/** Belongs to the idle fight's state, and has nothing to do there. */
export class BattleSystem extends System {
  override toString(): string {
    return 'BattleSystem';
  }
}
