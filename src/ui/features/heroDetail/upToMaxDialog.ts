/*
 * Asks for consent, with the full price, before a hero goes to the highest level his stars allow.
 * `fill` finds him by id, works out the price and draws him; it runs again when heroes change, so
 * the price keeps up with his level. The dialog raises nobody itself: `confirm` passes the task to
 * the callback in the arguments.
 */
import { CRYSTAL, GOLD } from '../../../data/config/currencies';
import { CostInfo } from '../../../data/config/gods/costs';
import * as levels from '../../../data/config/gods/godLevels';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { LvStr } from '../../../framework/utils/text';
import type { GodInfo } from '../../../protocol/godRecords';
import { drawGod } from '../../common/godIcons';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { heldOverPrice } from '../../framework/utils/itemTexts';
import { PageGod } from '../../packages/PageGod';

export type UpToMaxArgs = readonly [
  godId: bigint,
  onConfirm: (godId: bigint, breachBefore: number, topBreach: number) => void,
];

const View = layout(PageGod, 'GodUpToMaxLvDlg', {
  frame: 'm_bgCom',
  god: 'm_god',
  level: 'm_lv',
  maxLevel: 'm_maxLv',
  costs: 'm_costs',
  cancel: 'm_cancel',
  sure: 'm_sure',
});

/** Asks before a hero is raised as far as its stars allow, and tells the price. */
export class GodUpToMaxLvDlg extends dialog(View) {
  /**
   * Set anew by each `fill`, and undefined when the hero isn't found.
   */
  private god: GodInfo | undefined;
  private price: CostInfo[] = [];

  override initLogic() {
    const { cancel, sure, costs } = this.ui;
    this.title = lang('LevelUp');
    cancel.title = lang('cancel');
    sure.title = lang('sure');
    this.click(cancel, () => this.onHideSelf());
    // The offer is a function, so it takes the price as the latest `fill` left it.
    this.offers(sure, () => ({ costs: this.price, does: () => this.confirm() }));
    costs.rows<CostInfo>((price, row) => {
      row.m_icon.url = itemIconUrl(price.id);
      row.m_txt.html = heldOverPrice(price);
    });
    // The hero may still be growing by what the player has ordered before.
    this.listen(services.data.onChangGod, () => this.fill(this.args));
  }

  override get heroId() {
    return this.args[0];
  }

  override hasGone() {
    const god = GodDataCtrl.Instance.getGodInfoByGodId(this.args[0]);
    // True only for a hero who is found and already at the limit for his stars; one who isn't
    // found gives false.
    return !!god && levels.isMaxBreachLvl(god.breakcnt, god.starCnt, god.level);
  }

  override fill([godId]: UpToMaxArgs) {
    const god = (this.god = GodDataCtrl.Instance.getGodInfoByGodId(godId));
    // Without the hero the price is empty and `confirm` does nothing, while the drawn parts stay
    // as they were.
    this.price = god ? priceOf(god) : [];
    if (!god) return;
    drawGod(this.ui.god, god);
    this.ui.level.text = LvStr + god.level;
    this.ui.maxLevel.text = LvStr + levels.getGodCanMaxLvl(god.starCnt);
    this.ui.costs.items = this.price;
  }

  private confirm() {
    const { god } = this;
    if (!god) return;
    const [, onConfirm] = this.args;
    // Closes before it reports, so whatever the callback opens doesn't meet this dialog. The
    // callback gets his present breakthroughs and the highest count his stars allow.
    this.onHideSelf();
    onConfirm(god.godId, god.breakcnt, levels.getGodBreachMaxLvl(god.starCnt));
  }
}

function priceOf({ level, starCnt, breakcnt, reincarnateLv }: GodInfo): CostInfo[] {
  // The levels still to go: at level 40 with a limit of 100, 60 are priced.
  const steps = levels.getGodCanMaxLvl(starCnt) - level;
  const breaches = levels.getBreakCosts(breakcnt, levels.getGodBreachMaxLvl(starCnt));
  const stones = breaches.get(levels.BREACH_ITEM) ?? 0;
  // Gold for levels and for breakthroughs is one entry: 5000 and 2000 make 7000. Gold and crystals
  // are listed even at 0, the breakthrough item only when some is needed.
  return [
    new CostInfo(GOLD, levels.getUpLvlNeedGold(level, steps, reincarnateLv) + (breaches.get(GOLD) ?? 0)),
    new CostInfo(CRYSTAL, levels.getUpLvlNeedCrystal(level, steps, reincarnateLv)),
    ...(stones > 0 ? [new CostInfo(levels.BREACH_ITEM, stones)] : []),
  ];
}
