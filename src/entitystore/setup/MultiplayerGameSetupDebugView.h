#pragma once
#include "entitystore/setup/MultiplayerGameSetupModel.h"

class MultiplayerGameSetupViewModel {
 public:
  explicit MultiplayerGameSetupViewModel(MultiplayerGameSetupModel& model) : model(model) {}
  void Trigger(LobbyEntity action) { model.CreateUserTriggeredAction(action); }

 private:
  MultiplayerGameSetupModel& model;
};

// Debug window for the settings of a new game: a row for each group, with its options side by side.
class MultiplayerGameSetupDebugView {
 public:
  explicit MultiplayerGameSetupDebugView(MultiplayerGameSetupModel& model) : viewModel(model) {}
  void Render(LobbyDataViewContext& context);

 private:
  void RenderOptionGroup(MultiplayerGameSetupComponents::OptionGroupType type);
  void RenderButton(const char* label, MultiplayerGameSetupComponents::ActionType action);

  MultiplayerGameSetupViewModel viewModel;
};
