import { ResPath } from '../../../core/resPath';
import { ScreenConfig } from '../../../core/screenConfig';
import { H5Console } from '../../../framework/h5Console';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { clock } from '../../../platform/clock';
import type { FightView } from './fightView';
import { stackOfLayers, stackOfSize } from './hpLayers';
import { LayeredBar } from './layeredBar';

/** The colours of the enemy's layers, from the bottom, over and over: red, orange, purple. */
const hpArray = ['zhandou_jindu_hong1', 'zhandou_jindu_cheng1', 'zhandou_jindu_zi1'];
/** So much shorter than half the screen are a bar's ground and the bar itself; both begin so far from the middle. */
const GROUND = { less: 70, gap: 0 };
const BAR = { less: 93, gap: 11 };

/** The hit points of both teams, at the top of the battle page. */
export class TeamBars {
  readonly mine: LayeredBar;
  readonly enemy: LayeredBar;

  constructor(private readonly view: FightView) {
    this.mine = new LayeredBar({
      top: view.m_bar1top,
      bottom: view.m_bar1bottom,
      percent: view.m_myPercent,
      percentMark: view.m_myPercentMark,
    });
    const enemyWidgets = {
      top: view.m_bar2top,
      bottom: view.m_bar2bottom,
      percent: view.m_EnemyPercent,
      percentMark: view.m_EnemyPercentMark,
    };
    this.enemy = new LayeredBar(enemyWidgets, layer => this.colour(layer));
    this.clear();
  }

  setMyAllBlood(hp: number, hpMax: number, layers?: number): void {
    this.mine.set(hp, hpMax, layers === undefined ? undefined : stackOfLayers(hpMax, layers));
  }

  /** An endless enemy has layers of one size, which aren't counted. */
  setEnemyAllBlood(hp: number, hpMax: number, layers: number | undefined, isEndless: boolean): void {
    const stackOf = (count: number) =>
      isEndless ? stackOfSize(hpMax, GlobalConst.copyGoldHP) : stackOfLayers(hpMax, count);
    const stack = layers === undefined ? undefined : stackOf(layers);
    const layer = this.enemy.set(hp, hpMax, stack);
    if (!layer) return;
    if (stack) H5Console.log(`初始化血条 ${layer.index}/${stack.maxCnt} ${hp}/${hpMax}`);
    const count = layer.index > 0 ? `x${layer.index + 1}` : '';
    this.view.m_EnemyHpCount.text = isEndless ? '+∞' : count;
  }

  clear(): void {
    this.mine.clear();
    this.enemy.clear();
    this.view.m_EnemyHpCount.text = '';
  }

  setBloodProFit(): void {
    const { view } = this;
    const { WINDOW_WIDTH, WINDOW_DESIGN_WIDTH, UIPosX } = ScreenConfig;
    const middle = WINDOW_DESIGN_WIDTH / 2;
    for (const [mine, theirs, { less, gap }] of [
      [view.m_di1, view.m_di2, GROUND],
      [view.m_bar1top, view.m_bar2top, BAR],
      [view.m_bar1bottom, view.m_bar2bottom, BAR],
    ] as const) {
      mine.width = theirs.width = WINDOW_WIDTH / 2 - less;
      mine.x = middle - gap - mine.width;
      theirs.x = middle + gap;
    }
    this.mine.draw();
    this.enemy.draw();
    Object.assign(view.m_BottomMaskBg, { x: -UIPosX, width: WINDOW_WIDTH });
  }

  /** The top bar is unseen for the frame in which it changes its picture. */
  private colour(layer: number) {
    const { m_bar2top: top, m_bar2bottom: bottom } = this.view;
    const below = Math.max(layer - 1, 0);
    top.url = pictureOf(below + 1);
    top.alpha = 0;
    clock.clearAll(this);
    clock.frameOnce(1, this, () => {
      top.alpha = layer > 0 ? 1 : 0;
      bottom.url = pictureOf(below);
    });
  }
}

const pictureOf = (layer: number) => ResPath.getMainIcon(hpArray[layer % hpArray.length]);
