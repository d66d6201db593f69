/*
 * Fills the card of one player and decides which buttons the viewer gets on it. Init stores the
 * player, hides the optional buttons, turns on the set for the viewer's own profile or for
 * somebody else's, and then follows the player's updates through OnPlayerUpdate. Later calls
 * change single parts of the card, such as the friendship buttons after a request. Several of them
 * read the stored player, so Init has to come first. Lists and tabs are handed on to the history
 * panel.
 */
#include "player/profile/ProfileStatsPanel.h"

#include "core/strings/ZuzuStrings.h"
#include "core/terms/JexMembershipStatus.h"
#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "engine/draw/Texture.h"
#include "play/texts/PanelLogicPlay.h"
#include "player/experience/ExperienceText.h"
#include "shop/gear/GearLogic.h"
#include "social/FriendsLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "ui/ClickListener.h"
#include "ui/PanelLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateProfileStatsPanel, ProfileStatsPanel, "ProfileStatsPanel", BaseWidth)

static void Show(Button* button, bool isShown) { button->gameObject->SetActive(isShown); }

void ProfileStatsPanel::Created() {
  clicks = New<ClickListener>();
  for (Button* button : gameObject->FindAllInChildren<Button>(GameObject::Search::All)) clicks->Attach(button);
  for (Toggle* toggle : {&*equipmentToggle, &*apparelToggle, &*statsToggle, &*scoreToggle, &*awardsToggle,
                         &*profileStatsHistoryPanel->achievementsCheckbox}) {
    clicks->Attach(toggle);
  }
}

void ProfileStatsPanel::Init(const std::shared_ptr<Player>& shown, FriendButton friendButton, bool isPlayerBlocked,
                             bool allowSellingEquipment) {
  player = shown;
  // Everything optional goes off first, because the two branches below mostly turn on what
  // applies. InitOtherProfile, for example, never touches sellButton, which would otherwise stay
  // from an earlier Init.
  for (Button* button :
       {&*takePhotoButton, &*buttonEditEquipment, &*buttonEditApparel, &*buttonEditAvatar, &*sellButton,
        &*friendAddButton, &*friendDeclineButton, &*friendRemoveButton, &*friendBlockButton, &*friendUnBlockButton,
        &*buttonCCInvite, &*buttonCCRequest, &*buttonGiftPass}) {
    Show(button, false);
  }
  // Experience, credits and coins are for the owner's eyes only. Level and tier are left alone
  // here and get their text on any profile.
  const bool isOwn = SessionLogic::IsPlayer(player->csUserId);
  for (GameObject* section : {xpProgressLabel->gameObject, &*xpSection, &*creditsSection, &*coinSection}) {
    section->SetActive(isOwn);
  }
  if (isOwn) {
    InitOwnProfile(allowSellingEquipment);
  } else {
    InitOtherProfile(friendButton, isPlayerBlocked);
  }
  // Nothing in this class turns these two tabs on again. ProfileTabs::ShowFirst fits this by
  // opening the statistics instead of the equipment in device mode.
  if (SwingDeviceManager::IsDeviceMode()) {
    equipmentToggle->gameObject->SetActive(false);
    apparelToggle->gameObject->SetActive(false);
  }

  // The subscription serves later changes; the direct call after it fills the labels now instead
  // of at the next update.
  player->onPlayerUpdate.Add(this, &ProfileStatsPanel::OnPlayerUpdate);
  OnPlayerUpdate(*player);
  playerNameLabel->SetText(player->username);
  // The month is taken after the change to local time, so a date close to the end of a month can
  // fall into the neighbouring one.
  const DateTime memberSince = player->memberSince.ToLocal();
  memberSinceLabel->SetText(ZuzuStrings::ShortMonth(memberSince.Month()) + " " + ToText(memberSince.Year()));
  averageScoreLabel->SetText(StringHelper::NumberOrDash(player->averageScore, "N2"));
  countryClubSection->SetActive(player->csCountryClubId != 0);
  countryClubLabel->SetText(player->countryClub);
  verified->SetActive(player->isVerified);
  jexFlag->SetActive(player->isVipClubMember);
  ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(player->region + ".png"), playerFlagTexture,
                    ImageLoader::SetActive);
  UpdateProfilePic();
  SetBlipCount();
}

