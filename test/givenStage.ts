import { clock } from '../src/platform/clock';
import { DisplayNode, stage } from '../src/platform/node';
import { givenPlayer } from './givenPlayer';

/** A player before an empty stage. No timer runs but those that the test starts. */
export function givenStage() {
  const client = givenPlayer();
  stage.removeChildren();
  stage.setSize(720, 1280);
  clock.reset();
  return client;
}

/** A node on the stage that takes the pointer. */
export function givenNode(x = 0, y = 0, width = 100, height = 100): DisplayNode {
  const node = stage.add(new DisplayNode());
  node.setPosition(x, y);
  node.setSize(width, height);
  return node;
}
