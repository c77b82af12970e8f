/*
 * Rolls through a list of guild names, stops on the opponent and then reveals that guild's troops.
 * The flow starts in onMatchGuild, which begins the roll or settles the area, then fills the guild
 * card and both lists from the match data. The roll itself passes from startAnim through frameLoop
 * to stopAnim, and a delayed showTargetGuild ends it. Two flags, inMatching and waitShow, mark
 * those two phases, and isBusy joins them so that other updates do not disturb a running roll.
 */
import { CutName } from '../../../core/playerName';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { clamp } from '../../../platform/clamp';
import { clock } from '../../../platform/clock';
import type {
  CrossGvgGodTroop,
  CrossGvgGuildInfo,
  CrossGvgGuildSimple,
  MatchOther,
} from '../../../protocol/crossGuildWar';
import { GVGUtils } from '../../common/guildWar/gvgUtils';
import { Effect } from './effect';
import { drawTroop, medalUrl, type Part, serverName, war } from './parts';

const NO_OPPONENT = 111073;
const ROWS = 5;
const ROWS_ABOVE_OPPONENT = 2;
const CHOSEN_SCALE = 1.2;
const REVEAL_DELAY = 1000;
const InfoButton = { gap: 5, leastX: 364 } as const;

type ShownGuild = Partial<Pick<CrossGvgGuildSimple, 'name' | 'badgeQid' | 'serverId' | 'rank' | 'cheerCnt'>>;

export function drawGuild(panel: Part<'GVGGuildCom'>, guild: ShownGuild): void {
  const { m_n2: name } = panel;
  panel.m_n1.url = medalUrl(guild.badgeQid);
  name.text = CutName(guild.name);
  // The name must be set before this, since its measured width places m_n3. With the name at x
  // 100, a width of 200 gives 305, so the minimum of 364 holds; a width of 300 gives 405.
  panel.m_n3.x = Math.max(name.x + name.textWidth + InfoButton.gap, InfoButton.leastX);
  panel.m_n4.m_n1.text = serverName(guild.serverId);
  panel.m_n5.text = lang('111027');
  panel.m_n6.text = String(guild.rank);
  panel.m_n7.url = GVGUtils.cheerIconURL;
  panel.m_n14.text = String(guild.cheerCnt);
  panel.m_n8.url = GVGUtils.PhysicalUrl;
}

/** Rolls through the names of guilds, stops at the opponent's, and then shows its troops. */
export class MatchingArea {
  private animDura = 0;
  private inMatching = false;
  private waitShow = false;
  private matches: (MatchOther | null)[] = [];
  private readonly found = new Effect('UIEffect_peipeishang', { x: 116, y: -83 });

  constructor(private readonly view: Part<'MainDownCom'>) {
    const { m_n1: names, m_n5: troops, m_n6: hint } = view;
    names.looping = true;
    names.scrollPane.touch = names.scrollPane.wheel = false;
    names.rows<MatchOther | null>((guild, row) => {
      // Undoes the enlargement that stopAnim gives to the opponent's row, which would otherwise
      // stay when the list is drawn again.
      row.setScale(1);
      row.m_state.selectedIndex = Number(!!guild);
      row.m_n0.url = medalUrl(guild?.badgeQid);
      row.m_n1.text = CutName(guild?.name);
    });
    troops.rows<CrossGvgGodTroop>((troop, row) => drawTroop(row, troop, troop.index));
    hint.text = lang('gvgNoOpponent');
  }

  get isBusy(): boolean {
    return this.inMatching || this.waitShow;
  }

  /** With a guild that was just matched the roll begins; without one the area comes to rest. */
  onMatchGuild(matched?: CrossGvgGuildInfo): void {
    const { view } = this;
    const { matchingGuild, matchingNames } = war();
    // Without names there is nothing to roll through, so a prompt takes the place of the
    // animation. An update without a matched guild returns early during a roll, because the refill
    // below would send the list back to its first row.
    if (matched && !matchingNames.length) services.showPrompt(NO_OPPONENT);
    else if (matched) this.startAnim();
    else if (this.isBusy) return;
    else this.showTargetGuild();
    if (matchingGuild) {
      drawGuild(view.m_n4, matchingGuild.guildInfo);
      view.m_n5.items = matchingGuild.troops;
    }
    // Null entries pad the list to at least five rows and are drawn as empty ones: two names give
    // two guild rows and three blanks.
    const length = Math.max(matchingNames.length, ROWS);
    this.matches = Array.from({ length }, (_, i) => matchingNames[i] ?? null);
    view.m_n1.items = this.matches;
    view.m_n1.scrollTo(0, { first: true });
  }

  /** The window has closed. */
  dispose(): void {
    // This drops both the frame loop and the pending reveal, so neither touches the view after
    // closing. The flags are reset with them, or isBusy would stay true and block the next roll.
    clock.clearAll(this);
    this.inMatching = this.waitShow = false;
    this.found.dispose();
  }

  private startAnim(): void {
    if (this.isBusy) return;
    this.view.m_n3.visible = this.view.m_n6.visible = false;
    this.view.m_state.selectedPage = 'rolling';
    this.animDura = 0;
    this.inMatching = true;
    clock.frameLoop(1, this, this.frameLoop);
  }

  private frameLoop(): void {
    const { matchCD } = war();
    this.animDura += clock.delta;
    // The deltas are summed until they pass matchCD times 1000. With a matchCD of 3 the roll ends
    // beyond 3000, and a frame with a delta of 16 moves the list by 96.
    if (this.animDura > 1000 * matchCD) this.stopAnim();
    else this.view.m_n1.scrollPane.posY += clock.delta * matchCD * 2;
  }

  private stopAnim(): void {
    const { m_n1: names, m_n3: highlight } = this.view;
    const { length } = this.matches;
    // An index outside the list is pulled to its nearest end, so -1 selects the first row.
    const index = clamp(war().matchingIndex, 0, length - 1);
    clock.clear(this, this.frameLoop);
    this.inMatching = false;
    this.waitShow = true;
    // Two rows are left above the opponent, wrapping round because the list loops. For index 1 of
    // 5 the first row is (1 - 2 + 5) % 5 = 4, so rows 4, 0 and 1 follow each other and the
    // opponent stands third.
    names.scrollTo((index - ROWS_ABOVE_OPPONENT + length) % length, { first: true });
    names.rowOf(index)?.setScale(CHOSEN_SCALE);
    highlight.visible = true;
    clock.once(REVEAL_DELAY, this, this.showTargetGuild);
    this.found.play(this.view, names);
  }

  private showTargetGuild(): void {
    // A guild counts as found only if it has a name; otherwise the hint is shown on the rolling
    // page.
    const isFound = !!war().matchingGuild?.guildInfo.name;
    this.waitShow = false;
    this.view.m_n3.visible = false;
    this.view.m_n6.visible = !isFound;
    this.view.m_state.selectedPage = isFound ? 'found' : 'rolling';
  }
}
