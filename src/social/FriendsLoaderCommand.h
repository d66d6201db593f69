#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/api/social/GetBuddyListRequest.h"
#include "net/transport/ExecuteRequestCommand.h"

// Loads the session's friends and those who ask to be. What fails leaves its list as it was.
class FriendsLoaderCommand final : public TypedBaseCommand<FriendsLoaderCommand> {
 public:
  enum class DataType { Friends, Requests, FriendsAndRequests };  // the last with the blocked players, too
  enum class Result { Success, Failure };

  DataType dataType = DataType::Friends;
  bool showProgress = true;
  Result result = Result::Success;

 private:
  Routine RunInternal() override;
  Routine LoadBuddies(GetBuddyListRequest::Type type);
  Routine LoadBlockedPlayers();
  Ref<ExecuteRequestCommand> RunnerOf(const Ref<Request>& request, const char* progressKey);
};
