#include "social/friends/PlayerSearch.h"

#include "core/strings/StringTable.h"
#include "net/api/players/FindPlayersRequest.h"
#include "net/transport/ExecuteRequestCommand.h"

RoutineOf<std::optional<FriendsLogic::Friends>> PlayerSearch::Find(Ref<BaseCommand> parent, std::string name,
                                                                   Match match) {
  const auto request = New<FindPlayersRequest>();
  request->username = name;
  request->exactMatchOnly = match == Match::WholeName;
  const auto runner = co_await Call(
      ExecuteRequestCommand::Create(parent, request, StringTable::GetString("webrequest.findingplayers")));
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return std::nullopt;
  co_return FriendsLogic::CreateFriends(request->response->players);
}
