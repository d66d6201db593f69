#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/transport/SendOptions.h"

class ClashEventHomePanel;
struct CountryClubData;
struct GetCCBattleResultsResponse;
struct GetCCEventBattleInfoResponse;

// How the club's battle stands. A club without one can ask for an opponent.
class BattleHomeCommand final : public TypedBaseCommand<BattleHomeCommand> {
 public:
  enum class Result { None, Fail, PlayGame };
  Result result = Result::None;

  static Ref<BattleHomeCommand> Create(BaseCommand* parent, const std::shared_ptr<CountryClubData>& club);

  bool isUnasked = false;  // nothing is said while it loads, nor when it can't
  bool IsShown() const;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> GetBattleInfo(std::string eventId);  // false: it can't be had, and the tab ends
  Routine GetCurrentBattleResults(std::string eventId);
  Routine CreateClashBattle();
  SendOptions Saying(const char* key) const;

  std::shared_ptr<CountryClubData> club;
  std::shared_ptr<const GetCCEventBattleInfoResponse> battleInfoResponse;
  std::shared_ptr<const GetCCBattleResultsResponse> currectBattleData;
  Ref<ClashEventHomePanel> homePanel;
};
