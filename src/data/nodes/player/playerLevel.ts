import { services } from '../../../framework/services';
import { counted, LEVEL } from '../../config/askedMeans';

/** The player's level, for what is drawn by it: a row or a dialog that has asked is drawn anew when he has risen. */
export const playerLevel = (): number => counted(() => services.data.CharactorInfo.level, LEVEL);
