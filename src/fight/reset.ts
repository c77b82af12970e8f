import { DelayCore } from '../d3/core/delayCore';
import { UpdateCore } from '../d3/core/updateCore';
import { WSTimer } from '../d3/core/wsTimer';
import { Other3DResLoader } from '../d3/res/other3DResLoader';
import { forgetMissingPrefabs } from '../d3/res/prefabs';
import { SkillLoader } from '../d3/res/skillLoader';
import { WSSprite3DPool } from '../d3/res/spritePool';
import { WSModelLoader } from '../d3/res/wsModelLoader';
import { q_buffs, q_skills } from '../data/config/skillTables';
import { start3DLoading } from '../engine_ext/hierarchy/loader3D';
import { clock } from '../platform/clock';
import { GameCenter } from './entry/gameCenter';
import { runFightResets } from './registry';

/**
 * Forgets all that fights have left, so that the next runs as the first did: for tests, and for a server that fights
 * in a copy of these modules. The clock is reset with it, and the loops that hang on it begin again.
 */
export function resetFights() {
  for (const fight of GameCenter.fightList) fight.onDelete();
  clock.reset();
  UpdateCore.reset();
  DelayCore.reset();
  WSTimer.reset();
  forgetMissingPrefabs();
  for (const { Instance } of [WSModelLoader, Other3DResLoader, SkillLoader, WSSprite3DPool])
    Instance.clearAll();
  runFightResets();
  // fights write into the rows of these
  q_skills.restore();
  q_buffs.restore();
  start3DLoading();
  // Loops run in the order in which they began; which is needed first must not depend on what is shown.
  UpdateCore.Instance;
  DelayCore.Instance;
}
