#include <algorithm>

#include "common/Definitions.h"
#include "game/Answers.h"
#include "rooms/Bots.h"
#include "rooms/Seats.h"

namespace localserver {

namespace {

constexpr int kStake = 20, kSkinValue = 10;  // credits

// "VeryFast" becomes "Very Fast".
std::string Spaced(const std::string& name) {
  std::string text;
  for (const char c : name) {
    if (c >= 'A' && c <= 'Z' && !text.empty()) text += ' ';
    text += c;
  }
  return text;
}

// The course conditions of a ranked game for the host's tier, in the wording that clients exchange.
Fields RankedConditions(const World& world, Courses& courses, const Player& host, const std::string& course) {
  const auto& difficulties = Definitions(world.data / "media/CourseDifficulties.xml");
  const auto tier = difficulties.first_child().child("RankedTierDefaults").find_child_by_attribute("Id", host.Tier());
  const std::string tee = tier.attribute("Tee").value(), wind = tier.attribute("Wind").value();
  const auto marker = courses.FindPlan(course).child("hole").find_child_by_attribute("tee", "id", tee.c_str());
  return {{"wind", wind == "Default" ? "Moderate"
                   : wind == "Fast"  ? "High"
                                     : wind},
          {"green", Spaced(tier.attribute("GreenSpeed").value())},
          {"tee", std::string(marker.attribute("name").value()) + " (" + tee + ")"},
          {"pin", tier.attribute("Pin").value()},
          {"lie", "0"}};
}

std::string GameNameOf(const Room& room) {
  std::string holes = room.Setting("NumOfHoles");
  if (holes == "ANY" || holes == "any_9") holes = "front_9";
  std::string name = "Type=" + room.Setting("Type") + ";CourseId=" + room.Setting("CourseId") + ";NumOfHoles=" + holes +
                     ";Mode=" + room.Setting("Mode") + ";MP=" + room.Setting("MP") +
                     ";SwingDeviceType=0;ShotTimeout=" + room.Setting("ShotTimeout");
  for (const char* key : {"STC", "CV2"}) {
    if (const std::string value = room.Setting(key); !value.empty()) name += std::string(";") + key + "=" + value;
  }
  return name + ";Hole=0";
}

bool IsReady(const Actor& actor) {
  return actor.state == ActorState::Active && (actor.Equipping() == "done" || actor.Equipping() == "readyToPlay");
}

// Proposes the stake to each guest and removes guests who decline.
bool HasSettledStakes(World& world, Courses& courses, const Room& room, const Actor& self) {
  if (room.Setting("challenge") != "1") return false;
  for (const Actor& guest : room.actors) {
    if (!guest.player || guest.number == self.number || guest.agrees.value_or(false)) continue;
    if (guest.agrees) {
      ActAs(world, courses, self, KickPlayer, {{"ActorNr", std::to_string(guest.number)}, {"Status", "4"}});
    } else if (room.Type() == kMatchPlay && !room.proposal) {
      ActAs(world, courses, self, Propose, {{"Credits", std::to_string(kStake)}, {"GameId", room.gameId}});
    }
    return true;
  }
  return false;
}

}  // namespace

Room* OpenBotRoom(GameCall& call, const std::string& search) {
  if (search.find(";challenge=1") == search.npos) return nullptr;
  const auto free = PartnersFor(call.world, *call.player, "");
  if (free.empty()) return nullptr;

  // The name in the search request describes the wanted game.
  const std::string name = call.Parameter("Name");
  const auto scheme = name.find("://");
  Room& room = AddRoom(call.world, scheme == name.npos ? name : name.substr(scheme + 3), RandomId());
  room.pool = Number(call, "Pool");
  room.leastActors = kOwnActor + 1;
  room.mostActors = std::max(Number(call, "MaxAS"), 0);
  room.moderator = AddActor(room, *free.front(), ActorState::Active).number;
  room.properties = RankedConditions(call.world, call.courses, *free.front(), room.Setting("CourseId"));
  if (room.Type() == kSkins) {
    ActAs(call.world, call.courses, *room.Host(), SetSkinValuePerHole,
          {{"Credits", std::to_string(kSkinValue)}, {"GameId", room.gameId}});
  }
  return &room;
}

void ActAsHost(World& world, Courses& courses, Room& room, const Actor& self) {
  if (HasSettledStakes(world, courses, room, self)) return;
  if (!IsReady(self)) return SetOwn(world, courses, self, "Equipping", "done");
  const int players = static_cast<int>(room.ActivePlayers().size());
  const auto isReady = [](const Actor& actor) { return !actor.player || IsReady(actor); };
  if (players < (room.Type() == kAlternateShot ? 4 : 2) || !std::ranges::all_of(room.actors, isReady)) return;
  if (room.Type() == kAlternateShot) {
    const int gold = std::atoi(Find(room.properties, "captainGold", "-1").c_str());
    const int partner = std::atoi(Find(room.properties, "partnerGreen", "-1").c_str());
    if (!room.FindActor(partner)) return SetTeams(world, courses, self, {self.number, room.actors[2].number, -1, -1});
    if (!room.FindActor(gold)) return;  // the other team chooses its captain
  }
  if (!room.isRunning) {
    ActAs(world, courses, self, Start, {{"Data_String_GameKey", self.session}});
    return;
  }
  if (self.Equipping() != "readyToPlay") return SetOwn(world, courses, self, "Equipping", "readyToPlay");
  const auto isWaiting = [](const Actor& actor) { return !actor.player || actor.Equipping() == "readyToPlay"; };
  if (!std::ranges::all_of(room.actors, isWaiting)) return;
  Fields setup = {{"Name", GameNameOf(room)}, {"GameId", room.gameId}};
  if (const Actor* partner = room.FindActor(std::atoi(Find(room.properties, "partnerGreen").c_str()))) {
    const Actor* gold = room.FindActor(std::atoi(Find(room.properties, "captainGold").c_str()));
    setup.emplace_back("PartnerUserId", partner->player->userId);
    setup.emplace_back("GoldTeamTeeOffUserId", gold ? gold->player->userId : "");
  }
  const int number = self.number;
  if (ActAs(world, courses, self, GameSetup, setup)) return;
  if (const Actor* host = room.FindActor(number))
    ActAs(world, courses, *host, Quit, {});  // somebody can't pay any longer
}

}  // namespace localserver
