import { GodProtoManager } from '../../../../data/config/gods/godProtoManager';
import { TEAM_ENEMY, TEAM_MY } from '../../../../fight/constants';
import { GameCenter } from '../../../../fight/entry/gameCenter';
import { SUMMONED_TOO } from '../../../../fight/field/whoCounts';
import type { Player3D } from '../../../../fight/fighter/player3D';
import { TestFight } from '../../../../fight/modes/testFight';
import type { BeginTestFight } from '../../../../fight/modes/testFightAdapter';
import { H5Console } from '../../../../framework/h5Console';
import { clock } from '../../../../platform/clock';
import { createView } from '../../../../platform/kit/build';
import type { Component } from '../../../../platform/kit/component';
import { onTap } from '../../../framework/buttonEffects';
import { D3TestFight } from '../../../packages/D3TestFight';
import { TestFightChangeLevel } from './testFightChangeLevel';
import { TestFightDetail } from './testFightDetail';
import { type GodRow, TestFightSelectHero } from './testFightSelectHero';
import { showToolPage } from './toolPage';

const FIRST_LEVEL = 80;
const FULL_ANGER = 10000;
/** Who fights where nobody has been chosen. */
const USUAL_GODS = { [TEAM_MY]: [24009, 22004], [TEAM_ENEMY]: [33002, 33002] };

interface Side {
  readonly teamID: keyof typeof USUAL_GODS;
  gods: readonly GodRow[];
  level: number;
}

/** The developers' buttons over a test fight. They go with it. */
export class TestFightMain {
  static page: Component | null = null;

  private readonly view = createView(D3TestFight, 'MainPage');
  private readonly mine: Side = { teamID: TEAM_MY, gods: [], level: FIRST_LEVEL };
  private readonly theirs: Side = { teamID: TEAM_ENEMY, gods: [], level: FIRST_LEVEL };

  constructor(
    private readonly fight: TestFight,
    private readonly begin: BeginTestFight,
  ) {
    const { view } = this;
    TestFightMain.page = showToolPage(view);
    onTap(view.m_begin, () => this.onBegin());
    onTap(view.m_detail, () => new TestFightDetail(fight, view));
    onTap(view.m_fold, () => this.fold(view.m_buttons.visible));
    this.wire(this.mine, view.m_mine);
    this.wire(this.theirs, view.m_theirs);
    clock.frameLoop(1, this, this.followFight);
    // There is something to see at once, and nobody is chosen yet. A record waits for the troops that it is to be played with.
    if (!fight.m_testRecord)
      begin(fight, usualGods(TEAM_MY), usualGods(TEAM_ENEMY), this.mine.level, this.theirs.level);
  }

  private wire(side: Side, buttons: TestFightMain['view']['m_mine']) {
    const chosen = (gods: readonly GodRow[]) => Object.assign(side, { gods });
    onTap(buttons.m_gods, () => new TestFightSelectHero(side.gods, chosen, this.view));
    onTap(buttons.m_level, () => {
      new TestFightChangeLevel(side.level, level => Object.assign(side, { level }), this.view);
    });
    onTap(buttons.m_hallow, () => useHallow(side.teamID));
    onTap(buttons.m_health, () => this.forTeam(side, god => god.health.addHp(god.health.getHpMax(), true)));
    onTap(buttons.m_anger, () => this.forTeam(side, god => god.anger.addSp(FULL_ANGER)));
  }

  private onBegin() {
    const { fight, mine, theirs } = this;
    for (const side of [mine, theirs]) if (!side.gods.length) side.gods = usualGods(side.teamID);
    this.begin(fight, mine.gods, theirs.gods, mine.level, theirs.level);
    if (fight.m_testRecord) this.view.visible = false;
  }

  private fold(away: boolean) {
    this.view.m_buttons.visible = !away;
  }

  private forTeam({ teamID }: Side, act: (fighter: Player3D) => void) {
    for (const god of this.fight.field.getPlayerManager().getAllTeamPlayer(teamID, SUMMONED_TOO)) act(god);
  }

  private followFight() {
    if (!this.fight.isDeleted) return;
    clock.clearAll(this);
    if (TestFightMain.page === this.view) TestFightMain.page = null;
    this.view.dispose();
  }
}

/** Where the tables lack them, the first gods that are there stand in. */
function usualGods(teamID: Side['teamID']): GodRow[] {
  const { Protos_god, getProto_god } = GodProtoManager.Instance;
  const all = Protos_god.values();
  const ids = USUAL_GODS[teamID];
  return ids.flatMap((id, i) => getProto_god(id) ?? all[(teamID - TEAM_MY) * ids.length + i] ?? []);
}

function useHallow(teamID: number) {
  H5Console.log(`The test hallow of team ${teamID}`);
  const fight = GameCenter.displayFight;
  if (!(fight instanceof TestFight)) return;
  if (teamID === TEAM_MY) fight.useShengWu1();
  else fight.useShengWu2();
}
