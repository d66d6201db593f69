/*
 * Declares the view that GameModeLobbyCommand drives. The command calls Init() with the settings,
 * switches labels and team lineup as the lobby's state changes, and waits on the click listener.
 * The panel takes no decisions about the game; it keeps just the settings entry and the lineup it
 * has created.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/widgets/TimerLabel.h"

class GameModeAltShotTeamResultEntry;
class GameModeLobbyCourseSettingsEntry;
class GameModeLobbyCourseVisualEntry;
struct IGameModeData;
struct RavorerGame;

// The lobby's screen without the players: course, game settings, and the buttons for equipment and tee-off.
class GameModeLobbyPanel final : public BasePanel {
 public:
  // The identifier is absent while a rematch has no game yet.
  void Init(const IGameModeData& gameModeData, const std::optional<MpGameIdentifier>& gameIdentifier, bool isHost,
            bool autoLobby);
  // Init() calls this, and a matched lobby calls it again when its state changes, since the host
  // may be another player by then.
  void SetVisuals(bool isHost);
  // Needs a preceding Init(), as does the next setter.
  void SetMatchPlayChallengeValue(int value);
  void SetSkinsChallengeValues(int wager, int fee, int total);

  void ShowWaitingForHost(bool isWaiting) { waitingForHostLabel->gameObject->SetActive(isWaiting); }
  void ShowWaitingToChooseTeams(bool isWaiting) { waitingToChooseTeamsLabel->gameObject->SetActive(isWaiting); }
  void CreateTeamLineup(const RavorerGame& game);
  void RemoveTeamLineup();

  // Finishes when the countdown has started, not when it has run out, so it can't serve as the
  // timeout.
  Routine StartTimer(double secondsLeft);

  // Callers compare the clicked object with these two buttons' game objects.
  Ref<ClickListener> CreateClickListener() const { return ListenTo(editClubsButton, teeOffButton); }

  Part<GameObject> chatLocator{this, "chatLocator"};
  Part<Button> editClubsButton{this, "editClubsButton"};
  Part<Button> teeOffButton{this, "teeOffButton"};

 private:
  void Created() override;

  Part<GameModeLobbyCourseVisualEntry> gameModeCourseVisualEntryPrefab{this, "gameModeCourseVisualEntryPrefab"};
  Part<GameModeLobbyCourseSettingsEntry> gameModeCourseSettingsEntryPrefab{this, "gameModeCourseSettingsEntryPrefab"};
  Part<GameModeAltShotTeamResultEntry> gameModeAltShotTeamResultEntryPrefab{this,
                                                                            "gameModeAltShotTeamResultEntryPrefab"};
  Part<GameObject> courseViewLocator{this, "courseViewLocator"};
  Part<GameObject> courseSettingsLocator{this, "courseSettingsLocator"};
  // Null if the layout has no such part; SetVisuals() allows for that.
  Part<GameObject> timerParent{this, "timerParent", Optional};
  Part<GameObject> teamsLocator{this, "teamsLocator"};
  Part<Label> waitingForHostLabel{this, "waitingForHostLabel"};
  Part<Label> waitingToChooseTeamsLabel{this, "waitingToChooseTeamsLabel"};
  Part<TimerLabel> lobbyExpirationTimer{this, "lobbyExpirationTimer"};
  Part<PlayTween> playTween{this, "playTween"};

  // Null before Init(). A repeated Init() destroys the old entry with the locator's children and
  // sets a new one.
  Ref<GameModeLobbyCourseSettingsEntry> courseSettingsEntry;
  // Null while no lineup is shown.
  Ref<GameModeAltShotTeamResultEntry> teamLineup;
};

Ref<GameModeLobbyPanel> CreateGameModeLobbyPanel();
