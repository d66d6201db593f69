#pragma once
#include "shop/promotions/spender/TieredSpenderManagerCommand.h"

// A flow's subscription to the model of the event that rewards spending:
//   const auto subscription = TieredSpenderCommand::Create(this);
//   subscription->Run();
//   const TieredSpenderModel model = co_await subscription->WaitUpdate();
class TieredSpenderCommand final : public TypedBaseCommand<TieredSpenderCommand>,
                                   private ITieredSpenderManagerListener {
 public:
  enum class Result { None, Success, Cancel };
  enum class Reload { No, Yes };

  using TypedBaseCommand::Create;
  static Ref<TieredSpenderCommand> Create(BaseCommand* parent, const TieredSpenderModel& initialModel);

  // Returns the manager's model once it is loaded, or an invalid one if there is no event. Doesn't wait for a reload.
  RoutineOf<TieredSpenderModel> WaitUpdate(Reload reload = Reload::No);

  Event<void(const TieredSpenderModel&)> OnUpdate;  // for a model other than the one that this command holds
  Result result = Result::None;

 private:
  Routine RunInternal() override;
  void Destroyed() override;
  void OnLoaded(const TieredSpenderModel& model) override;
  void OnCancel() override { result = Result::Cancel; }

  Weak<TieredSpenderManagerCommand> manager;
  TieredSpenderModel tieredSpenderModel;
};
