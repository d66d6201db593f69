#include "social/friends/PlayerSearch.h"

#include "core/strings/StringTable.h"
#include "net/api/players/FindPlayersRequest.h"
#include "net/transport/Send.h"

RoutineOf<std::optional<FriendsLogic::Friends>> PlayerSearch::Find(Ref<BaseCommand> parent, std::string name,
                                                                   Match match) {
  const auto request = New<FindPlayersRequest>();
  request->username = name;
  request->exactMatchOnly = match == Match::WholeName;
  if (!co_await Send(parent, request, StringTable::GetString("webrequest.findingplayers"))) co_return std::nullopt;
  co_return FriendsLogic::CreateFriends(request->response->players);
}
