import { services } from '../framework/services';
import { clock } from '../platform/clock';
import { ResourceVersion } from '../platform/resources/resourceVersion';
import { GameConfig } from './gameConfig';
import { followLateLoads } from './lateQuestion';
import { running } from './running';

/** Fills the slots through which the layers below ask for the running client. */
export function offerCore(): void {
  services.config = GameConfig;
  followLateLoads();
  services.engineState = () => running.process?.State ?? '';
  services.fileVersions = () => ResourceVersion.manifest;
  services.setFrameRate = perSecond => {
    clock.frameRate = perSecond;
  };
}
