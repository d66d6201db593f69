#include "events/shootouts/flow/ShootoutsWatch.h"

#include "net/events/EventCode.h"
#include "net/events/EventList.h"
#include "net/transport/game/RavorerRequestHandler.h"

Ref<ShootoutsWatch> ShootoutsWatch::Begin(ShootoutsBaseCommand* screen) {
  const auto watch = New<ShootoutsWatch>();
  RavorerRequestHandler::Instance().onEventsReceived.Add(&*watch, &ShootoutsWatch::OnEventsReceived);
  watch->timer = screen->CreateShootoutsSubCommand<ShootoutsTimerCommand>();
  watch->timer->Init([watch = Weak<ShootoutsWatch>(&*watch)](const auto&) {
    if (watch) watch->Wake();
  });
  watch->timer->Run();
  return watch;
}
void ShootoutsWatch::End() {
  timer->Destroy();
  RavorerRequestHandler::Instance().onEventsReceived.RemoveAll(this);
}

void ShootoutsWatch::OnEventsReceived(const EventList& events) {
  const auto isAssignment = [](const auto& event) { return event->Is(EventCode::ShootoutPlayerAssigned); };
  if (std::ranges::any_of(events, isAssignment)) Wake();
}
void ShootoutsWatch::Wake() {
  hasNews = true;
  if (waiting) waiting->FakeClick(nullptr);
}

// What was pressed while the screen was busy doesn't count.
RoutineOf<Ref<GameObject>> ShootoutsWatch::Next(Ref<ClickListener> clicks) {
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
