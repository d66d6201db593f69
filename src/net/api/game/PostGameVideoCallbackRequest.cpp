#include "net/api/game/PostGameVideoCallbackRequest.h"

void VideoExperience::Fields(XmlFields& f) {
  f.Attribute("ExperiencePointsCCPostGameVideo", experiencePointsCCPostGameVideo);
  f.Attribute("ExperiencePointsPostGameVideo", experiencePointsPostGameVideo);
}

void PostGameVideoCallbackResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("Stats", stats);
}
