/*
 * Manages the clubs' records: who belongs to which club, with which title and rights, and how a
 * club is described to the client. Membership is a "member" node under the club, and other
 * questions, such as which club a player has, are answered by searching for it. JoinClub and
 * LeaveClub change it, and joining also moves the player's stocks to the club and restarts the
 * club goals. Figures such as the member count are refreshed from those nodes just before clubs
 * are described or listed.
 */
#include "ClubRecords.h"

#include <algorithm>
#include <iterator>

#include "ClubGoals.h"
#include "ClubRequests.h"
#include "Goals.h"
#include "common/Text.h"
#include "common/Xml.h"

namespace localserver {

namespace {

// An attribute of a club, and its name in each ClubForm.
struct Fact {
  const char* name;
  // Indexed by the numeric value of ClubForm, so the order must match that enum. A null name, or
  // one left out at the end, means that the form doesn't have this fact.
  const char* replies[4];
};

constexpr Fact kFacts[] = {
    {"id", {"CsClubIdRequested", "CsClubId", "CsClubId", "CsClubId"}},
    {"name", {"CountryClubName", "Name", "Name", "Name"}},
    {"created", {nullptr, "UtcCreated"}},
    {"logo", {"LogoImage", "LogoImageURL", "LogoImageUrl", "LogoImageUrl"}},
    {"ownLogo", {"IsCustomLogoImage", "IsCustomLogoImage", "IsCustomLogoImage", "IsCustomLogoImage"}},
    {"header", {"HeaderImage", "HeaderImageURL", "HeaderImage"}},
    {"owner", {"OwnerUsername", "OwnerName", "OwnerName", "OwnerName"}},
    {"ownerNumber", {nullptr, "OwnerCsUserId", nullptr, "OwnerCsUserId"}},
    {"country", {"OwnerCountry", "Location", "OwnerCountry", "OwnerLocation"}},
    {"members", {"MemberCount", "CurrentMemberCount", "CurrentMemberCount", "MemberCount"}},
    {"memberLimit", {"CountryClubMemberLimit", "MaxMemberCount", "MaxMemberCount", "MaxMemberCount"}},
    {"officers", {"CountryClubOfficerCount", nullptr, "CountryClubOfficerCount"}},
    {"officerLimit", {"CountryClubOfficerLimit", nullptr, "CountryClubOfficerLimit"}},
    {"message", {"Message"}},
    {"message2", {"Message2", nullptr, "Message2"}},
    {"message3", {"Message3", nullptr, "Message3"}},
    {"looking", {nullptr, "IsLookingForMembers", nullptr, "LookingForMembers"}},
    {"recruiting", {"RecruitmentMessage", "RecruitmentMessage", "RecruitmentMessage", "RecruitmentMessage"}},
    {"credits", {"MemberEarnings", "CreditsEarned", "CreditsEarned"}},
    {"rounds", {"CountryClubTotalRoundsPlayed", "TotalRoundsPlayed", "CountryClubTotalRoundsPlayed", "RoundsPlayed"}},
    {"level", {"CountryClubLevel", "ExperienceLevel", "ExperienceLevel", "ClubLevel"}},
    {"maxLevel", {"CountryClubMaxLevel", nullptr, "CountryClubMaxLevel"}},
    {"experience", {"CountryClubExperience", nullptr, "CountryClubExperience"}},
    {"levelExperience", {"CurrentLevelMinXP", nullptr, "CurrentLevelMinXP"}},
    {"nextLevelExperience", {"NextLevelMinXP", nullptr, "NextLevelMinXP"}},
    {"tournaments", {"CountryClubActiveTourneyCount", nullptr, "CountryClubActiveTourneyCount"}},
    {"passes", {"CountryClubPassesCount", nullptr, "CountryClubActivePassesCount"}},
    {"courseBuilders", {"CourseBuilderCount", nullptr, "CourseBuilderCount"}},
};

// Writes the results into the club as attributes, where DescribeClub finds them like any other
// fact. If the owner's player isn't found, the owner's earlier details stay.
void CountMembers(World& world, pugi::xml_node club) {
  const auto members = club.children("member");
  Set(club, "members", static_cast<int>(std::distance(members.begin(), members.end())));
  Set(club, "officers", DirectorsOf(club));
  Set(club, "rounds", RoundsOf(club));
  const auto owner = club.find_child_by_attribute("member", "title", "Owner");
  if (const Player* player = world.FindByName(owner.attribute("player").value())) {
    Set(club, "owner", player->username);
    Set(club, "ownerNumber", player->csUserId);
    Set(club, "country", player->profile.first_child().attribute("Region").value());
  }
}

}  // namespace

void DescribeClub(World& world, pugi::xml_node club, ClubForm form, pugi::xml_node target) {
  CountMembers(world, club);
  // These two forms take the facts as attributes of the target, the others as child elements with
  // text.
  const bool asAttributes = form == ClubForm::Info || form == ClubForm::Looking;
  for (const Fact& fact : kFacts) {
    const char* name = fact.replies[static_cast<int>(form)];
    const auto value = club.attribute(fact.name);
    // A fact that the club doesn't have is left out instead of being sent empty.
    if (!name || !value) continue;
    if (asAttributes) {
      Set(target, name, value.value());
    } else {
      AddText(target, name, value.value());
    }
  }
}

std::vector<pugi::xml_node> AllClubs(World& world) {
  std::vector<pugi::xml_node> clubs;
  for (const auto club : world.clubs.first_child().children("club")) {
    CountMembers(world, club);
    clubs.push_back(club);
  }
  return clubs;
}

void SortClubs(std::vector<pugi::xml_node>& clubs, const std::string& order, const std::string& count) {
  const auto name = [](const pugi::xml_node& club) { return LowerCase(club.attribute("name").value()); };
  const char* most = order == "TotalMembers" ? "members" : order == "CreditsEarned" ? "credits" : "";
  // The negative count puts the largest club first; clubs with equal counts follow by name,
  // regardless of case.
  std::ranges::sort(clubs, {}, [&](const auto& club) { return std::pair(-club.attribute(most).as_int(), name(club)); });
  // A count that is negative or no number leaves no clubs, and one beyond the size of the list
  // leaves it whole.
  clubs.resize(std::min(clubs.size(), static_cast<std::size_t>(std::max(0, std::atoi(count.c_str())))));
}

int DirectorsOf(const pugi::xml_node& club) {
  const auto members = club.children("member");
  return static_cast<int>(std::count_if(members.begin(), members.end(), [](const pugi::xml_node& member) {
    return member.attribute("title").value() == std::string("Director");
  }));
}

// The club's own count wins when its members have fewer rounds together, as after somebody has
// left: if a member with 15 of 40 rounds goes, the club still has 40, not 25.
int RoundsOf(const pugi::xml_node& club) {
  int rounds = 0;
  for (const auto member : club.children("member")) rounds += member.attribute("rounds").as_int();
  return std::max(rounds, club.attribute("rounds").as_int());
}

pugi::xml_node FindClub(const World& world, const std::string& id) {
  return world.clubs.first_child().find_child_by_attribute("club", "id", id.c_str());
}

pugi::xml_node ClubOf(const World& world, const Player& player) {
  return world.clubs.first_child().find_child([&](const pugi::xml_node& club) { return bool(MemberOf(club, player)); });
}

pugi::xml_node MemberOf(const pugi::xml_node& club, const Player& player) {
  return club.find_child_by_attribute("member", "player", player.username.c_str());
}

// The owner may do everything, and somebody who isn't a member has no title and may do nothing.
// Titles are matched with a comma on both sides, so that part of a longer title doesn't count.
// Only the first comma is added here, so the stored list needs one after each title, the last
// included, as in "Director,".
bool IsAllowed(const pugi::xml_node& club, const Player& player, const std::string& permission) {
  const std::string title = MemberOf(club, player).attribute("title").value();
  const std::string titles = "," + std::string(club.child("may").attribute(permission.c_str()).value());
  return title == "Owner" || (!title.empty() && titles.find("," + title + ",") != titles.npos);
}

// A club without a memberLimit has a limit of 0 and so counts as full.
bool IsFull(const pugi::xml_node& club) {
  const auto members = club.children("member");
  return std::distance(members.begin(), members.end()) >= club.attribute("memberLimit").as_int();
}

bool TakesMembers(const pugi::xml_node& club) { return club.attribute("looking").as_int() && !IsFull(club); }

bool JoinClub(World& world, pugi::xml_node club, Player& player, const char* title) {
  // Checked before anything changes, so a player who is turned away stays in the present club.
  if (IsFull(club)) return false;
  // Leaving first keeps each player in one club at most, which ClubOf relies on, as it returns the
  // first club that lists the player.
  LeaveClub(world, player);
  for (auto other : world.clubs.first_child().children("club")) {
    // Once the player has a club, requests and invitations are settled, those of other clubs too.
    for (const char* open : {"asks", "invited"}) {
      const auto request = other.find_child_by_attribute(open, "player", player.username.c_str());
      if (request) RemoveClubRequest(world, request);
    }
  }
  auto member = club.append_child("member");
  Set(member, "player", player.username);
  Set(member, "title", title);
  Set(member, "joined", UtcMilliseconds());
  // A quantity of 0 adds nothing but moves what the player has saved up without a club. It works
  // only after the member node exists, since GiveToClub looks for the club through it.
  for (const char* stock : {"superPasses", "courseBuilders"}) GiveToClub(world, player, stock, 0);
  if (!player.isOfCrowd) BeginClubGoals(world, player);
  AdvanceGoals(world, player, "FTE_JOIN_A_COUNTRY_CLUB");
  return true;
}

// Without a club the stock waits in the player's profile. With one, the club gets the quantity and
// all that was waiting: a club with 5 that is given 1 by a player with 2 saved ends at 8. Removing
// the profile's attribute keeps those 2 from being added again next time.
void GiveToClub(const World& world, Player& player, const char* stock, int quantity) {
  auto club = ClubOf(world, player);
  auto owner = club ? club : player.profile.first_child();
  Set(owner, stock, owner.attribute(stock).as_int() + quantity);
  if (!club) return;
  Set(club, stock, club.attribute(stock).as_int() + player.profile.first_child().attribute(stock).as_int());
  player.profile.first_child().remove_attribute(stock);
}

// Does nothing for a player without a club. The last member to leave takes the club's whole record
// along, so a node of that club must not be used afterwards. Stocks given to a club that lives on
// remain there.
void LeaveClub(const World& world, const Player& player) {
  auto club = ClubOf(world, player);
  club.remove_child(MemberOf(club, player));
  if (club && !club.child("member")) club.parent().remove_child(club);
}

}  // namespace localserver
