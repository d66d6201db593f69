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

// A coin game: what it costs and brings, and where it is played.
struct RiskPool {
  std::string teeCode, name, entryFee, winnings, playersOnline;
  std::vector<CourseCode> courseCodes;
  std::uint8_t useTurnBase = 0;
  std::vector<HoleOption> ordinaryHoleOptions;
  std::optional<std::vector<HoleOption>> tieBreakHoleOptions;

  const std::vector<HoleOption>& HoleOptions() const {
    return tieBreakHoleOptions ? *tieBreakHoleOptions : ordinaryHoleOptions;
  }
  std::optional<std::int32_t> HoleCount() const;  // when all its options have the same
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
