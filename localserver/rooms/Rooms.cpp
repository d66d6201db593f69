/*
 * Answers the calls with which clients open, find, join, change and leave rooms. A handler usually
 * finds the caller's place through PlaceOf, changes the room, queues events for the other active
 * players with TellOthers, and calls GetEvents last, after its own changes are made. Rooms are
 * shared through the world's list, while actors are stored by value inside their room, so
 * references to actors become invalid when that list grows or shrinks. Invited players are already
 * actors, but Inactive ones, until Activate is called with the key from their invitation.
 */
#include <algorithm>
#include <regex>

#include "common/Xml.h"
#include "game/Answers.h"
#include "play/Party.h"
#include "rooms/Room.h"

namespace {

enum RoomsEvent { kActivate = 0, kQuit = 2, kStart = 4, kJoin = 5, kKicked = 10, kChanged = 12, kInvited = 51 };
constexpr int kWithdrawn = 58, kWelcome = 115;

constexpr int kCannotStart = 112, kNotInGame = 113, kNoMatch = 114, kNoPlace = 133;
constexpr int kInGame = 2;  // the kind of channel on which properties change

// A missing or non-numeric parameter counts as 0, which is why the callers can use the result as a
// flag.
int Number(const GameCall& call, std::string_view name) { return std::atoi(call.Parameter(name).c_str()); }

// "jex://Type=1;..." and "regex://Type=1;..." as the text behind the scheme.
std::string WithoutScheme(const std::string& text) {
  const auto at = text.find("://");
  return at == text.npos ? text : text.substr(at + 3);
}

Fields TakeList(const GameCall& call, const std::string& prefix) {
  Fields list;
  for (const auto& [name, value] : call.parameters) {
    if (name.starts_with(prefix)) list.emplace_back(name.substr(prefix.size()), value);
  }
  return list;
}

void Merge(Fields& into, const Fields& changes) {
  for (const auto& [name, value] : changes) {
    const auto found = std::find_if(into.begin(), into.end(), [&](const auto& field) { return field.first == name; });
    if (found == into.end()) {
      into.emplace_back(name, value);
    } else {
      found->second = value;
    }
  }
}

void SetAll(pugi::xml_node node, const Fields& fields) {
  for (const auto& [name, value] : fields) Set(node, name, value);
}

// Both are references into the world's data. The actor is an element of room.actors and must not
// be used after an actor has been added or erased.
struct Place {
  Room& room;
  Actor& actor;
};

Place PlaceOf(GameCall& call, int error = kNotInGame) {
  Room* room = FindRoom(call);
  if (!room) throw GameError{error, "the actor session is in no game"};
  // FindRoom has matched this very key, so FindActor can't return null here.
  return {*room, *room->FindActor(call.actorSession)};
}

// Reaches active players only. Invited players who haven't come yet hear nothing through this
// function and have to be told directly.
void TellOthers(const Room& room, const Actor& source, const pugi::xml_document& event) {
  for (Player* player : room.ActivePlayers()) {
    if (player != source.player) Tell(*player, event);
  }
}

pugi::xml_document EventOf(const Room& room, const Actor& actor, int code) {
  auto event = MakeEvent(code, actor.number);
  // Reads the moderator at the time of the call, so a change of moderator has to be made before
  // the event is built.
  Set(event.first_child(), "Mod", room.moderator);
  return event;
}

// Numbers continue from the last actor in the list, so the room must already hold the server's own
// actor; the first player then gets 2. The returned reference is valid until the list changes
// again.
Actor& AddActor(Room& room, Player& player, ActorState state) {
  const Actor actor{.number = room.actors.back().number + 1,
                    .player = &player,
                    .session = RandomId(),
                    .state = state,
                    .isInvited = state == ActorState::Inactive};
  room.actors.push_back(actor);
  auto event = EventOf(room, actor, kJoin);
  auto join = event.first_child();
  Set(join, "Invited", actor.isInvited);
  Set(join, "Status", static_cast<int>(state));
  Set(join, "UserID", player.userId);
  Set(join, "Username", player.username);
  TellOthers(room, actor, event);
  return room.actors.back();
}

void Welcome(const Room& room, Player& player) {
  auto event = MakeEvent(kWelcome, kOwnActor);
  Set(event.first_child(), "GameId", room.gameId);
  Tell(player, event);
}

// Gives the player a place, and tells them of it. With the server's own number it invites in the player's name.
void InviteTo(Room& room, Player& player, const Actor& inviter, const std::string& data) {
  auto event = MakeEvent(kInvited, kOwnActor);
  auto invitation = event.first_child();
  Set(invitation, "UserID", inviter.number == kOwnActor ? "" : inviter.player->userId);
  // Needs a player even if the number is the server's own, since the name shown is that of the
  // person who asks. Only the UserID stays empty in that case.
  Set(invitation, "Username", inviter.player->username);
  Set(invitation, "Data", data);
  Set(invitation, "Name", room.name);
  Set(invitation, "NumInv", 1);
  Set(invitation, "Pool", room.pool);
  Actor& invited = AddActor(room, player, ActorState::Inactive);
  invited.inviter = inviter.number;
  // The key exists only after AddActor has made the place, so the invitation is completed and sent
  // after that.
  Set(invitation, "ASID", invited.session);
  Tell(player, event);
}

bool IsAwaited(const Actor& actor) { return actor.isInvited && actor.state == ActorState::Inactive; }

// Told directly, because an invited player is still Inactive and TellOthers would skip them.
void TellOfWithdrawal(const Room& room, const Actor& invited) {
  auto event = MakeEvent(kWithdrawn, kOwnActor);
  Set(event.first_child(), "ASID", invited.session);
  Set(event.first_child(), "Name", room.name);
  Set(event.first_child(), "Pool", room.pool);
  Tell(*invited.player, event);
}

// Who leaves takes their invitations along, and a room that nobody is in takes back all.
void WithdrawInvitations(Room& room, int leaver) {
  const bool isDeserted = room.ActivePlayers().empty();
  // Loops over a copy, since the body erases from the real list. Erasing awaited actors doesn't
  // change isDeserted, as they aren't active.
  for (const Actor& invited : std::vector(room.actors)) {
    if (!IsAwaited(invited) || (!isDeserted && invited.inviter != leaver)) continue;
    TellOfWithdrawal(room, invited);
    TellOthers(room, invited, EventOf(room, invited, kQuit));
    std::erase_if(room.actors, [&](const Actor& other) { return other.number == invited.number; });
  }
}

// Takes the actor by value, because callers pass an element of room.actors that is erased here
// while its number and player are still needed. When the last active player goes, the room is
// dropped from the world, so callers must not touch it afterwards unless they hold their own
// shared pointer.
void Leave(GameCall& call, Room& room, Actor actor, const Fields& data) {
  // Comes before EventOf, so that the others are told of a room without moderator and not of the
  // one who has left.
  if (room.moderator == actor.number) room.moderator = 0;
  std::erase_if(room.actors, [&](const Actor& other) { return other.number == actor.number; });
  auto event = EventOf(room, actor, kQuit);
  SetAll(event.first_child().append_child("Data"), data);
  TellOthers(room, actor, event);
  WithdrawInvitations(room, actor.number);
  // The player's current round may belong to another game, which must go on.
  if (actor.player->round && actor.player->round->gameId == room.gameId) LeaveGame(call, *actor.player);
  if (room.ActivePlayers().empty()) std::erase_if(call.world.rooms, [&](const auto& r) { return r.get() == &room; });
}

// A player who comes back without having quit gives up the old place.
void LeaveAll(GameCall& call) {
  // The copied list keeps the rooms alive and the loop valid while Leave removes deserted rooms
  // from the world. Only Active places are given up; pending invitations remain.
  const auto rooms = call.world.rooms;
  for (const auto& room : rooms) {
    const auto found = std::find_if(room->actors.begin(), room->actors.end(), [&](const Actor& actor) {
      return actor.player == call.player && actor.state == ActorState::Active;
    });
    if (found != room->actors.end()) Leave(call, *room, *found, {});
  }
}

// Returns the oldest open room whose whole name matches the pattern, as new rooms go to the end of
// the list. A malformed pattern becomes a Violation.
Room* FindMatch(GameCall& call, const std::string& search) {
  try {
    const std::regex wanted(search);
    for (const auto& room : call.world.rooms) {
      // Counts the server's own actor and invited players too. With mostActors 3, a room with only
      // its host has 2 taken and is open; one reserved seat makes it 3, and the room is no longer
      // found.
      const int taken = static_cast<int>(room->actors.size()) + room->reserved;
      const bool isOpen = !room->isRunning && taken < room->mostActors && !room->Has(*call.player);
      if (isOpen && std::regex_match(room->name, wanted)) return room.get();
    }
  } catch (const std::regex_error& error) {
    throw Violation("Search: " + std::string(error.what()));
  }
  return nullptr;
}

Room& AddRoom(GameCall& call) {
  Room& room = *call.world.rooms.emplace_back(std::make_shared<Room>());
  room.name = WithoutScheme(call.Parameter("Name"));
  room.gameId = RandomId();
  room.pool = Number(call, "Pool");
  room.leastActors = Number(call, "MinAS");
  room.mostActors = Number(call, "MaxAS");
  room.reserved = Number(call, "ReservedSlots");
  // The parameter is only a flag. The room's first player will get the number after the server's
  // own, so that number can be entered before the player is added.
  room.moderator = Number(call, "Moderator") ? kOwnActor + 1 : 0;
  // A default Actor is the server's own, with number 1 and no player. AddActor relies on it being
  // there.
  room.actors.emplace_back();
  return room;
}

void Describe(const Room& room, const Actor& self, pugi::xml_node response) {
  Set(response, "ActorNr", self.number);
  Set(response, "ASID", self.session);
  Set(response, "MinAS", room.leastActors);
  Set(response, "MaxAS", room.mostActors);
  Set(response, "Moderator", room.moderator);
  Set(response, "Name", room.name);
  Set(response, "Pool", room.pool);
  Set(response, "ReservedSlots", room.reserved);
  auto actors = response.append_child("Actors");
  for (const Actor& actor : room.actors) {
    const std::string userId = actor.player ? actor.player->userId : "ZaraRU";
    const std::string username = actor.player ? actor.player->username : "ZaraRU";
    // One line of text per actor: number, user id, name, state, invited flag, revision and
    // equipment. An uninvited active player at revision 3 with the equipment "x" gives "2 u7 guest
    // 1 0 3 x".
    Set(actors.append_child("e"), "attValue",
        std::to_string(actor.number) + ' ' + userId + ' ' + username + ' ' +
            std::to_string(static_cast<int>(actor.state)) + (actor.isInvited ? " 1 " : " 0 ") +
            std::to_string(actor.revision) + ' ' + Find(actor.properties, "Equipping"));
  }
}

}  // namespace

