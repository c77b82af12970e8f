/*
 * Shows a row for each troop and redraws all of them on castle messages and once a second. A tap
 * reads the troop anew before it acts, because the one that was drawn may be out of date. The icon
 * edits an idle troop or calls back a busy one; the box looks for it on the map. Both ways rely on
 * whereIs, which turns a troop's state into the id of its place. onDisplay and onRemvoe belong
 * together, as one sets the listeners and the loop that the other drops.
 */
import { playButtonSound } from '../../../../core/soundType';
import { TroopJob } from '../../../../data/config/battleRoyale/rules';
import { MapEvent } from '../../../../data/nodes/battleRoyale/mapEvent';
import { type BattleRoyaleTeamInfo, TeamState } from '../../../../data/nodes/battleRoyale/teamInfo';
import { MsgDispatcher } from '../../../../framework/msgDispatcher';
import { lang } from '../../../../framework/utils/lang';
import { clock } from '../../../../platform/clock';
import type { DisplayNode } from '../../../../platform/node';
import { NotifyBRCastleInfoChangeMsg, ResBRMyCastleInfoMsg } from '../../../../protocol/battleRoyale';
import { askFirst } from '../../../common/askFirst';
import { onTap } from '../../../framework/buttonEffects';
import { HeroClick } from '../../../framework/icons/clicks';
import { godItemUI, godItemUInil } from '../../../framework/icons/heroIcon';
import { godItemUIFireMark } from '../../../framework/icons/marks';
import { BattleRoyaleUtils, type TroopGods } from '../battleRoyaleUtils';
import { MapUtils, NOWHERE, royaleData, royaleReq } from '../map/mapUtils';
import type { ViewOf } from '../map/views';
import { inSlots } from '../playerCards';

const REDRAW_PERIOD = 1000;
const ARROW_TURN = 90;

/** The questions before a troop is called back, by its state. */
const recallTexts: Readonly<Record<number, string>> = {
  [TeamState.defending]: '205212',
  [TeamState.marching]: '205214',
  [TeamState.mining]: '205215',
  [TeamState.helping]: '205213',
};

/** The panel of the player's troops: each can be edited, called back, or looked for on the map. */
export class PageDown {
  private readonly hub = MsgDispatcher.Instance;
  /**
   * The panel starts open, which the arrow's first rotation matches.
   */
  private m_nowShow = true;

  constructor(private readonly m_down: ViewOf<'DownPanel'>) {
    const { m_items, m_btnUpDown, m_arrow } = m_down.m_down;
    m_items.rows<number>((troopIdx, row, index) =>
      drawTeam(row, index, royaleData().myCastle.getMyTeam(troopIdx)),
    );
    m_arrow.rotation = ARROW_TURN;
    onTap(m_btnUpDown, () => {
      playButtonSound();
      this.slide(!this.m_nowShow);
    });
  }

  onDisplay(): void {
    this.hub.addNetListen(this, this.refresh, ResBRMyCastleInfoMsg, NotifyBRCastleInfoChangeMsg);
    this.hub.addListener(MapEvent.HIDE_TEAM_INFO, this, this.moveDown);
    this.refresh();
    clock.loop(REDRAW_PERIOD, this, this.refresh);
  }

  onRemvoe(): void {
    this.hub.removeNetListen(this);
    this.hub.removeListener(MapEvent.HIDE_TEAM_INFO, this, this.moveDown);
    clock.clearAll(this);
  }

  moveDown(): void {
    // The event may come when the panel is already down, and the tween mustn't play again then.
    if (this.m_nowShow) this.slide(false);
  }

  private slide(isUp: boolean): void {
    const { m_upTween, m_downTween, m_down } = this.m_down;
    // A quick second tap can come while the panel still moves. The opposite tween is stopped so
    // that the two don't pull against each other.
    (isUp ? m_downTween : m_upTween).stop();
    (isUp ? m_upTween : m_downTween).play();
    m_down.m_arrow.rotation = isUp ? ARROW_TURN : -ARROW_TURN;
    this.m_nowShow = isUp;
  }

