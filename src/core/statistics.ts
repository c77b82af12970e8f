import { clock } from '../platform/clock';
import { stage } from '../platform/node';
import { TextField } from '../platform/text/textField';

const ABOVE_ALL = 1_000_000;

/** Shows developers in the top left corner how fast the game is drawn. */
export function showStatistics(): void {
  const panel = stage.add(new TextField());
  panel.sortingOrder = ABOVE_ALL;
  panel.fontSize = 16;
  panel.color = '#7cfc7c';
  let { frame } = clock;
  clock.loop(1000, panel, () => {
    panel.text = `${clock.frame - frame} fps, ${clock.pending} timers`;
    frame = clock.frame;
  });
}
