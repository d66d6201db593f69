#pragma once
#include "social/friends/FriendsPageCommand.h"

// The page on which several friends are removed at once. It leads back to the list of friends.
class EditFriendsCommand final : public FriendsPageCommand {
 private:
  Routine Open() override;
};
