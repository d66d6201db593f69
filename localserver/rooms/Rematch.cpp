#include <algorithm>

#include "common/Definitions.h"
#include "common/Text.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "rooms/Seats.h"

namespace localserver {

namespace {

constexpr const char* kServer = "ZaraRU";

Fields ReadName(const std::string& name) {
  Fields settings;
  for (const std::string& piece : Split(name, ';')) {
    const auto sign = std::min(piece.find('='), piece.size());
    settings.emplace_back(piece.substr(0, sign), sign < piece.size() ? piece.substr(sign + 1) : "");
  }
  return settings;
}

// Another course with the same holes, if there is one.
std::string ChooseCourse(const World& world, const std::string& before, std::string holes) {
  std::erase(holes, '_');  // "front_9" is "front9" in the list of courses
  const auto& list = Definitions(world.data / "tablet/SelectCourseData.xml");
  std::vector<std::string> others;
  for (const auto course : list.first_child()) {
    const auto strokePlay = course.child("stroke");
    const std::string id = strokePlay.attribute("id").value();
    if (strokePlay.child(holes.c_str()) && id != before) others.push_back(id);
  }
  return others.empty() ? before : others[static_cast<std::size_t>(UtcMilliseconds()) % others.size()];
}

std::string NameAfter(GameCall& call, const PastGame& game) {
  Fields settings = ReadName(game.name);
  Merge(settings, {{"challenge", "0"}});  // Nobody pays again without having asked for it.
  Merge(settings, ReadName(call.Parameter("Name")));
  Merge(settings, {{"IsRematch", "1"}});
  const std::string holes = Find(settings, "NumOfHoles");
  if (Number(call, "RandomOption"))
    Merge(settings, {{"CourseId", ChooseCourse(call.world, Find(settings, "CourseId"), holes)}});
  std::string name;
  for (const auto& [key, value] : settings) name += (name.empty() ? "" : ";") + key + "=" + value;
  return name;
}

}  // namespace

// The first player who asks opens a room like the old one, and the server invites everybody who played. The client
// ignores events in this reply, so they wait for its next poll.
void Rematch(GameCall& call, pugi::xml_node response) {
  const std::string id = call.Parameter("GameId");
  const auto game = std::ranges::find(call.world.pastGames, id, &PastGame::id);
  if (game == call.world.pastGames.end() || !std::ranges::count(game->players, call.player)) {
    throw GameError{kNotFound, "the player was in no such game"};
  }
  const auto open = std::ranges::find(call.world.rooms, id, [](const auto& room) { return room->rematchOf; });
  Set(response, "IsHost", open == call.world.rooms.end() ? 1 : 0);
  if (open != call.world.rooms.end()) return;

  Room& room = AddRoom(call.world, NameAfter(call, *game), RandomId());
  room.rematchOf = id;
  room.pool = game->pool;
  room.mostActors = static_cast<int>(game->players.size()) + 1;
  room.leastActors = 1 + (room.Type() == kAlternateShot ? 4 : 2);  // The others can start if a player declines.
  const std::vector<Player*> players = game->players;
  for (Player* player : players) {
    // The others' invitations name the player who asks. The data is URL-encoded JSON.
    const std::string asker = player == call.player ? kServer : call.player->userId;
    InviteTo(room, *player, {.number = kOwnActor, .player = call.player},
             "%7B%22gm%22:2,%22uid%22:%22" + asker + "%22,%22rematch_gid%22:%22" + id + "%22%7D");
  }
}

}  // namespace localserver
