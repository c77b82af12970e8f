/*
 * Checks how the holder of a ranking place is found, from the role the server sends or else from
 * the player's own record.
 */
import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { CrossRankUnitInfo } from '../../../protocol/rankings';
import { RoleSimpleAttributeBean, RoleSimpleBean } from '../../../protocol/roleRecords';
import { RoleAttribute } from '../society/roleAttribute';
import { roleOfUnit } from './crossRankInfo';

test('a place is held by whom the server tells, and the player knows his own by the id alone', () => {
  givenPlayer({ personId: 7n, name: 'Ida' });
  const attributes = [new RoleSimpleAttributeBean({ type: RoleAttribute.name, value: 'Odo' })];
  const units = [
    new CrossRankUnitInfo({ unitId: '7' }),
    new CrossRankUnitInfo({ unitId: '8' }),
    new CrossRankUnitInfo({ unitId: '8', unitContent: [new RoleSimpleBean({ attributes })] }),
  ];
  // Unit 7 carries no role but matches the player's id, so it is Ida; the bare unit 8 stays
  // unknown.
  expect(units.map(unit => roleOfUnit(unit)?.name)).toEqual(['Ida', undefined, 'Odo']);
});
