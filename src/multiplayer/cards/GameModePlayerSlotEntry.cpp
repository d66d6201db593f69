/*
 * Switches a lobby slot between its states by activating some sections and deactivating others. No
 * field records the current state: each state method lists the sections it changes, so a section
 * missing from its lists stays as the previous state left it. The data methods fill labels,
 * request images and show the sections for them. Two routines run over time, the equipment
 * stopwatch and the message about a player who quit, and both depend on the text in playerName.
 * The button for adding a friend follows userId, which SetAddFriend stores.
 */
#include "multiplayer/cards/GameModePlayerSlotEntry.h"

#include "core/strings/EnumConverter.h"
#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/transport/game/RavorerGame.h"
#include "social/FriendsLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/look/ColorLogic.h"
#include "ui/tweens/DynamicColorTween.h"

GameModePlayerSlotEntry::GameModePlayerSlotEntry() = default;

using StringTable::GetExpandedString;

// Show and Hide use every pointer without a check, so all the sections passed must exist.
static void Show(std::initializer_list<GameObject*> sections) {
  for (GameObject* section : sections) section->SetActive(true);
}
static void Hide(std::initializer_list<GameObject*> sections) {
  for (GameObject* section : sections) section->SetActive(false);
}

// The handler can only hide the button. If a tie changes so that a friendship becomes possible,
// the button returns with the next SetAddFriend.
void GameModePlayerSlotEntry::Created() {
  HideAddFriend();
  FriendsLogic::onTiesChanged->Add(this, [this] {  // Players can be blocked in the lobby's chat.
    if (!FriendsLogic::CanBecomeFriend(userId)) HideAddFriend();
  });
}
// Drops the image requests made in this entry's name, so that no late picture is put into widgets
// that are gone.
void GameModePlayerSlotEntry::Destroyed() { ImageLoader::Remove(this); }

// A button added to the slot must be listed here too, or its clicks don't reach the owner.
Ref<ClickListener> GameModePlayerSlotEntry::CreateClickListener() const {
  return ListenTo(friendsButton, searchButton, anyoneButton, removePlayerButton, cancelInviteButton, cancelSearchButton,
                  editClubsButton, readyButton, addFriendButton);
}
void GameModePlayerSlotEntry::SetSlotNumber(int index) { slotNumber->SetText(ToText(index)); }

void GameModePlayerSlotEntry::InitAsHost(const Player& player) {
  HasPlayerVisuals();
  Init(player);
}
// The visuals must come first: they hide playerDetailsSection, which Init shows again through
// SetPlayerDetails. In the other order the player's level, score and tier would stay hidden.
void GameModePlayerSlotEntry::InitAsGuest(const Player& player) {
  SettingEquipmentVisual();
  Init(player);
}
// Shared by host and guest. Players can't remove themselves, hence the hidden button.
void GameModePlayerSlotEntry::Init(const Player& player) {
  removePlayerButton->gameObject->SetActive(false);
  SetPlayerDetails(player);
  SetAddFriend(player.userId);
  LoadPlayerMugShot(player.imageUrl);
  SetCountryFlag(player.region);
}

void GameModePlayerSlotEntry::InitDeactivatedCard() {
  ResetPlayer();
  HidePicture();
  Hide({waitingForPlayerSection, playerInfoSection, playerDetailsSection, invitationSection, searchForPlayerSection,
        quitterSection, emptySlotSection, removePlayerButton->gameObject});
  HideAddFriend();
}
// Starts from the deactivated card, which clears the previous player and closes the sections, and
// then opens just the one for choosing a player.
void GameModePlayerSlotEntry::ShowInitialCard() {
  InitDeactivatedCard();
  Show({emptySlotSection});
}
void GameModePlayerSlotEntry::WaitForInvite() {
  HidePicture();
  Hide({emptySlotSection, playerInfoSection, playerDetailsSection, waitingForPlayerSection, quitterSection,
        searchForPlayerSection});
  Show({invitationSection});
  invitationStatus->SetText(GetExpandedString("LobbyPlayer.InvitationSent"));
  SetPlayerStatus("", ColorLogic::EmptyCardGrey);
}
void GameModePlayerSlotEntry::SearchForPlayer() {
  HidePicture();
  Hide({emptySlotSection, playerInfoSection, waitingForPlayerSection, quitterSection, invitationSection});
  Show({searchForPlayerSection});
  SetPlayerStatus("", ColorLogic::EmptyCardGrey);
}
// WaitForInvite leaves the name alone, so it is cleared here; otherwise the previous player's name
// would stay in the label.
void GameModePlayerSlotEntry::InitRestartCard() {
  MakeAuto();
  WaitForInvite();
  playerName->SetText("");
}
// Part is a wrapper, so &* turns each one into a plain Button pointer that the loop can go
// through.
void GameModePlayerSlotEntry::MakeAuto() {
  for (Button* button : {&*friendsButton, &*searchButton, &*anyoneButton, &*removePlayerButton, &*cancelInviteButton,
                         &*cancelSearchButton}) {
    button->gameObject->SetActive(false);
  }
}

