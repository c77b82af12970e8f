import { ScreenConfig } from '../../../core/screenConfig';
import { services } from '../../../framework/services';
import type { Component } from '../../../platform/kit/component';
import type { List } from '../../../platform/kit/list';
import type { DisplayNode } from '../../../platform/node';
import { guarded } from '../../../platform/report';
import type { ActivityDetailInfo, ActivityMissionInfo } from '../../../protocol/activities';
import { ActivityComMgr, getPoolSign } from './activityComMgr';
import type { NewActivityCom } from './newActivityCom';

export const TITLE_Y = 227;
const BODY_Y = 237;
const GRID_BODIES = [2004, 2024];
/** Its bodies lie on the host's view, not in the list. */
const WHEEL_BODY = 2007;
const grid = { flow: 'grid', columnGap: 23, lineGap: 23, margin: [23, 26, 0, 0] } as const;
const rows = { flow: 'down', columnGap: 0, lineGap: 5, margin: [14, 0, 0, 0] } as const;

/** The title and the bodies of one activity on a host's view. */
export class ActivityWidgets {
  m_cur_title?: NewActivityCom;
  titleY = TITLE_Y;
  /** What the body list leaves free at the screen's foot. */
  bottomRoom = 0;
  private readonly comDic = new Map<string, NewActivityCom>();
  private wanted?: ActivityDetailInfo;
  private shownId?: bigint;

  /** The title is put behind `front`. */
  constructor(
    private readonly view: Component,
    private readonly bodyList: List,
    private readonly front: DisplayNode,
  ) {}

  show(detail: ActivityDetailInfo, refresh: boolean): void {
    const { activityId, modelType, missions } = detail;
    const { ActivityNode } = services.data;
    // Its code may still be on the way, and a tap on the buttons of the one before would be for that.
    if (!this.shows(activityId)) this.clear();
    this.wanted = detail;
    const again = () => this.wanted === detail && this.show(detail, true);
    if (!ActivityComMgr.Inst.hasLoaded([modelType, ...missions.map(one => one.modelType)], again)) return;

    const bodies = missions.map(mission => ({
      mission,
      isSection: ActivityNode.isOnSection(mission.modelType),
      // Not by its place: in a new order each mission keeps its body, and with it what the player is doing there.
      key: getPoolSign(activityId, mission.modelType, mission.index),
    }));
    const titleKey = getPoolSign(activityId, modelType);
    const layoutType = (bodies.find(body => !body.isSection) ?? bodies.at(-1))?.mission.modelType ?? 0;
    this.keepOnly([titleKey, ...bodies.map(body => body.key)]);

    guarded(`title of activity ${activityId}`, () =>
      this.showTitle(this.take(modelType, titleKey), detail, refresh),
    );
    this.bodyList.arrange(GRID_BODIES.includes(layoutType) ? grid : rows);
    this.resize();
    let place = 0;
    for (const { mission, isSection, key } of bodies) {
      guarded(`mission ${mission.index} of activity ${activityId}`, () => {
        const body = this.takeBody(mission, key);
        if (!body?.View) return;
        const isNew = !body.hasParent;
        const isListed = !isSection && layoutType !== WHEEL_BODY;
        if (layoutType === WHEEL_BODY) body.View.y = this.bodyList.y;
        if (isListed) this.bodyList.add(body.View, place++);
        else if (isNew) this.insert(body.View);
        body.SetMisData(activityId, mission, refresh || isNew);
      });
    }
    this.bodyList.arrange({});
    this.bodyList.visible = place > 0;
    this.bodyList.scrollPane.touch = place > 1;
    if (!place) return;
    if (this.shownId !== activityId) this.bodyList.scrollTo(0);
    this.shownId = activityId;
  }

  get modelType(): number | undefined {
    return this.wanted?.modelType;
  }

  shows(activityId: bigint | undefined): boolean {
    return !!this.wanted && this.wanted.activityId === activityId;
  }

  resize(): void {
    const { WINDOW_HIGHT, iPhoneXOffset } = ScreenConfig;
    this.m_cur_title?.fit();
    this.bodyList.y = BODY_Y + (this.m_cur_title?.View?.height ?? 0);
    this.bodyList.height = Math.max(WINDOW_HIGHT - this.bodyList.y + iPhoneXOffset - this.bottomRoom, 0);
  }

  /** Gives all widgets back to the pool. */
  clear(): void {
    this.keepOnly([]);
    this.m_cur_title = this.wanted = this.shownId = undefined;
  }

  private showTitle(title: NewActivityCom | undefined, detail: ActivityDetailInfo, refresh: boolean): void {
    this.m_cur_title = title;
    if (!title?.View) return;
    title.View.setPosition(0, this.titleY);
    const isNew = !title.hasParent;
    if (isNew) this.insert(title.View);
    title.SetData(detail.activityId, detail.activityWidgets, refresh || isNew, detail);
  }

  private insert(view: Component): void {
    this.view.add(view, this.view.children.indexOf(this.front));
  }

  /** A mission that comes anew may have fewer widgets: what they don't draw would stay on its view. */
  private takeBody({ modelType, widgets }: ActivityMissionInfo, key: string): NewActivityCom | undefined {
    const shown = this.comDic.get(key);
    if (shown?.View && shown.showsMoreThan(widgets)) shown.dispose();
    return this.take(modelType, key);
  }

  private take(modelType: number, key: string): NewActivityCom | undefined {
    const widget = this.comDic.get(key) ?? ActivityComMgr.Inst.getActivityCom(modelType, key);
    if (widget?.isDispose) widget.init();
    if (widget) this.comDic.set(key, widget);
    return widget;
  }

  private keepOnly(keys: readonly string[]): void {
    for (const [key, widget] of this.comDic) {
      if (keys.includes(key)) continue;
      if (widget.View) widget.dispose();
      ActivityComMgr.Inst.recover(key, widget);
      this.comDic.delete(key);
    }
  }
}
