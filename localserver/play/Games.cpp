/*
 * Answers requests for the course list, for a new game and for another green speed in practice.
 * Setting up a game reads the request's name into fields, settles tee, pin, green and wind from
 * several sources of rising precedence, and builds a round from them. Tournament rules must be
 * applied before the holes are chosen, because they can change course and holes. Each hole then
 * gets a card, and the round goes to a match, to training or to the player's open game before it
 * is described. Requests that can't be met end with a GameError.
 */
#include <algorithm>
#include <iterator>
#include <map>
#include <random>

#include "common/Codes.h"
#include "common/Definitions.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "game/Shootouts.h"
#include "match/Beginning.h"
#include "match/Matches.h"
#include "match/Turns.h"
#include "play/GameDescription.h"
#include "play/SwingDevices.h"
#include "play/WinnersCircle.h"
#include "store/BagLayout.h"
#include "store/Belongings.h"
#include "world/Clashes.h"
#include "world/ClubCourses.h"
#include "world/ClubRecords.h"
#include "world/TournamentRecords.h"

namespace localserver {

namespace {

// The codes that a GameError carries to the caller: an unknown course or hole, a bag with too few
// or too many clubs, and a rented club whose time is up.
constexpr int kNoCourse = 1, kBagRefused = 2, kRentalEnded = 3;
constexpr int kMostHoles = 18, kMostClubs = 14;

// The index is the number that clients may send.
constexpr std::array kGreenSpeeds = {"Slow",      "Standard",  "Fast",      "VeryFast",  "Tournament", "Championship",
                                     "UltraSlow", "SuperSlow", "SuperFast", "UltraFast", "Faster"};
struct Wind {
  const char* name;
  double least, most;  // miles per hour
};
// The position is also the number that clients may send, so "2" means "Fast". WindOf falls back to
// the second entry, so the order matters twice.
constexpr Wind kWinds[] = {{"Slow", 1, 6}, {"Default", 4, 12}, {"Fast", 12, 22}, {"DeadCalm", 0, 0}};

// "Type=1;CourseId=LARK;..." as a list.
Fields ReadGameName(const std::string& name) {
  // The name is a query string except for its separator, so swapping ";" for "&" lets the common
  // parser read it.
  std::string query = name;
  std::replace(query.begin(), query.end(), ';', '&');
  return SplitQuery(query);
}

// The holes of a course by hole number.
std::map<int, HolePlace> NumberedHoles(GameCall& call, const std::string& course) {
  // The map sorts by hole number, whatever order the plan has. If a plan repeats a number, the
  // later hole replaces the earlier one.
  std::map<int, HolePlace> holes;
  const auto plan = call.courses.FindPlan(course),
             ofClub = plan ? pugi::xml_node() : FindClubCourse(call.world, course);
  if (!plan && !ofClub) throw GameError{kNoCourse, "no course " + course};
  for (const auto hole : plan.children("hole")) {
    const int number = hole.attribute("number").as_int();
    holes[number] = {course, number};
  }
  if (ofClub) {
    // Holes of a club's course are numbered by their place, from 1, while each HolePlace keeps its
    // original course and number. The size is read before the insertion, so the first hole gets 1.
    for (const HolePlace& hole : HolesOf(ofClub)) holes.emplace(static_cast<int>(holes.size()) + 1, hole);
  }
  return holes;
}

// Random holes start at `begin`, set by a shootout, or else at a random hole.
std::vector<HolePlace> ChooseHoles(GameCall& call, const std::string& course, const std::string& text, int single,
                                   std::optional<int> begin) {
  // Starts with all holes and narrows them down by the text. A text that matches none of the
  // cases, such as "full_18", leaves the whole course.
  const auto all = NumberedHoles(call, course);
  std::vector<HolePlace> holes;
  for (const auto& [number, hole] : all) holes.push_back(hole);
  const auto keep = [&](int from, int to) {
    std::vector<HolePlace> kept;
    for (const auto& [number, hole] : all) {
      if (number >= from && number <= to) kept.push_back(hole);
    }
    // A range without holes changes nothing, so "back_9" on a course of nine holes plays all nine
    // instead of none.
    if (!kept.empty()) holes = kept;
  };
  if (text == "front_9") keep(1, 9);
  if (text == "back_9") keep(10, kMostHoles);
  if (text.starts_with("hole_")) {
    // A number sent separately takes precedence over the one in the text: "hole_7" means hole 7
    // unless `single` is above 0.
    const int number = single > 0 ? single : std::atoi(text.c_str() + 5);
    keep(number, number);
  }
  if (text.starts_with("random_")) {
    const auto count = static_cast<std::size_t>(std::clamp(std::atoi(text.c_str() + 7), 1, 9));
    // The remainder keeps the start within the course, and the rotation lets the selection run
    // past the last hole. On 18 holes, "random_3" with a `begin` of 16 gives holes 17, 18 and 1.
    const auto first = (begin ? *begin : UtcMilliseconds()) % static_cast<std::int64_t>(holes.size());
    std::rotate(holes.begin(), holes.begin() + first, holes.end());
    holes.resize(std::min(holes.size(), count));
  }
  return holes;
}

const pugi::xml_document& LoadDifficulties(const World& world) {
  return Definitions(world.data / "media/CourseDifficulties.xml");
}

// Clients send green speed and wind by name or by number.
double GreenSpeedOf(const World& world, std::string asked) {
  // A number is replaced by its name, so "2" is looked up as "Fast". The loop may go on after
  // that, because no name equals a number.
  for (std::size_t i = 0; i < kGreenSpeeds.size(); ++i) {
    if (asked == std::to_string(i)) asked = kGreenSpeeds[i];
  }
  const auto& difficulties = LoadDifficulties(world);
  const auto speed = difficulties.first_child().child("GreenSpeeds").find_child_by_attribute("Id", asked.c_str());
  // A name missing from the definitions gives 8.5, so this function doesn't refuse a request.
  return speed.attribute("speed").as_double(8.5);
}
const Wind& WindOf(const std::string& asked) {
  for (const Wind& wind : kWinds) {
    // The index comes from the entry's address, which works because the loop variable is a
    // reference into the array and not a copy.
    if (asked == wind.name || asked == std::to_string(&wind - kWinds)) return wind;
  }
  return kWinds[1];
}

// Holds names as they were asked for. GreenSpeedOf and WindOf turn two of them into numbers, and
// DealCards checks tee and pin against the real holes.
struct Setting {
  std::string tee, pin, green, wind;
};

// A coin room has a fixed tee, or "Tee_Tier": then the player with the lowest tier determines the tee.
std::string TeeOf(const pugi::xml_node& pool, const GameCall& call, const Room* room) {
  const std::string tee = pool.attribute("TeeCode").value();
  if (tee != "Tee_Tier") return tee;
  // Without a room the caller alone decides. Bots are taken out, so their tier can't move the tee
  // of the people playing.
  auto players = room ? room->ActivePlayers() : std::vector{call.player};
  std::erase_if(players, [](const Player* player) { return player->IsBot(); });
  // The first tier that any player has wins, so the result depends on the definitions listing
  // tiers from the lowest up. If no tier matches, "Tee_Tier" itself is returned, and DealCards
  // replaces it on a hole without such a tee.
  for (const auto tier : LoadDifficulties(call.world).first_child().child("RankedTierDefaults").children()) {
    const std::string id = tier.attribute("Id").value();
    if (std::ranges::count(players, id, &Player::Tier)) return tier.attribute("Tee").value();
  }
  return tee;
}

// Practice settings come from the request or the lobby. The player's tier has the defaults.
Setting SettingOf(const GameCall& call, const Fields& agreed) {
  const auto& difficulties = LoadDifficulties(call.world);
  const auto tier =
      difficulties.first_child().child("RankedTierDefaults").find_child_by_attribute("Id", call.player->Tier());
  // A value in the request wins and isn't checked here. A value agreed in the lobby counts only if
  // the definitions know it; otherwise the tier's default is used.
  const auto choose = [&](const std::string& asked, const char* known, const char* usual) -> std::string {
    if (const std::string value = call.Parameter("CourseSetup_String_" + asked); !value.empty()) return value;
    const std::string value = Find(agreed, asked);
    const auto isKnown = difficulties.first_child().child(known).find_child_by_attribute("Id", value.c_str());
    return isKnown ? value : tier.attribute(usual).value();
  };
  return {choose("Tee", "Tees", "Tee"), choose("PinConfig", "Pins", "Pin"),
          choose("GreenSpeed", "GreenSpeeds", "GreenSpeed"), choose("WindSpeed", "Winds", "Wind")};
}

// Every hole has a wind of its own. A server for tests, which keeps nothing, has the same winds every time.
void DealCards(GameCall& call, Round& round, const Setting& setting, const std::vector<HolePlace>& holes) {
  // One generator serves the whole round, so the winds depend on the seed and on the order of the
  // draws. Another draw in between would change the winds that tests see.
  std::mt19937 chance(call.world.isLasting ? static_cast<unsigned>(round.startedAt) : 0);
  const auto between = [&](double least, double most) {
    // The draw is a share from 0 to 0.999: for a wind of 4 to 12, a draw of 500 gives 8 miles per
    // hour.
    return std::round(std::lerp(least, most, chance() % 1000 / 1000.0));
  };
  const Wind& wind = WindOf(setting.wind);
  for (const HolePlace& place : holes) {
    const auto known = call.courses.FindHole(place.courseId, place.number);
    if (!known) throw GameError{kNoCourse, "no hole " + std::to_string(place.number) + " on " + place.courseId};
    const Hole& hole = *known;
    const bool hasPin = std::ranges::count(hole.pins, setting.pin, &Pin::id);
    // The tee belongs to the round and not to the card, so a replacement made at one hole applies
    // to the whole round, including the cards dealt before. A missing pin is replaced for its own
    // hole only.
    if (!std::ranges::count(hole.tees, round.teeId, &Tee::id)) round.teeId = hole.tees.front().id;
    round.cards.push_back({.number = place.number,
                           .par = hole.par,
                           .courseId = place.courseId == round.courseId ? "" : place.courseId,
                           .pinId = hasPin ? setting.pin : hole.pins.front().id,
                           .windSpeed = between(wind.least, wind.most),
                           .windHeading = between(0, 359)});
  }
}

// The client quit during setup or lost the reply. The untouched round makes way for the next one without a loss.
void LeaveUntouchedRound(GameCall& call) {
  auto& round = call.player->round;
  if (!round || !round->IsOpen() || !round->IsUntouched()) return;
  // The refund needs the round, so it comes before the reset. `round` is a reference to the
  // player's own pointer, which the reset clears.
  RefundTry(call.world, *round, *call.player);
  round.reset();
}

// The tournament's current round, whose settings all players share; null without a tournament.
pugi::xml_node TournamentRoundFor(const GameCall& call, const std::string& tournamentId) {
  if (tournamentId.empty()) return {};
  const Contest* tournament = FindTournament(call.world, tournamentId);
  if (!tournament || !CanPlayRound(*tournament, *call.player)) {
    // The reasons are tried from the most helpful down: a player with an open round is told to
    // resume it, even if the tournament is over by now.
    if (HasOpenRound(*call.player, tournamentId)) throw GameError{kRoundWaits, "the round waits to be resumed"};
    if (tournament && tournament->IsOver()) throw GameError{kTournamentOver, "the tournament is over"};
    throw GameError{kIneligible, "the player can't play in this tournament now"};
  }
  return CurrentRoundOf(*tournament);
}

Setting SettingOf(const pugi::xml_node& tournamentRound, const Setting& usual) {
  // An element missing from the tournament's round keeps the usual value. The green passes through
  // unchanged, because tournaments give its speed as a number, which FollowTournament reads.
  return {tournamentRound.child("TeeCode").text().as_string(usual.tee.c_str()),
          tournamentRound.child("HoleLocation").text().as_string(usual.pin.c_str()), usual.green,
          tournamentRound.child("WindSpeed").text().as_string(usual.wind.c_str())};
}

// The tournament's settings override the request. Only a walk-in tournament leaves course and holes to the player.
void FollowTournament(const World& world, const pugi::xml_node& tournamentRound, Round& round) {
  static const std::map<std::string, const char*> holes = {
      {"Front", "front_9"}, {"Back", "back_9"}, {"Full", "full_18"}, {"Random", "random_3"}, {"Hole", "hole_1"}};
  // Needs a tournament that exists, which TournamentRoundFor has made sure of before GameSetup
  // gets here.
  const Contest& tournament = *FindTournament(world, round.tournamentId);
  round.greenSpeed = tournamentRound.child("GreenSpeed").text().as_double(round.greenSpeed);
  round.hasRealisticTerrain = tournamentRound.child("UseRealisticTerrain").text().as_bool();
  // A missing element gives 0, which means no shot clock: DescribeGame sends the value only when
  // it is above 0.
  round.shotClock = tournamentRound.child("ShotClockSeconds").text().as_int();
  round.clubSet = tournamentRound.child_value("CustomClubSetPublishedId");
  if (IsWalkIn(tournament)) return;
  // Replaces what the request said about apparel. Walk-in tournaments have returned already and
  // keep the request's choice.
  round.ignoresApparel = !RecordOf(tournament).child("ApplyApparelBonus").text().as_bool();
  const auto mode = holes.find(tournamentRound.child_value("CourseMode"));
  // An unknown course mode keeps the holes that were asked for.
  if (mode != holes.end()) round.holesText = mode->second;
  round.courseId = tournamentRound.child("Course").child("Code").text().as_string(round.courseId.c_str());
}

// The request names only the battle; the clash determines the course.
Fields GameOfBattle(const GameCall& call, const std::string& battleId) {
  const Contest* battle = FindBattleOf(call.world, ClubOf(call.world, *call.player).attribute("id").value());
  // Also refuses a club that is in a different battle now, for instance when the client still
  // holds an old id.
  if (!battle || battle->id != battleId) throw GameError{kBattleOver, "the player's club isn't in this battle"};
  const char* course = ClashOf(call.world, *battle)->record.first_child().attribute("course").as_string("LARK");
  // These fields replace the whole request. The battle's id isn't among them, so GameSetup reads
  // it beforehand and keeps it separately.
  return {{"CourseId", course}, {"NumOfHoles", "front_9"}, {"Mode", "1"}, {"Type", "1"}};
}

void CheckBag(const Player& player) {
  const auto clubs = player.profile.first_child().select_nodes("ClubIds/e[@IsInBag='true']");
  if (clubs.empty() || clubs.size() > kMostClubs) throw GameError{kBagRefused, "a bag holds 1 to 14 clubs"};
}

// An ended rental doesn't hold up players in a room: the clubs from before return to the bag.
void CheckRentals(const World& world, const Room* room, Player& player) {
  // A player alone is refused and can repack. In a room the bags of all its players are repaired,
  // because one player's setup can seat everybody.
  if (!room && HasEndedRentalInBag(player)) throw GameError{kRentalEnded, "a rented club has gone back"};
  if (!room) return;
  const Catalogue catalogue(world);
  for (const Actor& actor : room->actors) {
    if (!actor.player || !HasEndedRentalInBag(*actor.player)) continue;
    RemoveEndedRentals(*actor.player, catalogue);
    ReportInventoryChanged(*actor.player);
  }
}

}  // namespace

void GetCourseList(GameCall& call, pugi::xml_node response) {
  auto list = response.append_child("CourseData");
  for (const auto& id : call.courses.Names()) {
    auto course = list.append_child("e");
    Set(course, "CourseId", id);
    Set(course, "Status", "1");
    if (const auto challenge = FindChallengeOn(call.world, id)) Set(course, "TournamentId", challenge->id);
    auto tees = course.append_child("Tees"), pins = course.append_child("Pins");
    // The first hole's tees and pins stand for the whole course.
    const auto hole = call.courses.FindPlan(id).child("hole");
    const auto add = [](pugi::xml_node to, const char* id, const char* name) {
      auto entry = to.append_child("e");
      Set(entry, "Id", id);
      Set(entry, "Name", name);
    };
    for (const auto tee : hole.children("tee")) add(tees, tee.attribute("id").value(), tee.attribute("name").value());
    DescribeTees(call.courses.FindPlan(id), course.append_child("TeeNodes"));
    // Pins are listed under their id, which serves as the name too.
    for (const auto pin : hole.children("pin")) add(pins, pin.attribute("id").value(), pin.attribute("id").value());
  }
}

void GameSetup(GameCall& call, pugi::xml_node response) {
  CheckBag(*call.player);
  Fields name = ReadGameName(call.Parameter("Name"));
  const std::string battleId = Find(name, "CountryClubBattleId");
  if (!battleId.empty()) name = GameOfBattle(call, battleId);
  // The room is looked up only if the request names more than one player.
  const Room* room = std::atoi(Find(name, "MP").c_str()) > 1 ? FindRoom(call) : nullptr;
  if (const auto match = room ? FindMatch(call.world, room->gameId) : nullptr) {  // repeated request
    // The match and its rounds exist already, perhaps because another player's setup seated
    // everybody. Describing them again keeps the cards the same for all; dealing anew would give
    // this player other winds.
    return DescribeGame(call, *call.player->round, match.get(), response);
  }
  RequireDeviceSession(call, Find(name, "SwingDeviceType"));
  const bool isPractice = Find(name, "Mode") == std::to_string(kPracticeMode);
  // Later sources override earlier ones: first request, lobby and tier, then the coin pool's tee,
  // then the tournament, and last the winners' circle, which sets the wind.
  Setting setting = SettingOf(call, room && isPractice ? ConditionsOf(*room) : Fields());
  const auto pools = LoadCoinPools(call.world);
  if (const auto pool = FindCoinPool(pools, Find(name, "CV2"))) setting.tee = TeeOf(pool, call, room);
  const bool isWithoutApparel = Find(name, "AB") == "0" || (room && room->Setting("AB") == "0");
  const auto shootoutHole = FirstHoleForShootout(call);
  // Comes before the tournament check, so that CanPlayRound and HasOpenRound see the player
  // without the abandoned round.
  if (std::atoi(Find(name, "Type").c_str()) != kTraining) LeaveUntouchedRound(call);  // training keeps the open round
  const auto tournamentRound = TournamentRoundFor(call, Find(name, "TournamentId"));
  if (tournamentRound) setting = SettingOf(tournamentRound, setting);
  const std::string circleId = Find(name, "WinnersCircleId");
  const auto circle = circleId.empty() ? pugi::xml_node() : CircleFor(call, circleId);
  if (circle) setting.wind = circle.attribute("WindSpeed").value();
  const auto round = std::make_shared<Round>(Round{.gameId = RandomId(),
                                                   .courseId = Find(name, "CourseId"),
                                                   .holesText = Find(name, "NumOfHoles", "front_9"),
                                                   .teeId = setting.tee,
                                                   .tournamentId = Find(name, "TournamentId"),
                                                   .battleId = battleId,
                                                   .session = call.session,
                                                   .mode = std::atoi(Find(name, "Mode", "1").c_str()),
                                                   .type = std::atoi(Find(name, "Type", "1").c_str()),
                                                   .device = std::atoi(Find(name, "SwingDeviceType").c_str()),
                                                   .greenSpeed = GreenSpeedOf(call.world, setting.green),
                                                   .ignoresApparel = circle || isWithoutApparel,
                                                   .startedAt = UtcMilliseconds()});
  // Must come before the cards are dealt, and before the check of rentals, which depends on the
  // club set that the tournament may impose.
  if (tournamentRound) FollowTournament(call.world, tournamentRound, *round);
  // Whoever plays with lent clubs, or is training, isn't held up by an ended rental in the bag.
  const bool hasOwnClubs = !circle && round->clubSet.empty() && round->type != kTraining;
  if (hasOwnClubs) CheckRentals(call.world, room, *call.player);
  // An order of holes set for the whole server overrides both the request and the tournament.
  const std::string& holes = call.world.orderedHoles.empty() ? round->holesText : call.world.orderedHoles;
  DealCards(call, *round, setting,
            ChooseHoles(call, round->courseId, holes, std::atoi(Find(name, "Hole").c_str()), shootoutHole));
  // Set after the tournament's rules, so the circle's green speed is the one that stays.
  if (circle) round->circleId = circleId, round->greenSpeed = circle.attribute("GreenSpeed").as_double();
  PlaceOnTee(call, *round);
  BeginRound(call.world, round->tournamentId, *call.player);
  const auto match = room && room->isRunning ? SeatEverybody(call, *room, name, *round) : nullptr;
  if (match) NoteShootoutPlayers(call, *match);
  if (round->type == kTraining) {
    // Training is stored beside the open round, which therefore can be resumed afterwards.
    call.player->training = round;
  } else if (!match) {
    ReplaceRound(*call.player, round);
  }
  call.player->isOnCourse = true;
  // In a match the player's own round is described, since SeatEverybody was given `round` as the
  // model for the seats. Outside a match it is the round made here, which for training isn't in
  // `player->round`.
  const Round& begun = match ? *call.player->round : *round;
  DescribeGame(call, begun, match.get(), response);
  PaintAhead(call, begun);
  // Comes last because it adds to a response that must already describe the game.
  if (match) BeginMatch(call, match, response);
}

void SetGreenSpeed(GameCall& call, pugi::xml_node response) {
  Round& round = RoundOf(call);
  if (round.mode != kPracticeMode) throw GameError{kNotFound, "only in practice"};
  // An unknown or missing name sets 8.5, and the reply carries the number actually in use.
  round.greenSpeed = GreenSpeedOf(call.world, call.Parameter("CourseSetup_String_GreenSpeed"));
  Set(response, "GreenSpeed", round.greenSpeed);
}

}  // namespace localserver
