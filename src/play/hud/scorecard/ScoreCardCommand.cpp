/*
 * Picks the scorecard for the kind of game, runs it as a child command and hands on its outcome.
 * The two factories only store what the card needs; `OnRun` settles the type, `CreateCard` builds
 * the card, and its completion leads to `OnCommandComplete`, which ends this command too. Calls to
 * `ReadyToContinue` and `EndTimer` reach the card only while `activeCommand` is set.
 */
#include "play/hud/scorecard/ScoreCardCommand.h"

#include "devices/SkyTrakSwingDataPanel.h"
#include "multiplayer/scorecard/GameModeScorecardCommand.h"
#include "multiplayer/scorecard/MPScorecardCommand.h"
#include "play/hud/scorecard/SinglePlayerScorecardCommands.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"

Ref<ScoreCardCommand> ScoreCardCommand::CreateInGame(BaseCommand* parent, ScorecardSection section,
                                                     bool readyToContinue, std::optional<double> seconds) {
  auto command = Create(parent);
  command->settings = {.selectedSection = section, .readyToContinue = readyToContinue, .seconds = seconds};
  return command;
}

// The caller names the type because `OnRun` asks the running game only for in-game cards. With
// `updateStats` false, the card takes the statistics as loaded and fetches nothing.
Ref<ScoreCardCommand> ScoreCardCommand::CreateEndOfGame(BaseCommand* parent, ScoreCardType type, const Balls& balls) {
  auto command = Create(parent);
  command->settings = {.inGame = false, .updateStats = false};
  command->scoreCardType = type;
  command->playerEquippedBalls = balls;
  return command;
}

// The order matters: a coin game whose type is `MatchPlay` gets the match play card, as the switch
// comes before the coin test.
ScoreCardCommand::ScoreCardType ScoreCardCommand::TypeOfActiveGame() {
  switch (GameLogic::Game().gameType) {
    case GameType::SkillChallenge: return ScoreCardType::SkillChallenge;
    case GameType::MatchPlay: return ScoreCardType::MatchPlay;
    case GameType::AlternateShot: return ScoreCardType::AltShot;
    case GameType::Skins: return ScoreCardType::Skins;
    default: break;
  }
  if (GameLogic::IsCoinGame()) return ScoreCardType::MultiplayerStrokePlay;
  return GameLogic::IsMultiplayer() ? ScoreCardType::GameModeStrokePlay : ScoreCardType::StrokePlay;
}

void ScoreCardCommand::OnRun() {
  if (settings.inGame) scoreCardType = TypeOfActiveGame();
  activeCommand = CreateCard();
  // Listen before `Run`, or a card that completes at once would go unheard.
  activeCommand->onComplete.Add(this, &ScoreCardCommand::OnCommandComplete);
  activeCommand->Run();
  if (SwingDeviceManager::IsSkyTrakMode()) Own(CreateSkyTrakSwingDataPanel())->SetData(true);
}

Ref<ScorecardScreenCommand> ScoreCardCommand::CreateCard() {
  switch (scoreCardType) {
    case ScoreCardType::StrokePlay: return ScorecardScreenCommand::Create<StrokePlayScorecardCommand>(this, settings);
    case ScoreCardType::SkillChallenge:
      return ScorecardScreenCommand::Create<SkillChallengeScorecardCommand>(this, settings);
    case ScoreCardType::MultiplayerStrokePlay: return MPScorecardCommand::Create(this, settings, playerEquippedBalls);
    // Takes match play, skins, alternate shot and `GameModeStrokePlay`; the type goes along so
    // that the card can tell them apart.
    default: return GameModeScorecardCommand::Create(this, settings, scoreCardType, playerEquippedBalls);
  }
}

void ScoreCardCommand::OnCommandComplete(BaseCommand* card) {
  card->Destroy();
  if (activeCommand->wantsRematch) result = CommandResult::Rematch;
  if (scoreCardType == ScoreCardType::SkillChallenge) onNotify.Raise();
  // From here on, late calls to `ReadyToContinue` or `EndTimer` do nothing.
  activeCommand = nullptr;
  Exit();
}

void ScoreCardCommand::ReadyToContinue() {
  if (activeCommand) activeCommand->HoleLoaded();
}

void ScoreCardCommand::EndTimer() {
  if (activeCommand) activeCommand->EndTimer();
}
