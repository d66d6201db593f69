/*
 * Turns timer events and the server's assignment events into a background load of the shootout.
 * Wake marks the state as outdated and starts Load, which keeps the reply in `news` and sends a
 * null click to the listener in `waiting`. The screen then calls TakeNews to bring the model up to
 * date. Each Begin needs an End, which stops the timer, the load and the subscription.
 */
#include "events/shootouts/flow/ShootoutsWatch.h"

#include "core/text/DateTimeHelper.h"
#include "net/events/EventCode.h"
#include "net/events/EventList.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "net/transport/game/RavorerRequestHandler.h"

Ref<ShootoutsWatch> ShootoutsWatch::Begin(ShootoutsBaseCommand* screen) {
  const auto watch = New<ShootoutsWatch>();
  watch->screen = screen;
  RavorerRequestHandler::Instance().onEventsReceived.Add(&*watch, &ShootoutsWatch::OnEventsReceived);
  watch->timer = screen->CreateShootoutsSubCommand<ShootoutsTimerCommand>();
  // The watch owns the timer and the timer owns this handler, so a strong reference here would
  // keep both alive forever.
  watch->timer->Init([watch = Weak<ShootoutsWatch>(&*watch)](const auto&) {
    if (watch) watch->Wake(DateTimeHelper::WhenServerKnows(DateTime::UtcNow()));
  });
  watch->timer->Run();
  return watch;
}
void ShootoutsWatch::End() {
  timer->Destroy();
  if (loading) loading->Stop();
  RavorerRequestHandler::Instance().onEventsReceived.RemoveAll(this);
}

void ShootoutsWatch::OnEventsReceived(const EventList& events) {
  const auto isAssignment = [](const auto& event) { return event->Is(EventCode::ShootoutPlayerAssigned); };
  if (std::ranges::any_of(events, isAssignment)) Wake(DateTime::UtcNow());
}
void ShootoutsWatch::Wake(const DateTime& next) {
  // Set even while a load is running: its loop sees the flag and asks again, so a second routine
  // isn't needed.
  isOutdated = true;
  if (!loading || loading->HasEnded()) loading = screen->StartRoutine(Load(next));
}
Routine ShootoutsWatch::Load(DateTime next) {
  const ShootoutsModelPtr model = screen->GetShootoutsModel();
  for (const DateTime begin = DateTime::UtcNow(); isOutdated; next = DateTimeHelper::WhenToAsk(begin)) {
    co_await Until([next] { return next <= DateTime::UtcNow(); });
    // Cleared before sending, so that a Wake during the request shows. The reply may then be too
    // old: it is dropped, and the loop makes another pass.
    isOutdated = false;
    version = model->activeShootoutDataVersion;
    const auto request = New<GetShootoutRequest>(model->activeShootoutId);
    if (!co_await Send(screen, request, inSilence)) {
      isOutdated = true;
    } else if (!isOutdated) {
      news = *request->response;
    }
  }
  if (waiting) waiting->FakeClick(nullptr);
}
bool ShootoutsWatch::TakeNews() {
  // News is taken only once, even if it is dropped below.
  const auto taken = std::exchange(news, std::nullopt);
  if (!taken) return false;
  const ShootoutsModelPtr model = screen->GetShootoutsModel();
  if (version != model->activeShootoutDataVersion) {  // The model has changed since the request: which data is newer?
    Wake(DateTime::UtcNow());
    return false;
  }
  model->SetActiveShootoutData(*taken);
  return true;
}

// Clicks that were made while the screen was busy are dropped.
RoutineOf<Ref<GameObject>> ShootoutsWatch::Next(Ref<ClickListener> clicks) {
  // Don't wait for anything between TakeNews and this call. A load that ends in between finds no
  // listener to click, and its news would lie there until the next click.
  clicks->PopAll();
  waiting = clicks;
  co_await clicks;
  waiting = nullptr;
  co_return clicks->Pop();
}
RoutineOf<Ref<GameObject>> ShootoutsWatch::NextOrBack(Ref<ClickListener> clicks) {
  clicks->PopAll();
  waiting = clicks;
  const Ref<GameObject> clicked = co_await clicks->NextOrBack();
  waiting = nullptr;
  co_return clicked;
}
