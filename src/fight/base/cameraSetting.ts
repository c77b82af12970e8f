/*
 * Holds the opening camera settings and the timed changes in one shared instance, and copies them
 * into the shared CameraCtrl. resetTimeQueue applies the opening set and rewinds the queue; from
 * then on CameraWork calls runTime with the fight's time while its camera is not locked. A fight
 * reset drops the instance, so the next access starts again from the default set and an empty
 * queue.
 */
import { onFightReset } from '../registry';
import { CameraCtrl, Watched } from './cameraCtrl';

/** One set of the settings of `CameraCtrl`. */
export type CameraUVO = Pick<
  CameraCtrl,
  | 'm_seePeopleType'
  | 'm_cameraLerp'
  | 'm_startDis'
  | 'm_baseZOffset'
  | 'm_baseFView'
  | 'm_maxFView'
  | 'm_maxDis'
  | 'm_fovZOffset'
  | 'm_maxFarDis'
  | 'm_baseEulerX'
  | 'm_farEulerX'
  | 'm_farEulerZOffset'
>;

/** How the camera is set when a fight begins, and how that changes in its course. */
export class FigthUCameraSetting {
  private static instance: FigthUCameraSetting | null = null;
  static get Instance(): FigthUCameraSetting {
    return (FigthUCameraSetting.instance ??= new FigthUCameraSetting());
  }
  static reset() {
    FigthUCameraSetting.instance = null;
  }

  m_begingData: CameraUVO | null = {
    m_seePeopleType: Watched.everybody,
    m_cameraLerp: 0.1,
    m_startDis: 10,
    m_baseZOffset: 60,
    m_baseFView: 35,
    m_maxFView: 125,
    m_maxDis: 60,
    m_fovZOffset: 60,
    m_maxFarDis: 40,
    m_baseEulerX: -45,
    m_farEulerX: -30,
    m_farEulerZOffset: 30,
  };
  /** By rising time. */
  m_timeQueueData: [fightMs: number, settings: CameraUVO][] = [];
  m_nextTimeIdx = 0;

  /**
   * Only stores the set; CameraCtrl gets it at the next resetTimeQueue. The parameters are all
   * numbers and m_maxDis comes fourth, unlike in the type, so a swapped pair compiles without
   * complaint.
   */
  setBeginData(
    m_seePeopleType: number,
    m_cameraLerp: number,
    m_startDis: number,
    m_maxDis: number,
    m_baseZOffset: number,
    m_baseFView: number,
    m_maxFView: number,
    m_fovZOffset: number,
    m_maxFarDis: number,
    m_baseEulerX: number,
    m_farEulerX: number,
    m_farEulerZOffset: number,
  ) {
    this.m_begingData = {
      m_seePeopleType,
      m_cameraLerp,
      m_startDis,
      m_maxDis,
      m_baseZOffset,
      m_baseFView,
      m_maxFView,
      m_fovZOffset,
      m_maxFarDis,
      m_baseEulerX,
      m_farEulerX,
      m_farEulerZOffset,
    };
  }

  resetTimeQueue() {
    this.m_nextTimeIdx = 0;
    if (this.m_begingData) apply(this.m_begingData);
  }

  /** Applies one entry at most. */
  runTime(fightMs: number) {
    const next = this.m_timeQueueData[this.m_nextTimeIdx];
    // An empty or used-up queue gives undefined and keeps the current set. An entry for 500 is due
    // at exactly 500, and one that is not due holds back those behind it.
    if (!next || next[0] > fightMs) return;
    apply(next[1]);
    this.m_nextTimeIdx++;
  }
}

function apply(settings: CameraUVO) {
  const camera = CameraCtrl.Instance;
  camera.setDis(settings.m_startDis, settings.m_cameraLerp, settings.m_baseZOffset);
  camera.setFView(settings.m_baseFView, settings.m_maxFView, settings.m_fovZOffset, settings.m_maxDis);
  camera.setEulerX(
    settings.m_baseEulerX,
    settings.m_farEulerX,
    settings.m_maxFarDis,
    settings.m_farEulerZOffset,
  );
  camera.setSPeopleType(settings.m_seePeopleType);
}

onFightReset(FigthUCameraSetting.reset);
