/*
 * Connects a flow to the manager's model in two ways. RunInternal registers the command for later
 * changes, which OnLoaded passes on through OnUpdate, while WaitUpdate uses a short-lived blocker
 * to get one answer and keeps it as the model to compare with. Without a manager, the run cancels
 * and WaitUpdate returns an empty model at once.
 */
#include "shop/promotions/spender/TieredSpenderCommand.h"

namespace {
// Waits for one reply from the manager, and unregisters when destroyed.
class TieredSpenderBlocker final : ITieredSpenderManagerListener {
 public:
  TieredSpenderBlocker() : manager(TieredSpenderManagerCommand::Instance()) {
    // Register may call OnLoaded or OnCancel before it returns; isAnswered is already initialized
    // by then, so the answer is kept.
    if (manager) manager->Register(this);
  }
  ~TieredSpenderBlocker() {
    if (manager) manager->Unregister(this);
  }
  TieredSpenderBlocker(const TieredSpenderBlocker&) = delete;

  bool IsPending() const { return manager && !isAnswered; }
  TieredSpenderModel current;

 private:
  void OnLoaded(const TieredSpenderModel& model) override {
    current = model;
    isAnswered = true;
  }
  void OnCancel() override { isAnswered = true; }

  const Weak<TieredSpenderManagerCommand> manager;
  bool isAnswered = false;
};
}  // namespace

Ref<TieredSpenderCommand> TieredSpenderCommand::Create(BaseCommand* parent, const TieredSpenderModel& initialModel) {
  const auto command = Create(parent);
  command->tieredSpenderModel = initialModel;
  return command;
}

Routine TieredSpenderCommand::RunInternal() {
  manager = TieredSpenderManagerCommand::Instance();
  if (manager) {
    manager->Register(this);
  } else {
    result = Result::Cancel;
  }
  while (result == Result::None) co_await NextFrame();
}

void TieredSpenderCommand::Destroyed() {
  if (manager) manager->Unregister(this);
}

void TieredSpenderCommand::OnLoaded(const TieredSpenderModel& model) {
  const TieredSpenderModel& own = tieredSpenderModel;
  // Until a first model is held there is nothing to compare, and nothing is raised.
  if (own.progression && (own.version != model.version || *own.progression != *model.progression)) {
    OnUpdate.Raise(model);
  }
}

RoutineOf<TieredSpenderModel> TieredSpenderCommand::WaitUpdate(Reload reload) {
  // Invalidate just sets flags that the manager reads in its own loop, so the blocker can still be
  // given the old model.
  if (auto* current = TieredSpenderManagerCommand::Instance(); current && reload == Reload::Yes) current->Invalidate();
  TieredSpenderBlocker blocker;
  while (blocker.IsPending()) co_await NextFrame();
  tieredSpenderModel = blocker.current;
  co_return tieredSpenderModel;
}
