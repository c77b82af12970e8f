/*
 * Lends heroes between the members of a guild. Whoever applies for an offered hero puts a claim
 * into the guild's applications; lend turns that claim into a loan, and giveBack ends the loan on
 * return, when its time is up or when owner or borrower leaves. A claim names its hero by one id
 * from which the owner can be worked out, so descriptions are built afresh from the owner's
 * heroes. Both lend and giveBack change the books first and then call tellAbout, which informs the
 * guild and the borrower and saves the world.
 */
import { groupBy } from '../../../src/data/config/table';
import { q_sglzone_cfg } from '../../../src/data/config/zoneTables';
import { AssistKey } from '../../../src/data/nodes/gods/assisGodsDataNode';
import { GuildRedPoint } from '../../../src/data/nodes/guild/guildDataModel';
import {
  MERC_ENTRIES,
  MercAnswer,
  MercArea,
  MercFlag,
  MercKey,
} from '../../../src/data/nodes/guild/mercenary';
import { DAY } from '../../../src/framework/utils/durations';
import { ResAssisGodsInfoMsg } from '../../../src/protocol/assistGods';
import * as wire from '../../../src/protocol/mercenaries';
import { ResEditGodTroopMsg } from '../../../src/protocol/troops';
import { badge } from '../badges';
import { onTroopSent } from '../fights';
import { carriedHallows } from '../hallows';
import { onEnter, onSettle, type Turn } from '../handlers';
import { abilityOf, borrowed, camp, details, findHero, type Hero, MAIN_TROOP } from '../heroes';
import { elvesOf } from '../matches';
import { keep, type Player } from '../player';
import { recordOf } from '../record';
import { refuse } from '../refuse';
import type { World } from '../world';
import { isFolk } from './folk';
import {
  type Guild,
  guildOf,
  keepInGuild,
  memberOf,
  onMember,
  playersIn,
  setting,
  tellGuild,
} from './guilds';
import { FOLK_THINKS, guildButton, onLeaveGuild } from './members';

// Every member offers the heroes of his main troop. The folk lend to whoever asks.

const LENT_FOR = 3 * DAY;
/**
 * The factor that packs owner and hero into one id: hero 34 of player 12 becomes 12_000_034.
 * Division gives back 12 and the remainder 34, so a hero's own id has to stay below this number.
 */
const HEROES_OF_A_PLAYER = 1_000_000n;

interface Claim {
  gId: bigint;
  playerId: bigint;
  time: number;
}
/** An offered hero, under an id that is unique in the world. */
interface Offer {
  owner: Player;
  hero: Hero;
}

/**
 * Claims are compared by identity in lend and giveBack, so those two need the very object that is
 * in these lists, not an equal copy.
 */
const books = keepInGuild('lending', () => ({ applications: [] as Claim[], loans: [] as Claim[] }));
/** The fights that a player has had with his borrowed hero, by zone. */
const mercEntries = keep('mercEntries', () => ({}) as Record<number, number>);

const ownerIdOf = (gId: bigint) => gId / HEROES_OF_A_PLAYER;
/**
 * Places of the troop for which no hero is found drop out. The hero is copied before he gets the
 * id of the offer, so the owner's own record keeps its id.
 */
const offersOf = (owner: Player): Offer[] =>
  (camp(owner).troops[MAIN_TROOP] ?? [])
    .flatMap(id => findHero(owner, id) ?? [])
    .map(hero => ({ owner, hero: { ...hero, id: owner.id * HEROES_OF_A_PLAYER + hero.id } }));
const offersIn = (world: World, guild: Guild) => playersIn(world, guild).flatMap(offersOf);
const loanOf = (guild: Guild, gId: bigint) => books(guild).loans.find(loan => loan.gId === gId);

/**
 * Looks among all the owner's heroes, not just his main troop, so a loan still resolves after the
 * owner has rearranged that troop.
 */
function offerOf(world: World, gId: bigint): Offer | undefined {
  const owner = world.findPlayer(ownerIdOf(gId));
  const hero = owner && findHero(owner, gId % HEROES_OF_A_PLAYER);
  return hero && { owner, hero: { ...hero, id: gId } };
}

/**
 * The keys of an object come back as text and are turned into numbers again. A missing value is
 * sent as empty text, for example the borrower of a hero who isn't lent.
 */
const values = (facts: Record<number, unknown>) =>
  Object.entries(facts).map(
    ([key, value]) => new wire.MercDynInfo({ key: Number(key), value: String(value ?? '') }),
  );
const simpleInfoOf = ({ hero }: Offer) =>
  new wire.MercSimpleInfo({ godModelId: hero.model, lv: hero.level, starLv: hero.stars });
const elfOf = ({ owner, hero }: Offer) =>
  elvesOf({ playerId: owner.id, name: owner.name, gods: [details(hero)] })[0];

