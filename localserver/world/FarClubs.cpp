#include "FarClubs.h"

#include <algorithm>
#include <cmath>

#include "ClubGrowth.h"
#include "ClubRecords.h"
#include "Prepared.h"
#include "common/Definitions.h"
#include "common/Xml.h"
#include "contests/Rules.h"

namespace localserver {

namespace {

constexpr int kFirstFarClub = 1001;

constexpr std::string_view kPlaces[] = {"Alderwick",  "Bramblecote", "Cinderfell",  "Dunmarrow",  "Elmsreach",
                                        "Farrowmere", "Greywether",  "Hollowbrook", "Ironholt",   "Juniper Vale",
                                        "Kelpsand",   "Lindenshaw",  "Mossgate",    "Northrill",  "Oxbow Bend",
                                        "Pebblehead", "Quarrymere",  "Rushwater",   "Saltmarrow", "Thistlecombe"};
constexpr std::string_view kKinds[] = {"Links", "Society", "Greens", "Putters", "Nine",   "Early Birds",
                                       "Club",  "Drivers", "Rovers", "Bunkers", "Friends"};

constexpr std::string_view kFirstHalves[] = {"Ada", "Bel", "Cor", "Dor", "Evi", "Fen", "Gil", "Hes",
                                             "Isi", "Jor", "Kas", "Lor", "Mal", "Nev", "Ori", "Pet"};
constexpr std::string_view kSecondHalves[] = {"mund", "wyn", "dric", "lin", "ora", "ton", "bert", "sa", "ric", "vane"};
constexpr std::string_view kCountries[] = {"GBR", "IRL", "DEU", "FRA", "ESP", "USA", "CAN", "SWE", "NLD", "ITA", "JPN"};
constexpr std::string_view kCrests[] = {"anchor", "crown", "lighthouse", "owl", "star", "paw", "palm", "clubs"};
constexpr std::string_view kBanners[] = {"autumn", "cliff", "dunes", "hills", "lake", "sea", "valley", "woods"};
constexpr std::string_view kClubTiers[] = {"Amateur", "Pro", "TourPro", "Master"};

// The same number for the same club, member and use.
std::size_t Draw(int club, int member, int use) {
  std::uint64_t seed = static_cast<std::uint64_t>(club) * 0x9e3779b97f4a7c15 +
                       static_cast<std::uint64_t>(member * 31 + use + 1) * 0xbf58476d1ce4e5b9;
  seed = (seed ^ (seed >> 29)) * 0x94d049bb133111eb;
  return static_cast<std::size_t>(seed ^ (seed >> 32));
}
template <std::size_t Size>
std::string Draw(const std::string_view (&from)[Size], int club, int member, int use) {
  return std::string(from[Draw(club, member, use) % Size]);
}

std::vector<FarClub> InventClubs() {
  constexpr std::size_t kCount = std::size(kPlaces) * std::size(kKinds);
  std::vector<FarClub> clubs;
  for (std::size_t i = 0; i < kCount; ++i) {
    const std::size_t mixed = i * 83 % kCount;
    std::string name(kPlaces[mixed % std::size(kPlaces)]);
    name += " " + std::string(kKinds[mixed / std::size(kPlaces)]);
    clubs.push_back({kFirstFarClub + static_cast<int>(i), 10 - static_cast<int>(i * 10 / kCount), std::move(name)});
  }
  return clubs;
}

Player& InventMember(World& world, int club, int member) {
  const std::string name =
      Draw(kFirstHalves, club, member, 0) + Draw(kSecondHalves, club, member, 1) + std::to_string(club * 10 + member);
  if (Player* known = world.FindByName(name)) return *known;
  Player& player = world.AddPlayer(name);
  player.firstTie = Tie::Stranger;
  const auto profile = player.profile.first_child();
  const int level = 4 + static_cast<int>(Draw(club, member, 2) % 30);
  Set(profile, "Level", level);
  Set(profile, "Experience", level * 400);
  Set(profile, "ExperienceRequiredThisLevel", level * 400 - 100);
  Set(profile, "ExperienceRequiredNextLevel", level * 400 + 300);
  Set(profile, "TierName", Draw(kClubTiers, club, member, 3));
  Set(profile, "Region", Draw(kCountries, club, member, 4));
  Set(profile, "AverageScore", 70 + static_cast<int>(Draw(club, member, 5) % 16));
  Set(profile, "LastGameFinishedDate",
      UtcMilliseconds() - static_cast<std::int64_t>(Draw(club, member, 6) % 200'000'000));
  return player;
}

void Grow(const World& world, pugi::xml_node club, int level) {
  const auto& table = Definitions(world.data / "media/ccxp.xml");
  const auto reached = table.child("xp").child("levels").find_child_by_attribute("id", std::to_string(level).c_str());
  const auto next = reached.next_sibling() ? reached.next_sibling() : reached;
  const long long from = reached.attribute("xpRequired").as_llong(), to = next.attribute("xpRequired").as_llong();
  Set(club, "level", level);
  Set(club, "levelExperience", from);
  Set(club, "nextLevelExperience", to);
  Set(club, "experience", from + (to - from) / 3);
  for (const char* limit : {"memberLimit", "officerLimit"}) Set(club, limit, reached.attribute(limit).as_int());
}

}  // namespace

const std::vector<FarClub>& AllFarClubs() {
  static const std::vector<FarClub> clubs = InventClubs();
  return clubs;
}

// Scores fall steeply from the first club to the last. A small random part changes every week.
long long ScoreOf(const FarClub& club, const Contest& week, double best) {
  const double length = static_cast<double>(week.End() - week.StartOf(0));
  const double passed = std::clamp(static_cast<double>(UtcMilliseconds() - week.StartOf(0)) / length, 0.0, 1.0);
  const Luck luck(week, std::to_string(club.csId));
  const double end = best * std::exp((kFirstFarClub - club.csId) / 48.0 + 0.2 * luck.NormalValue("week"));
  return std::llround(end * std::pow(passed, 0.8 + 0.4 * luck.Share("pace")));
}

pugi::xml_node CreateFarClub(World& world, const std::string& csId) {
  const auto far = std::ranges::find(AllFarClubs(), std::atoi(csId.c_str()), &FarClub::csId);
  if (far == AllFarClubs().end()) return {};
  constexpr std::int64_t kDay = 24 * 3'600'000LL;
  auto clubs = world.clubs.first_child();
  auto club = clubs.append_copy(clubs.child("new"));
  club.set_name("club");
  Set(club, "id", far->csId);
  Set(club, "name", far->name);
  Set(club, "created", WriteDate(UtcMilliseconds() - (100 + far->level * 40) * kDay));
  Set(club, "looking", 1);
  Set(club, "logo", Draw(kCrests, far->csId, 0, 9) + ".png");
  Set(club, "header", Draw(kBanners, far->csId, 0, 10) + ".jpg");
  Grow(world, club, far->level);
  const int members = 3 + static_cast<int>(Draw(far->csId, 0, 7) % 7);
  for (int i = 0; i < members; ++i) {
    const Player& player = InventMember(world, far->csId, i);
    auto member = club.append_child("member");
    Set(member, "player", player.username);
    Set(member, "title", i == 0 ? "Owner" : i == 1 ? "Director" : "Member");
    Set(member, "joined", UtcMilliseconds() - (90 - i * 9) * kDay);
    Set(member, "experience", club.attribute("experience").as_llong() / (members + i));
    Set(member, "rounds", 20 + static_cast<int>(Draw(far->csId, i, 8) % 300));
  }
  AddPastCredits(club);
  return club;
}

void AddPastCredits(pugi::xml_node club) {
  const bool isFar = std::ranges::count(AllFarClubs(), club.attribute("id").as_int(), &FarClub::csId) > 0;
  if (isFar && !club.attribute("credits")) Set(club, "credits", RoundsOf(club) * kCreditsOfRound);
}

std::string FindRival(World& world, const pugi::xml_node& club,
                      const std::function<int(const pugi::xml_node&)>& strength,
                      const std::function<bool(const pugi::xml_node&)>& isFree) {
  std::string rival;
  int distance = 0;
  for (const auto other : world.clubs.first_child().children("club")) {
    if (other == club || !isFree(other)) continue;
    const int apart = std::abs(strength(other) - strength(club));
    if (!rival.empty() && apart >= distance) continue;
    rival = other.attribute("id").value();
    distance = apart;
  }
  for (const FarClub& far : AllFarClubs()) {
    if (!rival.empty()) break;
    const std::string id = std::to_string(far.csId);
    if (!FindClub(world, id) && CreateFarClub(world, id)) rival = id;
  }
  return rival;
}

}  // namespace localserver
