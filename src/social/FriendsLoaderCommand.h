#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/api/social/BuddyOpRequest.h"
#include "net/api/social/GetBuddyListRequest.h"
#include "net/transport/Send.h"

struct FriendData;

// Loads the session's friends and friend requests, or changes a friendship. A failed load leaves the existing list
// unchanged.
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
    NonCCFriends  // friends whom a club can invite, in `invitable`
  };
  enum class Result { Success, Failure };

  using TypedBaseCommand::Create;
  static Ref<FriendsLoaderCommand> Create(BaseCommand* parent, DataType dataType, const std::string& userId = {});

  DataType dataType = DataType::Friends;
  std::string userId;  // whose friendship changes
  bool showProgress = true;
  Result result = Result::Success;
  std::vector<std::shared_ptr<FriendData>> invitable;  // sorted by name

  // A refusal by a player who has blocked this one counts as success, so that the block stays hidden.
  bool LooksSuccessful() const { return result == Result::Success || isIgnored; }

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
