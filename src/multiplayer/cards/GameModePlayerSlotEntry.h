#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/templates/TemplateParts.h"
#include "ui/ClickListener.h"

class DynamicColorTween;
struct ActorData;
struct GetProfileResponse;
struct Player;
struct RavorerActor;

// The slot of one player in a lobby. Only a view: its owner sets what it shows and handles its buttons.
class GameModePlayerSlotEntry final : public TemplateParts {
 public:
  GameModePlayerSlotEntry();

  static constexpr float EQUIP_TIMELIMIT = 10;  // seconds in which the stopwatch fills

  Ref<ClickListener> CreateClickListener() const;  // to all buttons below
  void SetSlotNumber(int index);

  // For the signed-in player's own slot
  void InitAsHost(const Player& player);   // ready
  void InitAsGuest(const Player& player);  // still equipping, without a name

  // States
  void InitDeactivatedCard();  // the slot can't be used yet
  void ShowInitialCard();      // the host chooses whom to invite
  void WaitForInvite();
  void SearchForPlayer();
  void InitRestartCard();  // the same players are invited again
  void MakeAuto();         // hides the buttons for choosing a player
  void HasPlayerVisuals();
  void SettingEquipmentVisual();
  void ShowPackingButtons(bool isShown);  // buttons to edit the clubs and to confirm
  void SettingUpEquipment();
  void DoneSettingUpEquipment();
  void StartEquipmentTimer();                  // shows a stopwatch, then the player as ready
  Routine ShowPlayerQuit(std::string reason);  // for 4 seconds; a second call waits for the first
  void EndQuitVisuals();

  // Player in the slot
  void SetPlayerBasics(const RavorerActor& actor, bool showRemove);
  void SetPlayerBasics(const ActorData& player);
  void SetPlayerDetails(const Player& player);
  void SetPlayerProfile(const GetProfileResponse& profile);
  void HideAddFriend() { addFriendButton->gameObject->SetActive(false); }

  void SetPlayerStatus(const std::string& status, const Color& color);  // hidden if the text is empty
  void SetStopWatchActive(bool active) { stopWatch->gameObject->SetActive(active); }
  void UpdateStopwatch(float percent) { stopWatch->SetValue(percent); }

  Part<Button> friendsButton{this, "friendsButton"};
  Part<Button> searchButton{this, "searchButton"};
  Part<Button> anyoneButton{this, "anyoneButton"};
  Part<Button> removePlayerButton{this, "removePlayerButton"};
  Part<Button> cancelInviteButton{this, "cancelInviteButton"};
  Part<Button> cancelSearchButton{this, "cancelSearchButton"};
  Part<Button> editClubsButton{this, "editClubsButton"};
  Part<Button> readyButton{this, "readyButton"};
  Part<Button> addFriendButton{this, "addFriendButton"};

 private:
  void Created() override;
  void Destroyed() override;
  void Init(const Player& player);
  void ResetPlayer();
  void HidePicture();
  GameObject* Picture() const;  // with its frame
  void ChangeColor(const Color& color);
  void SetAddFriend(const std::string& ofPlayer);
  void SetCountryFlag(const std::string& region);
  void LoadPlayerMugShot(const std::string& url);
  Routine FillStopWatch();
  Routine ShowQuitter(std::string reason);

  Part<GameObject> emptySlotSection{this, "emptySlotSection"};
  Part<GameObject> playerInfoSection{this, "playerInfoSection"};
  Part<GameObject> playerDetailsSection{this, "playerDetailsSection"};
  Part<GameObject> playerStatusSection{this, "playerStatusSection"};
  Part<GameObject> waitingForPlayerSection{this, "waitingForPlayerSection"};
  Part<GameObject> invitationSection{this, "invitationSection"};
  Part<GameObject> basicPlayerDetailSection{this, "basicPlayerDetailSection"};
  Part<GameObject> quitterSection{this, "quitterSection"};
  Part<GameObject> searchForPlayerSection{this, "searchForPlayerSection"};
  Part<Label> slotNumber{this, "slotNumber"};
  Part<Label> playerName{this, "playerName"};
  Part<Label> playerLevel{this, "playerLevel"};
  Part<Label> playerAvgScore{this, "playerAvgScore"};
  Part<Label> playerTier{this, "playerTier"};
  Part<Label> invitationStatus{this, "invitationStatus"};
  Part<Label> playerStatus{this, "playerStatus"};
  Part<Label> quitterName{this, "quitterName"};
  Part<Label> quitReason{this, "quitReason"};
  Part<TextureWidget> playerMugShot{this, "playerMugShot"};
  Part<TextureWidget> countryFlag{this, "countryFlag"};
  Part<ProgressBar> stopWatch{this, "stopWatch"};
  PartList<DynamicColorTween> colorTweens{this, "colorTweens"};

  Ref<Run> quitVisualsRoutine;
  std::string userId;
};
