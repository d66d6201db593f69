#pragma once
#include "events/shootouts/flow/ShootoutsTimerCommand.h"
#include "ui/ClickListener.h"

struct EventList;

// Follows the shootout for a screen: its schedule, and what the server tells. A screen doesn't change under the
// player's finger: it wakes with an empty click, and loads anew.
//   if (watch->TakeNews()) co_await Reload();
//   const auto clicked = co_await watch->NextOrBack(panel->clicks);  // absent: there is news
class ShootoutsWatch final : public Object {
 public:
  static Ref<ShootoutsWatch> Begin(ShootoutsBaseCommand* screen);
  void End();

  bool TakeNews() { return std::exchange(hasNews, false); }
  RoutineOf<Ref<GameObject>> Next(Ref<ClickListener> clicks);
  RoutineOf<Ref<GameObject>> NextOrBack(Ref<ClickListener> clicks);

 private:
  void OnEventsReceived(const EventList& events);
  void Wake();

  Ref<ShootoutsTimerCommand> timer;
  Weak<ClickListener> waiting;
  bool hasNews = false;
};
