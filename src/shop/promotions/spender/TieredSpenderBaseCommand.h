#pragma once
#include "core/commands/BaseCommand.h"
#include "engine/object/GameObject.h"
#include "shop/promotions/spender/TieredSpenderModel.h"

class ClickListener;
class TieredSpenderPanel;

// Base of all screens, cards and widgets of the event that rewards spending. Keeps the panel up to date with the model
// and passes on the clicks; ends with Cancel if no event is running.
class TieredSpenderBaseCommand : public BaseCommand {
 public:
  enum class Result { None, Cancel, Clicked, HomeBack };

  Weak<GameObject> anchor;  // parent of the card or widget; set it before the run
  Result result = Result::None;

 protected:
  virtual Ref<TieredSpenderPanel> CreatePanel() = 0;
  virtual Routine ProcessClick(Ref<GameObject> clicked);  // ignores it
  virtual void OnAfterDependency() {}                     // the model is there, and the panel shows
  virtual void CheckForFte() {}
  virtual bool ShouldCancelIfEndReached() const { return false; }
  void SetResult(Result to);

  Ref<TieredSpenderPanel> panel;
  TieredSpenderModel tieredSpenderModel;
  bool shouldUpdate = true;
  bool takesBackKey = false;  // as a click

 private:
  Routine RunInternal() override;
  void OnUpdate(const TieredSpenderModel& model);
  void ListenToButtons();

  Ref<ClickListener> clickListener;
};