void GameModePlayerSlotEntry::HasPlayerVisuals() {
  Hide({emptySlotSection, waitingForPlayerSection, invitationSection, quitterSection, searchForPlayerSection});
  Show({Picture(), playerInfoSection, basicPlayerDetailSection});
  SetStopWatchActive(false);
  // SetPlayerStatus also colours the card, so ChangeColor has to follow it for ReadyCardGreen to
  // be the last colour requested.
  SetPlayerStatus(GetExpandedString("Generic.Ready"), ColorLogic::BarGreen);
  ChangeColor(ColorLogic::ReadyCardGreen);
}
void GameModePlayerSlotEntry::SettingEquipmentVisual() {
  Hide({emptySlotSection, playerInfoSection, playerDetailsSection, quitterSection, invitationSection,
        searchForPlayerSection});
  Show({Picture(), waitingForPlayerSection});
  SetStopWatchActive(true);
  // Empties the bar, which could still show the progress of an earlier countdown.
  stopWatch->SetValue(0);
  SettingUpEquipment();
}
// Switches the whole waiting section, not single buttons.
void GameModePlayerSlotEntry::ShowPackingButtons(bool isShown) { waitingForPlayerSection->SetActive(isShown); }
void GameModePlayerSlotEntry::SettingUpEquipment() {
  SetPlayerStatus(GetExpandedString("LobbyPlayer.Equipping"), ColorLogic::WaitingCardYellow);
}
// Also the end of the stopwatch: HasPlayerVisuals hides it together with the waiting section. The
// second status call makes BarGreen the last colour requested, unlike after HasPlayerVisuals
// alone.
void GameModePlayerSlotEntry::DoneSettingUpEquipment() {
  HasPlayerVisuals();
  SetPlayerStatus(GetExpandedString("Generic.Ready"), ColorLogic::BarGreen);
}

void GameModePlayerSlotEntry::StartEquipmentTimer() { StartRoutine(FillStopWatch()); }
// Stops when another player takes the slot.
Routine GameModePlayerSlotEntry::FillStopWatch() {
  SetStopWatchActive(true);
  // The name identifies the player for the whole countdown, so it must be set before the timer
  // starts. Setting a different one later ends the loop without marking anyone as ready.
  const std::string name = playerName->Text();
  for (double elapsed = 0; playerName->Text() == name; elapsed += Clock::DeltaTime()) {
    // Checked before the bar is set, so at 10 seconds the card changes to ready instead of drawing
    // a full bar.
    if (elapsed >= EQUIP_TIMELIMIT) {
      DoneSettingUpEquipment();
      co_return;
    }
    // The bar takes a fraction: after 2.5 of 10 seconds it is 0.25. The frame's time is added
    // after the wait, so the first value is 0.
    stopWatch->SetValue(float(elapsed) / EQUIP_TIMELIMIT);
    co_await NextFrame();
  }
}

// Starts the message only if none is running. A call during the 4 seconds waits for the running
// one and its own reason isn't shown. The reason is passed by value because a routine can outlive
// the caller's string.
Routine GameModePlayerSlotEntry::ShowPlayerQuit(std::string reason) {
  if (!quitVisualsRoutine || quitVisualsRoutine->HasEnded()) quitVisualsRoutine = StartRoutine(ShowQuitter(reason));
  co_await Ref<Run>(quitVisualsRoutine);
}
Routine GameModePlayerSlotEntry::ShowQuitter(std::string reason) {
  Hide({emptySlotSection, waitingForPlayerSection, invitationSection, playerInfoSection, playerDetailsSection,
        basicPlayerDetailSection, searchForPlayerSection, removePlayerButton->gameObject});
  Show({Picture(), quitterSection});
  // Copied from the slot's own label, so the quitter's name must not be cleared or replaced before
  // this routine starts.
  quitterName->SetText(playerName->Text());
  quitReason->SetText(reason);
  SetPlayerStatus(GetExpandedString("Generic.Declined"), ColorLogic::DeclidedCardRed);
  // Only keeps the message up for this time. The quitter section stays open afterwards, until the
  // owner puts the slot into another state.
  co_await Seconds(4);
}
// Clearing the reference lets the next ShowPlayerQuit start a new message at once. The sections
// aren't touched, so a new state has to follow.
void GameModePlayerSlotEntry::EndQuitVisuals() {
  if (quitVisualsRoutine) quitVisualsRoutine->Stop();
  quitVisualsRoutine = nullptr;
}

