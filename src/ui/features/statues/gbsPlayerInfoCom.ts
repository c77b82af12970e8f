/*
 * Shows a group of defenders in two tabs: the best team with its power and dragons, and the list
 * of whole teams. The owner feeds it through the setters, for monsters as well as for a player's
 * gods, and each setter fills only its own part. Slots may be empty, so teams keep their places
 * instead of closing up. `setState` is the one place where the tabs switch, and it tells the
 * callback that `onTabCb` stored.
 */
import { playButtonSound } from '../../../core/soundType';
import type { EnemyInfo } from '../../../data/enemyInfo';
import { TROOP_SIZE } from '../../../data/troops/troopIndex';
import { lang, langList } from '../../../framework/utils/lang';
import { warpWords } from '../../../framework/utils/text';
import type { Component } from '../../../platform/kit/component';
import { GodInfo, type GodPictorialInfo } from '../../../protocol/godRecords';
import type { DefenceGod, DragonOtherBean } from '../../../protocol/shownRecords';
import { drawGod } from '../../common/godIcons';
import * as CheckUtils from '../../common/players/checkUtils';
import { onTap } from '../../framework/buttonEffects';
import { setTap } from '../../framework/icons/clicks';
import { godItemUInil, monsterHead } from '../../framework/icons/heroIcon';
import { openGodDetailDialog } from '../../framework/utils/heroDialogs';
import type { GbsView } from './parts';

type Slot = GodInfo | GodPictorialInfo | undefined;
interface Team {
  power: number;
  slots: readonly Slot[];
}

/**
 * The first tab has two states, with and without dragons; only `teams` belongs to the second.
 */
const State = { troop: 0, withDragons: 1, teams: 2 } as const;
const TEAM_OF_GODS = 0;

/** Who stands by a statue: at a glance, or troop by troop. */
export class GbsPlayerInfoCom {
  private onState?: (state: number) => void;
  private defenders: readonly DefenceGod[] = [];
  private hasDragons = false;

  constructor(private readonly view: GbsView<'GbsPlayerInfo'>) {
    view.m_tab1.title = lang('107423');
    view.m_tab2.title = lang('113016');
    view.m_bestTitle.text = lang('116014');
    view.m_bestTip.text = lang('107420');
    view.m_dragonTitle.text = lang('107418');
    // The sound belongs to the press alone, so switching a tab from code stays silent.
    const press = (show: () => void) => () => {
      playButtonSound();
      show();
    };
    onTap(
      view.m_tab1,
      press(() => this.showFirstTab()),
    );
    onTap(
      view.m_tab2,
      press(() => this.setState(State.teams)),
    );
    view.m_teams.rows<Team>(drawTeam);
    view.m_dragons.rows<DragonOtherBean>((dragon, head) => {
      CheckUtils.setDragonIcon(head, dragon.dragonId, dragon.level, dragon.stars);
      onTap(head, () => CheckUtils.openCheckDragonDlg(CheckUtils.CheckDragonParam.getParam(dragon)));
    });
  }

  onTabCb(callback: (state: number) => void): void {
    this.onState = callback;
  }

  /**
   * Call this before `setBestGodTeam`: the icons drawn there search this list, and a god not found
   * in it gets no details on a tap.
   */
  setEnemys(defenders: readonly DefenceGod[]): void {
    this.defenders = defenders;
  }

  setGodTeam(troops: readonly { fightPower: bigint; gods: readonly DefenceGod[] }[]): void {
    // The power arrives as a bigint and is turned into a number, which is what `Team` and
    // `drawTeam` use.
    this.view.m_teams.items = troops.map(({ fightPower, gods }) => ({
      power: Number(fightPower),
      slots: godsByPlace(gods),
    }));
  }

  setMonsterTeam(monsters: EnemyInfo['monsters']): void {
    this.view.m_teams.items = [{ power: powerOf(monsters), slots: monsters }];
  }

  setBestGodTeam({ type, monsters }: EnemyInfo): void {
    this.view.m_best.rows<EnemyInfo['monsters'][number]>((entry, icon) => {
      // Empty places and teams of another type go to `drawSlot`; what remains is drawn as a god.
      if (!entry || entry.modelId <= 0 || type !== TEAM_OF_GODS) {
        drawSlot(icon, entry);
        return;
      }
      drawGod(icon, entry);
      const defender = this.defenders.find(god => god.godDetailInfo.modelId === entry.modelId);
      if (defender) tellOnTap(icon, defender.godDetailInfo);
    });
    this.view.m_best.items = monsters;
  }

  setBestGodPower(power: number): void {
    this.view.m_bestPower.m_Power.text = String(power);
  }

  setDragons(dragons: readonly DragonOtherBean[]): void {
    this.view.m_dragons.items = dragons;
    this.hasDragons = dragons.length > 0;
    // Dragons that arrive late change the first tab's state at once, but don't pull the player
    // away from the list of teams.
    if (this.view.m_state.selectedIndex !== State.teams) this.showFirstTab();
  }

  showFirstTab(): void {
    this.setState(this.hasDragons ? State.withDragons : State.troop);
  }

  private setState(state: number): void {
    this.view.m_state.selectedIndex = state;
    // Both states of the first tab mark it as chosen, so the test is for `teams` alone.
    this.view.m_tab1.m_c1.selectedPage = state === State.teams ? 'plain' : 'chosen';
    this.view.m_tab2.m_c1.selectedPage = state === State.teams ? 'chosen' : 'plain';
    this.onState?.(state);
  }
}

/**
 * A `GodInfo` keeps its power inside `abilityInfo`, the other records hold it directly. Empty
 * slots add 0: powers of 1200, none and 800 give 2000.
 */
export const powerOf = (slots: readonly Slot[]) =>
  slots.reduce((sum, one) => sum + ((one instanceof GodInfo ? one.abilityInfo : one)?.fightPower ?? 0), 0);

/**
 * `troopPos` counts from 1 and the array from 0. Gods at positions 1 and 3 land at indexes 0 and
 * 2, with undefined between them, and the length is `TROOP_SIZE` however few gods there are. If
 * two share a position, the first is taken.
 */
export const godsByPlace = (gods: readonly DefenceGod[]) =>
  Array.from(
    { length: TROOP_SIZE },
    (_, place) => gods.find(god => god.troopPos === place + 1)?.godDetailInfo,
  );

function drawTeam({ power, slots }: Team, row: GbsView<'GbsTeam'>, index: number): void {
  row.m_title.text = warpWords(langList('109006')[1] ?? '', index + 1);
  row.m_power.visible = power > 0;
  row.m_power.m_Power.text = String(power);
  row.m_slots.rows<Slot>((slot, icon) => drawSlot(icon, slot));
  row.m_slots.items = slots;
}

/**
 * The class of the record decides: a `GodInfo` has details to open and gets a tap, while any other
 * filled slot becomes a monster's head.
 */
function drawSlot(icon: Component, slot: Slot): void {
  if (!slot || slot.modelId <= 0) godItemUInil(icon);
  else if (slot instanceof GodInfo) {
    drawGod(icon, slot);
    tellOnTap(icon, slot);
  } else monsterHead(icon, slot.modelId, slot.level, true);
}

const tellOnTap = (icon: Component, god: GodInfo) =>
  setTap(icon, () => openGodDetailDialog({ modelId: god.modelId, god }));
