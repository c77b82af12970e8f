import { orders } from '../../../core/orders';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import { List } from '../../../platform/kit/list';
import { skins } from '../../../platform/kit/skins';
import type { DisplayNode } from '../../../platform/node';
import { TextField } from '../../../platform/text/textField';

/** Milliseconds. By then a screen has asked for what it shows, and drawn what it knows. */
const PAUSE = 500;
/** Answers that were lost with the connection are awaited anew. */
const PATIENCE = 10 * PAUSE;
/** Smaller ones are a part of what stands around them. */
const SMALLEST = { width: 400, height: 240 };
const MARGIN = 20;

/**
 * A server may have nothing to tell for any list. When it has answered, and neither a row nor a word stands in the place
 * of a large list, this says that there is nothing yet.
 */
export class EmptyLists {
  private readonly notes = new Map<List, TextField>();
  /** Those that were so at the last look: another may have just opened, and asks only now. */
  private known: readonly List[] = [];
  private askedAt = -Infinity;

  /** `screens` gives what is open. */
  constructor(private readonly screens: () => readonly DisplayNode[]) {
    clock.loop(PAUSE, this, this.look);
  }

  private look(): void {
    // What speaks for a list may have come since, as in another one at its place.
    this.takeBack(this.notes.size ? this.emptyLists(true, [...this.notes.values()]) : []);
    const silent = this.silent();
    const waiting = silent.filter(list => this.known.includes(list));
    this.known = silent;
    if (clock.now - this.askedAt < PATIENCE || !waiting.length) return;
    this.askedAt = clock.now;
    orders.afterAnswers(() => {
      this.askedAt = -Infinity;
      for (const list of this.silent()) if (waiting.includes(list)) this.notes.set(list, noteFor(list));
      if (this.notes.size) clock.frameLoop(1, this, this.takeBack);
    });
  }

  private silent(): List[] {
    return this.emptyLists(false).filter(list => !this.notes.has(list));
  }

  /** Those for which a text speaks, other than these `notes`, or those for which none does. */
  private emptyLists(isSpokenFor: boolean, notes: readonly (List | TextField)[] = []): List[] {
    return this.screens().flatMap(screen => {
      const drawn = contentOf(screen).filter(one => !notes.includes(one));
      const texts = drawn.filter(one => one instanceof TextField);
      // What lies behind its window isn't written there.
      const isHere = (text: TextField, list: List) =>
        text.isWithin(list.parent) || drawn.indexOf(text) > drawn.indexOf(list);
      return drawn.filter(
        (one): one is List =>
          one instanceof List &&
          !one.numItems &&
          texts.some(text => isOver(text, one) && isHere(text, one)) === isSpokenFor,
      );
    });
  }

  private takeBack(spokenFor: readonly List[] = []): void {
    for (const [list, note] of this.notes) {
      const isTrue = list.isShown && !list.numItems && !spokenFor.includes(list);
      if (isTrue && note.parent === list.parent) continue;
      note.dispose();
      this.notes.delete(list);
    }
    if (!this.notes.size) clock.clear(this, this.takeBack);
  }
}

/** The texts and the large lists of a screen, from back to front. */
function contentOf(screen: DisplayNode): (List | TextField)[] {
  const drawn: (List | TextField)[] = [];
  const gather = (node: DisplayNode) => {
    if (!node.visible || node.alpha <= 0) return;
    const isText = node instanceof TextField && !!node.text;
    const isLarge = node instanceof List && node.width >= SMALLEST.width && node.height >= SMALLEST.height;
    if (isText || isLarge) drawn.push(node);
    for (const child of node.children) gather(child);
  };
  gather(screen);
  return drawn;
}

/** Whether the middle of a text lies on a list. */
function isOver(text: TextField, list: List): boolean {
  const middle = text.localToStage(text.width / 2, text.height / 2);
  const { x, y } = list.stageToLocal(middle.x, middle.y);
  return x >= 0 && y >= 0 && x <= list.width && y <= list.height;
}

function noteFor(list: List): TextField {
  const { color, outline, ground } = skins.get('name').text!;
  const note = new TextField(lang('emptyList'));
  Object.assign(note, { fontSize: 24, color, ground, stroke: 2, strokeColor: outline });
  Object.assign(note, {
    align: 'center',
    valign: 'middle',
    wordWrap: true,
    autoSize: 'none',
    touchable: false,
  });
  note.setSize(list.width - 2 * MARGIN, list.height);
  note.setPosition(list.x + MARGIN, list.y);
  note.relation = list.relation;
  const { parent } = list;
  return parent!.add(note, parent!.children.indexOf(list) + 1);
}
