import { Component } from '../../framework/gamelib/behaviorObject';
import type { BaseFight } from '../base/baseFight';

/** What enemies leave on the ground. Nothing drops yet: this is what the fight asks of it. */
export class DropItemManager extends Component {
  constructor(readonly fight: BaseFight) {
    super('DropItemManager');
  }

  onPickItem(_drop: object, _group: number) {}
}
