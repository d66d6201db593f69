#pragma once
#include "core/terms/Tier.h"
#include "events/coins/SelectedCoinGame.h"
#include "multiplayer/match/MatchCommand.h"

// Looks for an opponent. If nobody joins in time, or the opponent leaves again, the command opens another game with
// wider criteria.
class CreateQuickMpGameCommand final : public MatchCommand {
 public:
  enum class Result { Cancel, PlayGame };

  static Ref<CreateQuickMpGameCommand> Create(BaseCommand* parent) {
    return CreateAs<CreateQuickMpGameCommand>(parent);
  }
  void CreateCoinGame(const SelectedCoinGame& room);
  MpGameIdentifier::HoleGroup holeGroup = MpGameIdentifier::HoleGroup::Any;  // coin games use the room's holes

  Result result = Result::Cancel;

 private:
  Routine RunInternal() override;
  bool IsPlayed() const override { return result == Result::PlayGame; }
  bool IsCoinGame() const { return !coinGame.entryFee.empty(); }
  bool UsesCriteria() const;

  void ShowScreen();
  RoutineOf<bool> ChooseCourse();
  Routine FindOpponent();
  RoutineOf<Outcome> OpenGame();
  MpGameIdentifier DescribeGame();
  void ApplyCriteria(MpGameIdentifier& game);
  std::optional<double> LobbyTimeOut() const;  // seconds

  SelectedCoinGame coinGame;  // entryFee is empty unless this is a coin game
  std::string courseIdName, courseIdSearch;
  Tier minTierDesired = Tier::Hack;
  std::size_t criterion = 0;  // index of the next entry in the configuration
};
