/*
 * Manages who has a place in a room, from the invitation through arrival to leaving or removal,
 * and answers the calls that do this. Places are made by AddActor, directly or through InviteTo,
 * and given up through Leave, which uses Vacate to tell the others and then settles the match and
 * the room. Venues branch off to their own functions at several points. Functions that remove
 * actors take a number instead of a reference, since erasing from room.actors invalidates
 * references into it. For the same reason loops that remove actors run over copies.
 */
#include "rooms/Seats.h"

#include <algorithm>

#include "common/Xml.h"
#include "game/Answers.h"
#include "match/Matches.h"
#include "rooms/Resuming.h"
#include "rooms/Stakes.h"
#include "rooms/Tidings.h"
#include "rooms/Venue.h"

namespace localserver {

namespace {

pugi::xml_document Withdrawal(const Room& room, const Actor& invited) {
  auto event = MakeEvent(kWithdrawn, kOwnActor);
  Set(event.first_child(), "ASID", invited.session);
  Set(event.first_child(), "Name", room.name);
  Set(event.first_child(), "Pool", room.pool);
  return event;
}
void AnnounceWithdrawal(const Room& room, const Actor& invited) { Tell(*invited.player, Withdrawal(room, invited)); }

// The player's other clients would decline the invitation after a timeout, and so lose the player's seat.
void WithdrawElsewhere(GameCall& call, const Room& room, const Actor& invited) {
  // The calling client is left out, since it is the one that has just answered the invitation.
  const std::string event = ToText(Withdrawal(room, invited));
  for (auto& [client, queue] : call.player->unheard) {
    if (client != call.client) queue.push_back(event);
  }
}

// The stake that two players have agreed on becomes void when one of them leaves.
void Remove(Room& room, int number) {
  std::erase_if(room.actors, [&](const Actor& other) { return other.number == number; });
  room.proposal = 0;
  // Stakes of a running game stay in force, and so do stakes with a skinValue. The host's open
  // proposal is dropped in either case.
  if (!room.isRunning && !room.stakes.skinValue) room.stakes = {};
}

// Withdraws the leaver's invitations, or all invitations if nobody is left in the room.
void WithdrawInvitations(Room& room, int leaver) {
  // Taken once before the loop. The actors removed there are awaited and therefore not active, so
  // the answer stays the same.
  const bool isDeserted = room.ActivePlayers().empty();
  for (const Actor& invited : std::vector(room.actors)) {
    if (!invited.IsAwaited() || (!isDeserted && invited.inviter != leaver)) continue;
    AnnounceWithdrawal(room, invited);
    TellOthers(room, invited, EventOf(room, invited, kQuit));
    Remove(room, invited.number);
  }
}

// Only a venue's private room gets a new moderator.
int NextModerator(const Room& room, int leaver) {
  // Picks the player who has been here longest, passing over the server's own actor, bots and
  // players who haven't answered their invitation. The leaver has to be excluded by number,
  // because Vacate calls this while they are still in the list.
  const auto next = std::ranges::find_if(room.actors, [&](const Actor& actor) {
    return actor.player && !actor.player->IsBot() && !actor.IsAwaited() && actor.number != leaver;
  });
  return room.IsPrivateVenue() && next != room.actors.end() ? next->number : 0;
}

Place PlaceOfModerator(GameCall& call) {
  const Place place = PlaceOf(call);
  // In a room without moderator the number is 0, which no actor has, so everybody is refused.
  if (place.room.moderator != place.actor.number) throw GameError{kNotFound, "only the moderator may do that"};
  return place;
}

}  // namespace

// Adds the server's own actor but no limits: the numbers of actors and the pool remain 0 until the
// caller sets them.
Room& AddRoom(World& world, const std::string& name, const std::string& gameId) {
  Room& room = *world.rooms.emplace_back(std::make_shared<Room>());
  room.name = name;
  room.gameId = gameId;
  room.actors.emplace_back();
  return room;
}

Actor& AddActor(Room& room, Player& player, ActorState state) {
  // Counts up from the highest number ever given and not from the last actor present. If actor 3
  // leaves, the next one is 4, so a number never passes to somebody else within a room.
  const Actor actor{.number = ++room.lastNumber,
                    .player = &player,
                    .session = RandomId(),
                    .state = state,
                    .isInvited = state == ActorState::Inactive};
  room.actors.push_back(actor);
  AnnounceActor(room, actor);
  return room.actors.back();
}

void AnnounceActor(const Room& room, const Actor& actor) {
  auto event = EventOf(room, actor, kJoin);
  auto join = event.first_child();
  Set(join, "Invited", actor.isInvited);
  Set(join, "Status", static_cast<int>(actor.state));
  Set(join, "UserID", actor.player->userId);
  Set(join, "Username", actor.player->username);
  TellOthers(room, actor, event);
}

// The inviter must not be an element of room.actors, because AddActor may move that list and the
// inviter's number is read afterwards. A player is needed even with the server's own number, since
// the name is taken from it.
void InviteTo(Room& room, Player& player, const Actor& inviter, const std::string& data) {
  auto event = MakeEvent(kInvited, kOwnActor);
  auto invitation = event.first_child();
  Set(invitation, "UserID", inviter.number == kOwnActor ? "" : inviter.player->userId);
  Set(invitation, "Username", inviter.player->username);
  Set(invitation, "Data", data);
  Set(invitation, "Name", room.name);
  Set(invitation, "NumInv", 1);
  Set(invitation, "Pool", room.pool);
  // Counted before the new actor is added. With one reserved seat the first guest gets it (0 < 1),
  // while the second (1 < 1 is false) takes one of the seats open to everybody.
  const auto taken = std::ranges::count(room.actors, true, &Actor::hasReservedSeat);
  Actor& invited = AddActor(room, player, ActorState::Inactive);
  invited.inviter = inviter.number;
  invited.hasReservedSeat = taken < room.reserved;
  if (room.IsVenue()) invited.returnBy = UtcMilliseconds() + kKeptInVenue;
  Set(invitation, "ASID", invited.session);
  // Stored after the key has been set, so that the kept text is the complete invitation.
  invited.invitation = ToText(event);
  Tell(player, event);
}

// The actor keeps number and place and gets a new key, which this event brings. The name comes
// from the caller, as it can differ from the one stored in the room.
void InviteBack(const Room& room, Actor& actor, const std::string& name) {
  actor.session = RandomId();
  auto event = MakeEvent(kInvited, kOwnActor);
  auto invitation = event.first_child();
  Set(invitation, "UserID", "");
  Set(invitation, "Username", actor.player->username);
  Set(invitation, "Name", name);
  Set(invitation, "NumInv", 1);
  Set(invitation, "Pool", room.pool);
  Set(invitation, "ASID", actor.session);
  Tell(*actor.player, event);
}

void AnnounceArrival(const Room& room, const Actor& actor) {
  auto event = EventOf(room, actor, kActivate);
  Set(event.first_child(), "Invited", actor.isInvited);
  TellOthers(room, actor, event);
}

// The number must belong to a player in the room. Works with a copy of the actor, which is still
// needed for the event after Remove has erased the original. The next moderator is chosen before
// the others are told.
void Vacate(Room& room, int number, const Fields& data) {
  const Actor actor = *room.FindActor(number);
  if (room.moderator == number) room.moderator = NextModerator(room, number);
  Remove(room, number);
  auto event = EventOf(room, actor, kQuit);
  SetAll(event.first_child().append_child("Data"), data);
  TellOthers(room, actor, event);
  WithdrawInvitations(room, number);
}

void CloseIfDeserted(World& world, const Room& room) {
  // Bots alone don't keep a room open, but players who are away do, so they can still return to
  // it.
  const bool hasPlayers =
      std::ranges::any_of(room.actors, [](const Actor& other) { return other.player && !other.player->IsBot(); });
  if (!hasPlayers) std::erase_if(world.rooms, [&](const auto& other) { return other.get() == &room; });
}

void Leave(GameCall& call, Room& room, int number, const Fields& data) {
  if (room.IsVenue()) return LeaveVenue(call.world, room, number, data);
  // Fetched before Vacate, after which the actor can no longer be found.
  Player& player = *room.FindActor(number)->player;
  Vacate(room, number, data);
  // A player who declines an invitation may be playing another match.
  const auto match = FindMatchOf(call.world, player);
  if (match && match->gameId == room.gameId) LeaveMatch(call, player);
  // The leaver may have been the last one the others were waiting for, so the match may be able to
  // continue now.
  if (room.isHalted) ResumeIfComplete(call, room);
  // Comes last, because the room may be destroyed here.
  CloseIfDeserted(call.world, room);
}

void LeaveLobbies(GameCall& call, Player& player) {
  const auto match = FindMatchOf(call.world, player);
  // The copy keeps the loop valid and the rooms alive while Leave removes deserted ones from the
  // world.
  const auto rooms = call.world.rooms;
  for (const auto& room : rooms) {
    const Actor* actor = room->FindActor(player);
    const bool isPlaying = match && match->gameId == room->gameId;
    // Keeps pending invitations, the room of the match being played, and venues, which LeaveAll
    // handles separately.
    if (actor && !actor->IsAwaited() && !isPlaying && !room->IsVenue()) Leave(call, *room, actor->number);
  }
}

// Starting something new discards the result of the match that is left.
void LeaveAll(GameCall& call, Player& player) {
  // Must precede LeaveLobbies, which spares the room of a match that the player is still in.
  LeaveMatch(call, player);
  LeaveLobbies(call, player);
  if (Room* venue = FindVenueOf(call.world, player)) LeaveVenue(call.world, *venue, venue->FindActor(player)->number);
}

// Without a lobby, players can't remove each other, and all wait until the last one is ready. Players whose client has
// been silent for a minute are removed.
void RemoveSilentPlayers(GameCall& call) {
  constexpr std::int64_t kLongestSilence = 60'000;
  Room* const room = FindRoomOf(call.world, *call.player);
  if (!room || !room->IsQuick() || room->isRunning || room->isHalted) return;
  // Bots and players who haven't arrived or are away are exempt. An active player whose last call
  // was 61,000 ms ago is removed, one at exactly 60,000 stays.
  for (const Actor& actor : std::vector(room->actors)) {
    const bool isExpected = actor.player && !actor.player->IsBot() && actor.state == ActorState::Active;
    if (isExpected && UtcMilliseconds() - actor.player->lastCall > kLongestSilence) Leave(call, *room, actor.number);
  }
}

void Describe(const Room& room, const Actor& self, pugi::xml_node response) {
  Set(response, "ActorNr", self.number);
  Set(response, "ASID", self.session);
  Set(response, "MinAS", room.leastActors);
  Set(response, "MaxAS", room.mostActors);
  Set(response, "Moderator", room.moderator);
  // Uses the name by which clients find the room now, which differs from room.name after an
  // interruption.
  Set(response, "Name", NameOf(room));
  Set(response, "Pool", room.pool);
  Set(response, "ReservedSlots", room.reserved);
  auto actors = response.append_child("Actors");
  for (const Actor& actor : room.actors) {
    const std::string userId = actor.player ? actor.player->userId : "ZaraRU";
    const std::string username = actor.player ? actor.player->username : "ZaraRU";
    Set(actors.append_child("e"), "attValue",
        std::to_string(actor.number) + ' ' + userId + ' ' + username + ' ' +
            std::to_string(static_cast<int>(actor.state)) + (actor.isInvited ? " 1 " : " 0 ") +
            std::to_string(actor.revision) + ' ' + actor.Equipping());
  }
}

// An unknown key is answered with kNoPlace. In a halted room the reply describes the room first,
// and only then is it checked whether everybody is back.
void Activate(GameCall& call, pugi::xml_node response) {
  const auto [room, actor] = PlaceOf(call, kNoPlace);
  WithdrawElsewhere(call, room, actor);
  if (room.IsVenue()) return EnterVenue(call, room, actor.number, response);
  actor.state = ActorState::Active;
  AnnounceArrival(room, actor);
  Describe(room, actor, response);
  if (room.isHalted) ResumeIfComplete(call, room);
  GetEvents(call, response);
  // In a rematch the client doesn't request properties first, but expects the game's id now.
  if (!room.rematchOf.empty() && !room.isRunning) Welcome(room, actor);
}

void Quit(GameCall& call, pugi::xml_node response) {
  if (!HasOutdatedKey(call)) {  // after an interruption, quitting with the old key must not remove the player
    const auto [room, actor] = PlaceOf(call);
    const Fields data = TakeList(call, "Data_String_");
    // Quitting without a reason also ends the player's search; with a reason, searchedSince is
    // kept.
    if (Find(data, "Reason").empty()) call.player->searchedSince = 0;
    Leave(call, room, actor.number, data);
  }
  GetEvents(call, response);
}

void SetReservedSlots(GameCall& call, pugi::xml_node response) {
  Room& room = PlaceOfModerator(call).room;
  const int change = Number(call, "ReservedSlots");
  // The result stays between 0 and mostActors. With 1 reserved of at most 4, adding 5 gives 4 and
  // taking 2 gives 0.
  room.reserved = std::clamp(room.reserved + (Number(call, "Status") ? change : -change), 0, room.mostActors);
  room.openSince = UtcMilliseconds();
  GetEvents(call, response);
}

// An unknown number is ignored, and so is the moderator's own, so moderators can't remove
// themselves this way. The caller still gets the waiting events in both cases.
void KickPlayer(GameCall& call, pugi::xml_node response) {
  Room& room = PlaceOfModerator(call).room;
  const Actor* removed = room.FindActor(Number(call, "ActorNr"));
  if (removed && removed->player != call.player) {
    auto event = EventOf(room, *removed, kKicked);
    Set(event.first_child(), "Status", call.Parameter("Status"));
    if (room.IsVenue()) {
      TellOthers(room, *removed, event);
    } else {
      TellOthers(room, *room.FindActor(*call.player), event);
      Tell(*call.player, EventOf(room, *removed, kQuit));  // confirms the removal to the moderator
    }
    if (removed->IsAwaited()) AnnounceWithdrawal(room, *removed);
    // PlaceOf looks for the key here, so the removed player's next call is answered with kNoPlace
    // instead of the usual error.
    room.removed.push_back(removed->session);
    // Copied because Remove erases the actor that the pointer refers to, and a venue still needs
    // it.
    const Actor gone = *removed;
    Remove(room, gone.number);
    if (room.IsVenue()) ContinueWithout(call.world, room, gone, kNoPlace);
  }
  GetEvents(call, response);
}

void Invite(GameCall& call, pugi::xml_node response) {
  const Place place = PlaceOfModerator(call);
  const Actor inviter = place.actor;  // a copy, since the list of actors grows
  for (const auto& [index, userId] : TakeList(call, "Actors_")) {
    Player* player = call.world.FindByName(userId);
    // Checked anew for each name, as every invitation sent in this loop can take a seat. Once a
    // venue is full, the remaining names are skipped.
    const bool isFull = place.room.IsVenue() && place.room.FreeSeats() <= 0;
    // A player who has a place or an open invitation here isn't invited again.
    if (player && !isFull && !place.room.Has(*player)) InviteTo(place.room, *player, inviter, call.Parameter("Msg"));
  }
  if (place.room.IsVenue()) FitCountdownToGuests(call.world, place.room);  // the countdown may end before the next poll
  GetEvents(call, response);
}

// Lists the rooms that the player is invited to or can return to.
void GetInv(GameCall& call, pugi::xml_node response) {
  auto sessions = response.append_child("ActorSessions");
  for (const auto& room : call.world.rooms) {
    const Actor* actor = room->FindActor(*call.player);
    // An empty key means that the player lost the old one in an interruption and has no new one
    // yet, so there is nothing to return with.
    if (!actor || actor->state == ActorState::Active || actor->session.empty()) continue;
    if (room->IsVenue() && !actor->IsAwaited()) continue;  // clients ask for these with "GetActiveVelMoraGame"
    const Actor* inviter = room->FindActor(actor->inviter);
    // Three parts joined by "!#!": key, name of the room and the inviter's user id. The last is
    // empty if the inviter has left or if the server itself has invited, since FindActor doesn't
    // return the server's own actor.
    Set(sessions.append_child("e"), "attValue",
        actor->session + "!#!" + NameOf(*room) + "!#!" + (inviter ? inviter->player->userId : ""));
  }
  GetEvents(call, response);
}

}  // namespace localserver
