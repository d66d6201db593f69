#pragma once
#include "net/transport/game/GameServerRequest.h"

// A choice of holes: "random_3", "front_9"…
struct HoleOption {
  std::string holeGroup;

  std::optional<std::int32_t> HoleCount() const;
  void Fields(XmlFields& f);
};

struct CourseCode {
  std::string courseId;
  void Fields(XmlFields& f);
};

// A kind of coin game, with its entry fee, winnings and courses.
struct RiskPool {
  std::string teeCode, name, entryFee, winnings, playersOnline;
  std::vector<CourseCode> courseCodes;
  std::uint8_t useTurnBase = 0;
  std::vector<HoleOption> ordinaryHoleOptions;
  std::optional<std::vector<HoleOption>> tieBreakHoleOptions;

  const std::vector<HoleOption>& HoleOptions() const {
    return tieBreakHoleOptions ? *tieBreakHoleOptions : ordinaryHoleOptions;
  }
  std::optional<std::int32_t> HoleCount() const;  // nullopt if the options differ
  void Fields(XmlFields& f);
};

struct GetRiskPoolsResponse : BaseResponse {
  std::vector<RiskPool> riskPools;
  void Fields(XmlFields& f);
};

// The coin games that are offered.
class GetRiskPoolsRequest final : public GameServerRequest<GetRiskPoolsResponse> {
 public:
  GetRiskPoolsRequest() : GameServerRequest("GetRiskPools") {}
  bool IsValidResponse() const { return state == State::Ok && response && !response->riskPools.empty(); }
};
