import { Component } from '../../framework/gamelib/behaviorObject';
import type { BaseFight } from '../base/baseFight';

/** Monsters that are built ahead of their wave. None is yet. */
export class Player3DPreparer extends Component {
  constructor(readonly fight: BaseFight) {
    super('Player3DPreparer');
  }
}
