#pragma once
#include "events/shootouts/flow/ShootoutsTimerCommand.h"
#include "net/api/events/GetShootoutRequest.h"
#include "ui/ClickListener.h"

struct EventList;

// Follows the shootout for a screen: its schedule, and what the server tells. Nobody has asked for that: the new state
// loads while the player goes on, as often as it takes, and only then the screen wakes with an empty click.
//   if (watch->TakeNews()) co_await ShowAnew();
//   const auto clicked = co_await watch->NextOrBack(panel->clicks);  // absent: there is news
class ShootoutsWatch final : public Object {
 public:
  static Ref<ShootoutsWatch> Begin(ShootoutsBaseCommand* screen);
  void End();

  bool TakeNews();  // into the screen's model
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
  std::optional<GetShootoutResponse> news;  // for the model as it was when they were asked for
  std::int32_t version = 0;                 // of that
};
