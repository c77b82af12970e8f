/*
 * Keeps one activity's record as the server sent it, with its missions grouped by type, and
 * answers from them what buttons, progress and texts are to show. A mission parses the JSON of its
 * widgets when a record arrives, and the getters read only the parsed result. The first detail and
 * later changes both go through `setMissionChange`, which updates a known mission in place. Where
 * a widget has not come, the getters fall back to "not yet", 0 or an empty list.
 */
import type { InnerActivityDetailInfo, InnerActivityMissionInfo } from '../../../protocol/innerActivities';

export const InnerActivityId = {
  weekTarget: 1,
  sprint: 2,
  bounty: 3,
  passion: 4,
  weekPack: 5,
  monthTarget: 6,
  gloryMonthCard: 7,
} as const;

/** Of an inner mission's button. The activities that the server describes count differently: see `ButtonState`. */
export const InnerState = { notYet: 0, ready: 1, done: 2 } as const;
export const InnerWidgetType = { button: 1, progress: 2, buttonProgress: 3, text: 4 } as const;
/** The type of the mission 0, whose progress is the activity's points. */
export const POINTS_MISSION = 1000;

interface InnerWidget {
  type: number;
  state: number;
  value: number;
  params: readonly (string | number)[];
}

/**
 * A text that is not valid JSON gives undefined, and so does the text `null`, because taking it
 * apart throws inside the `try`. A missing or unreadable state or value becomes 0, while a missing
 * type becomes NaN, which no getter looks up.
 */
function parseWidget(text: string): InnerWidget | undefined {
  try {
    const { type, state, value, params } = JSON.parse(text);
    return {
      type: Number(type),
      state: Number(state) || 0,
      value: Number(value) || 0,
      params: Array.isArray(params) ? params : [],
    };
  } catch {
    return undefined;
  }
}

/** One mission of an inner activity. Its widgets come as JSON texts. */
export class InnerActivityMisInfo {
  mId = 0;
  missionType = 0;
  widgets: readonly string[] = [];
  private readonly parsed = new Map<number, InnerWidget>();

  /** A kind of widget that the record lacks stays as it was. */
  setMission({ mId, missionType, widgets }: InnerActivityMissionInfo): void {
    Object.assign(this, { mId, missionType, widgets });
    // One widget is kept for each type, so of two with the same type the later wins. Unreadable
    // texts are skipped and leave the earlier widget standing.
    for (const widget of widgets.map(parseWidget)) if (widget) this.parsed.set(widget.type, widget);
  }

  getBtnState(): number {
    return this.parsed.get(InnerWidgetType.button)?.state ?? InnerState.notYet;
  }
  canGetBtn(): boolean {
    return this.getBtnState() === InnerState.ready;
  }
  getProgress(): number {
    return this.parsed.get(InnerWidgetType.progress)?.value ?? 0;
  }
  getBtnProgressState(): number {
    return this.parsed.get(InnerWidgetType.buttonProgress)?.state ?? InnerState.notYet;
  }
  getBtnProgressValue(): number {
    return this.parsed.get(InnerWidgetType.buttonProgress)?.value ?? 0;
  }
  canGetBtnProgress(): boolean {
    return this.getBtnProgressState() === InnerState.ready;
  }
  getTextValue(): readonly (string | number)[] {
    return this.parsed.get(InnerWidgetType.text)?.params ?? [];
  }
  /**
   * Either kind of button is enough, so a mission may have just one of them.
   */
  hasGet(): boolean {
    return this.canGetBtn() || this.canGetBtnProgress();
  }
}

/** What the server has told of one inner activity. A new detail replaces the object, so nobody should keep it. */
export class InnerActivityInfo {
  private readonly missions = new Map<number, InnerActivityMisInfo[]>();

  constructor(private readonly detail: InnerActivityDetailInfo) {
    // The map of missions exists by now, since field initialisers run before the constructor's
    // body.
    this.setMissionChange(detail.missions);
  }

  getData(): InnerActivityDetailInfo {
    return this.detail;
  }
  get activityId(): number {
    return this.detail.activityId;
  }
  get version(): number {
    return this.detail.rewardVersion;
  }
  get month(): number {
    return this.detail.rewardMonth;
  }
  get week(): number {
    return this.detail.rewardWeek;
  }
  get day(): number {
    return this.detail.actDay;
  }
  /** Seconds that are left. */
  get time(): number {
    return this.detail.downTimeSecond;
  }
  get points(): number {
    return this.getMission(POINTS_MISSION, 0)?.getProgress() ?? 0;
  }

  /**
   * Type and `mId` together identify a mission: the same `mId` under two types means two missions.
   */
  getMission(type: number, mId: number): InnerActivityMisInfo | undefined {
    return this.getMissions(type).find(mission => mission.mId === mId);
  }

  /**
   * The list is in order of arrival. An unknown type gives an empty list, so callers need no
   * check.
   */
  getMissions(type: number): readonly InnerActivityMisInfo[] {
    return this.missions.get(type) ?? [];
  }

  /**
   * A known mission keeps its object, so whoever holds it sees the new state. Missions that the
   * records don't mention stay as they are.
   */
  setMissionChange(records: readonly InnerActivityMissionInfo[]): void {
    for (const record of records) {
      const { missionType, mId } = record;
      const known = this.getMission(missionType, mId);
      const mission = known ?? new InnerActivityMisInfo();
      mission.setMission(record);
      // A new array takes the place of the old one, so a list that was handed out earlier doesn't
      // grow while someone walks through it. The missions in both are the same objects.
      if (!known) this.missions.set(missionType, [...this.getMissions(missionType), mission]);
    }
  }

  /**
   * Writes into the server's record itself, so `getData` shows the new day, too.
   */
  setDay(day: number): void {
    this.detail.actDay = day;
  }

  /**
   * The rest stops at 0: with 5 seconds left, a step of 8 gives 0 and not -3.
   */
  tick(seconds: number): void {
    this.detail.downTimeSecond = Math.max(this.time - seconds, 0);
  }
}
