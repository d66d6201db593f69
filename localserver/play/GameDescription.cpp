/*
 * Turns a round, and the match around it if there is one, into the XML from which a client starts
 * or resumes play. DescribeGame is the main path: it writes the round's settings, adds tournament,
 * decoration and club details where they apply, then goes through the dealt cards and the players.
 * The round must already have its cards, because the first one decides which course supplies tees
 * and markers. Entries from a player's profile are copied into the response and changed there, so
 * the profile keeps its own values.
 */
#include "play/GameDescription.h"

#include <algorithm>
#include <filesystem>
#include <iterator>

#include "common/Definitions.h"
#include "common/Text.h"
#include "common/Xml.h"
#include "course/Plan.h"
#include "match/Beginning.h"
#include "play/Wager.h"
#include "world/ClubGrowth.h"
#include "world/ClubRecords.h"
#include "world/TournamentRecords.h"
#include "world/TurfWars.h"

namespace localserver {

// Joins the ids with ";" and puts no separator in front of the first, so two clubs give "a;b" and
// an empty bag gives an empty string.
static std::string ClubsInBag(const Player& player) {
  std::string ids;
  for (const auto club : player.profile.first_child().child("ClubIds").children("e")) {
    if (!club.attribute("IsInBag").as_bool()) continue;
    ids += (ids.empty() ? "" : ";") + std::string(club.attribute("ClubId").value());
  }
  return ids;
}

// The clubs of a set that all players share.
static std::string ClubsOfSet(const World& world, const std::string& id) {
  // An empty or unknown id gives an empty string, since pugixml's null nodes yield empty values.
  // DescribeGame takes that as the sign to list each player's own bag.
  if (id.empty()) return {};
  const auto& shop = Definitions(world.data / "server/shop.xml");
  const auto set = shop.first_child().child("customSets").find_child_by_attribute("id", id.c_str());
  return set.attribute("bag").value();
}

// In the winners' circle everybody plays with the same clubs and balls.
static constexpr const char *kClubsOfCircle = "breeze", *kBallOfCircle = "JEX_BALL_STARLING";
// Sends the lent clubs and ball as definitions of their own. DescribeEquipment still lists the
// same club ids under each player afterwards.
static void DescribeLentEquipment(const std::string& clubIds, pugi::xml_node response) {
  auto clubs = response.append_child("Clubs").append_child("clubs");
  for (const std::string& id : Split(clubIds, ';')) Set(clubs.append_child("clubDef"), "id", id);
  Set(response.append_child("Balls").append_child("balls").append_child("ballSet"), "id", kBallOfCircle);
}

// Runs once for each player on the same response. The lists are reused through ChildOrNew, so the
// entries of all players end up side by side, and the user id on each entry tells them apart.
static void DescribeEquipment(const Player& player, const std::string& ids, pugi::xml_node response) {
  const auto profile = player.profile.first_child();
  auto set = ChildOrNew(response, "ClubIds").append_child("e");
  Set(set, "UserId", player.userId);
  Set(set, "ClubIds", ids);
  for (const auto owned : profile.child("BallIds").children("e")) {
    if (!owned.attribute("IsEquipped").as_bool()) continue;
    // The copy is made first and marked afterwards, so the owner's id and the extra attributes
    // don't get into the stored profile.
    auto ball = ChildOrNew(response, "BallIds").append_copy(owned);
    Set(ball, "UserId", player.userId);
    Set(ball, "StarterBallId", owned.attribute("BallId").value());
  }
  for (const auto owned : profile.child("PowerUps")) {
    auto powerUp = ChildOrNew(response, "PowerUps").append_copy(owned);
    Set(powerUp, "userId", player.userId);
    Set(powerUp, "serverTimestamp", UtcMilliseconds());
  }
}

void DescribeSavedRound(const Round& round, pugi::xml_node game) {
  Set(game, "Id", round.gameId);
  Set(game, "CourseId", round.courseId);
  Set(game, "Datetime", round.startedAt);
  Set(game, "GameMode", round.mode);
  Set(game, "GameType", round.type);
  Set(game, "Type", round.type);
  // Counts from the first hole of the chosen nine: when `current` is 3, the result is hole 4, or
  // hole 13 on the back nine.
  Set(game, "HoleNumber", static_cast<int>(round.current) + (round.holesText == "back_9" ? 10 : 1));
  Set(game, "NumOfHoles", round.holesText);
  Set(game, "Score", round.TotalStrokes());
  Set(game, "UseRealisticTerrain", round.hasRealisticTerrain);
  Set(game, "SwingDeviceType", round.device);
}

// Lists the easiest tee first: games in which players choose their tee start with the first one.
void DescribeTees(const pugi::xml_node& coursePlan, pugi::xml_node teeNodes) {
  // The order number rises while nodes are put in front, so the two run in opposite directions:
  // tees A, B, C of the plan become C (3), B (2), A (1). The tees come from the plan's first hole
  // and stand for the whole course. A null plan adds nothing.
  int order = 0;  // 1: the hardest
  for (const auto tee : coursePlan.child("hole").children("tee")) {
    auto node = teeNodes.prepend_child("tee");
    for (const char* name : {"id", "name"}) Set(node, name, tee.attribute(name).value());
    Set(node, "color", TeeColorCode(tee.attribute("color").value()));
    Set(node, "difficulty", tee.attribute("id").value());
    Set(node, "order", ++order);
    Set(node, "practice", "True");
  }
}

void DescribeTournament(const World& world, const Round& round, pugi::xml_node node) {
  const auto tournament = FindTournament(world, round.tournamentId);
  if (!tournament) return;
  const auto record = RecordOf(*tournament);
  // The folder of a "Tournament.xml" with sponsors. Most tournaments have none and use the course's.
  const std::string folder = record.child_value("FileLocation");
  const bool hasSponsors = std::filesystem::is_regular_file(world.data / "media" / folder / "Tournament.xml");
  Set(node, "TournamentId", round.tournamentId);
  // The path falls back to the course of the first card and not to the round's course, which may
  // be one that a club put together from holes of other courses.
  Set(node, "TournamentPath", hasSponsors ? folder : "courses/" + round.CourseOf(round.cards.front()) + "/");
  Set(node, "PlayType", PlayTypeOf(CurrentRoundOf(*tournament)));
  // A record without a version counts as version 1.
  Set(node, "TournamentLeaderboardVersion", record.child("LeaderBoardVersion").text().as_int(1));
}

// The flag and tee markers that a club has chosen for its tournament. Club courses have no default markers, so those of
// the first hole's course are sent.
static void DescribeDecoration(GameCall& call, const Round& round, pugi::xml_node response) {
  const auto tournament = FindTournament(call.world, round.tournamentId);
  if (!tournament) return;
  const auto record = RecordOf(*tournament);
  // An attribute is left out when the record lacks its element, so the client can tell "not
  // chosen" from a chosen value.
  for (const auto& [attribute, child] : {std::pair("FlagImage", "flagImage"), {"TeeMarkers", "teeMarker"}}) {
    if (record.child(child)) Set(response, attribute, record.child_value(child));
  }
  const std::string& course = round.CourseOf(round.cards.front());
  // The courses differ when the first hole was borrowed from another course. A marker chosen by
  // the club takes precedence, because this branch needs the record to have none.
  if (!record.child("teeMarker") && course != round.courseId) {
    Set(response, "TeeMarkers", call.courses.FindPlan(course).attribute("teeMarkerId").value());
  }
}

// Tie-break holes bring their tee along, because clients don't know it yet.
static void DescribeTieBreak(GameCall& call, const Round& round, const HoleCard& card, pugi::xml_node hole) {
  constexpr int kFeetInYard = 3;
  Set(hole, "IsTieBreakHole", true);
  auto info = hole.append_child("TieBreakInfo");
  const auto place = call.courses.FindHole(round.CourseOf(card), card.number);
  // A hole that lacks the round's tee is measured from its first tee, though TeeId still names the
  // round's.
  const auto tee = std::ranges::find(place->tees, round.teeId, &Tee::id);
  const Vec2 from = (tee == place->tees.end() ? place->tees.front() : *tee).position;
  Set(info, "TeeId", round.teeId);
  // Positions are in feet, and the cast drops the fraction: 500 feet are sent as 166 yards.
  Set(info, "TeeDistance", static_cast<int>(Length(from - PinOf(*place, card.pinId)) / kFeetInYard));
  // DescribeTees can only write a full list, so it fills a scratch document, from which the one
  // matching tee is copied and renamed. If the plan doesn't have the tee, no TeeNode is sent.
  pugi::xml_document nodes;
  DescribeTees(call.courses.FindPlan(round.CourseOf(card)), nodes.append_child("tees"));
  const auto node = nodes.first_child().find_child_by_attribute("id", round.teeId.c_str());
  if (node) info.append_copy(node).set_name("TeeNode");
}

void DescribeHole(GameCall& call, const Round& round, const HoleCard& card, pugi::xml_node hole) {
  const std::string& course = round.CourseOf(card);
  Set(hole, "Id", course + "-" + std::to_string(card.number));
  Set(hole, "CourseId", course);
  // The name is sent just for holes borrowed from another course.
  if (course != round.courseId) Set(hole, "CourseName", call.courses.FindPlan(course).attribute("courseName").value());
  Set(hole, "HoleNumber", card.number);
  Set(hole, "HoleXmlPath", "courses/" + course + "/hole" + std::to_string(card.number) + "/hole.xml");
  Set(hole, "PinId", card.pinId);
  Set(hole, "TeeId", round.teeId);
  Set(hole, "WindSpeed", card.windSpeed);
  // One step for every 8 miles per hour, rounded: 12 gives 1.5 and so 2, while 4 gives 0.5 and so
  // 1.
  Set(hole, "WindSpeedJit", std::max(1.0, std::round(card.windSpeed / 8)));  // at least 1, even in calm air
  Set(hole, "WindDirection", card.windHeading);
  Set(hole, "WindDirectionJit", card.windSpeed > 0 ? 6 : 0);
  if (card.isExtra) Set(hole, "IsExtraHole", true);
  if (card.isTieBreak) DescribeTieBreak(call, round, card, hole);
}

// Without a match the caller is the sole player described. With one, the players follow the order
// of the seats, but club details, passes and the ball effect still concern the caller alone.
void DescribeGame(GameCall& call, const Round& round, const Match* match, pugi::xml_node response) {
  const std::string folder = "courses/" + round.courseId + "/";
  const auto plan = call.courses.FindPlan(round.courseId);  // null for a course that a club has put together
  Set(response, "GameId", round.gameId);
  Set(response, "GreenSpeed", round.greenSpeed);
  std::vector<const Player*> players;
  if (!match) players = {call.player};
  if (match) std::ranges::transform(match->seats, std::back_inserter(players), &Seat::player);
  Set(response, "InitialNumPlayers", static_cast<int>(players.size()));
  Set(response, "GameType", round.type);
  Set(response, "SwingDeviceType", round.device);
  Set(response, "UseRealisticTerrain", round.hasRealisticTerrain ? "1" : "0");
  DescribeTournament(call.world, round, response);
  DescribeDecoration(call, round, response);
  if (round.shotClock > 0) Set(response, "ShotClockSeconds", round.shotClock);
  if (!round.clubSet.empty()) Set(response, "CustomClubSetPublishedId", round.clubSet);
  if (round.circleId.empty()) OfferWagers(round, response);
  // A player without a club gets none of these attributes. Lacking permission to use super passes
  // looks the same to the client as having none: both send 0.
  if (const auto club = ClubOf(call.world, *call.player)) {
    // Clients that return to a battle offer super passes to players who have some.
    const int superPasses = IsAllowed(club, *call.player, "superPass") ? SuperPassesOf(call.world, club) : 0;
    Set(response, "SuperPassCount", superPasses);
    if (!round.battleId.empty()) {
      Set(response, "IsBattle", 1);
      Set(response, "IsSuperPassAvailable", superPasses > 0 ? 1 : 0);
      Set(response, "PassCount", call.player->profile.first_child().attribute("PassCount").as_int());
    }
    if (match && match->IsCoinGame()) {
      DescribeTurfWar(call.world, club, response.append_child("TurfWarState").append_child("e"));
    }
  }

  auto course = response.append_child("CourseData");
  Set(course, "CourseId", round.courseId);
  Set(course, "CourseDefUrl", folder + "course.xml");
  // On a course with a plan the cards' own numbers decide, so cards 10 to 18 mean no front nine.
  // Cards of a club's course carry the numbers of their original courses, which say nothing about
  // the nine, so the requested text is used instead.
  Set(course, "HasFront9", plan ? round.cards.front().number < 10 : round.holesText != "back_9");
  Set(course, "HasBack9", plan ? round.cards.back().number >= 10 : round.holesText != "front_9");
  auto codes = course.append_child("TeeCodes");
  auto holes = response.append_child("HoleData");
  for (std::size_t i = 0; i < round.cards.size(); ++i) {
    const HoleCard& card = round.cards[i];
    for (const Player* player : players) {
      auto code = codes.append_child("e");
      Set(code, "UserId", player->userId);
      // This is the place in the round and not the number on the course: hole 10, played first,
      // has 1 here, while DescribeHole sends 10.
      Set(code, "HoleNumber", static_cast<int>(i) + 1);
      Set(code, "TeeCode", round.teeId);
    }
    DescribeHole(call, round, card, holes.append_child("e"));
  }
  if (plan) {
    auto definition = response.append_child("Course").append_child("course");
    // Attributes alone are copied. The plan's holes stay out, since HoleData has already described
    // those in play.
    for (const auto attribute : plan.attributes()) Set(definition, attribute.name(), attribute.value());
  }
  DescribeTees(call.courses.FindPlan(round.CourseOf(round.cards.front())), response.append_child("TeeNodes"));
  if (match) DescribeTeams(*match, response);
  // The winners' circle takes precedence over a club set of the round. With neither, the result is
  // empty and players use their own bags.
  const std::string sharedClubs = ClubsOfSet(call.world, round.circleId.empty() ? round.clubSet : kClubsOfCircle);
  if (!round.circleId.empty()) DescribeLentEquipment(sharedClubs, response);
  for (const Player* player : players) {
    DescribeEquipment(*player, sharedClubs.empty() ? ClubsInBag(*player) : sharedClubs, response);
  }
  // Only the ball effect that the player has equipped is sent.
  const auto owned = call.Kept("GetBallEffects").child("BallEffects");
  auto effects = response.append_child("BallEffects");
  // The comparison is with the exact text "true", and the search stops at the first match, so at
  // most one effect is sent.
  if (const auto equipped = owned.find_child_by_attribute("IsEquipped", "true")) {
    Set(effects.append_copy(equipped), "UserId", call.player->userId);
  }
}

}  // namespace localserver
