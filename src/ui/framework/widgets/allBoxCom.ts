/*
 * Shows progress towards a row of rewards, spacing the boxes evenly however far apart their values
 * are. setAllBoxData takes the whole state each time: it makes new boxes only when their number
 * changes, places and fills them, then cuts the bar's picture to the length that
 * IntervalProgressCalculator finds from the value and the marks. Once clear has dropped the view,
 * further data is ignored.
 */
import { ResPath } from '../../../core/resPath';
import { createView } from '../../../platform/kit/build';
import type { Component } from '../../../platform/kit/component';
import type { View } from '../../../platform/kit/package';
import type { ProgressBar } from '../../../platform/kit/progressBar';
import type { DisplayNode } from '../../../platform/node';
import type { TextField } from '../../../platform/text/textField';
import type { CommonCom } from '../../packages/CommonCom';
import { SetProcessRect } from '../utils/styling';
import { IntervalProgressCalculator } from './intervalProgressCalculator';

const startX = 5;
const endX = 603;
const length = endX - startX;

export const BoxState = { ahead: 0, ready: 1, collected: 2 } as const;

/** One reward on the way. */
export class BoxData {
  /** Which picture the box has. */
  type = 1;
  /** The value at which it is reached. */
  value = 0;
  state: number = BoxState.ahead;
  boxClick: ((index: number, box: BoxData) => void) | null = null;
}

export class AllBoxComData {
  max = 0;
  value = 0;
  boxDatas: BoxData[] = [];
}

type Box = View<(typeof CommonCom)['components']['ProgressBoxItemCom']>;
type Bar = Component & { readonly m_progress: ProgressBar; readonly m_0?: TextField };

/** A bar with reward boxes at equal distances. */
export class AllBoxCom {
  private boxes: Box[] = [];

  constructor(private view: Bar | undefined) {
    // The fill is shown by the bar's picture alone.
    if (view) view.m_progress.value = view.m_progress.max;
  }

  setAllBoxData(data: AllBoxComData): void {
    if (!this.view) return;
    // With four boxes the step is 598 / 4 = 149.5: the first stands at 154.5 and the last at 603,
    // the bar's end. An empty list divides by 1 instead of 0.
    const interval = length / (data.boxDatas.length || 1);
    if (data.boxDatas.length !== this.boxes.length) this.makeBoxes(data.boxDatas.length);
    this.boxes.forEach((box, i) => {
      box.setPosition(startX + (i + 1) * interval, -20);
      fillBox(box, i, data.boxDatas[i]);
    });
    const marks = data.boxDatas.map(box => box.value);
    const filled = new IntervalProgressCalculator(data.value, length, marks, interval).getValue();
    SetProcessRect(this.barPicture, filled, length);
  }

  setStartValue(value = 0): void {
    if (this.view?.m_0) this.view.m_0.text = String(value);
  }
  showStartValue(visible: boolean): void {
    if (this.view?.m_0) this.view.m_0.visible = visible;
  }

  clear(): void {
    this.view?.dispose();
    this.view = undefined;
    this.boxes = [];
  }

  private get barPicture(): DisplayNode | undefined {
    return this.view?.m_progress.child('bar');
  }

  private makeBoxes(count: number): void {
    for (const box of this.boxes) box.dispose();
    this.boxes = Array.from({ length: count }, () => createView('CommonCom', 'ProgressBoxItemCom') as Box);
    for (const box of this.boxes) {
      // Boxes stand over their mark.
      box.setPivot(0.5, 0, true);
      this.view?.add(box);
    }
  }
}

function fillBox(box: Box, index: number, data: BoxData): void {
  box.m_type.selectedIndex = data.type;
  box.m_num.text = String(data.value);
  box.m_guang.visible = data.state === BoxState.ready;
  // Boxes ahead and ready share picture 1; only the glow tells them apart.
  box.m_box.url = `${ResPath.newBoxName}${data.state === BoxState.collected ? 2 : 1}.png`;
  // Boxes are filled again and again. Without this, each filling would add a handler and one click
  // would be reported several times, also with old data.
  box.off('click');
  box.on('click', () => data.boxClick?.(index, data));
}
