#pragma once
#include "core/commands/TypedBaseCommand.h"

class BonusMenuPanel;
class FTECoverPanel;
class NoClickPanel;
class ViewGoalsPanel;

// Points at each finished goal in turn, then at the daily rewards. The goals screen collects the rewards.
class FTEGoalsCommand final : public TypedBaseCommand<FTEGoalsCommand> {
 public:
  static Ref<FTEGoalsCommand> Create(BaseCommand* parent, ViewGoalsPanel* goalsPanel, BonusMenuPanel* menu);
  void HidePanel();  // while stars are collected
  void CollectNextGoal();

 private:
  void OnRun() override { StartRoutine(Begin()); }
  Routine Begin();
  void PointAt(GameObject* target, bool isBackButton = false);

  Weak<ViewGoalsPanel> viewGoalsPanel;
  Weak<BonusMenuPanel> bonusMenuPanel;
  Ref<FTECoverPanel> coverPanel;
  Ref<NoClickPanel> noClickPanel;
  Ref<::Run> keysOff;
  bool hasBegun = false;
};
