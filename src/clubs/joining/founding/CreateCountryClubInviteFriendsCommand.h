/*
 * Declares the invitation page of founding a club and its panel. The panel shows either the friend
 * list or a notice for an empty one; the list reports requests for profiles and invitations
 * through events that the command handles.
 */
#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "engine/ui/motion/PlayTween.h"
#include "social/friends/FriendList.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class CCCreateNewClub3SelectFriendsPanel final : public BasePanel {
 public:
  // An empty list is valid and switches the panel to its notice.
  void Init(const FriendsLogic::Friends& friends);

  Part<Button> continueButton{this, "continueButton"};
  Part<FriendList> friendsList{this, "friendsList"};

 private:
  Part<Label> congratsLabel{this, "congratsLabel"};
  Part<Label> friendsCountLabel{this, "friendsCountLabel"};
  // Active exactly when noFriendsParent isn't.
  Part<GameObject> onlineHeaderParent{this, "onlineHeaderParent"};
  Part<GameObject> noFriendsParent{this, "noFriendsParent"};
  // Played only when there is nobody to invite.
  Part<PlayTween> noFriendsTween{this, "noFriendsTween"};
};

// The last page of founding a club: friends without a club can be invited.
class CreateCountryClubInviteFriendsCommand final : public TypedBaseCommand<CreateCountryClubInviteFriendsCommand> {
 public:
  enum class Result { Back, Continue };
  // Becomes Continue only through the continue button; a confirmed early exit leaves it at Back.
  Result result = Result::Back;

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }  // for a friend's profile
  void OnResume() override { ResumeChildCommands(); }
  Routine ShowProfile(std::int32_t csUserId);
  // Takes shared ownership, so the friend's data outlives the wait for the server.
  Routine OnCCInviteAux(std::shared_ptr<FriendData> player);

  Ref<CCCreateNewClub3SelectFriendsPanel> friendsInvitePanel;
};

Ref<CCCreateNewClub3SelectFriendsPanel> CreateCCCreateNewClub3SelectFriendsPanel();