// Old places are given up before the search, so a room that the player has just left can be found
// again or is gone if nobody else was in it. "CreateNew" skips the search; otherwise a failed
// search opens a room only with "CreateIfNoMatch".
void OpenGame(GameCall& call, pugi::xml_node response) {
  LeaveAll(call);
  Room* room = Number(call, "CreateNew") ? nullptr : FindMatch(call, WithoutScheme(call.Parameter("Search")));
  if (!room && !Number(call, "CreateNew") && !Number(call, "CreateIfNoMatch")) {
    throw GameError{kNoMatch, "no such game is open"};
  }
  if (!room) room = &AddRoom(call);
  const Actor& actor = AddActor(*room, *call.player, ActorState::Active);
  Describe(*room, actor, response);
  Welcome(*room, *call.player);
  GetEvents(call, response);
}

void Activate(GameCall& call, pugi::xml_node response) {
  const auto [room, actor] = PlaceOf(call, kNoPlace);
  // Ends the wait for this player: isInvited stays true, but IsAwaited also asks for the Inactive
  // state.
  actor.state = ActorState::Active;
  auto event = EventOf(room, actor, kActivate);
  Set(event.first_child(), "Invited", actor.isInvited);
  TellOthers(room, actor, event);
  Describe(room, actor, response);
  Welcome(room, *call.player);
  GetEvents(call, response);
}

