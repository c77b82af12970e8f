import { lang } from '../../src/framework/utils/lang';
import { touchedAt } from '../../src/platform/fingertip';
import { stage } from '../../src/platform/node';
import { pointer } from '../../src/platform/pointer';
import { TextField } from '../../src/platform/text/textField';
import { takerOf } from '../../src/ui/framework/buttonEffects';
import { isUnread } from '../../src/ui/framework/guardTaps';
import { FRAME, type Hand } from '../hand';
import { shownNodes } from '../shownNodes';
import { inFront } from './inFront';
import { describe } from './layoutFaults';

/** Between the places that are looked at, in design units. */
const STEP = 60;
/** In so many milliseconds it has closed. */
const PATIENCE = 1500;

/**
 * What says "Tap anywhere to go on" closes at a tap wherever no button, row or icon takes it.
 */
export async function staysOpen(hand: Hand): Promise<string[]> {
  const says = [lang('409'), lang('1304')];
  const hint = inFront(hand)
    .flatMap(shownNodes)
    .find(node => node instanceof TextField && says.includes(node.text)) as TextField | undefined;
  if (!hint) return [];
  let place = placeFor(hint);
  // Meanwhile an icon may pop up there.
  while (place && isUnread(place.touched, place)) {
    await hand.wait(FRAME);
    place = placeFor(hint);
  }
  if (!place) return [];
  let hasLeft = false;
  hint.once('offStage', () => (hasLeft = true));
  pointer.tap(place.x, place.y);
  const hasClosed = () => hasLeft || !hint.isShown;
  await hand.until(hasClosed, 'it to close', PATIENCE).catch(() => {});
  return hasClosed() ? [] : [`A tap on ${describe(place.touched)} leaves open what says "${hint.text}"`];
}

/** Where nothing seems to hear a tap, if there is such a place. */
function placeFor(hint: TextField) {
  const places = [];
  for (let y = STEP / 2; y < stage.height; y += STEP)
    for (let x = STEP / 2; x < stage.width; x += STEP) {
      const touched = touchedAt(x, y);
      const taker = takerOf(touched);
      if (!taker || hint.isWithin(taker)) places.push({ x, y, touched, taker });
    }
  return places.find(({ taker }) => !taker) ?? places.at(places.length / 2);
}
