import { fights } from '../../../core/fights';
import { hostPage } from '../../../core/hostPage';
import { fightScreen } from '../../../fight/ports';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import { loadCode } from '../../../platform/lateLoads';
import { report } from '../../../platform/report';
import { afterLoad } from '../../framework/registry';
import { FightPageCtrl } from './fightPageCtrl';

/** Milliseconds between two looks at whether the player has come into the game. */
const ARRIVAL_CHECK = 500;

/** Puts the page where fights and the client's frame look for it. */
export function offerBattlePage(): void {
  fightScreen.page = fights.page = FightPageCtrl.Instance;
  fightScreen.openTestTool = (fight, begin) =>
    afterLoad(
      loadCode(() => import('./testFight/testFightMain')),
      'The test tool',
      m => new m.TestFightMain(fight, begin),
    );
  if (hostPage.openTestFight) clock.loop(ARRIVAL_CHECK, hostPage, openTestFightOnArrival);
}

function openTestFightOnArrival() {
  if (!fights.handler || !fights.mainPage || services.loginScreen.current) return;
  clock.clear(hostPage, openTestFightOnArrival);
  hostPage.openTestFight = false;
  const open = (replay?: unknown) => MsgDispatcher.Instance.sendEvent(Message.Test_FIGHT, { replay });
  if (hostPage.testReplay)
    hostPage.testReplay.then(open, cause => report.error('The test replay has not come', cause));
  else open();
}
