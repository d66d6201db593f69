#pragma once
#include "core/terms/TopMenuPlayEntryMode.h"
#include "multiplayer/lobby/GameModeBaseCommand.h"
#include "multiplayer/settings/GameModeData.h"

struct Invitation;

// The flow of a custom game, from the choice to create or join one until the game begins.
class GameModeCommand final : public GameModeBaseCommand {
 public:
  // Kicked and HostLeft: the player lost the place in a lobby, and then left the settings.
  enum class Result { None, PlayGame, Cancelled, Error, ErrorInvitationCanceled, NoMatch, Kicked, HostLeft };

  static Ref<GameModeCommand> Create(BaseCommand* parent, TopMenuPlayEntryMode mode);
  static Ref<GameModeCommand> Create(BaseCommand* parent, const std::shared_ptr<Invitation>& invitation);

  Result result = Result::None;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> MayPlay();
  RoutineOf<bool> LoadCourses();
  Routine LoadFees();

  // Each returns whether the flow continues: to the settings, to the lobby, and back to the settings.
  RoutineOf<bool> ChooseHostOrJoin();
  RoutineOf<bool> ChooseSettings();
  RoutineOf<bool> EnterLobby(std::shared_ptr<Invitation> invitation);
  Routine ReportFailure(Result failure);
  void ResetToGameModeSettings();

  GameType gameType = GameType::None;
  std::shared_ptr<Invitation> initialInvitation;
  std::shared_ptr<GameModeData> gameModeData;
};
