#include "chance/Doors.h"

#include <functional>

#include "avatar/EditApparelDeepLink.h"
#include "clubs/CountryClubDeepLinks.h"
#include "clubs/courses/CountryClubCreateCourseHomeCommand.h"
#include "clubs/levels/CountryClubLevelUpCommand.h"
#include "clubs/tournaments/CountryClubCreateTournamentCommand.h"
#include "clubs/tournaments/CountryClubCreateTournamentLogic.h"
#include "events/EventDeepLinks.h"
#include "menu/links/DeepLinkFactory.h"
#include "menu/links/PlayMenuDeepLinks.h"
#include "play/game/GameDeepLinks.h"
#include "player/ShowProfileDeepLink.h"
#include "progression/goals/GoalsDeepLink.h"
#include "progression/levels/LevelAndTierUpCommand.h"
#include "shop/promotions/bonus/BonusMenuDeepLink.h"
#include "tournaments/TournamentHomeDeepLink.h"
#include "tutorial/TutorialDeepLinks.h"

namespace {
using Make = std::function<DeepLinkPtr()>;
using AllDoors = std::vector<std::pair<std::string, Make>>;

// Adds a door for each value of one of the link's members, up to the last one.
template <class Link, class Value>
void AddEach(AllDoors& doors, const std::string& name, Value Link::* member, Value last) {
  for (int value = 0; value <= int(last); ++value) {
    doors.emplace_back(name + " " + std::to_string(value), [=] {
      auto link = std::make_shared<Link>();
      (*link).*member = Value(value);
      return link;
    });
  }
}

// Screens that a club's tournament list opens for members with the permission
template <class Command>
DeepLinkPtr OpenForClub() {
  if (!CountryClubCreateTournamentLogic::HasPermissionToCreateClubTournaments()) return nullptr;
  const auto link = std::make_shared<ShootoutHookDeepLink>();
  link->createCommand = [](BaseCommand* parent) { return Command::Create(parent); };
  return link;
}

AllDoors BuildDoors() {
  AllDoors doors;
  for (const char* address : {"ClubsDrivers",
                              "ClubsPutters",
                              "ClubsClubSets",
                              "BallsPremium",
                              "BallsSponsored",
                              "OtherBallEffects",
                              "OtherEnhancements",
                              "OtherPasses",
                              "OtherSubscriptions",
                              "ApparelGear",
                              "ApparelFoxwind",
                              "Recommended",
                              "Specials",
                              "PurchaseCredits",
                              "PurchaseCoins",
                              "FreeCredits",
                              "Options",
                              "SaveAccount",
                              "Friends",
                              "Invites",
                              "CoinRooms",
                              "Clash",
                              "TurfWar",
                              "Shootouts",
                              "Sponsorships",
                              "TieredSpender",
                              "WinnersCircle",
                              "zuzu://tourney/harbour-open",
                              "tourneys/limited/ctth",
                              "zazuraz/items/x/Putters"}) {
    doors.emplace_back(address, [=] { return DeepLinkFactory::GetDeepLinkForURL(address); });
  }
  AddEach(doors, "tournaments", &TournamentHomeDeepLink::type, TournamentHomeDeepLink::Category::LimitedTime);
  AddEach(doors, "club", &CountryClubsDeepLink::initDisplay, CountryClubsDeepLink::InitDisplay::OtherClubInfo);
  AddEach(doors, "play menu", &GameModeDeepLink::gameMode, TopMenuPlayEntryMode::WinnersCircle);
  AddEach(doors, "bonuses", &BonusMenuDeepLink::startSection, BonusMenuDeepLink::Section::RedeemCode);
  AddEach(doors, "profile", &ShowProfileDeepLink::category, ShowProfileDeepLink::Category::Avatar);
  doors.emplace_back("club's tournaments", std::make_shared<CountryClubTournamentsDeepLink>);
  doors.emplace_back("club's level", std::make_shared<CountryClubLevelUpDeepLink>);
  doors.emplace_back("courses", std::make_shared<SinglePlayerCourseSelectionDeepLink>);
  doors.emplace_back("coin rooms", std::make_shared<CoinRoomSelectionDeepLink>);
  doors.emplace_back("goals", std::make_shared<GoalsDeepLink>);
  doors.emplace_back("figure", std::make_shared<AvatarCustomizationDeepLink>);
  doors.emplace_back("apparel", std::make_shared<EditApparelDeepLink>);
  doors.emplace_back("new level", std::make_shared<LevelUpDeepLink>);
  doors.emplace_back("training", std::make_shared<PlayFTEDeepLink>);
  doors.emplace_back("club's new tournament", OpenForClub<CountryClubCreateTournamentCommand>);
  doors.emplace_back("club's own courses", OpenForClub<CountryClubCreateCourseHomeCommand>);
  return doors;
}
}  // namespace

Doors::Door Doors::Open(unsigned number) {
  static const AllDoors doors = BuildDoors();
  const auto& [name, make] = doors[number % doors.size()];
  return {name, make()};
}
