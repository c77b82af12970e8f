/*
 * Shows the map's announcements one after the other. Those still to come lie in the maze's data,
 * in exInfo and newBuffs; update takes at most one out and shows it, and dismissing it calls
 * update again. Which tip is in view is kept in the view's m_tip alone, through the tipType
 * accessors.
 */
import { ResPath } from '../../../core/resPath';
import { D3Util } from '../../../d3/core/d3Util';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { q_stars_maze_stage } from '../../../data/config/stars/starCopyMgr';
import { BuffType, ExInfo } from '../../../data/nodes/stars/starCopyInfo';
import { lang } from '../../../framework/utils/lang';
import { onPress, onTap } from '../../framework/buttonEffects';
import { drawBuff, maze, type Part } from './parts';

/**
 * These are the page indices of m_tip, so they must match the order of its pages in the layout.
 */
const Tip = { none: 0, newBuff: 1, blocked: 2, blue: 3, stagePassed: 4 } as const;
const EFFECT_LEAD = 700;

/** What the map announces, one thing at a time. */
export class MapTips {
  private isBlocked = false;
  private readonly topScene: UI3DScene;

  constructor(private readonly view: Part<'MapTips'>) {
    const { m_n5: passed } = view;
    this.topScene = new UI3DScene(passed.m_n1);
    view.m_n1.text = lang('mazeAbout');
    view.m_n3.m_text.text = lang('mazeBlocked');
    view.m_n4.text = lang('1304');
    passed.m_n4.title = lang('sure');
    passed.m_n5.text = lang('127019');
    onPress(passed.m_n4, () => this.dismiss());
    // The shade can't dismiss a passed stage; that takes the button, which is dead until the
    // fade-in ends.
    onTap(view.m_shade, () => this.tipType === Tip.stagePassed || this.dismiss());
  }

  /** Shows the next tip, unless one waits to be dismissed. */
  update(isBlocked: boolean): void {
    const { exInfo, newBuffs } = maze().getData();
    this.isBlocked = isBlocked;
    if (this.tipType !== Tip.none && this.tipType !== Tip.blocked) return;
    const passedStage = exInfo.get(ExInfo.stagePassed);
    // The order of the branches is that of the tips. With a blue tip, a passed stage and two buffs
    // waiting on a free map, they show in this order, one per dismissal. On a blocked map the
    // passed stage stays in exInfo while the buffs are shown.
    if (exInfo.delete(ExInfo.blueTip)) this.tipType = Tip.blue;
    else if (!isBlocked && passedStage !== undefined) {
      exInfo.delete(ExInfo.stagePassed);
      this.showPassed(passedStage);
    } else if (newBuffs.length) {
      const [buff] = newBuffs.splice(0, 1);
      const { m_n2: tip } = this.view;
      drawBuff(tip.m_icon, buff);
      tip.m_heading.text = lang(buff.type === BuffType.buff ? 'mazeBlessing' : 'mazeCurse');
      tip.m_desc.text = buff.desc;
      this.tipType = Tip.newBuff;
    } else this.tipType = isBlocked ? Tip.blocked : Tip.none;
  }

  clear(): void {
    this.tipType = Tip.none;
    this.view.m_n5.m_t0.stop();
    this.topScene.clearEffect();
  }

  private get tipType(): number {
    return this.view.m_tip.selectedIndex;
  }
  private set tipType(tip: number) {
    this.view.m_tip.selectedIndex = tip;
  }

  private dismiss(): void {
    // This must come before update, which returns at once while a tip that waits to be dismissed
    // is set. The blocked tip comes back if the map is still blocked and nothing else waits.
    this.clear();
    this.update(this.isBlocked);
  }

  private showPassed(stageId: number): void {
    const { m_n1: holder, m_n3: picture, m_n4: sure, m_n5: text, m_t0: fadeIn } = this.view.m_n5;
    const icon = q_stars_maze_stage.find(stageId)?.q_stage_icon;
    this.tipType = Tip.stagePassed;
    picture.url = icon ? `${ResPath.ConstellationUrl}${icon}.png` : '';
    // The fade-in starts only after its delay, so without this the picture, button and text would
    // stand there until then.
    picture.alpha = sure.alpha = text.alpha = 0;
    sure.touchable = false;
    this.topScene.loadEffectAtSprite(D3Util.getUIEffectFinish(), holder, { x: 262, y: 275 });
    // Not after the effect's load: a file that never comes would lock the map.
    const end = () => {
      sure.touchable = true;
    };
    fadeIn.play({ delay: EFFECT_LEAD, end });
  }
}
