import { fights } from '../../../core/fights';

fights.loadPage = () => import('./offerBattlePage').then(m => m.offerBattlePage());
