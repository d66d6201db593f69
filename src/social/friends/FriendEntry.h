#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/controls/Button.h"
#include "net/records/CallRouterEnums.h"
#include "social/FriendData.h"

class ProfileImageAndBadgesEntry;

// A player as a row of any list of friends or clubs: the template "Friends/FriendEntry". The mode decides which buttons
// it has. Lists that may be long hold their rows in a `FriendList`.
class FriendEntry final : public TemplateParts {
 public:
  FriendEntry();
  ~FriendEntry() override;

  enum class Mode { Friend, Request, SearchResult, Edit, CC = 5, CCInvitation, Blocked };

  static FriendEntry* Of(GameObject* clicked);  // the row that contains `clicked`, or null
  static bool CanAddFriend(const std::string& userId);

  void Init(Mode displayMode, std::shared_ptr<FriendData> player);  // call only once
  void SetPlayerData();
  void ShowAddButton(bool isInvited);  // or the "pending" message if invited; neither if the player can't be invited
  void ShowInvite() { ccPendingButton->gameObject->SetActive(false); }
  void SelectForEdit(bool selected);
  void OnCCInviteClick();

  Mode mode = Mode::Friend;
  std::shared_ptr<FriendData> friendData;
  bool isSelected = false;

  Event<void(GameObject*)> OnProfileSelect;  // with the clicked button; for the add button, with the row itself
  Event<void(const std::string& userId)> OnPlaySelect;
  Event<void(const std::shared_ptr<FriendData>&)> OnCCSendInvite;

  Part<GameObject> activeButtonsParent{this, "activeButtonsParent"};
  Part<GameObject> singleButtonParent{this, "singleButtonParent"};
  Part<Button> playerProfileButton{this, "playerProfileButton"};
  Part<Button> addFriendButton{this, "addFriendButton"};
  Part<Button> approveButton{this, "approveButton"};
  Part<Button> declineButton{this, "declineButton"};
  Part<Button> unBlockButton{this, "unBlockButton"};
  Part<Button> ccPendingButton{this, "ccPendingButton"};
  Part<Button> ccCancelInvitationButton{this, "ccCancelInvitationButton"};

 private:
  void ShowMode();
  void SetSuggestion(RecommendationType reason);
  void SetLabels();
  void LoadImages();
  void RenameButtons(const std::string& userId);
  void ListenToButtons();

  Part<GameObject> pendingMessageParent{this, "pendingMessageParent"};
  Part<GameObject> notificationParent{this, "notificationParent"};
  Part<GameObject> addDeclineRequestParent{this, "addDeclineRequestParent"};
  Part<GameObject> suggestedReasonParent{this, "suggestedReasonParent"};
  Part<GameObject> cancelInvitationRequestParent{this, "cancelInvitationRequestParent"};
  Part<GameObject> countryClubPendingStatusParent{this, "countryClubPendingStatusParent"};
  Part<GameObject> selectionBox{this, "selectionBox"};
  Part<GameObject> averageScoreParent{this, "averageScoreParent"};
  Part<Label> suggestedReasonLabel{this, "suggestedReasonLabel"};
  Part<Label> playerNameLabel{this, "playerNameLabel"};
  Part<Label> playerAverageScoreLabel{this, "playerAverageScoreLabel"};
  Part<Label> playerLevelLabel{this, "playerLevelLabel"};
  Part<Label> playerTierLabel{this, "playerTierLabel"};
  Part<Label> statusLabel{this, "statusLabel"};
  Part<Label> addLabel{this, "addLabel"};
  Part<Sprite> statusDot{this, "statusDot"};
  Part<GUIStreamedTexture> playerFlagTexture{this, "playerFlagTexture"};
  Part<ProfileImageAndBadgesEntry> playerProfile{this, "playerProfile"};
  Value<int> selectedTween{this, "selectedTween", 1};
};
