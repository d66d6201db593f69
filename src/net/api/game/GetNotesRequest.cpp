#include "net/api/game/GetNotesRequest.h"

#include "net/transport/game/RequestParameters.h"

void GetNotesRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("CourseId", courseId);
  parameters.Add("HoleNumber", holeNumber);
}

void GetNotesResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("FairwayNotes", fairwayNotes);
  f.Attribute("GreenNotes", greenNotes);
}