// Sets no flag, unlike the overload for ActorData, which takes the country from its data.
void GameModePlayerSlotEntry::SetPlayerBasics(const RavorerActor& actor, bool showRemove) {
  Hide({searchForPlayerSection, playerDetailsSection});  // of the slot's previous player
  removePlayerButton->gameObject->SetActive(showRemove);
  Show({basicPlayerDetailSection});
  playerName->SetText(actor.username);
}
void GameModePlayerSlotEntry::SetPlayerBasics(const ActorData& player) {
  Hide({searchForPlayerSection, playerDetailsSection});
  Show({basicPlayerDetailSection});
  playerName->SetText(player.username);
  SetCountryFlag(player.country);
}
void GameModePlayerSlotEntry::SetPlayerDetails(const Player& player) {
  playerName->SetText(player.username);
  playerLevel->SetText(ToText(player.level));
  playerAvgScore->SetText(StringHelper::NumberOrDash(player.averageScore, "F2"));
  playerTier->SetText(EnumConverter::TierItemToLocalizedString(player.tier));
  Show({playerDetailsSection});
}
// Completes a slot that until now had at most a name: it closes the invitation and the search, and
// opens all three sections about the player.
void GameModePlayerSlotEntry::SetPlayerProfile(const GetProfileResponse& profile) {
  Hide({invitationSection, searchForPlayerSection});
  playerName->SetText(profile.username);
  playerLevel->SetText(ToText(profile.level));
  playerAvgScore->SetText(StringHelper::NumberOrDash(profile.averageScore, "F2"));
  // The profile has the tier as text, so it is first converted to the enum that the localized name
  // is made from.
  playerTier->SetText(EnumConverter::TierItemToLocalizedString(EnumConverter::StringItemToTier(profile.tierName)));
  SetCountryFlag(profile.region);
  LoadPlayerMugShot(profile.imageUrl);
  SetAddFriend(profile.userId);
  Show({playerInfoSection, playerDetailsSection, basicPlayerDetailSection});
}

// Stores the id before anything else, as the handler in Created checks the same field later.
// Without a signed-in player nobody counts as "me", and FriendsLogic alone decides.
void GameModePlayerSlotEntry::SetAddFriend(const std::string& ofPlayer) {
  userId = ofPlayer;
  const bool isMe = PlayerLogic::CurrentPlayer() && PlayerLogic::CurrentPlayer()->userId == userId;
  addFriendButton->gameObject->SetActive(!isMe && FriendsLogic::CanBecomeFriend(userId));
}
// The region is used as the file name: "US" asks for "US.png".
void GameModePlayerSlotEntry::SetCountryFlag(const std::string& region) {
  ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(region + ".png"), countryFlag, ImageLoader::SetActive);
}
// Activates the frame right away, without waiting for the picture to arrive.
void GameModePlayerSlotEntry::LoadPlayerMugShot(const std::string& url) {
  ImageLoader::Load(this, url, playerMugShot, ImageLoader::SetActive);
  Show({Picture()});
}
// A request without a URL cancels the previous one, whose picture could still arrive.
void GameModePlayerSlotEntry::HidePicture() {
  ImageLoader::Load(this, std::string(), playerMugShot);
  playerMugShot->gameObject->SetActive(false);
  Picture()->SetActive(false);
}
// The frame is the parent of the mug shot, so hiding it hides both.
GameObject* GameModePlayerSlotEntry::Picture() const { return playerMugShot->gameObject->Parent(); }
void GameModePlayerSlotEntry::ResetPlayer() {
  // Cancels a flag that is still loading before the texture is cleared; otherwise it could arrive
  // later and appear on the empty slot.
  ImageLoader::Load(this, std::string(), countryFlag);
  playerName->SetText("");
  countryFlag->SetTexture(nullptr);
  SetPlayerStatus("", ColorLogic::EmptyCardGrey);
}

// An empty status hides the text but still colours the card, which is how the empty states turn
// grey.
void GameModePlayerSlotEntry::SetPlayerStatus(const std::string& status, const Color& color) {
  playerStatusSection->SetActive(!status.empty());
  playerStatus->SetText(status);
  ChangeColor(color);
}
void GameModePlayerSlotEntry::ChangeColor(const Color& color) {
  for (const auto& tween : colorTweens) tween->ChangeColor(color);
}
