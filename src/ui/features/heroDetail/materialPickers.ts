import { isFullGodStar } from '../../../data/config/gods/godLevels';
import { CostType, getUpStarConds, type UpStarCond } from '../../../data/config/gods/godStarRise';
import { q_god } from '../../../data/config/godTables';
import { GatherSoulCounter, materialTest, type TestGodPicInfo } from '../../../data/gods/gatherSoulCounter';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { inTroopsTips, isGodInTroops, isOnPanthon } from '../../../data/gods/godRules';
import { lockStateTips } from '../../../data/gods/godTexts';
import { leastMissed, lostWithHeroes } from '../../../data/gods/precious';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { drawGod } from '../../common/godIcons';
import { dialog } from '../../framework/dialog';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';

/** The hero for which materials are chosen. */
export type GodEvoComParam = Pick<GodPictorialInfo, 'godId' | 'modelId' | 'starCnt'>;

/** The callback gets the slot, and the ids of the heroes for it. */
export interface UpStarPickArgs {
  slot: number;
  raised: GodEvoComParam;
  cond: UpStarCond;
  /** What all slots hold now. */
  chosen: ReadonlyMap<number, readonly bigint[]>;
}

/** Copies of the model that a hero is to become. The callback gets their records. */
export interface TransferPickArgs {
  god: Pick<GodPictorialInfo, 'godId'>;
  targetModelId: number;
  star: number;
  count: number;
  chosen: readonly GodPictorialInfo[];
}

const View = layout(CommonCom, 'UpStarSelectGodsDialog', {
  frame: 'm_bgCom',
  tip: 'm_tipTxt',
  gods: 'm_godList',
  count: 'm_selected',
  oneKey: 'm_oneKey',
  sure: 'm_sure',
});

/** Why a hero can't be used up, as `lockStateTips` tells it. */
const Hindrance = { none: 0, locked: 1, inTroop: 2, inPantheon: 5 } as const;

function hindranceOf(god: GodPictorialInfo): number {
  if (god.islock) return Hindrance.locked;
  if (isGodInTroops(god.godId)) return Hindrance.inTroop;
  return isOnPanthon(god) ? Hindrance.inPantheon : Hindrance.none;
}

const lossOf = ({ godId }: GodPictorialInfo) => lostWithHeroes([godId]).length;
const rarity = (god: GodPictorialInfo) => q_god.get(god.modelId)?.q_rare ?? 0;

/** Those whom the player will miss least come first. */
function cheapestFirst(a: GodPictorialInfo, b: GodPictorialInfo): number {
  return (
    Math.sign(hindranceOf(a)) - Math.sign(hindranceOf(b)) ||
    lossOf(a) - lossOf(b) ||
    a.level - b.level ||
    rarity(a) - rarity(b) ||
    a.modelId - b.modelId
  );
}

/** Lets the player choose heroes to be used up, no more than are needed. */
abstract class MaterialPicker extends dialog(View) {
  protected picked: GodPictorialInfo[] = [];
  private offered: readonly GodPictorialInfo[] = [];
  private needed = 0;

  protected abstract confirm(): void;

  override initLogic() {
    const { gods, oneKey, sure } = this.ui;
    this.title = lang('chooseMaterial');
    oneKey.title = lang('fillMaterial');
    sure.title = lang('sure');
    this.offers(oneKey, () => ({
      whyNot:
        (this.picked.length >= this.needed && lang('materialFull')) ||
        (!this.free.length && lang('materialBusy')),
      does: () => this.fillUp(),
    }));
    this.click(sure, () => this.confirm());
    gods.rows<GodPictorialInfo>((god, cell) => {
      const isFree = !hindranceOf(god);
      drawGod(cell.m_item, god);
      itemUIMask(
        cell.m_item,
        this.picked.includes(god) ? Overlay.ticked : isFree ? Overlay.none : Overlay.locked,
      );
      this.click(cell, () => this.toggle(god));
    });
    // On a slow line an earlier order may use up some of them only now.
    this.listen(services.data.onChangGod, () => this.nextFrame(() => this.fill(this.args)));
  }

  override refresh() {
    const { gods, count, tip } = this.ui;
    tip.text = this.offered.length ? lang('materialTip') : lang('noMaterial');
    count.text = lang('materialChosen', this.picked.length, this.needed);
    gods.items = this.offered;
  }

  protected offer(
    fits: TestGodPicInfo,
    { godId }: { godId: bigint },
    needed: number,
    chosen: readonly bigint[],
  ) {
    this.offered = new GatherSoulCounter().getGodPicInfosWith(fits, godId).sort(cheapestFirst);
    this.needed = needed;
    const wanted = this.isFirstFill ? chosen : this.picked.map(({ godId }) => godId);
    this.picked = this.offered
      .filter(god => wanted.includes(god.godId) && !hindranceOf(god))
      .slice(0, needed);
    this.refresh();
  }

