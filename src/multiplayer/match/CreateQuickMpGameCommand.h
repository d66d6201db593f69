#pragma once
#include "core/terms/Tier.h"
#include "events/coins/SelectedCoinGame.h"
#include "multiplayer/match/MatchCommand.h"

// Finds an opponent. When nobody comes in time, or whoever came has left again, it opens another game and is less
// particular.
class CreateQuickMpGameCommand final : public MatchCommand {
 public:
  enum class Result { Cancel, PlayGame };

  static Ref<CreateQuickMpGameCommand> Create(BaseCommand* parent) {
    return CreateAs<CreateQuickMpGameCommand>(parent);
  }
  void CreateCoinGame(const SelectedCoinGame& room);
  MpGameIdentifier::HoleGroup holeGroup = MpGameIdentifier::HoleGroup::Any;  // of any other game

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

  SelectedCoinGame coinGame;  // with a fee in a game for coins
  std::string courseIdName, courseIdSearch;
  Tier minTierDesired = Tier::Hack;
  std::size_t criterion = 0;  // the next one of the configuration's
};
