#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct VideoExperience {
  std::int32_t experiencePointsCCPostGameVideo = 0, experiencePointsPostGameVideo = 0;
  void Fields(XmlFields& f);
};

struct PostGameVideoCallbackResponse : BaseResponse {
  VideoExperience stats;
  void Fields(XmlFields& f);
};

// The experience for a video watched after a game.
class PostGameVideoCallbackRequest final : public GameServerRequest<PostGameVideoCallbackResponse> {
 public:
  std::string key;

  PostGameVideoCallbackRequest() : GameServerRequest("PostGameVideoCallback") { isRepeatable = false; }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override { parameters.Add("PostGameVideoKey", key); }
};
