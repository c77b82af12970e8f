import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { ResAddRelationMsg } from '../../../protocol/relations';
import { RelationType } from './relationInfo';

test('whoever applies to somebody hears the answer to that, though others apply to him meanwhile', () => {
  const { data, tell } = givenPlayer();
  const heard: number[] = [];
  data.SociData.ReqAddRelation(RelationType.apply, [9n], ({ type }) => heard.push(type));
  tell(new ResAddRelationMsg({ type: RelationType.applications }));
  tell(new ResAddRelationMsg({ type: RelationType.apply }));
  expect(heard).toEqual([RelationType.apply]);
});
