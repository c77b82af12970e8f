/*
 * Fills a small hub again and again with changing functions, and checks which icons stand in the
 * row and which page is asked for.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { q_funcopen } from '../../../data/config/qFuncopenProtoManger';
import { stage } from '../../../platform/node';
import { createCommand } from '../../framework/composite';
import { PageArgsVO } from '../../framework/pageArgs';
import { IconHub } from './iconHub';
import { InnerIcon } from './innerIcons';

let open: number[];
let asked: number[] = [];

class Hub extends IconHub {
  protected makeIcons = () => open.map(id => new InnerIcon(id, '', `function ${id}`));
  /**
   * Gives no page, so the hub has none to keep and asks anew at each filling.
   */
  protected makePage = (id: number) => void asked.push(id);
}

test('a hub shows what has opened since, and a link to one of its functions leads there', () => {
  givenPlayer();
  given(q_funcopen, []);
  open = [1];
  const hub = createCommand(Hub);
  stage.add(hub.View!);
  const shown = (wanted?: number) => {
    asked = [];
    // Only a first filling reads the function from the arguments.
    hub.isFirstFill = true;
    hub.fill(undefined, new PageArgsVO(0, [wanted]));
    const { children } = (
      hub.View as unknown as { m_iconList: { children: { m_activityid: { text: string } }[] } }
    ).m_iconList;
    // Slots without an icon have an empty name and are left out; the ids of the pages asked for
    // follow the names.
    return [...children.map(icon => icon.m_activityid.text).filter(Boolean), ...asked];
  };
  expect(shown()).toEqual(['function 1', 1]);
  open = [2, 1];
  expect(shown()).toEqual(['function 2', 'function 1', 1]);
  expect(shown(2)).toEqual(['function 2', 'function 1', 2]);
  // 9 has no icon, so the choice stays with 2.
  expect(shown(9)).toEqual(['function 2', 'function 1', 2]);
  // The choice follows the function, not the place: 2 moves from first to last and stays chosen.
  open = [3, 1, 2];
  expect(shown()).toEqual(['function 3', 'function 1', 'function 2', 2]);
});
