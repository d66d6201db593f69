#pragma once
#include <deque>
#include <memory>

#include "core/commands/TypedBaseCommand.h"

struct BaseEvent;

// Turns the server's news of goals and achievements into banners over whatever screen is open, one at a time. There is
// one for the whole run; until it is made, pausing and holding back do nothing.
class NotificationManagerCommand final : public TypedBaseCommand<NotificationManagerCommand> {
 public:
  static NotificationManagerCommand* CreateAndRun();  // or the one there is
  static NotificationManagerCommand* Instance() { return *instance; }

  static void PauseNotifications();  // news wait; a banner that is there stays
  static void ResumeNotifications();
  // Pauses for as long as it lives, so that a flow that is cut short resumes them, too.
  struct Pause {
    Pause() { PauseNotifications(); }
    ~Pause() { ResumeNotifications(); }
    Pause(const Pause&) = delete;
    Pause& operator=(const Pause&) = delete;
  };

  // The goals of the club wait for the end of a game.
  static void EnableDelayedNotifications();
  static void ReleaseDelayedNotifications();

 private:
  using News = std::shared_ptr<const BaseEvent>;

  Routine RunInternal() override;
  void OnRavorerEventReceived(const BaseEvent& event);
  Routine ShowBanner(News news);

  std::deque<News> eventQueue, delayedEventQueue;
  int pauses = 0;  // that haven't ended
  bool shouldDelayEvents = false;
  static inline ProcessWide<Weak<NotificationManagerCommand>> instance;
};
