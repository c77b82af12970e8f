import { orders } from '../../core/orders';
import { clock } from '../../platform/clock';
import type { PointerType } from '../../platform/events';
import { Component } from '../../platform/kit/component';
import { List } from '../../platform/kit/list';
import type { Transition } from '../../platform/kit/transition';
import type { DisplayNode } from '../../platform/node';
import { pointer } from '../../platform/pointer';
import { TextInput } from '../../platform/text/textInput';

/** After so many frames a view is filled: pages fill their tabs with the next one. */
export const FILLED = 2;
/** Milliseconds after which it has asked the server for all that it shows. */
export const ASKED = 100;

/**
 * Notes how far the player has scrolled and what he has written in a view that is about to be filled anew. The answer
 * puts that back.
 */
export function keepPlaces(view: DisplayNode): () => void {
  const nodes = partsOf(view);
  const places = nodes.flatMap(node => {
    const pane = node instanceof Component ? node.scrollPane : undefined;
    if (!pane?.touch || (pane.maxX <= 0 && pane.maxY <= 0)) return [];
    return [{ pane, x: orEnd(pane.posX, pane.maxX), y: orEnd(pane.posY, pane.maxY) }];
  });
  const words = nodes.flatMap(node =>
    node instanceof TextInput && (node.text || node.focused)
      ? [{ field: node, text: node.text, isFocused: node.focused }]
      : [],
  );
  const writeAgain = () => {
    for (const { field, text, isFocused } of words) {
      if (!field.isOnStage || field.focused) continue;
      field.enter(text);
      if (isFocused) field.focus();
      // Screens look at their hint when the player leaves the field.
      else field.emit('blur', undefined);
    }
  };
  return () => {
    for (const { pane, x, y } of places) if (pane.owner.isOnStage) pane.keep(x, y);
    writeAgain();
    if (words.length) clock.frameOnce(FILLED, {}, writeAgain);
  };
}

/**
 * A screen that is shown anew may empty its lists and ask the server what belongs there. They keep their rows until it has
 * answered, or the player touches anything.
 */
export function keepRows(view: DisplayNode): void {
  const ends = partsOf(view).flatMap(node => (node instanceof List ? [node.keepRows()] : []));
  const letGo = () => {
    pointer.watchers.delete(feel);
    for (const end of ends.splice(0)) end();
  };
  const feel = (type: PointerType) => {
    if (type === 'press' || type === 'wheel') letGo();
  };
  pointer.watchers.add(feel);
  clock.once(ASKED, {}, () => orders.afterAnswers(letGo));
}

/** Who opens a screen for something else begins at the start of its lists. */
export function scrollToStart(view: DisplayNode): void {
  for (const node of partsOf(view)) {
    const pane = node instanceof Component ? node.scrollPane : undefined;
    if (pane && !pane.looping) pane.scrollToStart();
  }
}

/** Who reads the newest lines of a talk goes on with those that have come since. */
const orEnd = (pos: number, max: number) => (max > 0 && pos >= max - 1 ? Infinity : pos);

/** Ends the films of a view that has left, and puts its parts back: its next opening begins whole. */
export function rewindFilms(view: DisplayNode): void {
  const films = (node: DisplayNode): Transition[] => [
    ...(node instanceof Component ? node.transitions : []),
    ...node.children.flatMap(films),
  ];
  for (const film of films(view)) film.rewind();
}

/** Without the rows of lists, which may show others afterwards. */
function partsOf(node: DisplayNode): DisplayNode[] {
  return [node, ...(node instanceof List ? [] : node.children.flatMap(partsOf))];
}
