#include <algorithm>
#include <iterator>

#include "Xml.h"
#include "course/Noise.h"
#include "game/Answers.h"
#include "game/Party.h"
#include "game/Room.h"

namespace {

constexpr int kNoCourse = 1;
constexpr int kMostHoles = 18;

// "Type=1;CourseId=LARK;..." as a list.
Fields ReadGameName(const std::string& name) {
  std::string query = name;
  std::replace(query.begin(), query.end(), ';', '&');
  return SplitQuery(query);
}

std::vector<int> ChooseHoles(GameCall& call, const std::string& course, const std::string& text, int single) {
  std::vector<int> holes;
  const auto plan = call.courses.FindPlan(course);
  if (!plan) throw GameError{kNoCourse, "no course " + course};
  for (const auto hole : plan.children("hole")) holes.push_back(hole.attribute("number").as_int());
  const auto keep = [&](int from, int to) {
    std::vector<int> kept;
    std::copy_if(holes.begin(), holes.end(), std::back_inserter(kept), [&](int n) { return n >= from && n <= to; });
    if (!kept.empty()) holes = kept;
  };
  if (text == "front_9") keep(1, 9);
  if (text == "back_9") keep(10, kMostHoles);
  if (text.starts_with("hole_")) keep(single, single);
  if (text.starts_with("random_")) {
    const auto count = static_cast<std::size_t>(std::clamp(std::atoi(text.c_str() + 7), 1, 9));
    const int first = static_cast<int>(UtcMilliseconds() % static_cast<std::int64_t>(holes.size()));
    std::rotate(holes.begin(), holes.begin() + first, holes.end());
    holes.resize(std::min(holes.size(), count));
  }
  return holes;
}

void AddTeeNode(pugi::xml_node list, const pugi::xml_node& tee) {
  auto node = list.append_child("tee");
  for (const char* name : {"id", "name", "color"}) Set(node, name, tee.attribute(name).value());
  Set(node, "practice", "True");
}

void DescribeEquipment(const Player& player, pugi::xml_node clubs, pugi::xml_node balls) {
  const auto profile = player.profile.first_child();
  std::string ids;
  for (const auto club : profile.child("ClubIds").children("e")) {
    if (!club.attribute("IsInBag").as_bool()) continue;
    ids += (ids.empty() ? "" : ";") + std::string(club.attribute("ClubId").value());
  }
  auto set = clubs.append_child("e");
  Set(set, "UserId", player.userId);
  Set(set, "ClubIds", ids);
  for (const auto owned : profile.child("BallIds").children("e")) {
    if (!owned.attribute("IsEquipped").as_bool()) continue;
    auto ball = balls.append_copy(owned);
    Set(ball, "UserId", player.userId);
    Set(ball, "StarterBallId", owned.attribute("BallId").value());
  }
}

void DescribeGame(GameCall& call, const Round& round, pugi::xml_node response) {
  const std::string folder = "courses/" + round.courseId + "/";
  const auto plan = call.courses.FindPlan(round.courseId);
  Set(response, "GameId", round.gameId);
  Set(response, "GreenSpeed", round.greenSpeed);
  const auto players = PlayersOf(call.world, round);
  Set(response, "InitialNumPlayers", static_cast<int>(players.size()));
  Set(response, "GameType", round.type);
  Set(response, "UseRealisticTerrain", "0");

  auto course = response.append_child("CourseData");
  Set(course, "CourseId", round.courseId);
  Set(course, "CourseDefUrl", folder + "course.xml");
  Set(course, "HasFront9", round.cards.front().number < 10);
  Set(course, "HasBack9", round.cards.back().number >= 10);
  auto codes = course.append_child("TeeCodes");
  auto holes = response.append_child("HoleData");
  for (std::size_t i = 0; i < round.cards.size(); ++i) {
    const HoleCard& card = round.cards[i];
    for (const Player* player : players) {
      auto code = codes.append_child("e");
      Set(code, "UserId", player->userId);
      Set(code, "HoleNumber", static_cast<int>(i) + 1);
      Set(code, "TeeCode", round.teeId);
    }
    auto hole = holes.append_child("e");
    Set(hole, "Id", round.courseId + "-" + std::to_string(card.number));
    Set(hole, "CourseId", round.courseId);
    Set(hole, "HoleNumber", card.number);
    Set(hole, "HoleXmlPath", folder + "hole" + std::to_string(card.number) + "/hole.xml");
    Set(hole, "PinId", card.pinId);
    Set(hole, "TeeId", round.teeId);
    Set(hole, "WindSpeed", card.windSpeed);
    Set(hole, "WindDirection", card.windHeading);
  }
  auto definition = response.append_child("Course").append_child("course");
  for (const auto attribute : plan.attributes()) Set(definition, attribute.name(), attribute.value());
  auto tees = response.append_child("TeeNodes");
  for (const auto tee : plan.child("hole").children("tee")) AddTeeNode(tees, tee);
  auto clubs = response.append_child("ClubIds"), balls = response.append_child("BallIds");
  for (const Player* player : players) DescribeEquipment(*player, clubs, balls);
}

// Everybody in the room plays a round of their own under the room's number.
void DealOut(const Room& room, const Round& round) {
  for (const Actor& actor : room.actors) {
    if (!actor.player || actor.state != ActorState::Active) continue;
    const auto own = std::make_shared<Round>(round);
    own->gameId = room.gameId;
    own->actor = actor.number;
    actor.player->round = own;
  }
}

}  // namespace

