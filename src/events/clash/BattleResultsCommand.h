#pragma once
#include "clubs/CountryClubEvent.h"
#include "core/commands/TypedBaseCommand.h"
#include "net/api/clubs/GetCCBattleResultsRequest.h"

class ClashResultsPanel;
struct BattleResult;

// The battles of the club, the last one first. Each opens with its players and awards.
class BattleResultsCommand final : public TypedBaseCommand<BattleResultsCommand> {
 public:
  using BattleData = std::map<std::string, GetCCBattleResultsResponse>;  // by the battle's id
  static Ref<BattleResultsCommand> Create(BaseCommand* parent, const CountryClubEvent& event);

 private:
  Routine RunInternal() override;
  RoutineOf<std::optional<std::vector<BattleResult>>> GetResultsInfo();  // none: they can't be had
  Routine DisplayBattleDetail(BattleResult battle);

  CountryClubEvent ccEvent;
  BattleData battleData;
  Ref<ClashResultsPanel> panel;
};
