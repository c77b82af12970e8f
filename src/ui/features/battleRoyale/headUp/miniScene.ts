/*
 * Replays the last round of a fight in a small view. onRecord claims the view by setting record,
 * play starts the fight once the replay is loaded, and endSoon closes the view and sends
 * END_MINI_FIGHT, also when there was nothing to play. The record serves both as the busy flag and
 * as the mark by which late callbacks are known. onRemove closes without sending the event.
 */
import { fights } from '../../../../core/fights';
import { DefenderType } from '../../../../data/nodes/battleRoyale/fightRecord';
import { MapEvent } from '../../../../data/nodes/battleRoyale/mapEvent';
import { isReplay } from '../../../../data/replays/fetchRecord';
import type { ReplayObject } from '../../../../data/replays/replayObject';
import { MsgDispatcher } from '../../../../framework/msgDispatcher';
import { services } from '../../../../framework/services';
import { clock } from '../../../../platform/clock';
import type { BRRecordBean } from '../../../../protocol/battleRoyale';
import { MapUtils } from '../map/mapUtils';
import type { MiniFight } from '../map/scene';
import type { ViewOf } from '../map/views';

/** Shows the last seconds of the player's attacks in a small view. One that comes meanwhile isn't shown. */
export class MiniScene implements MiniFight {
  /** The record that is being fetched or shown. */
  private record?: BRRecordBean;
  private deleteFight?: () => void;

  constructor(private readonly view: ViewOf<'MiniScene'>) {
    view.visible = false;
  }

  get isPlayingRecord(): boolean {
    return !!this.record;
  }

  onDisplay(): void {
    MsgDispatcher.Instance.addListener(MapEvent.SYNC_FIGHT_RECORD, this, this.onRecord);
  }

  onRemove(): void {
    MsgDispatcher.Instance.removeListener(MapEvent.SYNC_FIGHT_RECORD, this, this.onRecord);
    clock.clearAll(this);
    this.close();
  }

  private onRecord(record: BRRecordBean): void {
    // Only fights in which the player is the attacker are shown.
    if (this.record || record.afacade.roleId !== MapUtils.getMyRoleId()) return;
    this.record = record;
    const end = () => this.endSoon(record);
    const video = record.fightRounds.at(-1)?.videoId ?? '';
    services.data.fightReplay.loadRecord(video, this, (_id, replay) => this.play(record, replay), end, false);
  }

  private play(record: BRRecordBean, replay: ReplayObject): void {
    // The view may have been closed while the replay was loading. record has changed then, and the
    // late answer is ignored.
    if (record !== this.record) return;
    if (!isReplay(replay)) {
      this.endSoon(record);
      return;
    }
    const { m_picture: picture } = this.view;
    const target = { displayObject: picture, x: 0, y: 0, width: picture.width, height: picture.height };
    const mode =
      record.defenderType === DefenderType.player ? 'miniVideoBattleRoyalePVP' : 'miniVideoBattleRoyalePVE';
    this.view.visible = true;
    this.deleteFight = fights.handler?.startMiniFight(mode, {
      replay,
      target,
      onFinish: () => this.endSoon(record),
    });
    // Without a running fight no onFinish will come. If record stayed set, it would turn away
    // every later one.
    if (!this.deleteFight) this.endSoon(record);
  }

  /** A fight can't be deleted from within its own frame, and the map must have heard of the record. */
  private endSoon(record: BRRecordBean): void {
    clock.frameOnce(1, this, () => {
      // If the end is asked for twice, the first clears record and the second stops here, so the
      // event goes out once.
      if (record !== this.record) return;
      // Closing comes first, so that listeners of the event already find isPlayingRecord false.
      this.close();
      MsgDispatcher.Instance.sendEvent(MapEvent.END_MINI_FIGHT, record);
    });
  }

  private close(): void {
    this.deleteFight?.();
    this.deleteFight = this.record = undefined;
    this.view.visible = false;
    // Runs over a copy, as disposing a child may change the list.
    for (const leftOver of [...this.view.m_picture.children]) leftOver.dispose();
  }
}
