import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { BRRecordBean, NotifyBRRecordAddMsg } from '../../../protocol/battleRoyale';
import { RoleSimpleBean } from '../../../protocol/roleRecords';
import { InfoEvent } from './mapEvent';

test('a fight that is told twice is written on the map once', () => {
  const { tell } = givenPlayer();
  const lines: unknown[] = [];
  MsgDispatcher.Instance.addListener(InfoEvent.BR_LOG2_MSG, lines, line => lines.push(line));
  const record = new BRRecordBean({ id: 7n, dfacade: [new RoleSimpleBean()] });
  const news = new NotifyBRRecordAddMsg({ records: [record] });
  tell(news, news);
  expect(lines).toHaveLength(1);
});
