/*
 * Turns addresses, target keys and coin room fees into link objects; nothing is opened here.
 * GetDeepLinkForURL cuts off the scheme, splits the rest at slashes and picks a parser by the
 * first part. A lone part that no parser claims goes to CreateDeepLinkTarget, which looks it up in
 * a table. ToStore and ToPurchase fill the links to the shop and the purchase flow. Where no link
 * fits, the reason is logged and the result is null, so callers have to check it.
 */
#include "menu/links/DeepLinkFactory.h"

#include "account/care/SaveAccountDeepLink.h"
#include "clubs/CountryClubDeepLinks.h"
#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "engine/data/Text.h"
#include "events/EventDeepLinks.h"
#include "menu/links/PlayMenuDeepLinks.h"
#include "menu/links/Targets.h"
#include "multiplayer/match/CreateMPGameDeepLink.h"
#include "options/OptionsDeepLink.h"
#include "player/ShowProfileDeepLink.h"
#include "services/ErrorTrackingManager.h"
#include "services/credits/EarnCreditsDeepLink.h"
#include "shop/gear/sponsors/SponsorshipDeepLink.h"
#include "shop/promotions/spender/TieredSpenderDeepLink.h"
#include "shop/store/TopShopLogic.h"
#include "social/SocialDeepLinks.h"

using namespace Targets;
using Category = TournamentHomeDeepLink::Category;
using Tokens = std::vector<std::string>;

static DeepLinkPtr ToStore(TopShopDeepLink section, ItemCategory category = ItemCategory::None,
                           ZazUrazDeepLink::Brand brand = ZazUrazDeepLink::Brand::None) {
  return To<ZazUrazDeepLink>([&](auto& link) {
    link.startLink = section;
    link.category = category;
    link.brand = brand;
  });
}
static DeepLinkPtr ToPurchase(InAppSubPanel page) {
  return To<PurchaseFlowDeepLink>([&](auto& link) { link.linkPage = page; });
}

// Addresses

static DeepLinkPtr Reject(const Tokens& tokens) {
  DebugUtils::LogError("[DeepLinkFactory]:GetDeepLinkForURL - Incorrect url for call: " + tokens[0]);
  return nullptr;
}

static DeepLinkPtr GetTournamentDeepLink(const Tokens& tokens) {
  // The id is required and must be the last part: "tourney/42" gives the id "42", while "tourney"
  // and "tourney/42/x" are rejected.
  if (tokens.size() != 2) return Reject(tokens);
  return To<TournamentHomeDeepLink>([&](auto& link) { link.tournamentId = tokens[1]; });
}

static DeepLinkPtr GetTournamentListDeepLink(const Tokens& tokens) {
  // The first match wins, so the order counts: "limited-tournaments" contains both "limited" and
  // "tournament" and becomes LimitedTime. A missing or unknown part gives None, which still leads
  // to a list.
  const auto category = [&] {
    if (tokens.size() < 2) return Category::None;
    if (ContainsIgnoringCase(tokens[1], "ready-go")) return Category::ReadyGo;
    if (ContainsIgnoringCase(tokens[1], "brackets")) return Category::Bracket;
    if (ContainsIgnoringCase(tokens[1], "limited")) return Category::LimitedTime;
    if (ContainsIgnoringCase(tokens[1], "tournament")) return Category::Tournament;
    return ContainsIgnoringCase(tokens[1], "countryclub") ? Category::CountryClub : Category::None;
  }();
  // Club tournaments have a link of their own, so a third part such as "ctth" has no effect on
  // them.
  if (category == Category::CountryClub) return ClubTournaments();
  // Only a third part with "ctth" narrows the list to skill challenges: "tourneys/limited/ctth"
  // sets LimitedTime and SkillChallenge below.
  if (tokens.size() < 3 || !ContainsIgnoringCase(tokens[2], "ctth")) return WithoutTutorial(Tournaments(category));
  return To<TournamentHomeDeepLink>([&](auto& link) {
    link.type = category;
    link.tournamentType = TournamentType::SkillChallenge;
  });
}

static DeepLinkPtr GetZazUrazDeepLink(const Tokens& tokens) {
  if (tokens.size() >= 3 && EqualsIgnoringCase(tokens[1], "item")) {
    return To<ZazUrazDeepLink>([&](auto& link) {
      // An id that can't be read into link.id is kept as text in gameObjectId.
      if (!ReadText(tokens[2], link.id)) link.gameObjectId = tokens[2];
    });
  }
  // Anything but "item" with an id or "items" with a category opens the shop without a section,
  // rather than failing.
  if (tokens.size() < 4 || !EqualsIgnoringCase(tokens[1], "items")) return ToStore(TopShopDeepLink::None);
  // In "zazuraz/items/x/Putters" the category is the fourth part; the third is not read. None
  // counts as no category, so the fallbacks below apply to it too.
  if (const auto category = FindEnumIgnoringCase<ItemCategory>(tokens[3]);
      category && *category != ItemCategory::None) {
    // The brand is an optional fifth part. A missing or unknown one becomes None and doesn't spoil
    // the address.
    const auto brand = tokens.size() > 4 ? FindEnumIgnoringCase<ZazUrazDeepLink::Brand>(tokens[4]) : std::nullopt;
    return ToStore(TopShopLogic::GetDeepLinkForCategory(*category), *category,
                   brand.value_or(ZazUrazDeepLink::Brand::None));
  }
  return EqualsIgnoringCase(tokens[3], "Clubs") ? ToStore(TopShopDeepLink::Clubs, ItemCategory::Drivers)
                                                : ToStore(TopShopDeepLink::Recommended);
}

