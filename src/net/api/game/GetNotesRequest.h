#pragma once
#include "net/transport/game/GameServerRequest.h"

struct GetNotesResponse : BaseResponse {
  std::string fairwayNotes, greenNotes;
  void Fields(XmlFields& f);
};

// The player's notes about a hole.
class GetNotesRequest final : public GameServerRequest<GetNotesResponse> {
 public:
  std::string courseId;
  std::int32_t holeNumber = 0;

  GetNotesRequest() : GameServerRequest("GetNotesFor") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;
};
