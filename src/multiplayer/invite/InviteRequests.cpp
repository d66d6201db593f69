#include "multiplayer/invite/InviteRequests.h"

#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "multiplayer/invite/GameModeInvitePlayersPanel.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/api/social/SearchUserRequest.h"
#include "net/transport/ExecuteRequestCommand.h"

RoutineOf<std::optional<std::vector<ActorData>>> InviteRequests::FindPlayers(Ref<BaseCommand> parent,
                                                                             std::string name) {
  const auto request = New<SearchUserRequest>();
  request->username = Trim(name);
  const auto runner = co_await Call(
      ExecuteRequestCommand::Create(parent, request, StringTable::GetExpandedString("TurfWar.SearchingForMatch")));
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return std::nullopt;
  co_return request->response->actors;
}

Routine InviteRequests::ShowProfile(Ref<BaseCommand> parent, Ref<GameModeInvitePlayersPanel> panel,
                                    std::string userId) {
  const auto request = New<GetProfileRequest>(userId);
  const auto runner =
      ExecuteRequestCommand::Create(parent, request, StringTable::GetString("webrequest.updatingprofile"));
  runner->allowCancel = ExecuteRequestCommand::AfterError;
  co_await Call(Ref(runner));
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return;
  panel->ShowPlayerProfile(*request->response);
  panel->ShowPlayerInfo();
  const auto clicks = ListenTo(panel->playerInfoEntry->closeButton);
  co_await clicks->NextOrBack();
  panel->HidePlayerInfo();
}
