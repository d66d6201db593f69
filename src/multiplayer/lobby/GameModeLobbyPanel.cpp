/*
 * Fills the lobby panel by placing prefab instances at its locators, and shows or hides controls
 * by the player's role. Created() starts with tee-off disabled and the waiting labels hidden.
 * Init() must precede the challenge setters, which write to the settings entry it creates.
 */
#include "multiplayer/lobby/GameModeLobbyPanel.h"

#include "engine/ui/templates/Template.h"
#include "multiplayer/lobby/teams/GameModeAltShotTeamPanel.h"
#include "multiplayer/settings/GameModeLobbyCourseSettingsEntry.h"
#include "multiplayer/settings/GameModeLobbyCourseVisualEntry.h"

PANEL(CreateGameModeLobbyPanel, GameModeLobbyPanel, "GameModesMobile/GameModeMobileLobbyPanel", BaseWidth)

static constexpr int timerTweenGroup = 20;

void GameModeLobbyPanel::Created() {
  teeOffButton->SetEnabled(false);
  ShowWaitingForHost(false);
  ShowWaitingToChooseTeams(false);
}

static void Empty(GameObject* locator) {
  for (const auto& child : locator->Children()) child->Destroy();
}

void GameModeLobbyPanel::Init(const IGameModeData& gameModeData, const std::optional<MpGameIdentifier>& gameIdentifier,
                              bool isHost, bool autoLobby) {
  // Emptying the locators lets Init() be repeated, as when a rematch gets its game, without
  // doubling the entries.
  Empty(courseSettingsLocator);
  Empty(courseViewLocator);
  SetVisuals(isHost);
  courseSettingsEntry = Instantiate(gameModeCourseSettingsEntryPrefab, courseSettingsLocator);
  courseSettingsEntry->Init(gameModeData, autoLobby, gameIdentifier);
  Instantiate(gameModeCourseVisualEntryPrefab, courseViewLocator)->Init(gameModeData, gameIdentifier);
}

void GameModeLobbyPanel::SetVisuals(bool isHost) {
  editClubsButton->gameObject->SetActive(isHost);
  teeOffButton->gameObject->SetActive(isHost);
  // The layout may lack this part, so it is checked first.
  if (timerParent) timerParent->SetActive(isHost);
}

void GameModeLobbyPanel::SetMatchPlayChallengeValue(int value) {
  courseSettingsEntry->SetMatchPlayChallengeValue(value);
}
void GameModeLobbyPanel::SetSkinsChallengeValues(int wager, int fee, int total) {
  courseSettingsEntry->SetSkinsChallengeValues(wager, fee, total);
}

void GameModeLobbyPanel::CreateTeamLineup(const RavorerGame& game) {
  // Makes a second call replace the lineup instead of adding another.
  RemoveTeamLineup();
  teamLineup = Instantiate(gameModeAltShotTeamResultEntryPrefab, teamsLocator);
  teamLineup->Init(game);
}
void GameModeLobbyPanel::RemoveTeamLineup() {
  if (teamLineup) std::exchange(teamLineup, nullptr)->gameObject->Destroy();
}

Routine GameModeLobbyPanel::StartTimer(double secondsLeft) {
  bool hasFinished = false;
  playTween->group = timerTweenGroup;
  // Registered before Play(), so that the end can't be missed. The captured flag lives in the
  // routine, which waits for it below.
  playTween->OnceFinished(this, [&] { hasFinished = true; });
  playTween->Play();
  co_await Until([&] { return hasFinished; });
  // The countdown starts at the full value only when the animation is over.
  lobbyExpirationTimer->InitAndStartTimer(secondsLeft);
}
