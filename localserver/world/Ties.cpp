/*
 * Keeps the ties between players and tells them about requests, friendships and presence through
 * their event queues. Each side stores its own tie, so most changes touch both players. Whether
 * someone is there is judged by the time of their last call: events for silent players are set
 * aside and delivered when they return.
 */
#include "world/Ties.h"

#include "common/Codes.h"
#include "common/Xml.h"
#include "match/Matches.h"
#include "rooms/Venue.h"
#include "world/Purse.h"

namespace localserver {

namespace {

void SendTieChange(Player& player, const Player& other, TieChange change) {
  pugi::xml_document document;
  auto event = document.append_child("e");
  Set(event, "Code", kFriendship);
  Set(event, "Type", static_cast<int>(change));
  Set(event, "UserID", other.userId);
  Set(event, "Username", other.username);
  player.events.push_back(ToText(document));
}

// A block on either side outlasts this. A player who has blocked the other one also isn't told
// that the friendship ended.
void EndFriendship(Player& player, Player& other) {
  if (player.TieTo(other) != Tie::Blocked) player.ties[&other] = Tie::Stranger;
  if (other.TieTo(player) == Tie::Blocked) return;
  other.ties[&player] = Tie::Stranger;
  SendTieChange(other, player, kRemove);
}

// Bots accept at once. The player who asked is notified when the request is accepted.
bool AskToBeFriends(Player& player, Player& other) {
  if (other.TieTo(player) == Tie::Blocked) return false;
  if (player.TieTo(other) == Tie::Blocked) return true;
  if (other.IsBot() || player.TieTo(other) == Tie::Asks || other.TieTo(player) == Tie::Friend) {
    Player &asker = other.IsBot() ? player : other, &asked = other.IsBot() ? other : player;
    // Repeating a request to an existing friend restores both ties without another notice.
    if (asker.TieTo(asked) != Tie::Friend) SendTieChange(asker, asked, kAccept);
    player.ties[&other] = Tie::Friend;
    other.ties[&player] = Tie::Friend;
  } else {
    other.ties[&player] = Tie::Asks;
    SendTieChange(other, player, kRequest);
  }
  return true;
}

}  // namespace

bool IsSilent(const Player& player) {
  constexpr std::int64_t kLongestSilence = 3 * 60 * 1000;
  return UtcMilliseconds() - player.lastCall > kLongestSilence;
}

// The first `told` events stay in the queue, so `told` must not exceed its size. The rest is kept
// for later, or dropped for bots.
void HoldMissedEvents(Player& player, std::size_t told) {
  if (!IsSilent(player)) return;
  const auto first = player.events.begin() + static_cast<std::ptrdiff_t>(told);
  if (!player.IsBot()) player.missed.insert(player.missed.end(), first, player.events.end());
  player.events.erase(first, player.events.end());
}

// The balances come last, since the missed events may contain outdated ones.
void SendMissedEvents(Player& player) {
  if (!IsSilent(player)) return;
  player.events.insert(player.events.end(), player.missed.begin(), player.missed.end());
  player.missed.clear();
  ReportBalances(player);
}

bool ChangeTie(Player& player, Player& other, TieChange change) {
  if (&player == &other) return true;
  const Tie tie = player.TieTo(other);
  switch (change) {
    case kRequest: return AskToBeFriends(player, other);
    // Without an open request, accepting changes nothing but still succeeds.
    case kAccept: return tie != Tie::Asks || AskToBeFriends(player, other);
    case kReject:
      if (tie == Tie::Asks) EndFriendship(player, other);
      break;
    case kRemove: EndFriendship(player, other); break;
    case kBlock:
      EndFriendship(player, other);
      player.ties[&other] = Tie::Blocked;
      break;
    case kUnblock:
      // Unblocking doesn't bring back an earlier friendship.
      if (tie == Tie::Blocked) player.ties[&other] = Tie::Stranger;
      break;
  }
  return true;
}

std::vector<Player*> FriendsOf(const World& world, const Player& player) {
  auto friends = world.Everybody();
  std::erase_if(friends, [&](const Player* other) { return other == &player || player.TieTo(*other) != Tie::Friend; });
  return friends;
}

void SetPresence(const World& world, Player& player, Presence presence) {
  const Presence before = std::exchange(player.presence, presence);
  // Friends only hear of a change between offline and online.
  if ((before == Presence::Offline) == (presence == Presence::Offline)) return;
  const std::string online = presence == Presence::Offline ? "0" : "1";
  for (Player* other : world.Everybody()) {
    const bool isListening = other != &player && !IsSilent(*other);
    if (!isListening || other->TieTo(player) != Tie::Friend) continue;
    other->events.push_back(Begin(kPresence) + " UserId=\"" + player.userId + "\" Online=\"" + online + "\"/>");
  }
}

// In a venue, a player is busy only during a game.
static bool IsPlaying(const World& world, const Player& player) {
  // The venue decides alone: `isOnCourse` and matches are ignored for a player who is in one.
  if (const Room* venue = FindVenueOf(world, player)) return GameOfVenue(world, *venue) != nullptr;
  return player.isOnCourse || FindMatchOf(world, player);
}

void NoteCall(const World& world, Player& player) {
  // Must come first, or the loop below would take a returning player for silent and set them
  // offline again.
  player.lastCall = UtcMilliseconds();
  const bool isHidden = player.profile.first_child().attribute("Visibility").as_int(1) == 0;
  SetPresence(world, player,
              isHidden                   ? Presence::Offline
              : IsPlaying(world, player) ? Presence::Busy
                                         : Presence::Online);
  for (Player* other : world.Everybody()) {
    // Silence is noticed here, when somebody calls, so a player who left goes offline with the
    // next call after the three minutes.
    if (!other->IsBot() && IsSilent(*other)) SetPresence(world, *other, Presence::Offline);
  }
}

}  // namespace localserver
