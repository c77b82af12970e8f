import { ScreenConfig } from '../../../core/screenConfig';
import { playSound, SoundType } from '../../../core/soundType';
import { services } from '../../../framework/services';
import type { Component } from '../../../platform/kit/component';
import { Composite } from '../../framework/composite';
import type { FerryPart } from './parts';

type Framed = Component & Pick<FerryPart<'RecordWindow'>, 'm_frame'>;

/** A window that lives in the ferry's page, and is taken out of it while it is hidden. */
export abstract class PopWindow<V extends Framed> extends Composite<V> {
  protected readonly node = services.data.SoulFerryData;

  constructor(
    view: V,
    private readonly page: Component,
  ) {
    super();
    this.ui = view;
    view.removeSelf();
  }

  /** Shows what the node has. */
  abstract draw(): void;

  override init(): void {
    this.setView(this.ui);
    this.clickSilently(this.ui.m_frame.m_closeBtn, () => {
      playSound(SoundType.CLOSE);
      this.hide();
    });
  }

  show(): void {
    this.page.add(this.ui);
    this.draw();
  }

  hide(): void {
    this.ui.removeSelf();
  }

  override onResize(): void {
    this.ui.setPosition(0, (ScreenConfig.WINDOW_HIGHT - this.ui.height) / 2);
  }
}