void GetCourseList(GameCall& call, pugi::xml_node response) {
  auto list = response.append_child("CourseData");
  for (const auto& id : call.courses.Names()) {
    auto course = list.append_child("e");
    Set(course, "CourseId", id);
    Set(course, "Status", "1");
    auto tees = course.append_child("Tees"), pins = course.append_child("Pins"),
         nodes = course.append_child("TeeNodes");
    const auto hole = call.courses.FindPlan(id).child("hole");
    const auto add = [](pugi::xml_node to, const char* id, const char* name) {
      auto entry = to.append_child("e");
      Set(entry, "Id", id);
      Set(entry, "Name", name);
    };
    for (const auto tee : hole.children("tee")) {
      add(tees, tee.attribute("id").value(), tee.attribute("name").value());
      AddTeeNode(nodes, tee);
    }
    for (const auto pin : hole.children("pin")) add(pins, pin.attribute("id").value(), pin.attribute("id").value());
  }
}

void GameSetup(GameCall& call, pugi::xml_node response) {
  const Fields name = ReadGameName(call.Parameter("Name"));
  auto round = std::make_shared<Round>();
  round->gameId = RandomId();
  round->courseId = Find(name, "CourseId");
  round->holesText = Find(name, "NumOfHoles", "front_9");
  round->tournamentId = Find(name, "TournamentId");
  round->mode = std::atoi(Find(name, "Mode", "1").c_str());
  round->type = std::atoi(Find(name, "Type", "1").c_str());
  round->teeId = Find(call.parameters, "CourseSetup_String_Tee");
  if (round->teeId.empty()) round->teeId = "Tee_1";
  round->startedAt = UtcMilliseconds();
  const std::string pin = Find(call.parameters, "CourseSetup_String_PinConfig", "Easy");
  for (const int number : ChooseHoles(call, round->courseId, round->holesText, std::atoi(Find(name, "Hole").c_str()))) {
    round->cards.push_back({.number = number,
                            .pinId = pin,
                            .windSpeed = std::round(2 + 9 * Hash(number, 1, 4)),
                            .windHeading = std::round(360 * Hash(number, 2, 4))});
  }
  PlaceOnTee(call, *round);
  const Room* room = std::atoi(Find(name, "MP").c_str()) > 1 ? FindRoom(call) : nullptr;
  const bool isShared = room && room->isRunning;
  if (isShared) {
    DealOut(*room, *round);
  } else {
    call.player->round = round;
  }
  DescribeGame(call, *call.player->round, response);
  if (isShared) StartTogether(call, PlayersOf(call.world, *call.player->round), response);
}

void GetSavedGame(GameCall& call, pugi::xml_node response) {
  const Round& round = RoundOf(call);
  if (!round.IsOpen()) throw GameError{kNoSavedGame, "no game is open"};
  auto game = response.append_child("Game");
  Set(game, "Id", round.gameId);
  Set(game, "CourseId", round.courseId);
  Set(game, "Datetime", round.startedAt);
  Set(game, "GameMode", round.mode);
  Set(game, "GameType", round.type);
  Set(game, "Type", round.type);
  Set(game, "HoleNumber", static_cast<int>(round.current) + (round.holesText == "back_9" ? 10 : 1));
  Set(game, "InitialNumPlayers", 1);
  Set(game, "NumOfHoles", round.holesText);
  Set(game, "Score", round.TotalStrokes());
}

void DeleteSavedGame(GameCall& call, pugi::xml_node) {
  if (call.player->round) LeaveGame(call, *call.player);
}

void ResumeGame(GameCall& call, pugi::xml_node response) {
  const Round& round = RoundOf(call);
  DescribeGame(call, round, response);
  auto state = response.append_child("GameData").append_child("e");
  Set(state, "UserId", call.player->userId);
  Set(state, "Username", call.player->username);
  Set(state, "FinalPosition", ToText(round.lie.ball));
  Set(state, "SurfaceId", SurfaceId(round.lie.surface));
  Set(state, "TotalScore", round.TotalStrokes());
  Set(state, "Type", round.type);
  auto holes = state.append_child("Holes");
  for (const auto& card : round.cards) {
    auto hole = holes.append_child("e");
    Set(hole, "Score", card.strokes);
    Set(hole, "IsComplete", card.isComplete);
    Set(hole, "GIR", card.hitGreenInTime);
    Set(hole, "Fairway", card.hitFairway);
    Set(hole, "Putts", card.putts);
    Set(hole, "Penalty", card.penalties);
  }
}
