#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/transport/SendOptions.h"

class ClashEventHomePanel;
struct CountryClubData;
struct GetCCBattleResultsResponse;
struct GetCCEventBattleInfoResponse;

// Shows the club's current battle. If there is none, the player can search for an opponent.
class BattleHomeCommand final : public TypedBaseCommand<BattleHomeCommand> {
 public:
  enum class Result { None, Fail, PlayGame };
  Result result = Result::None;

  static Ref<BattleHomeCommand> Create(BaseCommand* parent, const std::shared_ptr<CountryClubData>& club);

  bool isUnasked = false;  // loads without progress or error messages
  bool IsShown() const;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> GetBattleInfo(std::string eventId);  // false: loading failed, and the tab ends
  Routine GetCurrentBattleResults(std::string eventId);
  Routine CreateClashBattle();
  SendOptions Saying(const char* key) const;

  std::shared_ptr<CountryClubData> club;
  std::shared_ptr<const GetCCEventBattleInfoResponse> battleInfoResponse;
  std::shared_ptr<const GetCCBattleResultsResponse> currectBattleData;
  Ref<ClashEventHomePanel> homePanel;
};
