import { q_funcopen } from '../../../data/config/qFuncopenProtoManger';
import { services } from '../../../framework/services';
import { LvStr } from '../../../framework/utils/text';
import { createView } from '../../../platform/kit/build';
import type { DisplayNode } from '../../../platform/node';
import { PageMainCity } from '../../packages/PageMainCity';

const WIDTH = { withLevel: 124, lockAlone: 52 } as const;

const makeSign = () => createView(PageMainCity, 'LockSign');
const signs = new WeakMap<DisplayNode, ReturnType<typeof makeSign>>();

/** Says why a building is pale: a lock where its name will be, and the level that opens it. */
export function showLockSign(building: DisplayNode, functionId: number, isLocked: boolean): void {
  let sign = signs.get(building);
  if (!sign) {
    if (!isLocked || !building.parent) return;
    // Beside the building, not in it: there it would be as pale.
    sign = building.parent.add(makeSign());
    sign.touchable = false;
    signs.set(building, sign);
  }
  const needed = q_funcopen.get(functionId)?.q_needlv ?? 0;
  const lacksLevel = needed > services.data.CharactorInfo.level;
  sign.visible = isLocked;
  sign.m_level.text = lacksLevel ? LvStr + needed : '';
  sign.width = lacksLevel ? WIDTH.withLevel : WIDTH.lockAlone;
  sign.setPosition(
    building.x + (building.width * building.scaleX - sign.width) / 2,
    building.y + building.height * building.scaleY - sign.height,
  );
}
