#include <algorithm>
#include <cmath>
#include <functional>
#include <string>

#include "common/Xml.h"
#include "game/Answers.h"
#include "play/Career.h"
#include "store/Pictures.h"
#include "world/ClubGrowth.h"
#include "world/ClubRecords.h"
#include "world/ClubRequests.h"
#include "world/FarClubs.h"
#include "world/TurfWars.h"

namespace localserver {

namespace {

pugi::xml_node NamedClub(const GameCall& call, const char* parameter) {
  auto club = FindClub(call.world, call.Parameter(parameter));
  if (!club) club = CreateFarClub(call.world, call.Parameter(parameter));
  if (!club) throw GameError{kNotFound, "no club " + call.Parameter(parameter)};
  return club;
}

// The client counts the time in tenths of a microsecond since the year 1.
long long ToTicks(long long utcMilliseconds) { return utcMilliseconds * 10'000 + 621'355'968'000'000'000; }

}  // namespace

pugi::xml_node OwnClub(const GameCall& call) {
  const auto club = ClubOf(call.world, *call.player);
  if (!club) throw GameError{kNotFound, "the player is in no club"};
  return club;
}

void GetCountryClubInfo(GameCall& call, pugi::xml_node response) {
  const auto club = NamedClub(call, "csClubId");
  DescribeClub(call.world, club, ClubForm::Info, response);
  Set(response, "BonusSuperPassCount", SuperPassesBeyondLevel(call.world, club));  // clients add those of the level
  DescribeContributors(call.world, club, response);
  DescribeClash(call.world, club, response);
  DescribeSeasons(call.world, club, response);
  DescribeTurfWar(call.world, club, response.append_child("TurfWarState"));
}

void GetClubContestStatus(GameCall& call, pugi::xml_node response) {
  DescribeTurfWars(call.world, *call.player, response);
}
void ActivateTurfWar(GameCall& call, pugi::xml_node) {
  if (!CallForTurfWar(call.world, *call.player)) throw GameError{kNotFound, "the club isn't ready for a turf war"};
}

void GetCountryClubMembers(GameCall& call, pugi::xml_node response) {
  auto members = response.append_child("CountryClubMembers");
  for (const auto entry : NamedClub(call, "csClubId").children("member")) {
    const Player* player = call.world.FindByName(entry.attribute("player").value());
    if (!player) continue;
    const auto profile = player->profile.first_child();
    auto member = members.append_child("e");
    Set(member, "CsUserId", player->csUserId);
    Set(member, "Username", player->username);
    Set(member, "Country", profile.attribute("Region").value());
    Set(member, "Level", profile.attribute("Level").as_int(1));
    Set(member, "Tier", profile.attribute("TierName").as_string("Hack"));
    Set(member, "AvgScore", profile.attribute("AverageScore").as_string("0"));
    Set(member, "BestRoundScore18Hole", CareerOf(call.world, *player).best);
    Set(member, "AvatarImageUrl", PictureAddressOf(call.world, *player));
    Set(member, "CountryClubTitle", entry.attribute("title").value());
    Set(member, "XPContribution", entry.attribute("experience").as_int());
    Set(member, "RankedRounds", entry.attribute("rounds").as_int());
    Set(member, "JoinedUnixEpochTime", entry.attribute("joined").as_llong());
    Set(member, "LastPlayedUnixEpochTime", LastPlayed(entry, *player));
  }
}

void GetCountryClubChatMessages(GameCall& call, pugi::xml_node response) {
  const long long since = std::atoll(call.Parameter("TimeSinceInTicks").c_str());
  const auto club = OwnClub(call);
  auto messages = response.append_child("CountryClubChatMessages");
  for (const auto said : club.children("said")) {
    const long long ticks = ToTicks(said.attribute("at").as_llong());
    const Player* player = call.world.FindByName(said.attribute("player").value());
    if (!player || ticks <= since) continue;
    auto message = messages.append_child("e");
    Set(message, "UserName", player->username);
    Set(message, "UserId", player->userId);
    Set(message, "CountryClubTitle", MemberOf(club, *player).attribute("title").as_string("None"));
    Set(message, "MessageText", said.attribute("text").value());
    Set(message, "PostedAtInTicks", ticks);
  }
}

void PostCountryClubChatMessage(GameCall& call, pugi::xml_node) {
  constexpr int kMost = 200;  // twice what a client shows, since it hides blocked players
  auto club = OwnClub(call);
  auto said = club.append_child("said");
  Set(said, "player", call.player->username);
  Set(said, "at", UtcMilliseconds());
  Set(said, "text", call.Parameter("Message"));
  const auto lines = club.children("said");
  for (auto count = std::distance(lines.begin(), lines.end()); count > kMost; --count) club.remove_child("said");
}

void GetCountryClubInvitations(GameCall& call, pugi::xml_node response) {
  ListClubRequests(call.world, *call.player, response.append_child("Invitations"));
}

// Also answers players who have asked to join the club.
void AcceptCountryClubInvitation(GameCall& call, pugi::xml_node) {
  const std::string code = call.Parameter("InvitationCode");
  const auto request = FindClubRequest(call.world, code);
  if (!request) throw GameError{kNotFound, "no invitation " + code};
  const auto answer = AnswerClubRequest(call.world, request, *call.player, call.Parameter("IsAccepted") == "1");
  if (answer == ClubAnswer::NotTheirs) throw GameError{kNotFound, "the player may not answer that"};
  if (answer == ClubAnswer::Full) throw GameError{kNotFound, "the club is full"};
  if (answer == ClubAnswer::IsMember) throw GameError{kNotFound, "the player is in a club"};
}

void JoinCountryClub(GameCall& call, pugi::xml_node) {
  const auto club = NamedClub(call, "CsClubId");
  const bool isWelcome = club.attribute("looking").as_int() == 2 && !ClubOf(call.world, *call.player);
  if (!isWelcome || !JoinClub(call.world, club, *call.player)) throw GameError{kNotFound, "the club doesn't take them"};
}

void GetCountryClubLookingForMembers(GameCall& call, pugi::xml_node response) {
  constexpr const char* kNames[] = {"None", "AutoJoinDisabled", "AutoJoinEnabled"};
  const auto club = NamedClub(call, "CsClubId");
  Set(response, "LookingForMembers", kNames[club.attribute("looking").as_uint() % std::size(kNames)]);
  Set(response, "RecruitmentMessage", club.attribute("recruiting").value());
}

void GetCountryClubsLookingForPlayers(GameCall& call, pugi::xml_node response) {
  auto clubs = response.append_child("CountryClubs");
  for (const auto club : call.world.clubs.first_child().children("club")) {
    if (IsFull(club) || club.attribute("looking").value() != call.Parameter("LookingForMembers")) continue;
    DescribeClub(call.world, club, ClubForm::Looking, clubs.append_child("e"));
  }
}

// The all-time ranking, as an older screen of the client reads it.
void GetCountryClubLeaderboard(GameCall& call, pugi::xml_node response) {
  auto clubs = AllClubs(call.world);
  std::ranges::sort(clubs, std::greater(), [](const auto& club) { return club.attribute("experience").as_llong(); });
  auto board = response.append_child("CountryClubLeaderboardWeekly");
  for (const auto& club : clubs) {
    auto entry = board.append_child("e");
    Set(entry, "CsClubId", club.attribute("id").value());
    Set(entry, "Rank", static_cast<int>(std::distance(board.begin(), board.end())));
    Set(entry, "Name", club.attribute("name").value());
    Set(entry, "Level", club.attribute("level").value());
    Set(entry, "XP", club.attribute("experience").value());
    Set(entry, "MemberCount", club.attribute("members").value());
    Set(entry, "OwnerUsername", club.attribute("owner").value());
    Set(entry, "OwnerCountry", club.attribute("country").value());
    Set(entry, "ImageUrl", LogoAddressOf(call.world, club));
  }
}

}  // namespace localserver
