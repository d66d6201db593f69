/*
 * Creates an option as an entity that is also its own action, so that the view can pass the option
 * itself to CreateUserTriggeredAction when it is pressed.
 */
#include "entitystore/setup/MultiplayerGameSetupModel.h"

LobbyEntity MultiplayerGameSetupModel::CreateOption(LobbyEntity group, std::string display, int index,
                                                    std::optional<std::string> value) {
  return Create(MultiplayerGameSetupComponents::Option{group, std::move(value), std::move(display), index},
                MultiplayerGameSetupComponents::OptionAction{},
                MultiplayerGameSetupComponents::Action{MultiplayerGameSetupComponents::ActionType::Option});
}