function infoOf(world: World, guild: Guild, offer: Offer): wire.MercInfo {
  const { owner, hero } = offer;
  const dyn = values({
    [MercKey.owner]: owner.name,
    [MercKey.ownerId]: owner.id,
    [MercKey.ownerOffice]: recordOf(owner).guanzhiLv,
    [MercKey.borrower]: world.findPlayer(loanOf(guild, hero.id)?.playerId ?? 0n)?.name,
    [MercKey.applications]: books(guild).applications.filter(({ gId }) => gId === hero.id).length,
  });
  return new wire.MercInfo({
    sInfo: simpleInfoOf(offer),
    fightPower: abilityOf(hero).fightPower,
    gId: hero.id,
    dyn,
  });
}

const infosOf = (world: World, guild: Guild, claims: readonly Claim[]) =>
  claims.flatMap(({ gId }) => offerOf(world, gId) ?? []).map(offer => infoOf(world, guild, offer));

const lentTo = (guild: Guild, id: bigint) => books(guild).loans.filter(({ playerId }) => playerId === id);
/**
 * The owner is worked out of the id, so a claim needs no field for him.
 */
const wantedOf = (guild: Guild, id: bigint) =>
  books(guild).applications.filter(({ gId }) => ownerIdOf(gId) === id);

const applicantOf = (world: World, { playerId }: Claim) =>
  values({ [MercKey.applicant]: world.findPlayer(playerId)?.name, [MercKey.applicantId]: playerId });

/** What a player has borrowed, and how often it has fought: no request asks for that. */
function tellBorrowed(world: World, guild: Guild, id: bigint): void {
  const player = !isFolk(id) && world.findPlayer(id);
  if (!player) return;
  const held = lentTo(guild, id);
  const offers = held.flatMap(({ gId }) => offerOf(world, gId) ?? []);
  // These are fresh copies each time. The step for sent troops looks for these same objects, so
  // the list here decides which fights count as fought with a borrowed hero.
  borrowed(player).heroes = offers.map(({ hero }) => hero);
  world.tell(
    player,
    new wire.ResMyLentMercMsg({ infos: infosOf(world, guild, held) }),
    new wire.ResMercSglzoneUseInfoMsg({
      infos: Object.entries(mercEntries(player)).map(
        ([zone, enterCnt]) => new wire.MercUseInfo({ zoneModelId: Number(zone), enterCnt }),
      ),
    }),
    new ResAssisGodsInfoMsg({ key: AssistKey.mercenary, abilitys: offers.map(elfOf) }),
  );
}

const applicationOf = (world: World, { gId, time }: Claim) =>
  new wire.MercApplication({
    mgodId: gId,
    godMId: offerOf(world, gId)?.hero.model,
    time: BigInt(Math.floor(time)),
  });

function tellAbout(world: World, guild: Guild, claim: Claim): void {
  // Describes the hero by the books as they are now, borrower and number of applications included,
  // so callers change the books before they call this.
  const info = infosOf(world, guild, [claim]);
  tellGuild(
    world,
    guild,
    new wire.ResMercInfoAddDelMsg({ optArea: MercArea.offered, flg: MercFlag.added, info }),
  );
  // The claim may be new, dropped or ended; the borrower's whole list is sent again, so it is
  // right in each case.
  tellBorrowed(world, guild, claim.playerId);
  world.save();
}

/** Tells the owner of a hero who applies for him, or doesn't any more. */
function tellOwner(world: World, flg: number, claim: Claim): void {
  const owner = world.findPlayer(ownerIdOf(claim.gId));
  const applicants = applicantOf(world, claim);
  if (owner) world.tell(owner, new wire.ResApplicantChangeMsg({ flg, gId: claim.gId, applicants }));
}

function addApplication(world: World, guild: Guild, claim: Claim): void {
  books(guild).applications.push(claim);
  tellOwner(world, MercFlag.added, claim);
}

/** Tells both sides of each. */
function dropApplications(world: World, guild: Guild, isDropped: (claim: Claim) => boolean): void {
  const { applications } = books(guild);
  // The list is replaced before anybody is told. The old array stays as it was, and the loop below
  // finds the dropped claims in it.
  books(guild).applications = applications.filter(claim => !isDropped(claim));
  for (const claim of applications.filter(isDropped)) {
    tellOwner(world, MercFlag.gone, claim);
    const applicant = world.findPlayer(claim.playerId);
    const info = applicationOf(world, claim);
    if (applicant) world.tell(applicant, new wire.ResApplyLendMercMsg({ flg: MercFlag.gone, info }));
  }
}

