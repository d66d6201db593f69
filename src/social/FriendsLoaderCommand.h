#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/api/social/BuddyOpRequest.h"
#include "net/api/social/GetBuddyListRequest.h"
#include "net/transport/ExecuteRequestCommand.h"

// Loads the session's friends and those who ask to be, or changes a friendship. What fails leaves its list as it was.
class FriendsLoaderCommand final : public TypedBaseCommand<FriendsLoaderCommand> {
 public:
  enum class DataType {
    Friends,
    Requests,
    FriendsAndRequests,  // with the blocked players, too
    AddFriend,
    RemoveFriend,
    AcceptFriend,
    DeclineFriend
  };
  enum class Result { Success, Failure };

  DataType dataType = DataType::Friends;
  std::string userId;  // whose friendship changes
  bool showProgress = true;
  Result result = Result::Success;

 private:
  Routine RunInternal() override;
  Routine Load();
  Routine ChangeFriendship(BuddyOp operation);
  Routine LoadBuddies(GetBuddyListRequest::Type type);
  Routine LoadBlockedPlayers();
  Ref<ExecuteRequestCommand> RunnerOf(const Ref<Request>& request, const char* progressKey);
};
