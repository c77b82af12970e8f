import type { Point } from '../src/platform/matrix';
import type { DisplayNode } from '../src/platform/node';

/**
 * Where somebody presses who sees these nodes and does as the tutorial says: at what the hand points, or anywhere while
 * somebody talks or a window shows what he has got or may do now. Nothing while he has to wait, or is free. It is run inside of
 * browsers as well, so it uses nothing from outside.
 */
export function placeToPress(nodes: readonly DisplayNode[]): Point | undefined {
  const talk = nodes.find(node => node.name === 'diEmpty');
  if (talk) return talk.localToStage(talk.width / 2, talk.height / 2);
  const cover = nodes.find(node => node.child('desCom') && node.child('n0'));
  const hand = cover?.child('n0');
  const isTravelling = cover?.child('n6')?.visible || !hand?.child('n1')?.visible;
  if (hand?.visible) return isTravelling ? undefined : hand.localToStage(0, 0);
  const summoned = nodes.find(node => node.name === 'sureBtn' && node.parent?.child('buyBtn'));
  if (summoned) return summoned.localToStage(summoned.width / 2, summoned.height / 2);
  const hints: unknown[] = ['Tap anywhere to go on', 'Tap to go on'];
  const news = nodes.findLast(node => 'text' in node && hints.includes(node.text));
  return news?.localToStage(news.width / 2, news.height / 2);
}
