/*
 * Draws one item per stage into a container that the owner supplies, and reports taps with the
 * stage. `setPanel` has to come before `setDatas`, since items are added to the container known at
 * that moment. The tap callback may be set later, as it is looked up when the tap happens.
 */
import { createView } from '../../../../platform/kit/build';
import type { Component } from '../../../../platform/kit/component';
import { onTap } from '../../../framework/buttonEffects';
import { monsterHead } from '../../../framework/icons/heroIcon';
import { PageNewActivity } from '../../../packages/PageNewActivity';
import type { Title26Info, Title26Stage } from './title26Info';

/** Left and right: where a stage stands, and how far below the one before. */
const COLUMNS = [
  { x: 129, step: 154 },
  { x: 408, step: 150 },
] as const;

/** Lays the stages out as a zig-zag chain. */
export class Title26Panel {
  private container?: Component;
  private onClick?: (stage: Title26Stage) => void;
  private items: Component[] = [];

  setPanel(container: Component): void {
    this.container = container;
  }

  setItemClick(callback: (stage: Title26Stage) => void): void {
    this.onClick = callback;
  }

  setDatas({ stages }: Title26Info): void {
    const earlier = this.items;
    let y = 0;
    this.items = stages.map((stage, i) => {
      const item = createView(PageNewActivity, 'Title26Item');
      const { m_name, m_card, m_pass, m_lock } = item.m_stage;
      // The step is added before the item is placed, so the first three stages stand at 154, 304
      // and 458.
      y += COLUMNS[i % 2].step;
      item.setPosition(COLUMNS[i % 2].x, y);
      item.m_pos.selectedIndex = i % 2;
      // 1 while another stage follows, 0 for the last.
      item.m_has.selectedIndex = Number(i < stages.length - 1);
      m_name.m_title.text = stage.name;
      // The line-up may have empty places, so the first monster that exists lends its head; with
      // none, the model id is 0.
      monsterHead(m_card, stage.getEnemyInfo().monsters.find(Boolean)?.modelId ?? 0);
      m_pass.visible = stage.isPass;
      m_lock.visible = stage.isLock;
      onTap(item.m_stage, () => this.onClick?.(stage));
      this.container?.add(item);
      return item;
    });
    // last, so that the container keeps its scroll position
    for (const item of earlier) item.dispose();
    this.container?.scrollPane?.refresh();
  }
}
