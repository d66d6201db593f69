/*
 * Draws the lobby's state from queries and turns button presses into user-triggered actions.
 * `Render` chooses the windows by the lobby's state, and `RenderSlot` chooses texts and buttons by
 * the slot's state. A button changes no state itself: it looks up an offered action and passes it
 * to `LobbyViewModel`, which records it in the `LobbyModel`. The helpers query without naming a
 * context, so they must run while the block opened in `Render` exists.
 */
#include "entitystore/lobby/LobbyDebugView.h"

#include "engine/data/Conversion.h"
#include "engine/ui/DebugPass.h"
#include "entitystore/DebugWindow.h"
#include "entitystore/lobby/LobbyQuery.h"

using namespace LobbyComponents;

void LobbyViewModel::Trigger(const LobbySelectResult<SlotAction>& action) {
  lobbyModel.CreateUserTriggeredAction(UserTriggeredSlotAction{action.selectedComponent, action.lobbyEntity});
}
void LobbyViewModel::Trigger(const LobbySelectResult<LobbyAction>& action) {
  lobbyModel.CreateUserTriggeredAction(UserTriggeredLobbyAction{action.selectedComponent, action.lobbyEntity});
}
void LobbyViewModel::Trigger(const LobbySelectResult<SelectFriendSlotAction>& action) {
  // A friend's row has two components on one entity: the friend's data and the slot action. The
  // slot action is what gets triggered, and the entity goes along so that the chosen friend can
  // still be read from it.
  const SlotAction slotAction = action.lobbyEntity.GetComponent<SlotAction>();
  lobbyModel.CreateUserTriggeredAction(UserTriggeredSlotAction{slotAction, action.lobbyEntity});
}

void LobbyDebugView::Render(LobbyDataViewContext& context) {
  if constexpr (DebugPass::isBuilt) {
    const LobbyDataViewContextBlock block(context);
    const auto& lobby = LobbyQuery::GetLobbyState.Many();
    // Without a lobby entity, or while a sub command is in charge, nothing is drawn, not even the
    // Quit button.
    if (lobby.empty() || lobby.front() == LobbyStateType::SubCommand) return;
    const LobbyStateType state = lobby.front();

    constexpr float slotHeight = 0.2f;  // of the screen
    constexpr int friendsWindow = 5, controlWindow = 6;
    const ImVec2 screen = DebugWindow::Screen();
    const float startY = 0.15f * screen.y, width = float(int(screen.x) / 3);
    const ImVec2 column{width, screen.y - startY};
    // Loops over a copy, because drawing a slot runs further queries and may create an action.
    for (const LobbySlotArchetype slot : std::vector(LobbyQuery::GetOrderedSlots.Many())) {
      const SlotIndex index = slot.Slot().slotIndex;
      // On a screen 1000 high each slot is 200 high and the first starts at 150, so `Slot2` starts
      // at 550 and `Slot3` ends at 950. The index is also the window's id, which keeps slots 0 to
      // 3 clear of ids 5 and 6.
      const DebugWindow window(int(index), NameOf(index), {0, float(int(index)) * screen.y * slotHeight + startY},
                               {width, slotHeight * screen.y});
      RenderSlot(slot);
    }
    if (state == LobbyStateType::SelectFriend) {
      const DebugWindow window(friendsWindow, "Select Friend", {width, startY}, column);
      RenderFriendsList(LobbyQuery::GetLobbySelectFriendStateSlotIndex.Single());
    }
    const DebugWindow window(controlWindow, "Control Section", {2 * width, startY}, column);
    if (state == LobbyStateType::ReadyValid) RenderButton("Tee Off", LobbyQuery::LobbyTeeOffAction);
    RenderButton("Quit", LobbyQuery::LobbyQuitAction);
  }
}

// Nothing happens if the action is no longer offered.
template <class ActionQuery, class... Parameter>
void LobbyDebugView::RenderButton(const char* label, const ActionQuery& action, Parameter... parameter) {
  if constexpr (DebugPass::isBuilt) {
    if (!ImGui::Button(label)) return;
    // Queried only after a press; if several actions match, the first is taken.
    const auto& offered = action.Many(parameter...);
    if (!offered.empty()) lobbyViewModel.Trigger(offered.front());
  }
}

