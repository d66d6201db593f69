#include "multiplayer/match/MPAutoLobbyCommand.h"

#include "core/NotBuilt.h"

using LobbyRef = Ref<MPAutoLobbyCommand>;

LobbyRef MPAutoLobbyCommand::Create(BaseCommand* parent, const GameRoomResponse&,
                                    const std::shared_ptr<MpLobbyShootoutsNavSession>&, TimeOut) {
  return TypedBaseCommand::Create(parent);
}
LobbyRef MPAutoLobbyCommand::Create(BaseCommand* parent, const GameRoomResponse&, std::vector<std::string>, TimeOut) {
  return TypedBaseCommand::Create(parent);
}
LobbyRef MPAutoLobbyCommand::Create(BaseCommand* parent, const GameRoomResponse&, TimeOut) {
  return TypedBaseCommand::Create(parent);
}

Routine MPAutoLobbyCommand::RunInternal() { co_return NotBuilt("multiplayer: the automatic lobby"); }
