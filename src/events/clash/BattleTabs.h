#pragma once
#include "clubs/CountryClubData.h"
#include "core/commands/TypedBaseCommand.h"

// Tabs that only show data. Each one loads its data once, and stays until another tab is chosen.

class BattleRewardsCommand final : public TypedBaseCommand<BattleRewardsCommand> {
 public:
  static Ref<BattleRewardsCommand> Create(BaseCommand* parent, const CountryClubEvent& event);

 private:
  Routine RunInternal() override;
  CountryClubEvent ccEvent;
};

class BattleLeaderboardCommand final : public TypedBaseCommand<BattleLeaderboardCommand> {
 public:
  static Ref<BattleLeaderboardCommand> Create(BaseCommand* parent, const CountryClubData& club);

 private:
  Routine RunInternal() override;
  std::string clubName, eventId;
};

class BattleHelpCommand final : public TypedBaseCommand<BattleHelpCommand> {
  Routine RunInternal() override;
};
