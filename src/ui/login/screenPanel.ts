import { ScreenConfig } from '../../core/screenConfig';
import { playSound, SoundType } from '../../core/soundType';
import type { Button } from '../../platform/kit/button';
import { Component } from '../../platform/kit/component';
import { Shape } from '../../platform/leaves';
import type { DisplayNode } from '../../platform/node';
import type { TextField } from '../../platform/text/textField';
import { onTap } from '../framework/buttonEffects';
import { Composite } from '../framework/composite';
import type { Layout } from '../framework/layout';
import { playUIOpenAnimation } from '../framework/utils/openingMotion';

/** At most so much of the screen lies above and below the view. */
const NOTCH = 200;

interface Framed {
  frame: { readonly m_title: TextField; readonly m_closeBtn: Button };
}

/**
 * A panel that covers the screen by itself, without the stack of dialogs: the news, the servers and the rules. It
 * stands in the middle of its view, which dims what lies behind.
 */
export abstract class ScreenPanel<Ui extends Framed> extends Composite<Ui> {
  private panel!: DisplayNode;

  protected override build(view: Layout<Ui>): void {
    const panel = view.create();
    const screen = new Component();
    const dimmed = screen.add(new Shape({ fill: '#05070cb8' }));
    screen.add(panel);
    screen.setSize(panel.width, panel.height);
    dimmed.setPosition(0, -NOTCH);
    dimmed.setSize(panel.width, panel.height + 2 * NOTCH);
    dimmed.relation = { width: 1, height: 1 };
    panel.relation = { x: 0.5, y: 0.5 };
    this.ui = view.parts(panel);
    this.panel = panel;
    onTap(this.ui.frame.m_closeBtn, () => this.close());
    this.setView(screen);
  }

  /** Shows the panel over a view that lies in the design area. */
  open(parent: DisplayNode): void {
    if (this.View?.parent === parent) return;
    parent.add(this.View!);
    this.fit();
    playUIOpenAnimation(this.panel);
  }

  /** Covers the screen, also left and right of the design area. */
  fit(): void {
    this.View?.setPosition(-ScreenConfig.UIPosX, 0);
    this.View?.setSize(ScreenConfig.WINDOW_WIDTH, ScreenConfig.WINDOW_HIGHT);
  }

  close(): void {
    playSound(SoundType.CLOSE);
    this.View?.removeSelf();
  }
}