DeepLinkPtr DeepLinkFactory::GetDeepLinkForURL(const std::string& url) {
  if (url.empty()) {
    DebugUtils::LogError("[DeepLinkFactory]:GetDeepLinkForURL - No url passed.");
    return nullptr;
  }
  const auto scheme = url.rfind("://");
  const Tokens tokens = Split(scheme == url.npos ? url : url.substr(scheme + 3), "/");
  if (tokens[0] == "tourney" || tokens[0] == "tournament") return GetTournamentDeepLink(tokens);
  if (tokens[0] == "tourneys" || tokens[0] == "tournaments") return GetTournamentListDeepLink(tokens);
  if (tokens[0] == "zazuraz") return GetZazUrazDeepLink(tokens);
  // Only a single part can be a target key. Further parts would have no meaning for it, so they
  // are rejected.
  return tokens.size() == 1 ? CreateDeepLinkTarget(tokens[0]) : Reject(tokens);
}

// Keys of targets

DeepLinkPtr DeepLinkFactory::CreateDeepLinkTarget(std::string_view key) {
  using Store = TopShopDeepLink;
  using Make = DeepLinkPtr (*)();
  // The keys are views of literals and the values are plain function pointers, so the table stays
  // valid for the whole run and a link is made only for the requested key. Keys must match
  // exactly, including case.
  static const std::map<std::string_view, Make> targets = {
      {"ClubsDrivers", [] { return ToStore(Store::Clubs, ItemCategory::Drivers); }},
      {"ClubsWoodsHybrids", [] { return ToStore(Store::Clubs, ItemCategory::Woods_Hybrids); }},
      {"ClubsIrons", [] { return ToStore(Store::Clubs, ItemCategory::Irons); }},
      {"ClubsWedges", [] { return ToStore(Store::Clubs, ItemCategory::Wedges); }},
      {"ClubsPutters", [] { return ToStore(Store::Clubs, ItemCategory::Putters); }},
      {"ClubsClubSets", [] { return ToStore(Store::Clubs, ItemCategory::ClubSets); }},
      {"BallsPremium", [] { return ToStore(Store::Balls, ItemCategory::PremiumBalls); }},
      {"BallsSponsored", [] { return ToStore(Store::Balls, ItemCategory::SponsoredBalls); }},
      {"OtherBallEffects", [] { return ToStore(Store::Other, ItemCategory::BallEffects); }},
      {"OtherEnhancements", [] { return ToStore(Store::Other, ItemCategory::Enhancements); }},
      {"OtherPasses", [] { return ToStore(Store::Other, ItemCategory::Passes); }},
      {"OtherSubscriptions", [] { return ToStore(Store::Other, ItemCategory::Subscriptions); }},
      {"ApparelGear", [] { return ToStore(Store::Apparel, ItemCategory::ZuzuGear); }},
      {"Recommended", [] { return ToStore(Store::Recommended); }},
      {"Specials", [] { return ToStore(Store::None); }},
      {"PurchaseCredits", [] { return ToPurchase(InAppSubPanel::Credits); }},
      {"PurchaseCoins", [] { return ToPurchase(InAppSubPanel::Coins); }},
      {"FreeCredits", To<EarnCreditsDeepLink>},
      {"Options", To<OptionsDeepLink>},
      {"Profile", To<ShowProfileDeepLink>},
      {"SaveAccount", To<SaveAccountDeepLink>},
      {"Friends", To<FriendsDeepLink>},
      {"Invites", To<InvitesDeepLink>},
      {"GameModes", To<TopMenuPlayDeepLink>},
      {"Tournaments", To<TournamentHomeDeepLink>},
      {"CountryClubs", To<CountryClubsDeepLink>},
      {"CoinRooms", To<CreateMPGameDeepLink>},
      {"Clash", To<BattleDeepLink>},
      {"TurfWar", To<TurfWarDeepLink>},
      {"Shootouts", To<ShootoutDeepLink>},
      {"Sponsorships", To<SponsorshipDeepLink>},
      {"TieredSpender", To<TieredSpenderDeepLink>},
      {"WinnersCircle", WinnersCircle},
  };
  if (const auto target = targets.find(key); target != targets.end()) return target->second();

  using enum ZazUrazDeepLink::Brand;
  // Brand keys consist of "Apparel" and the brand's name. "ApparelGear" is already found in the
  // table above and carries no brand.
  for (const auto brand : {Foxwind, Swingedge, Velmora, Max, Larkfield, JexClassic, Duneway}) {
    if (key == "Apparel" + NameOf(brand)) return ToStore(Store::Apparel, ItemCategory::ZuzuGear, brand);
  }
  ErrorTrackingManager::LeaveBreadcrumb("[DeepLinkFactory]:CreateDeepLinkTargetFromKey - Unhandled case: " +
                                        std::string(key));
  return nullptr;
}

// The link needs a room index, so the fee is looked up among the risk pools of the config.
DeepLinkPtr DeepLinkFactory::CreateCoinRoomDeepLinkFromCoinValue(const std::string& entryFee) {
  return WithoutTutorial(To<CoinRoomDeepLink>(
      [&](auto& link) { link.roomIndex = MobileConfigRepository::GetRiskPoolIndexByValue(entryFee); }));
}
