import {
  BreakThroughProtoMgr,
  q_temple_run_stage,
  RoadKind,
} from '../../../../data/config/adventure/breakThroughProtoMgr';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { numberPairs } from '../../../../framework/utils/text';
import { decimal } from '../../../../platform/text/characters';
import { BreakThoughUtils } from '../breakThoughUtils';
import { EventObject, type RoadEvent } from './eventObject';
import { makeEventView } from './eventViews';
import type { Scene } from './parts';
import { MIDDLE, road } from './perspective';

export type OnEvent = (met: EventObject) => void;

/** Milliseconds between two events, and how long the first has been on its way when the run begins. */
const SPACING = 1700;
const HEAD_START = 2600;
const FRAME = 20;
/** Foes stop before the team; it runs through all else. */
const MEETS_AT = { foe: 900, other: 1100 };
const GONE_AT = 1900;
/** An event has its own size where the road is so wide. */
const FULL_WIDTH = 860;
/** What each further stage adds to the foes' strength. */
const HARDER = 0.1;
const FOES: readonly number[] = [RoadKind.monsters, RoadKind.boss];

const tables = BreakThroughProtoMgr.Instance;
const difficultyOf = (stage: number) => 1 + HARDER * (stage - 1);

/** Sends the events of a stage down the road. In loop mode the next stage follows its boss. */
export class BreakThroughEventAnim {
  private readonly onRoad = new Set<EventObject>();
  private stage = tables.numberOf(services.data.BreakThroughData.playedStageId);
  private waiting = eventsOf(this.stage);
  private untilNext = 0;
  private progress = 0;
  private tellEvent: OnEvent = () => {};
  private tellProgress: (progress: number) => void = () => {};

  constructor(private readonly scene: Scene) {
    this.drawStage();
    for (let ms = 0; ms < HEAD_START; ms += FRAME) this.updateEvent(FRAME);
  }

  onEventCb(tell: OnEvent) {
    this.tellEvent = tell;
  }

  onProgress(tell: (progress: number) => void) {
    this.tellProgress = tell;
  }

  getStage(): number {
    return this.stage;
  }

  updateEvent(delta: number) {
    if (!this.waiting.length && !this.onRoad.size && BreakThoughUtils.enableLoop()) this.nextStage();
    this.untilNext -= delta;
    const next = this.untilNext <= 0 && this.waiting.shift();
    if (next) this.send(next);
    for (const object of this.onRoad) this.move(object, delta);
  }

  destroy() {
    for (const object of this.onRoad) object.destroy();
    this.onRoad.clear();
  }

  private send(event: RoadEvent) {
    const view = this.scene.m_eventNode.add(makeEventView(event), 0);
    view.setPosition(MIDDLE, road.farY);
    this.onRoad.add(new EventObject(view, event));
    this.untilNext = SPACING;
  }

  private move(object: EventObject, delta: number) {
    const { eventItem: view, event } = object;
    const isFoe = FOES.includes(event.kind);
    view.y += road.stepAt(view.y, delta);
    view.setScale(road.widthAt(view.y) / FULL_WIDTH);
    if (!object.isTrigger && view.y >= (isFoe ? MEETS_AT.foe : MEETS_AT.other)) {
      object.isTrigger = true;
      if (isFoe) this.advance(event);
      this.tellEvent(object);
    } else if (view.y > GONE_AT) {
      this.onRoad.delete(object);
      object.destroy();
    }
  }

  /** The bar is full at the boss, however long the stage is. */
  private advance({ kind }: RoadEvent) {
    const most = tables.getMaxProgress();
    this.progress = kind === RoadKind.boss ? most : Math.min(this.progress + 1, most - 1);
    this.tellProgress(this.progress);
  }

  private nextStage() {
    this.waiting = eventsOf(++this.stage);
    this.progress = 0;
    this.tellProgress(0);
    this.drawStage();
  }

  private drawStage() {
    this.scene.m_stage.text = lang('runnerStage', this.stage);
    this.scene.m_difficulty.text = lang('runnerDifficulty', decimal(difficultyOf(this.stage).toFixed(1)));
  }
}

/** The table's segments, cut or repeated to the length of a stage. The boss comes last. */
function eventsOf(stage: number): RoadEvent[] {
  const segments = q_temple_run_stage.keys().flatMap(id => tables.getRunStage(id) ?? []);
  const way = segments.filter(({ q_type }) => q_type !== RoadKind.boss);
  const length = way.length && BreakThoughUtils.stagePassEvent() - 1;
  const bosses = segments.filter(({ q_type }) => q_type === RoadKind.boss).slice(-1);
  return [...Array.from({ length }, (_, i) => way[i % way.length]), ...bosses]
    .filter(({ q_type }) => q_type !== RoadKind.roadblock || BreakThoughUtils.enableRoadblock())
    .map(({ q_type: kind, q_param, q_count }) => ({
      kind,
      params: numberPairs(q_param),
      strength:
        kind === RoadKind.roadblock
          ? BreakThoughUtils.roadblockInjure()
          : Math.round(q_count * difficultyOf(stage)),
    }));
}
