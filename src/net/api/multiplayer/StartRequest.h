#pragma once
#include "net/api/multiplayer/RoomRequest.h"

class StartRequest final : public RoomRequest<> {
 public:
  std::map<std::string, std::string> data;

  StartRequest() : RoomRequest("Start") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