  private refresh(): void {
    // The items are ids, not troops, so each row looks up its troop when it is drawn.
    this.m_down.m_down.m_items.items = BattleRoyaleUtils.teamIds;
  }
}

function drawTeam(row: ViewOf<'TroopCom'>, index: number, team: BattleRoyaleTeamInfo | undefined): void {
  const state = team?.state ?? TeamState.idle;
  // Wires a tap to an action that gets the troop as it is after ifMayAct, or undefined if the row
  // was drawn without one.
  const onAction = (part: DisplayNode, act: (now: BattleRoyaleTeamInfo | undefined) => void) =>
    onTap(part, () => {
      playButtonSound();
      // The server may tell only now where the troop is.
      BattleRoyaleUtils.ifMayAct(() => act(team && royaleData().myCastle.getMyTeam(team.troopIdx)));
    });
  row.name = `troop${index}`;
  row.m_icon.name = `order${index}`;
  // The index counts from 0, the name from 1.
  row.m_name.text = lang('115055', index + 1);
  row.m_state.text = BattleRoyaleUtils.getFightStateTxt(state);
  row.m_icon.title = lang(state === TeamState.idle ? '109032' : 'royaleRecall');
  row.m_gods.rows<TroopGods[number]>((god, icon) => {
    if (god) godItemUI(icon, { modelId: god.modelId, godId: god.godId, click: HeroClick.none });
    else godItemUInil(icon);
    // At this size only faces can be made out.
    icon.m_level.visible = icon.m_stars.visible = false;
    godItemUIFireMark(icon);
  });
  row.m_gods.items = inSlots(team?.getGods() ?? []);
  // Without a troop the icon does nothing, while the box still calls locate, which then opens the
  // editor.
  onAction(row.m_icon, now => now && editOrRecall(now, index));
  onAction(row.m_box, now => locate(now, index));
}

function editOrRecall(team: BattleRoyaleTeamInfo, index: number): void {
  // A fighting troop has no question here, so a tap on its icon does nothing.
  const question = recallTexts[team.state];
  if (team.state === TeamState.idle) BattleRoyaleUtils.openEditorTeamDlg(index);
  else if (question) askFirst(lang(question), () => recall(team.troopIdx));
}

/** From where it is now: it may have arrived while the player was asked. */
function recall(troopIdx: number): void {
  const team = royaleData().myCastle.getMyTeam(troopIdx);
  const place = team && whereIs(team);
  // An idle troop, or one whose details are missing, has no place, and no request is sent. The
  // test is against undefined, so that an id of zero would still count.
  if (place !== undefined) royaleReq().reqReqBRTroopOpt(TroopJob.recall, troopIdx, place);
}

/**
 * Tries three ways in order. A troop that is itself on the map is found by its id. One at a castle
 * or a mine is found by the position of that place. One with no id at all opens the editor. An id
 * without a known position does nothing.
 */
function locate(team: BattleRoyaleTeamInfo | undefined, index: number): void {
  const id = team && whereIs(team);
  const place = id === undefined ? NOWHERE : MapUtils.getTargetPos(id);
  if (id !== undefined && royaleData().mapInfo.mapTeam.has(id))
    MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION_HERO, id);
  else if (place !== NOWHERE) MsgDispatcher.Instance.sendEvent(MapEvent.LOCATION, place.x, place.y);
  else if (id === undefined) BattleRoyaleUtils.openEditorTeamDlg(index);
}

/** The id of the castle or the mine where a troop stands, or its own on the map. */
function whereIs(team: BattleRoyaleTeamInfo): bigint | undefined {
  // Every entry is worked out whatever the state is, hence the optional chaining on details that a
  // troop may lack. Idle has no entry and gives undefined.
  return {
    [TeamState.defending]: MapUtils.getMyCastleId(),
    [TeamState.marching]: team.troopMarching?.troopInMapId,
    [TeamState.mining]: team.troopMining?.mineId,
    [TeamState.helping]: team.troopBeHelp?.castleId,
    [TeamState.fighting]: team.troopFighting?.troopInMapId,
  }[team.state];
}
