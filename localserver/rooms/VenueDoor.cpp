// Coming into a venue's room, going away, and coming back.
#include <algorithm>

#include "common/Codes.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "rooms/Bots.h"
#include "rooms/Seats.h"
#include "rooms/Tidings.h"
#include "rooms/Venue.h"

namespace localserver {

namespace {

// ContinueWithout puts new entries at the front and drops one from the back beyond this number, so
// the places lost longest ago are forgotten first.
constexpr std::size_t kKnownLostPlaces = 100;
// In milliseconds, counted from the room's "openSince". AdmitToVenue and WaitInVenue restart that
// clock, so each arrival delays the next bot by another 5 seconds.
constexpr std::int64_t kBetweenArrivals = 5'000;
constexpr int kUsualPlayers = 4;

// Returns the lowest number that no actor in the room has. With 0, 1 and 3 taken it returns 2, so
// the color of a player who has left is given out again.
int FreeColor(const Room& room) {
  int color = 0;
  while (std::ranges::count(room.actors, color, &Actor::color)) ++color;
  return color;
}

// Describes an actor for both first arrivals and returns. "Playing" needs a return during the play
// phase by someone who is an entrant of that game; a newcomer to a running game is
// "WaitingToPlay".
pugi::xml_document DescribeArrival(const Room& room, const Actor& actor, const Contest* game, bool isBack) {
  auto event = MakeEvent(kVenueJoin, actor.number);
  auto join = event.first_child();
  const bool isPlaying = isBack && game && game->phase == kVenuePlay && game->Find(actor.player->userId);
  Set(join, "GameId", game ? room.gameId : "");
  Set(join, "State", isPlaying ? "Playing" : "WaitingToPlay");
  Set(join, "UserId", actor.player->userId);
  Set(join, "Username", actor.player->username);
  Set(join, "GSActorNr", actor.number);
  // During a countdown "UtcNow" comes from SetTimeToStart, which shifts it to match the whole
  // seconds sent with it. Otherwise it is the plain clock.
  if (game && game->phase == kVenueCountdown) {
    SetTimeToStart(*game, join);
  } else {
    Set(join, "UtcNow", UtcMilliseconds());
  }
  return event;
}

pugi::xml_document DescribeHost(Room& room) {
  auto event = MakeEvent(kVenueHost, kOwnActor);
  const Actor* host = room.FindActor(room.moderator);
  // The id stays empty if the moderator's number belongs to no actor in the room.
  Set(event.first_child(), "UserId", host ? host->player->userId : "");
  return event;
}

// Sends the state of the room's game to a player who has just entered.
void AnnounceGame(const Room& room, const Actor& actor, const Contest* game, bool isBack) {
  const bool isPending = game && game->phase == kVenueCountdown, isPlayed = game && game->phase == kVenuePlay;
  if (isPlayed || (isBack && isPending)) {  // with the balls that were hit before
    Tell(*actor.player, DescribeVenueReturn(room, *game));
  } else if (isBack && !game) {
    Tell(*actor.player, DescribeVenueWait(room));
  } else if (isPending) {
    Tell(*actor.player, DescribeVenuePending(*game));
  }
}

// Drops queued events about the room, which are older than the state that a returning player receives.
void RemoveRoomEvents(Player& player) {
  DropEvents(player, {kActivate, kQuit, kJoin, kKicked, kShotOfAnother, kOutOfGame, kVenuePending, kVenueStart,
                      kVenueJoin, kVenueEnd, kVenueColors, kVenueReturn, kVenueAlone, kVenueHost});
}

// Bots join one by one while no game is running.
void SendBot(World& world, Room& room) {
  // The game may be null or in its countdown here. Only the play phase keeps bots out, so a bot
  // can still join a countdown, and AdmitToVenue then makes it an entrant.
  const Contest* game = GameOfVenue(world, room);
  const bool isOpen = !room.IsPrivateVenue() && !(game && game->phase == kVenuePlay) && room.FreeSeats() > 0;
  const int players = CountInVenue(room);
  if (!isOpen || !players || players >= kUsualPlayers) return;
  if (UtcMilliseconds() - room.openSince < kBetweenArrivals) return;
  // Partners are chosen to suit the first real player with a color. A room that holds only bots
  // gets no more of them.
  const auto host =
      std::ranges::find_if(room.actors, [](const Actor& actor) { return actor.color >= 0 && !actor.player->IsBot(); });
  if (host == room.actors.end()) return;
  const auto partners = PartnersFor(world, *host->player, "");
  if (partners.empty()) return;
  AdmitToVenue(world, room, AddActor(room, *partners.front(), ActorState::Active).number);
}

// Removes players who have been away for too long. If a game is running, its end does that.
void RemoveAbsentPlayers(World& world, Room& room) {
  if (GameOfVenue(world, room)) return;
  // Loops over a copy, because LeaveVenue takes actors out of the room.
  for (const Actor& actor : std::vector(room.actors)) {
    // Invited players who haven't answered are skipped. Bots stay too, as AwayFromVenue returns 0
    // for them.
    const bool isGone = actor.player && !actor.IsAwaited() && AwayFromVenue(actor) >= kKeptInVenue;
    if (isGone) LeaveVenue(world, room, actor.number, {}, kNotInGame);
  }
}

}  // namespace

// Gives an actor, who must already be in the room, a part in the venue. A color of 0 or more marks
// those who have been admitted, so an actor who has one already is treated as returning. The
// others hear of the arrival first, then the player gets the state of the game, and last a game
// begins if there is none and a second participant is present.
void AdmitToVenue(World& world, Room& room, int number) {
  Actor& actor = *room.FindActor(number);
  const bool isBack = actor.color >= 0;
  // Has to come before DescribeVenueColors and CountInVenue, which both skip actors with a
  // negative color.
  if (!isBack) actor.color = FreeColor(room);
  const Contest* game = GameOfVenue(world, room);
  // Whoever comes during the countdown plays in this game. Whoever comes during play waits for the
  // next one, when BeginCountdown enters everybody with a color.
  if (game && game->phase == kVenueCountdown) AddEntrant(world, game->id, actor.player->userId);
  const auto arrival = DescribeArrival(room, actor, game, isBack), colors = DescribeVenueColors(room);
  TellOthers(room, actor, arrival);
  TellOthers(room, actor, colors);
  // A returning player isn't sent these two. In a game, the colors are part of
  // DescribeVenueReturn, which AnnounceGame sends.
  if (!isBack) Tell(*actor.player, arrival), Tell(*actor.player, colors);
  if (room.IsPrivateVenue()) Tell(*actor.player, DescribeHost(room));
  AnnounceGame(room, actor, game, isBack);
  room.openSince = UtcMilliseconds();
  if (!game && CountInVenue(room) > 1) BeginVenueGame(world, room);
}

// Ignores the "Moderator" of "Activate": the player who opened the room is its moderator.
void EnterVenue(GameCall& call, Room& room, int number, pugi::xml_node response) {
  // A player has a place in one venue at a time, so a place in another room is given up before
  // this one is taken.
  Room* other = FindVenueOf(call.world, *call.player);
  if (other && other != &room) LeaveVenue(call.world, *other, other->FindActor(*call.player)->number);
  Actor& actor = *room.FindActor(number);
  actor.state = ActorState::Active;
  // AnnouncePresence has told the others that a missed actor is out. They need the actor announced
  // again before the arrival, and clearing the flag keeps AnnouncePresence from repeating it.
  if (std::exchange(actor.isMissed, false)) AnnounceActor(room, actor);
  AnnounceArrival(room, actor);
  Describe(room, actor, response);
  actor.isInvited = false;
  AdmitToVenue(call.world, room, number);
  // Comes last, after AdmitToVenue has told the player about the room and its game.
  GetEvents(call, response);
}

// Takes an actor out and lets the rest go on. The order matters: CountInVenue in ContinueWithout
// must no longer count the actor, and the room is closed only after the others have been told. An
// error other than 0 is what the player's later requests will get.
void LeaveVenue(World& world, Room& room, int number, const Fields& data, int error) {
  // A copy, because ContinueWithout needs the session, color and player after Vacate.
  const Actor actor = *room.FindActor(number);
  const int host = room.moderator;
  Vacate(room, number, data);
  // Told only if another actor has become moderator. A moderator of 0 means that there is nobody
  // to name.
  if (room.moderator && room.moderator != host) TellVenue(room, DescribeHost(room));
  ContinueWithout(world, room, actor, error);
  CloseIfDeserted(world, room);
}

// Settles the game after an actor has been vacated. With an error of 0 the session isn't noted as
// lost, so MarkPresentInVenue won't refuse it.
void ContinueWithout(World& world, Room& room, const Actor& gone, int error) {
  if (error) world.lostPlaces.emplace_front(gone.session, error);
  if (world.lostPlaces.size() > kKnownLostPlaces) world.lostPlaces.pop_back();
  if (gone.color < 0) return;
  const Contest* game = GameOfVenue(world, room);
  if (!game) return;
  LeaveContest(world, game->id, gone.player->userId);
  // A running game goes on even for a single player. A countdown needs two: if one of two players
  // leaves, the count is 1, the contest is cancelled and the room waits.
  if (game->phase == kVenuePlay || CountInVenue(room) > 1) return;
  CancelContest(world, game->id);
  WaitInVenue(room);
}

void MarkAwayFromVenue(Room& room, int number) {
  Actor& actor = *room.FindActor(number);
  actor.state = ActorState::Inactive;
  // AwayFromVenue subtracts the same constant to get back the time of stepping out, so both have
  // to change together.
  actor.returnBy = UtcMilliseconds() + kKeptInVenue;
}

void AnnouncePresence(const World& world, Room& room) {
  for (Actor& actor : room.actors) {
    const bool isAway = actor.color >= 0 && IsAwayFromVenue(actor);
    // Stores the new value and compares it with the old one, so that each change is announced once
    // and not at every call.
    if (std::exchange(actor.isMissed, isAway) == isAway) continue;
    if (isAway) {
      auto event = MakeEvent(kOutOfGame, actor.number);
      Set(event.first_child(), "ActorNum", actor.number);
      Set(event.first_child(), "UserId", actor.player->userId);
      Set(event.first_child(), "ResultReason", static_cast<int>(EndReason::DisconnectTimeout));
      TellOthers(room, actor, event);
    } else {
      AnnounceActor(room, actor);
      TellOthers(room, actor, DescribeArrival(room, actor, GameOfVenue(world, room), true));
    }
  }
}

Room* FindVenueOf(const World& world, const Player& player) {
  for (const auto& room : world.rooms) {
    const Actor* actor = room->IsVenue() ? room->FindActor(player) : nullptr;
    if (actor && !actor->IsAwaited()) return room.get();
  }
  return nullptr;
}

// Does one round of a venue's upkeep. Presence is announced and long absences end first, so that
// SendBot sees the seats that are really free, and the countdown is fitted after bots have
// answered or joined.
void AdvanceVenue(World& world, Courses& courses, Room& room) {
  AnnouncePresence(world, room);
  RemoveAbsentPlayers(world, room);
  for (const Actor& actor : std::vector(room.actors)) {
    const bool isAsked = actor.player && actor.player->IsBot() && actor.IsAwaited();
    // Looks the actor up again, because the loop runs over a copy and an earlier answer may have
    // changed the room.
    if (isAsked && room.FindActor(actor.number)) AnswerInvitation(world, courses, room, actor);
  }
  SendBot(world, room);
  FitCountdownToGuests(world, room);
  // Fetched only now, because SendBot can begin a game through AdmitToVenue.
  const Contest* game = GameOfVenue(world, room);
  if (game && game->phase == kVenuePlay) {
    HitForBots(world, courses, room, game->id);
    // Play ends early once everyone has hit, without waiting for the phase to run out.
    if (HaveAllHit(room, *game)) EndPhase(world, ChangeContest(world, game->id));
  }
  // No client fetches the events of bots, so their queues would grow without end.
  for (const Actor& actor : room.actors) {
    if (actor.player && actor.player->IsBot()) actor.player->events.clear();
  }
}

// Offers the caller the place they hold in a venue. The player counts as away from now on, until
// EnterVenue or a request with the actor's session makes the actor active again.
void GetActiveVelMoraGame(GameCall& call, pugi::xml_node) {
  Room* room = FindVenueOf(call.world, *call.player);
  if (!room) throw GameError{kNoVenueGame, "the player has no place in a venue"};
  Actor& actor = *room->FindActor(*call.player);
  MarkAwayFromVenue(*room, actor.number);
  RemoveRoomEvents(*call.player);
  InviteBack(*room, actor, room->name);
}

void RemoveActiveVelMoraGame(GameCall& call, pugi::xml_node) {
  if (&call.OtherPlayer("UserId") != call.player) throw GameError{kNotFound, "only the caller's own place"};
  // A caller without a place gets no error, so the request can be repeated.
  if (Room* room = FindVenueOf(call.world, *call.player)) {
    LeaveVenue(call.world, *room, room->FindActor(*call.player)->number);
  }
}

// After a mere sign-in the player keeps the session key. Throws GameError if the place is lost.
void MarkPresentInVenue(GameCall& call) {
  if (call.actorSession.empty()) return;
  const auto lost = std::ranges::find(call.world.lostPlaces, call.actorSession, &std::pair<std::string, int>::first);
  if (lost != call.world.lostPlaces.end()) throw GameError{lost->second, "the place in the venue is lost"};
  Room* room = FindRoom(call);
  // Only admitted actors become active here. Someone who is merely invited has no color and must
  // go through EnterVenue.
  if (room && room->IsVenue() && room->FindActor(call.actorSession)->color >= 0) {
    room->FindActor(call.actorSession)->state = ActorState::Active;
  }
}

}  // namespace localserver