// In the wardrobe the player may have looked at new items and taken a new picture.
void ProfileStatsPanel::OnShow() {
  // This call and UpdateProfilePic both read the stored player, so Init must have run before the
  // panel is shown.
  SetBlipCount();
  SetDirty();
  UpdateProfilePic();
}

void ProfileStatsPanel::InitOwnProfile(bool allowSellingEquipment) {
  Show(takePhotoButton, true);
  Show(sellButton, allowSellingEquipment);
  // These two are not in Init's list of hidden buttons and are therefore set both ways. On other
  // players' profiles Init hides the credits and coin sections instead.
  for (Button* button : {&*getMoreCreditsButton, &*getMoreCoinsButton})
    Show(button, !SwingDeviceManager::IsDeviceMode());
  // Either condition alone, a running game or device mode, is enough to take away all three edit
  // buttons.
  const bool canBeEdited = !SessionLogic::InGame() && !SwingDeviceManager::IsDeviceMode();
  for (Button* button : {&*buttonEditEquipment, &*buttonEditApparel, &*buttonEditAvatar}) Show(button, canBeEdited);
}
// The club buttons are set first because the branch for strangers takes two of them back, the
// invitation and the gift pass. The request to join a stranger's club stays available.
void ProfileStatsPanel::InitOtherProfile(FriendButton friendButton, bool isPlayerBlocked) {
  ShowClubButtons();
  if (friendButton == FriendButton::None) {  // a stranger
    EnableFriendButton(FriendButton::Add);
    // Has to follow EnableFriendButton: both set friendAddButton, and the flag given to Init gets
    // the last word.
    EnableBlockButtons(isPlayerBlocked);
    Show(buttonGiftPass, false);
    Show(buttonCCInvite, false);
  } else {
    EnableFriendButton(friendButton);
  }
}
// At most one kind of club action fits a pair of viewer and player. With the viewer in club 7, a
// player without a club can be invited if the viewer has the permission, a player in club 7 can
// get a gift pass if the viewer's tier is above Hack, and a player in club 9 offers nothing. A
// viewer without a club can ask to join the club of a player who has one.
void ProfileStatsPanel::ShowClubButtons() {
  const auto viewer = PlayerLogic::CurrentPlayer();
  const bool isInClub = player->csCountryClubId > 0, isViewerInClub = PlayerLogic::InCountryClub();
  Show(buttonCCInvite, !isInClub && isViewerInClub && SessionLogic::HasClubPermissions("Invite"));
  Show(buttonCCRequest, isInClub && !isViewerInClub);
  Show(buttonGiftPass,
       isInClub && viewer && player->csCountryClubId == viewer->csCountryClubId && viewer->tier > Tier::Hack);
}

// Decline shows two buttons, since a waiting request can be accepted with the add button or
// declined. None hides all three friendship buttons.
void ProfileStatsPanel::EnableFriendButton(FriendButton type) {
  const bool isBlocked = FriendsLogic::IsPlayerBlocked(player->userId);
  Show(friendAddButton, !isBlocked && (type == FriendButton::Add || type == FriendButton::Decline));
  Show(friendDeclineButton, type == FriendButton::Decline);
  Show(friendRemoveButton, type == FriendButton::Remove);
  // Blocking is offered for strangers only, so the other types hide both block buttons. For Add
  // they keep their state here, and InitOtherProfile and ShowProfileCommand::RequestFriend set
  // them right afterwards with EnableBlockButtons.
  if (type == FriendButton::Add) return;
  Show(friendBlockButton, false);
  Show(friendUnBlockButton, false);
}
// One of block and unblock is shown at a time, and the add button goes along with block, as a
// blocked player can't be asked for friendship.
void ProfileStatsPanel::EnableBlockButtons(bool isPlayerBlocked) {
  Show(friendBlockButton, !isPlayerBlocked);
  Show(friendUnBlockButton, isPlayerBlocked);
  Show(friendAddButton, !isPlayerBlocked);
  if (isPlayerBlocked) Show(buttonGiftPass, false);
}
// Nothing disappears here: an existing invitation changes the label and disables the button, and
// false enables it again.
void ProfileStatsPanel::HideCCInviteButtons(bool isInvited) {
  labelCCInvite->SetText(StringTable::GetExpandedString(isInvited ? "CC.inviteExists" : "CC.inviteDoesNotExists"));
  buttonCCInvite->SetEnabled(!isInvited);
}
void ProfileStatsPanel::HideCCRequest() {
  Show(buttonCCRequest, false);
  Show(buttonCCInvite, false);
}

