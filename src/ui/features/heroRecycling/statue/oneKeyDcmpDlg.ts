/*
 * Shows a row for each recipe, lets the player untick rows by tapping them, and answers with those
 * still ticked. A fresh `fill` ticks everything. A tap changes only the set `unticked` and shows
 * the same recipes again, so the marks, the price and the number of heroes used up all follow from
 * that one set.
 */
import { groupBy } from '../../../../data/config/table';
import { lang } from '../../../../framework/utils/lang';
import { drawGod } from '../../../common/godIcons';
import { dialog } from '../../../framework/dialog';
import { setCellTap } from '../../../framework/icons/clicks';
import { itemUICnt } from '../../../framework/icons/itemIcon';
import { layout } from '../../../framework/layout';
import { PageGatherSoulGodStatue } from '../../../packages/PageGatherSoulGodStatue';
import { godsOfRecipe, pricesOfStars, type Recipe } from './recipes';

/** The callback gets those that the player has left ticked. */
export type OneKeyArgs = readonly Recipe[];

const View = layout(PageGatherSoulGodStatue, 'OneKeyDcmpDlg', {
  frame: 'm_n0',
  recipes: 'm_list',
  usedUp: 'm_usedUp',
  sure: 'm_sure',
});

/** Lists what the statue can make at once. */
export class OneKeyDcmpDlg extends dialog(View) {
  /**
   * Holds the recipe objects themselves, so a recipe counts as unticked only while the very same
   * object is shown.
   */
  private readonly unticked = new Set<Recipe>();

  override initLogic() {
    const { recipes, sure } = this.ui;
    this.title = lang('106031');
    this.offers(sure, () => ({
      title: lang('hcBtnTxt'),
      whyNot: !this.ticked.length && lang('statueNothing'),
      costs: pricesOfStars(this.ticked.map(({ main }) => main.starCnt + 1)),
      does: () => this.answer(this.ticked),
    }));
    recipes.rows<Recipe>((recipe, row) => {
      drawGod(row.m_godItem1, { ...recipe.main, starCnt: recipe.main.starCnt + 1 });
      const [first = [], second = [], ...others] = alikeIn(recipe);
      const taken = [first, second, others.flat()];
      // The third icon stands for all groups after the second: it shows the first hero among them
      // and their joint number.
      [row.m_godItem2, row.m_godItem3, row.m_godItem4].forEach((icon, place) => {
        const gods = taken[place];
        icon.visible = gods.length > 0;
        if (!gods.length) return;
        drawGod(icon, gods[0]);
        itemUICnt(icon, gods.length);
        icon.m_item_num.visible = gods.length > 1;
      });
      row.m_c1.selectedIndex = this.unticked.has(recipe) ? 0 : 1;
      setCellTap(row, () => {
        // `delete` returns false if the recipe wasn't in the set, and only then is it added, so
        // each tap turns the tick round.
        if (!this.unticked.delete(recipe)) this.unticked.add(recipe);
        this.show(this.args);
      });
    });
  }

  private get ticked(): Recipe[] {
    return this.args.filter(recipe => !this.unticked.has(recipe));
  }

  override fill(recipes: OneKeyArgs) {
    this.unticked.clear();
    this.show(recipes);
  }

  private show(recipes: OneKeyArgs) {
    this.ui.recipes.items = recipes;
    // Counts the material only; the raised heroes live on and aren't in `slots`.
    const usedUp = this.ticked.flatMap(({ slots }) => slots.flatMap(({ gods }) => gods));
    this.ui.usedUp.text = lang('heroesUsedUp', usedUp.length);
  }
}

/** All heroes that come together, the raised one too, by who looks the same. */
const alikeIn = (recipe: Recipe) => [
  ...groupBy(godsOfRecipe(recipe), ({ modelId, starCnt }) => `${modelId} ${starCnt}`).values(),
];