function lend(world: World, guild: Guild, claim: Claim): void {
  // A claim may have been withdrawn, replaced or dropped before the answer comes, above all when a
  // timer brings it. Then nothing is lent.
  if (!books(guild).applications.includes(claim)) return;
  // Clears the other applications for this hero, as he is taken now, and the others of this
  // applicant, as he has got a hero.
  dropApplications(world, guild, ({ gId, playerId }) => gId === claim.gId || playerId === claim.playerId);
  // A copy with a new time: the three days run from the lending, not from the application.
  books(guild).loans.push({ ...claim, time: world.now() });
  tellAbout(world, guild, claim);
}

function giveBack(world: World, guild: Guild, loan: Claim): void {
  // Filters into a new array, so that callers who are looping over the old list of loans don't
  // skip any.
  books(guild).loans = books(guild).loans.filter(one => one !== loan);
  const borrower = world.findPlayer(loan.playerId)!;
  const gone = { flg: MercFlag.gone, mgodId: [loan.gId] };
  // The client names the troops that he leaves.
  world.tell(borrower, new wire.ResMercInfoAddDelMsg({ ...gone, optArea: MercArea.borrowed }));
  for (const [index, godIds] of Object.entries(camp(borrower).troops)) {
    if (!godIds.includes(loan.gId)) continue;
    // An empty place is written as 0n instead of being cut out, so the other heroes of the troop
    // keep their positions.
    godIds[godIds.indexOf(loan.gId)] = 0n;
    const holyModelId = carriedHallows(borrower)[Number(index)];
    world.tell(borrower, new ResEditGodTroopMsg({ index: Number(index), godIds, holyModelId }));
  }
  // The counts belong to the player and not to the hero, so they start from nothing with the next
  // loan.
  for (const zone of Object.keys(mercEntries(borrower))) delete mercEntries(borrower)[Number(zone)];
  const owner = world.findPlayer(ownerIdOf(loan.gId));
  if (owner) world.tell(owner, new wire.ResMercInfoAddDelMsg({ ...gone, optArea: MercArea.lentOut }));
  // Comes last: the loan is out of the books by now, so the borrower's list is rebuilt without
  // this hero.
  tellAbout(world, guild, loan);
}

export function folkWantsHero({ world, player }: Turn, guild: Guild): void {
  // Applications and loans together: one of the folk who has either doesn't ask again, and a hero
  // who is wanted or lent isn't asked for twice. The application then waits for the player's
  // answer.
  const claims = Object.values(books(guild)).flat();
  const folk = guild.members.find(({ id }) => isFolk(id) && !claims.some(({ playerId }) => playerId === id));
  const offer = offersOf(player).find(({ hero }) => !claims.some(({ gId }) => gId === hero.id));
  if (!folk || !offer) return;
  addApplication(world, guild, { gId: offer.hero.id, playerId: folk.id, time: world.now() });
}

onMember(wire.ReqMercInfosMsg, ({ world, player, send }, guild) => {
  // Sorted by level before grouping, so the first offer of each model is the one with the highest
  // level, and that one stands for the model below.
  const best = groupBy(
    offersIn(world, guild).sort((a, b) => b.hero.level - a.hero.level),
    ({ hero }) => hero.model,
  );
  const [loan] = lentTo(guild, player.id);
  const infos = [...best.values()].map(([offer]) => simpleInfoOf(offer));
  // Seconds until the hero goes back, rounded up. One hour into a loan that is (259_200_000 -
  // 3_600_000) / 1000 = 255_600. Without a loan it stays undefined.
  const retCd = loan && Math.ceil((loan.time + LENT_FOR - world.now()) / 1000);
  send(new wire.ResMercInfosMsg({ infos, retCd }));
});

onMember(wire.ReqMyLoanMercsMsg, ({ world, player, send }, guild) => {
  const lentOut = books(guild).loans.filter(({ gId }) => ownerIdOf(gId) === player.id);
  send(new wire.ResMyLoanMercsMsg({ infos: infosOf(world, guild, lentOut) }));
});

onMember(wire.ReqMyMercAppliedInfosMsg, ({ world, player, send }, guild) => {
  const wanted = wantedOf(guild, player.id);
  const applications = wanted.map(
    claim => new wire.MercApplicants({ gId: claim.gId, applicants: applicantOf(world, claim) }),
  );
  send(new wire.ResMyMercAppliedInfosMsg({ infos: infosOf(world, guild, wanted), applications }));
});

onMember(wire.ReqMyApplyMercInfosMsg, ({ world, player, send }, guild) => {
  const own = books(guild).applications.filter(({ playerId }) => playerId === player.id);
  send(new wire.ResMyApplyMercInfosMsg({ infos: own.map(claim => applicationOf(world, claim)) }));
});

onEnter(({ world, player }) => {
  const guild = guildOf(world, player);
  if (guild) tellBorrowed(world, guild, player.id);
});

// Looks through the loans of the whole guild, so one member's turn also ends the overdue loans of
// others.
onSettle(({ world, player }) => {
  const guild = guildOf(world, player);
  for (const loan of guild ? books(guild).loans : [])
    if (loan.time + LENT_FOR <= world.now()) giveBack(world, guild!, loan);
});