// The awards tab is not in the list, so locking leaves it as it is.
void ProfileStatsPanel::LockTabs(bool shouldLock) {
  for (Toggle* toggle : {&*equipmentToggle, &*scoreToggle, &*statsToggle, &*apparelToggle}) {
    toggle->SetEnabled(!shouldLock);
  }
}
void ProfileStatsPanel::SetActivePanel(Tab tab) {
  const std::pair<Tab, Toggle*> toggles[] = {{Tab::Equipment, equipmentToggle},
                                             {Tab::Apparel, apparelToggle},
                                             {Tab::Stats, statsToggle},
                                             {Tab::ScoreHistory, scoreToggle},
                                             {Tab::Awards, awardsToggle}};
  // The toggles are set without notifying, so that a switch made by code isn't taken for a press.
  // Tab::None matches no entry and turns all five off.
  for (const auto& [shown, toggle] : toggles) toggle->Set(shown == tab, Toggle::Notify::No);
  profileStatsHistoryPanel->SetActivePanel(tab);
}
void ProfileStatsPanel::SetupEquipmentTab(std::vector<std::shared_ptr<Item>> items, bool hideSpecs) {
  // The listener goes along so that buttons in the equipment entries can report to the same place
  // as the buttons attached in Created.
  profileStatsHistoryPanel->SetupEquipmentTab(std::move(items), hideSpecs, *clicks);
}
// Only the button for the other order is shown.
void ProfileStatsPanel::SortAwards(ProfileStatsHistoryPanel::BadgeSort sort) {
  const bool isByRank = sort == ProfileStatsHistoryPanel::BadgeSort::Rank;
  Show(sortByRankButton, !isByRank);
  Show(sortByDateButton, isByRank);
  profileStatsHistoryPanel->SortAwards(sort);
}

void ProfileStatsPanel::OnPlayerUpdate(Player& updated) {
  xpProgressLabel->SetText(
      ExperienceText(updated.experience, updated.experienceRequiredThisLevel, updated.experienceRequiredNextLevel));
  xpProgressSlider->SetValue(PanelLogic::ExperienceProgress());
  levelLabel->SetText(ZuzuStrings::LevelUpLevel() + ToText(updated.level));
  tierLevelLabel->SetText(ToUpper(PlayerLogic::TierOrHallOfFame(updated.tier, updated.hallOfFame)));
  creditsLabel->SetText(ToText(updated.credits, "N0"));
  labelCoins->SetText(ToText(updated.coins, "N0"));
  // The flag decides first: without it both badges are off, whatever the status would be. With it
  // the status picks Plus or Premier, and any other value shows neither badge.
  const auto membership =
      updated.hasPremierMembership ? PlayerLogic::GetPlayerMembershipStatus(updated) : JexMembershipStatus::None;
  plusMembership->SetActive(membership == JexMembershipStatus::Plus);
  premierMembership->SetActive(membership == JexMembershipStatus::Premier);
}
void ProfileStatsPanel::UpdateProfilePic() {
  ImageLoader::Load(this, player->DisplayImageUrl(), playerIconTexture, ImageLoader::SetActive);
}
// Takes a texture that is already at hand, where UpdateProfilePic loads one by its URL.
void ProfileStatsPanel::ShowPicture(Texture* picture) {
  playerIconTexture->gameObject->SetActive(true);
  playerIconTexture->ReplaceLoadingWithStreamedImage(picture);
}
// The count is forced to 0 on other profiles and during a game, which hides the blip. On the own
// profile outside a game, 3 pieces of gear show "3".
void ProfileStatsPanel::SetBlipCount() {
  const bool isOwn = SessionLogic::IsPlayer(player->csUserId) && !SessionLogic::InGame();
  const int count = isOwn ? GearLogic::GearCountForAllSlotCodes() : 0;
  apparelEditBlip->SetText(ToText(count));
  editApparelBlipSection->SetActive(count > 0);
}

Routine ProfileStatsPanel::OutAnimation() { return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, -10); }
void ProfileStatsPanel::ShowTimer(const std::string& header, TimeSpan left) {
  timerHeaderLabel->SetText(header);
  timerLabel->InitAndStartTimer(left);
  timerObject->SetActive(true);
}
