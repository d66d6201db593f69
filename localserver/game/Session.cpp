/*
 * Signs players in and delivers the events that wait for them. Login finds the player by password
 * and AutoLogin by the cookie that Login set; both then go through SignIn, which issues the
 * session. Each client of a player has its own queue in `unheard`, created at sign-in or at its
 * first GetEvents. Poll brings the venue and the rooms up to date before it calls GetEvents, so
 * that what happens there can go out in the same response.
 */
#include "common/Codes.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "game/CoinGames.h"
#include "match/Matches.h"
#include "play/WinnersCircle.h"
#include "rooms/Bots.h"
#include "rooms/Resuming.h"
#include "rooms/Seats.h"
#include "rooms/Venue.h"
#include "world/Ties.h"
#include "world/Videos.h"

namespace localserver {

namespace {

constexpr int kRequestedDeletion = 4;

void SignIn(GameCall& call, Player& player, pugi::xml_node response) {
  // Checked before anything changes, so a refused sign-in leaves the player as they were.
  if (player.isDisabled) throw GameError{kDisabled, "the account is disabled"};
  player.missed.clear();
  NoteCall(call.world, player);
  LeaveRoomsAtSignIn(call, player);
  // Not when only the session is renewed: the client may still show the end of the round that would be replaced.
  const bool isStart = player.unheard.try_emplace(call.client).second;
  // try_emplace adds a queue only for a client that has none yet, which tells a new sign-in from a
  // renewed session.
  if (isStart) {
    RestoreRound(call.world, player);
    PostUnseenChestNotice(call.world, player);
  }
  CollectMissedRewards(call, player);
  Set(response, "SID", call.world.Issue("session", &player));
  Set(response, "ASID", "");
  auto status = response.append_child("Status");
  Set(status, "UserID", player.userId);
  Set(status, "Username", player.username);
  Set(status, "Culture", "en-US");
  Set(status, "NumOnline", 1);
}

// Tries the text as a name first, then as an email address. It also returns disabled accounts and
// leaves it to SignIn to refuse them; otherwise their status couldn't be asked for, nor could they
// be reactivated.
Player& FindByPassword(GameCall& call) {
  Player* player = call.world.FindByName(call.Parameter("Username"));
  if (!player) player = call.world.FindByEmail(call.Parameter("Username"));
  if (!player || !player->password.Is(call.Parameter("Password"))) {
    throw GameError{kNotRegistered, "no player of this name and password"};
  }
  return *player;
}

}  // namespace

void EnqueueClient(GameCall& call, pugi::xml_node response) {
  Set(response, "ClientID", call.world.Issue("client", nullptr));
  Set(response, "NumInQueue", 0);
  Set(response, "Pos", 0);
  call.headers.emplace_back("Set-Cookie", "JexQ=" + RandomId() + "; path=/");
}

void Login(GameCall& call, pugi::xml_node response) {
  Player& player = FindByPassword(call);
  SignIn(call, player, response);
  call.headers.emplace_back("Set-Cookie", "Jex=" + call.world.Issue("cookie", &player) + "; path=/");
}

// Sets no new cookie, so the one from Login stays in use.
void AutoLogin(GameCall& call, pugi::xml_node response) {
  Player* player = call.world.FindHolder("cookie", ReadCookie(call.cookies, "Jex"));
  if (!player) throw GameError{kNotRegistered, "the sign-in cookie is not known"};
  SignIn(call, *player, response);
}

void GetAccountDisabledStatus(GameCall& call, pugi::xml_node response) {
  Set(response, "Status", FindByPassword(call).isDisabled ? kRequestedDeletion : 0);
  Set(response, "UtcStartTime", 0);
  Set(response, "UtcEndTime", 0);
}

void ReactivateAccount(GameCall& call, pugi::xml_node) { FindByPassword(call).isDisabled = false; }

void GetConfiguration(GameCall&, pugi::xml_node response) {
  Set(response, "VideoAdsLimit", kVideosPerDay);
  Set(response, "VideoAdsLimitNextResetTime", NextVideoReset());
}

void Poll(GameCall& call, pugi::xml_node response) {
  MarkPresentInVenue(call);
  AdvanceRooms(call.world, call.courses);
  GetEvents(call, response);
}

void GetEvents(GameCall& call, pugi::xml_node response) {
  RemoveSilentPlayers(call);
  AdvanceMatches(call.world, call.courses);
  // A player who is signed in on two devices gets every event on both.
  Player& player = *call.player;
  // Has to come before the copying: a client without a queue would miss the events that are
  // cleared below.
  player.unheard.try_emplace(call.client);
  for (auto* waiting : {&player.events, &player.news}) {
    // With devices A and B, a call from A puts a waiting event in both queues. A takes it at once,
    // and B gets it with its own next call.
    for (auto& [client, queue] : player.unheard) queue.insert(queue.end(), waiting->begin(), waiting->end());
    waiting->clear();
  }
  auto events = response.append_child("Events");
  // exchange leaves an empty queue behind, so a client is given an event once.
  for (const std::string& event : std::exchange(player.unheard[call.client], {})) {
    events.append_buffer(event.data(), event.size());
  }
}

}  // namespace localserver
