/*
 * Keeps one model for its listeners and decides when to load it again. A loop checks isInvalidated
 * and the announced version between frames; server events, credit changes and callers just set
 * these, so the loads run one after the other. Load empties the model, awaits the request and
 * tells the listeners. Once the result is Cancel, the loop ends, and Register answers newcomers
 * with OnCancel.
 */
#include "shop/promotions/spender/TieredSpenderManagerCommand.h"

#include <algorithm>

#include "net/events/PlayerEvents.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "services/ErrorTrackingManager.h"
#include "shop/promotions/spender/TieredSpenderRequests.h"
#include "state/player/PlayerLogic.h"

Ref<TieredSpenderManagerCommand> TieredSpenderManagerCommand::Create(BaseCommand* parent) {
  // An instance whose object is marked no longer counts, so a new one may take its place.
  if (Instance() && !Instance()->gameObject->IsMarked()) return nullptr;
  const auto command = TypedBaseCommand::Create(parent);
  *instance = command;
  return command;
}

void TieredSpenderManagerCommand::Destroyed() { listeners.clear(); }

void TieredSpenderManagerCommand::Register(ITieredSpenderManagerListener* listener) {
  listeners.push_back(listener);
  // If no case below answers, the listener hears from the next NotifyListeners.
  if (result == Result::Cancel) {
    listener->OnCancel();
  } else if (tieredSpenderModel.IsValid()) {
    listener->OnLoaded(tieredSpenderModel);
  } else if (hasFailed) {
    isInvalidated = true;
  }
}

void TieredSpenderManagerCommand::Invalidate() {
  isInvalidated = true;
  hasFailed = false;
}
void TieredSpenderManagerCommand::TryAgain() {
  if (hasFailed) Invalidate();
}

Routine TieredSpenderManagerCommand::RunInternal() {
  RavorerRequestHandler::Instance().onEventReceived.Add(this, &TieredSpenderManagerCommand::OnEventReceived);
  StartRoutine(MonitorCredits());
  while (listeners.empty()) co_await NextFrame();
  while (result == Result::None) {
    if (isInvalidated || tieredSpenderModel.version < announcedVersion) co_await Load();
    co_await NextFrame();
  }
}

// Progress that the server announces during the request causes another load.
Routine TieredSpenderManagerCommand::Load() {
  // Both are reset before the request, so that a change noticed while it runs isn't lost but leads
  // to another load.
  isInvalidated = false;
  announcedVersion = -1;
  // A listener that registers during the load thus waits for the new model instead of getting the
  // old one.
  tieredSpenderModel = {};
  const auto load = LoadTieredSpenderProgressCommand::Create(this);
  load->isQuiet = hasFailed;  // the error has been shown once; the store's many listeners would repeat it
  co_await Call(load);
  tieredSpenderModel = load->model;
  if (load->hasNoEvent) result = Result::Cancel;
  hasFailed = !tieredSpenderModel.IsValid();
  NotifyListeners();
}

void TieredSpenderManagerCommand::NotifyListeners() {
  // Goes through a copy, as a callback may register or unregister listeners, which would break an
  // iteration over the list itself.
  for (ITieredSpenderManagerListener* listener : std::vector(listeners)) {
    if (std::ranges::count(listeners, listener) == 0) continue;  // unregistered by an earlier listener
    if (tieredSpenderModel.IsValid()) {
      listener->OnLoaded(tieredSpenderModel);
    } else {
      listener->OnCancel();
    }
  }
}

void TieredSpenderManagerCommand::OnEventReceived(const BaseEvent& event) {
  const auto* progress = event.As<TieredSpenderProgressEvent>();
  if (!progress) return;
  ErrorTrackingManager::LeaveEventBreadcrumb("TieredSpenderManagerCommand.OnEventReceived", *progress);
  announcedVersion = progress->totalSpent;
}

Routine TieredSpenderManagerCommand::MonitorCredits() {
  // The user counts too: after a switch between two players who both have 50 credits, the model is
  // loaded again.
  std::pair<std::string, std::int32_t> known;  // whose credits, and how many
  while (result == Result::None) {
    if (const auto& player = PlayerLogic::CurrentPlayer();
        player && (player->userId != known.first || player->credits != known.second)) {
      known = {player->userId, player->credits};
      Invalidate();
    }
    co_await NextFrame();
  }
}
