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

// Owns the one model of the event that rewards spending. It loads it for its first listener, and again whenever the
// server tells of progress or the player's credits change, or for the next listener after a failure. Screens listen
// through a `TieredSpenderCommand`.
class TieredSpenderManagerCommand final : public TypedBaseCommand<TieredSpenderManagerCommand> {
 public:
  enum class Result { None, Cancel };  // the last: no event runs

  static Ref<TieredSpenderManagerCommand> Create(BaseCommand* parent);  // nothing when there is one already
  static TieredSpenderManagerCommand* Instance() { return *instance; }

  void Register(ITieredSpenderManagerListener* listener);  // hears at once of a model that is there, or that none is
  void Unregister(ITieredSpenderManagerListener* listener) { std::erase(listeners, listener); }
  void Invalidate();
  void TryAgain();  // for who has asked for the event: what has failed is loaded again, and told of if it fails

  Result result = Result::None;

 private:
  Routine RunInternal() override;
  void Destroyed() override;
  Routine Load();
  Routine MonitorCredits();
  void OnEventReceived(const BaseEvent& event);
  void TellListeners();

  TieredSpenderModel tieredSpenderModel;
  bool isInvalidated = true, hasFailed = false;
  std::int64_t announcedVersion = -1;  // the credits spent that the server has pushed since the last load began
  std::vector<ITieredSpenderManagerListener*> listeners;

  static inline ProcessWide<Weak<TieredSpenderManagerCommand>> instance;
};
