import { UBB2HTML } from '../../../framework/utils/markup';
import { GetNumArray, toNumber } from '../../../framework/utils/text';

// What a guide with steps of its own shows. Texts hold "number,number"; one with fewer numbers changes nothing.

/** A place: so far from an anchor of the screen. */
export class GuideXY {
  x = 0;
  y = 0;
  fitX = 0;
  fitY = 0;

  getObject(position: string, anchors: string): this {
    setPair(position, (x, y) => Object.assign(this, { x, y }));
    setPair(anchors, (fitX, fitY) => Object.assign(this, { fitX, fitY }));
    return this;
  }
}

export class GuideHandParam {
  x = 0;
  y = 0;
  fitX = 0;
  fitY = 0;
  /** Of the place that can be pressed. */
  width = 0;
  height = 0;
  isTurn = 0;
  rotation = 0;

  getObject(position: string, anchors: string, size: string, isTurn?: number, rotation?: number): this {
    setPair(position, (x, y) => Object.assign(this, { x, y }));
    setPair(anchors, (fitX, fitY) => Object.assign(this, { fitX, fitY }));
    setPair(size, (width, height) => Object.assign(this, { width, height }));
    return Object.assign(this, { isTurn: toNumber(isTurn), rotation: toNumber(rotation) });
  }
}

/** A drag from one place to another. */
export class SlideParam {
  pos1 = new GuideXY();
  pos2 = new GuideXY();
}

export class NarratorParam {
  pos = new GuideXY();
  tipsImg = '';
  tipsDesc = '';
  isShowHand = false;

  getObject(position: string, anchors: string, tipsImg: string, text: string, isShowHand: boolean): this {
    this.pos.getObject(position, anchors);
    return Object.assign(this, { tipsImg, tipsDesc: UBB2HTML(text), isShowHand });
  }
}

/** A frame around what is spoken of. */
export class ProminentParam {
  pos = new GuideXY();
  width = 0;
  height = 0;
}

/** One step. */
export class GuideParam {
  /** As the guide itself counts its kinds of steps. */
  type = 0;
  hand: GuideHandParam | null = null;
  /** Milliseconds before hand, narrator and voice. */
  relay = 0;
  audio = '';
  talk: unknown = null;
  slide: SlideParam | null = null;
  narrator: NarratorParam | null = null;
  prominent: ProminentParam | null = null;
}

function setPair(text: string, set: (first: number, second: number) => void): void {
  const [first, second] = GetNumArray(text);
  if (second !== undefined) set(first, second);
}
