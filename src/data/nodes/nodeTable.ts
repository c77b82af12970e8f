import { InnerActivityDataNode } from './activities/innerActivityDataNode';
import { InnerCommonGiftNode } from './activities/innerCommonGiftNode';
import { NewActivityNode } from './activities/newActivityNode';
import { NewActivitySglNode } from './activities/newActivitySglNode';
import { SecretDataNode } from './activities/secretDataNode';
import { AdventureNode } from './adventure/adventureNode';
import { BreakThroughNode } from './adventure/breakThroughNode';
import { DgaNode } from './adventure/dgaNode';
import { ArenaBoxDataNode } from './arenas/arenaBoxDataNode';
import { ArenaEnterCntNode } from './arenas/arenaEnterCntNode';
import { ArenaReportNode } from './arenas/arenaReportNode';
import { ArenaSeasonDataNode } from './arenas/arenaSeasonDataNode';
import { CrossArenaDataNode } from './arenas/crossArenaDataNode';
import { CrossLadderNode } from './arenas/crossLadderNode';
import { CrossServerRankNode } from './arenas/crossServerRankNode';
import { ExtraRankDataNode } from './arenas/extraRankDataNode';
import { FightReplayDataNode } from './arenas/fightReplayDataNode';
import { RankDataNode } from './arenas/rankDataNode';
import { BagDataNode } from './bag/bagDataNode';
import { CompositeNode } from './bag/compositeNode';
import { BattleRoyaleDataNode } from './battleRoyale/battleRoyaleDataNode';
import { ExpeditionNode } from './campaign/expeditionNode';
import { MainDataNode } from './campaign/mainDataNode';
import { OffLineNode } from './campaign/offLineNode';
import { QuickFightNode } from './campaign/quickFightNode';
import { QuickFightReNode } from './campaign/quickFightReNode';
import { CampArenaDataNode } from './campWar/campArenaDataNode';
import { AbyssDataNode } from './copies/abyssDataNode';
import { CopyBossNode } from './copies/copyBossNode';
import { GemCopyDataNode } from './copies/gemCopyDataNode';
import { GenesisLandDataNode } from './copies/genesisLandDataNode';
import { GrabStatueDataNode } from './copies/grabStatueDataNode';
import { MineDataNode } from './copies/mineDataNode';
import { MultiplayerNode } from './copies/multiplayerNode';
import { DevilComingNode } from './devil/devilComingNode';
import { FuncNode } from './functions/funcNode';
import { OpenNode } from './functions/openNode';
import { RedPointDataNode } from './functions/redPointDataNode';
import { AssisGodsDataNode } from './gods/assisGodsDataNode';
import { GodArmNode } from './gods/godArmNode';
import { GodDataNode } from './gods/godDataNode';
import { GodEquipDataNode } from './gods/godEquipDataNode';
import { GodExpeditionDataNode } from './gods/godExpeditionDataNode';
import { GodFateNode } from './gods/godFateNode';
import { GodSkinNode } from './gods/godSkinNode';
import { PotenDataNode } from './gods/potenDataNode';
import { WarTeamDataNode } from './gods/warTeamDataNode';
import { GuildAssGodsNode } from './guild/guildAssGodsNode';
import { GuildBossDataNode } from './guild/guildBossDataNode';
import { GuildDataNode } from './guild/guildDataNode';
import { GVGMatchDataNode } from './guildWar/gvgMatchDataNode';
import { GVGReportDataNode } from './guildWar/gvgReportDataNode';
import { GVGTeamDataNode } from './guildWar/gvgTeamDataNode';
import { ConstellationNode } from './holyLand/constellationNode';
import { DragonDataNode } from './holyLand/dragonDataNode';
import { HallowsDataNode } from './holyLand/hallowsDataNode';
import { JiTanDataNote } from './holyLand/jiTanDataNote';
import { PantheonDataNode } from './holyLand/pantheonDataNode';
import { SacrificeDataNode } from './holyLand/sacrificeDataNode';
import { TanBaoDataNode } from './holyLand/tanBaoDataNode';
import { BlessDataNode } from './money/blessDataNode';
import { FundDataNode } from './money/fundDataNode';
import { RechargeNode } from './money/rechargeNode';
import { RefreshGiftWeekNode } from './money/refreshGiftWeekNode';
import { ShopDataNode } from './money/shopDataNode';
import { VipDataNode } from './money/vipDataNode';
import { TopArenaDataNode } from './peakArena/topArenaDataNode';
import { TopGuessDataNode } from './peakArena/topGuessDataNode';
import { TopHonorDataNode } from './peakArena/topHonorDataNode';
import { TopRankDataNode } from './peakArena/topRankDataNode';
import { TopReportDataNode } from './peakArena/topReportDataNode';
import { CardFrameNode } from './player/cardFrameNode';
import { FightSceneDataNode } from './player/fightSceneDataNode';
import { GuideDataNode } from './player/guideDataNode';
import { NameAuthDataNode } from './player/nameAuthDataNode';
import { NotifyDataNode } from './player/notifyDataNode';
import { PlayerDataNode } from './player/playerDataNode';
import { ServerDataNode } from './player/serverDataNode';
import { TitleDataNode } from './player/titleDataNode';
import { BackPlayerNode } from './society/backPlayerNode';
import { ChatDataNode } from './society/chatDataNode';
import { MailDataNode } from './society/mailDataNode';
import { SocietyDataNode } from './society/societyDataNode';
import { StarCopyNode } from './stars/starCopyNode';
import { TwelveStarsNode } from './stars/twelveStarsNode';
import { PlayerNewActiveLevelNodeDataNode } from './tasks/playerNewActiveLevelNodeDataNode';
import { TaskNode } from './tasks/taskNode';
import { SailRobDataNode } from './voyage/sailRobDataNode';
import { SoulFerryNode } from './voyage/soulFerryNode';
import { TsrDataNode } from './voyage/tsrDataNode';
import { BenefitNode } from './welfare/benefitNode';
import { DailyLoginGiftNode } from './welfare/dailyLoginGiftNode';
import { FindBackResNode } from './welfare/findBackResNode';
import { GiftPackDataNode } from './welfare/giftPackDataNode';
import { QQGameNode } from './welfare/qqGameNode';
import { RotateBoxDataNode } from './welfare/rotateBoxDataNode';
import { WeekendGiftNode } from './welfare/weekendGiftNode';
import { WXDataNode } from './welfare/wxDataNode';

