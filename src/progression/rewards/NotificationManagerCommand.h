#pragma once
#include <deque>
#include <memory>

#include "core/commands/TypedBaseCommand.h"

struct BaseEvent;

// Shows the server's news of goals and achievements as banners over any screen, one at a time. A singleton; until it is
// created, the functions to pause or delay news do nothing.
class NotificationManagerCommand final : public TypedBaseCommand<NotificationManagerCommand> {
 public:
  static NotificationManagerCommand* CreateAndRun();  // or returns the existing instance
  static NotificationManagerCommand* Instance() { return *instance; }

  static void PauseNotifications();  // queues news; a visible banner stays
  static void ResumeNotifications();
  // Pauses notifications during its lifetime, so that an interrupted flow resumes them, too.
  struct Pause {
    Pause() { PauseNotifications(); }
    ~Pause() { ResumeNotifications(); }
    Pause(const Pause&) = delete;
    Pause& operator=(const Pause&) = delete;
  };

  // Delays news of the player's club until a game has ended.
  static void EnableDelayedNotifications();
  static void ReleaseDelayedNotifications();

 private:
  using News = std::shared_ptr<const BaseEvent>;

  Routine RunInternal() override;
  void OnRavorerEventReceived(const BaseEvent& event);
  Routine ShowBanner(News news);

  std::deque<News> eventQueue, delayedEventQueue;
  int pauses = 0;  // number of active pauses
  bool shouldDelayEvents = false;
  static inline ProcessWide<Weak<NotificationManagerCommand>> instance;
};
