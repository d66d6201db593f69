/*
 * Receives the server's events for the active game, applies them to the game's state and stores
 * them in its inbox. Follow adds a listener, which remembers the game that is active at its
 * creation and registers for received events and for polling. The listener destroys itself once
 * that game is no longer the active one, while Stop removes it on request.
 */
#include "multiplayer/game/MatchNews.h"

#include "core/app/Globals.h"
#include "core/config/MobileConfigRepository.h"
#include "net/events/ClubEvents.h"
#include "net/events/EventCode.h"
#include "net/events/EventList.h"
#include "net/events/GameEndEvents.h"
#include "net/events/GameEvents.h"
#include "net/transport/game/PollingInterval.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "services/ErrorTrackingManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/rules/GameSetup.h"

namespace {
class MatchListener final : public Component {
 public:
  bool IsFollowingActiveGame() const {
    // The weak pointer doesn't keep an old game alive. The null check matters when both are gone:
    // two null pointers are equal, and no game would count as a followed one.
    const auto followed = game.lock();
    return followed && followed == GameLogic::ActiveGameSession();
  }
  void OnEvents(const EventList& events) {
    if (!IsFollowingActiveGame()) return;
    for (const auto& event : events) {
      // The state changes first, so whoever reads the event from the inbox finds the game already
      // updated.
      OnEvent(*event);
      GameLogic::Game().inbox.push_back(event);
    }
  }

 private:
  void Created() override {
    RavorerRequestHandler::Instance().onEventsReceived.Add(this, &MatchListener::OnEvents);
    PollingInterval::Add(this, MobileConfigRepository::Vars().multiplayer.pollingPeriod);
  }
  void Update() override {
    if (!IsFollowingActiveGame()) gameObject->Destroy();
  }
  static void OnEvent(const BaseEvent& event);

  const std::weak_ptr<GameSession> game = GameLogic::ActiveGameSession();
};

// Weak, because the listener may destroy itself in Update without telling Follow or Stop.
ProcessWide<Weak<MatchListener>> current;

void MatchListener::OnEvent(const BaseEvent& event) {
  if (const auto* loaded = event.As<ShotLoadCompleteEvent>()) {
    GameLogic::MarkPlayerAsLoaded(loaded->userId);
  } else if (event.Is(EventCode::ShotStart)) {
    GameLogic::MarkAllPlayersAsLoaded();
  } else if (const auto* end = event.As<GameEndEvent>()) {
    GameLogic::HandleGameEndResult(*end);
  } else if (const auto* challenge = event.As<HeadToHeadChallengeEvent>()) {
    GameLogic::HandleHeadToHeadEvent(*challenge);
  } else if (const auto* shot = event.As<WinnersCircleShotEvent>()) {
    if (!GameLogic::IsWinnerCircleGame()) return;  // a late event must not decide the current match
    GameLogic::HandleWinnersCircleShotEvent(*shot);
  } else if (const auto* transit = event.As<GameStateTransitEvent>()) {
    GameLogic::HandleGameStateTransitEvent(*transit);
  } else if (!event.Is(EventCode::HitBallTimeout) && !event.Is(EventCode::PlayerOutOfGame) &&
             !event.Is(EventCode::ResumableGame)) {
    // Other kinds change nothing here and leave no breadcrumb, but OnEvents still puts them into
    // the inbox. The three kinds tested above only leave a breadcrumb.
    return;
  }
  ErrorTrackingManager::LeaveEventBreadcrumb("PlayMPGameCommand.OnRavorerEventReceived", event);
}
}  // namespace

void MatchNews::Follow(const EventList& before) {
  // A second call for the same game keeps the listener, so events aren't handled twice. The events
  // passed in aren't handled then either.
  if (*current && (*current)->IsFollowingActiveGame()) return;
  Stop();
  *current = AddService<MatchListener>();
  (*current)->OnEvents(before);
}

void MatchNews::Stop() {
  if (!*current) return;
  // Deregistered before it is destroyed, so that the handler no longer calls a listener that is
  // about to go.
  RavorerRequestHandler::Instance().onEventsReceived.RemoveAll(*current);
  (*current)->gameObject->Destroy();
  *current = nullptr;
}