void Start(GameCall& call, pugi::xml_node response) {
  const auto [room, actor] = PlaceOf(call);
  // The extra one is the server's own actor. With "MinAS" 3, two active players are enough: 2 + 1
  // = 3.
  const int active = static_cast<int>(room.ActivePlayers().size()) + 1;
  if (room.isRunning || active < room.leastActors) throw GameError{kCannotStart, "not now"};
  // From here on FindMatch passes over the room, and a second start is refused.
  room.isRunning = true;
  Merge(room.properties, TakeList(call, "Data_String_"));
  auto event = MakeEvent(kStart, actor.number);
  // Sends the merged properties and not just the ones from this call, so the others begin with the
  // same full set.
  SetAll(event.first_child().append_child("Data"), room.properties);
  TellOthers(room, actor, event);
  GetEvents(call, response);
}

void Quit(GameCall& call, pugi::xml_node response) {
  const auto [room, actor] = PlaceOf(call);
  // The room may be gone after this call, so neither room nor actor is used below.
  Leave(call, room, actor, TakeList(call, "Data_String_"));
  GetEvents(call, response);
}

void GetProperty(GameCall& call, pugi::xml_node response) {
  const auto [room, actor] = PlaceOf(call);
  // Only the presence of "ActorNr" counts. Its value isn't read, and the properties are those of
  // the caller.
  SetAll(response.append_child("Properties"), Has(call.parameters, "ActorNr") ? actor.properties : room.properties);
  GetEvents(call, response);
}

