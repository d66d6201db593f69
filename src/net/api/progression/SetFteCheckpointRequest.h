#pragma once
#include "net/records/FteEventResults.h"
#include "net/transport/game/GameServerRequest.h"

struct SetFteCheckpointResponse : BaseResponse {
  std::string fteCurrentStep;
  std::uint32_t fteModuleProgress = 0;
  FteEventResults eventResults;
  void Fields(XmlFields& f);
};

class SetFteCheckpointRequest final : public GameServerRequest<SetFteCheckpointResponse> {
 public:
  SetFteCheckpointRequest(std::string fteStepId, bool isModular)
      : GameServerRequest("SetFteCheckpoint"), fteStepId(std::move(fteStepId)), isModular(isModular) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::string fteStepId;
  const bool isModular;
};