void LobbyDebugView::RenderFriendsList(SlotIndex index) {
  if constexpr (DebugPass::isBuilt) {
    for (const auto& row : std::vector(LobbyQuery::SelectFriendSlotAction.Many(index))) {
      if (ImGui::Button(row.selectedComponent.userName.c_str())) lobbyViewModel.Trigger(row);
    }
    // Uses the same index as the rows above, so it cancels for the slot whose friend is being
    // chosen.
    RenderButton("Cancel", LobbyQuery::CancelSlotOperationAction, index);
  }
}

void LobbyDebugView::RenderSlot(LobbySlotArchetype slot) {
  if constexpr (DebugPass::isBuilt) {
    const SlotIndex index = slot.Slot().slotIndex;
    // The getter is called only if the component exists; otherwise the texts below simply end
    // without a name.
    const std::string name = slot.HasSlotUserInfo() ? slot.SlotUserInfo().userName : "";
    const auto say = [](const std::string& text) { ImGui::TextUnformatted(text.c_str()); };
    const auto secondsLeft = [index] {
      const auto& timers = LobbyQuery::GetSlotTimerPromiseBySlotIndex.Many(index);
      if (timers.empty()) return ToText(0);
      const double seconds = (timers.front().selectedComponent.expiresUTC - DateTime::UtcNow()).TotalSeconds();
      // Clamped before the modulo, so an expired timer shows 0 and not a negative number. 42.7
      // seconds show as 42, and 75.9 as 15, since whole minutes are dropped.
      return ToText(int(std::max(seconds, 0.0)) % 60);
    };
    // "Cancel" and "Kick" trigger the same kind of action; only the label differs.
    const auto offerCancel = [&](const char* label) {
      RenderButton(label, LobbyQuery::CancelSlotOperationAction, index);
    };
    switch (slot.Slot().state) {
      case SlotStateType::HostInitialState:
      case SlotStateType::GuestJoined:
      case SlotStateType::LocalGuestJoined:
      case SlotStateType::GuestHost: return say(name);
      case SlotStateType::AddPlayerState:
        say("Add A Player");
        return RenderButton("Friend", LobbyQuery::SlotGetFriendsAction, index);
      case SlotStateType::SelectFriendState: say("Add Friend"); return say("Invite From List");
      case SlotStateType::SendingInviteRequest: return say("Sending Invite - " + name);
      case SlotStateType::WaitingForInviteResult: say("Invite Sent - " + name); return offerCancel("Cancel");
      case SlotStateType::Kicking: return say("Kicking - " + name);
      case SlotStateType::Joined: say("Guest - " + name); return offerCancel("Kick");
      case SlotStateType::GuestWaitingForInviteResult: return say("Invite Sent - " + name);
      case SlotStateType::LocalGuestEquippingRequestSettingUp:
        return say("Local Guest - Property Broadcast - setting up");
      case SlotStateType::LocalGuestEquippingSettingUp:
        say("Local Guest SettingUp - " + secondsLeft());
        RenderButton("Done", LobbyQuery::SlotDoneEquippingAction, index);
        return RenderButton("Equip", LobbyQuery::SlotEquipAction, index);
      case SlotStateType::LocalGuestEquippingRequestEquipping:
        return say("Local Guest - Property Broadcast - equipping");
      case SlotStateType::LocalGuestEquippingEquipping: return say("Local Guest - Equipping");
      case SlotStateType::LocalGuestEquippingRequestDone: return say("Local Guest - Property Broadcast - done");
      case SlotStateType::EquippingSettingUp: say("SettingUp - " + secondsLeft()); return offerCancel("Kick");
      case SlotStateType::EquippingEquipping: say("Equipping"); return offerCancel("Kick");
      // These states leave the slot's window empty. They are listed instead of using a default, so
      // that a compiler can warn when a new state is not handled here.
      case SlotStateType::Invalid:
      case SlotStateType::Initial:
      case SlotStateType::GuestInitial:
      case SlotStateType::GuestAddPlayerState:
      case SlotStateType::ZaraRU: return;
    }
  }
}
