#pragma once
#include "net/transport/game/GameServerRequest.h"

class SaveNotesRequest final : public GameServerRequest<BaseResponse> {
 public:
  std::string courseId;
  std::int32_t holeNumber = 0;
  std::string fairwayNotes, greenNotes;

  SaveNotesRequest() : GameServerRequest("SaveNotesFor") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