onTroopSent(({ world, player }, zone, heroes) => {
  const guild = guildOf(world, player);
  // Compares objects, not ids: a hero counts as borrowed if he is one of those that tellBorrowed
  // last put there.
  if (!guild || !heroes.some(hero => borrowed(player).heroes.includes(hero))) return;
  mercEntries(player)[zone] = (mercEntries(player)[zone] ?? 0) + 1;
  tellBorrowed(world, guild, player.id);
});

onLeaveGuild((world, guild, player) => {
  // Covers both sides: what he has applied for or borrowed, and his own heroes that others want or
  // hold.
  const isHis = ({ gId, playerId }: Claim) => [playerId, ownerIdOf(gId)].includes(player.id);
  dropApplications(world, guild, isHis);
  for (const loan of books(guild).loans.filter(isHis)) giveBack(world, guild, loan);
  world.tell(player, new wire.ResClearAllInfoMsg());
});

onMember(wire.ReqMercInfoListMsg, ({ world, send }, guild, { godModelId }) => {
  const offers = offersIn(world, guild).filter(({ hero }) => hero.model === godModelId);
  send(new wire.ResMercInfoListMsg({ godModelId, infos: offers.map(offer => infoOf(world, guild, offer)) }));
});

onMember(wire.ReqGetMercDetailInfoMsg, (turn, guild, { gId }) => {
  // The owner has to be a member of this guild, so an id that points to a hero elsewhere is
  // refused.
  const offer = memberOf(guild, ownerIdOf(gId)) && offerOf(turn.world, gId);
  if (offer) turn.send(new wire.ResGetMercDetailInfoMsg({ gId, detail: elfOf(offer) }));
  else refuse(turn);
});

onMember(wire.ReqApplyLendMercMsg, (turn, guild, { flg, gId }) => {
  const { world, player, send } = turn;
  const claim = { gId, playerId: player.id, time: world.now() };
  // A player's own heroes don't count as offered to him.
  const isOffered = offersIn(world, guild).some(({ owner, hero }) => hero.id === gId && owner !== player);
  if (flg === MercFlag.added && (!isOffered || loanOf(guild, gId))) return refuse(turn);
  // Serves both cases. For a withdrawal it is the whole job; for a new application it removes an
  // earlier one for the same hero, so that a player stands in the list once per hero.
  dropApplications(world, guild, one => one.gId === gId && one.playerId === player.id);
  if (flg === MercFlag.added) {
    addApplication(world, guild, claim);
    send(new wire.ResApplyLendMercMsg({ flg, info: applicationOf(world, claim) }));
  }
  tellAbout(world, guild, claim);
  // The folk agree after a while. The timer also starts after a withdrawal, but lend doesn't find
  // that claim in the books and does nothing.
  if (isFolk(ownerIdOf(gId))) world.machine.after(FOLK_THINKS, () => lend(world, guild, claim));
});

onMember(wire.ReqOptApplicationlistMsg, ({ world, player }, guild, { opt, applicantIds }) => {
  // Checks the owner as well as the names, so that a player can answer only for his own heroes.
  const isNamed = ({ gId, playerId }: Claim) =>
    ownerIdOf(gId) === player.id &&
    applicantIds.some(one => one.mgodId === gId && one.roleIds.includes(playerId));
  // Collected before anything is dropped, because the refused claims are gone from the books when
  // the loop tells about them.
  const named = books(guild).applications.filter(isNamed);
  if (opt === MercAnswer.refuseAll) dropApplications(world, guild, isNamed);
  // If two applicants are named for one hero, the first gets him: lend drops the second claim, and
  // its own turn in the loop then has no effect.
  for (const claim of named) (opt === MercAnswer.lend ? lend : tellAbout)(world, guild, claim);
});

onMember(wire.ReqReturnMercMsg, (turn, guild, { gId }) => {
  const loan = loanOf(guild, gId);
  // Without a loan the left side is undefined and matches no player, so an unknown hero is refused
  // like one borrowed by somebody else.
  if (loan?.playerId === turn.player.id) giveBack(turn.world, guild, loan);
  else refuse(turn);
});

badge(GuildRedPoint.helpers, ({ world, player }) => {
  const guild = guildOf(world, player);
  return guild ? wantedOf(guild, player.id).length : 0;
});

guildButton('A member wants a hero', folkWantsHero);
guildButton('The borrowed hero is tired', ({ world, player }, guild) => {
  // Sets the count of each zone to the configured number of entries, as if the hero had fought
  // that often, and then sends the counts.
  for (const zone of q_sglzone_cfg.keys()) mercEntries(player)[zone] = setting(MERC_ENTRIES);
  tellBorrowed(world, guild, player.id);
});
