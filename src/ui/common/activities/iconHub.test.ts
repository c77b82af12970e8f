import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { q_funcopen } from '../../../data/config/qFuncopenProtoManger';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { stage } from '../../../platform/node';
import { createCommand } from '../../framework/composite';
import { IconHub } from './iconHub';
import { InnerIcon } from './innerIcons';

let open: number[];

class Hub extends IconHub {
  protected makeIcons = () => open.map(id => new InnerIcon(id, '', `function ${id}`));
  protected makePage = () => undefined;
}

test("a hub keeps its icons, but doesn't show them to the next player", () => {
  givenPlayer();
  given(q_funcopen, []);
  open = [1];
  const hub = createCommand(Hub);
  stage.add(hub.View!);
  const shown = () => {
    hub.fill(undefined);
    const { children } = (
      hub.View as unknown as { m_iconList: { children: { m_activityid: { text: string } }[] } }
    ).m_iconList;
    return children.map(icon => icon.m_activityid.text).filter(Boolean);
  };
  expect(shown()).toEqual(['function 1']);
  open = [1, 2];
  expect(shown()).toEqual(['function 1']);
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  expect(shown()).toEqual(['function 1', 'function 2']);
});
