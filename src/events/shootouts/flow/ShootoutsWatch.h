#pragma once
#include "events/shootouts/flow/ShootoutsTimerCommand.h"
#include "net/api/events/GetShootoutRequest.h"
#include "ui/ClickListener.h"

struct EventList;

// Watches the shootout's schedule and the server's events for a screen. Loads the new state in the background, with new
// tries after failures, and then gives the screen a null click.
//   if (watch->TakeNews()) co_await RebuildPanel();
//   const auto clicked = co_await watch->NextOrBack(panel->clicks);  // null: there is news
class ShootoutsWatch final : public Object {
 public:
  static Ref<ShootoutsWatch> Begin(ShootoutsBaseCommand* screen);
  void End();

  bool TakeNews();  // updates the screen's model
  RoutineOf<Ref<GameObject>> Next(Ref<ClickListener> clicks);
  RoutineOf<Ref<GameObject>> NextOrBack(Ref<ClickListener> clicks);

 private:
  void OnEventsReceived(const EventList& events);
  void Wake(const DateTime& next);
  Routine Load(DateTime next);

  Weak<ShootoutsBaseCommand> screen;
  Ref<ShootoutsTimerCommand> timer;
  Weak<ClickListener> waiting;
  Ref<Run> loading;
  bool isOutdated = false;                  // since the last request
  std::optional<GetShootoutResponse> news;  // loaded, but not yet taken by the screen
  std::int32_t version = 0;                 // of the model when requested
};
