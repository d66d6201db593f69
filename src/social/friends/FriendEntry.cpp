/*
 * Fills one player's row and turns its clicks into events. Init stores the mode and the player
 * first, since the later steps read them: the mode switches parts of the template on or off, and
 * the player supplies the texts and pictures. Renaming the buttons and listening to them add to
 * what is already there, so a second Init would double both. The owner of the row listens to its
 * events and can correct the add button afterwards through ShowAddButton.
 */
#include "social/friends/FriendEntry.h"

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"
#include "engine/ui/motion/PlayTween.h"
#include "player/profile/ProfileImageAndBadgesEntry.h"
#include "social/FriendsLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/look/ColorLogic.h"

FriendEntry::FriendEntry() = default;
FriendEntry::~FriendEntry() = default;

FriendEntry* FriendEntry::Of(GameObject* clicked) { return clicked ? clicked->FindInParents<FriendEntry>() : nullptr; }

bool FriendEntry::CanAddFriend(const std::string& userId) {
  return userId != PlayerLogic::CurrentPlayer()->userId && FriendsLogic::CanBecomeFriend(userId) &&
         !FriendsLogic::IsPendingFriend(userId);
}

void FriendEntry::Init(Mode displayMode, std::shared_ptr<FriendData> player) {
  mode = displayMode;
  friendData = std::move(player);
  ShowMode();
  SetPlayerData();
  RenameButtons(friendData->userId);
  ListenToButtons();
}

void FriendEntry::ShowMode() {
  notificationParent->SetActive(mode == Mode::Friend || mode == Mode::Edit);
  selectionBox->SetActive(mode == Mode::Edit);
  addDeclineRequestParent->SetActive(mode == Mode::Request);
  unBlockButton->gameObject->SetActive(mode == Mode::Blocked);
  cancelInvitationRequestParent->SetActive(mode == Mode::CCInvitation);
  countryClubPendingStatusParent->SetActive(mode == Mode::CCInvitation);
  // Each row starts as not invited. A list that knows of an invitation calls ShowAddButton again
  // after Init.
  ShowAddButton(/*isInvited=*/false);
  addLabel->SetText(StringTable::GetString(mode == Mode::CC ? "Friends.Invite" : "Profile.AddFriend"));
  if (mode == Mode::SearchResult) SetSuggestion(friendData->suggestionReason);
}

void FriendEntry::SetSuggestion(RecommendationType reason) {
  const char* key = nullptr;
  switch (reason) {
    case RecommendationType::MetInGame: key = "Friends.Suggested.Multiplayer"; break;
    case RecommendationType::CountyClub: key = "Friends.Suggested.Clubmates"; break;
    case RecommendationType::FriendOfFriend: key = "Friends.Suggested.FriendOfFriend"; break;
    // Other reasons have no text, so the label and its parent stay as they are.
    default: return;
  }
  suggestedReasonParent->SetActive(true);
  suggestedReasonLabel->SetText(Format(StringTable::GetExpandedString(key), {friendData->mutualFriend}));
}

void FriendEntry::SetPlayerData() {
  SetLabels();
  LoadImages();
}

void FriendEntry::SetLabels() {
  const FriendData& player = *friendData;
  playerNameLabel->SetText(player.username);
  // A missing score counts as zero. The next step tests the text instead of the number, so the
  // score's parent is hidden whenever this format leaves nothing to show.
  playerAverageScoreLabel->SetText(ToText(player.averageScore.value_or(Decimal()), "#.##"));
  averageScoreParent->SetActive(!playerAverageScoreLabel->Text().empty());
  playerLevelLabel->SetText(Format(StringTable::GetExpandedString("ViewAchievements.LVL"), {player.experienceLevel}));
  playerTierLabel->SetText(PlayerLogic::TierOrHallOfFame(player.tier, player.hallOfFame));

  const auto showStatus = [this](const Color& color, const char* key) {
    statusDot->SetColor(color);
    statusLabel->SetText(StringTable::GetString(key));
  };
  // Only the dot depends on whether the presence is known. The label is set in either case, and
  // reads as offline while isOnline is false.
  statusDot->gameObject->SetActive(player.isPresenceKnown);
  // Offline wins over busy: with isOnline false and isBusy true, the row is still grey.
  if (!player.isOnline) {
    showStatus(ColorLogic::RibbonGrey, "Friends.Offline");
  } else if (player.isBusy) {
    showStatus(ColorLogic::Red, "Friends.Busy");
  } else {
    showStatus(ColorLogic::Green, "Friends.Online");
  }
}

void FriendEntry::LoadImages() {
  const FriendData& player = *friendData;
  if (!player.countryCode.empty()) {
    ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(player.countryCode + ".png"), playerFlagTexture,
                      ImageLoader::SetActive);
  }
  const std::string url = player.avatarProfile.empty()
                              ? MediaProvider::GetProfileImageUrl(player.userId)
                              : MediaProvider::GetAvatarImageUrl(player.avatarProfile, player.customAvatar);
  playerProfile->Init(url, player.badges, /*placeOnLeft=*/true);
}

void FriendEntry::RenameButtons(const std::string& userId) {
  for (Button* button : {&*playerProfileButton, &*approveButton, &*declineButton}) {
    // The suffix is appended to the current name: user "42" adds "_42", and another call would
    // make it "_42_42".
    button->gameObject->name += "_" + userId;
  }
}

void FriendEntry::ListenToButtons() {
  // These three share one event, so a listener has to tell them apart by the clicked object.
  for (Button* button : {&*playerProfileButton, &*approveButton, &*declineButton}) {
    button->onClick.Add(this, [this](GameObject* clicked) { OnProfileSelect.Raise(clicked); });
  }
  addFriendButton->onClick.Add(this, [this](GameObject*) {
    // The pending message comes before the event, so a listener that takes the invitation back at
    // once has the last word on the button.
    ShowAddButton(/*isInvited=*/true);
    OnProfileSelect.Raise(gameObject);
  });
}

void FriendEntry::ShowAddButton(bool isInvited) {
  // In CC mode anyone can be asked, while a search result must also pass CanAddFriend. In the
  // remaining modes this is false, which keeps the add button hidden.
  const bool canAsk = mode == Mode::CC || (mode == Mode::SearchResult && CanAddFriend(friendData->userId));
  singleButtonParent->SetActive(canAsk && !isInvited);
  // The invited player may already have accepted.
  pendingMessageParent->SetActive(isInvited && (canAsk || FriendsLogic::IsFriend(friendData->userId)));
}

void FriendEntry::SelectForEdit(bool selected) {
  isSelected = selected;
  PlayTween* playTween = PartOf<PlayTween>(gameObject);
  playTween->group = selectedTween;
  playTween->Play(selected);
}

void FriendEntry::OnCCInviteClick() {
  OnCCSendInvite.Raise(friendData);
  ShowAddButton(/*isInvited=*/true);
}
