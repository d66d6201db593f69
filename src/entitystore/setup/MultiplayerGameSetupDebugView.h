#pragma once
#include "entitystore/setup/MultiplayerGameSetupModel.h"

// What the user does to the settings
class MultiplayerGameSetupViewModel {
 public:
  explicit MultiplayerGameSetupViewModel(MultiplayerGameSetupModel& model) : model(model) {}
  void Trigger(LobbyEntity action) { model.CreateUserTriggeredAction(action); }

 private:
  MultiplayerGameSetupModel& model;
};

// The settings of a new game as a developers' window: a row for each group, with its options beside each other.
class MultiplayerGameSetupDebugView {
 public:
  explicit MultiplayerGameSetupDebugView(MultiplayerGameSetupModel& model) : viewModel(model) {}
  void Render(LobbyDataViewContext& context);

 private:
  void RenderOptionGroup(MultiplayerGameSetupComponents::OptionGroupType type);
  void RenderButton(const char* label, MultiplayerGameSetupComponents::ActionType action);

  MultiplayerGameSetupViewModel viewModel;
};
