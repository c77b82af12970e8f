import { registerPage } from '../registry';

const containers = () => import('./pageContainers');

// The pages whose tabs are screens of features.

registerPage(3, () => containers().then(m => m.Page_BagCmd));
registerPage(4, () => containers().then(m => m.Page_ShopCmd));
registerPage(5, () => containers().then(m => m.Page_GodCmd));
registerPage(6, () => containers().then(m => m.Page_GodInfoCmd));
registerPage(8, () => containers().then(m => m.Page_VipCmd));
registerPage(9, () => containers().then(m => m.Page_SocityCmd));
registerPage(11, () => containers().then(m => m.Page_SetCmd));
registerPage(16, () => containers().then(m => m.Page_VipCmd));
registerPage(20, () => containers().then(m => m.Page_Rank));
registerPage(22, () => containers().then(m => m.Page_GuildCmd));
registerPage(23, () => containers().then(m => m.Page_DailyCopyCmd));
registerPage(24, () => containers().then(m => m.Page_BossCopy));
registerPage(26, () => containers().then(m => m.Page_onlineBenefit));
registerPage(30, () => containers().then(m => m.Page_AirShip));
registerPage(39, () => containers().then(m => m.Page_Abyss));
registerPage(43, () => containers().then(m => m.Page_ArenaCmd));
registerPage(48, () => containers().then(m => m.Page_ElementStar));
registerPage(57, () => containers().then(m => m.Page_GatherSoulGodStatue));
registerPage(58, () => containers().then(m => m.Page_Pantheon));
