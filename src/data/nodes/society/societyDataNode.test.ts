/*
 * Checks `SocietyDataNode` through the messages that it hears: which reply reaches a waiting
 * callback, and which time of leaving a friend gets. The two tests about friends first send a list
 * and then a change of attributes, because a change only touches people who are already listed.
 */
import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { GameUtils } from '../../../framework/utils/gameUtils';
import {
  RelationInfoBean,
  ResAddRelationMsg,
  ResRelationListMsg,
  ResUpdateAttributMsg,
} from '../../../protocol/relations';
import { RoleSimpleAttributeBean, RoleSimpleBean } from '../../../protocol/roleRecords';
import { RelationType } from './relationInfo';
import { RoleAttribute } from './roleAttribute';

const fact = (name: keyof typeof RoleAttribute, value: number) =>
  new RoleSimpleAttributeBean({ type: RoleAttribute[name], value: String(value) });

// The reply of type `applications` comes first and must not use up the callback, which waits for
// type `apply`.
test('whoever applies to somebody hears the answer to that, though others apply to him meanwhile', () => {
  const { data, tell } = givenPlayer();
  const heard: number[] = [];
  data.SociData.ReqAddRelation(RelationType.apply, [9n], ({ type }) => heard.push(type));
  tell(new ResAddRelationMsg({ type: RelationType.applications }));
  tell(new ResAddRelationMsg({ type: RelationType.apply }));
  expect(heard).toEqual([RelationType.apply]);
});

// As the friend is online, building his `RelationInfo` resets the 1000 to 0. When `isOnline` then
// falls from 1 to 0, the node finds no time and writes the current second; had the 1000 stayed, it
// would have been kept.
test('a friend who leaves has left just now, though his record still tells of an earlier visit', () => {
  const { data, tell } = givenPlayer();
  const role = new RoleSimpleBean({ roleId: 9n, attributes: [fact('isOnline', 1), fact('offline', 1000)] });
  const relationInfos = [new RelationInfoBean({ role })];
  tell(new ResRelationListMsg({ type: RelationType.friends, relationInfos }));
  tell(new ResUpdateAttributMsg({ playerId: 9n, attributs: [fact('isOnline', 0)] }));
  const friend = data.SociData.getDataByType(RelationType.friends)?.get('9')?.roleInfo;
  expect(Number(friend?.offline)).toBe(Math.floor(GameUtils.ServerTime / 1000));
});

// Without an `isOnline` fact he reads as away from the start, so the change of level is no leaving
// and writes no time. 0 is the earliest second there is.
test('a friend of whom nobody has told since when he is away counts as away the longest', () => {
  const { data, tell } = givenPlayer();
  const role = new RoleSimpleBean({ roleId: 9n });
  tell(
    new ResRelationListMsg({ type: RelationType.friends, relationInfos: [new RelationInfoBean({ role })] }),
    new ResUpdateAttributMsg({ playerId: 9n, attributs: [fact('level', 5)] }),
  );
  expect(data.SociData.getDataByType(RelationType.friends)?.get('9')?.roleInfo.offline).toBe(0n);
});
