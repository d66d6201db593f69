#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "shop/promotions/spender/TieredSpenderModel.h"

struct BaseEvent;

class ITieredSpenderManagerListener {
 public:
  virtual void OnLoaded(const TieredSpenderModel& model) = 0;
  virtual void OnCancel() = 0;  // there is no event, or it couldn't be loaded

 protected:
  ~ITieredSpenderManagerListener() = default;
};

// Owns the model of the event that rewards spending. The model is loaded for the first listener, and again when the
// server announces progress, when the player's credits change, or for the next listener after a failure. Screens listen
// through a `TieredSpenderCommand`.
class TieredSpenderManagerCommand final : public TypedBaseCommand<TieredSpenderManagerCommand> {
 public:
  enum class Result { None, Cancel };  // the last: no event runs

  static Ref<TieredSpenderManagerCommand> Create(BaseCommand* parent);  // null if an instance exists
  static TieredSpenderManagerCommand* Instance() { return *instance; }

  void Register(ITieredSpenderManagerListener* listener);  // calls back at once if the result is already known
  void Unregister(ITieredSpenderManagerListener* listener) { std::erase(listeners, listener); }
  void Invalidate();
  void TryAgain();  // after a failure: loads again and shows errors; for players who open the event

  Result result = Result::None;

 private:
  Routine RunInternal() override;
  void Destroyed() override;
  Routine Load();
  Routine MonitorCredits();
  void OnEventReceived(const BaseEvent& event);
  void NotifyListeners();

  TieredSpenderModel tieredSpenderModel;
  bool isInvalidated = true, hasFailed = false;
  std::int64_t announcedVersion = -1;  // credits spent, from the server's latest event since the last load began
  std::vector<ITieredSpenderManagerListener*> listeners;

  static inline ProcessWide<Weak<TieredSpenderManagerCommand>> instance;
};
