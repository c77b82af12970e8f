import { ResPath } from '../../../core/resPath';
import type { Component } from '../../../platform/kit/component';
import type { Loader } from '../../../platform/kit/loader';
import type { TextField } from '../../../platform/text/textField';

/** Stands where a list is empty, and says why. */
export class XiaoHuiHui {
  constructor(
    private readonly view: Component & { readonly m_xiaoxiaohui: Loader; readonly m_noTips: TextField },
  ) {
    view.m_xiaoxiaohui.url = `${ResPath.UIPath}paihang_hbxhh.png`;
  }

  /** Breaks the text at a width; its field grows with it. */
  setMaxLength(width: number): void {
    const { m_noTips } = this.view;
    m_noTips.align = 'center';
    m_noTips.width = width;
    m_noTips.wordWrap = true;
    m_noTips.autoSize = 'height';
  }
  setContent(text: string): void {
    this.view.m_noTips.text = text;
  }
  show(visible: boolean): void {
    this.view.visible = visible;
  }
  hide(): void {
    this.show(false);
  }
}
