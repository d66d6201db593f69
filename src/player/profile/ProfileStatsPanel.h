/*
 * Presents one player to a viewer: the card itself, the actions open to that viewer, and the tabs
 * of the lists beside it. An owner creates the panel, calls Init with the player, and then waits
 * for presses on the shared click listener. The panel doesn't act on presses itself; its owner and
 * ProfileTabs carry them out and report the outcome back through the public methods. What it shows
 * therefore follows the last such call and the updates of the stored player.
 */
#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/motion/PlayTween.h"
#include "player/profile/ProfileStatsHistoryPanel.h"

class Texture;
struct Player;

// A player's card with the viewer's actions, and the lists beside it.
class ProfileStatsPanel final : public BasePanel {
 public:
  Part<Button> buttonEditApparel{this, "buttonEditApparel"};
  // In Init, None marks a stranger, who gets the add button. In EnableFriendButton it hides all
  // three friendship buttons, as after a request has been sent.
  enum class FriendButton { Add, Decline, Remove, None };
  using Tab = ProfileStatsHistoryPanel::ActivePanel;

  // The player must not be null. friendButton and isPlayerBlocked matter only on somebody else's
  // profile, and isPlayerBlocked only together with FriendButton::None; allowSellingEquipment
  // matters only on the viewer's own.
  void Init(const std::shared_ptr<Player>& player, FriendButton friendButton, bool isPlayerBlocked,
            bool allowSellingEquipment);
  void EnableFriendButton(FriendButton type);
  void EnableBlockButtons(bool isPlayerBlocked);
  void HideCCInviteButtons(bool isInvited);
  void HideCCRequest();
  void LockTabs(bool shouldLock);
  void SetActivePanel(Tab tab);
  void SetupEquipmentTab(std::vector<std::shared_ptr<Item>> items, bool hideSpecs = false);
  void SortAwards(ProfileStatsHistoryPanel::BadgeSort sort);
  void UpdateProfilePic();
  void ShowPicture(Texture* picture);  // one that has just been uploaded
  // Switches the container and not the panel object, so the profile can give way to an item's
  // details and come back afterwards.
  void ShowContent(bool isShown) { panelContainer->SetActive(isShown); }
  // Ends when the tween has finished, so a caller can wait for it before taking the panel away.
  Routine OutAnimation();
  void ShowTimer(const std::string& header, TimeSpan left);
  // The button's visibility serves as state here: it is on while a request from this player waits
  // for an answer. ShowProfileCommand::AddFriend relies on it to choose between accepting and
  // sending, so hiding the button for another reason would change what the add button does.
  bool OffersToDecline() const { return friendDeclineButton->gameObject->IsActive(); }

  Part<ProfileStatsHistoryPanel> profileStatsHistoryPanel{this, "profileStatsHistoryPanel"};
  // Made in Created. ProfileTabs also sends a made-up press of the back key through it.
  Ref<ClickListener> clicks;  // listens to all buttons and tabs

 private:
  void Created() override;
  void OnShow() override;
  void InitOwnProfile(bool allowSellingEquipment);
  void InitOtherProfile(FriendButton friendButton, bool isPlayerBlocked);
  void ShowClubButtons();
  // Runs for each update of the player and once directly from Init.
  void OnPlayerUpdate(Player& updated);
  void SetBlipCount();

  Part<PlayTween> playTween{this, "playTween"};
  Part<GameObject> panelContainer{this, "panelContainer"};

  // The card
  Part<GUIStreamedTexture> playerIconTexture{this, "playerIconTexture"};
  Part<GUIStreamedTexture> playerFlagTexture{this, "playerFlagTexture"};
  Part<GameObject> verified{this, "verified"};
  Part<GameObject> jexFlag{this, "jexFlag"};
  Part<GameObject> plusMembership{this, "plusMembership"};
  Part<GameObject> premierMembership{this, "premierMembership"};
  Part<Label> playerNameLabel{this, "playerNameLabel"};
  Part<Label> tierLevelLabel{this, "tierLevelLabel"};
  Part<Label> levelLabel{this, "levelLabel"};
  Part<GameObject> xpSection{this, "xpSection"};
  Part<Label> xpProgressLabel{this, "xpProgressLabel"};
  Part<ProgressBar> xpProgressSlider{this, "xpProgressSlider"};
  Part<GameObject> creditsSection{this, "creditsSection"};
  Part<Label> creditsLabel{this, "creditsLabel"};
  Part<Button> getMoreCreditsButton{this, "getMoreCreditsButton"};
  Part<GameObject> coinSection{this, "coinSection"};
  Part<Label> labelCoins{this, "labelCoins"};
  Part<Button> getMoreCoinsButton{this, "getMoreCoinsButton"};
  Part<Label> memberSinceLabel{this, "memberSinceLabel"};
  Part<Label> averageScoreLabel{this, "averageScoreLabel"};
  Part<GameObject> countryClubSection{this, "countryClubSection"};
  Part<Label> countryClubLabel{this, "countryClubLabel"};

  // Buttons on the own profile
  Part<Button> takePhotoButton{this, "takePhotoButton"};
  Part<Button> buttonEditEquipment{this, "buttonEditEquipment"};
  Part<Button> buttonEditAvatar{this, "buttonEditAvatar"};
  Part<Button> sellButton{this, "sellButton"};
  Part<GameObject> editApparelBlipSection{this, "editApparelBlipSection"};
  Part<Label> apparelEditBlip{this, "apparelEditBlip"};

  // Buttons on other players' profiles
  Part<Button> friendAddButton{this, "friendAddButton"};
  Part<Button> friendDeclineButton{this, "friendDeclineButton"};
  Part<Button> friendRemoveButton{this, "friendRemoveButton"};
  Part<Button> friendBlockButton{this, "friendBlockButton"};
  Part<Button> friendUnBlockButton{this, "friendUnBlockButton"};
  Part<Button> buttonCCInvite{this, "buttonCCInvite"};
  Part<Label> labelCCInvite{this, "labelCCInvite"};
  Part<Button> buttonCCRequest{this, "buttonCCRequest"};
  Part<Button> buttonGiftPass{this, "buttonGiftPass"};

  // The lists
  Part<Toggle> equipmentToggle{this, "equipmentToggle"};
  Part<Toggle> apparelToggle{this, "apparelToggle"};
  Part<Toggle> statsToggle{this, "statsToggle"};
  Part<Toggle> scoreToggle{this, "scoreToggle"};
  Part<Toggle> awardsToggle{this, "awardsToggle"};
  Part<Button> sortByDateButton{this, "sortByDateButton"};
  Part<Button> sortByRankButton{this, "sortByRankButton"};

  Part<GameObject> timerObject{this, "timerObject"};  // time until a live game resumes
  Part<Label> timerHeaderLabel{this, "timerHeaderLabel"};
  Part<TimerLabel> timerLabel{this, "timerLabel"};

  // Empty until Init. Init also subscribes the panel to this player's updates.
  std::shared_ptr<Player> player;
};

Ref<ProfileStatsPanel> CreateProfileStatsPanel();
