import { createView } from '../../../platform/kit/build';
import { PageMain } from '../../packages/PageMain';
import { BossProgress } from './bossProgress';
import { ExpedSkipFight, ExpedSkipFightArc } from './expedSkipFight';
import { FightControls } from './fightControls';
import { GodCards } from './godCards';
import { LeftPanel } from './leftPanel';
import { TeamBars } from './teamBars';
import { TeamPowers } from './teamPowers';

/** The battle page's view, and an object for each of its areas. They go together with the main page. */
export function makePageParts(hideSkipButton: () => void) {
  const view = createView(PageMain, 'FightPageCom');
  view.visible = false;
  return {
    view,
    bars: new TeamBars(view),
    cards: new GodCards(view.m_GodList),
    controls: new FightControls(view),
    panel: new LeftPanel(view.m_LeftCom),
    progress: new BossProgress(view),
    powers: new TeamPowers(view),
    skipFight: new ExpedSkipFight(hideSkipButton),
    skipRing: new ExpedSkipFightArc(view.m_skipBt),
  };
}

export type PageParts = ReturnType<typeof makePageParts>;