  private toggle(god: GodPictorialInfo) {
    if (this.picked.includes(god)) this.picked = this.picked.filter(other => other !== god);
    else if (hindranceOf(god) === Hindrance.inTroop) inTroopsTips(god.godId);
    else if (hindranceOf(god)) lockStateTips(hindranceOf(god));
    else if (this.picked.length < this.needed) this.picked.push(god);
    else services.floatTip(lang('materialFull'));
    this.refresh();
  }

  private get free(): GodPictorialInfo[] {
    return this.offered.filter(god => !hindranceOf(god) && !this.picked.includes(god));
  }

  /** Those of the free heroes whom something else needs, the most needed last. */
  protected keptFrom(_free: readonly GodPictorialInfo[]): readonly (readonly GodPictorialInfo[])[] {
    return [];
  }

  private fillUp() {
    const { free } = this;
    const kept = this.keptFrom(free);
    for (const gods of [free.filter(god => !kept.flat().includes(god)), ...kept]) {
      const others = this.picked.map(({ godId }) => godId);
      this.picked = [...this.picked, ...leastMissed(gods, this.needed - others.length, others)];
    }
    this.refresh();
  }
}

/** The heroes for one slot of a star or of divine fire. */
export class UpStarSelectGodsDialog extends MaterialPicker {
  override get heroId() {
    return this.args.raised.godId;
  }

  /** The hero's star may come late on a slow line, and the next one asks for others. */
  override hasGone() {
    const { godId, starCnt } = this.args.raised;
    const star = GodDataCtrl.Instance.getGodPicByGodId(godId)?.starCnt ?? starCnt;
    return star !== starCnt;
  }

  override fill({ slot, raised, cond: [type, star, count], chosen }: UpStarPickArgs) {
    const model = q_god.get(raised.modelId);
    const fits = model && materialTest(type, model, star, raised.starCnt + 1);
    const taken = [...chosen].flatMap(([other, ids]) => (other === slot ? [] : ids));
    this.offer(god => !!fits?.(god) && !taken.includes(god.godId), raised, count, chosen.get(slot) ?? []);
  }

  /** Copies for the next stars of those who fight, whoever is missed, and copies for the hero's own slots that are still empty. */
  protected override keptFrom(free: readonly GodPictorialInfo[]) {
    const { slot, raised, chosen } = this.args;
    const stillEmpty = getUpStarConds(raised.starCnt).map(([type, star, count], other): UpStarCond => {
      const missing = other === slot ? 0 : count - (chosen.get(other)?.length ?? 0);
      return [type, star, missing];
    });
    const own = copiesFor(raised, stillEmpty, free);
    const missed = free.filter(god => lossOf(god) > 0 && !own.includes(god));
    const others: GodPictorialInfo[] = [];
    const fighters = GodDataCtrl.Instance.GodPicInfos.filter(
      ({ godId, modelId, starCnt }) =>
        godId !== raised.godId && isGodInTroops(godId) && !isFullGodStar(modelId, starCnt),
    );
    for (const god of fighters) {
      const rest = free.filter(one => ![...own, ...missed, ...others].includes(one));
      others.push(...copiesFor(god, getUpStarConds(god.starCnt), rest));
    }
    return [others, missed, own];
  }

  protected confirm() {
    this.answer(
      this.args.slot,
      this.picked.map(god => god.godId),
    );
  }
}

/** Those of the free heroes who fill his slots that take only one kind. */
function copiesFor(
  { modelId, starCnt }: Pick<GodPictorialInfo, 'modelId' | 'starCnt'>,
  slots: readonly UpStarCond[],
  free: readonly GodPictorialInfo[],
): GodPictorialInfo[] {
  const model = q_god.get(modelId);
  const copies: GodPictorialInfo[] = [];
  for (const [type, star, count] of slots) {
    const takesOneKind = type === CostType.sameModel || type === CostType.specified;
    if (!model || !takesOneKind) continue;
    const fits = materialTest(type, model, star, starCnt + 1);
    copies.push(...free.filter(god => fits(god) && !copies.includes(god)).slice(0, count));
  }
  return copies;
}

/** The heroes that a transfer or an inheritance uses up. */
export class TransferSelectGodsDialog extends MaterialPicker {
  override get heroId() {
    return this.args.god.godId;
  }

  override fill({ god, targetModelId, star, count, chosen }: TransferPickArgs) {
    const target = q_god.get(targetModelId);
    const fits = target ? materialTest(CostType.sameModel, target, star, star) : () => false;
    this.offer(
      fits,
      god,
      count,
      chosen.map(({ godId }) => godId),
    );
  }

  protected confirm() {
    this.answer([...this.picked]);
  }
}
