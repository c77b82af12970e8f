/*
 * Answers what the idle fight asks of the main page and carries out what it wants shown there.
 * Nothing is kept here: each call looks up the main page anew, and without one the refreshes do
 * nothing.
 */
import { closeDialogByType } from '../../../core/dialogs';
import { GameConfig } from '../../../core/gameConfig';
import type { IdlePage } from '../../../fight/ports';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { neighbours } from '../../framework/neighbours';
import { openDialog } from '../../framework/openDialog';
import { openMapPage } from '../../framework/utils/links';
import { backPageMain } from '../../framework/utils/uiNav';
import { uiState } from '../../framework/utils/uiState';
import { getEnemyInfo } from './enemyTeam';
import { BOX_MOUTH } from './rewardBox';

/** What the idle fight does on the main page, and the windows that it opens over it. */
export const idlePage: IdlePage = {
  isCompeteTaskWithBoss: () => !!neighbours.mainPage?.isCompeteTaskWithBoss,
  mainCityIsInContainer: () => uiState.mainCityIsInContainer,
  getEnemyInfo,
  // In stage coordinates, or undefined while there is no main page.
  boxPoint: () => neighbours.mainPage?.BoxSprite.localToStage(BOX_MOUTH.x, BOX_MOUTH.y),
  setFightProfit: () => neighbours.mainPage?.setFightProfit(),
  playWordAnimation() {
    // HookWidgets._setMapInfo takes this flag and clears it, so it is raised before the refresh.
    // Raised afterwards, it would wait for a later run.
    GameConfig.isUpdataMapInfo = true;
    neighbours.mainPage?.refreshIdleFight();
  },
  onHookFightMade: () => neighbours.mainPage?.refreshIdleFight(),
  backPageMain,
  openMapPage,
  openBossTroops: callback => openDialog(Type.HookBossTeamDialog, null, { callback }),
  closeTroopWindows() {
    for (const type of [Type.SelectGodPage, Type.HookBossTeamDialog]) closeDialogByType(type);
  },
  announceTroop: chapter => openDialog(Type.HookTeamOpenDlg, [chapter]),
};
