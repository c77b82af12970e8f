import type { FightView, ViewOf } from './fightView';

/** The pages of a marker's controller. */
const Colour = { enemy: 0, own: 1, lost: 2 };
/** The result of a round that the player has won. */
const WON = 1;

type Marker = ViewOf<'RoundMark'>;

/**
 * Shows a marker for each round that a side may lose. Counted together, the marker with the number of a round is grey
 * on the side that lost it; counted apart, each side's markers turn grey from its first on.
 */
export function showRoundMarkers(
  view: FightView,
  myCount: number,
  enemyCount: number,
  results: readonly number[],
  countsApart = false,
): void {
  const lostRounds = (isMine: boolean) => {
    const rounds = results.flatMap((result, i) => ((result === WON) === isMine ? [] : [i + 1]));
    return countsApart ? rounds.map((_, i) => i + 1) : rounds;
  };
  const mine = [view.m_fightTeamWordA1, view.m_fightTeamWordA2, view.m_fightTeamWordA3];
  const theirs = [view.m_fightTeamWordB1, view.m_fightTeamWordB2, view.m_fightTeamWordB3];
  showSide(mine, myCount, Colour.own, lostRounds(true));
  showSide(theirs, enemyCount, Colour.enemy, lostRounds(false));
}

export const hideRoundMarkers = (view: FightView) => showRoundMarkers(view, 1, 1, []);

function showSide(markers: readonly Marker[], count: number, colour: number, lost: readonly number[]) {
  markers.forEach((marker, place) => {
    const number = count - place;
    marker.visible = count > 1 && number > 0;
    marker.m_textNum.text = String(number);
    marker.m_color.selectedIndex = lost.includes(number) ? Colour.lost : colour;
  });
}
