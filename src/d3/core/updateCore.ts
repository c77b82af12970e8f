import { JQ_Map } from '../../framework/jqMap';
import { clock } from '../../platform/clock';
import { guarded } from '../../platform/report';

export interface Updated {
  onUpdate(): void;
}

/** Calls `onUpdate` of every member once a frame. Members take themselves out when they are deleted. */
export class UpdateCore {
  private static instance: UpdateCore | null = null;

  private readonly lists = new JQ_Map<number, Updated[]>();
  /** Where the walk of the current frame is: removals below it move it along. */
  private walked: Updated[] | null = null;
  private at = 0;

  static get Instance(): UpdateCore {
    if (!UpdateCore.instance) {
      UpdateCore.instance = new UpdateCore();
      clock.frameLoop(1, UpdateCore.instance, UpdateCore.instance.step);
    }
    return UpdateCore.instance;
  }

  /** Forgets all members, for a new run of the client. */
  static reset() {
    if (UpdateCore.instance) clock.clearAll(UpdateCore.instance);
    UpdateCore.instance = null;
  }

  /** Lower numbers come first. A member that is added twice is called twice. */
  add(member: Updated, priority = 10) {
    this.getList(priority).push(member);
  }

  remove(member: Updated, priority = 10) {
    const list = this.getList(priority);
    const index = list.indexOf(member);
    if (index < 0) return;
    list.splice(index, 1);
    if (list === this.walked && index <= this.at) this.at--;
  }

  getList(priority: number): Updated[] {
    let list = this.lists.get(priority);
    if (!list) this.lists.set(priority, (list = []));
    return list;
  }

  toString() {
    return '';
  }

  private step() {
    this.lists.forEach(list => {
      this.walked = list;
      for (this.at = 0; this.at < list.length; this.at++) {
        const member = list[this.at];
        guarded('update', member.onUpdate, member);
      }
    });
    this.walked = null;
  }
}
