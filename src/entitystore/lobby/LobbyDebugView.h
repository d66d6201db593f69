#pragma once
#include "entitystore/LobbyDataViewContext.h"
#include "entitystore/lobby/LobbyModel.h"

class LobbyViewModel {
 public:
  explicit LobbyViewModel(LobbyModel& model) : lobbyModel(model) {}
  void Trigger(const LobbySelectResult<LobbyComponents::SlotAction>& action);
  void Trigger(const LobbySelectResult<LobbyComponents::LobbyAction>& action);
  void Trigger(const LobbySelectResult<LobbyComponents::SelectFriendSlotAction>& action);

 private:
  LobbyModel& lobbyModel;
};

// The lobby's debug windows: one for each slot, one to select a friend, and one for the whole lobby.
class LobbyDebugView {
 public:
  explicit LobbyDebugView(LobbyModel& model) : lobbyViewModel(model) {}
  void Render(LobbyDataViewContext& context);

 private:
  void RenderSlot(LobbySlotArchetype slot);
  void RenderFriendsList(LobbyComponents::SlotIndex index);
  template <class ActionQuery, class... Parameter>
  void RenderButton(const char* label, const ActionQuery& action, Parameter... parameter);

  LobbyViewModel lobbyViewModel;
};
