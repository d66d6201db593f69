#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/api/social/BuddyOpRequest.h"
#include "net/api/social/GetBuddyListRequest.h"
#include "net/transport/Send.h"

struct FriendData;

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
    DeclineFriend,
    NonCCFriends  // those whom a club can invite, in `invitable`
  };
  enum class Result { Success, Failure };

  using TypedBaseCommand::Create;
  static Ref<FriendsLoaderCommand> Create(BaseCommand* parent, DataType dataType, const std::string& userId = {});

  DataType dataType = DataType::Friends;
  std::string userId;  // whose friendship changes
  bool showProgress = true;
  Result result = Result::Success;
  std::vector<std::shared_ptr<FriendData>> invitable;  // by name

  // A player must not learn that the other one has blocked them: to them that refusal looks like success.
  bool SeemsToHaveSucceeded() const { return result == Result::Success || isIgnored; }

 private:
  Routine RunInternal() override;
  Routine Load();
  Routine ChangeFriendship(BuddyOp operation);
  Routine LoadBuddies(GetBuddyListRequest::Type type);
  Routine LoadBlockedPlayers();
  Routine LoadSwingDeviceBuddies();
  Routine LoadNonCCFriends();
  SendOptions Progress(const char* key) const;

  bool isIgnored = false;
};
