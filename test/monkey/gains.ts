import { itemName } from '../../sandbox/game/bag';
import { DisplayLayerManager } from '../../src/core/displayLayerManager';
import { SPIRIT } from '../../src/data/config/holyLand/sacrificeProtoMgr';
import { itemIconUrl } from '../../src/data/config/itemProtoManager';
import { Loader } from '../../src/platform/kit/loader';
import { type DisplayNode, stage } from '../../src/platform/node';
import { TextField } from '../../src/platform/text/textField';
import { isWithin } from '../hand';
import { shownNodes } from '../shownNodes';

/** What each text and each picture on the screen says. */
type Sight = ReadonlyMap<DisplayNode, string>;

interface Gain {
  request: string;
  items: readonly number[];
  /** The screen as the server gave it, without the line that floats up: the same again only goes on. */
  before: Sight;
  isTold: boolean;
}

/** Watches whether the screen tells of what the server has given: by a name or a picture that wasn't there before. */
export class Gains {
  /** The requests whose gains were told of. */
  readonly told = new Set<string>();
  /** The first gain of each request since it was last asked. */
  private recent: Gain[] = [];

  /** Whether something was given of which nothing on the screen has told yet. */
  get areUnseen(): boolean {
    return this.recent.some(({ isTold }) => !isTold);
  }

  /** To be called before the client knows of it. */
  note(request: string, gained: readonly number[]): void {
    // The altar brings spirit all the time, whether the player taps or not.
    const items = gained.filter(item => item !== SPIRIT);
    if (items.length && !this.recent.some(gain => gain.request === request))
      this.recent.push({ request, items, before: standing(sight()), isTold: false });
  }

  look(): void {
    if (!this.areUnseen) return;
    const now = sight();
    for (const gain of this.recent) {
      gain.isTold ||= tells(now, gain);
      if (gain.isTold) this.told.add(gain.request);
    }
  }

  /** What was never told of, since it was last asked. */
  takeUnseen(): string[] {
    return this.recent
      .splice(0)
      .filter(({ isTold }) => !isTold)
      .map(
        ({ request, items }) => `Nothing tells of what ${request} gives\n  ${items.map(itemName).join(', ')}`,
      );
  }
}

const sight = (): Sight =>
  new Map(
    shownNodes(stage).flatMap(node => {
      const said = node instanceof TextField ? node.text : node instanceof Loader ? node.url : '';
      return said ? [[node, said] as const] : [];
    }),
  );

function standing(all: Sight): Sight {
  const lines = DisplayLayerManager.Instance.layer_Tip;
  return new Map([...all].filter(([node]) => !isWithin(node, lines)));
}

const tells = (now: Sight, { items, before }: Gain): boolean =>
  [...now].some(
    ([node, said]) =>
      before.get(node) !== said &&
      items.some(item =>
        node instanceof Loader ? said === itemIconUrl(item) : said.includes(itemName(item)),
      ),
  );
