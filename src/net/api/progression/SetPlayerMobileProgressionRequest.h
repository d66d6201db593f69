#pragma once
#include "net/transport/game/GameServerRequest.h"

struct SetPlayerMobileProgressionResponse : BaseResponse {
  std::int64_t mobileProgression = 0;
  void Fields(XmlFields& f);
};

// Marks one-time notices as seen, by their names.
class SetPlayerMobileProgressionRequest final : public GameServerRequest<SetPlayerMobileProgressionResponse> {
 public:
  explicit SetPlayerMobileProgressionRequest(std::vector<std::string> names)
      : GameServerRequest("SetPlayerMobileProgression"), names(std::move(names)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::vector<std::string> names;
};
