/*
 * Turns network events into answers that the handshake commands poll. The proposal promises and
 * the match response settle on the first event of their type and ignore later ones. The skins
 * response instead gathers the actors who accepted, and counts as fulfilled as a whole once an
 * amount differs.
 */
#include "multiplayer/lobby/handshake/ChallengePromises.h"

#include "net/transport/game/RavorerLogic.h"
#include "services/ErrorTrackingManager.h"

static void LeaveBreadcrumb(const char* promise, const BaseEvent& event) {
  ErrorTrackingManager::LeaveEventBreadcrumb(promise + std::string(".Fulfill"), event);
}

void GameModeMatchplayChallengeProposalPromise::Fulfill(const RavorerGame& /*game*/, const BaseEvent& event) {
  success = false;
  const auto* proposal = event.As<ProposeEvent>();
  if (fulfilled || !proposal) return;
  LeaveBreadcrumb("GameModeMatchplayChallengeProposalPromise", event);
  fulfilled = success = true;
  stake = proposal->stake;
}

static std::vector<std::string> UserIdsOf(const RavorerGame& game) {
  std::vector<std::string> ids;
  for (const auto& actor : game.actors) ids.push_back(actor->userId);
  return ids;
}

GameModeMatchplayChallengeResponsePromise::GameModeMatchplayChallengeResponsePromise(const RavorerGame& game,
                                                                                     int credits)
    : credits(credits), playersAsked(UserIdsOf(game)) {}

// Takes a new snapshot of the players and reopens the promise, so that the next guest has to
// answer again. The stake stays the same.
void GameModeMatchplayChallengeResponsePromise::Reset(const RavorerGame& game) {
  playersAsked = UserIdsOf(game);
  success = fulfilled = false;
}

void GameModeMatchplayChallengeResponsePromise::Fulfill(const RavorerGame& game, const BaseEvent& event) {
  success = false;
  const auto* response = event.As<ProposeResponseEvent>();
  if (fulfilled || !response) return;
  LeaveBreadcrumb("GameModeMatchplayChallengeResponsePromise", event);
  fulfilled = true;
  // Any answer fulfils the promise, but it succeeds only if the user ids also match in number and
  // order. If A and B were asked and C has joined since, even an acceptance fails.
  success = response->accepted && response->stake == credits && UserIdsOf(game) == playersAsked;
}

void GameModeSkinChallengeProposalPromise::Fulfill(const RavorerGame& /*game*/, const BaseEvent& event) {
  success = false;
  if (fulfilled) return;
  welcomeEvent.reset();
  const auto* welcome = event.As<WelcomeEvent>();
  if (!welcome) return;
  LeaveBreadcrumb("GameModeSkinChallengeProposalPromise", event);
  welcomeEvent = *welcome;
  fulfilled = success = true;
}

// An actor number may have been reused for another player.
void GameModeSkinsChallengeResponsePromise::Reset(const RavorerGame& game) {
  std::erase_if(accepted,
                [&](const auto& actor) { return RavorerLogic::FindActorByNum(game, actor->actorNum) != actor; });
}

void GameModeSkinsChallengeResponsePromise::Fulfill(const RavorerGame& game, const BaseEvent& event) {
  const auto* acceptance = event.As<SkinsChallengeAcceptedEvent>();
  if (!acceptance) return;
  LeaveBreadcrumb("GameModeSkinsChallengeResponsePromise", event);
  // An existing error stays set, because Reset() doesn't clear it.
  if (acceptance->creditsNeededToPlay != creditsNeededToPlay) error = true;
  // A user id that isn't in the game is ignored, and a repeated acceptance changes nothing because
  // the actors form a set.
  if (const auto actor = RavorerLogic::FindActorByUserId(&game, acceptance->userId)) accepted.insert(actor);
}
