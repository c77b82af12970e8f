/*
 * Shows random lines in a pair of bubbles that share one scene point. The constructor makes both
 * sides, puts them on the `TOP2` layer and hides them; the setters then move both together.
 * Speaking picks a line for the player's level and shows one side, while falling silent plays a
 * fade and hides the bubbles once it is over. The memory of the last line is shared by all
 * talkers.
 */
import { DelayCore, DelayTask } from '../../../d3/core/delayCore';
import { q_guide_bubble } from '../../../data/config/monsterTables';
import type { Row } from '../../../data/config/table';
import { services } from '../../../framework/services';
import type { View } from '../../../platform/kit/package';
import type { D3 } from '../../../ui/packages/D3';
import type { BaseFight } from '../../base/baseFight';
import { showRandom } from '../../showRandom';
import { HUDFactory } from './hudFactory';
import { HUDType } from './hudManager';
import type { HUDComponent } from './hudObjects';

type Bubble = View<(typeof D3)['components']['PlayerTalk']>;

/** Milliseconds of real time from falling silent until the bubbles are gone. */
const FADE = 600;

const talkRows = q_guide_bubble.derive(() => q_guide_bubble.values().toSorted((a, b) => a.q_id - b.q_id));

/** Two speech bubbles, to the left and the right of a point. Their owner says when and where. */
export class PlayerTalk {
  private static m_lastIndex = -1;

  private readonly left: HUDComponent;
  private readonly right: HUDComponent;
  private isDeleted = false;

  constructor(fight: BaseFight) {
    this.left = HUDFactory.Instance.createPlayerTalkLeft(fight);
    this.right = HUDFactory.Instance.createPlayerTalkRight(fight);
    for (const side of [this.left, this.right]) {
      side.setLockInScreen(true);
      fight.field.getHUDManager().addObject(HUDType.TOP2, side);
    }
    this.hide();
  }

  /** A line for the player's level, and never the same twice running while there are others. */
  static getNextWord(): string {
    const rows = talkRows().filter(PlayerTalk.checkLevelOk);
    // A single row must leave here: once 0 is the last index, the loop below would draw 0 for
    // ever. Without rows the word is empty.
    if (rows.length <= 1) return rows[0]?.q_text ?? '';
    let index: number;
    do index = showRandom.int(0, rows.length - 1);
    while (index === PlayerTalk.m_lastIndex);
    // A place in the list filtered by level, not a row id.
    PlayerTalk.m_lastIndex = index;
    return rows[index].q_text;
  }

  static checkLevelOk(row: Row<typeof q_guide_bubble>): boolean {
    // Until the player's data is there the level counts as 0. Both bounds belong to the range.
    const level = services.data.CharactorAllInfo?.level ?? 0;
    return row.q_showStart <= level && level <= row.q_showEnd;
  }

  sayWordLeft() {
    say(bubbleOf(this.left));
  }

  sayWordRight() {
    say(bubbleOf(this.right));
  }

  shutUp2() {
    for (const bubble of [bubbleOf(this.left), bubbleOf(this.right)]) {
      // One that has only begun to show has no word yet, and must go too.
      if (!bubble?.visible) continue;
      bubble.m_alphaHide.play();
      // `visible` drops after the fade, as hiding at once would cut it short. `hide` acts on both
      // sides and passes over one whose component is gone by then.
      DelayCore.Instance.add(new DelayTask(FADE, () => this.hide(), this));
    }
  }

  getWidth(): number {
    const left = bubbleOf(this.left);
    // Where neither shows, the width is that of the right bubble.
    return (left?.visible ? left : bubbleOf(this.right))?.width ?? 0;
  }

  setD3Pos(x: number, y: number, z: number) {
    this.left.set3DPos(x, y, z);
    this.right.set3DPos(x, y, z);
  }

  set2DOffset(x: number, y: number, z: number) {
    this.left.set2DOffset(x, y, z);
    this.right.set2DOffset(x, y, z);
  }

  alive(): boolean {
    return !this.isDeleted;
  }

  onDelete() {
    this.isDeleted = true;
    this.left.onDelete();
    this.right.onDelete();
  }

  private hide() {
    for (const bubble of [bubbleOf(this.left), bubbleOf(this.right)]) if (bubble) bubble.visible = false;
  }
}

const bubbleOf = (side: HUDComponent) => side.getComponent() as Bubble | null;

function say(bubble: Bubble | null) {
  if (!bubble) return;
  bubble.m_word.text = PlayerTalk.getNextWord();
  bubble.visible = true;
  bubble.m_alphaShow.play();
}
