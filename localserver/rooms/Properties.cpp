#include "common/Codes.h"
#include "common/Rules.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "rooms/Stakes.h"
#include "rooms/Tidings.h"

namespace localserver {

namespace {

constexpr int kLeastPlayers = 2;
constexpr std::size_t kPastGames = 100;

void AnnounceChange(const Room& room, const Actor& actor, int revision, const Fields& changes, bool isDifference) {
  constexpr int kInGame = 2;  // the kind of channel
  auto event = MakeEvent(kChanged, actor.number);
  auto change = event.first_child();
  Set(change, "CType", kInGame);
  Set(change, "IsDiff", isDifference ? 1 : 0);
  Set(change, "Rev", revision);
  Set(change, "UserID", actor.player->userId);
  SetAll(change.append_child("Data"), changes);
  TellOthers(room, actor, event);
}

}  // namespace

void Start(GameCall& call, pugi::xml_node response) {
  const auto [room, actor] = PlaceOf(call);
  const int players = static_cast<int>(room.ActivePlayers().size());
  const bool canStart = players >= kLeastPlayers && players + 1 >= room.leastActors && room.Host() == &actor;
  if (room.isRunning || !canStart) throw GameError{kCannotStart, "not now"};
  room.isRunning = true;
  for (Player* player : room.ActivePlayers()) player->searchedSince = 0;
  call.world.pastGames.push_front({room.gameId, room.name, room.pool, room.ActivePlayers()});
  if (call.world.pastGames.size() > kPastGames) call.world.pastGames.pop_back();
  Merge(room.properties, TakeList(call, "Data_String_"));
  auto event = MakeEvent(kStart, actor.number);
  SetAll(event.first_child().append_child("Data"), room.properties);
  TellOthers(room, actor, event);
  GetEvents(call, response);
}

// Clients that enter a lobby first get or set properties, so the server then sends them the game's id.
void GetProperty(GameCall& call, pugi::xml_node response) {
  const auto [room, actor] = PlaceOf(call);
  SetAll(response.append_child("Properties"), Has(call.parameters, "ActorNr") ? actor.properties : room.properties);
  if (!actor.isWelcome) Welcome(room, actor);
  GetEvents(call, response);
}

void SetProperty(GameCall& call, pugi::xml_node response) {
  const auto [room, actor] = PlaceOf(call);
  const bool isOwn = Has(call.parameters, "ActorNr");
  Fields& properties = isOwn ? actor.properties : room.properties;
  const Fields changes = TakeList(call, "Properties_String_");
  if (!Number(call, "IsDiff")) properties.clear();
  Merge(properties, changes);
  if (isOwn) ++actor.revision;
  Set(response, "Revision", actor.revision);
  if (Number(call, "RaiseEvent"))
    AnnounceChange(room, actor, isOwn ? actor.revision : 0, changes, Number(call, "IsDiff"));
  if (!actor.isWelcome) Welcome(room, actor);
  if (isOwn && Has(changes, kReadyToPay)) OfferStakes(room, actor);
  GetEvents(call, response);
}

// Shows the other players that this player is choosing equipment.
void SetEquipping(GameCall& call, pugi::xml_node) {
  const auto [room, actor] = PlaceOf(call);
  const Fields changes = {{"Equipping", call.Parameter("Equipping")}};
  Merge(actor.properties, changes);
  AnnounceChange(room, actor, ++actor.revision, changes, true);
}

// Pending events aren't part of this reply, because the client doesn't repeat the request if the reply is lost.
void RaiseChannelEvent(GameCall& call, pugi::xml_node) {
  // Clients may only send shot setups; all other events come from the server.
  if (Number(call, "Code") != kShotSetup) throw Violation("Code " + call.Parameter("Code"));
  const auto [room, actor] = PlaceOf(call);
  auto event = MakeEvent(kShotSetup, actor.number);
  SetAll(event.first_child(), TakeList(call, "Data_String_"));
  TellOthers(room, actor, event);
}

}  // namespace localserver
