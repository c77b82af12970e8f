import { itemName } from '../../sandbox/game/bag';
import { DisplayLayerManager } from '../../src/core/displayLayerManager';
import { SPIRIT } from '../../src/data/config/holyLand/sacrificeProtoMgr';
import { itemIconUrl } from '../../src/data/config/itemProtoManager';
import { DialogWindowType } from '../../src/framework/dialogTypes';
import { GameUtils } from '../../src/framework/utils/gameUtils';
import { shortNumberByUnit } from '../../src/framework/utils/text';
import { clock } from '../../src/platform/clock';
import { Loader } from '../../src/platform/kit/loader';
import { type DisplayNode, stage } from '../../src/platform/node';
import { TextField } from '../../src/platform/text/textField';
import type { DialogWindow } from '../../src/ui/framework/dialogs/dialogWindow';
import { shownNodes } from '../shownNodes';

/** What was off the screen for longer is new when it comes back. Lists that are filled anew are faster. */
const BLINK = 250;
const COUNT = /^\D?\d[\d.]*[A-Z]?$/;

/** A text, or a picture with the count at it. */
interface Sign {
  says: string;
  count: string;
  /** Whether the window for rewards shows it. */
  isReward: boolean;
}

/** How much of an item has come, and how much there is now. */
export interface Gained {
  amount: number;
  held: number;
}

interface Gain {
  request: string;
  untold: Map<number, Gained>;
  /**
   * What stood on the screen when the server gave it, with the time at which it was last seen there. Without the line
   * that floats up: the same again only goes on.
   */
  before: Map<DisplayNode, Sign & { seen: number }>;
}

/** Watches whether the screen tells of what the server has given: by a name or a picture that wasn't there before. */
export class Gains {
  /** The requests whose gains were told of. */
  readonly told = new Set<string>();
  /** The first gain of each request since it was last asked. */
  private recent: Gain[] = [];

  /** While a window that will tell of them waits until the player has closed another, none counts as untold. */
  constructor(private readonly isWindowWaiting: () => boolean) {}

  /** Whether something was given of which nothing on the screen has told yet. */
  get areUnseen(): boolean {
    return this.recent.some(({ untold }) => untold.size);
  }

  /** To be called before the client knows of it. */
  note(request: string, gained: ReadonlyMap<number, Gained>): void {
    const untold = new Map(gained);
    // The altar brings spirit all the time, whether the player taps or not.
    untold.delete(SPIRIT);
    if (!untold.size || this.recent.some(gain => gain.request === request)) return;
    const lines = DisplayLayerManager.Instance.layer_Tip;
    const standing = [...sight()].filter(([node]) => !node.isWithin(lines));
    const before = new Map(standing.map(([node, sign]) => [node, { ...sign, seen: clock.now }]));
    this.recent.push({ request, untold, before });
  }

  look(): void {
    if (!this.areUnseen) return;
    const now = sight();
    for (const { request, untold, before } of this.recent) {
      for (const [node, sign] of before) {
        if (now.get(node)?.says === sign.says) sign.seen = clock.now;
        else if (clock.now - sign.seen > BLINK) before.delete(node);
      }
      for (const [item, gained] of untold)
        if ([...now].some(([node, sign]) => tells(item, gained, sign, before.get(node)))) untold.delete(item);
      if (!untold.size) this.told.add(request);
    }
  }

  /** What was never told of, since it was last asked. */
  takeUnseen(): string[] {
    if (this.isWindowWaiting()) return [];
    return this.recent
      .splice(0)
      .filter(({ untold }) => untold.size)
      .map(
        ({ request, untold }) =>
          `Nothing tells of what ${request} gives\n  ${[...untold.keys()].map(itemName).join(', ')}`,
      );
  }
}

function sight(): Map<DisplayNode, Sign> {
  const dialogs = GameUtils.dialogWindow as DialogWindow | null;
  const rewards = dialogs?.viewOf(DialogWindowType.GetGiftTip)?.getDialog()?.View;
  return new Map(
    shownNodes(stage).flatMap((node): (readonly [DisplayNode, Sign])[] => {
      const sign = { ...signOf(node), isReward: !!rewards && node.isWithin(rewards) };
      return sign.says ? [[node, sign]] : [];
    }),
  );
}

function signOf(node: DisplayNode): Omit<Sign, 'isReward'> {
  if (node instanceof Loader) return { says: node.url, count: countAt(node) };
  return { says: node instanceof TextField ? node.text : '', count: '' };
}

function countAt(picture: Loader): string {
  const fields = picture.parent!.children.filter(node => node instanceof TextField);
  return fields.find(({ text }) => COUNT.test(text))?.text ?? '';
}

function tells(
  item: number,
  { amount, held }: Gained,
  { says, count, isReward }: Sign,
  before?: Sign,
): boolean {
  if (says !== itemIconUrl(item)) return before?.says !== says && says.includes(itemName(item));
  // What he has grows with every gain, whether he is told or not. A reward may be all he has, when he paid with the same.
  const isPurse = !isReward && amount < held && count === shortNumberByUnit(held);
  return !isPurse && (before?.says !== says || before.count !== count);
}