/**
 * Every node of the player's data, by the name under which the data system hands it out: its number, its class and,
 * where screens follow it by name, the name of its signal. They are made in this order; the first one is there from
 * the beginning of the login, the others from its last step.
 */
export const nodeTable = {
  CharactorNode: [0, PlayerDataNode],
  AssisGodsNode: [81, AssisGodsDataNode, 'onAssisGodsChange'],
  NotifyDataNode: [1, NotifyDataNode],
  BagData: [2, BagDataNode, 'onChangeBagPack'],
  ChatNode: [4, ChatDataNode, 'onChangeChat'],
  ShopNode: [7, ShopDataNode, 'onChangeShop'],
  ActivityNode: [54, NewActivityNode],
  GiftPackNode: [19, GiftPackDataNode, 'ongiftchange'],
  MailNode: [8, MailDataNode, 'onChangeMail'],
  SociData: [9, SocietyDataNode, 'onChangeSoci'],
  OffLineNode: [10, OffLineNode, 'onOffLine'],
  QuickFightNode: [11, QuickFightNode],
  QuickFightReNode: [12, QuickFightReNode],
  CompositeNode: [14, CompositeNode],
  RechargeNode: [15, RechargeNode, 'onChangeRecharge'],
  FightSceneDataNode: [13, FightSceneDataNode],
  VipNode: [20, VipDataNode, 'onChangeVip'],
  topRank: [75, TopRankDataNode],
  RankNode: [16, RankDataNode, 'onRank'],
  JiTanData: [17, JiTanDataNote, 'onChangeJiTan'],
  GodData: [21, GodDataNode, 'onChangGod'],
  GodFateDate: [23, GodFateNode],
  GodEquipData: [22, GodEquipDataNode],
  FuncOpenNode: [24, OpenNode, 'onFuncOpenChange'],
  FuncNode: [25, FuncNode],
  GuildNode: [26, GuildDataNode, 'onGuild'],
  GuildBossNode: [27, GuildBossDataNode],
  dailyCopyNode: [28, GemCopyDataNode, 'onChangeDailyCopy'],
  BossNode: [29, CopyBossNode, 'onChangBoss'],
  BackPlayerNode: [36, BackPlayerNode],
  PlayerNewActiveLevelDataNode: [40, PlayerNewActiveLevelNodeDataNode, 'onChangeActivityLevels'],
  arenaEnterCntData: [42, ArenaEnterCntNode, 'onChangeArenaEnterCnt'],
  ArenaReportNode: [50, ArenaReportNode, 'onChangeArenaReport'],
  refreshGiftWeekNode: [51, RefreshGiftWeekNode],
  TwelveStarsNode: [37, TwelveStarsNode, 'onTwelveStarsChange'],
  SoulFerryData: [38, SoulFerryNode, 'onSoulFerryChange'],
  taskNode: [43, TaskNode, 'onTaskChange'],
  ServerDataNode: [45, ServerDataNode],
  ExpeditonNode: [46, ExpeditionNode, 'onExpedition'],
  MainData: [47, MainDataNode, 'onMainDataChange'],
  RPData: [48, RedPointDataNode, 'onRPDataChange'],
  WarTeamData: [49, WarTeamDataNode],
  MultiplayerNode: [52, MultiplayerNode],
  onLineBenefitNode: [32, BenefitNode, 'onLineBenefitChange'],
  DevilNode: [55, DevilComingNode],
  GodExpeditionDataNode: [56, GodExpeditionDataNode],
  CrossServerRankNode: [57, CrossServerRankNode],
  tanbaoData: [58, TanBaoDataNode, 'onTanBaoChange'],
  arenaSeasonNode: [59, ArenaSeasonDataNode],
  arenaBoxData: [60, ArenaBoxDataNode],
  PantheonDataNode: [61, PantheonDataNode],
  authNode: [62, NameAuthDataNode],
  AbyssNode: [3, AbyssDataNode, 'onAbyssChange'],
  HallowsNode: [6, HallowsDataNode, 'onChangeHallows'],
  crossArenaNode: [5, CrossArenaDataNode, 'onChangeCrossArena'],
  AdventureData: [63, AdventureNode],
  gvgTeam: [64, GVGTeamDataNode],
  gvgMatch: [65, GVGMatchDataNode],
  gvgReport: [66, GVGReportDataNode],
  fightReplay: [67, FightReplayDataNode],
  QQGameData: [68, QQGameNode],
  WeekendGfitData: [69, WeekendGiftNode],
  DailyLoginGfitData: [70, DailyLoginGiftNode],
  topArena: [71, TopArenaDataNode],
  topGuess: [73, TopGuessDataNode],
  topReport: [72, TopReportDataNode],
  topHonor: [74, TopHonorDataNode],
  grabStatue: [76, GrabStatueDataNode],
  GodArmData: [77, GodArmNode],
  DgaData: [78, DgaNode],
  campArena: [79, CampArenaDataNode],
  transcendRoad: [86, TsrDataNode],
  FundDataNode: [80, FundDataNode],
  SkinData: [82, GodSkinNode],
  WXNode: [83, WXDataNode],
  guildAssGodsNode: [84, GuildAssGodsNode, 'onGuildAssGodsChange'],
  secretNode: [85, SecretDataNode],
  sailRob: [87, SailRobDataNode],
  MineData: [88, MineDataNode],
  CommonGiftNode: [89, InnerCommonGiftNode],
  SacrificeData: [90, SacrificeDataNode],
  potenNode: [91, PotenDataNode],
  InnerActivity: [92, InnerActivityDataNode],
  GenesisLandDataNode: [93, GenesisLandDataNode],
  Constellation: [94, ConstellationNode],
  starCopyNode: [44, StarCopyNode],
  DragonNode: [95, DragonDataNode],
  LadderNode: [96, CrossLadderNode],
  ExtraRank: [97, ExtraRankDataNode],
  FindBackResData: [98, FindBackResNode],
  ActivitySglNode: [99, NewActivitySglNode],
  BlessNode: [100, BlessDataNode],
  BreakThroughData: [101, BreakThroughNode],
  GuideDataNode: [102, GuideDataNode],
  RotateBoxNode: [103, RotateBoxDataNode],
  BattleRoyaleNode: [104, BattleRoyaleDataNode],
  TitleNode: [105, TitleDataNode],
  CardFrame: [106, CardFrameNode],
} as const;
