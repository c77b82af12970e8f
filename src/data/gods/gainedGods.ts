import { services } from '../../framework/services';
import { ComposeGod } from '../../protocol/gods';
import { LuckyDrawRollItem, ResDrawResultMsg } from '../../protocol/luckyDraw';
import { costsOf, sumCosts } from '../config/gods/costs';
import { q_god_star } from '../config/godTables';

/** An item (type 1) or a god (type 2) among rewards. Draws number the two the other way round. */
export interface GainedEntry {
  type: number;
  itemModelId: number;
  num: number | bigint;
  star?: number;
}

const ROLLED_GOD = 1;
const BATCH = 10;
/** Gods of up to so many stars are decomposed as they are drawn, when the player wants that. */
const DECOMPOSED_STARS = 2;

/** Shows gods and items as the results of a draw, ten at a time. They are taken out of the list as they are shown. */
export function getGodEffect(
  entries: (ComposeGod | GainedEntry)[],
  drawType = 1,
  callback?: (() => void) | null,
): void {
  if (!entries.length) {
    callback?.();
    return;
  }
  const rollItems = entries.splice(0, BATCH).map(asRolled);
  const result = new ResDrawResultMsg({ type: drawType || 1, count: rollItems.length, rollItems });
  services.windows.showSimulatedDraw(result, !entries.length, () =>
    getGodEffect(entries, drawType, callback),
  );
}

function asRolled(entry: ComposeGod | GainedEntry): LuckyDrawRollItem {
  return entry instanceof ComposeGod
    ? new LuckyDrawRollItem({ type: ROLLED_GOD, id: entry.godModelId, num: 1, star: entry.star })
    : new LuckyDrawRollItem({
        type: 3 - entry.type,
        id: entry.itemModelId,
        num: Number(entry.num),
        star: entry.star,
      });
}

/** Shows what the gods brought that were decomposed during the last draws. */
export function getAutoDecpRewards(): void {
  const { CharactorAllInfo, JiTanData } = services.data;
  if (CharactorAllInfo.autoDecompose !== 1 || !JiTanData.decomposeGods.length) return;
  const refunds = JiTanData.decomposeGods
    .filter(({ type, star }) => type === ROLLED_GOD && star <= DECOMPOSED_STARS)
    .flatMap(({ star }) => costsOf(q_god_star.get(star)?.q_refine));
  JiTanData.clearDecomposeGods();
  if (refunds.length)
    services.windows.showAutoDecomposed(sumCosts(refunds).map(({ id, num }) => ({ itemModelId: id, num })));
}