void SetProperty(GameCall& call, pugi::xml_node response) {
  const auto [room, actor] = PlaceOf(call);
  const bool isOwn = Has(call.parameters, "ActorNr");
  Fields& properties = isOwn ? actor.properties : room.properties;
  const Fields changes = TakeList(call, "Properties_String_");
  // Without "IsDiff" the call replaces the whole set. If wind and tee are stored and only wind is
  // sent, tee disappears; with "IsDiff" it stays.
  if (!Number(call, "IsDiff")) properties.clear();
  Merge(properties, changes);
  if (isOwn) ++actor.revision;
  Set(response, "Revision", actor.revision);
  if (Number(call, "RaiseEvent")) {
    auto event = MakeEvent(kChanged, actor.number);
    auto change = event.first_child();
    Set(change, "CType", kInGame);
    Set(change, "IsDiff", call.Parameter("IsDiff"));
    Set(change, "Rev", isOwn ? actor.revision : 0);
    Set(change, "UserID", actor.player->userId);
    // Carries just the fields from this call. Receivers get "IsDiff" along with them to tell an
    // addition from a replacement.
    SetAll(change.append_child("Data"), changes);
    TellOthers(room, actor, event);
  }
  GetEvents(call, response);
}

void SetReservedSlots(GameCall& call, pugi::xml_node response) {
  Room& room = PlaceOf(call).room;
  const int change = Number(call, "ReservedSlots");
  // "Status" decides between adding and subtracting. Taking 2 from 1 gives max(0, -1) = 0.
  room.reserved = std::max(0, room.reserved + (Number(call, "Status") ? change : -change));
  GetEvents(call, response);
}

void KickPlayer(GameCall& call, pugi::xml_node response) {
  const auto [room, actor] = PlaceOf(call);
  const int number = Number(call, "ActorNr");
  auto event = MakeEvent(kKicked, number);
  Set(event.first_child(), "Mod", room.moderator);
  Set(event.first_child(), "Status", call.Parameter("Status"));
  // Sent before the erasure below, so an active player who is removed hears of it as well. The
  // caller doesn't.
  TellOthers(room, actor, event);
  for (const Actor& other : room.actors) {
    if (other.number == number && IsAwaited(other)) TellOfWithdrawal(room, other);
  }
  // The test for a player protects the server's own actor, whose number would otherwise be
  // accepted.
  std::erase_if(room.actors, [&](const Actor& other) { return other.player && other.number == number; });
  GetEvents(call, response);
}

void Invite(GameCall& call, pugi::xml_node response) {
  Room& room = PlaceOf(call).room;
  const Actor inviter = PlaceOf(call).actor;  // a copy, since the list of actors grows
  for (const auto& [index, userId] : TakeList(call, "Actors_")) {
    Player* player = call.world.FindByName(userId);
    if (player && player != call.player) InviteTo(room, *player, inviter, call.Parameter("Msg"));
  }
  GetEvents(call, response);
}

// The first to ask opens a room like the old one, to which the server invites all who are still there. The client takes
// no events from this reply, so they wait for its next poll.
void Rematch(GameCall& call, pugi::xml_node response) {
  const Room& old = PlaceOf(call).room;
  if (call.Parameter("GameId") != old.gameId) throw GameError{kNotFound, "the player is in another game"};
  // The new room records the old game's id in rematchOf, so later callers find it there and are
  // told that they aren't the host.
  const bool isFirst =
      std::ranges::none_of(call.world.rooms, [&](const auto& r) { return r->rematchOf == old.gameId; });
  Set(response, "IsHost", isFirst ? 1 : 0);
  if (!isFirst) return;

  const auto players = old.ActivePlayers();
  Room& room = *call.world.rooms.emplace_back(std::make_shared<Room>());
  // The mark is added once. A rematch of a rematch keeps the name, which has it already.
  room.name = old.rematchOf.empty() ? old.name + ";IsRematch=1" : old.name;
  room.gameId = RandomId();
  room.rematchOf = old.gameId;
  room.pool = old.pool;
  room.leastActors = old.leastActors;
  // One more for the server's own actor: two players give 3. As both are invited below, the room
  // is full at once and FindMatch doesn't offer it to others.
  room.mostActors = static_cast<int>(players.size()) + 1;
  room.actors.emplace_back();
  for (Player* player : players) {
    // The others learn who asks. The data is a JSON object, escaped as in an address.
    const std::string asker = player == call.player ? "ZaraRU" : call.player->userId;
    InviteTo(room, *player, {.number = kOwnActor, .player = call.player},
             "%7B%22gm%22:2,%22uid%22:%22" + asker + "%22,%22rematch_gid%22:%22" + old.gameId + "%22%7D");
  }
}

void SetAvailability(GameCall& call, pugi::xml_node) {
  Set(call.player->profile.first_child(), "Visibility", Number(call, "Availability"));
}

// The caller chooses the event code, and the fields go directly into the event instead of into a
// "Data" element.
void RaiseChannelEvent(GameCall& call, pugi::xml_node response) {
  const auto [room, actor] = PlaceOf(call);
  auto event = MakeEvent(Number(call, "Code"), actor.number);
  SetAll(event.first_child(), TakeList(call, "Data_String_"));
  TellOthers(room, actor, event);
  GetEvents(call, response);
}
