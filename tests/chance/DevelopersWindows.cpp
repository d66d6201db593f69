#include "chance/DevelopersWindows.h"

#include <functional>

#include "engine/object/World.h"
#include "entitystore/entry/MultiplayerGameOptionsCommand.h"
#include "entitystore/lobby/LobbyQuery.h"
#include "entitystore/lobby/MultiplayerLobbyCommand.h"
#include "entitystore/setup/MultiplayerGameSetupCommand.h"
#include "menu/TopMenuPlayPanel.h"
#include "net/transport/ClientSession.h"
#include "social/invitations/ClientInvitationEntry.h"
#include "social/invitations/Invitation.h"

namespace {
namespace Setup = MultiplayerGameSetupQuery;
using WindowButtons = std::vector<std::pair<std::string, std::function<void()>>>;

template <class Command>
Command* FindRunning() {
  Command* command = BaseCommand::Root()->FindInChildren<Command>();
  return command && command->IsRunning() ? command : nullptr;
}

void AddButtons(WindowButtons& buttons, MultiplayerLobbyCommand& lobby) {
  LobbyDataViewContext context(lobby.Model());
  const LobbyDataViewContextBlock block(context);
  const auto add = [&](const auto& rows) {
    for (const auto& row : rows)
      buttons.emplace_back("lobby", [=, &lobby] { LobbyViewModel(lobby.Model()).Trigger(row); });
  };
  const auto& states = LobbyQuery::GetLobbyState.Many();
  if (states.empty() || states.front() == LobbyComponents::LobbyStateType::SubCommand) return;
  if (states.front() == LobbyComponents::LobbyStateType::ReadyValid) add(LobbyQuery::LobbyTeeOffAction.Many());
  add(LobbyQuery::LobbyQuitAction.Many());
  for (const auto& slot : std::vector(LobbyQuery::GetOrderedSlots.Many())) {
    const LobbyComponents::SlotIndex index = slot.Slot().slotIndex;
    add(LobbyQuery::CancelSlotOperationAction.Many(index));
    add(LobbyQuery::SlotGetFriendsAction.Many(index));
    add(LobbyQuery::SlotDoneEquippingAction.Many(index));
    add(LobbyQuery::SlotEquipAction.Many(index));
    add(LobbyQuery::SelectFriendSlotAction.Many(index));
  }
}

void AddButtons(WindowButtons& buttons, MultiplayerGameSetupCommand& setup) {
  LobbyDataViewContext context(setup.Model());
  const LobbyDataViewContextBlock block(context);
  const auto add = [&](const std::string& name, LobbyEntity entity) {
    buttons.emplace_back(name, [=, &setup] { setup.Model().CreateUserTriggeredAction(entity); });
  };
  for (const auto& group : std::vector(Setup::GetOptionGroup.Many())) {
    if (group.IsLocked()) continue;
    for (const auto& option : Setup::GetOrderedOptionsByType.Many(group.Type())) {
      add(option.DisplayValue(), option.lobbyEntity);
    }
  }
  for (const auto type : {Setup::ActionType::CreateGame, Setup::ActionType::Quit}) {
    for (const auto& action : Setup::GetActionByType.Many(type)) {
      for (int more = 0; more < 10; ++more) add(NameOf(type), action.lobbyEntity);  // ten times as likely as a setting
    }
  }
}

void AddButtons(WindowButtons& buttons, TopMenuPlayPanel& menu) {
  const auto add = [&](const std::string& name, const std::shared_ptr<Invitation>& invitation) {
    buttons.emplace_back(name, [=, &menu] {
      const Ref<GameObject> clicked = GameObject::Create(name, menu.gameObject);
      if (invitation) clicked->Add<ClientInvitationEntry>()->Init(invitation);
      menu.clicks->FakeClick(clicked);
    });
  };
  add(MultiplayerGameOptionsCommand::hostName, nullptr);
  for (const auto& invitation : ClientSession::Instance().invitations) {
    if (invitation->type == Invitation::Type::Invite_Client) add(MultiplayerGameOptionsCommand::joinName, invitation);
  }
}
}  // namespace

std::string DevelopersWindows::PressAny(std::mt19937& chance) {
  WindowButtons buttons;
  if (auto* lobby = FindRunning<MultiplayerLobbyCommand>()) {
    AddButtons(buttons, *lobby);
  } else if (auto* setup = FindRunning<MultiplayerGameSetupCommand>()) {
    AddButtons(buttons, *setup);
  } else if (FindRunning<MultiplayerGameOptionsCommand>()) {
    auto* menu = World::Now().Root()->FindInChildren<TopMenuPlayPanel>();
    if (menu && !menu->gameObject->IsMarked()) AddButtons(buttons, *menu);
  }
  if (buttons.empty()) return {};
  const auto& [name, press] = buttons[chance() % buttons.size()];
  press();
  return name;
}
