#pragma once
#include "clubs/CountryClubEvent.h"
#include "core/commands/TypedBaseCommand.h"
#include "net/api/clubs/GetCCBattleResultsRequest.h"

class ClashResultsPanel;
struct BattleResult;

// Lists the club's battles, the latest first. Pressing one shows its players and awards.
class BattleResultsCommand final : public TypedBaseCommand<BattleResultsCommand> {
 public:
  using BattleData = std::map<std::string, GetCCBattleResultsResponse>;  // by the battle's id
  static Ref<BattleResultsCommand> Create(BaseCommand* parent, const CountryClubEvent& event);

 private:
  Routine RunInternal() override;
  RoutineOf<std::optional<std::vector<BattleResult>>> GetResultsInfo();  // null: loading failed
  Routine DisplayBattleDetail(BattleResult battle);

  CountryClubEvent ccEvent;
  BattleData battleData;
  Ref<ClashResultsPanel> panel;
};
